using Engine;

namespace Game;

/// <summary>How a player puts it into a letter.</summary>
public enum IssueKind { Proposal, Act, Capitulation }

/// <summary>Whether they have to agree. Freely: it happens with all the rest that they agree to.</summary>
public enum Asks { Yes, No, Freely }

/// <summary>What stands beside an issue.</summary>
public enum IssueAbout { Nothing, Country, Regions, Gold, Provision, Recruits }

/// <summary>What every part of the rules and every panel needs to know of an issue: a line of offers.txt.</summary>
/// <param name="IsBond">One of those that exclude each other.</param>
/// <param name="IsOurs">Of who gets the letter: what is asked of him.</param>
public sealed record IssueRule(IssueKind Kind, Asks Asks, bool NeedsPeace, bool IsBond, IssueAbout About, bool IsOurs, string Picture, int Offered, int Declared, int Answered)
{
    static readonly Dictionary<Issue, IssueRule> all = Read(DataFile.Beside(typeof(World), "offers.txt"));

    /// <summary>A damaged game may hold an issue that nobody knows: it means nothing.</summary>
    static readonly IssueRule unknown = new(IssueKind.Proposal, Asks.Yes, false, false, IssueAbout.Nothing, false, "-", -1, -1, -1);

    public static IssueRule Of(Issue issue) => all.GetValueOrDefault(issue, unknown);

    /// <summary>Stocks, regions and occupations change hands, one way or the other.</summary>
    public bool IsExchange => About >= IssueAbout.Regions;
    public bool IsStock => About > IssueAbout.Regions;
    public bool IsGift => IsStock && !IsOurs;
    public Stock Stock => About switch { IssueAbout.Gold => Stock.Gold, IssueAbout.Provision => Stock.Provision, _ => Stock.Recruits };

    static Dictionary<Issue, IssueRule> Read(DataFile file)
    {
        var read = new Dictionary<Issue, IssueRule>();
        file.Read(line =>
        {
            string tie = file.Text(line, 3);
            read.Add(file.Named<Issue>(line, 0), new(file.Named<IssueKind>(line, 1), file.Named<Asks>(line, 2), tie != "-", tie == "Bond",
                file.Text(line, 4) == "-" ? IssueAbout.Nothing : file.Named<IssueAbout>(line, 4), file.Text(line, 5) == "ours", file.Text(line, 6), Words(line, 7), Words(line, 8), Words(line, 9)));
        });
        foreach (var issue in Enum.GetValues<Issue>())
            if (issue != Issue.None && !read.ContainsKey(issue)) file.Wrong(file.Lines[^1], $"'{issue}' has no line");
        file.Check();
        return read;

        int Words(DataLine line, int cell) => file.Text(line, cell) == "-" ? -1 : file.Number(line, cell);
    }
}
