namespace Game;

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
        if (letter.IsFromOrganization) return letter.Ended is null && IsOrganization(sender);
        var offer = letter.Offer;
        return Ctrs_isAlive[sender] && CanThreaten(country, sender, offer.Ultimatum)
            && offer.Issues.All(issue => IssueRule.Of(issue.Issue) is { IsPrice: true } price ? stocks[(int)price.Stock] >= issue.Amount : CanHappen(country, sender, offer, issue));
    }

    /// <summary>What a country pays if it agrees to all letters, in the order of their places. A gift helps to pay the next one.</summary>
    public Cost PriceOfAgreeing(int country)
    {
        float[] stocks = [Gold(country), Provision(country), Recruits(country)], paid = new float[stocks.Length];
        for (int place = 0; place < CountryEvent.Places; place++)
        {
            if (!CanAnswer(country, place, stocks)) continue;
            foreach (var issue in EventOf(country, place).Offer.Issues)
            {
                var rule = IssueRule.Of(issue.Issue);
                if (rule.IsPrice) paid[(int)rule.Stock] += issue.Amount;
                if (rule.IsStock) stocks[(int)rule.Stock] += rule.IsGift ? issue.Amount : -issue.Amount;
            }
        }
        return new(paid[(int)Stock.Gold], paid[(int)Stock.Provision], paid[(int)Stock.Recruits]);
    }

    void SendLetter(int from, int to, Offer offer, LetterKind kind)
    {
        if (Ctrs_isAlive[to]) Countries_Do_Add_MuiEvent(to, CountryEvent.Of(offer, kind, from, to, Scene_NumberOf_Regions_Land));
    }
}
