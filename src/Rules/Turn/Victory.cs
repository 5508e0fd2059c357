namespace Rules;

/// <summary>How a game can end: nobody is left, no player is, or somebody has won, the player himself or another.</summary>
public enum GameEnd { NoCountries, NoPlayers, Victory, Defeat }

// The end of a game, which the player is told once. He can go on after it.
partial class World
{
    /// <summary>Of the winner, in GameStatus: some players know him, others don't yet.</summary>
    const char toldToSome = '*';

    /// <summary>The first country at peace that owns enough land wins the game. The turn loop tells the player.</summary>
    void TestForVictory(int c)
    {
        if (c < 0 || Scene_Winner_ID != -1 || Ctrs_Enemies[c] >= 1 || Ctrs_Regions_DeJure[c] < Scene_Regions_For_Victory) return;
        Scene_Winner_ID = c;
        Scene_Game_Params = SetChar(Scene_Game_Params, GameStatus.WinnerIsTold, '-');
    }

    /// <summary>
    /// Play has come to a player. Each of them reads once who has won, and a player who has won reads it last: so it begins behind the winner's place in the turn, and ends there.
    /// </summary>
    /// <returns>Who has won. Null: nobody yet, or this player needn't be told.</returns>
    public int? TakeWinner()
    {
        if (Scene_Winner_ID == -1 || Scene_Game_Params[GameStatus.WinnerIsTold] == '+') return null;
        bool hasBegun = Scene_Game_Params[GameStatus.WinnerIsTold] == toldToSome, isWatched = Scene_GameMode_ID == GameMode.Watching, isBehindWinner = isWatched || HasPassed(Scene_Winner_ID);
        if (!hasBegun && !isBehindWinner) return null;
        bool isKnown = hasBegun && isBehindWinner, isLast = isWatched || Scene_Winner_ID == Scene_Country_Currenting_ID;
        Scene_Game_Params = SetChar(Scene_Game_Params, GameStatus.WinnerIsTold, isKnown || isLast ? '+' : toldToSome);
        return isKnown ? null : Scene_Winner_ID;
    }

    /// <summary>Whether a country's place in the turn has come since the last player's turn began.</summary>
    bool HasPassed(int c)
    {
        int Since(int country) => (country - TRN_P_WhoIs_Initsiator + Scene_NumberOf_Countries) % Scene_NumberOf_Countries;
        return Scene_Country_Currenting_ID == TRN_P_WhoIs_Initsiator || Since(c) < Since(Scene_Country_Currenting_ID);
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
