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

/// <summary>Its digit in Orgs_Which_Type.</summary>
public enum OrganizationType { Union = '0', Military = '1', Defensive = '2' }

/// <summary>An international organization. Who belongs to it stands in the controller's Orgs_Members.</summary>
public sealed class Organization
{
    public string Org_Name = "";
    public int Org_NumOf_Members;
    public int Org_ID_Of_Flag;

    /// <summary>Up to four on which the members vote: what, who proposed it, whom it is about.</summary>
    public readonly Decision[] Offers_IDs = new Decision[4];
    public readonly int[] Offers_Countries = new int[4], Offers_Ints = new int[4];

    public readonly string[] Offers_Votes = ["", "", "", ""];
    public readonly int[] Offers_Votes_Ints_Up = new int[4], Offers_Votes_Ints_Down = new int[4],
        Offers_Votes_Ints_Ignored = new int[4], Offers_Votes_Ints_None = new int[4];
}
