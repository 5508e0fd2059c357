using static Rules.World;

namespace Rules;

/// <summary>Of who attacked.</summary>
public enum BattleResult { None, Victory, Defeat }

/// <summary>What becomes of a region that a player has won.</summary>
public enum Spoils { Move, Occupy, Free, Conquer }

/// <summary>
/// One attack. Who makes it knows its forecast (BattleForecast.cs); then it can be fought, and knows what that has brought: losses, morale and ranks.
/// What becomes of land that is won decides who has attacked: Orders/SendingArmies.cs, Computer/Attacks.cs.
/// </summary>
public sealed partial class Battle
{
    readonly World world;

    public Site From { get; }
    public Site To { get; }

    /// <summary>Where the divisions stand that defend it: without an army it is the garrison.</summary>
    public Site Defended { get; }

    /// <summary>The places of the divisions that attack. Null: all.</summary>
    public int[]? Who { get; }

    public BattleResult BattleResult { get; private set; }
    public bool Attacker_Army_Disbanded { get; private set; }

    /// <summary>In percent from and to below. Of a won battle they are those against ten divisions, and a tenth for each.</summary>
    readonly record struct Losses(int From, int To, int FromIfBeaten, int ToIfBeaten);

    // Of who attacks, by the best tactic that he knows: none, I, II, III.
    static readonly Losses[] lossesOfAttack = [new(35, 55, 60, 100), new(30, 45, 50, 100), new(20, 40, 40, 100), new(20, 30, 40, 90)];

    /// <summary>In the turns of the others everybody fights as if he knew this one.</summary>
    const int tacticOfComputers = 2;

    /// <summary>What has less strength left is lost.</summary>
    const int weakestDivision = 10;

    internal void Fight()
    {
        bool hadArmy = world.HasArmy(To), wins = AttackerWins;
        TakeLosses();
        BattleResult = wins ? BattleResult.Victory : BattleResult.Defeat;
        if (wins) RaiseRanks(world.ArmyIn(From), Who);
        else if (hadArmy) RaiseRanks(world.ArmyIn(To));
        if (!wins) world.SpendMovePoint(From);

        if (world.HasArmy(From) && world.DivisionsIn(From) == 0)
        {
            Attacker_Army_Disbanded = true;
            world.DisbandArmy(From);
        }
        if (hadArmy && world.DivisionsIn(To) == 0) world.DisbandArmy(To);
    }

    /// <summary>By the forecast; he wins a tie.</summary>
    bool AttackerWins => Attacker.Power >= Defender.Power;

    static bool Fights(int[]? who, int slot) => who is null || Array.IndexOf(who, slot) >= 0;

    static void RaiseRanks(Army army, int[]? who = null)
    {
        for (int i = 0; i < Scene_NumberOf_Divisions; i++)
            if (Fights(who, i) && army.Divisions_Rangs[i] < highestRank) army.Divisions_Rangs[i]++;
    }

    void TakeLosses()
    {
        bool wins = AttackerWins, againstGarrison = Region_Defender_IsArmyOrGarrison == Defence.Garrison;
        var attacking = world.ArmyIn(From);
        var attacked = world.RegionOf(To);
        // Infantry divisions that fall whoever wins: before more guns than their own, and before fortifications.
        int infantryLostAtOnce = Attacker.Class_Amt[TroopClass.Guns] < Defender.Class_Amt[TroopClass.Guns] ? 1 : 0;
        if (Region_Defender_Controlled_ByEnemy && (attacked.HasTrench || attacked.HasWall)) infantryLostAtOnce++;
        if (Region_Defender_Controlled_ByEnemy && (attacked.HasBunker || attacked.HasFortress)) infantryLostAtOnce += 2;

        var losses = lossesOfAttack[world.ComputersPlay ? tacticOfComputers : world.HighestTechnology(Attacker.Country_ID, TechnologyLine.Tactic)];
        int[] defenders = againstGarrison ? attacked.Garrison_Types : attacked.Army.Divisions_Types;
        float[] bars = againstGarrison ? attacked.Garrison_Bars : attacked.Army.Divisions_Bars;
        bool defends = Region_Defender_IsArmyOrGarrison != Defence.Nobody;
        for (int i = 0; i < Scene_NumberOf_Divisions; i++)
        {
            if (Fights(Who, i) && attacking.Divisions_Types[i] >= 0)
            {
                float bar = (int)attacking.Divisions_Bars[i];
                if (infantryLostAtOnce > 0 && Troop_Do_Check_What_Class_Is_neone(attacking.Divisions_Types[i]) == TroopClass.Infantry)
                {
                    bar = 0;
                    infantryLostAtOnce--;
                }
                int loss = wins ? ByNumberOf(Defender, world.dice.From(losses.From, losses.To)) : world.dice.From(losses.FromIfBeaten, losses.ToIfBeaten);
                int morale = wins ? world.dice.From(10, 25) : -world.dice.From(12, 35);
                ChangeSupportAtHome(attacking.Divisions_Homes[i], wins);
                attacking.Divisions_Bars[i] = Suffer(bar, loss, Attacker, From, i);
                attacking.Divisions_Morales[i] = Math.Clamp(attacking.Divisions_Morales[i] + morale, 0, 100);
            }
            if (!defends || defenders[i] < 0) continue;
            int lossOfDefence = wins ? 100 : ByNumberOf(Attacker, world.dice.From(20, 40));
            int moraleOfDefence = wins ? -world.dice.From(8, 24) : world.dice.From(20, 30);
            bars[i] = Suffer((int)bars[i], lossOfDefence, Defender, Defended, i);
            if (!againstGarrison) attacked.Army.Divisions_Morales[i] = Math.Clamp(attacked.Army.Divisions_Morales[i] + moraleOfDefence, 0, 100);
        }
    }

    /// <summary>The fewer stood against the winner, the less he loses.</summary>
    static int ByNumberOf(BattleSide beaten, int loss) => loss - (100 - 10 * Math.Max(1, beaten.UnitsInArmy_Amt)) * loss / 100;

    float Suffer(float bar, int loss, BattleSide side, Site site, int slot)
    {
        int left = (int)bar - (int)bar * loss / 100;
        if (left >= weakestDivision) return left;
        world.Troop_Do_Disband_neone(side.Country_ID, site.Ground, site.Region, slot);
        return 0;
    }

    /// <summary>The people where a division comes from hear of its attacks.</summary>
    void ChangeSupportAtHome(int home, bool wins)
    {
        if (home < 0 || world.LandReg_Owner_Currenting[home] != Attacker.Country_ID) return;
        float support = world.LandReg_WarSupport[home];
        float change = wins ? Math.Min(world.dice.From(8, 16), 100 - support) : -Math.Min(world.dice.From(5, 10), support);
        world.LandReg_WarSupport[home] += change;
        int controller = world.LandReg_Controller_ID[home];
        if (controller >= 0) world.Ctrs_WarSupport[controller] += change;
    }

    /// <summary>Whether the player has won and has anybody left to send there.</summary>
    public bool CanTake => BattleResult == BattleResult.Victory && world.HasArmy(From) && world.ArmyIn(From).Divisions_Types.Where((type, slot) => type >= 0 && Fights(Who, slot)).Any();

    /// <summary>What the player can do with the region after he has won it; the usual choice first. The computer does it in its own way.</summary>
    public Spoils[] SpoilsOnOffer()
    {
        int attacker = Attacker.Country_ID, owner = To.Ground == Ground.Sea ? -1 : world.LandReg_Owner_Currenting[To.Region], occupant = owner < 0 ? -1 : world.LandReg_Occupant_Current[To.Region];
        bool isEnemys = Region_Defender_Owned_ByEnemy;
        Spoils[] conquer = isEnemys && world.Ctrs_ID_Of_SubIdeology[world.Scene_Country_Currenting_ID] is (int)IdeologyType.Socialism or (int)IdeologyType.Fascism ? [Spoils.Conquer] : [];
        if (owner < 0) return [Spoils.Move];
        if (occupant < 0) return isEnemys ? [Spoils.Occupy, Spoils.Move, .. conquer] : [Spoils.Move];
        if (owner == attacker) return [Spoils.Free, Spoils.Move];
        if (occupant == attacker) return [Spoils.Move, Spoils.Free];
        return isEnemys ? [Spoils.Occupy, Spoils.Free, Spoils.Move, .. conquer] : [Spoils.Free, Spoils.Occupy, Spoils.Move];
    }
}
