namespace Rules;

/// <summary>The offer that a player puts together: it only asks, or only declares, or is a capitulation and nothing else.</summary>
public sealed class OfferDraft
{
    /// <summary>What a letter has room for.</summary>
    public const int Most = CountryEvent.MostItems;

    public Offer Offer { get; } = new();

    /// <summary>Takes the place of all that doesn't go with it.</summary>
    /// <returns>False: there is no room for it, and nothing has changed.</returns>
    public bool Add(params OfferIssue[] added)
    {
        var kept = Offer.Issues.Where(issue => added.All(next => GoTogether(issue.Issue, next.Issue))).ToArray();
        if (kept.Length + added.Length > Most) return false;
        Offer.Remove(issue => !kept.Contains(issue));
        foreach (var issue in added) Offer.Add(issue);
        Offer.IsDeclaration = Offer.Issues.Any(issue => IssueRule.Of(issue.Issue).Kind == IssueKind.Act);
        if (Offer.IsDeclaration) Offer.Ultimatum = Ultimatum.None;
        return true;
    }

    /// <summary>Without peace there are no ties either.</summary>
    public void Remove(OfferIssue removed)
    {
        Offer.Remove(issue => issue == removed || removed.Issue == Issue.Peace && IssueRule.Of(issue.Issue).NeedsPeace);
        if (Offer.Issues.Count == 0) (Offer.Ultimatum, Offer.IsDeclaration) = (Ultimatum.None, false);
    }

    /// <summary>A vassal is never an ally. Gold is either asked for or given; of regions there is one exchange of each sort.</summary>
    static bool GoTogether(Issue one, Issue other)
    {
        var (a, b) = (IssueRule.Of(one), IssueRule.Of(other));
        bool isSameExchange = a.IsExchange && (one == other || one == other.OtherWay());
        return a.Kind == b.Kind && a.Kind != IssueKind.Capitulation && !isSameExchange && !(a.IsBond && b.IsBond);
    }
}
