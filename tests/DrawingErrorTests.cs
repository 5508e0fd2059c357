/*
 * Checks that a failure while a picture is made is told once and stops nothing else. One test
 * breaks a division type in the world and runs the game's frame steps over it; the other paints a
 * label without text through a Painter of its own. Both read the outcome from the stage's log.
 */
using Engine;
using Game;
using SkiaSharp;
using Xunit;

namespace Tests;

/// <summary>A mistake in what is shown costs that alone: the player is told once, goes on, and can save.</summary>
public sealed class DrawingErrorTests : IDisposable
{
    readonly TestStage stage = new(keepsGoing: true, drawsTheRest: true);
    public void Dispose() => stage.Dispose();

    [Fact]
    public void APanelThatFailsIsToldOnceAndAllElseGoesOn()
    {
        var game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
        // Only the bar with the income asks what each division costs.
        ref int division = ref game.World.ArmyIn(game.World.ArmiesOf(poland).First()).Divisions_Types[0];
        // The local is a ref into the army's array, so the bad value and the later repair both
        // land in the world that gets saved.
        int sound = division;
        division = 99;
        for (int picture = 0; picture < 3; picture++)
        {
            game.Follow();
            game.BeforeDrawing();
        }
        Assert.True(stage.Stage.Log.TakeTrouble(out _));
        Assert.False(stage.Stage.Log.TakeTrouble(out _));
        division = sound;
        Assert.True(game.Data_Save(1));
    }

    [Fact]
    public void AControlThatCannotBeDrawnLeavesTheOthersInTheirPlace()
    {
        using var surface = SKSurface.Create(new SKImageInfo(800, 450));
        Color Drawn(string text)
        {
            var scene = new Scene();
            scene.Holds(
                new ScrollList { new Label { Text = text }.Size(100, 20) }.Size(100, 100).At(-200, 0),
                new Cover { Color = Color.Hex(0x00FF00) }.Size(50, 50).At(300, 0));
            surface.Canvas.Clear();
            new Painter(stage.Stage.Art, stage.Stage.Letters) { Failed = stage.Stage.DrawingFailed }.Draw(scene, surface.Canvas, new SKSizeI(800, 450));
            // Skia counts 1 on a canvas with no open Save, so a control that fails midway must
            // still have its saves undone.
            Assert.Equal(1, surface.Canvas.SaveCount);
            using var picture = surface.Snapshot();
            using var pixels = SKBitmap.FromImage(picture);
            // This is 300 right of the picture's middle, where the cover was put.
            var pixel = pixels.GetPixel(700, 225);
            return new(pixel.Red / 255f, pixel.Green / 255f, pixel.Blue / 255f);
        }
        Assert.Equal(Drawn("A"), Drawn(null!));
        Assert.True(stage.Stage.Log.TakeTrouble(out _));
    }
}
