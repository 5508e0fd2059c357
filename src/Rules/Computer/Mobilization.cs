/*
 * Matches the troops of a computer country to its size and means: it raises armies, sends the
 * superfluous ones home and works out how many recruits are worth their upkeep. Hiring and
 * disbanding share one cap, which grows with the regions under control and is higher at war. At
 * war both go by the distances in Routes, which the hiring builds anew and the disbanding reads as
 * they stand.
 */
namespace Rules;

// How many armies and recruits a country led by the computer keeps.
partial class Computer
{
    // From so many regions on: armies at peace and at war.
    static readonly (int Regions, int AtPeace, int AtWar)[] armyCaps =
        [(120, 8, 17), (100, 6, 14), (60, 6, 12), (40, 6, 9), (26, 5, 8), (20, 4, 6), (15, 3, 6), (5, 2, 5), (3, 1, 3), (1, 1, 2)];

    internal int Country_Do_Check_HowMany_Armies_CanHave(int _WhatCountry_ID)
    {
        // The first row that fits wins, so the rows must stay sorted from large to small. With 30
        // regions it is the row of 26: 5 armies at peace, 8 with at least one enemy.
        foreach (var (regions, atPeace, atWar) in armyCaps)
            if (world.Ctrs_Regions_Under_Control[_WhatCountry_ID] >= regions) return world.Ctrs_Enemies[_WhatCountry_ID] >= 1 ? atWar : atPeace;
        return 0;
    }

    void Country_AI_Armies_Hire(int _cID, float _Funds_Gold_Percent, float _Funds_Recruits_Percent)
    {
        if (world.Ctrs_Regions_Under_Control[_cID] < 1) return;
        // Never more armies than regions: at war with one region the table alone would grant 2.
        int left = Math.Min(Country_Do_Check_HowMany_Armies_CanHave(_cID), world.Ctrs_Regions_Under_Control[_cID]);
        float gold = world.Gold(_cID) * _Funds_Gold_Percent / 100, recruits = world.Recruits(_cID) * _Funds_Recruits_Percent / 100;
        var price = world.PriceOfDivision(_cID, 0);
        int[] controllers = world.LandReg_Controller_ID;
        if (world.Ctrs_Enemies[_cID] < 1)
        {
            // Counted once before the first hire. The rounds go from 10 down to 0, so the regions
            // with the most unfriendly neighbours come first, and the -1 of a region that can't
            // take an army matches no round.
            int[] unfriendly = new int[controllers.Length];
            for (int x = 0; x < unfriendly.Length; x++) unfriendly[x] = IsCandidate(x) ? Region_Do_Check_HowMany_NonFriend_Regions_Has(x, _cID) : -1;
            for (int i = 10; i >= 0; i--)
                if (!Raise(x => unfriendly[x] == i && recruits >= price.Recruits && !Region_Do_Check_If_Has_ArmyOfCountry_In_Neighborhood(x, _cID))) return;
            return;
        }
        // The levels below are read from these routes, so they are built first. A threatened
        // region may get an army even with another next door; the later rounds, from near to far,
        // ask for a neighbourhood without one.
        Routes.RegionsRoute_Do_Build_From_Enemy(_cID);
        if (!Raise(x => Region_Do_Check_If_Is_UnderThreatOfAttack(x, Ground.Land, _cID))) return;
        foreach (int[] levels in (int[][])[Routes.Lregs_Route_Distance, Routes.Lregs_Route_Distance_IfHadPort])
            for (int i = 1; i <= 15; i++)
                if (!Raise(x => levels[x] == i && !Region_Do_Check_If_Has_ArmyOfCountry_In_Neighborhood(x, _cID))) return;

        bool IsCandidate(int x) => controllers[x] == _cID && !world.LandReg_Classes[x].Army.isAlive;

        // False when nothing is left to raise more of them.
        bool Raise(Func<int, bool> suits)
        {
            for (int x = 0; x < controllers.Length; x++)
            {
                if (!IsCandidate(x)) continue;
                // Stands before the test of suits, so a spent budget ends the whole hiring at the
                // next candidate. A round in which nothing suits still returns true.
                if (left < 1 || recruits < price.Recruits || gold < price.Gold) return false;
                if (!suits(x)) continue;
                world.Army_Do_Action(ArmyAction.Hire, x, Ground.Land);
                // The budget in the next line has to go down with the charge, or later regions
                // would be granted on money already spent.
                world.Charge(_cID, price);
                (gold, recruits, left) = (gold - price.Gold, recruits - price.Recruits, left - 1);
            }
            return true;
        }
    }

    /// <summary>Sends home who is where he may not be, and then who is too many.</summary>
    internal void Country_AI_Armies_Disband(int _cID)
    {
        world.Regions_Do_Refresh_Neighbors_To_Countries();
        if (world.Ctrs_Armies[_cID] < 1) return;
        if (world.Ctrs_Enemies[_cID] < 1) DisbandAtPeace(_cID);
        else DisbandAtWar(_cID);
    }

    void DisbandAtPeace(int c)
    {
        // With 7 armies and a cap of 5, over is 2: at most two fleets go, and without fleets the
        // second loop takes two land armies.
        int left = world.Ctrs_Armies[c], over = left - Country_Do_Check_HowMany_Armies_CanHave(c);
        foreach (var army in world.ArmiesOf(c))
        {
            // On land the place decides, at sea the surplus. Without move points a land army stays
            // for now, even where it may not be.
            if (army.Ground == Ground.Land ? IsOpenTo(army, c) || world.ArmyIn(army).MovePoints < 1 : over < 1) continue;
            world.DisbandArmy(army);
            left--;
            if (army.Ground == Ground.Sea) over--;
        }
        if (over < 1) return;
        // The least endangered go first. ToArray completes the list before the first of them is
        // gone.
        foreach (int x in ArmiesByDanger(c, mostFirst: false).ToArray())
        {
            if (over < 1 || left < 1) return;
            world.Army_Do_Action(ArmyAction.Disband, x, Ground.Land);
            (over, left) = (over - 1, left - 1);
        }
    }

    void DisbandAtWar(int c)
    {
        int left = world.Ctrs_Armies[c];
        if (world.Ctrs_Neighbors_Enemies[c] >= 1)
        {
            // Far from every front they only cost.
            Disband(x => world.Ctrs_Armies[c] >= 3 && Routes.Lregs_Route_Distance[x] <= 0 && Routes.Lregs_Route_Distance_IfHadPort[x] <= 0);
            Disband(x => world.Ctrs_Armies[c] >= 3 && Routes.Region_Do_Check_If_RouteDistance_EqualsOrOver_Int(x, 3));
        }
        // Runs without a neighbouring enemy too, and spares no minimum of three: even the last
        // army goes if it stands where it may not.
        Disband(x => left >= 1 && world.LandReg_Classes[x].Army.MovePoints >= 1 && !MayStand(x));

        void Disband(Func<int, bool> suits)
        {
            foreach (var (x, ground) in world.ArmiesOf(c))
            {
                if (ground != Ground.Land || !suits(x)) continue;
                world.Army_Do_Action(ArmyAction.Disband, x, Ground.Land);
                left--;
            }
        }

        bool MayStand(int x)
        {
            // On occupied land the occupant's leave counts, not the owner's. Without an occupant
            // only the country's own land will do.
            int occupant = world.LandReg_Occupant_Current[x];
            return occupant < 0 ? world.LandReg_Owner_Currenting[x] == c : occupant == c || world.Ctrs_Classes[occupant].Octrs_Has_Pass_MySide[c];
        }
    }

    static readonly int[] recruitsOfSmallCountries = [800, 1250, 1500, 1600, 1800, 1900];

    /// <summary>The recruits that it can feed and pay, up to a limit by its land.</summary>
    float Country_Do_Check_HowMany_Recruits_CanHave(int _WhatCountry_ID)
    {
        int c = _WhatCountry_ID, regions = world.Ctrs_Regions_Under_Control[c];
        float recruits = world.Recruits(c);
        bool isRich = world.Gold(c) >= 1000;
        if (recruits == MathF.Floor(recruits)) recruits -= recruits % 5;

        int perRegion = world.DraftOf(c) switch { 3 => 800, 2 => 600, _ => 400 } - (isRich ? 0 : 200);
        int limit = perRegion * regions;
        // Above 800 the product gives way to fixed numbers. Three regions at 400 make 1200, and
        // the table then gives 1500; eight regions get 3000 at peace or 5000 at war. Without
        // regions the product is 0, so the index can't fall below 0.
        if (limit > 800) limit = regions <= recruitsOfSmallCountries.Length ? recruitsOfSmallCountries[regions - 1] : world.Ctrs_Enemies[c] >= 1 ? 5000 : 3000;
        if (world.Ctrs_Classes[c].GoalType == CountryGoalType.ProvokeRebellion) limit = Math.Max(limit, 500 * world.Country_Do_Check_HowMany_Goaled_Regions_Need(c));

        var (gold, provision, _) = world.EarnedBy(c).All;
        var (costGold, costProvision, _) = world.EarnedBy(c).Troops + world.EarnedBy(c).Recruits;
        float enoughGold = isRich ? 8 : 40, enoughProvision = isRich ? 2 : 10;
        // Drops 25 recruits at a time, at a quarter of the price of 100, until income suffices,
        // upkeep is below 1 or fewer than 25 are left. If 100 cost 4 gold, a poor country with an
        // income of 37 drops 75 to reach 40.
        while (recruits >= 25 && (costGold >= 1 && gold < enoughGold || costProvision >= 1 && provision < enoughProvision))
        {
            recruits -= 25;
            (costGold, gold) = (costGold - world.Rules.B_Price_100_Recruits_Maintance_Gold / 4, gold + world.Rules.B_Price_100_Recruits_Maintance_Gold / 4);
            (costProvision, provision) = (costProvision - world.Rules.B_Price_100_Recruits_Maintance_Provision / 4, provision + world.Rules.B_Price_100_Recruits_Maintance_Provision / 4);
        }
        float kept = Math.Min(recruits, limit);
        return kept <= -1 ? 0 : kept;
    }
}
