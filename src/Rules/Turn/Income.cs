/*
 * Works out what a country gains and pays in one turn, without changing the world. IncomeOf
 * gathers five raw amounts, passes each through Changed for the percentages of governance and
 * ideology, and leaves the netting to All, which subtracts the upkeep. Land counts for whoever
 * controls it, so an occupier earns from a region and its owner doesn't.
 */
namespace Rules;

/// <summary>What a country earns and spends in a turn.</summary>
public readonly record struct Income(Cost Buildings, Cost Trade, Cost Laws, Cost Troops, Cost Recruits)
{
    /// <summary>What the stocks change by.</summary>
    public Cost All => Buildings + Trade + Laws - Troops - Recruits;
}

partial class World
{
    public Income IncomeOf(int c)
    {
        // Only a player's pause counts: for the computer the setting isn't even read.
        bool takesRecruits = !Ctrs_isPlayer[c] || TakesRecruits(c);
        return new(Changed(AgeRules.Balance.Buildings, EarnFromBuildings(c)), Changed(AgeRules.Balance.Trade, EarnFromTrade(c)), Changed(AgeRules.Balance.Taxes, EarnFromLaws(c)),
            Changed(AgeRules.Balance.Troops, UpkeepOfTroops(c)), Changed(AgeRules.Balance.Recruits, UpkeepOfRecruits(Recruits(c))));

        // By its governance and its ideology, but never the recruits.
        Cost Changed(AgeRules.Balance what, Cost usual)
        {
            // The two percentages compound: 100 gold with +10 and then -10 gives 110, then 99. The
            // number behind the Balance member is the column in both tables.
            int byGovernance = Rules.changesOfGovernance[Ctrs_ID_Of_SubGovernance[c], (int)what], byIdeology = Rules.changesOfIdeology[Ctrs_ID_Of_SubIdeology[c], (int)what];
            return new(More(More(usual.Gold, byGovernance), byIdeology), More(More(usual.Provision, byGovernance), byIdeology), takesRecruits ? usual.Recruits : 0);
        }
    }

    /// <summary>A player can pause recruiting.</summary>
    public bool TakesRecruits(int country) => _Data.Ctrs_String_Variables[country][CountryText.Status][CountryStatus.TakesRecruits] != '-';

    static float More(float value, int percent) => value + value * percent / 100;

    Cost EarnFromBuildings(int c)
    {
        float gold = 0, provision = 0, recruits = 0;
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            if (LandReg_Controller_ID[r] != c) continue;
            foreach (string code in LandReg_Classes[r].Buildings_Types)
            {
                int building = BuildingOf(code);
                // A negative index stands for no building and would fall outside the profit
                // tables.
                if (building < 0) continue;
                gold += Rules.B_Profit_Buildings_Gold[building];
                provision += Rules.B_Profit_Buildings_Provision[building];
                recruits += Rules.B_Profit_Buildings_Recruits[building];
            }
        }
        return new(gold, provision, recruits);
    }

    /// <summary>Wherever they stand.</summary>
    Cost UpkeepOfTroops(int c)
    {
        float gold = 0, provision = 0;
        foreach (var army in ArmiesOf(c))
        {
            foreach (int type in ArmyIn(army).Divisions_Types)
            {
                if (type < 0) continue;
                gold += Rules.B_Price_Troops_Maintance_Gold[type];
                provision += Rules.B_Price_Troops_Maintance_Provision[type];
            }
        }
        return new(gold, provision);
    }

    /// <summary>By the hundred, and a little for less. Between the steps it is free.</summary>
    Cost UpkeepOfRecruits(float recruits)
    {
        // 250 recruits count as 2.5 hundreds. Below 100 the matching range gives the part; if none
        // matches, Find returns a default entry whose Part is 0.
        float hundreds = recruits >= 100 ? recruits / 100 : Rules.upkeepOfFewRecruits.Find(few => recruits >= few.From && recruits <= few.To).Part;
        return new(hundreds * Rules.B_Price_100_Recruits_Maintance_Gold, hundreds * Rules.B_Price_100_Recruits_Maintance_Provision);
    }

    /// <summary>Each region that it rules.</summary>
    Cost EarnFromLaws(int c)
    {
        int regions = Ctrs_Regions_Under_Control[c];
        // The switch binds tighter than the multiplication: the level of the law picks a rate,
        // then the regions multiply it. 10 regions at level 2 give 10 times the second rate; a
        // level outside 1 to 3 gives nothing.
        return new(
            Gold: regions * TaxesOf(c) switch { 1 => Rules.B_Profit_Laws_Gold_I, 2 => Rules.B_Profit_Laws_Gold_II, 3 => Rules.B_Profit_Laws_Gold_III, _ => 0 },
            Recruits: regions * DraftOf(c) switch { 1 => Rules.B_Profit_Laws_Recruits_I, 2 => Rules.B_Profit_Laws_Recruits_II, 3 => Rules.B_Profit_Laws_Recruits_III, _ => 0 });
    }

    /// <summary>
    /// Profit grows with the land that its partners control, not with its own: partners with 10 and
    /// 30 regions give 40 times each rate.
    /// </summary>
    Cost EarnFromTrade(int c)
    {
        if (!Ctrs_isAlive[c]) return default;
        int regions = 0;
        for (int k = 0; k < Scene_NumberOf_Countries; k++)
            if (Ctrs_Classes[c].Octrs_Has_Trade[k]) regions += Ctrs_Regions_Under_Control[k];
        return new(regions * Rules.B_Profit_Trade_Gold, regions * Rules.B_Profit_Trade_Provision);
    }
}
