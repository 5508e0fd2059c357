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
        region.BuildingCount = BuildingsIn(region.Buildings_Types);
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

    /// <summary>A player's investment: builds what is missing of some kinds, and improves what is plain. When a kind is too dear, the next one has its turn.</summary>
    /// <returns>The gold that it costs. Who calls pays.</returns>
    internal float Regions_Building_Do_Build(int _rID, float _Funds_Gold, string kinds)
    {
        float cost = 0;
        string[] codes = LandReg_Classes[_rID].Buildings_Types;
        // An improvement counts as one more building.
        int count = BuildingsIn(codes);
        for (int slot = 0; slot < codes.Length && count < codes.Length && _Funds_Gold > 0; slot++)
        {
            int building = ChooseBuilding(codes, slot, _Funds_Gold, kinds);
            if (building < 0) continue;
            Building_Do_Replace(_rID, slot, CodeOfBuilding(building));
            float price = Rules.B_Price_Buildings_Gold[building];
            (cost, _Funds_Gold, count) = (cost + price, _Funds_Gold - price, count + 1);
        }
        return cost;
    }

    static int BuildingsIn(string[] codes) => codes.Count(code => code != NoBuilding);

    /// <summary>What an investment puts into a slot: a kind that is missing, or a better building than the one there; -1 for nothing.</summary>
    int ChooseBuilding(string[] codes, int slot, float funds, string kinds)
    {
        int now = BuildingOf(codes[slot]);
        for (int kind = 0; kind < BuildingKinds.Length; kind++)
        {
            bool suits = now < 0 ? IsMissing(codes, kind) : KindOfBuilding(now) == kind;
            if (suits && kinds.Contains(BuildingKinds[kind]) && BestBuilding(kind, funds) is var best && best > now) return best;
        }
        return -1;
    }

    internal static bool IsMissing(string[] codes, int kind) => !codes.Any(code => code[0] == BuildingKinds[kind]);

    /// <summary>The improved one where the gold is there, or else the plain one; -1 when both are too dear.</summary>
    internal int BestBuilding(int kind, float funds)
    {
        for (int building = Scene_NumberOf_Buildings_ForBuild - 1; building >= 0; building--)
            if (KindOfBuilding(building) == kind && Rules.B_Price_Buildings_Gold[building] <= funds) return building;
        return -1;
    }
}
