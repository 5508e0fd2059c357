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
    public void EveryLanguageHasRoomOnEveryPage()
    {
        var sample = Sample.Game(stage);
        var cut = new List<string>();
        foreach (var language in Language.All.Where(language => language.OfGame.Length > 0))
        {
            sample.Do($"mui open pau, pau main button settings, set button language {language.Button}, set open/close, pau open/close, mui open country");
            void Look(string page, string presses)
            {
                sample.Do(presses);
                if (language.Code is "EN" or "RU" or "ES") stage.Picture(sample, $"country-{language.Code}/{page}");
                cut.AddRange(stage.CutTexts(sample).Select(text => $"{language.Code} {page}: {text}"));
            }
            for (int section = 0; section < 8; section++)
                if (!sample.Find("gvm title button", section).Off) Look($"section-{section}", $"gvm title button {section}");
            Look("technology", "gvm title button 2, gvm m3 technology button 32");
            Look("upgrades", "gvm title button 4, gvm m5 button subjects 1");
            Look("allies", "gvm title button 5, gvm m6 countries 2");
            Look("a-flag", "uui country circle a");
            Look("news", "mtb 1");
            Look("organizations", "mtb 2");
            Look("an-organization", "orl organization 1");
            Look("countries", "mtb 3, dil country 12");
            Look("map", "mtb 4");
            Look("stability", "mpb mapmode button 1");
            sample.Do("mpb mapmode button 0, mtb 3, dil country 12, mtb 2, orl organization 1, mtb 0, gvm m5 button subjects 0, gvm m6 countries 0");
            sample.Keyboard.Press(Key.Escape);
        }
        Assert.Equal("", string.Join("\n", cut));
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
