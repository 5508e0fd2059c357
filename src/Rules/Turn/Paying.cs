namespace Rules;

/// <summary>What a country has. The numbers stand in saved games.</summary>
public enum Stock { Gold, Provision, Recruits, Reputation }

/// <summary>What something costs, or brings.</summary>
public readonly record struct Cost(float Gold, float Provision = 0, float Recruits = 0)
{
    public static Cost operator +(Cost a, Cost b) => new(a.Gold + b.Gold, a.Provision + b.Provision, a.Recruits + b.Recruits);
    public static Cost operator -(Cost a, Cost b) => new(a.Gold - b.Gold, a.Provision - b.Provision, a.Recruits - b.Recruits);
}

// What a country has and what it buys. Nobody else knows whether something costs.
partial class World
{
    public ref float Gold(int country) => ref StockOf(country, Stock.Gold);
    public ref float Provision(int country) => ref StockOf(country, Stock.Provision);
    public ref float Recruits(int country) => ref StockOf(country, Stock.Recruits);
    public ref float StockOf(int country, Stock stock) => ref _Data.Ctrs_Float_Variables[country][(int)stock];

    /// <summary>A player can switch all prices off, for himself: the computer's countries still pay.</summary>
    public bool NothingCosts => ARC_P_Functions_Marks_Bools[RuleSwitch.NothingCosts] && !ComputersPlay;

    public bool CanPay(int country, Cost cost) =>
        NothingCosts || cost.Gold <= Gold(country) && cost.Recruits <= Recruits(country) && cost.Provision <= Provision(country);

    /// <returns>False: it hasn't got enough, and has paid nothing.</returns>
    internal bool Buy(int country, Cost cost)
    {
        if (!CanPay(country, cost)) return false;
        Charge(country, cost);
        return true;
    }

    /// <summary>Takes the price of what somebody has bought who asked before.</summary>
    internal void Charge(int country, Cost cost)
    {
        if (NothingCosts) return;
        Country_Do_Pay(country, Stock.Gold, cost.Gold);
        Country_Do_Pay(country, Stock.Recruits, cost.Recruits);
        Country_Do_Pay(country, Stock.Provision, cost.Provision);
    }

    /// <summary>Always takes it, and may leave a debt.</summary>
    internal void Country_Do_Pay(int _Country_ID, Stock _PriceType, float _Amount) => StockOf(_Country_ID, _PriceType) -= _Amount;
}
