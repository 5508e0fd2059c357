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

    /// <summary>The next picture will be another one.</summary>
    public bool GoesOn => measuring is not null;

    /// <param name="box">The control in pixels.</param>
    public void Draw(SKRect box, SKCanvas canvas)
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
            foreach (int region in changes) PaintRegion(region, height);
        }
        using var image = SKImage.FromPixels(picture.Info, picture.GetPixels(), picture.RowBytes);
        canvas.DrawImage(image, new SKRect(x - left, y - top, x - left + width, y - top + height), box, SKSamplingOptions.Default);
    }

    // A border between countries colours a strip of both sides.
    void PaintRegion(int region, int height)
    {
        int around = (int)(36 * height / 720f);
        var box = map.Atlas.Box(region);
        Paint(SKRectI.Intersect(new SKRectI((int)(box.Left * scale) - left - around, (int)(box.Top * scale) - top - around,
            (int)(box.Right * scale) - left + around, (int)(box.Bottom * scale) - top + around), new SKRectI(0, 0, picture.Width, picture.Height)), height);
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
        var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        var pixelsToWrite = MemoryMarshal.CreateSpan(ref MemoryMarshal.GetReference(pixels), pixels.Length);
        int from = Math.Max(0, dx), to = Math.Max(0, -dx), count = width - Math.Abs(dx);
        for (int i = 0; i < rows - Math.Abs(dy); i++)
        {
            int row = dy > 0 ? i : rows - 1 - i;
            pixels.Slice((row + dy) * width + from, count).CopyTo(pixelsToWrite[(row * width + to)..]);
        }
        if (dy != 0) Paint(dy > 0 ? new SKRectI(0, rows - dy, width, rows) : new SKRectI(0, 0, width, -dy), height);
        if (dx != 0) Paint(dx > 0 ? new SKRectI(width - dx, 0, width, rows) : new SKRectI(0, 0, -dx, rows), height);
    }

    void Paint(SKRectI part, int height)
    {
        if (part.Width <= 0 || part.Height <= 0) return;
        var ink = new MapInk(map, field, scale, height / 720f);
        nint pixels = picture.GetPixels();
        int rowBytes = picture.RowBytes;
        Parallel.For(part.Top, part.Bottom, y =>
        {
            Span<int> row = stackalloc int[Math.Min(part.Width, 512)];
            for (int x = part.Left; x < part.Right; x += row.Length)
            {
                var some = row[..Math.Min(row.Length, part.Right - x)];
                ink.Paint(some, left + x, top + y);
                Marshal.Copy(some.ToArray(), 0, pixels + y * rowBytes + x * 4, some.Length);
            }
        });
    }
}
