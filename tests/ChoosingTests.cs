using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The windows that ask the player for something.</summary>
public sealed class ChoosingTests : IDisposable
{
    const int own = 1;
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public ChoosingTests() => game = Games.New(stage, scenario: 0, players: own);
    public void Dispose() => stage.Dispose();

    [Fact]
    public void OneOfTheOfferedCountriesIsFoundAndTaken()
    {
        var world = game.World;
        var chooser = game.Panel<CountryChooser>();
        Choice[] Rows() => [.. Hand.All(chooser.Main).OfType<Choice>().Where(row => row.Shown)];
        int taken = -1, dead = Array.IndexOf(world.Ctrs_isAlive, false);
        int[] offered = [2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, dead];
        chooser.Pick("Choose country", offered.Contains, country => taken = country);
        game.Frames(12);
        stage.Picture(game, "country-chooser");
        Assert.Equal(12, Rows().Length);

        string name = world.Country_Do_Return_Name(9);
        game.Keyboard.Type(name);
        game.Frames(2);
        stage.Picture(game, "country-chooser-found");
        Assert.Equal(name, Rows()[0].Words!.Text);
        game.Click("act m12 country");
        Assert.Equal((9, false), (taken, chooser.IsOpen));

        chooser.Pick("Choose country", _ => false, country => taken = country);
        game.Frames(12);
        stage.Picture(game, "country-chooser-empty");
        Assert.Empty(Rows());
        game.Click("act m12 button cancel");
        Assert.Equal((9, false), (taken, chooser.IsOpen));
    }
}
