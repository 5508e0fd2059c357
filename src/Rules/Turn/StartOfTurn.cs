namespace Rules;

// What happens to every living country when its turn comes, whoever leads it.
partial class World
{
    /// <summary>Which troops the country in turn can hire: kinds of class 1, 2 and 3.</summary>
    public readonly bool[] TRN_P_Technologies_TT_1 = new bool[3], TRN_P_Technologies_TT_2 = new bool[3], TRN_P_Technologies_TT_3 = new bool[3];

    /// <summary>What its best morale technology adds to each rise, in percent.</summary>
    int moraleBonus;
    const int moralePerStep = 8;

    internal void StartTurnOf(int c)
    {
        CompleteResearch(c);
        ReadTechnologies(c);
        Country_Do_Set_TiredOfs(c);
        bool isRestless = false;
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            if (LandReg_Controller_ID[r] == c) isRestless |= RestRegion(c, r);
            if (IsArmyOf(r, c)) RestArmy(LandReg_Classes[r].Army, isAtHome: LandReg_Owner_Currenting[r] == c);
        }
        foreach (var region in SeaReg_Classes)
            if (region.Army.IsOf(c)) RestArmy(region.Army, isAtHome: false);
        Earn(c);
        if (Ctrs_isPlayer[c]) TestForRebellion(c, isRestless);
    }

    void ReadTechnologies(int c)
    {
        string[] tree = _Data.Ctrs_Technologies_Tree[c];
        moraleBonus = moralePerStep * HighestTechnology(c, TechnologyLine.Morale);
        ReadLine(TRN_P_Technologies_TT_1, tree[(int)TechnologyLine.TroopsOfClass1], 3);
        ReadLine(TRN_P_Technologies_TT_2, tree[(int)TechnologyLine.TroopsOfClass2], 2);
        ReadLine(TRN_P_Technologies_TT_3, tree[(int)TechnologyLine.TroopsOfClass3], 2);

        // Who knows a later one can hire all before it.
        static void ReadLine(bool[] canHire, string line, int count)
        {
            int last = line.AsSpan(0, count).LastIndexOf('+');
            for (int i = 0; i < canHire.Length; i++) canHire[i] = i <= last;
        }
    }

    /// <returns>Whether a nation that lives there is near a rebellion.</returns>
    bool RestRegion(int c, int r)
    {
        LandReg_Missiles_MovePoints[r] = LandReg_Planes_MovePoints[r] = 1;
        Region_Do_Action(RegionAction.RestoreGarrison, r, Ground.Land, 0, 0);
        int ofWar = Ctrs_Classes[c].Ctr_TiredOf_War, ofTaxes = Ctrs_Classes[c].Ctr_TiredOf_taxes;
        bool hasNation = Map.Lregs_LocationBelong_Nations_IDs[r] >= 0;

        float support = Math.Min(LandReg_WarSupport[r] + dice.From(10, 20), 100 - ofWar / 2);
        Ctrs_WarSupport[c] += support - LandReg_WarSupport[r];
        LandReg_WarSupport[r] = support;

        int highest = Ctrs_Enemies[c] < 1 ? 90 : 100;
        highest -= dice.From(7, 14) * highest / 100;
        int cap = hasNation
            ? highest - (ofTaxes / 2 + ofWar / 2) - dice.From(14, 22) * highest / 100
            : highest - ofTaxes / 3 - ofWar / 3;
        float stability = Math.Max(0, Math.Min(LandReg_Stability[r] + (hasNation ? 18 : 25), cap));
        Ctrs_Stability[c] += stability - LandReg_Stability[r];
        LandReg_Stability[r] = stability;
        return hasNation && stability <= 25;
    }

    void RestArmy(Army army, bool isAtHome)
    {
        army.MovePoints = 1;
        for (int d = 0; d < Scene_NumberOf_Divisions; d++)
        {
            if (army.Divisions_Types[d] == -1) continue;
            float morale = army.Divisions_Morales[d] + dice.From(4, 8);
            if (isAtHome) morale += dice.From(5, 10);
            army.Divisions_Morales[d] = Math.Min(100, morale + morale * moraleBonus / 100);
        }
    }

    readonly Income[] earned = new Income[Scene_NumberOf_Countries];

    /// <summary>Of its last turn. By this the computer decides how many recruits it keeps, whatever it has bought since.</summary>
    internal Income EarnedBy(int c) => earned[c];

    void Earn(int c)
    {
        earned[c] = IncomeOf(c);
        var all = earned[c].All;
        Gold(c) += all.Gold;
        Provision(c) += all.Provision;
        Recruits(c) += all.Recruits;
        LimitStocks(c);
    }

    /// <summary>What a country can't store is lost, and no debt goes into the next turn.</summary>
    public void LimitStocks(int c)
    {
        foreach (var stock in (Stock[])[Stock.Gold, Stock.Provision, Stock.Recruits]) StockOf(c, stock) = Math.Clamp(StockOf(c, stock), 0, HighestStock);
    }

    /// <summary>Of gold, provision and recruits.</summary>
    public const int HighestStock = 999999;
}
