/*
 * Builds the question window once and fills it anew for each question. Layout creates the tree and
 * at once runs ShowQuestion with an empty question, which gives the nodes their places.
 * ShowQuestion sets title, picture and text, lets ShowAnswers set the buttons and the height, and
 * calls Shows last, when all of that stands.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class QuestionDialog
{
    public override Node Main => EVE_P_Main;
    internal readonly Layer EVE_P_Main = new() { Shown = false };
    internal readonly Image EVE_P_Title_Ico = new();
    internal readonly Label EVE_P_Title_Text = new();
    internal readonly Window Window = new(header: smallHeader);

    /// <summary>Words alone; a scene may have other pages.</summary>
    internal readonly Column EVE_P_M_TextedEve_Main = new(gap: 10) { InTheMiddle = true };
    readonly Image EVE_P_M4_IconedEve_ICO = new();
    readonly Label EVE_P_SubTitle_Text = new(TextStyle.Big, Align.Center), EVE_P_M_TextedEve_Txt_1 = new(TextStyle.Large, Align.Block) { Wraps = true };

    /// <summary>
    /// Three is the most that a question can offer: a fourth answer would add height but find no
    /// button.
    /// </summary>
    readonly Button[] EVE_P_Buttons_GOBs = [new("eve button a"), new("eve button b"), new("eve button c")];
    readonly Label[] EVE_P_Buttons_TXTs = Many(3, _ => new Label());

    const float smallHeader = 20.5f;
    const int answerStep = 32;

    /// <summary>Where a page of the dialog stands, below a header of this height.</summary>
    internal static T OnPage<T>(T page, float header) where T : Node => page.Size(0, 295 - header).Inside(left: 12, right: 12, top: header);

    public override void Layout()
    {
        EVE_P_Main.Holds(
            Window.Holds(
                EVE_P_Title_Ico,
                EVE_P_Title_Text,
                OnPage(EVE_P_M_TextedEve_Main.On(Surface.Compass), smallHeader).Holds(
                    EVE_P_M4_IconedEve_ICO,
                    EVE_P_SubTitle_Text.On(Surface.Underline).Size(560, 32),
                    EVE_P_M_TextedEve_Txt_1.Size(460))));
        // The buttons must be in the window before the empty question below, whose three answers
        // give each of them a place.
        Window.Add(EVE_P_Buttons_GOBs.Say(EVE_P_Buttons_TXTs));
        // Gives everything its place.
        ShowQuestion(new Question("", "", Accept, Accept, Accept));
    }

    void ShowQuestion(Question shown)
    {
        // Without title words both icon and title come from the owner, even if the question
        // brought an icon.
        var (icon, title) = shown.Title.Words == "" ? Owner.TitleOfQuestions : shown.Title;
        Window.HeaderHeight = smallHeader;
        float width = WidthOf(icon, 13);
        EVE_P_Title_Ico.Size(width, 13).Inside(left: 12, top: 5.5f).Picture = icon;
        // The width tells a flag from an icon: at a height of 13 a flag is 19.5 wide and stays
        // white, an icon is 13 and takes the theme's colour.
        EVE_P_Title_Ico.Color = width > 13 ? Color.White : Scene.Theme.Bright;
        EVE_P_Title_Text.As(TextStyle.Header).Size(400, 14).Inside(left: 18 + width, top: 5).Text = title;
        EVE_P_M4_IconedEve_ICO.Size(WidthOf(shown.Picture, 44), 44).Picture = shown.Picture;
        EVE_P_M4_IconedEve_ICO.Shown = shown.Picture != "";
        EVE_P_SubTitle_Text.Text = shown.Heading;
        EVE_P_M_TextedEve_Txt_1.Text = shown.Text.Trim();
        ShowAnswers(shown);
        Shows(shown);
    }

    /// <summary>Flags are wider than icons.</summary>
    static float WidthOf(string picture, float height) => picture.StartsWith("flag", StringComparison.Ordinal) ? 1.5f * height : height;

    /// <summary>One below the other. The upper edge of the window stays, whatever their number.</summary>
    void ShowAnswers(Question shown)
    {
        int count = shown.Answers.Length;
        // The page ends 295 below the upper edge and the first button begins at 298, whatever the
        // count.
        float height = 307 + answerStep * count;
        // The place is that of the middle: one answer gives height 339 and middle 45, three give
        // 403 and 13, and both have their upper edge at 214.5.
        Window.Size(624, height).At(0, 214.5f - height / 2);
        for (int i = 0; i < EVE_P_Buttons_GOBs.Length; i++)
        {
            var button = EVE_P_Buttons_GOBs[i];
            button.Shown = i < count;
            if (i >= count) continue;
            var answer = shown.Answers[i];
            (button.Picture, EVE_P_Buttons_TXTs[i].Text, button.Off) = (answer.Icon, answer.Words, answer.IsOff);
            // An answer with a refusal text makes its button refuse. As for the keys, the usual
            // answer gets Enter even if it has the closing icon; another with that icon gets
            // Escape, but not if the question can wait.
            button.Refuses = answer.Refusal != "";
            (button.Look, button.Key) = i == shown.Usual ? (Look.Main, Key.Enter) : (Look.Plain, answer.Icon == G_Ico_Close && !shown.CanWait ? Key.Escape : Key.None);
            // The last answer stands lowest: with three, the distances from the bottom are 76, 44
            // and 12.
            button.Size(0, 29).Inside(left: 12, right: 12, bottom: 12 + answerStep * (count - 1 - i));
        }
    }
}
