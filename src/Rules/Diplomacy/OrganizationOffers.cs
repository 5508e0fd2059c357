namespace Rules;

// What the members of an organization vote on: up to four decisions at a time.
partial class World
{
    /// <summary>Whether a player can propose it now: the same once at a time. Whoever has no enemy needs no peace, and nobody ends what he hasn't got.</summary>
    /// <param name="target">Whom it is about.</param>
    public bool CanPropose(int organization, Decision decision, int country, int target) => decision switch
    {
        Decision.Disband => !Organization_Do_Check_If_Has_Offer_By_ID(organization, decision),
        Decision.Join or Decision.Leave =>
            Org_Classes[organization].HasMember(country) == (decision == Decision.Leave) && !Organization_Do_Check_If_Has_Offer_By_ID_And_Country(organization, decision, country),
        _ => !Organization_Do_Check_If_Has_Offer_By_ID_and_INT(organization, decision, target) && decision switch
        {
            Decision.Invite or Decision.Expel => target != country && Org_Classes[organization].HasMember(target) == (decision == Decision.Expel),
            Decision.Peace => Ctrs_Enemies[target] > 0,
            Decision.War => target != country,
            Decision.EndAlliance => Ctrs_Allies[target] > 0,
            Decision.EndTrade => Ctrs_Trades[target] > 0,
            _ => true,
        },
    };

    public bool HasRoomForOffer(int organization) => Org_Classes[organization].Offers.Any(offer => !offer.IsOpen);

    /// <summary>A new offer waits for the votes of those who are members now, if there is room for it.</summary>
    internal Outcome Organization_Offer_Do_Receive(int _Organization_ID, Decision _Offer_ID, int _Offer_Country, int _Offer_Int)
    {
        var organization = Org_Classes[_Organization_ID];
        if (Array.Find(organization.Offers, offer => !offer.IsOpen) is not { } free) return Refusal.NoRoom;
        (free.Decision, free.Proposer, free.Target) = (_Offer_ID, _Offer_Country, _Offer_Int);
        free.Votes = organization.Members.Replace('-', (char)Vote.NoMember).Replace('+', (char)Vote.NotYet);
        return default;
    }

    /// <param name="_Offer_ID">Its place, 0 to 3.</param>
    /// <param name="_UpDownRemove">NotYet takes it back.</param>
    /// <returns>False: this vote has decided it, but the country that it is about has declined.</returns>
    internal bool Organization_Offer_Do_Vote(int _Org_ID, int _Offer_ID, int _VotingCountry, Vote _UpDownRemove)
    {
        var organization = Org_Classes[_Org_ID];
        var offer = organization.Offers[_Offer_ID];
        offer.SetVote(_VotingCountry, _UpDownRemove);

        // Who ignores it has voted, for neither side. A tie accepts.
        bool isDecided = _UpDownRemove is Vote.For or Vote.Against && offer.Votes_Up + offer.Votes_Down + offer.Votes_Ignored == organization.NumOf_Members;
        return !isDecided || Organization_Offer_Do_AcceptOrReject(_Org_ID, _Offer_ID, offer.Votes_Up >= offer.Votes_Down);
    }

    /// <param name="_AcceptedOrRejected">Accepted, it is carried out; its place is free in any case.</param>
    /// <returns>False: the country that it is about has declined.</returns>
    internal bool Organization_Offer_Do_AcceptOrReject(int _Org_ID, int _OfferLine_ID, bool _AcceptedOrRejected)
    {
        var offer = Org_Classes[_Org_ID].Offers[_OfferLine_ID];
        var decision = offer.Decision;
        offer.Free();
        if (!_AcceptedOrRejected) return true;
        if (decision == Decision.Disband) Organization_Do_Annul(_Org_ID);
        else if (decision == Decision.Join && Ctrs_isAlive[offer.Proposer]) Organization_Do_Add_Member(_Org_ID, offer.Proposer);
        else if (decision == Decision.Leave) Organization_Do_Remove_Member(_Org_ID, offer.Proposer);
        else return Address(_Org_ID, offer.Target, decision);
        return true;
    }

    /// <summary>Who leaves an organization decides nothing by that: what only his vote was missing for is decided when the next turn begins. Who has ignored it can still vote.</summary>
    void DecideOffersWithAllVotes()
    {
        for (int o = 0; o < Scene_NumberOf_Organizations; o++)
            foreach (var (k, offer) in Org_Classes[o].Offers.Index())
                if (Org_Classes[o].Is_Alive && offer.IsOpen && offer.Votes_Up + offer.Votes_Down == Org_Classes[o].NumOf_Members)
                    Organization_Offer_Do_AcceptOrReject(o, k, offer.Votes_Up >= offer.Votes_Down);
    }

    /// <summary>Takes an offer back.</summary>
    internal void Organization_Offer_Do_Disbale_InUI(int _Organization_ID, int _Offer_InList) => Org_Classes[_Organization_ID].Offers[_Offer_InList].Free();

    /// <summary>Who proposed it and whom it is about are still there.</summary>
    internal bool Organization_Offer_Do_Check_IsIs_Actual(int _Organization_ID, int _Offer_InList)
    {
        var offer = Org_Classes[_Organization_ID].Offers[_Offer_InList];
        bool hasTarget = offer.Decision is not (Decision.Disband or Decision.Join or Decision.Leave);
        return Ctrs_isAlive[offer.Proposer] && (!hasTarget || Ctrs_isAlive[offer.Target]);
    }

    /// <summary>An offer goes with who proposed it and with whom it is about: another country may take his place.</summary>
    void DropOffersOfTheDead()
    {
        for (int o = 0; o < Scene_NumberOf_Organizations; o++)
            foreach (var (k, offer) in Org_Classes[o].Offers.Index())
                if (Org_Classes[o].Is_Alive && offer.IsOpen && !Organization_Offer_Do_Check_IsIs_Actual(o, k)) offer.Free();
    }

    internal bool Organization_Do_Check_If_Has_Offer_By_ID(int _org_ID, Decision _Offer_ID) =>
        Org_Classes[_org_ID].Offers.Any(offer => offer.Decision == _Offer_ID);

    internal bool Organization_Do_Check_If_Has_Offer_By_ID_And_Country(int _org_ID, Decision _Offer_ID, int _Country_ID) =>
        Org_Classes[_org_ID].Offers.Any(offer => offer.Decision == _Offer_ID && offer.Proposer == _Country_ID);

    internal bool Organization_Do_Check_If_Has_Offer_By_ID_and_INT(int _org_ID, Decision _Offer_ID, int _Offer_INT) =>
        Org_Classes[_org_ID].Offers.Any(offer => offer.Decision == _Offer_ID && offer.Target == _Offer_INT);

    /// <summary>On how many offers the country has still to vote.</summary>
    public int Organization_Do_Return_HowManyOffersHas_ForCoutry(int oID, int cID) => Enumerable.Range(0, 4).Count(offer => HasToVote(oID, offer, cID));

    /// <summary>Also on one that it has ignored, and on one that is older than its membership: the others wait for it.</summary>
    public bool HasToVote(int organization, int offer, int country) => Org_Classes[organization].Offers[offer] is { IsOpen: true } open
        && (open.VoteOf(country) is Vote.NotYet or Vote.Ignored || open.VoteOf(country) == Vote.NoMember && Org_Classes[organization].HasMember(country));
}
