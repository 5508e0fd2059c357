/*
 * Checks what happens to a running game when its window is closed, and which save slot receives
 * it. Close plays the cross of the window, End the end of the session, and Frames lets time pass
 * between presses. Most outcomes are read back from disk, either through Saved, which gives a
 * slot's turn and country, or by loading slot 0 into a second game. Autosaves prefer slot 0 and
 * move down from slot 31 when they may not overwrite what is there. The last two tests ask the
 * same of the menu, where unsaved edits are at stake.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The cross of the window, the end of the system's session, and where a game is saved without being asked.</summary>
public sealed class LeavingTests : IDisposable
{
    readonly TestStage stage = new(keepsGoing: true);
    readonly GamePlayScr game;

    public LeavingTests() => game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
    public void Dispose() => stage.Dispose();

    string Shown => string.Join("|", Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));
    (int Turn, int Country)? Saved(int slot) => SlotCard.In(stage.Stage, slot) is { } card ? (card.Turn, card.Country) : null;

    [Fact]
    public void TheCrossAsksAndTheSecondPressSavesAndLeaves()
    {
        game.Panel<QuestionDialog>().Ask(new Question("", "Another question", new Answer("", "Yes")));
        game.Close();
        Assert.Contains(game.Texts[Phrase.Quitting], Shown);
        // Button b takes back only the question about quitting; the one that was open before must
        // return unanswered.
        game.Click("eve button b");
        Assert.Contains("Another question", Shown);
        game.Click("eve button a");
        Assert.True(game.Find("mui open pau").ShownInTree);
        Assert.Null(Saved(0));

        game.World.Scene_Turn_ID = 5;
        game.Click("mui open pau");
        // The quit button of the pause page counts as the first press, so a single press of the
        // cross then saves and leaves.
        game.Click("pau main button quit");
        game.Frames(60);
        game.Close();
        Assert.True(stage.Stage.IsOver);
        Assert.Equal((5, poland), Saved(0));
    }

    [Theory]
    [InlineData(8, false)]
    [InlineData(60, true)]
    public void ADoubleClickOnTheCrossOnlyAsks(int frames, bool isOver)
    {
        game.Close();
        game.Frames(frames);
        game.Close();
        Assert.Equal(isOver, stage.Stage.IsOver);
    }

    /// <summary>Saved in their midst, it would go on with one of their countries.</summary>
    [Fact]
    public void WhileTheOthersPlayTheGameIsKeptAsThePlayerLeftIt()
    {
        game.World.Gold(poland) = 4321;
        game.World.Country_Do_Add_Event_FromSelf(Notice.ManyRecruits, poland, Mood.Bad);
        game.Click("mui open trn p");
        game.Click("eve button a");
        // Waits until the turn has reached a country between 31 and 99, so that the others are
        // surely in the middle of their moves.
        game.Until(() => game.World.ComputersPlay && game.World.Scene_Country_Currenting_ID is > 30 and < 100);
        game.Close();
        Assert.True(stage.Stage.IsOver);
        var loaded = GamePlayScr.Saved(stage.Stage, 0);
        // Turn, country, gold and the single event are those from before the turn was ended. One
        // press was enough to leave, as no question comes while the others play.
        Assert.Equal((1, poland, 4321, 1), (loaded.World.Scene_Turn_ID, loaded.World.Scene_Country_Currenting_ID, loaded.World.Gold(poland), loaded.World.Ctrs_Events[poland]));
    }

    /// <summary>He has no turn any more that the game could give back to him.</summary>
    [Fact]
    public void WhoHasGivenUpAndLeftIsNotGreeted()
    {
        // Ukraine becomes a second player, so the game goes on after poland has capitulated.
        game.World.ChangeWhoLeads(ukraine);
        game.World.Country_Do_Capitulate(true, poland, russia);
        game.Click("mui open country");
        Assert.True(game.World.ComputersPlay);
        game.Close();
        var loaded = GamePlayScr.Saved(stage.Stage, 0);
        Assert.False(loaded.Panel<TurnNotice>().IsOpen);
        // The loaded game plays on by itself until the next notice, which must greet ukraine and
        // not poland.
        loaded.Until(() => loaded.Panel<TurnNotice>().IsOpen);
        Assert.Equal(ukraine, loaded.World.Scene_Country_Currenting_ID);
    }

    /// <summary>While the autosave is announced nobody has read yet who has won: the saved game tells it.</summary>
    /// <param name="frames">The last frame is that in which his turn would have begun.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    public void WhoLeavesBeforeHisTurnBeginsIsStillToldWhoHasWon(int frames)
    {
        game.World.Scene_Winner_ID = poland;
        game.Click("mui open trn p");
        game.Click("eve button a");
        game.TurnPanel.TRN_P_Turn_Skipped = true;
        game.Until(() => game.Panel<WarningStrip>().IsOpen);
        game.Frames(frames);
        // The cross is pressed inside a frame, not between two, so that the press can meet the
        // very frame in which the turn would begin.
        game.Frame(game.Close);
        Assert.True(stage.Stage.IsOver);
        var loaded = GamePlayScr.Saved(stage.Stage, 0);
        loaded.Click("act open/close");
        loaded.EndTurn();
        Assert.Equal("winner", loaded.Notice());
    }

    /// <summary>Who has lost his country would load nothing but zeros. Who looks on, or has another player beside him, goes on from there.</summary>
    [Theory]
    [InlineData("", 1)]
    [InlineData("he looks on", 2)]
    [InlineData("another player lives", 2)]
    public void AfterADefeatTheLastGoodTurnIsKept(string but, int kept)
    {
        // The good state is put in slot 0 at turn 1. If the defeat at turn 2 were saved over it,
        // the slot would show 2, as it does in the other two rows.
        game.SaveInSlot(0);
        game.World.Scene_Turn_ID = 2;
        game.World.Country_Do_Capitulate(true, poland, russia);
        if (but == "he looks on") game.World.Scene_GameMode_ID = GameMode.Watching;
        if (but == "another player lives") game.World.ChangeWhoLeads(ukraine);
        game.Close();
        game.Frames(60);
        game.Close();
        Assert.True(stage.Stage.IsOver);
        Assert.Equal((kept, poland), Saved(0));
    }

    [Fact]
    public void AMistakeInTheTurnOfTheOthersGivesThePlayerHisOwnTurnBack()
    {
        game.World.Gold(poland) = 4321;
        game.Click("mui open trn p");
        game.Click("eve button a");
        // An empty technology list for country 40 makes its turn fail, which stands in for any
        // mistake among the others.
        game.World._Data.Ctrs_Technologies_Tree[40] = [];
        SceneController next = game;
        // The stage answers with the same controller while all is well. After the failure it hands
        // over another one, holding the game as it was when poland ended its turn.
        game.Until(() => (next = stage.Stage.Next(game)) != game);
        var world = ((GamePlayScr)next).World;
        Assert.Equal((1, poland, 4321), (world.Scene_Turn_ID, world.Scene_Country_Currenting_ID, world.Gold(poland)));
        next.Click("act open/close");
        Assert.True(next.Find("mui open trn p").ShownInTree);
    }

    [Fact]
    public void ASaveThatHasBegunIsFinished()
    {
        game.Click("mui open pau");
        game.Click("pau main button data save");
        game.Click("dat button slot", 5);
        // The press only begins the save, so nothing is on disk yet. End has to finish it in slot
        // 5 and still write its own save to slot 0.
        Assert.Null(Saved(5));
        game.End();
        Assert.Equal([(1, poland), (1, poland)], new[] { 0, 5 }.Select(Saved));
    }

    [Fact]
    public void WithoutAutosaveAGameSavedByHandStays()
    {
        stage.Stage.Settings.Set("SET_P_Other_0", "-");
        game.SaveInSlot(0);
        game.SaveInSlot(31);
        for (int turn = 2; turn <= 3; turn++)
        {
            game.World.Scene_Turn_ID = turn;
            game.End();
        }
        // Slots 0 and 31 were filled by hand and keep turn 1, so the session's end goes to 30.
        // Turn 3 replaces turn 2 there, and 29 stays free: one game uses one slot, however often
        // it ends.
        Assert.Equal([(1, poland), (1, poland), (3, poland), null], new[] { 0, 31, 30, 29 }.Select(Saved));
    }

    /// <summary>Where it can't be kept, he is asked.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGameThatHasBeenWonIsKeptOnTheWayToTheMenu(bool isFull)
    {
        stage.Stage.Settings.Set("SET_P_Other_0", "-");
        // The condition fails at once unless isFull is set. When it is, each slot holds turn 1 and
        // none is left for the won game.
        for (int slot = 0; isFull && slot < SharedWords.SaveSlots; slot++) game.SaveInSlot(slot);
        game.Tell("winner", poland);
        game.Frames(100);
        game.World.Scene_Turn_ID = 2;
        game.Press("act m6 button c");
        // With room the game is written at turn 2 without a question. Without room slot 0 keeps
        // turn 1 and the question about the menu appears.
        Assert.Equal((isFull ? 1 : 2, poland), Saved(0));
        Assert.Equal(isFull, Shown.Contains(game.Texts[Phrase.ToMenu], StringComparison.Ordinal));
    }

    /// <summary>Whether this version can read it or not.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(500)]
    public void AGameOfANewerVersionIsNeverOverwritten(int winner)
    {
        var newer = Games.Record(0, 1, 1, 4);
        (newer.Game_Int_Variables[GameInt.Version], newer.Game_Int_Variables[GameInt.Winner]) = (World.DataVersion + 1, winner);
        SavedGames.Write(stage.Folders, 0, newer);
        byte[] file = File.ReadAllBytes(stage.Folders.Path("saves/Save_0.vh"));
        for (int turn = 2; turn <= 3; turn++)
        {
            game.World.Scene_Turn_ID = turn;
            game.End();
        }
        // Compared byte by byte, so even rewriting the same game in another form would fail. The
        // own save goes to 31 instead, and turn 3 replaces turn 2 there.
        Assert.Equal(file, File.ReadAllBytes(stage.Folders.Path("saves/Save_0.vh")));
        Assert.Equal([(3, poland), null], new[] { 31, 30 }.Select(Saved));
    }

    /// <summary>Only nonsense gives way: what another program holds may be a good game.</summary>
    [Fact]
    public void TheAutosavePutsAsideWhatNobodyCanRead()
    {
        string path = stage.Folders.Path("saves/Save_0.vh");
        // Nothing has been saved yet, so the directory may be missing, and WriteAllText doesn't
        // create it.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, "nonsense");
        game.End();
        Assert.Equal((1, poland), Saved(0));
        Assert.Equal("nonsense", File.ReadAllText(path + ".damaged"));
        // The player's file was moved, so the log must name its new place.
        Assert.True(stage.Stage.Log.TakeTrouble(out string? word) && word.Contains("Save_0.vh.damaged", StringComparison.Ordinal));
    }

    [Fact]
    public void TwoWindowsHaveAnAutosaveEach()
    {
        // A second Folders on the same path plays a second running program. Both windows see the
        // same saves but must not take each other's slot.
        using var folders = new Folders(stage.Folders.Path(""));
        var other = GamePlayScr.Saved(new Stage(folders, stage.Stage.Log, stage.Stage.Art, stage, stage), Games.Record(0, 1, 1, netherlands), 1, new Dice(1));
        for (int turn = 2; turn <= 3; turn++)
            foreach (var window in new[] { game, other })
            {
                window.World.Scene_Turn_ID = turn;
                window.End();
            }
        // The first window keeps slot 0 and the second 31 through both turns. Were the slot chosen
        // anew each time, 30 would be filled as well.
        Assert.Equal([(3, poland), (3, 4), null], new[] { 0, 31, 30 }.Select(Saved));
    }

    /// <summary>Nothing of it counts before it is accepted. Who has changed it back has nothing to lose.</summary>
    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "Atlantis")]
    [InlineData(true, "Atlantis", "United Kingdom")]
    public void TheMenuAsksForAHalfMadeCountry(bool isOver, params string[] names)
    {
        var menu = stage.Menu();
        // Opening the vassals and going back changes nothing, so it must not count as an edit in
        // the rows that may leave at once.
        string[] vassalsLookedAt = ["act m1 button change vassals", "act m2 button a"];
        foreach (string press in (string[])["mmn button new game", "ngm ttl button 1", "ngm reg rp edit country", .. vassalsLookedAt]) menu.Press(press);
        // The names are typed one after the other into the same field. Atlantis alone is a change,
        // while United Kingdom after it restores the name and leaves nothing to ask about.
        foreach (string name in names) Hand.All(menu.Scene).OfType<TextField>().Last(field => field.ShownInTree).Text = name;
        menu.Close();
        Assert.Equal(isOver, stage.Stage.IsOver);
        if (isOver) return;
        Assert.Contains(menu.Texts.T_Other_CountryNotAccepted_S, string.Concat(Hand.All(menu.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text)));
        stage.Picture(menu, "quitting-half-made");
        menu.Frames(60);
        menu.Close();
        Assert.True(stage.Stage.IsOver);
    }

    [Fact]
    public void TheMenuAsksOnlyForAChangedScenario()
    {
        var menu = stage.Menu();
        foreach (string press in (string[])["mmn button new game", "ngm ttl button 2", "ngm ctr lp add organization"]) menu.Press(press);
        menu.Close();
        Assert.False(stage.Stage.IsOver);
        menu.Click("eve button b");
        // Choosing an official scenario discards the added organization, which button a confirms.
        // One press of the cross is then enough.
        foreach (string press in (string[])["ngm ttl button 0", "ngm map rp scenario official 1", "eve button a"]) menu.Press(press);
        menu.Frames(60);
        menu.Close();
        Assert.True(stage.Stage.IsOver);
    }
}
