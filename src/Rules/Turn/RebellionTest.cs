namespace Rules;

// A player's restless regions may rise against him.
partial class World
{
    internal int Game_Do_ShowHowManyTurnsAgo(int turn) => Scene_Turn_ID - turn;

    // Below which sum of stability, and how many turns after the last one.
    static readonly (int Stability, int Turns)[] rebellions = [(66, 6), (44, 5), (25, 3), (10, 2)];

    void TestForRebellion(int c, bool isRestless)
    {
        int since = Game_Do_ShowHowManyTurnsAgo(Ctrs_Classes[c].Ctr_TurnOf_Rebellion_AginstMe);
        if (!(isRestless && since >= 4) && !rebellions.Any(row => Ctrs_Stability[c] <= row.Stability && since >= row.Turns)) return;
        Rebel(c);
        if (dice.From(0, 101) >= 77 && Scene_Difficulty_ID == GameDifficulty.Hard) Rebel(c);
    }

    void Rebel(int c)
    {
        int nation = Country_Do_Determinite_Rebellion(c);
        if (nation >= 0) Country_Do_Rebel_Or_Separate(Independence.Rising, Nobody, nation, c, Nobody);
    }

    /// <summary>The nation that rises against the country, or -1. Mostly the first that would, sometimes one with more regions.</summary>
    internal int Country_Do_Determinite_Rebellion(int c)
    {
        var country = Ctrs_Classes[c];
        int[] regions = country.RegionsOf_CertainNation_Owned_Unccupied;
        var candidates = new List<int>();
        for (int i = 0; i < Scene_NumberOf_Rebellions; i++)
        {
            // A country that would have no land left is that nation's own.
            bool canRise = regions[i] >= 1 && regions[i] < Ctrs_Regions_DeJure[c] && i != country.Ctr_IDOf_Of_LastRebellioner_AginstMe && CanRise(i);
            if (canRise && dice.From(1, 101) < 50) candidates.Add(i);
        }
        int least = dice.From(0, 101) >= 66 ? 4 : 1;
        for (; least > 0; least--)
            foreach (int i in candidates)
                if (regions[i] >= least) return i;
        return -1;
    }
}
