/*
 * Fills the region panel with the divisions of an army or a garrison and handles the buttons for
 * healing, disbanding and moving them. SwitchToArmy opens the page through ShowArmy, or offers to
 * hire where no army stands. ShowArmy sets up the page and lets RefreshArmy fill the tiles;
 * ShowDivisions does that for armies and garrisons alike and clears the selection. Later presses
 * work on Shown, ShownKind and the selected slots, so these must match what the tiles display.
 */
using Engine;

namespace Game;

// The army in the region panel: its divisions, and what can be done with them. A garrison looks the same.
partial class GamePlayScr
{
    [Button("chp switch to army")]
    void SwitchToArmy()
    {
        // With a living army the page opens unless it is open already. Without one, nothing
        // happens at sea or where the controls are hidden; on land the price is checked first and
        // a warning replaces the question if it can't be paid.
        if (Army_Do_Check_IfIs_Alive(Shown, ShownKind))
        {
            if (!IsArmyPage) ShowArmy();
        }
        else if (ShownKind == "sea" || !ControlsShown) return;
        else if (CostOfTroops(0) is var (gold, recruits) && !CanPay(gold, recruits)) Say(Texts.Warnings_Ss[4]);
        else AskOrDo("chp hire army", -1, confirmation: 1);
    }

    /// <summary>
    /// Armies and garrisons share the troops page, so the hidden additional buttons tell that it is
    /// an army.
    /// </summary>
    bool IsArmyPage => CH_P_M_Troops_Main.Shown && !CH_P_M_AdditionalButtons_Main.Shown;
    /// <summary>
    /// ActsEverywhere makes foreign armies count as ours here. Code that compares the owner with
    /// Scene_Country_Currenting_ID is stricter and still treats them as foreign.
    /// </summary>
    bool IsArmyOurs => OwnerOfArmy(Shown, ShownKind) == Scene_Country_Currenting_ID || ActsEverywhere;

    void ShowArmy()
    {
        CloseCatalogues();
        // Set early, because the hints and the map below go by this owner.
        CH_P_Owner_ID = OwnerOfArmy(Shown, ShownKind);
        foreach (var page in RegionPages) page.Content.Shown = page.Content == CH_P_M_Troops_Main;
        CH_P_M_AdditionalButtons_Main.Shown = CH_P_M_Troops_Army_Morale_Txt.Shown = false;
        CH_P_ClickBlock.Shown = !IsArmyOurs;
        CH_P_Window.Icon = G_Ico_Army;
        RefreshArmy();

        string movePoints = $"{(ShownKind == "sea" ? SeaArmy_MovePoints : LandArmy_MovePoints)[Shown]}";
        foreach (var label in CH_P_MTB_Button_MoveArmy_TXTs) label.Text = movePoints;
        // Healing needs land and one of two things: troops may be hired in this region, or
        // ActsEverywhere holds and the region has an owner.
        bool isLand = ShownKind == "land", canHeal = isLand && (Army_Do_Check_If_Is_Allowed_HireTroops_In_Region(Shown, Shown) || ActsEverywhere && LandReg_Owner_Currenting[Shown] >= 0);
        if (!IsArmyOurs) ShowActions();
        else ShowActions(CH_P_MTB_Button_MoveArmy_Walk_IMG, isLand && ShownRegion.HasRails ? CH_P_MTB_Button_MoveArmy_Train_IMG : null,
            isLand && ShownRegion.HasAviation ? CH_P_MTB_Button_MoveArmy_Plane_IMG : null, canHeal ? CH_P_MTB_Button_HealArmy_IMG : null, CH_P_MTB_Button_DisbandArmy_IMG);

        // Hints and sliders go by the true owner. A foreign army under ActsEverywhere gets the
        // action buttons above but neither of these.
        if (isLand && CH_P_Owner_ID == Scene_Country_Currenting_ID) CH_P_Do_On_All_Hints(1);
        else CH_P_Do_Off_All_Hints();
        MAP_GOBs_Of_Titles.Shown = MAP_GOBs_Of_Sliders.Shown = false;
        Regions_Do_Action(-1, CH_P_Owner_ID == Scene_Country_Currenting_ID ? "on sliders of armies" : "refresh colors of circles", CH_P_Owner_ID, ShownKind);
    }

    [Button("chp refresh army", OnlyCode = true)]
    void RefreshArmy()
    {
        // The order is refreshed before the tiles are filled, since tile and division are matched
        // by slot.
        Army_Do_Refresh_Order_Of_Troops_neone(Shown, ShownKind, false);
        CH_P_Title_Text.Text = Texts.CH_P_Titles_Ss[6];
        CH_P_Army_NumberOfTroops = ShowDivisions(ShownKind, showsPlaces: true);
        ShowHalves(isArmy: true);
        // The number of divisions is also the index of the first free place, as long as they fill
        // the slots without gaps. With three divisions in slots 0 to 2 the place for hiring stands
        // at three steps from the left.
        int free = CH_P_Army_NumberOfTroops;
        CH_P_M_HireTroops_Place.Shown = IsArmyOurs && ShownKind == "land" && LandReg_Owner_Currenting[Shown] >= 0 && free < Scene_NumberOf_Divisions;
        if (CH_P_M_HireTroops_Place.Shown) CH_P_M_HireTroops_Place.Inside(left: free * stepOfTiles, bottom: 0);
    }

    void ShowGarrison()
    {
        // Unlike an army, a garrison shows no empty places and no place for hiring, and its morale
        // is written as 100.
        Army_Do_Refresh_Order_Of_Troops_neone(Shown, "garrison", true);
        ShowDivisions("garrison", showsPlaces: false);
        CH_P_M_HireTroops_Place.Shown = false;
        CH_P_M_Troops_Army_Morale_Txt.Text = $"{Texts.ATK_P_Succes_Morale_T.Text}: 100";
    }

    /// <summary>None of them is chosen then. Returns how many there are.</summary>
    int ShowDivisions(string kind, bool showsPlaces)
    {
        // Comes first, because a selection left from another army would point to the wrong
        // divisions.
        Divisions_Selected_Do_Annul();
        // Counts by class, with empty places under 0. Classes of divisions must run from 1 to 3: a
        // 0 would pass for an empty place and a 4 would overrun the array.
        var classes = new int[4];
        for (int slot = 0; slot < Scene_NumberOf_Divisions; slot++)
        {
            Troop_Do_SetInUI(TroopTiles[slot], Shown, kind, slot);
            TroopTiles[slot].Place.Shown = showsPlaces || TroopTiles[slot].Button.Shown;
            // An empty slot gives a negative class, which is raised to 0. With ten slots, two
            // divisions of class 1 and one of class 2, the counts are 7, 2, 1, 0 and the result is
            // 10 - 7 = 3.
            classes[Math.Max(0, Troop_Do_Return_Data_neone("class", kind, Shown, slot, false))]++;
        }
        TroopClasses.Show(classes);
        return Scene_NumberOf_Divisions - classes[0];
    }

    /// <param name="_WhereIs">"land", "sea" or "garrison".</param>
    public void Troop_Do_SetInUI(DivisionTile tile, int _regionID, string _WhereIs, int _slotID) => tile.Show(FaceOf(_regionID, _WhereIs, _slotID));

    /// <summary>Null: there is no division in this place.</summary>
    DivisionFace? FaceOf(int region, string kind, int slot)
    {
        int Data(string what) => Troop_Do_Return_Data_neone(what, kind, region, slot, false);
        // A garrison takes the colour of whoever controls the region, an army that of its owner.
        int type = Data("type"), owner = kind == "garrison" ? LandReg_Controller_ID[region] : OwnerOfArmy(region, kind);
        // Has to precede the pictures below, which use the type as an index.
        if (type < 0) return null;
        // Bar and morale count up to 100 and the tile wants shares: 75 becomes 0.75. Without an
        // owner the neutral colour is used.
        return new(FlagPicture(Data("flag")), G_Rangs[Data("rang")], CH_P_M_HT_Troop_ICOs[type].Picture, CH_P_M_HT_Uniform_CLRs[type].Picture,
            owner < 0 ? Col_DiplomacyStatus_Neutral : Ctrs_Colors[owner].Printed, Data("bar") / 100f, Data("morale") / 100f);
    }

    [Button("uui troop")]
    void PressDivision(ButtonRun run)
    {
        int slot = TakePressed(TroopButtons);
        if (slot < 0) return;
        // TurnChoice returns the difference for the count. It must not change the count itself,
        // since the old value is read before the call and would overwrite that. The title shows
        // the number chosen, or the usual title again at 0.
        Scene_NumberOf_Divisions_Selected += TurnChoice(TroopButtons[slot], ref CH_P_Army_Division_IsSelected[slot], run);
        Retitle(Scene_NumberOf_Divisions_Selected > 0 ? Texts.CH_P_Titles_Ss[7] + Scene_NumberOf_Divisions_Selected
            : Texts.CH_P_Titles_Ss[IsArmyPage ? 6 : 3]);
    }

    /// <summary>Fresh recruits for the divisions, or gold for the buildings, that are meant.</summary>
    [Button("chp mtb heal")]
    void AskToHeal()
    {
        bool isArmy = CH_P_M_Troops_Main.Shown;
        // For troops the price is in recruits: each division's price times the part its bar lacks,
        // cut to a whole number before adding, so a bar of 100 costs nothing. For buildings it is
        // gold, over the three slots or those selected.
        int price = isArmy
            ? DivisionsMeant.Sum(slot => (int)(B_Price_Troops_Recruits[ShownRegion.Divisions_Types[slot]] * (1 - ShownRegion.Divisions_Bars[slot] / 100)))
            : Enumerable.Range(0, 3).Where(slot => AreAllBuildings || CH_P_Region_Building_IsSelected[slot]).Sum(slot => (int)Building_Do_Return_Price_For_Healing(Shown, slot));
        // Under this rule healing is free, so it must come before the check and the question,
        // which both use the price.
        if (ARC_P_Functions_Marks_Bools[4]) price = 0;
        if (!CanPay(isArmy ? 0 : price, isArmy ? price : 0)) Say(Texts.Warnings_Ss[4]);
        else Ask(isArmy ? "chp mtb heal" : "chp mtb heal buildings", price);
    }

    /// <summary>There are two settings, for a whole army and for a part of it. Where no division is chosen, either of them asks.</summary>
    [Button("chp mtb disband")]
    void AskToDisband()
    {
        // What comes back shrinks with the bar: a division priced at 200 recruits with a bar of 75
        // returns 150.
        int recruits = DivisionsMeant.Sum(slot => (int)(B_Price_Troops_Recruits[ShownRegion.Divisions_Types[slot]] * ShownRegion.Divisions_Bars[slot] / 100));
        // Setting 2 is for the whole army, 3 for a part. All five of five chosen gives 2, two of
        // five gives 3. With none chosen it is 2 if that setting asks, otherwise 3, which then
        // decides.
        bool areAllChosen = Scene_NumberOf_Divisions_Selected == CH_P_Army_NumberOfTroops, areNoneChosen = Scene_NumberOf_Divisions_Selected == 0;
        AskOrDo("chp mtb disband", recruits, areAllChosen || areNoneChosen && Asks(2) ? 2 : 3);
    }

    [Button("chp mtb move walk button")] void MoveOnFoot(ButtonRun run) => SendArmy("walk", run);
    [Button("chp mtb move rail button")] void MoveByRail(ButtonRun run) => SendArmy("rail", run);
    [Button("chp mtb move parachute button")] void MoveByPlane(ButtonRun run) => SendArmy("parachute", run);

    void SendArmy(string how, ButtonRun run)
    {
        int movePoints = (ShownKind == "sea" ? SeaArmy_MovePoints : LandArmy_MovePoints)[Shown];
        // An army without move points stays, except under ActsEverywhere or, in the tutorial, on
        // foot.
        if (movePoints > 0 || ActsEverywhere || Game_Is_Tutorial && how == "walk") BeginMove(how, run);
        else Say(Texts.Warnings_Ss[3]);
    }

    void BeginMove(string how, ButtonRun run)
    {
        Stage.Speaker.Play(AUD_Troop_Selected);
        run.HasSounded = true;
        // Stored before the points are switched on, because that call isn't told the way of
        // moving.
        CH_P_MoveMode_Type = how;
        Region_Do_Action("chp move points on", Shown, ShownKind, 0);
    }

    [Button("chp mtb move cancel button")]
    void CancelMove(ButtonRun run)
    {
        Stage.Speaker.Play(AUD_Troop_Unselected);
        run.HasSounded = true;
        // Cancels at the region where the move began, which need not be the one now shown.
        Region_Do_Action("chp move points cancel", CH_P_MoveMode_IsFromRegion_ID, CH_P_MoveMode_IsFromRegion_Type_LandOrSea, 0);
        if (IsArmyPage && CH_P_Owner_ID == Scene_Country_Currenting_ID) Regions_Do_Action(-1, "on sliders of armies", CH_P_Owner_ID, ShownKind);
    }
}
