/*
 * Shows a window with seven rule switches and four ages, and a hint beside its button on the main
 * screen. World holds the true state: a press changes World, and Mark then copies the result back
 * to the buttons. Rules switch at once, while a new age is first confirmed in a question. Opening
 * marks everything afresh and puts the hint away for good.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Rules that the player bends, and the age of the game. Each change counts at once and can be taken back.</summary>
public sealed class Arcade(GamePlayScr game) : GamePanel(game)
{
    /// <summary>
    /// The key under which the settings remember the first opening. Under another key the hint
    /// would return for players who have already seen the panel.
    /// </summary>
    const string hasBeenOpened = "Game_ArcadePanel_HasBeenOpened";

    internal readonly Layer ARC_P_Main = new() { Shown = false };
    /// <summary>
    /// The index is the number of the rule in RuleSwitch, so the texts have to keep that order too.
    /// </summary>
    readonly Choice[] ARC_P_Functions_OUTs = Many(7, _ => new Choice("arc button functions", look: Look.Tick));
    /// <summary>
    /// The index is the number of the age; texts and weapons need four entries in the same order.
    /// </summary>
    readonly Choice[] ARC_P_Age_OUTs = Many(4, _ => new Choice("arc button age", look: Look.Row) { End = RowEnd.Check });

    /// <summary>Points to the button of this panel until it has been pressed once.</summary>
    readonly Node MUI_P_Button_ArcadeMode_HNT = new();
    readonly Label wordsOfHint = new(TextStyle.Strong);

    public override Node Main => ARC_P_Main;

    public override void Layout()
    {
        for (int age = 0; age < ARC_P_Age_OUTs.Length; age++)
            ARC_P_Age_OUTs[age].Says(Texts.ARC_P_Buttons_Age_BTs[age].As(TextStyle.Title)).Size(0, 44.6f).Holds(new Image(weapons[age]) { Color = Color.Hex(0xD8AC58) }.Size(30, 30).Inside(left: 15));
        ARC_P_Main.Holds(new Window("ph:magic-wand-fill")
        {
            new Row(gap: 12)
            {
                new Column(gap: 1.5f) { Texts[ArcadeWord.Functions].Size(0, 15), ARC_P_Functions_OUTs.Say(Texts.ARC_P_Buttons_Functions_BTs) }.Size(400),
                new Column(gap: 3) { Texts[ArcadeWord.Age].Size(0, 13.5f), ARC_P_Age_OUTs },
            }.Size(0, 205).Inside(left: 12, right: 12, top: 26),
            new Button("arc open/close", "ph:check-bold", Look.Main) { Key = Key.Enter }.Says(Texts.ARC_P_Buttons_BTs.Accept).Size(0, 29).Inside(left: 12, right: 12, bottom: 12),
        }.Says(Texts.ARC_P_Title_T).Size(624, 284).At(0, 0));
        Game.MainScreen.MUI_P_MainPanel_Buttons.Add(MUI_P_Button_ArcadeMode_HNT.On(Surface.Plate).Size(128, 20).At(289, 184, Edge.Right | Edge.Top).Holds(
            new Image("ph:caret-up-fill") { Color = Color.Hex(0xD8AC58) }.Size(13, 13).At(57, 11),
            new Image("ph:magic-wand-fill") { Color = Color.Hex(0xF2CF8A) }.Size(11, 11).Inside(left: 6), wordsOfHint.Inside(left: 22, right: 5)));
        // Opening stores 2, so a later layout finds the hint no longer needed. The tutorial
        // doesn't show it in any case.
        MUI_P_Button_ArcadeMode_HNT.Shown = Stage.Settings.Number(hasBeenOpened) < 2 && !World.Game_Is_Tutorial;
        LanguageChanged();
    }

    /// <summary>What an army of each age carries.</summary>
    static readonly string[] weapons = ["gi:fn-fal", "gi:thompson-m1", "gi:great-war-tank", "gi:cannon"];

    /// <summary>
    /// The label holds a plain string taken from the texts, so it has to be set again when the
    /// language changes. Layout calls this for the first filling.
    /// </summary>
    public override void LanguageChanged() => wordsOfHint.Text = Texts.ARC_P_Title_T.Text;

    [Button("arc open/close")]
    void OpenClose()
    {
        if (IsOpen) Close();
        else Open();
    }

    /// <summary>
    /// Marks are renewed here because rules and age may have changed while the panel was closed.
    /// </summary>
    public override void Opening()
    {
        Stage.Settings.Set(hasBeenOpened, 2);
        MUI_P_Button_ArcadeMode_HNT.Shown = false;
        Mark();
    }

    void Mark()
    {
        // Watching is the exception among the switches: its tick comes from the game mode and not
        // from the array of marks.
        for (int i = 0; i < ARC_P_Functions_OUTs.Length; i++)
            ARC_P_Functions_OUTs[i].Chosen = i == RuleSwitch.Watching ? World.Scene_GameMode_ID == GameMode.Watching : World.ARC_P_Functions_Marks_Bools[i];
        Choices.Choose(ARC_P_Age_OUTs, World.ARC_P_ID_Of_Age);
    }

    [Button("arc button functions")]
    void PressFunction()
    {
        int which = Choices.TakePressed(ARC_P_Functions_OUTs);
        if (which < 0) return;
        // Chosen still shows the state before the press, so its opposite is what the player wants.
        // Mark afterwards shows what World has made of it.
        bool on = !ARC_P_Functions_OUTs[which].Chosen;
        World.Bend(which, on);
        // The main screen depends on the game mode, which this one switch changes.
        if (which == RuleSwitch.Watching) Game.MainScreen.GameMode_Changed();
        Mark();
    }

    [Button("arc button age")]
    void PressAge(ButtonRun run)
    {
        run.HasSounded = true;
        int age = Choices.TakePressed(ARC_P_Age_OUTs);
        // Pressing the age that already holds asks nothing.
        if (age < 0 || age == World.ARC_P_ID_Of_Age) return;
        // Until the answer is yes neither World nor the marks change, so a refusal leaves nothing
        // to undo.
        Ask(new Question(Texts[Heading.ChangeOfAge], $"{Texts[Phrase.ChangeOfAge]}\n\n{Texts.Other_Age_ReplacedOrRemoved_S}", Yes(() =>
        {
            World.ChooseAge(age);
            Mark();
        }), No));
    }
}
