using Engine;
using static Engine.Placing;

namespace Game;

// What can be proposed to an organization: three lists over its page.
partial class OrganizationsPage
{
    /// <param name="Kind">As the rules number it.</param>
    /// <param name="List">0 the organization, 1 its members, 2 other countries.</param>
    /// <param name="Words">The number of its words, on the button and in the offer.</param>
    readonly record struct Proposal(int Kind, string Sends, int List, int Words, string Icon, Color Color)
    {
        public bool HasTarget => List > 0;
    }

    static readonly Color ended = Color.Hex(0xA3ABB5);

    static readonly Proposal[] proposals =
    [
        new(0, "orm offer disband", 0, 0, "ph:trash-fill", Col_Event_Negative), new(1, "orm offer join", 0, 1, "gi:entry-door", Col_Event_Positive),
        new(-1, "orm offer leave", 0, 2, "gi:exit-door", Col_Event_Negative),
        new(20, "orm offer invite", 1, 12, "gi:entry-door", Col_Event_Positive), new(-20, "orm offer expel", 1, 3, "gi:exit-door", Col_Event_Negative),
        new(30, "orm offer peace", 2, 4, "gi:peace-dove", Col_Event_Positive), new(-30, "orm offer peace break", 2, 5, "gi:crossed-swords", Col_Event_Negative),
        new(31, "orm offer alliance", 2, 6, "gi:shaking-hands", Col_Event_Positive), new(-31, "orm offer alliance break", 2, 7, "gi:shaking-hands", ended),
        new(32, "orm offer trade", 2, 8, "gi:trade", Col_DiplomacyStatus_Trade), new(-32, "orm offer trade break", 2, 9, "gi:trade", ended),
        new(33, "orm offer pass", 2, 10, "gi:boots", Col_Event_Blue), new(-33, "orm offer pass break", 2, 11, "gi:boots", ended),
    ];

    static readonly string[] listIcons = ["gi:laurels", "ph:users-three-fill", "gi:conversation"];

    readonly Node ORM_M1_OffersList_Main_GOB = new() { Shown = false };
    readonly Label ORM_M1_OffersList_Title_Txt = new();
    readonly Choice[] ORM_M1_OffersList_Title_Buttons_OUTs = Many(3, i => new Choice("orm m1 title button", listIcons[i], Look.Plain));
    readonly Button[] ORM_M1_OffersList_Buttons_IMGs = Many(proposals.Length, i => new Button(proposals[i].Sends, proposals[i].Icon) { Left = true, IconColor = proposals[i].Color }.Size(0, 30));
    readonly ScrollList ORM_M1_OffersList_Main_Content = new(gap: 2);
    int CRN_P_ORM_M1_TitleButton_Selected_Currenting;

    Node BuildProposals()
    {
        for (int i = 0; i < proposals.Length; i++) ORM_M1_OffersList_Main_Content.Holds(ORM_M1_OffersList_Buttons_IMGs[i].Says(Texts.CRN_P_ORM_M1_OfferList_OfferButtons_BTs[proposals[i].Words]));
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
        if (NumberOfOffers > 3)
        {
            Say(Texts.Warnings_Ss[13]);
            return;
        }
        ORM_M1_OffersList_Main_GOB.Shown = true;
        ShowList(CRN_P_ORM_M1_TitleButton_Selected_Currenting);
    }

    [Button("orm m1 cancel offer button")] void HideProposals() => ORM_M1_OffersList_Main_GOB.Shown = false;

    [Button("orm m1 title button")]
    void ListPressed()
    {
        if (TakePressed(ORM_M1_OffersList_Title_Buttons_OUTs) is >= 0 and var list) ShowList(list);
    }

    void ShowList(int list)
    {
        CRN_P_ORM_M1_TitleButton_Selected_Currenting = list;
        Choose(ORM_M1_OffersList_Title_Buttons_OUTs, list);
        ORM_M1_OffersList_Title_Txt.Text = Texts.CRN_P_ORM_Titles_Ss[list];
        for (int i = 0; i < proposals.Length; i++) (ORM_M1_OffersList_Buttons_IMGs[i].Shown, ORM_M1_OffersList_Buttons_IMGs[i].Off) = (proposals[i].List == list, !CanPropose(proposals[i].Kind));
        ORM_M1_OffersList_Main_Content.Scroll = 0;
    }

    bool CanPropose(int kind) => kind switch
    {
        0 => !World.Organization_Do_Check_If_Has_Offer_By_ID(Shown, 0),
        1 or -1 => IsMember == kind < 0 && !World.Organization_Do_Check_If_Has_Offer_By_ID_And_Country(Shown, kind, Own),
        _ => true,
    };

    [Button("orm offer disband")] void ProposeEnd() => Propose(0);
    [Button("orm offer join")] void ProposeToJoin() => Propose(1);
    [Button("orm offer leave")] void ProposeToLeave() => Propose(-1);
    [Button("orm offer invite")] void ProposeToInvite() => Propose(20);
    [Button("orm offer expel")] void ProposeToExpel() => Propose(-20);
    [Button("orm offer peace")] void ProposePeace() => Propose(30);
    [Button("orm offer peace break")] void ProposeWar() => Propose(-30);
    [Button("orm offer alliance")] void ProposeAlliance() => Propose(31);
    [Button("orm offer alliance break")] void ProposeEndOfAlliance() => Propose(-31);
    [Button("orm offer trade")] void ProposeTrade() => Propose(32);
    [Button("orm offer trade break")] void ProposeEndOfTrade() => Propose(-32);
    [Button("orm offer pass")] void ProposePassage() => Propose(33);
    [Button("orm offer pass break")] void ProposeEndOfPassage() => Propose(-33);

    /// <summary>Once at a time. Whoever has no enemy needs no peace, and nobody ends what he hasn't got.</summary>
    bool CanBeAbout(int kind, int country) => !World.Organization_Do_Check_If_Has_Offer_By_ID_and_INT(Shown, kind, country) && kind switch
    {
        20 or -20 => country != Own && World.Orgs_Members[Shown][country] == '+' == kind < 0,
        30 => World.Ctrs_Enemies[country] > 0,
        -30 => country != Own,
        -31 => World.Ctrs_Allies[country] > 0,
        -32 => World.Ctrs_Trades[country] > 0,
        _ => true,
    };

    /// <summary>At once, or after the country that it is about has been chosen.</summary>
    void Propose(int kind)
    {
        var proposal = Array.Find(proposals, proposal => proposal.Kind == kind);
        if (!proposal.HasTarget)
        {
            Send(Own);
            return;
        }
        Game.Panel<CountryChooser>().Pick(Texts.CRN_P_ORM_M1_OfferList_OfferButtons_BTs[proposal.Words].Text, c => CanBeAbout(kind, c), Send);

        void Send(int target)
        {
            HideProposals();
            World.Organization_Offer_Do_Receive(Shown, kind, Own, target);
            Frame.Refresh();
        }
    }
}
