using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>What the land looks like, as a photograph keeps it: how light each place is, and a colour for each four. That takes 1.5 bytes a place instead of 4.</summary>
sealed class LandPicture
{
    // Read in bands: the whole picture would take four times the room of what is kept, and longer. Each fills two rows of tiles with colours.
    const int band = 4 * Tiles.Side;

    readonly Tiles light, blue, red;
    readonly int width, height;

    public LandPicture(string file)
    {
        using var codec = SKCodec.Create(file) ?? throw new FileNotFoundException($"The map picture {file} is missing.");
        (width, height) = (codec.Info.Width, codec.Info.Height);
        (light, blue, red) = (new Tiles(width, height), new Tiles(width / 2, height / 2), new Tiles(width / 2, height / 2));
        using var rows = new SKBitmap(width, band, SKColorType.Bgra8888, SKAlphaType.Opaque);
        if (codec.StartScanlineDecode(rows.Info.WithSize(width, height)) != SKCodecResult.Success) throw new InvalidDataException($"The map picture {file} is damaged.");
        byte[] lights = new byte[width * band], blues = new byte[width / 2 * (band / 2)], reds = new byte[blues.Length];
        for (int top = 0; top < height; top += band)
        {
            int count = codec.GetScanlines(rows.GetPixels(), Math.Min(band, height - top), rows.RowBytes);
            Parallel.For(0, (count + 1) / 2, pair => Take(rows, pair, lights, blues, reds));
            int first = top / Tiles.Side;
            Parallel.For(first, Math.Min(first + 4, light.Down), row => light.Put(row, lights.AsSpan((row - first) * Tiles.Side * width)));
            Parallel.For(first / 2, Math.Min(first / 2 + 2, blue.Down), row =>
            {
                int from = (row - first / 2) * Tiles.Side * (width / 2);
                blue.Put(row, blues.AsSpan(from));
                red.Put(row, reds.AsSpan(from));
            });
        }
    }

    /// <summary>Two rows, which share their colours.</summary>
    void Take(SKBitmap rows, int pair, byte[] lights, byte[] blues, byte[] reds)
    {
        ReadOnlySpan<byte> upper = Pixels(rows, 2 * pair), lower = Pixels(rows, 2 * pair + 1);
        Lighten(upper, lights.AsSpan(2 * pair * width, width));
        Lighten(lower, lights.AsSpan((2 * pair + 1) * width, width));
        for (int x = 0, at = pair * (width / 2); x < width / 2; x++, at++)
        {
            int b = Four(upper, lower, 8 * x), g = Four(upper, lower, 8 * x + 1), r = Four(upper, lower, 8 * x + 2);
            blues[at] = Difference(-.168736f * r - .331264f * g + .5f * b);
            reds[at] = Difference(.5f * r - .418688f * g - .081312f * b);
        }
    }

    static void Lighten(ReadOnlySpan<byte> row, Span<byte> lights)
    {
        for (int x = 0; x < lights.Length; x++) lights[x] = (byte)(.299f * row[4 * x + 2] + .587f * row[4 * x + 1] + .114f * row[4 * x] + .5f);
    }

    static ReadOnlySpan<byte> Pixels(SKBitmap picture, int row) => picture.GetPixelSpan().Slice(row * picture.RowBytes, 4 * picture.Width);
    static int Four(ReadOnlySpan<byte> upper, ReadOnlySpan<byte> lower, int at) => upper[at] + upper[at + 4] + lower[at] + lower[at + 4];
    static byte Difference(float ofFour) => (byte)Math.Clamp(ofFour / 4 + 128.5f, 0, 255);

    /// <summary>How many numbers a row needs.</summary>
    public int RowLength => 2 * width;

    /// <summary>What lies at the height v between two rows of the map, from one place to another.</summary>
    public LandRow Row(float v, int from, int to, Span<float> buffer)
    {
        var row = new LandRow(buffer[..width], buffer[width..(width + width / 2)], buffer[(width + width / 2)..(width / 2 * 2 + width)]);
        Between(light, v - .5f, from, to, row.Light);
        Between(blue, v / 2 - .5f, from / 2 - 1, to / 2 + 1, row.Blue);
        Between(red, v / 2 - .5f, from / 2 - 1, to / 2 + 1, row.Red);
        return row;
    }

    static void Between(Tiles tiles, float y, int from, int to, Span<float> mixed)
    {
        y = Math.Clamp(y, 0, tiles.Height - 1.01f);
        (from, to) = (Math.Max(0, from), Math.Min(tiles.Width, to + 1));
        float part = y - (int)y;
        Span<byte> upper = stackalloc byte[tiles.Width], lower = stackalloc byte[tiles.Width];
        tiles.Read((int)y, from, to, upper);
        tiles.Read((int)y + 1, from, to, lower);
        for (int x = from; x < to; x++) mixed[x] = upper[x] + (lower[x] - upper[x]) * part;
    }
}

/// <summary>A row of land, ready to be read at any place.</summary>
readonly ref struct LandRow(Span<float> light, Span<float> blue, Span<float> red)
{
    public readonly Span<float> Light = light, Blue = blue, Red = red;

    /// <summary>Red, green, blue.</summary>
    public Vector4 At(float u)
    {
        float y = Between(Light, u - .5f), b = Between(Blue, u / 2 - .5f) - 128, r = Between(Red, u / 2 - .5f) - 128;
        return new Vector4(y + 1.402f * r, y - .344136f * b - .714136f * r, y + 1.772f * b, 0);
    }

    static float Between(Span<float> row, float x)
    {
        int left = (int)x;
        return row[left] + (row[left + 1] - row[left]) * (x - left);
    }
}
