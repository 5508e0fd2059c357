/*
 * Checks the colours that countries and zones get on maps: neighbours must lie at least 18 apart
 * in Lab, while a player's own choice is kept in its Printed form. The Look methods take bordering
 * pairs from Borders and write those too close into a sorted set, which the tests expect to stay
 * empty, so a failure names all of them. Further tests put the same rule to a saved game, an
 * edited scenario and a bare row of four regions.
 */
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
        Look(world, world.LandReg_Owner_Currenting, colors.Countries, (a, b) => alike.Add($"{when}: {world.Country_Do_Return_Name(a)} and {world.Country_Do_Return_Name(b)}"));
        Look(world, world.Map.Lregs_LandZones_IDs, colors.Territories, (a, b) => alike.Add($"zones {a} and {b} of map {world.Game_MapForSet_ID}"));
    }

    static void Look(World world, int[] things, DrawnColors drawn, Action<int, int> tell)
    {
        // Borders holds a pair as (a, b) and as (b, a), so a < b tells it once. A distance of
        // exactly 18 passes.
        foreach (var (a, b) in Borders(world, things))
            if (a < b && Vector3.Distance(drawn[a].Lab, drawn[b].Lab) < 18) tell(a, b);
    }

    /// <summary>Both ways.</summary>
    static HashSet<(int, int)> Borders(World world, int[] things) =>
        [.. from r in Enumerable.Range(0, world.Scene_NumberOf_Regions_Land) from n in world.Map.LandReg_Neighbors[r].in_land
            where things[r] >= 0 && things[n] >= 0 && things[r] != things[n] select (things[r], things[n])];

    /// <summary>Also a grey one, which has no hue that could be turned.</summary>
    [Theory, InlineData(0), InlineData(3), InlineData(7)]
    public void WhoeverTakesTheColourOfANeighbourNobodyLooksAlike(int scenario)
    {
        var world = Games.Alone(Games.Record(0, scenario, seed: 1), new Dice(1), isNew: true);
        Color[] own = [.. world.Ctrs_Colors];
        SortedSet<string> alike = [];
        // Borders has filled its set before the first round, and owners don't change here, so
        // writing to the world inside the loop is harmless to it.
        foreach (var (player, neighbour) in Borders(world, world.LandReg_Owner_Currenting))
        {
            // Undoes the colour taken in the previous round; with the player flag cleared at the
            // end of each round, every pair starts from the same world.
            own.CopyTo(world.Ctrs_Colors, 0);
            (world.Ctrs_Colors[player], world.Ctrs_isPlayer[player]) = (own[neighbour], true);
            Look(world, world.LandReg_Owner_Currenting, new MapColors(world).Countries, (a, b) => alike.Add($"{player} as {neighbour}: {a} and {b}"));
            world.Ctrs_isPlayer[player] = false;
        }
        Assert.Empty(alike);
    }

    /// <summary>At once, for two players at one screen, and when the game is played on.</summary>
    [Fact]
    public void WhoHasJustChosenKeepsHisColourAndHisNeighboursGiveWay()
    {
        using var stage = new TestStage();
        var game = Games.New(stage, map: 0, scenario: 1, seed: 1, germany, poland);
        // From the second round on both countries own the same colour, so only the later choice
        // can tell who keeps it. Germany's second turn shows that the order of the countries
        // doesn't decide.
        foreach (var (chooser, other) in new[] { (germany, poland), (poland, germany), (germany, poland) })
        {
            game.World.ChangeColor(chooser, Color.Hex(0xB03030));
            // The stored copy must draw alike, so who chose last has to survive saving.
            foreach (var seen in new[] { game, GamePlayScr.Saved(stage.Stage, game.World.Store(), slot: 1, new Dice(1)) })
            {
                var colors = seen.MapView.Colors.Countries;
                Assert.Equal(seen.World.Ctrs_Colors[chooser].Printed, colors[chooser]);
                Assert.True(Vector3.Distance(colors[chooser].Lab, colors[other].Lab) >= 18);
            }
        }
    }

    /// <summary>A small country beside a large one.</summary>
    [Fact]
    public void SoItIsInAnOwnScenario()
    {
        const int map = 0, luxembourg = 5;
        using var stage = new TestStage();
        var data = OfficialScenarios.Blank(World.RegionsOf(map).Land);
        OfficialScenarios.Fill(data, map, 0);
        var edited = new EditedScenario(data, map, Games.CountryNames(map, 0), new OwnCountries(stage.Folders));
        edited.Recolor(luxembourg, edited.Colors[germany]);
        var read = new EditedScenario(OwnScenarios.Checked(edited.Named("Ours"), map), map, null, new OwnCountries(stage.Folders));
        var game = new NewGame(read.Data, map, 0, 0, new bool[160], Spectator: true, read.Names, [.. read.Colors.Select(ColorText.String_Return_Of_Color)]);
        var played = new MapColors(Games.Alone(game.Build(new Dice(1)), new Dice(1), isNew: true));
        // The same scenario three times: as edited, as read back from its saved form, and as a
        // game built from it.
        Assert.All([edited.Drawn, read.Drawn, played.Countries], drawn =>
        {
            // Luxembourg took Germany's colour and stays within 4 of it, so the large country is
            // the one that must move, by 18 or more.
            Assert.InRange(Vector3.Distance(edited.Colors[luxembourg].Printed.Lab, drawn[luxembourg].Lab), 0, 4);
            Assert.InRange(Vector3.Distance(drawn[germany].Lab, drawn[luxembourg].Lab), 18, 200);
        });
    }

    /// <summary>Four regions in a row belong to four countries.</summary>
    readonly Color[] own = [Color.Hex(0xA03030), Color.Hex(0xA03032), Color.Hex(0x3050A0), Color.Hex(0x3050A2)];
    /// <summary>
    /// Country 2 starts with two regions and country 3 with none, until a test gives it the last
    /// one.
    /// </summary>
    readonly int[] owners = [0, 1, 2, 2];
    /// <summary>
    /// Each region names just the next one, so every border is given from one side only.
    /// </summary>
    static readonly Data_System_Region[] land = [new() { in_land = [1] }, new() { in_land = [2] }, new() { in_land = [3] }, new()];
    /// <summary>
    /// The lambda reads owners whenever it is called, so a test can change an owner after the
    /// colours exist.
    /// </summary>
    DrawnColors Drawn(int player) => new(land, r => owners[r], own, c => (c == player, 0));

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
        // The own colours of countries 2 and 3 differ by 2 in blue alone. The newcomer must move
        // at least 18 away, but no more than 60, so that it isn't given just any colour.
        Assert.InRange(Vector3.Distance(drawn[3].Lab, before.Lab), 18, 60);
        own[1] = own[2];
        Assert.InRange(Vector3.Distance(drawn[1].Lab, before.Lab), 18, 60);
        Assert.Equal(before, drawn[2]);
    }
}
