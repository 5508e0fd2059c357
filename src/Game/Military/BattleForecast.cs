namespace Game;

/// <summary>Who stands against an attack.</summary>
public enum Defence { Nobody, Army, Garrison }

/// <summary>A battle is forecast before it is fought.</summary>
public enum BattleStep { TroopsIntoPower, PowerIntoTroops }

// Both sides of a battle in numbers, before it is fought. Who attacks wins a tie.
partial class World
{
    public readonly BattleSide Battle_Attacker = new(), Battle_Defender = new();

    /// <summary>The attacked region belongs to an enemy; an enemy holds it.</summary>
    public bool Battle_Region_Defender_Owned_ByEnemy, Battle_Region_Defender_Controlled_ByEnemy;

    public Defence Battle_Region_Defender_IsArmyOrGarrison;

    /// <summary>Sure enough for the computer.</summary>
    public bool Battle_AI_CanAttack;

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
    public void Battle_Do_Action_neone(BattleStep _Action, int _Reg_ID_A, int _Reg_ID_B, Ground _Reg_LandOrSea_A, Ground _Reg_LandOrSea_B, int[]? who = null)
    {
        Site a = new(_Reg_ID_A, _Reg_LandOrSea_A), b = new(_Reg_ID_B, _Reg_LandOrSea_B);
        if (_Action == BattleStep.TroopsIntoPower) Forecast(a, b, who);
        else Fight(a, b, who);
    }

    internal Region RegionOf(Site site) => (site.Ground == Ground.Sea ? SeaReg_Classes : LandReg_Classes)[site.Region];
    internal int OwnerOfArmy(Site site) => (site.Ground == Ground.Sea ? SeaArmy_Owner_Currenting : LandArmy_Owner_Currenting)[site.Region];
    internal bool HasArmy(Site site) => (site.Ground == Ground.Sea ? SeaArmy_isAlive : LandArmy_isAlive)[site.Region];

    public int DivisionsIn(Site site) => Army_Do_Check_HowMany_Divisions_Has_in_Int_neone(site.Region, site.Ground);

    /// <summary>Where the divisions stand that defend it: without an army it is the garrison.</summary>
    internal Site DefenderOf(Site attacked) => attacked.Ground == Ground.Land && !HasArmy(attacked) ? attacked with { Ground = Ground.Garrison } : attacked;

    static bool Fights(int[]? who, int slot) => who is null || Array.IndexOf(who, slot) >= 0;

    public void Forecast(Site a, Site b, int[]? who = null)
    {
        var (attacker, defender) = (Battle_Attacker, Battle_Defender);
        attacker.Clear(OwnerOfArmy(a), a);
        defender.Clear(-1, b);
        (Battle_Region_Defender_Owned_ByEnemy, Battle_Region_Defender_Controlled_ByEnemy) = (false, false);
        CopyArmy(RegionOf(a), attacker, who);
        CopyDefender(attacker.Country_ID, b);
        Count(attacker);
        Count(defender);

        MixClasses(attacker, defender);
        MixClasses(defender, attacker);
        LoseHeart(attacker, defender);
        LoseHeart(defender, attacker);
        defender.Reduce(Flanking(attacker.Country_ID, b));
        if (Battle_Region_Defender_Controlled_ByEnemy) attacker.Reduce(Fortification(LandReg_Classes[b.Region], attacker));
        Battle_AI_CanAttack = defender.Power * 1.01f <= attacker.Power;
    }

    static void CopyArmy(Region from, BattleSide to, int[]? who = null)
    {
        for (int i = 0; i < Scene_NumberOf_Divisions; i++)
            if (Fights(who, i))
                (to.Divisions_Types[i], to.Divisions_Rangs[i], to.Divisions_Bars[i], to.Divisions_Morales[i]) =
                    (from.Divisions_Types[i], from.Divisions_Rangs[i], from.Divisions_Bars[i], from.Divisions_Morales[i]);
    }

    void CopyDefender(int attacker, Site site)
    {
        bool hasArmy = HasArmy(site);
        Battle_Region_Defender_IsArmyOrGarrison = hasArmy ? Defence.Army : site.Ground == Ground.Land ? Defence.Garrison : Defence.Nobody;
        if (hasArmy)
        {
            Battle_Defender.Country_ID = OwnerOfArmy(site);
            CopyArmy(RegionOf(site), Battle_Defender);
        }
        if (site.Ground != Ground.Land) return;

        int b = site.Region;
        int owner = LandReg_Owner_Currenting[b], occupant = LandReg_Occupant_Current[b];
        var enemies = Ctrs_Classes[attacker].Octrs_Has_War;
        Battle_Region_Defender_Owned_ByEnemy = owner >= 0 && enemies[owner];
        Battle_Region_Defender_Controlled_ByEnemy = occupant >= 0 ? enemies[occupant] : Battle_Region_Defender_Owned_ByEnemy;
        if (hasArmy) return;
        Battle_Defender.Country_ID = occupant >= 0 ? occupant : owner;
        // The garrison of an occupied region doesn't fight for its occupant.
        if (occupant >= 0) return;
        var region = LandReg_Classes[b];
        for (int i = 0; i < Scene_NumberOf_Divisions; i++)
            (Battle_Defender.Divisions_Types[i], Battle_Defender.Divisions_Rangs[i], Battle_Defender.Divisions_Bars[i], Battle_Defender.Divisions_Morales[i]) =
                (region.Garrison_Types[i], 0, region.Garrison_Bars[i], LandReg_WarSupport[b]);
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
                : Take(ref guns) ? heavyPower[ARC_P_ID_Of_Age != GameAge.Around1800 ? 2 : 3][type - 3] : (0, 0);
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
    const int armiesThatEncircle = 2, flankingPerStep = 6;

    /// <summary>Who attacks from several sides and has learnt it.</summary>
    int Flanking(int attacker, Site site)
    {
        if (Region_Do_Check_HowMany_ArmiesOfCountry_In_Neighborhood(site.Region, site.Ground, attacker) < armiesThatEncircle) return 0;
        return flankingPerStep * HighestTechnology(attacker, TechnologyLine.Encirclement);
    }

    static int Fortification(Region region, BattleSide attacker)
    {
        int percent = 0;
        if (region.HasTrench || region.HasWall) percent += (attacker.Has(TroopClass.Guns) ? 5 : 10) + (attacker.Has(TroopClass.Tanks) ? 0 : 10);
        if (region.HasBunker || region.HasFortress) percent += (attacker.Has(TroopClass.Guns) ? 10 : 16) + (attacker.Has(TroopClass.Tanks) ? 0 : 12);
        return percent;
    }

    public int Region_Do_Check_HowMany_ArmiesOfCountry_In_Neighborhood(int rID, Ground _r_LandOrSea, int cID)
    {
        var neighbours = (_r_LandOrSea == Ground.Sea ? SeaReg_Neighbors : LandReg_Neighbors)[rID];
        int armies = 0;
        foreach (int x in neighbours.in_land)
            if (LandArmy_isAlive[x] && LandArmy_Owner_Currenting[x] == cID) armies++;
        foreach (int y in neighbours.in_sea)
            if (SeaArmy_isAlive[y] && SeaArmy_Owner_Currenting[y] == cID) armies++;
        return armies;
    }
}
