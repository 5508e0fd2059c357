using SkiaSharp;

namespace Engine;

/// <summary>
/// A map of numbered regions, as it lies in the assets: which region each texel belongs to, what the land looks like,
/// and how far every border is. Nothing changes it.
/// </summary>
public sealed class Atlas
{
    /// <summary>Labels beside the numbers of the regions.</summary>
    public const ushort Sea = 60000, Lake = 60001, Bare = 60002;
    const int farthest = 90;

    // Near a border it is fine, farther away a texel is enough: 8 steps a texel up to 16 texels, then whole ones.
    static readonly float[] distances = [.. Enumerable.Range(0, 256).Select(code => code < 128 ? code / 8f : code - 112f)];

    readonly byte[] distance;
    readonly ushort[] label, across;
    readonly Lazy<SKBitmap>[] landscapes;
    readonly SKRectI[] boxes;

    public int Width { get; }
    public int Height { get; }

    /// <param name="folder">Holds regions.png, kinds.png and landscape-1.jpg, landscape-2.jpg ...</param>
    public Atlas(string folder)
    {
        using var mask = SKBitmap.Decode(Path.Combine(folder, "regions.png"), Info(folder, "regions.png", SKColorType.Rgba8888));
        (Width, Height) = (mask.Width, mask.Height);
        label = new ushort[Width * Height];
        string kinds = Path.Combine(folder, "kinds.png");
        using var kind = File.Exists(kinds) ? SKBitmap.Decode(kinds, Info(folder, "kinds.png", SKColorType.Gray8)) : null;
        ReadLabels(mask, kind);
        landscapes = [.. Directory.GetFiles(folder, "landscape-*.jpg").Order(StringComparer.Ordinal)
            .Select(file => new Lazy<SKBitmap>(() => SKBitmap.Decode(file, new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Opaque))))];

        (float[] exact, across) = Distances.Measure(label, Width, Height, farthest);
        distance = new byte[exact.Length];
        Parallel.For(0, Height, y =>
        {
            for (int i = y * Width; i < (y + 1) * Width; i++) distance[i] = (byte)(exact[i] < 16 ? exact[i] * 8 : exact[i] + 112);
        });
        boxes = MeasureBoxes();
    }

    static SKImageInfo Info(string folder, string file, SKColorType type)
    {
        using var codec = SKCodec.Create(Path.Combine(folder, file)) ?? throw new FileNotFoundException($"The map picture {file} is missing.");
        return new SKImageInfo(codec.Info.Width, codec.Info.Height, type, SKAlphaType.Unpremul);
    }

    // The number of a region stands in red and green. What is none says a second, smaller picture: sea, land that belongs to nobody, lake.
    void ReadLabels(SKBitmap mask, SKBitmap? kind) => Parallel.For(0, Height, y =>
    {
        var numbers = mask.GetPixelSpan().Slice(y * mask.RowBytes, 4 * Width);
        int shrunk = kind is null ? 1 : Width / kind.Width;
        var kinds = kind is null ? [] : kind.GetPixelSpan().Slice(Math.Min(y / shrunk, kind.Height - 1) * kind.RowBytes, kind.Width);
        for (int x = 0; x < Width; x++)
        {
            int region = numbers[4 * x] << 8 | numbers[4 * x + 1];
            int what = kind is null ? 0 : (kinds[Math.Min(x / shrunk, kind.Width - 1)] + 42) / 85;
            label[y * Width + x] = numbers[4 * x + 3] > 0 && region != 0xFFFF ? (ushort)region : what switch { 2 => Lake, 1 => Bare, _ => Sea };
        }
    });

    SKRectI[] MeasureBoxes()
    {
        var found = new SKRectI[1024];
        for (int region = 0; region < found.Length; region++) found[region] = new SKRectI(int.MaxValue, int.MaxValue, 0, 0);
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                ushort region = label[y * Width + x];
                if (region >= found.Length) continue;
                ref var box = ref found[region];
                (box.Left, box.Top, box.Right, box.Bottom) = (Math.Min(box.Left, x), Math.Min(box.Top, y), Math.Max(box.Right, x + 1), Math.Max(box.Bottom, y + 1));
            }
        return found;
    }

    /// <summary>The number of the region at a place of the map, or -1.</summary>
    public int RegionAt(float x, float y)
    {
        if (x < 0 || y < 0 || x >= Width || y >= Height) return -1;
        ushort found = label[(int)y * Width + (int)x];
        return found < Sea ? found : -1;
    }

    internal ushort[] Labels => label;
    internal ushort[] Across => across;
    internal float DistanceAt(int texel) => distances[distance[texel]];
    internal SKBitmap Landscape(int which) => landscapes[Math.Clamp(which, 0, landscapes.Length - 1)].Value;
    internal SKRectI Box(int region) => boxes[region];
}
