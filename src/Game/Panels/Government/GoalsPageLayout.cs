/*
 * Builds the two faces of the goals page and the map frame beside them. The face for choosing and
 * the face for a running goal lie on the same spot, so Refresh must show just one of them; the
 * same holds for the buttons that complete and cancel. Some parts get only a size here, and their
 * position or words follow when a goal is shown.
 */
using Engine;

namespace Game;

partial class GoalsPage
{
    /// <summary>
    /// The left column is 196 wide, and the bar leaves 10 free on either side, which makes 176.
    /// </summary>
    const float Left = 196, BarWidth = Left - 20;

    readonly Node GVM_M8_M1_GOB = new(), GVM_M8_M2_GOB = new(), mapFrame = new();

    readonly Image GVM_M8_Country_Flag_IMG = new() { Framed = true }, GVM_M8_Icon_Ico = new();
    readonly Label GVM_M8_Country_Ttile_TXT = new(TextStyle.Row) { Wraps = true, Color = Color.Hex(0xD8AC58) }, GVM_M8_Country_Name_TXT = new(TextStyle.Name) { Wraps = true };
    readonly Label GVM_M8_Tasks_Description_TXT = new() { Wraps = true };

    /// <summary>How much is missing, with the colour that it has on the map.</summary>
    readonly Label missing = new();
    /// <summary>
    /// Stands for the regions still missing; ShowGoal gives it the colour and hides it when there
    /// are none.
    /// </summary>
    readonly Image missingColor = new();
    readonly Bar GVM_M8_Tasks_Slider_IMG = new();

    /// <summary>Where on the bar it is enough.</summary>
    readonly Image enough = new() { Color = Color.White };
    /// <summary>
    /// Both send the same name, and EndGoal tells them apart by the state of the goal.
    /// </summary>
    readonly Button complete = new("gvm m8 button edit goal", G_Ico_Accept, Look.Main), cancel = new("gvm m8 button edit goal", G_Ico_Ban);
    readonly Label completeWords = new(), cancelWords = new();

    public override void Layout()
    {
        var kinds = new Column(gap: 3.6f);
        // GoalSigns.Icons has a sixth entry, for a kind that the player is not offered, so the
        // loop stops at five.
        for (int kind = 0; kind < 5; kind++)
            kinds.Add(new Button($"gvm m8 button add goal {kind}", GoalSigns.Icons[kind]) { Left = true, IconColor = Color.Hex(0xD8AC58) }
                .Says(Texts.CRN_P_GVM_M8_AddGoal_Buttons_BTs[kind]).Size(0, 33));
        Main.Holds(
            Texts[GoalWord.Goal].Size(Left, 12).Inside(left: 0, top: 2),
            GVM_M8_M1_GOB.Size(Left).Inside(left: 0, top: 17, bottom: 5).Holds(
                new Node().On(Surface.Well).Size(0, 38).Inside(left: 0, right: 0, top: 0).Holds(
                    new Image("gi:flag-objective") { Color = Color.Hex(0xC6CBD2) }.Size(17, 17).Inside(left: 10), Texts[GoalWord.None].As(TextStyle.Row).Inside(left: 34, right: 6)),
                Texts[GoalWord.Choose].Size(0, 12).Inside(left: 0, right: 0, top: 43),
                kinds.Inside(left: 0, right: 0, top: 58)),
            GVM_M8_M2_GOB.Size(Left).Inside(left: 0, top: 17, bottom: 5).Holds(
                new Node().On(Surface.Well).Size(0, 66).Inside(left: 0, right: 0, top: 0).Holds(
                    GVM_M8_Country_Flag_IMG.Size(63, 42).Inside(left: 8), GVM_M8_Icon_Ico.Size(40, 40).Inside(left: 19),
                    new Column { InTheMiddle = true }.Inside(left: 77, right: 4, top: 2, bottom: 2).Holds(GVM_M8_Country_Ttile_TXT, GVM_M8_Country_Name_TXT)),
                Texts[GoalWord.Tasks].Size(0, 12).Inside(left: 0, right: 0, top: 71),
                new Node().On(Surface.Well).Inside(left: 0, right: 0, top: 86, bottom: 34).Holds(
                    GVM_M8_Tasks_Description_TXT.Inside(left: 10, right: 6, top: 8, bottom: 36),
                    missingColor.Size(9, 9).Inside(left: 10, bottom: 25), missing.Size(0, 12),
                    GVM_M8_Tasks_Slider_IMG.Size(BarWidth, 9).Inside(left: 10, bottom: 9), enough.Size(1.2f, 16)),
                complete.Says(completeWords).Size(0, 29).Inside(left: 0, right: 0, bottom: 0), cancel.Says(cancelWords).Size(0, 29).Inside(left: 0, right: 0, bottom: 0)),
            Texts[GoalWord.Map].Inside(left: Left + 12, right: 0, top: 2),
            mapFrame.On(Surface.Well).Inside(left: Left + 12, right: 0, top: 17, bottom: 5));
    }

    /// <summary>
    /// Places the mark at the given percent of the bar. It also writes the words of both buttons,
    /// whose labels are still empty after Layout, so it must run whenever a goal is shown.
    /// </summary>
    void ShowEnough(int percent)
    {
        (completeWords.Text, cancelWords.Text) = (Texts[EndOfGoalWord.Complete], Texts[EndOfGoalWord.Cancel]);
        // At 100 the mark would only stand at the end of the bar, so it is left out.
        enough.Shown = percent < 100;
        // The 10 is the left margin of the bar: 80 percent gives 10 + 140.8 = 150.8. The mark is
        // 16 high and the bar 9, so 5.5 from the bottom puts their middles at the same height.
        enough.Inside(left: 10 + BarWidth * percent / 100, bottom: 5.5f);
    }
}
