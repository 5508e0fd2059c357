namespace Rules;

// What a country sets out for, and what it makes of it in the end.
partial class World
{
    /// <param name="aims">Some of those that there are for it.</param>
    public Outcome Pursue(int c, CountryGoalType goal, int[] aims)
    {
        if (aims.Length == 0 || aims.Length > MostAims(goal) || aims.Except(AimsFor(c, goal)).Any()) return Refusal.NotHere;
        int[] four = [.. aims, -1, -1, -1, -1];
        Country_Do_Add_Goal(c, goal, four[0], four[1], four[2], four[3]);
        return Refusal.None;
    }

    public Outcome GiveUpGoal(int c) => Do(Ctrs_Classes[c].GoalType != CountryGoalType.None, () => Country_Do_Annul_Goal(c));

    /// <param name="face">What the country takes over from the one that it forms.</param>
    /// <param name="nations">Those of the goal that rise or are set free; null where it isn't about nations.</param>
    public Outcome CompleteGoal(int c, NewFace face, int[]? nations)
    {
        if (!IsGoalReached(c) || nations is not null && (nations.Length == 0 || nations.Except(AimsOf(c)).Any())) return Refusal.NotHere;
        if (nations is not null && nations.Length > Ctrs_isAlive.Count(isAlive => !isAlive)) return Refusal.NoRoom;
        Country_Do_Complete_Goal(c, face, nations);
        return Refusal.None;
    }
}
