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
        ushort[] groupAt = new ushort[width * height], labels = atlas.Labels;
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                ushort region = labels[(y * shrunk + 2) * atlas.Width + x * shrunk + 2];
                groupAt[y * width + x] = region < Atlas.Sea ? (ushort)(groups[region] + 1000) : region;
            }
        });
        float[] exact = Distances.Measure(groupAt, width, height, farthest).Distance, soft = new float[exact.Length];
        Parallel.For(1, height - 1, y =>
        {
            for (int i = y * width + 1; i < (y + 1) * width - 1; i++)
                soft[i] = (exact[i] * 4 + (exact[i - 1] + exact[i + 1] + exact[i - width] + exact[i + width]) * 2
                    + exact[i - width - 1] + exact[i - width + 1] + exact[i + width - 1] + exact[i + width + 1]) / 16;
        });
        distance = soft;
    }

    /// <summary>In texels of the map.</summary>
    public float At(float u, float v)
    {
        float x = Math.Clamp(u / shrunk - .5f, 0, width - 1.01f), y = Math.Clamp(v / shrunk - .5f, 0, height - 1.01f);
        int ix = (int)x, iy = (int)y, i = iy * width + ix;
        float fx = x - ix, fy = y - iy;
        float upper = distance[i] + (distance[i + 1] - distance[i]) * fx, lower = distance[i + width] + (distance[i + width + 1] - distance[i + width]) * fx;
        return (upper + (lower - upper) * fy) * shrunk;
    }
}
