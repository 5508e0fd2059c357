/*
 * Builds one scene of three columns that hold the controls in their states, and draws it twice:
 * once with a control hovered and a hint open, once larger with the same control held. How the
 * controls look is left to the eye. The one thing asserted is that a single text, made too long on
 * purpose, is cut. Left, Middle and Right each build a column, and small helpers make the labels,
 * country rows and division cards that repeat.
 */
using Engine;
using Xunit;
using static Engine.Placing;

namespace Tests;

/// <summary>Every control in every state, on one picture: build/pictures/controls.png. Who looks for a control finds here how it is written.</summary>
public sealed class GalleryTests : IDisposable
{
    /// <summary>
    /// Relations and good or bad values share these colours across the columns, as the rings, bars
    /// and numbers of the samples.
    /// </summary>
    static readonly Color ally = Color.Hex(0x5CB270), trade = Color.Hex(0x4FA3D9), enemy = Color.Hex(0xDB5146), red = Color.Hex(0xEC6A5E), green = Color.Hex(0x7CC576);
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    /// <summary>
    /// A label that stands by itself in a column or row, with its style chosen here. Said, below,
    /// leaves the style at the default of Label and is for words handed to a control through Says.
    /// </summary>
    static Label Words(string text, TextStyle style = TextStyle.Body, Align align = Align.Left) => new(style, align) { Text = text };
    static Label Said(string text) => new() { Text = text };

    [Fact]
    public void EveryControlIsDrawnInEveryState()
    {
        var scene = new Scene();
        // Made here and not inside Left, because the scene needs this very object again as the
        // hovered and later the held one.
        var hovered = new Button("", "ph:flag-banner-fold-fill").Says(Said("hover"));
        // The columns stand 269 and 261 apart and the widest measures 250, so they don't overlap.
        // Widening one means moving its neighbours as well.
        scene.Holds(new Cover { Color = Color.Hex(0x0F141B) }, Left(hovered).At(-261, 0), Middle().At(8, 0), Right().At(269, 0));
        // Hovering, holding and the hint are states of the scene and not of a control, so they are
        // set here, and only one control can show each of the first two. Chosen, Off and the like
        // are set on the controls themselves.
        scene.Hovered = hovered;
        scene.Hint = ("Bunker\nGives defense against aviation and missiles strikes", new(-110, -20, 60, 25), -110);
        stage.Picture(scene, "controls");
        // Here the hand has pressed it.
        scene.Held = hovered;
        // The scene keeps its hovered control and its hint, so this picture shows them together
        // with the pressed state, and at a second size.
        stage.Picture(scene, "controls-1080", 1920, 1080);
        // Compares the whole list, so a new sample whose text doesn't fit fails the test, and so
        // does the long button if it's ever given enough room. Give new samples enough width, or
        // name them here if they are meant to be cut.
        Assert.Equal(["A name that is much too long for such a narrow button"], scene.CutTexts.Select(cut => cut.Text));
    }

    /// <summary>
    /// Buttons and choices, then round ones, rows of lists, ticks and switches, and sliders. The
    /// hovered button takes the second place of the grid, right beside the normal one, so that the
    /// two can be compared. The three columns have the same height, 424, so a new sample takes room
    /// from the others in its column.
    /// </summary>
    static Column Left(Button hovered) => new Column(gap: 6)
    {
        new Grid(2)
        {
            // Two in each line, with one state in each button. The states are set in different
            // ways: by a property such as Off or Chosen, by a Look, or by the price label, whose
            // TooDear marks what can't be paid.
            new Button("", "ph:flag-banner-fold-fill").Says(Said("normal")),
            hovered,
            new Choice("", "ph:flag-banner-fold-fill", Look.Plain) { Chosen = true }.Says(Said("chosen")),
            new Button("", "ph:flag-banner-fold-fill") { Off = true }.Says(Said("off")),
            new Button("", "ph:flag-banner-fold-fill", Look.Main).Says(Said("main")).Size(0, 29),
            new Button("", "ph:flag-banner-fold-fill", Look.Danger).Says(Said("danger")),
            new Button("", "ph:x-bold") { Left = true }.Says(Said("from the left")),
            new Button().Says(Said("too dear")).Costs(new Label { Text = "700", TooDear = true }),
        },
        new Row(gap: 9)
        {
            new Button("", "gi:walking-boot", Look.Round).Says(Said("1")).Size(42, 42),
            new Choice("", "gi:walking-boot", Look.Round) { Chosen = true }.Says(Said("1")).Size(42, 42),
            new Button("", "gi:walking-boot", Look.Round) { Off = true }.Says(Said("0")).Size(42, 42),
            new Button("", "flag/12", Look.Round) { Ring = trade }.Size(42, 42),
            new Button("", "ph:list-bold").Size(29, 28),
        },
        new Column(gap: 1.5f)
        {
            Country("Sweden", "flag/18", trade, "11", "12"),
            Country("Ukraine", "flag/12", trade, "25\n-4", "71"),
            Country("Belarus", "flag/13", enemy, "6", "-80", isChosen: true),
            new Row
            {
                new Choice("", "flag/14", Look.Row) { Chosen = true, End = RowEnd.Check }.Says(Said("Poland")),
                new Choice("", "flag/1", Look.Row) { End = RowEnd.Remove }.Says(Said("Germany")),
            },
            new Row
            {
                new Choice("", "gi:two-coins", Look.Row) { Color = ally }.Says(Said("a mood")),
                new Node().On(Surface.Slot),
                new Button("", look: Look.Card) { Refuses = true, Color = Color.Hex(0x0E1217) }.Size(60),
            },
        },
        new Grid(2, gap: 1.5f)
        {
            new Choice("", look: Look.Tick) { Chosen = true }.Says(Said("Capitals")),
            new Choice("", look: Look.Switch) { Chosen = true }.Says(Said("Get recruits")),
            new Choice("", "gi:wheat", Look.Tick).Says(Said("Provision")),
            new Choice("", look: Look.Switch).Says(Said("Get recruits")),
        },
        new Row { new Node(), new Slider("", 3) { Value = 1, Steps = ["0", "I", "II", "III"] }.Size(140), new Node(), new Slider("", 2) { Value = 1, Aim = "gi:crosshair" }.Size(60), new Node() },
    }.Size(249, 424);

    /// <summary>
    /// A row with a flag, a name and two columns of numbers aligned to the right. Each is 30 wide,
    /// set 60 and 10 from the right edge, which leaves 20 between them. The colour of the mood
    /// comes from its first character: "-80" is red, "12" is green, and so would "0" be. The text
    /// must therefore not be empty. A loss goes into the regions as a second line, as in "25\n-4".
    /// </summary>
    static Choice Country(string name, string flag, Color relation, string regions, string mood, bool isChosen = false) =>
        new Choice("", flag, Look.Row) { Ring = relation, Chosen = isChosen }.Says(Said(name)).Holds(
            Words(regions, TextStyle.Row, Align.Right).Size(30).Inside(right: 60),
            new Label(TextStyle.Row, Align.Right) { Text = mood, Color = mood[0] == '-' ? red : green }.Size(30).Inside(right: 10));

    /// <summary>
    /// Styles of text, surfaces, bars, fields and pictures. The samples of text mix Polish,
    /// Ukrainian and Turkish letters, so that a letter missing from a typeface shows at once. The
    /// strip repeats four flags through i % 4: the fifth picture is flag 1 again.
    /// </summary>
    static Column Middle() => new Column(gap: 4)
    {
        Words("Title 15 serif — Zażółć gęślą jaźń", TextStyle.Title).Size(0, 18),
        Words("Header 11.5 — Дипломатія, Iğdır", TextStyle.Header).Size(0, 14),
        Words("Value 10.5 semibold — 12 480  + 736", TextStyle.Value),
        Words("Caption 7.5: nothing smaller", TextStyle.Caption),
        Words("Text <b>over several lines</b>, with <color=#FFAC00>colours</color> of its own, as high as it needs to be.").Wrapped(),
        new Row(gap: 0) { new Node().On(Surface.Side, enemy), new Node().On(Surface.Verdict, green), new Node().On(Surface.Against, trade) }.On(Surface.Dusk).Size(0, 70),
        new Bar { Fill = .62f }.Size(0, 9),
        new Row { new Bar { Fill = .9f, IsStrength = true }, new Bar { Fill = .55f, IsStrength = true },
            new Bar { Fill = .2f, IsStrength = true }, new Bar { Fill = .5f, Lost = .3f, IsStrength = true } },
        new Bar { Fill = .63f, Color = Color.Hex(0x4FA36B), Against = Color.Hex(0xB34A40) }.Size(0, 7),
        new Button("", "ph:warning-fill", Look.Notice).Says(Said("You don't have enough resources")).Size(0, 28),
        new Row(padding: 8) { new Image("gi:two-coins").Size(13, 13), Words("12 480", TextStyle.Value), Words("+ 736", TextStyle.Count, Align.Right) }.On(Surface.Well).Size(0, 26),
        new Row(gap: 0, padding: 8) { Words("<b>else:</b> trade termination") }.On(Surface.Note, Color.Hex(0xF0A541)).Size(0, 25),
        new TextField { Icon = "gi:two-coins", Style = TextStyle.Value, Text = "2000" },
        new Row { new TextField().Says(Said("Find...")), new Button("", "ph:magnifying-glass-bold").Size(25) },
        new Strip { Many(14, i => new Image($"flag/{new[] { 1, 15, 7, 20 }[i % 4]}") { Round = true, Color = ally }.Size(19, 19)) }.On(Surface.Well).Size(0, 24),
        new Row
        {
            new Node
            {
                // The three discs lie on each other, so the largest must come first or it would
                // cover the rest. Each Fill is a running total: 0.4, 0.7 and 1 leave visible parts
                // of 0.4, 0.3 and 0.3.
                new Image { Pie = true, Fill = 1, Color = Color.Hex(0x9AA3AD) }.Inside(1, 1, 1, 1),
                new Image { Pie = true, Fill = .7f, Color = Color.Hex(0xE3B341) }.Inside(1, 1, 1, 1),
                new Image { Pie = true, Fill = .4f, Color = Color.Hex(0x4E8FD0) }.Inside(1, 1, 1, 1),
            }.On(Surface.Dial).Size(40, 40),
            new Image("gi:trade") { Round = true }.Size(40, 40),
            new Image("flag/14").Size(48, 32), new Image("flag/-1").Size(48, 32),
            new Button().Says(Said("A name that is much too long for such a narrow button")),
        }.Size(0, 40),
    }.Size(240, 424);

    /// <summary>
    /// Tabs, a window with stacked choices, pictures and lists, then cards with prices and a row of
    /// divisions. Many calls Division with 0 to 3: the third card is chosen, and the strength bars
    /// fall by 0.3 from 0.9 through 0.6 and 0.3 to about nothing. A fifth card would get a Fill
    /// below zero.
    /// </summary>
    static Column Right() => new Column(gap: 8)
    {
        new Row(gap: 4)
        {
            // One tab is chosen and one isn't, so both looks of a tab stand side by side.
            new Choice("", "gi:greek-temple", Look.Tab) { Chosen = true }.Says(Said("Country")),
            new Choice("", "ph:newspaper-fill", Look.Tab).Says(Said("News")),
        },
        new Window("ph:palette-fill", gap: 6)
        {
            new Row(byWords: true)
            {
                // These three differ in the length of their words, which is what byWords needs to
                // show its effect. The two lists further down are a pair as well: nine rows in a
                // height of 40 have to scroll, while the other holds a single row.
                new Choice("", "gi:scroll-quill", Look.Stack) { Chosen = true }.Says(Said("Laws")),
                new Choice("", "gi:earth-africa-europe", Look.Stack).Says(Said("Technologies")),
                new Button("", "gi:crossed-chains", Look.Stack) { Off = true }.Says(Said("Vassals")),
            },
            new Row { new Choice("", "maps/map0/look-1") { Chosen = true }, new Choice("", "maps/map0/look-2"), new Choice("") { Color = trade } }.Size(0, 40),
            new ScrollList { Many(9, i => new Choice("", look: Look.Row) { Chosen = i == 1, End = RowEnd.Check }.Says(Said($"Row {i}"))) }.Size(0, 40),
            new ScrollList { ShowsPlaces = true }.Holds(new Choice("", look: Look.Row).Says(Said("The only one"))).Size(0, 34),
        }.Says(Said("Window")).Size(0, 197),
        new Row
        {
            new Button("", look: Look.Card).Costs(new Label { Text = "200" }).Costs(new Label { Text = "100" }, "gi:brodie-helmet").Holds(
                new Image("gi:trade") { Round = true }.Size(30, 30).Inside(left: 8, top: 10), Words("Trade Center", TextStyle.Name).Inside(left: 44, right: 4, top: 18)),
            new Button("", look: Look.Card).Costs(new Label { Text = "90", TooDear = true }).Size(44),
            new Button("", look: Look.Card) { Left = true }.Says(Said("Up")).Costs(new Label { Text = "60" }).Size(74),
        }.Size(0, 80),
        new Row(gap: 2) { Many(4, Division), new Button("", "ph:plus-bold", Look.Free), new Slider("", 14) { Upright = true, Value = 9 }.Size(14) }.Size(0, 106),
    }.Size(250, 424);

    // What has no ready control is put together from pictures and bars.
    static Choice Division(int i) => new Choice("", look: Look.Card) { Chosen = i == 2 }.Holds(
        new Image("flag/14").Size(16, 11).Inside(left: 4, top: 4.5f),
        new Image("gi:rank-2") { Color = Color.Hex(0xD5DCE4) }.Size(12, 12).Inside(right: 4, top: 4),
        new Image("cloth:ww2") { Color = Color.Hex(0xB8576B) }.Inside(left: 1, right: 1, top: 20.5f, bottom: 35),
        new Image("gi:fn-fal") { Color = Color.Hex(0xFFF8EA) }.Size(36, 36).At(0, 7),
        new Image("gi:health-normal") { Color = green }.Size(7, 7).Inside(left: 4, bottom: 21),
        new Bar { Fill = .9f - .3f * i, IsStrength = true }.Inside(left: 14, right: 5, bottom: 22),
        new Image("gi:trumpet-flag") { Color = trade }.Size(8, 8).Inside(left: 4, bottom: 8),
        new Bar { Fill = .8f, Color = trade }.Inside(left: 14, right: 5, bottom: 10)).Size(50, 106);
}
