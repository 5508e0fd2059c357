namespace Rules;

/// <summary>Letters of upgrades, as they stand in saved games and in ages.txt.</summary>
public static class UpgradeType
{
    public const char Barracks = 'b', Garrison = 'g', Port = 'p', Rails = 'r', Aviation = 'a', Missiles = 'm';

    /// <summary>Trenches and bunkers of the modern ages, walls and fortresses of the old ones.</summary>
    public const char Trench = 't', Bunker = 'u', Wall = 'w', Fortress = 'f';
}

// Three upgrades a region, a letter each. Who calls has checked place and price, and pays.
partial class World
{
    const string NoUnits = "--------";

    internal void Upgrade_Do_Add(char _uType, int _rID, int _sID)
    {
        SetUpgrade(_rID, _sID, _uType, level: 1);
        Furnish(_uType, _rID);
    }

    internal void Upgrade_Do_Upgrade(int _rID, int _sID, int _newLvl)
    {
        var region = LandReg_Classes[_rID];
        region.Upgrades_Levels[_sID] = _newLvl;
        if (region.Upgrades_Types[_sID] == UpgradeType.Garrison) RestoreGarrison(_rID);
    }

    internal void Region_AI_Upgrade_DoSetMaxLevel(int _rID, int _uID)
    {
        int slot = Array.IndexOf(LandReg_Classes[_rID].Upgrades_Types, Rules.CH_P_M_AddUpgrades_Upgrades_Codes[_uID]);
        if (slot >= 0) Upgrade_Do_Upgrade(_rID, slot, Rules.B_MaxLevelsOf_Upgrades[_uID]);
    }

    /// <summary>Where there is room, or else in place of one that is neither a barracks nor a port.</summary>
    /// <returns>The gold that it has cost.</returns>
    internal float Regions_AI_Upgrade_Do_Add(int _rID, int _uID, float _Funds_Gold, bool _ReplaceAllowed, int payer)
    {
        var region = LandReg_Classes[_rID];
        char letter = Rules.CH_P_M_AddUpgrades_Upgrades_Codes[_uID];
        float price = Rules.B_Price_Upgrades_Gold[_uID];
        if (Array.IndexOf(region.Upgrades_Types, letter) >= 0 || price > _Funds_Gold) return 0;
        int slot = Array.IndexOf(region.Upgrades_Types, '-');
        if (slot < 0)
        {
            slot = Array.FindIndex(region.Upgrades_Types, other => other is not (UpgradeType.Barracks or UpgradeType.Port));
            if (!_ReplaceAllowed || slot < 0) return 0;
            Upgrade_Do_Remove(region.Upgrades_Types[slot], _rID, slot);
        }
        Upgrade_Do_Add(letter, _rID, slot);
        Charge(payer, new(price));
        return price;
    }

    internal void Upgrade_Do_Remove(char _uType, int _rID, int _sID)
    {
        SetUpgrade(_rID, _sID, '-', level: 0);
        Clear(_uType, _rID);
    }

    internal void Upgrade_Do_Replace(char _uType_previous, char _uType_new, int _rID, int _sID)
    {
        SetUpgrade(_rID, _sID, _uType_new, LandReg_Classes[_rID].Upgrades_Levels[_sID]);
        Furnish(_uType_new, _rID);
        Clear(_uType_previous, _rID);
    }

    internal void Upgrades_Do_Remove_All(int _rID)
    {
        for (int slot = 0; slot < Scene_NumberOf_Buildings_and_Upgrades_UUI; slot++) SetUpgrade(_rID, slot, '-', level: 0);
        foreach (char upgrade in (char[])[UpgradeType.Aviation, UpgradeType.Garrison, UpgradeType.Missiles]) Clear(upgrade, _rID);
    }

    /// <param name="_OnlyOneRegion_ID">-1: every region.</param>
    internal void Regions_Do_Find_And_Remove_Upgrade(int _OnlyOneRegion_ID, char _uType) => Find(_OnlyOneRegion_ID, _uType, (r, slot) => Upgrade_Do_Remove(_uType, r, slot));

    internal void Regions_Do_Find_And_Replace_Upgrade(int _OnlyOneRegion_ID, char _uType_previous, char _uType_new) =>
        Find(_OnlyOneRegion_ID, _uType_previous, (r, slot) => Upgrade_Do_Replace(_uType_previous, _uType_new, r, slot));

    internal void Regions_Do_Find_And_Replace_Missiles(int _OnlyOneRegion_ID, char _whatFrom, char _whatTo)
    {
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
            if (_OnlyOneRegion_ID < 0 || r == _OnlyOneRegion_ID) LandReg_Missiles[r] = LandReg_Missiles[r].Replace(_whatFrom, _whatTo);
    }

    /// <param name="_uLvl">-1: any level.</param>
    internal bool Region_Do_Check_If_Has_Upgrade_Of_Level(int _rID, char _uType, int _uLvl)
    {
        int level = Region_Do_Check_Level_Of_Certain_Upgrade(_rID, _uType);
        return _uLvl == -1 ? level > 0 : level == _uLvl;
    }

    /// <summary>0: it hasn't got it.</summary>
    public int Region_Do_Check_Level_Of_Certain_Upgrade(int _rID, char _uType)
    {
        int slot = Array.IndexOf(LandReg_Classes[_rID].Upgrades_Types, _uType);
        return slot < 0 ? 0 : LandReg_Classes[_rID].Upgrades_Levels[slot];
    }

    /// <summary>A letter and a digit a slot, as in a saved game. What belongs to them is stored beside them.</summary>
    internal void Upgrades_Do_Load_Data(int _rID, string _types, string _levels)
    {
        for (int slot = 0; slot < Scene_NumberOf_Buildings_and_Upgrades_UUI; slot++) SetUpgrade(_rID, slot, _types[slot], _levels[slot] - '0');
    }

    void Find(int onlyRegion, char upgrade, Action<int, int> change)
    {
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
            if ((onlyRegion < 0 || r == onlyRegion) && Array.IndexOf(LandReg_Classes[r].Upgrades_Types, upgrade) is >= 0 and var slot) change(r, slot);
    }

    /// <summary>Where an upgrade stands among those on offer; -1: it doesn't.</summary>
    public int Upgrade_Do_Return_ID_From_Type(char _uType) => _uType == '-' ? -1 : Rules.CH_P_M_AddUpgrades_Upgrades_Codes.IndexOf(_uType);

    /// <summary>In the order in which they are on offer, the empty places last.</summary>
    public void UUI_US_Do_RefreshOrder(int _rID)
    {
        var region = LandReg_Classes[_rID];
        var ordered = region.Upgrades_Types.Zip(region.Upgrades_Levels).Where(upgrade => Upgrade_Do_Return_ID_From_Type(upgrade.First) >= 0)
            .OrderBy(upgrade => Upgrade_Do_Return_ID_From_Type(upgrade.First)).ToArray();
        for (int slot = 0; slot < Scene_NumberOf_Buildings_and_Upgrades_UUI; slot++)
        {
            var (letter, level) = slot < ordered.Length ? ordered[slot] : ('-', 0);
            SetUpgrade(_rID, slot, letter, level);
        }
    }

    internal void SetUpgrade(int r, int slot, char upgrade, int level)
    {
        var region = LandReg_Classes[r];
        (region.Upgrades_Types[slot], region.Upgrades_Levels[slot]) = (upgrade, level);
        region.UpgradeCount = region.Upgrades_Types.Count(letter => letter != '-');
        region.MarkUpgrades();
    }

    /// <summary>A new garrison comes with its troops, everything else empty.</summary>
    void Furnish(char upgrade, int r)
    {
        if (upgrade == UpgradeType.Garrison) RestoreGarrison(r);
        else Clear(upgrade, r);
    }

    /// <summary>What needs the upgrade goes with it.</summary>
    void Clear(char upgrade, int r)
    {
        if (upgrade == UpgradeType.Garrison) Array.Fill(LandReg_Classes[r].Garrison_Types, -1);
        if (upgrade == UpgradeType.Aviation) (LandReg_Planes[r], LandReg_Planes_MovePoints[r]) = (NoUnits, 0);
        if (upgrade == UpgradeType.Missiles) (LandReg_Missiles[r], LandReg_Missiles_MovePoints[r]) = (NoUnits, 0);
    }

    // By the level of the garrison.
    static readonly string[] garrisons = ["a0a0a0a1a1a1a2a2----", "a1a1a1a1a1a1a1a1b0b1", "a2a2a2a2a2b1b1c0c1c1"];

    /// <summary>Every division fresh again.</summary>
    void RestoreGarrison(int r)
    {
        int level = Region_Do_Check_Level_Of_Certain_Upgrade(r, UpgradeType.Garrison);
        if (level is < 1 or > 3) return;
        var region = LandReg_Classes[r];
        for (int slot = 0; slot < Scene_NumberOf_Divisions; slot++)
            (region.Garrison_Types[slot], region.Garrison_Rangs[slot], region.Garrison_Bars[slot]) = (TroopType(garrisons[level - 1], slot), 0, 100);
    }
}
