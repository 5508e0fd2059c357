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
}
