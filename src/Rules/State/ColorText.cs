using System.Globalization;
using Engine;

namespace Rules;

/// <summary>Colours as texts in files and settings: "RGBA(1.000, 0.500, 0.000, 1.000)".</summary>
public static class ColorText
{
    public const string WhiteText = "RGBA(1.000, 1.000, 1.000, 1.000)";

    public static string String_Return_Of_Color(Color color) =>
        string.Create(CultureInfo.InvariantCulture, $"RGBA({color.R:0.000}, {color.G:0.000}, {color.B:0.000}, {color.A:0.000})");

    /// <summary>An empty or unreadable text is white. Components outside 0 to 1 are kept.</summary>
    public static Color Color_Return_Of_String(string? _Color)
    {
        if (_Color is not { Length: > 6 }) return Color.White;
        Span<float> parts = stackalloc float[4];
        int found = 0;
        var text = _Color.AsSpan(5, _Color.Length - 6);
        foreach (var range in text.Split(", "))
        {
            if (found == 4) break;
            if (!float.TryParse(text[range], CultureInfo.InvariantCulture, out float part) || !float.IsFinite(part)) return Color.White;
            parts[found++] = part;
        }
        return found == 4 ? new Color(parts[0], parts[1], parts[2], parts[3]) : Color.White;
    }

    /// <summary>The same colour nearer to white: 1 leaves it as it is, 0 is white.</summary>
    public static Color Color_Return_AlphaASWhite(Color c, float alpha)
    {
        alpha = Math.Clamp(alpha, 0, 1);
        return new Color(1 + (c.R - 1) * alpha, 1 + (c.G - 1) * alpha, 1 + (c.B - 1) * alpha, 1 + (c.A - 1) * alpha);
    }

    /// <summary>So near that a player takes one for the other.</summary>
    public static bool ApproximatelySameColor(Color a, Color b) =>
        Math.Abs(a.R - b.R) < .001f && Math.Abs(a.G - b.G) < .001f && Math.Abs(a.B - b.B) < .001f;
}
