using Engine;

namespace Game;

// The panel of a region and of the army in it: opening, closing, and the way from page to page.
public sealed partial class RegionPanel(GamePlayScr game) : GamePanel(game)
{
    /// <summary>Whose land it is, or whose army.</summary>
    public int CH_P_Owner_ID;

    /// <summary>The page that the next region opens with.</summary>
    internal string CH_P_Region_LastSwitchWasOn = "upgrades";

    internal sealed record RegionPage(string Name, RegionWord Title, string Icon, Choice Button, Node Content, Action Fill);

    internal RegionPage[] RegionPages => field ??=
    [
        new("upgrades", RegionWord.Upgrades, G_Ico_Upgrades, CH_P_ADD_Button_Upgrades_IMG, Game.RegionPages.CH_P_M_UpgradesAndBuildings_Main, Game.RegionPages.ShowUpgrades),
        new("buildings", RegionWord.Buildings, G_Ico_Buildings, CH_P_ADD_Button_Buildings_IMG, Game.RegionPages.CH_P_M_UpgradesAndBuildings_Main, Game.RegionPages.ShowBuildings),
        new("statistics", RegionWord.Statistics, G_Ico_Statistics, CH_P_ADD_Button_Statistics_IMG, Game.RegionPages.CH_P_M_Statistics_Main, Game.RegionPages.ShowStatistics),
        new("garrison", RegionWord.Garrison, G_Ico_Upgrade_Garrison, CH_P_ADD_Button_Upgrades_Slots_IMGs[0], Game.ArmyPage.CH_P_M_Troops_Main, Game.ArmyPage.ShowGarrison),
        new("missiles", RegionWord.Missiles, "", CH_P_ADD_Button_Upgrades_Slots_IMGs[1], Game.RegionWeapons.Missiles.Page, () => Game.RegionWeapons.ShowWeapons(Game.RegionWeapons.Missiles)),
        new("planes", RegionWord.Planes, "", CH_P_ADD_Button_Upgrades_Slots_IMGs[2], Game.RegionWeapons.Planes.Page, () => Game.RegionWeapons.ShowWeapons(Game.RegionWeapons.Planes)),
    ];

    internal bool ActsEverywhere => World.ARC_P_Functions_Marks_Bools[RuleSwitch.Everywhere];
    internal bool ControlsShown => Game.Selection.ShownKind == Ground.Land && World.LandReg_Controller_ID[Game.Selection.Shown] == World.Scene_Country_Currenting_ID || ActsEverywhere;
    internal bool CanColonise => ActsEverywhere || World.Technology(World.Scene_Country_Currenting_ID, 9, 0) == '+';
    bool CanSpreadWord => ActsEverywhere || ControlsShown && World.Technology(World.Scene_Country_Currenting_ID, 8, 0) == '+';
    bool CanLeaveRegion => ActsEverywhere || ControlsShown && World.Technology(World.Scene_Country_Currenting_ID, 10, 0) == '+';

    [Button("chp open/close")]
    void RegionOpenClose()
    {
        if (IsOpen) Close();
        else OpenRegionPanel();
    }

    [Button("chp click on region", OnlyCode = true)]
    void RegionClicked(ButtonRun run)
    {
        OpenRegionPanel();
        // What belongs to an upgrade isn't there in every region.
        TurnPage(CH_P_Region_LastSwitchWasOn is "buildings" or "statistics" ? CH_P_Region_LastSwitchWasOn : "upgrades", run);
    }

    [Button("chp click on army", OnlyCode = true)]
    void ArmyClicked()
    {
        OpenRegionPanel();
        Game.ArmyPage.ShowArmy();
    }

    public override Node Main => CH_P_Main;
    public override IEnumerable<Node> Layers => [MUI_P_MainPanel_BelowGradient, CH_P_Main];

    /// <summary>The main bar stays, and the map can be pressed.</summary>
    public override bool TakesRoomOf(Node layer) => layer == Game.MainScreen.MUI_P_MainPanel_Buttons;
    public override Color? Shade => Game.CataloguePanel.Behind;
    public override void Leave()
    {
        Game.CataloguePanel.CloseCatalogues();
        CH_P_Do_Off_All_Hints();
    }

    void OpenRegionPanel()
    {
        Game.CataloguePanel.CloseCatalogues();
        Open();
        NameSigns();
        Game.MapView.BringIntoSight(Game.MapView.PlaceOf(Game.Selection.ShownSite));
    }

    public override void Closed()
    {
        Game.CataloguePanel.CloseCatalogues();
        Game.MapView.MAP_GOBs_Of_Titles.Shown = Game.MapView.MAP_GOBs_Of_Sliders.Shown = false;
        Game.MapView.Regions_Do_Action(-1, "refresh colors of circles", World.Scene_Country_Currenting_ID, Ground.Land);
    }

    [Button("chp mtb country")] void GoToCountry() => Game.Panel<CountryPanel>().GoTo(CH_P_Owner_ID);
    [Button("chp mtb propaganda")] void OpenPropaganda() => Game.Panel<PropagandaWindow>().OpenFor(Game.Selection.Shown);
    [Button("chp switch to region")] void SwitchToRegion(ButtonRun run) => RegionClicked(run);
    [Button("chp switch to upgrades")] void SwitchToUpgrades(ButtonRun run) => TurnPage("upgrades", run);
    [Button("chp switch to buildings")] void SwitchToBuildings(ButtonRun run) => TurnPage("buildings", run);
    [Button("chp switch to statistics")] void SwitchToStatistics(ButtonRun run) => TurnPage("statistics", run);
    [Button("chp switch to garrison")] void SwitchToGarrison(ButtonRun run) => TurnPage("garrison", run);
    [Button("chp switch to missiles")] void SwitchToMissiles(ButtonRun run) => TurnPage("missiles", run);
    [Button("chp switch to planes")] void SwitchToPlanes(ButtonRun run) => TurnPage("planes", run);

    void TurnPage(string page, ButtonRun run)
    {
        Stage.Speaker.Play(AUD_UI_Switched_Light);
        run.HasSounded = true;
        ShowRegionPage(page);
    }

    void ShowRegionPage(string name)
    {
        Game.CataloguePanel.CloseCatalogues();
        CH_P_Region_LastSwitchWasOn = name;
        CH_P_Owner_ID = World.LandReg_Owner_Currenting[Game.Selection.Shown];
        CH_P_Do_Set_SideButtons(Game.Selection.Shown);
        var page = RegionPages.First(page => page.Name == name);
        foreach (var other in RegionPages)
        {
            other.Content.Shown = other.Content == page.Content;
            Catalogue.Choose(other.Button, other == page);
        }
        CH_P_M_AdditionalButtons_Main.Shown = true;
        Game.ArmyPage.CH_P_M_Troops_Army_Morale_Txt.Shown = name == "garrison";
        CH_P_Window.Icon = page.Icon == "" ? CH_P_ADD_Button_Upgrades_Slots_ICOs[name == "missiles" ? 1 : 2].Picture : page.Icon;
        CH_P_Title_Text.Text = Texts[page.Title];

        ShowHalves(isArmy: false);
        ShowActions(name == "statistics" && CanSpreadWord ? CH_P_MTB_Button_Propaganda_IMG : null,
            name is "upgrades" or "buildings" or "statistics" && CanLeaveRegion ? CH_P_MTB_Button_Ruin_IMG : null,
            name == "buildings" && ControlsShown ? CH_P_MTB_Button_HealArmy_IMG : null);
        // Foreign land can be looked at.
        CH_P_ClickBlock.Shown = !ControlsShown && name != "statistics";
        page.Fill();
        if (name == "upgrades" && ControlsShown) CH_P_Do_On_All_Hints(0);
        else CH_P_Do_Off_All_Hints();
        Game.MapView.MAP_GOBs_Of_Titles.Shown = Game.MapView.MAP_GOBs_Of_Sliders.Shown = false;
        if (name is "upgrades" or "buildings" && World.LandReg_Controller_ID[Game.Selection.Shown] == World.Scene_Country_Currenting_ID)
            Game.MapView.Regions_Do_Action(-1, $"on titles of {name}", World.Scene_Country_Currenting_ID, Ground.Land);
        else Game.MapView.Regions_Do_Action(-1, "refresh colors of circles", World.Scene_Country_Currenting_ID, Ground.Land);
    }

    public void CH_P_Do_Set_SideButtons(int _rID)
    {
        var region = World.LandReg_Classes[_rID];
        bool[] has = [region.HasGarrison, region.HasMissiles, region.HasAviation];
        for (int i = 0; i < has.Length; i++) CH_P_ADD_Button_Upgrades_Slots_IMGs[i].Shown = has[i];
    }

    /// <summary>The round buttons on the left: whose it is, the region, and the army in it or the price of a new one.</summary>
    internal void ShowHalves(bool isArmy)
    {
        bool isLand = Game.Selection.ShownKind == Ground.Land, hasArmy = World.HasArmy(Game.Selection.ShownSite);
        int owner = isLand ? World.LandReg_Owner_Currenting[Game.Selection.Shown] : -1, occupant = isLand ? World.LandReg_Occupant_Current[Game.Selection.Shown] : -1;
        CH_P_MTB_Button_Country_Flag.Shown = CH_P_Owner_ID >= 0;
        if (CH_P_Owner_ID >= 0)
        {
            (CH_P_MTB_Button_Country_Flag.Picture, CH_P_MTB_Button_Country_Flag.Ring) = (GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[CH_P_Owner_ID]), Game.MapView.ColorOfRelation(World.Scene_Country_Currenting_ID, CH_P_Owner_ID));
            CH_P_MTB_Button_Country_Flag.HintWords!.Text = World.Country_Do_Return_Name(CH_P_Owner_ID);
        }
        CH_P_MTB_Button_Occupant_Flag.Shown = occupant >= 0 && !isArmy;
        if (occupant >= 0)
            (CH_P_MTB_Button_Occupant_Flag.Picture, CH_P_MTB_Button_Occupant_Flag.Color) = (GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[occupant]), Game.MapView.ColorOfRelation(World.Scene_Country_Currenting_ID, occupant));

        CH_P_MTB_Button_Region_IMG.Shown = owner >= 0;
        CH_P_MTB_Button_Region_IMG.Chosen = !isArmy;
        CH_P_MTB_Button_Colonise_IMG.Shown = isLand && owner == -1 && CanColonise && (ActsEverywhere || World.LandArmy_isAlive[Game.Selection.Shown] && World.LandArmy_Owner_Currenting[Game.Selection.Shown] == World.Scene_Country_Currenting_ID);
        bool isAlone = !CH_P_MTB_Button_Region_IMG.Shown && !CH_P_MTB_Button_Colonise_IMG.Shown;

        CH_P_MTB_Button_Army_IMG.Shown = hasArmy || ControlsShown && owner >= 0;
        CH_P_MTB_Button_Army_IMG.Chosen = isArmy;
        CH_P_MTB_Button_Army_IMG.Picture = isLand ? Game.CataloguePanel.G_Ico_Map_General_ico_Selected : Game.CataloguePanel.G_Ico_Map_Admiral_ico_Selected;
        PlaceCircle(isAlone ? 1 : 2, CH_P_MTB_Button_Army_IMG);
        CH_P_MTB_Button_Army_Troops_TXT.Text = hasArmy ? $"{World.Army_Do_Check_HowMany_Divisions_Has_in_Int_neone(Game.Selection.Shown, Game.Selection.ShownKind)}" : "";
        CH_P_MTB_Button_Army_Price_GOB.Shown = CH_P_MTB_Button_Army_Plus.Shown = CH_P_MTB_Button_Army_IMG.Shown && !hasArmy;
        CH_P_MTB_Button_Army_Price_1_TXT.Text = PriceOfTroops(0);
        CH_P_MTB_Button_Army_Price_2_TXT.Text = $"{World.B_Price_Troops_Recruits[0]}";
        Game.Panel<Additions>().Offer(isArmy);
    }

    internal bool IsSocialist => World.Ctrs_ID_Of_SubIdeology[World.Scene_Country_Currenting_ID] == (int)IdeologyType.Socialism;

    /// <summary>In a socialist country divisions cost no gold.</summary>
    internal string PriceOfTroops(int type) => IsSocialist ? "☭" : $"{World.B_Price_Troops_Gold[type]}";
    internal (float Gold, float Recruits) CostOfTroops(int type) => (IsSocialist ? 0 : World.B_Price_Troops_Gold[type], World.B_Price_Troops_Recruits[type]);

    /// <summary>From the right; what is null can't be done here.</summary>
    internal void ShowActions(params Button?[] actions)
    {
        foreach (var action in ActionsOfPanel) action.Shown = false;
        int place = lastPlace;
        foreach (var action in actions)
        {
            if (action is null) continue;
            action.Shown = true;
            PlaceCircle(place--, action);
        }
    }

    /// <summary>The title shines up when it begins to say something else.</summary>
    internal void Retitle(string title)
    {
        CH_P_Title_Text.Text = title;
        Game.MainScreen.Flash(Color.White, CH_P_Title_Text);
    }
}
