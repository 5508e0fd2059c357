using System.Globalization;
using System.Runtime.InteropServices;
using Engine;
using Game;
using Rules;

namespace MapMaker;

/// <summary>Where the things of each region stand: where marks have most room, and at its largest town.</summary>
sealed class Places
{
    const int most = 150;

    // Flags on towns that are nearer to each other would cover each other, however near one looks.
    const int apart = 10;

    public MapPlace[] Land { get; }
    public MapPlace[] Sea { get; }

    /// <param name="atlas">As it has been written.</param>
    public Places(Atlas atlas, Frame frame, RegionCutter land, SeaCutter seas, int regions)
    {
        ushort[] label = MemoryMarshal.Cast<short, ushort>(land.Region).ToArray();
        float[] inland = Distances.Measure(label, Frame.Width, frame.Height, most);
        Land = Roomiest(new HomeRoom(atlas), label, inland, regions);
        Sea = [.. Inmost(seas.Owner, Distances.Measure(seas.Owner, Frame.Width / SeaCutter.Cell, frame.Height / SeaCutter.Cell, most), Frame.Width / SeaCutter.Cell, seas.Regions)
            .Select(place => new MapPlace(place.X * SeaCutter.Cell + 2, place.Y * SeaCutter.Cell + 2, place.Free * SeaCutter.Cell, 0, 0))];
        SetTowns(frame, land.Region, inland);
    }

    // Of places almost as free, the one nearest to the middle.
    static MapPlace[] Inmost(ushort[] label, float[] inland, int width, int regions)
    {
        var middle = new (double X, double Y, int Count)[regions];
        for (int i = 0; i < label.Length; i++)
            if (label[i] < regions)
            {
                ref var sum = ref middle[label[i]];
                (sum.X, sum.Y, sum.Count) = (sum.X + i % width, sum.Y + i / width, sum.Count + 1);
            }
        double[] best = Enumerable.Repeat(double.MinValue, regions).ToArray();
        var places = new MapPlace[regions];
        for (int i = 0; i < label.Length; i++)
        {
            if (label[i] >= regions) continue;
            var (x, y, count) = middle[label[i]];
            // The edge of the map is a border as well.
            float free = Math.Min(inland[i], Math.Min(Math.Min(i % width, width - 1 - i % width), Math.Min(i / width, label.Length / width - 1 - i / width)));
            double worth = free - .08 * Math.Sqrt(Shape.Square(i % width - x / count, i / width - y / count));
            if (worth <= best[label[i]]) continue;
            best[label[i]] = worth;
            places[label[i]] = new MapPlace(i % width, i / width, (int)free, i % width, i / width);
        }
        return places;
    }

    /// <summary>Where the plate of an army and its flag alone fit soonest, while one comes nearer; of places almost as good, the one nearest to the middle.</summary>
    static MapPlace[] Roomiest(HomeRoom home, ushort[] label, float[] inland, int regions)
    {
        // So far from a border or coast, where a region is as wide.
        const float least = 4;
        var texels = Enumerable.Range(0, label.Length).Where(i => label[i] < regions).ToLookup(i => label[i]);
        var places = new MapPlace[regions];
        Parallel.For(0, regions, region =>
        {
            int[] all = [.. texels[(ushort)region]];
            double middleX = all.Average(i => i % Frame.Width), middleY = all.Average(i => i / Frame.Width);
            int apart = Math.Clamp((int)Math.Sqrt(all.Length) / 25, 1, 6);
            float free = Math.Min(least, all.Max(i => inland[i]));
            var found = all.Where(i => inland[i] >= free && i % Frame.Width % apart == 0 && i / Frame.Width % apart == 0)
                .Select(i => (X: i % Frame.Width, Y: i / Frame.Width, Step: home.StepFor(region, i % Frame.Width, i / Frame.Width))).ToArray();
            int soonest = found.Min(place => place.Step);
            var (x, y, _) = found.Where(place => place.Step <= soonest + 1).MinBy(place => Shape.Square(place.X - middleX, place.Y - middleY));
            places[region] = new MapPlace(x, y, (int)inland[y * Frame.Width + x], x, y);
        });
        return places;
    }

    void SetTowns(Frame frame, short[] region, float[] inland)
    {
        var towns = new (int X, int Y)?[Land.Length];
        foreach (var (longitude, latitude, _) in Capitals().Concat(Towns()).OrderByDescending(town => town.Item3))
        {
            int x = (int)frame.X(longitude + 360 < frame.East ? longitude + 360 : longitude), y = (int)frame.Y(latitude);
            if (x < 8 || y < 8 || x >= Frame.Width - 8 || y >= frame.Height - 8) continue;
            // A town on a coast or border moves inland until its dot stands on its own region, never on another.
            int home = Nearest(i => region[i] >= 0);
            if (home < 0 || towns[region[home]] is not null) continue;
            float free = Around().Max(i => region[i] == region[home] ? Math.Min(inland[i], 3) : 0);
            int dot = Nearest(i => region[i] == region[home] && inland[i] >= free);
            if (Array.Exists(towns, other => other is { } town && Shape.Square(town.X - dot % Frame.Width, town.Y - dot / Frame.Width) < apart * apart)) continue;
            towns[region[home]] = (dot % Frame.Width, dot / Frame.Width);
            Land[region[home]] = Land[region[home]] with { TownX = dot % Frame.Width, TownY = dot / Frame.Width };

            IEnumerable<int> Around() => Enumerable.Range(0, 13 * 13).Select(k => (y + k / 13 - 6) * Frame.Width + x + k % 13 - 6);
            int Nearest(Func<int, bool> fits) => Around().Where(fits).DefaultIfEmpty(-1).MinBy(i => (Shape.Square(i % Frame.Width - x, i / Frame.Width - y), i));
        }
    }

    static IEnumerable<(double, double, int)> Towns() =>
        Shape.Lines("towns.txt.gz").Select(town => town.Split('|')).Select(cells => (Degrees(cells[0]), Degrees(cells[1]), int.Parse(cells[2], CultureInfo.InvariantCulture)));

    /// <summary>They stand for their region although a larger town lies in it.</summary>
    static IEnumerable<(double, double, int)> Capitals() =>
        File.ReadLines(Path.Combine(Shape.Folder, "capitals.txt")).Where(line => line[0] != '#').Select(line => line.Split('\t')).Select(cells => (Degrees(cells[1]), Degrees(cells[2]), int.MaxValue));

    static double Degrees(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
