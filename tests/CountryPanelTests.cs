/*
 * Drives the country panel by the names of buttons or by points on the scene, and compares what
 * its pages show with the world behind them. The constructor gives each test a new stage and a
 * game of scenario 0 with germany as its player. Other tests take Sample.Game on the same stage or
 * begin a game of their own, where another world or map is needed. Room for text is judged by the
 * texts that were cut, layout by what lies at a point, and maps by turning places of the map into
 * points of the view and back.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The country panel: its pages look and tell as the world is, and what they offer happens.</summary>
public sealed class CountryPanelTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public CountryPanelTests() => game = Games.New(stage, scenario: 0, players: germany);
    public void Dispose() => stage.Dispose();

    /// <summary>A button of 20 units is a pixel narrower in one column than in the other.</summary>
    [Fact]
    public void StepsOfTechnologiesAreReadInEveryWindow()
    {
        game.Do("mui open country, gvm title button 2");
        // From 800 to 1600 in steps of 32 makes 26 widths, each with a height of three quarters.
        // CutTexts is read after the drawing, so that it tells of this size and not of the one
        // before.
        for (int width = 800; width <= 1600; width += 32)
        {
            using var picture = stage.Drawn(game.Scene, width, width * 3 / 4);
            Assert.DoesNotContain(game.Scene.CutTexts, cut => cut.Text == "III");
        }
    }

    /// <summary>From where a page comes, the old one makes way to the other side.</summary>
    [Theory]
    [InlineData("mui open country", "mtb 2", 1, 0)]
    [InlineData("mui open map", "mtb 0", -1, 0)]
    [InlineData("mui open map", "mtb 1", 1, 0)]
    [InlineData("mui open diplomacy, dil country 12", "mpm negotiations", 0, -1)]
    [InlineData("mui open diplomacy, dil country 12, mpm negotiations", "ttl back", 0, 1)]
    [InlineData("mui open diplomacy, dil country 12, mpm negotiations", "mtb 3", 0, 1)]
    public void PagesComeFromTheirSide(string opened, string pressed, int right, int up)
    {
        game.Do(opened);
        // Set only after the first page is open, so that the slide which is measured belongs to
        // the pressed button and not to the opening.
        game.Scene.Animates = true;
        game.Press(pressed);
        game.Frames(3);
        // The old page moves against the new one: if that comes from the right (1, 0), the old one
        // must have a negative Right and no Up. Without a leaving page the default is (0, 0),
        // which fits none of the rows, so a missing slide fails too.
        Assert.Equal((-right, -up), game.Scene.Leaving is { } old ? (Math.Sign(old.Right), Math.Sign(old.Up)) : default);
        // With the 3 frames before, the slide must be over after 15.
        game.Frames(12);
        Assert.Null(game.Scene.Leaving);
    }

    /// <summary>A half-written letter would be gone.</summary>
    [Fact]
    public void APressBetweenTwoBoxesClosesNothing()
    {
        game.Do("mui open diplomacy, dil country 12");
        // Points in the gaps of the open page. The parent of the back button stands for the page:
        // as long as it is shown in the tree, nothing has been closed.
        foreach (var (x, y) in new[] { (0f, 157f), (-124.6f, 0f), (260f, 175f) }) game.Click(x, y);
        Assert.True(game.Find("ttl back").Parent!.ShownInTree);
        // The counter-check: a press at this point does close the page, so the three before it
        // didn't pass merely because clicks have no effect here.
        game.Click(-395, 0);
        Assert.False(game.Find("ttl back").Parent!.ShownInTree);
    }

    /// <summary>
    /// Goes through the whole panel once for each language that has texts of the game, in one and
    /// the same sample game. Look presses its way to a page and gathers what was cut there; nothing
    /// is asserted until the end, so one run tells of all languages and pages.
    /// </summary>
    [Fact]
    public void EveryLanguageHasRoomOnEveryPage()
    {
        var sample = Sample.Game(stage);
        var cut = new List<string>();
        foreach (var language in Language.All.Where(language => language.OfGame.Length > 0))
        {
            // The language is changed through the settings of the pause menu, as a player does it.
            // The menu has to be closed again before the country panel is opened.
            sample.Do($"mui open pau, pau main button settings, set button language {language.Button}, set open/close, pau open/close, mui open country");
            void Look(string page, string presses)
            {
                sample.Do(presses);
                // One language is enough for pictures to look at; the cut texts are gathered for
                // the others as well.
                if (language.Code == "EN") stage.Picture(sample, "country/" + page);
                cut.AddRange(stage.CutTexts(sample).Select(text => $"{language.Code} {page}: {text}"));
            }
            // A section whose button is off can't be opened, so it is passed over.
            for (int section = 0; section < 8; section++)
                if (!sample.Find("gvm title button", section).Off) Look($"section-{section}", $"gvm title button {section}");
            // From here on the order counts, since the presses build on one another: the research
            // button is on the page of technologies that the line before has opened, and the map
            // mode is changed while the map is still shown.
            Look("technology", "gvm title button 2, gvm m3 technology button 32");
            Look("research", "gvm m3 technology button 35");
            Look("upgrades", "gvm title button 4, gvm m5 button subjects 1");
            Look("allies", "gvm title button 5, gvm m6 countries 2");
            Look("a-flag", "uui country circle a");
            Look("news", "mtb 1");
            Look("organizations", "mtb 2");
            Look("an-organization", "orl organization 1");
            Look("countries", "mtb 3, dil country 12");
            Look("map", "mtb 4");
            Look("stability", "mpb mapmode button 1");
            // Takes back what the round has chosen, so that the next language starts from the same
            // state: the first map mode, no picked country (a second press on country 12 lets it
            // go) and the first entry of the subjects and of the groups of countries.
            sample.Do("mpb mapmode button 0, mtb 3, dil country 12, mtb 2, orl organization 1, mtb 0, gvm m5 button subjects 0, gvm m6 countries 0");
            // Closes the panel, as the next round begins with the pause menu.
            sample.Keyboard.Press(Key.Escape);
        }
        // Joined into one text, so that a failure lists what was cut in every language and not
        // just the first find.
        Assert.Equal("", string.Join("\n", cut));
    }

    /// <summary>Who has been occupied as a whole may have none, also after the peace.</summary>
    [Theory]
    [InlineData("")]
    [InlineData(", mtb 4")]
    public void TheMapFindsACountryWithoutACapital(string then)
    {
        var places = new MapPlaces(stage.Stage.Art.Root, map: 0).Land;
        // Takes the owner of the westernmost region that has one; a negative owner means that the
        // land is nobody's. A country at the edge of the map is not in sight merely because it
        // lies near the middle.
        int west = Enumerable.Range(0, places.Length).Where(r => game.World.LandReg_Owner_Currenting[r] >= 0).MinBy(r => places[r].X), country = game.World.LandReg_Owner_Currenting[west];
        // -1 stands for no capital. The map then has to find another place of the country to turn
        // to.
        game.World.CapitalOf(country) = -1;
        game.Do($"mui open diplomacy, dil country {country}{then}");
        var map = (RegionMap)game.Find("uui region");
        // Points of the view are measured from its middle, so a place is in sight if it is less
        // than half the width and half the height away. One region of the country in sight is
        // enough.
        Assert.Contains(Enumerable.Range(0, places.Length), r => game.World.LandReg_Owner_Currenting[r] == country
            && map.PointOf(places[r].X, places[r].Y) is var (x, y) && Math.Abs(x) < map.Width / 2 && Math.Abs(y) < map.Height / 2);
    }

    /// <summary>
    /// For each large country it asks two things of three pages: that the view doesn't reach beyond
    /// the edge of the atlas, and, on the two sections of the country itself, that each of its
    /// regions lies within the view.
    /// </summary>
    [Theory]
    [InlineData(2, "Brazil")]
    [InlineData(0, "Russia")]
    [InlineData(1, "China")]
    public void TheMapsOfLargeCountriesShowAllTheirLandAndNothingElseThanMap(int map, string name)
    {
        // The number is looked up by name, as a country may have another number on another map.
        int country = Array.IndexOf(Games.CountryNames(map, 0), name);
        var large = Games.New(stage, map, scenario: 0, players: country);
        var places = new MapPlaces(stage.Stage.Art.Root, map).Land;
        large.Do("mui open country");
        foreach (string page in (string[])["gvm title button 3", "gvm title button 7", "mtb 4"])
        {
            large.Do(page);
            // Has the scene prepared as for a picture, so that the size and the view that are read
            // next belong to the page just opened.
            large.BeforeDrawing();
            var view = (RegionMap)large.Find("uui region");
            // In the view up is positive, on the map Y grows downwards. So the upper left corner
            // is (-Width / 2, Height / 2) and gives the smallest X and Y of the map, and the lower
            // right one gives the largest.
            var (left, top) = view.PlaceAt(-view.Width / 2, view.Height / 2);
            var (right, bottom) = view.PlaceAt(view.Width / 2, -view.Height / 2);
            // One unit beyond the edge is allowed, so that rounding doesn't fail the test.
            Assert.True(left > -1 && top > -1 && right < view.Atlas.Width + 1 && bottom < view.Atlas.Height + 1, page);
            // The map of the world need not hold the whole country, so there only the edges count.
            if (page != "mtb 4") Assert.All(Enumerable.Range(0, places.Length).Where(r => large.World.LandReg_Owner_Currenting[r] == country), r =>
                Assert.True(places[r].X > left && places[r].X < right && places[r].Y > top && places[r].Y < bottom, $"{page}: region {r}"));
        }
    }

    [Fact]
    public void ACountryThatIsPressedOnTheMapIsNamedInTheList()
    {
        game.Do("mui open diplomacy");
        // The list begins in the order of numbers, so the row of an owner above 20 is well below
        // the first ones. The test for r >= 0 comes first, as a negative region can't be looked up
        // in the array of owners.
        int region = game.PressRegion(r => r >= 0 && game.World.LandReg_Owner_Currenting[r] is > 20 and not germany);
        var row = game.Find("dil country", game.World.LandReg_Owner_Currenting[region]);
        // The list may have moved, and Middle is right only after the rows have been arranged
        // again.
        game.Scene.ArrangeAll();
        // It isn't enough that the row exists: at its own middle it must be what a press would
        // reach, so it can't be scrolled out of sight or covered.
        Assert.Same(row, Reach.At(game.Scene, row.Middle.X, row.Middle.Y));
    }

    [Fact]
    public void TheMapStaysWhereACountryIsPressed()
    {
        var sample = Sample.Game(stage);
        sample.Do("mui open map");
        // The note is shown while no country is picked, which is the state that the first press
        // below has to start from.
        Assert.True(sample.Texts.CRN_P_CTR_Note_Title_T.ShownInTree);
        var map = (RegionMap)sample.Find("uui region");
        var (x, y) = map.Middle;
        var before = (map.CenterX, map.CenterY);
        // Presses the same point twice, 80 units left of the middle. The first press picks the
        // country there, the second lets it go and leaves a negative number. If the map moved to
        // the picked country, the second press would hit another place and the centre would
        // differ.
        foreach (bool isPicked in (bool[])[true, false])
        {
            sample.Click(x - 80, y);
            Assert.Equal((isPicked, before), (sample.World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting >= 0, (map.CenterX, map.CenterY)));
        }
    }

    /// <summary>A vassal's card has a row more than others, and the button below it hides none.</summary>
    [Fact]
    public void TheCardOfAVassalShowsHisEnemies()
    {
        var sample = Sample.Game(stage);
        // Gives lithuania, which is country 25, an enemy, so that its card has a flag in the row
        // of enemies.
        sample.World.Country_DiplomaticOffer_Do_Receive(belarus, lithuania, Offer.Declaration(Issue.War));
        sample.World.Country_do_change_name(lithuania, "Bosnia and Herzegovina");
        sample.Do("mui open diplomacy, dil country 25, mtb 4");
        Assert.Empty(stage.CutTexts(sample));
        // What has no room on any line ends in the card.
        string endless = new('W', 40);
        // Forty of a wide letter without a space can't be broken between words. The name must then
        // be the one text that is cut; a second one would mean that it has pushed something else
        // out of its place.
        sample.World.Country_do_change_name(lithuania, endless);
        sample.Panel<CountryPanel>().Refresh();
        Assert.Equal([endless], stage.CutTexts(sample));
        // The last flag that is shown is the one nearest to what follows on the card, so it would
        // be hidden first.
        var enemy = Hand.All(sample.Panel<CountryPanel>().OtherCard.Main).OfType<Choice>().Last(flag => flag.Sends == "uui country circle b" && flag.ShownInTree);
        var (x, y) = enemy.Middle;
        // Tries the flag at a tenth and at nine tenths of its height. The middle alone would still
        // be reached if the button below covered just the edge.
        foreach (float part in (float[])[-.4f, .4f]) Assert.Same(enemy, Reach.At(sample.Scene, x, y + part * enemy.Height));
    }

    /// <summary>Who can't tell red from green still sees how bright a colour is, and how blue.</summary>
    [Fact]
    public void ColorsOfMapsDifferWithoutRedAndGreen()
    {
        var sample = Sample.Game(stage);
        var colors = sample.MapView.Colors;
        int[] regions = [.. Enumerable.Range(0, sample.World.Scene_NumberOf_Regions_Land)];
        Color[][] tables =
        [
            // As a suzerain sees the world, and his vassal.
            [.. new[] { poland, lithuania }.SelectMany(c => regions.Select(r => colors.RelationsOf(c)(r).Color)).Distinct()],
            [colors.ToPick(0, -1, false).Color, colors.ToPick(0, 0, false).Color, colors.ToPick(0, 0, true).Color, colors.ToPick(0, 1, false).Color, colors.ToPick(0, 1, true).Color],
            Palette.Col_Ideologies,
            [.. new[] { 0, 6, 14 }.Select(step => sample.World.Map._Colors_Scr.Col_Stabilities[step])],
        ];
        // Makes sure that both views together bring up all seven colours. If the sample lost one
        // of these relations, its colour would drop out of the comparison without notice.
        Assert.Equal(7, tables[0].Length);
        // Reduces a colour to two numbers: its brightness, in which green weighs most, and how far
        // blue stands above the mean of red and green, halved. Pure red gives (.3, -.25) and pure
        // green (.6, -.25), so those two differ by brightness alone.
        static (float Bright, float Blue) Seen(Color color) => (.3f * color.R + .6f * color.G + .1f * color.B, (color.B - (color.R + color.G) / 2) / 2);
        // Compares each colour with the others of its own table, as those are seen together. The
        // squared distance must be above .0125, a distance of about .11; red and green from above
        // reach .09 squared and pass.
        foreach (var table in tables)
            foreach (var one in table)
                foreach (var other in table.Where(other => other != one))
                    Assert.True(Math.Pow(Seen(one).Bright - Seen(other).Bright, 2) + Math.Pow(Seen(one).Blue - Seen(other).Blue, 2) > .0125, $"{one} looks like {other}");
    }

    /// <summary>By any country, also by the first.</summary>
    [Fact]
    public void WhereRegionsArePickedOccupiedOnesAreStriped()
    {
        var sample = Sample.Game(stage);
        int region = sample.World.CapitalOf(poland);
        // Country 0 is an occupant like any other, and none is a negative number. A check for more
        // than 0 would leave this region without stripes.
        sample.World.Region_Do_Occupy(region, 0);
        Assert.NotEqual(default, sample.MapView.Colors.ToPick(region, 0, isPicked: false).Stripes);
    }

    /// <summary>Own land, own land that is lost, land that one occupies, and all the rest.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void MapsOfThePeopleShowWhoIsOccupied(bool ofIdeology)
    {
        var (world, colors) = (game.World, game.MapView.Colors);
        // Two regions of each country in this order: germany's 0 and 1, austria's 2 and 3. Region
        // 1 is then lost to austria, which is country 2, region 2 is held by germany, and 0 and 3
        // stay as they are.
        int[] regions = [.. new[] { germany, austria }.SelectMany(c => Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => world.LandReg_Owner_Currenting[r] == c).Take(2))];
        world.Region_Do_Occupy(regions[1], 2);
        world.Region_Do_Occupy(regions[2], germany);
        var look = ofIdeology ? colors.GoalOf(germany, CountryGoalType.IdeologicalExpansion, [1]) : colors.StabilityOf(germany);
        // Region 3 is the measure for all the rest. Only free own land has a colour of its own;
        // the two occupied regions have the colour of the rest and are told apart from it by
        // stripes.
        Assert.Equal([(true, false), (false, true), (false, true), (false, false)], regions.Select(r => (look(r).Color != look(regions[3]).Color, look(r).Stripes != default)));
        // Stripes alone must also tell what one has lost from what one has taken.
        Assert.NotEqual(look(regions[1]).Stripes, look(regions[2]).Stripes);
    }

    [Fact]
    public void TheFlagOfARegionLeadsToItsCountry()
    {
        var sample = Sample.Game(stage);
        foreach (int region in (int[])[82, 300])
        {
            int owner = sample.World.LandReg_Owner_Currenting[region];
            sample.Do($"LandRegion {region}, chp mtb country");
            // Expects the page by the owner of the region: the player's own land leads to his page
            // of identity, foreign land to the talks with its owner, who must then be the picked
            // country as well.
            Assert.Equal(owner == poland, sample.Panel<CountryPanel>().Shown is IdentityPage);
            if (owner != poland) Assert.Equal((typeof(NegotiationsPage), owner), (sample.Panel<CountryPanel>().Shown?.GetType(), sample.World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting));
            sample.Keyboard.Press(Key.Escape);
        }
    }

    /// <summary>Counted anew from regions, armies and treaties, for the country with most wars.</summary>
    [Fact]
    public void EveryFigureIsThatOfTheWorldAfterFiftyTurns()
    {
        var played = Games.New(stage, scenario: 0);
        var world = played.World;
        for (int turn = 0; turn < 50; turn++) world.PlayTurn();
        int[] regions = [.. Enumerable.Range(0, world.Scene_NumberOf_Regions_Land)], countries = [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(c => world.Ctrs_isAlive[c])];
        // Most enemies first, and among equals the most regions. The result also becomes the
        // country whose turn it is, so that the panel shows this one.
        int own = world.Scene_Country_Currenting_ID = countries.MaxBy(c => (world.Ctrs_Enemies[c], world.Ctrs_Regions_DeJure[c]));
        var us = world.Ctrs_Classes[own];
        // These three count from the regions and armies themselves and not from totals that the
        // world keeps, so a total that has gone wrong in fifty turns is found.
        int Land(int c) => regions.Count(r => world.LandReg_Owner_Currenting[r] == c);
        int Lost(int c) => regions.Count(r => world.LandReg_Owner_Currenting[r] == c && world.LandReg_Occupant_Current[r] >= 0);
        int Armies(int c) => world.AllRegions.Count(region => region.Army.IsOf(c));
        // The texts that a part of the panel shows, in the order of its tree. Headings have other
        // styles and drop out, as do empty and hidden labels, so the places in the array are the
        // order of the figures.
        string[] Figures(Node of) =>
            [.. from label in Hand.All(of).OfType<Label>() where label.Style is TextStyle.Value or TextStyle.Main && label.ShownInTree && label.Text != "" select label.Text];
        // Land of 12 regions with 3 of them lost reads 12 and, on a second line, -3.
        static string Regions(int land, int lost) => lost > 0 ? $"{land}\n-{lost}" : $"{land}";

        var panel = played.Panel<CountryPanel>();
        panel.ShowTab(0);
        // The mood is that of the land which the country controls, with what it occupies and
        // without what it has lost.
        float[] moods = [.. regions.Where(r => world.LandReg_Controller_ID[r] == own).Select(r => world.LandReg_Stability[r])];
        string[] stocks = [.. new[] { world.Gold(own), world.Provision(own), world.Recruits(own) }.Select(stock => ReadNumber.String_Do_Return_Number_With_Spaces(stock))];
        int[] ties = [Enumerable.Range(0, World.Scene_NumberOf_Organizations).Count(o => world.Org_Classes[o].HasMember(own)), countries.Count(c => world.Ctrs_Is_VassalOf[c] == own),
            us.Octrs_Has_Alliance.Count(has => has), us.Octrs_Has_Trade.Count(has => has), us.Octrs_Has_War.Count(has => has)];
        // The order is that of the card: mood, reputation, regions, armies, three stocks and five
        // ties. The mean mood is cut to a whole number, so 57.9 reads 57.
        Assert.Equal([$"{(int)(moods.Sum() / moods.Length)}", $"{world.Ctrs_Reputation[own]:0.#}", Regions(Land(own), Lost(own)),
            $"{Armies(own)}", .. stocks, .. ties.Select(tie => $"{tie}")], Figures(panel.OwnCard.Main));

        panel.Show<EconomicsPage>();
        // Figures are written with spaces between the thousands, which int.Parse doesn't take by
        // default.
        int[] sums = [.. Figures(played.Panel<EconomicsPage>().Main).Select(sum => int.Parse(sum.Replace(" ", "")))];
        // Gold, provision and recruits of buildings; gold and provision of trade; gold and recruits of laws; gold and provision of troops and of recruits; the sums.
        int[] next = [sums[0] + sums[3] + sums[5] + sums[7] + sums[9], sums[1] + sums[4] + sums[8] + sums[10], sums[2] + sums[6]];
        // The last three figures are the sums, from place 11 on. They may be off by 3, as adding
        // up whole numbers is not the same as rounding the sum.
        for (int i = 0; i < 3; i++) Assert.InRange(sums[11 + i] - next[i], -3, 3);

        panel.ShowTab(3);
        // Rows are found by the name they show. Two countries of the same name would make
        // ToDictionary throw.
        var rows = Hand.All(played.Scene).OfType<Choice>().Where(row => row.Sends == "dil country" && row.ShownInTree).ToDictionary(row => row.Words!.Text, row => string.Join(' ', Figures(row)));
        // The lost regions are a label of their own that begins with a line break, hence the space
        // before it when the figures are joined. The relation is that of the listed country to
        // ours.
        Assert.All(countries, c => Assert.Equal($"{Land(c)} {Armies(c)} {world.Ctrs_Classes[c].Octrs_Relations[own]}{(Lost(c) > 0 ? $" \n-{Lost(c)}" : "")}", rows[world.Country_Do_Return_Name(c)]));
    }

    /// <summary>Another course changes the beginning of a name. A word counts only where no name begins so.</summary>
    [Theory]
    [InlineData("Социалистическая Россия", "росси", 1)]
    [InlineData("Kingdom of Italy", "Italy", 1)]
    [InlineData("Austria-Hungary", "hung", 1)]
    [InlineData("Ex(Yugoslavia)", "YUGO", 1)]
    [InlineData("New Polish State", "pol", 1, "Poland")]
    [InlineData("Atlantis", "lantis", 0)]
    [InlineData("Lantlantis Antlantis", "antl", 1)]
    public void ACountryIsFoundByAnyOfItsWords(string name, string typed, int found, string? instead = null)
    {
        // These two would spoil the count: for "hung" Hungary itself begins with what is typed,
        // and then Austria-Hungary wouldn't be looked at by its second word.
        int[] alike = [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(c => game.World.Country_Do_Return_Name(c) is "Hungary" or "Italy")];
        foreach (int c in alike) game.World.Country_do_change_name(c, "Elsewhere");
        game.World.Country_do_change_name(lithuania, name);
        game.Click("mui open country");
        game.Click("mtb", 3);
        ((TextField)game.Find("dil filter search find")).Text = typed;
        // Setting the text doesn't search yet; this sends what the field would send.
        game.MUI_P_TapOn_Buttons("dil filter search find");
        // "pol" finds 1, since Poland begins with it and the word in New Polish State no longer
        // counts. "lantis" finds 0, as it stands in the middle of Atlantis and begins no word.
        Assert.Contains(game.Texts.Other_Found_S + found, Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));
        if (found > 0) Assert.Equal(instead ?? name, Hand.All(game.Scene).OfType<Choice>().First(row => row.Sends == "dil country" && row.ShownInTree).Words!.Text);
    }

    [Fact]
    public void TheListOfCountriesIsOrderedSearchedAndPicked()
    {
        var world = game.World;
        game.Click("mui open country");
        game.Click("mtb", 3);
        // Reads the rows in the order of the tree and finds the country of each by its name, among
        // those alive. This works as long as no two of them share a name.
        int[] Listed() => [.. Hand.All(game.Scene).OfType<Choice>().Where(row => row.Sends == "dil country" && row.Shown)
            .Select(row => Enumerable.Range(0, World.Scene_NumberOf_Countries).First(c => world.Ctrs_isAlive[c] && row.Words?.Text == world.Country_Do_Return_Name(c)))];
        int[] usual = Listed();
        Assert.Equal(usual.Order(), usual);
        Assert.Equal(world.Ctrs_isAlive.Count(alive => alive), usual.Length);
        game.Click("dil filter order by regions");
        Assert.Equal(usual.OrderByDescending(c => world.Ctrs_Regions_DeJure[c]), Listed());
        // A second press turns the whole order round, equals included: if 3 and 7 have the same
        // number of regions, they come as 3, 7 at first and as 7, 3 now.
        game.Click("dil filter order by regions");
        Assert.Equal(usual.OrderByDescending(c => world.Ctrs_Regions_DeJure[c]).Reverse(), Listed());
        game.Click("dil filter order by relation");
        Assert.Equal(usual.OrderByDescending(c => world.Ctrs_Classes[c].Octrs_Relations[germany]), Listed());
        game.Click("dil filter order by relation");
        // The third press on the same button, counted from line to line above, gives back the
        // usual order.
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
        // The pick has outlasted the change of tab and of map mode, so this press lets the country
        // go. Had it been lost on the way, the press would pick 5 again.
        game.Click("dil country", 5);
        Assert.Equal(-1, world.Scene_Diplomacy_SelectedCountry_B_ID_Currenting);
        // The next player doesn't see whom this one has looked at.
        game.Click("dil country", 5);
        game.Panel<CountryPanel>().Close();
        game.Click("mui open diplomacy");
        Assert.Equal(-1, world.Scene_Diplomacy_SelectedCountry_B_ID_Currenting);
    }
}
