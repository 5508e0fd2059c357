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

    const string distanceFile = "borders.png";

    readonly Tiles distance;
    readonly LabelPairs labels;
    readonly Lazy<LandPicture>[] landscapes;
    readonly SKRectI[] boxes = new SKRectI[1024];

    public int Width => labels.Width;
    public int Height => labels.Height;

    /// <param name="folder">Holds what Write has written, and landscape-1.jpg, landscape-2.jpg ...</param>
    public Atlas(string folder)
    {
        var reading = Task.Run(() => Tiles.Read(folder, distanceFile));
        labels = new LabelPairs(folder);
        distance = reading.Result;
        foreach (var (region, box) in labels.Boxes())
            if (region < boxes.Length) boxes[region] = boxes[region].IsEmpty ? box : SKRectI.Union(boxes[region], box);
        landscapes = [.. Directory.GetFiles(folder, "landscape-*.jpg").Order(StringComparer.Ordinal).Select(file => new Lazy<LandPicture>(() => new LandPicture(file)))];
    }

    /// <param name="label">Row by row which region each texel belongs to, or that it is sea, lake or bare.</param>
    public static void Write(string folder, ushort[] label, int width)
    {
        byte[] near = new byte[label.Length];
        ushort[] across = new ushort[label.Length];
        Distances.Measure(label, width, label.Length / width, farthest, (place, exact, beyond) => (near[place], across[place]) = ((byte)(exact < 16 ? exact * 8 : exact + 112), beyond));
        GrayPicture.Write(folder, distanceFile, near, width);
        LabelPairs.Write(folder, label, across, width);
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
    internal float DistanceAt(int x, int y) => distances[distance.At(x, y)];
    internal LandPicture Landscape(int which) => landscapes[Math.Clamp(which, 0, landscapes.Length - 1)].Value;

    /// <summary>All of a region lies in it, and at most a tile more.</summary>
    internal SKRectI Box(int region) => boxes[region];

    /// <summary>Row by row, for who looks at all of them.</summary>
    internal ushort[] Labels()
    {
        ushort[] all = new ushort[Width * Height];
        for (int i = 0; i < all.Length; i++) all[i] = LabelAt(i % Width, i / Width);
        return all;
    }
}
