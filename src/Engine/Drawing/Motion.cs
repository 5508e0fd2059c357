using SkiaSharp;

namespace Engine;

/// <summary>
/// What moves between two states of a scene, which itself only knows the last one: windows come up and go, buttons light up, counters run.
/// What was there in the first picture of a scene stands still, and so does everything while animations are off.
/// </summary>
sealed class Motion
{
    const float opening = 160, dropping = 180, closing = 110, lighting = 80, pressing = 40, counting = 350;

    readonly Dictionary<Node, (long Since, long Picture)> arrived = [];
    readonly Dictionary<Control, (bool Hovered, bool Held, long Since, float Takes)> before = [];
    readonly Dictionary<Label, (long From, long To, long Since)> counters = [];
    Scene? scene;
    Control? hovered, held;
    SKImage? last, leaving;
    float gone;
    long now, picture, closed;
    bool isFirst;

    /// <summary>In milliseconds.</summary>
    public Func<long> Clock { get; set; } = () => Environment.TickCount64;

    /// <summary>The next picture will be another one, though nothing changes.</summary>
    public bool GoesOn { get; private set; }

    /// <param name="canvas">Still shows the picture before this one.</param>
    /// <param name="place">Of the page that leaves, in pixels.</param>
    public void Begin(Scene next, SKCanvas canvas, SKRectI place)
    {
        float away = next.Leaving is { } page ? Math.Abs(page.Right) + Math.Abs(page.Up) : 0;
        // Nearer than before: it is another page.
        if (next.Leaving is null || leaving is null || away < gone)
        {
            leaving?.Dispose();
            leaving = next.Leaving is null ? null : canvas.Surface?.Snapshot(place);
        }
        gone = away;
        isFirst = scene != next || !next.Animates;
        (now, GoesOn) = (Clock(), false);
        if (isFirst)
        {
            arrived.Clear();
            before.Clear();
            counters.Clear();
            Forget();
        }
        else
        {
            Remember(hovered, next);
            if (next.Hovered != hovered) Remember(next.Hovered, next);
            if (next.Leaving is null && HasClosedWindow())
            {
                Forget();
                (last, closed) = (canvas.Surface?.Snapshot(), now);
            }
        }
        (scene, hovered, held) = (next, next.Hovered, next.Held);
        picture++;
    }

    void Remember(Control? control, Scene next)
    {
        if (control is not Button or Cover) return;
        bool wasLit = control == hovered, wasDown = control == held, isDown = control == next.Held;
        if (wasLit != (control == next.Hovered) || wasDown != isDown) before[control] = (wasLit, wasDown, now, wasDown == isDown ? lighting : pressing);
    }

    bool HasClosedWindow()
    {
        foreach (var (node, seen) in arrived)
            if (seen.Picture == picture && node is Window && !node.ShownInTree) return true;
        return false;
    }

    /// <summary>The window has lost its pixels.</summary>
    public void Forget()
    {
        last?.Dispose();
        leaving?.Dispose();
        (last, leaving) = (null, null);
    }

    /// <summary>What has been closed in this picture or shortly before fades away over everything, or moves aside.</summary>
    /// <param name="place">Where the page that leaves has come to.</param>
    public void Finish(SKCanvas canvas, SKRect place)
    {
        if (leaving is not null) canvas.DrawImage(leaving, MathF.Round(place.Left), MathF.Round(place.Top), SKSamplingOptions.Default);
        if (last is null) return;
        float left = Left(closed, closing);
        using var paint = new SKPaint { Color = SKColors.White.Fade(left) };
        if (left > 0) canvas.DrawImage(last, 0, 0, SKSamplingOptions.Default, paint);
        else
        {
            last.Dispose();
            last = null;
        }
    }

    /// <summary>1 when it has just begun, 0 when it is over.</summary>
    float Left(long since, float takes)
    {
        float left = Math.Clamp(1 - (now - since) / takes, 0, 1);
        GoesOn |= left > 0;
        return left;
    }

    /// <summary>How far a window, its cover or what drops in has come: 1 is all of the way.</summary>
    public float PartOf(Node node)
    {
        // Hidden since the last picture: it comes again. A page that pushes another aside is whole from the start.
        long since = arrived.TryGetValue(node, out var known) && known.Picture == picture - 1 ? known.Since : isFirst || scene?.Leaving is not null ? now - (long)dropping : now;
        arrived[node] = (since, picture);
        float left = Left(since, node is Window or Cover ? opening : dropping);
        return 1 - left * left;
    }

    /// <summary>How a button looked before the hand came, went or pressed, and how much of that is still to be seen.</summary>
    public (bool Hovered, bool Held, float Part) Before(Control control)
    {
        if (before.Count == 0 || !before.TryGetValue(control, out var look)) return default;
        float left = Left(look.Since, look.Takes);
        if (left == 0) before.Remove(control);
        return (look.Hovered, look.Held, left);
    }

    /// <summary>The number that a counter has reached on its way to the one that it holds.</summary>
    public string TextOf(Label label)
    {
        if (!label.Counts || !long.TryParse(label.Text, Label.Numbers, Label.Spaces, out long to)) return label.Text;
        if (!counters.TryGetValue(label, out var count)) counters[label] = count = (to, to, 0);
        float left = Left(count.Since, counting);
        long shown = count.To - (long)((count.To - count.From) * left * left);
        if (count.To == to) return left > 0 ? shown.ToString("#,0", Label.Spaces) : label.Text;
        counters[label] = (shown, to, now);
        GoesOn = true;
        return shown.ToString("#,0", Label.Spaces);
    }

    /// <summary>What is drawn until the canvas is restored is as faint as that.</summary>
    public static void Fade(SKCanvas canvas, SKRect box, float part)
    {
        using var paint = new SKPaint { Color = SKColors.White.Fade(part) };
        canvas.SaveLayer(box, paint);
    }
}
