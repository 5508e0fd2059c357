/*
 * Runs the page that lists the organizations and, for the chosen one, its members, facts and four
 * offer slots. The choice is an index kept on Frame; Refresh reads it together with World and
 * rewrites the controls that the layout part of the class creates. Presses come in through the
 * Button methods, which ask TakePressed for the row, then change the choice or call World, and
 * refresh afterwards. Anything that goes through the Organization property needs a valid choice,
 * so Shown has to be tested against -1 first.
 */
using Engine;

namespace Game;

/// <summary>The organizations of the world: who is in them, and what they have to decide. Members vote, everybody may propose.</summary>
public sealed partial class OrganizationsPage(GamePlayScr game) : CountryPage(game)
{
    public override int Tab => 2;

    /// <summary>The one that is shown, or -1.</summary>
    int Shown
    {
        // An index whose organization has died reads as -1, although the stored number stays as it
        // was. With 3 stored, Shown is 3 while organization 3 lives and -1 afterwards, so callers
        // need no check of their own for dead ones.
        get => Frame.Scene_SelectedOrganization_A_ID_Currenting is >= 0 and var o && World.Org_Classes[o].Is_Alive ? o : -1;
        set => Frame.Scene_SelectedOrganization_A_ID_Currenting = value;
    }

    /// <summary>
    /// Indexes with Shown, so it throws while nothing is shown. Refresh reaches the code that uses
    /// it after testing Shown.
    /// </summary>
    Organization Organization => World.Org_Classes[Shown];
    bool IsMember => Organization.HasMember(Own);
    int NumberOfOffers => Organization.Offers.Count(offer => offer.IsOpen);

    /// <summary>
    /// The lists keep their state while the page is closed, so they are put away before it is seen
    /// again.
    /// </summary>
    public override void Opening() => HideProposals();

    public override void Refresh()
    {
        // Row number and organization number are the same. RowPressed relies on this when it
        // stores the pressed row as Shown.
        for (int o = 0; o < CRN_P_ORL_OrganizationsButtons_Outlines.Length; o++)
        {
            var row = CRN_P_ORL_OrganizationsButtons_Outlines[o];
            row.Shown = World.Org_Classes[o].Is_Alive;
            if (!row.Shown) continue;
            (row.Picture, row.Chosen, CRN_P_ORL_OrganizationsButtons_Name_Txt[o].Text) = (GamePlayScr.FlagPicture(World.Org_Classes[o].ID_Of_Flag), o == Shown, World.Org_Classes[o].Name);
            CRN_P_ORL_OrganizationsButtons_Note_GOBs[o].Shown = World.Organization_Do_Return_HowManyOffersHas_ForCoutry(o, Own) > 0;
        }
        (CRN_P_ORL_Button_IMG.Refuses, CRN_P_ORL_Button_IMG.Look) = (!World.HasRoomForOrganization, Shown < 0 ? Look.Main : Look.Plain);
        // A fallen country has nothing to say any more.
        CRN_P_ORL_Button_IMG.Off = ORM_M1_Log_Button_IMG.Off = !World.Ctrs_isAlive[Own];
        (note.Shown, view.Shown) = (Shown < 0, Shown >= 0);
        // The organization may have died since the last refresh. Lists left open would go on
        // asking World about organization -1.
        if (Shown < 0) HideProposals();
        else Organization_Do_Refresh();
    }

    void Organization_Do_Refresh()
    {
        // Dead countries are dropped even where HasMember still holds for them, so flags, member
        // count and average reputation all speak of the living.
        int[] members = [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(c => Organization.HasMember(c) && World.Ctrs_isAlive[c])];
        (CRN_ORM_M1_Organization_Name.Text, CRN_ORM_M1_Organization_Flag.Picture) = (Organization.Name, GamePlayScr.FlagPicture(Organization.ID_Of_Flag));
        for (int c = 0; c < memberFlags.Length; c++)
        {
            // Flags of other countries are hidden, not moved up, so that a flag's position stays
            // its country's number for MemberPressed.
            memberFlags[c].Shown = members.Contains(c);
            if (!memberFlags[c].Shown) continue;
            (memberFlags[c].Picture, memberFlags[c].Ring) = (GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[c]), Game.MapView.ColorOfRelation(Own, c));
            memberFlags[c].Hint(World.Country_Do_Return_Name(c));
        }

        // A negative identity means none. The type is turned into a text index by subtracting
        // Union, which makes Union entry 0. DefaultIfEmpty gives the average a single 0 when no
        // member is alive, where Average alone would throw; the cast then cuts the fraction, so
        // 12.5 is written as 12.
        int identity = Organization.ID_of_Identity;
        ORM_M1_Log_Offers_Information_TXT.Text = $"""
            {Texts[Fact.Identity]}{(identity < 0 ? Texts.Other_None_S : Texts.OrganizationsIdentities_Name_Ss[identity])}
            {Texts[Fact.Type]}{Texts.OrganizationTypes_Ss[Organization.Which_Type - OrganizationType.Union]}

            {Texts[Fact.Members]}{members.Length}
            {Texts[Fact.Reputation]}{(int)members.Select(c => World.Ctrs_Reputation[c]).DefaultIfEmpty().Average()}
            {Texts[Fact.Offers]}{NumberOfOffers} / 4

            {Texts[Fact.Gold]}0
            {Texts[Fact.Provision]}0
            """;
        ORM_M1_Log_Button_IMG.Refuses = !World.HasRoomForOffer(Shown);
        // Rows stand for slots and are not packed: with slots 0 and 2 open, rows 0 and 2 are
        // shown, and the row number is still the offer number that World expects.
        for (int offer = 0; offer < 4; offer++)
        {
            offers[offer].Row.Shown = Organization.Offers[offer].IsOpen;
            if (offers[offer].Row.Shown) Organization_Offer_Do_Enable_InUI(offer);
        }
    }

    void Organization_Offer_Do_Enable_InUI(int offer)
    {
        var row = offers[offer];
        var open = Organization.Offers[offer];
        int proposer = open.Proposer;
        // The table entry supplies words, icon and colour for the decision. Find returns a default
        // struct, not null, for a decision that is not in the table.
        var proposal = Array.Find(proposals, proposal => proposal.Decision == open.Decision);
        (row.Flag.Picture, row.Flag.Color, row.Name.Text) =
            (GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[proposer]), Game.MapView.ColorOfRelation(Own, proposer), World.Country_Do_Return_Name(proposer));
        string words = Texts[proposal.Words].Offer;
        // An offer without a target was sent with the proposer as its target, so naming it here
        // would only repeat the proposer.
        row.What.Text = proposal.HasTarget ? $"{words}: {World.Country_Do_Return_Name(open.Target)}" : words;
        (row.Sign.Picture, row.Sign.Color) = (proposal.Icon, proposal.Color);
        var own = open.VoteOf(Own);
        row.Waits.Shown = World.HasToVote(Shown, offer, Own);
        (row.Up.Chosen, row.Down.Chosen) = (own == Vote.For, own == Vote.Against);
        // Only members vote, but everybody can take back what he has proposed.
        (row.Up.Refuses, row.Down.Refuses) = (!IsMember, !IsMember && proposer != Own);
        // The lower button does two jobs: on the player's own offer it withdraws, on others it
        // votes against. Picture, hint and VoteDown all decide by the same test of the proposer.
        row.Down.Picture = proposer == Own ? G_Ico_Ban : "ph:thumbs-down-fill";
        row.Up.Hint(Texts.CRN_P_NWM_Buttons_BTs[0]);
        row.Down.Hint(proposer == Own ? Texts[Heading.WithdrawProposal] : Texts.CRN_P_NWM_Buttons_BTs[1].Text);
        row.UpCount.Text = $"{open.Votes_Up}";
        row.DownCount.Text = $"{open.Votes_Down}";
    }

    /// <summary>A second press on the same row shows what organizations are for.</summary>
    [Button("orl organization")]
    void RowPressed()
    {
        if (TakePressed(CRN_P_ORL_OrganizationsButtons_Outlines) is not (>= 0 and var o)) return;
        // With 3 shown, pressing 3 gives -1 and the note comes back, while pressing 5 goes
        // straight to 5.
        Shown = o == Shown ? -1 : o;
        HideProposals();
        Refresh();
    }

    [Button("orl create organization")]
    void Found()
    {
        HideProposals();
        if (!World.HasRoomForOrganization) Say(Warning.ManyOrganizations);
        else Game.Panel<FoundingWindow>().Found(o =>
        {
            // Selects the new organization before the refresh, so that the refresh already finds
            // it chosen.
            Shown = o;
            Frame.Refresh();
        });
    }

    [Button("orm member")]
    void MemberPressed()
    {
        if (TakePressed(memberFlags) is >= 0 and var country) Frame.GoTo(country);
    }

    [Button("orm vote up")]
    void VoteUp()
    {
        // Hidden rows are included, which keeps a button's position in this array equal to its
        // slot number.
        if (TakePressed([.. offers.Select(row => row.Up)]) is >= 0 and var offer) Give(offer, Vote.For);
    }

    /// <summary>The own offer is taken back with it.</summary>
    [Button("orm vote down")]
    void VoteDown()
    {
        if (TakePressed([.. offers.Select(row => row.Down)]) is not (>= 0 and var offer)) return;
        // Withdrawing waits for a Yes; a vote against is given at once.
        if (Organization.Offers[offer].Proposer != Own) Give(offer, Vote.Against);
        else Ask(About(Heading.WithdrawProposal, Phrase.WithdrawProposal, Yes(() =>
        {
            World.Withdraw(Own, Shown, offer);
            Frame.Refresh();
        }), No));
    }

    /// <summary>The same vote again takes it back.</summary>
    void Give(int offer, Vote vote)
    {
        // With For already given, pressing up sends NotYet and pressing down sends Against, so
        // changing sides takes one press.
        var outcome = World.VoteOnOffer(Own, Shown, offer, Organization.Offers[offer].VoteOf(Own) == vote ? Vote.NotYet : vote);
        if (!Game.MainScreen.Tell(outcome)) return;
        // One refused answer is enough, and the message is said once however many there are.
        if (outcome.Answers.Any(answer => answer.IsRefused)) Say(Texts[Phrase.Rejected]);
        Frame.Refresh();
    }
}
