using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The painted map: a picture somewhat larger than the window. Dragging copies it, and paints only the strips that come into view;
/// a region that has changed paints its own rectangle.
/// </summary>
sealed class MapPicture(RegionMap map)
{
    const float margin = .125f;
    CountryField field = new(map.Atlas, map.Groups);
    int[] measured = [.. map.Groups];

    // New borders are measured beside the running game. Until then the changed regions have their colours, but not yet strong edges.
    Task<CountryField>? measuring;
    readonly HashSet<int> waiting = [];
    SKBitmap picture = new(1, 1);
    float scale;
    int look = -1;

    // The texel under the upper left corner of the picture, as a whole number of pixels.
    int left, top;

    // The chosen region lights up, breathes once and then shines evenly: until then its dark picture lies over it, more or less faint.
    const float breath = 1600;
    SKImage? dark;
    SKPointI darkAt;
    long litAt;
    int lit = -1;

    /// <summary>The next picture will be another one.</summary>
    public bool GoesOn => measuring is not null || dark is not null;

    /// <param name="box">The control in pixels.</param>
    public void Draw(SKRect box, SKCanvas canvas, bool animates)
    {
        int width = (int)box.Width, height = (int)box.Height;
        float now = height / (map.Atlas.Height * map.Seen);
        int x = (int)MathF.Round(map.CenterX * now - width / 2f), y = (int)MathF.Round(map.CenterY * now - height / 2f);
        var changes = map.TakeChanges();
        bool isNew = scale != now || look != map.Look || picture.Width < width || picture.Height < height;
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
        if (lit != map.Selected || isNew) Light(animates && !isNew);
        if (isNew)
        {
            (scale, look) = (now, map.Look);
            int marginX = (int)(width * margin), marginY = (int)(height * margin);
            if (picture.Width != width + 2 * marginX || picture.Height != height + 2 * marginY)
            {
                picture.Dispose();
                picture = new SKBitmap(width + 2 * marginX, height + 2 * marginY, SKColorType.Bgra8888, SKAlphaType.Opaque);
            }
            (left, top) = (x - marginX, y - marginY);
            Paint(new SKRectI(0, 0, picture.Width, picture.Height), height);
        }
        else
        {
            if (x < left || y < top || x + width > left + picture.Width || y + height > top + picture.Height)
                Shift(x - (picture.Width - width) / 2, y - (picture.Height - height) / 2, height);
            foreach (int region in changes) Paint(Around(region), height);
        }
        using var image = SKImage.FromPixels(picture.Info, picture.GetPixels(), picture.RowBytes);
        canvas.DrawImage(image, new SKRect(x - left, y - top, x - left + width, y - top + height), box, SKSamplingOptions.Default);
        if (dark is not null) Breathe(canvas, box, x, y);
    }

    /// <summary>Before the region that has been chosen is painted in its light.</summary>
    void Light(bool softly)
    {
        lit = map.Selected;
        dark?.Dispose();
        dark = null;
        if (!softly || lit < 0 || Around(lit) is not { Width: > 0, Height: > 0 } part) return;
        using var still = new SKBitmap();
        picture.ExtractSubset(still, part);
        (dark, darkAt, litAt) = (SKImage.FromBitmap(still), new SKPointI(part.Left + left, part.Top + top), Environment.TickCount64);
    }

    void Breathe(SKCanvas canvas, SKRect box, int x, int y)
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
        canvas.DrawImage(dark, box.Left + darkAt.X - x, box.Top + darkAt.Y - y, SKSamplingOptions.Default, paint);
        canvas.Restore();
    }

    /// <summary>The part of the picture that a region colours: a border between countries shines on both sides.</summary>
    SKRectI Around(int region)
    {
        int beyond = (int)(36 * picture.Height / (1 + 2 * margin) / 720f);
        var box = map.Atlas.Box(region);
        return SKRectI.Intersect(new SKRectI((int)(box.Left * scale) - left - beyond, (int)(box.Top * scale) - top - beyond,
            (int)(box.Right * scale) - left + beyond, (int)(box.Bottom * scale) - top + beyond), new SKRectI(0, 0, picture.Width, picture.Height));
    }

    void Shift(int newLeft, int newTop, int height)
    {
        int dx = newLeft - left, dy = newTop - top, width = picture.Width, rows = picture.Height;
        (left, top) = (newLeft, newTop);
        if (Math.Abs(dx) >= width || Math.Abs(dy) >= rows)
        {
            Paint(new SKRectI(0, 0, width, rows), height);
            return;
        }
        int from = Math.Max(0, dx), to = Math.Max(0, -dx), count = width - Math.Abs(dx);
        for (int i = 0; i < rows - Math.Abs(dy); i++)
        {
            int row = dy > 0 ? i : rows - 1 - i;
            Row(row + dy).Slice(from, count).CopyTo(Row(row)[to..]);
        }
        if (dy != 0) Paint(dy > 0 ? new SKRectI(0, rows - dy, width, rows) : new SKRectI(0, 0, width, -dy), height);
        if (dx != 0) Paint(dx > 0 ? new SKRectI(width - dx, 0, width, rows) : new SKRectI(0, 0, -dx, rows), height);
    }

    void Paint(SKRectI part, int height)
    {
        if (part.Width <= 0 || part.Height <= 0) return;
        var ink = new MapInk(map, field, scale, height / 720f);
        Parallel.For(part.Top, part.Bottom, y => ink.Paint(Row(y).Slice(part.Left, part.Width), left + part.Left, top + y));
    }

    /// <summary>A row of the picture, to write into.</summary>
    Span<int> Row(int y)
    {
        var pixels = MemoryMarshal.Cast<byte, int>(picture.GetPixelSpan());
        return MemoryMarshal.CreateSpan(ref MemoryMarshal.GetReference(pixels), pixels.Length).Slice(y * picture.Width, picture.Width);
    }
}
