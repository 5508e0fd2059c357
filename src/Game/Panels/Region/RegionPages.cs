/*
 * Fills the pages for upgrades, buildings and statistics with what the world holds for the
 * selected region. RegionPanel calls ShowUpgrades, ShowBuildings or ShowStatistics through the
 * Fill of a page, at each Refresh. Upgrades and buildings share one node with three slots, and
 * ShowSlot switches each slot between the two. Presses come back through the Button methods, which
 * ask TakePressed for the slot and then check with the world before they ask or act. Chosen
 * buildings are held by slot in an array, with a counter beside it, until the buildings are shown
 * again.
 */
using Engine;

namespace Game;

// What stands in a region: its upgrades and buildings, and who lives there.
public sealed partial class RegionPages(GamePlayScr game) : GamePanel(game)
{
    /// <summary>
    /// The level is the index, so level 4 gives IV; the empty entry keeps 0 from shifting the rest.
    /// </summary>
    static readonly string[] romanNumerals = ["", "I", "II", "III", "IV", "V"];

    /// <summary>
    /// A negative result means an empty slot, and callers test for it before they use it as an
    /// index.
    /// </summary>
    public int Building_Do_Return_ID(int _rID, int _sID) => World.BuildingOf(World.LandReg_Classes[_rID].Buildings_Types[_sID]);

    /// <summary>
    /// Level 3 gives a space and a coloured III. Outside 1 to 5 the colour tags stand empty, which
    /// also keeps the index within the array.
    /// </summary>
    public static string String_Do_Show_Level_Of_Upgrade(int _Level) => $" <color=#FFAC00>{(_Level is > 0 and <= 5 ? romanNumerals[_Level] : "")}</color>";

    internal void ShowUpgrades()
    {
        // The order is refreshed before the loop, which reads the slots by number.
        World.UUI_US_Do_RefreshOrder(Game.Selection.Shown);
        for (int slot = 0; slot < 3; slot++) UUI_US_Do_SetInUI(Game.Selection.Shown, slot);
    }

    public void UUI_US_Do_SetInUI(int _rID, int _sID)
    {
        var region = World.LandReg_Classes[_rID];
        int upgrade = World.Upgrade_Do_Return_ID_From_Type(region.Upgrades_Types[_sID]), level = region.Upgrades_Levels[_sID];
        // Done before the return below, so that an empty slot still gets its button for adding.
        ShowSlot(_sID, US_Buttons_OUTs, US_Add_GOBs, upgrade >= 0);
        if (upgrade < 0) return;
        (CH_P_M_UB_Titles_OUTs[_sID].Picture, CH_P_M_UB_Titles_OUTs[_sID].Color) = ("", titleOfUpgrade);
        CH_P_M_UB_Titles_OUTs[_sID].Hint(Texts[Heading.RemoveUpgrade]);
        CH_P_M_UB_Titles_TXTs[_sID].Text = Texts.CH_P_M_AddUpgrades_Upgrades_Names[upgrade].Text + String_Do_Show_Level_Of_Upgrade(level);
        US_Icon_ICOs[_sID].Picture = Game.CataloguePanel.CH_P_M_AddUpgrades_ICOs[upgrade].Picture;

        // One refusal steers the slot: NotHere turns the button off, HighestLevel leaves it on
        // with a text, and None shows the price if the player governs here.
        var refusal = World.WhyNotRaise(_rID, _sID);
        US_Buttons_OUTs[_sID].Off = refusal == Refusal.NotHere;
        US_Price_TXTs[_sID].Shown = refusal == Refusal.None && Game.RegionPanel.ControlsShown;
        US_Description_TXTs[_sID].Text = refusal switch { Refusal.NotHere => Texts.Other_NotAvaliableForOccupant_Colored_S, Refusal.HighestLevel => Texts.Other_MaxLevel_Colored_S, _ => "" };
        // A price is asked for only where a next level can be had. The old text may stay, as the
        // label was hidden above.
        if (refusal != Refusal.None) return;
        var price = World.PriceOfNextLevel(_rID, _sID);
        US_Price_TXTs[_sID].Text = String_Do_Return_Number_With_Spaces(price.Gold);
        // Too dear is only a mark on the price; the button still takes the press, and PressUpgrade
        // answers it.
        US_Price_TXTs[_sID].TooDear = !World.CanPay(Own, price);
    }

    /// <summary>In foreign land nothing asks to be pressed.</summary>
    void ShowSlot(int slot, Button[] full, Button[] free, bool isFull)
    {
        // Both pages use the same place, so all four kinds of button are hidden first. Otherwise a
        // building would stay in sight over an upgrade after a change of page.
        foreach (var part in new Button[][] { US_Buttons_OUTs, US_Add_GOBs, BS_Buttons_OUTs, BS_Add_GOBs }) part[slot].Shown = false;
        foreach (var words in addWords) words.Text = Texts.Other_AddUpgrade_S;
        CH_P_M_UB_Titles_OUTs[slot].Shown = full[slot].Shown = isFull;
        free[slot].Shown = !isFull;
        free[slot].Off = !Game.RegionPanel.ControlsShown;
        CH_P_M_UB_Titles_Bins[slot].Shown = Game.RegionPanel.ControlsShown;
    }

    internal void ShowBuildings()
    {
        // Choices are kept by slot number and would pass to whatever stands there now, perhaps in
        // another region.
        UUI_BS_DO_UnselectAll();
        World.Buildings_Do_RefreshOrder(Game.Selection.Shown);
        for (int slot = 0; slot < 3; slot++) UUI_BS_Do_SetInUI(Game.Selection.Shown, slot);
    }

    public void UUI_BS_Do_SetInUI(int _rID, int _sID)
    {
        int building = Building_Do_Return_ID(_rID, _sID);
        ShowSlot(_sID, BS_Buttons_OUTs, BS_Add_GOBs, building >= 0);
        if (building < 0) return;
        (CH_P_M_UB_Titles_OUTs[_sID].Picture, CH_P_M_UB_Titles_OUTs[_sID].Color) = resources[World.KindOfBuilding(building)];
        CH_P_M_UB_Titles_TXTs[_sID].Text = Game.CataloguePanel.CH_P_M_BuildBuildings_Buildings_Profit_1_TXTs[building].Text;
        BS_Icon_ICOs[_sID].Picture = Game.CataloguePanel.CH_P_M_BuildBuildings_Buildings_ICOs[building].Picture;
        CH_P_M_UB_Titles_OUTs[_sID].Hint(Texts[Heading.DestroyBuilding]);
        BS_Names[_sID].Text = Texts.CH_P_M_BuildBuildings_Buildings_Names[building].Text;
        // Health counts to 100 and the bar to 1: 75 fills it to 0.75.
        BS_Slider_Health_IMGs[_sID].Fill = World.LandReg_Classes[_rID].Buildings_Health[_sID] / 100f;
    }

    /// <summary>
    /// The array, the counter and the look of the tiles say the same thing three times, so they are
    /// cleared together.
    /// </summary>
    public void UUI_BS_DO_UnselectAll()
    {
        Array.Clear(CH_P_Region_Building_IsSelected);
        Scene_NumberOf_Buildings_Selected = 0;
        foreach (var building in BS_Buttons_OUTs) building.Chosen = false;
    }

    /// <summary>Which of them shall be repaired; none: all.</summary>
    public readonly bool[] CH_P_Region_Building_IsSelected = new bool[World.Scene_NumberOf_Buildings_and_Upgrades_UUI];
    public int Scene_NumberOf_Buildings_Selected;

    [Button("uui building")]
    void PressBuilding(ButtonRun run)
    {
        int slot = TakePressed(BS_Buttons_OUTs);
        if (slot < 0) return;
        // The array element goes in by reference and is turned there; the returned 1 or -1 keeps
        // the counter in step. With one chosen, a press on a second gives 2, and a press on the
        // first again gives 1.
        Scene_NumberOf_Buildings_Selected += TurnChoice(BS_Buttons_OUTs[slot], ref CH_P_Region_Building_IsSelected[slot], run);
        Game.RegionPanel.Retitle(Scene_NumberOf_Buildings_Selected == 0 ? Texts[RegionWord.Buildings] : Texts[RegionWord.BuildingsChosen] + Scene_NumberOf_Buildings_Selected);
    }

    /// <summary>Chosen or no longer. Returns how many more are chosen now.</summary>
    internal int TurnChoice(Choice tile, ref bool isSelected, ButtonRun run)
    {
        tile.Chosen = isSelected = !isSelected;
        Stage.Speaker.Play(isSelected ? AUD_Troop_Selected : AUD_Troop_Unselected);
        // Tells the run that this press has already had its sound.
        run.HasSounded = true;
        return isSelected ? 1 : -1;
    }

    [Button("uui upgrade")]
    void PressUpgrade()
    {
        int slot = TakePressed(US_Buttons_OUTs);
        if (slot < 0) return;
        // The order matters: the price of a next level is asked for only once the world has no
        // objection, and the question comes only when it can be paid.
        if (World.WhyNotRaise(Game.Selection.Shown, slot) is not Refusal.None and var refusal) Game.MainScreen.Tell(refusal);
        else if (!World.CanPay(Own, World.PriceOfNextLevel(Game.Selection.Shown, slot))) Say(Warning.NotEnough);
        else AskOrDo(NextLevel(slot), confirmation: 4);
    }

    /// <summary>A press on the title of an upgrade or a building removes it.</summary>
    [Button("chp upgrade building title button")]
    void PressTitleOfSlot()
    {
        int slot = TakePressed(CH_P_M_UB_Titles_OUTs);
        if (slot < 0) return;
        // The titles are shared by both pages, so the page in sight decides whether slot 1 means
        // an upgrade or a building.
        if (Game.RegionPanel.Page == Game.RegionPanel.Upgrades) AskOrDo(NoUpgrade(slot), confirmation: 5);
        else AskOrDo(NoBuilding(slot), confirmation: 6);
    }

    internal void ShowStatistics()
    {
        int owner = World.LandReg_Owner_Currenting[Game.Selection.Shown];
        // Land without an owner has a negative number here, which must not be used as an index; -1
        // is passed on instead.
        ideologies.Show(World._Data.LandReg_Ideology_Procentage[Game.Selection.Shown], all: 1, owner < 0 ? -1 : World.Ctrs_ID_Of_SubIdeology[owner], Texts.Ideologies_All_ism_Ss);

        int zone = World.Map.Lregs_LandZones_IDs[Game.Selection.Shown];
        // Reads as (owner with enemies) or (rule switch), so with the switch on even land without
        // an owner shows its war support.
        bool isAtWar = owner >= 0 && World.Ctrs_Enemies[owner] > 0 || World.ARC_P_Functions_Marks_Bools[RuleSwitch.Additions];
        var region = Game.Selection.ShownRegion;
        // The casts cut off the fraction: 67.9 is shown as 67%.
        CH_P_M_Statistics_Information_Text_1.Text = $"{Texts[Fact.Upgrades]}{region.UpgradeCount}/3\n{Texts[Fact.Buildings]}{region.BuildingCount}/3\n\n"
            + $"{Texts[Fact.Stability]}{(int)World.LandReg_Stability[Game.Selection.Shown]}%"
            + (isAtWar ? $"\n{Texts[Fact.WarSupport]}{(int)World.LandReg_WarSupport[Game.Selection.Shown]}%" : "");
        CH_P_M_Statistics_Information_Text_2.Text = $"{Texts[Fact.Landscape]}{Texts.Landscapes_Ss[World.Map.Lregs_Landscapes_IDs[Game.Selection.Shown]]}\n"
            + (zone >= 0 ? $"{Texts[Fact.Territory]}{Texts.Words_MapZones_Ss[zone]}\n" : "")
            + Texts[Fact.Population] + String_Do_Return_Number_With_Spaces(World.LandReg_Population[Game.Selection.Shown]);
    }
}
