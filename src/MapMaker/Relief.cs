namespace MapMaker;

/// <summary>
/// The land in the light of a sun in the north-west. The data know a height every few texels; the valleys between are cut here,
/// down the slopes and ever finer, as water would do it.
/// </summary>
sealed class Relief
{
    /// <summary>Heights stand out so many times more than on earth.</summary>
    const float steeper = 14;

    readonly Frame frame;
    readonly int width = Frame.Width;

    /// <summary>In metres; below 0 the sea.</summary>
    public float[] Metres { get; }

    /// <summary>1 on flat land, more on slopes that face the sun.</summary>
    public float[] Light { get; }

    public Relief(Frame frame, Heights heights, bool[] land)
    {
        this.frame = frame;
        Metres = new float[width * frame.Height];
        Light = new float[Metres.Length];
        Array.Fill(Light, 1);
        float[] ground = new float[Metres.Length];
        Parallel.For(0, frame.Height, y =>
        {
            double latitude = frame.Latitude(y + .5), stretch = frame.Stretch(y + .5);
            for (int x = 0; x < width; x++)
            {
                int i = y * width + x;
                double longitude = frame.Longitude(x + .5);
                ground[i] = Wide(heights.Land, longitude, latitude, stretch) + 2.6f * heights.Lost.At(longitude, latitude) * Noise.Rough(x, y, 20, 41, 3);
                Metres[i] = land[i] ? Math.Max(ground[i], 1) : Math.Min(Wide(heights.Sea, longitude, latitude, stretch), -1);
            }
        });
        float[] carved = new float[ground.Length];
        Parallel.For(1, frame.Height - 1, y =>
        {
            float texel = Texel(y);
            for (int i = y * width + 1; i < (y + 1) * width - 1; i++) carved[i] = land[i] ? Carve(ground, i, texel) : Metres[i] / texel * .5f;
        });
        Parallel.For(2, frame.Height - 2, y =>
        {
            for (int i = y * width + 2; i < (y + 1) * width - 2; i++) Light[i] = Shine(carved, land, i);
        });
    }

    /// <summary>Near the poles of a plain map mountains would be drawn out to stripes: there those above and below count as well.</summary>
    static float Wide(Globe heights, double longitude, double latitude, double stretch)
    {
        if (stretch < 1.7) return heights.At(longitude, latitude);
        float sum = 0;
        for (int step = -3; step <= 3; step++) sum += heights.At(longitude, latitude + step * (stretch - 1) / 40);
        return sum / 7;
    }

    /// <summary>How many metres of height look as long as a texel.</summary>
    float Texel(int y) => (float)(frame.TexelSize * Math.Sqrt(Math.Cos(frame.Latitude(y) * Math.PI / 180))) / steeper;

    float Carve(float[] ground, int i, float texel)
    {
        float x = i % width, y = i / width;
        float slopeX = (ground[i + 1] - ground[i - 1]) / 2 / texel, slopeY = (ground[i + width] - ground[i - width]) / 2 / texel;
        float height = ground[i] / texel, steep = MathF.Sqrt(slopeX * slopeX + slopeY * slopeY);
        // Hills too low for the data.
        height += Noise.Rough(x, y, 22, 51, 4) * (.10f + .5f * Math.Min(steep, 1));
        float depth = .1f * Math.Min(steep, 1.2f);
        if (depth < .004f) return height;
        // No valley runs quite straight.
        (slopeX, slopeY) = (slopeX + steep * .7f * Noise.At(x, y, 17, 57), slopeY + steep * .7f * Noise.At(x, y, 17, 58));
        float size = frame.Map == 0 ? 17 : 13;
        for (int wave = 0; wave < 4; wave++, size /= 2)
        {
            var (cut, cutX, cutY) = Valley(x / size, y / size, slopeX, slopeY, 61 + wave);
            height += cut * depth * size;
            (slopeX, slopeY) = (slopeX + cutX * depth, slopeY + cutY * depth);
        }
        return height;
    }

    /// <summary>Waves that run down the slope: their height and how it changes. Where it is flat they are long, and no valley is seen.</summary>
    static (float Height, float X, float Y) Valley(float x, float y, float slopeX, float slopeY, int seed)
    {
        float length = MathF.Sqrt(slopeX * slopeX + slopeY * slopeY) + 1e-6f, often = Math.Min(1, length * 3.5f) / length * MathF.Tau;
        var (acrossX, acrossY) = (-slopeY * often, slopeX * often);
        int cellX = (int)MathF.Floor(x), cellY = (int)MathF.Floor(y);
        float height = 0, turn = 0, weights = 0;
        for (int b = -1; b <= 2; b++)
            for (int a = -1; a <= 2; a++)
            {
                uint hash = Noise.Hash(cellX + a, cellY + b, seed);
                float dx = x - cellX - a + (hash & 0xFFFF) / 131072f, dy = y - cellY - b + (hash >> 16) / 131072f, weight = MathF.Exp(-2 * (dx * dx + dy * dy));
                var (sin, cos) = MathF.SinCos(dx * acrossX + dy * acrossY);
                (height, turn, weights) = (height + cos * weight, turn - sin * weight, weights + weight);
            }
        return (height / weights, turn / weights * acrossX, turn / weights * acrossY);
    }

    float Shine(float[] carved, bool[] land, int i)
    {
        float own = carved[i];
        float At(int there) => land[there] == land[i] ? carved[there] : own;
        float x = (At(i + 1) - At(i - 1)) / 2, y = (At(i + width) - At(i - width)) / 2;
        // Steep walls are held back: else all mountains would be black and white.
        float steep = MathF.Sqrt(x * x + y * y), held = MathF.Tanh(steep * .75f) / (steep * .75f + 1e-6f);
        (x, y) = (x * held, y * held);
        float sun = (x * .5f + y * .5f + .707f) / MathF.Sqrt(x * x + y * y + 1) / .707f;
        // Valleys see less of the sky than ridges.
        float sky = own - (At(i - 2) + At(i + 2) + At(i - 2 * width) + At(i + 2 * width)) / 4;
        return Math.Clamp(.1f + .9f * sun + Math.Clamp(sky * .2f, -.2f, .2f), .4f, 1.5f);
    }
}
