using SkiaSharp;

namespace Engine;

/// <summary>
/// The painted map. Its sheet is somewhat larger than what is seen, so that dragging only copies it; a region that has changed paints its own rectangle.
/// A sheet for another scale or place is painted beside the running game. Until it is ready, the old one is shown enlarged or shrunk.
/// </summary>
sealed class MapPicture(RegionMap map) : IDisposable
{
    // How far a sheet reaches beyond the view, and how near to its edge the next one is begun.
    const float margin = .1f, lead = .04f;

    // More pixels can't be smoothed within a frame.
    const int mostSmoothed = 3_000_000;
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    CountryField field = new(map.Atlas, map.Groups);
    int[] measured = [.. map.Groups];

    // New borders are measured beside the running game. Until then the changed regions have their colours, but not yet strong edges.
    Task<CountryField>? measuring;
    readonly HashSet<int> waiting = [];

    MapSheet sheet = new(new SKRectI(0, 0, 1, 1), 0, 0, isMuted: false);
    Task<MapSheet>? next;

    // What lies around a sheet that has become too small, in a few large dots: it lasts for some steps of the hand.
    MapSheet? around;

    // What has changed since the next sheet was begun, or while one is due.
    readonly HashSet<int> missed = [];
    int look = -1;

    // While the hand still zooms, a new sheet would be out of date before it is ready.
    float lastScale;
    bool zooms;

    // The chosen region lights up, breathes once and then shines evenly: until then its dark picture lies over it, more or less faint.
    const float breath = 1600;
    SKImage? dark;
    SKPointI darkAt;
    long litAt;
    int lit = -1;

    /// <summary>The next picture will be another one.</summary>
    public bool GoesOn => measuring is not null || dark is not null || next is not null || zooms;

    public long DrawnAt { get; set; }

    /// <param name="box">The control in pixels.</param>
    public void Draw(SKRect box, SKCanvas canvas, bool animates)
    {
        int width = (int)box.Width, height = (int)box.Height;
        float scale = height / (map.Atlas.Height * map.Seen), unit = height / 720f;
        var view = SKRectI.Create((int)MathF.Round(map.CenterX * scale - width / 2f), (int)MathF.Round(map.CenterY * scale - height / 2f), width, height);
        var changes = map.TakeChanges();
        bool isNew = look != map.Look;
        (zooms, lastScale) = (!isNew && scale != lastScale, scale);
        MeasureBorders(changes);
        if (next is null or { IsCompleted: true } || isNew) TakeNext(changes);
        // Nearly all land becomes muted, or gets its colours back: the sheet stays as it is until there is another one.
        bool turns = sheet.IsMuted != map.MutesTheRest;
        if (changes.Count > 0 || isNew) ForgetAround();
        if (lit != map.Selected && !turns || sheet.Scale != scale) Light(animates && !isNew && sheet.Scale == scale);
        if (isNew)
        {
            look = map.Look;
            Replace(Sheet(view, scale, unit));
            sheet.Paint(Ink(sheet), old: null);
        }
        else
        {
            if (turns) missed.UnionWith(changes);
            else if (changes.Count > 0) Paint(changes);
            if (next is null && !zooms && (turns || sheet.Scale != scale || sheet.Unit != unit || !sheet.Place.Contains(Larger(view, lead)))) Begin(Sheet(view, scale, unit));
        }
        Show(view, scale, unit, box, canvas);
        if (dark is not null) Breathe(canvas, box, view);
    }

    MapInk Ink(MapSheet sheet) => new(map, field, sheet, map.Selected);

    MapSheet Sheet(SKRectI view, float scale, float unit) => new(Larger(view, margin), scale, unit, map.MutesTheRest);

    static SKRectI Larger(SKRectI view, float part) => SKRectI.Inflate(view, (int)(view.Width * part), (int)(view.Height * part));

    void MeasureBorders(List<int> changes)
    {
        if (measuring is { IsCompleted: true })
        {
            field = measuring.Result;
            measuring = null;
            changes.AddRange(waiting);
            waiting.Clear();
        }
        if (measuring is null && !measured.AsSpan().SequenceEqual(map.Groups))
        {
            int[] groups = measured = [.. map.Groups];
            // Where all is painted anew, it is painted once.
            if (look != map.Look) field = new CountryField(map.Atlas, groups);
            else measuring = Task.Run(() => new CountryField(map.Atlas, groups));
        }
        if (measuring is not null) waiting.UnionWith(changes);
    }

    void Begin(MapSheet begun)
    {
        var (old, ink) = (sheet, Ink(begun));
        missed.Clear();
        if (old.IsMuted != begun.IsMuted) Light(softly: false);
        next = Task.Run(() =>
        {
            begun.Paint(ink, old.Scale == begun.Scale && old.Unit == begun.Unit && old.IsMuted == begun.IsMuted ? old : null);
            return begun;
        });
    }

    void TakeNext(List<int> changes)
    {
        if (next is not null) Replace(next.Result);
        next = null;
        changes.AddRange(missed);
        missed.Clear();
    }

    void Replace(MapSheet newer)
    {
        sheet.Dispose();
        sheet = newer;
    }

    void Paint(List<int> regions)
    {
        sheet.Paint(Ink(sheet), regions.ConvertAll(region => sheet.Around(map.Atlas.Box(region))));
        if (next is not null) missed.UnionWith(regions);
    }

    void Show(SKRectI view, float scale, float unit, SKRect box, SKCanvas canvas)
    {
        if (sheet.Scale == scale && sheet.Place.Contains(view))
        {
            ForgetAround();
            sheet.Draw(canvas, view, box, SKSamplingOptions.Default);
            return;
        }
        float larger = scale / sheet.Scale;
        var known = SKRectI.Intersect(view, new SKRectI((int)MathF.Ceiling(sheet.Place.Left * larger), (int)MathF.Ceiling(sheet.Place.Top * larger),
            (int)MathF.Floor(sheet.Place.Right * larger), (int)MathF.Floor(sheet.Place.Bottom * larger)));
        if (known.IsEmpty) known = new SKRectI(view.Left, view.Top, view.Left, view.Top);
        else sheet.Draw(canvas, Scaled(known, 1 / larger), OnScreen(known), view.Width * view.Height > mostSmoothed ? SKSamplingOptions.Default : smooth);
        float dot = Math.Max(3, unit * 8 / 3);
        foreach (var part in MapSheet.Without(view, known))
        {
            // Who drags lacks a narrow strip; who zooms, more with each step.
            if (sheet.Scale != scale) Sketch(part, Around(view, scale, unit, dot));
            else
            {
                using var strip = Rough(part, scale, unit, dot);
                Sketch(part, strip);
            }
        }

        SKRect OnScreen(SKRectI part) => SKRect.Create(box.Left + part.Left - view.Left, box.Top + part.Top - view.Top, part.Width, part.Height);

        void Sketch(SKRectI part, MapSheet rough)
        {
            // To smooth each pixel of a large window would take longer than all the rest.
            float grain = Math.Max(1, MathF.Floor(unit * 4 / 3));
            var small = SKRect.Create(part.Width / grain, part.Height / grain);
            using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(small.Width), (int)MathF.Ceiling(small.Height), SKColorType.Bgra8888, SKAlphaType.Opaque));
            rough.Draw(surface.Canvas, Scaled(part, rough.Scale / scale), small, smooth);
            using var soft = surface.Snapshot();
            Bands.Draw(canvas, OnScreen(part), band => band.DrawImage(soft, small, OnScreen(part), SKSamplingOptions.Default));
        }
    }

    /// <summary>Reaches beyond the view and is painted for one from farther away, so that it serves the next steps too.</summary>
    MapSheet Around(SKRectI view, float scale, float unit, float dot)
    {
        if (around is not null && around.Place.Contains(SKRectI.Ceiling(Scaled(view, around.Scale / scale), outwards: true))) return around;
        ForgetAround();
        const float reach = .3f;
        return around = Rough(Larger(view, reach), scale, unit, dot * (1 + 2 * reach));
    }

    /// <param name="dot">How many pixels wide each of its own will be.</param>
    MapSheet Rough(SKRectI place, float scale, float unit, float dot)
    {
        var rough = new MapSheet(SKRectI.Ceiling(Scaled(place, 1 / dot), outwards: true), scale / dot, unit / dot, sheet.IsMuted);
        rough.Paint(Ink(rough), old: null);
        return rough;
    }

    void ForgetAround()
    {
        around?.Dispose();
        around = null;
    }

    static SKRect Scaled(SKRectI box, float by) => new(box.Left * by, box.Top * by, box.Right * by, box.Bottom * by);

    /// <summary>Before the region that has been chosen is painted in its light.</summary>
    void Light(bool softly)
    {
        // The last one is still lit, and may lie beside it.
        if (softly && lit >= 0) sheet.Paint(new MapInk(map, field, sheet, selected: -1), [sheet.Around(map.Atlas.Box(lit))]);
        lit = map.Selected;
        dark?.Dispose();
        dark = null;
        if (!softly || lit < 0 || sheet.Around(map.Atlas.Box(lit)) is not { Width: > 0, Height: > 0 } part) return;
        (dark, darkAt, litAt) = (sheet.Copy(part), part.Location, Environment.TickCount64);
    }

    void Breathe(SKCanvas canvas, SKRect box, SKRectI view)
    {
        float time = (Environment.TickCount64 - litAt) / breath;
        if (time >= 1)
        {
            dark!.Dispose();
            dark = null;
            return;
        }
        using var paint = new SKPaint { Color = SKColors.White.Fade((1 - time) * (.5f + .5f * MathF.Cos(4 * MathF.PI * time))) };
        canvas.Save();
        canvas.ClipRect(box);
        canvas.DrawImage(dark, box.Left + darkAt.X - view.Left, box.Top + darkAt.Y - view.Top, SKSamplingOptions.Default, paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        // It reads the old sheet.
        next?.Result.Dispose();
        sheet.Dispose();
        around?.Dispose();
        dark?.Dispose();
    }
}
