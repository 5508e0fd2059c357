/*
 * Makes the controls of the negotiations page and places them in its window. The offer and the
 * catalogue fill the same area, and Refresh shows one of them at a time. The arrays of buttons and
 * labels run parallel to the draft's places, the groups and IssueRule.Catalogue, and the handlers
 * rely on these indexes. Each button carries the name that a Button attribute of this class
 * answers to.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class NegotiationsPage
{
    /// <summary>
    /// A row is 25.5 high, so a step of 27 leaves a gap of 1.5. The buttons at the bottom are foot
    /// high.
    /// </summary>
    const float rowStep = 27, foot = 29;

    /// <summary>
    /// In the order of OfferGroup, twelve of each: the index of a filter button is cast to the
    /// group.
    /// </summary>
    static readonly string[] groupIcons =
        ["ph:squares-four-fill", G_Ico_War, G_Ico_Peace, G_Ico_Vassalage, G_Ico_Alliance, G_Ico_Trade, G_Ico_Pact, G_Ico_Pass, G_Ico_Region, G_Ico_Gold, G_Ico_Food, G_Ico_Recruits];

    readonly Window offerWindow = new();
    readonly Label title = new();
    readonly Node CRN_P_DIO_M1_Main = new(), CRN_P_DIO_M2_Main = new() { Shown = false };

    // The offer, or what they say to it.
    readonly Column items = new(gap: rowStep - 25.5f);
    readonly Choice[] CRN_P_DIO_M1_SelectedOffers_OUTs = Many(OfferDraft.Most, _ => new Choice("dio selected offer button", look: Look.Row) { End = RowEnd.Remove });
    readonly Label[] CRN_P_DIO_M1_SelectedOffers_TXTs = Many(OfferDraft.Most, _ => new Label());
    readonly Button DIO_M1_Ultimatum_GOB = new Choice("dio m1 ultimatum", G_Ico_Ultimatum, Look.Row) { Color = Col_Event_Warning, End = RowEnd.Remove };
    readonly Label DIO_M1_Ultimatum_TXT = new();
    readonly Node answerFrame = new();
    readonly Label CRN_P_DIO_M1_Info_TXT = new(align: Align.Block);
    readonly Button add = new("dio add an offer", "ph:plus-bold"), send = new("dio send offer", "ph:paper-plane-tilt-fill", Look.Main),
        require = new("dio require offer", "ph:hand-fist-fill"), ultimatum = new("dio ultimatum offer", G_Ico_Ultimatum);

    // The catalogue.
    readonly Choice[] CRN_P_DIO_M2_FilterButtons_OUTs = Many(groupIcons.Length, i => new Choice("dio filter button", groupIcons[i], Look.Plain));
    readonly ScrollList catalogue = new(gap: 2);
    /// <summary>
    /// The picture is set once, from the issue as the catalogue lists it. ShowCatalogue changes
    /// only the text, so an entry that now ends a tie keeps this picture.
    /// </summary>
    readonly Choice[] DIO_M2_Offers_OUTs =
        Many(IssueRule.Catalogue.Length, i => new Choice("dio offer button", IssueRule.Of(IssueRule.Catalogue[i]).Picture, Look.Plain) { Left = true }.Size(0, 30));
    readonly Label[] DIO_M2_Offers_TXTs = Many(IssueRule.Catalogue.Length, _ => new Label());
    readonly Label cancelWords = new();

    public override void Layout()
    {
        ((Button[])[add, send, require, ultimatum]).Say(Texts.CRN_P_DIO_M1_Buttons_BTs);
        // The row is hidden, not the slot around it, so free places of the offer remain visible.
        foreach (var row in CRN_P_DIO_M1_SelectedOffers_OUTs.Say(CRN_P_DIO_M1_SelectedOffers_TXTs)) items.Holds(new Node().On(Surface.Slot).Size(0, 25.5f).Holds(row.Inside(0, 0, 0, 0)));
        foreach (var row in DIO_M2_Offers_OUTs.Say(DIO_M2_Offers_TXTs)) catalogue.Holds(row);
        // The threat row starts 4 below the items and is 25 high, so the answer frame, 29 higher
        // than the items, covers both. The upper pair of buttons stands at 29 + 3 = 32 from the
        // bottom. Twelve filters in six columns make two rows, 23 + 3 + 23 = 49 high; the list
        // starts 6 below them, at 55, and ends 6 above the close button.
        Main.Holds(offerWindow.Says(title).Inside(left: Card + Gap, right: Card + Gap, top: 0, bottom: 0).Holds(
            CRN_P_DIO_M1_Main.Inside(left: 12, right: 12, top: 29, bottom: 12).Holds(
                items.Size(0, OfferDraft.Most * rowStep).Inside(left: 0, right: 0, top: 0),
                DIO_M1_Ultimatum_GOB.Says(DIO_M1_Ultimatum_TXT).Size(0, 25).Inside(left: 0, right: 0, top: OfferDraft.Most * rowStep + 4),
                answerFrame.On(Surface.Well).Size(0, OfferDraft.Most * rowStep + 29).Inside(left: 0, right: 0, top: 0).Holds(
                    new Image(G_Crn_Diplomacy) { Color = Color.Hex(0xB08B4A) }.Size(44, 44).Inside(top: 24),
                    CRN_P_DIO_M1_Info_TXT.Wrapped().Inside(left: 12, right: 10, top: 82, bottom: 4)),
                new Row(gap: 3) { add.Size(0, foot), send.Size(0, foot) }.Size(0, foot).Inside(left: 0, right: 0, bottom: foot + 3),
                new Row(gap: 3) { require.Size(0, foot), ultimatum.Size(0, foot) }.Size(0, foot).Inside(left: 0, right: 0, bottom: 0)),
            CRN_P_DIO_M2_Main.Inside(left: 12, right: 12, top: 29, bottom: 12).Holds(
                new Grid(6, gap: 3) { CRN_P_DIO_M2_FilterButtons_OUTs.Select(button => button.Size(0, 23)) }.Size(0, 49).Inside(left: 0, right: 0, top: 0),
                catalogue.Inside(left: 0, right: 0, top: 55, bottom: foot + 6),
                new Button("dio close", "ph:x-bold") { Key = Key.Escape }.Says(cancelWords).Size(0, foot).Inside(left: 0, right: 0, bottom: 0))));
    }
}
