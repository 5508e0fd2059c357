/*
 * Draws the divisions of the selected army or garrison and starts the orders given to them.
 * ShowArmy and ShowGarrison fill the tiles through ShowDivisions, which forgets the choice, while
 * ShowChanges redraws them and keeps it. The choice itself lives in Game.Selection: PressDivision
 * changes its flags and count, and healing and disbanding work on its DivisionsMeant. The move
 * buttons share BeginMove, which checks that the errand is ready before the selection starts the
 * move.
 */
using Engine;

namespace Game;

// The army in the region panel: its divisions, and what can be done with them. A garrison looks the same.
public sealed partial class ArmyPage(GamePlayScr game) : GamePanel(game)
{
    /// <summary>
    /// Where an army stands, this only turns to its page. Where there is none, it hires one:
    /// without a word if that is not possible here, with a warning if the price is too high, and
    /// otherwise by confirmation setting 1.
    /// </summary>
    [Button("chp switch to army")]
    void SwitchToArmy()
    {
        if (World.HasArmy(Game.Selection.ShownSite))
        {
            if (Game.RegionPanel.Page != Game.RegionPanel.Army) Game.RegionPanel.Show(Game.RegionPanel.Army);
        }
        else if (!World.CanHireArmy(Own, Game.Selection.ShownSite)) return;
        else if (!World.CanPay(Own, PriceOfArmy)) Say(Warning.NotEnough);
        else AskOrDo(NewArmy, confirmation: 1);
    }

    internal bool IsOurs => World.Leads(Own, Game.Selection.ShownSite);

    /// <summary>
    /// Empty for an army that is not ours. Otherwise there are five places in a fixed order, and
    /// null stands for an action that is not possible now.
    /// </summary>
    internal Button?[] Actions()
    {
        if (!IsOurs) return [];
        var (panel, site) = (Game.RegionPanel, Game.Selection.ShownSite);
        // Who acts everywhere goes on without any.
        string movePoints = $"{Math.Max(0, World.MovePointsOf(new(site, MoveMode.Walk)))}";
        // Every label gets the points for walking, whatever its button does, and a count below
        // zero reads 0.
        foreach (var label in panel.CH_P_MTB_Button_MoveArmy_TXTs) label.Text = movePoints;
        return [panel.CH_P_MTB_Button_MoveArmy_Walk_IMG, World.CanSetOut(site, MoveMode.Rail) ? panel.CH_P_MTB_Button_MoveArmy_Train_IMG : null,
            World.CanSetOut(site, MoveMode.Parachute) ? panel.CH_P_MTB_Button_MoveArmy_Plane_IMG : null,
            World.CanHealIn(Own, site) ? panel.CH_P_MTB_Button_HealArmy_IMG : null, panel.CH_P_MTB_Button_DisbandArmy_IMG];
    }

    internal void ShowArmy()
    {
        // Must come before ShowDivisions, which reads the divisions slot by slot.
        World.Army_Do_Refresh_Order_Of_Troops_neone(Game.Selection.Shown, Game.Selection.ShownKind, false);
        // The number of divisions serves as the index of the first free place, which holds only
        // while they stand without gaps. With 3 divisions, slots 0 to 2 are taken and the hiring
        // place goes to 3 * stepOfTiles. AskToDisband compares the stored count with the number
        // chosen.
        int free = Game.Selection.CH_P_Army_NumberOfTroops = ShowDivisions(Game.Selection.ShownKind, showsPlaces: true);
        CH_P_M_HireTroops_Place.Shown = IsOurs && Game.Selection.ShownKind == Ground.Land && World.LandReg_Owner_Currenting[Game.Selection.Shown] >= 0 && free < World.Scene_NumberOf_Divisions;
        if (CH_P_M_HireTroops_Place.Shown) CH_P_M_HireTroops_Place.Inside(left: free * stepOfTiles, bottom: 0);
    }

    internal void ShowGarrison()
    {
        World.Army_Do_Refresh_Order_Of_Troops_neone(Game.Selection.Shown, Ground.Garrison, true);
        ShowDivisions(Ground.Garrison, showsPlaces: false);
        CH_P_M_HireTroops_Place.Shown = false;
        // The morale of slot 0 stands for the whole garrison.
        CH_P_M_Troops_Army_Morale_Txt.Text = $"{Texts.ATK_P_Succes_Morale_T.Text}: {World.Troop_Do_Return_Data_neone(DivisionValue.Morale, Ground.Garrison, Game.Selection.Shown, 0, false)}";
    }

    /// <summary>None of them is chosen then. Returns how many there are.</summary>
    int ShowDivisions(Ground kind, bool showsPlaces)
    {
        Game.Selection.Divisions_Selected_Do_Annul();
        var classes = new int[4];
        for (int slot = 0; slot < World.Scene_NumberOf_Divisions; slot++)
        {
            Troop_Do_SetInUI(TroopTiles[slot], Game.Selection.Shown, kind, slot);
            // Reads what the line above has just set, so the order matters. An army keeps its
            // empty places visible, a garrison does not.
            TroopTiles[slot].Place.Shown = showsPlaces || TroopTiles[slot].Button.Shown;
            // A class below zero is counted as 0, and the result takes class 0 for empty places.
            // With ten slots and three empty, classes[0] is 3 and 7 is returned. A class above 3
            // would not fit the array.
            classes[Math.Max(0, World.Troop_Do_Return_Data_neone(DivisionValue.Class, kind, Game.Selection.Shown, slot, false))]++;
        }
        TroopClasses.Show(classes, showsPlaces);
        return World.Scene_NumberOf_Divisions - classes[0];
    }

    /// <summary>The same divisions after a change; those that are chosen stay so.</summary>
    internal void ShowChanges()
    {
        // Nothing is sorted or counted again here, so the flags still belong to the same slots.
        for (int slot = 0; slot < World.Scene_NumberOf_Divisions; slot++)
        {
            Troop_Do_SetInUI(TroopTiles[slot], Game.Selection.Shown, Game.Selection.ShownKind, slot);
            TroopTiles[slot].Button.Chosen = Game.Selection.CH_P_Army_Division_IsSelected[slot];
        }
    }

    public void Troop_Do_SetInUI(DivisionTile tile, int _regionID, Ground _WhereIs, int _slotID) => tile.Show(FaceOf(new(_regionID, _WhereIs), _slotID));

    /// <summary>Null: there is no division in this place.</summary>
    internal DivisionFace? FaceOf(Site site, int slot)
    {
        int Data(DivisionValue what) => World.Troop_Do_Return_Data_neone(what, site.Ground, site.Region, slot, false);
        // A garrison belongs to whoever controls the region, not to its owner. Without any owner,
        // the neutral colour is used below.
        int type = Data(DivisionValue.Type), owner = site.Ground == Ground.Garrison ? World.LandReg_Controller_ID[site.Region] : World.OwnerOfArmy(site);
        // Has to precede the lines below, where the type is an index into the pictures.
        if (type < 0) return null;
        // Pictures come from the catalogue's own controls, so a division follows the look of the
        // age set there. Bar and morale are percentages: 75 becomes 0.75.
        return new(Texts.NameOfDivision(type), GamePlayScr.FlagPicture(Data(DivisionValue.Flag)), G_Rangs[Data(DivisionValue.Rank)],
            Game.CataloguePanel.CH_P_M_HT_Troop_ICOs[type].Picture, Game.CataloguePanel.CH_P_M_HT_Uniform_CLRs[type].Picture,
            owner < 0 ? Col_DiplomacyStatus_Neutral : Game.MapView.Colors.Countries[owner], Data(DivisionValue.Bar) / 100f, Data(DivisionValue.Morale) / 100f);
    }

    [Button("uui troop")]
    void PressDivision(ButtonRun run)
    {
        int slot = TakePressed(TroopButtons);
        if (slot < 0) return;
        // TurnChoice flips the flag by reference, and what it returns is added to the count, so
        // the two stay in step.
        Game.Selection.Scene_NumberOf_Divisions_Selected += Game.RegionPages.TurnChoice(TroopButtons[slot], ref Game.Selection.CH_P_Army_Division_IsSelected[slot], run);
        Game.RegionPanel.Retitle(Game.Selection.Scene_NumberOf_Divisions_Selected > 0 ? Texts[RegionWord.DivisionsChosen] + Game.Selection.Scene_NumberOf_Divisions_Selected
            : Texts[Game.RegionPanel.Page.Title]);
    }

    /// <summary>Fresh recruits for the divisions, or gold for the buildings, that are meant.</summary>
    [Button("chp mtb heal")]
    void AskToHeal()
    {
        // Any page but the army's is taken to mean buildings, which are paid in gold, not
        // recruits.
        bool isArmy = Game.RegionPanel.Page == Game.RegionPanel.Army;
        var price = isArmy ? World.PriceOfHealing(Game.Selection.ShownSite, Game.Selection.DivisionsMeant) : World.PriceOfRepair(Game.Selection.Shown, Game.RegionPages.BuildingsMeant);
        if (!World.CanPay(Own, price)) Say(Warning.NotEnough);
        else Ask(isArmy ? Healing((int)price.Recruits) : Game.RegionPages.Repair((int)price.Gold));
    }

    /// <summary>There are two settings, for a whole army and for a part of it. Where no division is chosen, either of them asks.</summary>
    [Button("chp mtb disband")]
    void AskToDisband()
    {
        int recruits = World.RecruitsIn(Game.Selection.ShownSite, Game.Selection.DivisionsMeant);
        bool areAllChosen = Game.Selection.Scene_NumberOf_Divisions_Selected == Game.Selection.CH_P_Army_NumberOfTroops, areNoneChosen = Game.Selection.Scene_NumberOf_Divisions_Selected == 0;
        // Reads as all, or none with setting 2 on. Of five divisions, choosing five uses setting 2
        // and choosing two uses 3. Choosing none uses 2 if that one asks, and else falls to 3,
        // which may still ask.
        AskOrDo(Disbanding(recruits), confirmation: areAllChosen || areNoneChosen && Asks(2) ? 2 : 3);
    }

    [Button("chp mtb move walk button")] void MoveOnFoot(ButtonRun run) => BeginMove(MoveMode.Walk, run);
    [Button("chp mtb move rail button")] void MoveByRail(ButtonRun run) => BeginMove(MoveMode.Rail, run);
    [Button("chp mtb move parachute button")] void MoveByPlane(ButtonRun run) => BeginMove(MoveMode.Parachute, run);

    internal void BeginMove(MoveMode how, ButtonRun run)
    {
        var errand = new Errand(Game.Selection.ShownSite, how);
        if (!World.IsReady(errand))
        {
            // Nothing has changed yet when the errand is not ready, so a warning is enough. Troops
            // carry no weapon in the errand and fall to the last case.
            Say(errand.Weapon switch { Weapon.Missile => Warning.MissilesHaveFlown, Weapon.Plane => Warning.PlanesHaveFlown, _ => Warning.ArmyHasMoved });
            return;
        }
        Stage.Speaker.Play(AUD_Troop_Selected);
        run.HasSounded = true;
        // BeginMove is not given the mode, so it has to be set before the call.
        Game.Selection.CH_P_MoveMode_Type = how;
        Game.Selection.BeginMove(Game.Selection.Shown, Game.Selection.ShownKind);
    }

    [Button("chp mtb move cancel button")]
    void CancelMove(ButtonRun run)
    {
        Stage.Speaker.Play(AUD_Troop_Unselected);
        run.HasSounded = true;
        Game.Selection.EndMove(isCancelled: true);
    }
}
