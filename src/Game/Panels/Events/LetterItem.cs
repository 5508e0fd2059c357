namespace Game;

/// <summary>How an item of a letter is shown. Words that don't exist are -1.</summary>
public readonly record struct LetterItem(bool IsOurs, string Picture, int Offered, int Declared, int Answered, IssueAbout About)
{
    public static LetterItem? Of(Issue issue) => Of(IssueRule.Of(issue));

    static LetterItem? Of(IssueRule rule) => rule.PictureInLetters == "-" ? null : new(rule.IsOurs, rule.PictureInLetters, rule.Offered, rule.Declared, rule.Answered, rule.About);

    /// <summary>What an organization writes: what its members would do, or that it wants somebody in or out.</summary>
    public static LetterItem? Of(Decision decision) => decision switch
    {
        Decision.Invite => new(false, G_Ico_Join, 11, -1, -1, IssueAbout.Nothing),
        Decision.Expel => new(false, G_Ico_Leave, -1, 5, -1, IssueAbout.Nothing),
        _ => IssueRule.Of(IssueRule.DeedOf(decision)) is var rule && Of(rule) is { } item ? item with { Picture = rule.Picture } : null,
    };
}
