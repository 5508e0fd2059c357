/*
 * Presses the pause panel of a running game and checks what its buttons, colors and windows do to
 * the map, the settings and the panel of a region. Each test gets a fresh stage and a game on it,
 * and the tests that press the panel open it with "mui open pau". Results are read from the scene
 * itself: the colors of the RegionMap, or whether a control is shown. Settings belong to the stage
 * and not to a game, so a second game on the same stage has to find the choices of the first.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The pause panel and what it changes, pressed as a player does.</summary>
public sealed class PauseTests : IDisposable
{
    readonly TestStage stage = new(keepsGoing: true);
    readonly GamePlayScr game;

    public PauseTests() => game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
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
        // Nothing may darken the map behind the mixer, or the player couldn't judge the color.
        Assert.Equal(0, game.Windows.Behind.Color.A);

        // By the outer half of the handle, which stands at the left end.
        var slider = (Slider)game.Find("act m8 button slider color");
        var (x, y) = slider.Middle;
        // Four points left of the slider's edge is still on the handle, because the handle is
        // centered on that edge. The drag to the middle then has to change the color before
        // anything is accepted.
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
        // The quit button stands for the whole pause panel: hidden while the other window is open,
        // back once that is closed.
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
        // The value was set without the pointer, so the tap that goes with it is sent by hand.
        game.MUI_P_TapOn_Buttons("act m8 button slider color");
        game.Click("act m8 button accept");
        Assert.True(((Choice)game.Find("pau lp button sea custom")).Chosen);
        var sea = Map(game).SeaColor;
        Assert.NotEqual(Color.White, sea);
        stage.Picture(game, "pause-own-sea");

        // A ready color takes the place of the mixed one, and the custom button has to bring the
        // mixed one back unchanged.
        game.Click("pau lp button sea", 4);
        Assert.NotEqual(sea, Map(game).SeaColor);
        game.Click("pau lp button sea custom");
        Assert.Equal(sea, Map(game).SeaColor);
        // The new game reads the color from the settings of the stage. A difference below .001 is
        // allowed for what storing may round off.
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
        // The page of the army needs a living army. One is hired if the scenario has put none into
        // the first region that Poland controls.
        if (!game.World.LandReg_Classes[home].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
        game.World.LandReg_Classes[home].Army.MovePoints = 1;
        game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", home);
        stage.Picture(game, $"region-buttons-{position}");
        // The question proves that the button could be pressed at this position. It is answered
        // with b, so that the pages of the region can be pressed next.
        game.Click("chp mtb disband");
        Assert.True(IsShown("eve button a"));
        game.Click("eve button b");
        game.Click("chp switch to region");
        game.Click("chp switch to buildings");
        Assert.True(((Choice)game.Find("chp switch to buildings")).Chosen);
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(99, 0)]
    [InlineData(-5, 0)]
    public void AStoredChoiceThatIsNotOnOfferIsTheUsualOne(int stored, int chosen)
    {
        // Stored before the game is made, since the panel takes its choice over when it is built.
        // Position 2 is on offer and stays 2, while 99 and -5 lie outside and become 0.
        stage.Stage.Settings.Set("PAU_P_Interface_Parameter_2", stored);
        var next = Games.New(stage, scenario: 0, players: poland);
        Assert.True(((Choice)next.Find("pau rp button uiposition", chosen)).Chosen);
    }
}
