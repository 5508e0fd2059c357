/*
 * Reads the land regions from their table and settles which of them claim each subdivision. Read
 * parses the lines, using Point for the places. Claims then matches the regions with the outlines
 * in three passes whose order matters, as the second takes only what the first left free.
 */
using System.Globalization;
using Engine;

namespace MapMaker;

/// <summary>A line of regions.txt: what belongs to a land region.</summary>
sealed record PlannedRegion(int Id, string Country, (double X, double Y)[] Places, string[] Subdivisions);

/// <summary>Which regions claim each subdivision of today's earth.</summary>
static class RegionTable
{
    public static (double X, double Y) Point(string text)
    {
        // Places are split at commas, so a space may still lead: untrimmed, " 12 50" would give an
        // empty first number, which can't be parsed.
        string[] numbers = text.Trim().Split(' ');
        return (double.Parse(numbers[0], CultureInfo.InvariantCulture), double.Parse(numbers[1], CultureInfo.InvariantCulture));
    }

    public static DataFile Open(string folder, string name) => new(name, File.ReadLines(Path.Combine(folder, name)));

    public static PlannedRegion[] Read(string folder)
    {
        var file = Open(folder, "regions.txt");
        return [.. file.Lines.Select(line => new PlannedRegion(file.Number(line, 0), file.Text(line, 2), [.. file.Text(line, 3).Split(',').Select(Point)],
            file.Text(line, 4) == "-" ? [] : file.Text(line, 4).Split(", ")))];
    }

    public static int[][] Claims(PlannedRegion[] regions, Shape[] subdivisions, double east)
    {
        var claims = Array.ConvertAll(subdivisions, _ => new SortedSet<int>());
        var ofCountry = new Dictionary<string, List<int>>();
        // A subdivision can stand under two countries; Distinct keeps it from being listed twice
        // where both words are the same.
        for (int i = 0; i < subdivisions.Length; i++)
            foreach (string country in subdivisions[i].Words[..2].Distinct()) (ofCountry.TryGetValue(country, out var list) ? list : ofCountry[country] = []).Add(i);

        // Those that name what they want come first.
        foreach (var region in regions.Where(region => region.Subdivisions is [var first, ..] && first[0] != '~'))
            foreach (int i in region.Subdivisions.SelectMany(name => Named(name, region.Country))) claims[i].Add(region.Id);
        // Regions without names share what is still unclaimed in their country, each subdivision
        // going to one of them.
        foreach (var country in regions.Where(region => region.Subdivisions.Length == 0).GroupBy(region => region.Country))
            foreach (int i in ofCountry[country.Key].Where(i => claims[i].Count == 0).ToArray()) claims[i].Add(Nearest(subdivisions[i], country));
        // Regions with the same ~ list share those subdivisions, whether or not they are claimed
        // already. One that holds or is nearest to a region's first place goes to all regions at
        // home there, so none of them ends up empty; the rest go to the nearest region.
        foreach (var group in regions.Where(region => region.Subdivisions is [['~', ..], ..]).GroupBy(region => string.Join(',', region.Subdivisions)))
        {
            int[] all = [.. group.First().Subdivisions.SelectMany(name => Named(name[1..], ""))];
            var home = group.ToLookup(region => all.MinBy(i => subdivisions[i].Distance(region.Places[0].X > 180 ? region.Places[0].X - 360 : region.Places[0].X, region.Places[0].Y)));
            foreach (int i in all)
                if (home.Contains(i)) claims[i].UnionWith(home[i].Select(region => region.Id));
                else claims[i].Add(Nearest(subdivisions[i], group));
        }
        return Array.ConvertAll(claims, set => set.ToArray());

        IEnumerable<int> Named(string name, string country)
        {
            string[] parts = name.Split(':');
            if (parts.Length > 1) country = parts[0];
            return ofCountry[country].Where(i => parts[^1] == "*" || subdivisions[i].Words[2] == parts[^1]);
        }

        int Nearest(Shape shape, IEnumerable<PlannedRegion> among)
        {
            var (x, y) = shape.Middle;
            // Brings the middle to the side where the map lies: with east at 190, -175 becomes
            // 185, but -165 stays.
            if (x + 360 < east) x += 360;
            // A degree of longitude shrinks towards the poles: at latitude 60 it counts half.
            double narrow = Math.Cos(y * Math.PI / 180);
            return among.MinBy(region => region.Places.Min(place => Shape.Square((x - place.X) * narrow, y - place.Y)))!.Id;
        }
    }
}
