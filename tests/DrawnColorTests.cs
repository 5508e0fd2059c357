using System.Numerics;
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Countries as maps show them.</summary>
public sealed class DrawnColorTests
{
    [Fact]
    public void NeighboursNeverLookAlike()
    {
        SortedSet<string> alike = [];
        foreach (int map in Enumerable.Range(0, 3))
            foreach (int scenario in OfficialScenarios.Of(map))
            {
                var world = Games.Alone(Games.Record(map, scenario, seed: 1), new Dice(1), isNew: true);
                Look(world, $"scenario {scenario} of map {map}", alike);
                for (int turn = 0; turn < 30; turn++) world.PlayTurn();
                Look(world, $"scenario {scenario} of map {map} after 30 turns", alike);
            }
        Assert.Empty(alike);
    }

    static void Look(World world, string when, SortedSet<string> alike)
    {
        var colors = new MapColors(world);
        colors.Countries.Choose();
        Vector3[] seen = [.. Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Select(r => colors.Political(r).Color.Lab)];
        for (int r = 0; r < seen.Length; r++)
            foreach (int n in world.LandReg_Neighbors[r].in_land)
                if (world.LandReg_Owner_Currenting[r] is >= 0 and var a && world.LandReg_Owner_Currenting[n] is var b && a < b && Vector3.Distance(seen[r], seen[n]) < 18)
                    alike.Add($"{when}: {world.Country_Do_Return_Name(a)} and {world.Country_Do_Return_Name(b)}");
    }

    /// <summary>Four regions in a row belong to four countries.</summary>
    readonly Color[] own = [Color.Hex(0xA03030), Color.Hex(0xA03032), Color.Hex(0x3050A0), Color.Hex(0x3050A2)];
    readonly int[] owners = [0, 1, 2, 2];
    DrawnColors Drawn(int player) => new([[1], [2], [3], []], r => owners[r], own, c => c == player);

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void APlayerKeepsHisColour(int player)
    {
        var drawn = Drawn(player);
        drawn.Choose();
        Assert.Equal(own[player].Printed, drawn[player]);
        Assert.NotEqual(own[1 - player].Printed, drawn[1 - player]);
    }

    [Fact]
    public void WhoAppearsOrTakesAnotherColourMakesNobodyElseChangeHis()
    {
        var drawn = Drawn(player: 0);
        drawn.Choose();
        var before = drawn[2];
        owners[3] = 3;
        Assert.InRange(Vector3.Distance(drawn[3].Lab, before.Lab), 18, 60);
        own[1] = own[2];
        Assert.InRange(Vector3.Distance(drawn[1].Lab, before.Lab), 18, 60);
        Assert.Equal(before, drawn[2]);
    }
}
