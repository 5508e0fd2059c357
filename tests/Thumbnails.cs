using SkiaSharp;
using Xunit;
using Xunit.v3;

namespace Tests;

/// <summary>
/// A small picture of every screen that a test draws, so that none changes unseen. Another look fails the test and lays old and new side by side
/// in build/pictures; "./test accept" keeps the new ones. A screen without one gets it at its first test.
/// </summary>
static class Thumbnails
{
    const int width = 160, height = 90;

    /// <summary>How far a colour may be off, of 255, and in how many of a hundred points it may be more: letters and lines fall a little otherwise on another machine.</summary>
    const int off = 40;
    const float points = .8f;

    /// <param name="pictures">Where the large ones lie.</param>
    public static void Compare(SKImage picture, string name, string pictures)
    {
        // What is only drawn when it is asked for would be out of date each time.
        if (TestContext.Current.TestCase is IXunitTestCase { Explicit: true }) return;
        string kept = Path.Combine(pictures, "..", "..", "tests", "thumbnails", name + ".webp"), changed = Path.Combine(pictures, "changed", name + ".webp");
        Directory.CreateDirectory(Path.GetDirectoryName(changed)!);
        File.Delete(changed);
        byte[] shrunk = Shrink(picture);
        if (!File.Exists(kept))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(kept)!);
            File.WriteAllBytes(kept, shrunk);
            return;
        }
        // Both have lost the same when they were packed.
        using SKBitmap before = SKBitmap.Decode(kept), now = SKBitmap.Decode(shrunk);
        int others = 0;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                SKColor one = before.GetPixel(x, y), other = now.GetPixel(x, y);
                if (Math.Max(Math.Abs(one.Red - other.Red), Math.Max(Math.Abs(one.Green - other.Green), Math.Abs(one.Blue - other.Blue))) > off) others++;
            }
        if (others * 100f / (width * height) <= points) return;
        File.WriteAllBytes(changed, shrunk);
        using var both = SKSurface.Create(new SKImageInfo(2 * 640, 360));
        both.Canvas.DrawBitmap(before, SKRect.Create(0, 0, 638, 360), SKSamplingOptions.Default);
        both.Canvas.DrawBitmap(now, SKRect.Create(642, 0, 638, 360), SKSamplingOptions.Default);
        using (var file = File.Create(Path.Combine(pictures, name + ".changed.png"))) both.PeekPixels().Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.NoFilters, 1));
        Assert.Fail($"{name} looks otherwise: build/pictures/{name}.changed.png shows both. \"./test accept\" keeps the new look.");
    }

    static byte[] Shrink(SKImage picture)
    {
        using var small = SKSurface.Create(new SKImageInfo(width, height));
        small.Canvas.DrawImage(picture, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var image = small.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Webp, 70);
        return data.ToArray();
    }
}
