/*
 * Casts the votes that a country still owes, on offers in its organizations and on news. Offers
 * are accepted when IsDueToMember says so and otherwise left to the dice, while OpinionOf judges
 * news by ties and wars alone, without chance.
 */
namespace Rules;

// How a country led by the computer votes on its organizations' offers and on the news.
partial class Computer
{
    void VoteOnOffers(int c)
    {
        for (int o = 0; o < World.Scene_NumberOf_Organizations; o++)
        {
            var organization = world.Org_Classes[o];
            // Its own vote may let it go.
            for (int k = 0; k < organization.Offers.Length && organization.HasMember(c); k++)
            {
                var offer = organization.Offers[k];
                if (!world.HasToVote(o, k, c)) continue;
                // The dice are rolled only if the offer isn't due; then the chance is about even.
                bool isFor = IsDueToMember(organization, offer) || world.dice.From(0, 101) < 50;
                world.Organization_Offer_Do_Vote(o, k, c, isFor ? Vote.For : Vote.Against);
            }
        }
    }

    /// <summary>Nobody is kept from leaving, and who attacked a member has no friends in its organization.</summary>
    bool IsDueToMember(Organization organization, OrganizationOffer offer)
    {
        var (type, proposer, target) = (organization.Which_Type, offer.Proposer, offer.Target);
        if (offer.Decision == Decision.Leave) return true;
        bool isAgainst = offer.Decision switch
        {
            Decision.EndPass or Decision.EndTrade => type is OrganizationType.Military or OrganizationType.Defensive,
            Decision.EndAlliance or Decision.Expel => type == OrganizationType.Military,
            Decision.War => type == OrganizationType.Defensive,
            _ => false,
        };
        // The war must have been begun by the target: with proposer 3 and target 7, country 3 must
        // have 7 noted as initiator of their war. The signs are tested first, since both numbers
        // serve as indexes.
        return isAgainst && proposer >= 0 && target >= 0 && organization.HasMember(proposer)
            && world.Ctrs_Classes[proposer].Octrs_Has_War[target] && world.Ctrs_Classes[proposer].Octrs_Data_War_Initsiator[target] == target;
    }

    void VoteOnNews(int c)
    {
        // Ignored is written down as a vote too, so such news isn't judged again next turn.
        foreach (var (n, news) in world.News_Classes.Index())
            if (news.Kind != NewsKind.None && (Vote)news.Votes[c] == Vote.NotYet) world.News_Do_Vote(n, c, OpinionOf(c, news));
    }

    Vote OpinionOf(int c, News news)
    {
        int b = news.B.ID;
        // IsAlive must be asked before the number is used: a side that has ended holds its last
        // flag there, which would pass for some other country.
        if (!news.B.IsAlive || b < 0 || !world.Ctrs_isAlive[b]) return Vote.Ignored;
        bool isFriend = world.Ctrs_Classes[c].Octrs_Has_Alliance[b] || world.Ctrs_Is_VassalOf[c] == b || world.Ctrs_Is_VassalOf[b] == c;
        // The order decides: war news about a friend who is also the opponent gets Against, as the
        // first case wins.
        return news.Kind switch
        {
            NewsKind.War when c == b || isFriend => Vote.Against,
            NewsKind.War when world.Ctrs_Classes[c].Octrs_Has_War[b] || world.Ctrs_ID_Of_Opponent[c] == b => Vote.For,
            NewsKind.Peace when isFriend => Vote.For,
            _ => Vote.Ignored,
        };
    }
}
