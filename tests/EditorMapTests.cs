/*
 * Drives the scenario editor and the new game screen of the main menu through their map and checks
 * which mark a press reaches and how large marks are drawn. PressMark first presses the named
 * buttons to get to the right map and then the mark itself. The tests look up the RegionMap in the
 * scene afterwards and read its standing marks.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Presses on flags and armies in the menu's map: they are larger than the land on which they stand.</summary>
public sealed class EditorMapTests : IDisposable
{
    readonly TestStage stage = new();
    readonly MainMenuScr menu;

    public EditorMapTests() => menu = stage.Menu();
    public void Dispose() => stage.Dispose();

    MapMark PressMark(Func<MapMark, bool> suits, params string[] before)
    {
        foreach (string press in before)
        {
            menu.Press(press);
            // A press may start tasks; the next one waits until none is left, as it may need what
            // they bring.
            menu.Until(() => menu.Tasks.Count == 0);
        }
        stage.CutTexts(menu);
        return menu.PressMark(suits);
    }

    [Fact]
    public void APressedArmyIsTheOneThatGoes()
    {
        var army = PressMark(mark => mark.Kind == MarkKind.Army, "mmn button new game", "ngm map cp edit", "ngm reg lp click function 2");
        // Compares by Id, so another army left standing near the pressed spot doesn't hide that
        // the wrong one went.
        Assert.DoesNotContain(Hand.All(menu.Scene).OfType<RegionMap>().Single().Standing, mark => mark.Kind == MarkKind.Army && mark.Id == army.Id);
    }

    /// <summary>Also from where all others are dots.</summary>
    [Fact]
    public void TheCapitalOfTheChosenCountryShowsItsFlag()
    {
        PressMark(mark => mark.Kind == MarkKind.Army, "mmn button new game", "ngm map cp edit");
        var map = Hand.All(menu.Scene).OfType<RegionMap>().Single(map => map.ShownInTree);
        map.Seen = 1;
        foreach (string country in new[] { "Luxembourg", "Slovenia", "Montenegro", "Lebanon", "Poland" })
        {
            menu.Press("uui country: " + country);
            menu.Until(() => menu.Tasks.Count == 0);
            Assert.True(map.Marked.Of(map.Standing.Single(mark => mark.IsOwn)).Size >= MarkSizes.Pip, country);
        }
    }

    [Fact]
    public void ThePlayerLeadsTheCountryWhoseFlagHePresses()
    {
        const string luxembourg = "flag/5";
        PressMark(mark => mark is { Kind: MarkKind.Capital, Flag: luxembourg }, "mmn button new game", "ngm map cp play");
        // Of the rows that send a country, the one that ends in Remove is the chosen player;
        // Single also fails if a second one was added.
        Assert.Equal(luxembourg, Hand.All(menu.Scene).OfType<Choice>().Single(row => row.Sends == "uui country" && row.ShownInTree && row.End == RowEnd.Remove).Picture);
    }

    [Fact]
    public void FlagsOfSeveralPlayersNeverCoverEachOther()
    {
        PressMark(mark => mark is { Kind: MarkKind.Capital, Flag: "flag/5" }, "mmn button new game", "ngm map cp play");
        foreach (string country in new[] { "Austria", "Slovakia", "Slovenia", "Croatia" }) menu.Press("uui country: " + country);
        var map = Hand.All(menu.Scene).OfType<RegionMap>().Single(map => map.ShownInTree);
        map.Seen = 1;
        // Luxembourg by its flag and four by their buttons make five.
        Assert.Equal(5, map.Standing.Count(mark => mark.IsOwn));
        // Where there is no room for a flag it is a dot.
        Box[] flags = [.. map.Standing.Where(mark => mark.IsOwn && map.Marked.Of(mark).Size >= MarkSizes.Pip).Select(map.BoxOf)];
        // Each flag is held against those after it, so a pair is tested once and no flag against
        // itself.
        Assert.DoesNotContain(flags.Index(), one => flags.Skip(one.Index + 1).Any(one.Item.Touches));
    }
}
