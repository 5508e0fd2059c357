namespace Rules;

/// <summary>What a country pursues. The numbers stand in saved games.</summary>
public enum CountryGoalType
{
    None = -1,
    FormingCountry,
    TerritorialExpansion,
    IdeologicalExpansion,
    ProvokeRebellion,
    LiberatingCountry,
    AI_ConquerSpecialRegions,
}

public enum IdeologyType { Neutral, Democracy, Liberalism, Socialism, Fascism }

public enum GovernanceType { Neutral, Republic, Parliament, Monarchy, Theocracy }

/// <summary>
/// A country's memory and its ties, beside the numbers that the controller keeps a list for each.
/// Lists are indexed by the other country; turns are stamps of the moment of a change.
/// </summary>
public sealed class Country
{
    const int countries = World.Scene_NumberOf_Countries;

    public int Ctr_TurnOf_Country_Created;
    public int Ctr_TurnOf_Capital_Change;
    public CapitalChange Ctr_ReasonOf_Capital_Change;
    public int Ctr_TurnOf_Governance_Change;
    public int Ctr_TurnOf_Ideology_Change;
    public int Ctr_TurnOf_Rebellion_AginstMe;

    /// <summary>The nation of the last rebellion: it isn't chosen for the next one.</summary>
    public int Ctr_IDOf_Of_LastRebellioner_AginstMe;

    /// <summary>The nation that this country was raised from as a rebel, and against whom. -1: none.</summary>
    public int Ctr_Is_RebellionerID;
    public int Ctr_Is_RebellionedAgainst;
    public int Ctr_IDOf_Country;
    public int Ctr_TiredOf_War, Ctr_TiredOf_taxes, Ctr_TiredOf_draft;

    /// <summary>Players have chosen its colour: the later, the higher. 0: nobody has.</summary>
    public int ChoiceOfColor;

    public int Ctr_TurnOf_Taxes_Change, Ctr_TurnOf_Draft_Change;

    public CountryGoalType GoalType;
    public int GoalSelectedTurn;

    /// <summary>Formable country, map zone, ideology, nation or regions, by the kind of the goal. -1: none.</summary>
    public int Ctr_Goal_ID_Of_Int1 = -1, Ctr_Goal_ID_Of_Int2 = -1, Ctr_Goal_ID_Of_Int3 = -1, Ctr_Goal_ID_Of_Int4 = -1;
    public int Ctr_Is_FormableCountryID;
    public int Ctr_TurnOf_Vassalage;

    public int Ctr_Goal_Regions_NumOf_Has, Ctr_Goal_Regions_NumOf_Need;
    public int[] Ctr_Goal_GoaledRegions_ints = [];

    /// <summary>Regions owned and not occupied, by nation and by map zone.</summary>
    public readonly int[] RegionsOf_CertainNation_Owned_Unccupied = new int[64], RegionsOf_CertainZone_Owned_Unoccupied = new int[128];

    public readonly bool[] Octrs_Has_War = new bool[countries], Octrs_Has_Alliance = new bool[countries], Octrs_Has_Trade = new bool[countries],
        Octrs_Has_Pact = new bool[countries], Octrs_Has_Pass_MySide = new bool[countries];

    public readonly int[] Octrs_Relations = new int[countries], Octrs_Relation_ChangedTurn_ID = new int[countries];
    public readonly int[] Octrs_WarPeace_ChangedTurn_ID = new int[countries], Octrs_Alliance_ChangedTurn_ID = new int[countries],
        Octrs_Pact_ChangedTurn_ID = new int[countries], Octrs_Trade_ChangedTurn_ID = new int[countries], Octrs_Pass_MySide_ChangedTurn_ID = new int[countries];

    /// <summary>Who declared the war, why, and what was ours when it began.</summary>
    public readonly int[] Octrs_Data_War_Initsiator = new int[countries], Octrs_Data_War_NumOfRegions_AtStart = new int[countries];
    public readonly WarReason[] Octrs_MyWarReason_ID = new WarReason[countries];
    public readonly int[] Octrs_MyWarReason_Int_0 = new int[countries], Octrs_MyWarReason_Int_1 = new int[countries],
        Octrs_MyWarReason_Int_2 = new int[countries], Octrs_MyWarReason_Int_3 = new int[countries];

    /// <summary>A region that they control borders on one that we control.</summary>
    public readonly bool[] Octrs_Is_Neighbor_Land = new bool[countries], Octrs_Is_Neighbor_Land_Or_Pass = new bool[countries];

    /// <summary>When the computer last offered this to them.</summary>
    public readonly int[] Temp_Octrs_Peace_OfferedTun_ID = new int[countries], Temp_Octrs_Alliance_OfferedTurn_ID = new int[countries],
        Temp_Octrs_Trade_OfferedTurn_ID = new int[countries], Temp_Octrs_Pact_OfferedTun_ID = new int[countries], Temp_Octrs_Pass_MySide_OfferedTurn_ID = new int[countries],
        Temp_Octrs_I_Capitulate_OfferedTun_ID = new int[countries], Temp_Octrs_You_Capitulate_OfferedTun_ID = new int[countries];
}
