using SkiaSharp;

namespace Engine;

/// <summary>Writes words: one line that fits its room, or as many as they need. On a surface they have a shadow one pixel lower.</summary>
sealed class Pen(Brush brush, Letters letters)
{
    readonly SKPaint ink = new() { IsAntialias = true };

    /// <summary>What had to be cut since the picture was begun.</summary>
    public List<(string Text, SKRect Box)> Cut { get; } = [];

    /// <summary>Among buttons side by side, of which one has too little room for its words: all get as small.</summary>
    public bool IsSmall { get; set; }

    // The fonts don't have this sign, so it is drawn.
    const string Sickle = "☭";
    float SizeOfSickle(TextStyle style) => Letters.LineHeight(style) * brush.Scale * .8f;

    public float Width(string text, TextStyle style) => text == Sickle ? SizeOfSickle(style) : letters.Width(text, style, brush.Scale, IsSmall);

    public bool IsTight(string text, TextStyle style, float room) => letters.Fit(text, style, brush.Scale, room).Shrink < 1;

    /// <summary>One line in the middle of the box's height. Returns where it ends.</summary>
    public float Line(string text, SKRect box, TextStyle style, SKColor color, Align align = Align.Left, bool isBold = false)
    {
        if (text.Length == 0) return box.Left;
        if (text == Sickle)
        {
            float size = SizeOfSickle(style), middle = align switch { Align.Center => box.MidX, Align.Right => box.Right - size / 2, _ => box.Left + size / 2 };
            brush.Icon("gi:hammer-sickle", middle, box.MidY, size, color);
            return middle + size / 2;
        }
        var (words, shrink, isCut) = letters.Fit(text, style, brush.Scale, box.Width, IsSmall);
        if (isCut) Cut.Add((text, box));
        float width = 0;
        foreach (var word in words) width += letters.Width(word, style, brush.Scale, shrink);
        float x = align switch { Align.Center => box.MidX - width / 2, Align.Right => box.Right - width, _ => box.Left };
        return Write(words, MathF.Round(x * 4) / 4, box.MidY, style, color, shrink, isBold);
    }

    /// <summary>A number. What follows a line break stands behind it, small and grey.</summary>
    public void Value(string text, SKRect box, TextStyle style, SKColor color, Align align)
    {
        int end = text.IndexOf('\n');
        if (end < 0)
        {
            Line(text, box, style, color, align);
            return;
        }
        string main = text[..end].TrimEnd('\r'), rest = text[(end + 1)..];
        float room = Width(rest, TextStyle.Small) + 2 * brush.Scale;
        if (align == Align.Right) box.Right -= room;
        float x = Line(main, box, style, color, align);
        Line(rest, new SKRect(x + 2 * brush.Scale, box.Top, x + room + 1, box.Bottom), TextStyle.Small, brush.Ink(Tints.Occupied));
    }

    /// <summary>Over as many lines as it needs, with the colours that are written in it.</summary>
    /// <param name="room">The width that its height was measured for; the box stands on whole pixels.</param>
    public void Paragraphs(string text, SKRect box, float room, TextStyle style, SKColor usual, Align align, bool inTheMiddle)
    {
        var lines = letters.Lines(text, style, room);
        float height = 0, y = box.Top, widest = 0, shrink = 1;
        foreach (var line in lines)
        {
            height += Letters.HeightOf(line, style) * brush.Scale;
            // A single long word, which no break makes shorter: then all are smaller.
            if (line.Length != 1 || letters.Width(line[0], style, brush.Scale) <= box.Width + 1) continue;
            (_, float its, bool isCut) = letters.Fit(line[0].Text.TrimEnd(), style, brush.Scale, box.Width);
            shrink = MathF.Min(shrink, its);
            if (isCut) Cut.Add((text, box));
        }
        if (align == Align.Block)
            foreach (var line in lines) widest = MathF.Max(widest, line.Sum(word => letters.Width(word, style, brush.Scale, shrink)));
        if (inTheMiddle) y += (box.Height - height) / 2;
        if (height > box.Height + 2 * brush.Scale) Cut.Add((text, box));
        foreach (var line in lines)
        {
            float width = 0, step = Letters.HeightOf(line, style) * brush.Scale;
            foreach (var word in line) width += letters.Width(word, style, brush.Scale, shrink);
            float x = align switch { Align.Center => box.MidX - width / 2, Align.Right => box.Right - width, Align.Block => box.MidX - widest / 2, _ => box.Left };
            if (!brush.Canvas.QuickReject(new SKRect(box.Left, y, box.Right, y + step))) Write(line, x, y + step / 2, style, usual, shrink, isBold: false);
            y += step;
        }
    }

    float Write(Word[] words, float x, float middle, TextStyle style, SKColor usual, float shrink, bool isBold)
    {
        float spacing = Letters.Spacing(style) * brush.Scale, baseline = MathF.Round(middle + letters.Font(style, brush.Scale, shrink).Size * .349f);
        foreach (var word in words)
        {
            var font = letters.Font(style, brush.Scale, shrink, word.IsBold || isBold);
            Write(word.Text, x, baseline + 1, font, spacing, Tints.Black(.4f));
            x = Write(word.Text, x, baseline, font, spacing, word.Color ?? usual);
        }
        return x;
    }

    float Write(string text, float x, float baseline, SKFont font, float spacing, SKColor color)
    {
        ink.Color = color;
        if (SystemLetters.Has(text))
        {
            foreach (var (piece, its) in letters.Others.Pieces(text, font))
            {
                brush.Canvas.DrawText(piece, x, baseline, SKTextAlign.Left, its, ink);
                x += its.MeasureText(piece) + spacing * piece.Length;
            }
            return x;
        }
        if (spacing == 0 || text == "")
        {
            brush.Canvas.DrawText(text, x, baseline, SKTextAlign.Left, font, ink);
            return x + font.MeasureText(text);
        }
        // All at once: one by one they would take more than twice as long.
        float[] places = font.GetGlyphWidths(text);
        for (int i = 0; i < places.Length; i++)
        {
            float width = places[i];
            places[i] = x;
            x += width + spacing;
        }
        using var line = SKTextBlob.CreateHorizontal(text, font, places, baseline);
        brush.Canvas.DrawText(line, 0, 0, ink);
        return x;
    }
}
