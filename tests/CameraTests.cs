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
    void PressLow()
    {
        game.Scene.ArrangeAll();
        var places = new MapPlaces(Art.Folder(), 0).Land;
        int low = Enumerable.Range(0, places.Length).First(r => game.World.LandReg_Owner_Currenting[r] >= 0
            && Map.PointOf(places[r].X, places[r].Y) is { X: > -200 and < 200, Y: > -140 and < -60 });
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", low);
        game.Frames(30);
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

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void FromFarthestAwayAllOfTheMapIsSeenInTheMiddle(int map)
    {
        var far = Games.New(stage, map, scenario: 0);
        far.Scene.ArrangeAll();
        var regions = (RegionMap)far.Find("map press");
        (regions.Seen, regions.CenterX, regions.CenterY) = (1, 0, 0);
        Assert.Equal(regions.Atlas.Width / 2f, regions.CenterX, tolerance: .01f);
        Assert.Equal(regions.Atlas.Height / 2f, regions.CenterY, tolerance: .01f);
        Assert.InRange(regions.Atlas.Width * regions.Zoom, 1, regions.Width);
    }
}
