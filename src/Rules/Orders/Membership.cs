namespace Rules;

// A country founds an organization, proposes something to one, and votes.
partial class World
{
    /// <param name="flag">-1 is the white one.</param>
    public Outcome FoundOrganization(int founder, int flag, int type, string name)
    {
        if (!Ctrs_isAlive[founder]) return Refusal.NotHere;
        if (!HasRoomForOrganization) return Refusal.NoRoom;
        return new Outcome { Made = Organization_Do_Create(-1, -1, founder, flag, type, name) };
    }

    /// <summary>Everybody may, not only members.</summary>
    /// <param name="target">The country that it is about; his own where it is about the organization or himself.</param>
    public Outcome Propose(int c, int organization, Decision decision, int target)
    {
        if (!Org_Classes[organization].Is_Alive || !Ctrs_isAlive[c] || !Ctrs_isAlive[target] || !CanPropose(organization, decision, c, target)) return Refusal.NotHere;
        return Organization_Offer_Do_Receive(organization, decision, c, target);
    }

    /// <param name="offer">Its place.</param>
    public Outcome Withdraw(int c, int organization, int offer) =>
        Do(IsOffered(organization, offer) && Org_Classes[organization].Offers[offer].Proposer == c, () => Organization_Offer_Do_Disbale_InUI(organization, offer));

    /// <summary>Members only. The last vote decides, and then the country answers that it is about.</summary>
    /// <param name="vote">NotYet takes it back.</param>
    public Outcome VoteOnOffer(int c, int organization, int offer, Vote vote)
    {
        if (!IsOffered(organization, offer)) return Refusal.NotHere;
        if (!Org_Classes[organization].HasMember(c)) return Refusal.NoMember;
        bool isDeclined = !Organization_Offer_Do_Vote(organization, offer, c, vote);
        return new Outcome { Answers = isDeclined ? [new OfferAnswer(IsRefused: true, IsSent: false, [])] : [] };
    }

    bool IsOffered(int organization, int offer) => Org_Classes[organization].Is_Alive && Org_Classes[organization].Offers[offer].IsOpen;

    /// <summary>What it thinks of what has happened.</summary>
    public Outcome VoteOnNews(int c, int news, Vote vote) => Do(Ctrs_isAlive[c] && News_Classes[news].Kind != NewsKind.None, () => News_Do_Vote(news, c, vote));
}
