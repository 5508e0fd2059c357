namespace Rules;

// A country studies a technology, or gives it up.
partial class World
{
    /// <summary>What takes no turns, or nothing at all with the arcade switch, is known at once.</summary>
    public Outcome StartResearch(int c, TechnologyLine line, int subLine)
    {
        if (MissingFor(c, line, subLine) is not Refusal.None and var missing) return missing;
        if (ARC_P_Functions_Marks_Bools[RuleSwitch.ResearchAtOnce] || Rules.B_Price_Technologies_Turn[(int)line][subLine] < 1)
        {
            SetTechnology(c, line, subLine, '+');
            return Refusal.None;
        }
        return Pay(c, new(Rules.B_Price_Technologies_Gold[(int)line][subLine]), () => BeginResearch(c, line, subLine));
    }

    /// <summary>What was paid is gone.</summary>
    public Outcome CancelResearch(int c, TechnologyLine line, int subLine)
    {
        if (Technology(c, line, subLine) != '*') return Refusal.NotHere;
        SetTechnology(c, line, subLine, '-');
        int[] row = _Data.Ctrs_Int_Variables[c];
        foreach (var slot in ResearchSlots)
            if ((row[slot.Line], row[slot.SubLine]) == ((int)line, subLine)) (row[slot.Turns], row[slot.Line], row[slot.SubLine]) = (0, -1, -1);
        return Refusal.None;
    }
}
