/*
 * Builds the two windows of the action menu, one for a new turn and one for the end of the game,
 * and nests them in a single layer. The layer and both windows start hidden. ActionOpenClose turns
 * the layer on or off and hides both windows before it opens the one that fits ACT_P_Issue_Type.
 * Layout fixes places and sizes; names, notes and flags start empty.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class ActionMenu
{
    internal readonly Layer ACT_P_Main = new() { Shown = false };
    /// <summary>
    /// A window added to the layer belongs in this list too: ActionOpenClose hides what stands
    /// here, and one left out would stay visible beside the next notice.
    /// </summary>
    Node[] ACT_P_M_ALL_Main => [ACT_P_M3_Main, ACT_P_M6_Main];

    // The turn notice.
    readonly Window ACT_P_M3_Main = new("ph:hourglass-medium-fill", gap: 5) { Shown = false };
    readonly Label ACT_P_M3_Title_TXT = new(), ACT_P_M3_Note_Txt = new(TextStyle.Note, Align.Center), ACT_P_M3_Country_Name = new(TextStyle.Title, Align.Center);
    readonly Image ACT_P_M3_Country_Flag = new() { Framed = true };

    // The end of the game.
    internal readonly Window ACT_P_M6_Main = new("ph:star-fill", gap: 4) { Shown = false };
    readonly Label ACT_P_M6_SubTitle_TXT = new(TextStyle.Large, Align.Center), ACT_P_M6_Note_Txt = new(TextStyle.Body, Align.Center),
        ACT_P_M6_Country_Name = new(TextStyle.Title, Align.Center);
    readonly Image ACT_P_M6_SubTitle_CLR = new(), ACT_P_M6_Country_Flag = new() { Round = true, Color = Color.Hex(0xF2CF8A) }, ACT_P_M6_Wreath = new("gi:laurels") { Color = Color.Hex(0xD8AC58) };
    readonly Label[] ACT_P_M6_Buttons_TXTs = Many(3, _ => new Label());
    readonly Button[] ACT_P_M6_Buttons_GOBs =
        [new("act m6 button a", G_Ico_Play, Look.Main), new("act m6 button b", G_Ico_Spectator), new("act m6 button c", G_Ico_Menu)];

    /// <summary>
    /// The button of the turn notice runs "act open/close" as well; the layer is shown by then, so
    /// the command closes it.
    /// </summary>
    public override void Layout()
    {
        ACT_P_Main.Holds(
            ACT_P_M3_Main.Says(ACT_P_M3_Title_TXT).Size(300, 262).At(0, 0).Holds(
                Texts.ACT_P_M3_SubTitle_T.As(TextStyle.Big, Align.Center).Size(0, 30),
                new Node().Size(0, 86).Holds(ACT_P_M3_Country_Flag.Size(120, 80).At(0, 0)),
                ACT_P_M3_Country_Name.Size(0, 20),
                ACT_P_M3_Note_Txt.Size(0, 26),
                new Button("act open/close", G_Ico_Play, Look.Main) { Key = Key.Enter }.Says(Texts.ACT_P_M3_Buttons_BTs[0]).Size(0, 38)),
            ACT_P_M6_Main.Says(Texts.ACT_P_M6_Title_T).Size(440, 372).At(0, 0).Holds(
                ACT_P_M6_SubTitle_CLR.Size(0, 29).Inside(left: 1, right: 1, top: 21),
                ACT_P_M6_SubTitle_TXT.Size(0, 12),
                new Node().Size(0, 5),
                new Node().Size(0, 92).Holds(ACT_P_M6_Wreath.Size(92, 92).At(0, 0), ACT_P_M6_Country_Flag.Size(54, 54).At(0, 2)),
                ACT_P_M6_Country_Name.Size(0, 24),
                ACT_P_M6_Note_Txt.Wrapped().Size(0, 80),
                new Column(gap: 3.5f) { ACT_P_M6_Buttons_GOBs.Say(ACT_P_M6_Buttons_TXTs) }));
        // Three buttons of 28.5 and two gaps of 3.5 need a height of 92.5.
        foreach (var button in ACT_P_M6_Buttons_GOBs) button.Size(0, 28.5f);
    }
}
