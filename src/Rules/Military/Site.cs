namespace Rules;

/// <summary>Where divisions stand. A garrison stands on land too, beside the army of its region.</summary>
public enum Ground { Land, Sea, Garrison }

/// <summary>A region by its number and its ground: the fifth region of the sea, or the garrison of the fifth one on land.</summary>
public readonly record struct Site(int Region, Ground Ground)
{
    public static Site Land(int region) => new(region, Ground.Land);
    public static Site Sea(int region) => new(region, Ground.Sea);
}
