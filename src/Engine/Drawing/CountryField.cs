using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>How far each place is from the border of its group, measured on a quarter of the map's size: the colour of a country grows strong there.</summary>
sealed class CountryField
{
    const int shrunk = 4, farthest = 24, steps = 10;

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
        var workshop = workshops.GetValue(atlas, _ => new Workshop(width, height));
        lock (workshop) Measure(atlas, groups, workshop);
    }

    sealed class Workshop(int width, int height)
    {
        public readonly Distances Distances = new(width, height, farthest);
        public readonly ushort[] GroupAt = new ushort[width * height];

        // In hundredths.
        public readonly ushort[] Exact = new ushort[width * height];
    }

    void Measure(Atlas atlas, int[] groups, Workshop workshop)
    {
        var (groupAt, exact) = (workshop.GroupAt, workshop.Exact);
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                ushort region = atlas.LabelAt(x * shrunk + 2, y * shrunk + 2);
                groupAt[y * width + x] = region < Atlas.Sea ? (ushort)(groups[region] + 1000) : region;
            }
        });
        workshop.Distances.Measure(groupAt, (place, far, _) => exact[place] = (ushort)(far * 100));
        Parallel.For(0, height, y =>
        {
            byte[] soft = distance[y] = new byte[width];
            if (y == 0 || y == height - 1) return;
            for (int x = 1, i = y * width + 1; x < width - 1; x++, i++)
                soft[x] = (byte)((exact[i] * 4 + (exact[i - 1] + exact[i + 1] + exact[i - width] + exact[i + width]) * 2
                    + exact[i - width - 1] + exact[i - width + 1] + exact[i + width - 1] + exact[i + width + 1]) * steps / 1600);
        });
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
