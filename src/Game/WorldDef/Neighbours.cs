using Engine;

namespace Game;

// Which regions border on each other: neighbours-map0.txt and so on.
partial class GamePlayScr
{
    void SetNeighbours()
    {
        foreach (var neighbours in LandReg_Neighbors.Concat(SeaReg_Neighbors))
            (neighbours.n_land, neighbours.n_sea) = (new bool[Scene_NumberOf_Regions_Land], new bool[Scene_NumberOf_Regions_Sea]);
        Read($"neighbours-map{Game_MapForSet_ID}.txt", SetNeighbours);
        foreach (var neighbours in LandReg_Neighbors.Concat(SeaReg_Neighbors))
            (neighbours.in_land, neighbours.in_sea) = (Marked(neighbours.n_land), Marked(neighbours.n_sea));

        static int[] Marked(bool[] regions) => [.. Enumerable.Range(0, regions.Length).Where(region => regions[region])];
    }

    void SetNeighbours(DataFile file, DataLine line)
    {
        int region = file.Number(line, 1);
        if (line.Cells[0] == "land")
            foreach (int other in file.Numbers(line, 2)) LandReg_Neighbors[region].n_land[other] = LandReg_Neighbors[other].n_land[region] = true;
        else
        {
            foreach (int coast in file.Numbers(line, 2)) SeaReg_Neighbors[region].n_land[coast] = LandReg_Neighbors[coast].n_sea[region] = true;
            // Some seas are left one way only.
            foreach (int sea in file.Numbers(line, 3)) SeaReg_Neighbors[region].n_sea[sea] = true;
        }
    }
}
