using Engine;

namespace Rules;

// One entry a land region or a sea region in each list.
partial class World
{
    public readonly Region[] LandReg_Classes = Fill(Maps[map].Land, () => new Region()), SeaReg_Classes = Fill(Maps[map].Sea, () => new Region());

    /// <summary>On land and at sea.</summary>
    internal Region[] AllRegions => field ??= [.. LandReg_Classes, .. SeaReg_Classes];

    /// <summary>Owners that are no country: of neutral or ruined land, and of land outside the game, which nobody can enter.</summary>
    public const int NoCountry = -1, NotPlayable = -2;

    /// <summary>Land regions of each map zone that are not in ruins.</summary>
    public readonly int[] Map_MapZones_MaxRegions_Playable = new int[128];

    public readonly int[] LandReg_Owner_Currenting = new int[Maps[map].Land], LandReg_Owner_First = new int[Maps[map].Land];

    /// <summary>Kept in saved games, but no rule writes or reads them.</summary>
    public readonly int[] LandReg_Owner_LastChange = new int[Maps[map].Land], LandReg_OccupiedTurn_ID = new int[Maps[map].Land];

    /// <summary>NoCountry: not occupied. Who controls the region is its occupant, or else its owner.</summary>
    public readonly int[] LandReg_Occupant_Current = new int[Maps[map].Land], LandReg_Controller_ID = new int[Maps[map].Land];

    public readonly float[] LandReg_Population = new float[Maps[map].Land], LandReg_Stability = new float[Maps[map].Land],
        LandReg_WarSupport = new float[Maps[map].Land];

    /// <summary>Two characters a slot, "--" for an empty one.</summary>
    public readonly string[] LandReg_Missiles = Fill(Maps[map].Land, "--------"), LandReg_Planes = Fill(Maps[map].Land, "--------");
    public readonly int[] LandReg_Missiles_MovePoints = new int[Maps[map].Land], LandReg_Planes_MovePoints = new int[Maps[map].Land];
}
