/*
 * Tells the player how the game has ended, for which country, and how he can go on. TurnPanel
 * calls Tell, which chooses title, colour and buttons by the kind of ending, fills the widgets
 * that Layout has placed and opens the panel. Leave does nothing, so the player goes on by a
 * button: to his turn through TurnNotice, to watching, or to the menu.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Tells how the game has ended, and leads on.</summary>
public sealed class EndNotice(GamePlayScr game) : GamePanel(game)
{
    readonly Layer main = new() { Shown = false };
    readonly Label ACT_P_M6_SubTitle_TXT = new(TextStyle.Main, Align.Center) { Color = Color.White }, ACT_P_M6_Note_Txt = new(TextStyle.Body, Align.Center),
        ACT_P_M6_Country_Name = new(TextStyle.Big, Align.Center);
    readonly Image ACT_P_M6_SubTitle_CLR = new(), ACT_P_M6_Country_Flag = new() { Round = true, Color = Color.Hex(0xF2CF8A) }, ACT_P_M6_Wreath = new("gi:laurels") { Color = Color.Hex(0xD8AC58) };
    readonly Label[] ACT_P_M6_Buttons_TXTs = Many(3, _ => new Label());
    /// <summary>
    /// The place in this array is the number of the answer: Tell gives button i the text i and
    /// shows it when answers contains i, so buttons, labels and texts must keep one order.
    /// </summary>
    readonly Button[] ACT_P_M6_Buttons_GOBs =
        [new("act m6 button a", G_Ico_Play, Look.Main), new("act m6 button b", G_Ico_Spectator), new("act m6 button c", G_Ico_Menu)];

    public override Node Main => main;

    public override void Layout()
    {
        main.Holds(new Window("ph:star-fill", gap: 4)
        {
            ACT_P_M6_SubTitle_CLR.Size(0, 30).Inside(left: 1, right: 1, top: 21),
            ACT_P_M6_SubTitle_TXT.Size(0, 12),
            new Node().Size(0, 10),
            new Node().Size(0, 92).Holds(ACT_P_M6_Wreath.Size(92, 92).At(0, 0), ACT_P_M6_Country_Flag.Size(54, 54).At(0, 2)),
            ACT_P_M6_Country_Name.Size(0, 28),
            ACT_P_M6_Note_Txt.Wrapped().Size(330, 73),
            new Column(gap: 3.5f) { ACT_P_M6_Buttons_GOBs.Say(ACT_P_M6_Buttons_TXTs) }.Inside(left: 12, right: 12, bottom: 12),
        }.Says(Texts.ACT_P_M6_Title_T).Size(440, 372).At(0, 0));
        foreach (var button in ACT_P_M6_Buttons_GOBs) button.Size(0, 28.5f);
    }

    /// <param name="country">Who has won, or whose turn it was.</param>
    public void Tell(GameEnd end, int country)
    {
        // TurnPanel reports a victory whoever has won. If country 3 is the winner while country 1
        // has the turn, it becomes a defeat here: no wreath, but still the flag and name of
        // country 3.
        if (end == GameEnd.Victory && country != World.Scene_Country_Currenting_ID) end = GameEnd.Defeat;
        // Who looks on lets the computer play for everybody: not while another player leads a country.
        int[] goOn = Enumerable.Range(0, World.Scene_NumberOf_Countries).Any(c => c != Own && World.Ctrs_isPlayer[c] && World.Ctrs_isAlive[c]) ? [0, 2] : [0, 1, 2];
        // The numbers are places among the buttons. Without countries only the menu is left,
        // without players watching as well; victory and defeat take goOn.
        var (color, answers) = end switch
        {
            GameEnd.NoCountries => (Col_Event_Negative, new[] { 2 }),
            GameEnd.NoPlayers => (Col_Event_Negative, [1, 2]),
            GameEnd.Victory => (Col_Event_Positive, goOn),
            _ => (Col_Event_Blue, goOn),
        };
        var (title, note) = Texts[end];
        // Who only leads no country any more hasn't lost its land.
        if (end == GameEnd.NoPlayers && World.Ctrs_isAlive[country]) note = note[(note.IndexOf("\n\n", StringComparison.Ordinal) + 2)..];
        (ACT_P_M6_SubTitle_TXT.Text, ACT_P_M6_Note_Txt.Text) = (title, note);
        // Deep enough for white words.
        ACT_P_M6_SubTitle_CLR.Color = new Color(color.R * .5f, color.G * .62f, color.B * .75f);
        ACT_P_M6_Country_Flag.Picture = GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[country]);
        ACT_P_M6_Country_Name.Text = World.Country_Do_Return_Name(country);
        ACT_P_M6_Wreath.Shown = end == GameEnd.Victory;
        for (int i = 0; i < 3; i++)
        {
            ACT_P_M6_Buttons_TXTs[i].Text = Texts.ACT_P_M6_Buttons_Ss[i];
            ACT_P_M6_Buttons_GOBs[i].Shown = answers.Contains(i);
        }
        Open();
        WakeLater(ACT_P_M6_Buttons_GOBs, seconds: 1.25f);
    }

    /// <summary>It wants an answer.</summary>
    public override void Leave() { }

    /// <summary>Only now does his turn begin.</summary>
    [Button("act m6 button a")]
    void GoOnPlaying()
    {
        // When somebody has won, TurnPanel opens this notice in place of the greeting, so the
        // greeting is made up for here.
        Close();
        Game.Panel<TurnNotice>().Greet(isLoaded: false);
    }

    /// <summary>He looks at the map then, not at the page on which he gave up his country.</summary>
    [Button("act m6 button b")]
    void GoOnWatching()
    {
        // The mode changes before the main screen is told of it.
        World.Watch(true);
        Game.MainScreen.GameMode_Changed();
        Game.Windows.CloseAll();
    }

    [Button("act m6 button c")]
    void EndWithMenu()
    {
        // The menu comes at once only if Autosave returns true; otherwise AskForMenu takes over.
        if (Game.Autosave()) Game.Pause.GoToMenu();
        else Game.Pause.AskForMenu();
    }

    public override void Closed() => Game.EventsBar.RefreshEventsBar(World.Scene_Country_Currenting_ID);
}
