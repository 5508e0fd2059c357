namespace Rules;

/// <summary>What one country can offer another, or simply does. The numbers stand in saved games.</summary>
public enum Issue
{
    None = -999,
    War = 1,
    Peace = -1,
    /// <summary>They become our vassal; we let our vassal go; we become theirs; they let us go.</summary>
    Vassalage = 2, Release = -2, BecomeVassal = 200, Freedom = -200,
    Alliance = 3, EndAlliance = -3,
    Trade = 4, EndTrade = -4,
    Pact = 5, EndPact = -5,
    Pass = 6, EndPass = -6,
    RebellionWar = 10, Separation = 110,
    /// <summary>We join a war against somebody; they are to join ours.</summary>
    JoinWar = 11, AskJoinWar = 12,
    /// <summary>We capitulate; they are to.</summary>
    Capitulate = 13, DemandCapitulation = -13,
    AskRegions = 800, GiveRegions = -800,
    AskGold = 801, AskProvision = 802, AskRecruits = 803,
    GiveGold = -801, GiveProvision = -802, GiveRecruits = -803,
    /// <summary>Regions that one holds of a third country.</summary>
    AskOccupations = 804, GiveOccupations = -804,
    /// <summary>Who gives back what he has occupied.</summary>
    WeLeave = 805, TheyLeave = -805,
}

public static class Issues
{
    public static Issue OtherWay(this Issue issue) => (Issue)(-(int)issue);
}

/// <summary>Why an offer or a declaration is made. The numbers are those of the sentences, and stand in saved games.</summary>
public enum OfferReason { None, WarOnThem, WarOnSuzerain, WarOnVassal, WarOnAlly, WarInOrganization, Refusal, CommonEnemy }

/// <summary>What they say to it, in the same way.</summary>
public enum OfferComment { None, WayToEnemy, HalfIsLost, VassalOfAlly, MoreIsLost, CommonEnemy, HelpForSuzerain, HelpForVassal, HelpForAlly }

/// <summary>What follows a refusal, in the same way.</summary>
public enum Ultimatum { None, War, EndAlliance, EndTrade, EndPact, EndPass }

/// <summary>Why a country has begun a war. Older games know four kinds of help. The numbers stand in saved games.</summary>
public enum WarReason { None = 0, Help = 1, LastHelp = 4, Opponent = 11 }

static class WarReasons
{
    /// <summary>For the country that is named beside it.</summary>
    public static bool IsHelp(this WarReason reason) => reason is >= WarReason.Help and <= WarReason.LastHelp;
}

/// <param name="Amount">Of a stock; or the third country of a war; or how many regions.</param>
public sealed record OfferIssue(Issue Issue, float Amount, int[] Regions)
{
    public OfferIssue(Issue issue, float amount = 0) : this(issue, amount, []) { }
    public OfferIssue(Issue issue, int[] regions) : this(issue, regions.Length, regions) { }
}

/// <summary>What one country sends to another in one letter.</summary>
public sealed class Offer
{
    public const int MostIssues = 16;
    readonly List<OfferIssue> issues = [];

    public IReadOnlyList<OfferIssue> Issues => issues;

    /// <summary>A declaration: nobody is asked.</summary>
    public bool IsDeclaration;

    /// <summary>They demand rather than ask.</summary>
    public bool IsRequirement;

    public OfferReason Reason;
    public Ultimatum Ultimatum;
    public OfferComment Comment;

    /// <summary>Why a war is declared, and for whom.</summary>
    public WarReason WarReason;
    public int WarFor = -1;

    public void Add(OfferIssue issue)
    {
        if (issues.Count < MostIssues) issues.Add(issue);
    }

    public void Add(Issue issue, float amount = 0) => Add(new OfferIssue(issue, amount));

    /// <summary>Regions change hands only if there are any.</summary>
    public void Add(Issue issue, List<int> regions)
    {
        if (regions.Count > 0) Add(new OfferIssue(issue, [.. regions]));
    }

    public void Remove(Predicate<OfferIssue> which) => issues.RemoveAll(which);

    public bool Has(Issue issue) => Find(issue) is not null;
    public OfferIssue? Find(Issue issue) => issues.FindLast(other => other.Issue == issue);
    public bool Has(Issue issue, int about) => issues.Exists(other => other.Issue == issue && (int)other.Amount == about);
    public float Amount(Issue issue) => Find(issue)?.Amount ?? 0;
    public int[] Regions(Issue issue) => Find(issue)?.Regions ?? [];

    /// <summary>To how many regions it reaches at most: who capitulates gives up all of them.</summary>
    public int Reach => issues.Sum(issue => IssueRule.Of(issue.Issue).Kind == IssueKind.Capitulation ? short.MaxValue : issue.Regions.Length);

    public static Offer Declaration(Issue issue, OfferReason reason = OfferReason.None) => new() { IsDeclaration = true, Reason = reason, issues = { new OfferIssue(issue) } };

    static readonly Dictionary<Ultimatum, Issue> threats = Enum.GetValues<Ultimatum>().ToDictionary(ultimatum => ultimatum, ultimatum => Enum.Parse<Issue>($"{ultimatum}"));

    /// <summary>What the sender does when an offer with this ultimatum is refused: the act of the same name.</summary>
    public static Issue Threat(Ultimatum ultimatum) => threats.GetValueOrDefault(ultimatum, Issue.None);
}

/// <param name="IsSent">A player is asked, and will answer in his turn.</param>
/// <param name="Hints">What would change their mind, two at the most.</param>
public sealed record OfferAnswer(bool IsRefused, bool IsSent, IReadOnlyList<Objection> Hints);

/// <summary>Why a country refuses. The numbers are those of the sentences.</summary>
public enum Objection { None = -1, Independence, OccupiedRegions, PriceOfTrade, LostRegions, PriceOfPact = 5, PriceOfPassage, PriceOfRegion, PriceOfRegionForAlly }
