/*
 * Builds the nodes that the other half of the page fills and switches. On the left stand the two
 * lists with their add buttons; on the right three windows share one place: a note, the
 * organization and the war, of which ShowChosen shows one. Nodes that change later are fields, and
 * the rest are made inside the layout methods. The words given to a button, such as "ngm ctr rp
 * delete war", must match the Button attribute of its handler, so the two have to be changed
 * together.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class CountriesPage
{
    public override Node Page => NGM_P_CTR_Main;
    readonly Node NGM_P_CTR_Main = new();

    // What an organization does for its members, as a row each, and then its type.
    static readonly (string Sends, string Icon)[] pacts =
    [
        ("pact alliance", G_Ico_Alliance), ("pact trade", G_Ico_Trade), ("pact pact", G_Ico_Pact), ("pact pass", G_Ico_Pass), ("pact hidden", "ph:eye-slash-fill"),
        ("pact war", G_Ico_War), ("type 0", "ph:globe-stand-fill"), ("type 1", "gi:crossed-swords"), ("type 2", "gi:cross-shield"),
    ];
    static readonly Color green = Color.Hex(0x5FAE7E), red = Color.Hex(0xD9655A);

    /// <summary>
    /// There is a row for each slot from the start, used or not. List reads a record for each row,
    /// so the data needs at least as many wars as there are rows here.
    /// </summary>
    readonly Choice[] UUI_Organization_OUTs = Many(World.Scene_NumberOf_Organizations, _ => NamedRow("uui organization", "flag/-1")),
        UUI_War_OUTs = Many(32, _ => NamedRow("uui war", "gi:crossed-swords"));
    readonly ScrollList organizations = new() { ShowsPlaces = true }, wars = new() { ShowsPlaces = true };
    readonly Button NGM_P_RP_ORG_Button_Add_IMG = new("ngm ctr lp add organization", G_Ico_Pluse), NGM_P_RP_WAR_Button_Add_IMG = new("ngm ctr lp add war", G_Ico_Pluse);
    /// <summary>
    /// The starting state fits a page without a choice: the note is visible, the other two windows
    /// are hidden.
    /// </summary>
    readonly Window NGM_P_RP_NOT_GOB = new(), NGM_P_RP_ORG_GOB = new() { Shown = false }, NGM_P_RP_WAR_GOB = new() { Shown = false };
    readonly TextField NGM_P_CTR_RP_ORG_Name_IF = NameField("ngm ctr rp rename organization"),
        NGM_P_CTR_RP_WAR_Name_IF = NameField("ngm ctr rp rename war");
    readonly ScrollList NGM_P_CTR_RP_ORG_Members_Content = new() { ShowsPlaces = true }, NGM_P_CTR_RP_WAR_Side_A_Content = new() { ShowsPlaces = true },
        NGM_P_CTR_RP_WAR_Side_B_Content = new() { ShowsPlaces = true };
    /// <summary>
    /// The prefix completes the name of the handler: entry 1 sends "ngm ctr rp pact trade" and
    /// reaches ToggleTrade, entry 6 sends "ngm ctr rp type 0". The first six are ticks that can be
    /// combined; the last three are the types, of which one holds at a time.
    /// </summary>
    readonly Choice[] NGM_P_CTR_RP_ORG_Pacts_MRKs = Many(pacts.Length, i => new Choice("ngm ctr rp " + pacts[i].Sends, pacts[i].Icon, i < 6 ? Look.Tick : Look.Stack));

    /// <summary>
    /// The label is empty here, but it has to exist, because List writes the name of the record
    /// into Words.
    /// </summary>
    static Choice NamedRow(string sends, string icon) => new Choice(sends, icon, Look.Row) { End = RowEnd.Check }.Says(new Label());

    /// <summary>
    /// The two add buttons take their captions from one list, so they must stand in the order of
    /// its texts: organization, then war.
    /// </summary>
    public override void Layout()
    {
        ((Button[])[NGM_P_RP_ORG_Button_Add_IMG, NGM_P_RP_WAR_Button_Add_IMG]).Say(Texts._NGM_P_CTR_Buttons_LP_BTs);
        NGM_P_CTR_Main.Holds(new Row(gap: 6)
        {
            new Column(gap: 6)
            {
                // List, gap and button take 145.5 + 6 + 29 = 180.5 of the 224.5, which leaves 44
                // for the rest of the window. The window of the wars leaves the same 44: 155.5 -
                // (76.5 + 6 + 29). Whoever makes a list higher must make its window higher by as
                // much.
                new Window(gap: 6)
                {
                    organizations.Holds(UUI_Organization_OUTs).Size(0, 145.5f),
                    NGM_P_RP_ORG_Button_Add_IMG.Size(0, 29),
                }.Says(Texts[CountriesWord.Organizations]).Size(0, 224.5f),
                new Window(gap: 6)
                {
                    wars.Holds(UUI_War_OUTs).Size(0, 76.5f),
                    NGM_P_RP_WAR_Button_Add_IMG.Size(0, 29),
                }.Says(Texts[CountriesWord.Wars]).Size(0, 155.5f),
            }.Size(226),
            new Node
            {
                NGM_P_RP_NOT_GOB.Says(Texts._NGM_P_CTR_Note_Title_T).Inside(0, 0, 0, 0),
                NGM_P_RP_ORG_GOB.Says(Texts[MembersWord.Organization]).Inside(0, 0, 0, 0),
                NGM_P_RP_WAR_GOB.Inside(0, 0, 0, 0),
            },
        }.Inside(0, 0, 0, 0));
        NGM_P_RP_NOT_GOB.Holds(new Row(gap: 12) { Leaflet(0, "gi:laurels", Color.Hex(0xF2CF8A)), Leaflet(1, "gi:crossed-swords", Color.Hex(0xF0897E)) }.Size(0, 342));
        OrganizationLayout();
        WarLayout();
    }

    /// <summary>
    /// The number picks both title and description, so the two lists of texts must have the same
    /// order: organizations first, then wars.
    /// </summary>
    Node Leaflet(int which, string icon, Color color) => new Column(gap: 12, padding: 24)
    {
        new Node().Size(0, 6),
        new Image(icon) { Color = color }.Size(70, 70),
        Texts._NGM_P_CTR_Note_Titles_Ts[which].As(TextStyle.Title, Align.Center).On(Surface.Underline).Size(0, 30),
        Texts._NGM_P_CTR_Note_Descriptions_Ts[which].As(TextStyle.Large, Align.Center).Wrapped(),
    }.On(Surface.Well);

    void OrganizationLayout()
    {
        // The captions follow the order of pacts, but the column below shows war before hidden by
        // placing mark 5 ahead of mark 4. Only the places differ; ShowPacts still finds each mark
        // under its index in pacts.
        var marks = NGM_P_CTR_RP_ORG_Pacts_MRKs.Say(Texts._NGM_P_CTR_Organization_Pacts_ButtonsGreen_BTs);
        foreach (var kind in marks[6..]) kind.Words!.Style = TextStyle.Row;
        NGM_P_RP_ORG_GOB.Holds(
            NGM_P_CTR_RP_ORG_Name_IF.Says(Texts.NGM_P_CTR_RP_ORG_Name_IF),
            new Row(gap: 12)
            {
                new Column(gap: 6)
                {
                    // The column fills its row exactly: 12 + 6 + 261 + 6 + 29 = 314, the height
                    // given to the row at the end.
                    Texts[MembersWord.Members].Size(0, 12),
                    new Node { NGM_P_CTR_RP_ORG_Members_Content.Inside(4, 4, 4, 1) }.On(Surface.Well).Size(0, 261),
                    new Button("ngm ctr rp add country to m", G_Ico_Pluse, Look.Main).Says(Texts._NGM_P_CTR_Organization_Members_Buttons_BTs.Only).Size(0, 29),
                }.Size(250),
                new Column(gap: 1.5f)
                {
                    Texts[MembersWord.Pacts].Size(0, 12), new Node().Size(0, 3),
                    marks[..4], new Node().Size(0, 3), marks[5], new Node().Size(0, 3), marks[4],
                    Texts[MembersWord.Type].Size(0, 18),
                    new Row { marks[6..] }.Size(0, 42),
                    new Node().Size(0, 14),
                    Texts[MembersWord.Parameters].Size(0, 15),
                    new Row
                    {
                        ((Button[])[new("ngm ctr rp change flag of organization", "ph:flag-fill"), new("ngm ctr rp delete organization", "ph:trash-fill")])
                            .Say(Texts._NGM_P_CTR_Organization_Parameters_Buttons_BTs).Select(button => button.Size(0, 29)),
                    },
                },
            }.Size(0, 314));
    }

    void WarLayout() => NGM_P_RP_WAR_GOB.Holds(
        NGM_P_CTR_RP_WAR_Name_IF.Says(Texts.NGM_P_CTR_RP_WAR_Name_IF),
        new Row(gap: 5)
        {
            Side(0, "a", green, NGM_P_CTR_RP_WAR_Side_A_Content),
            new Node { new Image("gi:crossed-swords") { Round = true }.Size(27, 27).Inside() }.Size(27),
            Side(1, "b", red, NGM_P_CTR_RP_WAR_Side_B_Content),
        }.Size(0, 302),
        new Row
        {
            Texts[WarWord.Parameters],
            new Button("ngm ctr rp delete war", "ph:trash-fill").Says(Texts._NGM_P_CTR_War_Parameters_Buttons_BTs.Only).Size(127, 29),
        });

    /// <summary>
    /// One side of the war, 12 + 6 + 249 + 6 + 29 = 302 high like the row around it. The name is
    /// "a" or "b" and completes what the button sends, so "a" reaches AddToSideA.
    /// </summary>
    Column Side(int which, string name, Color color, ScrollList countries)
    {
        // Side B is found by adding 1 to SideA, so its word must come directly after it in
        // WarWord.
        var caption = Texts[WarWord.SideA + which];
        caption.Color = color;
        // The button below gets a dark shade of the side's colour: about a third of each channel
        // plus a small bluish base. A red channel from 0 to 1 ends between .11 and .45.
        return new Column(gap: 6)
        {
            caption.Size(0, 12),
            new Node { new Image { Color = color with { A = .14f } }.Inside(1, 1, 1, 1), countries.Inside(4, 4, 4, 1) }.On(Surface.Well).Size(0, 249),
            new Button("ngm ctr rp add country to " + name, G_Ico_Pluse) { Color = new(color.R * .34f + .11f, color.G * .34f + .13f, color.B * .34f + .16f) }
                .Says(Texts._NGM_P_CTR_War_Sides_Buttons_BTs[which]).Size(0, 29),
        };
    }
}
