namespace Rules;

// What one country can offer another now, and what it can threaten it with. The world goes on while an offer waits, so letters ask again.
partial class World
{
    /// <param name="c">Who is asked.</param>
    /// <param name="s">Who offers it.</param>
    /// <param name="offer">What else is offered: peace opens the way to all the rest.</param>
    public bool CanHappen(int c, int s, Offer offer, OfferIssue issue)
    {
        var ties = Ctrs_Classes[c];
        bool atWar = ties.Octrs_Has_War[s], inPeace = !atWar || offer.Has(Issue.Peace), areFree = Ctrs_Is_VassalOf[c] < 0 && Ctrs_Is_VassalOf[s] < 0;
        int third = (int)issue.Amount;
        bool isThird = IsCountry(third) && third != c && third != s;
        return issue.Issue switch
        {
            Issue.Peace or Issue.Capitulate or Issue.DemandCapitulation => atWar,
            Issue.War => !atWar,
            Issue.Vassalage => inPeace && areFree && Ctrs_Vassals[c] == 0,
            Issue.BecomeVassal => inPeace && areFree && Ctrs_Vassals[s] == 0,
            Issue.Release => inPeace && Ctrs_Is_VassalOf[c] == s,
            Issue.Freedom => inPeace && Ctrs_Is_VassalOf[s] == c,
            Issue.Alliance => inPeace && !ties.Octrs_Has_Alliance[s] && Ctrs_Is_VassalOf[s] != c && Ctrs_Is_VassalOf[c] != s,
            Issue.Trade => inPeace && !ties.Octrs_Has_Trade[s],
            Issue.Pact => inPeace && !ties.Octrs_Has_Pact[s],
            Issue.Pass => inPeace && !ties.Octrs_Has_Pass_MySide[s],
            Issue.EndAlliance => ties.Octrs_Has_Alliance[s],
            Issue.EndTrade => ties.Octrs_Has_Trade[s],
            Issue.EndPact => ties.Octrs_Has_Pact[s],
            Issue.EndPass => ties.Octrs_Has_Pass_MySide[s],
            Issue.JoinWar => isThird && !Ctrs_Classes[s].Octrs_Has_War[third],
            Issue.AskJoinWar => isThird && !ties.Octrs_Has_War[third],
            var price when IssueRule.Of(price).IsPrice => StockOf(c, price) >= issue.Amount,
            Issue.AskRegions or Issue.AskOccupations or Issue.TheyLeave => issue.Regions.All(r => CanGive(issue.Issue, c, s, r)),
            Issue.GiveRegions or Issue.GiveOccupations or Issue.WeLeave => issue.Regions.All(r => CanGive(issue.Issue, s, c, r)),
            Issue.RebellionWar or Issue.Separation => true,
            _ => IssueRule.Of(issue.Issue).IsGift,
        };
    }

    internal static bool IsCountry(int number) => number >= 0 && number < Scene_NumberOf_Countries;

    /// <summary>Whether a region can go from one country to another: its own land, or what it has occupied. Of its own, nobody but the one who gets it may have occupied it.</summary>
    public bool CanGive(Issue issue, int from, int to, int region)
    {
        int owner = LandReg_Owner_Currenting[region], occupant = LandReg_Occupant_Current[region];
        return issue switch
        {
            Issue.AskRegions or Issue.GiveRegions => owner == from && (occupant < 0 || occupant == to),
            Issue.AskOccupations or Issue.GiveOccupations => occupant == from && owner != to,
            _ => occupant == from,
        };
    }

    /// <summary>Who asks for something in peace can say what follows a refusal.</summary>
    public bool CanThreaten(int c, int s, Offer offer) => offer.Issues.Count > 0 && !offer.IsDeclaration && !Ctrs_Classes[c].Octrs_Has_War[s];

    /// <summary>Nobody can end what has ended already.</summary>
    public bool CanThreaten(int c, int s, Ultimatum ultimatum) => Offer.Threat(ultimatum) is var threat && (threat == Issue.None || CanHappen(c, s, new Offer(), new OfferIssue(threat)));
}
