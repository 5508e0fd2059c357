namespace Rules;

// What can be raised in a region, and what it costs to raise and repair it.
partial class World
{
    /// <summary>A port needs a coast.</summary>
    public bool CanHave(int r, char upgrade) => upgrade != UpgradeType.Port || Map.LandReg_Neighbors[r].in_sea.Length > 0;

    /// <summary>What keeps an upgrade from its next level. An occupant has no garrison.</summary>
    public Refusal WhyNotRaise(int r, int slot)
    {
        var region = LandReg_Classes[r];
        int upgrade = Upgrade_Do_Return_ID_From_Type(region.Upgrades_Types[slot]);
        return upgrade < 0 || region.Upgrades_Types[slot] == UpgradeType.Garrison && LandReg_Occupant_Current[r] >= 0 ? Refusal.NotHere
            : region.Upgrades_Levels[slot] >= Rules.B_MaxLevelsOf_Upgrades[upgrade] ? Refusal.HighestLevel : Refusal.None;
    }

    public Cost PriceOfNextLevel(int r, int slot)
    {
        var region = LandReg_Classes[r];
        return new(Rules.B_Price_Upgrades_ForUpgrade_Gold[Upgrade_Do_Return_ID_From_Type(region.Upgrades_Types[slot])][region.Upgrades_Levels[slot]]);
    }

    /// <summary>Each building is rounded down for itself.</summary>
    public Cost PriceOfRepair(int r, IEnumerable<int> slots) => new(NothingCosts ? 0 : slots.Sum(slot => (int)Building_Do_Return_Price_For_Healing(r, slot)));
}
