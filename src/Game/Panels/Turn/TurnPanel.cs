using Engine;

namespace Game;

// Shown while the other countries play.
public sealed partial class TurnPanel(GamePlayScr game) : GamePanel(game)
{
    /// <summary>Who has won, if the player whose turn begins is told so now.</summary>
    int? winner;

    /// <summary>How many armies each player had when he ended his turn; 0 when he hasn't yet, or knows already what has become of them.</summary>
    readonly int[] armiesBefore = new int[World.Scene_NumberOf_Countries];

    public override Node Main => TRN_P_Main;

    /// <summary>The player looks at the map meanwhile.</summary>
    public override Color? Shade => null;
    public override bool Clicks => false;

    /// <summary>The player has ended his turn.</summary>
    [Button("trn p open/close", OnlyCode = true)]
    void LetOthersPlay()
    {
        if (IsOpen) return;
        // With the letters that he hasn't answered.
        var turn = Watches ? null : SavedGames.Pack(World.Store());
        Game.EventsBar.Settle(World.EndTurnOf);
        Game.EndedTurn = turn;
        TurnSetAsDefault();
        Open();
        TRN_P_Turn_Currenting_Txt.Text = World.Scene_Turn_ID.ToString();
        MarkSpeed(1);
        World.TRN_P_Turn_Stopped = TRN_P_Turn_Skipped = false;
        World.TRN_P_WhoIs_Initsiator = World.Scene_Country_Currenting_ID;
        if (!Watches) armiesBefore[World.Scene_Country_Currenting_ID] = World.Ctrs_Armies[World.Scene_Country_Currenting_ID];
        Tasks.Start(new FrameTask(WatchOthers()));
    }

    /// <summary>Play has come back: the end of the game, or the next turn.</summary>
    [Button("trn p others have played", OnlyCode = true)]
    void EndOfOthers()
    {
        Close();
        Game.MapView.Colors.Countries.Choose();
        int player = World.Scene_Country_Currenting_ID;
        bool isAnother = player != World.TRN_P_WhoIs_Initsiator;
        if (isAnother) Game.MapView.TurnTo(player);
        if (TellsOfEnd()) return;
        if (!Watches && World.Ctrs_isPlayer[player]) World.RaiseNotices(player);
        if (winner is { } won) Game.Panel<EndNotice>().Tell(GameEnd.Victory, won);
        else Game.Panel<TurnNotice>().Greet(isLoaded: false, isAnother && !Watches);
    }

    /// <summary>He looks at the map again: armies that he has lost meanwhile aren't there to tell it.</summary>
    internal void TellOfLostArmies()
    {
        int player = World.Scene_Country_Currenting_ID;
        if (World.Ctrs_Armies[player] < armiesBefore[player]) Game.MainScreen.HighlightLostArmies();
        armiesBefore[player] = 0;
    }

    bool Watches => World.Scene_GameMode_ID == GameMode.Watching;

    /// <summary>Nobody is left who could play: the player hears it once.</summary>
    bool TellsOfEnd()
    {
        if (World.TakeEnd() is not { } end) return false;
        Game.Panel<EndNotice>().Tell(end, Own);
        return true;
    }

    /// <summary>Who has lost his country in his own turn has nothing to wait for: the game is over, or the next player's turn comes.</summary>
    internal void TestForEnd()
    {
        // How his last battle has ended he reads first.
        if (World.Ctrs_isAlive[World.Scene_Country_Currenting_ID] || Game.BattlePanel.IsOpen || TellsOfEnd() || Watches || World.Scene_NumberOf_Players_Alive <= 0) return;
        Game.Windows.CloseAll();
        Run("trn p open/close");
    }

    void TurnSetAsDefault()
    {
        // As long as none has played: the next player at the same screen may be called at once.
        frame.Shown = TRN_P_Country_Flag_Currenting.Shown = TRN_P_Country_Flag_Previous.Shown = TRN_P_Country_Flag_PrePrevious.Shown = false;
        TRN_P_Country_Name.Text = "";
    }

    internal void ShowCountryInTurn(int c)
    {
        (TRN_P_Country_Flag_PrePrevious.Picture, TRN_P_Country_Flag_PrePrevious.Shown) = (TRN_P_Country_Flag_Previous.Picture, TRN_P_Country_Flag_Previous.Shown);
        (TRN_P_Country_Flag_Previous.Picture, TRN_P_Country_Flag_Previous.Shown) = (TRN_P_Country_Flag_Currenting.Picture, TRN_P_Country_Flag_Currenting.Shown);
        TRN_P_Country_Flag_Currenting.Picture = GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[c]);
        frame.Shown = TRN_P_Country_Flag_Currenting.Shown = true;
        TRN_P_Country_Name.Name(World.Country_Do_Return_Name(c), Stage.Letters);
    }

    [Button("trn p button stop")]
    void TurnStop()
    {
        Game.MUI_P_MainPanel_Wait.Shown = true;
        World.TRN_P_Turn_Stopped = true;
        MarkSpeed(0);
    }

    [Button("trn p button normal")] void TurnNormal() => MarkSpeed(1);

    [Button("trn p button boost")]
    IEnumerator<Wait> TurnBoost()
    {
        MarkSpeed(2);
        yield return Scene_WFS_001;
    }

    [Button("trn p button skip")]
    IEnumerator<Wait> TurnSkip()
    {
        Game.MUI_P_MainPanel_Wait.Shown = true;
        MarkSpeed(3);
        yield return Wait.Frame;
        TRN_P_Turn_Skipped = true;
    }

    bool IsFaster => TRN_P_Buttons_IMGs[2].Chosen;

    void MarkSpeed(int chosen) => Choose(TRN_P_Buttons_IMGs, chosen);
}
