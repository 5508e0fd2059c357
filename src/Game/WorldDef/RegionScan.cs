namespace Game;

/// <summary>Finds out which land regions border on each other in the picture of a map.</summary>
public static class RegionScan
{
    /// <summary>
    /// How often each two regions lie two texels apart, straight or across: water or foreign land one texel wide doesn't part them.
    /// Numbers from the number of regions upwards are no land.
    /// </summary>
    public static int[,] Touches(ReadOnlySpan<ushort> region, int width, int regions)
    {
        int[,] touches = new int[regions, regions];
        for (int y = 0; y < region.Length / width; y++)
            for (int x = 0; x < width; x++)
            {
                int i = y * width + x, own = region[i];
                if (own >= regions) continue;
                if (x + 2 < width) Touch(own, region[i + 2]);
                if (i + 2 * width >= region.Length) continue;
                Touch(own, region[i + 2 * width]);
                if (x >= 2) Touch(own, region[i + 2 * width - 2]);
                if (x + 2 < width) Touch(own, region[i + 2 * width + 2]);
            }
        return touches;

        void Touch(int own, int there)
        {
            if (there == own || there >= regions) return;
            touches[own, there]++;
            touches[there, own]++;
        }
    }
}
