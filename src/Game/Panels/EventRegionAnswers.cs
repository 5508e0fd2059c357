/*
 * Carries out the player's answers for the open region, which Shown, ShownKind and ShownRegion
 * read anew at each use. A deed that costs something tests and pays first, then changes the region
 * and runs the "chp" actions that refresh its panel; a failed test or payment ends it before the
 * change. EVE_P_Issue_ID says what the question was about, and its meaning differs by deed: a
 * price when healing, a slot for upgrades, buildings and weapons, a kind of troops for barracks.
 */
using Engine;

namespace Game;

// What the answers do in the region that the player has open: its army, upgrades, buildings and weapons.
partial class GamePlayScr
{
    int Shown => Scene_Region_Selected_A_ID_Currenting;
    string ShownKind => Scene_Region_Selected_A_LandOrSea_Currenting;
    Region ShownRegion => RegionOf(Shown, ShownKind);

    bool IsSocialist => Ctrs_ID_Of_SubIdeology[Scene_Country_Currenting_ID] == (int)IdeologyType.Socialism;
    /// <summary>
    /// Nothing chosen means the same as all chosen: of 8 troops, 0 or 8 chosen are the whole army,
    /// 3 are a part.
    /// </summary>
    bool IsWholeArmy => Scene_NumberOf_Divisions_Selected < 1 || Scene_NumberOf_Divisions_Selected == CH_P_Army_NumberOfTroops;
    bool AreAllBuildings => Scene_NumberOf_Buildings_Selected < 1 || Scene_NumberOf_Buildings_Selected == ShownRegion.BuildingCount;

    /// <summary>The places of those who are meant: all of the army, or the chosen ones.</summary>
    IEnumerable<int> DivisionsMeant => Enumerable.Range(0, Scene_NumberOf_Divisions)
        .Where(slot => ShownRegion.Divisions_Types[slot] >= 0 && (IsWholeArmy || CH_P_Army_Division_IsSelected[slot])).ToArray();

    IEnumerator<Wait> HirePlayersArmy()
    {
        // Pay stands last, so a region that already has an army costs nothing. A socialist country
        // pays recruits but no gold.
        if (LandArmy_isAlive[Shown] || !Pay(IsSocialist ? 0 : B_Price_Troops_Gold[0], B_Price_Troops_Recruits[0])) yield break;
        Army_Do_Action("hire", Shown, "land");
        RefreshMainBar(Scene_Country_Currenting_ID);
        yield return Run("chp refresh army");
        yield return Run("chp switch to army");
    }

    IEnumerator<Wait> HealDivisions()
    {
        // Here EVE_P_Issue_ID is an amount of recruits; in HealBuildings it is gold.
        if (!Pay(0, EVE_P_Issue_ID)) yield break;
        foreach (int slot in DivisionsMeant) Troop_Do_Assign_Data_neone("bar", ShownKind, Shown, slot, 100);
        // Annulled after the loop, because DivisionsMeant goes by the choice.
        Divisions_Selected_Do_Annul();
        yield return Run("chp refresh army");
        yield return Run("chp refresh prices of troops");
    }

    IEnumerator<Wait> HealBuildings()
    {
        if (!Pay(EVE_P_Issue_ID, 0)) yield break;
        for (int slot = 0; slot < Scene_NumberOf_Buildings_and_Upgrades_UUI; slot++)
            if (AreAllBuildings || CH_P_Region_Building_IsSelected[slot]) Building_Do_Heal(Shown, slot);
        RefreshMainBar(Scene_Country_Currenting_ID);
        yield return Run("chp refresh buildings");
        yield return Run("chp refresh prices of buildings");
    }

    IEnumerator<Wait> Disband()
    {
        // Kept from the start: the loop removes divisions and the choice is annulled before the
        // last test, so IsWholeArmy could answer otherwise by then.
        bool isWhole = IsWholeArmy;
        float recruits = 0;
        foreach (int slot in DivisionsMeant)
        {
            // Troops give back recruits by their bar: a price of 200 at a bar of 50 gives 100.
            // Type and bar are read before the division is disbanded.
            recruits += B_Price_Troops_Recruits[ShownRegion.Divisions_Types[slot]] * ShownRegion.Divisions_Bars[slot] / 100;
            if (!isWhole) Troop_Do_Disband_neone(CH_P_Owner_ID, ShownKind, Shown, slot);
        }
        // A negative payment gives the recruits back to the country.
        Country_Do_Pay(Scene_Country_Currenting_ID, "recruits", -recruits);
        if (isWhole) Army_Do_Action("disband", Shown, ShownKind);
        Flash(Col_Resources_Positive, MUI_P_Bar_Recruits_Txt);
        RefreshMainBar(Scene_Country_Currenting_ID);
        Divisions_Selected_Do_Annul();
        if (isWhole)
        {
            yield return Run("chp open/close");
            yield break;
        }
        yield return Run("chp refresh army");
        yield return Run("chp refresh prices of troops");
    }

    /// <summary>Of the upgrade in the chosen slot, its place among those on offer.</summary>
    int UpgradeMeant => CH_P_M_AddUpgrades_Upgrades_Codes.IndexOf(ShownRegion.Upgrades_Types[EVE_P_Issue_ID]);
    string DescriptionOfUpgrade => $"{Texts.CH_P_M_AddUpgrades_Upgrades_Descriptions[UpgradeMeant]}\n\n{Texts.CH_P_M_AddUpgrades_Upgrades_Levels[UpgradeMeant]}";
    string PictureOfUpgrade => CH_P_M_AddUpgrades_ICOs[UpgradeMeant].Picture;

    IEnumerator<Wait> RaiseUpgrade()
    {
        int slot = EVE_P_Issue_ID, upgrade = UpgradeMeant, level = ShownRegion.Upgrades_Levels[slot];
        // The level is also the index of the price of the next one: at level 2, entry [2] pays for
        // level 3. The tests before it stop an upgrade that isn't on offer or is at its highest
        // level, and Pay comes last so that a refusal costs nothing.
        if (upgrade < 0 || level >= B_MaxLevelsOf_Upgrades[upgrade] || !Pay(B_Price_Upgrades_ForUpgrade_Gold[upgrade][level], 0)) yield break;
        Upgrade_Do_Upgrade(Shown, slot, level + 1);
        yield return Run("chp refresh upgrades");
    }

    IEnumerator<Wait> DestroyUpgrade()
    {
        char letter = ShownRegion.Upgrades_Types[EVE_P_Issue_ID];
        if (letter == '-') yield break;
        Upgrade_Do_Remove(letter, Shown, EVE_P_Issue_ID);
        yield return Run("chp refresh upgrades");
    }

    IEnumerator<Wait> DestroyBuilding()
    {
        if (ShownRegion.Buildings_Types[EVE_P_Issue_ID] == NoBuilding) yield break;
        Building_Do_Remove(Shown, EVE_P_Issue_ID);
        RefreshMainBar(Scene_Country_Currenting_ID);
        yield return Run("chp refresh buildings");
    }

    /// <param name="weapons">The missiles or the planes of all regions, two characters a place.</param>
    IEnumerator<Wait> Decommission(string[] weapons, string refresh)
    {
        // Slot 3 is at characters 6 and 7. Both become '-', so the string keeps its length and the
        // other places stay where they are.
        int place = 2 * EVE_P_Issue_ID;
        weapons[Shown] = SetChar(SetChar(weapons[Shown], place, '-'), place + 1, '-');
        RefreshMainBar(Scene_Country_Currenting_ID);
        yield return Run(refresh);
    }

    /// <summary>The barracks that the troops in question need, those that the region has, and what the levels between them cost.</summary>
    (int Has, int Required, int Price) MissingBarrack
    {
        get
        {
            // With 1 level there and 3 required, the loop adds entries [1] and [2], the steps to
            // levels 2 and 3. With enough barracks it doesn't run and the price is 0.
            int has = Region_Do_Check_Level_Of_Certain_Upgrade(Shown, 'b'), required = B_Price_Troops_Barrack_Level[EVE_P_Issue_ID], price = 0;
            for (int level = has; level < required; level++) price += (int)B_Price_Upgrades_ForUpgrade_Gold[CH_P_M_AddUpgrades_ID_Of_Barrack][level];
            return (has, required, ARC_P_Functions_Marks_Bools[4] ? 0 : price);
        }
    }

    Answer AddBarrack => new(G_Ico_Gold, Texts.Other_AddBarrack_S, BuildBarrack)
    {
        Refusal = LandReg_Controller_ID[Shown] == Scene_Country_Currenting_ID || ARC_P_Functions_Marks_Bools[2] ? "" : Texts.Warnings_Ss[17],
    };

    IEnumerator<Wait> BuildBarrack()
    {
        var (has, required, price) = MissingBarrack;
        // Without barracks a free slot is sought, otherwise the slot they stand in. If there is
        // none, the deed ends before paying.
        int slot = Array.IndexOf(ShownRegion.Upgrades_Types, has == 0 ? '-' : 'b');
        if (slot < 0)
        {
            Say(Texts.Warnings_Ss[0]);
            yield break;
        }
        if (!Pay(price, 0)) yield break;
        Stage.Speaker.Play(AUD_Upgrade_Added);
        if (has == 0) Upgrade_Do_Add('b', Shown, slot);
        // A new one has the first level only, and more has been paid for.
        if (required > 1) Upgrade_Do_Upgrade(Shown, slot, required);
        yield return Run("chp refresh upgrades");
        yield return Run("chp refresh prices of troops");
    }

    IEnumerator<Wait> Colonise()
    {
        Region_Do_Action("colonise", Shown, ShownKind, CH_P_Owner_ID);
        TellColonised();
        yield break;
    }

    IEnumerator<Wait> LeaveRegion()
    {
        Region_Do_Action("ruin", Shown, ShownKind, CH_P_Owner_ID);
        TellOnMap(With(G_Ico_Ruin, 5, Phrase(10), Accept));
        yield break;
    }

    void TellColonised() => TellOnMap(With(G_Ico_Colonise, 3, Phrase(8), Accept));

    /// <summary>The panel of the region doesn't come back behind it.</summary>
    void TellOnMap(Question next)
    {
        MAP_GOBs_Of_Titles.Shown = MAP_GOBs_Of_Sliders.Shown = false;
        Tell(next, MUI_P_MainPanel_Flag, MUI_P_MainPanel_Buttons);
        // Done here for colonising and leaving, which don't refresh the bar themselves.
        RefreshMainBar(Scene_Country_Currenting_ID);
    }
}
