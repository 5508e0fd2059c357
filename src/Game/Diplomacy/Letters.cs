namespace Game;

// Letters between countries, which wait as events, and what a player answers to them.
partial class World
{
    /// <summary>An offer of a country or an organization that is still there, and still possible.</summary>
    public bool CanAnswer(int country, int place)
    {
        var letter = EventOf(country, place);
        if (!letter.IsWaiting || letter.Notice != Notice.None || letter.Kind != LetterKind.Offer) return false;
        int sender = letter.Sender;
        if (letter.IsFromOrganization) return letter.Ended is null && IsOrganization(sender);
        var offer = letter.Offer;
        return Ctrs_isAlive[sender] && offer.Issues.All(issue => CanHappen(country, sender, offer, issue)) && CanThreaten(country, sender, offer.Ultimatum);
    }

    /// <summary>Whoever agrees to this letter has no country any more.</summary>
    public bool IsTheEnd(int country, int place) => CanAnswer(country, place) && EventOf(country, place).Offer.Has(Issue.DemandCapitulation);

    /// <summary>What a country pays if it agrees to all that it can answer now, in the order of their places and as long as it has enough.</summary>
    public Cost PriceOfAgreeing(int country)
    {
        float[] has = [Gold(country), Provision(country), Recruits(country)], pays = new float[has.Length];
        for (int place = 0; place < CountryEvent.Places; place++)
        {
            if (!CanAnswer(country, place)) continue;
            var stocks = EventOf(country, place).Offer.Issues.Select(issue => (IssueRule.Of(issue.Issue), issue.Amount)).Where(item => item.Item1.IsStock).ToArray();
            if (stocks.Any(item => item.Item1.IsPrice && item.Amount > has[(int)item.Item1.Stock])) continue;
            foreach (var (rule, amount) in stocks)
            {
                has[(int)rule.Stock] += rule.IsGift ? amount : -amount;
                if (rule.IsPrice) pays[(int)rule.Stock] += amount;
            }
        }
        return new(pays[(int)Stock.Gold], pays[(int)Stock.Provision], pays[(int)Stock.Recruits]);
    }

    /// <summary>What can't be answered is only put away: no threat comes true. The letter is over before its consequences come, which may be letters themselves.</summary>
    public void AnswerLetter(int country, int place, bool agrees)
    {
        if (!CanAnswer(country, place))
        {
            DropEvent(country, place);
            return;
        }
        // Read first: the letter is its place, and empty once that is free.
        var letter = EventOf(country, place);
        var (sender, decision, offer) = (letter.Sender, letter.Decision, letter.Offer);
        FreeEvent(country, place);
        if (decision == Decision.None) Country_DiplomaticOffer_Do_Receive(country, sender, offer, agrees ? PlayersAnswer.Accepted : PlayersAnswer.Rejected);
        else if (agrees) Organization_Do_CarryOut(sender, country, decision);
    }

    /// <summary>All letters, in the order of their places. Notices stay, and what has happened already can't be rejected.</summary>
    public void AnswerAll(int country, bool agrees)
    {
        for (int place = 0; place < CountryEvent.Places; place++)
            if (EventOf(country, place) is { IsWaiting: true, Notice: Notice.None } letter && (agrees || letter.Kind == LetterKind.Offer)) AnswerLetter(country, place, agrees);
    }

    void SendLetter(int from, int to, Offer offer, LetterKind kind)
    {
        if (Ctrs_isAlive[to]) Countries_Do_Add_MuiEvent(to, CountryEvent.Of(offer, kind, from, to, Scene_NumberOf_Regions_Land));
    }
}
