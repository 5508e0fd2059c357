namespace Game;

// What a player does with troops: he hires, heals and sends them home. The computer has other rules for it: Turn/Computer.
partial class World
{
    /// <summary>In a socialist country divisions cost no gold.</summary>
    public Cost PriceOfDivision(int country, int type) =>
        new(Ctrs_ID_Of_SubIdeology[country] == (int)IdeologyType.Socialism ? 0 : Rules.B_Price_Troops_Gold[type], Recruits: Rules.B_Price_Troops_Recruits[type]);

    /// <summary>Whether the army in the region can get more divisions there.</summary>
    public bool CanHireIn(int r) => ActsEverywhere && LandReg_Owner_Currenting[r] >= 0 || Army_Do_Check_If_Is_Allowed_HireTroops_In_Region(r, r);

    /// <summary>What has to come before such a division: a technology, or barracks there.</summary>
    public Refusal MissingFor(int country, int r, int type)
    {
        if (ActsEverywhere) return Refusal.None;
        var line = TechnologyLine.TroopsOfClass1 + Troop_Do_Check_What_Class_Is_neone(type) - 1;
        return !Knows(country, line, Rules.B_Price_Troops_Technology_SubLine[type]) ? Refusal.NoTechnology
            : Region_Do_Check_Level_Of_Certain_Upgrade(r, UpgradeType.Barracks) < Rules.B_Price_Troops_Barrack_Level[type] ? Refusal.NoBarrack : Refusal.None;
    }

    public bool CanHireArmy(int country, Site site) => site.Ground == Ground.Land && !HasArmy(site) && LandReg_Owner_Currenting[site.Region] >= 0 && Governs(country, site);

    /// <summary>A new army with one division.</summary>
    public Outcome HireArmy(int country, int r)
    {
        if (!CanHireArmy(country, Site.Land(r))) return Refusal.NotHere;
        var price = PriceOfDivision(country, 0);
        if (!Buy(country, price)) return Refusal.TooDear;
        HireArmy(r);
        return new(price);
    }

    /// <summary>One more division for the army that stands there.</summary>
    public Outcome HireDivision(int country, int r, int type)
    {
        if (!CanHireIn(r)) return Refusal.NotHere;
        if (MissingFor(country, r, type) is not Refusal.None and var missing) return missing;
        int slot = Array.IndexOf(LandReg_Classes[r].Divisions_Types, -1);
        if (slot < 0) return Refusal.FullArmy;
        var price = PriceOfDivision(country, type);
        if (!Buy(country, price)) return Refusal.TooDear;
        if (LandReg_Owner_Currenting[r] == country) BurdenPeople(r, country);
        Troop_Do_Add_neone(LandArmy_Owner_Currenting[r], Ground.Land, r, slot, type);
        return new(price);
    }

    /// <summary>All levels between the barracks that the region has and those that such a division needs.</summary>
    public Cost PriceOfBarracks(int r, int type)
    {
        float[] prices = Rules.B_Price_Upgrades_ForUpgrade_Gold[Rules.CH_P_M_AddUpgrades_ID_Of_Barrack];
        int has = Region_Do_Check_Level_Of_Certain_Upgrade(r, UpgradeType.Barracks);
        return new(NothingCosts ? 0 : prices.Take(Rules.B_Price_Troops_Barrack_Level[type]).Skip(has).Sum());
    }

    public Outcome BuildBarracks(int country, int r, int type)
    {
        if (!Governs(country, Site.Land(r))) return Refusal.NotHere;
        bool isNew = !LandReg_Classes[r].HasBarracks;
        int slot = Array.IndexOf(LandReg_Classes[r].Upgrades_Types, isNew ? '-' : UpgradeType.Barracks);
        if (slot < 0) return Refusal.NoRoom;
        var price = PriceOfBarracks(r, type);
        if (!Buy(country, price)) return Refusal.TooDear;
        if (isNew) Upgrade_Do_Add(UpgradeType.Barracks, r, slot);
        Upgrade_Do_Upgrade(r, slot, Rules.B_Price_Troops_Barrack_Level[type]);
        return new(price);
    }

    /// <summary>Recruits for what the divisions have lost. Each is rounded down for itself.</summary>
    public Cost PriceOfHealing(Site site, IEnumerable<int> slots) =>
        new(0, Recruits: NothingCosts ? 0 : slots.Sum(slot => (int)(PeopleOf(site, slot) * (1 - RegionOf(site).Divisions_Bars[slot] / 100))));

    public bool CanHealIn(Site site) => site.Ground == Ground.Land && CanHireIn(site.Region);

    public Outcome HealDivisions(int country, Site site, int[] slots)
    {
        if (!CanHealIn(site)) return Refusal.NotHere;
        var price = PriceOfHealing(site, slots);
        if (!Buy(country, price)) return Refusal.TooDear;
        foreach (int slot in slots) RegionOf(site).Divisions_Bars[slot] = 100;
        return new(price);
    }

    /// <summary>Those who come back when the divisions go home.</summary>
    public int RecruitsIn(Site site, IEnumerable<int> slots) => slots.Sum(slot => (int)(PeopleOf(site, slot) * RegionOf(site).Divisions_Bars[slot] / 100));

    /// <summary>With its last division the army ends.</summary>
    public void SendHome(int country, Site site, int[] slots)
    {
        Recruits(country) += RecruitsIn(site, slots);
        if (slots.Length == DivisionsIn(site)) DisbandArmy(site);
        else foreach (int slot in slots) Troop_Do_Disband_neone(OwnerOfArmy(site), site.Ground, site.Region, slot);
    }

    float PeopleOf(Site site, int slot) => Rules.B_Price_Troops_Recruits[RegionOf(site).Divisions_Types[slot]];
}
