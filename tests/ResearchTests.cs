/*
 * Checks the research orders of the world and the pages of the country window that show their
 * results. Each case starts its own game of scenario 0 with germany as the player. Some tests call
 * the world directly and read the mark of a step: '-' for not begun, '*' for under way, '+' for
 * known. Others set up the world first, then click through the window and look at its parts.
 */
using Game;
using Xunit;

namespace Tests;

/// <summary>What the player's orders to research cost and fill, and what a country without land shows.</summary>
public sealed class ResearchTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public ResearchTests() => game = Games.New(stage, scenario: 0, players: germany);
    public void Dispose() => stage.Dispose();

    /// <summary>Two at a time: the third costs nothing and isn't begun. Cancelling frees the place and returns no gold.</summary>
    [Fact]
    public void ResearchIsPaidOnceAndOnlyWithAFreePlace()
    {
        var world = game.World;
        // The first three steps that are untouched, not blocked and take at least one turn, so
        // that a started one stays under way.
        var free = (from line in Enum.GetValues<TechnologyLine>()
                    from step in Enumerable.Range(0, 3)
                    where world.Technology(germany, line, step) == '-' && !world.Country_Do_Check_IfTechnology_IsBlocked(germany, line, step)
                        && world.Rules.B_Price_Technologies_Turn[(int)line][step] > 0
                    select (Line: line, Step: step)).Take(3).ToArray();
        world.Ctrs_ID_Of_SubIdeology[germany] = 0;
        int[] prices = [.. free.Select(one => (int)world.Rules.B_Price_Technologies_Gold[(int)one.Line][one.Step])];
        // All whole gold is paid away, leaving less than one, so the first order must be refused
        // and its mark stay '-'.
        world.Country_Do_Pay(germany, Stock.Gold, (int)world.Gold(germany));
        Assert.Equal(Refusal.TooDear, world.StartResearch(germany, free[0].Line, free[0].Step).Refusal);
        Assert.Equal('-', world.Technology(germany, free[0].Line, free[0].Step));

        world.Gold(germany) = 1_000_000;
        foreach (var (line, step) in free) world.StartResearch(germany, line, step);
        Assert.Equal("**-", string.Concat(free.Select(one => world.Technology(germany, one.Line, one.Step))));
        // Only two prices are gone, since the third order found no free place.
        Assert.Equal(1_000_000 - prices[0] - prices[1], world.Gold(germany));

        world.CancelResearch(germany, free[0].Line, free[0].Step);
        world.StartResearch(germany, free[2].Line, free[2].Step);
        Assert.Equal("-**", string.Concat(free.Select(one => world.Technology(germany, one.Line, one.Step))));
        // The third price is now paid too, and the first isn't given back, so the sum of all three
        // is missing.
        Assert.Equal(1_000_000 - prices.Sum(), world.Gold(germany));

        // A player can bend the rule.
        world.ARC_P_Functions_Marks_Bools[RuleSwitch.ResearchAtOnce] = true;
        // The step is under way and must be cancelled before it can be ordered again. With the
        // switch on it is known at once, and the gold stays as it was, so this second order is
        // free.
        world.CancelResearch(germany, free[1].Line, free[1].Step);
        world.StartResearch(germany, free[1].Line, free[1].Step);
        Assert.Equal(('+', 1_000_000 - prices.Sum()), (world.Technology(germany, free[1].Line, free[1].Step), world.Gold(germany)));
    }

    /// <summary>What comes before may be of another line.</summary>
    [Theory]
    [InlineData(TechnologyLine.Tactic, 2, "Tactic II")]
    [InlineData(TechnologyLine.TroopsOfClass3, 0, "Artillery I")]
    [InlineData(TechnologyLine.Tactic, 0, "")]
    public void TheButtonNamesWhatIsMissing(TechnologyLine line, int step, string missing)
    {
        for (int i = 0; i < 42; i++) game.World.SetTechnology(germany, (TechnologyLine)(i / 3), i % 3, '-');
        game.Click("mui open country");
        game.Click("gvm title button", 2);
        // The buttons are numbered three to a line, in the order of the enum.
        game.Click("gvm m3 technology button", 3 * (int)line + step);
        // With nothing missing the hint must be there and empty; a null one would fail.
        Assert.Equal(missing == "" ? "" : game.Texts[Fact.Missing] + missing, game.Find("gvm m3 technology research button").HintWords?.Text);
    }

    /// <summary>The card of a step closes with its page.</summary>
    [Fact]
    public void ThePageOpensWithNoStepChosen()
    {
        game.Click("mui open country");
        game.Click("gvm title button", 2);
        game.Click("gvm m3 technology button", 9);
        // Makes sure that the card was open, or the last check would prove nothing.
        Assert.True(game.Find("gvm m3 technology research button").ShownInTree);
        game.Click("gvm title button", 0);
        game.Click("gvm title button", 2);
        Assert.False(game.Find("gvm m3 technology research button").ShownInTree);
    }

    [Fact]
    public void NobodyThinksAnythingWhereNoLandIsLeft()
    {
        // Only the shares of the ideologies are emptied; the land itself stays.
        Array.Clear(game.World.Ctrs_Ideology_Procentage[germany]);
        game.Click("mui open country");
        game.Frames(12);
        var pies = Hand.All(game.Panel<CountryPanel>().OwnCard.Main).Concat(Hand.All(game.Panel<IdentityPage>().Main)).OfType<Engine.Image>().Where(image => image.Pie).ToArray();
        // The count matters because Assert.All passes on an empty list.
        Assert.Equal(10, pies.Length);
        Assert.All(pies, part => Assert.Equal(0, part.Fill));
        stage.Picture(game, "country-without-land");
    }

    /// <summary>His people tell him when a turn begins.</summary>
    [Fact]
    public void WhatHasBeenStudiedIsKnownAndTold()
    {
        var world = game.World;
        world.Gold(germany) = 1_000_000;
        Assert.True(world.StartResearch(germany, TechnologyLine.Morale, 0).IsDone);
        // The check stands before each turn, so the technology may become known only with the last
        // one that the rules ask for.
        for (int turn = 0; turn < world.Rules.B_Price_Technologies_Turn[(int)TechnologyLine.Morale][0]; turn++)
        {
            Assert.False(world.Knows(germany, TechnologyLine.Morale));
            world.StartTurnOf(germany);
        }
        // Notices are raised by a call of their own, after the turns have started.
        world.RaiseNotices(germany);
        Assert.Equal((true, Notice.TechnologyKnown), (world.Knows(germany, TechnologyLine.Morale), world.EventOf(germany, 0).Notice));
    }

    [Theory]
    [InlineData(TechnologyLine.TroopsOfClass2, TechnologyLine.TroopsOfClass1, 1)]
    [InlineData(TechnologyLine.TroopsOfClass3, TechnologyLine.TroopsOfClass2, 0)]
    public void HeavierTroopsFollowLighterOnes(TechnologyLine heavier, TechnologyLine lighter, int step)
    {
        // Steps count from 0: the first step of class 2 needs the second of class 1, while that of
        // class 3 needs only the first of class 2.
        game.World.SetTechnology(germany, lighter, step, '-');
        Assert.True(game.World.Country_Do_Check_IfTechnology_IsBlocked(germany, heavier, 0));
        game.World.SetTechnology(germany, lighter, step, '+');
        Assert.False(game.World.Country_Do_Check_IfTechnology_IsBlocked(germany, heavier, 0));
    }
}
