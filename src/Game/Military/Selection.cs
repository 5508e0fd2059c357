namespace Game;

// What the player has chosen: a region or an army on the map, and some of its divisions in the panel.
partial class GamePlayScr
{
    /// <summary>The region of the open panel, or the one where the army stands, and whether that is "land" or "sea".</summary>
    public int Scene_Region_Selected_A_ID_Currenting;
    public string Scene_Region_Selected_A_LandOrSea_Currenting = "land";

    /// <summary>Where the player sends it, and whose land or army that is.</summary>
    public int Scene_Region_Selected_B_ID_Currenting, CH_P_MoveMode_Passive_Region_Or_Army_Owner_ID;
    public string CH_P_MoveMode_IsToRegion_Type_LandOrSea = "land";

    public readonly bool[] CH_P_Army_Division_IsSelected = new bool[Scene_NumberOf_Divisions];

    /// <summary>None: the whole army. Beside it, how many divisions the army has that the panel shows.</summary>
    public int Scene_NumberOf_Divisions_Selected, CH_P_Army_NumberOfTroops;

    /// <summary>The place of the missile or plane.</summary>
    public int CH_P_Plane_Missile_Selected_ID;

    /// <summary>In the player's battles only chosen divisions fight, if some are chosen.</summary>
    bool IsChoosingDivisions => ATK_P_Main.Shown && Scene_NumberOf_Divisions_Selected >= 1;

    public void Divisions_Selected_Do_Annul()
    {
        Scene_NumberOf_Divisions_Selected = 0;
        Array.Clear(CH_P_Army_Division_IsSelected);
    }

    /// <summary>The main screen was hidden for a picture; a press on the map brings it back.</summary>
    public bool PAU_P_ScreenshotMode;

    /// <summary>Every press on the map ends here.</summary>
    /// <param name="_Type">"LandRegion", "LandArmy", "SeaRegion" or "SeaArmy".</param>
    public void Region_Or_Army_Do_ClickOn(string _Type, int _ID)
    {
        if (PAU_P_ScreenshotMode)
        {
            PAU_P_ScreenshotMode = false;
            MUI_P_MainPanel_Flag.Shown = MUI_P_MainPanel_Buttons.Shown = true;
        }
        string kind = _Type.StartsWith("Sea", StringComparison.Ordinal) ? "sea" : "land";
        bool isArmy = _Type.EndsWith("Army", StringComparison.Ordinal);
        if (CH_P_MoveMode_IsOn && MarksOf(kind)[_ID] is not "" and var mark)
        {
            GoTo(_ID, kind, mark);
            return;
        }
        // The sea can't be chosen, nor land that belongs to nobody.
        if (!isArmy && (kind == "sea" || LandReg_Owner_Currenting[_ID] < 0)) return;
        if (CH_P_MoveMode_IsOn) EndMove(isCancelled: false);
        if (CH_P_Main.Shown && Scene_Region_Selected_A_ID_Currenting == _ID && Scene_Region_Selected_A_LandOrSea_Currenting == kind)
        {
            MUI_P_TapOn_Buttons("chp open/close");
            return;
        }
        Select(_ID, kind);
        MUI_P_TapOn_Buttons(isArmy ? "chp click on army" : "chp click on region");
    }

    void Select(int region, string kind)
    {
        if (Scene_Region_Selected_A_LandOrSea_Currenting == "land") PaintOwner(Scene_Region_Selected_A_ID_Currenting);
        Scene_Region_Selected_A_ID_Currenting = region;
        Scene_Region_Selected_A_LandOrSea_Currenting = CH_P_MoveMode_IsFromRegion_Type_LandOrSea = kind;
        if (kind == "land") Map3D_Region_Do_PaintAndApply_OriginalColor(region, Col_LandRegion_Selected);
    }

    /// <summary>Does what the mark on the map promises. Battles, strikes and questions leave the way marked: what they open ends it.</summary>
    void GoTo(int region, string kind, string mark)
    {
        (Scene_Region_Selected_B_ID_Currenting, CH_P_MoveMode_IsToRegion_Type_LandOrSea) = (region, kind);
        if (Army_Do_Check_IfIs_Alive(region, kind)) CH_P_MoveMode_Passive_Region_Or_Army_Owner_ID = OwnerOfArmy(region, kind);
        else if (kind == "land") CH_P_MoveMode_Passive_Region_Or_Army_Owner_ID = LandReg_Owner_Currenting[region];

        switch (mark)
        {
            case G_Move_Attack:
                Stage.Speaker.Play(AUD_Troop_Selected);
                CH_P_MTB_Button_MoveArmy_Cancel_GOB.Shown = false;
                ATK_P_Issue_Type = "attack";
                MUI_P_TapOn_Buttons("atk open/close");
                break;
            case G_Move_Colonise: Ask("colonise", kind: "event"); break;
            case G_Move_Talk:
                (EVE_P_Issue_SenderOfOffer_ID, EVE_P_Issue_SenderOfOffer_Type) = (kind == "land" ? SideOf(region) : OwnerOfArmy(region, kind), 'c');
                Ask(kind == "land" ? "talk to region" : "talk to army", kind: "offer");
                break;
            case G_Move_Rebase: RebaseTo(region); break;
            case G_Move_Deoccupy:
                Region_Do_DeOccupy(region);
                March("move");
                break;
            case G_Move_Swap: March("swap"); break;
            default: March("move"); break;
        }
    }

    void March(string how)
    {
        Army_Do_Move_Swap_Attack_Talk_neone(how, Shown, Scene_Region_Selected_B_ID_Currenting, ShownKind, CH_P_MoveMode_IsToRegion_Type_LandOrSea);
        EndMove(isCancelled: false);
        RefreshMainBar(Scene_Country_Currenting_ID);
        Stage.Speaker.Play(AUD_Army_Moved_Walk);
    }

    /// <summary>What flies from one region to another is ready again in the next turn.</summary>
    void RebaseTo(int region)
    {
        bool isPlane = CH_P_MoveMode_Type == "rebase of plane";
        int[] movePoints = isPlane ? LandReg_Planes_MovePoints : LandReg_Missiles_MovePoints;
        if (isPlane) Plane_Do_Rebase(CH_P_MoveMode_IsFromRegion_ID, region);
        else Missile_Do_Rebase(CH_P_MoveMode_IsFromRegion_ID, region);
        movePoints[CH_P_MoveMode_IsFromRegion_ID] = movePoints[region] = 0;
        EndMove(isCancelled: false);
        Stage.Speaker.Play(AUD_Army_Moved_Walk);
    }
}
