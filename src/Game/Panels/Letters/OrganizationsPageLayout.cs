/*
 * Creates the controls of the organizations page and places them: the list on the left, and on the
 * right either a note or the view of one organization. The controls are fields filled once, and
 * Layout hangs them into Main; afterwards Refresh changes their content and visibility without
 * adding or removing any. Arrays are sized for the largest case and indexed by organization,
 * country or offer slot, so position carries meaning throughout the class.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class OrganizationsPage
{
    /// <summary>
    /// Width of the information column at the right of the view. The offers beside it keep Side +
    /// 12 free, which leaves a gap of 12.
    /// </summary>
    const float Side = 175.2f;

    /// <summary>One of the four offers on which an organization can vote at a time.</summary>
    sealed class OfferRow
    {
        public readonly Node Row = new();
        public readonly Image Flag = new() { Round = true }, Sign = new();
        public readonly Label Name = new(TextStyle.Strong), What = new(), UpCount = new(TextStyle.Value), DownCount = new(TextStyle.Value);
        /// <summary>
        /// Fills the whole card as a coloured edge; it is shown while the own country still has to
        /// vote on this offer.
        /// </summary>
        public readonly Node Waits = new();
        /// <summary>
        /// All four rows send the same two names, so the handlers must ask TakePressed which row
        /// was meant.
        /// </summary>
        public readonly Choice Up = new("orm vote up", "ph:thumbs-up-fill", Look.Plain) { IconColor = Col_Event_Positive },
            Down = new("orm vote down", "ph:thumbs-down-fill", Look.Plain) { IconColor = Col_Event_Negative };

        /// <summary>
        /// The heights are fitted to the card of 80: What ends at 19 + 26 = 45, and the vote
        /// buttons begin at 80 - 6 - 28 = 46. Name and What keep 40 free at the right, where the
        /// sign takes up 10 + 19 = 29.
        /// </summary>
        public Node Build() => Row.On(Surface.Card).Size(0, 80).Holds(
            Waits.On(Surface.Edge, Color.Hex(0xD8AC58)).Inside(0, 0, 0, 0),
            Flag.Size(26, 26).Inside(left: 7, top: 9), Name.Size(0, 14).Inside(left: 41, right: 40, top: 6),
            What.Wrapped(inTheMiddle: true).Size(0, 26).Inside(left: 41, right: 40, top: 19), Sign.Size(19, 19).Inside(right: 10, top: 12),
            new Row(gap: 3) { Up.Says(UpCount).Size(0, 28), Down.Says(DownCount).Size(0, 28) }.Size(0, 28).Inside(left: 6, right: 6, bottom: 6));
    }

    /// <summary>
    /// One row for each organization number, living or not. Rows, names and marks are parallel
    /// arrays and must keep the same length and order.
    /// </summary>
    readonly Choice[] CRN_P_ORL_OrganizationsButtons_Outlines = Many(World.Scene_NumberOf_Organizations, _ => new Choice("orl organization", look: Look.Row).Size(0, 25.5f));
    readonly Label[] CRN_P_ORL_OrganizationsButtons_Name_Txt = Many(World.Scene_NumberOf_Organizations, _ => new Label());
    readonly Image[] CRN_P_ORL_OrganizationsButtons_Note_GOBs = Many(World.Scene_NumberOf_Organizations, _ => new Image("ph:thumbs-up-fill") { Round = true, Color = Color.Hex(0xC7453B) });
    readonly Button CRN_P_ORL_Button_IMG = new("orl create organization", "ph:plus-bold");
    /// <summary>
    /// Both take the same place in the right window, and Refresh shows exactly one of them,
    /// depending on whether an organization is chosen.
    /// </summary>
    readonly Node note = new(), view = new();

    readonly Image CRN_ORM_M1_Organization_Flag = new() { Framed = true, Rim = Color.Hex(0xE6E6E6) };
    readonly Label CRN_ORM_M1_Organization_Name = new(TextStyle.Title), ORM_M1_Log_Offers_Information_TXT = new();
    /// <summary>
    /// One flag per country of the world, not per member, so the index is the country's number.
    /// </summary>
    readonly Choice[] memberFlags = Many(World.Scene_NumberOf_Countries, _ => new Choice("orm member", look: Look.Round).Size(19, 19));
    /// <summary>
    /// The number four is repeated in the loop over the slots and in the text of the information;
    /// they have to change together.
    /// </summary>
    readonly OfferRow[] offers = [.. Enumerable.Range(0, 4).Select(_ => new OfferRow())];
    readonly Button ORM_M1_Log_Button_IMG = new("orm m1 add offer button", "ph:paper-plane-tilt-fill");

    public override void Layout()
    {
        // Name and mark are held by their row, so hiding the row of a dead organization hides them
        // too. The list ends 47 above the bottom of its window: 12 of margin, 29 for the button
        // below it and a gap of 6.
        var list = new ScrollList { ShowsPlaces = true };
        for (int o = 0; o < CRN_P_ORL_OrganizationsButtons_Outlines.Length; o++)
            list.Holds(CRN_P_ORL_OrganizationsButtons_Outlines[o].Says(CRN_P_ORL_OrganizationsButtons_Name_Txt[o]).Holds(CRN_P_ORL_OrganizationsButtons_Note_GOBs[o].Size(17, 17).Inside(right: 7)));
        // BuildProposals comes last in the right window and spans nearly all of it, so the lists
        // lie over the note or the view and need no place of their own.
        Main.Holds(
            new Window().Says(Texts.CRN_P_ORL_SubTitle_T).Size(Card).Inside(left: 0, top: 0, bottom: 0).Holds(
                list.Inside(left: 12, right: 12, top: 29, bottom: 47),
                CRN_P_ORL_Button_IMG.Says(Texts.CRN_P_ORL_Buttons_BTs.Only).Size(0, 29).Inside(left: 12, right: 12, bottom: 12)),
            new Window().Says(Texts.CRN_P_ORM_SubTitle_T).Inside(left: Card + Gap, right: 0, top: 0, bottom: 0).Holds(
                note.Inside(left: 12, right: 12, top: 29, bottom: 12).Holds(
                    new Image("gi:laurels") { Color = Color.Hex(0xD8AC58) }.Size(68, 68).Inside(top: 23),
                    Texts.CRN_P_ORM_Note_Title_T.As(TextStyle.Title, Align.Center).Size(0, 22).Inside(left: 0, right: 0, top: 98),
                    Texts.CRN_P_ORM_Note_Description_T.As(TextStyle.Large).Wrapped().Inside(left: 96, right: 40, top: 138, bottom: 0)),
                view.Inside(left: 12, right: 12, top: 29, bottom: 12).Holds(
                    CRN_ORM_M1_Organization_Flag.Size(99, 66).Inside(left: 1, top: 1),
                    CRN_ORM_M1_Organization_Name.Size(0, 16).Inside(left: 111, right: 0, top: 0),
                    new Node().On(Surface.Well).Size(0, 48).Inside(left: 111, right: 0, top: 18)
                        .Holds(new ScrollList { KeepsRoom = true }.Holds(new Grid(16, gap: 3.2f) { memberFlags }).Inside(3, 0, 3, 2)),
                    Texts[OrganizationWord.Offers].As(TextStyle.Caption).Size(0, 12).Inside(left: 0, right: Side + 12, top: 74),
                    new ScrollList(gap: 3) { ShowsPlaces = true }.Holds(offers.Select(row => row.Build())).Inside(left: 0, right: Side + 12, top: 90, bottom: 0),
                    Texts[OrganizationWord.Information].As(TextStyle.Caption).Size(Side, 12).Inside(right: 0, top: 74),
                    new Node().On(Surface.Well).Size(Side).Inside(right: 0, top: 90, bottom: 35).Holds(ORM_M1_Log_Offers_Information_TXT.Wrapped().Inside(left: 10, right: 8, top: 8, bottom: 4)),
                    ORM_M1_Log_Button_IMG.Says(Texts.CRN_P_ORM_M1_Log_Button_BT).Size(Side, 29).Inside(right: 0, bottom: 0)),
                BuildProposals().Inside(left: 1, right: 1, top: 21, bottom: 1)));
    }
}
