/*
 * Puts the letter of an event into the window of the question dialog. Layout adds its nodes there
 * and hands ShowLetter to the dialog, which picks between the letter and the dialog's plain body
 * by the type of the question. The two LetterPart columns take what each side gives, and the
 * LetterNote lines take reason, threat and comment. The nodes are made beforehand and filled anew
 * for a letter, so whatever differs between letters has to be set again when one is shown.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class EventLetters
{
    /// <summary>
    /// Used for the top of the page in Layout and for the window's header in ShowLetter, so that
    /// page and header meet at the same height.
    /// </summary>
    const float letterHeader = 44;

    /// <summary>Both parts of an offer, side by side. One alone takes the whole width.</summary>
    readonly Node EVE_P_M_3_Main = new() { Shown = false };
    readonly LetterPart theirPart = new(), ourPart = new();
    readonly LetterNote EVE_P_M3_OffersReason = new("ph:info-fill", Col_Event_Blue), EVE_P_M3_OffersUltimatum = new("ph:warning-octagon-fill", Col_Event_Warning),
        EVE_P_M3_OffersComment = new("ph:chat-circle-text-fill", Color.Hex(0xA3ABB5));
    readonly Label letterSubtitle = new(TextStyle.Note) { Color = Color.Hex(0xA3ABB5) };

    public override void Layout()
    {
        var dialog = Game.Panel<QuestionDialog>();
        dialog.Shows = ShowLetter;
        dialog.Window.Add(QuestionDialog.OnPage(EVE_P_M_3_Main.On(Surface.Compass), letterHeader).Holds(new Column(gap: 1.5f)
        {
            new Row(gap: 12) { theirPart, ourPart },
            new Node().Size(0, 8),
            new Row(gap: 12) { EVE_P_M3_OffersReason, EVE_P_M3_OffersUltimatum },
            EVE_P_M3_OffersComment,
        }.Inside(left: 0, right: 0, top: 9)));
        dialog.Window.Add(letterSubtitle.Size(500).Inside(left: 67, top: 27));
    }

    void ShowLetter(Question shown)
    {
        var dialog = Game.Panel<QuestionDialog>();
        // Exactly one of the two bodies is seen, so both are switched before the return below, for
        // plain questions too.
        EVE_P_M_3_Main.Shown = letterSubtitle.Shown = shown is Letter;
        dialog.EVE_P_M_TextedEve_Main.Shown = shown is not Letter;
        if (shown is not Letter letter) return;
        dialog.Window.HeaderHeight = letterHeader;
        dialog.EVE_P_Title_Ico.Size(45, 30).Inside(left: 12, top: 8);
        dialog.EVE_P_Title_Ico.Color = Color.White;
        // The icon ends at 12 + 45 = 57, so title and subtitle start 10 further right, at 67. The
        // title ends at 8 + 18 = 26, just above the subtitle at 27.
        dialog.EVE_P_Title_Text.As(TextStyle.Title).Size(500, 18).Inside(left: 67, top: 8);
        letterSubtitle.Text = letter.Heading;
        // Few items are large, many stand closer together.
        float height = Math.Max(letter.Theirs.Rows.Length, letter.Ours.Rows.Length) switch { <= 3 => 35, <= 5 => 25.5f, _ => 21.5f };
        // Both parts get the height that suits the longer one, which keeps their rows level: with
        // 2 and 4 items both use 25.5, though 2 alone would get 35.
        theirPart.Show(letter.Theirs, letter.Mood, height);
        ourPart.Show(letter.Ours, letter.Mood, height);
        EVE_P_M3_OffersReason.Say(letter.Reason);
        EVE_P_M3_OffersUltimatum.Say(letter.Threat);
        EVE_P_M3_OffersComment.Say(letter.Comment);
    }
}

/// <summary>A heading and the items below it, in the colour of their mood; without any, a free place.</summary>
sealed class LetterPart : Column
{
    const int most = CountryEvent.MostItems;
    readonly Label title = new(TextStyle.Caption);
    /// <summary>
    /// These arrays run in parallel: index i in rows, moods, pictures and words belongs to the same
    /// line of the letter.
    /// </summary>
    readonly Node[] rows = Many(most, _ => new Node());
    readonly Image[] moods = Many(most, _ => new Image()), pictures = Many(most, _ => new Image());
    readonly Label[] words = Many(most, _ => new Label(TextStyle.Row));
    readonly Node free = new();

    public LetterPart() : base(gap: 1.5f)
    {
        Add(title.Size(0, 15));
        for (int i = 0; i < most; i++)
            Add(rows[i].Holds(moods[i].Size(2.2f).Inside(left: 1, top: 2, bottom: 2), pictures[i], words[i]));
        Add(free.On(Surface.Slot));
    }

    /// <summary>
    /// Fills the column without adding or removing nodes. An empty title hides the whole part; a
    /// title without rows leaves the free slot below it, as high as a row would be.
    /// </summary>
    public void Show((string Title, LetterRow[] Rows) part, Color mood, float height)
    {
        Shown = part.Title != "";
        title.Text = part.Title;
        title.Color = mood;
        free.Shown = part.Rows.Length == 0;
        free.Size(0, height);
        // Only the height of 35 passes 30 and gets the large icon. The words start 8 after it: 10
        // + 18.75 + 8 = 36.75, or 32 with the small one.
        float icon = height > 30 ? 18.75f : 14;
        // A dark base with three tenths of the mood added, so that the card takes a tint and stays
        // darker than the bar at its edge. A red of 1 gives .377.
        Color ground = new(.077f + .3f * mood.R, .096f + .3f * mood.G, .12f + .3f * mood.B);
        for (int i = 0; i < most; i++)
        {
            // Rows past the end are hidden and keep their old contents, which the next longer
            // letter overwrites.
            rows[i].Shown = i < part.Rows.Length;
            if (i >= part.Rows.Length) continue;
            rows[i].On(Surface.Card, ground).Size(0, height);
            pictures[i].Size(icon, icon).Inside(left: 10);
            words[i].Inside(left: 18 + icon, right: 6);
            moods[i].Color = mood;
            (pictures[i].Picture, words[i].Text) = part.Rows[i];
            pictures[i].Color = Color.Hex(0xFFF8EA);
        }
    }
}

/// <summary>Why, what if not, and what else there is to say.</summary>
sealed class LetterNote : Node
{
    readonly Label words = new();

    public LetterNote(string picture, Color color)
    {
        this.On(Surface.Note, color).Size(0, 25.5f);
        Add(new Image(picture) { Color = color }.Size(11, 11).Inside(left: 9));
        Add(words.Inside(left: 27, right: 6));
    }

    /// <summary>
    /// An empty text hides the note. Nothing to say has to be passed as "", since null would count
    /// as a text.
    /// </summary>
    public void Say(string text) => (Shown, words.Text) = (text != "", text);
}
