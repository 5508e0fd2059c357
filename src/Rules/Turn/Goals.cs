namespace Rules;

/// <summary>What a country takes over from the one that it forms.</summary>
public readonly record struct NewFace(bool Name, bool Flag, bool Color, bool Capital);

// What a country pursues: how far it is, whether it can still be reached, and what it brings.
partial class World
{
    internal static int[] ArgumentsOf(Country country) =>
        [country.Ctr_Goal_ID_Of_Int1, country.Ctr_Goal_ID_Of_Int2, country.Ctr_Goal_ID_Of_Int3, country.Ctr_Goal_ID_Of_Int4];

    /// <summary>What its goal means: formable countries, territories, an ideology, nations or regions.</summary>
    public int[] AimsOf(int c)
    {
        var country = Ctrs_Classes[c];
        int[] arguments = country.GoalType switch
        {
            CountryGoalType.None => [],
            // Their other places may still hold what an older goal has left there.
            CountryGoalType.FormingCountry or CountryGoalType.IdeologicalExpansion => [country.Ctr_Goal_ID_Of_Int1],
            _ => ArgumentsOf(country),
        };
        return [.. arguments.Where(aim => aim >= 0)];
    }

    internal void Country_Do_Add_Goal(int cID, CountryGoalType type, int int_1, int int_2, int int_3, int int_4)
    {
        Country_Do_Annul_Goal(cID);
        var country = Ctrs_Classes[cID];
        (country.GoalType, country.GoalSelectedTurn) = (type, Scene_Turn_ID);
        (country.Ctr_Goal_ID_Of_Int1, country.Ctr_Goal_ID_Of_Int2, country.Ctr_Goal_ID_Of_Int3, country.Ctr_Goal_ID_Of_Int4) = (int_1, int_2, int_3, int_4);
        if (type is CountryGoalType.IdeologicalExpansion or CountryGoalType.ProvokeRebellion) return;
        country.Ctr_Goal_Regions_NumOf_Has = Country_Do_Check_HowMany_Goaled_Regions_Has(cID);
        country.Ctr_Goal_Regions_NumOf_Need = Country_Do_Check_HowMany_Goaled_Regions_Need(cID);
    }

    internal void Country_Do_Annul_Goal(int _cID)
    {
        Country_Do_Annul_Opponent(_cID);
        var country = Ctrs_Classes[_cID];
        (country.Ctr_Goal_Regions_NumOf_Has, country.Ctr_Goal_Regions_NumOf_Need) = (0, 0);
        (country.GoalType, country.GoalSelectedTurn, country.Ctr_Goal_ID_Of_Int1) = (CountryGoalType.None, 0, -1);
    }

    internal void Country_Do_Set_Opponent(int cID, int oID) => (Ctrs_ID_Of_Opponent[cID], Ctrs_ID_Of_Opponent_LastChanged[cID]) = (oID, Scene_Turn_ID);
    internal void Country_Do_Annul_Opponent(int cID) => Country_Do_Set_Opponent(cID, -1);

    /// <summary>The land that an aim of such a goal means.</summary>
    public int[] LandOf(CountryGoalType goal, int aim) => goal switch
    {
        CountryGoalType.FormingCountry => Map.FrmCtrs_Classes[aim].Ctr_Regions_IDs,
        CountryGoalType.TerritorialExpansion => [.. Enumerable.Range(0, Scene_NumberOf_Regions_Land).Where(r => Map.Lregs_LandZones_IDs[r] == aim)],
        CountryGoalType.ProvokeRebellion or CountryGoalType.LiberatingCountry => Map.RebCtrs_Classes[aim].Ctr_Regions_IDs,
        CountryGoalType.AI_ConquerSpecialRegions => [aim],
        _ => [],
    };

    /// <summary>The regions that the country has to hold for its goal, each once. Who provokes others needs none.</summary>
    internal int[] GoalRegions(int c)
    {
        var goal = Ctrs_Classes[c].GoalType;
        return goal == CountryGoalType.ProvokeRebellion ? [] : [.. AimsOf(c).SelectMany(aim => LandOf(goal, aim)).Distinct()];
    }

    internal void Country_Do_Set_Goaled_Regions(int cID) => Ctrs_Classes[cID].Ctr_Goal_GoaledRegions_ints = GoalRegions(cID);

    internal bool Country_Do_Check_If_Has_Goaled_Certain_Region(int cID, int rID)
    {
        if (!IsPlayable(rID)) return false;
        var country = Ctrs_Classes[cID];
        return country.GoalType switch
        {
            CountryGoalType.None or CountryGoalType.IdeologicalExpansion or CountryGoalType.ProvokeRebellion => false,
            CountryGoalType.TerritorialExpansion => Map.Lregs_LandZones_IDs[rID] is >= 0 and var zone && (zone == country.Ctr_Goal_ID_Of_Int1
                || zone == country.Ctr_Goal_ID_Of_Int2 || zone == country.Ctr_Goal_ID_Of_Int3 || zone == country.Ctr_Goal_ID_Of_Int4),
            _ => Array.IndexOf(GoalRegions(cID), rID) >= 0,
        };
    }

    internal int Country_Do_Check_HowMany_Goaled_Regions_Has(int _cID) =>
        GoalRegions(_cID).Count(r => LandReg_Owner_Currenting[r] == _cID && LandReg_Occupant_Current[r] == -1);

    internal int Country_Do_Check_HowMany_Goaled_Regions_Need(int _cID) => Ctrs_Classes[_cID].GoalType == CountryGoalType.ProvokeRebellion
        ? AimsOf(_cID).Sum(nation => Map.RebCtrs_Classes[nation].Ctr_NumOf_Regions_Total)
        : GoalRegions(_cID).Count(IsPlayable);

    /// <summary>How many regions of one country's goal the other owns; only goals of plans name single regions.</summary>
    internal int Country_Do_Check_HowMany_Goaled_Regions_Has(int _a, int _b) =>
        Ctrs_Classes[_a].GoalType == CountryGoalType.AI_ConquerSpecialRegions ? GoalRegions(_a).Count(r => LandReg_Owner_Currenting[r] == _b) : 0;

    public int Country_Do_Check_HowMany_PlannedRebellions_Has(int _cID) => AimsOf(_cID).Length;

    internal int FormableCountry_Do_Check_HowMany_Playable_Regions_Has(int _fcID) => Map.FrmCtrs_Classes[_fcID].Ctr_Regions_IDs.Count(IsPlayable);

    /// <summary>False once somebody else is what the goal was to bring about.</summary>
    public bool Country_Do_Check_If_Is_Goal_Actual(int cID) => Ctrs_Classes[cID].GoalType switch
    {
        CountryGoalType.FormingCountry => AimsOf(cID).All(formable => CanBeFormed(cID, formable)),
        CountryGoalType.ProvokeRebellion or CountryGoalType.LiberatingCountry => AimsOf(cID).All(CanBeFreed),
        _ => true,
    };

    bool CanBeFormed(int c, int formable) => !FrmCtrs_IsAlive(formable) && !IsTaken(Map.FrmCtrs_Classes[formable].Ctr_ID_of_identity) && !HasBecome(c, formable);
    bool IsTaken(int identity) => identity >= 0 && IdnCtrs_IsAlive(identity);

    /// <summary>A plan has given its name and flag to another country, which may say more: "Volga" is the "Volga Republic".</summary>
    bool HasBecome(int but, int formable) => Enumerable.Range(0, Scene_NumberOf_Countries).Any(c => c != but && Ctrs_isAlive[c]
        && Ctrs_ID_Of_Flag[c] == Map.FrmCtrs_Classes[formable].Ctr_ID_of_flag && Country_Do_Return_Name(c).Contains(FrmCtrs_Names_Ss[formable], StringComparison.Ordinal));

    bool Sleeps(int nation) => Map.RebCtrs_IsSet[nation] && !RebCtrs_IsAlive(nation) && !IsTaken(Map.RebCtrs_Classes[nation].Ctr_ID_of_identity);

    /// <summary>Its country doesn't live already. That may never have risen, and a name is another in each language: its flag tells.</summary>
    bool CanRise(int nation) => Sleeps(nation) && RebCtrs_IsFlagTaken(nation) == 0;

    /// <summary>By whoever makes it his goal, or whose plan it is. A country with its flag is the nation only where it has land of it: another may have chosen that flag.</summary>
    internal bool CanBeFreed(int nation) => CanRise(nation) || Sleeps(nation) && Map.RebCtrs_Classes[nation] is var it
        && !it.Ctr_Regions_IDs.Any(r => LandReg_Owner_Currenting[r] is >= 0 and var owner && Ctrs_ID_Of_Flag[owner] == it.Ctr_ID_of_flag);

    /// <summary>How many of what it is about can be aimed at together.</summary>
    public static int MostAims(CountryGoalType goal) => goal is CountryGoalType.TerritorialExpansion or CountryGoalType.ProvokeRebellion ? 4 : 1;

    /// <summary>How much of the land, or of the people, is enough, in percent.</summary>
    public static int EnoughFor(CountryGoalType goal) => goal switch
    {
        CountryGoalType.FormingCountry or CountryGoalType.IdeologicalExpansion => 80,
        CountryGoalType.LiberatingCountry => 60,
        _ => 100,
    };

    /// <summary>How many regions the country still has to win before its goal is reached.</summary>
    public int RegionsMissingForGoal(int c)
    {
        var country = Ctrs_Classes[c];
        return Math.Max(0, (EnoughFor(country.GoalType) * country.Ctr_Goal_Regions_NumOf_Need + 99) / 100 - country.Ctr_Goal_Regions_NumOf_Has);
    }

    /// <summary>How much of the land that it rules, 0 to 1, has taken the ideology of its goal.</summary>
    public float SpreadOfIdeology(int c) =>
        Ctrs_Regions_Under_Control[c] > 0 && AimsOf(c) is [var ideology] ? Ctrs_Ideology_Procentage[c][ideology] / Ctrs_Regions_Under_Control[c] : 0;

    /// <summary>What it costs to make these nations rise.</summary>
    public Cost PriceOfProvocation(int[] nations)
    {
        int regions = nations.Sum(nation => Map.RebCtrs_Classes[nation].Ctr_NumOf_Regions_Total);
        return new(Gold: 5000 * regions, Recruits: 500 * regions, Provision: 500 * regions);
    }

    /// <summary>What a plan of the computer wants is no business of the player who has taken over the country.</summary>
    public bool IsGoalReached(int c) =>
        Ctrs_Classes[c].GoalType != CountryGoalType.AI_ConquerSpecialRegions && Country_Do_Check_If_Is_Goal_Actual(c) && Country_Do_Check_If_Can_Complete_Goal(c);

    internal bool Country_Do_Check_If_Can_Complete_Goal(int cID)
    {
        switch (Ctrs_Classes[cID].GoalType)
        {
            case CountryGoalType.None: return false;
            case CountryGoalType.IdeologicalExpansion: return SpreadOfIdeology(cID) * 100 >= EnoughFor(CountryGoalType.IdeologicalExpansion);
            case CountryGoalType.ProvokeRebellion:
                var (gold, provision, recruits) = PriceOfProvocation(AimsOf(cID));
                return Gold(cID) >= gold && Provision(cID) >= provision && Recruits(cID) >= recruits;
            default: return RegionsMissingForGoal(cID) == 0;
        }
    }

    /// <param name="face">What the country takes over from the one that it forms; the computer keeps its capital.</param>
    /// <param name="nations">Those of the goal that rise or are set free. Null: all.</param>
    internal void Country_Do_Complete_Goal(int cID, NewFace? face = null, int[]? nations = null)
    {
        var country = Ctrs_Classes[cID];
        var goal = country.GoalType;
        nations ??= AimsOf(cID);
        if (goal == CountryGoalType.FormingCountry) FormCountry(cID, country.Ctr_Goal_ID_Of_Int1, face ?? new(Name: true, Flag: true, Color: true, Capital: false));
        if (goal == CountryGoalType.LiberatingCountry)
            foreach (int nation in nations) Country_Do_Rebel_Or_Separate(Independence.Liberation, cID, nation, Nobody, cID);
        if (goal == CountryGoalType.ProvokeRebellion)
        {
            var cost = PriceOfProvocation(nations);
            foreach (int nation in nations) Country_Do_Rebel_Or_Separate(Independence.Rising, Nobody, nation, Everybody, cID);
            Charge(cID, cost);
        }
        Country_Do_Annul_Goal(cID);
    }

    void FormCountry(int c, int formable, NewFace face)
    {
        var formed = Map.FrmCtrs_Classes[formable];
        var country = Ctrs_Classes[c];
        country.Ctr_Is_FormableCountryID = formable;
        if (face.Name) Country_do_change_name(c, FrmCtrs_Names_Ss[formable]);
        if (face.Flag && formed.Ctr_ID_of_flag >= 0) Country_do_change_flag(c, formed.Ctr_ID_of_flag);
        if (face.Color) Country_do_change_color(c, Map._Colors_Scr.Cols_FormableCountries_Major[formable]);
        if (!face.Capital || formed.Ctr_ID_of_capital < 0 || formed.Ctr_ID_of_capital == CapitalOf(c)) return;
        CapitalOf(c) = formed.Ctr_ID_of_capital;
        (country.Ctr_TurnOf_Capital_Change, country.Ctr_ReasonOf_Capital_Change) = (Scene_Turn_ID, CapitalChange.Formed);
    }

    /// <summary>Who started a war for certain regions and made peace without them has failed in that step of his plan.</summary>
    internal void Country_Do_Check_If_Can_Fail_Goal_After_Peace(int _a, int _b)
    {
        int initiator = Ctrs_Classes[_a].Octrs_Data_War_Initsiator[_b], other = initiator == _a ? _b : _a;
        if ((initiator == _a || initiator == _b) && Country_Do_Check_HowMany_Goaled_Regions_Has(initiator, other) >= 1) Country_AI_Do_Fail_Step(initiator);
    }
}
