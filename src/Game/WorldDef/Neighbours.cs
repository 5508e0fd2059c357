using Engine;

namespace Game;

// Which regions border on each other: neighbours-map0.txt and so on.
partial class World
{
    /// <summary>The seas from which a fleet gets into each one. Some are left one way only.</summary>
    internal int[][] SeasBefore => field ??= [.. SeaReg_Neighbors.Select((_, s) => Enumerable.Range(0, SeaReg_Neighbors.Length).Where(y => SeaReg_Neighbors[y].n_sea[s]).ToArray())];

    /// <summary>By land region of a map those with higher numbers that border on it, for who has no world.</summary>
    public static int[][] LandBorders(int map)
    {
        int[][] borders = Fill(RegionsOf(map).Land, () => Array.Empty<int>());
        Read($"neighbours-map{map}.txt", (file, line) =>
        {
            if (line.Cells[0] == "land") borders[file.Number(line, 1)] = file.Numbers(line, 2);
        });
        return borders;
    }

    void SetNeighbours()
    {
        var neighbours = new NotUsedInBuildScr(LandReg_Neighbors, SeaReg_Neighbors);
        Read($"neighbours-map{Game_MapForSet_ID}.txt", (file, line) =>
        {
            int region = file.Number(line, 1);
            if (line.Cells[0] == "land")
                foreach (int other in file.Numbers(line, 2)) neighbours.Do_Set_FarNeighbors(region, other);
            else
            {
                foreach (int coast in file.Numbers(line, 2)) SeaReg_Neighbors[region].n_land[coast] = LandReg_Neighbors[coast].n_sea[region] = true;
                // Some seas are left one way only.
                foreach (int sea in file.Numbers(line, 3)) SeaReg_Neighbors[region].n_sea[sea] = true;
            }
        });
        neighbours.Do_Set_IntNeighbors();
    }
}
