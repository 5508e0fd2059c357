using static Rules.World;

namespace Rules;

/// <summary>Who stands against an attack.</summary>
public enum Defence { Nobody, Army, Garrison }

// Both sides in numbers, before the battle is fought. Who attacks wins a tie.
partial class Battle
{
    public BattleSide Attacker { get; }
    public BattleSide Defender { get; } = new();

    /// <summary>The attacked region belongs to an enemy; an enemy holds it.</summary>
    public bool Region_Defender_Owned_ByEnemy { get; private set; }
    public bool Region_Defender_Controlled_ByEnemy { get; private set; }

    public Defence Region_Defender_IsArmyOrGarrison { get; private set; }

    /// <summary>Sure enough for the computer.</summary>
    public bool AI_CanAttack => Defender.Power * 1.01f <= Attacker.Power;

    // Power of infantry by its kind, and what each rank adds.
    static readonly (int Base, int Rank)[] infantryPower = [(100, 10), (150, 15), (200, 20)];

    // Power of the heavy kinds by who supports them: infantry, tanks, or other guns (in the old ages, and today's).
    static readonly (int Base, int Rank)[][] heavyPower =
    [
        [(120, 18), (140, 21), (160, 24), (190, 28)],
        [(30, 4), (35, 5), (40, 6), (45, 7)],
        [(15, 2), (18, 3), (20, 3), (24, 4)],
        [(80, 12), (90, 13), (120, 18), (140, 21)],
    ];

    /// <param name="who">The places of the divisions that attack. Null: all.</param>
    public Battle(World world, Site from, Site to, int[]? who = null)
    {
        (this.world, From, To, Defended, Who) = (world, from, to, world.DefenderOf(to), who);
        Attacker = new() { Country_ID = world.OwnerOfArmy(from) };
        CopyArmy(world.ArmyIn(from), Attacker, who);
        CopyDefender();
        Count(Attacker);
        Count(Defender);

        MixClasses(Attacker, Defender);
        MixClasses(Defender, Attacker);
        LoseHeart(Attacker, Defender);
        LoseHeart(Defender, Attacker);
        Defender.Reduce(Flanking());
        if (Region_Defender_Controlled_ByEnemy) Attacker.Reduce(Fortification(world.LandReg_Classes[to.Region], Attacker));
    }

    static void CopyArmy(Army from, BattleSide to, int[]? who = null)
    {
        for (int i = 0; i < Scene_NumberOf_Divisions; i++)
            if (Fights(who, i))
                (to.Divisions_Types[i], to.Divisions_Rangs[i], to.Divisions_Bars[i], to.Divisions_Morales[i]) =
                    (from.Divisions_Types[i], from.Divisions_Rangs[i], from.Divisions_Bars[i], from.Divisions_Morales[i]);
    }

    void CopyDefender()
    {
        bool hasArmy = world.HasArmy(To);
        Region_Defender_IsArmyOrGarrison = hasArmy ? Defence.Army : To.Ground == Ground.Land ? Defence.Garrison : Defence.Nobody;
        if (hasArmy)
        {
            Defender.Country_ID = world.OwnerOfArmy(To);
            CopyArmy(world.ArmyIn(To), Defender);
        }
        if (To.Ground != Ground.Land) return;

        int owner = world.LandReg_Owner_Currenting[To.Region], occupant = world.LandReg_Occupant_Current[To.Region];
        var enemies = world.Ctrs_Classes[Attacker.Country_ID].Octrs_Has_War;
        Region_Defender_Owned_ByEnemy = owner >= 0 && enemies[owner];
        Region_Defender_Controlled_ByEnemy = occupant >= 0 ? enemies[occupant] : Region_Defender_Owned_ByEnemy;
        if (hasArmy) return;
        Defender.Country_ID = occupant >= 0 ? occupant : owner;
        // The garrison of an occupied region doesn't fight for its occupant.
        if (occupant >= 0) return;
        var region = world.LandReg_Classes[To.Region];
        for (int i = 0; i < Scene_NumberOf_Divisions; i++)
            (Defender.Divisions_Types[i], Defender.Divisions_Rangs[i], Defender.Divisions_Bars[i], Defender.Divisions_Morales[i]) =
                (region.Garrison_Types[i], 0, region.Garrison_Bars[i], world.LandReg_WarSupport[To.Region]);
    }

    /// <summary>Guns and tanks are worth much behind infantry, and little alone: each takes one of those who can support it.</summary>
    void Count(BattleSide side)
    {
        foreach (int type in side.Divisions_Types)
            if (type >= 0) side.Class_Amt[Troop_Do_Check_What_Class_Is_neone(type)]++;
        side.UnitsInArmy_Amt = side.Class_Amt[TroopClass.Infantry] + side.Class_Amt[TroopClass.Guns] + side.Class_Amt[TroopClass.Tanks];
        int behindGuns = Math.Min(5, side.Class_Amt[TroopClass.Infantry]), behindTanks = behindGuns, tanks = side.Class_Amt[TroopClass.Tanks], guns = side.Class_Amt[TroopClass.Guns];
        for (int i = Scene_NumberOf_Divisions - 1; i >= 0; i--)
        {
            int type = side.Divisions_Types[i], rank = side.Divisions_Rangs[i];
            if (type < 0) continue;
            side.Morale += side.Divisions_Morales[i];
            side.Rangs += rank;
            int ofClass = Troop_Do_Check_What_Class_Is_neone(type);
            var (basis, perRank) =
                ofClass == TroopClass.Infantry ? infantryPower[type]
                : Take(ref ofClass == TroopClass.Guns ? ref behindGuns : ref behindTanks) ? heavyPower[0][type - 3]
                : Take(ref tanks) ? heavyPower[1][type - 3]
                : Take(ref guns) ? heavyPower[world.ARC_P_ID_Of_Age != GameAge.Around1800 ? 2 : 3][type - 3] : (0, 0);
            side.Class_Power[ofClass] += (basis + perRank * rank) * (int)side.Divisions_Bars[i] / 100;
        }
        side.Morale /= side.UnitsInArmy_Amt;

        static bool Take(ref int pool) => pool > 0 && pool-- > 0;
    }

    /// <summary>Infantry suffers from kinds that its own side lacks.</summary>
    static void MixClasses(BattleSide strong, BattleSide weak)
    {
        if (strong.Class_Amt[TroopClass.Infantry] < 2) return;
        int percent = 3 * Math.Max(0, strong.Class_Amt[TroopClass.Guns] - weak.Class_Amt[TroopClass.Guns]) + 5 * Math.Max(0, strong.Class_Amt[TroopClass.Tanks] - weak.Class_Amt[TroopClass.Tanks]);
        if (strong.Has(TroopClass.Guns) && !weak.Has(TroopClass.Guns) && !weak.Has(TroopClass.Tanks)) percent += 10;
        if (strong.Has(TroopClass.Tanks) && !weak.Has(TroopClass.Tanks)) percent += weak.Has(TroopClass.Guns) ? 5 : 10;
        weak.Reduce(percent, onlyClass: TroopClass.Infantry);
    }

    static void LoseHeart(BattleSide side, BattleSide other)
    {
        float a = side.Morale, d = other.Morale;
        if (a < d) side.Reduce(a <= d / 3 ? 60 : a <= d * .5f ? 40 : a <= d / 1.5f ? 25 : a <= d / 1.25f ? 15 : 10);
    }

    /// <summary>So many armies around it, and so many percent less power for the defender by each step of the technology.</summary>
    internal const int armiesThatEncircle = 2, flankingPerStep = 6;

    /// <summary>Who attacks from several sides and has learnt it.</summary>
    int Flanking() => world.Region_Do_Check_HowMany_ArmiesOfCountry_In_Neighborhood(To.Region, To.Ground, Attacker.Country_ID) < armiesThatEncircle
        ? 0 : flankingPerStep * world.HighestTechnology(Attacker.Country_ID, TechnologyLine.Encirclement);

    static int Fortification(Region region, BattleSide attacker)
    {
        int percent = 0;
        if (region.HasTrench || region.HasWall) percent += (attacker.Has(TroopClass.Guns) ? 5 : 10) + (attacker.Has(TroopClass.Tanks) ? 0 : 10);
        if (region.HasBunker || region.HasFortress) percent += (attacker.Has(TroopClass.Guns) ? 10 : 16) + (attacker.Has(TroopClass.Tanks) ? 0 : 12);
        return percent;
    }
}
