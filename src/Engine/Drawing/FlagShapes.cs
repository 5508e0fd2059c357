using SkiaSharp;

namespace Engine;

/// <summary>Shapes of flags that follow from a rule: 2 wide and high, the middle at 0.</summary>
static class FlagShapes
{
    // How far the inner corners of a star lie from its middle, by its points; with more points they lie further out.
    static readonly Dictionary<int, float> inner = new() { [4] = .32f, [5] = .382f, [6] = .577f, [7] = .56f, [8] = .5f, [9] = .6f, [10] = .62f };
    static readonly Dictionary<int, SKPath> stars = [], suns = [];

    public static SKPath Disc { get; } = Made(path => path.AddCircle(0, 0, 1));
    public static SKPath Plus { get; } = Made(path => path.AddPoly([new(-.33f, -1), new(.33f, -1), new(.33f, -.33f), new(1, -.33f), new(1, .33f), new(.33f, .33f),
        new(.33f, 1), new(-.33f, 1), new(-.33f, .33f), new(-1, .33f), new(-1, -.33f), new(-.33f, -.33f)]));

    public static SKPath Shield { get; } = Made(path =>
    {
        path.MoveTo(-.85f, -1);
        path.LineTo(.85f, -1);
        path.LineTo(.85f, .05f);
        path.CubicTo(.85f, .55f, .5f, .8f, 0, 1);
        path.CubicTo(-.5f, .8f, -.85f, .55f, -.85f, .05f);
        path.Close();
    });

    /// <summary>Open towards the fly.</summary>
    public static SKPath Crescent { get; } = Made(path =>
    {
        // Both circles meet at this angle, seen from the middle of each.
        float outer = Degrees(MathF.Acos((1 + Aside * Aside - Hole * Hole) / (2 * Aside))), within = Degrees(MathF.Acos((1 - Aside * Aside - Hole * Hole) / (2 * Aside * Hole)));
        path.AddArc(new SKRect(-1, -1, 1, 1), outer, 360 - 2 * outer);
        path.ArcTo(new SKRect(Aside - Hole, -Hole, Aside + Hole, Hole), -within, 2 * within - 360, false);
        path.Close();
    });

    const float Aside = .3f, Hole = .8f;
    static float Degrees(float angle) => angle * 180 / MathF.PI;

    public static SKPath Star(int points) => Kept(stars, points, path => Corners(path, 2 * points, i => i % 2 == 0 ? 1 : inner.GetValueOrDefault(points, .7f)));

    /// <summary>A disc and rays that stand free of it.</summary>
    public static SKPath Sun(int rays) => Kept(suns, rays, path =>
    {
        path.AddCircle(0, 0, .52f);
        float half = .32f * MathF.Tau / rays;
        for (int i = 0; i < rays; i++)
        {
            float angle = i * MathF.Tau / rays - MathF.PI / 2;
            path.AddPoly([At(angle, 1), At(angle + half, .6f), At(angle - half, .6f)]);
        }
    });

    static SKPath Kept(Dictionary<int, SKPath> all, int key, Action<SKPathBuilder> make)
    {
        lock (all) return all.TryGetValue(key, out var path) ? path : all[key] = Made(make);
    }

    static SKPath Made(Action<SKPathBuilder> make)
    {
        using var path = new SKPathBuilder();
        make(path);
        return path.Detach();
    }

    static void Corners(SKPathBuilder path, int count, Func<int, float> far) =>
        path.AddPoly([.. Enumerable.Range(0, count).Select(i => At(i * MathF.Tau / count - MathF.PI / 2, far(i)))]);

    static SKPoint At(float angle, float far) => new(far * MathF.Cos(angle), far * MathF.Sin(angle));
}
