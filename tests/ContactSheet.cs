/*
 * Draws scenes one after another into the cells of one surface, left to right and then down, and
 * writes a PNG whenever the grid is full. Dispose writes the last sheet if it is only partly
 * filled, so the final pictures reach a file only when the sheet is disposed.
 */
using Engine;
using SkiaSharp;

namespace Tests;

/// <summary>Many pictures of a scene, several in one file, so that a long way through the game can be looked at.</summary>
sealed class ContactSheet(TestStage stage, string name, int columns, int rows) : IDisposable
{
    const int width = 780, height = width * 9 / 16, gap = 4;

    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(columns * (width + gap), rows * (height + gap)));
    int pictures;

    public void Add(SceneController scene)
    {
        scene.BeforeDrawing();
        int place = pictures++ % (columns * rows);
        // The surface is used again for the next sheet, so the old pictures have to go before its
        // first cell is drawn.
        if (place == 0) surface.Canvas.Clear();
        using var one = stage.Drawn(scene.Scene, width, height);
        surface.Canvas.DrawImage(one, place % columns * (width + gap), place / columns * (height + gap), SKSamplingOptions.Default);
        if (place == columns * rows - 1) Keep();
    }

    void Keep()
    {
        // Sheets count from 1: with 3 columns and 2 rows, 6 pictures give (6 - 1) / 6 + 1 = 01,
        // and the seventh opens 02.
        using var file = File.Create(TestStage.PictureFile($"{name}-{(pictures - 1) / (columns * rows) + 1:00}"));
        surface.PeekPixels().Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.NoFilters, 1));
    }

    public void Dispose()
    {
        if (pictures % (columns * rows) > 0) Keep();
        surface.Dispose();
    }
}
