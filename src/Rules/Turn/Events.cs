namespace Rules;

// What waits for an answer, as long as the country's turn lasts.
partial class World
{
    /// <summary>What stands in one of its 64 places; a free one isn't waiting.</summary>
    public CountryEvent EventOf(int country, int place) => CountryEvent.In(_Data, country, place);

    /// <param name="_OnlyOneCountry_ID">-1: every country.</param>
    internal void Countries_Do_Add_MuiEvent(int _OnlyOneCountry_ID, CountryEvent _Event)
    {
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
        {
            if (_OnlyOneCountry_ID >= 0 && c != _OnlyOneCountry_ID) continue;
            int free = 0;
            while (free < CountryEvent.Places && EventOf(c, free).IsWaiting) free++;
            if (free == CountryEvent.Places)
            {
                ReturnGifts(_Event);
                continue;
            }
            _Event.CopyTo(EventOf(c, free));
            Ctrs_Events[c]++;
            CountryChanged?.Invoke(c);
        }
    }

    /// <summary>Drops an event that nobody has answered.</summary>
    internal void DropEvent(int country, int place)
    {
        var dropped = EventOf(country, place);
        if (!dropped.IsWaiting) return;
        ReturnGifts(dropped);
        FreeEvent(country, place);
    }

    internal void DropEvents(int country)
    {
        for (int place = 0; place < CountryEvent.Places; place++) DropEvent(country, place);
    }

    /// <summary>What a player hasn't answered is gone, and where he hasn't voted he ignores the offer.</summary>
    public void EndTurnOf(int country)
    {
        DropEvents(country);
        foreach (var organization in Org_Classes)
            foreach (var offer in organization.Offers)
                if (organization.HasMember(country) && offer.IsOpen && offer.VoteOf(country) == Vote.NotYet) offer.SetVote(country, Vote.Ignored);
    }

    void FreeEvent(int country, int place)
    {
        EventOf(country, place).Free();
        Ctrs_Events[country]--;
    }

    /// <summary>A player pays for his gifts when he sends them. What is never answered comes back.</summary>
    void ReturnGifts(CountryEvent letter)
    {
        if (letter.Kind != LetterKind.Offer) return;
        foreach (var issue in letter.Offer.Issues) GiveBack(letter.Sender, issue);
    }

    /// <summary>With a country go the letters that it has got or sent, and those that speak of a war against it: another may take its place.</summary>
    void DropLettersOf(int country)
    {
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
        {
            int before = Ctrs_Events[c];
            for (int place = 0; place < CountryEvent.Places; place++)
                if (EventOf(c, place) is { IsWaiting: true } letter && (c == country || letter.IsAbout(country))) DropEvent(c, place);
            if (Ctrs_Events[c] != before) CountryChanged?.Invoke(c);
        }
    }

    /// <summary>Whom it has attacked still has to hear of it: its letters keep the name and the flag that it had.</summary>
    void EndInLetters(int organization)
    {
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
            for (int place = 0; place < CountryEvent.Places; place++)
                if (EventOf(c, place) is { IsWaiting: true, IsFromOrganization: true, Ended: null } letter && letter.Sender == organization)
                    letter.EndSender(Org_Classes[organization].Name, Org_Classes[organization].ID_Of_Flag);
    }

    public (string Name, int Flag) SenderOf(CountryEvent letter) => letter.Ended
        ?? (letter.IsFromOrganization ? (Org_Classes[letter.Sender].Name, Org_Classes[letter.Sender].ID_Of_Flag) : (Country_Do_Return_Name(letter.Sender), Ctrs_ID_Of_Flag[letter.Sender]));

    // What a notice does to the owner's regions: stability lost without a nation of their own, and with one.
    static (int Usual, int OfNation) Unrest(Notice notice) => notice switch { Notice.CapitalLost => (25, 44), Notice.GovernanceAgain => (10, 15), Notice.IdeologyAgain => (7, 12), _ => (0, 0) };

    internal void Country_Do_Add_Event_FromSelf(Notice _Event_ID, int _Country_ID, Mood _Mood)
    {
        var (usual, ofNation) = Unrest(_Event_ID);
        if (usual > 0)
            for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
                if (LandReg_Owner_Currenting[r] == _Country_ID)
                    Change(LandReg_Stability, Ctrs_Stability, r, LandReg_Controller_ID[r], Map.Lregs_LocationBelong_Nations_IDs[r] < 0 ? -usual : -ofNation);
        ref int tired = ref Ctrs_Classes[_Country_ID].Ctr_TiredOf_War;
        if (_Event_ID == Notice.CapitalLost) tired = Math.Min(100, tired + dice.From(12, 24));
        Countries_Do_Add_MuiEvent(_Country_ID, CountryEvent.Of(_Event_ID, _Mood, _Country_ID));
    }
}
