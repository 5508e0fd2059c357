namespace Rules;

/// <summary>Why an order isn't carried out.</summary>
public enum Refusal
{
    None, TooDear, NoRoom, FullArmy, HighestLevel, NoTechnology, NoBarrack, NoRegions, NoMember,

    /// <summary>It isn't his to decide, or there is no such thing.</summary>
    NotHere,
}

/// <summary>What has become of a player's order: it is done and has cost this, or nothing has changed.</summary>
public readonly record struct Outcome(Cost Price, Refusal Refusal = Refusal.None)
{
    public bool IsDone => Refusal == Refusal.None;

    /// <summary>The country or organization that has been made.</summary>
    public int Made { get; init; }

    /// <summary>What those say whom he has addressed.</summary>
    public IReadOnlyList<OfferAnswer> Answers { get => field ?? []; init; }

    public static implicit operator Outcome(Refusal refusal) => new(default, refusal);
}
