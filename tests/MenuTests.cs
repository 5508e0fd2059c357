/*
 * Plays through the menu by presses, typed text and frames, then checks the visible labels, the
 * files in the stage's folders or the world of the game that starts. Each test gets its own stage
 * and a menu from the constructor. Press, Type, IsShown and Shown all work on the field menu, so a
 * test puts another menu there to act as a restarted program or a second window over the same
 * folders. Press waits for the menu's tasks; tests that look at what happens in between call the
 * menu directly.
 */
using System.Net;
using System.Net.Sockets;
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The menu as a player uses it: by mouse and keyboard, and found again after a restart.</summary>
public sealed class MenuTests : IDisposable
{
    readonly TestStage stage = new(keepsGoing: true);
    /// <summary>
    /// Not readonly, because tests swap it: the helpers follow whichever window stands here.
    /// </summary>
    MainMenuScr menu;

    public MenuTests() => menu = stage.Menu();
    public void Dispose() => stage.Dispose();

    /// <summary>
    /// A press is named by what the control sends, optionally followed by its number or by a colon
    /// and its text, as in "uui country: Poland".
    /// </summary>
    void Press(params string[] presses)
    {
        foreach (string press in presses)
        {
            menu.Press(press);
            // A warning ends the wait as well, so a press that raises one returns with the box
            // still open. The test then closes it with "mui wrn" before it goes on.
            menu.Until(() => menu.Tasks.Count == 0 || IsShown("mui wrn"));
        }
    }

    /// <summary>
    /// Find also returns controls that are hidden, so being found says nothing; only ShownInTree
    /// tells whether the player sees it.
    /// </summary>
    bool IsShown(string sends, int which = 0) => menu.Find(sends, which).ShownInTree;
    /// <summary>
    /// Joined in the order of the tree, so a test can check neighbours too: "Hansa|Avalon|" holds
    /// only if the two labels follow each other. Text in input fields is not part of it.
    /// </summary>
    string Shown => string.Join("|", Hand.All(menu.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));
    Choice Row(string sends, int which) => (Choice)menu.Find(sends, which);

    /// <summary>Into the only field that there is to be seen.</summary>
    void Type(string text)
    {
        // Single throws when no field or more than one is visible, so a test must first reach a
        // page or window with exactly one.
        var field = Hand.All(menu.Scene).OfType<TextField>().Single(field => field.ShownInTree);
        field.Text = "";
        // Typed letters go to the focused field. The old text was emptied before, so that only the
        // new one remains.
        menu.Scene.Focused = field;
        menu.Keyboard.Type(text);
    }

    /// <summary>
    /// Clicks a region as a mouse would, by moving the map there first. The places are those of map
    /// 0, so the menu must be showing that map.
    /// </summary>
    void PressRegion(int region)
    {
        var map = Hand.All(menu.Scene).OfType<RegionMap>().First(map => map.ShownInTree);
        var place = new MapPlaces(Art.Folder(), 0).Land[region];
        (map.CenterX, map.CenterY, map.Seen) = (place.X, place.Y, .1f);
        // The new centre and zoom count only once the scene is arranged; Middle and PointOf are
        // read after that. The offset from PointOf is still added, so the click also hits a place
        // that isn't exactly in the middle.
        menu.Scene.ArrangeAll();
        var (x, y) = (map.Middle.X + map.PointOf(place.X, place.Y).X, map.Middle.Y + map.PointOf(place.X, place.Y).Y);
        menu.Click(x, y);
    }

    [Fact]
    public void FourPressesLeadIntoAGameOfOnesOwn()
    {
        Press("mmn button new game", "ngm map rp scenario official 1", "ngm map cp play");
        // Nobody is chosen yet, so the game can't be started; the press on the Netherlands below
        // changes that.
        Assert.True(menu.Find("ngm pla cp start").Off);
        Press("uui country: Netherlands");
        // Clicked directly, since Press would first wait for the tasks and the picture of the
        // loading could come too late.
        menu.Click("ngm pla cp start");
        menu.Frames(30);
        stage.Picture(menu, "loading");
        var game = Assert.IsType<GamePlayScr>(menu.NextScene(stage));
        // Map 0, country 4, which is the Netherlands, and turn 1.
        Assert.Equal((0, 4, 1), (game.World.Game_MapForSet_ID, game.World.Scene_Country_Currenting_ID, game.World.Scene_Turn_ID));
    }

    /// <summary>
    /// Each pair is a map and one of its official scenarios. A spectator needs no country: the game
    /// starts straight from the page of players, and its mode must be 1.
    /// </summary>
    [Theory, InlineData(1, 3), InlineData(2, 2)]
    public void ASpectatorWatchesAnyMap(int map, int scenario)
    {
        Press("mmn button new game", $"ngm map lp map {map}", $"ngm map rp scenario official {scenario}", "ngm map cp play", "ngm pla cp spectator");
        var game = Assert.IsType<GamePlayScr>(menu.NextScene(stage));
        Assert.Equal((map, 1), (game.World.Game_MapForSet_ID, game.World.Scene_GameMode_ID));
    }

    [Fact]
    public void ChosenVassalsAndTheChosenDifficultyArriveInTheGame()
    {
        Press("mmn button new game", "ngm map cp edit", "uui country: Russia", "ngm reg rp edit country", "act m1 button change vassals");
        // A press in the picker turns a country on or off. Abkhazia is missing from the expected
        // vassals and Belarus is among them, while South Ossetia was never touched and stays.
        // Button a closes the picker, and only accept on the card keeps the choice.
        Press("act m2 country: Abkhazia", "act m2 country: Belarus", "act m2 button a", "act m1 button accept");
        Press("ngm ttl button 3", "ngm bal lp difficulty 2", "ngm ttl button 4", "uui country: Poland", "ngm pla cp start");
        var world = Assert.IsType<GamePlayScr>(menu.NextScene(stage)).World;
        // Sorted by name, so the check doesn't depend on the numbers of the countries.
        Assert.Equal(["Belarus", "South Ossetia"], Enumerable.Range(0, 160).Where(c => world.Ctrs_Is_VassalOf[c] == russia).Select(world.Country_Do_Return_Name).Order());
        Assert.Equal(GameDifficulty.Hard, world.Scene_Difficulty_ID);
    }

    [Fact]
    public void AnEditedScenarioIsFoundAgainAndPlayed()
    {
        // Poland is chosen before the region is pressed, so region 0 becomes its land; the game
        // must later name owner 14 there.
        Press("mmn button new game", "ngm map cp edit", "uui country: Poland");
        PressRegion(0);
        Press("ngm ttl button 2", "ngm ctr lp add organization", "uui organization 8");
        Type("Our Pact");
        // War is pressed first and alliance after it, so the alliance has to replace the war. It
        // is checked at the end between Poland, 14, and country 3.
        Press("ngm ctr rp pact war", "ngm ctr rp pact alliance", "ngm ctr rp add country to m", "act m2 country: Poland", "act m2 country: Belgium", "act m2 button a");
        // France goes to side a and then, together with Spain, to side b. The last assertion wants
        // no war between countries 7 and 8.
        Press("ngm ctr lp add war", "uui war 1", "ngm ctr rp add country to a", "act m2 country: France", "act m2 button a");
        Press("ngm ctr rp add country to b", "act m2 country: France", "act m2 country: Spain", "act m2 button a");
        // Back on page 0 the name of the scenario is the only visible field, which is what Type
        // needs.
        Press("ngm ttl button 3", "ngm bal lp age 1", "ngm ttl button 0");
        Type("Our 1936");
        Press("ngm map cp save as");

        // A new menu over the same folders knows only what was written to disk, as after a
        // restart.
        menu = stage.Menu();
        Press("mmn button new game");
        Assert.Contains("Our 1936", Shown);
        Press("ngm map rp scenario unofficial 0", "ngm map cp play", "uui country: Poland", "ngm pla cp start");
        var game = Assert.IsType<GamePlayScr>(menu.NextScene(stage));
        Assert.Equal((14, 1, 14), (game.World.Scene_Country_Currenting_ID, game.World.ARC_P_ID_Of_Age, game.World.LandReg_Owner_Currenting[0]));
        Assert.Equal("Our Pact", game.World.Org_Classes[8].Name);
        Assert.True(game.World.Ctrs_Classes[14].Octrs_Has_Alliance[3]);
        Assert.True(game.World.Ctrs_Classes[7].Octrs_Has_War[8] == false && game.World.Country_Do_Return_Name(14) == "Poland");
    }

    /// <summary>The members of an organization are bound to each other or at war; whether it is hidden has nothing to do with that.</summary>
    [Fact]
    public void TiesEndAWarAndAWarEndsTies()
    {
        string[] ties = ["alliance", "trade", "pact", "pass"];
        Press("mmn button new game", "ngm ttl button 2", "ngm ctr lp add organization", "uui organization 8", "ngm ctr rp pact hidden");
        // Gives war, alliance, war, trade, war, pact, war, pass, so each tie once ends a war and
        // is once ended by one.
        foreach (string last in ties.SelectMany(tie => (string[])["war", tie]))
        {
            Press($"ngm ctr rp pact {last}");
            // The marks are read in a fixed order with "hidden" first, so exactly two may be
            // chosen: that one and the mark just pressed.
            Assert.Equal(["hidden", last], new[] { "hidden", "war" }.Concat(ties).Where(mark => Row($"ngm ctr rp pact {mark}", 0).Chosen));
        }
    }

    [Fact]
    public void AnOwnCountryIsMadeEditedAndPlayed()
    {
        Press("mmn button modifications", "mod button create country");
        Type("New Hansa");
        Press("act m1 button change flag");
        // A number sign and a number search for one flag, so flag 18 is in the list to be clicked.
        Type("#18");
        menu.Click("act m4 button flag", 18);
        Press("act m4 button a", "act m1 button change color");
        Type("poland");
        menu.Keyboard.Press(Key.Enter);
        // Vassals belong to a scenario and can't be edited from here, so the last press ends in a
        // warning. Press returns while it is open, and the next lines read and close it.
        Press("act m8 button accept", "act m1 button change governance", "act m5 button governance or ideology 3", "act m5 button accept", "act m1 button change vassals");
        Assert.Contains(menu.Texts.T_Other_CantEditInMod_S, Shown);
        Press("mui wrn");
        // Enter in the name field accepts the card, so the country is kept without a press on a
        // button.
        menu.Scene.Focused = Hand.All(menu.Scene).OfType<TextField>().Single(field => field.ShownInTree);
        menu.Keyboard.Press(Key.Enter);
        Assert.Contains("New Hansa", Shown);
        // One own country out of the forty that there is room for.
        Assert.Contains("1 / 40", Shown);

        menu = stage.Menu();
        Press("mmn button modifications");
        Assert.Contains("New Hansa", Shown);
        // The card is opened and cancelled once more, which must leave the saved country as it
        // was.
        Press("mod country: New Hansa", "act m1 button cancel", "mod button accept", "mmn button new game", "ngm map cp edit", "uui country: New Hansa");
        PressRegion(5);
        Press("ngm ttl button 4", "uui country: New Hansa", "ngm pla cp start");
        var game = Assert.IsType<GamePlayScr>(menu.NextScene(stage));
        // The own country arrives as number 120, with flag 18 as picked and the name as typed.
        Assert.Equal((120, 18, "New Hansa"), (game.World.Scene_Country_Currenting_ID, game.World.Ctrs_ID_Of_Flag[120], game.World.Country_Do_Return_Name(120)));
    }

    /// <summary>Each question is answered no, and nothing has changed; then yes.</summary>
    [Fact]
    public void NothingIsLostWithoutAQuestion()
    {
        // Escape must answer no and leave isDone false; the same press with Enter must then make
        // it true. isDone is called anew each time, so it sees the menu as it is at that moment.
        void Asks(string press, Func<bool> isDone)
        {
            Press(press);
            Assert.True(IsShown("eve button a"), press);
            menu.Keyboard.Press(Key.Escape);
            Assert.False(IsShown("eve button a"));
            Assert.False(isDone(), press);
            Press(press);
            menu.Keyboard.Press(Key.Enter);
            // Keys don't go through Press, so the wait for the tasks stands here.
            menu.Until(() => menu.Tasks.Count == 0);
            Assert.True(isDone(), press);
        }
        // Adding an organization makes the scenario a changed one. The last press returns to page
        // 0, where the scenarios, the maps and the buttons for saving are.
        void Change() => Press("ngm ttl button 2", "ngm ctr lp add organization", "ngm ttl button 0");

        Press("mmn button new game");
        Change();
        Asks("ngm map rp scenario official 3", () => Row("ngm map rp scenario official", 3).Chosen);
        // The change was given up with the answer above, so choosing yet another scenario goes
        // through without a question.
        Press("ngm map rp scenario official 4");
        Assert.True(Row("ngm map rp scenario official", 4).Chosen);
        Change();
        Asks("ngm map lp map 2", () => Row("ngm map lp map", 2).Chosen);
        Press("ngm map cp save as");
        Change();
        // Everything is saved now, and deleting still has to ask.
        Press("ngm map cp save");
        Asks("ngm map cp delete", () => !IsShown("ngm map rp scenario unofficial"));
        Assert.Empty(Directory.GetFiles(stage.Folders.Path(""), "Scenario_*", SearchOption.AllDirectories));
        // Leaves the page for the first screen, where the quit button is.
        menu.Keyboard.Press(Key.Escape);
        Asks("mmn button quit", () => stage.Stage.IsOver);
    }

    [Fact]
    public void DamagedFilesStopNothingAndAreLeftAlone()
    {
        // Two scenarios are saved so that only the first is damaged; the second must still be
        // listed after the restart.
        Press("mmn button new game", "ngm map cp save as", "ngm map cp save as");
        string first = "map 0/unofficial scenarios/Scenario_0.vh", countries = "countries/Countries.vh";
        foreach (string file in new[] { first, countries }) stage.Folders.Replace(file, stream => stream.Write("nonsense"u8));
        // Built directly, so that the wait below sees the warnings from the first frame on.
        menu = new MainMenuScr(stage.Stage);
        // One after the other, each as long as it takes to read.
        var told = new HashSet<string>();
        // The condition also collects. A box stays up for many frames, and the set keeps its text
        // only once; the wait is over when both texts have been seen and no task is left.
        menu.Until(() =>
        {
            if (IsShown("mui wrn")) told.Add(menu.Find("mui wrn").Words!.Text);
            return menu.Tasks.Count == 0 && told.Count == 2;
        });
        // Nothing is removed from the set, so its first entry is the first warning: the countries,
        // with the name their damaged file was given. The scenario comes second.
        Assert.StartsWith($"{menu.Texts.Failed_S}{countries}.damaged", told.First(), StringComparison.Ordinal);
        Assert.Contains($"{first} can't be read", told.Last());
        Press("mmn button new game");
        Assert.False(IsShown("ngm map rp scenario unofficial", 0));
        Assert.True(IsShown("ngm map rp scenario unofficial", 1));
        // The new scenario takes place 2. Place 0 is hidden from the list, but its unreadable file
        // still occupies it and must not be written over.
        Press("ngm map cp save as");
        Assert.True(IsShown("ngm map rp scenario unofficial", 2));
        Assert.Equal("nonsense", File.ReadAllText(stage.Folders.Path(first)));
        // The two files are treated differently: the scenario keeps its name, while the content of
        // the countries lives on under a name ending in ".damaged".
        Assert.Equal("nonsense", File.ReadAllText(stage.Folders.Path(countries + ".damaged")));
    }

    [Fact]
    public void OwnCountriesThatAnotherProgramHoldsStayAsTheyAre()
    {
        var mine = new CountryDesign("Mine", 1, Color.White, 0, 0);
        new OwnCountries(stage.Folders).Save(OwnCountries.First, mine);
        var later = new OwnCountries(stage.Folders);
        // The file is locked only during this Read and is free again afterwards. Save must refuse
        // all the same, because an object that couldn't read the file doesn't know which countries
        // it would overwrite.
        using (File.Open(stage.Folders.Path("countries/Countries.vh"), FileMode.Open, FileAccess.ReadWrite, FileShare.None)) later.Read(stage.Stage.Log);
        Assert.Throws<IOException>(() => later.Save(OwnCountries.First, mine with { Name = "Other" }));
        // A fresh object reads the file without the lock and must find the country as it was first
        // saved.
        later = new OwnCountries(stage.Folders);
        later.Read(stage.Stage.Log);
        Assert.Equal("Mine", later[OwnCountries.First].Name);
    }

    [Fact]
    public void TwoWindowsKeepEachOthersCountries()
    {
        // Both menus exist before the loop begins, so neither has read the other's country at its
        // start. Avalon is saved by a window that opened when there were no countries.
        foreach (var (window, name) in new[] { (menu, "Hansa"), (stage.Menu(), "Avalon") })
        {
            menu = window;
            Press("mmn button modifications", "mod button create country");
            Type(name);
            Press("act m1 button accept");
        }
        // Shown is that of the second window, which must list the other's country first and its
        // own after it.
        Assert.Contains("Hansa|Avalon|", Shown);
    }

    [Fact]
    public void TwoWindowsEditOneCountry()
    {
        Press("mmn button modifications", "mod button create country", "act m1 button accept");
        var first = menu;
        menu = stage.Menu();
        // The second window accepts the governance but leaves the card of the country open, so
        // nothing of it is saved yet.
        Press("mmn button modifications", "mod country", "act m1 button change governance", "act m5 button governance or ideology 3", "act m5 button accept");
        (menu, var second) = (first, menu);
        Press("mod country");
        Type("Hansa");
        Press("act m1 button accept");
        menu = second;
        // This card was opened before the name was changed. Accepting it must write the governance
        // alone and keep the name that the first window has saved since, which gives "Hansa" with
        // 3.
        Press("act m1 button accept");
        var saved = new OwnCountries(stage.Folders);
        saved.Read(stage.Stage.Log);
        Assert.Equal(("Hansa", 3), (saved[OwnCountries.First].Name, saved[OwnCountries.First].Governance));
    }

    [Fact]
    public void AScenarioThatAnotherWindowHasSavedIsKeptUntilThePlayerSaysOtherwise()
    {
        Press("mmn button new game", "ngm map cp save as");
        var first = menu;
        menu = stage.Menu();
        Press("mmn button new game", "ngm map rp scenario unofficial 0");
        // The second window now holds an unsaved name for the same place that the first window is
        // about to write.
        Type("Theirs");
        (menu, var second) = (first, menu);
        Type("Ours");
        // Saved twice, because a window must not take its own last save for somebody else's.
        Press("ngm map cp save", "ngm map cp save");
        Assert.False(IsShown("eve button a"));

        // Reads map 0, place 0 from disk with a new object, so the answer doesn't depend on what
        // either window remembers. The first string variable is the name.
        string Saved()
        {
            var read = new OwnScenarios(stage.Folders);
            read.Read(stage.Stage.Log);
            return read[0, 0]!.Scn_String_Variables[0];
        }
        menu = second;
        // The file has changed since this window read it, so saving asks. Button b leaves "Ours"
        // on disk, and the second time button a writes "Theirs" over it.
        Press("ngm map cp save");
        Press("eve button b");
        Assert.Equal("Ours", Saved());
        Press("ngm map cp save", "eve button a");
        Assert.Equal("Theirs", Saved());
        menu = first;
        // Going to another scenario and back makes the first window show what the second has
        // written. The name stands in an input field, so it is looked for there and not in Shown.
        Press("ngm map rp scenario official 0", "ngm map rp scenario unofficial 0");
        Assert.Contains("Theirs", Hand.All(menu.Scene).OfType<TextField>().Select(field => field.Text));
    }

    [Fact]
    public void WhatAnotherWindowHasMadeInItsPlaceIsShownAndNotDeleted()
    {
        Press("mmn button new game", "ngm map cp save as");
        var first = menu;
        menu = stage.Menu();
        // The second window deletes the scenario and saves a new one, which takes the same place
        // 0. The first window still shows the one that is gone.
        Press("mmn button new game", "ngm map rp scenario unofficial 0", "ngm map cp delete", "eve button a");
        Type("Theirs");
        Press("ngm map cp save as");
        menu = first;
        // The player agreed to delete the old scenario, not this one, so the new one is only
        // shown. The second round, with its name in view, does delete it.
        Press("ngm map cp delete", "eve button a");
        Assert.Contains("Theirs", Shown);
        Press("ngm map cp delete", "eve button a");
        Assert.DoesNotContain("Theirs", Shown);
        Assert.False(stage.Folders.Has("map 0/unofficial scenarios/Scenario_0.vh"));
    }

    [Fact]
    public void WhenAllPlacesAreTakenThePlayerIsToldAndAFreeOneCountsAtOnce()
    {
        Press("mmn button new game", "ngm map cp save as", "ngm map cp save as");
        string Place(int place) => stage.Folders.Path($"map 0/unofficial scenarios/Scenario_{place}.vh");
        // Places 0 and 1 are real scenarios; the others are taken by empty files, which count as
        // taken although there is nothing in them to read.
        for (int place = 2; place < OwnScenarios.Places; place++) File.WriteAllText(Place(place), "");
        Press("ngm map cp save as");
        Assert.Contains("All 32 places", Shown);
        // Removed behind the menu's back, so the next save has to look at the folder again and
        // find place 1 free without a restart.
        File.Delete(Place(1));
        menu.Frames(60);
        Press("ngm map cp save as");
        Assert.True(File.Exists(Place(1)));
    }

    /// <summary>What this version doesn't know of it would be lost.</summary>
    [Fact]
    public void WhatANewerVersionHasWrittenIsPlayedAndCopiedButNotWritten()
    {
        Press("mmn button new game", "ngm map cp save as", "ngm ttl close", "mmn button modifications", "mod button create country", "act m1 button accept");
        string[] files = [stage.Folders.Path("map 0/unofficial scenarios/Scenario_0.vh"), stage.Folders.Path("countries/Countries.vh")];
        // Reads a saved file and raises by one the number in it that equals the present data
        // version, so it looks as if the next version had written it. The number is found by its
        // value, and the first match is taken.
        T Newer<T>(string file, Func<T, int[]> numbers) where T : class, new()
        {
            using var stream = File.OpenRead(file);
            var read = GraphFile.Read<T>(stream);
            numbers(read)[Array.IndexOf(numbers(read), World.DataVersion)]++;
            return read;
        }
        var (scenario, countries) = (Newer<Data_Scenario>(files[0], data => data.Scn_Int_Variables), Newer<Data_Countries>(files[1], data => data.Cls_Int_Variables));
        stage.Folders.Replace("map 0/unofficial scenarios/Scenario_0.vh", stream => GraphFile.Write(stream, scenario));
        stage.Folders.Replace("countries/Countries.vh", stream => GraphFile.Write(stream, countries));
        // Taken after the raised versions were written, for the comparison at the end.
        byte[][] before = [.. files.Select(File.ReadAllBytes)];

        menu = stage.Menu();
        Press("mmn button modifications", "mod country");
        Type("Hansa");
        Press("act m1 button accept");
        menu.Frame();
        Assert.Contains("newer version", Shown);
        Assert.Empty(stage.CutTexts(menu));
        Press("mui wrn", "act m1 button cancel", "mod button accept", "mmn button new game", "ngm map rp scenario unofficial 0");
        // Saving in place is off for the newer file, but a copy may be made. The copy is this
        // version's own, so saving is on again once it exists.
        Assert.Equal((true, false), (menu.Find("ngm map cp save").Off, menu.Find("ngm map cp save as").Off));
        Press("ngm map cp save as");
        Assert.False(menu.Find("ngm map cp save").Off);
        Press("ngm map cp save");
        // Byte for byte the same, although a country was edited and a scenario was played with,
        // copied and saved.
        Assert.Equal(before, files.Select(File.ReadAllBytes));
    }

    /// <summary>A half-made scenario and a chosen flag stay; what lies behind isn't pressed the next time.</summary>
    [Fact]
    public void APressBetweenTwoBoxesOrBesideTheFlagsClosesNothing()
    {
        Press("mmn button new game");
        // These points lie between the boxes of the page, and a click there must leave it open.
        // The click further out at -395 does close it.
        foreach (var (x, y) in new[] { (0f, 177.5f), (213f, 196f), (-207f, 0f), (191f, -100f) }) menu.Click(x, y);
        Assert.True(IsShown("ngm ttl close"));
        menu.Click(-395, 0);
        Assert.False(IsShown("ngm ttl close"));
        Press("mmn button modifications", "mod button create country", "act m1 button change flag", "act m4 button flag 18");
        // The same point that closed the page must do nothing while the flags are open, or a
        // chosen flag would be lost.
        menu.Click(-395, 0);
        Assert.True(IsShown("act m4 button a"));
    }

    [Fact]
    public void SavingAScenarioIsSeen()
    {
        Press("mmn button new game", "ngm map cp save as");
        // Sent without the wait in Press, because the button is off only for a while: it can't be
        // pressed one frame later, but can again after thirty more.
        menu.Press("ngm map cp save");
        menu.Frame();
        Assert.False(menu.CanPress("ngm map cp save"));
        menu.Frames(30);
        Assert.True(menu.CanPress("ngm map cp save"));
    }

    [Fact]
    public void AColorThatAnotherWindowKeepsIsntLost()
    {
        // A second object over the same folders plays the other window.
        var settings = new Settings(stage.Folders, stage.Stage.Log);
        Press("mmn button modifications", "mod button create country", "act m1 button change color");
        // Written after the colors were opened, so this window still takes place 0 for an empty
        // one.
        settings.Set("act m8 saved color 0", "RGBA(1.000, 0.000, 0.000, 1.000)");
        Press("act m8 button saved color 0", "act m8 button cancel");
        // The red of the other window stays in place 0, and the white kept here moves on to place
        // 1.
        Assert.Equal(["RGBA(1.000, 0.000, 0.000, 1.000)", "RGBA(1.000, 1.000, 1.000, 1.000)"], new[] { 0, 1 }.Select(place => stage.Stage.Settings.Text($"act m8 saved color {place}")));
        settings.Set("act m8 saved color 2", "RGBA(0.000, 1.000, 0.000, 1.000)");
        Press("act m1 button change color");
        // Places 0, 1 and 2 are filled by now, so opening the colors again must show a button
        // numbered 3 as well.
        Assert.True(IsShown("act m8 button saved color", 3));
    }

    /// <summary>
    /// Each row holds what is typed, the name a new country gets from it and the name a country
    /// called "Hansa" has after it. Blanks at the ends go and those inside stay. A name of nothing
    /// but blanks gives a new country the default name and leaves an existing one its old name.
    /// </summary>
    [Theory]
    [InlineData("  New  Hansa ", "New  Hansa", "New  Hansa")]
    [InlineData("   ", "Country name", "Hansa")]
    [InlineData("", "Country name", "Hansa")]
    public void NoCountryIsCalledByBlanks(string typed, string created, string changed)
    {
        string[] Names() => [.. Hand.All(menu.Scene).OfType<Choice>().Where(row => row.Sends == "mod country" && row.ShownInTree).Select(row => row.Words!.Text)];
        Press("mmn button modifications", "mod button create country");
        Type(typed);
        Press("act m1 button accept");
        Assert.Equal([created], Names());
        Press("mod country");
        Type("Hansa");
        Press("act m1 button accept", "mod country");
        Type(typed);
        Press("act m1 button accept");
        Assert.Equal([changed], Names());
    }

    /// <summary>Enter ends the search, and the next one accepts.</summary>
    [Fact]
    public void CountriesToPickAreTypedAtOnce()
    {
        Press("mmn button new game", "ngm ttl button 2", "uui organization", "ngm ctr rp add country to m");
        // Nothing has been typed or picked yet, and this Enter must not close the picker.
        menu.Keyboard.Press(Key.Enter);
        Assert.True(IsShown("act m2 button a"));
        // The test focuses no field here, so the picker itself has to lead the letters to its
        // search, even after an Enter.
        menu.Keyboard.Type("kosovo");
        Assert.Contains("found: 1", Shown);
        menu.Keyboard.Press(Key.Enter);
        Assert.True(IsShown("act m2 button a"));
        Press("act m2 country: Kosovo");
        menu.Keyboard.Press(Key.Enter);
        Assert.False(IsShown("act m2 button a"));
        Assert.Contains("Kosovo", Shown);
    }

    /// <summary>The last map stays until the next one has been read, which may be at once, and before the first one the picture of the menu.</summary>
    [Fact]
    public void WhereAMapIsStillReadAPictureStands()
    {
        // The frame of the map is known by its surface and by a width above 300, which keeps
        // smaller pictures from counting.
        bool HasPicture(Func<Node, bool> isIt) => Hand.All(menu.Scene).Any(node => node.ShownInTree && node.Parent is { Surface: Surface.Well, Width: > 300 } && isIt(node));
        // Where these are still read, the map has been read as soon.
        MapFacts.Of(1);
        menu.Press("mmn button new game");
        // Only one frame and no wait, to catch the moment in which the map may still be being
        // read.
        menu.Frame();
        Assert.True(HasPicture(node => node is Image { Picture: "maps/menu" }));
        menu.Until(() => menu.Tasks.Count == 0);
        var first = Hand.All(menu.Scene).OfType<RegionMap>().Single();
        menu.Press("ngm map lp map 1");
        menu.Frame();
        Assert.True(HasPicture(node => node is RegionMap));
        // A region is pressed while the next map may still be on its way, which must not disturb
        // the change.
        menu.PressRegion(_ => true);
        menu.Until(() => menu.Tasks.Count == 0);
        // The first map is compared as an object, so a new map in the same frame isn't mistaken
        // for it.
        Assert.False(HasPicture(node => node == first || node is Image { Picture: "maps/menu" }));
        Assert.True(HasPicture(node => node is RegionMap));
    }

    [Fact]
    public void AFailedWriteIsToldAndCostsNoChange()
    {
        Press("mmn button new game", "ngm ttl button 2", "ngm ctr lp add organization", "ngm ttl button 0");
        // A file with the folder's name keeps the folder from being made, so the save must fail.
        File.WriteAllText(stage.Folders.Path("map 0"), "A file where the folder should be.");
        Press("ngm map cp save as");
        menu.Frame();
        Assert.Contains(menu.Texts.Failed_S, Shown);
        // The log knows where; the player reads what.
        Assert.DoesNotContain(stage.Folders.Path(""), Shown);
        Assert.Contains(stage.Folders.Path("map 0"), File.ReadAllText(stage.Folders.Path("log.txt")));
        Assert.Empty(stage.CutTexts(menu));
        // The question proves that the scenario still counts as changed after the failed save.
        Press("mui wrn", "ngm map rp scenario official 3");
        Assert.True(IsShown("eve button a"));
    }

    [Fact]
    public void TheSearchFollowsTheTyping()
    {
        Press("mmn button new game", "ngm map cp edit");
        Type("ge");
        string[] Rows() => [.. Hand.All(menu.Scene).OfType<Choice>().Where(row => row.Sends == "uui country" && row.ShownInTree).Select(row => row.Words!.Text)];
        // Only two are found. The United Kingdom, first in the list without a search, comes after
        // them. The matches also stand in another order than there, where Germany is second.
        Assert.Equal(["Georgia", "Germany", "United Kingdom"], Rows()[..3]);
        Assert.Contains("found: 2", Shown);
        Press("ngm reg lp search cancel");
        Assert.Equal(["United Kingdom", "Germany"], Rows()[..2]);
    }

    /// <summary>
    /// Read anew at each use, in the order of the list and with only the rows that are visible.
    /// </summary>
    string[] Countries => [.. Hand.All(menu.Scene).OfType<Choice>().Where(row => row.Sends == "uui country" && row.ShownInTree).Select(row => row.Words!.Text)];

    [Fact]
    public void AnEditedOwnCountryIsNewInTheNextGame()
    {
        // The new game is opened and closed once before the country is renamed, so a scenario with
        // the old name is already loaded and has to be brought up to date.
        Press("mmn button modifications", "mod button create country", "act m1 button accept", "mod button accept", "mmn button new game", "ngm ttl close");
        Press("mmn button modifications", "mod country");
        Type("Hansa");
        Press("act m1 button accept", "mod button accept", "mmn button new game", "ngm map cp edit");
        Assert.Equal("Hansa", Countries[^1]);
    }

    [Fact]
    public void AnotherLanguageRenamesTheCountriesOfAChangedScenario()
    {
        Press("mmn button new game", "ngm map cp edit", "ngm reg rp edit country");
        Type("Albion");
        Press("act m1 button accept", "ngm ttl close", "mmn button settings", "set button language 1", "set open/close", "mmn button new game");
        // The name the player typed stays in the other language, while the untouched Germany gets
        // its Russian one.
        Assert.Equal(["Albion", "Германия"], Countries[..2]);
    }

    /// <summary>A friend's scenario brings a country along that no other has.</summary>
    [Fact]
    public void ACountryOfOneScenarioIsNotChosenInAnother()
    {
        Press("mmn button modifications", "mod button create country", "act m1 button accept", "mod button accept", "mmn button new game", "ngm map cp save as");
        // Without this file only the scenario still knows the country, as on the computer of
        // somebody who was given the scenario.
        stage.Folders.Delete("countries/Countries.vh");
        menu = stage.Menu();
        Press("mmn button new game", "ngm map rp scenario unofficial 0", "ngm map cp edit", $"uui country: {menu.Texts.T_Other_NewCountry_S}");
        Press("ngm ttl button 0", "ngm map rp scenario official 0", "ngm map cp edit");
        // The country chosen before doesn't exist in the official scenario, so the choice must
        // fall back to the United Kingdom. Single also makes sure that no other visible row is
        // chosen.
        Assert.Equal("United Kingdom", Hand.All(menu.Scene).OfType<Choice>().Single(row => row.Sends == "uui country" && row.Chosen && row.ShownInTree).Words!.Text);
    }

    [Fact]
    public void AnArmyInACapitalStandsBelowItsFlag()
    {
        Press("mmn button new game", "ngm map cp edit");
        var map = Hand.All(menu.Scene).OfType<RegionMap>().Single();
        menu.Scene.ArrangeAll();
        var capitals = map.Standing.Where(mark => mark.Kind == MarkKind.Capital).ToDictionary(mark => mark.Id);
        var armies = map.Standing.Where(mark => mark.Kind == MarkKind.Army && capitals.ContainsKey(mark.Id)).ToArray();
        // A smaller Y is lower on the screen. At least half of the armies that share a place with
        // a capital must stand lower than it; of 7 that would be 3, since the division rounds
        // down.
        Assert.InRange(armies.Count(army => map.BoxOf(army).Y < map.BoxOf(capitals[army.Id]).Y), armies.Length / 2, armies.Length);
    }

    [Fact]
    public void ChosenPlayersOutliveASaveAndAnotherLanguage()
    {
        bool CanStart() => !menu.Find("ngm pla cp start").Off;
        // The choice must survive leaving the page and changing the language, though the country
        // is then listed under another name.
        Press("mmn button new game", "ngm map cp play", "uui country: Netherlands", "ngm ttl close", "mmn button settings", "set button language 1", "set open/close", "mmn button new game");
        Assert.True(CanStart());
        Press("ngm ttl button 0", "ngm map cp save as", "ngm map cp play", "uui country: Нидерланды", "ngm ttl button 0", "ngm map cp save", "ngm map cp play");
        Assert.True(CanStart());
        Press("ngm ttl button 0", "ngm map rp scenario official 1", "ngm map cp play");
        // Another scenario begins without chosen players, so start is off again.
        Assert.False(CanStart());
    }

    /// <summary>In every language, and never an empty end of the page.</summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("https://example.org/videos", true)]
    public void OnlyVideosThatCanBeOpenedAreRecommended(string address, bool isTold)
    {
        menu = stage.Menu(new Addresses { YouTube = address });
        foreach (var language in Language.All.Where(language => language.OfMenu.Length > 0))
        {
            menu.Texts.Language_Do_Set(language.Code);
            menu.Click("mmn button tutorial");
            // YouTube is named only if there is an address for it. The "2 " is expected in both
            // cases, so leaving the videos out must not leave a gap.
            Assert.Equal((isTold, true), (menu.Seen().Contains("YouTube", StringComparison.Ordinal), menu.Seen().Contains("2 ", StringComparison.Ordinal)));
            menu.Click("eve button b");
        }
    }

    [Fact]
    public void ADoubleClickSavesOneScenario()
    {
        Press("mmn button new game");
        // The second click comes five frames after the first. Press would wait for the tasks in
        // between, and repeated presses through it do make one scenario each.
        for (int click = 0; click < 2; click++)
        {
            menu.Click("ngm map cp save as");
            menu.Frames(5);
        }
        Assert.Single(Directory.GetFiles(stage.Folders.Path(""), "Scenario_*", SearchOption.AllDirectories));
    }

    [Fact]
    public void SettingsTakePressesWhileTheMenuStillReads()
    {
        // No wait follows, so the settings are opened and used while the menu's reading tasks may
        // still run.
        menu = new MainMenuScr(stage.Stage);
        menu.Click("mmn button settings");
        for (int frame = 0; frame < 20; frame++)
        {
            // The state is read before the frame, so the test would also notice a frame that sets
            // the switch back or swallows the click.
            bool wasOn = Row("set button sfx", 0).Chosen;
            menu.Frame();
            menu.Click("set button sfx");
            Assert.NotEqual(wasOn, Row("set button sfx", 0).Chosen);
        }
    }

    [Fact]
    public void EscapeLeavesWhatOnlyTells()
    {
        Press("mmn button faq");
        menu.Keyboard.Press(Key.Escape);
        Assert.False(IsShown("eve button a"));
        // Escape closes the box alone and goes no further, so the first screen is still there.
        Assert.True(IsShown("mmn button quit"));
    }

    /// <summary>No place is left for another.</summary>
    [Fact]
    public void FortyOwnCountriesAreAll()
    {
        var own = new OwnCountries(stage.Folders);
        // Saved straight to the folder before the menu is made, which then reads them all at its
        // start.
        for (int i = 0; i < OwnCountries.Most; i++) own.Save(OwnCountries.First + i, new("Hansa", 14, Color.White, 0, 0));
        menu = stage.Menu();
        Press("mmn button modifications");
        Assert.True(menu.Find("mod button create country").Off);
    }

    /// <summary>However long its list is already.</summary>
    [Fact]
    public void WhatIsNewIsSeen()
    {
        void IsSeen(string sends, int which)
        {
            menu.Scene.ArrangeAll();
            var row = menu.Find(sends, which);
            var list = row.Parent!.Parent!;
            // A row is wholly inside its list if their middles differ by no more than half the
            // difference of their heights. In a list of 200 a row of 20 may be 90 away; the .1
            // allows for rounding.
            Assert.True(Math.Abs(row.Middle.Y - list.Middle.Y) <= (list.Height - row.Height) / 2 + .1f, sends);
        }
        Press("mmn button new game", "ngm ttl button 2", "ngm ctr lp add organization");
        IsSeen("uui organization", 8);
        Press("ngm ttl button 0");
        // Fills the places 0 to 4, so the newest is number 4 at the end of the list.
        for (int i = 0; i < 5; i++) Press("ngm map cp save as");
        IsSeen("ngm map rp scenario unofficial", 4);
        Press("ngm map cp delete", "eve button a");
        // After the deletion the menu goes to the first official scenario, which has to be
        // scrolled into view from further down.
        IsSeen("ngm map rp scenario official", 0);
        Press("ngm ttl close", "mmn button modifications");
        for (int i = 0; i < 12; i++) Press("mod button create country", "act m1 button accept");
        // Own countries are numbered from OwnCountries.First, so the twelfth has that number plus
        // 11.
        IsSeen("mod country", OwnCountries.First + 11);
    }

    /// <summary>Wherever the player has scrolled to in the members of another organization, or when he chose the last time.</summary>
    [Fact]
    public void AnotherListOfCountriesBeginsAtItsFirst()
    {
        // Finds the visible list by what its rows send. It is looked up at each use, since a press
        // may have put another list there.
        ScrollList Countries(string sends) => Hand.All(menu.Scene).OfType<ScrollList>()
            .First(list => list.ShownInTree && list.Content.Children.Any(row => row is Choice choice && choice.Sends == sends));
        void ScrollOn(string sends)
        {
            menu.Scene.ArrangeAll();
            Countries(sends).Scroll = 200;
            // Makes sure that the list is long enough to be scrolled this far; otherwise the 0
            // expected later would prove nothing.
            Assert.Equal(200, Countries(sends).Scroll);
        }
        Press("mmn button new game", "ngm ttl button 2", "uui organization");
        ScrollOn("uui country");
        Press("uui organization 2");
        Assert.Equal(0, Countries("uui country").Scroll);
        Press("ngm ctr rp add country to m");
        ScrollOn("act m2 country");
        // Button b leaves the picker, and the same picker opened again must not remember how far
        // it was scrolled.
        Press("act m2 button b", "ngm ctr rp add country to m");
        Assert.Equal(0, Countries("act m2 country").Scroll);
    }

    /// <summary>One without any words too, whatever was spoken before.</summary>
    [Fact]
    public void AFlagIsFoundByItsNumber()
    {
        // Going to another language and back loads the words of the flags anew before the search.
        // The number must find its flag whatever words are there.
        Press("mmn button settings", "set button language 1", "set button language 0", "set open/close", "mmn button modifications", "mod button create country", "act m1 button change flag");
        Type("#171");
        Assert.Equal("flag/171", Hand.All(menu.Scene).OfType<Choice>().Single(flag => flag.Sends == "act m4 button flag" && flag.ShownInTree).Picture);
    }

    /// <summary>Land that others hold is told on a line of its own, inside the card.</summary>
    [Fact]
    public void TheCardTellsWhatIsLost()
    {
        Press("mmn button new game", "ngm map cp edit", "uui country: Poland", "ngm reg lp click function 5");
        // Poland takes region 0, and Luxembourg's card must then tell the loss in a label that
        // begins with a minus.
        PressRegion(0);
        Press("uui country: Luxembourg");
        stage.Picture(menu, "menu-lost-land");
        var lost = Hand.All(menu.Scene).OfType<Label>().Single(label => label.ShownInTree && label.Text.StartsWith('-'));
        Assert.DoesNotContain(lost.Text, stage.CutTexts(menu));
    }

    /// <summary>
    /// The word "this" stands for the present data version. If the second field equals it the game
    /// is current, even with 50 in the first. An answer without the fields and one that isn't JSON
    /// both count as a failed connection.
    /// </summary>
    [Theory]
    [InlineData("{\"CurrentVersionOnStore_Free\":\"50\",\"AlsoActualVersionOnStore_Free\":\"this\"}", "Actual update installed")]
    [InlineData("{\"CurrentVersionOnStore_Free\":\"60\",\"AlsoActualVersionOnStore_Free\":\" this\"}", "New update available")]
    [InlineData("{}", "Failed to connect\ntry again")]
    [InlineData("<html>", "Failed to connect\ntry again")]
    public void TheStripTellsWhetherTheGameIsCurrent(string document, string strip)
    {
        document = document.Replace("this", $"{World.DataVersion}", StringComparison.Ordinal);
        // Port 0 lets the system choose a free one, and LocalEndpoint below tells which it was.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        // Answers exactly one caller. It reads some of the request without looking at it and sends
        // the document; the documents are plain ASCII, so their length in characters is their
        // length in bytes.
        var answer = Task.Run(() =>
        {
            using var caller = server.AcceptTcpClient();
            using var stream = caller.GetStream();
            Assert.True(stream.Read(new byte[1000]) > 0);
            stream.Write(System.Text.Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {document.Length}\r\nConnection: close\r\n\r\n{document}"));
        }, TestContext.Current.CancellationToken);
        menu = stage.Menu(new Addresses { Versions = $"http://{server.LocalEndpoint}/", GooglePlay = "https://example.org/", Discord = "https://example.org/chat" });
        Assert.Contains(strip, Shown);
        menu.Until(() => answer.IsCompleted);
        // An assertion or exception inside the task would otherwise pass unnoticed; here it fails
        // the test.
        Assert.True(answer.IsCompletedSuccessfully);
        // The strip and the buttons that the addresses bring along must have room in every
        // language too.
        foreach (var language in Language.All.Where(language => language.OfMenu.Length > 0))
        {
            Press("mmn button settings", $"set button language {language.Button}", "set open/close");
            Assert.Empty(stage.CutTexts(menu));
        }
    }

    [Fact]
    public void OnlyWhatHasAnAddressIsShown()
    {
        // The menu from the constructor was given no addresses, so neither button may be visible.
        Assert.False(IsShown("mmn button social discord") || IsShown("mmn button update available"));
        menu = stage.Menu(new Addresses { Discord = "https://example.org/chat" });
        Assert.False(IsShown("mmn button social vk"));
        Press("mmn button social discord");
        Assert.Contains("https://example.org/chat", Shown);
        // The address is opened only after the player has seen it and agreed; the stage records
        // what was opened.
        Press("eve button a");
        Assert.Equal("https://example.org/chat", stage.Opened);
    }
}
