using SkiaSharp;

namespace Engine;

/// <summary>Draws what stands on a map, each as large as MarkRoom allows: flags of capitals, armies, what can be done to a region, towns.</summary>
sealed class MapMarks(Brush brush, Surfaces surfaces)
{
    static readonly SKColor plate = new(0x1B, 0x21, 0x29), chosenEdge = new(0xFF, 0xE9, 0xB0),
        strength = new(0x6C, 0xC4, 0x5E), darkPlate = new(0x16, 0x1B, 0x22), trail = new(0xFF, 0xF3, 0xD2), trailEdge = new(10, 8, 6);

    // Pixels of a sign. On smaller ones no icon can be told.
    const float leastSign = 11;

    readonly List<(MapMark Mark, int Size, Box Box)> seen = [];

    public void Draw(RegionMap map, SKRect box)
    {
        float unit = brush.Scale;
        if (map.Standing.Count > 0) Find(map);
        foreach (var step in map.Trails)
        {
            var (from, to) = (map.PointOf(step.From.X, step.From.Y), map.PointOf(step.To.X, step.To.Y));
            Trail(new SKPoint(box.MidX + from.X * unit, box.MidY - from.Y * unit), new SKPoint(box.MidX + to.X * unit, box.MidY - to.Y * unit), unit);
        }
        foreach (var (mark, size, place) in seen)
        {
            float x = box.MidX + place.X * unit, y = box.MidY - place.Y * unit, w = place.Width * unit, h = place.Height * unit;
            Draw(mark, size, SKRect.Create(MathF.Round(x - w / 2), MathF.Round(y - h / 2), MathF.Round(w), MathF.Round(h)));
        }
        seen.Clear();
    }

    /// <summary>The largest first: a small one covers little, and no shadow falls on it.</summary>
    void Find(RegionMap map)
    {
        var room = map.Marked;
        foreach (var mark in map.Standing)
        {
            var (place, size) = room.Of(mark);
            if (size < (mark.IsVacant ? MarkSizes.Flag : 0)) continue;
            if (Math.Abs(place.X) < (map.Width + place.Width) / 2 + 4 && Math.Abs(place.Y) < (map.Height + place.Height) / 2 + 4) seen.Add((mark, size, place));
        }
        seen.Sort(static (a, b) => (b.Box.Width * b.Box.Height).CompareTo(a.Box.Width * a.Box.Height));
    }

    // Towns are many and cast no shadow: with room for one, most of what is copied would be empty.
    void Draw(MapMark mark, int size, SKRect box) => brush.Once(mark.Key(size), box, mark.Color.Pixel(), mark.Kind == MarkKind.Town ? 0 : 4, inner =>
    {
        // Units of the mark, which grows with the map.
        float unit = inner.Width / MarkSizes.Of(mark, size).Width;
        switch (mark.Kind)
        {
            case MarkKind.Capital: Capital(mark, size, inner, unit); break;
            case MarkKind.Move: Move(mark, inner, unit); break;
            case MarkKind.Army or MarkKind.Icons when size <= MarkSizes.Pip: Pip(mark, size, inner); break;
            case MarkKind.Army when size == MarkSizes.Flag: Flag(mark, inner, unit); break;
            case MarkKind.Army: Army(mark, inner, unit); break;
            case MarkKind.Icons: Icons(mark, inner, unit); break;
            case MarkKind.Sign:
                // On land of its own colour, too.
                brush.Disc(inner.MidX, inner.MidY, inner.Width / 2 + 1, Tints.Ink.Fade(.7f));
                brush.Icon(mark.Icon, inner.MidX, inner.MidY, inner.Width, brush.ColorOf(mark.Icon, Tints.Soft));
                break;
            case MarkKind.Star: brush.Icon(mark.Icon, inner.MidX, inner.MidY, inner.Width, brush.ColorOf(mark.Icon, Tints.Soft)); break;
            default:
                brush.Disc(inner.MidX, inner.MidY, inner.Width / 2 * .62f, Tints.Ink.Fade(.85f));
                brush.Disc(inner.MidX, inner.MidY, inner.Width / 2 * .4f, brush.ColorOf(mark.Icon, Tints.Cream));
                break;
        }
    });

    /// <summary>A slight bend, so that the way there and the way back are two.</summary>
    void Trail(SKPoint from, SKPoint to, float unit)
    {
        using var way = new SKPathBuilder();
        way.MoveTo(from);
        way.QuadTo(new SKPoint((from.X + to.X) / 2 + (to.Y - from.Y) * .16f, (from.Y + to.Y) / 2 - (to.X - from.X) * .16f), to);
        using var path = way.Detach();
        using var dashes = SKPathEffect.CreateDash([4.5f * unit, 4.2f * unit], 0);
        foreach (var (color, width) in new[] { (trailEdge, 3.75f), (trail, 2.1f) })
        {
            using var fade = SKShader.CreateLinearGradient(from, to, [color.WithAlpha(70), color], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width * unit, Shader = fade, PathEffect = dashes, StrokeCap = SKStrokeCap.Round };
            brush.Canvas.DrawPath(path, paint);
        }
    }

    void Capital(MapMark mark, int size, SKRect box, float unit)
    {
        // The smaller, the thinner its ring.
        float radius = box.Width / 2 - MathF.Min(.8f * unit, box.Width / 12), ring = MathF.Max(mark.Matters && size > 0 ? 2 : 1, box.Width / 12);
        surfaces.Soften(SKRect.Create(box.MidX - radius, box.MidY - radius, 2 * radius, 2 * radius), radius / brush.Scale);
        brush.Disc(box.MidX, box.MidY, radius + 1, Tints.Ink);
        brush.Disc(box.MidX, box.MidY, radius, mark.Color.Pixel());
        radius -= ring;
        brush.Canvas.Save();
        var inside = SKRect.Create(box.MidX - radius, box.MidY - radius, 2 * radius, 2 * radius);
        brush.Canvas.ClipRoundRect(new SKRoundRect(inside, radius), antialias: true);
        brush.Picture(mark.Flag, inside, SKColors.White);
        brush.Canvas.Restore();
        if (mark.IsOwn && size > 0) brush.Icon("ph:star-fill", box.MidX, box.Top - .6f * unit, box.Width / 3, brush.Theme.Bright.Pixel());
    }

    /// <summary>A rounded square, for places are round. Who can still act has a bright middle.</summary>
    void Pip(MapMark mark, int size, SKRect box)
    {
        var color = mark.Kind == MarkKind.Icons ? brush.Theme.Accent.Pixel() : mark.Color.Pixel();
        float round = box.Height / 4 / brush.Scale;
        brush.Fill(box, Tints.Ink, round);
        // A dot is hardly more than its edge: one half of that is seen on any land.
        if (size < MarkSizes.Pip) brush.Fill(new SKRect(box.Left, box.Top, box.Right - 1, box.Bottom - 1), Tints.Muted, round);
        box.Inflate(-1, -1);
        brush.Fill(box, mark.Shines ? chosenEdge : color.Lighter(.1f), round);
        if (mark.IsFresh) brush.Disc(box.MidX, box.MidY, box.Height / 3.4f, brush.Theme.Bright.Pixel());
    }

    /// <summary>A flag alone, or at the flag of its capital a helmet.</summary>
    void Flag(MapMark mark, SKRect outer, float k)
    {
        var box = Inside(outer, k);
        float bar = mark.Strength < 0 ? 0 : 3 * k;
        surfaces.Plate(box, PlateOf(mark), 1.8f);
        var inside = SKRect.Inflate(box, -MathF.Round(k), -MathF.Round(k));
        inside.Bottom -= bar;
        if (MarkSizes.IsHelmet(mark)) brush.Icon(mark.Icon, inside.MidX, inside.MidY, 8.6f * k, Tints.Cream);
        else brush.Picture(mark.Flag, inside, SKColors.White);
        if (bar > 0) Strength(mark, SKRect.Create(inside.Left, inside.Bottom + .6f * k, inside.Width, 2.4f * k));
        Edge(mark, box, 1.8f, k);
        Fresh(mark, box, k);
    }

    void Army(MapMark mark, SKRect outer, float k)
    {
        var box = Inside(outer, k);
        surfaces.Plate(box, PlateOf(mark), 2.2f);
        brush.Icon(mark.Icon, box.Left + 6.8f * k, box.Top + 6 * k, 9.6f * k, Tints.Cream);
        var flag = SKRect.Create(MathF.Round(box.Left + 12.4f * k), MathF.Round(box.Top + 2 * k), MathF.Round(11.6f * k), MathF.Round(8 * k));
        brush.Picture(mark.Flag, flag, SKColors.White);
        if (mark.Strength >= 0) Strength(mark, SKRect.Create(box.Left + 2 * k, box.Top + 11 * k, box.Width - 4 * k, 2.6f * k));
        Edge(mark, box, 2.2f, k);
        Fresh(mark, box, k);
    }

    static SKRect Inside(SKRect outer, float clear) => new(MathF.Round(outer.Left + clear), MathF.Round(outer.Top + clear), MathF.Round(outer.Right - clear), MathF.Round(outer.Bottom - clear));

    /// <summary>Half of its colour; less of a light one, or no helmet could be told on it.</summary>
    static SKColor PlateOf(MapMark mark)
    {
        var color = mark.Color.Pixel();
        color.ToHsl(out _, out _, out float lightness);
        return plate.Mix(color, lightness > 70 ? .3f : .5f);
    }

    /// <summary>Friend or foe is told by its colour: one pixel of that is lost beside a flag.</summary>
    void Edge(MapMark mark, SKRect box, float round, float k)
    {
        bool isStrong = mark.Matters || mark.Shines;
        brush.Edge(box, mark.Shines ? chosenEdge : mark.Color.Pixel().Lighter(.15f), round, MathF.Max(isStrong ? 2 : 1, MathF.Round(isStrong ? 1.4f * k : k)));
    }

    void Strength(MapMark mark, SKRect bar)
    {
        brush.Fill(bar, Tints.Black(.9f));
        brush.Fill(bar with { Right = bar.Left + bar.Width * mark.Strength }, strength, .4f);
    }

    void Fresh(MapMark mark, SKRect box, float k)
    {
        if (!mark.IsFresh) return;
        brush.Disc(box.Right - .6f * k, box.Top + .8f * k, 2.7f * k, Tints.Ink);
        brush.Disc(box.Right - .6f * k, box.Top + .8f * k, 2.1f * k, brush.Theme.Bright.Pixel());
    }

    void Icons(MapMark mark, SKRect outer, float unit)
    {
        var box = SKRect.Inflate(outer, -unit, -unit);
        if (!mark.IsVacant)
        {
            brush.Fill(box, darkPlate.Fade(.94f), 2);
            brush.Edge(box, brush.Theme.Accent.Pixel().Fade(.5f), 2);
        }
        using var faint = new SKPaint { Color = SKColors.White.Fade(mark.IsVacant ? .35f : 1) };
        brush.Canvas.SaveLayer(faint);
        float step = box.Width / 3.2f;
        for (int i = 0; i < mark.Icons.Length; i++)
            if (mark.Icons[i] != "") brush.Icon(mark.Icons[i], box.MidX + (i - 1) * step, box.MidY, .8f * step, brush.ColorOf(mark.Icons[i], Tints.Soft));
        brush.Canvas.Restore();
    }

    /// <summary>The land below has the same colour: a small one without an icon needs a light ring.</summary>
    void Move(MapMark mark, SKRect box, float unit)
    {
        var color = mark.Color.Pixel();
        float side = MathF.Round(box.Width - 2 * unit);
        var disc = SKRect.Create(MathF.Round(box.MidX - side / 2), MathF.Round(box.MidY - side / 2), side, side);
        if (box.Width < leastSign)
        {
            brush.Disc(disc.MidX, disc.MidY, disc.Width / 2 + 1, Tints.Ink);
            brush.Disc(disc.MidX, disc.MidY, disc.Width / 2, Tints.Cream);
            brush.Disc(disc.MidX, disc.MidY, disc.Width / 2 - MathF.Max(1, .8f * unit), color.Darker(.2f));
            return;
        }
        surfaces.Disc(disc, color.Darker(.35f), color.Lighter(.25f));
        // The smaller, the more of it is icon.
        brush.Icon(mark.Icon, box.MidX, box.MidY, side - MathF.Min(8.5f * unit, side / 3), Tints.Cream);
    }
}
