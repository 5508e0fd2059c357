/*
 * Carries out a country's orders to build, improve, repair or remove things in a land region. Each
 * asks Governs first. Orders with a price return the first refusal that applies, then hand price
 * and change to Pay; removals hand the change to Do, with Governs as the condition. The upgrade
 * methods called from here check neither place nor price, so the checks must stay in front of
 * them.
 */
namespace Rules;

// Upgrades, buildings, missiles and planes of a region: each is known by its place among those on offer, and by its slot once it stands there.
partial class World
{
    public Outcome AddUpgrade(int country, int r, int upgrade)
    {
        if (!Governs(country, Site.Land(r))) return Refusal.NotHere;
        char letter = Rules.CH_P_M_AddUpgrades_Upgrades_Codes[upgrade];
        char[] has = LandReg_Classes[r].Upgrades_Types;
        int slot = Array.IndexOf(has, '-');
        if (slot < 0) return Refusal.NoRoom;
        // A letter may stand only once in a region, since its level is looked up in the first slot
        // that has it.
        if (has.Contains(letter) || !CanHave(r, letter)) return Refusal.NotHere;
        return Pay(country, new(Rules.B_Price_Upgrades_Gold[upgrade]), () => Upgrade_Do_Add(letter, r, slot));
    }

    public Outcome RaiseUpgrade(int country, int r, int slot)
    {
        if (!Governs(country, Site.Land(r))) return Refusal.NotHere;
        if (WhyNotRaise(r, slot) is not Refusal.None and var refusal) return refusal;
        // Upgrade_Do_Upgrade sets whatever level it is given, so the refusals have to come before
        // it.
        return Pay(country, PriceOfNextLevel(r, slot), () => Upgrade_Do_Upgrade(r, slot, LandReg_Classes[r].Upgrades_Levels[slot] + 1));
    }

    /// <summary>
    /// The letter is read before the slot is emptied, as it tells what else goes: with aviation the
    /// planes, with a garrison its troops.
    /// </summary>
    public Outcome RemoveUpgrade(int country, int r, int slot) => Do(Governs(country, Site.Land(r)), () => Upgrade_Do_Remove(LandReg_Classes[r].Upgrades_Types[slot], r, slot));

    public Outcome Build(int country, int r, int building)
    {
        if (!Governs(country, Site.Land(r))) return Refusal.NotHere;
        // Unlike an upgrade, a building isn't refused here for standing in the region already.
        int slot = Array.IndexOf(LandReg_Classes[r].Buildings_Types, NoBuilding);
        if (slot < 0) return Refusal.NoRoom;
        return Pay(country, new(Rules.B_Price_Buildings_Gold[building]), () => Building_Do_Add(r, slot, CodeOfBuilding(building)));
    }

    public Outcome Repair(int country, int r, int[] slots)
    {
        if (!Governs(country, Site.Land(r))) return Refusal.NotHere;
        return Pay(country, PriceOfRepair(r, slots), () =>
        {
            foreach (int slot in slots) Building_Do_Heal(r, slot);
        });
    }

    public Outcome DestroyBuilding(int country, int r, int slot) => Do(Governs(country, Site.Land(r)), () => Building_Do_Remove(r, slot));

    public Outcome BuyWeapon(int country, int r, Weapon weapon, int unit)
    {
        if (!Governs(country, Site.Land(r))) return Refusal.NotHere;
        if (!Region_Do_Check_If_Can_Add_Missile_Or_Plane(r, weapon)) return Refusal.NoRoom;
        return Pay(country, PriceOfWeapon(weapon, unit), () => AddWeapon(r, weapon, unit));
    }

    public Outcome Scrap(int country, int r, Weapon weapon, int slot) => Do(Governs(country, Site.Land(r)), () => RemoveWeapon(r, weapon, slot));
}
