namespace Rules;

/// <summary>Whom a country speaks to at once.</summary>
public enum CountryGroup { AtPeace, Vassals, Allies, Enemies }

// One offer to many countries. Each answers for itself.
partial class World
{
    public Outcome SendToGroup(int sender, CountryGroup group, Issue issue)
    {
        var answers = new List<OfferAnswer>();
        // What one answers may have changed who the next one is to us.
        for (int x = 0; x < Scene_NumberOf_Countries; x++)
            if (LetterTo(x, sender, group, issue) is { } letter) answers.Add(Country_DiplomaticOffer_Do_Receive(x, sender, letter));
        return new Outcome { Answers = answers };
    }

    /// <summary>To how many of the group it would go now.</summary>
    public int CountMeant(int sender, CountryGroup group, Issue issue) => Enumerable.Range(0, Scene_NumberOf_Countries).Count(x => LetterTo(x, sender, group, issue) is not null);

    /// <summary>Null: it isn't in the group, or nothing would come of it.</summary>
    Offer? LetterTo(int x, int sender, CountryGroup group, Issue issue)
    {
        if (!Ctrs_isAlive[sender] || x == sender || !Ctrs_isAlive[x] || !IsIn(group, sender, x)) return null;
        var letter = new OfferDraft();
        letter.Add(new OfferIssue(issue));
        if (IssueRule.Of(issue).NeedsPeace && Ctrs_Classes[sender].Octrs_Has_War[x]) letter.Add(new OfferIssue(Issue.Peace));
        return CanHappen(x, sender, letter.Offer, letter.Offer.Issues[0]) ? letter.Offer : null;
    }

    bool IsIn(CountryGroup group, int c, int x) => group switch
    {
        CountryGroup.Vassals => Ctrs_Is_VassalOf[x] == c,
        CountryGroup.Allies => Ctrs_Classes[c].Octrs_Has_Alliance[x],
        _ => Ctrs_Classes[c].Octrs_Has_War[x] == (group == CountryGroup.Enemies),
    };
}
