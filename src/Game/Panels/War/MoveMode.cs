using Engine;

namespace Game;

// The player shows where an army, a missile or a plane shall go. Each region within reach wears a mark of what a press on it does.
partial class Selection
{
    public bool CH_P_MoveMode_IsOn;

    public MoveMode CH_P_MoveMode_Type;

    public StrikeOn Scene_Strike_Selected_WhatOn;

    /// <summary>The missile or plane that flies, by its place among those on offer.</summary>
    public int Scene_Selected_Missile_Or_Plane_Unit_ID = -1;

    /// <summary>Where it starts, and who moves.</summary>
    public int CH_P_MoveMode_IsFromRegion_ID, CH_P_MoveMode_IsForCountry_ID;
    public Ground CH_P_MoveMode_IsFromRegion_Type_LandOrSea = Ground.Land;

    internal Errand Errand =>
        new(new(CH_P_MoveMode_IsFromRegion_ID, CH_P_MoveMode_IsFromRegion_Type_LandOrSea), CH_P_MoveMode_Type, Scene_Selected_Missile_Or_Plane_Unit_ID, Scene_Strike_Selected_WhatOn);

    /// <summary>The way back while an army is being sent.</summary>
    readonly Button CH_P_MTB_Button_MoveArmy_Cancel_GOB = new("chp mtb move cancel button") { Key = Key.Escape, Shown = false };

    public override Node Main => CH_P_MTB_Button_MoveArmy_Cancel_GOB;
    public override Color? Shade => null;
    public override bool TakesRoomOf(Node layer) => layer != Game.MainScreen.MUI_P_MainPanel_Flag;
    public override void Layout() => CH_P_MTB_Button_MoveArmy_Cancel_GOB.Says(Texts.CH_P_Button_CancelMove_BT).Size(148, 38).At(0, -196, Edge.Bottom);

    /// <summary>What the marks promise.</summary>
    readonly Dictionary<Site, Arrival> ways = [];

    string[] MarksOf(Ground kind) => kind == Ground.Sea ? Game.MapView.SRegs_RegMvp_Ico : Game.MapView.LRegs_RegMvp_Ico;

    internal void BeginMove(int region, Ground kind)
    {
        ClearMoves();
        (CH_P_MoveMode_IsOn, CH_P_MoveMode_IsFromRegion_ID, CH_P_MoveMode_IsFromRegion_Type_LandOrSea) = (true, region, kind);
        CH_P_MoveMode_IsForCountry_ID = World.SenderOf(Errand);

        Game.CataloguePanel.CloseCatalogues();
        Open();
        CH_P_MTB_Button_MoveArmy_Cancel_GOB.Picture = CH_P_MoveMode_Type switch
        {
            MoveMode.Rail => G_Ico_Upgrade_Railway,
            MoveMode.Parachute => G_Ico_Parachute,
            _ => Errand.IsStrike ? G_Ico_Strike : Errand.IsRebase ? G_Ico_Rebase : G_Ico_Move,
        };

        foreach (var (to, what) in World.WaysOf(Errand)) (ways[to], MarksOf(to.Ground)[to.Region]) = (what, PictureOf(what, to.Ground));
    }

    string PictureOf(Arrival what, Ground at) => what switch
    {
        Arrival.Attack => G_Move_Attack,
        Arrival.Swap => G_Move_Swap,
        Arrival.Talk => G_Move_Talk,
        Arrival.Colonise => G_Move_Colonise,
        Arrival.Deoccupy => G_Move_Deoccupy,
        Arrival.Strike => G_Move_Strike,
        Arrival.Rebase => G_Move_Rebase,
        _ => at == Ground.Sea ? G_Move_Swim : CH_P_MoveMode_Type switch { MoveMode.Rail => G_Move_Rail, MoveMode.Parachute => G_Move_Parachute, _ => G_Move_Walk },
    };

    /// <param name="isCancelled">The panel that has sent the army comes back.</param>
    internal void EndMove(bool isCancelled)
    {
        CH_P_MoveMode_IsOn = false;
        ClearMoves();
        Close();
        if (isCancelled) return;
        Game.RegionPanel.Close();
    }

    void ClearMoves()
    {
        ways.Clear();
        Array.Fill(Game.MapView.LRegs_RegMvp_Ico, "");
        Array.Fill(Game.MapView.SRegs_RegMvp_Ico, "");
    }
}
