using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// For each place of a map its own label and the one across the nearest border, in one byte:
/// a tile has no more pairs than places, so its byte counts the pairs of the tile.
/// </summary>
sealed class LabelPairs
{
    // 16 × 16 places are as many as a byte can tell apart.
    const int shift = 4, side = 1 << shift;
    const string codesFile = "regions.png", pairsFile = "pairs.png";

    readonly int tilesAcross;
    readonly byte[] codes;
    readonly int[] firstOfTile;

    // By row of tiles.
    readonly (ushort Own, ushort Across)[][] pairs;

    public LabelPairs(string folder)
    {
        GrayPicture places = GrayPicture.Read(folder, codesFile), table = GrayPicture.Read(folder, pairsFile);
        (codes, Width, Height, tilesAcross) = (places.Pixels, places.Width, places.Height, Tiles(places.Width));
        (firstOfTile, pairs) = (new int[tilesAcross * table.Height], new (ushort, ushort)[table.Height][]);
        Parallel.For(0, table.Height, row =>
        {
            int count = 0;
            for (int tile = 0; tile < tilesAcross; tile++)
            {
                firstOfTile[row * tilesAcross + tile] = count;
                byte last = 0;
                for (int y = row * side; y < Math.Min((row + 1) * side, Height); y++)
                    foreach (byte code in codes.AsSpan(y * Width + tile * side, Math.Min(side, Width - tile * side))) last = Math.Max(last, code);
                count += last + 1;
            }
            pairs[row] = [.. MemoryMarshal.Cast<byte, (ushort, ushort)>(table.Pixels.AsSpan(row * table.Width, table.Width))[..count]];
        });
    }

    public int Width { get; }
    public int Height { get; }

    static int Tiles(int length) => (length + side - 1) / side;

    public (ushort Own, ushort Across) At(int x, int y) => pairs[y >> shift][firstOfTile[(y >> shift) * tilesAcross + (x >> shift)] + codes[y * Width + x]];

    /// <summary>Each label with a tile that holds some of it.</summary>
    public IEnumerable<(ushort Label, SKRectI Box)> Boxes()
    {
        for (int row = 0, tile = 0; row < pairs.Length; row++)
            for (int column = 0; column < tilesAcross; column++, tile++)
            {
                var box = SKRectI.Create(column * side, row * side, side, side);
                int end = column + 1 < tilesAcross ? firstOfTile[tile + 1] : pairs[row].Length;
                for (int i = firstOfTile[tile]; i < end; i++) yield return (pairs[row][i].Own, box);
            }
    }

    public static void Write(string folder, ushort[] own, ushort[] across, int width)
    {
        int height = own.Length / width;
        byte[] codes = new byte[own.Length];
        var pairs = new List<(ushort, ushort)>[Tiles(height)];
        Parallel.For(0, pairs.Length, row =>
        {
            var found = pairs[row] = [];
            for (int tile = 0; tile < Tiles(width); tile++)
            {
                int first = found.Count, last = first;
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
        });
        new GrayPicture(codes, width).Write(folder, codesFile);
        int longest = pairs.Max(row => row.Count);
        foreach (var row in pairs) row.AddRange(new (ushort, ushort)[longest - row.Count]);
        new GrayPicture([.. pairs.SelectMany(row => MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(row)).ToArray())], 4 * longest).Write(folder, pairsFile);
    }
}
