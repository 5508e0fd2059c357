namespace Game;

// Three slots of research: how many turns are left, which line of technologies, which of that line.
partial class World
{
    /// <summary>Where the three numbers of each slot stand in the country's row. A line of -1 is a free slot.</summary>
    public static readonly (int Turns, int Line, int SubLine)[] ResearchSlots = [(15, 16, 17), (18, 19, 20), (37, 38, 39)];

    /// <summary>The country in turn has just completed something.</summary>
    public bool TRN_P_TechnologyResearched;

    void CompleteResearch(int c)
    {
        int[] row = _Data.Ctrs_Int_Variables[c];
        foreach (var (turns, line, subLine) in ResearchSlots)
        {
            row[turns]--;
            if (row[turns] != 0 || row[line] == -1) continue;
            SetTechnology(c, row[line], row[subLine], '+');
            TRN_P_TechnologyResearched = true;
            (row[turns], row[line], row[subLine]) = (0, -1, -1);
        }
    }

    public void SetTechnology(int c, int line, int subLine, char state)
    {
        ref string technologies = ref _Data.Ctrs_Technologies_Tree[c][line];
        technologies = SetChar(technologies, subLine, state);
    }

    /// <summary>'-' unknown, '*' in research, '+' known.</summary>
    public char Technology(int c, int line, int subLine) => _Data.Ctrs_Technologies_Tree[c][line][subLine];

    /// <summary>What it is built on isn't known yet.</summary>
    public bool Country_Do_Check_IfTechnology_IsBlocked(int c, int line, int subLine) => (line, subLine) switch
    {
        (12, 0) => Technology(c, 11, 1) != '+',
        (13, 0) => Technology(c, 12, 0) != '+',
        (12 or 13, > 1) or (_, 0) => false,
        _ => Technology(c, line, subLine - 1) != '+',
    };

    // What the computer wants, best first.
    static readonly (int Line, int SubLine)[] wantedTechnologies = [(11, 1), (12, 0), (11, 2), (13, 0), (12, 1), (13, 1)];

    public void Country_Do_ResearchTechnologies(int c)
    {
        if (!CanResearchMore(c)) return;
        foreach (var (line, subLine) in wantedTechnologies)
        {
            bool isFree = (line, subLine) == (11, 1) || !Country_Do_Check_IfTechnology_IsBlocked(c, line, subLine);
            if (Technology(c, line, subLine) != '-' || !isFree) continue;
            BeginResearch(c, line, subLine);
            return;
        }
    }

    void BeginResearch(int c, int line, int subLine)
    {
        int[] row = _Data.Ctrs_Int_Variables[c];
        var slot = ResearchSlots.First(slot => row[slot.Line] == -1);
        SetTechnology(c, line, subLine, '*');
        (row[slot.Turns], row[slot.Line], row[slot.SubLine]) = (B_Price_Technologies_Turn[line][subLine], line, subLine);
    }

    /// <summary>Two technologies at a time, three under fascism.</summary>
    public bool CanResearchMore(int c) => ResearchSlots.Count(slot => _Data.Ctrs_Int_Variables[c][slot.Line] != -1) < (Ctrs_ID_Of_SubIdeology[c] == (int)IdeologyType.Fascism ? 3 : 2);

    /// <summary>The player's order. What takes no turns, or nothing at all with the arcade switch, is known at once.</summary>
    /// <returns>False when there isn't enough gold.</returns>
    public bool StartResearch(int c, int line, int subLine)
    {
        if (Technology(c, line, subLine) != '-' || Country_Do_Check_IfTechnology_IsBlocked(c, line, subLine) || !CanResearchMore(c)) return true;
        int price = B_Price_Technologies_Gold[line][subLine];
        if (ARC_P_Functions_Marks_Bools[RuleSwitch.ResearchAtOnce] || B_Price_Technologies_Turn[line][subLine] < 1)
        {
            SetTechnology(c, line, subLine, '+');
            return true;
        }
        if (!Buy(c, new(price))) return false;
        BeginResearch(c, line, subLine);
        return true;
    }

    /// <summary>What was paid is gone.</summary>
    public void CancelResearch(int c, int line, int subLine)
    {
        SetTechnology(c, line, subLine, '-');
        int[] row = _Data.Ctrs_Int_Variables[c];
        foreach (var slot in ResearchSlots)
            if ((row[slot.Line], row[slot.SubLine]) == (line, subLine)) (row[slot.Turns], row[slot.Line], row[slot.SubLine]) = (0, -1, -1);
    }

    public int ResearchTurnsLeft(int c, int line, int subLine) =>
        ResearchSlots.Where(slot => (_Data.Ctrs_Int_Variables[c][slot.Line], _Data.Ctrs_Int_Variables[c][slot.SubLine]) == (line, subLine)).Select(slot => _Data.Ctrs_Int_Variables[c][slot.Turns]).FirstOrDefault();
}
