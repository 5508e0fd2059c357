namespace Rules;

// Letters between countries, which wait as events, and what a player answers to them.
partial class World
{
    /// <summary>An offer of a country or an organization that is still there, and still possible.</summary>
    public bool CanAnswer(int country, int place) => CanAnswer(country, place, [Gold(country), Provision(country), Recruits(country)]);

    bool CanAnswer(int country, int place, float[] stocks)
    {
        var letter = EventOf(country, place);
        if (!letter.IsWaiting || letter.Notice != Notice.None || letter.Kind != LetterKind.Offer) return false;
        int sender = letter.Sender;
        if (letter.IsFromOrganization) return letter.Ended is null && Org_Classes[sender].Is_Alive;
        var offer = letter.Offer;
        return Ctrs_isAlive[sender] && CanThreaten(country, sender, offer.Ultimatum)
            && offer.Issues.All(issue => IssueRule.Of(issue.Issue) is { IsPrice: true } price ? stocks[(int)price.Stock] >= issue.Amount : CanHappen(country, sender, offer, issue));
    }

    /// <summary>An offer waits, though it may be too late for it.</summary>
    public bool HasOffers(int country) => Enumerable.Range(0, CountryEvent.Places).Any(place => EventOf(country, place) is { IsWaiting: true, Notice: Notice.None, Kind: LetterKind.Offer });

    /// <summary>What a country gives if it agrees to all letters, in the order of their places. A gift helps to pay the next one, and no region can be given twice.</summary>
    public List<OfferIssue> PriceOfAgreeing(int country)
    {
        float[] stocks = [Gold(country), Provision(country), Recruits(country)];
        var given = new List<OfferIssue>();
        for (int place = 0; place < CountryEvent.Places; place++)
        {
            if (!CanAnswer(country, place, stocks)) continue;
            var issues = EventOf(country, place).Offer.Issues;
            if (issues.Any(issue => issue.Regions.Intersect(given.SelectMany(before => before.Regions)).Any())) continue;
            foreach (var issue in issues)
            {
                var rule = IssueRule.Of(issue.Issue);
                if (rule.IsStock) stocks[(int)rule.Stock] += rule.IsGift ? issue.Amount : -issue.Amount;
                if (!rule.IsOurs) continue;
                int known = given.FindIndex(before => before.Issue == issue.Issue && (rule.IsExchange || before.Amount == issue.Amount));
                if (known < 0) given.Add(issue);
                else if (rule.IsExchange) given[known] = new(issue.Issue, given[known].Amount + issue.Amount, [.. given[known].Regions, .. issue.Regions]);
            }
        }
        return given;
    }

    /// <summary>What a country has offered and another player hasn't answered yet.</summary>
    public (int To, int Place, Offer Offer)[] OpenOffersOf(int sender) =>
    [
        .. from to in Enumerable.Range(0, Scene_NumberOf_Countries)
           where Ctrs_isAlive[to] && to != sender
           from place in Enumerable.Range(0, CountryEvent.Places)
           let letter = EventOf(to, place)
           where letter is { IsWaiting: true, Notice: Notice.None, IsFromOrganization: false, Kind: LetterKind.Offer } && letter.Sender == sender
           select (to, place, letter.Offer),
    ];

    void SendLetter(int from, int to, Offer offer, LetterKind kind)
    {
        if (Ctrs_isAlive[to]) Countries_Do_Add_MuiEvent(to, CountryEvent.Of(offer, kind, from, to, Scene_NumberOf_Regions_Land));
    }
}
