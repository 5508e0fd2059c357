namespace Rules;

/// <summary>What the members of an organization can decide, from Invite on about a country. The numbers stand in saved games.</summary>
public enum Decision
{
    None = -999,
    Disband = 0,
    /// <summary>The proposer comes or goes.</summary>
    Join = 1, Leave = -1,
    Invite = 20, Expel = -20,
    Peace = 30, War = -30,
    Alliance = 31, EndAlliance = -31,
    Trade = 32, EndTrade = -32,
    Pass = 33, EndPass = -33,
}

static class Decisions
{
    /// <summary>Nobody else is asked.</summary>
    public static bool IsAct(this Decision decision) => decision < 0;
}

/// <summary>What a country says to such a decision, or to the news: its character in the votes, which have one a country.</summary>
public enum Vote { NotYet = '*', For = '+', Against = '-', Ignored = 'i', NoMember = 'n' }

/// <summary>Its character in saved games.</summary>
public enum OrganizationType { Union = '0', Military = '1', Defensive = '2' }

/// <summary>An international organization, or its empty place.</summary>
public sealed class Organization
{
    public bool Is_Alive;
    public OrganizationType Which_Type = OrganizationType.Union;
    public string Name = "";
    public int ID_Of_Flag;

    /// <summary>Who it is in history; -1: nobody known.</summary>
    public int ID_of_Identity;

    /// <summary>A mask of countries.</summary>
    public string Members = World.S_minus_countries;
    public int NumOf_Members => Members.AsSpan().Count('+');

    /// <summary>What the members vote on.</summary>
    public readonly OrganizationOffer[] Offers = World.Fill(4, () => new OrganizationOffer());

    public bool HasMember(int country) => Is_Alive && Members[country] == '+';
}

public sealed class OrganizationOffer
{
    /// <summary>None: an empty place.</summary>
    public Decision Decision = Decision.None;

    /// <summary>Who proposed it, and whom it is about.</summary>
    public int Proposer, Target;

    /// <summary>A Vote for each country.</summary>
    public string Votes = "";
    public int Votes_Up => Votes.AsSpan().Count((char)Vote.For);
    public int Votes_Down => Votes.AsSpan().Count((char)Vote.Against);
    public int Votes_Ignored => Votes.AsSpan().Count((char)Vote.Ignored);
    public int Votes_None => Votes.AsSpan().Count((char)Vote.NotYet);

    public bool IsOpen => Decision != Decision.None;
    public Vote VoteOf(int country) => (Vote)Votes[country];
    internal void SetVote(int country, Vote vote) => Votes = World.SetChar(Votes, country, (char)vote);

    internal void Free() => (Decision, Votes) = (Decision.None, "");
}
