namespace Rules;

// What troops cost, and where they can be hired and healed.
partial class World
{
    /// <summary>In a socialist country divisions cost no gold.</summary>
    public Cost PriceOfDivision(int country, int type) =>
        new(Ctrs_ID_Of_SubIdeology[country] == (int)IdeologyType.Socialism ? 0 : Rules.B_Price_Troops_Gold[type], Recruits: Rules.B_Price_Troops_Recruits[type]);

    /// <summary>Whether the country's army in the region can get more divisions there.</summary>
    public bool CanHireIn(int country, int r) =>
        Leads(country, Site.Land(r)) && (ActsEverywhere && LandReg_Owner_Currenting[r] >= 0 || Army_Do_Check_If_Is_Allowed_HireTroops_In_Region(r, r));

    /// <summary>What has to come before such a division: a technology, or barracks there.</summary>
    public Refusal MissingFor(int country, int r, int type)
    {
        if (ActsEverywhere) return Refusal.None;
        var line = TechnologyLine.TroopsOfClass1 + Troop_Do_Check_What_Class_Is_neone(type) - 1;
        return !Knows(country, line, Rules.B_Price_Troops_Technology_SubLine[type]) ? Refusal.NoTechnology
            : Region_Do_Check_Level_Of_Certain_Upgrade(r, UpgradeType.Barracks) < Rules.B_Price_Troops_Barrack_Level[type] ? Refusal.NoBarrack : Refusal.None;
    }

    public bool CanHireArmy(int country, Site site) => site.Ground == Ground.Land && !HasArmy(site) && LandReg_Owner_Currenting[site.Region] >= 0 && Governs(country, site);

    /// <summary>All levels between the barracks that the region has and those that such a division needs.</summary>
    public Cost PriceOfBarracks(int r, int type)
    {
        float[] prices = Rules.B_Price_Upgrades_ForUpgrade_Gold[Rules.CH_P_M_AddUpgrades_ID_Of_Barrack];
        int has = Region_Do_Check_Level_Of_Certain_Upgrade(r, UpgradeType.Barracks);
        return new(NothingCosts ? 0 : prices.Take(Rules.B_Price_Troops_Barrack_Level[type]).Skip(has).Sum());
    }

    /// <summary>Recruits for what the divisions have lost. Each is rounded down for itself.</summary>
    public Cost PriceOfHealing(Site site, IEnumerable<int> slots) =>
        new(0, Recruits: NothingCosts ? 0 : slots.Sum(slot => (int)(PeopleOf(site, slot) * (1 - ArmyIn(site).Divisions_Bars[slot] / 100))));

    public bool CanHealIn(int country, Site site) => site.Ground == Ground.Land && CanHireIn(country, site.Region);

    /// <summary>Those who come back when the divisions go home.</summary>
    public int RecruitsIn(Site site, IEnumerable<int> slots) => slots.Sum(slot => (int)(PeopleOf(site, slot) * ArmyIn(site).Divisions_Bars[slot] / 100));

    float PeopleOf(Site site, int slot) => Rules.B_Price_Troops_Recruits[ArmyIn(site).Divisions_Types[slot]];
}
