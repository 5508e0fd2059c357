using Engine;

namespace Game;

/// <summary>What the region panel shows: a page of the region, or its army.</summary>
/// <param name="Tab">Leads to it; the army has a round button on the left instead.</param>
/// <param name="Content">Two pages may share it.</param>
/// <param name="Fill">Shows what is there now, and nothing of it chosen.</param>
sealed record RegionPage(RegionWord Title, Func<string> Icon, Choice? Tab, Node Content, Action Fill)
{
    /// <summary>What can be done on it, from the right; null: not here.</summary>
    public Func<Button?[]> Actions { get; init; } = () => [];

    /// <summary>Which signs are explained when it is seen for the first time.</summary>
    public int? Hints { get; init; }

    /// <summary>What each own region wears on the map meanwhile, in the place of its army.</summary>
    public Func<int, string[]>? IconsOf { get; init; }
}

// The pages, and the one way to all of them.
partial class RegionPanel
{
    internal RegionPage Upgrades => field ??= new(RegionWord.Upgrades, () => G_Ico_Upgrades, CH_P_ADD_Button_Upgrades_IMG,
        Game.RegionPages.CH_P_M_UpgradesAndBuildings_Main, Game.RegionPages.ShowUpgrades)
    { Actions = () => [Leaving], Hints = 0, IconsOf = Game.MapView.UpgradesOf };
    RegionPage Buildings => field ??= new(RegionWord.Buildings, () => G_Ico_Buildings, CH_P_ADD_Button_Buildings_IMG, Game.RegionPages.CH_P_M_UpgradesAndBuildings_Main, Game.RegionPages.ShowBuildings)
    { Actions = () => [Leaving, ControlsShown ? CH_P_MTB_Button_HealArmy_IMG : null], IconsOf = Game.MapView.BuildingsOf };
    RegionPage Statistics => field ??= new(RegionWord.Statistics, () => G_Ico_Statistics, CH_P_ADD_Button_Statistics_IMG, Game.RegionPages.CH_P_M_Statistics_Main, Game.RegionPages.ShowStatistics)
    { Actions = () => [World.CanSpreadWord(Own, Game.Selection.Shown) ? CH_P_MTB_Button_Propaganda_IMG : null, Leaving] };
    RegionPage Garrison => field ??= new(RegionWord.Garrison, () => G_Ico_Upgrade_Garrison, CH_P_ADD_Button_Upgrades_Slots_IMGs[0], Game.ArmyPage.CH_P_M_Troops_Main, Game.ArmyPage.ShowGarrison);
    RegionPage Missiles => field ??= new(RegionWord.Missiles, () => CH_P_ADD_Button_Upgrades_Slots_ICOs[1].Picture,
        CH_P_ADD_Button_Upgrades_Slots_IMGs[1], Game.RegionWeapons.Missiles.Page, () => Game.RegionWeapons.ShowWeapons(Game.RegionWeapons.Missiles));
    RegionPage Planes => field ??= new(RegionWord.Planes, () => CH_P_ADD_Button_Upgrades_Slots_ICOs[2].Picture,
        CH_P_ADD_Button_Upgrades_Slots_IMGs[2], Game.RegionWeapons.Planes.Page, () => Game.RegionWeapons.ShowWeapons(Game.RegionWeapons.Planes));
    internal RegionPage Army => field ??= new(RegionWord.Army, () => G_Ico_Army, null, Game.ArmyPage.CH_P_M_Troops_Main, Game.ArmyPage.ShowArmy) { Actions = Game.ArmyPage.Actions, Hints = 1 };

    RegionPage[] Pages => field ??= [Upgrades, Buildings, Statistics, Garrison, Missiles, Planes, Army];

    Button? Leaving => World.CanLeaveLand(Own, Game.Selection.Shown) ? CH_P_MTB_Button_Ruin_IMG : null;

    internal RegionPage Page { get => field ??= Upgrades; private set; }

    /// <summary>The page that the next region opens with. What belongs to an upgrade isn't there in every region.</summary>
    RegionPage PageOfNextRegion { get => field ??= Upgrades; set; }

    /// <summary>The one that the map goes with: none while something is being sent, and none in foreign land.</summary>
    internal RegionPage? PageOnMap => Game.Windows.Holds(this) && !Game.Selection.CH_P_MoveMode_IsOn && IsOwn ? Page : null;

    bool IsOwn => (Page == Army ? CH_P_Owner_ID : World.LandReg_Controller_ID[Game.Selection.Shown]) == Own;

    internal void Show(RegionPage page)
    {
        Game.CataloguePanel.CloseCatalogues();
        Page = page;
        bool isArmy = page == Army;
        CH_P_Owner_ID = isArmy ? World.OwnerOfArmy(Game.Selection.ShownSite) : World.LandReg_Owner_Currenting[Game.Selection.Shown];
        if (!isArmy) PageOfNextRegion = page == Buildings || page == Statistics ? page : Upgrades;
        foreach (var other in Pages)
        {
            other.Content.Shown = other.Content == page.Content;
            if (other.Tab is { } tab) Catalogue.Choose(tab, other == page);
        }
        (CH_P_M_AdditionalButtons_Main.Shown, Game.ArmyPage.CH_P_M_Troops_Army_Morale_Txt.Shown) = (!isArmy, page == Garrison);
        CH_P_Window.Icon = page.Icon();
        // Foreign land can be looked at.
        CH_P_ClickBlock.Shown = page != Statistics && !(isArmy ? Game.ArmyPage.IsOurs : ControlsShown);
        ShowActions(page.Actions());
        Refresh();
        if (page.Hints is { } hints && IsOwn && Game.Selection.ShownKind == Ground.Land) CH_P_Do_On_All_Hints(hints);
        else CH_P_Do_Off_All_Hints();
    }

    /// <summary>After something has been done there.</summary>
    internal void Refresh()
    {
        CH_P_Title_Text.Text = Texts[Page.Title];
        Page.Fill();
        ShowHalves();
        var region = Game.Selection.ShownRegion;
        bool[] has = [region.HasGarrison, region.HasMissiles, region.HasAviation];
        for (int i = 0; i < has.Length; i++) CH_P_ADD_Button_Upgrades_Slots_IMGs[i].Shown = has[i];
        Game.CataloguePanel.RefreshPrices();
    }
}
