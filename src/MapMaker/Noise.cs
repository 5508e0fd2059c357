namespace MapMaker;

/// <summary>Smooth chance: the same at the same place, in every run.</summary>
static class Noise
{
    public static uint Hash(int x, int y, int seed)
    {
        uint hash = (uint)(x * 374761393 + y * 668265263 + seed * 1442695041);
        hash = (hash ^ hash >> 13) * 1274126177;
        hash = (hash ^ hash >> 15) * 2246822519;
        return hash ^ hash >> 16;
    }

    /// <summary>From -1 to 1.</summary>
    static float Corner(int x, int y, int seed) => Hash(x, y, seed) / 2147483648f - 1;

    /// <param name="size">Of a wave, in texels.</param>
    public static float At(float x, float y, float size, int seed)
    {
        (x, y) = (x / size, y / size);
        int i = (int)MathF.Floor(x), j = (int)MathF.Floor(y);
        (x, y) = (Ease(x - i), Ease(y - j));
        float upper = Corner(i, j, seed) * (1 - x) + Corner(i + 1, j, seed) * x, lower = Corner(i, j + 1, seed) * (1 - x) + Corner(i + 1, j + 1, seed) * x;
        return upper * (1 - y) + lower * y;

        static float Ease(float part) => part * part * part * (part * (part * 6 - 15) + 10);
    }

    /// <summary>Several waves on each other, each half as wide and nearly half as high as the one before.</summary>
    public static float Rough(float x, float y, float size, int seed, int waves = 5)
    {
        float sum = 0, height = 1;
        for (int wave = 0; wave < waves; wave++, size /= 2, height *= .55f) sum += At(x, y, size, seed + wave) * height;
        return sum;
    }
}
