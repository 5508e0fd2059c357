/*
 * Lets the player propose something to the shown organization, from three lists that open over the
 * page. One table describes the proposals, and the buttons, their grouping and the rows of open
 * offers are all drawn from it. ShowProposals opens the list used last and ShowList filters the
 * buttons; a button's handler calls Propose, which sends the decision at once or first has a
 * target country picked. World judges what is allowed, both when buttons are switched off and when
 * targets are offered.
 */
using Engine;
using static Engine.Placing;

namespace Game;

// What can be proposed to an organization: three lists over its page.
partial class OrganizationsPage
{
    /// <summary>The lists, in the order of their buttons.</summary>
    enum ProposalList { Itself, Members, Countries }

    /// <summary>
    /// Sends has to equal the name on one of the Button methods below, as that is how a press finds
    /// its decision. Words serves both the button here and the offer's row on the page.
    /// </summary>
    readonly record struct Proposal(Decision Decision, string Sends, ProposalList List, ProposalWord Words, string Icon, Color Color)
    {
        /// <summary>
        /// Where this is false, the proposing country itself is passed as the target.
        /// </summary>
        public bool HasTarget => List != ProposalList.Itself;
    }

    /// <summary>
    /// Marks the proposals that end an agreement, which share their icon with the one that begins
    /// it. It must stay above the table: static fields are set in the order they are written, and
    /// the table copies this colour.
    /// </summary>
    static readonly Color ended = Color.Hex(0xA3ABB5);

    /// <summary>
    /// The order here is the order of the buttons, and buttons are matched to entries by index.
    /// Each decision appears once, since it is looked up by Find. A decision without an entry would
    /// come back as a default value, which reads as having no target.
    /// </summary>
    static readonly Proposal[] proposals =
    [
        new(Decision.Disband, "orm offer disband", ProposalList.Itself, ProposalWord.Disband, "ph:trash-fill", Col_Event_Negative),
        new(Decision.Join, "orm offer join", ProposalList.Itself, ProposalWord.Join, "gi:entry-door", Col_Event_Positive),
        new(Decision.Leave, "orm offer leave", ProposalList.Itself, ProposalWord.Leave, "gi:exit-door", Col_Event_Negative),
        new(Decision.Invite, "orm offer invite", ProposalList.Members, ProposalWord.Invite, "gi:entry-door", Col_Event_Positive),
        new(Decision.Expel, "orm offer expel", ProposalList.Members, ProposalWord.Expel, "gi:exit-door", Col_Event_Negative),
        new(Decision.Peace, "orm offer peace", ProposalList.Countries, ProposalWord.Peace, "gi:peace-dove", Col_Event_Positive),
        new(Decision.War, "orm offer peace break", ProposalList.Countries, ProposalWord.War, "gi:crossed-swords", Col_Event_Negative),
        new(Decision.Alliance, "orm offer alliance", ProposalList.Countries, ProposalWord.Alliance, "gi:shaking-hands", Col_Event_Positive),
        new(Decision.EndAlliance, "orm offer alliance break", ProposalList.Countries, ProposalWord.EndAlliance, "gi:shaking-hands", ended),
        new(Decision.Trade, "orm offer trade", ProposalList.Countries, ProposalWord.Trade, "gi:trade", Col_DiplomacyStatus_Trade),
        new(Decision.EndTrade, "orm offer trade break", ProposalList.Countries, ProposalWord.EndTrade, "gi:trade", ended),
        new(Decision.Pass, "orm offer pass", ProposalList.Countries, ProposalWord.Pass, "gi:boots", Col_Event_Blue),
        new(Decision.EndPass, "orm offer pass break", ProposalList.Countries, ProposalWord.EndPass, "gi:boots", ended),
    ];

    /// <summary>
    /// Indexed by the number of a ProposalList value, so the order must follow that enum.
    /// </summary>
    static readonly string[] listIcons = ["gi:laurels", "ph:users-three-fill", "gi:conversation"];

    readonly Node ORM_M1_OffersList_Main_GOB = new() { Shown = false };
    readonly Label ORM_M1_OffersList_Title_Txt = new();
    readonly Choice[] ORM_M1_OffersList_Title_Buttons_OUTs = Many(3, i => new Choice("orm m1 title button", listIcons[i], Look.Plain));
    readonly Button[] ORM_M1_OffersList_Buttons_IMGs = Many(proposals.Length, i => new Button(proposals[i].Sends, proposals[i].Icon) { Left = true, IconColor = proposals[i].Color }.Size(0, 30));
    readonly ScrollList ORM_M1_OffersList_Main_Content = new(gap: 2);
    /// <summary>
    /// Stays set when the lists are hidden, so the next opening returns to the same one; at first
    /// it is 0, Itself.
    /// </summary>
    int CRN_P_ORM_M1_TitleButton_Selected_Currenting;

    /// <summary>
    /// Puts the buttons of all three lists into one scroll list; ShowList later hides those that
    /// don't belong. Layout calls it once to build the nodes.
    /// </summary>
    Node BuildProposals()
    {
        for (int i = 0; i < proposals.Length; i++) ORM_M1_OffersList_Main_Content.Holds(ORM_M1_OffersList_Buttons_IMGs[i].Says(Texts[proposals[i].Words].Button));
        // The cover sends the same name as the cancel button, so a press beside the window closes
        // the lists as well.
        return ORM_M1_OffersList_Main_GOB.Holds(
            new Cover("orm m1 cancel offer button") { Color = Shades.Window }.Inside(0, 0, 0, 0),
            new Window().Says(ORM_M1_OffersList_Title_Txt).Size(306).Inside(top: 8, bottom: 6).Holds(
                new Row { ORM_M1_OffersList_Title_Buttons_OUTs }.Size(0, 25).Inside(left: 12, right: 12, top: 29),
                ORM_M1_OffersList_Main_Content.Inside(left: 12, right: 12, top: 58, bottom: 47),
                new Button("orm m1 cancel offer button", "ph:x-bold") { Key = Key.Escape }.Says(Texts.CRN_P_ORM_M1_OfferList_Button_BT).Size(0, 29).Inside(left: 12, right: 12, bottom: 12)));
    }

    [Button("orm m1 add offer button")]
    void ShowProposals()
    {
        // Warns and leaves the lists closed when no further offer fits.
        if (!World.HasRoomForOffer(Shown))
        {
            Say(Warning.ManyProposals);
            return;
        }
        ORM_M1_OffersList_Main_GOB.Shown = true;
        // Goes through ShowList even when the list is unchanged, because which buttons are off
        // depends on the organization now shown.
        ShowList(CRN_P_ORM_M1_TitleButton_Selected_Currenting);
    }

    [Button("orm m1 cancel offer button")] void HideProposals() => ORM_M1_OffersList_Main_GOB.Shown = false;

    [Button("orm m1 title button")]
    void ListPressed()
    {
        if (TakePressed(ORM_M1_OffersList_Title_Buttons_OUTs) is >= 0 and var list) ShowList(list);
    }

    /// <summary>
    /// Expects 0 to 2, as the number is used both as an index into the titles and as a
    /// ProposalList.
    /// </summary>
    void ShowList(int list)
    {
        CRN_P_ORM_M1_TitleButton_Selected_Currenting = list;
        Choose(ORM_M1_OffersList_Title_Buttons_OUTs.Hint(Texts.CRN_P_ORM_Titles_Ss), list);
        ORM_M1_OffersList_Title_Txt.Text = Texts.CRN_P_ORM_Titles_Ss[list];
        for (int i = 0; i < proposals.Length; i++)
        {
            ORM_M1_OffersList_Buttons_IMGs[i].Shown = proposals[i].List == (ProposalList)list;
            // Proposals without a target can be judged now, with the own country on both sides
            // just as Propose will send them. Those with a target, such as Invite, stay on, and
            // the chooser sorts out the countries instead.
            ORM_M1_OffersList_Buttons_IMGs[i].Off = !proposals[i].HasTarget && !World.CanPropose(Shown, proposals[i].Decision, Own, Own);
        }
        // Otherwise a list would open at the place to which the one before it had been scrolled.
        ORM_M1_OffersList_Main_Content.Scroll = 0;
    }

    /// <summary>
    /// These methods tie the names in the table to their decisions. A new entry needs one here too,
    /// with the same name.
    /// </summary>
    [Button("orm offer disband")] void ProposeEnd() => Propose(Decision.Disband);
    [Button("orm offer join")] void ProposeToJoin() => Propose(Decision.Join);
    [Button("orm offer leave")] void ProposeToLeave() => Propose(Decision.Leave);
    [Button("orm offer invite")] void ProposeToInvite() => Propose(Decision.Invite);
    [Button("orm offer expel")] void ProposeToExpel() => Propose(Decision.Expel);
    [Button("orm offer peace")] void ProposePeace() => Propose(Decision.Peace);
    [Button("orm offer peace break")] void ProposeWar() => Propose(Decision.War);
    [Button("orm offer alliance")] void ProposeAlliance() => Propose(Decision.Alliance);
    [Button("orm offer alliance break")] void ProposeEndOfAlliance() => Propose(Decision.EndAlliance);
    [Button("orm offer trade")] void ProposeTrade() => Propose(Decision.Trade);
    [Button("orm offer trade break")] void ProposeEndOfTrade() => Propose(Decision.EndTrade);
    [Button("orm offer pass")] void ProposePassage() => Propose(Decision.Pass);
    [Button("orm offer pass break")] void ProposeEndOfPassage() => Propose(Decision.EndPass);

    /// <summary>At once, or after the country that it is about has been chosen.</summary>
    void Propose(Decision decision)
    {
        var proposal = Array.Find(proposals, proposal => proposal.Decision == decision);
        if (!proposal.HasTarget)
        {
            Send(Own);
            return;
        }
        // The chooser gets a test for each country and the method to call with the chosen one.
        // Nothing is sent or hidden here before that call. Both read Shown when they run, not when
        // the chooser is opened.
        Game.Panel<CountryChooser>().Pick(Texts[proposal.Words].Button.Text, c => World.CanPropose(Shown, decision, Own, c), Send);

        // Refreshes whatever the outcome was, since the lists have been closed and the page
        // beneath is seen again.
        void Send(int target)
        {
            HideProposals();
            Game.MainScreen.Tell(World.Propose(Own, Shown, decision, target));
            Frame.Refresh();
        }
    }
}
