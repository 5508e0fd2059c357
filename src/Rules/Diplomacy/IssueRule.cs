using Engine;

namespace Rules;

/// <summary>How a player puts it into a letter.</summary>
public enum IssueKind { Proposal, Act, Capitulation }

/// <summary>Whether they have to agree. Freely: it happens with all the rest that they agree to.</summary>
public enum Asks { Yes, No, Freely }

/// <summary>What stands beside an issue.</summary>
public enum IssueAbout { Nothing, Country, Regions, Gold, Provision, Recruits }

/// <summary>The groups of the catalogue, in the order of their buttons. All has every offer.</summary>
public enum OfferGroup { All, War, Peace, Vassalage, Alliance, Trade, Pact, Pass, Land, Gold, Provision, Recruits }

/// <summary>What every part of the rules and every panel needs to know of an issue: a line of offers.txt, which explains it.</summary>
public sealed class IssueRule
{
    public IssueKind Kind { get; private init; }
    public Asks Asks { get; private init; }
    public bool NeedsPeace { get; private init; }
    public bool IsBond { get; private init; }
    public IssueAbout About { get; private init; }

    /// <summary>Of who gets the letter: what is asked of him.</summary>
    public bool IsOurs { get; private init; }
    public Issue Undoes { get; private init; } = Issue.None;

    /// <summary>The one that undoes it.</summary>
    public Issue End { get; private set; } = Issue.None;
    public Decision Decision { get; private init; } = Decision.None;
    public NewsKind News { get; private init; }

    /// <summary>0: a letter keeps no regions for it.</summary>
    public int Text { get; private init; }
    public char Mark { get; private init; }

    /// <summary>Null: it isn't in the catalogue.</summary>
    public OfferGroup? Group { get; private init; }

    // Pictures are "-" and words -1 where there are none.
    public string Picture { get; private init; } = "-";
    public string PictureInLetters { get; private init; } = "-";
    public int Words { get; private init; } = -1;
    public int WordsInOffer { get; private init; } = -1;
    public int Offered { get; private init; } = -1;
    public int Declared { get; private init; } = -1;
    public int Answered { get; private init; } = -1;

    /// <summary>Stocks, regions and occupations change hands, one way or the other.</summary>
    public bool IsExchange => About >= IssueAbout.Regions;
    public bool IsStock => About > IssueAbout.Regions;
    public bool IsGift => IsStock && !IsOurs;

    /// <summary>Who agrees pays it.</summary>
    public bool IsPrice => IsStock && IsOurs;
    public Stock Stock => About switch { IssueAbout.Gold => Stock.Gold, IssueAbout.Provision => Stock.Provision, _ => Stock.Recruits };

    static readonly Dictionary<Issue, IssueRule> all = Read(DataFile.Beside(typeof(World), "offers.txt"));

    /// <summary>A damaged game may hold an issue that nobody knows: it means nothing.</summary>
    static readonly IssueRule unknown = new();

    /// <summary>What a player can choose from. What ends a tie takes the place of that as long as it lasts.</summary>
    public static Issue[] Catalogue { get; } = [.. all.Keys.Where(issue => Of(issue) is { Group: not null, Undoes: Issue.None })];

    public static IssueRule Of(Issue issue) => all.GetValueOrDefault(issue, unknown);

    /// <summary>What each member does when an organization has decided so.</summary>
    public static Issue DeedOf(Decision decision) => decision == Decision.None ? Issue.None : all.Keys.FirstOrDefault(issue => all[issue].Decision == decision, Issue.None);

    static Dictionary<Issue, IssueRule> Read(DataFile file)
    {
        var read = new Dictionary<Issue, IssueRule>();
        file.Read(line =>
        {
            string[] pictures = file.Text(line, 11).Split(' '), words = file.Text(line, 12).Split(' '), text = file.Text(line, 9).Split(' ');
            read.Add(file.Named<Issue>(line, 0), new()
            {
                Kind = file.Named<IssueKind>(line, 1),
                Asks = file.Named<Asks>(line, 2),
                NeedsPeace = Has(line, 3),
                IsBond = file.Text(line, 3) == "Bond",
                About = Has(line, 4) ? file.Named<IssueAbout>(line, 4) : IssueAbout.Nothing,
                IsOurs = file.Text(line, 5) == "ours",
                Undoes = Has(line, 6) ? file.Named<Issue>(line, 6) : Issue.None,
                Decision = Has(line, 7) ? file.Named<Decision>(line, 7) : Decision.None,
                News = Has(line, 8) ? file.Named<NewsKind>(line, 8) : NewsKind.None,
                Text = Has(line, 9) ? file.Number(line, text[0]) : 0,
                Mark = text[^1][0],
                Group = Has(line, 10) ? file.Named<OfferGroup>(line, 10) : null,
                Picture = pictures[0],
                PictureInLetters = pictures[^1],
                Words = Number(line, words[0]),
                WordsInOffer = Number(line, words[^1]),
                Offered = Number(line, file.Text(line, 13)),
                Declared = Number(line, file.Text(line, 14)),
                Answered = Number(line, file.Text(line, 15)),
            });
        });
        foreach (var issue in Enum.GetValues<Issue>())
            if (issue != Issue.None && !read.ContainsKey(issue)) file.Wrong(file.Lines[^1], $"'{issue}' has no line");
        file.Check();
        foreach (var (issue, rule) in read)
            if (rule.Undoes != Issue.None) read[rule.Undoes].End = issue;
        return read;

        bool Has(DataLine line, int cell) => file.Text(line, cell) != "-";
        int Number(DataLine line, string word) => word == "-" ? -1 : file.Number(line, word);
    }
}
