/*
 * Checks the rules for goals in the world itself, without the page. A test typically gives Poland
 * land with Take, sets a goal with Pursue, and asks the world whether it can be chosen, is still
 * valid or is reached, and what its completion changes. Nations and formable countries are meant
 * by their index in the lists of the map, countries by their number in the scenario. xUnit builds
 * the class anew for each test, so a test may rewrite borders, names and stocks as it likes.
 */
using Game;
using Xunit;

namespace Tests;

/// <summary>What a country can pursue, when it has got there, and what comes of it.</summary>
public sealed class GoalTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    public GoalTests() => game = Games.New(stage, map: 0, scenario: 1, seed: 1);
    public void Dispose() => stage.Dispose();

    // As the goal menu does.
    void Pursue(CountryGoalType goal, int argument)
    {
        var country = game.World.Ctrs_Classes[poland];
        (country.GoalType, country.Ctr_Goal_ID_Of_Int1) = (goal, argument);
        country.Ctr_Goal_ID_Of_Int2 = country.Ctr_Goal_ID_Of_Int3 = country.Ctr_Goal_ID_Of_Int4 = -1;
        // The counts come last: both methods are given only the country and have to find the goal
        // in the fields set above.
        country.Ctr_Goal_Regions_NumOf_Has = game.World.Country_Do_Check_HowMany_Goaled_Regions_Has(poland);
        country.Ctr_Goal_Regions_NumOf_Need = game.World.Country_Do_Check_HowMany_Goaled_Regions_Need(poland);
    }

    void Take(int r) => game.World.Region_Do_Change_Owner(false, r, poland, game.World.LandReg_Owner_Currenting[r]);

    /// <summary>
    /// Index of the first nation of at least this many regions that isn't a country at present, or
    /// -1 if there is none.
    /// </summary>
    static int SleepingNation(GamePlayScr game, int regions) =>
        Array.FindIndex(game.World.Map.RebCtrs_Classes, nation => nation.Ctr_Regions_IDs.Length >= regions && !game.World.RebCtrs_IsAlive(Array.IndexOf(game.World.Map.RebCtrs_Classes, nation)));

    /// <summary>Some plans of the computer make the same countries. Two of one name and flag would be one too many.</summary>
    [Theory]
    [InlineData("Caucasian Federation", "Caucasian Federation", false)]
    [InlineData("Volga", "Volga Republic", false)]
    [InlineData("German Union", "New Germany", true)]
    public void NobodyFormsWhatAnotherHasBecome(string formable, string becomes, bool isOffered)
    {
        int aim = Array.FindIndex(game.World.Map.FrmCtrs_Classes, country => country.Ctr_ID_of_name == formable), other = lithuania;
        // Poland owns the whole land, so if the aim is missing from the list, it isn't for want of
        // regions.
        foreach (int r in game.World.Map.FrmCtrs_Classes[aim].Ctr_Regions_IDs) Take(r);
        Pursue(CountryGoalType.FormingCountry, aim);
        game.World.Country_do_change_name(other, becomes);
        game.World.Country_do_change_flag(other, game.World.Map.FrmCtrs_Classes[aim].Ctr_ID_of_flag);
        Assert.Equal((isOffered, isOffered), (game.World.AimsFor(poland, CountryGoalType.FormingCountry).Contains(aim), game.World.Country_Do_Check_If_Is_Goal_Actual(poland)));
        // Once the other country has fallen, its name no longer stands in the way.
        game.World.Country_Do_Capitulate(true, other, russia);
        Assert.Contains(aim, game.World.AimsFor(poland, CountryGoalType.FormingCountry));
    }

    /// <summary>Scotland is England's ally in 1701.</summary>
    [Fact]
    public void NobodyFreesWhoIsFree()
    {
        const int england = 0, scotland = 5, france = 7;
        using var then = new TestStage();
        var world = Games.New(then, scenario: 8).World;
        int nation = Array.FindIndex(world.Map.RebCtrs_Classes, nation => nation.Ctr_ID_of_name == "Scotland");
        world.Region_Do_Change_Owner(false, world.CapitalOf(scotland), france, scotland);
        world.Regions_Do_Refresh_Neighbors_To_Countries();
        Assert.DoesNotContain(nation, world.AimsFor(england, CountryGoalType.LiberatingCountry));
        // Nothing but the flag changes between the two answers: a Scotland under the flag of
        // France no longer counts as the free nation.
        world.Country_do_change_flag(scotland, world.Ctrs_ID_Of_Flag[france]);
        Assert.Contains(nation, world.AimsFor(england, CountryGoalType.LiberatingCountry));
        // A flag that one likes doesn't make one Scottish.
        world.Country_do_change_flag(england, world.Map.RebCtrs_Classes[nation].Ctr_ID_of_flag);
        Assert.Contains(nation, world.AimsFor(england, CountryGoalType.LiberatingCountry));
    }

    /// <summary>Most of the land is enough, and only what nobody has occupied counts.</summary>
    [Theory]
    [InlineData(CountryGoalType.FormingCountry, .8)]
    [InlineData(CountryGoalType.LiberatingCountry, .6)]
    public void MostOfTheLandIsEnough(CountryGoalType goal, double share)
    {
        bool forms = goal == CountryGoalType.FormingCountry;
        // At least five regions leave one to spare at either share, as 0.8 × 5 is 4. The flag must
        // exist because the end of the test compares it.
        int aim = forms ? Array.FindIndex(game.World.Map.FrmCtrs_Classes, formable => formable.Ctr_Regions_IDs.Length >= 5 && formable.Ctr_ID_of_flag >= 0) : SleepingNation(game, 5);
        int[] land = forms ? game.World.Map.FrmCtrs_Classes[aim].Ctr_Regions_IDs : game.World.Map.RebCtrs_Classes[aim].Ctr_Regions_IDs;
        // The tiny subtraction keeps a product that is a hair above a whole number from being
        // rounded up: 0.6 × 5 stays 3, while 0.6 × 7 = 4.2 still gives 5.
        int enough = (int)Math.Ceiling(share * land.Length - 1e-6), other = Array.FindIndex(game.World.Ctrs_isAlive, alive => alive);
        // What Poland has of this land goes away first; otherwise it could hold more than enough,
        // and the occupied region below would make no difference.
        foreach (int r in land)
            if (game.World.LandReg_Owner_Currenting[r] == poland) game.World.Region_Do_Change_Owner(false, r, other, poland);
        Pursue(goal, aim);
        // The first Take is LINQ's and limits the list, the second is the helper that changes the
        // owner.
        foreach (int r in land.Take(enough)) Take(r);
        Assert.True(game.World.Country_Do_Check_If_Can_Complete_Goal(poland));
        game.World.Region_Do_Occupy(land[0], other);
        Assert.False(game.World.Country_Do_Check_If_Can_Complete_Goal(poland));
        game.World.Region_Do_DeOccupy(land[0]);

        game.World.Country_Do_Complete_Goal(poland);
        Assert.Equal(CountryGoalType.None, game.World.Ctrs_Classes[poland].GoalType);
        if (forms) Assert.Equal((game.World.Map.FrmCtrs_Classes[aim].Ctr_ID_of_name, game.World.Map.FrmCtrs_Classes[aim].Ctr_ID_of_flag),
            (game.World.Country_Do_Return_Name(poland), game.World.Ctrs_ID_Of_Flag[poland]));
        else
        {
            int born = Array.FindIndex(game.World.Ctrs_Classes, country => country.Ctr_Is_RebellionerID == aim);
            // The new country gets all its land, also the regions beyond the needed share, and
            // depends on Poland without a war.
            Assert.Equal((land.Length, poland, 0, NewsKind.Liberation),
                (game.World.Ctrs_Regions_DeJure[born], game.World.Ctrs_Is_DependsOn[born], game.World.Ctrs_Enemies[born], game.World.News_Classes[0].Kind));
        }
        Games.CheckCounters(game);
    }

    [Theory]
    [InlineData(CountryGoalType.FormingCountry, 11, 9)]
    [InlineData(CountryGoalType.LiberatingCountry, 25, 15)]
    [InlineData(CountryGoalType.TerritorialExpansion, 7, 7)]
    public void NoRegionIsAskedForThatIsNotNeeded(CountryGoalType goal, int regions, int enough)
    {
        var country = game.World.Ctrs_Classes[poland];
        (country.GoalType, country.Ctr_Goal_Regions_NumOf_Has, country.Ctr_Goal_Regions_NumOf_Need) = (goal, 0, regions);
        // 0.8 × 11 is 8.8 and gives 9; 0.6 × 25 is 15 and must not slip to 16; expansion needs all
        // 7.
        Assert.Equal(enough, game.World.RegionsMissingForGoal(poland));
    }

    /// <summary>It costs by the region, and the new country fights everyone who held a part of it, but not who has paid.</summary>
    [Fact]
    public void ARisingCanBeBought()
    {
        int nation = SleepingNation(game, 3);
        int[] land = game.World.Map.RebCtrs_Classes[nation].Ctr_Regions_IDs;
        // Poland holds a part as well, so that the test can tell whether the one who pays is
        // spared the war.
        Take(land[0]);
        int[] holders = [.. land.Select(r => game.World.LandReg_Owner_Currenting[r]).Distinct().Where(holder => holder >= 0 && holder != poland)];
        Pursue(CountryGoalType.ProvokeRebellion, nation);
        // This is the world's own array, not a copy, so the writes below count at once. For three
        // regions the stocks are 15 000, 1 500 and 1 499, one short in the last.
        float[] stocks = game.World._Data.Ctrs_Float_Variables[poland];
        (stocks[0], stocks[1], stocks[2]) = (5000 * land.Length, 500 * land.Length, 500 * land.Length - 1);
        Assert.False(game.World.Country_Do_Check_If_Can_Complete_Goal(poland));
        stocks[2]++;
        Assert.True(game.World.Country_Do_Check_If_Can_Complete_Goal(poland));
        game.World.Country_Do_Complete_Goal(poland);

        int born = Array.FindIndex(game.World.Ctrs_Classes, country => country.Ctr_Is_RebellionerID == nation);
        Assert.Equal([0, 0, 0], stocks[..3]);
        // A holder that lost its last region in the rising is dead and fights nobody, so the dead
        // are left out. Order is needed because the right side comes ascending.
        Assert.Equal(holders.Where(holder => game.World.Ctrs_isAlive[holder]).Order(), Enumerable.Range(0, 160).Where(c => game.World.Ctrs_Classes[born].Octrs_Has_War[c]));
        Assert.InRange(game.World.Ctrs_Armies[born], 1, 3);
        Games.CheckCounters(game);
    }

    /// <summary>Who rules nothing has spread nothing, and isn't there either.</summary>
    [Fact]
    public void AnIdeologyNeedsLandToSpread()
    {
        Pursue(CountryGoalType.IdeologicalExpansion, (int)IdeologyType.Socialism);
        int[] land = [.. Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).Where(r => game.World.LandReg_Owner_Currenting[r] == poland)];
        foreach (int r in land) game.World.Region_Do_Increase_Ideology(r, (int)IdeologyType.Socialism, 100);
        Assert.Equal((1, true), (MathF.Round(game.World.SpreadOfIdeology(poland), 2), game.World.Country_Do_Check_If_Can_Complete_Goal(poland)));
        // Occupied land doesn't count, so nothing is left to take a share of; the answer has to be
        // 0 and not NaN.
        foreach (int r in land) game.World.Region_Do_Occupy(r, 0);
        Assert.Equal((0, false), (game.World.SpreadOfIdeology(poland), game.World.Country_Do_Check_If_Can_Complete_Goal(poland)));
    }

    /// <summary>An empire doesn't call itself after one of its provinces.</summary>
    [Fact]
    public void WhoIsFarTooLargeFormsNoSmallCountry()
    {
        int aim = Array.FindIndex(game.World.Map.FrmCtrs_Classes, formable => formable.Ctr_ID_of_name == "Caucasian Federation");
        int[] land = game.World.Map.FrmCtrs_Classes[aim].Ctr_Regions_IDs;
        foreach (int r in land) Take(r);
        Assert.Contains(aim, game.World.AimsFor(poland, CountryGoalType.FormingCountry));
        // More than three times the size of the aim: for a land of 10 regions these are regions 0
        // to 30, which makes 31.
        foreach (int r in Enumerable.Range(0, 3 * land.Length + 1)) Take(r);
        Assert.DoesNotContain(aim, game.World.AimsFor(poland, CountryGoalType.FormingCountry));
    }
}
