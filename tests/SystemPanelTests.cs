using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Pause, settings, manual and saved games, pressed as a player does.</summary>
public sealed class SystemPanelTests : IDisposable
{
    const int poland = 14;
    readonly TestStage stage = new(keepsGoing: true);
    readonly GamePlayScr game;

    public SystemPanelTests() => game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
    public void Dispose() => stage.Dispose();

    bool IsShown(string sends, int which = 0) => game.Find(sends, which).ShownInTree;
    string Shown => string.Join("|", Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));

    [Theory]
    [InlineData("pau lp button edit sea")]
    [InlineData("pau lp button edit country border color")]
    [InlineData("pau lp button edit region border color")]
    public void TheMapShowsAColorWhileItIsMixedAndForgetsItWithCancel(string edits)
    {
        var map = Hand.All(game.Scene).OfType<RegionMap>().First();
        (Color, Color?, Color?) Look() => (map.SeaColor, map.GroupBorder, map.RegionBorder);
        game.Click("mui open pau");
        var before = Look();
        game.Click(edits);
        Assert.Equal(before, Look());
        Assert.Equal(0, game.Windows.Behind.Color.A);

        // By the outer half of the handle, which stands at the left end.
        var slider = (Slider)game.Find("act m8 button slider color");
        var (x, y) = slider.Middle;
        game.Pointer.Press(x - slider.Width / 2 - 4, y);
        game.Pointer.Move(x, y);
        game.Pointer.Release(x, y);
        Assert.NotEqual(before, Look());
        game.Click("act m8 button cancel");
        Assert.Equal(before, Look());
    }

    [Theory]
    [InlineData("pau main button settings", "set open/close")]
    [InlineData("pau main button manual", "mnu open/close")]
    [InlineData("pau main button data save", "dat open/close")]
    [InlineData("pau main button data load", "dat open/close")]
    public void AWindowOfThePausePanelLeadsBackToIt(string opens, string closes)
    {
        game.SaveInSlot(0);
        game.SaveInSlot(3);
        game.Click("mui open pau");
        stage.Picture(game, "pause");
        game.Click(opens);
        stage.Picture(game, opens["pau main button ".Length..].Replace(' ', '-'));
        Assert.Empty(game.Scene.CutTexts);
        Assert.False(IsShown("pau main button quit"));
        game.Click(closes);
        Assert.True(IsShown("pau main button quit"));
        game.Click("pau open/close");
        Assert.True(IsShown("mui open pau"));
    }

    [Fact]
    public void AnOwnColorIsMixedKeptAndThereInTheNextGame()
    {
        game.Click("mui open pau");
        game.Click("pau lp button edit sea");
        Assert.False(IsShown("pau main button quit"));
        ((Slider)game.Find("act m8 button slider color")).Value = 120;
        game.MUI_P_TapOn_Buttons("act m8 button slider color");
        game.Click("act m8 button accept");
        Assert.True(((Choice)game.Find("pau lp button sea custom")).Chosen);
        var sea = Map(game).SeaColor;
        Assert.NotEqual(Color.White, sea);
        stage.Picture(game, "pause-own-sea");

        game.Click("pau lp button sea", 4);
        Assert.NotEqual(sea, Map(game).SeaColor);
        game.Click("pau lp button sea custom");
        Assert.Equal(sea, Map(game).SeaColor);
        Assert.True(sea.R - Map(GamePlayScr.Open(stage.Stage, 0, new Dice(1))).SeaColor.R is < .001f and > -.001f);
        static RegionMap Map(GamePlayScr of) => Hand.All(of.Scene).OfType<RegionMap>().First();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void TheButtonsOfARegionStandWhereThePlayerWants(int position)
    {
        game.Click("mui open pau");
        game.Click("pau rp button uiposition", position);
        game.Click("pau open/close");
        int home = Array.IndexOf(game.World.LandReg_Controller_ID, poland);
        if (!game.World.LandArmy_isAlive[home]) game.World.Army_Do_Action("hire", home, "land");
        game.World.LandArmy_MovePoints[home] = 1;
        game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", home);
        stage.Picture(game, $"region-buttons-{position}");
        game.Click("chp mtb disband");
        Assert.True(IsShown("eve button a"));
        game.Click("eve button b");
        game.Click("chp switch to region");
        game.Click("chp switch to buildings");
        Assert.True(((Choice)game.Find("chp switch to buildings")).Chosen);
    }

    [Fact]
    public void SettingsAreStoredAndTakeEffectAtOnce()
    {
        game.Click("mui open pau");
        game.Click("pau main button settings");
        Assert.Equal(Sounds.AUD_Music_Track_1, stage.Music);
        game.Click("set button sfx", 1);
        Assert.Equal("", stage.Music);
        stage.Heard.Clear();
        game.Click("set button sfx", 0);
        Assert.Empty(stage.Heard);
        game.Click("set button sfx", 0);
        Assert.Single(stage.Heard);
        game.Click("set button confirmations", 1);
        Assert.False(game.IsOn("SET_P_Confirmations_1"));
        game.Click("set button language", 4);
        Assert.Equal("DE", stage.Stage.Settings.Text("SET_P_Language"));
        game.Click("set button language", 1);
        Assert.Contains("Русский", Shown);
        Assert.DoesNotContain("Settings panel", Shown);
    }

    /// <summary>Languages differ by a third in length.</summary>
    [Fact]
    public void EveryLanguageHasRoomInEveryPanel()
    {
        game.World.Scene_Country_Currenting_ID = poland;
        game.Selection.Scene_Region_Selected_A_ID_Currenting = game.World.CapitalOf(poland);
        game.SaveInSlot(0);
        var cut = new List<string>();
        game.Click("mui open pau");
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
                game.Windows.Topmost!.Close();
            }
            game.Click("mui open pau");

            void Look(string what) => cut.AddRange(stage.CutTexts(game).Select(text => $"{language.Code} {what}: {text}"));
        }
        Assert.Equal("", string.Join("\n", cut));
    }

    [Fact]
    public void AGameIsSavedOverwrittenLoadedAndDeleted()
    {
        game.Click("mui open pau");
        game.Click("pau main button data save");
        game.Click("dat button slot", 5);
        game.Frames(12);
        game.Click("dat button slot", 5);
        game.Frames(30);
        Assert.False(IsShown("eve button a"));
        Assert.True(SavedGames.Exists(stage.Folders, 5));
        Assert.True(IsShown("dat button delete", 5));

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
        game.Click("dat button slot", 6);
        Assert.Contains(game.Texts.Warnings_Ss[5], Shown);
        game.Click("dat button slot", 5);
        game.Click("eve button a");
        var next = Next();
        Assert.Equal((77, poland, 5), (next.World.Scene_Turn_ID, next.World.Scene_Country_Currenting_ID, next.World.Scene_Slot_ID));

        next.Click("act open/close");
        next.Click("mui open pau");
        next.Click("pau main button data save");
        next.Click("dat button delete", 5);
        next.Click("eve button a");
        Assert.False(SavedGames.Exists(stage.Folders, 5));
        Assert.False(next.Find("dat button delete", 5).ShownInTree);
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(99, 0)]
    [InlineData(-5, 0)]
    public void AStoredChoiceThatIsNotOnOfferIsTheUsualOne(int stored, int chosen)
    {
        stage.Stage.Settings.Set("PAU_P_Interface_Parameter_2", stored);
        var next = Games.New(stage, scenario: 0, players: poland);
        Assert.True(((Choice)next.Find("pau rp button uiposition", chosen)).Chosen);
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
        bool IsLoading() => game.Texts.LOA_P_Title_T.ShownInTree;
        SceneController scene = game;
        for (int i = 0; i < 2000 && scene == game && IsLoading(); i++)
        {
            Thread.Sleep(5);
            game.Frame();
            scene = stage.Stage.Next(game);
        }
        return (GamePlayScr)scene;
    }
}
