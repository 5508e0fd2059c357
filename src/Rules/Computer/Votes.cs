namespace Rules;

// How a country led by the computer votes on its organizations' offers and on the news.
partial class Computer
{
    void VoteOnOffers(int c)
    {
        for (int o = 0; o < World.Scene_NumberOf_Organizations; o++)
        {
            if (!world.IsOrganization(o) || !world.IsMember(o, c)) continue;
            var organization = world.Org_Classes[o];
            for (int k = 0; k < 4 && world.IsOrganization(o); k++)
            {
                if (organization.Offers_IDs[k] == Decision.None || (Vote)organization.Offers_Votes[k][c] is not (Vote.NotYet or Vote.NoMember)) continue;
                bool isFor = IsDueToMember(o, k) || world.dice.From(0, 101) < 50;
                world.Organization_Offer_Do_Vote(o, k, ref organization.Offers_Votes[k], c, isFor ? Vote.For : Vote.Against);
            }
        }
    }

    /// <summary>Nobody is kept from leaving, and who attacked a member has no friends in its organization.</summary>
    bool IsDueToMember(int o, int k)
    {
        var organization = world.Org_Classes[o];
        int proposer = organization.Offers_Countries[k], target = organization.Offers_Ints[k];
        var type = (OrganizationType)world.Orgs_Which_Type[o];
        if (organization.Offers_IDs[k] == Decision.Leave) return true;
        bool isAgainst = organization.Offers_IDs[k] switch
        {
            Decision.EndPass or Decision.EndTrade => type is OrganizationType.Military or OrganizationType.Defensive,
            Decision.EndAlliance or Decision.Expel => type == OrganizationType.Military,
            Decision.War => type == OrganizationType.Defensive,
            _ => false,
        };
        if (!isAgainst) return false;
        return proposer >= 0 && target >= 0 && world.IsMember(o, proposer)
            && world.Ctrs_Classes[proposer].Octrs_Has_War[target] && world.Ctrs_Classes[proposer].Octrs_Data_War_Initsiator[target] == target;
    }

    void VoteOnNews(int c)
    {
        foreach (var (n, news) in world.News_Classes.Index())
            if (news.Kind != NewsKind.None && (Vote)news.Votes[c] == Vote.NotYet) world.News_Do_Vote(n, c, OpinionOf(c, news));
    }

    Vote OpinionOf(int c, News news)
    {
        int b = news.B.ID;
        if (!news.B.IsAlive || b < 0 || !world.Ctrs_isAlive[b]) return Vote.Ignored;
        bool isFriend = world.Ctrs_Classes[c].Octrs_Has_Alliance[b] || world.Ctrs_Is_VassalOf[c] == b || world.Ctrs_Is_VassalOf[b] == c;
        return news.Kind switch
        {
            NewsKind.War when c == b || isFriend => Vote.Against,
            NewsKind.War when world.Ctrs_Classes[c].Octrs_Has_War[b] || world.Ctrs_ID_Of_Opponent[c] == b => Vote.For,
            NewsKind.Peace when isFriend => Vote.For,
            _ => Vote.Ignored,
        };
    }
}
