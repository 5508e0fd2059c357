using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>What the world answers a player: where he may send what he has, what he may do with a region that he has won, and prices.</summary>
public sealed class DeedTests : IDisposable
{
    readonly TestStage stage = new();
    readonly World world;
    readonly int home, next;

    /// <summary>Poland at war with Belarus: a region of ours beside one of theirs.</summary>
    public DeedTests()
    {
        world = Games.New(stage, map: 0, scenario: 1, seed: 1, poland).World;
        world.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.War);
        home = Enumerable.Range(0, world.Scene_NumberOf_Regions_Land)
            .First(r => world.LandReg_Controller_ID[r] == poland && world.LandReg_Neighbors[r].in_land.Any(x => world.LandReg_Owner_Currenting[x] == belarus));
        next = world.LandReg_Neighbors[home].in_land.First(x => world.LandReg_Owner_Currenting[x] == belarus);
        if (!world.LandArmy_isAlive[home]) world.Army_Do_Action(ArmyOrder.Hire, home, Ground.Land);
    }

    public void Dispose() => stage.Dispose();

    Arrival At(int region, MoveMode how) => world.WaysOf(new(Site.Land(home), how, Unit: 0)).FirstOrDefault(way => way.To == Site.Land(region)).What;

    [Theory]
    [InlineData(MoveMode.Walk, Arrival.Attack)]
    [InlineData(MoveMode.Parachute, Arrival.Attack)]
    [InlineData(MoveMode.Rail, Arrival.None)]
    public void NobodyGoesToWarByTrain(MoveMode how, Arrival what) => Assert.Equal(what, At(next, how));

    [Theory]
    [InlineData("a0------", Arrival.Rebase)]
    [InlineData("a0a0a0a0", Arrival.None)]
    public void AMissileMovesWhereThereIsRoom(string there, Arrival what)
    {
        int other = world.LandReg_Neighbors[home].in_land.First(x => world.LandReg_Controller_ID[x] == poland);
        world.Upgrade_Do_Add('m', other, 0);
        world.LandReg_Missiles[other] = there;
        Assert.Equal(what, At(other, MoveMode.RebaseOfMissile));
    }

    [Theory]
    [InlineData(IdeologyType.Democracy, false)]
    [InlineData(IdeologyType.Socialism, true)]
    [InlineData(IdeologyType.Fascism, true)]
    public void SomeConquerAtOnce(IdeologyType ideology, bool conquers)
    {
        world.Ctrs_ID_Of_SubIdeology[poland] = (int)ideology;
        world.Battle_Do_Action_neone(BattleStep.TroopsIntoPower, home, next, Ground.Land, Ground.Land);
        Assert.Equal(conquers ? [Spoils.Occupy, Spoils.Move, Spoils.Conquer] : [Spoils.Occupy, Spoils.Move], world.SpoilsOf(Site.Land(next)));
    }

    [Fact]
    public void OnlyWhatIsMissingIsPaid()
    {
        float[] levels = world.Rules.B_Price_Upgrades_ForUpgrade_Gold[world.Rules.CH_P_M_AddUpgrades_ID_Of_Barrack];
        world.Upgrades_Do_Remove_All(home);
        world.Upgrade_Do_Add('b', home, 0);
        Assert.Equal(levels[1] + levels[2], world.PriceOfBarracks(home, 5).Gold);

        // Half a recruit for each is nobody.
        var region = world.LandReg_Classes[home];
        for (int slot = 0; slot < 4; slot++) (region.Divisions_Types[slot], region.Divisions_Bars[slot]) = (0, 100 - 50 / world.Rules.B_Price_Troops_Recruits[0]);
        Assert.Equal(0, world.PriceOfHealing(Site.Land(home), [0, 1, 2, 3]).Recruits);
    }
}
