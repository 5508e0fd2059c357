using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A part of a map, painted at one scale. It may be painted beside the running game.</summary>
sealed class MapSheet : IDisposable
{
    // One hand is left for the running game.
    static readonly ParallelOptions hands = new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount - 1) };

    readonly SKBitmap pixels;

    /// <param name="place">Its corners in pixels, counted from that of the whole map at this scale.</param>
    public MapSheet(SKRectI place, float scale, float unit, bool isMuted)
    {
        (Place, Scale, Unit, IsMuted) = (place, scale, unit, isMuted);
        pixels = new SKBitmap(place.Width, place.Height, SKColorType.Bgra8888, SKAlphaType.Opaque);
    }

    public SKRectI Place { get; }

    /// <summary>Pixels a texel, and pixels a line of the thickness 1.</summary>
    public float Scale { get; }
    public float Unit { get; }

    /// <summary>Only what is marked and what is selected has its colours.</summary>
    public bool IsMuted { get; }

    /// <param name="old">Of the same scale: what it shows already is copied.</param>
    public void Paint(MapInk ink, MapSheet? old)
    {
        var known = old is null ? SKRectI.Empty : SKRectI.Intersect(old.Place, Place);
        if (known.IsEmpty)
        {
            Paint(ink, Place);
            return;
        }
        Parallel.For(known.Top, known.Bottom, hands, y => old!.Row(y, known.Left, known.Width).CopyTo(Row(y, known.Left, known.Width)));
        foreach (var part in Without(Place, known)) Paint(ink, part);
    }

    /// <summary>Where much has changed, the parts would cover the sheet several times: then it is painted whole, and once.</summary>
    public void Paint(MapInk ink, List<SKRectI> parts)
    {
        if (parts.Sum(part => (long)part.Width * part.Height) > (long)Place.Width * Place.Height) parts = [Place];
        foreach (var part in parts) Paint(ink, part);
    }

    void Paint(MapInk ink, SKRectI part)
    {
        part = SKRectI.Intersect(part, Place);
        if (part.Width > 0 && part.Height > 0) Parallel.For(part.Top, part.Bottom, hands, y => ink.Paint(Row(y, part.Left, part.Width), part.Left, y));
    }

    /// <summary>What is left of a box around another one: above, below and at both sides.</summary>
    public static IEnumerable<SKRectI> Without(SKRectI box, SKRectI inner) => new SKRectI[]
    {
        new(box.Left, box.Top, box.Right, inner.Top),
        new(box.Left, inner.Bottom, box.Right, box.Bottom),
        new(box.Left, inner.Top, inner.Left, inner.Bottom),
        new(inner.Right, inner.Top, box.Right, inner.Bottom),
    }.Where(part => part.Width > 0 && part.Height > 0);

    /// <summary>A region with all that it colours: a border between countries shines on both sides.</summary>
    public SKRectI Around(SKRectI texels)
    {
        var part = new SKRectI((int)(texels.Left * Scale), (int)(texels.Top * Scale), (int)(texels.Right * Scale), (int)(texels.Bottom * Scale));
        part.Inflate((int)(36 * Unit), (int)(36 * Unit));
        return SKRectI.Intersect(part, Place);
    }

    public SKImage Copy(SKRectI part)
    {
        using var still = new SKBitmap();
        part.Offset(-Place.Left, -Place.Top);
        pixels.ExtractSubset(still, part);
        return SKImage.FromBitmap(still);
    }

    /// <param name="from">A part of it, in its own pixels.</param>
    public void Draw(SKCanvas canvas, SKRect from, SKRect to, SKSamplingOptions sampling)
    {
        from.Offset(-Place.Left, -Place.Top);
        using var image = SKImage.FromPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes);
        if (from.Size == to.Size) Bands.Draw(canvas, to, band => Copy(band, image, to, to.Left - from.Left, to.Top - from.Top));
        else Bands.Draw(canvas, to, band => band.DrawImage(image, from, to, sampling));
    }

    /// <summary>As a part of the picture, the same pixels would take twice as long.</summary>
    static void Copy(SKCanvas canvas, SKImage image, SKRect to, float x, float y)
    {
        canvas.Save();
        canvas.ClipRect(to);
        canvas.DrawImage(image, x, y, SKSamplingOptions.Default);
        canvas.Restore();
    }

    /// <summary>Some pixels of a row, to write into.</summary>
    Span<int> Row(int y, int left, int length)
    {
        var all = MemoryMarshal.Cast<byte, int>(pixels.GetPixelSpan());
        return MemoryMarshal.CreateSpan(ref MemoryMarshal.GetReference(all), all.Length).Slice((y - Place.Top) * Place.Width + left - Place.Left, length);
    }

    public void Dispose() => pixels.Dispose();
}
