using Engine;
using SkiaSharp;

namespace Desktop;

/// <summary>The compass of the game, in the bar of the system and on the program itself.</summary>
public static class Badge
{
    /// <param name="side">In pixels.</param>
    public static SKBitmap Draw(Stage stage, int side)
    {
        var scene = new Scene();
        var (gold, ground) = (scene.Theme.Bright, scene.Theme.Panel);
        scene.Holds(Disc(780, gold), Disc(724, ground), new Image("gi:compass") { Color = gold }.Size(620, 620).At(0, 0));
        var bitmap = new SKBitmap(side, side, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        new Painter(stage.Art, stage.Letters).Draw(scene, canvas, new SKSizeI(side, side));
        return bitmap;
    }

    static Image Disc(float width, Color color) => new Image { Round = true, Color = color }.Size(width, width).At(0, 0);
}
