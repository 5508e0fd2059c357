namespace Game;

// What a country earns and spends in a turn, and how it pays.
partial class World
{
    public readonly float[] Ctrs_Profit_Gold_Buildings = new float[Scene_NumberOf_Countries], Ctrs_Profit_Provision_Buildings = new float[Scene_NumberOf_Countries],
        Ctrs_Profit_Recruits_Buildings = new float[Scene_NumberOf_Countries];
    public readonly float[] Ctrs_Profit_Gold_Trade = new float[Scene_NumberOf_Countries], Ctrs_Profit_Provision_Trade = new float[Scene_NumberOf_Countries];
    public readonly float[] Ctrs_Profit_Gold_Laws = new float[Scene_NumberOf_Countries], Ctrs_Profit_Recruits_Laws = new float[Scene_NumberOf_Countries];
    public readonly float[] Ctrs_Expense_Gold_Troops = new float[Scene_NumberOf_Countries], Ctrs_Expense_Provision_Troops = new float[Scene_NumberOf_Countries];
    public readonly float[] Ctrs_Expense_Gold_Recruits = new float[Scene_NumberOf_Countries], Ctrs_Expense_Provision_Recruits = new float[Scene_NumberOf_Countries];

    /// <summary>What the stocks change by.</summary>
    public readonly float[] Ctrs_Profit_Gold_All = new float[Scene_NumberOf_Countries], Ctrs_Profit_Provision_All = new float[Scene_NumberOf_Countries],
        Ctrs_Profit_Recruits_All = new float[Scene_NumberOf_Countries];

    /// <summary>What the country has.</summary>
    public ref float Gold(int country) => ref StockOf(country, Stock.Gold);
    public ref float Provision(int country) => ref StockOf(country, Stock.Provision);
    public ref float Recruits(int country) => ref StockOf(country, Stock.Recruits);

    /// <param name="stock">One of Stock.</param>
    public ref float StockOf(int country, int stock) => ref _Data.Ctrs_Float_Variables[country][stock];

    /// <summary>A player can pause recruiting.</summary>
    public bool TakesRecruits(int country) => _Data.Ctrs_String_Variables[country][CountryText.Status][2] != '-';

    /// <summary>Never refuses and may leave a debt: who buys asks first.</summary>
    public void Country_Do_Pay(int _Country_ID, string _PriceType, float _Amount)
    {
        int stock = Array.IndexOf(stocks, _PriceType);
        if (stock >= 0) StockOf(_Country_ID, stock) -= _Amount;
    }

    static readonly string[] stocks = ["gold", "provision", "recruits"];

    public void Country_Do_Count_Profit(int c)
    {
        var (gold, provision, recruits) = EarnFromBuildings(c);
        var (troopsGold, troopsProvision) = UpkeepOfTroops(c);
        var (recruitsGold, recruitsProvision) = UpkeepOfRecruits(Recruits(c));
        var (tradeGold, tradeProvision) = EarnFromTrade(c);
        int regions = Ctrs_Regions_Under_Control[c];
        float lawsGold = regions * Ctrs_Is_Law_Taxes[c] switch { '1' => B_Profit_Laws_Gold_I, '2' => B_Profit_Laws_Gold_II, '3' => B_Profit_Laws_Gold_III, _ => 0 };
        float lawsRecruits = regions * Ctrs_Is_Law_Recruits[c] switch { '1' => B_Profit_Laws_Recruits_I, '2' => B_Profit_Laws_Recruits_II, '3' => B_Profit_Laws_Recruits_III, _ => 0 };

        switch ((GovernanceType)Ctrs_ID_Of_SubGovernance[c])
        {
            case GovernanceType.Republic: lawsGold = More(lawsGold, 25); break;
            case GovernanceType.Parliament: (lawsGold, tradeGold, tradeProvision) = (More(lawsGold, 10), More(tradeGold, 10), More(tradeProvision, 10)); break;
            case GovernanceType.Monarchy: (troopsGold, troopsProvision) = (More(troopsGold, -25), More(troopsProvision, -25)); break;
            case GovernanceType.Theocracy: (recruitsGold, recruitsProvision) = (More(recruitsGold, -25), More(recruitsProvision, -25)); break;
        }
        switch ((IdeologyType)Ctrs_ID_Of_SubIdeology[c])
        {
            case IdeologyType.Democracy: (gold, provision) = (More(gold, 30), More(provision, 30)); break;
            case IdeologyType.Liberalism: (tradeGold, tradeProvision) = (More(tradeGold, 30), More(tradeProvision, 30)); break;
        }

        (Ctrs_Profit_Gold_Buildings[c], Ctrs_Profit_Provision_Buildings[c], Ctrs_Profit_Recruits_Buildings[c]) = (gold, provision, recruits);
        (Ctrs_Profit_Gold_Trade[c], Ctrs_Profit_Provision_Trade[c]) = (tradeGold, tradeProvision);
        (Ctrs_Profit_Gold_Laws[c], Ctrs_Profit_Recruits_Laws[c]) = (lawsGold, lawsRecruits);
        (Ctrs_Expense_Gold_Troops[c], Ctrs_Expense_Provision_Troops[c]) = (troopsGold, troopsProvision);
        (Ctrs_Expense_Gold_Recruits[c], Ctrs_Expense_Provision_Recruits[c]) = (recruitsGold, recruitsProvision);
        Ctrs_Profit_Gold_All[c] = gold + tradeGold + lawsGold - troopsGold - recruitsGold;
        Ctrs_Profit_Provision_All[c] = provision + tradeProvision - troopsProvision - recruitsProvision;
        Ctrs_Profit_Recruits_All[c] = recruits + lawsRecruits;
    }

    static float More(float value, int percent) => value + value * percent / 100;

    (float Gold, float Provision, float Recruits) EarnFromBuildings(int c)
    {
        float gold = 0, provision = 0, recruits = 0;
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            if (LandReg_Controller_ID[r] != c) continue;
            foreach (string code in LandReg_Classes[r].Buildings_Types)
            {
                int building = BuildingOf(code);
                if (building < 0) continue;
                gold += B_Profit_Buildings_Gold[building];
                provision += B_Profit_Buildings_Provision[building];
                recruits += B_Profit_Buildings_Recruits[building];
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
                if (type < 0) continue;
                gold += B_Price_Troops_Maintance_Gold[type];
                provision += B_Price_Troops_Maintance_Provision[type];
            }
        }
    }

    /// <summary>By the hundred, and a little for less. Between the steps it is free.</summary>
    (float Gold, float Provision) UpkeepOfRecruits(float recruits)
    {
        float hundreds = recruits switch
        {
            >= 100 => recruits / 100,
            >= 51 and <= 99 => 1 / 1.5f,
            >= 26 and <= 50 => .5f,
            >= 1 and <= 25 => .25f,
            _ => 0,
        };
        return (hundreds * B_Price_100_Recruits_Maintance_Gold, hundreds * B_Price_100_Recruits_Maintance_Provision);
    }

    (float Gold, float Provision) EarnFromTrade(int c)
    {
        if (!Ctrs_isAlive[c]) return (0, 0);
        int regions = 0;
        for (int k = 0; k < Scene_NumberOf_Countries; k++)
            if (Ctrs_Classes[c].Octrs_Has_Trade[k]) regions += Ctrs_Regions_Under_Control[k];
        return (regions * B_Profit_Trade_Gold, regions * B_Profit_Trade_Provision);
    }
}
