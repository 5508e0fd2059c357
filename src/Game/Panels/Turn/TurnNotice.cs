using Engine;

namespace Game;

/// <summary>Greets the player when his turn begins.</summary>
public sealed class TurnNotice(GamePlayScr game) : GamePanel(game)
{
    readonly Layer main = new() { Shown = false };
    readonly Label ACT_P_M3_Title_TXT = new(), ACT_P_M3_Note_Txt = new(TextStyle.Row, Align.Center) { Color = Color.Hex(0xA3ABB5) }, ACT_P_M3_Country_Name = new(TextStyle.Title, Align.Center);
    readonly Image ACT_P_M3_Country_Flag = new() { Framed = true };
    readonly Button play = new("act open/close", G_Ico_Play, Look.Main) { Key = Key.Enter };

    /// <summary>No press beside it closes it, nor Escape.</summary>
    bool wantsItsButton;

    public override Node Main => main;

    public override void Layout()
    {
        main.Holds(new Window("ph:hourglass-medium-fill")
        {
            Texts.ACT_P_M3_SubTitle_T.As(TextStyle.Greeting, Align.Center).Size(0, 30).Inside(left: 12, right: 12, top: 30),
            new Image { Color = Color.Hex(0xD8AC58) }.Size(122.5f, 82.5f).Inside(top: 64.75f),
            ACT_P_M3_Country_Flag.Size(120, 80).Inside(top: 66),
            ACT_P_M3_Country_Name.Size(0, 20).Inside(left: 12, right: 12, top: 154),
            ACT_P_M3_Note_Txt.Inside(left: 12, right: 12, top: 178),
            play.Says(Texts.ACT_P_M3_Buttons_BTs.Only).Size(0, 38).Inside(left: 12, right: 12, bottom: 12),
        }.Says(ACT_P_M3_Title_TXT).Size(300, 262).At(0, 0));
        Texts.ACT_P_M3_SubTitle_T.Color = Color.Hex(0xFFF3D6);
    }

    /// <param name="isLoaded">Not the next turn, but a game that has just been loaded.</param>
    /// <param name="isAnother">At the same screen somebody else has played until now: his last press doesn't begin this turn too.</param>
    public void Greet(bool isLoaded, bool isAnother = false)
    {
        int country = World.Scene_Country_Currenting_ID;
        ACT_P_M3_Title_TXT.Text = Texts.Other_Turn_S + World.Scene_Turn_ID;
        ACT_P_M3_Note_Txt.Text = Texts[isLoaded ? TurnWord.Loaded : TurnWord.Next];
        ACT_P_M3_Country_Flag.Picture = GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[country]);
        ACT_P_M3_Country_Name.Text = World.Country_Do_Return_Name(country);
        wantsItsButton = isAnother;
        Open();
        if (isAnother) WakeLater([play], seconds: .5f);
        // Who has walked to "Turn complete" by Tab, and goes on pressing Enter, would end the next turn too.
        Scene.Focused = null;
        // What the others have left over goes while the player reads this. A new scene tidies anyway.
        if (!isLoaded) Stage.TidySoon();
    }

    [Button("act open/close")] void PlayOn() => Close();

    public override void Leave()
    {
        if (!wantsItsButton) Close();
    }

    public override void Closed()
    {
        Game.EventsBar.RefreshEventsBar(World.Scene_Country_Currenting_ID);
        Game.TurnPanel.TellOfLostArmies();
    }
}
