using Engine;

namespace Game;

/// <summary>How an item of a letter is shown. Words that don't exist are -1.</summary>
public readonly record struct LetterItem(bool IsOurs, string Picture, int Offered, int Declared, int Answered, IssueAbout About)
{
    static readonly Dictionary<Decision, LetterItem> ofOrganizations = [];

    static LetterItem()
    {
        var file = DataFile.Beside(typeof(LetterItem), "decisions.txt");
        int Words(DataLine line, int cell) => file.Text(line, cell) == "-" ? -1 : file.Number(line, cell);
        file.Read(line => ofOrganizations.Add(file.Named<Decision>(line, 0), new(false, file.Text(line, 1), Words(line, 2), Words(line, 3), -1, IssueAbout.Nothing)));
    }

    public static LetterItem? Of(Issue issue) => IssueRule.Of(issue) is { Picture: not "-" } rule ? new(rule.IsOurs, rule.Picture, rule.Offered, rule.Declared, rule.Answered, rule.About) : null;
    public static LetterItem? Of(Decision decision) => ofOrganizations.TryGetValue(decision, out var item) ? item : null;
}
