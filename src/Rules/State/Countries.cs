using Engine;

namespace Rules;

// One entry a country in each list.
partial class World
{
    public readonly Country[] Ctrs_Classes = Fill(Scene_NumberOf_Countries, () => new Country());
    public readonly bool[] Ctrs_isAlive = new bool[Scene_NumberOf_Countries], Ctrs_isPlayer = new bool[Scene_NumberOf_Countries];
    public readonly Color[] Ctrs_Colors = new Color[Scene_NumberOf_Countries];

    /// <summary>Whose vassal it is, and on whom it depends. -1: nobody.</summary>
    public readonly int[] Ctrs_Is_VassalOf = new int[Scene_NumberOf_Countries], Ctrs_Is_DependsOn = new int[Scene_NumberOf_Countries];

    /// <summary>Its historic identity, the plan of that identity which it follows, the step of the plan, and how many there are. -1: none.</summary>
    public readonly int[] Ctrs_ID_Of_Identity = new int[Scene_NumberOf_Countries], Ctrs_ID_Of_Path = new int[Scene_NumberOf_Countries],
        Ctrs_ID_Of_Step = new int[Scene_NumberOf_Countries], Ctrs_ID_Of_StepSelected_Turn_ID = new int[Scene_NumberOf_Countries],
        Ctrs_ID_Of_IdentityPathStepMax = new int[Scene_NumberOf_Countries];

    public readonly int[] Ctrs_ID_Of_Opponent = new int[Scene_NumberOf_Countries], Ctrs_ID_Of_Opponent_LastChanged = new int[Scene_NumberOf_Countries];
    public readonly int[] Ctrs_ID_Of_Threat = new int[Scene_NumberOf_Countries], Ctrs_ID_Of_Threat_LastCahnge = new int[Scene_NumberOf_Countries];
    public readonly int[] Ctrs_ID_Of_SubGovernance = new int[Scene_NumberOf_Countries], Ctrs_ID_Of_SubIdeology = new int[Scene_NumberOf_Countries];
    public readonly int[] Ctrs_ID_Of_Flag = new int[Scene_NumberOf_Countries], Ctrs_TurnsIn_WarPeace = new int[Scene_NumberOf_Countries];

    /// <summary>Sums over the land regions that it controls.</summary>
    public readonly float[] Ctrs_Populationtion = new float[Scene_NumberOf_Countries], Ctrs_Stability = new float[Scene_NumberOf_Countries],
        Ctrs_WarSupport = new float[Scene_NumberOf_Countries];
    public readonly float[][] Ctrs_Ideology_Procentage = Fill(Scene_NumberOf_Countries, () => new float[8]);
    public readonly float[] Ctrs_Reputation = new float[Scene_NumberOf_Countries];

    /// <summary>'0' to '3', a character a country.</summary>
    public string Ctrs_Is_Law_Taxes = new('0', Scene_NumberOf_Countries), Ctrs_Is_Law_Recruits = new('0', Scene_NumberOf_Countries);

    /// <summary>A mask a country: its vassals, and who lets it pass.</summary>
    public readonly string[] Octrs_Vassalage = Fill(Scene_NumberOf_Countries, Mask('-')), Octrs_Pass_TheirSide = Fill(Scene_NumberOf_Countries, Mask('-'));

    // Counters that play keeps in step; a load counts them anew.
    public readonly int[] Ctrs_Regions_DeJure = new int[Scene_NumberOf_Countries], Ctrs_Regions_Under_Control = new int[Scene_NumberOf_Countries],
        Ctrs_Regions_I_Occupied = new int[Scene_NumberOf_Countries], Ctrs_Regions_They_Occupied = new int[Scene_NumberOf_Countries],
        Ctrs_Regions_Nations_Owned_Unccupied = new int[Scene_NumberOf_Countries];
    public readonly int[] Ctrs_Armies = new int[Scene_NumberOf_Countries], Ctrs_Divisions = new int[Scene_NumberOf_Countries];
    public readonly int[] Ctrs_Events = new int[Scene_NumberOf_Countries];
    public readonly int[] Ctrs_Vassals = new int[Scene_NumberOf_Countries], Ctrs_Allies = new int[Scene_NumberOf_Countries],
        Ctrs_Trades = new int[Scene_NumberOf_Countries], Ctrs_Enemies = new int[Scene_NumberOf_Countries];
    public readonly int[] Ctrs_Neighbors_All = new int[Scene_NumberOf_Countries], Ctrs_Neighbors_Enemies = new int[Scene_NumberOf_Countries];
}
