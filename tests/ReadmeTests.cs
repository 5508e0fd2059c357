/*
 * Saves a frame of the sample game through the test stage, then re-encodes that picture as the
 * WebP beside the art folder; being explicit, the test is left out of an ordinary run.
 */
using Engine;
using SkiaSharp;
using Xunit;

namespace Tests;

/// <summary>The picture at the head of the README. "./test Readme" makes it anew.</summary>
public sealed class ReadmeTests : IDisposable
{
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    [Fact(Explicit = true)]
    public void ShowsTheGameAsItIsNow()
    {
        var game = Sample.Game(stage);
        game.Do("LandArmy 82");
        stage.Picture(game, "readme");
        using var picture = SKImage.FromEncodedData(TestStage.PictureFile("readme"));
        using var file = File.Create(Path.Combine(Path.GetDirectoryName(Art.Folder())!, "README.webp"));
        picture.Encode(SKEncodedImageFormat.Webp, 85).SaveTo(file);
    }
}
