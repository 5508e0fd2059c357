/*
 * Keeps two pictures that belong together: a code for each place, and a table with one row of
 * pairs for each row of tiles. Write numbers the pairs of each tile from 0; the constructor adds
 * up the counts to find where each tile begins in its row, and At adds the code to that. Both
 * pictures must come from the same Write, or the codes point to wrong pairs.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// For each place of a map its own label and the one across the nearest border, in one byte:
/// a tile has no more pairs than places, so its byte counts the pairs of the tile.
/// </summary>
sealed class LabelPairs
{
    const string codesFile = "regions.png", pairsFile = "pairs.png";

    readonly Tiles codes;
    readonly int[] firstOfTile;

    // By row of tiles.
    readonly (ushort Own, ushort Across)[][] pairs;

    public LabelPairs(string folder)
    {
        codes = Tiles.Read(folder, codesFile);
        using var table = GrayPicture.Read(folder, pairsFile);
        (firstOfTile, pairs) = (new int[codes.Across * codes.Down], new (ushort, ushort)[codes.Down][]);
        Parallel.For(0, codes.Down, row =>
        {
            int count = 0;
            for (int tile = row * codes.Across; tile < (row + 1) * codes.Across; tile++)
            {
                firstOfTile[tile] = count;
                // Codes have no gaps, so the largest plus one is the number of pairs: tiles with
                // largest codes 2 and 0 begin at 0 and 3, and the next at 4.
                count += codes.Largest(tile) + 1;
            }
            // Four bytes make a pair, in the memory layout that Write copied out. Cutting at count
            // drops the padding, and Boxes relies on that for the last tile of a row.
            pairs[row] = [.. MemoryMarshal.Cast<byte, (ushort, ushort)>(table.GetPixelSpan().Slice(row * table.Width, table.Width))[..count]];
        });
    }

    public int Width => codes.Width;
    public int Height => codes.Height;

    public (ushort Own, ushort Across) At(int x, int y) => pairs[y / Tiles.Side][firstOfTile[codes.TileOf(x, y)] + codes.At(x, y)];

    /// <summary>Each label with a tile that holds some of it.</summary>
    public IEnumerable<(ushort Label, SKRectI Box)> Boxes()
    {
        for (int row = 0, tile = 0; row < pairs.Length; row++)
            for (int column = 0; column < codes.Across; column++, tile++)
            {
                var box = SKRectI.Create(column * Tiles.Side, row * Tiles.Side, Tiles.Side, Tiles.Side);
                int end = column + 1 < codes.Across ? firstOfTile[tile + 1] : pairs[row].Length;
                // A label comes once for each of its pairs, so the same tile may come several
                // times; at the right and lower edge the box can reach beyond the map.
                for (int i = firstOfTile[tile]; i < end; i++) yield return (pairs[row][i].Own, box);
            }
    }

    public static void Write(string folder, ushort[] own, ushort[] across, int width)
    {
        int height = own.Length / width;
        byte[] codes = new byte[own.Length];
        var pairs = new List<(ushort, ushort)>[Tiles.Count(height)];
        // Each row of tiles has its own list and its own part of codes, so the threads don't meet.
        Parallel.For(0, pairs.Length, row =>
        {
            var found = pairs[row] = [];
            for (int tile = 0; tile < Tiles.Count(width); tile++)
            {
                int first = found.Count, last = first;
                for (int y = row * Tiles.Side; y < Math.Min((row + 1) * Tiles.Side, height); y++)
                    for (int at = y * width + tile * Tiles.Side, end = y * width + Math.Min((tile + 1) * Tiles.Side, width); at < end; at++)
                    {
                        // The search begins at first, so pairs of earlier tiles aren't reused. If
                        // first is 12, a pair at 14 gets the code 2.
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
        });
        GrayPicture.Write(folder, codesFile, codes, width);
        int longest = pairs.Max(row => row.Count);
        // A picture needs rows of equal length, so shorter ones are filled up with empty pairs.
        foreach (var row in pairs) row.AddRange(new (ushort, ushort)[longest - row.Count]);
        GrayPicture.Write(folder, pairsFile, [.. pairs.SelectMany(row => MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(row)).ToArray())], 4 * longest);
    }
}
