namespace Rules;

// Three buildings a region. Who calls has checked place and price, and pays.
partial class World
{
    public const string NoBuilding = "--";

    /// <summary>They earn gold, provision and recruits.</summary>
    public const string BuildingKinds = "gpr";

    /// <summary>Of each kind a plain one, and behind it an improved one.</summary>
    public const int Scene_NumberOf_Buildings_ForBuild = 6;

    /// <summary>The place of its kind in BuildingKinds.</summary>
    public static int KindOfBuilding(int building) => building / 2;

    /// <summary>Its place among those of this age; -1 for an empty one.</summary>
    public int BuildingOf(string code) => PlaceOfCode(Rules.CH_P_M_BuldBuildings_Buildings_Codes, code);

    internal string CodeOfBuilding(int building) => Rules.CH_P_M_BuldBuildings_Buildings_Codes.Substring(2 * building, 2);

    internal void Building_Do_Add(int _rID, int _sID, string _bType) => SetBuilding(_rID, _sID, _bType, 100);
    internal void Building_Do_Replace(int _rID, int _sID, string _bType) => SetBuilding(_rID, _sID, _bType, 100);
    internal void Building_Do_Remove(int _rID, int _sID) => SetBuilding(_rID, _sID, NoBuilding, LandReg_Classes[_rID].Buildings_Health[_sID]);
    internal void Building_Do_Heal(int _rID, int _sID) => LandReg_Classes[_rID].Buildings_Health[_sID] = 100;

    internal void Buildings_Do_Heal_All(int _rID) => Array.Fill(LandReg_Classes[_rID].Buildings_Health, 100);

    internal void Buildings_Do_Remove_All(int _rID)
    {
        for (int slot = 0; slot < Scene_NumberOf_Buildings_and_Upgrades_UUI; slot++) Building_Do_Remove(_rID, slot);
    }

    void SetBuilding(int r, int slot, string code, int health)
    {
        var region = LandReg_Classes[r];
        (region.Buildings_Types[slot], region.Buildings_Health[slot]) = (code, health);
        region.BuildingCount = region.Buildings_Types.Count(building => building != NoBuilding);
    }

    internal float Building_Do_Return_Price_For_Healing(int _rID, int _sID)
    {
        var region = LandReg_Classes[_rID];
        int building = BuildingOf(region.Buildings_Types[_sID]);
        return building < 0 ? 0 : Rules.B_Price_Buildings_Gold[building] * (100 - region.Buildings_Health[_sID]) / 100;
    }

    /// <summary>Three digits, as in a saved game.</summary>
    internal string Building_Do_Return_Health_In_String(int _rID, int _sID) => LandReg_Classes[_rID].Buildings_Health[_sID].ToString("000");

    /// <summary>Two characters and three digits a slot, as in a saved game.</summary>
    internal void Buildings_Do_Load_Data(int _rID, string _types, string _health)
    {
        for (int slot = 0; slot < Scene_NumberOf_Buildings_and_Upgrades_UUI; slot++)
            SetBuilding(_rID, slot, _types.Substring(2 * slot, 2), Int_Do_Get_Subject_From_RefString_neone(3, slot, _health));
    }

    /// <summary>In the order in which they are on offer, the empty places last.</summary>
    public void Buildings_Do_RefreshOrder(int _rID)
    {
        var region = LandReg_Classes[_rID];
        var ordered = region.Buildings_Types.Zip(region.Buildings_Health).Where(building => BuildingOf(building.First) >= 0).OrderBy(building => BuildingOf(building.First)).ToArray();
        for (int slot = 0; slot < Scene_NumberOf_Buildings_and_Upgrades_UUI; slot++)
        {
            var (code, health) = slot < ordered.Length ? ordered[slot] : (NoBuilding, 0);
            SetBuilding(_rID, slot, code, health);
        }
    }

    /// <summary>Builds what is missing of some kinds, improved where the gold is there.</summary>
    /// <returns>The gold that it costs. Who calls pays.</returns>
    internal float Regions_Building_Do_Build(int _rID, float _Funds_Gold, string kinds)
    {
        float cost = 0;
        string[] codes = LandReg_Classes[_rID].Buildings_Types;
        // An improvement counts as one more building.
        int count = BuildingsIn(codes);
        for (int slot = 0; slot < codes.Length && _Funds_Gold > 0; slot++)
        {
            int building = ChooseBuilding(codes, slot, count, _Funds_Gold, kinds);
            if (building < 0) continue;
            SetBuilding(_rID, slot, CodeOfBuilding(building), 100);
            float price = Rules.B_Price_Buildings_Gold[building];
            (cost, _Funds_Gold, count) = (cost + price, _Funds_Gold - price, count + 1);
        }
        return cost;
    }

    static int BuildingsIn(string[] codes) => codes.Count(code => code != NoBuilding);

    int ChooseBuilding(string[] codes, int slot, int count, float funds, string kinds)
    {
        string now = codes[slot];
        for (int kind = 0; kind < 3 && count < codes.Length; kind++)
        {
            if (!kinds.Contains(BuildingKinds[kind])) continue;
            int plain = 2 * kind, improved = plain + 1;
            bool isMissing = now == NoBuilding && !codes.Any(code => code[0] == BuildingKinds[kind]), isPlain = BuildingOf(now) == plain;
            if ((isMissing || isPlain) && funds >= Rules.B_Price_Buildings_Gold[improved]) return improved;
            if (isMissing && funds >= Rules.B_Price_Buildings_Gold[plain]) return plain;
        }
        return -1;
    }
}
