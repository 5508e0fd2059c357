using System.Globalization;
using Engine;

namespace Game;

/// <summary>Colours as the player types them: "#FF8000" or "Poland".</summary>
public static class TypedColor
{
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

    sealed record Words(Color Color, string[] Whole, string[] Beginnings);
    static readonly Words[] words = Read(DataFile.Beside(typeof(TypedColor), "colour-words.txt"));

    static Words[] Read(DataFile file)
    {
        Words[] all = [.. file.Lines.Select(line => new Words(file.Color(line, 0), List(file.Text(line, 1)), List(file.Text(line, 2))))];
        file.Check();
        return all;
    }

    static string[] List(string cell) => cell.Split(", ", StringSplitOptions.RemoveEmptyEntries);
}
