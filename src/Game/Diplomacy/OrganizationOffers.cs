namespace Game;

// Four offers an organization, on which its members vote.
// Kinds: 0 disband it, 1 and -1 the proposer joins or leaves; towards a country 20 invite, 30 peace, 31 alliance, 32 trade, 33 passage, each below 0 the contrary.
partial class World
{
    /// <summary>A new offer waits for the votes of those who are members now. A fifth one is dropped.</summary>
    public void Organization_Offer_Do_Receive(int _Organization_ID, int _Offer_ID, int _Offer_Country, int _Offer_Int)
    {
        var organization = Org_Classes[_Organization_ID];
        int k = Array.IndexOf(organization.Offers_IDs, Organization.NoOffer);
        if (k < 0) return;
        (organization.Offers_IDs[k], organization.Offers_Countries[k], organization.Offers_Ints[k]) = (_Offer_ID, _Offer_Country, _Offer_Int);
        organization.Offers_Votes[k] = Orgs_Members[_Organization_ID].Replace('-', 'n').Replace('+', '*');
        organization.Offers_Votes_Ints_Up[k] = organization.Offers_Votes_Ints_Down[k] = organization.Offers_Votes_Ints_Ignored[k] = 0;
        organization.Offers_Votes_Ints_None[k] = organization.Org_NumOf_Members;
    }

    /// <param name="_Offer_ID">Its place, 0 to 3.</param>
    /// <param name="_Votes">The offer's votes, which change.</param>
    /// <param name="_UpDownRemove">"up" or "down", "none" takes it back, "ignored", "nomember".</param>
    public void Organization_Offer_Do_Vote(int _Org_ID, int _Offer_ID, ref string _Votes, int _VotingCountry, string _UpDownRemove)
    {
        var organization = Org_Classes[_Org_ID];
        char vote = _UpDownRemove switch { "up" => '+', "down" => '-', "none" => '*', "ignored" => 'i', _ => 'n' };
        Count(_Votes[_VotingCountry], -1);
        Count(vote, 1);
        _Votes = SetChar(_Votes, _VotingCountry, vote);

        // Who ignores it has voted, for neither side. A tie accepts.
        int up = organization.Offers_Votes_Ints_Up[_Offer_ID], down = organization.Offers_Votes_Ints_Down[_Offer_ID];
        bool isDecided = vote is '+' or '-' && up + down + organization.Offers_Votes_Ints_Ignored[_Offer_ID] == organization.Org_NumOf_Members;
        if (isDecided) Organization_Offer_Do_AcceptOrReject(_Org_ID, _Offer_ID, up < down ? "rejected" : "accepted");

        void Count(char of, int change)
        {
            int[]? votes = of switch
            {
                '+' => organization.Offers_Votes_Ints_Up,
                '-' => organization.Offers_Votes_Ints_Down,
                '*' => organization.Offers_Votes_Ints_None,
                'i' => organization.Offers_Votes_Ints_Ignored,
                _ => null,
            };
            if (votes is not null) votes[_Offer_ID] += change;
        }
    }

    /// <param name="_AcceptedOrRejected">"accepted" carries the offer out; its place is free in any case.</param>
    public void Organization_Offer_Do_AcceptOrReject(int _Org_ID, int _OfferLine_ID, string _AcceptedOrRejected)
    {
        var organization = Org_Classes[_Org_ID];
        int kind = organization.Offers_IDs[_OfferLine_ID], proposer = organization.Offers_Countries[_OfferLine_ID], target = organization.Offers_Ints[_OfferLine_ID];
        FreeOffer(organization, _OfferLine_ID);
        if (_AcceptedOrRejected != "accepted") return;
        if (kind == 0) Organization_Do_Annul(_Org_ID);
        else if (kind == 1 && Ctrs_isAlive[proposer]) Organization_Do_Add_Member(_Org_ID, proposer);
        else if (kind == -1) Organization_Do_Remove_Member(_Org_ID, proposer);
        else Address(_Org_ID, target, kind);
    }

    static void FreeOffer(Organization organization, int offer) => (organization.Offers_IDs[offer], organization.Offers_Votes[offer]) = (Organization.NoOffer, "");

    /// <summary>Takes an offer back.</summary>
    public void Organization_Offer_Do_Disbale_InUI(int _Organization_ID, int _Offer_InList) => FreeOffer(Org_Classes[_Organization_ID], _Offer_InList);

    /// <summary>Who proposed it and whom it is about are still there.</summary>
    public bool Organization_Offer_Do_Check_IsIs_Actual(int _Organization_ID, int _Offer_InList)
    {
        var organization = Org_Classes[_Organization_ID];
        bool hasTarget = Math.Abs(organization.Offers_IDs[_Offer_InList]) is 20 or >= 30 and <= 33;
        return Ctrs_isAlive[organization.Offers_Countries[_Offer_InList]] && (!hasTarget || Ctrs_isAlive[organization.Offers_Ints[_Offer_InList]]);
    }

    /// <summary>An offer goes with who proposed it and with whom it is about: another country may take his place.</summary>
    void DropOffersOfTheDead()
    {
        for (int o = 0; o < Scene_NumberOf_Organizations; o++)
            for (int offer = 0; offer < 4; offer++)
                if (Orgs_Is_Alive[o] == '+' && Org_Classes[o].Offers_IDs[offer] != Organization.NoOffer && !Organization_Offer_Do_Check_IsIs_Actual(o, offer)) FreeOffer(Org_Classes[o], offer);
    }

    public bool Organization_Do_Check_If_Has_Offer_By_ID(int _org_ID, int _Offer_ID) => Org_Classes[_org_ID].Offers_IDs.Contains(_Offer_ID);

    public bool Organization_Do_Check_If_Has_Offer_By_ID_And_Country(int _org_ID, int _Offer_ID, int _Country_ID) =>
        Org_Classes[_org_ID].Offers_IDs.Zip(Org_Classes[_org_ID].Offers_Countries).Contains((_Offer_ID, _Country_ID));

    public bool Organization_Do_Check_If_Has_Offer_By_ID_and_INT(int _org_ID, int _Offer_ID, int _Offer_INT) =>
        Org_Classes[_org_ID].Offers_IDs.Zip(Org_Classes[_org_ID].Offers_Ints).Contains((_Offer_ID, _Offer_INT));

    /// <summary>On how many offers the country has still to vote. One that it has ignored counts too.</summary>
    public int Organization_Do_Return_HowManyOffersHas_ForCoutry(int oID, int cID) =>
        Enumerable.Range(0, 4).Count(k => Org_Classes[oID].Offers_IDs[k] != Organization.NoOffer && Org_Classes[oID].Offers_Votes[k][cID] is '*' or 'i');
}
