using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// How far each place is from the border of its group, measured on a quarter of the map's size: the colour of a country grows strong there.
/// It doesn't ask what lies across, as Distances does for who makes a map, and so needs a quarter of its room.
/// </summary>
sealed class CountryField
{
    const int shrunk = 4, farthest = 24, steps = 10;

    // In steps, by the square of a distance.
    static readonly byte[] rooted = [.. Enumerable.Range(0, farthest * farthest + 1).Select(square => (byte)(MathF.Min(farthest, MathF.Sqrt(square) + .5f) * steps + .5f))];

    // While all countries play this is measured many times a second. Large arrays would pile up for minutes before they are collected:
    // what is kept are small rows, and what is only needed meanwhile is used again as long as the map is there.
    readonly byte[][] distance;
    static readonly ConditionalWeakTable<Atlas, Workshop> workshops = [];
    readonly int width, height;

    /// <param name="groups">Of each region.</param>
    public CountryField(Atlas atlas, int[] groups)
    {
        (width, height) = (atlas.Width / shrunk, atlas.Height / shrunk);
        distance = new byte[height][];
        var workshop = workshops.GetValue(atlas, _ => new Workshop(width * height));
        lock (workshop) Measure(atlas, groups, workshop);
    }

    sealed class Workshop(int places)
    {
        public readonly ushort[] Group = new ushort[places];
        public readonly byte[] Near = new byte[places];
    }

    void Measure(Atlas atlas, int[] groups, Workshop workshop)
    {
        var (group, near) = (workshop.Group, workshop.Near);
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                // The two outermost places of a map count as sea, whatever lies there.
                ushort region = atlas.LabelAt(Math.Min(x * shrunk + 2, atlas.Width - 3), y * shrunk + 2);
                group[y * width + x] = region < Atlas.Sea ? (ushort)(groups[region] + 1000) : region;
            }
        });
        // First how far up or down the next border is, then how far in any direction.
        const int columns = 64;
        Parallel.For(0, (width + columns - 1) / columns, part =>
        {
            int from = part * columns, to = Math.Min(width, from + columns);
            for (int y = 0; y < height; y++)
                for (int x = from; x < to; x++)
                    near[y * width + x] = (byte)(IsBorder(group, x, y) ? 0 : y == 0 ? farthest : Math.Min(farthest, near[(y - 1) * width + x] + 1));
            for (int y = height - 2; y >= 0; y--)
                for (int i = y * width + from; i < y * width + to; i++) near[i] = Math.Min(near[i], (byte)(near[i + width] + 1));
        });
        Parallel.For(0, height, y => Round(near.AsSpan(y * width, width)));
        Parallel.For(0, height, y =>
        {
            byte[] soft = distance[y] = new byte[width];
            int up = y == 0 ? 0 : width, down = y == height - 1 ? 0 : width;
            for (int x = 1, i = y * width + 1; x < width - 1; x++, i++)
                soft[x] = (byte)((near[i] * 4 + (near[i - 1] + near[i + 1] + near[i - up] + near[i + down]) * 2
                    + near[i - up - 1] + near[i - up + 1] + near[i + down - 1] + near[i + down + 1]) / 16);
            (soft[0], soft[^1]) = (soft[1], soft[^2]);
        });
    }

    bool IsBorder(ushort[] group, int x, int y)
    {
        int i = y * width + x;
        return x > 0 && group[i - 1] != group[i] || x < width - 1 && group[i + 1] != group[i]
            || y > 0 && group[i - width] != group[i] || y < height - 1 && group[i + width] != group[i];
    }

    /// <summary>The next border may lie above or below a place farther along the row.</summary>
    static void Round(Span<byte> row)
    {
        Span<byte> straight = stackalloc byte[row.Length];
        row.CopyTo(straight);
        for (int x = 0; x < row.Length; x++)
        {
            int square = straight[x] * straight[x];
            for (int aside = 1; aside * aside < square; aside++)
            {
                if (x >= aside) square = Math.Min(square, straight[x - aside] * straight[x - aside] + aside * aside);
                if (x + aside < row.Length) square = Math.Min(square, straight[x + aside] * straight[x + aside] + aside * aside);
            }
            row[x] = rooted[square];
        }
    }

    public int RowLength => width;

    /// <summary>The distances along a row of the map, from one place to another, in texels.</summary>
    public CountryFieldRow Row(float v, int from, int to, Span<float> buffer)
    {
        float y = Math.Clamp(v / shrunk - .5f, 0, height - 1.01f), part = y - (int)y;
        byte[] upper = distance[(int)y], lower = distance[(int)y + 1];
        for (int x = Math.Max(0, from / shrunk - 1); x < Math.Min(width, to / shrunk + 2); x++) buffer[x] = (upper[x] + (lower[x] - upper[x]) * part) * (shrunk / (float)steps);
        return new CountryFieldRow(buffer[..width]);
    }

    public readonly ref struct CountryFieldRow(Span<float> distances)
    {
        readonly Span<float> distances = distances;

        public float At(float u)
        {
            float x = Math.Clamp(u / shrunk - .5f, 0, distances.Length - 1.01f);
            int left = (int)x;
            return distances[left] + (distances[left + 1] - distances[left]) * (x - left);
        }
    }
}
