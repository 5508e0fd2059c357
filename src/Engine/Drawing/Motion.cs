using SkiaSharp;

namespace Engine;

/// <summary>A window that opens, and the cover behind it, come up softly. What was there in the first picture of a scene stands still.</summary>
sealed class Motion
{
    const float milliseconds = 160;
    readonly Dictionary<Node, (long Since, long Picture)> known = [];
    Scene? scene;
    long now, picture;
    bool isFirst;

    /// <summary>The next picture will be another one, though nothing changes.</summary>
    public bool GoesOn { get; private set; }

    public void Begin(Scene next)
    {
        if (scene != next) known.Clear();
        isFirst = scene != next || !next.Animates;
        (scene, now, GoesOn) = (next, Environment.TickCount64, false);
        picture++;
    }

    /// <summary>How far it has come up: 1 is all of the way.</summary>
    public float PartOf(Node node)
    {
        // Hidden since the last picture: it comes up again.
        long since = known.TryGetValue(node, out var last) && last.Picture == picture - 1 ? last.Since : isFirst ? now - (long)milliseconds : now;
        known[node] = (since, picture);
        float left = 1 - (now - since) / milliseconds;
        if (left <= 0) return 1;
        GoesOn = true;
        return 1 - left * left;
    }

    /// <summary>What is drawn until the canvas is restored is as faint as that.</summary>
    public static void Fade(SKCanvas canvas, SKRect box, float part)
    {
        using var paint = new SKPaint { Color = SKColors.White.Fade(part) };
        canvas.SaveLayer(box, paint);
    }
}
