using System.Numerics;
using SkiaSharp;

namespace MapMaker;

/// <summary>The colours of the land as seen from space, made lighter and calmer, so that a map can be laid over them.</summary>
sealed class Ground
{
    readonly Globe[] channels;

    public Ground()
    {
        using var picture = SKBitmap.Decode(Path.Combine(Shape.Folder, "colours.jpg"));
        int width = picture.Width, height = picture.Height;
        float[][] colors = [new float[width * height], new float[width * height], new float[width * height]];
        bool[] isLand = new bool[width * height];
        for (int i = 0; i < isLand.Length; i++)
        {
            var seen = picture.GetPixel(i % width, i / width);
            isLand[i] = seen.Blue <= seen.Red + 4;
            var color = Calm(new Vector3(seen.Red, seen.Green, seen.Blue));
            (colors[0][i], colors[1][i], colors[2][i]) = (color.X, color.Y, color.Z);
        }
        isLand = WithoutCoast(WithoutCoast(isLand, width), width);
        channels = Array.ConvertAll(colors, values =>
        {
            bool[] known = (bool[])isLand.Clone();
            Globe.Spread(values, known, width, 12);
            // Lonely islands are green, and grey in the far north.
            for (int i = 0; i < known.Length; i++)
                if (!known[i]) values[i] = (i / width < height / 7 ? new Vector3(150, 150, 136) : new Vector3(122, 146, 98))[Array.IndexOf(colors, values)];
            return new Globe(values, width, -180, 90, -180.0 / height);
        });
    }

    // Much of a coast's colour is water.
    static bool[] WithoutCoast(bool[] isLand, int width)
    {
        bool[] inland = new bool[isLand.Length];
        for (int i = width; i < inland.Length - width; i++) inland[i] = isLand[i] && isLand[i - 1] && isLand[i + 1] && isLand[i - width] && isLand[i + width];
        return inland;
    }

    /// <summary>Forests are nearly black from above, and ice is blinding: both come near to the middle.</summary>
    static Vector3 Calm(Vector3 color)
    {
        // The lightest sands have lost their colour; snow never had one.
        float sand = Math.Clamp((color.X - color.Z - 6) / 26, 0, 1) * Math.Clamp((color.Y - 175) / 55, 0, 1);
        color = Vector3.Lerp(color, new Vector3(246, 216, 168), sand * .7f);
        float light = Vector3.Dot(color, new Vector3(.3f, .59f, .11f)), wanted = 112 + 78 * MathF.Pow(light / 255, .75f);
        return new Vector3(wanted) + (color - new Vector3(light)) * (.95f - .42f * light / 255);
    }

    public Vector3 At(double longitude, double latitude) => new(channels[0].At(longitude, latitude), channels[1].At(longitude, latitude), channels[2].At(longitude, latitude));
}
