namespace Game;

// Four offers an organization, on which its members vote.
partial class GamePlayScr
{
    public void Organization_Offer_Do_Receive(int _Organization_ID, int _Offer_ID, int _Offer_Country, int _Offer_Int) { }

    /// <param name="_Votes">The offer's votes, which change.</param>
    /// <param name="_UpDownRemove">"up" or "down", "none" takes it back, "ignored", "nomember".</param>
    public void Organization_Offer_Do_Vote(bool _UpdateUI, int _Org_ID, int _Offer_ID, ref string _Votes, int _VotingCountry, string _UpDownRemove)
    {
        var organization = Org_Classes[_Org_ID];
        char vote = _UpDownRemove switch { "up" => '+', "down" => '-', "none" => '*', "ignored" => 'i', _ => 'n' };
        Count(_Votes[_VotingCountry], -1);
        Count(vote, 1);
        _Votes = SetChar(_Votes, _VotingCountry, vote);
        if (vote is not ('+' or '-')) return;
        // Who ignores it has voted, for neither side. A tie accepts.
        int up = organization.Offers_Votes_Ints_Up[_Offer_ID], down = organization.Offers_Votes_Ints_Down[_Offer_ID];
        if (up + down + organization.Offers_Votes_Ints_Ignored[_Offer_ID] != organization.Org_NumOf_Members) return;
        Organization_Offer_Do_AcceptOrReject(_Org_ID, _Offer_ID, up < down ? "rejected" : "accepted");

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

    public void Organization_Offer_Do_AcceptOrReject(int _Org_ID, int _OfferLine_ID, string _AcceptedOrRejected) { }

    public void Organization_Offer_Do_Enable_InUI(int _Organization_ID, int _Offer_InList) { }
    public void Organization_Offer_Do_Disbale_InUI(int _Organization_ID, int _Offer_InList) { }

    public bool Organization_Offer_Do_Check_IsIs_Actual(int _Organization_ID, int _Offer_InList) => true;
    public bool Organization_Do_Check_If_Has_Offer_By_ID(int _org_ID, int _Offer_ID) => false;
    public bool Organization_Do_Check_If_Has_Offer_By_ID_And_Country(int _org_ID, int _Offer_ID, int _Country_ID) => false;
    public bool Organization_Do_Check_If_Has_Offer_By_ID_and_INT(int _org_ID, int _Offer_ID, int _Offer_INT) => false;
    public int Organization_Do_Return_HowManyOffersHas_ForCoutry(int oID, int cID) => 0;
}
