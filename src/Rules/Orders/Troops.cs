/*
 * Each order first checks whether the country may act at that place. Those with a price then go
 * through Pay, which runs the deed only once the price is bought, so all other refusals come
 * before it and cost nothing. Sending home has no price and gives recruits back.
 */
namespace Rules;

// Divisions are hired, healed and sent home.
partial class World
{
    /// <summary>A new army with one division.</summary>
    public Outcome HireArmy(int country, int r)
    {
        if (!CanHireArmy(country, Site.Land(r))) return Refusal.NotHere;
        return Pay(country, PriceOfDivision(country, 0), () => Army_Do_Action(ArmyAction.Hire, r, Ground.Land));
    }

    /// <summary>One more division for the army that stands there.</summary>
    public Outcome HireDivision(int country, int r, int type)
    {
        if (!CanHireIn(country, r)) return Refusal.NotHere;
        if (MissingFor(country, r, type) is not Refusal.None and var missing) return missing;
        // The first empty place: with types 0, 2, -1, -1 the new division gets place 2.
        int slot = Array.IndexOf(LandReg_Classes[r].Army.Divisions_Types, -1);
        if (slot < 0) return Refusal.FullArmy;
        return Pay(country, PriceOfDivision(country, type), () =>
        {
            if (LandReg_Owner_Currenting[r] == country) BurdenPeople(r, country);
            Troop_Do_Add_neone(LandReg_Classes[r].Army.Owner_Currenting, Ground.Land, r, slot, type);
        });
    }

    /// <summary>As high as such a division needs them.</summary>
    public Outcome BuildBarracks(int country, int r, int type)
    {
        if (!Governs(country, Site.Land(r))) return Refusal.NotHere;
        bool isNew = !LandReg_Classes[r].HasBarracks;
        // New barracks take the first free place, existing ones are raised where they stand.
        int slot = Array.IndexOf(LandReg_Classes[r].Upgrades_Types, isNew ? '-' : UpgradeType.Barracks);
        var price = PriceOfBarracks(r, type);
        // With no place and too little money the order goes on to Pay, so that the answer is
        // TooDear rather than NoRoom.
        if (slot < 0 && CanPay(country, price)) return Refusal.NoRoom;
        return Pay(country, price, () =>
        {
            if (isNew) Upgrade_Do_Add(UpgradeType.Barracks, r, slot);
            Upgrade_Do_Upgrade(r, slot, Rules.B_Price_Troops_Barrack_Level[type]);
        });
    }

    public Outcome HealDivisions(int country, Site site, int[] slots)
    {
        if (!CanHealIn(country, site)) return Refusal.NotHere;
        return Pay(country, PriceOfHealing(site, slots), () =>
        {
            foreach (int slot in slots) ArmyIn(site).Divisions_Bars[slot] = 100;
        });
    }

    /// <summary>With its last division the army ends.</summary>
    public Outcome SendHome(int country, Site site, int[] slots) => Do(Leads(country, site), () =>
    {
        // Counted before the divisions leave their places.
        Recruits(country) += RecruitsIn(site, slots);
        // Only the number is compared, so the slots must be distinct: three of three end the army,
        // two of three go singly.
        if (slots.Length == DivisionsIn(site)) Army_Do_Action(ArmyAction.Disband, site.Region, site.Ground);
        else foreach (int slot in slots) Troop_Do_Disband_neone(country, site.Ground, site.Region, slot);
    });
}
