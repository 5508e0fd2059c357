using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The three maps as they are shipped.</summary>
public sealed class MapFileTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void WhatStandsInARegionStandsOnIt(int map)
    {
        var atlas = new Atlas(Path.Combine(Art.Folder(), "maps", $"map{map}"));
        var places = new MapPlaces(Art.Folder(), map);
        for (int region = 0; region < places.Land.Length; region++)
        {
            var place = places.Land[region];
            Assert.Equal((region, region), (atlas.RegionAt(place.X, place.Y), atlas.RegionAt(place.TownX, place.TownY)));
        }
        Assert.All(places.Sea, place => Assert.Equal(-1, atlas.RegionAt(place.X, place.Y)));
    }
}
