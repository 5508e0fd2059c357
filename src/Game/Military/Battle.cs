namespace Game;

// A battle: losses, morale, ranks, and what a victory of the computer leads to.
partial class World
{
    /// <summary>"victory" or "defeat" of who attacked; "Null" before the end.</summary>
    public string Battle_BattleResult = "Null";
    public bool Battle_Attacker_Army_Disbanded, Battle_Defender_Army_Disbanded;

    // Losses of who attacks, in percent from and to below, by his technology: won, lost.
    static readonly (int From, int To, int FromLost, int ToLost)[] lossesOfAttack = [(35, 55, 60, 100), (30, 45, 50, 100), (20, 40, 40, 100), (20, 30, 40, 90)];

    public void Battle_Do_Start_Battle_neone(string _AI_Or_Player, int _Reg_ID_A, int _Reg_ID_B, string _Reg_LandOrSea_A, string _Reg_LandOrSea_B)
    {
        var (a, b, kindA, kindB) = (_Reg_ID_A, _Reg_ID_B, _Reg_LandOrSea_A, _Reg_LandOrSea_B);
        (Battle_BattleResult, Battle_Attacker_Army_Disbanded, Battle_Defender_Army_Disbanded) = ("Null", false, false);
        if (ComputersPlay) Forecast(a, b, kindA, kindB);
        bool hadArmy = Army_Do_Check_IfIs_Alive(b, kindB);
        Func<int, bool> fights = _AI_Or_Player == "player" ? Fights : _ => true;
        Fight(a, b, kindA, kindB, fights);

        bool wins = Battle_Attacker.Power >= Battle_Defender.Power;
        Battle_BattleResult = wins ? "victory" : "defeat";
        if (wins) RaiseRanks(RegionOf(a, kindA), fights);
        else if (hadArmy) RaiseRanks(RegionOf(b, kindB), _ => true);
        if (!wins) SpendMovePoint(a, kindA);

        if (Army_Do_Check_IfIs_Alive(a, kindA) && Army_Do_Check_HowMany_Divisions_Has_in_Int_neone(a, kindA) == 0)
        {
            Battle_Attacker_Army_Disbanded = true;
            Army_Do_Action("disband", a, kindA);
        }
        if (hadArmy && (wins || Battle_Defender.UnitsInArmy_Lost_Amt == Battle_Defender.UnitsInArmy_Amt))
        {
            Battle_Defender_Army_Disbanded = true;
            Army_Do_Action("disband", b, kindB);
        }
        if (_AI_Or_Player != "ai" || Battle_Attacker_Army_Disbanded) return;
        if (wins) Advance(a, b, kindA, kindB);
        else SpendMovePoint(a, kindA);
    }

    static void RaiseRanks(Region region, Func<int, bool> fights)
    {
        for (int i = 0; i < Scene_NumberOf_Divisions; i++)
            if (fights(i) && region.Divisions_Rangs[i] < 9) region.Divisions_Rangs[i]++;
    }

    void SpendMovePoint(int region, string kind) => (kind == "sea" ? SeaArmy_MovePoints : LandArmy_MovePoints)[region]--;

    /// <summary>Takes the region that has been won: for itself, for whom it fights, or back for its owner.</summary>
    void Advance(int a, int b, string kindA, string kindB)
    {
        int attacker = Battle_Attacker.Country_ID, defender = Battle_Defender.Country_ID;
        Army_Do_Move_Swap_Attack_Talk_neone("move", a, b, kindA, kindB);
        if (kindB != "land") return;
        int owner = LandReg_Owner_Currenting[b];
        if (Battle_Region_Defender_Owned_ByEnemy)
        {
            int occupant = attacker;
            if (defender >= 0 && Ctrs_Classes[attacker].Octrs_MyWarReason_ID[defender] == WarReason.Help)
            {
                int friend = Ctrs_Classes[attacker].Octrs_MyWarReason_Int_0[defender];
                if (friend >= 0 && Ctrs_isAlive[friend] && Ctrs_Classes[defender].Octrs_Has_War[friend]) occupant = friend;
            }
            Region_Do_Occupy(b, occupant);
        }
        else if (LandReg_Occupant_Current[b] >= 0 && owner >= 0 && (owner == attacker || !Ctrs_Classes[owner].Octrs_Has_War[attacker])) Region_Do_DeOccupy(b);
    }

    void Fight(int a, int b, string kindA, string kindB, Func<int, bool> fights)
    {
        var (attacker, defender) = (Battle_Attacker, Battle_Defender);
        bool wins = attacker.Power >= defender.Power, againstGarrison = Battle_Region_Defender_IsArmyOrGarrison == "garrison";
        Region attacking = RegionOf(a, kindA), attacked = RegionOf(b, kindB);
        int lostAtOnce = attacker.Class_Amt[2] < defender.Class_Amt[2] ? 1 : 0;
        if (Battle_Region_Defender_Controlled_ByEnemy && (attacked.HasTrench || attacked.HasWall)) lostAtOnce++;
        if (Battle_Region_Defender_Controlled_ByEnemy && (attacked.HasBunker || attacked.HasFortress)) lostAtOnce += 2;

        var losses = lossesOfAttack[ComputersPlay ? 2 : HighestTechnology(attacker.Country_ID, 3)];
        int[] defenders = againstGarrison ? attacked.Garrison_Types : attacked.Divisions_Types;
        float[] bars = againstGarrison ? attacked.Garrison_Bars : attacked.Divisions_Bars;
        bool defends = Battle_Region_Defender_IsArmyOrGarrison != "-";
        for (int i = 0; i < Scene_NumberOf_Divisions; i++)
        {
            if (fights(i) && attacking.Divisions_Types[i] >= 0)
            {
                float bar = (int)attacking.Divisions_Bars[i];
                if (lostAtOnce > 0 && Troop_Do_Check_What_Class_Is_neone(attacking.Divisions_Types[i]) == 1)
                {
                    bar = 0;
                    lostAtOnce--;
                }
                int loss = wins ? Softened(dice.From(losses.From, losses.To), defender.UnitsInArmy_Amt) : dice.From(losses.FromLost, losses.ToLost);
                int morale = wins ? dice.From(10, 25) : -dice.From(12, 35);
                ChangeSupportAtHome(attacking.Divisions_Homes[i], attacker.Country_ID, wins);
                attacking.Divisions_Bars[i] = Suffer(bar, loss, attacker, a, kindA, i);
                attacking.Divisions_Morales[i] = Math.Clamp(attacking.Divisions_Morales[i] + morale, 0, 100);
            }
            if (!defends || defenders[i] < 0) continue;
            int lossOfDefence = wins ? 100 : Softened(dice.From(20, 40), attacker.UnitsInArmy_Amt);
            int moraleOfDefence = wins ? -dice.From(8, 24) : dice.From(20, 30);
            bars[i] = Suffer((int)bars[i], lossOfDefence, defender, b, againstGarrison ? "garrison" : kindB, i);
            if (!againstGarrison) attacked.Divisions_Morales[i] = Math.Clamp(attacked.Divisions_Morales[i] + moraleOfDefence, 0, 100);
        }
    }

    /// <summary>The fewer stood against the winner, the less he loses.</summary>
    static int Softened(int loss, int against) => loss - (against == 0 ? 90 : 100 - 10 * against) * loss / 100;

    float Suffer(float bar, int loss, BattleSide side, int region, string kind, int slot)
    {
        int left = (int)bar - (int)bar * loss / 100;
        if (left >= 10) return left;
        side.UnitsInArmy_Lost_Amt++;
        Troop_Do_Disband_neone(side.Country_ID, kind, region, slot);
        return 0;
    }

    /// <summary>The people where a division comes from hear of its battles.</summary>
    void ChangeSupportAtHome(int home, int country, bool wins)
    {
        if (home < 0 || LandReg_Owner_Currenting[home] != country) return;
        float support = LandReg_WarSupport[home];
        float change = wins ? Math.Min(dice.From(8, 16), 100 - support) : -Math.Min(dice.From(5, 10), support);
        LandReg_WarSupport[home] += change;
        int controller = LandReg_Controller_ID[home];
        if (controller >= 0) Ctrs_WarSupport[controller] += change;
    }
}
