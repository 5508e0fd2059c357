namespace Rules;

/// <summary>The army in a region. Only "alive" tells whether there is one: what the last one has left behind stays written, and counts for nothing.</summary>
public sealed class Army
{
    public bool isAlive;
    public int Owner_Currenting, MovePoints, Pattern_Of_Troops;

    /// <summary>Kind of troops 0 to 6, or -1 for an empty slot.</summary>
    public readonly int[] Divisions_Types = new int[10], Divisions_Rangs = new int[10];
    public readonly float[] Divisions_Bars = new float[10], Divisions_Morales = new float[10];

    /// <summary>The flag of the country that raised the division, and the region where it did.</summary>
    public readonly int[] Divisions_Flags = new int[10], Divisions_Homes = new int[10];

    /// <summary>How many there are, whether or not it is alive.</summary>
    internal int Divisions => Divisions_Types.Length - Divisions_Types.AsSpan().Count(-1);

    public bool IsOf(int country) => isAlive && Owner_Currenting == country;
}
