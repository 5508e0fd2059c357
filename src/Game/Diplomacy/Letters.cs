namespace Game;

// Offers that wait for a player, as events of his country.
partial class World
{
    /// <summary>The letter is over before its consequences come, which may be letters themselves.</summary>
    public void AnswerLetter(int country, int slot, bool agrees)
    {
        int[] ints = _Data.Ctrs_Events_Int_Variables[country][slot];
        int sender = ints[0], kind = ints[3];
        bool isFromOrganization = _Data.Ctrs_Events_String_Variables[country][slot][0][2] == 'o';
        var offer = ReadOffer(country, slot);
        FreeEvent(country, slot);
        if (!isFromOrganization) Country_DiplomaticOffer_Do_Receive(country, sender, offer, agrees ? "accepted by player" : "rejected by player");
        else if (agrees) Organization_Do_CarryOut(sender, country, kind);
    }

    /// <param name="mood">'+' asks for an answer, '-' tells of a declaration, 'a' and 'r' report what the other player has answered.</param>
    void AddOfferEvent(int to, int from, Offer offer, char mood)
    {
        if (!Ctrs_isAlive[to]) return;
        int[] ints = Fill(32, (int)Issue.None);
        float[] floats = new float[32];
        (ints[0], ints[1], ints[2], ints[10], ints[11]) = (from, to, offer.Reason, offer.Ultimatum, offer.Comment);
        for (int i = 0; i < Math.Min(7, offer.Issues.Count); i++) (ints[3 + i], floats[3 + i]) = ((int)offer.Issues[i].Issue, offer.Issues[i].Amount);
        string parameters = $"+{mood}c{(offer.IsRequirement ? '+' : '-')}*";
        Countries_Do_Add_MuiEvent(to, parameters, Marks(Issue.AskRegions, Issue.GiveRegions), Marks(Issue.AskOccupations, Issue.GiveOccupations),
            Marks(Issue.WeLeave, Issue.TheyLeave), ints, floats);

        string Marks(Issue asked, Issue given)
        {
            if (!offer.Has(asked) && !offer.Has(given)) return "-";
            char[] marks = Fill(Scene_NumberOf_Regions_Land, '-');
            foreach (int r in offer.Regions(asked)) marks[r] = '1';
            foreach (int r in offer.Regions(given)) marks[r] = '2';
            return new string(marks);
        }
    }

    /// <summary>The offer that waits in an event, as it was sent.</summary>
    public Offer ReadOffer(int country, int slot)
    {
        string[] texts = _Data.Ctrs_Events_String_Variables[country][slot];
        int[] ints = _Data.Ctrs_Events_Int_Variables[country][slot];
        var offer = new Offer { IsDeclaration = texts[0][1] == '-', IsRequirement = texts[0][3] == '+', Reason = ints[2], Ultimatum = ints[10], Comment = ints[11] };
        for (int i = 3; i <= 9; i++)
        {
            var issue = (Issue)ints[i];
            if (issue == Issue.None) continue;
            int text = Math.Abs(ints[i]) switch { 800 => 1, 804 => 2, 805 => 3, _ => 0 };
            if (text == 0) offer.Add(issue, _Data.Ctrs_Events_Float_Variables[country][slot][i]);
            else offer.Add(new OfferIssue(issue, [.. Enumerable.Range(0, Math.Min(texts[text].Length, Scene_NumberOf_Regions_Land)).Where(r => texts[text][r] == (ints[i] > 0 ? '1' : '2'))]));
        }
        return offer;
    }
}
