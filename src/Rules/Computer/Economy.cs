/*
 * Carries out the economic orders of a computer country and chooses its research.
 * Country_Do_Action turns percentages into amounts and passes them to one order, which walks over
 * the country's armies or regions and counts its budget down as it goes. The budget is a ceiling
 * beside the real stock, which is charged separately when something is bought. Hiring and
 * disbanding take their order from ArmiesByDanger and share one limit of divisions across all
 * armies. Research stands apart and begins at most one technology in a call.
 */
namespace Rules;

/// <summary>What a country led by the computer does for its economy.</summary>
public enum CountryAction { HireTroops, DisbandTroops, CorrectRecruits, CorrectBuildings, BuildPorts, HealBuildings }

// The economy of a country led by the computer: orders, each with a part of its stocks to spend.
partial class Computer
{
    /// <summary>
    /// Orders that buy something get a budget of 0 when the percentages are left out. Disbanding,
    /// correcting recruits and healing take no budget.
    /// </summary>
    internal void Country_Do_Action(int _cID, CountryAction _WhatAction, float _Funds_Gold_Percent = 0, float _Funds_Recruits_Percent = 0)
    {
        // Shares of the stock at this moment: 25 percent of 800 gold is 200, and later changes to
        // the stock do not alter it.
        float gold = world.Gold(_cID) * _Funds_Gold_Percent / 100, recruits = world.Recruits(_cID) * _Funds_Recruits_Percent / 100;
        switch (_WhatAction)
        {
            case CountryAction.HireTroops: HireTroops(_cID, gold, recruits); break;
            case CountryAction.DisbandTroops: DisbandTroops(_cID); break;
            case CountryAction.CorrectRecruits: world.KeepRecruits(_cID, Country_Do_Check_HowMany_Recruits_CanHave(_cID)); break;
            case CountryAction.CorrectBuildings: CorrectBuildings(_cID, gold); break;
            case CountryAction.BuildPorts: BuildPorts(_cID, gold); break;
            case CountryAction.HealBuildings: HealBuildings(_cID); break;
        }
    }

    /// <summary>The country's land armies by the number of unfriendly regions around them.</summary>
    IEnumerable<int> ArmiesByDanger(int c, bool mostFirst)
    {
        // The list is complete before the first army is handed out, so hiring or disbanding in the
        // caller's loop changes neither the walk nor its order.
        var armies = new List<(int Region, int Unfriendly)>();
        foreach (var (x, ground) in world.ArmiesOf(c))
            if (ground == Ground.Land) armies.Add((x, Region_Do_Check_HowMany_NonFriend_Regions_Has(x, c)));
        // One pass for each count from 0 to 10. Counts of 3, 0 and 3 come out as 3, 3, 0 with the
        // most first, and equal ones keep the order of ArmiesOf.
        for (int i = 0; i <= 10; i++)
            foreach (var (region, unfriendly) in armies)
                if (unfriendly == (mostFirst ? 10 - i : i)) yield return region;
    }

    void HireTroops(int c, float gold, float recruits)
    {
        // One limit for the whole country: what the most endangered army uses up is missing for
        // the next.
        int limit = Army_AI_Do_Check_HowMany_Division_CanHave_PerRegions_ByResources(c);
        // The walk goes on when the limit reaches 0, because the hiring step also builds barracks,
        // heals, and may free places by thinning out an army.
        foreach (int x in ArmiesByDanger(c, mostFirst: true))
        {
            if (!world.Army_Do_Check_If_Is_Allowed_HireTroops_In_Region(x, x)) continue;
            (limit, gold, recruits) = Army_AI_Do_Hire_Or_Disband_Troops_neone(x, Ground.Land, ArmyAction.Hire, gold, recruits, limit);
        }
    }

    void DisbandTroops(int c)
    {
        // Below 0 it is the number of divisions too many: 10 allowed and 13 present give -3.
        int over = DivisionAllowance(c);
        if (over >= 0) return;
        foreach (int x in ArmiesByDanger(c, mostFirst: false))
        {
            // An army keeps its last division, so it may not cover the whole excess. What remains,
            // say -1 of -3, passes to the next army.
            over = Army_AI_Do_Hire_Or_Disband_Troops_neone(x, Ground.Land, ArmyAction.Disband, 0, 0, over).Limit;
            if (over >= 0) return;
        }
    }

    void CorrectBuildings(int c, float budget)
    {
        for (int x = 0; x < world.Scene_NumberOf_Regions_Land; x++)
        {
            // In war, regions at route distance 1, with or without a port, are left as they are.
            if (world.LandReg_Controller_ID[x] != c || world.Ctrs_Enemies[c] >= 1 && (Routes.Lregs_Route_Distance[x] == 1 || Routes.Lregs_Route_Distance_IfHadPort[x] == 1)) continue;
            // Regions after the budget has run out are still visited, since surplus buildings are
            // removed there at no cost.
            budget -= Regions_AI_Buildings_Do_Correct(x, budget, payer: c);
        }
    }

    /// <summary>
    /// In peace one pass over all regions is enough. In war a second, wider pass follows if the
    /// first found no region that suits.
    /// </summary>
    void BuildPorts(int c, float budget)
    {
        bool atWar = world.Ctrs_Enemies[c] >= 1;
        // At war, armies near the front come first.
        if (!Build(x => !atWar || HasFriendlyArmy(x, c) && Routes.Region_Do_Check_If_RouteDistance_IsInRange_Int(x, 1, 2)) && atWar) Build(x => HasFriendlyArmy(x, c));

        bool Build(Func<int, bool> suits)
        {
            bool any = false;
            for (int x = 0; x < world.Scene_NumberOf_Regions_Land; x++)
            {
                if (world.LandReg_Controller_ID[x] != c || !world.CanHave(x, UpgradeType.Port) || !suits(x)) continue;
                // Set as soon as a region suits, even if the budget cannot pay for its port. Lack
                // of gold therefore does not start the wider pass.
                any = true;
                budget -= world.Regions_AI_Upgrade_Do_Add(x, world.Rules.CH_P_M_AddUpgrades_ID_Of_Port, budget, true, payer: c);
            }
            return any;
        }
    }

    /// <summary>
    /// An ally's army counts like one of the country's own.
    /// </summary>
    bool HasFriendlyArmy(int x, int c) =>
        world.LandReg_Classes[x].Army is { isAlive: true } army && (army.Owner_Currenting == c || world.Ctrs_Classes[c].Octrs_Has_Alliance[army.Owner_Currenting]);

    void HealBuildings(int c)
    {
        for (int x = 0; x < world.Scene_NumberOf_Regions_Land; x++)
            if (world.LandReg_Controller_ID[x] == c) world.Buildings_Do_Heal_All(x);
    }

    /// <summary>
    /// Leaves one building of each kind, and builds what is missing. Unlike a player's investment it improves nothing,
    /// and a kind that is too dear keeps the next ones waiting.
    /// </summary>
    /// <returns>The gold that they have cost.</returns>
    internal float Regions_AI_Buildings_Do_Correct(int _rID, float _Funds_Gold, int payer)
    {
        float cost = 0;
        string[] codes = world.LandReg_Classes[_rID].Buildings_Types;
        // Surplus buildings go from the front: with one kind in slots 0, 2 and 5 the last one
        // stays. The count is taken anew at each step, so it relies on the removal showing in this
        // same array.
        foreach (char kind in World.BuildingKinds)
            for (int slot = 0; slot < codes.Length && codes.Count(code => code[0] == kind) > 1; slot++)
                if (codes[slot][0] == kind) world.Building_Do_Remove(_rID, slot);

        // The order of BuildingKinds decides who is served first from the funds.
        for (int kind = 0; kind < World.BuildingKinds.Length; kind++)
        {
            if (!World.IsMissing(codes, kind)) continue;
            int building = world.BestBuilding(kind, _Funds_Gold);
            if (building < 0) break;
            world.Building_Do_Add(_rID, Array.IndexOf(codes, World.NoBuilding), world.CodeOfBuilding(building));
            float price = world.Rules.B_Price_Buildings_Gold[building];
            // The payer is charged here, while the local funds keep the next choice within the
            // budget.
            world.Charge(payer, new(price));
            (cost, _Funds_Gold) = (cost + price, _Funds_Gold - price);
        }
        // The caller's budget is a copy and does not shrink by itself, so the sum goes back to be
        // subtracted there.
        return cost;
    }

    // What the computer wants, best first.
    static readonly (TechnologyLine Line, int SubLine)[] wantedTechnologies =
    [
        (TechnologyLine.TroopsOfClass1, 1), (TechnologyLine.TroopsOfClass2, 0), (TechnologyLine.TroopsOfClass1, 2),
        (TechnologyLine.TroopsOfClass3, 0), (TechnologyLine.TroopsOfClass2, 1), (TechnologyLine.TroopsOfClass3, 1),
    ];

    internal void Country_Do_ResearchTechnologies(int c)
    {
        if (!world.CanResearchMore(c)) return;
        foreach (var (line, subLine) in wantedTechnologies)
        {
            // The first wish is taken as free without asking; the others must not be blocked.
            bool isFree = (line, subLine) == (TechnologyLine.TroopsOfClass1, 1) || !world.Country_Do_Check_IfTechnology_IsBlocked(c, line, subLine);
            // A technology that is no longer '-' or is blocked gives way to the next wish, so a
            // blocked one does not hold up the list.
            if (world.Technology(c, line, subLine) != '-' || !isFree) continue;
            world.BeginResearch(c, line, subLine);
            return;
        }
    }
}
