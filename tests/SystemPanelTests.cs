/*
 * Plays the pause panel and its windows through command strings, as clicks on named buttons, and
 * checks what is then visible, what the settings hold and what lies in the save files. xUnit
 * builds a new instance for each test case, so the constructor gives each its own stage and game.
 * The folders of that stage are the shared state: the game, SavedGames, SlotCard and further
 * scenes all work on them. Clicks follow the order of the panels: pause, one of its main buttons,
 * a slot or setting, then the answer to a question. A load ends in another scene, which Next()
 * waits for.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Settings, manual and saved games, pressed as a player does.</summary>
public sealed class SystemPanelTests : IDisposable
{
    readonly TestStage stage = new(keepsGoing: true);
    readonly GamePlayScr game;

    public SystemPanelTests() => game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
    public void Dispose() => stage.Dispose();

    /// <summary>"You don't have enough resources" mustn't hide them.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("LandRegion 74")]
    [InlineData("mui open country")]
    public void AWarningHidesNoResources(string presses)
    {
        game.Do(presses);
        game.MainScreen.Tell(Refusal.TooDear);
        // Positions are compared below, so the scene is brought up to date and arranged after the
        // warning is told; otherwise the boxes could be those from before it.
        game.BeforeDrawing();
        game.Scene.ArrangeAll();
        var bar = Hand.All(game.Scene).First(node => node.Surface == Surface.Bar);
        // The assertion after this is an exclusive or: a visible bar mustn't be touched by the
        // strip, and where the bar is hidden the strip must lie over its place.
        Box strip = BoxOf(game.Find("mui wrn")), resources = BoxOf(bar);
        // Where nothing is to be read behind it, it stands at the edge.
        Assert.NotEqual(bar.ShownInTree, strip.Touches(resources));

        static Box BoxOf(Node node) => new(node.Middle.X, node.Middle.Y, node.Width, node.Height);
    }

    /// <summary>
    /// Several controls can send the same command, and the number tells them apart: "dat button
    /// delete" with 5 is the one of slot 5.
    /// </summary>
    bool IsShown(string sends, int which = 0) => game.Find(sends, which).ShownInTree;
    /// <summary>
    /// Built anew at each access from the labels visible at that moment, so it has to be read after
    /// the click it is to prove. The bar between the texts keeps a phrase from being found across
    /// two labels.
    /// </summary>
    string Shown => string.Join("|", Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));

    [Fact]
    public void SettingsAreStoredAndTakeEffectAtOnce()
    {
        game.Click("mui open pau");
        game.Click("pau main button settings");
        Assert.Equal(Sounds.AUD_Music_Track_1, stage.Music);
        game.Click("set button sfx", 1);
        Assert.Equal("", stage.Music);
        // Forgets the sounds of earlier clicks, so that the two checks below count only their own.
        stage.Heard.Clear();
        game.Click("set button sfx", 0);
        Assert.Empty(stage.Heard);
        // The click that turns sounds off is itself silent and the one that turns them on is heard
        // once, so the setting has to work before the click sounds.
        game.Click("set button sfx", 0);
        Assert.Single(stage.Heard);
        game.Click("set button confirmations", 1);
        Assert.False(game.IsOn("SET_P_Confirmations_1"));
        game.Click("set button language", 4);
        Assert.Equal("DE", stage.Stage.Settings.Text("SET_P_Language"));
        // The settings panel stays open during the switch. A language that took effect only at the
        // next opening would leave the old title in Shown.
        game.Click("set button language", 1);
        Assert.Contains("Русский", Shown);
        Assert.DoesNotContain("Settings panel", Shown);
    }

    /// <summary>Languages differ by a third in length.</summary>
    [Fact]
    public void EveryLanguageHasRoomInEveryPanel()
    {
        // Country, selected region and a filled slot come first, because the questions and the
        // list of saved games below are built from this game.
        game.World.Scene_Country_Currenting_ID = poland;
        game.Selection.Scene_Region_Selected_A_ID_Currenting = game.World.CapitalOf(poland);
        game.SaveInSlot(0);
        var cut = new List<string>();
        game.Click("mui open pau");
        // Each round begins with the pause panel open: it is opened before the loop, closed for
        // the map and the messages, and opened again at the end.
        foreach (var language in Language.All)
        {
            game.Click("pau main button settings");
            game.Click("set button language", language.Button);
            Look("settings");
            game.Click("set open/close");
            Look("pause");
            foreach (string window in new[] { "data save", "manual" })
            {
                game.Click($"pau main button {window}");
                Look(window);
                game.Click(window == "manual" ? "mnu open/close" : "dat open/close");
            }
            foreach (var (matter, question) in QuestionTests.All)
            {
                // The question is put straight to the dialog, without playing up to the situation
                // that raises it.
                game.Panel<QuestionDialog>().Ask(question(game));
                Look(matter);
                game.Panel<QuestionDialog>().Close();
            }
            game.Click("pau open/close");
            Look("map");
            foreach (string issue in new[] { "no countries", "no players", "winner", "your turn" })
            {
                game.Tell(issue, poland);
                Look(issue);
                // The closing also proves that Tell opened a window: without one, Topmost would be
                // null and the test would throw.
                game.Windows.Topmost!.Close();
            }
            game.Click("mui open pau");

            void Look(string what) => cut.AddRange(stage.CutTexts(game).Select(text => $"{language.Code} {what}: {text}"));
        }
        // The cut texts of all languages are gathered and compared as one string, so that a
        // failure shows them together and not just the first.
        Assert.Equal("", string.Join("\n", cut));
    }

    /// <summary>
    /// Follows slot 5 through one life, each step resting on the one before: saved, overwriting
    /// declined, then accepted, loaded, deleted.
    /// </summary>
    [Fact]
    public void AGameIsSavedOverwrittenLoadedAndDeleted()
    {
        game.Click("mui open pau");
        game.Click("pau main button data save");
        game.Click("dat button slot", 5);
        game.Frames(12);
        // A second click 12 frames after the first mustn't ask about overwriting what the player
        // has only just saved himself.
        game.Click("dat button slot", 5);
        game.Frames(30);
        Assert.False(IsShown("eve button a"));
        Assert.True(SavedGames.Exists(stage.Folders, 5));
        Assert.True(IsShown("dat button delete", 5));

        // Turn 77 marks the newer state: after button b the slot must still have another turn,
        // after button a it must have 77.
        game.World.Scene_Turn_ID = 77;
        game.Click("dat button slot", 5);
        game.Click("eve button b");
        game.Frames(30);
        Assert.NotEqual(77, stage.Stage.Settings.Number("DAT_P_Slot_Turn_5"));
        game.Click("dat button slot", 5);
        game.Click("eve button a");
        game.Frames(30);
        Assert.Equal(77, stage.Stage.Settings.Number("DAT_P_Slot_Turn_5"));
        Assert.True(IsShown("dat open/close"));

        game.Click("dat open/close");
        game.Click("pau main button data load");
        // Nothing was saved in slot 6, so this must warn, and the list must stay usable for the
        // click on slot 5.
        game.Click("dat button slot", 6);
        Assert.Contains(game.Texts[Warning.EmptySlot], Shown);
        game.Click("dat button slot", 5);
        game.Click("eve button a");
        var next = Next();
        Assert.Equal((77, poland, 5), (next.World.Scene_Turn_ID, next.World.Scene_Country_Currenting_ID, next.World.Scene_Slot_ID));

        // The loaded game is a new scene with panels of its own, so from here the clicks go to it
        // and no longer to the old one.
        next.Click("act open/close");
        next.Click("mui open pau");
        next.Click("pau main button data save");
        next.Click("dat button delete", 5);
        next.Click("eve button a");
        Assert.False(SavedGames.Exists(stage.Folders, 5));
        Assert.False(next.Find("dat button delete", 5).ShownInTree);
    }

    [Fact]
    public void AGameThatAnotherWindowHasSavedMeanwhileIsShownAndNotDeleted()
    {
        game.SaveInSlot(5);
        game.Click("mui open pau");
        game.Click("pau main button data save");
        game.Click("dat button delete", 5);
        SavedGames.Write(stage.Folders, 5, Games.Record(0, 1, 1, netherlands));
        // Both saves can fall within one tick of the file clock. Nine seconds ahead, the second
        // surely has another write time.
        File.SetLastWriteTimeUtc(stage.Folders.Path("saves/Save_5.vh"), DateTime.UtcNow.AddSeconds(9));
        // This answer was meant for the file that has been replaced, so it may only bring the new
        // card. The same two clicks afterwards concern the file that is shown, and delete it.
        game.Click("eve button a");
        Assert.Equal(netherlands, SlotCard.In(stage.Stage, 5)?.Country);
        game.Click("dat button delete", 5);
        game.Click("eve button a");
        Assert.False(SavedGames.Exists(stage.Folders, 5));
    }

    /// <summary>As another window does, or a player who deletes the settings or brings a file from elsewhere.</summary>
    [Fact]
    public void ASavedGameIsInTheListWhenItsFileIsThere()
    {
        game.World.Scene_Turn_ID = 77;
        game.SaveInSlot(5);
        // The settings also keep the turn of a slot. Without them the cards can only come from the
        // saved files.
        File.Delete(stage.Folders.Path("settings.txt"));
        File.Copy(stage.Folders.Path("saves/Save_5.vh"), stage.Folders.Path("saves/Save_7.vh"));
        File.WriteAllText(stage.Folders.Path("saves/Save_8.vh"), "nonsense");
        var menu = new MainMenuScr(new Stage(stage.Folders, stage.Stage.Log, stage.Stage.Art, stage, stage));
        menu.Click("mmn button load game");
        stage.Picture(menu, "saved-games");
        SlotCard? Card(int slot) => SlotCard.In(menu.Stage, slot);
        Assert.Equal((77, poland), (Card(5)!.Turn, Card(5)!.Country));
        Assert.Equal(Card(5), Card(7));
        Assert.Equal(0, Card(8)!.Turn);
        // What was refused isn't read again until it has changed.
        var refused = File.GetLastWriteTimeUtc(stage.Folders.Path("saves/Save_8.vh"));
        File.Copy(stage.Folders.Path("saves/Save_5.vh"), stage.Folders.Path("saves/Save_8.vh"), overwrite: true);
        // The content is good now and its length has changed, but with the old write time the card
        // still shows turn 0. One second more and it shows 77, so the write time decides.
        File.SetLastWriteTimeUtc(stage.Folders.Path("saves/Save_8.vh"), refused);
        Assert.Equal(0, Card(8)!.Turn);
        File.SetLastWriteTimeUtc(stage.Folders.Path("saves/Save_8.vh"), refused.AddSeconds(1));
        Assert.Equal(77, Card(8)!.Turn);
        Assert.Null(Card(6));
        game.World.Scene_Turn_ID = 78;
        game.SaveInSlot(5);
        Assert.Equal(78, Card(5)!.Turn);
    }

    /// <summary>Another window saves there while the list is open, and once more while the question is.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatHasJustComeIsNotOverwrittenWithoutAQuestion(bool wasEmpty)
    {
        if (!wasEmpty) game.SaveInSlot(5);
        game.Click("mui open pau");
        game.Click("pau main button data save");
        // First the Netherlands' game arrives while the list is open, then Germany's while the
        // question is. Both times the press must leave that file alone and show its flag with the
        // question still open.
        foreach (int country in (int[])[netherlands, germany])
        {
            SavedGames.Write(stage.Folders, 5, Games.Record(0, 1, 1, country));
            // The country's number serves as the seconds, so the two files differ in write time.
            File.SetLastWriteTimeUtc(stage.Folders.Path("saves/Save_5.vh"), DateTime.UtcNow.AddSeconds(country));
            game.Press(country == netherlands ? "dat button slot 5" : "eve button a");
            game.Frames(30);
            Assert.Contains(Hand.All(game.Scene).OfType<Image>(), image => image.ShownInTree && image.Picture == $"flag/{game.World.Ctrs_ID_Of_Flag[country]}");
            Assert.Equal((country, true), (SavedGames.Read(stage.Folders, 5).Game_Int_Variables[GameInt.Current], IsShown("eve button a")));
        }
        stage.Picture(game, "saved-games-overwrite");
        // Nothing new has come since the question last changed, so this time the answer does
        // overwrite.
        game.Click("eve button a");
        game.Frames(30);
        Assert.Equal(game.World.Scene_Country_Currenting_ID, SavedGames.Read(stage.Folders, 5).Game_Int_Variables[GameInt.Current]);
    }

    [Fact]
    public void ADamagedGameCostsNothing()
    {
        game.SaveInSlot(2);
        stage.Folders.Replace("saves/Save_2.vh", stream => stream.Write("nonsense"u8));
        game.Click("mui open pau");
        game.Click("pau main button data load");
        game.Click("dat button slot", 2);
        game.Click("eve button a");
        // A failed load gives back the very same scene, and the clicks below show that it can
        // still be played.
        Assert.Same(game, Next());
        Assert.Contains(game.Texts.Failed_S, Shown);
        game.Click("dat open/close");
        game.Click("pau open/close");
        Assert.True(IsShown("mui open pau"));
    }

    /// <summary>Languages differ by a third in length; none may be cut, in no window.</summary>
    [Fact]
    public void EveryLanguageHasRoomInEveryWindow()
    {
        game.SaveInSlot(SavedGames.Autosave);
        game.Click("mui open pau");
        var cut = new List<string>();
        // Reads the language from the settings at each call, so one function outside the loop
        // serves all rounds.
        void Look(string where) => cut.AddRange(stage.CutTexts(game).Select(text => $"{stage.Stage.Settings.Text("SET_P_Language")} {where}: {text}"));
        foreach (var language in Language.All.Where(language => language.OfGame.Length > 0))
        {
            game.Click("pau main button settings");
            game.Click("set button language", language.Button);
            Look("settings");
            game.Click("set open/close");
            Look("pause");
            game.Click("pau main button data save");
            Look("saved games");
            game.Click("dat open/close");
            game.Click("pau main button manual");
            for (int page = 0; page < 12; page++)
            {
                game.Click("mnu button", page);
                Look($"manual {page}");
            }
            game.Click("mnu open/close");
            foreach (var (matter, question) in QuestionTests.All)
            {
                game.Panel<QuestionDialog>().Ask(question(game));
                Look(matter);
                game.Panel<QuestionDialog>().Close();
            }
        }
        Assert.Empty(cut);
    }

    /// <summary>The scene after the one that is being loaded is ready, or given up.</summary>
    GamePlayScr Next()
    {
        SceneController scene = game;
        // The condition also stores the scene it finds. If the load is given up, the loading title
        // disappears while scene is still the old game, and that is returned; waiting for a new
        // scene alone would then not end.
        game.Until(() => (scene = stage.Stage.Next(game)) != game || !game.Texts.LOA_P_Title_T.ShownInTree);
        return (GamePlayScr)scene;
    }
}
