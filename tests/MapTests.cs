/*
 * Tries one map control by itself, without a game: a scene holds the map and a button above it, a
 * pointer or two fingers act on it, and whatever is sent lands in a list. The tests of gestures
 * compare which place of the map lies under a point before and after. Those of drawing let a
 * painter work on a Skia surface, often in several rounds until nothing is left to do, and compare
 * pixels. The atlas is loaded once and shared; the rest is built anew for each test.
 */
using Engine;
using SkiaSharp;
using Xunit;

namespace Tests;

/// <summary>The map under the player's hand.</summary>
public sealed class RegionMapTests : IDisposable
{
    static readonly Atlas atlas = new(Path.Combine(Art.Folder(), "maps", "map0"));
    readonly TestStage stage = new();
    readonly List<string> sent = [];
    readonly Scene scene = new();
    readonly RegionMap map = new(atlas, "map");
    readonly Pointer pointer;

    public RegionMapTests()
    {
        pointer = new Pointer(scene, new FrameTasks(error => throw error), stage.Stage.Letters, sent.Add);
        scene.Holds(new Layer { map.Size(800, 450) }, new Button("above").Size(40, 40).At(300, 0));
        (map.CenterX, map.CenterY) = (1745, 1345);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void APressMeansTheRegionUnderIt()
    {
        pointer.Press(10, 20);
        pointer.Release(11, 20);
        Assert.Equal(["map"], sent);
        Assert.Equal(atlas.RegionAt(map.Pressed.X, map.Pressed.Y), map.PressedRegion);
        Assert.True(map.PressedRegion >= 0);
    }

    [Fact]
    public void ADragMovesTheMapAndIsNoPress()
    {
        var under = map.PlaceAt(0, 0);
        pointer.Press(0, 0);
        pointer.Move(60, -30);
        // The release lies beyond the last move, and the map must follow that last stretch too.
        pointer.Release(100, -50);
        var now = map.PlaceAt(100, -50);
        Assert.Equal(under.X, now.X, tolerance: .1f);
        Assert.Equal(under.Y, now.Y, tolerance: .1f);
        Assert.Empty(sent);
    }

    [Fact]
    public void ADoubleClickIsOnePressButItsSecondHalfCanDrag()
    {
        for (int i = 0; i < 2; i++)
        {
            pointer.Press(0, 0);
            pointer.Release(0, 0);
        }
        var under = map.PlaceAt(0, 0);
        pointer.Press(0, 0);
        pointer.Release(60, 0);
        Assert.Equal(["map"], sent);
        Assert.Equal(under.X, map.PlaceAt(60, 0).X, tolerance: .1f);
    }

    /// <summary>In the editor one gives region after region to a country.</summary>
    [Fact]
    public void QuickPressesOnRegionsSideBySideAllCountButATremblingHandPressesOnce()
    {
        int RegionAt(float x) => map.PlaceAt(x, 0) is var place ? atlas.RegionAt(place.X, place.Y) : -1;
        // Looks for the first x where one land region ends and another begins, with the same two
        // regions still found 4 units to either side. First throws if there is no such border.
        float border = Enumerable.Range(0, 300).First(x => RegionAt(x) >= 0 && RegionAt(x + 1) >= 0 && RegionAt(x) != RegionAt(x + 1)
            && RegionAt(x - 4) == RegionAt(x) && RegionAt(x + 5) == RegionAt(x + 1));
        int[] Pressed(params float[] places) => [.. places.Select(x =>
        {
            int before = sent.Count;
            pointer.Press(x, 0);
            pointer.Release(x, 0);
            return sent.Count - before;
        })];
        // Each of these lies 9 units from the last and on the other region, so none is taken for
        // the second half of a double click.
        Assert.Equal([1, 1, 1], Pressed(border - 4, border + 5, border - 4));
        pointer.Forget();
        Assert.Equal([0], Pressed(border + 5));
        // The third press is on the other region too, but only 3 units from border - 1, so it
        // counts as a tremble and gives 0.
        Assert.Equal([1, 1, 0], Pressed(border + 200, border - 1, border + 2));
    }

    [Fact]
    public void AMapThatHasBeenLetGoStaysWhereItIs()
    {
        pointer.Press(0, 0);
        pointer.Move(60, -30);
        float center = map.CenterX;
        pointer.LetGo();
        pointer.Move(90, 0);
        pointer.Release(90, 0);
        Assert.Equal(center, map.CenterX);
        Assert.Empty(sent);
    }

    [Fact]
    public void TwoFingersZoomAndNeitherPressNorDrag()
    {
        var fingers = new Fingers(pointer);
        float seen = map.Seen;
        fingers.Press(7, -20, 0);
        fingers.Press(8, 20, 0);
        var between = map.PlaceAt(20, 0);
        fingers.Move(8, 60, 0);
        // The fingers part from 40 units to 80, so half as much of the map is seen. Their middle
        // moves from 0 to 20, and the place that was at 20 stays there.
        Assert.Equal(seen / 2, map.Seen, tolerance: .001f);
        Assert.Equal(between.X, map.PlaceAt(20, 0).X, tolerance: .1f);
        fingers.Release(8, 60, 0);
        // One finger is still down, but after a zoom it must neither drag the map nor count as a
        // press when it goes.
        fingers.Move(7, -90, 50);
        fingers.Release(7, -90, 50);
        Assert.Equal(between.X, map.PlaceAt(20, 0).X, tolerance: .1f);
        Assert.Empty(sent);
        fingers.Press(9, 0, 0);
        fingers.Release(9, 0, 0);
        Assert.Equal(["map"], sent);
    }

    [Fact]
    public void TheWheelZoomsToThePointerAndAPressOnAControlNeverReachesTheMap()
    {
        var under = map.PlaceAt(120, 80);
        pointer.Wheel(120, 80, 3);
        Assert.Equal(under.X, map.PlaceAt(120, 80).X, tolerance: .1f);
        Assert.True(map.Seen < .2f);
        pointer.Press(300, 0);
        pointer.Move(330, 60);
        pointer.Release(330, 60);
        Assert.Equal(under.X, map.PlaceAt(120, 80).X, tolerance: .1f);
    }

    [Fact]
    public void TheSliderOfTheZoomFollowsTheWheel()
    {
        // The slider runs over the indexes of the steps, so its highest value is the last index.
        // Giving it to the map sets its value at once, here to 6.
        var closeUp = new Slider("zoom", RegionMap.UsualSteps.Length - 1);
        map.CloseUp = closeUp;
        Assert.Equal(6, closeUp.Value);
        pointer.Wheel(0, 0, 3);
        Assert.Equal(11, closeUp.Value);
        pointer.Wheel(0, 0, -99);
        Assert.Equal(0, closeUp.Value);
    }

    /// <summary>The new picture takes a while. What is shown until then must be the same places, also where the old picture ends.</summary>
    [Theory]
    [InlineData(1.4f, 0, 0)]
    [InlineData(.4f, 0, 0)]
    [InlineData(1, 700, -300)]
    public void UntilTheMapIsPaintedAnewItsOldPictureShowsTheSamePlaces(float nearer, float aside, float up)
    {
        using var surface = SKSurface.Create(new SKImageInfo(1280, 720));
        using var seen = new SKBitmap(1280, 720);
        // The product is cut to 24 bits, which gives the regions very different colours: region 5
        // gets 0x246769. A picture in the wrong place then shows up as a large difference.
        for (int region = 0; region < 300; region++) map.Show(region, Color.Hex((uint)(region * 0x3A7B15 & 0xFFFFFF)), default, region % 20);
        var painter = new Painter(stage.Stage.Art, stage.Stage.Letters);
        while (painter.Draw(scene, surface.Canvas, seen.Info.Size) && painter.GoesOn) { }
        // Turns a magnification into steps of the wheel, each worth a factor of 1.2: 1.4 gives
        // about 1.8, .4 about -5, and 1 gives 0, so the last case only drags.
        pointer.Wheel(0, 0, MathF.Log(nearer, 1.2f));
        map.Drag(aside, up);
        // There must be work left after this first round, or the finished picture would be
        // compared with itself.
        Assert.True(painter.Draw(scene, surface.Canvas, seen.Info.Size) && painter.GoesOn);
        SKColor[] first = Pixels();
        while (painter.GoesOn) painter.Draw(scene, surface.Canvas, seen.Info.Size);
        Assert.InRange(first.Zip(Pixels(), (a, b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue)).Average(), 0, 30);

        SKColor[] Pixels()
        {
            // Both readings go through the same bitmap, but Pixels hands out a new array, so the
            // first picture survives the second reading.
            surface.ReadPixels(seen.Info, seen.GetPixels(), seen.RowBytes, 0, 0);
            return seen.Pixels;
        }
    }

    /// <summary>Whose land it is can still be seen.</summary>
    [Theory, InlineData(1), InlineData(.5f), InlineData(.2f)]
    public void OnOccupiedLandTheColourOfWhoRulesPrevails(float seen)
    {
        map.Seen = seen;
        for (int region = 0; region < 600; region++) map.Show(region, Color.Hex(0xA04040), Color.Hex(0x4040A0), 0);
        using var surface = SKSurface.Create(new SKImageInfo(1280, 720));
        using var drawn = new SKBitmap(1280, 720);
        var painter = new Painter(stage.Stage.Art, stage.Stage.Letters);
        while (painter.Draw(scene, surface.Canvas, drawn.Info.Size) && painter.GoesOn) { }
        surface.ReadPixels(drawn.Info, drawn.GetPixels(), drawn.RowBytes, 0, 0);
        // Water is blue, too, but greener.
        int owners = drawn.Pixels.Count(pixel => pixel.Red > pixel.Blue + 20), rulers = drawn.Pixels.Count(pixel => pixel.Blue > pixel.Red + 20 && pixel.Green < pixel.Red + 10);
        // The share is taken of red and blue land alone; pixels that are neither fall out of the
        // sum. The second colour given to Show must win, but leave at least a fifth to the first.
        Assert.InRange((float)rulers / (owners + rulers), .6f, .8f);
    }

    /// <summary>While one chooses where an army goes. The press itself must not wait for all that land, and whatever happens meanwhile must be seen in the end.</summary>
    [Fact]
    public void AllLandButTheMarkedIsMutedInItsOwnTime()
    {
        using var surface = SKSurface.Create(new SKImageInfo(1280, 720));
        for (int region = 0; region < 300; region++) map.Show(region, Color.Hex(0xA04040), default, region % 20);
        // On a busy machine each picture may take long.
        long now = 0;
        // Each look at the clock moves it on by 20,000, so the painter finds its time used up
        // quickly and has to spread the work over rounds.
        var painter = new Painter(stage.Stage.Art, stage.Stage.Letters) { Clock = () => now += 20_000 };
        int near = atlas.RegionAt(map.CenterX, map.CenterY), next = Enumerable.Range(1, 300).Select(x => atlas.RegionAt(map.CenterX + x, map.CenterY)).First(r => r >= 0 && r != near);
        var colored = Rest();
        map.MutesTheRest = true;
        map.Show(near, Color.Hex(0xA04040), default, near % 20, Color.Hex(0x66BE74));
        // The first picture after the press is still the old one, byte for byte: the muting comes
        // later.
        Assert.Equal(colored, Draw(painter));
        map.Show(next, Color.Hex(0x4040A0), default, 7);
        var muted = Rest();
        // A painter with nothing kept from before draws the end state in one go, and the one that
        // got there by stages must match it.
        Assert.Equal(Draw(new Painter(stage.Stage.Art, stage.Stage.Letters)), muted);
        Assert.NotEqual(colored, muted);
        map.MutesTheRest = false;
        map.Show(near, Color.Hex(0xA04040), default, near % 20);
        map.Show(next, Color.Hex(0xA04040), default, next % 20);
        Assert.Equal(colored, Rest());

        byte[] Draw(Painter by)
        {
            by.Draw(scene, surface.Canvas, new SKSizeI(1280, 720));
            using var drawn = surface.Snapshot();
            return drawn.PeekPixels().GetPixelSpan().ToArray();
        }
        byte[] Rest()
        {
            do Draw(painter);
            while (painter.GoesOn);
            return Draw(painter);
        }
    }

    /// <summary>A large window is drawn by several hands at once.</summary>
    [Fact]
    public void ALargeWindowShowsWhatOneHandWouldHaveDrawnAndAKeptPictureStaysAsItWas()
    {
        SKSizeI size = new(1920, 1080);
        using var shared = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        using var alone = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        // Within a layer only one hand can draw.
        alone.Canvas.SaveLayer();
        Painter first = new(stage.Stage.Art, stage.Stage.Letters), second = new(stage.Stage.Art, stage.Stage.Letters);
        first.Draw(scene, shared.Canvas, size);
        using var kept = shared.Snapshot();
        byte[] before = kept.PeekPixels().GetPixelSpan().ToArray();
        map.Drag(60, 30);
        first.Draw(scene, shared.Canvas, size);
        second.Draw(scene, alone.Canvas, size);
        // The layer's pixels reach the surface only now, so this has to come before the
        // comparison.
        alone.Canvas.Restore();
        Assert.True(kept.PeekPixels().GetPixelSpan().SequenceEqual(before));
        // Without this the check above could pass simply because the drag changed nothing in the
        // picture.
        Assert.False(shared.PeekPixels().GetPixelSpan().SequenceEqual(before));
        Assert.True(shared.PeekPixels().GetPixelSpan().SequenceEqual(alone.PeekPixels().GetPixelSpan()));
    }

    sealed class TestScene(Stage stage) : SceneController(stage)
    {
        public override void Warn(string what) { }
    }
}
