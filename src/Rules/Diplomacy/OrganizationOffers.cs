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
            IsMember(organization, country) == (decision == Decision.Leave) && !Organization_Do_Check_If_Has_Offer_By_ID_And_Country(organization, decision, country),
        _ => !Organization_Do_Check_If_Has_Offer_By_ID_and_INT(organization, decision, target) && decision switch
        {
            Decision.Invite or Decision.Expel => target != country && IsMember(organization, target) == (decision == Decision.Expel),
            Decision.Peace => Ctrs_Enemies[target] > 0,
            Decision.War => target != country,
            Decision.EndAlliance => Ctrs_Allies[target] > 0,
            Decision.EndTrade => Ctrs_Trades[target] > 0,
            _ => true,
        },
    };

    public bool HasRoomForOffer(int organization) => Org_Classes[organization].Offers_IDs.Contains(Decision.None);

    /// <summary>A new offer waits for the votes of those who are members now, if there is room for it.</summary>
    internal Outcome Organization_Offer_Do_Receive(int _Organization_ID, Decision _Offer_ID, int _Offer_Country, int _Offer_Int)
    {
        var organization = Org_Classes[_Organization_ID];
        int k = Array.IndexOf(organization.Offers_IDs, Decision.None);
        if (k < 0) return Refusal.NoRoom;
        (organization.Offers_IDs[k], organization.Offers_Countries[k], organization.Offers_Ints[k]) = (_Offer_ID, _Offer_Country, _Offer_Int);
        organization.Offers_Votes[k] = Orgs_Members[_Organization_ID].Replace('-', (char)Vote.NoMember).Replace('+', (char)Vote.NotYet);
        organization.Offers_Votes_Ints_Up[k] = organization.Offers_Votes_Ints_Down[k] = organization.Offers_Votes_Ints_Ignored[k] = 0;
        organization.Offers_Votes_Ints_None[k] = organization.Org_NumOf_Members;
        return default;
    }

    /// <param name="_Offer_ID">Its place, 0 to 3.</param>
    /// <param name="_Votes">The offer's votes, which change.</param>
    /// <param name="_UpDownRemove">NotYet takes it back.</param>
    /// <returns>False: this vote has decided it, but the country that it is about has declined.</returns>
    internal bool Organization_Offer_Do_Vote(int _Org_ID, int _Offer_ID, ref string _Votes, int _VotingCountry, Vote _UpDownRemove)
    {
        var organization = Org_Classes[_Org_ID];
        Count((Vote)_Votes[_VotingCountry], -1);
        Count(_UpDownRemove, 1);
        _Votes = SetChar(_Votes, _VotingCountry, (char)_UpDownRemove);

        // Who ignores it has voted, for neither side. A tie accepts.
        int up = organization.Offers_Votes_Ints_Up[_Offer_ID], down = organization.Offers_Votes_Ints_Down[_Offer_ID];
        bool isDecided = _UpDownRemove is Vote.For or Vote.Against && up + down + organization.Offers_Votes_Ints_Ignored[_Offer_ID] == organization.Org_NumOf_Members;
        return !isDecided || Organization_Offer_Do_AcceptOrReject(_Org_ID, _Offer_ID, up >= down);

        void Count(Vote of, int change)
        {
            int[]? votes = of switch
            {
                Vote.For => organization.Offers_Votes_Ints_Up,
                Vote.Against => organization.Offers_Votes_Ints_Down,
                Vote.NotYet => organization.Offers_Votes_Ints_None,
                Vote.Ignored => organization.Offers_Votes_Ints_Ignored,
                _ => null,
            };
            if (votes is not null) votes[_Offer_ID] += change;
        }
    }

    /// <param name="_AcceptedOrRejected">Accepted, it is carried out; its place is free in any case.</param>
    /// <returns>False: the country that it is about has declined.</returns>
    internal bool Organization_Offer_Do_AcceptOrReject(int _Org_ID, int _OfferLine_ID, bool _AcceptedOrRejected)
    {
        var organization = Org_Classes[_Org_ID];
        var decision = organization.Offers_IDs[_OfferLine_ID];
        int proposer = organization.Offers_Countries[_OfferLine_ID], target = organization.Offers_Ints[_OfferLine_ID];
        FreeOffer(organization, _OfferLine_ID);
        if (!_AcceptedOrRejected) return true;
        if (decision == Decision.Disband) Organization_Do_Annul(_Org_ID);
        else if (decision == Decision.Join && Ctrs_isAlive[proposer]) Organization_Do_Add_Member(_Org_ID, proposer);
        else if (decision == Decision.Leave) Organization_Do_Remove_Member(_Org_ID, proposer);
        else return Address(_Org_ID, target, decision);
        return true;
    }

    static void FreeOffer(Organization organization, int offer) => (organization.Offers_IDs[offer], organization.Offers_Votes[offer]) = (Decision.None, "");

    /// <summary>Takes an offer back.</summary>
    internal void Organization_Offer_Do_Disbale_InUI(int _Organization_ID, int _Offer_InList) => FreeOffer(Org_Classes[_Organization_ID], _Offer_InList);

    /// <summary>Who proposed it and whom it is about are still there.</summary>
    internal bool Organization_Offer_Do_Check_IsIs_Actual(int _Organization_ID, int _Offer_InList)
    {
        var organization = Org_Classes[_Organization_ID];
        bool hasTarget = organization.Offers_IDs[_Offer_InList] is not (Decision.Disband or Decision.Join or Decision.Leave);
        return Ctrs_isAlive[organization.Offers_Countries[_Offer_InList]] && (!hasTarget || Ctrs_isAlive[organization.Offers_Ints[_Offer_InList]]);
    }

    /// <summary>An offer goes with who proposed it and with whom it is about: another country may take his place.</summary>
    void DropOffersOfTheDead()
    {
        for (int o = 0; o < Scene_NumberOf_Organizations; o++)
            for (int offer = 0; offer < 4; offer++)
                if (IsOrganization(o) && Org_Classes[o].Offers_IDs[offer] != Decision.None && !Organization_Offer_Do_Check_IsIs_Actual(o, offer)) FreeOffer(Org_Classes[o], offer);
    }

    internal bool Organization_Do_Check_If_Has_Offer_By_ID(int _org_ID, Decision _Offer_ID) => Org_Classes[_org_ID].Offers_IDs.Contains(_Offer_ID);

    internal bool Organization_Do_Check_If_Has_Offer_By_ID_And_Country(int _org_ID, Decision _Offer_ID, int _Country_ID) =>
        Org_Classes[_org_ID].Offers_IDs.Zip(Org_Classes[_org_ID].Offers_Countries).Contains((_Offer_ID, _Country_ID));

    internal bool Organization_Do_Check_If_Has_Offer_By_ID_and_INT(int _org_ID, Decision _Offer_ID, int _Offer_INT) =>
        Org_Classes[_org_ID].Offers_IDs.Zip(Org_Classes[_org_ID].Offers_Ints).Contains((_Offer_ID, _Offer_INT));

    /// <summary>On how many offers the country has still to vote.</summary>
    public int Organization_Do_Return_HowManyOffersHas_ForCoutry(int oID, int cID) => Enumerable.Range(0, 4).Count(offer => HasToVote(oID, offer, cID));

    /// <summary>Also on one that it has ignored, and on one that is older than its membership: the others wait for it.</summary>
    public bool HasToVote(int organization, int offer, int country) => Org_Classes[organization].Offers_IDs[offer] != Decision.None
        && (Vote)Org_Classes[organization].Offers_Votes[offer][country] is var vote && (vote is Vote.NotYet or Vote.Ignored || vote == Vote.NoMember && IsMember(organization, country));
}
