/*
 * Plays the mode for looking around in a running game and checks what a player would meet: regions
 * lit on the map, labels on screen, sounds, and room for the texts. xUnit builds the class anew
 * for each case, so each has its own stage and game. A test opens the mode through the pause menu,
 * presses rows and buttons, then reads the groups of the regions and the visible labels.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The map without the game on it: nations, territories, countries to form, and pictures of it all.</summary>
public sealed class MapModeTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public MapModeTests() => game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
    public void Dispose() => stage.Dispose();

    void OpenModes()
    {
        game.Press("mui open pau");
        game.Press("pau main button view");
    }

    void Search(string text)
    {
        ((TextField)game.Find("vie search find")).Text = text;
        game.MUI_P_TapOn_Buttons("vie search find");
    }

    /// <summary>
    /// Only labels visible in the tree count. The bar between them lets a test split the text again
    /// and compare whole labels, not one name inside another.
    /// </summary>
    string Words => string.Join("|", Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));

    /// <summary>
    /// A region that the current view leaves out has a negative group, so this is the number of
    /// land regions that are lit.
    /// </summary>
    int Shown => Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).Count(r => game.MapView.Way(r).Group >= 0);

    /// <summary>Far away, or under the list.</summary>
    [Theory]
    [InlineData(3600, 2800, .2f)]
    [InlineData(3100, 1000, .5f)]
    public void TheMapTurnsToWhatLiesOutOfSight(float x, float y, float seen)
    {
        var map = (RegionMap)game.Find("map press");
        OpenModes();
        game.Press("uui mode: Territories");
        (map.CenterX, map.CenterY, map.Seen) = (x, y, seen);
        game.Press("uui item: Baltics");
        // The map may travel over several frames, so its position is read only when no task is
        // left.
        game.Until(() => game.Tasks.Count == 0);
        var places = new MapPlaces(Art.Folder(), map: 0).Land;
        // Points are measured from the middle of the 800 x 450 window, so x runs from -400 to 400.
        // The bound of -178 leaves out the side of the list: a place at x = -200 is in the window
        // but doesn't count.
        Assert.Contains(Enumerable.Range(0, places.Length), r => game.MapView.Way(r).Group >= 0 && map.PointOf(places[r].X, places[r].Y) is { X: > -178 and < 400, Y: > -225 and < 225 });
    }

    [Fact]
    public void FromFarthestAwayEachTerritoryIsSeenBesideTheList()
    {
        var map = (RegionMap)game.Find("map press");
        var places = new MapPlaces(Art.Folder(), map: 0).Land;
        OpenModes();
        game.Press("uui mode: Territories");
        foreach (string name in game.Texts.Words_MapZones_Ss.Where((_, zone) => game.World.Map.Map_MapZones_MaxRegions_All[zone] > 0))
        {
            // Zooming out again in each round undoes whatever the last choice did to the view.
            game.Pointer.Wheel(100, 0, -99);
            game.Press("uui item: " + name);
            game.Frames(2);
            game.BeforeDrawing();
            // To lie in the window is not enough: what is hit at the point must be the map itself,
            // so a place under the list fails. The name tells which territory it was.
            Assert.True(Enumerable.Range(0, places.Length).Any(r => game.MapView.Way(r).Group >= 0 && map.PointOf(places[r].X, places[r].Y) is var (x, y) && Reach.At(game.Scene, x, y) == map), name);
            game.Press("uui item: " + name);
        }
    }

    [Fact]
    public void WhatIsChosenIsShownAndNamed()
    {
        OpenModes();
        int[] zones = game.World.Map.Lregs_LandZones_IDs, sizes = game.World.Map.Map_MapZones_MaxRegions_All;
        game.Press("uui mode: Territories");
        Assert.Equal(0, Shown);
        game.Press("uui item: Banat");
        game.Press("uui item: Baltics");
        Assert.Equal(sizes[Array.IndexOf(game.Texts.Words_MapZones_Ss, "Banat")] + sizes[Array.IndexOf(game.Texts.Words_MapZones_Ss, "Baltics")], Shown);
        Assert.Contains("Selected: 2 / 83", Words);
        int pressed = game.PressRegion(r => r >= 0 && game.MapView.Way(r).Group >= 0);
        // The name appears twice while land of its territory is pressed, but only once after the
        // press on unlit land that follows.
        Assert.Equal(2, Words.Split('|').Count(word => word == game.Texts.Words_MapZones_Ss[zones[pressed]]));
        game.PressRegion(r => r >= 0 && game.MapView.Way(r).Group < 0);
        Assert.Equal(1, Words.Split('|').Count(word => word == game.Texts.Words_MapZones_Ss[zones[pressed]]));

        // Some are shown: a press clears them, the next one shows all.
        Search("ba");
        game.Press("uui all");
        Assert.Equal(0, Shown);
        Assert.DoesNotContain("found: ", Words);
        game.Press("uui all");
        Assert.Equal(zones.Count(zone => zone >= 0), Shown);

        // Countries that could be formed overlap.
        game.Press("uui mode: Formables");
        game.Click("uui item", 0);
        game.Click("uui item", 1);
        // Choosing the second replaces the first, so only the land of index 1 is lit. Distinct is
        // needed because Shown counts a region once, even if it were listed twice.
        Assert.Equal(game.World.Map.FrmCtrs_Classes[1].Ctr_Regions_IDs.Distinct().Count(), Shown);
        Assert.Contains("Selected: 2nd of", Words);
        game.Click("uui item", 1);
        Assert.Equal(0, Shown);
        Assert.Contains("Not selected", Words);

        game.Press("vie button quit");
        Assert.Equal(game.World.LandReg_Owner_Currenting.Count(owner => owner >= 0), Shown);
        Assert.True(game.Find("mui open pau").ShownInTree);
    }

    /// <summary>Rows sound as in any list. Who only looks around hears nothing.</summary>
    [Theory]
    [InlineData("uui mode", 1)]
    [InlineData("uui item", 1)]
    [InlineData("uui all", 1)]
    [InlineData("vie button quit", 1)]
    [InlineData("vie button photo", 0)]
    [InlineData("map closeup", 0)]
    [InlineData("map small closeup", 0)]
    public void ChoosingClicksAndLookingDoesNot(string press, int clicks)
    {
        OpenModes();
        stage.Heard.Clear();
        game.MUI_P_TapOn_Buttons(game.Find(press).Sends);
        Assert.Equal(clicks, stage.Heard.Count);
    }

    /// <summary>Wherever it lands: on land, and on the sea where there is nothing to open.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APictureOfTheMapEndsWithTheNextPress(bool onSea)
    {
        OpenModes();
        game.Press("vie button photo");
        Assert.Equal("", Words);
        // The comparison with zero binds first, as in (r < 0) == onSea: true asks for the sea,
        // where the region is negative, and false for land.
        game.PressRegion(r => r < 0 == onSea);
        Assert.True(game.Find("vie button photo").ShownInTree);
        game.Press("vie button quit");

        game.Press("mui open pau");
        game.Press("pau main button screenshot");
        Assert.Equal("", Words);
        game.BeforeDrawing();
        Assert.NotEmpty(Hand.All(game.Scene).OfType<RegionMap>().First().Standing);
        game.PressRegion(r => r < 0 == onSea);
        // Land is chosen by the same press, as always.
        Assert.NotEqual("", Words);
        Assert.Equal((onSea, !onSea), (game.Find("mui open pau").ShownInTree, game.RegionPanel.IsOpen));
    }

    [Fact]
    public void EveryLanguageHasRoom()
    {
        OpenModes();
        var cut = new List<string>();
        foreach (var language in Language.All.Where(language => language.OfGame.Length > 0))
        {
            game.Texts.Language_Do_Set(language.Code);
            for (int mode = 0; mode < 3; mode++)
            {
                game.Click("uui mode", mode);
                foreach (var item in Hand.All(game.Scene).OfType<Choice>().Where(item => item.Sends == "uui item" && item.ShownInTree).ToArray())
                {
                    ((ScrollList)item.Parent!.Parent!).Reveal(item);
                    if (item.Y % 200 < 27) cut.AddRange(stage.CutTexts(game).Select(text => $"{language.Code} {mode}: {text}"));
                }
            }
        }
        // One country's name is longer than any list: the pointer shows it whole.
        Assert.DoesNotContain(cut, text => text.Length < 44);
    }

    [Fact]
    public void TheyAreDrawn()
    {
        game.Press("mui open pau");
        game.Press("pau main button view");
        game.Press("uui mode: Territories");
        game.Press("uui all");
        game.Press("uui item: Volga");
        Search("ba");
        game.PressRegion(r => r >= 0 && game.World.Map.Lregs_LandZones_IDs[r] >= 0);
        stage.Picture(game, "view-mode");
        game.Press("uui mode: Rebellions");
        game.Press("uui all");
        stage.Picture(game, "view-mode-nations");
        game.Press("uui mode: Formables");
        // Rows stand in the order of this array, so the index found here also serves as the row to
        // click.
        int formable = Array.FindIndex(game.World.Map.FrmCtrs_Classes, country => country.Ctr_Regions_IDs.Contains(game.World.CapitalOf(poland)));
        game.Click("uui item", formable);
        game.PressRegion(r => game.World.Map.FrmCtrs_Classes[formable].Ctr_Regions_IDs.Contains(r));
        stage.Picture(game, "view-mode-formable");
    }
}
