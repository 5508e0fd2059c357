using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The country panel: its pages look and tell as the world is, and what they offer happens.</summary>
public sealed class CountryPanelTests : IDisposable
{
    const int poland = 1;
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public CountryPanelTests() => game = Games.New(stage, scenario: 0, players: poland);
    public void Dispose() => stage.Dispose();

    [Fact]
    public void EveryPageIsDrawn()
    {
        game.Click("mui open country");
        for (int section = 0; section < 8; section++)
        {
            if (game.Find("gvm title button", section).Off) continue;
            game.Click("gvm title button", section);
            game.Frames(12);
            stage.Picture(game, $"government-{section}");
        }
        for (int tab = 1; tab < 5; tab++)
        {
            game.Click("mtb", tab);
            game.Frames(12);
            stage.Picture(game, $"country-tab-{tab}");
        }
    }

    [Fact]
    public void TheListOfCountriesIsOrderedSearchedAndPicked()
    {
        var world = game.World;
        game.Click("mui open country");
        game.Click("mtb", 3);
        int[] Listed() => [.. Hand.All(game.Scene).OfType<Choice>().Where(row => row.Sends == "dil country" && row.Shown)
            .Select(row => Enumerable.Range(0, World.Scene_NumberOf_Countries).First(c => world.Ctrs_isAlive[c] && row.Words?.Text == world.Country_Do_Return_Name(c)))];
        int[] usual = Listed();
        Assert.Equal(usual.Order(), usual);
        Assert.Equal(world.Ctrs_isAlive.Count(alive => alive), usual.Length);
        game.Click("dil filter order by regions");
        Assert.Equal(usual.OrderByDescending(c => world.Ctrs_Regions_DeJure[c]), Listed());
        game.Click("dil filter order by regions");
        Assert.Equal(usual.OrderByDescending(c => world.Ctrs_Regions_DeJure[c]).Reverse(), Listed());
        game.Click("dil filter order by relation");
        Assert.Equal(usual.OrderByDescending(c => world.Ctrs_Classes[c].Octrs_Relations[poland]), Listed());
        game.Click("dil filter order by relation");
        game.Click("dil filter order by relation");
        Assert.Equal(usual, Listed());

        game.Click("dil country", 5);
        Assert.Equal(5, world.Scene_Diplomacy_SelectedCountry_B_ID_Currenting);
        game.Frames(12);
        stage.Picture(game, "countries-picked");
        game.Click("mtb", 4);
        game.Frames(12);
        stage.Picture(game, "world-map-picked");
        game.Click("mpb mapmode button", 1);
        game.Click("mtb", 3);
        game.Click("dil country", 5);
        Assert.Equal(-1, world.Scene_Diplomacy_SelectedCountry_B_ID_Currenting);
    }
}
