namespace Engine;

public enum MarkKind { Capital, Army, Town, Star, Sign, Icons, Move }

/// <summary>Something that stands on the map. It is always seen: where it has little room it is small, and only towns and signs wait until one is near.</summary>
public sealed class MapMark(MarkKind kind, float x, float y)
{
    public MarkKind Kind { get; } = kind;

    /// <summary>In texels of the map.</summary>
    public float X { get; } = x;
    public float Y { get; } = y;

    /// <summary>The region to which it belongs. Marks of one region hang together.</summary>
    public int Id { get; init; }
    public bool IsAtSea { get; init; }

    /// <summary>"flag/12", and the icon beside it or alone.</summary>
    public string Flag { get; init; } = "";
    public string Icon { get; init; } = "";
    public string[] Icons { get; init; } = [];

    /// <summary>Its ring or edge.</summary>
    public Color Color { get; init; }

    /// <summary>Ours: a capital is larger, with a star.</summary>
    public bool IsOwn { get; init; }

    /// <summary>It finds room before others, and is larger where there is little.</summary>
    public bool Matters { get; init; }

    /// <summary>It can still act.</summary>
    public bool IsFresh { get; init; }

    /// <summary>The player has opened it: it finds room before all others.</summary>
    public bool IsChosen { get; init; }

    /// <summary>It has just come here, and shines as if it were chosen; but nobody makes room for it.</summary>
    public bool HasMarched { get; init; }
    internal bool Shines => IsChosen || HasMarched;

    /// <summary>Its icons stand for free places: faint, without a plate, and only near and where nobody stands.</summary>
    public bool IsVacant { get; init; }

    /// <summary>Its strength from 0 to 1; below 0 none is shown.</summary>
    public float Strength { get; init; } = -1;

    /// <summary>Nobody could tell them apart.</summary>
    internal bool IsLike(MapMark other) => (Kind, X, Y, Id, IsAtSea, Flag, Icon) == (other.Kind, other.X, other.Y, other.Id, other.IsAtSea, other.Flag, other.Icon)
        && (Color, IsOwn, Matters, IsFresh, IsChosen, HasMarched, Strength) == (other.Color, other.IsOwn, other.Matters, other.IsFresh, other.IsChosen, other.HasMarched, other.Strength)
        && Icons.AsSpan().SequenceEqual(other.Icons);

    /// <summary>So few texels apart, what belongs to a region hangs at its flag.</summary>
    public static bool AreNear(float across, float down) => Math.Abs(across) < 50 && Math.Abs(down) < 50;

    public bool CanBePressed => Kind is not (MarkKind.Town or MarkKind.Star or MarkKind.Sign) && (IsChosen || !IsVacant);

    // What MarkRoom has found out. A mark hangs at the one before it: an army at the sign of what can be done to it, both at the flag of a capital.
    internal int Number;
    internal MapMark? Before, After;
    internal (int Right, int Up) Side;

    /// <summary>From which nearness on it has each of its sizes.</summary>
    internal readonly float[] From = new float[4];

    /// <summary>Where it is only a dot, it makes way for others.</summary>
    internal (float Right, float Up) Aside;

    /// <summary>The place in texels belongs to the first of those that hang together.</summary>
    internal MapMark First => Before?.First ?? this;

    /// <summary>-1: it isn't seen from so far away.</summary>
    internal int SizeAt(float nearness)
    {
        int size = -1;
        while (size < 3 && From[size + 1] <= nearness) size++;
        return size;
    }

    readonly string[] keys = new string[4];

    /// <summary>What is drawn once for each size and copied afterwards.</summary>
    internal string Key(int size) => keys[size] ??= size < 2 && Kind is MarkKind.Army or MarkKind.Icons ? $"pip {size} {IsFresh} {Shines}"
        : $"{Kind} {size} {Flag} {Icon} {string.Join(' ', Icons)} {IsOwn} {Matters} {IsFresh} {Shines} {Strength} {MarkSizes.IsHelmet(this)}";
}
