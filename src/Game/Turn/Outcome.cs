namespace Game;

/// <summary>Why an order isn't carried out.</summary>
public enum Refusal { None, TooDear, NoRoom, FullArmy, HighestLevel, NoTechnology, NoBarrack, NoRegions, NotHere }

/// <summary>What has become of a player's order: it is done and has cost this, or nothing has changed.</summary>
public readonly record struct Outcome(Cost Price, Refusal Refusal = Refusal.None)
{
    public bool IsDone => Refusal == Refusal.None;
    public static implicit operator Outcome(Refusal refusal) => new(default, refusal);
}
