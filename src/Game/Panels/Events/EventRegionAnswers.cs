/*
 * Carries out what the player has agreed to in the open region: hiring, healing and disbanding
 * troops, changing upgrades and buildings, removing weapons, settling or leaving. The deeds are
 * iterators that change the world first and then run the commands that redraw what has changed.
 * Those that cost something call Pay before the change and stop when it returns false. They act on
 * Game.Selection.Shown, and EVE_P_Issue_ID gives them a slot, a price or a kind of troops,
 * depending on the question.
 */
using Engine;

namespace Game;

// What the answers do in the region that the player has open: its army, upgrades, buildings and weapons.
partial class Questions
{

    internal bool IsSocialist => World.Ctrs_ID_Of_SubIdeology[World.Scene_Country_Currenting_ID] == (int)IdeologyType.Socialism;
    /// <summary>
    /// No division selected means the whole army, just as all selected does: 0 or 8 of 8 give true,
    /// 3 of 8 give false.
    /// </summary>
    internal bool IsWholeArmy => World.Scene_NumberOf_Divisions_Selected < 1 || World.Scene_NumberOf_Divisions_Selected == World.CH_P_Army_NumberOfTroops;
    /// <summary>
    /// The same rule for buildings, measured against the number of buildings that the region has.
    /// </summary>
    internal bool AreAllBuildings => Game.RegionPages.Scene_NumberOf_Buildings_Selected < 1 || Game.RegionPages.Scene_NumberOf_Buildings_Selected == Game.Selection.ShownRegion.BuildingCount;

    IEnumerator<Wait> HirePlayersArmy()
    {
        // Pay comes last in the condition, so that nothing is charged where an army already lives.
        // A socialist country pays recruits but no gold.
        if (World.LandArmy_isAlive[Game.Selection.Shown] || !Game.MainScreen.Pay(IsSocialist ? 0 : World.B_Price_Troops_Gold[0], World.B_Price_Troops_Recruits[0])) yield break;
        World.Army_Do_Action("hire", Game.Selection.Shown, "land");
        Game.MainScreen.RefreshMainBar(World.Scene_Country_Currenting_ID);
        yield return Run("chp refresh army");
        yield return Run("chp switch to army");
    }

    IEnumerator<Wait> HealDivisions()
    {
        // The number of the issue is the price here, in recruits; HealBuildings takes it in gold.
        if (!Game.MainScreen.Pay(0, EVE_P_Issue_ID)) yield break;
        foreach (int slot in Game.Selection.DivisionsMeant) World.Troop_Do_Assign_Data_neone("bar", Game.Selection.ShownKind, Game.Selection.Shown, slot, 100);
        Game.Selection.Divisions_Selected_Do_Annul();
        yield return Run("chp refresh army");
        yield return Run("chp refresh prices of troops");
    }

    IEnumerator<Wait> HealBuildings()
    {
        if (!Game.MainScreen.Pay(EVE_P_Issue_ID, 0)) yield break;
        // Goes over all slots, since the selected buildings needn't stand next to each other. With
        // none or all selected, the flags of the slots don't matter.
        for (int slot = 0; slot < World.Scene_NumberOf_Buildings_and_Upgrades_UUI; slot++)
            if (AreAllBuildings || Game.RegionPages.CH_P_Region_Building_IsSelected[slot]) World.Building_Do_Heal(Game.Selection.Shown, slot);
        Game.MainScreen.RefreshMainBar(World.Scene_Country_Currenting_ID);
        yield return Run("chp refresh buildings");
        yield return Run("chp refresh prices of buildings");
    }

    IEnumerator<Wait> Disband()
    {
        // Kept from the start, because IsWholeArmy is worked out anew at each reading and the
        // selection is cleared further down. An empty selection would then count as the whole
        // army.
        bool isWhole = IsWholeArmy;
        float recruits = 0;
        foreach (int slot in Game.Selection.DivisionsMeant)
        {
            // The refund follows the division's strength: a price of 200 at a bar of 50 gives back
            // 100. It is added up before the division goes, while type and bar can still be read.
            recruits += World.B_Price_Troops_Recruits[Game.Selection.ShownRegion.Divisions_Types[slot]] * Game.Selection.ShownRegion.Divisions_Bars[slot] / 100;
            if (!isWhole) World.Troop_Do_Disband_neone(Game.RegionPanel.CH_P_Owner_ID, Game.Selection.ShownKind, Game.Selection.Shown, slot);
        }
        // A negative payment gives the recruits back.
        World.Country_Do_Pay(World.Scene_Country_Currenting_ID, "recruits", -recruits);
        if (isWhole) World.Army_Do_Action("disband", Game.Selection.Shown, Game.Selection.ShownKind);
        Game.MainScreen.Flash(Col_Resources_Positive, Game.MainScreen.MUI_P_Bar_Recruits_Txt);
        Game.MainScreen.RefreshMainBar(World.Scene_Country_Currenting_ID);
        Game.Selection.Divisions_Selected_Do_Annul();
        // With the army gone there is nothing left to refresh, so the panel is toggled instead.
        if (isWhole)
        {
            yield return Run("chp open/close");
            yield break;
        }
        yield return Run("chp refresh army");
        yield return Run("chp refresh prices of troops");
    }

    /// <summary>Of the upgrade in the chosen slot, its place among those on offer.</summary>
    int UpgradeMeant => World.CH_P_M_AddUpgrades_Upgrades_Codes.IndexOf(Game.Selection.ShownRegion.Upgrades_Types[EVE_P_Issue_ID]);
    string DescriptionOfUpgrade => $"{Texts.CH_P_M_AddUpgrades_Upgrades_Descriptions[UpgradeMeant]}\n\n{Texts.CH_P_M_AddUpgrades_Upgrades_Levels[UpgradeMeant]}";
    string PictureOfUpgrade => Game.CataloguePanel.CH_P_M_AddUpgrades_ICOs[UpgradeMeant].Picture;

    IEnumerator<Wait> RaiseUpgrade()
    {
        // The slot is a place in the region, while upgrade is the index of its kind in the
        // catalogue, by which prices and highest levels are listed.
        int slot = EVE_P_Issue_ID, upgrade = UpgradeMeant, level = Game.Selection.ShownRegion.Upgrades_Levels[slot];
        // The checks stand before Pay and before the price is looked up: an unknown kind gives -1,
        // and at the highest level there is nothing more to buy. The present level is the index of
        // the price for the next one.
        if (upgrade < 0 || level >= World.B_MaxLevelsOf_Upgrades[upgrade] || !Game.MainScreen.Pay(World.B_Price_Upgrades_ForUpgrade_Gold[upgrade][level], 0)) yield break;
        World.Upgrade_Do_Upgrade(Game.Selection.Shown, slot, level + 1);
        yield return Run("chp refresh upgrades");
    }

    IEnumerator<Wait> DestroyUpgrade()
    {
        char letter = Game.Selection.ShownRegion.Upgrades_Types[EVE_P_Issue_ID];
        // '-' marks an empty slot, where there is nothing to remove.
        if (letter == '-') yield break;
        World.Upgrade_Do_Remove(letter, Game.Selection.Shown, EVE_P_Issue_ID);
        yield return Run("chp refresh upgrades");
    }

    IEnumerator<Wait> DestroyBuilding()
    {
        if (Game.Selection.ShownRegion.Buildings_Types[EVE_P_Issue_ID] == World.NoBuilding) yield break;
        World.Building_Do_Remove(Game.Selection.Shown, EVE_P_Issue_ID);
        Game.MainScreen.RefreshMainBar(World.Scene_Country_Currenting_ID);
        yield return Run("chp refresh buildings");
    }

    /// <param name="weapons">The missiles or the planes of all regions, two characters a place.</param>
    IEnumerator<Wait> Decommission(string[] weapons, string refresh)
    {
        // Place 3 covers characters 6 and 7 of the region's text, and both become '-'. The length
        // stays the same, so the other places keep their positions.
        int place = 2 * EVE_P_Issue_ID;
        weapons[Game.Selection.Shown] = World.SetChar(World.SetChar(weapons[Game.Selection.Shown], place, '-'), place + 1, '-');
        Game.MainScreen.RefreshMainBar(World.Scene_Country_Currenting_ID);
        yield return Run(refresh);
    }

    /// <summary>The barracks that the troops in question need, those that the region has, and what the levels between them cost.</summary>
    (int Has, int Required, int Price) MissingBarrack
    {
        get
        {
            // Adds up the steps from the present level to the required one: from 1 to 3 these are
            // the prices at index 1 and 2. If the level is already reached, the loop doesn't run
            // and the price is 0.
            int has = World.Region_Do_Check_Level_Of_Certain_Upgrade(Game.Selection.Shown, 'b'), required = World.B_Price_Troops_Barrack_Level[EVE_P_Issue_ID], price = 0;
            for (int level = has; level < required; level++) price += (int)World.B_Price_Upgrades_ForUpgrade_Gold[World.CH_P_M_AddUpgrades_ID_Of_Barrack][level];
            return (has, required, World.ARC_P_Functions_Marks_Bools[4] ? 0 : price);
        }
    }

    /// <summary>
    /// Refusal stays empty where the country in turn controls the region or the mark at index 2 is
    /// set; otherwise it holds a warning.
    /// </summary>
    Answer AddBarrack => new(G_Ico_Gold, Texts.Other_AddBarrack_S, BuildBarrack)
    {
        Refusal = World.LandReg_Controller_ID[Game.Selection.Shown] == World.Scene_Country_Currenting_ID || World.ARC_P_Functions_Marks_Bools[2] ? "" : Texts.Warnings_Ss[17],
    };

    IEnumerator<Wait> BuildBarrack()
    {
        // Read before anything is built, since has, and with it the price, would change
        // afterwards.
        var (has, required, price) = MissingBarrack;
        // Without a barrack an empty slot is needed, otherwise the slot of the present one. The
        // search comes before Pay, so a region without room costs the player nothing.
        int slot = Array.IndexOf(Game.Selection.ShownRegion.Upgrades_Types, has == 0 ? '-' : 'b');
        if (slot < 0)
        {
            Game.Say(Texts.Warnings_Ss[0]);
            yield break;
        }
        if (!Game.MainScreen.Pay(price, 0)) yield break;
        // Played here and not given to the answer as its Sound, so that it is heard only once the
        // payment has gone through.
        Stage.Speaker.Play(AUD_Upgrade_Added);
        // Must come before the raise below, which expects a barrack in the slot. For has 0 and
        // required 3 it is added and then set to 3 at once.
        if (has == 0) World.Upgrade_Do_Add('b', Game.Selection.Shown, slot);
        // A new one has the first level only, and more has been paid for.
        if (required > 1) World.Upgrade_Do_Upgrade(Game.Selection.Shown, slot, required);
        yield return Run("chp refresh upgrades");
        yield return Run("chp refresh prices of troops");
    }

    IEnumerator<Wait> Colonise()
    {
        World.Region_Do_Action("colonise", Game.Selection.Shown, Game.Selection.ShownKind, Game.RegionPanel.CH_P_Owner_ID);
        TellColonised();
        yield break;
    }

    IEnumerator<Wait> LeaveRegion()
    {
        World.Region_Do_Action("ruin", Game.Selection.Shown, Game.Selection.ShownKind, Game.RegionPanel.CH_P_Owner_ID);
        TellOnMap(With(G_Ico_Ruin, 5, Phrase(10), Accept));
        yield break;
    }

    /// <summary>
    /// Shared by the answer in the region's panel and by the one given while an army is moving.
    /// </summary>
    void TellColonised() => TellOnMap(With(G_Ico_Colonise, 3, Phrase(8), Accept));

    /// <summary>The panel of the region doesn't come back behind it.</summary>
    void TellOnMap(Question next)
    {
        Game.MapView.MAP_GOBs_Of_Titles.Shown = Game.MapView.MAP_GOBs_Of_Sliders.Shown = false;
        Game.RegionPanel.Close();
        Ask(next);
        Game.MainScreen.RefreshMainBar(World.Scene_Country_Currenting_ID);
    }
}
