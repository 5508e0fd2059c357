using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Engine;

/// <summary>One layer of a flag as it is written: a word, then colours, numbers and the rest in any order.</summary>
sealed partial class FlagLayer
{
    readonly List<float> numbers = [];
    readonly Flags flags;
    readonly SKColor own;

    /// <param name="middle">Half the width of the cloth: where a shape stands that names no place.</param>
    /// <param name="own">In an emblem, the colour that the flag's line gives it.</param>
    public FlagLayer(string text, Flags flags, float middle, SKColor own)
    {
        (this.flags, Middle, this.own) = (flags, middle, own);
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
        if (colorAndEdge[0] != "")
        {
            if (Named(colorAndPart[0]) is not { } color) return false;
            float part = 1;
            if (colorAndPart.Length > 1 && !Number(colorAndPart[1], out part)) throw new FormatException($"'{word}': how broad?");
            Cloth.Add((color, part));
        }
        if (colorAndEdge.Length > 1) Edge = Named(colorAndEdge[1]) ?? throw new FormatException($"'{colorAndEdge[1]}' is no colour");
        return true;
    }

    SKColor? Named(string word) => word == "own" ? own : flags.Color(word);

    static bool Number(string word, out float number) => float.TryParse(word, CultureInfo.InvariantCulture, out number);

    [GeneratedRegex("\"[^\"]*\"|\\S+")]
    private static partial Regex Words();
}
