using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws flags from the lines of assets/flags/flags.txt, whose head tells how to read and mend one. What has no line is a white flag.
/// Nothing drawn is kept here: whoever shows a flag keeps its picture.
/// </summary>
public sealed class Flags(string folder)
{
    readonly Lazy<Dictionary<string, (int Number, string Text)>> lines = new(() => Read(folder, "flags.txt", (line, number) => (number, line[(line.LastIndexOf('\t') + 1)..])));
    readonly Lazy<Dictionary<string, FlagShape>> shapes = new(() => Read(folder, "shapes.txt", (line, _) => new FlagShape(line)));

    readonly Lazy<SKTypeface> face = new(() => SKTypeface.FromFile(Path.Combine(folder, "fonts", "IBMPlexSerif-Bold.ttf")));

    /// <summary>Of who has none yet.</summary>
    public const string None = "flag/-1";

    /// <summary>What a picture is called that shows a flag: "flag/12".</summary>
    public static bool IsFlag(string picture) => picture.StartsWith("flag/", StringComparison.Ordinal);

    /// <summary>Every flag that has a line.</summary>
    public IEnumerable<int> Numbers => lines.Value.Keys.Where(name => char.IsDigit(name[0])).Select(int.Parse);

    /// <summary>Of a flag whose middle is plain.</summary>
    internal const string Corner = "corner";

    /// <summary>Fills the box; where the box has another shape, the flag is cut. Only round pictures lie in a square.</summary>
    public void Draw(string picture, SKCanvas canvas, SKRect box)
    {
        canvas.Save();
        canvas.ClipRect(box);
        string flag = picture["flag/".Length..];
        bool isCorner = box.Width < 1.1f * box.Height && Line(flag)?.Text.EndsWith(Corner, StringComparison.Ordinal) == true;
        float scale = isCorner ? box.Height / (FlagPainter.Height * 2 / 3) : Math.Max(box.Width / FlagPainter.Width, box.Height / FlagPainter.Height);
        if (isCorner) canvas.Translate(box.Left, box.Top);
        else canvas.Translate(box.MidX - FlagPainter.Width / 2 * scale, box.MidY - FlagPainter.Height / 2 * scale);
        canvas.Scale(scale);
        using var paint = new SKPaint { IsAntialias = true };
        new FlagPainter(this, canvas, paint, FlagPainter.Width).Draw(flag);
        canvas.Restore();
    }

    /// <summary>The layers of a flag, or of an emblem that the file puts together under a name.</summary>
    internal (int Number, string Text)? Line(string name) => lines.Value.TryGetValue(name, out var line) ? line : null;
    internal SKTypeface Face => face.Value;

    /// <summary>"#CE1126", or a name that the file gives to a colour.</summary>
    internal SKColor? Color(string word) => SKColor.TryParse(word[0] == '#' ? word : Line(word)?.Text ?? "", out var color) ? color : null;
    internal FlagShape? Shape(string name) => shapes.Value.GetValueOrDefault(name);

    // The name stands before the first tab.
    static Dictionary<string, T> Read<T>(string folder, string file, Func<string, int, T> read)
    {
        var found = new Dictionary<string, T>();
        int number = 0;
        foreach (string line in File.ReadLines(Path.Combine(folder, "flags", file)))
        {
            number++;
            if (line == "" || line[0] == '#') continue;
            string name = line[..Math.Max(0, line.IndexOf('\t'))];
            if (!found.TryAdd(name, read(line, number))) throw new FormatException($"{file}({number}): '{name}' stands there twice");
        }
        return found;
    }
}

/// <summary>A shape of assets/flags/shapes.txt: name, width, height, paths. They are read when a flag first needs them.</summary>
sealed class FlagShape(string line)
{
    readonly Lazy<string[]> cells = new(() => line.Split('\t'));
    Part[]? parts;

    /// <summary>A path with the colour of its own, if it has one; a width makes it a line.</summary>
    public readonly record struct Part(SKPath Path, SKColor? Color, float Width);

    public float Width => int.Parse(cells.Value[1]);
    public float Height => int.Parse(cells.Value[2]);
    public Part[] Parts => parts ??= [.. cells.Value.Skip(3).Select(Read)];

    /// <summary>Some of it waits for a colour.</summary>
    public bool HasBody => Array.Exists(Parts, part => part.Color is null);

    // "#AA0000 m...", "#AA0000:3 m..." for a line, "! m..." for a path without a colour whose overlaps are holes.
    static Part Read(string cell)
    {
        int end = cell.IndexOf(' ');
        string look = cell[..end];
        var path = SKPath.ParseSvgPathData(cell[(end + 1)..]);
        if (look.EndsWith('!')) path.FillType = SKPathFillType.EvenOdd;
        string[] colorAndWidth = look.TrimEnd('!').Split(':');
        return new(path, colorAndWidth[0] == "" ? null : SKColor.Parse(colorAndWidth[0]), colorAndWidth.Length > 1 ? int.Parse(colorAndWidth[1]) : 0);
    }
}
