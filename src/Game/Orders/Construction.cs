/*
 * Each order first asks whether the country governs the region, then whether there is room or
 * another obstacle, and the first failure is returned as the refusal. Only then does Pay get the
 * price together with the change to make. Taking something away goes through Do instead, with no
 * price and no check but the governing.
 */
namespace Game;

// Upgrades, buildings, missiles and planes of a region: each is known by its place among those on offer, and by its slot once it stands there.
partial class World
{
    public Outcome AddUpgrade(int country, int r, int upgrade)
    {
        char letter = Rules.CH_P_M_AddUpgrades_Upgrades_Codes[upgrade];
        char[] has = LandReg_Classes[r].Upgrades_Types;
        // A dash marks a free slot; without one the result is -1, which becomes NoRoom below. A
        // letter that the region already has is refused, so this adds no second upgrade of a kind.
        int slot = Array.IndexOf(has, '-');
        return !Governs(country, Site.Land(r)) ? Refusal.NotHere : slot < 0 ? Refusal.NoRoom : has.Contains(letter) || !CanHave(r, letter) ? Refusal.NotHere
            : Pay(country, new(Rules.B_Price_Upgrades_Gold[upgrade]), () => Upgrade_Do_Add(letter, r, slot));
    }

    /// <summary>
    /// The level goes up by one: an upgrade at level 2 is raised to 3, at the price of that next
    /// level.
    /// </summary>
    public Outcome RaiseUpgrade(int country, int r, int slot) => !Governs(country, Site.Land(r)) ? Refusal.NotHere : WhyNotRaise(r, slot) is not Refusal.None and var refusal ? refusal
        : Pay(country, PriceOfNextLevel(r, slot), () => Upgrade_Do_Upgrade(r, slot, LandReg_Classes[r].Upgrades_Levels[slot] + 1));

    public Outcome RemoveUpgrade(int country, int r, int slot) => Do(Governs(country, Site.Land(r)), () => Upgrade_Do_Remove(LandReg_Classes[r].Upgrades_Types[slot], r, slot));

    public Outcome Build(int country, int r, int building)
    {
        int slot = Array.IndexOf(LandReg_Classes[r].Buildings_Types, World.NoBuilding);
        // The codes stand in one string, two characters each: building 3 is read from position 6.
        // The same number finds its price.
        return !Governs(country, Site.Land(r)) ? Refusal.NotHere : slot < 0 ? Refusal.NoRoom : Pay(country, new(Rules.B_Price_Buildings_Gold[building]),
            () => Building_Do_Add(r, slot, Rules.CH_P_M_BuldBuildings_Buildings_Codes.Substring(2 * building, 2)));
    }

    /// <summary>
    /// All chosen slots are one purchase with one price, unlike RestoreBuildings, which weighs each
    /// building against the funds left.
    /// </summary>
    public Outcome Repair(int country, int r, int[] slots) => !Governs(country, Site.Land(r)) ? Refusal.NotHere : Pay(country, PriceOfRepair(r, slots), () =>
    {
        foreach (int slot in slots) Building_Do_Heal(r, slot);
    });

    public Outcome DestroyBuilding(int country, int r, int slot) => Do(Governs(country, Site.Land(r)), () => Building_Do_Remove(r, slot));

    public Outcome BuyWeapon(int country, int r, Weapon weapon, int unit) =>
        !Governs(country, Site.Land(r)) ? Refusal.NotHere : !Region_Do_Check_If_Can_Add_Missile_Or_Plane(r, weapon) ? Refusal.NoRoom
        : Pay(country, PriceOfWeapon(weapon, unit), () => AddWeapon(r, weapon, unit));

    public Outcome Scrap(int country, int r, Weapon weapon, int slot) => Do(Governs(country, Site.Land(r)), () => RemoveWeapon(r, weapon, slot));
}
