namespace Game;

/// <summary>The offer that a player puts together: it only asks, or only declares, or is a capitulation and nothing else.</summary>
public sealed class OfferDraft
{
    /// <summary>What a letter has room for.</summary>
    public const int Most = CountryEvent.MostItems;

    enum Kind { Proposal, Act, Capitulation }

    public Offer Offer { get; } = new();

    /// <summary>Takes the place of all that doesn't go with it.</summary>
    /// <returns>False: there is no room for it, and nothing has changed.</returns>
    public bool Add(params OfferIssue[] added)
    {
        var kept = Offer.Issues.Where(issue => added.All(next => GoTogether(issue.Issue, next.Issue))).ToArray();
        if (kept.Length + added.Length > Most) return false;
        Offer.Remove(issue => !kept.Contains(issue));
        foreach (var issue in added) Offer.Add(issue);
        Offer.IsDeclaration = Offer.Issues.Any(issue => KindOf(issue.Issue) == Kind.Act);
        if (Offer.IsDeclaration) Offer.Ultimatum = Ultimatum.None;
        return true;
    }

    /// <summary>Without peace there are no ties either.</summary>
    public void Remove(OfferIssue removed)
    {
        Offer.Remove(issue => issue == removed || removed.Issue == Issue.Peace && NeedsPeace(issue.Issue));
        if (Offer.Issues.Count == 0) (Offer.Ultimatum, Offer.IsDeclaration) = (Ultimatum.None, false);
    }

    static bool GoTogether(Issue one, Issue other) => KindOf(one) == KindOf(other) && KindOf(one) != Kind.Capitulation && !IsSameExchange(one, other) && !(IsBond(one) && IsBond(other));

    /// <summary>Gold is either asked for or given; of regions there is one exchange of each sort.</summary>
    static bool IsSameExchange(Issue one, Issue other) => one.IsExchange() && (one == other || one == other.OtherWay());

    /// <summary>A vassal is never an ally.</summary>
    static bool IsBond(Issue issue) => issue is Issue.Vassalage or Issue.BecomeVassal or Issue.Alliance;

    static Kind KindOf(Issue issue) => issue switch
    {
        Issue.Capitulate or Issue.DemandCapitulation => Kind.Capitulation,
        Issue.War or Issue.EndAlliance or Issue.EndTrade or Issue.EndPact or Issue.EndPass => Kind.Act,
        _ => Kind.Proposal,
    };

    static bool NeedsPeace(Issue issue) => issue is Issue.Vassalage or Issue.Release or Issue.BecomeVassal or Issue.Freedom or Issue.Alliance or Issue.Trade or Issue.Pact or Issue.Pass;
}
