using SkiaSharp;

namespace Engine;

/// <summary>What fills a large window keeps one hand busy for longer than a frame may take: all of them share it, each in its own band.</summary>
static class Bands
{
    // Less is done before the others have begun.
    const int leastShared = 1_000_000;

    static readonly int hands = Environment.ProcessorCount;

    // Leaves everything as it is, but counts as drawing.
    static readonly SKPaint nothing = new() { BlendMode = SKBlendMode.DstIn };

    /// <summary>A picture in its own size.</summary>
    public static void Copy(SKCanvas canvas, SKImage image, float x, float y)
    {
        if (image.Width * image.Height < leastShared) canvas.DrawImage(image, x, y, SKSamplingOptions.Default);
        else Draw(canvas, SKRect.Create(x, y, image.Width, image.Height), Copying(image, x, y));
    }

    static Action<SKCanvas> Copying(SKImage image, float x, float y) => band => band.DrawImage(image, x, y, SKSamplingOptions.Default);

    /// <param name="box">Nothing is drawn above or below it.</param>
    public static void Draw(SKCanvas canvas, SKRect box, Action<SKCanvas> draw)
    {
        if (box.Width * box.Height < leastShared || Pixels(canvas) is not { } pixels)
        {
            draw(canvas);
            return;
        }
        int top = Math.Max(0, (int)box.Top), height = Math.Min(pixels.Height, (int)MathF.Ceiling(box.Bottom)) - top;
        Parallel.For(0, hands, hand =>
        {
            int from = top + height * hand / hands, to = top + height * (hand + 1) / hands;
            if (from >= to) return;
            using var band = SKSurface.Create(pixels.Info.WithSize(pixels.Width, to - from), pixels.GetPixels(0, from), pixels.RowBytes);
            band.Canvas.Translate(0, -from);
            draw(band.Canvas);
        });
    }

    /// <summary>Null where a layer or a clip lies between, or a graphics card has them.</summary>
    static SKPixmap? Pixels(SKCanvas canvas)
    {
        if (canvas.SaveCount > 1 || canvas.Surface is not { } surface) return null;
        // Who has kept the last picture keeps its pixels too: the surface takes others when it is drawn on.
        canvas.DrawPoint(0, 0, nothing);
        return surface.PeekPixels();
    }
}
