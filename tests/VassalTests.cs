/*
 * Plays the vassal rules with one player country: creating a vassal, changing his land, taking it
 * all back and giving everything away. The first test calls the world directly, while the other
 * two press buttons and regions, so the windows take part. xUnit makes a new instance for each
 * test case, so each begins with its own stage, game and world, and what one case changes never
 * reaches another.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>A player makes a vassal of own land, and shares land with him.</summary>
public sealed class VassalTests : IDisposable
{
    const int own = germany;
    static readonly CountryDesign design = new("Saxony", 14, new Color(.2f, .5f, .3f), Ideology: 1, Governance: 3);
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    readonly World world;

    public VassalTests()
    {
        game = Games.New(stage, scenario: 0, players: own);
        world = game.World;
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The numbers come out ascending, and the comparisons rely on it: land[^2] stands before
    /// land[^1], and a set needs Order() before it can equal this.
    /// </summary>
    int[] LandOf(int country) => [.. Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => world.LandReg_Owner_Currenting[r] == country)];

    [Fact]
    public void LandGoesToAVassalAndComesBack()
    {
        int[] land = LandOf(own);
        // The vassal is expected in the highest slot that is not alive, so this has to be read
        // before CreateVassal fills it.
        int alive = world.Scene_NumberOf_Countries_Alive, highest = Array.LastIndexOf(world.Ctrs_isAlive, false);
        // The capital is given away too, so the owner needs another one: afterwards his capital
        // must lie in land he kept.
        HashSet<int> given = [world.CapitalOf(own), land[0], land[1]];
        int vassal = world.CreateVassal(own, design, given).Made;
        Assert.Equal((highest, own, alive + 1), (vassal, world.Ctrs_Is_VassalOf[vassal], world.Scene_NumberOf_Countries_Alive));
        Assert.Equal(given.Order(), LandOf(vassal));
        Assert.Equal((design.Name, 14, 1, 3, 100f), (world.Country_Do_Return_Name(vassal), world.Ctrs_ID_Of_Flag[vassal], world.Ctrs_ID_Of_SubIdeology[vassal],
            world.Ctrs_ID_Of_SubGovernance[vassal], world.Ctrs_Classes[vassal].Octrs_Relations[own]));
        Assert.Contains(world.CapitalOf(own), LandOf(own));
        Assert.Contains(world.CapitalOf(vassal), given);
        // Who is a vassal has none.
        Assert.Equal((true, false), (world.CanCreateVassal(own), world.CanCreateVassal(vassal)));
        Games.CheckCounters(game);

        // All that he has for something else.
        int army = world.Ctrs_Armies[own];
        // The set is the vassal's whole new land, not an addition: the regions given before return
        // to the owner, who keeps the same army count.
        world.ChangeVassal(own, vassal, design with { Name = "Bavaria" }, new HashSet<int> { land[^1], land[^2] });
        Assert.Equal([land[^2], land[^1]], LandOf(vassal));
        Assert.Equal(("Bavaria", army), (world.Country_Do_Return_Name(vassal), world.Ctrs_Armies[own]));
        Games.CheckCounters(game);

        // An empty set ends the vassal: he is no longer alive, his overlord becomes -1, and the
        // owner has all his former regions again.
        world.ChangeVassal(own, vassal, design, new HashSet<int>());
        Assert.Equal((false, -1, 0), (world.Ctrs_isAlive[vassal], world.Ctrs_Is_VassalOf[vassal], world.Ctrs_Vassals[own]));
        Assert.Equal(land, LandOf(own));
        Games.CheckCounters(game);
        // Once another country holds land[0], it can't be shared any more, while land[1], still
        // the owner's, can.
        world.Region_Do_Occupy(land[0], luxembourg);
        Assert.Equal((false, true), (world.CanShare(own, vassal, land[0]), world.CanShare(own, vassal, land[1])));
    }

    /// <summary>Who keeps an army keeps his country; who keeps nothing leaves a free one.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AllLandCanBeGivenAway(bool hasArmy)
    {
        foreach (int r in Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => !hasArmy && world.IsArmyOf(r, own)))
            world.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        game.Do("mui open country, gvm title button 6, gvm m7 create vassal");
        // PressRegion returns the region it pressed, and removing it narrows the next choice, so
        // the loop ends when each region has been pressed once.
        HashSet<int> left = [.. LandOf(own)];
        while (left.Count > 0) left.Remove(game.PressRegion(left.Contains));
        game.Do("act m7 button accept, eve button b");
        // This finds the new vassal only while no living country has a higher number.
        int vassal = Array.LastIndexOf(world.Ctrs_isAlive, true);
        Assert.Equal(hasArmy, game.Panel<CountryPanel>().IsOpen);
        Assert.Equal((hasArmy, hasArmy ? own : -1), (world.Ctrs_isAlive[own], world.Ctrs_Is_VassalOf[vassal]));
        Games.CheckCounters(game);
        game.Frames(12);
        stage.Picture(game, $"vassal-has-all-{hasArmy}");
    }

    /// <summary>Nothing counts before it is accepted.</summary>
    [Fact]
    public void APlayerCreatesAndEditsAVassal()
    {
        int alive = world.Scene_NumberOf_Countries_Alive;
        game.Click("mui open country");
        game.Click("gvm title button", 6);
        game.Click("gvm m7 create vassal");
        game.Keyboard.Type("Saxony");
        game.Click("act m7 button accept");
        Assert.Equal(game.Texts[Warning.VassalWithoutRegions], game.Find("mui wrn").Words!.Text);
        // Regions already given are left out of the choice, since a repeated one would not raise
        // the count to 5. The test r >= 0 must come first, as r is then used as an index.
        HashSet<int> given = [];
        while (given.Count < 5) given.Add(game.PressRegion(r => r >= 0 && world.LandReg_Owner_Currenting[r] == own && !given.Contains(r)));
        game.Click("act m7 button change flag");
        game.Click("act m4 button flag", 40);
        game.Click("act m4 button a");
        game.Frames(12);
        stage.Picture(game, "country-window");
        Assert.Equal(alive, world.Scene_NumberOf_Countries_Alive);
        game.Click("act m7 button accept");
        game.Frames(12);
        stage.Picture(game, "vassals");

        int vassal = Array.IndexOf(world.Ctrs_Is_VassalOf, own);
        Assert.Equal(("Saxony", 5), (world.Country_Do_Return_Name(vassal), world.Ctrs_Regions_DeJure[vassal]));
        game.Press("gvm m7 vassal: Saxony");
        // In the edit window, pressing a region the vassal holds takes it back, and the owner has
        // it after accepting.
        int back = game.PressRegion(given.Contains);
        game.Frames(12);
        stage.Picture(game, "country-window-edit");
        game.Click("act m7 button accept");
        Assert.Equal(own, world.LandReg_Owner_Currenting[back]);
        Games.CheckCounters(game);
    }
}
