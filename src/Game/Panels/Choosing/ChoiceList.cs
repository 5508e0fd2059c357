/*
 * Lets the player mark one or several offers and hands their numbers to an action. PickOne uses a
 * short list with a description, Pick a long one with a map. Both set highest and whatever else
 * they need, then call Show, which fills the rows and opens the window. A press goes through Mark
 * to ShowMarked, which renews the details, the map and the accept button. The marks live in the
 * rows themselves, matched to the offers by index.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Something that can be chosen: its number, icon and words.</summary>
public readonly record struct Offered(int Id, string Icon, string Words, string Description = "")
{
    /// <summary>Of the icon, where several look alike.</summary>
    public Color? Color { get; init; }
}

/// <summary>A choice of one among few, with what each means, or of some among many, with a map of what is marked.</summary>
public sealed class ChoiceList(GamePlayScr game) : GamePanel(game)
{
    readonly Layer main = new() { Shown = false };
    readonly Window window = new();
    readonly Label title = new();
    readonly Button accept = new("act m9 button accept", "ph:check-bold", Look.Main);

    // One among few.
    readonly Node ACT_P_M9_m1_GOB = new();
    /// <summary>
    /// Room for six offers. Marked looks up a row for every offer, so a longer list would run past
    /// the end.
    /// </summary>
    readonly Choice[] few = Many(6, _ => new Choice("act m9 button governance or ideology", look: Look.Row) { End = RowEnd.Check }.Says(new Label()));
    readonly Image ACT_P_M9_Description_Ico = new() { Color = Color.Hex(0xF2CF8A) };
    readonly Label ACT_P_M9_Description_Title = new(TextStyle.Title), ACT_P_M9_Description_Info = new();

    // Some among many.
    readonly Node ACT_P_M9_m2_GOB = new(), mapFrame = new();
    readonly ScrollList list = new(gap: 1.7f);
    /// <summary>
    /// One row for each country of the scene, which is also the largest number of offers that Pick
    /// can take.
    /// </summary>
    readonly Choice[] many = Many(World.Scene_NumberOf_Countries, _ => new Choice("act m9 button governance or ideology", look: Look.Tick).Size(0, 25.5f).Says(new Label()));
    readonly Image ACT_P_M9_m2_Country_Flag_Ico = new();
    readonly Label ACT_P_M9_m2_Country_Name_Txt = new(TextStyle.Name);

    /// <summary>
    /// Either few or many, whichever Show was given last. Offer i belongs to row i.
    /// </summary>
    Choice[] rows = [];
    Offered[] offers = [];
    int highest = 1;
    string chosenWords = "";
    Action<int[]> take = _ => { };
    Func<int[], Func<int, RegionLook>> map = _ => _ => default;
    Func<int[], IEnumerable<int>> landOf = _ => [];

    public override Node Main => main;

    public override void Layout() => main.Holds(window.Says(title).Size(624, 402).At(0, 0).Holds(
        ACT_P_M9_m2_GOB.Inside(0, 0, 0, 0).Holds(
            list.Holds(many).Inside(left: 10, top: 30, bottom: 51).Size(216),
            new Node().On(Surface.Well).Size(0, 34).Inside(left: 237, right: 11, top: 30).Holds(ACT_P_M9_m2_Country_Flag_Ico, ACT_P_M9_m2_Country_Name_Txt.Inside(left: 37, right: 8)),
            mapFrame.On(Surface.Well).Inside(left: 237, right: 11, top: 70, bottom: 52)),
        ACT_P_M9_m1_GOB.Inside(0, 0, 0, 0).Holds(
            new Column(gap: 1.5f) { few }.Size(190, 134).Inside(left: 11, top: 30),
            new Node().On(Surface.Well).Size(0, 134).Inside(left: 213, right: 11, top: 30).Holds(
                new Node().On(Surface.Dial).Size(46, 46).Inside(left: 12, top: 11).Holds(ACT_P_M9_Description_Ico.Size(26, 26)),
                ACT_P_M9_Description_Title.Size(0, 20).Inside(left: 70, right: 6, top: 24), ACT_P_M9_Description_Info.Wrapped().Inside(left: 13, right: 8, top: 68, bottom: 2))),
        Decide(accept, "act m9 button cancel", Texts.ACT_P_M9_Buttons_Major_BTs).Size(0, 29).Inside(left: 11, right: 11, bottom: 12)));

    /// <summary>
    /// The numbers 0 to 4 serve as index for icons, names and descriptions alike, and the action
    /// gets the same number back.
    /// </summary>
    public void PickIdeology(int now, Action<int> take) => PickOne(Texts.Other_ChangeIdeologyToThis_S, "gi:vote",
        [.. Enumerable.Range(0, 5).Select(i => new Offered(i, G_Ideologies[i], Texts.Ideologies_All_ism_Ss[i], Texts.Ideologies_All_Descriptions_Ss[i]))], now, take);

    public void PickGovernance(int now, Action<int> take) => PickOne(Texts.Other_ChangeGovernanceToThis_S, "gi:greek-temple",
        [.. Enumerable.Range(0, 5).Select(i => new Offered(i, G_Governances[i], Texts.Governances_All_Ss[i], Texts.Governances_All_Descriptions_Ss[i]))], now, take);

    /// <param name="now">Is marked; if that isn't offered, the first.</param>
    public void PickOne(string heading, string icon, Offered[] offers, int now, Action<int> take)
    {
        // Set before Show, which reads it while it brings the details up to date.
        highest = 1;
        // If 7 is marked now but only 2, 4 and 5 are offered, 2 is marked instead. The first id is
        // there on accepting, because the button is off while nothing is marked.
        Show(few, heading, icon, offers, [offers.Any(offer => offer.Id == now) ? now : offers.FirstOrDefault().Id], ids => take(ids[0]));
    }

    /// <param name="highest">How many can be marked.</param>
    /// <param name="map">How the map is coloured for those that are marked.</param>
    /// <param name="landOf">The regions that should be seen then, beside the own capital.</param>
    /// <param name="chosenWords">What several are called together.</param>
    public void Pick(string heading, string icon, Offered[] offers, int[] chosen, int highest, Action<int[]> take,
        Func<int[], Func<int, RegionLook>> map, Func<int[], IEnumerable<int>> landOf, string chosenWords = "")
    {
        (this.highest, this.chosenWords, this.map, this.landOf) = (highest, chosenWords, map, landOf);
        // Comes after the fields above, since Show already colours the map with them.
        Show(many, heading, icon, offers, chosen, take);
    }

    void Show(Choice[] rows, string heading, string icon, Offered[] offers, int[] chosen, Action<int[]> take)
    {
        (title.Text, window.Icon, this.rows, this.offers, this.take) = (heading, icon, rows, offers, take);
        // Compares the arrays themselves, not their contents: which one was passed decides the
        // layout.
        bool isShort = rows == few;
        (ACT_P_M9_m1_GOB.Shown, ACT_P_M9_m2_GOB.Shown) = (isShort, !isShort);
        window.Size(isShort ? 450 : 624, isShort ? 223 : 402);
        accept.Size(isShort ? 257 : 359, 29);
        for (int i = 0; i < rows.Length; i++)
        {
            // One row stays even without offers, to carry the words that there is nothing to
            // select. It is off and unmarked, so nothing can be accepted.
            rows[i].Shown = i < Math.Max(1, offers.Length);
            rows[i].Chosen = i < offers.Length && chosen.Contains(offers[i].Id);
            rows[i].Off = offers.Length == 0;
            // Rows beyond the offers keep old words and pictures, which doesn't matter as they are
            // hidden.
            if (i < offers.Length) (rows[i].Picture, rows[i].IconColor, rows[i].Words!.Text) = (offers[i].Icon, offers[i].Color, offers[i].Words);
        }
        if (offers.Length == 0) (rows[0].Picture, rows[0].Words!.Text) = ("", Texts.Other_No_Selection);
        list.Scroll = 0;
        Open();
        ShowMarked();
    }

    /// <summary>
    /// In the order of the offers, not of the presses. A new array is built at each call.
    /// </summary>
    Offered[] Marked => [.. offers.Where((_, i) => rows[i].Chosen)];

    void ShowMarked()
    {
        var marked = Marked;
        accept.Off = marked.Length == 0;
        // Without a mark this is an empty record whose strings are null, hence the fallbacks
        // below. With several marks it is the one lowest in the list.
        var last = marked.LastOrDefault();
        (ACT_P_M9_Description_Ico.Picture, ACT_P_M9_Description_Title.Text, ACT_P_M9_Description_Info.Text) = (last.Icon ?? "", last.Words ?? "", last.Description ?? "");
        // The short list has no map, and PickOne leaves map and landOf as they were, so they must
        // not be used there.
        if (rows == few) return;

        (ACT_P_M9_m2_Country_Flag_Ico.Picture, ACT_P_M9_m2_Country_Name_Txt.Text) = highest == 1
            ? (last.Icon ?? "", last.Words ?? "") : (window.Icon, $"{chosenWords}: {marked.Length} / {highest}");
        // Nothing may be there to choose.
        ACT_P_M9_m2_Country_Flag_Ico.Shown = ACT_P_M9_m2_Country_Flag_Ico.Picture != "";
        // Flags get a wide 24 by 16, other icons a square 17 by 17.
        bool isFlag = ACT_P_M9_m2_Country_Flag_Ico.Picture.StartsWith("flag/", StringComparison.Ordinal);
        ACT_P_M9_m2_Country_Flag_Ico.Color = highest == 1 ? Color.White : Color.Hex(0xF2CF8A);
        ACT_P_M9_m2_Country_Flag_Ico.Size(isFlag ? 24 : 17, isFlag ? 16 : 17).Inside(left: isFlag ? 8 : 11);
        int[] ids = [.. marked.Select(offer => offer.Id)];
        Game.Panel<SmallMap>().ShowIn(mapFrame, map(ids));
        // The own capital is added to what should be seen, and numbers below 0, which are no
        // regions, are dropped.
        Game.Panel<SmallMap>().Overlook([.. landOf(ids).Append(World.HomeOf(Own)).Where(r => r >= 0)]);
    }

    [Button("act m9 button governance or ideology")]
    void Mark()
    {
        // Ends where no row was pressed or the row has no offer behind it, as when the list is
        // empty.
        if (TakePressed(rows) is not (>= 0 and var pressed) || pressed >= offers.Length) return;
        // With one allowed, a press moves the mark. With three allowed, a fourth row is refused
        // with a warning, while a marked row can be released at any time, even the last one.
        if (highest == 1) Choose(rows, pressed);
        else if (rows[pressed].Chosen || Marked.Length < highest) rows[pressed].Chosen ^= true;
        else Say($"{Texts[Warning.AtMost]} {highest}");
        ShowMarked();
    }

    [Button("act m9 button accept")]
    void AcceptMarked()
    {
        // Collected before closing, and the action runs last, so it may open this list again with
        // other offers.
        int[] ids = [.. Marked.Select(offer => offer.Id)];
        Close();
        take(ids);
    }

    [Button("act m9 button cancel")] void CancelMarked() => Close();
}
