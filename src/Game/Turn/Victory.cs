namespace Game;

partial class World
{
    /// <summary>The first country at peace that owns enough land wins the game. The turn loop tells the player.</summary>
    void TestForVictory(int c)
    {
        if (c < 0 || Scene_Winner_ID != -1 || Ctrs_Enemies[c] >= 1 || Ctrs_Regions_DeJure[c] < Scene_Regions_For_Victory) return;
        Scene_Winner_ID = c;
        Scene_Game_Params = SetChar(Scene_Game_Params, GameStatus.WinnerIsTold, '-');
    }

    /// <summary>A game that is watched counts as won and told. Who plays it himself from now on can win and lose it; what he has won before stays won.</summary>
    public void ForgetEnd()
    {
        if (Scene_Game_Params[GameStatus.EndIsTold] == '+') (Scene_Winner_ID, Scene_Game_Params) = (-1, "--");
    }
}
