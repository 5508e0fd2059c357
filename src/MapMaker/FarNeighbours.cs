namespace MapMaker;

/// <summary>Land regions that are neighbours across the water, each pair both ways.</summary>
static class FarNeighbours
{
    public static HashSet<(int, int)> Read(string folder)
    {
        var file = RegionTable.Open(folder, "seas.txt");
        return [.. file.Lines.Where(line => line.Cells[0] == "crossing").Select(line => file.Numbers(line, 1)).SelectMany(pair => ((int, int)[])[(pair[0], pair[1]), (pair[1], pair[0])])];
    }
}
