/*
 * Carries out a country's orders to add or raise upgrades, and to build or repair buildings, in a
 * land region. Each order first checks that the country governs the region, then what the region
 * allows, and only then calls Buy; the region changes right after that. Keep Buy as the last
 * check, so that no refusal can follow a payment. The result is either a refusal or the price.
 */
namespace Game;

// What a player adds to a region, raises and repairs there. The computer has other rules for it: Turn/Computer.
partial class World
{
    /// <summary>A port needs a coast.</summary>
    public bool CanHave(int r, char upgrade) => upgrade != UpgradeType.Port || LandReg_Neighbors[r].in_sea.Length > 0;

    /// <param name="upgrade">Its place among those on offer; so with a building.</param>
    public Outcome AddUpgrade(int country, int r, int upgrade)
    {
        if (!Governs(country, Site.Land(r))) return Refusal.NotHere;
        char letter = Rules.CH_P_M_AddUpgrades_Upgrades_Codes[upgrade];
        char[] has = LandReg_Classes[r].Upgrades_Types;
        // '-' marks a free place. A full region answers NoRoom even if it already has this
        // upgrade, because the room is checked first.
        int slot = Array.IndexOf(has, '-');
        if (slot < 0) return Refusal.NoRoom;
        // A region holds one upgrade of a kind; a better one comes through RaiseUpgrade. Build has
        // no such check, so the same building may stand in several slots.
        if (has.Contains(letter) || !CanHave(r, letter)) return Refusal.NotHere;
        var price = new Cost(Rules.B_Price_Upgrades_Gold[upgrade]);
        if (!Buy(country, price)) return Refusal.TooDear;
        Upgrade_Do_Add(letter, r, slot);
        return new(price);
    }

    /// <summary>What keeps an upgrade from its next level. An occupant has no garrison.</summary>
    public Refusal WhyNotRaise(int r, int slot)
    {
        var region = LandReg_Classes[r];
        int upgrade = Upgrade_Do_Return_ID_From_Type(region.Upgrades_Types[slot]);
        // The && binds before the ||: an empty or unknown slot is refused anywhere, a garrison
        // only under an occupant. With a highest level of 3, level 2 gives None and level 3 gives
        // HighestLevel.
        return upgrade < 0 || region.Upgrades_Types[slot] == UpgradeType.Garrison && LandReg_Occupant_Current[r] >= 0 ? Refusal.NotHere
            : region.Upgrades_Levels[slot] >= Rules.B_MaxLevelsOf_Upgrades[upgrade] ? Refusal.HighestLevel : Refusal.None;
    }

    public Cost PriceOfNextLevel(int r, int slot)
    {
        var region = LandReg_Classes[r];
        // Indexed by the present level, so entry 1 is the price of going from level 1 to 2. Call
        // it only where WhyNotRaise gives None: the type's index is negative for an unknown
        // upgrade, which would throw here.
        return new(Rules.B_Price_Upgrades_ForUpgrade_Gold[Upgrade_Do_Return_ID_From_Type(region.Upgrades_Types[slot])][region.Upgrades_Levels[slot]]);
    }

    public Outcome RaiseUpgrade(int country, int r, int slot)
    {
        if (!Governs(country, Site.Land(r))) return Refusal.NotHere;
        // Must stand before the price is asked, which relies on a known upgrade below its highest
        // level.
        if (WhyNotRaise(r, slot) is not Refusal.None and var refusal) return refusal;
        var price = PriceOfNextLevel(r, slot);
        if (!Buy(country, price)) return Refusal.TooDear;
        Upgrade_Do_Upgrade(r, slot, LandReg_Classes[r].Upgrades_Levels[slot] + 1);
        return new(price);
    }

    public Outcome Build(int country, int r, int building)
    {
        if (!Governs(country, Site.Land(r))) return Refusal.NotHere;
        int slot = Array.IndexOf(LandReg_Classes[r].Buildings_Types, NoBuilding);
        if (slot < 0) return Refusal.NoRoom;
        var price = new Cost(Rules.B_Price_Buildings_Gold[building]);
        if (!Buy(country, price)) return Refusal.TooDear;
        // The codes are packed in one string, two characters each: building 3 takes characters 6
        // and 7.
        Building_Do_Add(r, slot, Rules.CH_P_M_BuldBuildings_Buildings_Codes.Substring(2 * building, 2));
        return new(price);
    }

    /// <summary>Each building is rounded down for itself.</summary>
    public Cost PriceOfRepair(int r, IEnumerable<int> slots) => new(NothingCosts ? 0 : slots.Sum(slot => (int)Building_Do_Return_Price_For_Healing(r, slot)));

    public Outcome Repair(int country, int r, int[] slots)
    {
        if (!Governs(country, Site.Land(r))) return Refusal.NotHere;
        var price = PriceOfRepair(r, slots);
        if (!Buy(country, price)) return Refusal.TooDear;
        // All the slots are paid for as one sum beforehand, so either each listed building is
        // healed or none is.
        foreach (int slot in slots) Building_Do_Heal(r, slot);
        return new(price);
    }
}
