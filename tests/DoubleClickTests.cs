/*
 * Checks how the screens react when presses follow each other quickly. The first test plays the
 * same list of presses twice, on separate stages, with the last press single in one run and double
 * in the other, and compares what is seen and saved. The second shows that Enter doesn't accept
 * what has only just opened. The third shows the opposite rule for a button that stays where it
 * is: repeated presses all count. TourTests turns the lists into presses and carries them out.
 */
using Engine;
using Xunit;

namespace Tests;

/// <summary>A nervous hand presses twice, and decides no more than a calm one.</summary>
public sealed class DoubleClickTests
{
    /// <summary>
    /// Openings shared by several cases. The parts are separated by commas, and each continues in
    /// the window that the one before has opened, so their order matters.
    /// </summary>
    const string negotiations = "mui open diplomacy, dil country: Ukraine, mpm negotiations, dio add an offer",
        club = "mui open organizations, orl create organization, type X, act m11 button accept, orm m1 add offer button, "
            + "orm m1 title button 1, orm offer invite, act m12 country, orm m1 add offer button, orm m1 title button 0, orm offer disband",
        editor = "mmn button new game, ngm map rp scenario official 0, ngm map cp edit, ngm ttl button 2";

    /// <param name="presses">Only the last of them is doubled. What it brings, or what it has hidden, lies under the second one.</param>
    /// <param name="right">How far from its middle that is, in parts of its size.</param>
    [Theory]
    [InlineData(negotiations + ", dio offer button: Exchange regions, (own land), act m10 button accept", .2f, .4f)]
    [InlineData(negotiations + ", dio offer button: War, dio add an offer, dio close", -.2f)]
    [InlineData(negotiations + ", dio offer button: Alliance, dio ultimatum offer, act m9 button accept")]
    [InlineData(negotiations)]
    [InlineData(club + ", orm vote up 0")]
    [InlineData("mui open country, gvm title button 2, gvm m3 technology button 10, gvm m3 technology research button")]
    [InlineData("mui open country, gvm title button 3, gvm m4 button control")]
    [InlineData("mui open country, gvm title button 3, gvm m4 disband recruits, act m5 button if, type 100, act m5 button a", -.2f)]
    [InlineData("mui open country, gvm title button 4, gvm m5 button inputfield, type 5000, gvm m5 button build")]
    [InlineData("mui open country, gvm m1 change color, act m8 button slider color, act m8 button accept")]
    [InlineData("(missiles stand at the border), chp switch to missiles, chp missile button, chp missile strike on army, (an enemy on the map), stk button a")]
    [InlineData("(a region with an army), uui troop")]
    [InlineData("mui open diplomacy")]
    [InlineData("mui open event")]
    [InlineData("mui open event, eve button a")]
    [InlineData(editor + ", ngm ctr lp add organization, ngm ttl close, mmn button tutorial, eve button a")]
    [InlineData(editor + ", ngm ctr lp add organization")]
    [InlineData(editor + ", ngm ctr lp add war")]
    public void ADoubleClickDoesWhatOneClickDoes(string presses, float right = 0, float up = 0)
    {
        // Both runs are complete games of their own, so nothing that the first one does can reach
        // the second.
        Assert.Equal(After(isNervous: false), After(isNervous: true));

        string After(bool isNervous)
        {
            using var stage = new TestStage();
            var scene = TourTests.Begin(stage, presses);
            string[] each = [.. TourTests.Presses(presses)];
            // All but the last press are made calmly and identically in both runs.
            foreach (string press in each[..^1]) TourTests.Do(scene, press);
            // The offset applies to the single click as well, so the runs differ only in the
            // second click. With right at -.2f the point lies a fifth of the button's width left
            // of its middle.
            TourTests.Do(scene, each[^1], isNervous, right, up);
            // What is seen reveals a window opened or closed by mistake; what is saved reveals a
            // decision that the screen doesn't show.
            return scene.Seen() + TourTests.Saved(scene);
        }
    }

    /// <summary>What one Enter has opened the next one accepts, but not before the player could have seen it.</summary>
    [Theory]
    [InlineData("mui open event", "eve button a")]
    [InlineData("gvm m1 change name", "act m2 1")]
    public void AQuickSecondEnterAcceptsNothing(string opens, string accepts)
    {
        using var stage = new TestStage();
        var game = Sample.Game(stage);
        // The button that changes the name is in the country window, while the event can be opened
        // from the main screen.
        if (opens != "mui open event") game.Click("mui open country");
        // Enter goes to the control that has the focus.
        game.Scene.Focused = game.Find(opens);
        // The pause in frames before each Enter, and whether the accepting button is shown
        // afterwards. The first Enter opens the window, the second comes after 8 frames and is
        // ignored, the third comes after 30 and accepts, which closes it.
        foreach (var (pause, isOpen) in ((int, bool)[])[(30, true), (8, true), (30, false)])
        {
            game.Frames(pause);
            game.Keyboard.Press(Key.Enter);
            game.Frames(1);
            // Searches the whole scene for a button that is shown and sends this press; being in
            // the tree but hidden doesn't count.
            Assert.Equal(isOpen, Hand.All(game.Scene).OfType<Button>().Any(button => button.ShownInTree && button.Sends == accepts));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void FiveQuickPressesHireFiveDivisions(bool byKey)
    {
        using var stage = new TestStage();
        var game = Sample.Game(stage);
        // Opens the list of troops in a region with an army. Whatever these presses hire is done
        // before the first count.
        foreach (string press in TourTests.Presses("(a region with an army), chp open/close hire troops, chp hire troop button 0, eve button b")) TourTests.Do(game, press);
        // Counts the filled places in the armies on land; an empty one holds -1.
        int Divisions() => game.World.LandReg_Classes.Sum(region => region.Army.Divisions_Types.Count(type => type >= 0));
        int before = Divisions();
        var hire = game.Find("chp hire troop button");
        // Measured once. The taps all go to this point, so the button has to stay there while
        // divisions are added.
        var (x, y) = hire.Middle;
        if (byKey) game.Scene.Focused = hire;
        // Long enough for the first press to stand apart from those that led here.
        game.Frames(30);
        for (int i = 0; i < 5; i++)
        {
            // The same 8 frames after which AQuickSecondEnterAcceptsNothing ignores an Enter. Here
            // nothing new has opened, so the press counts.
            game.Frames(8);
            game.BeforeDrawing();
            if (byKey) game.Keyboard.Press(Key.Enter);
            else game.Tap(x, y);
        }
        // Exactly five: a lost press would give fewer, and one counted twice would give more.
        Assert.Equal(before + 5, Divisions());
    }
}
