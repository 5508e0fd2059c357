using Engine;

namespace Game;

// What the upgrades and buildings of a region are asked about, and what the answers do.
partial class RegionPages
{
    internal bool AreAllBuildings => Scene_NumberOf_Buildings_Selected < 1 || Scene_NumberOf_Buildings_Selected == Game.Selection.ShownRegion.BuildingCount;

    /// <param name="gold">The price.</param>
    public Question Repair(int gold) =>
        Sure(Heading.RepairBuildings, $"{Texts[AreAllBuildings ? Phrase.RepairAllHere : Phrase.RepairChosen]}{ArmyPage.Amount(gold)}\n\n{Texts[Phrase.CostsGold]}",
        () => RepairBuildings(gold), AUD_Troop_Hired);

    void RepairBuildings(int gold)
    {
        if (!Game.MainScreen.Pay(gold, 0)) return;
        for (int slot = 0; slot < World.Scene_NumberOf_Buildings_and_Upgrades_UUI; slot++)
            if (AreAllBuildings || CH_P_Region_Building_IsSelected[slot]) World.Building_Do_Heal(Game.Selection.Shown, slot);
        Game.RegionPanel.Refresh();
    }

    public Question NextLevel(int slot)
    {
        int upgrade = UpgradeIn(slot);
        return Sure(Heading.RaiseUpgrade, $"{Texts.CH_P_M_AddUpgrades_Upgrades_Descriptions[upgrade]}\n\n{Texts.CH_P_M_AddUpgrades_Upgrades_Levels[upgrade]}",
            () => RaiseUpgrade(slot), AUD_Upgrade_Upgraded)
            with
        { Picture = Game.CataloguePanel.CH_P_M_AddUpgrades_ICOs[upgrade].Picture };
    }

    /// <summary>Its place among those on offer.</summary>
    int UpgradeIn(int slot) => World.Rules.CH_P_M_AddUpgrades_Upgrades_Codes.IndexOf(Game.Selection.ShownRegion.Upgrades_Types[slot]);

    void RaiseUpgrade(int slot)
    {
        int upgrade = UpgradeIn(slot), level = Game.Selection.ShownRegion.Upgrades_Levels[slot];
        if (upgrade < 0 || level >= World.Rules.B_MaxLevelsOf_Upgrades[upgrade] || !Game.MainScreen.Pay(World.Rules.B_Price_Upgrades_ForUpgrade_Gold[upgrade][level], 0)) return;
        World.Upgrade_Do_Upgrade(Game.Selection.Shown, slot, level + 1);
        Game.RegionPanel.Refresh();
    }

    public Question NoUpgrade(int slot) => Sure(Heading.RemoveUpgrade, Phrase.RemoveUpgrade, () => DestroyUpgrade(slot), AUD_Upgrade_Removed);

    void DestroyUpgrade(int slot)
    {
        char letter = Game.Selection.ShownRegion.Upgrades_Types[slot];
        if (letter == '-') return;
        World.Upgrade_Do_Remove(letter, Game.Selection.Shown, slot);
        Game.RegionPanel.Refresh();
    }

    public Question NoBuilding(int slot) => Sure(Heading.DestroyBuilding, Phrase.DestroyBuilding, () => DestroyBuilding(slot), AUD_Building_Destroyed);

    void DestroyBuilding(int slot)
    {
        if (Game.Selection.ShownRegion.Buildings_Types[slot] == World.NoBuilding) return;
        World.Building_Do_Remove(Game.Selection.Shown, slot);
        Game.RegionPanel.Refresh();
    }
}
