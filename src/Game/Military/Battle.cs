namespace Game;

/// <summary>Of who attacked.</summary>
public enum BattleResult { None, Victory, Defeat }

// A battle: losses, morale and ranks. What becomes of land that is won decides who has attacked: Orders/Sending.cs, Computer/Attacks.cs.
partial class World
{
    public BattleResult Battle_BattleResult;
    public bool Battle_Attacker_Army_Disbanded, Battle_Defender_Army_Disbanded;

    /// <summary>In percent from and to below. Of a won battle they are those against ten divisions, and a tenth for each.</summary>
    readonly record struct Losses(int From, int To, int FromIfBeaten, int ToIfBeaten);

    // Of who attacks, by the best tactic that he knows: none, I, II, III.
    static readonly Losses[] lossesOfAttack = [new(35, 55, 60, 100), new(30, 45, 50, 100), new(20, 40, 40, 100), new(20, 30, 40, 90)];

    /// <summary>In the turns of the others everybody fights as if he knew this one.</summary>
    const int tacticOfComputers = 2;

    /// <summary>What has less strength left is lost.</summary>
    const int weakestDivision = 10;

    internal const int highestRank = 9;

    /// <param name="who">The places of the divisions that attack. Null: all.</param>
    public void Battle_Do_Start_Battle_neone(int _Reg_ID_A, int _Reg_ID_B, Ground _Reg_LandOrSea_A, Ground _Reg_LandOrSea_B, int[]? who = null)
    {
        Site a = new(_Reg_ID_A, _Reg_LandOrSea_A), b = new(_Reg_ID_B, _Reg_LandOrSea_B);
        (Battle_BattleResult, Battle_Attacker_Army_Disbanded, Battle_Defender_Army_Disbanded) = (BattleResult.None, false, false);
        Forecast(a, b, who);
        bool hadArmy = HasArmy(b), wins = AttackerWins;
        Fight(a, b, who);

        Battle_BattleResult = wins ? BattleResult.Victory : BattleResult.Defeat;
        if (wins) RaiseRanks(RegionOf(a), who);
        else if (hadArmy) RaiseRanks(RegionOf(b));
        if (!wins) SpendMovePoint(a);

        if (HasArmy(a) && DivisionsIn(a) == 0)
        {
            Battle_Attacker_Army_Disbanded = true;
            DisbandArmy(a);
        }
        if (hadArmy && DivisionsIn(b) == 0)
        {
            Battle_Defender_Army_Disbanded = true;
            DisbandArmy(b);
        }
    }

    /// <summary>By the forecast; he wins a tie.</summary>
    bool AttackerWins => Battle_Attacker.Power >= Battle_Defender.Power;

    static void RaiseRanks(Region region, int[]? who = null)
    {
        for (int i = 0; i < Scene_NumberOf_Divisions; i++)
            if (Fights(who, i) && region.Divisions_Rangs[i] < highestRank) region.Divisions_Rangs[i]++;
    }

    internal void SpendMovePoint(Site site) => (site.Ground == Ground.Sea ? SeaArmy_MovePoints : LandArmy_MovePoints)[site.Region]--;

    void Fight(Site a, Site b, int[]? who)
    {
        var (attacker, defender) = (Battle_Attacker, Battle_Defender);
        bool wins = AttackerWins, againstGarrison = Battle_Region_Defender_IsArmyOrGarrison == Defence.Garrison;
        Region attacking = RegionOf(a), attacked = RegionOf(b);
        // Infantry divisions that fall whoever wins: before more guns than their own, and before fortifications.
        int infantryLostAtOnce = attacker.Class_Amt[TroopClass.Guns] < defender.Class_Amt[TroopClass.Guns] ? 1 : 0;
        if (Battle_Region_Defender_Controlled_ByEnemy && (attacked.HasTrench || attacked.HasWall)) infantryLostAtOnce++;
        if (Battle_Region_Defender_Controlled_ByEnemy && (attacked.HasBunker || attacked.HasFortress)) infantryLostAtOnce += 2;

        var losses = lossesOfAttack[ComputersPlay ? tacticOfComputers : HighestTechnology(attacker.Country_ID, TechnologyLine.Tactic)];
        int[] defenders = againstGarrison ? attacked.Garrison_Types : attacked.Divisions_Types;
        float[] bars = againstGarrison ? attacked.Garrison_Bars : attacked.Divisions_Bars;
        bool defends = Battle_Region_Defender_IsArmyOrGarrison != Defence.Nobody;
        var defended = DefenderOf(b);
        for (int i = 0; i < Scene_NumberOf_Divisions; i++)
        {
            if (Fights(who, i) && attacking.Divisions_Types[i] >= 0)
            {
                float bar = (int)attacking.Divisions_Bars[i];
                if (infantryLostAtOnce > 0 && Troop_Do_Check_What_Class_Is_neone(attacking.Divisions_Types[i]) == TroopClass.Infantry)
                {
                    bar = 0;
                    infantryLostAtOnce--;
                }
                int loss = wins ? ByNumberOf(defender, dice.From(losses.From, losses.To)) : dice.From(losses.FromIfBeaten, losses.ToIfBeaten);
                int morale = wins ? dice.From(10, 25) : -dice.From(12, 35);
                ChangeSupportAtHome(attacking.Divisions_Homes[i], attacker.Country_ID, wins);
                attacking.Divisions_Bars[i] = Suffer(bar, loss, attacker, a, i);
                attacking.Divisions_Morales[i] = Math.Clamp(attacking.Divisions_Morales[i] + morale, 0, 100);
            }
            if (!defends || defenders[i] < 0) continue;
            int lossOfDefence = wins ? 100 : ByNumberOf(attacker, dice.From(20, 40));
            int moraleOfDefence = wins ? -dice.From(8, 24) : dice.From(20, 30);
            bars[i] = Suffer((int)bars[i], lossOfDefence, defender, defended, i);
            if (!againstGarrison) attacked.Divisions_Morales[i] = Math.Clamp(attacked.Divisions_Morales[i] + moraleOfDefence, 0, 100);
        }
    }

    /// <summary>The fewer stood against the winner, the less he loses.</summary>
    static int ByNumberOf(BattleSide beaten, int loss) => loss - (100 - 10 * Math.Max(1, beaten.UnitsInArmy_Amt)) * loss / 100;

    float Suffer(float bar, int loss, BattleSide side, Site site, int slot)
    {
        int left = (int)bar - (int)bar * loss / 100;
        if (left >= weakestDivision) return left;
        side.UnitsInArmy_Lost_Amt++;
        Troop_Do_Disband_neone(side.Country_ID, site.Ground, site.Region, slot);
        return 0;
    }

    /// <summary>The people where a division comes from hear of its attacks.</summary>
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
