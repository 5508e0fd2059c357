using SkiaSharp;

namespace Engine;

/// <summary>What stands on a map: flags of capitals, plates of armies, towns. None covers another; what finds no room is left out.</summary>
sealed class MapMarks(Brush brush, Surfaces surfaces)
{
    static readonly SKColor plate = new(0x1B, 0x21, 0x29), town = new(0xF4, 0xEF, 0xE3), chosenEdge = new(0xFF, 0xE9, 0xB0),
        strength = new(0x6C, 0xC4, 0x5E), darkPlate = new(0x16, 0x1B, 0x22), trail = new(0xFF, 0xF3, 0xD2), trailEdge = new(10, 8, 6);

    // In sizes of the mark, the nearest first.
    static readonly (float X, float Y)[] closeBy = [(0, 0), (0, -.5f), (0, .5f), (.5f, 0), (-.5f, 0), (0, -1), (0, 1), (.5f, -1), (-.5f, -1), (1, 0), (-1, 0), (.5f, 1), (-.5f, 1)];

    static readonly (float, float)[] here = [(0, 0)];

    readonly List<SKRect> taken = [];

    public void Draw(RegionMap map, SKRect box)
    {
        taken.Clear();
        float unit = brush.Scale, grown = Math.Clamp(.85f + map.Zoom * .4f, 1, 1.25f);
        foreach (var mark in map.Standing)
        {
            mark.IsDrawn = false;
            var (x, y) = map.PointOf(mark.X, mark.Y);
            if (Math.Abs(x) > map.Width / 2 + 14 || Math.Abs(y) > map.Height / 2 + 14 + mark.Lower) continue;
            var (width, height) = SizeOf(mark, grown, map.Zoom);
            // Each stays in its own region. Only the player's armies, and what belongs to a flag, are never left out for that.
            if (!Place(atHome: true) && (mark.Lower > 0 || mark.IsOwn)) Place(atHome: false);

            bool Place(bool atHome)
            {
                foreach (var (right, up) in PlacesOf(mark, width, height))
                {
                    var place = new SKRect(x + right - width / 2, -y - up - height / 2, x + right + width / 2, -y - up + height / 2);
                    if (!HasRoom(place) || atHome && !IsAtHome(map, mark, x + right, y + up)) continue;
                    taken.Add(place);
                    (mark.IsDrawn, mark.DrawnX, mark.DrawnY, mark.DrawnWidth, mark.DrawnHeight) = (true, x + right, y + up, width, height);
                    return true;
                }
                return false;
            }
        }
        foreach (var (fromX, fromY, toX, toY) in map.Trails)
        {
            var (from, to) = (map.PointOf(fromX, fromY), map.PointOf(toX, toY));
            Trail(new SKPoint(box.MidX + from.X * unit, box.MidY - from.Y * unit), new SKPoint(box.MidX + to.X * unit, box.MidY - to.Y * unit), unit);
        }
        // From the least important to the most, so that a shadow never falls on what matters.
        for (int i = map.Standing.Count - 1; i >= 0; i--)
            if (map.Standing[i] is { IsDrawn: true } mark)
            {
                float x = box.MidX + mark.DrawnX * unit, y = box.MidY - mark.DrawnY * unit, w = mark.DrawnWidth * unit, h = mark.DrawnHeight * unit;
                Draw(mark, SKRect.Create(MathF.Round(x - w / 2), MathF.Round(y - h / 2), MathF.Round(w), MathF.Round(h)), mark.DrawnWidth);
            }
    }

    static (float Right, float Up)[] PlacesOf(MapMark mark, float width, float height)
    {
        if (mark.Lower == 0) return mark.Kind is MarkKind.Army or MarkKind.Move ? Array.ConvertAll(closeBy, place => (place.X * width, place.Y * height)) : here;
        // Below a flag, or beside or above it where something else stands below. A sign leaves the place below to the army.
        float below = mark.Lower + (height - 14) / 2, aside = mark.Lower + (width - 14) / 2;
        return mark.Kind == MarkKind.Sign ? [(aside, 0), (-aside, 0), (0, -below), (0, below)] : [(0, -below), (aside, 0), (-aside, 0), (0, below)];
    }

    static bool IsAtHome(RegionMap map, MapMark mark, float x, float y)
    {
        if (mark.Kind is not (MarkKind.Army or MarkKind.Move)) return true;
        var (across, down) = map.PlaceAt(x, y);
        return map.Atlas.RegionAt(across, down) == (mark.IsAtSea ? -1 : mark.Id);
    }

    bool HasRoom(SKRect place)
    {
        foreach (var other in taken)
            if (place.Left < other.Right && other.Left < place.Right && place.Top < other.Bottom && other.Top < place.Bottom) return false;
        return true;
    }

    // The clear space around it counts too.
    static (float, float) SizeOf(MapMark mark, float grown, float zoom) => mark.Kind switch
    {
        MarkKind.Capital => mark.IsOwn ? (20, 20) : (16.5f, 16.5f),
        MarkKind.Army => (28 * grown, (mark.Strength >= 0 ? 17 : 14) * grown),
        MarkKind.Icons => (38, 14),
        MarkKind.Move => (22, 22),
        MarkKind.Sign => (10, 10),
        _ => zoom > .7f ? (6.5f, 6.5f) : (5, 5),
    };

    void Draw(MapMark mark, SKRect box, float width) => brush.Once(mark.Key, box, mark.Color.Pixel(), 4, inner =>
    {
        float unit = brush.Scale;
        switch (mark.Kind)
        {
            case MarkKind.Capital: Capital(mark, inner, unit); break;
            case MarkKind.Army: Army(mark, inner, width / 28 * unit, unit); break;
            case MarkKind.Icons: Icons(mark, inner, unit); break;
            case MarkKind.Move: Move(mark, inner, unit); break;
            case MarkKind.Sign: brush.Icon(mark.Icon, inner.MidX, inner.MidY, inner.Width, brush.ColorOf(mark.Icon, Tints.Soft)); break;
            default:
                brush.Disc(inner.MidX, inner.MidY, inner.Width / 2 * .62f, Tints.Ink.Fade(.85f));
                brush.Disc(inner.MidX, inner.MidY, inner.Width / 2 * .4f, town);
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

    void Capital(MapMark mark, SKRect box, float unit)
    {
        float radius = (mark.IsOwn ? 9.2f : 7.4f) * unit, ring = (mark.IsOwn ? 1.6f : 1.35f) * unit;
        surfaces.Soften(SKRect.Create(box.MidX - radius, box.MidY - radius, 2 * radius, 2 * radius), radius / unit);
        brush.Disc(box.MidX, box.MidY, radius + 1, Tints.Ink);
        brush.Disc(box.MidX, box.MidY, radius, mark.Color.Pixel());
        radius -= ring;
        brush.Canvas.Save();
        var inside = SKRect.Create(box.MidX - radius, box.MidY - radius, 2 * radius, 2 * radius);
        brush.Canvas.ClipRoundRect(new SKRoundRect(inside, radius), antialias: true);
        brush.Picture(mark.Flag, inside, SKColors.White);
        brush.Canvas.Restore();
        if (mark.IsOwn) brush.Icon("ph:star-fill", box.MidX, box.Top - .6f * unit, 6.5f * unit, brush.Theme.Bright.Pixel());
    }

    void Army(MapMark mark, SKRect outer, float k, float unit)
    {
        var relation = mark.Color.Pixel();
        var box = SKRect.Create(MathF.Round(outer.Left + k), MathF.Round(outer.Top + k), MathF.Round(26 * k), MathF.Round((mark.Strength >= 0 ? 15 : 12) * k));
        surfaces.Plate(box, plate.Mix(relation, .3f), 2.2f);
        brush.Icon(mark.Icon, box.Left + 6.8f * k, box.Top + 6 * k, 9.6f * k, Tints.Cream);
        var flag = SKRect.Create(MathF.Round(box.Left + 12.4f * k), MathF.Round(box.Top + 2 * k), MathF.Round(11.6f * k), MathF.Round(8 * k));
        brush.Picture(mark.Flag, flag, SKColors.White);
        if (mark.Strength >= 0)
        {
            var bar = SKRect.Create(box.Left + 2 * k, box.Top + 11 * k, box.Width - 4 * k, 2.6f * k);
            brush.Fill(bar, Tints.Black(.9f));
            brush.Fill(bar with { Right = bar.Left + bar.Width * mark.Strength }, strength, .4f);
        }
        brush.Edge(box, mark.IsChosen ? chosenEdge : relation.Lighter(.15f), 2.2f, mark.IsChosen ? MathF.Round(1.4f * unit) : 1);
        if (!mark.IsFresh) return;
        brush.Disc(box.Right - .6f * unit, box.Top + .8f * unit, 2.7f * unit, Tints.Ink);
        brush.Disc(box.Right - .6f * unit, box.Top + .8f * unit, 2.1f * unit, brush.Theme.Bright.Pixel());
    }

    void Icons(MapMark mark, SKRect outer, float unit)
    {
        var box = outer;
        box.Inflate(-unit, -unit);
        brush.Fill(box, darkPlate.Fade(.94f), 2);
        brush.Edge(box, brush.Theme.Accent.Pixel().Fade(.5f), 2);
        for (int i = 0; i < mark.Icons.Length; i++)
            if (mark.Icons[i] != "") brush.Icon(mark.Icons[i], box.MidX + (i - 1) * 11.3f * unit, box.MidY, 9 * unit, brush.ColorOf(mark.Icons[i], Tints.Soft));
    }

    void Move(MapMark mark, SKRect box, float unit)
    {
        var color = mark.Color.Pixel();
        surfaces.Disc(SKRect.Create(MathF.Round(box.MidX - 10 * unit), MathF.Round(box.MidY - 10 * unit), MathF.Round(20 * unit), MathF.Round(20 * unit)), color.Darker(.35f), color.Lighter(.25f));
        brush.Icon(mark.Icon, box.MidX, box.MidY, 11.5f * unit, Tints.Cream);
    }
}
