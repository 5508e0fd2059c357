/*
 * Presses randomly chosen controls for thousands of rounds, in the main menu or in a fresh game,
 * and fails on any exception. Each round lets the stage hand over the next scene, runs a frame,
 * arranges the layout and then presses a control that is shown. A list of what each press held
 * goes into the error message.
 */
using Engine;
using Game;
using SkiaSharp;
using Xunit;

namespace Tests;

/// <summary>Presses whatever can be reached, thousands of times. It takes minutes, so only "./test Monkey" runs it.</summary>
public sealed class MonkeyTests : IDisposable
{
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    [Theory(Explicit = true)]
    [InlineData("menu", 1)]
    [InlineData("menu", 2)]
    [InlineData("menu", 3)]
    [InlineData("game", 1)]
    [InlineData("game", 2)]
    [InlineData("game", 3)]
    public void NothingThatIsPressedFails(string what, int seed)
    {
        SceneController scene = what == "menu" ? new MainMenuScr(stage.Stage) : Games.New(stage, players: netherlands);
        if (what != "menu") scene.ReadAhead();
        var painter = new Painter(stage.Stage.Art, stage.Stage.Letters);
        using var surface = SKSurface.Create(new SKImageInfo(640, 360));
        var dice = new Dice((ulong)seed);
        var done = new List<string>();
        try
        {
            for (int i = 0; i < 4000; i++)
            {
                scene = stage.Stage.Next(scene);
                scene.Frame();
                // The last entry is what the previous press held, so the pause comes only after
                // that one control and once nothing is held any more.
                if (scene.Scene.Held is null && done.Count > 0 && done[^1] == "Cover  ()") Thread.Sleep(4);
                scene.Scene.ArrangeAll();
                // Collected anew each round, because the last press may have changed what is
                // shown. Controls that send "quit" are left out.
                var controls = Hand.All(scene.Scene).OfType<Control>().Where(control => control.ShownInTree && !control.Sends.Contains("quit")).ToArray();
                var control = controls[dice.Below(controls.Length)];
                var (x, y) = control.Middle;
                // At most 0.4 of the size from the middle, so the press stays inside: on a width
                // of 100 it lands within 40, and the edge is at 50.
                x += control.Width * dice.Between(-.4f, .4f);
                y += control.Height * dice.Between(-.4f, .4f);
                scene.Pointer.Press(x, y);
                done.Add($"{scene.Scene.Held}");
                if (dice.Below(5) == 0) scene.Pointer.Move(x + 20, y + 5);
                scene.Pointer.Release(x, y);
                if (scene.Keyboard.TakesText) scene.Keyboard.Type("Ab<1");
                if (i % 20 == 0)
                {
                    scene.BeforeDrawing();
                    painter.Draw(scene.Scene, surface.Canvas, new SKSizeI(640, 360));
                }
            }
        }
        catch (Exception error)
        {
            throw new InvalidOperationException($"Pressed last:\n{string.Join('\n', done.TakeLast(12))}", error);
        }
    }
}
