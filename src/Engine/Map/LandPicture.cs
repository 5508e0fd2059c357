using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>What the land looks like, as a photograph keeps it: how light each place is, and a colour for each four. That takes 1.5 bytes a place instead of 4.</summary>
sealed class LandPicture
{
    // Read in bands: the whole picture would take four times the room of what is kept, and longer.
    const int band = 64;

    readonly byte[] light, blue, red;
    readonly int width, height;

    public LandPicture(string file)
    {
        using var codec = SKCodec.Create(file) ?? throw new FileNotFoundException($"The map picture {file} is missing.");
        (width, height) = (codec.Info.Width, codec.Info.Height);
        (light, blue, red) = (new byte[width * height], new byte[(width / 2) * (height / 2)], new byte[(width / 2) * (height / 2)]);
        using var rows = new SKBitmap(width, band, SKColorType.Bgra8888, SKAlphaType.Opaque);
        if (codec.StartScanlineDecode(rows.Info.WithSize(width, height)) != SKCodecResult.Success) throw new InvalidDataException($"The map picture {file} is damaged.");
        for (int top = 0; top < height; top += band)
        {
            int count = codec.GetScanlines(rows.GetPixels(), Math.Min(band, height - top), rows.RowBytes);
            Parallel.For(0, (count + 1) / 2, pair => Take(rows, 2 * pair, top + 2 * pair));
        }
    }

    /// <summary>Two rows, which share their colours. The last one may be alone.</summary>
    void Take(SKBitmap rows, int from, int y)
    {
        ReadOnlySpan<byte> upper = Pixels(rows, from), lower = Pixels(rows, from + 1);
        Lighten(upper, y);
        if (y + 1 == height) return;
        Lighten(lower, y + 1);
        for (int x = 0, at = y / 2 * (width / 2); x < width / 2; x++, at++)
        {
            int b = Four(upper, lower, 8 * x), g = Four(upper, lower, 8 * x + 1), r = Four(upper, lower, 8 * x + 2);
            blue[at] = Difference(-.168736f * r - .331264f * g + .5f * b);
            red[at] = Difference(.5f * r - .418688f * g - .081312f * b);
        }
    }

    void Lighten(ReadOnlySpan<byte> row, int y)
    {
        var lights = light.AsSpan(y * width, width);
        for (int x = 0; x < width; x++) lights[x] = (byte)(.299f * row[4 * x + 2] + .587f * row[4 * x + 1] + .114f * row[4 * x] + .5f);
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
        Between(light, width, height, v - .5f, from, to, row.Light);
        Between(blue, width / 2, height / 2, v / 2 - .5f, from / 2 - 1, to / 2 + 1, row.Blue);
        Between(red, width / 2, height / 2, v / 2 - .5f, from / 2 - 1, to / 2 + 1, row.Red);
        return row;
    }

    static void Between(byte[] rows, int width, int height, float y, int from, int to, Span<float> mixed)
    {
        y = Math.Clamp(y, 0, height - 1.01f);
        (from, to) = (Math.Max(0, from), Math.Min(width, to + 1));
        float part = y - (int)y;
        var upper = rows.AsSpan((int)y * width, width);
        var lower = rows.AsSpan((int)y * width + width, width);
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
