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
    readonly LabelPairs labels;
    readonly Lazy<LandPicture>[] landscapes;
    readonly SKRectI[] boxes;

    public int Width { get; }
    public int Height { get; }

    /// <param name="folder">Holds regions.png, kinds.png and landscape-1.jpg, landscape-2.jpg ...</param>
    public Atlas(string folder)
    {
        var kinds = Task.Run(() => Read(folder, "kinds.png", SKColorType.Gray8));
        using var mask = Read(folder, "regions.png", SKColorType.Rgba8888) ?? throw new FileNotFoundException("The map picture regions.png is missing.");
        (Width, Height) = (mask.Width, mask.Height);
        using var kind = kinds.Result;
        ushort[] label = ReadLabels(mask, kind), across = new ushort[label.Length];
        byte[] near = distance = new byte[label.Length];
        Distances.Measure(label, Width, Height, farthest, (place, exact, beyond) => (near[place], across[place]) = ((byte)(exact < 16 ? exact * 8 : exact + 112), beyond));
        labels = new LabelPairs(label, across, Width, Height);
        boxes = MeasureBoxes(label);
        landscapes = [.. Directory.GetFiles(folder, "landscape-*.jpg").Order(StringComparer.Ordinal).Select(file => new Lazy<LandPicture>(() => new LandPicture(file, Width, Height)))];
    }

    static SKBitmap? Read(string folder, string file, SKColorType type)
    {
        using var codec = SKCodec.Create(Path.Combine(folder, file));
        return codec is null ? null : SKBitmap.Decode(codec, new SKImageInfo(codec.Info.Width, codec.Info.Height, type, SKAlphaType.Unpremul));
    }

    // The number of a region stands in red and green. What is none says a second, smaller picture: sea, land that belongs to nobody, lake.
    static ushort[] ReadLabels(SKBitmap mask, SKBitmap? kind)
    {
        int width = mask.Width;
        ushort[] label = new ushort[width * mask.Height];
        Parallel.For(0, mask.Height, y =>
        {
            var numbers = mask.GetPixelSpan().Slice(y * mask.RowBytes, 4 * width);
            int shrunk = kind is null ? 1 : width / kind.Width;
            var kinds = kind is null ? [] : kind.GetPixelSpan().Slice(Math.Min(y / shrunk, kind.Height - 1) * kind.RowBytes, kind.Width);
            for (int x = 0; x < width; x++)
            {
                int region = numbers[4 * x] << 8 | numbers[4 * x + 1];
                int what = kind is null ? 0 : (kinds[Math.Min(x / shrunk, kind.Width - 1)] + 42) / 85;
                label[y * width + x] = numbers[4 * x + 3] > 0 && region != 0xFFFF ? (ushort)region : what switch { 2 => Lake, 1 => Bare, _ => Sea };
            }
        });
        return label;
    }

    SKRectI[] MeasureBoxes(ushort[] label)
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
        int found = LabelAt((int)x, (int)y);
        return found < Sea ? found : -1;
    }

    internal ushort LabelAt(int x, int y) => labels.At(x, y).Own;

    /// <summary>The label of a place, and which one lies across the nearest border.</summary>
    internal (ushort Own, ushort Across) LabelsAt(int x, int y) => labels.At(x, y);
    internal float DistanceAt(int x, int y) => distances[distance[y * Width + x]];
    internal LandPicture Landscape(int which) => landscapes[Math.Clamp(which, 0, landscapes.Length - 1)].Value;
    internal SKRectI Box(int region) => boxes[region];

    /// <summary>Row by row, for who looks at all of them.</summary>
    internal ushort[] Labels()
    {
        ushort[] all = new ushort[Width * Height];
        for (int i = 0; i < all.Length; i++) all[i] = LabelAt(i % Width, i / Width);
        return all;
    }
}
