/*
 * Clicks from the first screen into a running game on a menu built directly from the stage, and
 * checks which map, country and turn arrive. The constructor waits until the menu has no tasks
 * left, so the first click meets a finished screen.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>From the first picture of the menu into a game, by mouse.</summary>
public sealed class MenuRoadTests : IDisposable
{
    readonly TestStage stage = new();
    readonly MainMenuScr menu;

    public MenuRoadTests()
    {
        menu = new MainMenuScr(stage.Stage);
        menu.Until(() => menu.Tasks.Count == 0);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void FourPressesLeadIntoAGameOfOnesOwn()
    {
        menu.Click("mmn button new game");
        menu.Click("ngm map rp scenario official", 1);
        menu.Click("ngm map cp play");
        // Start stays off until a country is chosen.
        Assert.True(menu.Find("ngm pla cp start").Off);
        menu.Click("uui country", 4);
        menu.Click("ngm pla cp start");
        var game = Assert.IsType<GamePlayScr>(menu.NextScene(stage));
        Assert.Equal((0, 4, 1), (game.Scene_Map_ID, game.Scene_Country_Currenting_ID, game.Scene_Turn_ID));
    }
}
