/*
 * Lists recent news, narrowed by a filter, and shows the chosen item on a card with its two sides,
 * a sentence and the votes of the living countries. Filter and choice are held in two fields; the
 * press handlers change them and call Refresh, which rebuilds list and card from World. A row, its
 * labels and its images share one index, which is also that of the news in World.News_Classes.
 * IsListed guards every look into kinds, so news of a kind missing there stays out of both list
 * and card.
 */
using System.Text.RegularExpressions;
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>What has happened in the last turns, and what the world thinks of it. The player has a vote too.</summary>
public sealed partial class NewsPage(GamePlayScr game) : CountryPage(game)
{
    /// <summary>In the order of their buttons.</summary>
    enum Filter { All, Wars, Alliances, Organizations, Countries }

    /// <summary>
    /// Ties a kind of news to its words, the filter it falls under and its sign.
    /// </summary>
    readonly record struct Kind(NewsWord Words, Filter Filter, string Icon, Color Color);

    /// <summary>
    /// Static fields are set in the order they stand, so these have to stay above kinds and
    /// opinions, which read them.
    /// </summary>
    static readonly Color brass = Color.Hex(0xF2CF8A), soft = Color.Hex(0xC6CBD2), muted = Color.Hex(0xA3ABB5), ringOfOrganization = Color.Hex(0x272727);

    /// <summary>
    /// A new NewsKind appears on the page only once it has an entry here. Its filter decides under
    /// which button it is found, besides All.
    /// </summary>
    static readonly Dictionary<NewsKind, Kind> kinds = new()
    {
        [NewsKind.War] = new(NewsWord.War, Filter.Wars, "gi:crossed-swords", Col_Event_Negative),
        [NewsKind.Peace] = new(NewsWord.Peace, Filter.Wars, "gi:peace-dove", Col_Event_Positive),
        [NewsKind.Alliance] = new(NewsWord.Alliance, Filter.Alliances, "gi:shaking-hands", Col_Event_Positive),
        [NewsKind.EndAlliance] = new(NewsWord.EndOfAlliance, Filter.Alliances, "gi:shaking-hands", muted),
        [NewsKind.Rising] = new(NewsWord.Rebellion, Filter.Wars, "gi:fist", Col_Event_Negative),
        [NewsKind.Founding] = new(NewsWord.NewOrganization, Filter.Organizations, "gi:laurels", brass),
        [NewsKind.NewCourse] = new(NewsWord.NewCourse, Filter.Countries, "ph:caret-right-bold", soft),
        [NewsKind.Separation] = new(NewsWord.Separation, Filter.Countries, "ph:flag-banner-fold-fill", soft),
        [NewsKind.Liberation] = new(NewsWord.Liberation, Filter.Countries, "ph:flag-banner-fold-fill", Col_Event_Positive),
    };

    /// <summary>
    /// One icon for each Filter, in the same order, since the index of a button is cast to Filter.
    /// </summary>
    static readonly string[] filterIcons = ["ph:squares-four-fill", "gi:crossed-swords", "gi:shaking-hands", "gi:laurels", "gi:scroll-unfurled"];
    /// <summary>
    /// The order for, against, none is relied on below: the buttons, counts and strips of voters go
    /// by it, and the rows of the list use the first two.
    /// </summary>
    static readonly (string Sends, string Icon, Color Color)[] opinions =
        [("nwm vote up", "ph:thumbs-up-fill", Col_Event_Positive), ("nwm vote down", "ph:thumbs-down-fill", Col_Event_Negative), ("nwm vote none", "ph:minus-circle-fill", muted)];

    readonly Choice[] NWL_P_Filter_Buttons_OUTs = Many(filterIcons.Length, i => new Choice("nwl title button", filterIcons[i], Look.Stack));
    readonly Label[] filterNames = Many(filterIcons.Length, _ => new Label());
    readonly ScrollList list = new() { ShowsPlaces = true };
    /// <summary>
    /// There is a row for each place World has for news, made in advance; Refresh only shows or
    /// hides them.
    /// </summary>
    readonly Choice[] NWL_P_News_OUTs = Many(World.Scene_NumberOf_News, _ => new Choice("nwl news button", look: Look.Row).Size(0, 25.5f));
    readonly Label[] NWL_P_News_Text_TXTs = Many(World.Scene_NumberOf_News, _ => new Label()), NWL_P_News_Votes_Up_TXTs = Many(World.Scene_NumberOf_News, _ => new Label(TextStyle.Value, Align.Right)),
        NWL_P_News_Votes_Down_TXTs = Many(World.Scene_NumberOf_News, _ => new Label(TextStyle.Value, Align.Right));
    readonly Image[] NWL_P_News_Flag_A_ICOs = Many(World.Scene_NumberOf_News, _ => new Image { Round = true }), NWL_P_News_Ico_ICOs = Many(World.Scene_NumberOf_News, _ => new Image()),
        NWL_P_News_Flag_B_ICOs = Many(World.Scene_NumberOf_News, _ => new Image { Round = true });

    readonly Label listTitle = new(), title = new(), NWM_P_Event_Txt = new(TextStyle.Large, Align.Center);
    readonly Node note = new(), message = new();
    readonly Image NWM_P_flag_A_Flag = new() { Round = true }, NWM_P_Event_ICO = new(), NWM_P_flag_B_Flag = new() { Round = true };
    /// <summary>
    /// Laid over the two flags of the card, in the same place and size, to carry the names of the
    /// sides as hints.
    /// </summary>
    readonly Cover[] sides = Many(2, _ => new Cover { Color = default });
    readonly Label[] counts = Many(3, _ => new Label(TextStyle.Value, Align.Right));
    readonly Button[] votes = Many(3, i => new Button(opinions[i].Sends, opinions[i].Icon) { Left = true, IconColor = opinions[i].Color });
    readonly FlagStrip[] voters = Many(3, _ => new FlagStrip("nwm country", isRound: true));

    Filter NWL_P_Filter_Selected;
    int NWL_P_News_Selected = -1;

    public override int Tab => 1;

    /// <summary>Other news may stand in its place by now.</summary>
    public override void Opening() => NWL_P_News_Selected = -1;

    public override void Layout()
    {
        // The rows are filled in here with parts that stay; their texts, pictures and colours come
        // later from News_Do_SetInUI_List.
        for (int n = 0; n < NWL_P_News_OUTs.Length; n++)
            list.Holds(NWL_P_News_OUTs[n].Says(NWL_P_News_Text_TXTs[n]).Holds(
                NWL_P_News_Flag_A_ICOs[n].Size(19, 19).Inside(left: 5.4f), NWL_P_News_Ico_ICOs[n].Size(13.5f, 13.5f).Inside(left: 28), NWL_P_News_Flag_B_ICOs[n].Size(19, 19).Inside(left: 45.4f),
                new Image(opinions[0].Icon) { Color = opinions[0].Color }.Size(10, 10).Inside(right: 72), NWL_P_News_Votes_Up_TXTs[n].Size(20, 14).Inside(right: 50),
                new Image(opinions[1].Icon) { Color = opinions[1].Color }.Size(10, 10).Inside(right: 30), NWL_P_News_Votes_Down_TXTs[n].Size(20, 14).Inside(right: 8)));
        var votesAndVoters = new Column(gap: 2);
        for (int i = 0; i < 3; i++)
            votesAndVoters.Holds(
                votes[i].Says(Texts.CRN_P_NWM_Buttons_BTs[i]).Size(0, 29).Holds(counts[i].Size(40, 14).Inside(right: 10)),
                voters[i].On(Surface.Well).Size(0, 23), new Node().Size(0, 12));
        // The note and the message take up the same space in the right window, and Refresh shows
        // one of them.
        Main.Holds(
            new Window().Says(listTitle).Inside(left: 0, right: Card + Gap, top: 0, bottom: 0).Holds(
                new Row(gap: 2, byWords: true) { NWL_P_Filter_Buttons_OUTs.Say(filterNames) }.Size(0, 36).Inside(left: 12, right: 12, top: 28),
                list.Inside(left: 12, right: 12, top: 70, bottom: 12)),
            new Window().Says(title).Size(Card).Inside(right: 0, top: 0, bottom: 0).Holds(
                note.Inside(0, 0, 20, 0).Holds(
                    Texts.CRN_P_NWM_Note_Title_T.As(TextStyle.Title, Align.Center).Size(0, 20).Inside(left: 12, right: 12, top: 14),
                    Texts.CRN_P_NWM_Note_Description_T.Wrapped().Inside(left: 14, right: 12, top: 44, bottom: 12)),
                message.Inside(0, 0, 20, 0).Holds(
                    NWM_P_flag_A_Flag.Size(50, 50).Inside(left: 38, top: 12), NWM_P_Event_ICO.Size(32, 32).Inside(top: 21), NWM_P_flag_B_Flag.Size(50, 50).Inside(right: 38, top: 12),
                    sides[0].Size(50, 50).Inside(left: 38, top: 12), sides[1].Size(50, 50).Inside(right: 38, top: 12),
                    NWM_P_Event_Txt.Wrapped(inTheMiddle: true).Size(0, 32).Inside(left: 12, right: 12, top: 62),
                    new Node().On(Surface.Underline, Color.White with { A = .6f }).Size(0, 1).Inside(left: 20, right: 20, top: 95),
                    votesAndVoters.Size(0, 208).Inside(left: 12, right: 12, top: 106))));
    }

    public override void Refresh()
    {
        listTitle.Text = Texts.Other_Global_News_S;
        for (int i = 0; i < filterNames.Length; i++) filterNames[i].Text = Texts.CRN_P_NWL_Titles_Ss[i];
        Choose(NWL_P_Filter_Buttons_OUTs, (int)NWL_P_Filter_Selected);
        for (int n = 0; n < NWL_P_News_OUTs.Length; n++)
        {
            NWL_P_News_OUTs[n].Shown = IsListed(n);
            // Rows that aren't listed are left as they are. Filling them could fail, as their kind
            // may have no entry in kinds.
            if (IsListed(n)) News_Do_SetInUI_List(n);
        }
        // The chosen news may have dropped out of the list since. It then counts as unread: no row
        // is marked and the note returns.
        bool isRead = NWL_P_News_Selected >= 0 && IsListed(NWL_P_News_Selected);
        Choose(NWL_P_News_OUTs, isRead ? NWL_P_News_Selected : -1);
        (note.Shown, message.Shown, title.Text) = (!isRead, isRead, isRead ? Texts.Other_SelectedNews_S : Texts.Other_Note_S);
        if (isRead) News_Do_SetInUI_NWM(NWL_P_News_Selected);
    }

    /// <summary>
    /// An unknown kind fails even under All. Otherwise All lets everything through and any other
    /// filter wants its own kinds.
    /// </summary>
    bool IsListed(int news) => kinds.TryGetValue(World.News_Classes[news].Kind, out var kind) && (NWL_P_Filter_Selected == Filter.All || NWL_P_Filter_Selected == kind.Filter);

    void News_Do_SetInUI_List(int news)
    {
        var kind = kinds[World.News_Classes[news].Kind];
        NWL_P_News_Text_TXTs[news].Text = Texts[kind.Words].Title;
        // The row has room for the short title alone, so the whole sentence goes into its hint.
        NWL_P_News_OUTs[news].Hint(Sentence(news));
        (NWL_P_News_Votes_Up_TXTs[news].Text, NWL_P_News_Votes_Down_TXTs[news].Text) = ($"{World.News_Classes[news].Votes_Up}", $"{World.News_Classes[news].Votes_Down}");
        ShowSides(news, NWL_P_News_Flag_A_ICOs[news], NWL_P_News_Ico_ICOs[news], NWL_P_News_Flag_B_ICOs[news]);
    }

    /// <summary>
    /// Used for the rows and for the card alike, so both show the same faces. The ring of an
    /// organization has a fixed colour; that of a living country shows its relation to the own one,
    /// and that of a dead country is neutral.
    /// </summary>
    void ShowSides(int news, Image a, Image sign, Image b)
    {
        var told = World.News_Classes[news];
        var kind = kinds[told.Kind];
        (sign.Picture, sign.Color) = (kind.Icon, kind.Color);
        (a.Picture, a.Color) = Face(told.A);
        (b.Picture, b.Color) = Face(told.B);
    }

    (string Flag, Color Ring) Face(NewsSide side) =>
        (GamePlayScr.FlagPicture(World.News_Do_Return_Flag_Of_CountryOrOrganizzation(side)),
            side.Kind == Actor.Organization ? ringOfOrganization : side.IsAlive ? Game.MapView.ColorOfRelation(Own, side.ID) : Col_DiplomacyStatus_Neutral);

    void News_Do_SetInUI_NWM(int news)
    {
        ShowSides(news, NWM_P_flag_A_Flag, NWM_P_Event_ICO, NWM_P_flag_B_Flag);
        NWM_P_Event_Txt.Text = Sentence(news);
        var told = World.News_Classes[news];
        // The hints go in the order of the sides, A first, which is how the covers lie over the
        // flags.
        sides.Hint([NameOf(told.A), NameOf(told.B)]);
        // Groups the living countries by opinion: For goes to 0, Against to 1, and whatever else
        // to 2, so a country that hasn't voted is counted there. A group without countries comes
        // back empty from the lookup, so all three can be read without a check.
        var byOpinion = Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(c => World.Ctrs_isAlive[c])
            .ToLookup(c => (Vote)told.Votes[c] switch { Vote.For => 0, Vote.Against => 1, _ => 2 });
        for (int i = 0; i < 3; i++)
        {
            // Only a living country has a vote; the voters can still be read without one.
            votes[i].Off = !World.Ctrs_isAlive[Own];
            // The strip has to be filled before its Count is read for the number beside the
            // button.
            voters[i].Show([.. byOpinion[i].Select(c => FlagStrip.Of(Game, c, Own))]);
            (counts[i].Text, counts[i].Color) = ($"{voters[i].Count}", opinions[i].Color);
        }
    }

    /// <summary>Both names in one go: a country may be called "Area 2".</summary>
    string Sentence(int news)
    {
        var told = World.News_Classes[news];
        // Each 1 in the wording becomes side A and each 2 side B, in one pass that doesn't look
        // into the names put in. "1 attacks 2" with "Area 2" and "Area 3" gives "Area 2 attacks
        // Area 3", with both names in bold. The wording can't use these two digits for anything
        // else.
        return SideInSentence().Replace(Texts[kinds[told.Kind].Words].Sentence, side => $"<b>{NameOf(side.Value == "1" ? told.A : told.B)}</b>");
    }

    string NameOf(NewsSide side) => World.News_Do_Return_Name_Of_CountryOrOrganizzation(side);

    [GeneratedRegex("[12]")]
    private static partial Regex SideInSentence();

    [Button("nwl title button")]
    void FilterPressed()
    {
        // The index of the pressed button is the number of the Filter; nothing happens if none was
        // pressed.
        if (TakePressed(NWL_P_Filter_Buttons_OUTs) is not (>= 0 and var filter)) return;
        (NWL_P_Filter_Selected, NWL_P_News_Selected, list.Scroll) = ((Filter)filter, -1, 0);
        Refresh();
    }

    /// <summary>A second press puts it away.</summary>
    [Button("nwl news button")]
    void NewsPressed()
    {
        if (TakePressed(NWL_P_News_OUTs) is not (>= 0 and var news)) return;
        // Pressing the open news sets -1, which brings the note back.
        NWL_P_News_Selected = news == NWL_P_News_Selected ? -1 : news;
        Refresh();
    }

    [Button("nwm vote up")] void VoteUp() => Give(Vote.For);
    [Button("nwm vote down")] void VoteDown() => Give(Vote.Against);
    [Button("nwm vote none")] void VoteNone() => Give(Vote.NotYet);

    /// <summary>
    /// Needs a chosen news. The vote buttons lie in the message, which is shown only while one is
    /// read. Refresh then draws the votes again from World.
    /// </summary>
    void Give(Vote vote)
    {
        World.VoteOnNews(Own, NWL_P_News_Selected, vote);
        Refresh();
    }

    [Button("nwm country")]
    void VoterPressed()
    {
        // Asks the strips in turn and stops at the first that had a press. The -1 stands in when
        // none had, and then nothing is opened.
        if (voters.Select(strip => strip.TakePressed()).FirstOrDefault(c => c >= 0, -1) is >= 0 and var country) Frame.GoTo(country);
    }
}
