/*
 * Drives the menu and the game by simulated presses to check when a changed, unsaved scenario is
 * kept, when closing has to ask first, and what a forced end leaves behind. The tests work on one
 * shared field, scene, which begins as the menu; after a press that leads out of it, GoOn must put
 * the next scene there, since the helpers act on whatever the field holds. The usual path is
 * Change, Play, BackToMenu, in that order, because Play starts from the open new-game screen and
 * BackToMenu from a running game. Outcomes are read from the visible labels, the game's world or
 * the stage's IsOver.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>A scenario that the player has changed and not saved waits for him while he is in a game, and is lost only after a question.</summary>
public sealed class UnsavedScenarioTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so neither the stage nor the scene carries
    /// over from one case to another.
    /// </summary>
    readonly TestStage stage = new(keepsGoing: true);
    SharedScr scene;

    public UnsavedScenarioTests() => scene = stage.Menu();
    public void Dispose() => stage.Dispose();

    /// <summary>
    /// In the menu each press is followed by a wait until no tasks are left, so the next one meets
    /// a finished screen. In a game nothing is waited for. A test that must act sooner calls
    /// scene.Press itself.
    /// </summary>
    void Press(params string[] presses)
    {
        foreach (string press in presses)
        {
            scene.Press(press);
            if (scene is MainMenuScr) scene.Until(() => scene.Tasks.Count == 0);
        }
    }

    void GoOn() => scene = (SharedScr)scene.NextScene(stage);

    /// <summary>
    /// Built anew at each reading, in the order of the tree. The bars let a test check neighbours:
    /// "Hansa|Create" holds only if no other visible label stands between the two.
    /// </summary>
    string Shown => string.Join("|", Hand.All(scene.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));

    /// <summary>
    /// Presses no save button, so the changes stay unsaved, and leaves the new-game screen open for
    /// Play. Later checks rest on these choices: official scenario 1, difficulty 2, which the world
    /// reports as Hard, and Poland.
    /// </summary>
    void Change() => Press("mmn button new game", "ngm map rp scenario official 1", "ngm ttl button 2", "ngm ctr lp add organization", "ngm ttl button 3", "ngm bal lp difficulty 2",
        "ngm ttl button 4", "uui country: Poland");

    void Play()
    {
        Press("ngm pla cp start");
        GoOn();
        Press("act open/close");
    }

    /// <summary>
    /// In these questions "eve button a" agrees and "eve button b" declines; here the first lets
    /// the game be left.
    /// </summary>
    void BackToMenu()
    {
        Press("mui open pau", "pau main button menu", "eve button a");
        GoOn();
    }

    /// <summary>
    /// The game in between is either started from the changed scenario or loaded from slot 5. The
    /// second start chooses neither difficulty nor country, so Hard and Poland can only come from
    /// the scenario that waited.
    /// </summary>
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
        // GoOn does not wait for the new menu's tasks, so this cross comes before them; the quit
        // button below is pressed after they have run out.
        scene.Close();
        string lost = ((MainMenuScr)scene).Texts[Matter.QuittingUnsaved].Text;
        Assert.Contains(lost, Shown);
        Press("eve button b", "mmn button quit");
        Assert.Contains(lost, Shown);
        Assert.False(stage.Stage.IsOver);
    }

    /// <summary>They count only when the country is accepted.</summary>
    [Fact]
    public void ChosenVassalsAreNotLostWithoutAQuestion()
    {
        Press("mmn button new game", "ngm ttl button 1", "uui country: Russia", "ngm reg rp edit country", "act m1 button change vassals", "act m2 country: Abkhazia", "act m2 button a");
        // The country's accept button has not been pressed, so the vassals are still a pending
        // choice. That a question was asked shows in the program not being over.
        scene.Close();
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
        // The world plays on behind the open question until Poland's second turn. The 60 frames
        // after that give the new turn time to cover the question or to start autosaving, and it
        // must do neither.
        scene.Until(() => game.World.Scene_Turn_ID == 2 && game.World.Scene_Country_Currenting_ID == poland);
        scene.Frames(60);
        Assert.Contains("All unsaved data will be lost", Shown);
        Assert.DoesNotContain("Autosaving", Shown);
        Press("eve button b");
        scene.Frames(20);
        Press("act open/close");
        Assert.Equal((2, poland, false), (game.World.Scene_Turn_ID, game.World.Scene_Country_Currenting_ID, game.World.ComputersPlay));
    }

    /// <summary>Only the scenario is lost.</summary>
    [Fact]
    public void WhoLeavesWhileTheOthersPlayKeepsHisTurn()
    {
        Change();
        Play();
        var world = ((GamePlayScr)scene).World;
        world.Gold(poland) = 4321;
        Press("mui open trn p", "eve button a");
        scene.Until(() => world.ComputersPlay);
        scene.Close();
        Press("eve button a");
        Assert.True(stage.Stage.IsOver);
        // Read back from the autosave: turn 1 with the 4321 gold set above is his own turn as he
        // left it.
        var kept = GamePlayScr.Saved(stage.Stage, SavedGames.Autosave).World;
        Assert.Equal((1, poland, 4321), (kept.Scene_Turn_ID, kept.Scene_Country_Currenting_ID, kept.Gold(poland)));
    }

    /// <summary>Behind the loading picture nobody could read a question.</summary>
    [Fact]
    public void TheCrossWaitsForTheNextScene()
    {
        Change();
        // Pressed without the helper, which would wait for the menu's tasks first, while the cross
        // has to come with the loading picture still open.
        scene.Press("ngm pla cp start");
        PressCrossTwice();
        Press("eve button b", "act open/close", "mui open pau", "pau main button menu", "eve button a");
        PressCrossTwice();
        Press("eve button b");
        // Two presses of the cross may make only one question: after a single refusal no second
        // one may turn up.
        scene.Frames(60);
        scene.BeforeDrawing();
        Assert.Null(scene.Windows.Topmost);

        // Expects a scene that is about to load its successor, and moves on to it by itself. The
        // question must be held back during loading and stand there at the next scene's first
        // drawing, in the words of the menu or of the game.
        void PressCrossTwice()
        {
            scene.Until(() => scene.Panel<LoadingScreen>().IsOpen);
            for (int i = 0; i < 2; i++) scene.Close();
            Assert.DoesNotContain("All unsaved data", Shown);
            GoOn();
            scene.BeforeDrawing();
            Assert.False(stage.Stage.IsOver);
            Assert.Contains(scene is MainMenuScr menu ? menu.Texts[Matter.QuittingUnsaved].Text : "All unsaved data will be lost", Shown);
        }
    }

    [Fact]
    public void AnotherWindowThatSavesItMeanwhileIsNoticed()
    {
        Press("mmn button new game", "ngm map cp save as", "ngm ttl button 2", "ngm ctr lp add organization", "ngm ttl button 4", "uui country: Poland");
        Play();
        // A second OwnScenarios over the same folders plays the other window. It writes the
        // scenario at place 0 of map 0 back while the game runs, so the menu's own save must ask
        // before overwriting.
        var theirs = new OwnScenarios(stage.Folders);
        theirs.Read(stage.Stage.Log);
        theirs.Save(0, 0, theirs[0, 0]!);
        BackToMenu();
        Press("mmn button new game", "ngm map cp save");
        Assert.Contains(((MainMenuScr)scene).Texts[Matter.OverwriteScenario].Text, Shown);
        // Once overwriting is agreed to, the second save and the closing must go through without a
        // question, or the program would not be over.
        Press("eve button a", "ngm map cp save", "ngm ttl close");
        scene.Close();
        Assert.True(stage.Stage.IsOver);
    }

    /// <summary>
    /// Replaces what the last visible text field holds. The field is focused by hand because the
    /// keys go to the focused one; with no such field, Last throws.
    /// </summary>
    void Type(string text)
    {
        var field = Hand.All(scene.Scene).OfType<TextField>().Last(field => field.ShownInTree);
        field.Text = "";
        scene.Scene.Focused = field;
        scene.Keyboard.Type(text);
    }

    /// <summary>
    /// Names that come with the game change to Russian, while the typed "Round Table" stays as it
    /// was written.
    /// </summary>
    [Fact]
    public void ItSpeaksTheLanguageThatWasChosenInTheGame()
    {
        Change();
        Press("ngm ttl button 2", "uui organization 0");
        Type("Round Table");
        Press("ngm ttl button 4");
        Play();
        Press("mui open pau", "pau main button settings", "set button language 1", "set open/close", "pau open/close");
        BackToMenu();
        Press("mmn button new game", "ngm map cp save as");
        Assert.Equal("2022 юридический", ((Choice)scene.Find("ngm map rp scenario unofficial")).Words?.Text);
        Press("ngm ttl button 4");
        Assert.Contains("Польша", Shown);
        Press("ngm ttl button 2");
        Assert.Contains("Round Table|ЕС|НАТО|", Shown);
    }

    /// <summary>Signals and the end of the screen may come together.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhenTheSystemEndsTheProgramItBecomesAScenarioOfItsOwn(bool isInGame)
    {
        Change();
        if (isInGame) Play();
        scene.End();
        // The second call must add nothing: the list below holds one recovered scenario, not two.
        scene.End();
        scene = stage.Menu();
        Press("mmn button new game");
        // Reads the field scene at each call, so it also serves after the menu has been replaced.
        string?[] Own() => [.. Hand.All(scene.Scene).OfType<Choice>().Where(row => row.Sends == "ngm map rp scenario unofficial" && row.ShownInTree).Select(row => row.Words?.Text)];
        Assert.Equal(["Recovered: 2022"], Own());
        Press("ngm map rp scenario unofficial", "ngm ttl button 2");
        Assert.Contains("New organization", Shown);
        // Once more: its name says it already.
        Press("ngm ctr lp add organization");
        scene.End();
        scene = stage.Menu();
        Press("mmn button new game");
        // The second end adds a scenario beside the first, and the prefix is not doubled to
        // "Recovered: Recovered: 2022".
        Assert.Equal(["Recovered: 2022", "Recovered: 2022"], Own());
    }

    /// <summary>Only the scenario on the table can be deleted: to make room later would cost the work.</summary>
    [Fact]
    public void WhoCouldNotSaveLearnsItBeforeHeWorks()
    {
        Press("mmn button new game", "ngm map cp save as");
        string[] files = [.. Enumerable.Range(0, OwnScenarios.Places).Select(place => stage.Folders.Path($"map 0/unofficial scenarios/Scenario_{place}.vh"))];
        // Copies the one saved scenario to the remaining places, so that none is free.
        foreach (string file in files[1..]) File.Copy(files[0], file);
        Press("ngm map rp scenario official 1");
        string full = ((MainMenuScr)scene).Texts[MenuWarning.NoFreePlace];
        Assert.DoesNotContain(full, Shown);
        // The words go by themselves.
        scene.Press("ngm map cp edit");
        Assert.Contains(full, Shown);
    }

    /// <summary>
    /// A name of one blank would leave an empty row, so the list shows "Scenario name" instead.
    /// </summary>
    [Fact]
    public void AScenarioWithoutANameCanBeSeenInTheList()
    {
        Press("mmn button new game");
        Type(" ");
        Press("ngm map cp save as");
        Assert.Equal("Scenario name", ((Choice)scene.Find("ngm map rp scenario unofficial")).Words?.Text);
    }

    /// <summary>
    /// The counterpart to the pending vassals: accepting without a change leaves nothing to lose,
    /// so the program closes at once.
    /// </summary>
    [Fact]
    public void WhoAcceptsACountryAsItWasIsAskedNothing()
    {
        Press("mmn button new game", "ngm ttl button 1", "ngm reg rp edit country", "act m1 button accept");
        scene.Close();
        Assert.True(stage.Stage.IsOver);
    }

    /// <summary>
    /// The first value is split at ", " into the presses that open an editor after Hansa has been
    /// saved; "Avalon" is then typed but not accepted. A new country is kept under its name, a
    /// changed Hansa becomes a recovered copy beside the saved one, and a country edited inside a
    /// scenario stays out of this list.
    /// </summary>
    [Theory]
    [InlineData("mmn button modifications, mod button create country", "Hansa|Avalon|")]
    [InlineData("mmn button modifications, mod country", "Hansa|Recovered: Avalon|")]
    [InlineData("mmn button new game, ngm ttl button 1, ngm reg rp edit country", "Hansa|")]
    public void OfAHalfMadeCountryNothingSavedIsLostAndNothingNew(string editor, string countries)
    {
        Press("mmn button modifications", "mod button create country");
        Type("Hansa");
        Press(["act m1 button accept", "mod button accept", .. editor.Split(", ")]);
        Type("Avalon");
        scene.End();
        scene = stage.Menu();
        Press("mmn button modifications");
        Assert.Contains(countries + "Create", Shown);
        Press("mod button accept", "mmn button new game");
        // Both sides are truth values: a recovered scenario must be listed exactly when the
        // country was edited from the new-game screen.
        Assert.Equal(editor.Contains("new game", StringComparison.Ordinal), Shown.Contains("Recovered: 2026", StringComparison.Ordinal));
    }
}
