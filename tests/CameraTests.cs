using System.Numerics;
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>What moves the map besides the player's hand.</summary>
public sealed class CameraTests : RegionPlay
{
    RegionMap Map => (RegionMap)game.Find("map press");
    Vector3 View => new(Map.CenterX, Map.CenterY, Map.Seen);

    /// <summary>A region low on the screen, which the panel will cover.</summary>
    void PressLow(int frames = 30)
    {
        game.Scene.ArrangeAll();
        var places = new MapPlaces(Art.Folder(), 0).Land;
        int low = Enumerable.Range(0, places.Length).First(r => game.World.LandReg_Owner_Currenting[r] >= 0
            && Map.PointOf(places[r].X, places[r].Y) is { X: > -200 and < 200, Y: > -140 and < -60 });
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", low);
        game.Frames(frames);
    }

    /// <summary>In a higher window more is seen above the panel, and what is seen needn't move.</summary>
    [Theory]
    [InlineData(450, true)]
    [InlineData(600, false)]
    public void TheMapMakesWayOnlyForWhatThePanelWouldCover(float height, bool moves)
    {
        game.Scene.Height = height;
        game.Scene.ArrangeAll();
        var before = View;
        var places = new MapPlaces(Art.Folder(), 0).Land;
        int region = Enumerable.Range(0, places.Length).First(r => game.World.LandReg_Owner_Currenting[r] >= 0 && Map.PointOf(places[r].X, places[r].Y) is { X: > -300 and < 300, Y: > -50 and < 0 });
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", region);
        game.Frames(30);
        Assert.Equal(moves, View != before);
    }

    /// <summary>What lay under the pointer lies there again, or the next press would begin a war with a neighbour.</summary>
    [Fact]
    public void TheMapComesBackWhenThePanelOfARegionCloses()
    {
        game.Scene.ArrangeAll();
        var before = View;
        PressLow();
        Assert.NotEqual(before, View);
        // From one region to the next, and still it is the first place that counts.
        PressLow();
        game.RegionPanel.Close();
        game.Frames(30);
        Assert.Equal(before, View);
    }

    [Fact]
    public void ItStaysWhereThePlayerHasMovedIt()
    {
        PressLow();
        Map.CenterX += 40;
        var moved = View;
        game.RegionPanel.Close();
        game.Frames(30);
        Assert.Equal(moved, View);
        // Also while it is on its way.
        PressLow();
        game.RegionPanel.Close();
        game.Frames(3);
        Map.CenterX += 40;
        moved = View;
        game.Frames(30);
        Assert.Equal(moved, View);
    }

    /// <summary>Where it has been zoomed at its edge, it used to leap aside with the first panel.</summary>
    [Fact]
    public void NeitherAPanelNorAnotherWindowMovesTheMapAside()
    {
        game.Scene.ArrangeAll();
        Map.CenterX = Map.Atlas.Width;
        game.Pointer.Wheel(-300, 100, -4);
        var before = View;
        foreach (float width in (ReadOnlySpan<float>)[1000, 800])
        {
            game.Scene.Width = width;
            game.Scene.ArrangeAll();
            Assert.InRange(Map.PointOf(Map.Atlas.Width, 0).X, width / 2 - 50, width / 2);
        }
        game.PressRegion(r => r >= 0 && game.World.LandReg_Owner_Currenting[r] >= 0);
        game.Frames(30);
        Assert.True(game.RegionPanel.IsOpen);
        Assert.Equal((before.X, before.Z), (View.X, View.Z));
    }

    /// <summary>Who presses again, sooner than the map has come to rest, means what he sees.</summary>
    [Fact]
    public void TheMapWaitsUnderTheHand()
    {
        game.Scene.Animates = true;
        PressLow(frames: 3);
        game.Pointer.Press(0, 100);
        var met = View;
        game.Frames(5);
        Assert.Equal(met, View);
        game.Pointer.LetGo();
        game.Frames(30);
        Assert.NotEqual(met, View);
    }

    /// <summary>From near by the middle of a region may lie far outside the screen.</summary>
    [Fact]
    public void WhatIsPressedOfALargeRegionStaysInSight()
    {
        game.Scene.ArrangeAll();
        var places = new MapPlaces(Art.Folder(), 0).Land;
        int large = Enumerable.Range(0, places.Length).First(r => game.World.LandReg_Owner_Currenting[r] >= 0 && Map.Atlas.RegionAt(places[r].X, places[r].Y + 90) == r);
        (Map.Seen, Map.CenterX, Map.CenterY) = (RegionMap.Nearest, places[large].X, places[large].Y + 90);
        game.Click(0, 0);
        game.Frames(30);
        Assert.Equal((true, large), (game.RegionPanel.IsOpen, Map.PressedRegion));
        Assert.InRange(Map.PointOf(0, places[large].Y + 90).Y, 0, 200);
    }

    /// <summary>But no farther than that: the hand can't empty the window.</summary>
    [Theory]
    [InlineData(0, 800, 450)]
    [InlineData(1, 800, 450)]
    [InlineData(2, 800, 450)]
    [InlineData(0, 800, 600)]
    [InlineData(0, 1600, 450)]
    public void FromFarthestAwayAllOfTheMapStandsInTheMiddleAndAnyLandCanBeDraggedOutFromUnderAPanel(int map, float width, float height)
    {
        var far = Games.New(stage, map, scenario: 0, players: 1);
        far.ReadAhead();
        (far.Scene.Width, far.Scene.Height) = (width, height);
        far.Scene.ArrangeAll();
        var regions = (RegionMap)far.Find("map press");
        var places = new MapPlaces(Art.Folder(), map).Land;
        foreach (int buttons in Enumerable.Range(0, 3))
        {
            far.RegionPanel.UIPostionChange(buttons);
            far.Selection.Region_Or_Army_Do_ClickOn("LandRegion", far.World.CapitalOf(1));
            LookForAll();
            far.RegionPanel.Close();
        }
        far.Press("mui open pau");
        far.Press("pau main button view");
        LookForAll();

        void LookForAll()
        {
            var hidden = places.ToList();
            foreach (var (right, up) in from right in new[] { 0, 999, -999 } from up in new[] { 0, 60, 999, -999 } select (right, up))
            {
                far.Pointer.Wheel(0, 100, -99);
                var ((left, top), (end, bottom)) = (regions.PointOf(0, 0), regions.PointOf(regions.Atlas.Width, regions.Atlas.Height));
                Assert.Equal((0, 0), (MathF.Round(left + end), MathF.Round(top + bottom)));
                regions.Drag(right, up);
                hidden.RemoveAll(place => regions.PointOf(place.X, place.Y) is var (x, y) && Reach.At(far.Scene, x, y) == regions);
                Assert.InRange(regions.PointOf(0, regions.Atlas.Height).Y, -height, -1);
            }
            Assert.Empty(hidden);
        }
    }
}
