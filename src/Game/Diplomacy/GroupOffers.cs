namespace Game;

/// <summary>Whom a country speaks to at once.</summary>
public enum CountryGroup { AtPeace, Vassals, Allies, Enemies }

// One offer to many countries. Each answers for itself.
partial class World
{
    /// <returns>What each of them has answered.</returns>
    public List<OfferAnswer> SendToGroup(int sender, CountryGroup group, Issue issue)
    {
        var answers = new List<OfferAnswer>();
        for (int x = 0; x < Scene_NumberOf_Countries; x++)
        {
            // What one answers may have changed who the next one is to us.
            if (!IsMeant(x, sender, group, issue)) continue;
            var letter = new OfferDraft();
            letter.Add(new OfferIssue(issue));
            // There are no ties in a war.
            if (issue != Issue.Peace && Ctrs_Classes[sender].Octrs_Has_War[x]) letter.Add(new OfferIssue(Issue.Peace));
            answers.Add(Country_DiplomaticOffer_Do_Receive(x, sender, letter.Offer));
        }
        return answers;
    }

    /// <summary>To how many of the group it would go now.</summary>
    public int CountMeant(int sender, CountryGroup group, Issue issue) => Enumerable.Range(0, Scene_NumberOf_Countries).Count(x => IsMeant(x, sender, group, issue));

    bool IsMeant(int x, int sender, CountryGroup group, Issue issue) => x != sender && Ctrs_isAlive[x] && IsIn(group, sender, x) && HasUseFor(issue, sender, x);

    bool IsIn(CountryGroup group, int c, int x) => group switch
    {
        CountryGroup.Vassals => Ctrs_Is_VassalOf[x] == c,
        CountryGroup.Allies => Ctrs_Classes[c].Octrs_Has_Alliance[x],
        _ => Ctrs_Classes[c].Octrs_Has_War[x] == (group == CountryGroup.Enemies),
    };

    /// <summary>Nobody is offered what he has, or leaves what he isn't in.</summary>
    bool HasUseFor(Issue issue, int c, int x)
    {
        var us = Ctrs_Classes[c];
        return issue switch
        {
            Issue.War => !us.Octrs_Has_War[x],
            Issue.Peace => us.Octrs_Has_War[x],
            Issue.Alliance => !us.Octrs_Has_Alliance[x] && Ctrs_Is_VassalOf[x] != c && Ctrs_Is_VassalOf[c] != x,
            Issue.EndAlliance => us.Octrs_Has_Alliance[x],
            Issue.Trade => !us.Octrs_Has_Trade[x],
            Issue.EndTrade => us.Octrs_Has_Trade[x],
            _ => false,
        };
    }
}
