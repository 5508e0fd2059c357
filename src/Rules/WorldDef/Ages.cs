using Engine;

namespace Rules;

/// <summary>What an age offers, and what that costs, earns and needs. The numbers are in ages.txt.</summary>
public sealed partial class AgeRules
{
    static readonly AgeRules?[] read = new AgeRules?[16];

    /// <summary>Read when it is first asked for; it never changes.</summary>
    public static AgeRules Of(int age) => read[age] ??= new(age);

    AgeRules(int age)
    {
        Apply(ages, age, SetAgeRule);
        Apply(strikes, age, SetStrikeRule);
        const string end = "----------";
        CH_P_M_AddUpgrades_Upgrades_Codes += end;
        CH_P_M_BuldBuildings_Buildings_Codes += end;
        CH_P_M_HireTroops_Troops_Codes += end;
        CH_P_M_AddMissiles_Missiles_Codes += end;
        CH_P_M_AddPlanes_Planes_Codes += end;
    }

    const int UnitKinds = 16, TroopKinds = 7, MissileKinds = 6, PlaneKinds = 4;

    /// <summary>Each further level of an upgrade costs so much more gold than the one before.</summary>
    const int morePerLevel = 200;

    static readonly DataFile ages = DataFile.Beside(typeof(AgeRules), "ages.txt");

    /// <summary>What is on offer, one character an upgrade and two any other; the place in the text is the unit's index. '-' follows the last.</summary>
    public string CH_P_M_AddUpgrades_Upgrades_Codes = "", CH_P_M_BuldBuildings_Buildings_Codes = "", CH_P_M_HireTroops_Troops_Codes = "",
        CH_P_M_AddMissiles_Missiles_Codes = "", CH_P_M_AddPlanes_Planes_Codes = "";

    public int CH_P_M_AddUpgrades_ID_Of_Barrack => CH_P_M_AddUpgrades_Upgrades_Codes.IndexOf(UpgradeType.Barracks);
    public int CH_P_M_AddUpgrades_ID_Of_Garrison => CH_P_M_AddUpgrades_Upgrades_Codes.IndexOf(UpgradeType.Garrison);
    public int CH_P_M_AddUpgrades_ID_Of_Port => CH_P_M_AddUpgrades_Upgrades_Codes.IndexOf(UpgradeType.Port);

    /// <summary>By upgrade; raising it by the level that it has.</summary>
    public readonly int[] B_MaxLevelsOf_Upgrades = new int[World.Scene_NumberOf_Upgrades_ForAdd];
    public readonly float[] B_Price_Upgrades_Gold = new float[UnitKinds];
    public readonly float[][] B_Price_Upgrades_ForUpgrade_Gold = World.Fill(UnitKinds, () => new float[16]);

    public readonly float[] B_Price_Buildings_Gold = new float[UnitKinds];
    public readonly float[] B_Profit_Buildings_Gold = new float[UnitKinds], B_Profit_Buildings_Provision = new float[UnitKinds],
        B_Profit_Buildings_Recruits = new float[UnitKinds];

    public readonly float[] B_Price_Troops_Gold = new float[UnitKinds], B_Price_Troops_Recruits = new float[UnitKinds],
        B_Price_Troops_Maintance_Gold = new float[UnitKinds], B_Price_Troops_Maintance_Provision = new float[UnitKinds];

    /// <summary>What it takes to hire them: barracks, and a step of the technology line of their kind.</summary>
    public readonly int[] B_Price_Troops_Barrack_Level = new int[UnitKinds], B_Price_Troops_Technology_SubLine = new int[UnitKinds];

    /// <summary>By technology line and its step.</summary>
    public readonly int[][] B_Price_Technologies_Turn = World.Fill(16, () => new int[4]), B_Price_Technologies_Gold = World.Fill(16, () => new int[4]);

    public float B_Price_100_Recruits_Maintance_Gold, B_Price_100_Recruits_Maintance_Provision;

    /// <summary>Of the upkeep of 100 recruits, for a smaller stock.</summary>
    internal readonly List<(int From, int To, float Part)> upkeepOfFewRecruits = [];

    /// <summary>What a governance and an ideology can change, and by how many percent each of them does.</summary>
    internal enum Balance { Buildings, Trade, Taxes, Troops, Recruits }
    internal readonly int[,] changesOfGovernance = new int[5, 5], changesOfIdeology = new int[5, 5];

    /// <summary>How many regions an army goes at once by parachute, and by rails of each level.</summary>
    public int B_Distance_Parachute;
    public int[] B_Distance_Rails = [];

    /// <summary>In percent, and in gold a region; the weakest first.</summary>
    public readonly List<(int Percent, int Gold)> Propaganda = [];

    /// <summary>A region and turn.</summary>
    public int B_Profit_Trade_Gold, B_Profit_Trade_Provision;
    public int B_Profit_Laws_Gold_I, B_Profit_Laws_Gold_II, B_Profit_Laws_Gold_III;
    public int B_Profit_Laws_Recruits_I, B_Profit_Laws_Recruits_II, B_Profit_Laws_Recruits_III;

    static void Apply(DataFile rules, int age, Action<DataLine> set)
    {
        rules.Read(line =>
        {
            if (rules.Numbers(line, 1).Contains(age)) set(line);
        });
    }

    static IEnumerable<DataLine> LinesOf(string kind, int age) => ages.Lines.Where(line => line.Cells[0] == kind && ages.Numbers(line, 1).Contains(age));

    /// <param name="kind">"upgrade", "building" or "troop".</param>
    internal static string[] CodesOf(string kind, int age) => [.. LinesOf(kind, age).Select(line => line.Cells[2])];

    /// <summary>The places of their words, in the order in which the age offers them.</summary>
    public static IEnumerable<int> WordsOfUpgrades(int age) => LinesOf("upgrade", age).Select(line => ages.Number(line, 5)).Take(World.Scene_NumberOf_Upgrades_ForAdd);

    void SetAgeRule(DataLine line)
    {
        int Number(int cell) => ages.Number(line, cell);
        int Place<T>(int cell) where T : struct, Enum => ages.Place(line, ages.Text(line, cell), Enum.GetNames<T>());
        switch (line.Cells[0])
        {
            case "upgrade":
                int upgrade = ages.Next(line, CH_P_M_AddUpgrades_Upgrades_Codes.Length, World.Scene_NumberOf_Upgrades_ForAdd);
                CH_P_M_AddUpgrades_Upgrades_Codes += line.Cells[2];
                B_MaxLevelsOf_Upgrades[upgrade] = Number(3);
                B_Price_Upgrades_Gold[upgrade] = Number(4);
                for (int level = 0; level < 6; level++) B_Price_Upgrades_ForUpgrade_Gold[upgrade][level] = Number(4) + morePerLevel * level;
                break;
            case "building":
                int building = ages.Next(line, CH_P_M_BuldBuildings_Buildings_Codes.Length / 2, World.Scene_NumberOf_Buildings_ForBuild);
                CH_P_M_BuldBuildings_Buildings_Codes += line.Cells[2];
                B_Price_Buildings_Gold[building] = Number(3);
                (B_Profit_Buildings_Gold[building], B_Profit_Buildings_Provision[building]) = (Number(4), Number(5));
                B_Profit_Buildings_Recruits[building] = Number(6);
                break;
            case "troop":
                int troop = ages.Next(line, CH_P_M_HireTroops_Troops_Codes.Length / 2, TroopKinds);
                CH_P_M_HireTroops_Troops_Codes += line.Cells[2];
                (B_Price_Troops_Barrack_Level[troop], B_Price_Troops_Technology_SubLine[troop]) = (Number(3), Number(5));
                (B_Price_Troops_Gold[troop], B_Price_Troops_Recruits[troop]) = (Number(6), Number(7));
                (B_Price_Troops_Maintance_Gold[troop], B_Price_Troops_Maintance_Provision[troop]) = (Number(8), Number(9));
                break;
            case "technology":
                (B_Price_Technologies_Turn[Number(2)][Number(3)], B_Price_Technologies_Gold[Number(2)][Number(3)]) = (Number(4), Number(5));
                break;
            case "recruits":
                (B_Price_100_Recruits_Maintance_Gold, B_Price_100_Recruits_Maintance_Provision) = (Number(2), Number(3));
                break;
            case "few recruits":
                int[] stock = ages.Numbers(line, 2), part = ages.Numbers(line, 3, '/');
                upkeepOfFewRecruits.Add((stock[0], stock[^1], part[0] / (float)part[1]));
                break;
            case "governance":
                changesOfGovernance[Place<GovernanceType>(2), Place<Balance>(3)] = Number(4);
                break;
            case "ideology":
                changesOfIdeology[Place<IdeologyType>(2), Place<Balance>(3)] = Number(4);
                break;
            case "parachute":
                B_Distance_Parachute = Number(2);
                break;
            case "rails":
                B_Distance_Rails = [Number(2), Number(3)];
                break;
            case "propaganda":
                Propaganda.Add((Number(2), Number(3)));
                break;
            case "trade":
                (B_Profit_Trade_Gold, B_Profit_Trade_Provision) = (Number(2), Number(3));
                break;
            case "taxes":
                (B_Profit_Laws_Gold_I, B_Profit_Laws_Gold_II, B_Profit_Laws_Gold_III) = (Number(2), Number(3), Number(4));
                break;
            case "draft":
                (B_Profit_Laws_Recruits_I, B_Profit_Laws_Recruits_II, B_Profit_Laws_Recruits_III) = (Number(2), Number(3), Number(4));
                break;
            default:
                ages.Wrong(line, $"'{line.Cells[0]}' is no kind of rule");
                break;
        }
    }
}
