/*
 * Paints small scenes into an 800 by 450 picture and reads single pixels back to check what the
 * painter does with colours, sizes and places. Most tests fill the shared scene, call Draw and
 * then probe the bitmap with At, whose origin is the middle of the picture with y pointing up. The
 * test of a leaving page paints frame after frame on one surface instead, since its result depends
 * on earlier frames. xUnit builds a new instance for each case, so scene, painter and stage start
 * fresh; the painter uses the stage's art and letters, so the stage is disposed only at the end.
 */
using Engine;
using Game;
using SkiaSharp;
using Xunit;
using static Engine.Placing;

namespace Tests;

/// <summary>What the painter promises, point by point.</summary>
public sealed class LookTests : IDisposable
{
    readonly TestStage stage = new();
    readonly Scene scene = new();
    readonly Painter painter;
    public LookTests() => painter = new Painter(stage.Stage.Art, stage.Stage.Letters);
    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Paints on the same canvas until the painter has nothing left to go on with, so the pixels
    /// are those of the last pass. The caller owns the bitmap and has to dispose it.
    /// </summary>
    SKBitmap Draw()
    {
        var picture = new SKBitmap(800, 450);
        using var canvas = new SKCanvas(picture);
        do painter.Draw(scene, canvas, picture.Info.Size);
        while (painter.GoesOn);
        return picture;
    }

    /// <summary>
    /// Turns scene coordinates into pixels: (0, 0) is pixel (400, 225), and (-370, 215) is pixel
    /// (30, 10), near the upper left corner.
    /// </summary>
    static SKColor At(SKBitmap picture, float x, float y) => picture.GetPixel((int)(400 + x), (int)(225 - y));

    /// <summary>
    /// The boxes leave room on different sides: one in the middle, one at the upper left corner,
    /// one near the right edge, and one 700 wide that leaves only 50 at either side.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 120, 130)]
    [InlineData(-370, 215, 50, 18)]
    [InlineData(350, -120, 90, 200)]
    [InlineData(0, 0, 700, 25)]
    public void AHintLeavesFreeWhatItExplains(float x, float y, float width, float height)
    {
        // White gives a red channel of 255 where nothing lies over it, so a dark hint on top would
        // fall below 90. The loops stay one unit inside the box, so its softened edge isn't
        // judged.
        scene.Add(new Image { Color = Color.White }.Size(width, height).At(x, y));
        scene.Hint = ("Bunker\nGives defense against aviation and missiles strikes", new(x, y, width, height), x);
        using var picture = Draw();
        // Only its shadow may lie there.
        for (float across = 1 - width / 2; across < width / 2 - 1; across++)
            for (float up = 1 - height / 2; up < height / 2 - 1; up++) Assert.InRange(At(picture, x + across, y + up).Red, 90, 255);
    }

    [Fact]
    public void NothingStaysBlueInAGreyTheme()
    {
        // The last two bring colours of their own that would fail if they were drawn as given:
        // 0x0E1217 has red 14 and blue 23, which is 9 apart, and 0xD8AC58 has 216 and 88.
        Node[] all =
        [
            new Choice("", look: Look.Row), new Choice("", look: Look.Tick), new Choice("", look: Look.Tab), new Choice("", look: Look.Tab) { Chosen = true },
            new Button("", look: Look.Card), new Button("", "ph:plus-bold", Look.Free),
                new Button("", "ph:plus-bold", Look.Round) { Off = true }, new Choice("", "ph:plus-bold", Look.Round) { Chosen = true },
            new TextField(), new Node().On(Surface.Well), new Node().On(Surface.Card), new Node().On(Surface.Plate), new Button { Off = true },
            new Button("", look: Look.Card) { Color = Color.Hex(0x0E1217) }, new Image { Color = Color.Hex(0xD8AC58) },
        ];
        scene.Theme = Themes.All[4];
        scene.Holds(new Cover { Color = scene.Theme.Panel }, new Grid(5, gap: 8) { all.Select(node => node.Size(0, 40)) }.Size(700, 200).At(0, 0));
        using var picture = Draw();
        foreach (var node in all)
        {
            var (x, y) = node.Middle;
            // Beside and above the middle, yet inside a cell 40 high, so the probe lands on the
            // surface of the node and not at its centre.
            var seen = At(picture, x + 9, y - 11);
            Assert.True(Math.Abs(seen.Red - seen.Blue) < 9, $"{node} is {seen}.");
        }
    }

    [Fact]
    public void ATileKeepsTheColoursThatItOffers()
    {
        scene.Theme = Themes.All[3];
        // The tile wears the panel and accent of theme 0 while theme 3 is in force. The middle
        // pixel has to match exactly, so even a slight tint from the current theme fails.
        scene.Add(new Choice("") { Color = Themes.All[0].Panel }.Size(80, 80).At(0, 0).Holds(new Image { Color = Themes.All[0].Accent }.Size(20, 20).At(0, 0)));
        using var picture = Draw();
        Assert.Equal(new SKColor(0xD8, 0xAC, 0x58), At(picture, 0, 0));
    }

    [Fact]
    public void ARingIsBroaderRoundALargeFlag()
    {
        var red = Color.Hex(0xFF0000);
        scene.Holds(new Button("", "flag/12", Look.Round) { Ring = red }.Size(19, 19).At(-50, 0), new Image("flag/12") { Round = true, Color = red }.Size(42, 42).At(50, 0));
        using var picture = Draw();
        // Walks eight pixels inward from the left edge and counts the strongly red ones. The edges
        // follow from place and size: -50 - 19 / 2 = -59.5 for the button and 50 - 42 / 2 = 29 for
        // the image.
        int Broad(float left) => Enumerable.Range(0, 8).Count(inward => At(picture, left + .5f + inward, 0) is { Red: > 200, Green: < 60 });
        Assert.True(Broad(-59.5f) < Broad(29));
    }

    [Fact]
    public void APageIsSeenUntilTheNextOneHasPushedItOut()
    {
        using var surface = SKSurface.Create(new SKImageInfo(800, 450));
        // Each call paints one frame before it reads the pixel, so the order of the calls is part
        // of the test.
        bool IsRed(float x)
        {
            painter.Draw(scene, surface.Canvas, new SKSizeI(800, 450));
            using var pixels = surface.PeekPixels();
            return pixels.GetPixelColor((int)(400 + x), 225).Red > 200;
        }
        scene.Animates = true;
        var page = new Image { Color = Color.Hex(0xFF0000) }.Size(200, 100).At(0, 0);
        scene.Holds(new Cover { Color = Color.Hex(0x0000FF) }, page);
        // This call also paints the one frame in which the page itself is shown. Later the page is
        // hidden and Leaving holds only a box and offsets, so red can only come from what this
        // frame left behind.
        Assert.True(IsRed(0));
        page.Shown = false;
        foreach (float aside in (float[])[40, 300])
        {
            // Pushed aside by 40, a page 200 wide covers -60 to 140: 40 is red and 40 - 120 = -80
            // is not. At 300 it covers 200 to 400, and 180 lies outside.
            scene.Leaving = (new(0, 0, 200, 100), aside, 0);
            Assert.Equal((true, false), (IsRed(aside), IsRed(aside - 120)));
        }
        scene.Leaving = null;
        // The page was last seen here, so a remnant of it would show at this place.
        Assert.False(IsRed(300));
    }

    /// <summary>One of the few regions that end at the edge of the paper.</summary>
    [Fact]
    public void LandGoesOnToTheEdgeOfTheMap()
    {
        var atlas = new Atlas(Path.Combine(Art.Folder(), "maps", "map0"));
        var map = new RegionMap(atlas, "") { Seen = .05f };
        for (int region = 0; region < 700; region++) map.Show(region, Color.Hex(0x60A050), default, region);
        // What fills the screen lies in the light of a lamp.
        scene.Add(map.Size(700, 440));
        (map.CenterX, map.CenterY) = (760, atlas.Height - 10);
        using var picture = Draw();
        var (_, edge) = map.PointOf(760, atlas.Height);
        // Averages 80 pixels in a row, so that single texels of the relief don't decide. The row 4
        // above the edge must be as bright as the one 60 above it.
        double Light(float up) => Enumerable.Range(-40, 80).Average(x => At(picture, x, edge + up).Red);
        Assert.Equal(Light(60), Light(4), tolerance: 5.0);
    }

    /// <summary>As the rules colour figures: red, green, and the grey one behind a line break.</summary>
    [Theory]
    [InlineData(0xEB695D, "-62")]
    [InlineData(0x7BC475, "58")]
    [InlineData(0xECE7DB, "\n-444")]
    public void FiguresOnAChosenRowCanBeRead(uint color, string text)
    {
        var figure = new Label(TextStyle.Value) { Text = text, Color = Color.Hex(color) };
        scene.Add(new Choice("", look: Look.Row) { Chosen = true }.Size(200, 25).At(0, 0).Holds(figure.Size(60, 14).At(0, 0)));
        using var picture = Draw();
        // The ground is read at 80, inside the row that ends at 100 but outside the figure that
        // ends at 30. The brightest pixel stands for the words, so they must be lighter than the
        // ground to pass.
        float ground = Light(At(picture, 80, 0)), words = 0;
        for (int x = -30; x < 30; x++)
            for (int y = -7; y < 7; y++) words = MathF.Max(words, Light(At(picture, x, y)));
        Assert.InRange((words + .05f) / (ground + .05f), 4, 8);

        // Relative luminance: the weights add up to 1, so white gives 1. The .05 added to both
        // sides in the ratio above is the usual allowance for stray light in contrast figures.
        static float Light(SKColor color) => .2126f * Part(color.Red) + .7152f * Part(color.Green) + .0722f * Part(color.Blue);
        static float Part(byte value) => MathF.Pow((value / 255f + .055f) / 1.055f, 2.4f);
    }

    [Fact]
    public void WordsSideBySideAreAsSmallAsTheSmallest()
    {
        static Button Says(string words) => new Button().Says(new Label { Text = words }).Size(80, 29);
        // Both say the same, so a narrower picture of the second can only mean smaller letters.
        // Its neighbour has the longer words and forces the size down for the whole row.
        Button first = Says("Historical"), second = Says("Historical");
        scene.Holds(
            new Row { first, Says("Historical") }.Size(200, 29).At(0, 60),
            new Row { second, Says("Organizations flags") }.Size(200, 29).At(0, 0));
        using var picture = Draw();
        Assert.InRange(WidthOfWords(second), 20, WidthOfWords(first) - 2);

        int WidthOfWords(Button button)
        {
            // Collects the columns near the middle of the button in which some pixel is bright;
            // the distance from first to last is the width. With no bright column the indexing
            // throws, which fails the test too.
            int[] lit = [.. Enumerable.Range(-36, 72).Where(x => Enumerable.Range(-8, 16).Any(y => At(picture, button.Middle.X + x, button.Middle.Y + y).Red > 150))];
            return lit[^1] - lit[0];
        }
    }
}
