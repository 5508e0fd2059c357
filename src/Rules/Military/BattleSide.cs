namespace Rules;

/// <summary>One side of a battle, as the forecast sees it.</summary>
public sealed class BattleSide
{
    /// <summary>-1: nobody's.</summary>
    public int Country_ID = -1;

    /// <summary>The divisions that fight; -1 for one that doesn't.</summary>
    public readonly int[] Divisions_Types = World.Fill(10, -1), Divisions_Rangs = new int[10];
    public readonly float[] Divisions_Bars = new float[10], Divisions_Morales = new float[10];

    /// <summary>How many there are, and how many of each class (1 to 3).</summary>
    public int UnitsInArmy_Amt;
    public readonly int[] Class_Amt = new int[4];

    /// <summary>What each class can do, and all together. Every modifier takes a part of it.</summary>
    public readonly int[] Class_Power = new int[4];
    public int Power => Class_Power[1] + Class_Power[2] + Class_Power[3];

    /// <summary>The average morale, not a number when nobody fights, and the sum of all ranks.</summary>
    public float Morale, Rangs;

    public bool Has(int ofClass) => Class_Amt[ofClass] > 0;

    /// <summary>Takes so many percent of the power of one class, or of all.</summary>
    public void Reduce(int percent, int onlyClass = 0)
    {
        for (int c = 1; c <= 3; c++)
            if (onlyClass == 0 || onlyClass == c) Class_Power[c] -= Class_Power[c] * percent / 100;
    }
}
