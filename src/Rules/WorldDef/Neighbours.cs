/*
 * Marks the borders of one map's regions in yes/no tables, line by line, and lists the marks at
 * the end; the constructor of MapFacts builds its sites from those lists.
 */
using static Rules.World;

namespace Rules;

// Which regions border on each other: neighbours-map0.txt and so on.
partial class MapFacts
{
    static (Data_System_Region[] Land, Data_System_Region[] Sea) ReadNeighbours(int map)
    {
        var (land, sea) = RegionsOf(map);
        var neighbours = new NotUsedInBuildScr(land, sea);
        Read($"neighbours-map{map}.txt", (file, line) =>
        {
            int region = file.Number(line, 1);
            if (line.Cells[0] == "land")
                foreach (int other in file.Numbers(line, 2)) neighbours.Do_Set_FarNeighbors(region, other);
            else
            {
                foreach (int coast in file.Numbers(line, 2)) neighbours.SeaReg_Neighbors[region].n_land[coast] = neighbours.LandReg_Neighbors[coast].n_sea[region] = true;
                // Some seas are left one way only.
                foreach (int other in file.Numbers(line, 3)) neighbours.SeaReg_Neighbors[region].n_sea[other] = true;
            }
        });
        // Must follow the last line read: in_land and in_sea are made from the marks, and one set
        // later would be missing there.
        neighbours.Do_Set_IntNeighbors();
        return (neighbours.LandReg_Neighbors, neighbours.SeaReg_Neighbors);
    }
}
