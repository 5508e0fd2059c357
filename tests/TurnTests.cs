using Game;
using Xunit;

namespace Tests;

/// <summary>A player ends his turn. Whose is the next one?</summary>
public sealed class TurnTests : IDisposable
{
    const int poland = 14;
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    public TurnTests() => game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("", "your turn", poland, 1)]
    [InlineData("he is dead", "no players", poland, 1)]
    [InlineData("he is dead, and looks on", "your turn", 15, 0)]
    [InlineData("he only watches, and stops during the next", "your turn", 16, 0)]
    [InlineData("nobody lives", "no countries", poland, 1)]
    [InlineData("nobody lives, and he looks on", "your turn", poland, 1)]
    public void PlayComesBack(string but, string notice, int next, int turns)
    {
        if (but.StartsWith("he is dead", StringComparison.Ordinal)) game.Country_Do_Capitulate(true, poland, poland + 1);
        if (but.StartsWith("nobody", StringComparison.Ordinal))
            for (int c = 0; c < GamePlayScr.Scene_NumberOf_Countries; c++)
                if (game.Ctrs_isAlive[c]) game.Country_Do_Annul(c, true);
        if (but.EndsWith("looks on", StringComparison.Ordinal)) game.Scene_Game_Params = "++";
        if (but.Contains("watches")) game.Scene_GameMode_ID = 1;
        int turn = game.Scene_Turn_ID;
        game.MUI_P_TapOn_Buttons("trn p open/close");
        (game.TRN_P_Turn_Skipped, game.TRN_P_Turn_Stopped) = (true, but.Contains("stops"));
        for (int i = 0; i < 2000 && game.ComputersPlay; i++) game.Frame();
        Assert.False(game.ComputersPlay);
        Assert.Equal((notice, next, turn + turns), (game.ACT_P_Issue_Type, game.Scene_Country_Currenting_ID, game.Scene_Turn_ID));
    }
}
