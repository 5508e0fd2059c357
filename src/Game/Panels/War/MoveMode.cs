using Engine;

namespace Game;

/// <summary>How something goes from one region to another.</summary>
public enum MoveMode { Walk, Rail, Parachute, StrikeOfMissile, StrikeOfPlane, RebaseOfMissile, RebaseOfPlane }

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

    bool IsStrike => CH_P_MoveMode_Type is MoveMode.StrikeOfMissile or MoveMode.StrikeOfPlane;
    bool IsRebase => CH_P_MoveMode_Type is MoveMode.RebaseOfMissile or MoveMode.RebaseOfPlane;

    /// <summary>The way back while an army is being sent.</summary>
    readonly Button CH_P_MTB_Button_MoveArmy_Cancel_GOB = new("chp mtb move cancel button") { Key = Key.Escape, Shown = false };

    public override Node Main => CH_P_MTB_Button_MoveArmy_Cancel_GOB;
    public override Color? Shade => null;
    public override bool TakesRoomOf(Node layer) => layer != Game.MainScreen.MUI_P_MainPanel_Flag;
    public override void Layout() => CH_P_MTB_Button_MoveArmy_Cancel_GOB.Says(Texts.CH_P_Button_CancelMove_BT).Size(148, 38).At(0, -196, Edge.Bottom);

    string[] MarksOf(Ground kind) => kind == Ground.Sea ? Game.MapView.SRegs_RegMvp_Ico : Game.MapView.LRegs_RegMvp_Ico;

    internal void BeginMove(int region, Ground kind)
    {
        ClearMoves();
        (CH_P_MoveMode_IsOn, CH_P_MoveMode_IsFromRegion_ID, CH_P_MoveMode_IsFromRegion_Type_LandOrSea) = (true, region, kind);
        // Missiles and planes belong to who holds the region, whoever's army is a guest there.
        CH_P_MoveMode_IsForCountry_ID = !IsStrike && !IsRebase && World.HasArmy(new(region, kind)) ? World.OwnerOfArmy(new(region, kind)) : World.LandReg_Controller_ID[region];

        Game.CataloguePanel.CloseCatalogues();
        Open();
        CH_P_MTB_Button_MoveArmy_Cancel_GOB.Picture = CH_P_MoveMode_Type switch
        {
            MoveMode.Rail => G_Ico_Upgrade_Railway,
            MoveMode.Parachute => G_Ico_Parachute,
            _ => IsStrike ? G_Ico_Strike : IsRebase ? G_Ico_Rebase : G_Ico_Move,
        };

        var (land, sea) = Reach(region, kind);
        foreach (int r in land)
            Game.MapView.LRegs_RegMvp_Ico[r] = MoveOnLand(r);
        foreach (int s in sea) Game.MapView.SRegs_RegMvp_Ico[s] = MoveAtSea(s);
    }

    /// <summary>The regions that the move can get to, whatever may be done there.</summary>
    (IEnumerable<int> Land, IEnumerable<int> Sea) Reach(int from, Ground kind)
    {
        var next = (kind == Ground.Sea ? World.SeaReg_Neighbors : World.LandReg_Neighbors)[from];
        var land = next.in_land.Where(World.IsPlayable).ToHashSet();
        var sea = kind == Ground.Sea || CH_P_MoveMode_Type == MoveMode.Walk && (World.LandReg_Classes[from].HasPort || World.ARC_P_Functions_Marks_Bools[RuleSwitch.Everywhere]) ? next.in_sea.ToHashSet() : [];
        if (kind == Ground.Sea || CH_P_MoveMode_Type == MoveMode.Walk) return (land, sea);
        if (CH_P_MoveMode_Type == MoveMode.Rail)
        {
            int reachByRail = World.B_Distance_Rails[World.Region_Do_Check_If_Has_Upgrade_Of_Level(from, 'r', 2) ? 1 : 0];
            for (int step = 2; step <= reachByRail; step++)
                foreach (int r in land.Where(LetsTrainsThrough).ToArray())
                    land.UnionWith(World.LandReg_Neighbors[r].in_land.Where(to => to != from && World.IsPlayable(to)));
            return (land, sea);
        }

        int reach = CH_P_MoveMode_Type == MoveMode.Parachute ? World.B_Distance_Parachute
            : (CH_P_MoveMode_Type is MoveMode.StrikeOfPlane or MoveMode.RebaseOfPlane ? World.B_Distance_Planes : World.B_Distance_Missiles)[Scene_Selected_Missile_Or_Plane_Unit_ID];
        var routes = new Routes(World);
        routes.Regions_Do_Build_Route_FromSpecial(World.Scene_Country_Currenting_ID, from, Ground.Land);
        land.UnionWith(Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Where(r => World.IsPlayable(r) && routes.Lregs_Route_Distance[r] >= 1 && routes.Lregs_Route_Distance[r] <= reach));
        if (IsStrike) sea.UnionWith(Enumerable.Range(0, World.Scene_NumberOf_Regions_Sea).Where(s => World.SeaArmy_isAlive[s] && routes.Sregs_Route_Distance[s] >= 1 && routes.Sregs_Route_Distance[s] <= reach));
        return (land, sea);
    }

    bool LetsTrainsThrough(int r)
    {
        int mover = CH_P_MoveMode_IsForCountry_ID, owner = World.LandReg_Owner_Currenting[r];
        return owner == mover || owner == World.NoCountry || World.Ctrs_Classes[mover].Octrs_Has_Pass_MySide[owner];
    }

    string MoveOnLand(int r)
    {
        int mover = CH_P_MoveMode_IsForCountry_ID, owner = World.LandReg_Owner_Currenting[r], occupant = World.LandReg_Occupant_Current[r], side = World.SideOf(r);
        bool hasArmy = World.LandArmy_isAlive[r];
        bool[] wars = World.Ctrs_Classes[mover].Octrs_Has_War, passages = World.Ctrs_Classes[mover].Octrs_Has_Pass_MySide;
        bool isAtWarWithArmy = hasArmy && wars[World.LandArmy_Owner_Currenting[r]];
        if (IsStrike)
        {
            bool isEnemy = side >= 0 && wars[side];
            return Scene_Strike_Selected_WhatOn switch
            {
                StrikeOn.Army => isAtWarWithArmy,
                StrikeOn.Upgrade => isEnemy && World.LandReg_Classes[r].UpgradeCount > 0,
                StrikeOn.Building => isEnemy && World.LandReg_Classes[r].BuildingCount > 0,
                _ => false,
            } ? G_Move_Strike : "";
        }
        if (IsRebase)
        {
            bool isPlane = CH_P_MoveMode_Type == MoveMode.RebaseOfPlane;
            var region = World.LandReg_Classes[r];
            return World.LandReg_Controller_ID[r] == World.LandReg_Controller_ID[Shown] && (isPlane ? region.HasAviation : region.HasMissiles)
                && World.FreePlace((isPlane ? World.LandReg_Planes : World.LandReg_Missiles)[r]) >= 0 ? G_Move_Rebase : "";
        }

        string move = CH_P_MoveMode_Type switch { MoveMode.Rail => G_Move_Rail, MoveMode.Parachute => G_Move_Parachute, _ => G_Move_Walk };
        // Nobody goes to war by train.
        string attack = CH_P_MoveMode_Type == MoveMode.Rail ? "" : G_Move_Attack;
        if (!hasArmy && owner == World.NoCountry && Game.RegionPanel.CanColonise) return G_Move_Colonise;
        if (side >= 0 && side != mover && !wars[side] && !passages[side]) return G_Move_Talk;
        if (!hasArmy) return side < 0 || !wars[side] ? move : owner == mover ? G_Move_Deoccupy : attack;
        if (isAtWarWithArmy && (occupant < 0 || occupant == mover || wars[occupant])) return attack;
        return World.LandArmy_Owner_Currenting[r] == mover || owner == World.NoCountry || owner == mover || passages[owner] ? G_Move_Swap : "";
    }

    string MoveAtSea(int s)
    {
        var mover = World.Ctrs_Classes[CH_P_MoveMode_IsForCountry_ID];
        int fleet = World.SeaArmy_isAlive[s] ? World.SeaArmy_Owner_Currenting[s] : -1;
        if (IsStrike) return fleet >= 0 && mover.Octrs_Has_War[fleet] && Scene_Strike_Selected_WhatOn == StrikeOn.Army ? G_Move_Strike : "";
        if (fleet < 0) return G_Move_Swim;
        if (fleet == CH_P_MoveMode_IsForCountry_ID) return G_Move_Swap;
        return mover.Octrs_Has_War[fleet] ? G_Move_Attack : mover.Octrs_Has_Pass_MySide[fleet] ? G_Move_Swap : G_Move_Talk;
    }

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
        Array.Fill(Game.MapView.LRegs_RegMvp_Ico, "");
        Array.Fill(Game.MapView.SRegs_RegMvp_Ico, "");
    }
}
