namespace Game;

// Letters between countries, which wait as events, and what a player answers to them.
partial class World
{
    /// <summary>The letter is over before its consequences come, which may be letters themselves.</summary>
    public void AnswerLetter(int country, int place, bool agrees)
    {
        // Read first: the letter is its place, and empty once that is free.
        var letter = EventOf(country, place);
        var (sender, decision, offer) = (letter.Sender, letter.Decision, letter.Offer);
        FreeEvent(country, place);
        if (decision == Decision.None) Country_DiplomaticOffer_Do_Receive(country, sender, offer, agrees ? PlayersAnswer.Accepted : PlayersAnswer.Rejected);
        else if (agrees) Organization_Do_CarryOut(sender, country, decision);
    }

    void SendLetter(int from, int to, Offer offer, LetterKind kind)
    {
        if (Ctrs_isAlive[to]) Countries_Do_Add_MuiEvent(to, CountryEvent.Of(offer, kind, from, to, Scene_NumberOf_Regions_Land));
    }
}
