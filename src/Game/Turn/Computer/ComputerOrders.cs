/*
 * Spends a computer-led country's gold and recruits on troops, buildings and ports, and also trims
 * its divisions and recruits and repairs its buildings. Country_Do_Action turns the percentages
 * into amounts and hands them to one order. These amounts are only local limits that shrink as the
 * order goes on; the stock itself goes down through Charge. PlaceUpgrade leaves the paying to its
 * caller, whereas Regions_AI_Buildings_Do_Correct charges the payer itself and returns the sum so
 * that the caller can lower its limit.
 */
namespace Game;

// The economy of a country led by the computer: orders, each with a part of its stocks to spend.
partial class World
{
    /// <summary>
    /// With 400 gold and 25 percent an order may spend 100. Disbanding, correcting recruits and
    /// healing take no notice of the percentages.
    /// </summary>
    public void Country_Do_Action(int _cID, CountryOrder _WhatAction, float _Funds_Gold_Percent, float _Funds_Recruits_Percent, Routes routes)
    {
        float gold = Gold(_cID) * _Funds_Gold_Percent / 100, recruits = Recruits(_cID) * _Funds_Recruits_Percent / 100;
        switch (_WhatAction)
        {
            case CountryOrder.HireTroops: HireTroops(_cID, gold, recruits); break;
            case CountryOrder.DisbandTroops: DisbandTroops(_cID); break;
            // Overwrites the stock with the result, which is cut down from that same stock, so
            // this order does not add recruits.
            case CountryOrder.CorrectRecruits: Recruits(_cID) = Country_Do_Check_HowMany_Recruits_CanHave(_cID); break;
            case CountryOrder.CorrectBuildings: CorrectBuildings(_cID, gold, routes); break;
            case CountryOrder.BuildPorts: BuildPorts(_cID, gold, routes); break;
            case CountryOrder.HealBuildings: HealBuildings(_cID); break;
        }
    }

    /// <summary>The country's land armies by the number of unfriendly regions around them.</summary>
    IEnumerable<int> ArmiesByDanger(int c, bool mostFirst)
    {
        // The list is filled when the first army is asked for and not read again, so the caller
        // may disband armies while it walks through them.
        var armies = new List<(int Region, int Unfriendly)>();
        for (int x = 0; x < Scene_NumberOf_Regions_Land; x++)
            if (LandArmy_isAlive[x] && LandArmy_Owner_Currenting[x] == c) armies.Add((x, Region_Do_Check_HowMany_NonFriend_Regions_Has(x, c)));
        // One round for each count from 0 to 10, turned about when the most endangered come first:
        // round 0 then looks for 10, round 1 for 9. Equal counts keep the order of the regions.
        for (int i = 0; i <= 10; i++)
            foreach (var (region, unfriendly) in armies)
                if (unfriendly == (mostFirst ? 10 - i : i)) yield return region;
    }

    void HireTroops(int c, float gold, float recruits)
    {
        int limit = Army_AI_Do_Check_HowMany_Division_CanHave_PerRegions_ByResources(c);
        // What one army leaves of the limit, gold and recruits goes on to the next, so the most
        // endangered are served first.
        foreach (int x in ArmiesByDanger(c, mostFirst: true))
        {
            if (!Army_Do_Check_If_Is_Allowed_HireTroops_In_Region(x, x)) continue;
            (limit, gold, recruits) = Army_AI_Do_Hire_Or_Disband_Troops_neone(x, Ground.Land, ArmyOrder.Hire, gold, recruits, limit);
        }
    }

    void DisbandTroops(int c)
    {
        // Below 0 means too many divisions. Each army hands back what is still over, and the walk
        // ends as soon as that reaches 0, so the armies in most danger are touched last.
        int over = DivisionAllowance(c);
        if (over >= 0) return;
        foreach (int x in ArmiesByDanger(c, mostFirst: false))
        {
            over = Army_AI_Do_Hire_Or_Disband_Troops_neone(x, Ground.Land, ArmyOrder.Disband, 0, 0, over).Limit;
            if (over >= 0) return;
        }
    }

    void CorrectBuildings(int c, float budget, Routes routes)
    {
        for (int x = 0; x < Scene_NumberOf_Regions_Land; x++)
        {
            // At war, regions at distance 1 by either route get no buildings. The enemy count is
            // tested first, so at peace the distances are not read at all.
            if (LandReg_Controller_ID[x] != c || Ctrs_Enemies[c] >= 1 && (routes.Lregs_Route_Distance[x] == 1 || routes.Lregs_Route_Distance_IfHadPort[x] == 1)) continue;
            budget -= Regions_AI_Buildings_Do_Correct(x, budget, payer: c);
        }
    }

    void BuildPorts(int c, float budget, Routes routes)
    {
        bool atWar = Ctrs_Enemies[c] >= 1;
        // At war, armies near the front come first.
        if (!Build(x => !atWar || HasFriendlyArmy(x, c) && routes.Region_Do_Check_If_RouteDistance_IsInRange_Int(x, 1, 2)) && atWar) Build(x => HasFriendlyArmy(x, c));

        bool Build(Func<int, bool> suits)
        {
            bool any = false;
            for (int x = 0; x < Scene_NumberOf_Regions_Land; x++)
            {
                if (LandReg_Controller_ID[x] != c || !CanHave(x, UpgradeType.Port) || !suits(x)) continue;
                any = true;
                // Returns 0 where a port already stands or the gold falls short, and the budget
                // then stays the same.
                budget -= Regions_AI_Upgrade_Do_Add(x, Rules.CH_P_M_AddUpgrades_ID_Of_Port, budget, true, payer: c);
            }
            return any;
        }
    }

    bool HasFriendlyArmy(int x, int c) =>
        LandArmy_isAlive[x] && (LandArmy_Owner_Currenting[x] == c || Ctrs_Classes[c].Octrs_Has_Alliance[LandArmy_Owner_Currenting[x]]);

    void HealBuildings(int c)
    {
        // Goes by who controls the region, so occupied land is repaired too, and nothing is
        // charged.
        for (int x = 0; x < Scene_NumberOf_Regions_Land; x++)
            if (LandReg_Controller_ID[x] == c) Array.Fill(LandReg_Classes[x].Buildings_Health, 100);
    }

    /// <returns>The gold that it has cost.</returns>
    public float Regions_AI_Upgrade_Do_Add(int _rID, int _uID, float _Funds_Gold, bool _ReplaceAllowed, int payer)
    {
        float price = PlaceUpgrade(_rID, _uID, _Funds_Gold, _ReplaceAllowed);
        Charge(payer, new(price));
        return price;
    }

    /// <summary>Where there is room, or else in place of one that is neither a barracks nor a port.</summary>
    /// <returns>The gold that it costs. Who calls pays.</returns>
    float PlaceUpgrade(int _rID, int _uID, float _Funds_Gold, bool mayReplace)
    {
        var region = LandReg_Classes[_rID];
        char letter = Rules.CH_P_M_AddUpgrades_Upgrades_Codes[_uID];
        float price = Rules.B_Price_Upgrades_Gold[_uID];
        // Comes before the search for a place, so that no standing upgrade is removed for one that
        // is there already or too dear.
        if (Array.IndexOf(region.Upgrades_Types, letter) >= 0 || price > _Funds_Gold) return 0;
        int slot = Array.IndexOf(region.Upgrades_Types, '-');
        if (slot < 0)
        {
            // Takes the first that may go. When barracks and ports fill all the places the index
            // is -1 and nothing is built.
            slot = Array.FindIndex(region.Upgrades_Types, other => other is not (UpgradeType.Barracks or UpgradeType.Port));
            if (!mayReplace || slot < 0) return 0;
            Upgrade_Do_Remove(region.Upgrades_Types[slot], _rID, slot);
        }
        Upgrade_Do_Add(letter, _rID, slot);
        return price;
    }

    /// <summary>One building each for gold, provision and recruits, the better one where the gold is there.</summary>
    /// <returns>The gold that they have cost.</returns>
    public float Regions_AI_Buildings_Do_Correct(int _rID, float _Funds_Gold, int payer)
    {
        float cost = 0;
        var region = LandReg_Classes[_rID];
        // Counts again before each slot, so the last building of a kind is the one that stays:
        // with the kinds A, B, A the first slot is cleared and the loop ends.
        foreach (char kind in BuildingKinds)
            for (int slot = 0; slot < region.Buildings_Types.Length && region.Buildings_Types.Count(code => code[0] == kind) > 1; slot++)
                if (region.Buildings_Types[slot][0] == kind) Building_Do_Remove(_rID, slot);

        for (int slot = 0; slot < region.Buildings_Types.Length; slot++)
        {
            if (region.Buildings_Types[slot] != NoBuilding) continue;
            // Each empty place is tried for what is missing first, and stays empty when that is too dear.
            int missing = BuildingKinds.AsSpan().IndexOfAnyExcept([.. region.Buildings_Types.Select(code => code[0])]);
            if (missing < 0) return cost;
            for (int better = 1; better >= 0; better--)
            {
                // Each kind has two entries side by side, the better one second, and each code is
                // two characters long. For missing 1 the better is building 3 with its code at
                // position 6, the plain one building 2 at position 4.
                int building = 2 * missing + better;
                if (Rules.B_Price_Buildings_Gold[building] > _Funds_Gold) continue;
                Building_Do_Add(_rID, slot, Rules.CH_P_M_BuldBuildings_Buildings_Codes.Substring(2 * building, 2));
                Charge(payer, new(Rules.B_Price_Buildings_Gold[building]));
                _Funds_Gold -= Rules.B_Price_Buildings_Gold[building];
                cost += Rules.B_Price_Buildings_Gold[building];
                // Without this the plain building would be added over the better one and charged
                // as well.
                break;
            }
        }
        return cost;
    }
}
