namespace Engine;

/// <summary>
/// A number from 0 to 255 for each place of a map. Tiles that hold only one number, as on the open sea and within large regions, are all the same tile;
/// where the numbers lie near to each other, a place takes half a byte. That is a third of the room that they would take row by row.
/// </summary>
sealed class Tiles(int width, int height)
{
    const int shift = 4, mask = Side - 1, places = Side * Side;
    public const int Side = 1 << shift;

    // The smallest number stands behind the halves, which are added to it.
    const int halves = places / 2;

    static readonly byte[][] even = [.. Enumerable.Range(0, 256).Select(number => Enumerable.Repeat((byte)number, places).ToArray())];
    readonly byte[][] tiles = new byte[Count(width) * Count(height)][];

    public static Tiles Read(string folder, string file)
    {
        using var picture = GrayPicture.Read(folder, file);
        var tiles = new Tiles(picture.Width, picture.Height);
        Parallel.For(0, tiles.Down, row => tiles.Put(row, picture.GetPixelSpan()[(row * Side * tiles.Width)..]));
        return tiles;
    }

    public int Width => width;
    public int Height => height;

    /// <summary>How many tiles.</summary>
    public int Across { get; } = Count(width);
    public int Down { get; } = Count(height);

    public static int Count(int length) => (length + Side - 1) / Side;

    /// <summary>The number of the tile in which a place lies, row by row.</summary>
    public int TileOf(int x, int y) => (y >> shift) * Across + (x >> shift);

    public byte At(int x, int y) => At(tiles[TileOf(x, y)], (y & mask) << shift | x & mask);

    static byte At(byte[] tile, int place) => tile.Length == places ? tile[place] : (byte)(tile[halves] + (tile[place >> 1] >> ((place & 1) << 2) & 15));

    /// <summary>Some places of a row, each at its own place of what is found.</summary>
    public void Read(int y, int from, int to, Span<byte> found)
    {
        for (int x = from; x < to;)
        {
            byte[] tile = tiles[TileOf(x, y)];
            for (int end = Math.Min(to, (x | mask) + 1), place = (y & mask) << shift | x & mask; x < end; x++, place++) found[x] = At(tile, place);
        }
    }

    public byte Largest(int tile)
    {
        byte largest = 0;
        for (int place = 0; place < places; place++) largest = Math.Max(largest, At(tiles[tile], place));
        return largest;
    }

    /// <param name="numbers">Of the rows that this row of tiles holds.</param>
    public void Put(int row, ReadOnlySpan<byte> numbers)
    {
        Span<byte> tile = stackalloc byte[places];
        for (int column = 0; column < Across; column++)
        {
            int from = column * Side, length = Math.Min(Side, width - from);
            // What lies beyond the map is as its last tile begins.
            tile.Fill(numbers[from]);
            for (int y = 0; y < Math.Min(Side, height - row * Side); y++) numbers.Slice(from + y * width, length).CopyTo(tile[(y * Side)..]);
            tiles[row * Across + column] = Kept(tile);
        }
    }

    static byte[] Kept(ReadOnlySpan<byte> tile)
    {
        byte least = 255, most = 0;
        foreach (byte number in tile) (least, most) = (Math.Min(least, number), Math.Max(most, number));
        if (least == most) return even[least];
        if (most - least > 15) return tile.ToArray();
        byte[] packed = new byte[halves + 1];
        packed[halves] = least;
        for (int i = 0; i < halves; i++) packed[i] = (byte)(tile[2 * i] - least | tile[2 * i + 1] - least << 4);
        return packed;
    }
}
