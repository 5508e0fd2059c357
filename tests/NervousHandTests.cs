using System.Numerics;
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>A hand that drags, zooms, presses and opens whatever comes, in one window after the other. The map moves only by what it has done, and a press means what lay under it.</summary>
public sealed class NervousHandTests : IDisposable
{
    static readonly (float Width, float Height)[] windows = [(800, 450), (800, 600), (1050, 450), (1600, 450)];

    // Nothing here changes the world.
    static readonly string[] buttons =
    [
        "chp open/close", "chp switch to region", "chp switch to upgrades", "chp switch to buildings", "chp switch to statistics", "mui bg", "mui open pau", "pau main button view",
        "uui mode", "uui item", "vie button photo", "vie button quit", "mui open country", "mui open map", "mui open diplomacy", "mtb",
    ];

    readonly TestStage stage = new();
    readonly List<string> done = [];
    Dice dice = new(1);
    GamePlayScr? shown;

    public void Dispose() => stage.Dispose();

    GamePlayScr Game => shown!;
    RegionMap Map => (RegionMap)Game.Find("map press");
    Vector3 View => new(Map.CenterX, Map.CenterY, Map.Seen);

    [Theory]
    [InlineData(0, 5, 1)]
    [InlineData(1, 2, 2)]
    [InlineData(2, 0, 3)]
    public void TheMapMovesOnlyByTheHand(int map, int scenario, int seed)
    {
        dice = new((ulong)seed);
        shown = Games.New(stage, map, scenario, seed: 1, players: 1);
        Game.ReadAhead();
        Game.Scene.Animates = true;
        Game.Scene.ArrangeAll();
        Action[] deeds = [Drag, Drag, Zoom, Zoom, Tap, Tap, Tap, PressAnyButton, PressAnyButton, ChangeWindow];
        try
        {
            for (int i = 0; i < 800; i++)
            {
                deeds[dice.Below(i % 20 == 0 ? deeds.Length : deeds.Length - 1)]();
                Watch(dice.Below(3) == 0 ? 20 : dice.From(1, 5));
            }
        }
        catch (Exception error)
        {
            throw new InvalidOperationException($"{error.Message}\nDone last:\n{string.Join('\n', done.TakeLast(12))}", error);
        }
    }

    /// <summary>While the hand rests, the map stays, or goes straight on to where a press has sent it.</summary>
    void Watch(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            var (before, end) = (View, Game.MapView.GoesTo);
            Game.Frame();
            Game.BeforeDrawing();
            Assert.Equal(end, Game.MapView.GoesTo);
            Assert.Equal(Vector3.Distance(before, end), Vector3.Distance(before, View) + Vector3.Distance(View, end), tolerance: 1f);
            if (Game.Scene.Held == Map) Assert.Equal(before, View);
        }
    }

    (float X, float Y) AnyPlace() => (dice.Between(-.5f, .5f) * Game.Scene.Width, dice.Between(-.5f, .5f) * Game.Scene.Height);

    /// <summary>Any map: those in panels are the same control.</summary>
    RegionMap? MapAt(float x, float y) => Reach.At(Game.Scene, x, y) as RegionMap;

    /// <summary>It follows as far as it can, and never farther than the hand.</summary>
    void Drag()
    {
        var (x, y) = AnyPlace();
        if (MapAt(x, y) is not { } map) return;
        Game.BeginFrame(.5);
        Game.Pointer.Press(x, y);
        for (int i = dice.Below(5); i >= 0; i--)
        {
            var (toX, toY) = AnyPlace();
            var before = map.PointOf(0, 0);
            Game.Pointer.Move(toX, toY);
            var after = map.PointOf(0, 0);
            done.Add($"dragged from {x} {y} to {toX} {toY}");
            AssertFollows(after.X - before.X, toX - x);
            AssertFollows(after.Y - before.Y, toY - y);
            (x, y) = (toX, toY);
            if (map == Map) Watch(dice.Below(3));
        }
        Game.Pointer.Release(x, y);

        static void AssertFollows(float map, float hand) => Assert.InRange(map, Math.Min(0, hand) - .5f, Math.Max(0, hand) + .5f);
    }

    /// <summary>What lies under the pointer stays there, unless an edge of the map is in view.</summary>
    void Zoom()
    {
        var (x, y) = AnyPlace();
        if (MapAt(x, y) is not { } map) return;
        var (middleX, middleY) = map.Middle;
        var place = map.PlaceAt(x - middleX, y - middleY);
        float notches = dice.From(-6, 6);
        Game.Pointer.Wheel(x, y, notches);
        done.Add($"zoomed by {notches} at {x} {y}");
        var now = map.PointOf(place.X, place.Y);
        var ((left, top), (right, bottom)) = (map.PointOf(0, 0), map.PointOf(map.Atlas.Width, map.Atlas.Height));
        if (left < -map.Width / 2 - 1 && right > map.Width / 2 + 1) Assert.Equal(x - middleX, now.X, tolerance: .5f);
        if (top > map.Height / 2 + 1 && bottom < -map.Height / 2 - 1) Assert.Equal(y - middleY, now.Y, tolerance: .5f);
        if (map.Seen == RegionMap.Farthest) Assert.Equal((0, 0), (MathF.Round(left + right), MathF.Round(top + bottom)));
    }

    /// <summary>As long as the finger lies on it, the map waits. Then it means what was seen there.</summary>
    void Tap()
    {
        var (x, y) = AnyPlace();
        if (MapAt(x, y) != Map) return;
        var place = Map.PlaceAt(x, y);
        int region = Map.Atlas.RegionAt(place.X, place.Y);
        int[] meant = [region, .. Map.Standing.Where(mark => Map.BoxOf(mark).Around(5, 5).Holds(x, y)).Select(mark => mark.Id)];
        var (before, chosen) = (View, Game.Selection.Scene_Region_Selected_A_ID_Currenting);
        Game.BeginFrame(.5);
        Game.Pointer.Press(x, y);
        Watch(dice.Below(6));
        Game.Pointer.Release(x, y);
        done.Add($"pressed {region} at {x} {y}");
        Assert.Equal((before, region), (View, Map.PressedRegion));
        // The sea can't be chosen.
        if (Game.Selection.Scene_Region_Selected_A_ID_Currenting is var now && now != chosen) Assert.Contains(now, meant);
    }

    /// <summary>Whatever opens or closes, the map doesn't leap.</summary>
    void PressAnyButton()
    {
        var all = Reach.All(Game.Scene).FindAll(control => buttons.Contains(control.Sends) && Reach.At(Game.Scene, control.Middle.X, control.Middle.Y) == control);
        if (all.Count == 0) return;
        // As likely a button of its own as one of a long list.
        string press = all.Select(control => control.Sends).Distinct().ToArray() is var names ? names[dice.Below(names.Length)] : "";
        all.RemoveAll(control => control.Sends != press);
        var control = all[dice.Below(all.Count)];
        var (before, end) = (View, Game.MapView.GoesTo);
        Game.Click(control.Middle.X, control.Middle.Y);
        done.Add($"pressed {press}");
        Assert.Equal(before, View);
        // Only what closes a region's panel, or looks for land, sends the map anywhere.
        if (press.Contains("switch to", StringComparison.Ordinal)) Assert.Equal(end, Game.MapView.GoesTo);
    }

    /// <summary>And back again: the map is where it was.</summary>
    void ChangeWindow()
    {
        Watch(40);
        var before = (View, Game.Scene.Width, Game.Scene.Height);
        foreach (var (width, height) in (ReadOnlySpan<(float, float)>)[windows[dice.Below(windows.Length)], (before.Width, before.Height)])
        {
            (Game.Scene.Width, Game.Scene.Height) = (width, height);
            Game.Scene.ArrangeAll();
            Watch(2);
        }
        Assert.Equal(before.View, View);
        (Game.Scene.Width, Game.Scene.Height) = windows[dice.Below(windows.Length)];
        Game.Scene.ArrangeAll();
        done.Add($"window of {Game.Scene.Width} x {Game.Scene.Height}");
    }
}
