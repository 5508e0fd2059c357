/*
 * Builds and fills the card that describes one country, with strips of small flags for the
 * organizations and countries tied to it. Build lays the controls out once, when Main is first
 * read; Show then writes a country's current state into those same controls. A pressed flag comes
 * back through TakeFlag as an id, and ShowMet puts that country or organization where the
 * statistics were, until it is called with -1. FlagStrip keeps its ids in step with its buttons,
 * which is what makes the way from a press to an id possible. The side at the end of the button
 * names lets the handlers in CountryPanel find the card that was pressed.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>
/// Who a country is: its face, figures and stocks, its organizations, vassals, allies, partners and enemies.
/// A press on a flag shows whose it is, with one button that leads on.
/// </summary>
/// <param name="side">"a": the own card on the left, "b": the other one on the right. What its controls send ends so.</param>
public sealed class CountryCard(GamePlayScr game, string side) : IHolder
{
    /// <summary>
    /// The order of figureIcons is that of names in Build and values in Show: stability,
    /// reputation, regions, armies. The stock icons go by position in the same way with own in
    /// Show, so a new entry has to go into each of them at the same place.
    /// </summary>
    static readonly string[] figureIcons = ["gi:scales", "gi:star-medal", "ph:map-trifold-fill", "gi:flying-flag"], stockIcons = [G_Ico_Gold, G_Ico_Food, G_Ico_Recruits];
    /// <summary>Signs of its organizations, vassals, allies, partners and enemies.</summary>
    internal static readonly (string Icon, Color Color)[] Ties = [("gi:laurels", Color.Hex(0xF2CF8A)), ("gi:crossed-chains", Col_DiplomacyStatus_Vassal),
        ("gi:shaking-hands", Col_Event_Positive), ("gi:trade", Col_DiplomacyStatus_Trade), ("gi:crossed-swords", Col_Event_Negative)];

    readonly Label title = new(), name = new(TextStyle.Title), course = new() { Wraps = true, InTheMiddle = true };
    readonly Image flag = new() { Framed = true }, governance = new();
    readonly IdeologyPie pie = new();
    /// <summary>
    /// The five counts share their index with Ties, strips and tieRows: 0 organizations, 1 vassals,
    /// 2 allies, 3 trade, 4 enemies.
    /// </summary>
    readonly Label[] figures = Many(4, _ => new Label(TextStyle.Value)), stocks = Many(3, _ => new Label(TextStyle.Value)), counts = Many(5, _ => new Label(TextStyle.Value, Align.Right));

    /// <summary>Never shown in its place: it comes up when the pointer rests on the figure.</summary>
    readonly Label reputation = new() { Shown = false };
    /// <summary>
    /// Transparent covers over the stocks. They get their hints in Show, not in Build like the
    /// other signs, so their wording is set anew whenever the card is filled.
    /// </summary>
    readonly Cover[] stockSigns = Many(3, _ => new Cover { Color = default });
    /// <summary>
    /// Two pairs that share a place: stockPart with relationPart, and statistics with met. Show and
    /// ShowMet switch both halves of a pair in one assignment, so that they never lie over each
    /// other.
    /// </summary>
    readonly Node stockPart = new(), relationPart = new(), statistics = new(), met = new() { Shown = false };
    readonly Label relation = new(TextStyle.Value, Align.Right);
    readonly Bar relationBar = new() { Color = Col_Result_Positive, Against = Color.Hex(0x3A424C) };
    readonly Button overlord = new("ctl ctr circle button owner " + side, look: Look.Row) { Shown = false };
    readonly Label overlordName = new();

    /// <summary>Below the organizations, where a vassal names his suzerain.</summary>
    readonly Node line = new();
    /// <summary>
    /// Organizations have their own button name and flat tiles; the four kinds of countries share
    /// one name and are round. A press on a country therefore doesn't tell which strip it came
    /// from, and TakeFlag asks one after another until one gives an id.
    /// </summary>
    readonly FlagStrip[] strips = Many(5, i => new FlagStrip(i == 0 ? "ctl ctr circle button organization " + side : "uui country circle " + side, isRound: i > 0));
    readonly Node[] tieRows = Many(5, _ => new Node());
    readonly Button goTo = new("ctl ctr go to country " + side, G_Ico_Relations, Look.Main);
    readonly Label goToWords = new();

    // Whose flag was pressed.
    readonly Image metFlag = new() { Round = true };
    readonly Label metName = new(TextStyle.Title, Align.Center), metWords = new();
    /// <summary>
    /// One button for both kinds of Met. Its name stays the same, and LeadOn reads
    /// MetIsOrganization to decide where it leads.
    /// </summary>
    readonly Button metButton = new("ctl ctr negotiations start " + side, G_Ico_Relations, Look.Main);

    World World => game.World;
    LanguageScr Texts => game.Texts;

    /// <summary>Whose card it is.</summary>
    public int Country { get; private set; } = -1;

    /// <summary>The country, or the organization, whose flag was pressed.</summary>
    public int Met { get; private set; } = -1;
    /// <summary>
    /// Country and organization numbers both start at 0, so Met means nothing without this: 3 may
    /// be either.
    /// </summary>
    public bool MetIsOrganization { get; private set; }

    /// <summary>
    /// Built on the first read and kept. Show may run before that, since the controls it writes to
    /// are fields that exist from the start.
    /// </summary>
    public Window Main => field ??= Build();

    Window Build()
    {
        var window = new Window().Says(title);
        // The second name is the reputation label itself, not a fixed word. Show writes the number
        // into it, so the hint over that figure tells the value too.
        Label[] names = [Texts[LawWord.Stability], reputation, Texts[CountryListWord.Regions], Texts[MapSignWord.Armies]];
        var ties = NamesOfTies(Texts);
        window.Holds(
            reputation,
            flag.Size(84, 56).Inside(left: 13, top: 29),
            name.Size(135, 28).Inside(left: 107, top: 24),
            governance.Size(17, 17).Inside(left: 105, top: 57.5f),
            course.Size(73, 26).Inside(left: 126, top: 53),
            pie.Size(34, 34).Inside(right: 12, top: 50),
            new Row(gap: 2.8f)
            {
                Enumerable.Range(0, 4).Select(i => Well(figureIcons[i], figures[i], Color.Hex(0xC6CBD2)).Holds(Sign(names[i]).Inside(0, 0, 0, 0)).Size(i == 2 ? 62 : 0, 26)),
            }.Size(0, 26).Inside(left: 12, right: 12, top: 93),
            stockPart.Size(0, 26).Inside(left: 12, right: 12, top: 122).Holds(new Row(gap: 2.8f)
            {
                Enumerable.Range(0, 3).Select(i => Well(stockIcons[i], stocks[i], Color.White).Holds(stockSigns[i].Inside(0, 0, 0, 0)).Size(0, 26)),
            }.Inside(0, 0, 0, 0)),
            relationPart.On(Surface.Well).Size(0, 26).Inside(left: 12, right: 12, top: 122).Holds(
                new Image("ph:chats-circle-fill") { Color = Color.Hex(0xC6CBD2) }.Size(13, 13).Inside(left: 7), relationBar.Size(0, 7).Inside(left: 28, right: 36), relation.Size(30).Inside(right: 8),
                Sign(Texts[CountryListWord.Relations]).Inside(0, 0, 0, 0)),
            statistics.Inside(left: 12, right: 12, top: 153, bottom: 12),
            met.Inside(left: 12, right: 12, top: 153, bottom: 12));
        var rows = new Column(gap: 4);
        for (int i = 0; i < 5; i++)
        {
            rows.Add(tieRows[i].Holds(
                new Image(Ties[i].Icon) { Color = Ties[i].Color }.Size(12.5f, 12.5f).Inside(left: 2), counts[i].Size(14).Inside(left: 15),
                Sign(ties[i]).Size(30).Inside(left: 0, top: 0, bottom: 0), strips[i].On(Surface.Well).Inside(left: 32, right: 0, top: 0, bottom: 0)));
            // Both the line and the suzerain's row are put in below the organizations. Show then
            // makes just one of them visible.
            if (i == 0) rows.Holds(
                line.Size(0, 3).Holds(new Node().On(Surface.Underline, Color.White with { A = .6f }).Size(0, 1.5f).Inside(left: 0, right: 0, top: 0)),
                overlord.Says(overlordName).Size(0, 20));
        }
        // The rows are laid over the whole part and the button stands at its foot, so nothing here
        // keeps them apart. Show does it through the row height: when the suzerain's row and the
        // button are both there, five rows of 20 take 100 instead of 115 at 23.
        statistics.Holds(rows.Inside(left: 0, right: 0, top: 0, bottom: 0), goTo.Says(goToWords).Size(0, 29).Inside(left: 0, right: 0, bottom: 0));
        met.Holds(
            metFlag.Size(64, 64).Inside(top: 12),
            metName.Wrapped().Size(0, 38).Inside(left: 0, right: 0, top: 82),
            new Button("ctl ctr negotiations close " + side, "ph:x-bold").Size(20, 20).Inside(right: 0, top: 0),
            metButton.Says(metWords).Size(0, 29).Inside(left: 0, right: 0, bottom: 0));
        return window;
    }

    /// <summary>
    /// The order must be that of Ties, because this card and CountryListPage pair a name with its
    /// icon by index.
    /// </summary>
    internal static Label[] NamesOfTies(LanguageScr texts) =>
        [texts.CRN_P_ORM_Note_Title_T, .. new[] { GroupWord.Vassals, GroupWord.Allies, GroupWord.Trade, GroupWord.Enemies }.Select(words => texts[words])];

    /// <summary>Lies over a picture to name it.</summary>
    internal static Cover Sign(Label name) => new Cover { Color = default }.Hint(name);

    static Node Well(string icon, Label value, Color color) => new Node().On(Surface.Well).Holds(new Image(icon) { Color = color }.Size(12, 12).Inside(left: 7), value.Inside(left: 24, right: 1));

    /// <param name="viewer">From whose side it is seen.</param>
    public void Show(int c, int viewer)
    {
        // Kept for the handlers in CountryPanel, which look up the suzerain and the country to go
        // to by it.
        Country = c;
        var country = World.Ctrs_Classes[c];
        title.Text = side == "a" ? Texts.CRN_P_CTL_SubTitle_T.Text : Texts.Other_SelectedCountry_S;
        name.Name(World.Country_Do_Return_Name(c), game.Stage.Letters);
        flag.Picture = GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[c]);
        // The rim tells how the viewer stands to this country, so the same card looks different
        // from another side.
        flag.Rim = game.MapView.ColorOfRelation(viewer, c);
        (governance.Picture, governance.Color) = (G_Governances[World.Ctrs_ID_Of_SubGovernance[c]], Col_Ideologies[World.Ctrs_ID_Of_SubIdeology[c]]);
        course.Text = Texts.PoliticalCourse(World.Ctrs_ID_Of_SubIdeology[c], World.Ctrs_ID_Of_SubGovernance[c]);
        // A count above zero goes on a second line with a minus: 12 and 3 give "12" over "-3". At
        // zero there is no second line.
        int lost = World.Ctrs_Regions_They_Occupied[c];
        // Reputation has at most one decimal: 4.27 becomes 4.3, and 4 stays 4. The same text is
        // used again for the hint below.
        string[] values = [$"{World.StabilityOf(c)}", $"{World.Ctrs_Reputation[c]:0.#}", World.Ctrs_Regions_DeJure[c] + (lost > 0 ? $"\n-{lost}" : ""), $"{World.Ctrs_Armies[c]}"];
        for (int i = 0; i < 4; i++) figures[i].Text = values[i];
        reputation.Text = Texts[Fact.Reputation] + values[1];
        float[] own = [World.Gold(c), World.Provision(c), World.Recruits(c)];
        for (int i = 0; i < 3; i++)
        {
            stocks[i].Text = String_Do_Return_Number_With_Spaces(own[i]);
            stockSigns[i].Hint(Texts.Words_Resources_Ss[i]);
        }
        (stockPart.Shown, relationPart.Shown) = (c == viewer, c != viewer);
        // The fraction is dropped first, so that number, bar and colour agree: -0.6 counts as 0
        // and gets the usual colour. The bar is half full at 0, empty at -100 and full at 100; a
        // feeling of 40 fills .5 + 40 / 200 = .7.
        int feeling = (int)country.Octrs_Relations[viewer];
        (relation.Text, relationBar.Fill, relation.Color) = ($"{feeling}", .5f + feeling / 200f, feeling < 0 ? Col_Event_Negative : feeling > 0 ? Col_Event_Positive : Label.Usual);
        float[] shares = World.Ctrs_Ideology_Procentage[c];
        // The sum of the first five shares goes along as the whole, so the pie doesn't depend on
        // their adding up to a fixed total.
        pie.Show(shares, shares.Take(5).Sum());

        // Living countries other than this one; the four tests below only pick from these, so a
        // dead vassal or enemy is neither shown nor counted.
        int[] all = [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(other => other != c && World.Ctrs_isAlive[other])];
        strips[0].Show([.. Enumerable.Range(0, World.Scene_NumberOf_Organizations).Where(o => World.Org_Classes[o].HasMember(c))
            .Select(o => (o, World.Org_Classes[o].Name, GamePlayScr.FlagPicture(World.Org_Classes[o].ID_Of_Flag), Color.White))]);
        // The order is that of strips 1 to 4. A vassal that also has an alliance with this country
        // is left out of the allies, so it isn't listed in both rows. Trade and war are asked
        // independently of that.
        Func<int, bool>[] isTied = [other => World.Ctrs_Is_VassalOf[other] == c, other => country.Octrs_Has_Alliance[other] && World.Ctrs_Is_VassalOf[other] != c,
            other => country.Octrs_Has_Trade[other], other => country.Octrs_Has_War[other]];
        // Strip 0 was filled with organizations above, hence the shift by one.
        for (int kind = 0; kind < isTied.Length; kind++)
            strips[kind + 1].Show([.. all.Where(isTied[kind]).Select(other => FlagStrip.Of(game, other, viewer))]);
        // Comes after the strips are filled, since the numbers are taken from them and so match
        // the flags on show.
        for (int i = 0; i < 5; i++) counts[i].Text = $"{strips[i].Count}";

        // A negative number means that the country is nobody's vassal; it must not be used as an
        // index, which the test below sees to.
        int suzerain = World.Ctrs_Is_VassalOf[c];
        (overlord.Shown, line.Shown) = (suzerain >= 0, suzerain < 0);
        if (suzerain >= 0)
        {
            (overlord.Picture, overlord.Ring) = (GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[suzerain]), game.MapView.ColorOfRelation(viewer, suzerain));
            overlordName.Text = Texts.Other_DependsOn_S + World.Country_Do_Return_Name(suzerain);
        }
        // Only the card on the right offers this, and only beside a page without a way back.
        // CountryPanel.Show sets its page before it refreshes the cards, so the new page is asked
        // here, not the one being left. A closed panel gives null, which doesn't match either.
        goTo.Shown = side == "b" && game.Panel<CountryPanel>().Shown is { BackTo: null };
        (goTo.Picture, goToWords.Text) = c == World.Scene_Country_Currenting_ID ? ("gi:greek-temple", Texts.Other_GoToCountry_S) : (G_Ico_Relations, Texts.Other_StartNegotiations_S);
        // The button leaves less room to a vassal, whose card has a row more.
        foreach (var row in tieRows) row.Size(0, overlord.Shown && goTo.Shown ? 20 : 23);
        // Filling the card closes a flag that was pressed, so a refresh of the panel brings the
        // statistics back.
        ShowMet(-1, isOrganization: false);
    }

    /// <summary>A country or an organization whose flag was pressed; -1 shows the figures again.</summary>
    public void ShowMet(int which, bool isOrganization)
    {
        (Met, MetIsOrganization) = (which, isOrganization);
        (statistics.Shown, met.Shown) = (which < 0, which >= 0);
        // What follows uses the number as an index, so -1 has to stop here. The old picture and
        // name stay in the hidden part.
        if (which < 0) return;
        metFlag.Picture = GamePlayScr.FlagPicture(isOrganization ? World.Org_Classes[which].ID_Of_Flag : World.Ctrs_ID_Of_Flag[which]);
        // ShowMet is given no viewer, so the ring is coloured from Scene_Country_Currenting_ID. An
        // organization has no relation to show and gets a plain light grey.
        metFlag.Color = isOrganization ? Color.Hex(0xE6E6E6) : game.MapView.ColorOfRelation(World.Scene_Country_Currenting_ID, which);
        metName.Text = isOrganization ? World.Org_Classes[which].Name : World.Country_Do_Return_Name(which);
        (metButton.Picture, metWords.Text) = isOrganization ? ("gi:laurels", Texts.Other_GoToOrganization_S) : (G_Ico_Relations, Texts.Other_StartNegotiations_S);
        // Talks that go on aren't begun anew: what has been put together would be gone.
        bool isAtTable = game.Panel<CountryPanel>().Shown is NegotiationsPage && which == World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting;
        // The button stays on for organizations. For countries it is off for
        // Scene_Country_Currenting_ID itself, and for the one already being talked to.
        metButton.Off = !isOrganization && (isAtTable || which == World.Scene_Country_Currenting_ID);
    }

    /// <summary>The one whose flag was pressed in the row that sends this.</summary>
    public int TakeFlag(bool isOrganization) => strips.Where((_, i) => i == 0 == isOrganization).Select(strip => strip.TakePressed()).FirstOrDefault(id => id >= 0, -1);
}

/// <summary>Small flags that can be pressed, as many as there are. Each tells whose it is.</summary>
public sealed class FlagStrip : Node
{
    readonly string sends;
    readonly bool isRound;
    readonly Strip strip = new();
    /// <summary>
    /// Only ever grows: buttons left over from a longer list are hidden and used again. The first
    /// ids.Length of them are the visible ones, and flags[i] stands for ids[i].
    /// </summary>
    readonly List<Choice> flags = [];
    int[] ids = [];

    public FlagStrip(string sends, bool isRound)
    {
        (this.sends, this.isRound) = (sends, isRound);
        Add(strip.Inside(0, 0, 0, 0));
        // One flag is made at once, so a button with this name exists even before Show has been
        // given anything.
        Grow(1);
    }

    /// <summary>
    /// Counts the ids and not the buttons, among which there may be hidden ones.
    /// </summary>
    public int Count => ids.Length;

    public static (int Id, string Name, string Flag, Color Ring) Of(GamePlayScr game, int country, int viewer) =>
        (country, game.World.Country_Do_Return_Name(country), GamePlayScr.FlagPicture(game.World.Ctrs_ID_Of_Flag[country]), game.MapView.ColorOfRelation(viewer, country));

    public void Show((int Id, string Name, string Flag, Color Ring)[] shown)
    {
        int[] before = ids;
        ids = [.. shown.Select(one => one.Id)];
        // The strip goes back to its start only when the list differs, so a refresh with the same
        // flags keeps the player's place. Order counts too: 3, 5 after 5, 3 is a new list.
        if (!ids.SequenceEqual(before)) strip.Scroll = 0;
        Grow(shown.Length);
        // Runs over the buttons, not the given entries, so that those beyond the end get hidden:
        // after 7 flags, a list of 3 hides 4.
        for (int i = 0; i < flags.Count; i++)
        {
            flags[i].Shown = i < shown.Length;
            // Hint gives the button back, so one assignment sets name, picture and ring. Tiles get
            // no ring, whatever colour the entry carries.
            if (i < shown.Length) (flags[i].Hint(shown[i].Name).Picture, flags[i].Ring) = (shown[i].Flag, isRound ? shown[i].Ring : null);
        }
    }

    void Grow(int count)
    {
        while (flags.Count < count)
        {
            var flag = new Choice(sends, look: isRound ? Look.Round : Look.Tile).Size(isRound ? 19 : 20, isRound ? 19 : 14);
            flags.Add(flag);
            strip.Add(flag);
        }
    }

    public int TakePressed()
    {
        // The place of the pressed button is turned into an id. Without a press, or for a button
        // beyond the present list, the answer is -1, which TakeFlag passes over.
        int pressed = Choices.TakePressed([.. flags]);
        return pressed >= 0 && pressed < ids.Length ? ids[pressed] : -1;
    }
}
