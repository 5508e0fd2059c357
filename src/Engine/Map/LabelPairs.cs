namespace Engine;

/// <summary>
/// For each place of a map its own label and the one across the nearest border, in one byte:
/// a tile has no more pairs than places, so its byte counts the pairs of the tile.
/// </summary>
sealed class LabelPairs
{
    // 16 × 16 places are as many as a byte can tell apart.
    const int shift = 4, side = 1 << shift;

    readonly int width, tilesAcross;
    readonly byte[] codes;
    readonly int[] firstOfTile;

    // By row of tiles.
    readonly (ushort Own, ushort Across)[][] pairs;

    public LabelPairs(ushort[] own, ushort[] across, int width, int height)
    {
        (this.width, tilesAcross) = (width, (width + side - 1) / side);
        int tilesDown = (height + side - 1) / side;
        (codes, firstOfTile, pairs) = (new byte[own.Length], new int[tilesAcross * tilesDown], new (ushort, ushort)[tilesDown][]);
        Parallel.For(0, tilesDown, row =>
        {
            var found = new List<(ushort, ushort)>();
            for (int tile = 0; tile < tilesAcross; tile++)
            {
                int first = firstOfTile[row * tilesAcross + tile] = found.Count, last = first;
                for (int y = row * side; y < Math.Min((row + 1) * side, height); y++)
                    for (int at = y * width + tile * side, end = y * width + Math.Min((tile + 1) * side, width); at < end; at++)
                    {
                        var pair = (own[at], across[at]);
                        // Mostly it is that of the place before.
                        if (found.Count == first || found[last] != pair) last = found.IndexOf(pair, first);
                        if (last < 0)
                        {
                            last = found.Count;
                            found.Add(pair);
                        }
                        codes[at] = (byte)(last - first);
                    }
            }
            pairs[row] = [.. found];
        });
    }

    public (ushort Own, ushort Across) At(int x, int y) => pairs[y >> shift][firstOfTile[(y >> shift) * tilesAcross + (x >> shift)] + codes[y * width + x]];
}
