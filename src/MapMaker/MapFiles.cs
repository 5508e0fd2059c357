/*
 * Turns the finished regions, places and neighbours into the atlas and text files that the game
 * loads. Each method writes one of them from results that the cutters have already worked out, and
 * changes none of these.
 */
using System.Globalization;
using Engine;
using Game;
using Rules;

namespace MapMaker;

/// <summary>Writes what the game reads.</summary>
static class MapFiles
{
    /// <summary>
    /// The order of the cases matters: a region number wins over sea, sea over lake, and what is
    /// none of them is bare.
    /// </summary>
    public static void WriteRegions(string folder, RegionCutter land, SeaCutter seas) => Atlas.Write(folder, [.. land.Region.Select((region, i) =>
        region >= 0 ? (ushort)region : seas.IsSea[i] ? Atlas.Sea : land.Lake[i] ? Atlas.Lake : Atlas.Bare)], Frame.Width);

    public static void WritePlaces(string file, Places places) => File.WriteAllLines(file,
    [
        "# What stands where, in pixels of the map: the region (s for one of the sea), the place with most room and the free space around it, its town.",
        .. places.Land.Select((place, region) => $"{region}\t{place.X} {place.Y} {place.Free}\t{place.TownX} {place.TownY}"),
        .. places.Sea.Select((place, region) => $"s{region}\t{place.X} {place.Y} {place.Free}"),
    ]);

    public static void WriteNeighbours(string file, SeaCutter seas, Data_System_Region[] land)
    {
        var lines = new List<string>
        {
            "# Which regions border on each other. Land lists only the land with higher numbers; a coast stands with its sea.",
            "# land\tregion\tland",
            "# sea\tregion\tland\tsea",
        };
        for (int region = 0; region < land.Length; region++)
        {
            int[] others = [.. land[region].in_land.Where(other => other > region)];
            if (others.Length > 0) lines.Add($"land\t{region}\t{Numbers(others)}");
        }
        // A sea gets its line even without neighbours, with "-" in the empty column, while land
        // without higher neighbours is left out.
        for (int sea = 0; sea < seas.Regions; sea++) lines.Add($"sea\t{sea}\t{Numbers(seas.Neighbours[sea].Land)}\t{Numbers(seas.Neighbours[sea].Sea)}");
        File.WriteAllLines(file, lines);
    }

    /// <summary>"1 4-7 9", or "-" for none.</summary>
    static string Numbers(IEnumerable<int> numbers)
    {
        var runs = new List<(int From, int To)>();
        // Only a number one above the last lengthens a run, so the numbers should come in rising
        // order to be written briefly.
        foreach (int number in numbers)
            if (runs.Count > 0 && runs[^1].To == number - 1) runs[^1] = (runs[^1].From, number);
            else runs.Add((number, number));
        // A run of two is written out, as "8-9" would be no shorter than "8 9"; from three on it
        // becomes a range.
        return runs.Count == 0 ? "-" : string.Join(' ', runs.SelectMany(run => run.To - run.From < 2
            ? Enumerable.Range(run.From, run.To - run.From + 1).Select(number => number.ToString(CultureInfo.InvariantCulture)) : [$"{run.From}-{run.To}"]));
    }
}
