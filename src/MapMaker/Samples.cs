/*
 * Cuts sample pictures for one map out of two finished landscapes and writes them as small WebP
 * files. Write picks the pieces by the map's index, and Cut scales each to a common width.
 */
using SkiaSharp;

namespace MapMaker;

/// <summary>Small pieces of a landscape, for the buttons that choose one: a coast with mountains, and land alone.</summary>
static class Samples
{
    /// <summary>
    /// Upper left corners in pixels of the landscape, one for each map, so map must be 0 to 2.
    /// </summary>
    static readonly (int X, int Y)[] coasts = [(1220, 1380), (2400, 1180), (1380, 1340)], lands = [(1780, 1380), (1500, 1380), (1480, 1000)];

    public static void Write(string folder, int map)
    {
        for (int look = 1; look <= 2; look++)
        {
            using var landscape = SKImage.FromEncodedData(Path.Combine(folder, $"landscape-{look}.jpg"));
            Cut(landscape, SKRect.Create(coasts[map].X, coasts[map].Y, 640, 491), Path.Combine(folder, $"look-{look}.webp"));
            if (look == 1) Cut(landscape, SKRect.Create(lands[map].X, lands[map].Y, 300, 346), Path.Combine(folder, "land.webp"));
        }
    }

    static void Cut(SKImage landscape, SKRect piece, string file)
    {
        // The height follows the piece's shape, rounded down: 640 by 491 becomes 258 by 197, and
        // 300 by 346 becomes 258 by 297.
        var size = new SKSizeI(258, (int)(258 * piece.Height / piece.Width));
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        surface.Canvas.DrawImage(landscape, piece, SKRect.Create(size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var stream = File.Create(file);
        using var picture = surface.Snapshot();
        picture.Encode(SKEncodedImageFormat.Webp, 85).SaveTo(stream);
    }
}
