using System.Globalization;
using Engine;

namespace Game;

/// <summary>Colours as texts: "RGBA(1.000, 0.500, 0.000, 1.000)" in files and settings, "#FF8000" or "Poland" where the player types one.</summary>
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

    /// <summary>What the player typed: digits with or without '#', or the name of a colour or a country. Null: as long as digits would be, but none. Anything else is white.</summary>
    public static Color? Color_Return_Of_HEX(string hex)
    {
        hex = hex.Replace("#", "");
        string word = hex.ToLowerInvariant();
        if (words.FirstOrDefault(row => row.Whole.Contains(word) || row.Beginnings.Any(beginning => word.StartsWith(beginning, StringComparison.Ordinal))) is { } known)
            return known.Color;
        if (hex.Length == 8) hex = hex[..6];
        if (hex.Length == 3) hex = string.Concat(hex.Select(digit => $"{digit}{digit}"));
        if (hex.Length != 6) return Color.White;
        return uint.TryParse(hex, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint rgb) ? Color.Hex(rgb) : null;
    }

    /// <summary>"#FF8000".</summary>
    public static string HEX_Of_Color(Color color)
    {
        static int Part(float part) => (int)MathF.Round(Math.Clamp(part, 0, 1) * 255);
        return $"#{Part(color.R):X2}{Part(color.G):X2}{Part(color.B):X2}";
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

    sealed record Words(Color Color, string[] Whole, string[] Beginnings);
    static readonly Words[] words = Read(DataFile.Beside(typeof(ColorText), "colour-words.txt"));

    static Words[] Read(DataFile file)
    {
        Words[] all = [.. file.Lines.Select(line => new Words(file.Color(line, 0), List(file.Text(line, 1)), List(file.Text(line, 2))))];
        file.Check();
        return all;
    }

    static string[] List(string cell) => cell.Split(", ", StringSplitOptions.RemoveEmptyEntries);
}
