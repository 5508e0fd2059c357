namespace Rules;

/// <summary>Lines of technologies, each in its place of a country's tree. Around 1800 troops of class 2 are cavalry and those of class 3 guns, later guns and tanks.</summary>
public enum TechnologyLine
{
    Upgrades, Buildings, Morale, Tactic, Encirclement, Plains, Mountains, Taxes, Propaganda, Colonization, Decolonization, TroopsOfClass1, TroopsOfClass2, TroopsOfClass3,
}

// Three slots of research: how many turns are left, which line of technologies, which of that line.
partial class World
{
    /// <summary>Where the three numbers of each slot stand in the country's row. A line of -1 is a free slot.</summary>
    public static readonly (int Turns, int Line, int SubLine)[] ResearchSlots =
        Array.ConvertAll([CountryInt.Research, CountryInt.SecondResearch, CountryInt.ThirdResearch], first => (first, first + 1, first + 2));

    /// <summary>The country in turn has just completed something.</summary>
    public bool TRN_P_TechnologyResearched;

    void CompleteResearch(int c)
    {
        int[] row = _Data.Ctrs_Int_Variables[c];
        foreach (var (turns, line, subLine) in ResearchSlots)
        {
            row[turns]--;
            if (row[turns] != 0 || row[line] == -1) continue;
            SetTechnology(c, (TechnologyLine)row[line], row[subLine], '+');
            TRN_P_TechnologyResearched = true;
            (row[turns], row[line], row[subLine]) = (0, -1, -1);
        }
    }

    internal void SetTechnology(int c, TechnologyLine line, int subLine, char state)
    {
        ref string technologies = ref _Data.Ctrs_Technologies_Tree[c][(int)line];
        technologies = SetChar(technologies, subLine, state);
    }

    /// <summary>'-' unknown, '*' in research, '+' known.</summary>
    public char Technology(int c, TechnologyLine line, int subLine) => _Data.Ctrs_Technologies_Tree[c][(int)line][subLine];

    /// <param name="subLine">0 to 2: I to III.</param>
    internal bool Knows(int c, TechnologyLine line, int subLine = 0) => Technology(c, line, subLine) == '+';

    /// <summary>How far it has come in that line: 0 to 3.</summary>
    internal int HighestTechnology(int c, TechnologyLine line) => _Data.Ctrs_Technologies_Tree[c][(int)line].AsSpan(0, 3).LastIndexOf('+') + 1;

    /// <summary>What it is built on, which may be of another line. Null: nothing.</summary>
    public static (TechnologyLine Line, int SubLine)? BasisOf(TechnologyLine line, int subLine) => (line, subLine) switch
    {
        (TechnologyLine.TroopsOfClass2, 0) => (TechnologyLine.TroopsOfClass1, 1),
        (TechnologyLine.TroopsOfClass3, 0) => (TechnologyLine.TroopsOfClass2, 0),
        (TechnologyLine.TroopsOfClass2 or TechnologyLine.TroopsOfClass3, > 1) or (_, 0) => null,
        _ => (line, subLine - 1),
    };

    /// <summary>What it is built on isn't known yet.</summary>
    internal bool Country_Do_Check_IfTechnology_IsBlocked(int c, TechnologyLine line, int subLine) => BasisOf(line, subLine) is var (before, step) && !Knows(c, before, step);

    internal void BeginResearch(int c, TechnologyLine line, int subLine)
    {
        int[] row = _Data.Ctrs_Int_Variables[c];
        var slot = ResearchSlots.First(slot => row[slot.Line] == -1);
        SetTechnology(c, line, subLine, '*');
        (row[slot.Turns], row[slot.Line], row[slot.SubLine]) = (Rules.B_Price_Technologies_Turn[(int)line][subLine], (int)line, subLine);
    }

    static int TechnologiesAtOnce(IdeologyType ideology) => ideology == IdeologyType.Fascism ? 3 : 2;

    internal bool CanResearchMore(int c) =>
        ResearchSlots.Count(slot => _Data.Ctrs_Int_Variables[c][slot.Line] != -1) < TechnologiesAtOnce((IdeologyType)Ctrs_ID_Of_SubIdeology[c]);

    /// <summary>What has to come before research begins: a free place, or another technology.</summary>
    public Refusal MissingFor(int c, TechnologyLine line, int subLine) => Technology(c, line, subLine) != '-' ? Refusal.NotHere
        : !CanResearchMore(c) ? Refusal.NoRoom : Country_Do_Check_IfTechnology_IsBlocked(c, line, subLine) ? Refusal.NoTechnology : Refusal.None;

    public int ResearchTurnsLeft(int c, TechnologyLine line, int subLine) =>
        ResearchSlots.Where(slot => (_Data.Ctrs_Int_Variables[c][slot.Line], _Data.Ctrs_Int_Variables[c][slot.SubLine]) == ((int)line, subLine))
            .Select(slot => _Data.Ctrs_Int_Variables[c][slot.Turns]).FirstOrDefault();
}
