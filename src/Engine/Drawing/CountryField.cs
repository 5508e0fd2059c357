namespace Engine;

/// <summary>How far each place is from the border of its group, measured on a quarter of the map's size: the colour of a country grows strong there.</summary>
sealed class CountryField
{
    const int shrunk = 4, farthest = 24;
    readonly float[] distance;
    readonly int width, height;

    /// <param name="groups">Of each region.</param>
    public CountryField(Atlas atlas, int[] groups)
    {
        (width, height) = (atlas.Width / shrunk, atlas.Height / shrunk);
        ushort[] groupAt = new ushort[width * height];
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                ushort region = atlas.LabelAt(x * shrunk + 2, y * shrunk + 2);
                groupAt[y * width + x] = region < Atlas.Sea ? (ushort)(groups[region] + 1000) : region;
            }
        });
        float[] exact = Distances.Measure(groupAt, width, height, farthest), soft = new float[exact.Length];
        Parallel.For(1, height - 1, y =>
        {
            for (int i = y * width + 1; i < (y + 1) * width - 1; i++)
                soft[i] = (exact[i] * 4 + (exact[i - 1] + exact[i + 1] + exact[i - width] + exact[i + width]) * 2
                    + exact[i - width - 1] + exact[i - width + 1] + exact[i + width - 1] + exact[i + width + 1]) / 16;
        });
        distance = soft;
    }

    public int RowLength => width;

    /// <summary>The distances along a row of the map, from one place to another, in texels.</summary>
    public CountryFieldRow Row(float v, int from, int to, Span<float> buffer)
    {
        float y = Math.Clamp(v / shrunk - .5f, 0, height - 1.01f), part = y - (int)y;
        var upper = distance.AsSpan((int)y * width, width);
        var lower = distance.AsSpan((int)y * width + width, width);
        for (int x = Math.Max(0, from / shrunk - 1); x < Math.Min(width, to / shrunk + 2); x++) buffer[x] = (upper[x] + (lower[x] - upper[x]) * part) * shrunk;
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
