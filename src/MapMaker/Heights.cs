using System.IO.Compression;
using System.Runtime.InteropServices;

namespace MapMaker;

/// <summary>How high the land is and how deep the sea, in metres.</summary>
sealed class Heights
{
    const int width = 4320, height = 2161;

    /// <summary>The land as if it went on below the water, so that coasts don't fall off.</summary>
    public Globe Land { get; }
    public Globe Sea { get; }

    /// <summary>How high the hills were that had to be smoothed away.</summary>
    public Globe Lost { get; }

    public Heights()
    {
        float[] read = Read();
        var (all, lost) = Smooth(WithoutSeams(read), Terraces(read));
        float[] land = (float[])all.Clone(), sea = (float[])all.Clone();
        bool[] isLand = Array.ConvertAll(all, metres => metres > 0), isSea = Array.ConvertAll(all, metres => metres < 0);
        Globe.Spread(land, isLand, width, 6);
        Globe.Spread(sea, isSea, width, 6);
        for (int i = 0; i < all.Length; i++) (land[i], sea[i]) = (Math.Max(land[i], 0), Math.Min(sea[i], 0));
        (Land, Sea, Lost) = (New(land), New(sea), New(lost));

        static Globe New(float[] values) => new(values, width, 0, -90, 1 / 12.0);
    }

    static float[] Read()
    {
        using var stream = new GZipStream(File.OpenRead(Path.Combine(Shape.Folder, "heights.bin.gz")), CompressionMode.Decompress);
        short[] steps = new short[width * height];
        stream.ReadExactly(MemoryMarshal.AsBytes(steps.AsSpan()));
        float[] metres = new float[steps.Length];
        for (int y = 0; y < height; y++)
            for (int x = 0, sum = 0; x < width; x++) metres[y * width + x] = 20 * (sum += steps[y * width + x]);
        return metres;
    }

    // The middle one of nine: takes away the seams between the sheets that the data were put together from.
    static float[] WithoutSeams(float[] metres)
    {
        float[] smooth = (float[])metres.Clone();
        Parallel.For(1, height - 1, y =>
        {
            Span<float> nine = stackalloc float[9];
            for (int x = 1; x < width - 1; x++)
            {
                for (int k = 0; k < 9; k++) nine[k] = metres[(y + k / 3 - 1) * width + x + k % 3 - 1];
                nine.Sort();
                smooth[y * width + x] = nine[4] * .7f + (nine[3] + nine[5]) * .15f;
            }
        });
        return smooth;
    }

    /// <summary>
    /// Plains are told in steps of 20 m, and their sheets don't quite fit; parts of Asia were taken from coarse maps and lie in terraces:
    /// there only the wide forms count.
    /// Among mountains, what drawing between the values rounds off is put on before.
    /// </summary>
    static (float[] Smooth, float[] Lost) Smooth(float[] metres, float[] terraces)
    {
        float[] wide = Blur(Blur(metres, 3), 3), rough = Blur(Array.ConvertAll(Difference(metres, wide), MathF.Abs), 2), sharp = Difference(metres, Blur(metres, 1));
        float[] smooth = (float[])metres.Clone(), lost = new float[metres.Length];
        for (int i = 0; i < smooth.Length; i++)
        {
            if (metres[i] <= 0) continue;
            float trust = Math.Clamp((.42f - terraces[i]) / .2f, 0, 1);
            lost[i] = Math.Max(0, rough[i] - 25) * (1 - trust);
            smooth[i] = Math.Max(1, wide[i] + (metres[i] + sharp[i] * .9f - wide[i]) * Math.Clamp((rough[i] - 12) / 50, 0, 1) * trust);
        }
        return (smooth, Blur(lost, 4));
    }

    /// <summary>How many of the heights around are just that of a neighbour: few on real slopes.</summary>
    static float[] Terraces(float[] metres)
    {
        float[] same = new float[metres.Length];
        for (int i = width; i < same.Length; i++) same[i] = metres[i] == metres[i - 1] || metres[i] == metres[i - width] ? 1 : 0;
        return Blur(Blur(same, 3), 2);
    }

    static float[] Difference(float[] one, float[] other) => [.. one.Zip(other, (a, b) => a - b)];

    /// <summary>The mean of the values up to so many steps around.</summary>
    static float[] Blur(float[] values, int far)
    {
        float[] rows = new float[values.Length], all = (float[])values.Clone();
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
                for (int step = -far; step <= far; step++) rows[y * width + x] += values[y * width + (x + step + width) % width] / (2 * far + 1);
        });
        Parallel.For(far, height - far, y =>
        {
            for (int x = 0; x < width; x++)
            {
                float sum = 0;
                for (int step = -far; step <= far; step++) sum += rows[(y + step) * width + x];
                all[y * width + x] = sum / (2 * far + 1);
            }
        });
        return all;
    }
}
