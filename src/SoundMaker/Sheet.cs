/*
 * Draws the sounds on one sheet and prints the length, loudness and peak of each, to check them by
 * eye. Each Add takes the next place, and for every column of pixels draws the highest sample and,
 * through Levels and Transform, the pitches around its middle. Save comes after the last Add.
 */
using System.Numerics;
using SkiaSharp;

namespace SoundMaker;

/// <summary>Each sound as a wave, and below it the pitches that it holds, 50 Hz at the foot and 12 kHz on top. Effects stand in two columns, music takes a row.</summary>
sealed class Sheet(int sounds, SKTypeface face)
{
    /// <summary>
    /// Window must be a power of two, as Transform halves it down to 1.
    /// </summary>
    const int Width = 1500, Wave = 70, Pitches = 110, Row = Wave + Pitches + 10, Window = 2048;
    /// <summary>
    /// The extra row is for music, which skips a half-empty row: after fifteen effects it moves
    /// from place 15 to 16, the ninth row, and 16 / 2 + 1 = 9.
    /// </summary>
    readonly SKBitmap picture = new(Width, (sounds / 2 + 1) * Row);
    int place;

    public void Add(string name, Tape tape)
    {
        using var canvas = new SKCanvas(picture);
        using var light = new SKPaint { Color = SKColors.Wheat };
        using var font = new SKFont(face, 13);
        if (place == 0) canvas.Clear(new SKColor(0x1A, 0x20, 0x29));
        if (tape.Loops) place += place % 2;
        // Effects share a scale of 430 pixels a second, so their lengths compare; from about 1.72
        // s on they are squeezed into 740.
        int start = place % 2 * Width / 2, top = place / 2 * Row, width = tape.Loops ? Width : Math.Min(Width / 2 - 10, tape.Length * 430 / tape.Rate);
        place++;
        for (int x = 0; x < width; x++)
        {
            // Long, because the product outgrows an int after about a minute of music. Each column
            // gets at least one sample.
            int from = (int)((long)x * tape.Length / width), to = Math.Max(from + 1, (int)((x + 1L) * tape.Length / width));
            float high = 0;
            for (int i = from; i < to; i++) high = Math.Max(high, Math.Abs(tape.Left[i] + tape.Right[i]) / 2);
            canvas.DrawLine(start + x, top + Wave / 2 - high * Wave / 2, start + x, top + Wave / 2 + high * Wave / 2 + 1, light);
            double[] levels = Levels(tape, (from + to) / 2);
            for (int y = 0; y < Pitches; y++)
            {
                double pitch = 50 * Math.Pow(240, 1 - y / (double)Pitches);
                // The nearest of the measured pitches, which lie 21.5 Hz apart at a rate of 44100.
                // The tiny addend keeps silence from giving minus infinity.
                double level = 20 * Math.Log10(levels[Math.Clamp((int)(pitch * Window / tape.Rate + .5), 1, Window / 2 - 1)] + 1e-9);
                // Black up to -90 dB, full from about -10 dB.
                byte shade = (byte)Math.Clamp((level + 90) * 3.2, 0, 255);
                picture.SetPixel(start + x, top + Wave + y, new SKColor(shade, (byte)(shade * .7), (byte)(60 - shade / 5)));
            }
        }
        double peak = Math.Max(tape.Left.Max(Math.Abs), tape.Right.Max(Math.Abs));
        string label = $"{name}  {tape.Length / (double)tape.Rate:0.00} s  loudness {Loudness.Of(tape):0.0} dB  peak {peak:0.00}";
        canvas.DrawText(label, start + 6, top + 13, SKTextAlign.Left, font, light);
        Console.WriteLine(label);
    }

    public void Save(string path)
    {
        using var file = File.Create(path);
        picture.Encode(file, SKEncodedImageFormat.Png, 90);
    }

    static double[] Levels(Tape tape, int middle)
    {
        var values = new Complex[Window];
        for (int i = 0; i < Window; i++)
        {
            int at = middle + i - Window / 2;
            // Samples beyond the tape count as silence. The cosine brings both edges to 0, or the
            // cut would smear over all pitches.
            if (at >= 0 && at < tape.Length) values[i] = (tape.Left[at] + tape.Right[at]) * (1 - Math.Cos(Math.Tau * i / Window)) / Window;
        }
        return [.. Transform(values).Select(value => value.Magnitude)];
    }

    /// <summary>
    /// A fast Fourier transform: the even and the odd values are transformed by themselves, and
    /// each pair of results serves two places, half the length apart, with the sign turned.
    /// </summary>
    static Complex[] Transform(Complex[] values)
    {
        int half = values.Length / 2;
        if (half == 0) return values;
        Complex[] even = Transform([.. Enumerable.Range(0, half).Select(i => values[2 * i])]), odd = Transform([.. Enumerable.Range(0, half).Select(i => values[2 * i + 1])]);
        var all = new Complex[values.Length];
        for (int i = 0; i < half; i++)
        {
            var turned = odd[i] * Complex.FromPolarCoordinates(1, -Math.PI * i / half);
            (all[i], all[i + half]) = (even[i] + turned, even[i] - turned);
        }
        return all;
    }
}
