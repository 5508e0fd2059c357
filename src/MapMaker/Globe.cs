namespace MapMaker;

/// <summary>Numbers that cover the whole earth in even steps of longitude and latitude.</summary>
/// <param name="top">Latitude of the first row; the rows go on by a step towards the other pole.</param>
sealed class Globe(float[] values, int width, double west, double top, double step)
{
    readonly int height = values.Length / width;

    /// <summary>Smooth between the values, which it rounds off a little.</summary>
    public float At(double longitude, double latitude)
    {
        double x = ((longitude - west) % 360 + 360) % 360 * width / 360, y = Math.Clamp((latitude - top) / step, 2, height - 3);
        int i = (int)x, j = (int)y;
        Span<float> across = stackalloc float[4], down = stackalloc float[4];
        Weigh((float)(x - i), across);
        Weigh((float)(y - j), down);
        float sum = 0;
        for (int b = 0; b < 4; b++)
        {
            int row = (j + b - 1) * width;
            float line = 0;
            for (int a = 0; a < 4; a++) line += values[row + (i + a - 1 + width) % width] * across[a];
            sum += line * down[b];
        }
        return sum;
    }

    static void Weigh(float part, Span<float> weights)
    {
        float rest = 1 - part;
        weights[0] = rest * rest * rest / 6;
        weights[1] = (3 * part * part * part - 6 * part * part + 4) / 6;
        weights[2] = (3 * rest * rest * rest - 6 * rest * rest + 4) / 6;
        weights[3] = part * part * part / 6;
    }

    /// <summary>Where nothing is known, the values around spread, so many steps far.</summary>
    public static void Spread(float[] values, bool[] known, int width, int steps)
    {
        for (int step = 0; step < steps; step++)
        {
            var (before, had) = ((float[])values.Clone(), (bool[])known.Clone());
            Parallel.For(1, values.Length / width - 1, y =>
            {
                for (int i = y * width + 1; i < (y + 1) * width - 1; i++)
                {
                    if (had[i]) continue;
                    float sum = 0;
                    int count = 0;
                    for (int k = 0; k < 9; k++)
                        if (i + (k / 3 - 1) * width + k % 3 - 1 is var there && had[there]) (sum, count) = (sum + before[there], count + 1);
                    if (count > 0) (values[i], known[i]) = (sum / count, true);
                }
            });
        }
    }
}
