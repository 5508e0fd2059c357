/*
 * Decides how many armies a computer-led country may keep, raises new ones, disbands those out of
 * place or in excess, and works out how many recruits it can hold. Both the cap and the order of
 * work turn on whether the country has an enemy: at peace regions are ranked by their unfriendly
 * neighbours, at war by the distances in the shared Routes. Country_AI_Armies_Hire builds those
 * distances when at war, while Country_AI_Armies_Disband only reads them, so a search from the
 * enemy must have run before it.
 */
namespace Game;

// How many armies and recruits a country led by the computer keeps.
partial class World
{
    // From so many regions on: armies at peace and at war.
    static readonly (int Regions, int AtPeace, int AtWar)[] armyCaps =
        [(120, 8, 17), (100, 6, 14), (60, 6, 12), (40, 6, 9), (26, 5, 8), (20, 4, 6), (15, 3, 6), (5, 2, 5), (3, 1, 3), (1, 1, 2)];

    public int Country_Do_Check_HowMany_Armies_CanHave(int _WhatCountry_ID)
    {
        // The rows run from most regions to fewest and the first that fits answers, so their order
        // must be kept. With 22 regions the row for 20 counts: 4 armies at peace, 6 with at least
        // one enemy.
        foreach (var (regions, atPeace, atWar) in armyCaps)
            if (Ctrs_Regions_Under_Control[_WhatCountry_ID] >= regions) return Ctrs_Enemies[_WhatCountry_ID] >= 1 ? atWar : atPeace;
        return 0;
    }

    public void Country_AI_Armies_Hire(int _cID, Routes routes, float _Funds_Gold_Percent, float _Funds_Recruits_Percent)
    {
        if (Ctrs_Regions_Under_Control[_cID] < 1) return;
        // The number of regions is the tighter bound for a country at war with a single region:
        // the table allows 2, but there is room for 1.
        int left = Math.Min(Country_Do_Check_HowMany_Armies_CanHave(_cID), Ctrs_Regions_Under_Control[_cID]);
        float gold = Gold(_cID) * _Funds_Gold_Percent / 100, recruits = Recruits(_cID) * _Funds_Recruits_Percent / 100;
        var price = PriceOfDivision(_cID, 0);
        if (Ctrs_Enemies[_cID] < 1)
        {
            int[] unfriendly = new int[Scene_NumberOf_Regions_Land];
            // Counted once before hiring. Regions that can take no army get -1, which no level
            // from 10 down to 0 matches.
            for (int x = 0; x < unfriendly.Length; x++) unfriendly[x] = IsCandidate(x) ? Region_Do_Check_HowMany_NonFriend_Regions_Has(x, _cID) : -1;
            for (int i = 10; i >= 0; i--)
                if (!Raise(x => unfriendly[x] == i && recruits >= price.Recruits && !Region_Do_Check_If_Has_ArmyOfCountry_In_Neighborhood(x, _cID))) return;
            return;
        }
        routes.RegionsRoute_Do_Build_From_Enemy(_cID);
        // A threatened region gets its army even when another stands next to it. The passes by
        // distance come after, nearest first, and leave out regions that have one in the
        // neighborhood.
        if (!Raise(x => Region_Do_Check_If_Is_UnderThreatOfAttack(x, Ground.Land, _cID))) return;
        foreach (int[] levels in (int[][])[routes.Lregs_Route_Distance, routes.Lregs_Route_Distance_IfHadPort])
            for (int i = 1; i <= 15; i++)
                if (!Raise(x => levels[x] == i && !Region_Do_Check_If_Has_ArmyOfCountry_In_Neighborhood(x, _cID))) return;

        bool IsCandidate(int x) => LandReg_Controller_ID[x] == _cID && !LandArmy_isAlive[x];

        // False when nothing is left to raise more of them.
        bool Raise(Func<int, bool> suits)
        {
            for (int x = 0; x < Scene_NumberOf_Regions_Land; x++)
            {
                if (!IsCandidate(x)) continue;
                // Asked only at a region that could take an army. A pass that finds no such region
                // returns true, and the caller goes on to its next level.
                if (left < 1 || recruits < price.Recruits || gold < price.Gold) return false;
                if (!suits(x)) continue;
                Army_Do_Action(ArmyOrder.Hire, x, Ground.Land);
                // This takes the price from the country's stock, the next line takes it from the
                // share set aside for this call. Both have to go down together.
                Charge(_cID, price);
                (gold, recruits, left) = (gold - price.Gold, recruits - price.Recruits, left - 1);
            }
            return true;
        }
    }

    /// <summary>Sends home who is where he may not be, and then who is too many.</summary>
    public void Country_AI_Armies_Disband(int _cID, Routes routes)
    {
        Regions_Do_Refresh_Neighbors_To_Countries();
        if (Ctrs_Armies[_cID] < 1) return;
        if (Ctrs_Enemies[_cID] < 1) DisbandAtPeace(_cID);
        else DisbandAtWar(_cID, routes);
    }

    bool IsArmyOf(int x, int c) => LandArmy_isAlive[x] && LandArmy_Owner_Currenting[x] == c;

    void DisbandAtPeace(int c)
    {
        int left = Ctrs_Armies[c], over = left - Country_Do_Check_HowMany_Armies_CanHave(c);
        for (int x = 0; x < Scene_NumberOf_Regions_Land && left >= 1; x++)
        {
            int host = LandReg_Controller_ID[x];
            // A host below 0 has to be ruled out before it serves as an index. Armies without move
            // points are left where they stand.
            if (!IsArmyOf(x, c) || LandArmy_MovePoints[x] < 1 || host < 0 || host == c || Ctrs_Classes[host].Octrs_Has_Pass_MySide[c]) continue;
            Army_Do_Action(ArmyOrder.Disband, x, Ground.Land);
            left--;
        }
        // The surplus is taken from the sea first and on land only for the rest, beginning where
        // the fewest unfriendly regions are near. With 7 armies, a cap of 5 and one at sea, that
        // one goes and then one on land.
        for (int s = 0; s < Scene_NumberOf_Regions_Sea && over >= 1 && left >= 1; s++)
        {
            if (!SeaArmy_isAlive[s] || SeaArmy_Owner_Currenting[s] != c) continue;
            Army_Do_Action(ArmyOrder.Disband, s, Ground.Sea);
            (over, left) = (over - 1, left - 1);
        }
        if (over < 1) return;
        foreach (int x in ArmiesByDanger(c, mostFirst: false).ToArray())
        {
            if (over < 1 || left < 1) return;
            Army_Do_Action(ArmyOrder.Disband, x, Ground.Land);
            (over, left) = (over - 1, left - 1);
        }
    }

    void DisbandAtWar(int c, Routes routes)
    {
        int left = Ctrs_Armies[c];
        if (Ctrs_Neighbors_Enemies[c] >= 1)
        {
            // Far from every front they only cost.
            Disband(x => Ctrs_Armies[c] >= 3 && routes.Lregs_Route_Distance[x] <= 0 && routes.Lregs_Route_Distance_IfHadPort[x] <= 0);
            // The number of armies is read again at each region, not once before the loop, so that
            // the last two are spared by this rule and the one above.
            Disband(x => Ctrs_Armies[c] >= 3 && routes.Region_Do_Check_If_RouteDistance_EqualsOrOver_Int(x, 3));
        }
        Disband(x => left >= 1 && LandArmy_MovePoints[x] >= 1 && !MayStand(x));

        void Disband(Func<int, bool> suits)
        {
            for (int x = 0; x < Scene_NumberOf_Regions_Land; x++)
            {
                if (!IsArmyOf(x, c) || !suits(x)) continue;
                Army_Do_Action(ArmyOrder.Disband, x, Ground.Land);
                left--;
            }
        }

        bool MayStand(int x)
        {
            int occupant = LandReg_Occupant_Current[x];
            return occupant < 0 ? LandReg_Owner_Currenting[x] == c : occupant == c || Ctrs_Classes[occupant].Octrs_Has_Pass_MySide[c];
        }
    }

    /// <summary>
    /// The limit for one to six regions, read at the number of regions less one.
    /// </summary>
    static readonly int[] recruitsOfSmallCountries = [800, 1250, 1500, 1600, 1800, 1900];

    /// <summary>The recruits that it can feed and pay, up to a limit by its land.</summary>
    public float Country_Do_Check_HowMany_Recruits_CanHave(int _WhatCountry_ID)
    {
        int c = _WhatCountry_ID, regions = Ctrs_Regions_Under_Control[c];
        float recruits = Recruits(c);
        bool isRich = Gold(c) >= 1000;
        // A whole number is cut down to a multiple of 5, 1237 to 1235. A stock with a fraction
        // stays as it is.
        if (recruits == MathF.Floor(recruits)) recruits -= recruits % 5;

        // Gives 200 to 800 recruits a region: the draft sets the base, and less than 1000 gold
        // takes 200 off.
        int perRegion = DraftOf(c) switch { 3 => 800, 2 => 600, _ => 400 } - (isRich ? 0 : 200);
        int limit = perRegion * regions;
        // Above 800 the table replaces the product, which can also raise it: 3 regions at 400 make
        // 1200, and the table gives 1500. A country without regions has a limit of 0 and does not
        // reach the index.
        if (limit > 800) limit = regions <= recruitsOfSmallCountries.Length ? recruitsOfSmallCountries[regions - 1] : Ctrs_Enemies[c] >= 1 ? 5000 : 3000;
        if (Ctrs_Classes[c].GoalType == CountryGoalType.ProvokeRebellion) limit = Math.Max(limit, 500 * Country_Do_Check_HowMany_Goaled_Regions_Need(c));

        var (gold, provision, _) = earned[c].All;
        var (costGold, costProvision, _) = earned[c].Troops + earned[c].Recruits;
        float enoughGold = isRich ? 8 : 40, enoughProvision = isRich ? 2 : 10;
        // Lets 25 recruits go at a time, a quarter of the 100 that the prices are for, until the
        // income is high enough. Where less than 1 of upkeep is left, a poor income no longer
        // counts, for letting more go would hardly help.
        while (recruits >= 25 && (costGold >= 1 && gold < enoughGold || costProvision >= 1 && provision < enoughProvision))
        {
            recruits -= 25;
            (costGold, gold) = (costGold - Rules.B_Price_100_Recruits_Maintance_Gold / 4, gold + Rules.B_Price_100_Recruits_Maintance_Gold / 4);
            (costProvision, provision) = (costProvision - Rules.B_Price_100_Recruits_Maintance_Provision / 4, provision + Rules.B_Price_100_Recruits_Maintance_Provision / 4);
        }
        float kept = Math.Min(recruits, limit);
        return kept <= -1 ? 0 : kept;
    }
}
