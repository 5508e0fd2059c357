using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The lesson, played from its first step to its last by pressing only what is shown.</summary>
public sealed class TutorialTests : IDisposable
{
    readonly TestStage home = new();

    public void Dispose() => home.Dispose();

    [Theory]
    [InlineData(1, "doubts")]
    [InlineData(2, "questions")]
    [InlineData(3, "buttons")]
    [InlineData(4, "map")]
    [InlineData(5, "scenario")]
    [InlineData(6, "double clicks")]
    public void LeadsThroughTheGame(ulong seed, string habit) => Play(seed, habit, (_, _) => { });

    /// <summary>Every step in build/pictures, six on a sheet, for the eyes of who has moved a panel.</summary>
    [Theory(Explicit = true)]
    [InlineData("EN")]
    [InlineData("RU")]
    [InlineData("ES")]
    public void Draws(string language)
    {
        home.Stage.Settings.Set("SET_P_Language", language);
        using var sheet = new ContactSheet(home, $"tutorial-{language}", columns: 2, rows: 3);
        Play(1, "", (scene, _) =>
        {
            // What slides has come to rest.
            for (int i = 0; i < 45; i++) Frame(scene);
            sheet.Add(scene);
        });
    }

    /// <summary>A screen that is higher than usual has more room for words and arrows, never less.</summary>
    [Fact]
    public void ATallWindowHasMoreRoom() => Play(1, "", (scene, step) =>
    {
        var (arrows, hidden) = In(450);
        var (arrowsInTall, hiddenInTall) = In(600);
        Assert.True(arrowsInTall >= arrows && hiddenInTall <= hidden, $"Step {step}: {arrowsInTall} of {arrows} arrows, {hiddenInTall} instead of {hidden} hidden.");
        In(450);

        (int Arrows, float Hidden) In(int height)
        {
            scene.Scene.Height = height;
            Frame(scene);
            var words = Sentence(scene);
            return (Arrows(scene).Count, Hand.All(scene.Scene).OfType<Window>().Where(window => window.ShownInTree).Select(BoxOf).Where(box => box != words).Sum(box => Common(box, words)));
        }

        static float Common(Box a, Box b) => Math.Max(0, Math.Min(a.X + a.Width / 2, b.X + b.Width / 2) - Math.Max(a.X - a.Width / 2, b.X - b.Width / 2))
            * Math.Max(0, Math.Min(a.Y + a.Height / 2, b.Y + b.Height / 2) - Math.Max(a.Y - a.Height / 2, b.Y - b.Height / 2));
    });

    void Play(ulong seed, string habit, Action<SceneController, int> look)
    {
        var stage = new Stage(home.Folders, new Log(home.Folders), home.Stage.Art, home, home) { Seed = () => seed };
        var menu = new MainMenuScr(stage);
        menu.Until(() => menu.Tasks.Count == 0);
        SetUp(menu, habit);
        var before = Kept(stage);
        menu.Click("mmn button tutorial");
        while (menu.Panel<QuestionDialog>().IsOpen) menu.Click("eve button a");

        SceneController scene = menu;
        var last = (Scene: scene, Step: 0);
        bool hasPlayed = false;
        HashSet<(float, float)> corners = [];
        for (int frames = 0; !(hasPlayed && scene is MainMenuScr); frames++)
        {
            Assert.True(frames < 40_000, $"Nothing leads on from step {last.Step}.");
            scene = stage.Next(scene);
            Frame(scene);
            hasPlayed |= scene is GamePlayScr;
            var tutorial = ((SharedScr)scene).Panels.OfType<TutorialScr>().Single();
            // What is to be pressed after a battle sleeps a little, and is lit already.
            if (scene is GamePlayScr && tutorial.StepID is 105 or 124) Assert.NotEmpty(Light(scene).Holes);
            if (!tutorial.IsRunning || (scene, tutorial.StepID) == last || !IsReady(scene)) continue;
            last = (scene, tutorial.StepID);
            Assert.Empty(tutorial.Skipped);
            Assert.Empty(tutorial.Unlit);
            look(scene, last.Step);
            if (habit is "questions" or "buttons" && Hand.All(scene.Scene).OfType<Label>().Where(label => label.Style == TextStyle.Large && label.ShownInTree).Select(label => label.Text) is var words)
                Assert.Empty(home.CutTexts(scene).Intersect(words));
            HidesNothing(scene);
            // "The buttons of action are shown below": a row, also for who has them in a column.
            if (scene is GamePlayScr && last.Step == 28) Assert.True(Light(scene).Holes[0] is var row && row.Width > row.Height);
            // From the look at the government on, the words wait in their corner while the pages change.
            if (scene is GamePlayScr && last.Step is >= 44 and <= 51 && Sentence(scene) is var box) corners.Add((MathF.Round(box.X - box.Width / 2), MathF.Round(box.Y - box.Height / 2)));
            // "Just click on it" is true of the titles, not of the pictures below them.
            if (scene is GamePlayScr && last.Step == 22) Assert.DoesNotContain(Hand.All(scene.Scene).OfType<Choice>(),
                building => building.Sends == "uui building" && building.ShownInTree && Light(scene).Holes.Any(hole => hole.Holds(building.Middle.X, building.Middle.Y)));
            if (habit == "doubts") Doubt(scene, tutorial);
            // As the program has it: what the press changes is drawn before anything goes on.
            var (x, y) = (0f, 0f);
            scene.Frame(() => (x, y) = Press(scene));
            scene.BeforeDrawing();
            int next = tutorial.StepID;
            // Twice at once, and once more before anybody can have read the next step.
            foreach (int later in habit == "double clicks" ? (int[])[8, 28] : [])
            {
                for (int i = 0; i < later; i++) Frame(scene);
                scene.Tap(x, y);
                Assert.Equal(next, tutorial.StepID);
            }
            // He reads.
            scene.BeginFrame(.7);
            scene.RunTasks();
        }
        Assert.Equal(149, last.Step);
        Assert.Single(corners);
        Assert.Equal(before, Kept(stage));
        // The next game is an ordinary one.
        ((MainMenuScr)scene).StartGame();
        for (; scene is MainMenuScr; scene = stage.Next(scene)) Frame(scene);
        Assert.False(((GamePlayScr)scene).World.Game_Is_Tutorial);
    }

    [Fact]
    public void CanBeLeftAtAnyStep()
    {
        SceneController game = GamePlayScr.Saved(home.Stage, Games.Record(0, 1, 1, netherlands), SavedGames.NewGame, new Dice(1), isTutorial: true);
        var tutorial = ((GamePlayScr)game).Panel<GameTutorial>();
        for (int steps = 0; steps < 3; steps++)
        {
            while (!IsReady(game)) Frame(game);
            Press(game);
        }
        while (!IsReady(game)) Frame(game);
        game.Keyboard.Press(Key.Escape);
        game.Click("eve button b");
        Frame(game);
        Assert.Equal((4, true), (tutorial.StepID, IsReady(game)));
        // All else lies in the dark.
        game.Click("mui open pau");
        Assert.False(((GamePlayScr)game).Pause.IsOpen);
        game.Keyboard.Press(Key.Escape);
        game.Click("eve button a");
        Assert.IsType<MainMenuScr>(game.NextScene(home));
    }

    /// <summary>What the player may have changed before.</summary>
    static void SetUp(MainMenuScr menu, string habit)
    {
        if (habit is "questions" or "buttons") menu.Stage.Settings.Set("SET_P_Language", habit == "questions" ? "RU" : "ES");
        for (int i = 0; i < 7; i++) menu.Stage.Settings.Set($"SET_P_Confirmations_{i}", habit == "questions" ? "+" : "-");
        if (habit == "buttons")
        {
            menu.Stage.Settings.Set("PAU_P_Interface_Parameter_2", 1);
            for (int i = 0; i < 3; i++) menu.Stage.Settings.Set($"PAU_P_Map_Parameter {i}", "-");
        }
        if (habit is not ("map" or "scenario")) return;
        menu.Click("mmn button new game");
        menu.Until(() => menu.Tasks.Count == 0);
        if (habit == "map") menu.Click("ngm map lp map", 2);
        else
        {
            menu.Click("ngm ttl button", 3);
            menu.Click("ngm bal lp age", 2);
        }
        menu.Until(() => menu.Tasks.Count == 0);
        menu.Click("ngm ttl close");
    }

    /// <summary>What must be afterwards as it was: the last saved game and the player's settings.</summary>
    static string Kept(Stage stage) => string.Join(' ', Enumerable.Range(0, 7).Select(i => stage.Settings.Text($"SET_P_Confirmations_{i}")))
        + stage.Settings.Number("PAU_P_Interface_Parameter_2") + stage.Folders.Has($"Save_{SavedGames.Autosave}.vh");

    static void Frame(SceneController scene)
    {
        scene.Frame();
        scene.BeforeDrawing();
        // Some of it is read beside the game.
        if (scene is MainMenuScr || ((SharedScr)scene).Panel<LoadingScreen>().IsOpen) Thread.Sleep(1);
    }

    /// <summary>The words of the lesson lie beside what they are about, and its arrows not on what is to be read.</summary>
    static void HidesNothing(SceneController scene)
    {
        Assert.DoesNotContain(Light(scene).Holes, Sentence(scene).Touches);
        var arrows = Arrows(scene);
        Assert.DoesNotContain(Hand.All(scene.Scene).OfType<Label>(), label =>
            label.Align == Align.Center && label.Text != "" && label.ShownInTree && arrows.Exists(arrow => arrow.Holds(label.Middle.X, label.Middle.Y)));
    }

    static List<Box> Arrows(SceneController scene) =>
        [.. Hand.All(scene.Scene).OfType<Image>().Where(image => image.ShownInTree && image.Picture.StartsWith("ph:arrow-fat", StringComparison.Ordinal)).Select(BoxOf)];

    static Box BoxOf(Node node) => new(node.Middle.X, node.Middle.Y, node.Width, node.Height);
    static Box Sentence(SceneController scene) => BoxOf(scene.Find("tutorial leave").Parent!);

    static Spotlight Light(SceneController scene) => Hand.All(scene.Scene).OfType<Spotlight>().Single();

    static bool IsReady(SceneController scene) => Light(scene).ShownInTree && (scene.Find("tutorial continue").ShownInTree ? scene.CanPress("tutorial continue")
        : Light(scene).Holes is [var hole, ..] && Math.Abs(hole.X) < scene.Scene.Width / 2 && Reach.At(scene.Scene, hole.X, hole.Y) is { Off: false, Sends: not "" });

    /// <summary>Who has nearly left finds the lesson as it was.</summary>
    static void Doubt(SceneController scene, TutorialScr tutorial)
    {
        int step = tutorial.StepID;
        if (Light(scene).IsOpen) PressFrame(scene, tutorial);
        scene.Click("tutorial leave");
        Frame(scene);
        scene.Click("eve button b");
        for (int i = 0; i < 60; i++) Frame(scene);
        Assert.Equal((step, true), (tutorial.StepID, IsReady(scene)));
    }

    /// <summary>The frame of what is meant lies over the edges of its neighbours: another country, another division.</summary>
    static void PressFrame(SceneController scene, TutorialScr tutorial)
    {
        var (hole, step) = (default(Box), tutorial.StepID);
        // Some panels slide.
        for (; hole != Light(scene).Holes[0]; Frame(scene)) hole = Light(scene).Holes[0];
        foreach (var (side, up) in new[] { (-1, 0), (1, 0), (0, -1), (0, 1) })
        {
            var (x, y) = (hole.X + side * (hole.Width / 2 - 1), hole.Y + up * (hole.Height / 2 - 1));
            scene.Click(x, y);
            Frame(scene);
            Assert.Equal(step, tutorial.StepID);
        }
    }

    static (float X, float Y) Press(SceneController scene)
    {
        var (x, y) = scene.Find("tutorial continue") is { ShownInTree: true } next ? next.Middle : (Light(scene).Holes[0].X, Light(scene).Holes[0].Y);
        scene.Click(x, y);
        return (x, y);
    }
}
