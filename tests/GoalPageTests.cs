/*
 * Drives the goals page of the country panel by clicks and keys, and compares what it shows with
 * the state of the world. The constructor starts a game led by Spain and opens the page, so a test
 * begins without a goal. Pursue then chooses one through the menu, and EndGoalPressed opens the
 * card that completes it. Where a test writes into the world directly, it must refresh the panel
 * before it looks at the page again. Pictures are taken on the way, and Picture fails when a text
 * is cut.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>How a player sets a goal, sees what is missing, gives it up or completes it.</summary>
public sealed class GoalPageTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public GoalPageTests()
    {
        game = Games.New(stage, scenario: 0, players: spain);
        // Under its own flag Western Sahara would be free already.
        game.World.Country_do_change_flag(Enumerable.Range(0, World.Scene_NumberOf_Countries).First(c => game.World.Country_Do_Return_Name(c) == "SADR"), World.NoFlag);
        game.Click("mui open country");
        game.Click("gvm title button", 7);
        Picture("goals-none");
    }

    public void Dispose() => stage.Dispose();

    Country Spain => game.World.Ctrs_Classes[spain];
    string Shown => string.Join('\n', Hand.All(game.Panel<GoalsPage>().Main).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));
    /// <summary>
    /// Single throws unless exactly one such button is shown, so a test that reads its words also
    /// proves that the page offers no second one.
    /// </summary>
    Button EndGoal => Hand.All(game.Scene).OfType<Button>().Single(button => button.Sends == "gvm m8 button edit goal" && button.Shown);

    void Picture(string name)
    {
        game.Frames(12);
        stage.Picture(game, name);
        Assert.Empty(game.Scene.CutTexts);
    }

    /// <summary>
    /// The kind is the number of the CountryGoalType, as the buttons carry it. Spaces are dropped
    /// from the aims for the picture's name: kind 3 with Brittany and Western Sahara gives
    /// goal-3-BrittanyWesternSahara.
    /// </summary>
    void Pursue(int kind, params string[] aims)
    {
        game.Click($"gvm m8 button add goal {kind}");
        foreach (string aim in aims) game.Press("act m9 button governance or ideology: " + aim);
        string name = $"goal-{kind}-{string.Concat(aims).Replace(" ", "", StringComparison.Ordinal)}";
        Picture(name + "-choice");
        game.Click("act m9 button accept");
        Picture(name);
    }

    /// <summary>The page tells how far the goal is, with an independent count; whoever cancels it can choose again.</summary>
    [Theory]
    [InlineData(CountryGoalType.FormingCountry, "22 / 189", "Still missing:</color></b> 130", "Roman Empire")]
    [InlineData(CountryGoalType.TerritorialExpansion, "22 / 76", "Still missing:</color></b> 54", "Iberia", "Maghreb")]
    [InlineData(CountryGoalType.IdeologicalExpansion, "Spreading:</color></b> 2 / 100", "Still missing:</color></b> 78%", "Neutral")]
    [InlineData(CountryGoalType.ProvokeRebellion, "13 000</color> / 20 000", "1 600</color> / 2 000", "Brittany", "Western Sahara")]
    [InlineData(CountryGoalType.LiberatingCountry, "0 / 3", "Still missing:</color></b> 2", "Western Sahara")]
    public void AGoalTellsWhatIsMissing(CountryGoalType goal, string progress, string missing, params string[] aims)
    {
        Pursue((int)goal, aims);
        Assert.Equal(goal, Spain.GoalType);
        Assert.Contains(progress, Shown, StringComparison.Ordinal);
        // Forming a country takes four fifths of its land: 0.8 × 189 is 151.2, so 152 regions, and
        // 22 of them are there, which leaves 130. Liberating takes three fifths: 0.6 × 3 is 1.8,
        // so 2. Expansion wants the whole: 76 - 22 = 54.
        Assert.Contains(missing, Shown, StringComparison.Ordinal);
        game.Click("gvm m8 button edit goal", 1);
        // Button b of the question declines, so the goal has to survive; button a ends it.
        game.Click("eve button b");
        Assert.Equal(goal, Spain.GoalType);
        game.Click("gvm m8 button edit goal", 1);
        game.Click("eve button a");
        Assert.Equal(CountryGoalType.None, Spain.GoalType);
        Assert.True(game.Find("gvm m8 button add goal 0").ShownInTree);
    }

    /// <summary>Whoever closes the card keeps the goal; what he unticks stays as it was.</summary>
    [Fact]
    public void SpainFormsTheIberianFederation()
    {
        int flag = game.World.Ctrs_ID_Of_Flag[spain];
        Pursue(0, "Iberian Federation");
        EndGoalPressed();
        Picture("goal-0-done");
        game.Keyboard.Press(Key.Escape);
        Assert.Equal(CountryGoalType.FormingCountry, Spain.GoalType);
        EndGoalPressed();
        // The parts of the card are ticked when it opens, so this press unticks the flag, and
        // Enter then applies the name without it.
        game.Press("act m1 button apply: Apply flag");
        game.Keyboard.Press(Key.Enter);
        Assert.Equal(("Iberian Federation", flag, CountryGoalType.None), (game.World.Country_Do_Return_Name(spain), game.World.Ctrs_ID_Of_Flag[spain], Spain.GoalType));
        Picture("goal-0-formed");
        game.Keyboard.Press(Key.Escape);
        game.Frames(40);
        stage.Picture(game, "goal-0-map");
        game.Click("mui open country");
        Games.CheckCounters(game);
        game.Click("gvm m8 button add goal 0");
        // Spain bears the name now, so the choice mustn't offer it a second time.
        Assert.DoesNotContain(Hand.All(game.Scene).OfType<Choice>(), row => row.ShownInTree && row.Words?.Text == "Iberian Federation");
    }

    /// <summary>Only what is ticked rises and is paid for, and one of them has to.</summary>
    [Fact]
    public void ThePlayerChoosesWhoRises()
    {
        Pursue(3, "Brittany", "Western Sahara");
        // Just enough for both risings: Brittany has one region and Western Sahara three, at 5 000
        // gold each. The stocks are written past the panel, hence the refresh before the button is
        // looked for.
        game.World._Data.Ctrs_Float_Variables[spain][0] = 20_000;
        game.World._Data.Ctrs_Float_Variables[spain][1] = 2_000;
        game.Panel<CountryPanel>().Refresh();
        EndGoalPressed();
        Picture("goal-3-done");
        game.Press("act m1 button apply: Brittany");
        game.Press("act m1 button apply: Western Sahara");
        // With both unticked nothing would rise, so the card refuses. The next press ticks Western
        // Sahara again.
        Assert.True(game.Find("act m1 button accept").Off);
        game.Press("act m1 button apply: Western Sahara");
        game.Click("act m1 button accept");
        string[] risen = [.. game.World.Map.RebCtrs_Classes.Where((_, nation) => game.World.RebCtrs_IsAlive(nation)).Select(nation => nation.Ctr_ID_of_name)];
        Assert.Contains("Western Sahara", risen);
        Assert.DoesNotContain("Brittany", risen);
        Assert.Equal(20_000 - 3 * 5_000, game.World.Gold(spain));
        Games.CheckCounters(game);
    }

    /// <summary>Escape leads back to the page, which has its map again.</summary>
    [Fact]
    public void WhoOnlyLooksAtGoalsChangesNothing()
    {
        string before = game.AsSaved();
        for (int kind = 0; kind < 5; kind++)
        {
            game.Click($"gvm m8 button add goal {kind}");
            game.Click("act m9 button governance or ideology", 1);
            game.Frames(3);
            game.Keyboard.Press(Key.Escape);
            game.BeforeDrawing();
            Assert.True(game.Find($"gvm m8 button add goal {kind}").ShownInTree);
            Assert.Single(Hand.All(game.Panel<GoalsPage>().Main).OfType<RegionMap>());
        }
        // Compared once after all five kinds, so a trace left by any of them fails here.
        Assert.Equal(before, game.AsSaved());
    }

    /// <summary>Its choice, its page and its card, with room for their words in each language that is complete.</summary>
    [Theory]
    [InlineData("EN")]
    [InlineData("RU")]
    [InlineData("ES")]
    public void EveryKindOfGoalHasItsCard(string language)
    {
        game.Texts.Language_Do_Set(language);
        game.Panel<CountryPanel>().LanguageChanged();
        Picture($"goals-none-{language}");
        for (int kind = 4; kind >= 0; kind--)
        {
            game.Click($"gvm m8 button add goal {kind}");
            // The pattern reads as kind is (1 or 3): these kinds take several aims, so up to four
            // rows are picked, and those not shown are passed over.
            for (int row = 0; row < 4 && kind is 1 or 3; row++)
                if (game.Find("act m9 button governance or ideology", row).Shown) game.Click("act m9 button governance or ideology", row);
            Picture($"goal-{kind}-choice-{language}");
            game.Click("act m9 button accept");
            Picture($"goal-{kind}-{language}");
            // The window is opened without the page, so that its picture can be taken before the
            // goal is reached.
            game.Panel<GoalDoneWindow>().OpenFor(spain, () => game.Panel<CountryPanel>().Refresh());
            Picture($"goal-{kind}-done-{language}");
            // It isn't reached, whatever this window says.
            game.Keyboard.Press(Key.Enter);
            Assert.Equal((CountryGoalType)kind, Spain.GoalType);
            game.Keyboard.Press(Key.Escape);
            // Ends the goal in the world itself to make room for the next kind; the panel learns
            // of it by the refresh.
            game.World.Country_Do_Complete_Goal(spain);
            game.Panel<CountryPanel>().Refresh();
        }
    }

    /// <summary>Somebody else has become what the goal was to bring about, or the player has taken over a country of the computer.</summary>
    [Fact]
    public void AGoalWithoutAimIsOnlyCancelled()
    {
        Pursue(0, "Iberian Federation");
        // Int1 holds the index of the formable country, so the Netherlands now are what Spain
        // wanted to become.
        game.World.Ctrs_Classes[netherlands].Ctr_Is_FormableCountryID = Spain.Ctr_Goal_ID_Of_Int1;
        game.Panel<CountryPanel>().Refresh();
        Picture("goal-obsolete");
        Assert.Equal("Cancel the goal", EndGoal.Words?.Text);
        game.World.Country_Do_Add_Goal(spain, CountryGoalType.AI_ConquerSpecialRegions, game.World.CapitalOf(spain), -1, -1, -1);
        game.Panel<CountryPanel>().Refresh();
        Picture("goal-of-computer");
        Assert.Equal("Cancel the goal", EndGoal.Words?.Text);
    }

    void EndGoalPressed()
    {
        // The words are checked first, because the same command also cancels an obsolete goal.
        Assert.Equal("Complete the goal", EndGoal.Words?.Text);
        game.Click("gvm m8 button edit goal");
    }
}
