/*
 * Finds which land regions touch, by handing the picture of regions to the rules' own neighbour
 * search together with the pairs that seas.txt joins across water.
 */
using System.Runtime.InteropServices;
using Game;
using Rules;

namespace MapMaker;

/// <summary>Which land regions are neighbours: in the picture, and across the water.</summary>
static class LandNeighbours
{
    public static (int A, int B)[] Crossings(string folder) => Pairs(folder, "crossing");
    public static (int A, int B)[] ShortBorders(string folder) => Pairs(folder, "border");

    static (int, int)[] Pairs(string folder, string kind)
    {
        var file = RegionTable.Open(folder, "seas.txt");
        return [.. file.Lines.Where(line => line.Cells[0] == kind).Select(line => file.Numbers(line, 1)).Select(pair => (pair[0], pair[1]))];
    }

    public static Data_System_Region[] Find(short[] region, int regions, (int, int)[] crossings)
    {
        var found = new NotUsedInBuildScr(regions, 0);
        // The cast only reads the same bits as unsigned: None, which is -1, becomes 65535, above
        // the region numbers.
        found.Regions_Do_Set_Neighbors(MemoryMarshal.Cast<short, ushort>(region), Frame.Width, crossings);
        return found.LandReg_Neighbors;
    }
}
