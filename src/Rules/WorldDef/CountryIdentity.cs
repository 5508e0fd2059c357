namespace Rules;

/// <summary>Who a country is, whatever place it has in the list of countries, and the plans that the computer can follow for it.</summary>
public sealed class CountryIdentity
{
    public readonly cPath[] Paths = [new(), new(), new(), new(), new(), new(), new(), new()];

    /// <summary>How many plans there are, and how many steps each has.</summary>
    public int Paths_Max;
    public readonly int[] Paths_Steps_Max = new int[8];
}

/// <summary>A plan: what a country wants, and the steps that lead there.</summary>
public sealed class cPath
{
    public readonly Step[] Steps = new Step[32];

    /// <summary>Land regions that it asks for when it deals with others.</summary>
    public int[] PlannedRegions = [];

    /// <summary>By age. A plan without an age is reached only by a jump from another.</summary>
    public readonly bool[] AvaliableAges = new bool[8];

    // No rule reads these two yet.
    public bool AvaliableByAuto = true;
    public int[] PathTags = [-1, -1, -1, -1, -1, -1, -1, -1];

    public cPath() => Array.Fill(Steps, Step.None);
}

/// <summary>What a step does. The numbers are kept in tables and read by the rules.</summary>
public enum StepType
{
    None = -1,
    /// <summary>Pursues the goal Int_Main with the arguments Int_1 to Int_4 until it is reached.</summary>
    Goal = 11,
    /// <summary>Takes the flag Int_1, ideology Int_2, governance Int_3, name Int_4 and colour Int_5, as far as given.</summary>
    Become = 22,
    /// <summary>Lets the nations Int_1 to Int_6 separate in peace.</summary>
    Separate = 33,
    /// <summary>Gives the regions Int_1 to Int_6 to the country of the identity Int_Main.</summary>
    Give = 34,
    /// <summary>Founds the organization Int_Main or asks to join it.</summary>
    Join = 35,
    /// <summary>Leaves the organization Int_Main.</summary>
    Leave = 350,
    /// <summary>Fights whoever is at war with the identity Int_1.</summary>
    Defend = 36,
    /// <summary>Goes on with the identity Int_1, its plan Int_2 and the step Int_3.</summary>
    Jump = 37,
    /// <summary>Accepts what the identity Int_1 asks for.</summary>
    Submit = 38,
    /// <summary>Lets the nations Int_1 to Int_6 rise against who holds them.</summary>
    Raise = 39,
    /// <summary>Joins the identity Int_Main, or becomes it while nobody is: then as Become.</summary>
    Unite = 40,
}

/// <summary>One step of a plan. -1 is not given.</summary>
public sealed record Step
{
    public static readonly Step None = new();

    /// <summary>A StepType.</summary>
    public int Type { get; init; } = -1;
    public int Int_Main { get; init; } = -1;
    public int Int_1 { get; init; } = -1;
    public int Int_2 { get; init; } = -1;
    public int Int_3 { get; init; } = -1;
    public int Int_4 { get; init; } = -1;
    public int Int_5 { get; init; } = -1;
    public int Int_6 { get; init; } = -1;

    /// <summary>It fails so many turns after it began.</summary>
    public int ExpireTurns { get; init; } = 300;

    /// <summary>It fails when the country owns nothing in these map zones.</summary>
    public int[] RequiredMapZones { get; init; } = [];

    /// <summary>Where the plan goes on when the goal is reached, or the step has failed: one of the four by chance. -1 is the following step.</summary>
    public int[] IfPass { get; init; } = following;
    public int[] IfFail { get; init; } = following;
    static readonly int[] following = [-1, -1, -1, -1];

    // No rule reads these two yet.
    public int ValidTurns { get; init; }
    public int[] RequiredRegions { get; init; } = [];
}
