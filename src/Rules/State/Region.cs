namespace Rules;

/// <summary>What stands in a region. Of a sea region only the army counts.</summary>
public sealed class Region
{
    /// <summary>An UpgradeType a slot, '-' for an empty one.</summary>
    public readonly char[] Upgrades_Types = new char[3];
    public readonly int[] Upgrades_Levels = new int[3];

    /// <summary>Two characters a slot, "--" for an empty one; health from 0 to 100.</summary>
    public readonly string[] Buildings_Types = ["", "", ""];
    public readonly int[] Buildings_Health = new int[3];

    /// <summary>Kind of troops 0 to 6, or -1 for an empty slot.</summary>
    public readonly int[] Garrison_Types = new int[10], Garrison_Rangs = new int[10];
    public readonly float[] Garrison_Bars = new float[10];

    /// <summary>An army that moves takes its object along.</summary>
    public Army Army = new();

    public int UpgradeCount { get; set; }
    public int BuildingCount { get; set; }
    public bool HasBarracks { get; set; }
    public bool HasGarrison { get; set; }
    public bool HasPort { get; set; }
    public bool HasAviation { get; set; }
    public bool HasMissiles { get; set; }
    public bool HasRails { get; set; }
    public bool HasWall { get; set; }
    public bool HasFortress { get; set; }
    public bool HasTrench { get; set; }
    public bool HasBunker { get; set; }

    /// <summary>Sets the marks from the letters.</summary>
    public void MarkUpgrades()
    {
        (HasBarracks, HasGarrison, HasPort) = (Has(UpgradeType.Barracks), Has(UpgradeType.Garrison), Has(UpgradeType.Port));
        (HasRails, HasAviation, HasMissiles) = (Has(UpgradeType.Rails), Has(UpgradeType.Aviation), Has(UpgradeType.Missiles));
        (HasTrench, HasBunker, HasWall, HasFortress) = (Has(UpgradeType.Trench), Has(UpgradeType.Bunker), Has(UpgradeType.Wall), Has(UpgradeType.Fortress));
    }

    bool Has(char upgrade) => Array.IndexOf(Upgrades_Types, upgrade) >= 0;
}
