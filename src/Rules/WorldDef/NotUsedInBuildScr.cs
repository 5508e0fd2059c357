namespace Rules;

/// <summary>
/// Prepares the neighbours of all regions. Searching the picture of a map takes long, so the map maker does it once;
/// a scene begins with what was found.
/// </summary>
public sealed class NotUsedInBuildScr(int land, int sea)
{
    public Data_System_Region[] LandReg_Neighbors { get; } = World.Fill(land, () => new Data_System_Region { n_land = new bool[land], n_sea = new bool[sea] });
    public Data_System_Region[] SeaReg_Neighbors { get; } = World.Fill(sea, () => new Data_System_Region { n_land = new bool[land], n_sea = new bool[sea] });

    /// <summary>
    /// Two land regions are neighbours where they lie two texels apart, straight or across: water or foreign land one texel wide doesn't part them.
    /// </summary>
    /// <param name="mask">The region of each texel; what is no land has a greater number than all regions.</param>
    /// <param name="far">Pairs that are neighbours across the water.</param>
    public void Regions_Do_Set_Neighbors(ReadOnlySpan<ushort> mask, int width, IEnumerable<(int A, int B)> far)
    {
        for (int i = 0; i < mask.Length; i++)
        {
            if (mask[i] >= LandReg_Neighbors.Length) continue;
            int x = i % width, below = i + 2 * width;
            if (x + 2 < width) Touch(mask[i], mask[i + 2]);
            if (below >= mask.Length) continue;
            Touch(mask[i], mask[below]);
            if (x >= 2) Touch(mask[i], mask[below - 2]);
            if (x + 2 < width) Touch(mask[i], mask[below + 2]);
        }
        foreach (var (a, b) in far) Do_Set_FarNeighbors(a, b);
        Do_Set_IntNeighbors();

        void Touch(int a, int b)
        {
            if (a != b && b < LandReg_Neighbors.Length) Do_Set_FarNeighbors(a, b);
        }
    }

    public void Do_Set_FarNeighbors(int a, int b)
    {
        LandReg_Neighbors[a].n_land[b] = LandReg_Neighbors[b].n_land[a] = true;
        LandReg_Neighbors[a]._numOf_land++;
        LandReg_Neighbors[b]._numOf_land++;
    }

    /// <summary>Lists what is marked.</summary>
    public void Do_Set_IntNeighbors()
    {
        foreach (var region in LandReg_Neighbors.Concat(SeaReg_Neighbors)) (region.in_land, region.in_sea) = (Marked(region.n_land), Marked(region.n_sea));

        static int[] Marked(bool[] regions) => [.. Enumerable.Range(0, regions.Length).Where(region => regions[region])];
    }
}
