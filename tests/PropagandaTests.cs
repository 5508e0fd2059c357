/*
 * Buys propaganda from the panel of the Polish capital and compares shares, stability, support of
 * the war and gold before and after. The constructor leaves the propaganda panel open with two
 * levels of the technology known, and each test goes on from there. Power moves the slider for the
 * strength, and accept or cancel ends the matter. Values are first lowered where a test needs room
 * for them to grow.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Gold for ideologies, support of the war and stability, from the panel of a region.</summary>
public sealed class PropagandaTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    readonly int home;

    public PropagandaTests()
    {
        game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
        home = game.World.CapitalOf(poland);
        for (int level = 0; level < 2; level++) game.World.SetTechnology(poland, TechnologyLine.Propaganda, level, '+');
        // Exactly the price of the second step of power. Accepting that step leaves 0, and the
        // third can't be paid.
        Gold = 750;
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", home);
        game.Click("chp switch to statistics");
        game.Click("chp mtb propaganda");
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Read through the world, but written straight into the first of the country's float values,
    /// without the rules of earning and spending.
    /// </summary>
    float Gold { get => game.World.Gold(poland); set => game.World._Data.Ctrs_Float_Variables[poland][0] = value; }

    /// <summary>
    /// Setting the value stands for the drag, and the call after it for the tap that makes the
    /// panel take notice.
    /// </summary>
    void Power(int step)
    {
        ((Slider)game.Find("act m0 button slider")).Value = step;
        game.MUI_P_TapOn_Buttons("act m0 button slider");
    }

    /// <summary>The shares of ideologies, stability and support of the war at home, and the gold.</summary>
    float[] State => [.. game.World._Data.LandReg_Ideology_Procentage[home][..5], game.World.LandReg_Stability[home], game.World.LandReg_WarSupport[home], Gold];

    [Fact]
    public void CancelLeavesEverythingAsItWas()
    {
        float[] before = State;
        game.Click("act m0 button kind", 6);
        Power(2);
        game.Frames(3);
        stage.Picture(game, "propaganda");
        Assert.Empty(game.Scene.CutTexts);
        game.Click("act m0 button cancel");
        Assert.Equal(before, State);
        Assert.True(game.Find("chp mtb propaganda").ShownInTree);
        Games.CheckCounters(game);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(6)]
    public void WhatIsPaidForGrowsByThePower(int kind)
    {
        // Fifty points less leave room for a gain of 10, and ideology 0 is raised so that the
        // others start low. Near the upper end the gain could be cut short and the comparison
        // would fail.
        game.World.Region_Do_Increase_Stability(home, -50);
        game.World.Region_Do_Increase_WarSupport(home, -50);
        game.World.Region_Do_Increase_Ideology(home, 0, 100);
        float[] before = State;
        game.Click("act m0 button kind", kind);
        // 900 gold are more than there are.
        Power(3);
        game.Click("act m0 button accept");
        // What can't be paid changes nothing and leaves the panel open, so the next step can be
        // tried at once.
        Assert.Equal(before, State);
        Power(2);
        game.Click("act m0 button accept");
        Assert.Equal(0, Gold);
        // State lists stability at 5 and support at 6, while the panel has them the other way
        // round. Kind 5 therefore reads place 6, kind 6 reads place 5, and kind 1 reads its own.
        // An ideology gains .1 as a share, the other two 10 points.
        Assert.Equal(kind < 5 ? .1f : 10, State[kind == 5 ? 6 : kind == 6 ? 5 : kind] - before[kind == 5 ? 6 : kind == 6 ? 5 : kind], .001f);
        Games.CheckCounters(game);
    }

    /// <summary>Regions of others that border on the own land.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TheLastTechnologyReachesNeighbours(int level)
    {
        // The panel is closed before the technology changes and opened again after it, so that it
        // is set up with the new level.
        game.Click("act m0 button cancel");
        game.World.SetTechnology(poland, TechnologyLine.Propaganda, level, '+');
        game.Click("chp mtb propaganda");
        game.Click("act m0 button kind", 6);
        bool IsOurs(int r) => game.World.LandReg_Controller_ID[r] == poland;
        // A region on land under another country's control that touches at least one of ours.
        // Regions that nobody controls are left out.
        int region = game.PressRegion(r => r >= 0 && game.World.LandReg_Controller_ID[r] >= 0 && !IsOurs(r) && game.World.Map.LandReg_Neighbors[r].in_land.Any(IsOurs));
        game.World.Region_Do_Increase_Stability(region, -50);
        float before = game.World.LandReg_Stability[region];
        game.Frames(3);
        if (level == 2) stage.Picture(game, "propaganda-neighbours");
        game.Click("act m0 button accept");
        // At level 1 the neighbour gains nothing and 250 of the 750 gold are gone. At level 2 it
        // gains 2 points and 500 are gone.
        Assert.Equal((level == 2 ? 2 : 0, level == 2 ? 250 : 500), (game.World.LandReg_Stability[region] - before, Gold));
        Games.CheckCounters(game);
    }
}
