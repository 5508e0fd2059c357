using Engine;

namespace Rules;

/// <summary>What a strike can aim at, in the order of the tables. Everything has no masks.</summary>
public enum StrikeOn { Army, Building, Upgrade, Everything }

// What missiles and planes cost, reach, hit and destroy. The numbers are in strikes.txt; only the ages 0 and 1 have any.
partial class AgeRules
{
    static readonly DataFile strikes = DataFile.Beside(typeof(AgeRules), "strikes.txt");
    static readonly string[] targetsOfStrikes = ["army", "building", "upgrade", "everything"];

    public readonly float[] B_Price_Missiles_Gold = new float[UnitKinds], B_Price_Planes_Gold = new float[UnitKinds];

    /// <summary>Steps from region to region that a strike or a move can go.</summary>
    public readonly int[] B_Distance_Missiles = new int[UnitKinds], B_Distance_Planes = new int[UnitKinds];

    /// <summary>By unit and type of strike.</summary>
    public readonly float[][] B_Price_Missiles_ForStrikeType_Gold = World.Fill(UnitKinds, () => new float[32]),
        B_Price_Planes_ForStrikeType_Gold = World.Fill(UnitKinds, () => new float[32]);

    /// <summary>By unit and target: '+' for each type of strike on offer.</summary>
    public readonly string[][] B_Strikes_Missiles_IsAvailable_For_WhatOns = World.Fill(UnitKinds, () => World.Fill(16, "")),
        B_Strikes_Planes_IsAvailable_For_WhatOns = World.Fill(UnitKinds, () => World.Fill(16, ""));

    /// <summary>By type of strike, target and the slot aimed at: the ring that each slot lies in, '-' for a slot that isn't hit. Empty: hits nothing.</summary>
    public readonly string[][][] B_Strikes_Radii = World.Fill(16, () => World.Fill(16, () => World.Fill(16, "")));

    /// <summary>By unit, type of strike and ring.</summary>
    public readonly int[][][] B_Damage_Missiles_For_Strike_Radius = World.Fill(UnitKinds, () => World.Fill(16, () => new int[16])),
        B_Damage_Planes_For_Strike_Radius = World.Fill(UnitKinds, () => World.Fill(16, () => new int[16]));

    /// <summary>How many slots of the target a strike of the type can be aimed at.</summary>
    public int StrikeAims(int type, StrikeOn target) => B_Strikes_Radii[type][(int)target].Count(mask => mask != "");

    void SetStrikeRule(DataLine line)
    {
        switch (line.Cells[0])
        {
            case "missile":
                SetUnit(line, ref CH_P_M_AddMissiles_Missiles_Codes, MissileKinds, B_Price_Missiles_Gold, B_Distance_Missiles, B_Price_Missiles_ForStrikeType_Gold);
                break;
            case "plane":
                SetUnit(line, ref CH_P_M_AddPlanes_Planes_Codes, PlaneKinds, B_Price_Planes_Gold, B_Distance_Planes, B_Price_Planes_ForStrikeType_Gold);
                break;
            case "missile offers":
                foreach (int unit in strikes.Numbers(line, 2)) line.Cells.AsSpan(3, 4).CopyTo(B_Strikes_Missiles_IsAvailable_For_WhatOns[unit]);
                break;
            case "plane offers":
                foreach (int unit in strikes.Numbers(line, 2)) line.Cells.AsSpan(3, 4).CopyTo(B_Strikes_Planes_IsAvailable_For_WhatOns[unit]);
                break;
            case "missile damage":
                SetDamage(line, B_Damage_Missiles_For_Strike_Radius[strikes.Number(line, 2)]);
                break;
            case "plane damage":
                SetDamage(line, B_Damage_Planes_For_Strike_Radius[strikes.Number(line, 2)]);
                break;
            default:
                int target = strikes.Place(line, line.Cells[0], targetsOfStrikes);
                foreach (int type in strikes.Numbers(line, 2)) strikes.Text(line, 3).Split(' ').CopyTo(B_Strikes_Radii[type][target], 0);
                break;
        }
    }

    static void SetUnit(DataLine line, ref string codes, int kinds, float[] prices, int[] distances, float[][] strikePrices)
    {
        int unit = strikes.Next(line, codes.Length / 2, kinds);
        codes += line.Cells[2];
        (prices[unit], distances[unit]) = (strikes.Number(line, 3), strikes.Number(line, 4));
        int[] types = strikes.Numbers(line, 5);
        for (int type = 0; type < types.Length; type++) strikePrices[unit][type] = types[type];
    }

    /// <summary>A cell a type of strike: "20/15/10" for the rings 0 to 2, "-" for a type that the unit hasn't got.</summary>
    static void SetDamage(DataLine line, int[][] damage)
    {
        for (int type = 0; type < line.Cells.Length - 3; type++)
            if (line.Cells[type + 3] != "-") strikes.Numbers(line, type + 3, '/').CopyTo(damage[type], 0);
    }
}
