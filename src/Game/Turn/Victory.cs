namespace Game;

/// <summary>How a game can end: nobody is left, no player is, or somebody has won, the player himself or another.</summary>
public enum GameEnd { NoCountries, NoPlayers, Victory, Defeat }

// The end of a game, which the player is told once. He can go on after it.
partial class World
{
    /// <summary>The first country at peace that owns enough land wins the game. The turn loop tells the player.</summary>
    void TestForVictory(int c)
    {
        if (c < 0 || Scene_Winner_ID != -1 || Ctrs_Enemies[c] >= 1 || Ctrs_Regions_DeJure[c] < Scene_Regions_For_Victory) return;
        Scene_Winner_ID = c;
        Scene_Game_Params = SetChar(Scene_Game_Params, GameStatus.WinnerIsTold, '-');
    }

    /// <returns>Who has won. Null: nobody yet, or it has been told.</returns>
    public int? TakeWinner()
    {
        if (Scene_Winner_ID == -1 || Scene_Game_Params[GameStatus.WinnerIsTold] == '+') return null;
        // A player who has won reads it too, after those who play before him.
        if (Scene_Winner_ID == Scene_Country_Currenting_ID || !Ctrs_isPlayer[Scene_Winner_ID] || !Ctrs_isAlive[Scene_Winner_ID])
            Scene_Game_Params = SetChar(Scene_Game_Params, GameStatus.WinnerIsTold, '+');
        return Scene_Winner_ID;
    }

    /// <returns>Why nobody is left who could play. Null: somebody is, or it has been told.</returns>
    public GameEnd? TakeEnd()
    {
        bool nobodyLives = Scene_NumberOf_Countries_Alive <= 0, isWatched = Scene_GameMode_ID == GameMode.Watching;
        if (Scene_Game_Params[GameStatus.EndIsTold] == '+' || !nobodyLives && (Scene_NumberOf_Players_Alive > 0 || isWatched)) return null;
        (Scene_Game_Params, Scene_Winner_ID) = ("++", 0);
        return nobodyLives ? GameEnd.NoCountries : GameEnd.NoPlayers;
    }

    /// <summary>A game that is watched counts as won and told. Who plays it himself from now on can win and lose it; what he has won before stays won.</summary>
    void ForgetEnd()
    {
        if (Scene_Game_Params[GameStatus.EndIsTold] == '+' && Scene_GameMode_ID == GameMode.Playing && Scene_NumberOf_Players_Alive > 0) (Scene_Winner_ID, Scene_Game_Params) = (-1, "--");
    }
}
