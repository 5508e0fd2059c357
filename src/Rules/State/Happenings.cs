namespace Rules;

// What the world tells whoever listens: what has happened, never what to draw.
partial class World
{
    /// <summary>The country has another colour, or more waits for its answer.</summary>
    public event Action<int>? CountryChanged;

    /// <summary>By a player, for whichever country.</summary>
    public event Action? ColorChosen;

    public event Action<ArmyStep>? ArmyMoved;
    public event Action? AgeChanged;

    /// <summary>For the log.</summary>
    public event Action<string>? Noted;
}

/// <param name="IsPart">Some of its divisions have stayed: there is an army more.</param>
public readonly record struct ArmyStep(int Country, Site From, Site To, bool IsPart);
