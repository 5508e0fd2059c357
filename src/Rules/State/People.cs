/*
 * Draws the starting population, stability, war support and ideologies of the land regions in a
 * new game. Draw first gives each region its random numbers, then finds the ideology of its owner
 * in the scenario and has Lean divide a hundred percent by the matching row of leanings. Lean
 * writes into the array that the record already holds.
 */
using Engine;

namespace Rules;

/// <summary>The people of a region in a new game. Most of them think as the owner's government does.</summary>
public sealed record People(float Population, float Stability, float WarSupport, float[] Ideologies)
{
    // By the owner's ideology: which ideologies follow each other, and between how many percent each takes of what is left.
    static readonly (IdeologyType Ideology, int From, int To)[][] leanings =
    [
        [(IdeologyType.Neutral, 50, 75), (IdeologyType.Democracy, 15, 25), (IdeologyType.Socialism, 10, 20), (IdeologyType.Liberalism, 10, 20), (IdeologyType.Fascism, 5, 15)],
        [(IdeologyType.Democracy, 45, 66), (IdeologyType.Liberalism, 15, 44), (IdeologyType.Socialism, 5, 15), (IdeologyType.Fascism, 5, 10)],
        [(IdeologyType.Liberalism, 45, 66), (IdeologyType.Democracy, 40, 55), (IdeologyType.Socialism, 2, 8), (IdeologyType.Fascism, 2, 5)],
        [(IdeologyType.Socialism, 60, 75), (IdeologyType.Democracy, 10, 20), (IdeologyType.Liberalism, 5, 10), (IdeologyType.Fascism, 5, 15)],
        [(IdeologyType.Fascism, 55, 75), (IdeologyType.Socialism, 15, 30), (IdeologyType.Democracy, 10, 17), (IdeologyType.Liberalism, 2, 12)],
    ];

    public static People[] Draw(Data_Scenario scenario, int regions, Dice dice)
    {
        var people = new People[regions];
        for (int r = 0; r < regions; r++)
            people[r] = new People(dice.Between(120_000, 350_000), dice.Between(75, 100), dice.Between(65, 90), new float[8]);
        // A loop of its own, because the dice are shared: joining the two would hand the same
        // rolls to other values.
        for (int r = 0; r < regions; r++) Lean(people[r].Ideologies, Ideology(scenario, r), dice);
        return people;
    }

    /// <summary>
    /// An owner below zero is no country and gives -1, for which Lean leaves the whole hundred to
    /// Neutral.
    /// </summary>
    static int Ideology(Data_Scenario scenario, int region) =>
        scenario.LandReg_Int_Variables[region][ScenarioLandInt.Owner] is >= 0 and var owner ? scenario.Ctr_Int_Variables[owner][ScenarioCountryInt.Ideology] : -1;

    static void Lean(float[] shares, int ideology, Dice dice)
    {
        float left = 100;
        if (ideology is >= 0 and < 5)
            foreach (var (towards, from, to) in leanings[ideology])
            {
                // Capped at what is left: after Democracy 60, Liberalism 30 and Socialism 8, a
                // Fascism roll of 7 gets only 2.
                float part = Math.Min(left, dice.Between(from, to));
                shares[(int)towards] = part / 100;
                left -= part;
            }
        // Added, not set, since the row may have given Neutral a part already.
        shares[(int)IdeologyType.Neutral] += left / 100;
    }
}
