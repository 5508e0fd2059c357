namespace Rules;

// A country writes to another, and answers what it has got.
partial class World
{
    /// <summary>What it gives leaves its stocks at once, and comes back if it isn't taken. It may ask for more than the other has.</summary>
    public Outcome SendOffer(int sender, int receiver, Offer offer)
    {
        if (!Ctrs_isAlive[sender] || !Ctrs_isAlive[receiver] || offer.Issues.Count == 0) return Refusal.NotHere;
        if (!offer.Issues.All(issue => IssueRule.Of(issue.Issue).IsPrice || CanHappen(receiver, sender, offer, issue))) return Refusal.NotHere;
        var gifts = offer.Issues.Where(issue => IssueRule.Of(issue.Issue).IsGift).ToArray();
        if (gifts.Any(gift => gift.Amount > StockOf(sender, gift.Issue))) return Refusal.TooDear;
        foreach (var gift in gifts) StockOf(sender, gift.Issue) -= gift.Amount;
        return new Outcome { Answers = [Country_DiplomaticOffer_Do_Receive(receiver, sender, offer)] };
    }

    /// <summary>What can't be answered is only put away: no threat comes true. The letter is over before its consequences come, which may be letters themselves.</summary>
    public Outcome AnswerLetter(int country, int place, bool agrees)
    {
        if (!CanAnswer(country, place)) return PutAway(country, place);
        // Read first: the letter is its place, and empty once that is free.
        var letter = EventOf(country, place);
        var (sender, decision, offer) = (letter.Sender, letter.Decision, letter.Offer);
        FreeEvent(country, place);
        if (decision == Decision.None) Country_DiplomaticOffer_Do_Receive(country, sender, offer, agrees ? PlayersAnswer.Accepted : PlayersAnswer.Rejected);
        else if (agrees) Organization_Do_CarryOut(sender, country, decision);
        return Refusal.None;
    }

    /// <summary>All letters, in the order of their places. Notices stay, and what has happened already can't be rejected.</summary>
    public Outcome AnswerAll(int country, bool agrees)
    {
        for (int place = 0; place < CountryEvent.Places; place++)
            if (EventOf(country, place) is { IsWaiting: true, Notice: Notice.None } letter && (agrees || letter.Kind == LetterKind.Offer)) AnswerLetter(country, place, agrees);
        return Refusal.None;
    }

    /// <summary>Without an answer.</summary>
    public Outcome PutAway(int country, int place) => Do(EventOf(country, place).IsWaiting, () => DropEvent(country, place));

    public Outcome PutAllAway(int country)
    {
        DropEvents(country);
        return Refusal.None;
    }
}
