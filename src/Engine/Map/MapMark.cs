namespace Engine;

public enum MarkKind { Capital, Army, Town, Sign, Icons, Move }

/// <summary>Something that stands on the map and keeps its size when that is zoomed.</summary>
public sealed class MapMark(MarkKind kind, float x, float y)
{
    public MarkKind Kind { get; } = kind;

    /// <summary>In texels of the map.</summary>
    public float X { get; } = x;
    public float Y { get; } = y;

    /// <summary>What a press on it means to who has placed it.</summary>
    public int Id { get; init; }
    public bool IsAtSea { get; init; }

    /// <summary>"flag/12", and the icon beside it or alone.</summary>
    public string Flag { get; init; } = "";
    public string Icon { get; init; } = "";
    public string[] Icons { get; init; } = [];

    /// <summary>Its ring or edge.</summary>
    public Color Color { get; init; }

    /// <summary>Ours: a capital is larger, with a star, an army is never left out.</summary>
    public bool IsOwn { get; init; }

    /// <summary>It can still act.</summary>
    public bool IsFresh { get; init; }
    public bool IsChosen { get; init; }

    /// <summary>Its strength from 0 to 1; below 0 none is shown.</summary>
    public float Strength { get; init; } = -1;

    /// <summary>Units below its place: an army stands under the flag of a capital.</summary>
    public float Lower { get; init; }

    // What is drawn once and copied afterwards.
    internal string Key => field ??= $"{Kind} {Flag} {Icon} {string.Join(' ', Icons)} {IsAtSea} {IsOwn} {IsFresh} {IsChosen} {Strength}";

    public bool CanBePressed { get; init; } = kind is MarkKind.Army or MarkKind.Move;

    // Where it was drawn, seen from the middle of the map's control, in units.
    internal bool IsDrawn;
    internal float DrawnX, DrawnY, DrawnWidth, DrawnHeight;
    internal bool Holds(float x, float y) => Math.Abs(x - DrawnX) <= DrawnWidth / 2 && Math.Abs(y - DrawnY) <= DrawnHeight / 2;
}
