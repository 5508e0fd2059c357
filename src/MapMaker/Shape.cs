/*
 * Reads packed outlines from compressed text and answers questions about them in degrees or in
 * texels of a map. All makes one Shape of each line, and the constructor decodes the rings before
 * it measures area and middle from them. Fill turns the rings into rows of texels for a given
 * frame, and Distance tells how far a point lies from the outline. Both count crossings of the
 * edges, so a hole needs no mark of its own.
 */
using System.Globalization;
using System.IO.Compression;

namespace MapMaker;

/// <summary>An outline of the packed data: what is said of it, and its rings in degrees. A ring inside another is a hole.</summary>
sealed class Shape
{
    /// <summary>
    /// The packed numbers are whole parts of a degree: 100 stands for half a degree.
    /// </summary>
    const double step = 200;

    public string[] Words { get; }
    public (double X, double Y)[][] Rings { get; }
    public double Area { get; }
    public (double X, double Y) Middle { get; }

    public static string Folder { get; } = Path.Combine(Path.GetDirectoryName(Engine.Art.Folder()) ?? "", "src", "MapMaker", "Sources");

    public static IEnumerable<string> Lines(string name)
    {
        // The file is opened when the first line is asked for and closed when the enumeration
        // ends.
        using var reader = new StreamReader(new GZipStream(File.OpenRead(Path.Combine(Folder, name)), CompressionMode.Decompress));
        while (reader.ReadLine() is { } line)
            if (line != "") yield return line;
    }

    public static Shape[] All(string name) => [.. Lines(name).Select(line => new Shape(line))];

    // "word|word|x,y dx,dy dx,dy ; x,y ...": steps from point to point.
    Shape(string line)
    {
        string[] cells = line.Split('|');
        Words = cells[..^1];
        Rings = [.. cells[^1].Split(" ; ").Select(Ring)];
        (Area, Middle) = Measure();
    }

    static (double, double)[] Ring(string text)
    {
        // The sums stay whole numbers, so no rounding error builds up along a ring: "2000,1000
        // 10,-5" gives (10, 5) and (10.05, 4.975).
        int x = 0, y = 0;
        return [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(point =>
        {
            int comma = point.IndexOf(',');
            x += int.Parse(point.AsSpan(0, comma), CultureInfo.InvariantCulture);
            y += int.Parse(point.AsSpan(comma + 1), CultureInfo.InvariantCulture);
            return (x / step, y / step);
        })];
    }

    (double, (double, double)) Measure()
    {
        // The sum over the edges gives twice the area, with a sign for the direction of the ring.
        // Holes are therefore taken off only if they run against the outer ring.
        double area = 0, x = 0, y = 0;
        foreach (var ring in Rings)
            for (int i = 0; i < ring.Length; i++)
            {
                var (a, b) = (ring[i], ring[(i + 1) % ring.Length]);
                double part = a.X * b.Y - b.X * a.Y;
                (area, x, y) = (area + part, x + (a.X + b.X) * part, y + (a.Y + b.Y) * part);
            }
        // As area is still doubled, the usual divisor of six times the area is 3 * area here, and
        // its sign cancels out. A unit square sums up to area 2 and x 3, which gives a middle of
        // .5. An outline without area takes its first point, as the division would fail.
        return Math.Abs(area) < 1e-9 ? (0, Rings[0][0]) : (Math.Abs(area / 2), (x / (3 * area), y / (3 * area)));
    }

    /// <summary>Hands out each stretch of a row whose middles lie inside: y, from x, up to x.</summary>
    public void Fill(Frame frame, Action<int, int, int> stretch)
    {
        // A map may reach beyond the line where longitudes start anew.
        foreach (double turn in (double[])[0, 360]) Fill(frame, turn, stretch);
    }

    void Fill(Frame frame, double turn, Action<int, int, int> stretch)
    {
        var rings = Rings.Select(ring => Array.ConvertAll(ring, point => (X: frame.X(point.X + turn), Y: frame.Y(point.Y)))).ToArray();
        if (rings.Max(ring => ring.Max(point => point.X)) < 0 || rings.Min(ring => ring.Min(point => point.X)) > Frame.Width) return;
        int top = Math.Max(0, (int)Math.Floor(rings.Min(ring => ring.Min(point => point.Y)))), bottom = Math.Min(frame.Height, (int)Math.Ceiling(rings.Max(ring => ring.Max(point => point.Y))));
        if (bottom <= top) return;
        var crossings = new List<double>[bottom - top];
        foreach (var ring in rings)
            for (int i = 0; i < ring.Length; i++)
            {
                var (a, b) = (ring[i], ring[(i + 1) % ring.Length]);
                if (a.Y > b.Y) (a, b) = (b, a);
                // A row counts if its middle lies from a.Y up to, but not at, b.Y: an edge from
                // 2.5 to 4.5 crosses rows 2 and 3. So a corner between two edges isn't counted
                // twice, and level edges add nothing and never divide by zero.
                for (int y = Math.Max(top, (int)Math.Ceiling(a.Y - .5)); y < bottom && y + .5 < b.Y; y++)
                    (crossings[y - top] ??= []).Add(a.X + (y + .5 - a.Y) / (b.Y - a.Y) * (b.X - a.X));
            }
        for (int y = top; y < bottom; y++)
        {
            if (crossings[y - top] is not { } row) continue;
            row.Sort();
            // Sorted crossings lead in and out by turns, so the gap between two pairs is a hole or
            // open ground.
            for (int i = 0; i + 1 < row.Count; i += 2)
            {
                // The same rule of middles holds along the row: from 3.2 to 6.5 are texels 3, 4
                // and 5. Outlines that share an edge neither overlap there nor leave a gap.
                int from = Math.Max(0, (int)Math.Ceiling(row[i] - .5)), to = Math.Min(Frame.Width, (int)Math.Ceiling(row[i + 1] - .5));
                if (from < to) stretch(y, from, to);
            }
        }
    }

    /// <summary>From a point to the nearest edge, in degrees; 0 inside.</summary>
    public double Distance(double x, double y)
    {
        double nearest = double.MaxValue;
        bool isInside = false;
        foreach (var ring in Rings)
            for (int i = 0; i < ring.Length; i++)
            {
                var (a, b) = (ring[i], ring[(i + 1) % ring.Length]);
                // Each edge crossed on the way to greater x flips the answer. The first test lets
                // through only edges with ends on both sides of y, so the division is never by
                // zero.
                if (a.Y > y != b.Y > y && x < a.X + (y - a.Y) / (b.Y - a.Y) * (b.X - a.X)) isInside = !isInside;
                // The nearest point of the edge, held between its ends; an edge of no length
                // counts as its first point.
                double dx = b.X - a.X, dy = b.Y - a.Y, length = dx * dx + dy * dy, along = length == 0 ? 0 : Math.Clamp(((x - a.X) * dx + (y - a.Y) * dy) / length, 0, 1);
                nearest = Math.Min(nearest, Square(a.X + along * dx - x, a.Y + along * dy - y));
            }
        return isInside ? 0 : Math.Sqrt(nearest);
    }

    public static double Square(double x, double y) => x * x + y * y;
}
