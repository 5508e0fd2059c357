using Engine;

namespace Game;

// Which regions border on each other. The map maker has measured the land; the coasts and the seas stand in a list of their own.
partial class GamePlayScr
{
    void SetNeighbors()
    {
        string folder = Path.Combine(Art.Folder(), "maps", $"map{Game_MapForSet_ID}");
        int land = 0, sea = 0;
        foreach (string line in File.ReadLines(Path.Combine(folder, "land-neighbours.txt"))) LandReg_Neighbors[land++].in_land = Ids(line);
        var coasts = new List<int>[Scene_NumberOf_Regions_Land];
        foreach (string line in File.ReadLines(Path.Combine(folder, "sea-neighbours.txt")))
        {
            // "l251 252 s1 ": the land on its coast, the seas beside it.
            string[] parts = line.Split('s');
            (SeaReg_Neighbors[sea].in_land, SeaReg_Neighbors[sea].in_sea) = (Ids(parts[0].TrimStart('l')), Ids(parts[1]));
            foreach (int region in SeaReg_Neighbors[sea].in_land) (coasts[region] ??= []).Add(sea);
            sea++;
        }
        for (int r = 0; r < coasts.Length; r++) LandReg_Neighbors[r].in_sea = [.. coasts[r] ?? []];
    }

    static int[] Ids(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];
}
