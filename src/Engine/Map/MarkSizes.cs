namespace Engine;

/// <summary>The four sizes of each mark: a dot, a pip, a flag or helmet, and all that it can tell.</summary>
static class MarkSizes
{
    public const int Pip = 1, Flag = 2, Whole = 3;

    static readonly float[] capital = [5.5f, 9, 12.5f, 16.5f], move = [8.5f, 12, 16, 22];

    /// <summary>All marks grow alike: so what is apart once stays apart.</summary>
    public static float Growth(float zoom) => Math.Clamp(.6f + .8f * zoom, .7f, 1.25f);

    /// <summary>How near one is: units of a mark that a texel takes.</summary>
    public static float Nearness(float zoom) => zoom / Growth(zoom);

    /// <summary>At the flag of its own country a flag tells nothing.</summary>
    public static bool IsHelmet(MapMark mark) => mark.First is { Kind: MarkKind.Capital } capital && capital.Flag == mark.Flag;

    /// <summary>All but dots and pips leave a unit free around them.</summary>
    public static (float Width, float Height) Of(MapMark mark, int size)
    {
        float bar = mark.Strength < 0 ? 0 : 3;
        return (mark.Kind, size) switch
        {
            (MarkKind.Town, _) => (5, 5),
            (MarkKind.Star, _) => (10, 10),
            (MarkKind.Sign, _) => (7, 7),
            (MarkKind.Capital, _) => Round(capital[size] * (mark.IsOwn ? 1.2f : 1)),
            (MarkKind.Move, _) => Round(move[size]),
            (_, 0) => (3.6f, 3.2f),
            (_, Pip) => mark.Matters ? (8, 7) : (6.5f, 5.5f),
            (MarkKind.Icons, Flag) => (26, 10),
            (MarkKind.Icons, _) => (38, 14),
            (_, Flag) => IsHelmet(mark) ? (14, 11.5f + bar) : (15, 12 + bar),
            _ => (28, 14 + bar),
        };
    }

    static (float, float) Round(float width) => (width, width);

    /// <summary>From which nearness on it is worth the room: so the whole map shows pips, half of it flags, and as much as a game opens with the plates of armies.</summary>
    public static float WorthFrom(MapMark mark, int size) => (mark.Kind, size) switch
    {
        (MarkKind.Town or MarkKind.Star or MarkKind.Sign, 0) => .42f,
        (MarkKind.Town or MarkKind.Star or MarkKind.Sign, _) => float.PositiveInfinity,
        (MarkKind.Move, Whole) => .3f,
        (MarkKind.Army or MarkKind.Icons, Flag) => mark.Matters ? .25f : .28f,
        (MarkKind.Army, Whole) => mark.Before?.Kind == MarkKind.Move ? float.PositiveInfinity : mark.Before is null ? .42f : .6f,
        (MarkKind.Icons, Whole) => .42f,
        _ => 0,
    };

    /// <summary>In how many turns room is given out.</summary>
    public const int Turns = 6;

    /// <summary>Everybody has a pip before anybody gets a flag, but for what the player has chosen.</summary>
    public static int TurnOf(MapMark mark, int size) => (mark.Kind, size) switch
    {
        _ when mark.IsChosen => 0,
        (MarkKind.Capital or MarkKind.Move, Pip) => 0,
        (MarkKind.Capital or MarkKind.Move, _) => size,
        (_, Pip) => mark.Before is null || mark.Matters ? 0 : 1,
        _ => size + 2,
    };
}
