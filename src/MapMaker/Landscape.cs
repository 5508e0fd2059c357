/*
 * Paints the land of one map twice, as a natural relief and as a sheet of height tints, and saves
 * each as a JPEG. Both public methods hand Write a function that gives the colour of a texel by
 * its index. Write runs it on several rows at once, so it must not change anything shared; then it
 * lays the strokes from Rivers over dry texels and encodes the picture.
 */
using System.Numerics;
using SkiaSharp;

namespace MapMaker;

/// <summary>The two pictures of the land. The game lays the colours of countries over them and reads the depth of the sea from its blue.</summary>
sealed class Landscape(Frame frame, Relief relief, RegionCutter land, bool[] isSea)
{
    const int width = Frame.Width;

    /// <summary>
    /// Red, green and blue from 0 to 255. Light and grain may push a colour beyond that, and only
    /// Write clamps it.
    /// </summary>
    static readonly Vector3 shelf = new(92, 142, 166), deep = new(36, 72, 108), lake = new(88, 136, 158), river = new(86, 130, 152),
        sheetLow = new(176, 168, 140), sheetHigh = new(158, 136, 108), sheetPeak = new(190, 182, 168), sheetShelf = new(150, 176, 176), sheetDeep = new(92, 120, 132);

    /// <summary>A relief in the colours that the land has in summer.</summary>
    public void WriteNatural(string file, Ground ground) => Write(file, i =>
    {
        int x = i % width, y = i / width;
        // Water takes less than half of the shading: light of .8 darkens land to .8, but water
        // only to .91.
        if (IsWater(i)) return Water(i, shelf, deep, lake) * (.55f + .45f * relief.Light[i]);
        var color = ground.At(frame.Longitude(x + .5), frame.Latitude(y + .5));
        return color * (1 + .035f * Noise.Rough(x, y, 9, 71, 3)) * relief.Light[i];
    }, river);

    /// <summary>A quiet sheet as in an old atlas: tints by height in soft steps.</summary>
    public void WritePaper(string file, Ground ground) => Write(file, i =>
    {
        int x = i % width, y = i / width;
        float grain = 1 + .016f * Noise.Rough(x, y, 3, 81, 2) + .02f * Noise.Rough(x, y, 160, 91, 3);
        if (IsWater(i)) return Water(i, sheetShelf, sheetDeep, sheetShelf) * grain;
        float metres = relief.Metres[i], high = 0;
        // Each of the five steps adds up to a fifth. At 850 m the first two are full and the
        // others still zero, so high is .4 and the colour lies .48 of the way from sheetLow to
        // sheetHigh.
        foreach (float step in (ReadOnlySpan<float>)[250, 600, 1100, 1800, 2700]) high += Soft(metres, step) / 5;
        var color = Vector3.Lerp(Vector3.Lerp(sheetLow, sheetHigh, Math.Min(1, high * 1.2f)), sheetPeak, Math.Clamp((metres - 3200) / 2600, 0, 1));
        color = Vector3.Lerp(color, ground.At(frame.Longitude(x + .5), frame.Latitude(y + .5)), .16f);
        return color * grain * (.5f + .5f * relief.Light[i]);
    }, new Vector3(112, 142, 150));

    /// <summary>
    /// A ramp from 0 to 1 around the step, 12% of it wide: for 250 m it rises from 235 to 265 m.
    /// </summary>
    static float Soft(float metres, float step) => Math.Clamp((metres - step) / (step * .12f) + .5f, 0, 1);

    bool IsWater(int i) => !land.Land[i] || land.Lake[i];

    Vector3 Water(int i, Vector3 shallow, Vector3 dark, Vector3 inland)
    {
        if (!isSea[i]) return inland;
        // The power lets the shallows darken quickly: 520 m is a tenth of the full depth, yet
        // already 28% of the way to the dark colour.
        float depth = Math.Clamp(-relief.Metres[i] / 5200, 0, 1);
        return Vector3.Lerp(shallow, dark, MathF.Pow(depth, .55f));
    }

    void Write(string file, Func<int, Vector3> paint, Vector3 river)
    {
        using var picture = new SKBitmap(new SKImageInfo(width, frame.Height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        using var rivers = Rivers();
        nint pixels = picture.GetPixels(), lines = rivers.GetPixels();
        Parallel.For(0, frame.Height, y =>
        {
            int[] row = new int[width];
            byte[] wet = new byte[width];
            // One byte of cover per texel. Rows are found by RowBytes, as a bitmap may pad them
            // beyond the width.
            System.Runtime.InteropServices.Marshal.Copy(lines + y * rivers.RowBytes, wet, 0, width);
            for (int x = 0; x < width; x++)
            {
                // The outermost rows and columns go on as the land inside them.
                int i = Math.Clamp(y, 3, frame.Height - 4) * width + Math.Clamp(x, 3, width - 4);
                var color = paint(i);
                if (wet[x] > 0 && !IsWater(i)) color = Vector3.Lerp(color, river, wet[x] / 255f * .85f);
                // The half turns the cutting off below into rounding, and the clamp keeps a
                // channel from spilling into the next one when they are packed.
                color = Vector3.Clamp(color + new Vector3(.5f), Vector3.Zero, new Vector3(255));
                row[x] = 255 << 24 | (int)color.X << 16 | (int)color.Y << 8 | (int)color.Z;
            }
            System.Runtime.InteropServices.Marshal.Copy(row, 0, pixels + y * picture.RowBytes, width);
        });
        using var stream = File.Create(file);
        using var map = picture.PeekPixels();
        map.Encode(stream, new SKJpegEncoderOptions(88, SKJpegEncoderDownsample.Downsample420, SKJpegEncoderAlphaOption.Ignore));
    }

    /// <summary>
    /// Holds only how much of each texel a river covers; the colour comes in Write. The caller has
    /// to dispose of the bitmap.
    /// </summary>
    SKBitmap Rivers()
    {
        var picture = new SKBitmap(new SKImageInfo(width, frame.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        foreach (var shape in Shape.All("rivers.txt.gz"))
        {
            int rank = int.Parse(shape.Words[0], System.Globalization.CultureInfo.InvariantCulture);
            // The higher the rank, the thinner the line: 2.1 texels for rank 0, .9 for rank 5.
            paint.StrokeWidth = 2.1f - .24f * rank;
            // Drawn again a full turn further east, for frames that run on past the longitude
            // where the data end.
            foreach (double turn in (double[])[0, 360])
                foreach (var line in shape.Rings)
                {
                    using var path = new SKPathBuilder();
                    path.AddPoly([.. line.Select(point => new SKPoint((float)frame.X(point.X + turn), (float)frame.Y(point.Y)))], close: false);
                    using var drawn = path.Detach();
                    canvas.DrawPath(drawn, paint);
                }
        }
        return picture;
    }
}
