using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>A scenario that the player has changed and not saved waits for him while he is in a game, and is lost only after a question.</summary>
public sealed class UnsavedScenarioTests : IDisposable
{
    readonly TestStage stage = new(keepsGoing: true);
    SharedScr scene;

    public UnsavedScenarioTests() => scene = stage.Menu();
    public void Dispose() => stage.Dispose();

    void Press(params string[] presses)
    {
        foreach (string press in presses)
        {
            scene.Press(press);
            if (scene is MainMenuScr) scene.Until(() => scene.Tasks.Count == 0);
        }
    }

    void GoOn() => scene = (SharedScr)scene.NextScene(stage);

    string Shown => string.Join("|", Hand.All(scene.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));

    void Change() => Press("mmn button new game", "ngm map rp scenario official 1", "ngm ttl button 2", "ngm ctr lp add organization", "ngm ttl button 3", "ngm bal lp difficulty 2",
        "ngm ttl button 4", "uui country: Poland");

    void Play()
    {
        Press("ngm pla cp start");
        GoOn();
        Press("act open/close");
    }

    void BackToMenu()
    {
        Press("mui open pau", "pau main button menu", "eve button a");
        GoOn();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ItStandsThereAgainAfterAGame(bool isLoaded)
    {
        SavedGames.Write(stage.Folders, 5, Games.Record(0, 1, 1, poland));
        Change();
        if (!isLoaded) Play();
        else
        {
            Press("ngm ttl close", "mmn button load game", "dat button slot 5", "eve button a");
            GoOn();
            Press("act open/close");
        }
        BackToMenu();
        Press("mmn button new game");
        Assert.True(((Choice)scene.Find("ngm map rp scenario official", 1)).Chosen);
        Press("ngm ttl button 2", "uui organization 8", "ngm ttl button 4");
        Play();
        var world = ((GamePlayScr)scene).World;
        Assert.Equal((GameDifficulty.Hard, poland), (world.Scene_Difficulty_ID, world.Scene_Country_Currenting_ID));
    }

    /// <summary>Also before the menu has read anything, and by its own button.</summary>
    [Fact]
    public void EachWayOutOfTheProgramSaysThatItWillBeLost()
    {
        Change();
        Play();
        scene.Close();
        Assert.Contains("All unsaved data will be lost", Shown);
        Press("eve button b");
        BackToMenu();
        scene.Close();
        string lost = ((MainMenuScr)scene).Texts[Matter.QuittingUnsaved].Text;
        Assert.Contains(lost, Shown);
        Press("eve button b", "mmn button quit");
        Assert.Contains(lost, Shown);
        Assert.False(stage.Stage.IsOver);
    }

    /// <summary>The others may be through before the player has answered: his turn waits for him.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCrossAsksWhileTheOthersPlay(bool skips)
    {
        Change();
        Play();
        var game = (GamePlayScr)scene;
        Press("mui open trn p", "eve button a");
        scene.Until(() => game.World.ComputersPlay);
        if (skips) Press("trn p button skip");
        scene.Close();
        Assert.Contains("All unsaved data will be lost", Shown);
        scene.Until(() => game.World.Scene_Turn_ID == 2 && game.World.Scene_Country_Currenting_ID == poland);
        scene.Frames(60);
        Assert.Contains("All unsaved data will be lost", Shown);
        Press("eve button b");
        scene.Frames(2);
        Press("act open/close");
        Assert.Equal((2, poland, false), (game.World.Scene_Turn_ID, game.World.Scene_Country_Currenting_ID, game.World.ComputersPlay));
    }

    [Fact]
    public void AnotherWindowThatSavesItMeanwhileIsNoticed()
    {
        Press("mmn button new game", "ngm map cp save as", "ngm ttl button 2", "ngm ctr lp add organization", "ngm ttl button 4", "uui country: Poland");
        Play();
        var theirs = new OwnScenarios(stage.Folders);
        theirs.Read(stage.Stage.Log);
        theirs.Save(0, 0, theirs[0, 0]!);
        BackToMenu();
        Press("mmn button new game", "ngm map cp save");
        Assert.Contains(((MainMenuScr)scene).Texts[Matter.OverwriteScenario].Text, Shown);
        Press("eve button a", "ngm map cp save", "ngm ttl close");
        scene.Close();
        Assert.True(stage.Stage.IsOver);
    }

    [Fact]
    public void ItSpeaksTheLanguageThatWasChosenInTheGame()
    {
        Change();
        Play();
        Press("mui open pau", "pau main button settings", "set button language 1", "set open/close", "pau open/close");
        BackToMenu();
        Press("mmn button new game", "ngm ttl button 4");
        Assert.Contains("Польша", Shown);
    }
}
