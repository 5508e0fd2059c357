/*
 * Builds the questions about repairing, raising and removing what stands in the shown region. Each
 * answer is a lambda, so the region and the chosen slots are read when it runs, while texts and
 * prices are fixed when the question is made. Tell refreshes the region panel only after an
 * accepted outcome.
 */
using Engine;

namespace Game;

// What the upgrades and buildings of a region are asked about, and what the answers do.
partial class RegionPages
{
    /// <summary>
    /// None chosen means all: of 4 buildings, 0 or 4 chosen give true. BuildingsMeant then lists
    /// every slot number without looking whether anything stands there.
    /// </summary>
    internal bool AreAllBuildings => Scene_NumberOf_Buildings_Selected < 1 || Scene_NumberOf_Buildings_Selected == Game.Selection.ShownRegion.BuildingCount;

    /// <summary>The places of the chosen ones; none: all.</summary>
    internal int[] BuildingsMeant => [.. Enumerable.Range(0, World.Scene_NumberOf_Buildings_and_Upgrades_UUI).Where(slot => AreAllBuildings || CH_P_Region_Building_IsSelected[slot])];

    /// <param name="gold">The price.</param>
    public Question Repair(int gold) => Sure(Heading.RepairBuildings,
        $"{Texts[AreAllBuildings ? Phrase.RepairAllHere : Phrase.RepairChosen]}{ArmyPage.Amount(gold)}\n\n{Texts[Phrase.CostsGold]}",
        () => Tell(World.Repair(Own, Game.Selection.Shown, BuildingsMeant)), AUD_Troop_Hired);

    void Tell(Outcome outcome)
    {
        if (Game.MainScreen.Tell(outcome)) Game.RegionPanel.Refresh();
    }

    public Question NextLevel(int slot)
    {
        // The slot holds a type code, while texts and pictures are ordered by ID, so the code is
        // translated first.
        int upgrade = World.Upgrade_Do_Return_ID_From_Type(Game.Selection.ShownRegion.Upgrades_Types[slot]);
        string text = $"{Texts.CH_P_M_AddUpgrades_Upgrades_Descriptions[upgrade]}\n\n{Texts.CH_P_M_AddUpgrades_Upgrades_Levels[upgrade]}";
        var question = Sure(Heading.RaiseUpgrade, text, () => Tell(World.RaiseUpgrade(Own, Game.Selection.Shown, slot)), AUD_Upgrade_Upgraded);
        return question with { Picture = Game.CataloguePanel.CH_P_M_AddUpgrades_ICOs[upgrade].Picture };
    }

    public Question NoUpgrade(int slot) => Sure(Heading.RemoveUpgrade, Phrase.RemoveUpgrade, () => Tell(World.RemoveUpgrade(Own, Game.Selection.Shown, slot)), AUD_Upgrade_Removed);

    public Question NoBuilding(int slot) => Sure(Heading.DestroyBuilding, Phrase.DestroyBuilding, () => Tell(World.DestroyBuilding(Own, Game.Selection.Shown, slot)), AUD_Building_Destroyed);
}
