/*
 * Draws a flag from a line of text: Draw splits the line at its semicolons, FlagLayer reads each
 * piece, and Lay hands it to a function from the table, to a shape with paths of its own, or to
 * another line drawn as an emblem. Layers are painted in the order in which they stand, so later
 * ones cover earlier ones. Emblem and Flag start a further painter on the same canvas and paint,
 * one level deeper. The code counts on that shared paint being set to fill between two steps: who
 * changes it sets it back.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Lays the layers of one flag on the cloth, 30 wide and 20 high. An emblem that is put together under a name has a square cloth of 20.</summary>
sealed class FlagPainter(Flags flags, SKCanvas canvas, SKPaint paint, float width, int depth = 0, SKColor own = default)
{
    public const float Width = 30, Height = 20;

    /// <summary>
    /// One table serves every painter, so each function is handed the painter it works on. In
    /// layer[place, usual] the second number stands in for one that the line leaves out. What a
    /// place means differs from word to word: "line" has its breadth fifth, "cross" has it first.
    /// </summary>
    static readonly Dictionary<string, Action<FlagPainter, FlagLayer>> words = new()
    {
        ["cloth"] = (on, layer) => on.Box(0, 0, on.Across, Height, layer.Color),
        ["h"] = (on, layer) => on.Stripes(layer, false),
        ["v"] = (on, layer) => on.Stripes(layer, true),
        ["stripes"] = (on, layer) => on.ManyStripes(layer),
        ["box"] = (on, layer) => on.Box(layer[0, 0], layer[1, 0], layer[2, on.Across / 2], layer[3, Height / 2], layer.Color),
        ["border"] = (on, layer) => on.Border(layer.Color, layer[0, 1.5f]),
        ["cross"] = (on, layer) => on.Cross(layer.Color, layer[0, 4], layer[1, layer.Middle], layer[2, 10]),
        ["saltire"] = (on, layer) => on.Saltire(layer.Color, layer[0, 3]),
        ["bend"] = (on, layer) => on.Band(layer.Color, layer[0, 5], 0, Height),
        ["rise"] = (on, layer) => on.Band(layer.Color, layer[0, 5], Height, 0),
        ["line"] = (on, layer) => on.Line(layer.Color, layer[4, 1], layer[0, 0], layer[1, 0], layer[2, 0], layer[3, 0]),
        ["wedge"] = (on, layer) => on.Polygon(layer, [new(0, 0), new(layer[0, 10], 10), new(0, Height)]),
        ["poly"] = (on, layer) => on.Polygon(layer, [.. Enumerable.Range(0, layer.Count / 2).Select(i => new SKPoint(layer[2 * i, 0], layer[2 * i + 1, 0]))]),
        ["diamond"] = (on, layer) => on.Diamond(layer),
        ["checks"] = (on, layer) => on.Checks(layer),
        ["lozenges"] = (on, layer) => on.Lozenges(layer),
        ["wave"] = (on, layer) => on.Wave(layer),
        ["rays"] = (on, layer) => on.Rays(layer),
        ["disc"] = (on, layer) => on.Path(layer, FlagShapes.Disc),
        ["ring"] = (on, layer) => on.Ring(layer),
        ["crescent"] = (on, layer) => on.Path(layer, FlagShapes.Crescent),
        ["shield"] = (on, layer) => on.Path(layer, FlagShapes.Shield),
        ["plus"] = (on, layer) => on.Path(layer, FlagShapes.Plus),
        ["sun"] = (on, layer) => on.Path(layer, FlagShapes.Sun((int)layer[3, 16])),
        ["star"] = (on, layer) => on.Path(layer, FlagShapes.Star((int)layer[3, 5])),
        ["stars"] = (on, layer) => on.Stars(layer),
        ["starfield"] = (on, layer) => on.StarField(layer),
        ["text"] = (on, layer) => on.Text(layer),
        ["flag"] = (on, layer) => on.Flag(layer),
        [Flags.Corner] = (_, _) => { },
    };

    /// <summary>
    /// The functions in the static table can't reach a constructor parameter of the painter they
    /// are given, only a member.
    /// </summary>
    float Across => width;

    public void Draw(string name)
    {
        if (flags.Line(name) is not { } line)
        {
            Box(0, 0, width, Height, SKColors.White);
            return;
        }
        try
        {
            // The outermost flag has depth 0, so six cloths may lie within each other. Without
            // this limit a flag that shows itself would go on until the stack overflows.
            if (depth > 5) throw new FormatException("flags that show each other");
            // The middle is 15 on a flag and 10 on an emblem's square. An empty piece, as after a
            // semicolon at the end, is an error in FlagLayer.
            foreach (string text in line.Text.Split(';')) Lay(new FlagLayer(text, flags, width / 2, own));
        }
        catch (FormatException wrong) when (!wrong.Message.StartsWith("flags.txt", StringComparison.Ordinal))
        {
            // The message names the innermost line that is wrong: a painter within this one has
            // already put its line number in front, and the filter lets that pass unchanged.
            throw new FormatException($"flags.txt({line.Number}): {wrong.Message}");
        }
    }

    /// <summary>
    /// The order decides when names collide: a word of the table hides a shape of the same name,
    /// and a shape hides an emblem.
    /// </summary>
    void Lay(FlagLayer layer)
    {
        if (words.TryGetValue(layer.Word, out var draw)) draw(this, layer);
        else if (flags.Shape(layer.Word) is { } shape) Shape(layer, shape);
        else if (flags.Line(layer.Word) is not null) Emblem(layer);
        else throw new FormatException($"'{layer.Word}' is no word, shape or emblem");
    }

    void Box(float x, float y, float across, float high, SKColor color)
    {
        paint.Color = color;
        // Both edges are rounded, not the size, so that neighbours meet on the same pixel. Three
        // equal stripes on 20 pixels have edges at 7 and 13, and are 7, 6 and 7 high.
        canvas.DrawRect(new SKRect(SnapX(x), SnapY(y), SnapX(x + across), SnapY(y + high)), paint);
    }

    // Edges of stripes stand on whole pixels: small flags stay sharp, and no seam shows between two colours.
    float SnapX(float x) => canvas.TotalMatrix is { SkewX: 0 } matrix ? (MathF.Round(x * matrix.ScaleX + matrix.TransX) - matrix.TransX) / matrix.ScaleX : x;
    /// <summary>
    /// Goes to pixels, rounds, and comes back: at 1.5 pixels a unit, 5 becomes 7.5, then 8, then
    /// 5.33. On a turned canvas there are no rows to keep to, and the value stays.
    /// </summary>
    float SnapY(float y) => canvas.TotalMatrix is { SkewY: 0 } matrix ? (MathF.Round(y * matrix.ScaleY + matrix.TransY) - matrix.TransY) / matrix.ScaleY : y;

    /// <summary>
    /// Each stripe gets its part of the sum of all parts. Upright "red white:2 red" on 30 has the
    /// sum 4: the stripes start at 0, 7.5 and 22.5.
    /// </summary>
    void Stripes(FlagLayer layer, bool upright)
    {
        float x = layer[0, 0], y = layer[1, 0], across = layer[2, width], high = layer[3, Height], all = layer.Cloth.Sum(stripe => stripe.Part), done = 0;
        foreach (var (color, part) in layer.Cloth)
        {
            float from = done / all, size = part / all;
            if (upright) Box(x + across * from, y, across * size, high, color);
            else Box(x, y + high * from, across, high * size, color);
            done += part;
        }
    }

    void ManyStripes(FlagLayer layer)
    {
        float count = layer[0, 13];
        for (int i = 0; i < count; i++) Box(0, Height * i / count, width, Height / count, layer.Cloth[i % layer.Cloth.Count].Color);
    }

    void Border(SKColor color, float size)
    {
        Box(0, 0, width, size, color);
        Box(0, Height - size, width, size, color);
        Box(0, 0, size, Height, color);
        Box(width - size, 0, size, Height, color);
    }

    void Cross(SKColor color, float size, float x, float y)
    {
        Box(x - size / 2, 0, size, Height, color);
        Box(0, y - size / 2, width, size, color);
    }

    void Saltire(SKColor color, float size)
    {
        Band(color, size, 0, Height);
        Band(color, size, Height, 0);
    }

    // From edge to edge, and longer than the cloth: its ends lie outside the corners.
    void Band(SKColor color, float size, float fromY, float toY)
    {
        // Carries the sign of the direction, so the line grows at both ends and keeps its slope:
        // falling, it runs from (-7.5, -5) to (37.5, 25), still through the corners of the cloth.
        float more = (toY - fromY) / 4;
        Line(color, size, -width / 4, fromY - more, width * 5 / 4, toY + more);
    }

    void Line(SKColor color, float size, float fromX, float fromY, float toX, float toY)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(fromX, fromY);
        path.LineTo(toX, toY);
        Stroke(path.Detach(), color, size);
    }

    void Polygon(FlagLayer layer, SKPoint[] points)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(points);
        Fill(path.Detach(), layer, 1);
    }

    void Diamond(FlagLayer layer)
    {
        float x = layer.X, y = layer.Y, across = layer[2, 26] / 2, high = layer[3, 16] / 2;
        Polygon(layer, [new(x - across, y), new(x, y - high), new(x + across, y), new(x, y + high)]);
    }

    void Checks(FlagLayer layer)
    {
        // The colour follows from row plus column: two colours alternate, three or more run in
        // diagonals.
        float x = layer[0, 0], y = layer[1, 0], across = layer[2, width], high = layer[3, Height], columns = layer[4, 5], rows = layer[5, 5];
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                Box(x + across * column / columns, y + high * row / rows, across / columns, high / rows, layer.Cloth[(row + column) % layer.Cloth.Count].Color);
    }

    // Columns, rows.
    void Lozenges(FlagLayer layer)
    {
        float columns = layer[0, 7], rows = layer[1, 4], across = width / columns, high = Height / rows;
        // The last colour is the ground, the first fills the lozenges.
        Box(0, 0, width, Height, layer.Cloth[^1].Color);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                float x = column * across, y = row * high;
                Polygon(layer, [new(x + across / 2, y), new(x + across, y + high / 2), new(x + across / 2, y + high), new(x, y + high / 2)]);
            }
    }

    void Wave(FlagLayer layer)
    {
        // The bow moves the control points, not the line itself, which strays by about .29 of it:
        // some .35 for 1.2.
        float y = layer[0, 14], size = layer[1, 2], length = width / layer[2, 4], bow = layer[3, 1.2f];
        using var path = new SKPathBuilder();
        path.MoveTo(0, y);
        // Added up, x may end a hair short of the width; the margin keeps that from starting one
        // more wave.
        for (float x = 0; x < width - .01f; x += length) path.CubicTo(x + length / 3, y - bow, x + length * 2 / 3, y + bow, x + length, y);
        Stroke(path.Detach(), layer.Color, size);
    }

    void Rays(FlagLayer layer)
    {
        // A ray fills half a step. Going back a quarter centres the first one on the right: with
        // 16 rays it spans 5.6 degrees to either side. The fourth number turns them all, in steps.
        float x = layer.X, y = layer.Y, count = layer[2, 16], first = (layer[3, 0] - .25f) * MathF.Tau / count;
        using var path = new SKPathBuilder();
        for (int i = 0; i < count; i++)
        {
            var (from, to) = (first + i * MathF.Tau / count, first + (i + .5f) * MathF.Tau / count);
            path.AddPoly([new(x, y), new(x + 40 * MathF.Cos(from), y + 40 * MathF.Sin(from)), new(x + 40 * MathF.Cos(to), y + 40 * MathF.Sin(to))]);
        }
        // Rays are 40 long, more than the diagonal of 36.1, and would stick out without the clip.
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, width, Height));
        Fill(path.Detach(), layer, 1);
        canvas.Restore();
    }

    void Ring(FlagLayer layer)
    {
        // The radius runs along the middle of the line, so that the outer rim keeps the size asked
        // for: 12 gives a line of 1.5 and a radius of 5.25, together 6 from the middle.
        float thick = layer[3, layer.Size / 8], radius = (layer.Size - thick) / 2;
        Place(layer, layer.X, layer.Y, radius, radius);
        Stroke(FlagShapes.Disc, layer.Color, thick / radius);
        canvas.Restore();
    }

    // x y, the ring's size, how many, the size of one, its points.
    void Stars(FlagLayer layer)
    {
        float count = layer[3, 12], size = layer[4, 2];
        for (int i = 0; i < count; i++)
        {
            // A quarter turn back puts the first star at the top. Size is the circle through the
            // middles of the stars, which reach beyond it.
            float angle = i * MathF.Tau / count - MathF.PI / 2;
            Path(layer, FlagShapes.Star((int)layer[5, 5]), layer.X + layer.Size / 2 * MathF.Cos(angle), layer.Y + layer.Size / 2 * MathF.Sin(angle), size);
        }
    }

    // A box with columns and rows of stars, their size; every second place stays empty unless a 1 follows.
    void StarField(FlagLayer layer)
    {
        // X and Y are the upper left corner here, not a middle. The usual 11 by 9 places hold 50
        // stars.
        float columns = layer[4, 11], rows = layer[5, 9], across = layer[2, 12] / columns, high = layer[3, 10] / rows;
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                if ((row + column) % 2 == 0 || layer[7, 0] == 1) Path(layer, FlagShapes.Star(5), layer.X + across * (column + .5f), layer.Y + high * (row + .5f), layer[6, 1.2f]);
    }

    void Text(FlagLayer layer)
    {
        // The number is the height of the letters, taken as .7 of the font's size: 5 asks for
        // 7.14. The baseline half that height below Y centres them.
        using var font = new SKFont(flags.Face, layer[2, 5] / .7f) { Subpixel = true };
        paint.Color = layer.Color;
        canvas.DrawText(layer.Letters, layer.X, layer.Y + layer[2, 5] / 2, SKTextAlign.Center, font, paint);
    }

    void Path(FlagLayer layer, SKPath unit) => Path(layer, unit, layer.X, layer.Y, layer.Size);

    // The unit is 2 wide and high, its middle at 0.
    void Path(FlagLayer layer, SKPath unit, float x, float y, float size)
    {
        Place(layer, x, y, size / 2, size / 2);
        // The canvas is scaled by size / 2; the inverse keeps the edge equally broad at any size.
        Fill(unit, layer, 2 / size);
        canvas.Restore();
    }

    /// <summary>
    /// Points are scaled and mirrored first, then turned, then moved. The caller has to restore the
    /// canvas.
    /// </summary>
    void Place(FlagLayer layer, float x, float y, float scaleX, float scaleY)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(layer.Turn);
        canvas.Scale(layer.Flips ? -scaleX : scaleX, scaleY);
    }

    // The edge lies outside: a shape doesn't get thinner by it.
    void Fill(SKPath path, FlagLayer layer, float unit)
    {
        // Drawn first and centred on the outline: the fill covers the inner half, and .55 stays
        // visible outside.
        if (layer.Edge is { } edge) Stroke(path, edge, 1.1f * unit);
        Fill(path, layer.Color);
    }

    void Fill(SKPath path, SKColor color)
    {
        paint.Color = color;
        canvas.DrawPath(path, paint);
    }

    void Stroke(SKPath path, SKColor color, float breadth)
    {
        (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, breadth, color);
        canvas.DrawPath(path, paint);
        // Box, Text and Fill set only the colour and rely on this.
        paint.Style = SKPaintStyle.Fill;
    }

    void Shape(FlagLayer layer, FlagShape shape)
    {
        // The longer side gets the size. The shape's own coordinates start at its upper left
        // corner, hence the shift by half below.
        float scale = layer.Size / Math.Max(shape.Width, shape.Height);
        Place(layer, layer.X, layer.Y, scale, scale);
        canvas.Translate(-shape.Width / 2, -shape.Height / 2);
        paint.StrokeJoin = SKStrokeJoin.Round;
        if (layer.Edge is { } edge)
            foreach (var part in shape.Parts) Stroke(part.Path, edge, 1 / scale + part.Width);
        // Only after the edges of all parts, or the edge of one would lie over its neighbour.
        foreach (var part in shape.Parts)
        {
            // The line's colour is for the parts that have none; a shape that is coloured throughout takes it as a whole.
            var color = part.Color is { } given && (shape.HasBody || layer.Cloth.Count == 0) ? given : layer.Color;
            if (part.Width > 0) Stroke(part.Path, color, part.Width);
            else Fill(part.Path, color);
        }
        paint.StrokeJoin = SKStrokeJoin.Miter;
        canvas.Restore();
    }

    /// <summary>An emblem of several shapes, on its square cloth, whole or cut to a shield or a disc.</summary>
    void Emblem(FlagLayer layer)
    {
        Place(layer, layer.X, layer.Y, layer.Size / 2, layer.Size / 2);
        // Outlines are 2 wide around 0, so the cut comes before the canvas changes to the emblem's
        // 20 units.
        Cut(layer, 2 / layer.Size);
        canvas.Scale(2 / Height);
        canvas.Translate(-Height / 2, -Height / 2);
        // The line's first colour becomes "own" in the emblem; without one "own" is transparent.
        new FlagPainter(flags, canvas, paint, Height, depth + 1, layer.Cloth.Count > 0 ? layer.Color : default).Draw(layer.Word);
        canvas.Restore();
    }

    /// <summary>
    /// The edge comes before the clip, which would take its outer half. The clip lasts until the
    /// caller restores the canvas.
    /// </summary>
    void Cut(FlagLayer layer, float unit)
    {
        if (layer.Cut == "") return;
        var outline = layer.Cut == "in-shield" ? FlagShapes.Shield : FlagShapes.Disc;
        if (layer.Edge is { } edge) Stroke(outline, edge, 1.1f * unit);
        canvas.ClipPath(outline, antialias: true);
    }

    /// <summary>Another flag: the whole of it, in a box (number, x, y, width, height), or cut to a shield or disc (number, x, y, size).</summary>
    void Flag(FlagLayer layer)
    {
        // The flag's number takes the first place, so the others stand one later than X, Y and
        // Size expect.
        string name = ((int)layer[0, 0]).ToString();
        if (flags.Line(name) is null) throw new FormatException($"there is no flag {name}");
        canvas.Save();
        if (layer.Cut != "")
        {
            float size = layer[3, 12];
            canvas.Translate(layer[1, layer.Middle], layer[2, 10]);
            canvas.Scale(size / 2);
            Cut(layer, 2 / size);
            canvas.Scale(2 / Height);
            // The height fills the cut and the sides fall away: at size 12 the flag is 18 wide and
            // loses 3 on either side.
            canvas.Translate(-Width / 2, -Height / 2);
        }
        else
        {
            canvas.Translate(SnapX(layer[1, 0]), SnapY(layer[2, 0]));
            canvas.Scale(layer[3, width] / Width, layer[4, Height] / Height);
            // Bands, for one, are drawn longer than their cloth and would run into the flag around
            // this box.
            canvas.ClipRect(new SKRect(0, 0, Width, Height));
        }
        new FlagPainter(flags, canvas, paint, Width, depth + 1).Draw(name);
        canvas.Restore();
    }
}
