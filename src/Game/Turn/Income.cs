/*
 * Country_Do_Count_Profit works out one country's balance: it takes raw sums from buildings,
 * troops, recruits, trade and laws, shifts most of them by the percentages of the country's
 * governance and ideology, then stores the parts and the net totals in arrays indexed by country.
 * The helpers only return sums; that method alone writes the arrays. Each call overwrites the
 * country's old figures, so they stay as they were after a change of regions, armies or laws until
 * it is called again.
 */
namespace Game;

// What a country earns and spends in a turn.
partial class World
{
    public readonly float[] Ctrs_Profit_Gold_Buildings = new float[Scene_NumberOf_Countries], Ctrs_Profit_Provision_Buildings = new float[Scene_NumberOf_Countries],
        Ctrs_Profit_Recruits_Buildings = new float[Scene_NumberOf_Countries];
    public readonly float[] Ctrs_Profit_Gold_Trade = new float[Scene_NumberOf_Countries], Ctrs_Profit_Provision_Trade = new float[Scene_NumberOf_Countries];
    public readonly float[] Ctrs_Profit_Gold_Laws = new float[Scene_NumberOf_Countries], Ctrs_Profit_Recruits_Laws = new float[Scene_NumberOf_Countries];
    /// <summary>
    /// Costs are stored as the rules price them, without a minus sign; only the totals subtract
    /// them.
    /// </summary>
    public readonly float[] Ctrs_Expense_Gold_Troops = new float[Scene_NumberOf_Countries], Ctrs_Expense_Provision_Troops = new float[Scene_NumberOf_Countries];
    public readonly float[] Ctrs_Expense_Gold_Recruits = new float[Scene_NumberOf_Countries], Ctrs_Expense_Provision_Recruits = new float[Scene_NumberOf_Countries];

    /// <summary>What the stocks change by.</summary>
    public readonly float[] Ctrs_Profit_Gold_All = new float[Scene_NumberOf_Countries], Ctrs_Profit_Provision_All = new float[Scene_NumberOf_Countries],
        Ctrs_Profit_Recruits_All = new float[Scene_NumberOf_Countries];

    /// <summary>A player can pause recruiting.</summary>
    public bool TakesRecruits(int country) => _Data.Ctrs_String_Variables[country][CountryText.Status][CountryStatus.TakesRecruits] != '-';

    /// <summary>
    /// The region counts must be up to date before this runs, those of trade partners too, since
    /// laws and trade are multiplied by them.
    /// </summary>
    public void Country_Do_Count_Profit(int c)
    {
        var (gold, provision, recruits) = EarnFromBuildings(c);
        var (troopsGold, troopsProvision) = UpkeepOfTroops(c);
        var (recruitsGold, recruitsProvision) = UpkeepOfRecruits(Recruits(c));
        var (tradeGold, tradeProvision) = EarnFromTrade(c);
        int regions = Ctrs_Regions_Under_Control[c];
        // The switch binds tighter than the multiplication, so the rate is chosen first and then
        // paid for each controlled region. A level outside 1 to 3 brings nothing.
        float lawsGold = regions * TaxesOf(c) switch { 1 => Rules.B_Profit_Laws_Gold_I, 2 => Rules.B_Profit_Laws_Gold_II, 3 => Rules.B_Profit_Laws_Gold_III, _ => 0 };
        float lawsRecruits = regions * DraftOf(c) switch { 1 => Rules.B_Profit_Laws_Recruits_I, 2 => Rules.B_Profit_Laws_Recruits_II, 3 => Rules.B_Profit_Laws_Recruits_III, _ => 0 };

        (gold, provision) = (Changed(AgeRules.Balance.Buildings, gold), Changed(AgeRules.Balance.Buildings, provision));
        (tradeGold, tradeProvision) = (Changed(AgeRules.Balance.Trade, tradeGold), Changed(AgeRules.Balance.Trade, tradeProvision));
        lawsGold = Changed(AgeRules.Balance.Taxes, lawsGold);
        (troopsGold, troopsProvision) = (Changed(AgeRules.Balance.Troops, troopsGold), Changed(AgeRules.Balance.Troops, troopsProvision));
        (recruitsGold, recruitsProvision) = (Changed(AgeRules.Balance.Recruits, recruitsGold), Changed(AgeRules.Balance.Recruits, recruitsProvision));

        (Ctrs_Profit_Gold_Buildings[c], Ctrs_Profit_Provision_Buildings[c], Ctrs_Profit_Recruits_Buildings[c]) = (gold, provision, recruits);
        (Ctrs_Profit_Gold_Trade[c], Ctrs_Profit_Provision_Trade[c]) = (tradeGold, tradeProvision);
        (Ctrs_Profit_Gold_Laws[c], Ctrs_Profit_Recruits_Laws[c]) = (lawsGold, lawsRecruits);
        (Ctrs_Expense_Gold_Troops[c], Ctrs_Expense_Provision_Troops[c]) = (troopsGold, troopsProvision);
        (Ctrs_Expense_Gold_Recruits[c], Ctrs_Expense_Provision_Recruits[c]) = (recruitsGold, recruitsProvision);
        // Nothing is clamped: 30 + 10 + 5 earned against 40 + 8 spent gives -3.
        Ctrs_Profit_Gold_All[c] = gold + tradeGold + lawsGold - troopsGold - recruitsGold;
        Ctrs_Profit_Provision_All[c] = provision + tradeProvision - troopsProvision - recruitsProvision;
        // Recruits have no expense here, and no percentage touches them.
        Ctrs_Profit_Recruits_All[c] = recruits + lawsRecruits;

        // The percentages compound, governance first: 100 with 10 and then 20 becomes 110, then
        // 132, not 130. On an expense a positive percentage makes the country poorer. The enum's
        // value is the column in both tables, so their order must match.
        float Changed(AgeRules.Balance what, float amount) =>
            More(More(amount, Rules.changesOfGovernance[Ctrs_ID_Of_SubGovernance[c], (int)what]), Rules.changesOfIdeology[Ctrs_ID_Of_SubIdeology[c], (int)what]);
    }

    static float More(float value, int percent) => value + value * percent / 100;

    (float Gold, float Provision, float Recruits) EarnFromBuildings(int c)
    {
        float gold = 0, provision = 0, recruits = 0;
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            // Control decides, so whoever holds a region gets the yield of its buildings.
            if (LandReg_Controller_ID[r] != c) continue;
            foreach (string code in LandReg_Classes[r].Buildings_Types)
            {
                int building = BuildingOf(code);
                // A code that gives no building has a negative index, which would fall outside the
                // price tables.
                if (building < 0) continue;
                gold += Rules.B_Profit_Buildings_Gold[building];
                provision += Rules.B_Profit_Buildings_Provision[building];
                recruits += Rules.B_Profit_Buildings_Recruits[building];
            }
        }
        return (gold, provision, recruits);
    }

    /// <summary>Wherever they stand.</summary>
    (float Gold, float Provision) UpkeepOfTroops(int c)
    {
        float gold = 0, provision = 0;
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
            if (IsArmyOf(r, c)) Add(LandReg_Classes[r]);
        for (int s = 0; s < Scene_NumberOf_Regions_Sea; s++)
            if (SeaArmy_isAlive[s] && SeaArmy_Owner_Currenting[s] == c) Add(SeaReg_Classes[s]);
        return (gold, provision);

        void Add(Region region)
        {
            foreach (int type in region.Divisions_Types)
            {
                // Negative entries hold no division to pay for. The others cost by type alone.
                if (type < 0) continue;
                gold += Rules.B_Price_Troops_Maintance_Gold[type];
                provision += Rules.B_Price_Troops_Maintance_Provision[type];
            }
        }
    }

    /// <summary>By the hundred, and a little for less. Between the steps it is free.</summary>
    (float Gold, float Provision) UpkeepOfRecruits(float recruits)
    {
        // From 100 upwards the share is exact, so 250 recruits count as 2.5. Below that the first
        // step containing the number decides, both ends included; where none matches, the default
        // Part of 0 makes upkeep free.
        float hundreds = recruits >= 100 ? recruits / 100 : Rules.upkeepOfFewRecruits.Find(few => recruits >= few.From && recruits <= few.To).Part;
        return (hundreds * Rules.B_Price_100_Recruits_Maintance_Gold, hundreds * Rules.B_Price_100_Recruits_Maintance_Provision);
    }

    (float Gold, float Provision) EarnFromTrade(int c)
    {
        if (!Ctrs_isAlive[c]) return (0, 0);
        int regions = 0;
        // The partners' regions count, not the country's own: partners with 4 and 6 regions pay
        // for 10.
        for (int k = 0; k < Scene_NumberOf_Countries; k++)
            if (Ctrs_Classes[c].Octrs_Has_Trade[k]) regions += Ctrs_Regions_Under_Control[k];
        return (regions * Rules.B_Profit_Trade_Gold, regions * Rules.B_Profit_Trade_Provision);
    }
}
