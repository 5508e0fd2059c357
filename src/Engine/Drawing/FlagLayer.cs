using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Engine;

/// <summary>One layer of a flag as it is written: a word, then colours, numbers and the rest in any order.</summary>
sealed partial class FlagLayer
{
    public static readonly Dictionary<string, SKColor> Colors = new()
    {
        ["white"] = new(0xFFFFFFFF),
        ["black"] = new(0xFF1B1B1D),
        ["grey"] = new(0xFF8C9196),
        ["silver"] = new(0xFFC9CDD2),
        ["red"] = new(0xFFD01C2A),
        ["scarlet"] = new(0xFFE8262D),
        ["crimson"] = new(0xFFB1122B),
        ["maroon"] = new(0xFF7A1428),
        ["pink"] = new(0xFFF08DB0),
        ["orange"] = new(0xFFF58220),
        ["gold"] = new(0xFFE9AE1B),
        ["yellow"] = new(0xFFFFD21C),
        ["cream"] = new(0xFFF3E6C4),
        ["brown"] = new(0xFF7B4A26),
        ["green"] = new(0xFF12893F),
        ["dark-green"] = new(0xFF0B5530),
        ["light-green"] = new(0xFF6CBF3F),
        ["olive"] = new(0xFF6B7031),
        ["teal"] = new(0xFF0D8C8C),
        ["blue"] = new(0xFF1F4FA8),
        ["navy"] = new(0xFF14295E),
        ["bright-blue"] = new(0xFF0A6FD1),
        ["sky"] = new(0xFF5DB3E6),
        ["light-blue"] = new(0xFFA5D3F0),
        ["purple"] = new(0xFF6C2A86),
    };

    readonly List<float> numbers = [];
    readonly SKColor own;

    /// <param name="middle">Half the width of the cloth: where a shape stands that names no place.</param>
    /// <param name="own">In an emblem, the colour that the flag's line gives it.</param>
    public FlagLayer(string text, float middle, SKColor own)
    {
        (Middle, this.own) = (middle, own);
        foreach (Match match in Words().Matches(text)) Take(match.Value);
        if (Word == "") Word = Cloth.Count > 0 ? "cloth" : throw new FormatException("an empty layer");
    }

    public string Word { get; private set; } = "";
    public float Middle { get; }
    /// <summary>Colours in the order in which they stand, each with the breadth of its stripe.</summary>
    public List<(SKColor Color, float Part)> Cloth { get; } = [];
    public SKColor? Edge { get; private set; }
    public string Letters { get; private set; } = "";
    public float Turn { get; private set; }
    public bool Flips { get; private set; }
    public string Cut { get; private set; } = "";

    public SKColor Color => Cloth.Count > 0 ? Cloth[0].Color : throw new FormatException($"'{Word}' needs a colour");
    public int Count => numbers.Count;
    public float this[int place, float usual] => place < numbers.Count ? numbers[place] : usual;
    public float X => this[0, Middle];
    public float Y => this[1, 10];
    public float Size => this[2, 12];

    void Take(string word)
    {
        if (word[0] == '"') Letters = word.Trim('"');
        else if (word[0] == '@' && Number(word[1..], out float turn)) Turn = turn;
        else if (Number(word, out float number)) numbers.Add(number);
        else if (word == "flip") Flips = true;
        else if (word is "in-shield" or "in-disc") Cut = word;
        else if (!TakeColor(word))
        {
            if (Word != "") throw new FormatException($"'{word}' is neither a colour nor a number");
            Word = word;
        }
    }

    // "red", "#CE1126", a stripe twice as broad "red:2", a gold edge "red/gold", the edge alone "/gold".
    bool TakeColor(string word)
    {
        string[] colorAndEdge = word.Split('/'), colorAndPart = colorAndEdge[0].Split(':');
        if (!IsColor(colorAndPart[0], out var color) && colorAndEdge[0] != "") return false;
        float part = 1;
        if (colorAndPart.Length > 1 && !Number(colorAndPart[1], out part)) throw new FormatException($"'{word}': how broad?");
        if (colorAndEdge.Length > 1) Edge = IsColor(colorAndEdge[1], out var edge) ? edge : throw new FormatException($"'{colorAndEdge[1]}' is no colour");
        if (colorAndEdge[0] != "") Cloth.Add((color, part));
        return true;
    }

    bool IsColor(string word, out SKColor color)
    {
        color = own;
        return word == "own" || Colors.TryGetValue(word, out color) || word.StartsWith('#') && SKColor.TryParse(word, out color);
    }

    static bool Number(string word, out float number) => float.TryParse(word, CultureInfo.InvariantCulture, out number);

    [GeneratedRegex("\"[^\"]*\"|\\S+")]
    private static partial Regex Words();
}
