namespace Game;

// What the player has chosen: a region or an army on the map, and some of its divisions in the panel.
public sealed partial class Selection(GamePlayScr game) : GamePanel(game)
{
    /// <summary>The region of the open panel, or the one where the army stands, and its ground.</summary>
    public int Scene_Region_Selected_A_ID_Currenting;
    public Ground Scene_Region_Selected_A_LandOrSea_Currenting = Ground.Land;

    /// <summary>Where the player sends it.</summary>
    public int Scene_Region_Selected_B_ID_Currenting;
    public Ground CH_P_MoveMode_IsToRegion_Type_LandOrSea = Ground.Land;

    /// <summary>Whose army stands there, or who holds the land: an occupant before its owner.</summary>
    public int CH_P_MoveMode_Passive_Region_Or_Army_Owner_ID =>
        World.HasArmy(Target) ? World.OwnerOfArmy(Target)
        : CH_P_MoveMode_IsToRegion_Type_LandOrSea == Ground.Land ? World.LandReg_Controller_ID[Scene_Region_Selected_B_ID_Currenting] : -1;

    public readonly bool[] CH_P_Army_Division_IsSelected = new bool[World.Scene_NumberOf_Divisions];

    /// <summary>None: the whole army. Beside it, how many divisions the army has that the panel shows.</summary>
    public int Scene_NumberOf_Divisions_Selected, CH_P_Army_NumberOfTroops;

    /// <summary>The place of the missile or plane.</summary>
    public int CH_P_Plane_Missile_Selected_ID;

    public void Divisions_Selected_Do_Annul()
    {
        Scene_NumberOf_Divisions_Selected = 0;
        Array.Clear(CH_P_Army_Division_IsSelected);
    }

    /// <summary>Every press on the map ends here.</summary>
    /// <param name="_Type">"LandRegion", "LandArmy", "SeaRegion" or "SeaArmy".</param>
    public void Region_Or_Army_Do_ClickOn(string _Type, int _ID)
    {
        Ground kind = _Type.StartsWith("Sea", StringComparison.Ordinal) ? Ground.Sea : Ground.Land;
        bool isArmy = _Type.EndsWith("Army", StringComparison.Ordinal);
        if (CH_P_MoveMode_IsOn && ways.TryGetValue(new(_ID, kind), out var what))
        {
            GoTo(_ID, kind, what);
            return;
        }
        // The sea can't be chosen, nor land that belongs to nobody.
        if (!isArmy && (kind == Ground.Sea || World.LandReg_Owner_Currenting[_ID] < 0)) return;
        if (CH_P_MoveMode_IsOn) EndMove(isCancelled: false);
        if (Game.RegionPanel.CH_P_Main.Shown && Scene_Region_Selected_A_ID_Currenting == _ID && Scene_Region_Selected_A_LandOrSea_Currenting == kind)
        {
            MUI_P_TapOn_Buttons("chp open/close");
            return;
        }
        Select(_ID, kind);
        MUI_P_TapOn_Buttons(isArmy ? "chp click on army" : "chp click on region");
    }

    void Select(int region, Ground kind)
    {
        Scene_Region_Selected_A_ID_Currenting = region;
        Scene_Region_Selected_A_LandOrSea_Currenting = CH_P_MoveMode_IsFromRegion_Type_LandOrSea = kind;
    }

    /// <summary>Does what the mark on the map promises. Battles, strikes and questions leave the way marked: what they open ends it.</summary>
    void GoTo(int region, Ground kind, Arrival what)
    {
        (Scene_Region_Selected_B_ID_Currenting, CH_P_MoveMode_IsToRegion_Type_LandOrSea) = (region, kind);

        switch (what)
        {
            case Arrival.Attack:
                Stage.Speaker.Play(AUD_Troop_Selected);
                Game.BattlePanel.Open();
                break;
            case Arrival.Strike:
                Stage.Speaker.Play(AUD_Troop_Selected);
                Game.Panel<StrikePanel>().Open();
                break;
            case Arrival.Colonise: Ask(SettleOrMove); break;
            case Arrival.Talk: Ask(NoPassage(kind == Ground.Land ? World.LandReg_Controller_ID[region] : World.OwnerOfArmy(Target), kind)); break;
            case Arrival.Rebase: RebaseTo(region); break;
            default:
                Send(what);
                Stage.Speaker.Play(AUD_Army_Moved_Walk);
                break;
        }
    }

    void Send(Arrival what)
    {
        World.Go(Own, Errand, Target, what, ChosenDivisions);
        EndMove(isCancelled: false);
    }

    void RebaseTo(int region)
    {
        if (!Game.MainScreen.Tell(World.Rebase(Own, Errand, CH_P_Plane_Missile_Selected_ID, region))) return;
        EndMove(isCancelled: false);
        Stage.Speaker.Play(AUD_Army_Moved_Walk);
    }

    internal int Shown => Scene_Region_Selected_A_ID_Currenting;

    internal Ground ShownKind => Scene_Region_Selected_A_LandOrSea_Currenting;

    internal Region ShownRegion => World.RegionOf(ShownSite);

    /// <summary>Where it stands, and where it goes.</summary>
    internal Site ShownSite => new(Shown, ShownKind);
    internal Site Target => new(Scene_Region_Selected_B_ID_Currenting, CH_P_MoveMode_IsToRegion_Type_LandOrSea);

    /// <summary>The places of those who are meant: all of the army, or the chosen ones.</summary>
    internal IEnumerable<int> DivisionsMeant => Enumerable.Range(0, World.Scene_NumberOf_Divisions)
        .Where(slot => ShownRegion.Army.Divisions_Types[slot] >= 0 && (Game.ArmyPage.IsWholeArmy || CH_P_Army_Division_IsSelected[slot])).ToArray();

    /// <summary>Null: none is chosen, so all go.</summary>
    internal int[]? ChosenDivisions => Scene_NumberOf_Divisions_Selected < 1 ? null : [.. Enumerable.Range(0, World.Scene_NumberOf_Divisions).Where(slot => CH_P_Army_Division_IsSelected[slot])];
}
