/*
 * Checks which marks the map of a running game shows, how large they are and what a press on them
 * does. Most tests change the World or the selection of a game played as germany, call Draw to lay
 * the marks out, and then read Map.Standing for the marks and Map.Marked for their size and box.
 * Frames are run in between where a click needs time to take effect. Two tests look at a game of
 * their own, one loaded from a store and one begun on a chosen map, and the test of country names
 * needs only the letters of the stage.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>What stands on the map of a game, where little room is left.</summary>
public sealed class MapMarkTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    /// <summary>
    /// Read from map 0, so these points fit only marks of a game on that map.
    /// </summary>
    readonly MapPlace[] places = new MapPlaces(Art.Folder(), 0).Land;

    public MapMarkTests() => game = Games.New(stage, scenario: 0, players: germany);
    public void Dispose() => stage.Dispose();

    World World => game.World;
    RegionMap Map => (RegionMap)game.Find("map press");
    /// <summary>
    /// Standing also holds marks outside the view; this keeps those that the map sees at present.
    /// </summary>
    IEnumerable<MapMark> Drawn => Map.Standing.Where(Map.Sees);

    /// <summary>
    /// Makes no picture: it brings marks and texts up to date as before a frame. Marks read without
    /// this call after a change of the World may still be the old ones.
    /// </summary>
    void Draw()
    {
        game.BeforeDrawing();
        stage.CutTexts(game);
    }

    [Fact]
    public void TheOpenRegionAlwaysShowsAllThatItHolds()
    {
        foreach (int region in Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Where(r => World.LandReg_Owner_Currenting[r] == germany))
        {
            game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", region);
            game.Frames(30);
            Draw();
            // Single also fails if the region has no mark for its icons or more than one.
            Assert.Equal(MarkSizes.Whole, Map.Marked.Of(Map.Standing.Single(mark => mark.Kind == MarkKind.Icons && mark.Id == region)).Size);
        }
        // And no army makes room for what is built.
        Assert.Equal(World.LandReg_Classes.Count(region => region.Army.isAlive), Map.Standing.Count(mark => mark is { Kind: MarkKind.Army, IsAtSea: false }));
    }

    /// <summary>Three free places only say that nothing is there.</summary>
    [Fact]
    public void NoArmyMakesRoomWhereNothingIsBuilt()
    {
        int[] own = [.. Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Where(r => World.LandReg_Owner_Currenting[r] == germany)];
        foreach (int r in own)
        {
            // Empties the region of buildings and makes sure that an army stands there, so each
            // own region has an army beside a plate with nothing on it.
            World.Upgrades_Do_Remove_All(r);
            if (!World.LandReg_Classes[r].Army.isAlive) World.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
        }
        // The World was changed directly and not through the game, so the game has to catch up
        // before the first sizes are taken.
        game.Follow();
        var before = Sizes();
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", own[0]);
        game.Frames(30);
        Assert.Equal(before, Sizes());
        Assert.Equal(own.Length, Map.Standing.Count(mark => mark.Kind == MarkKind.Icons));

        int[] Sizes()
        {
            Draw();
            // The opened region and its land neighbours are left out, since their marks may well
            // change. All other armies must keep their size, in the same order.
            int[] near = [own[0], .. World.Map.LandReg_Neighbors[own[0]].in_land];
            return [.. Map.Standing.Where(mark => mark is { Kind: MarkKind.Army, IsAtSea: false } && !near.Contains(mark.Id)).Select(mark => Map.Marked.Of(mark).Size)];
        }
    }

    /// <summary>Else a region with ten divisions looks like an empty one.</summary>
    [Fact]
    public void WhoHidesArmiesSeesThoseThatHeCouldMeet()
    {
        // The neighbour can belong to anybody; what matters is that the army at home could meet
        // the one there.
        int home = World.CapitalOf(germany), next = World.Map.LandReg_Neighbors[home].in_land[0];
        foreach (int r in (int[])[home, next])
            if (!World.LandReg_Classes[r].Army.isAlive) World.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
        game.Pause.Map_Show_Armies = false;
        game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", home);
        Draw();
        Assert.DoesNotContain(Map.Standing, mark => mark.Kind == MarkKind.Army);
        // Armies stay hidden even with one selected. Only the order to move brings back the one
        // next door.
        game.Press("chp mtb move walk button");
        Draw();
        Assert.Contains(Map.Standing, mark => mark.Kind == MarkKind.Army && mark.Id == next);
    }

    /// <summary>Of his own: whether others have marched is their business.</summary>
    [Fact]
    public void ThePlayerSeesWhichArmiesCanMove()
    {
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
        {
            World.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
            // Overrides what hiring gave: armies in odd regions get 1 move and those in even ones
            // 0. So region 7 counts as fresh if it is the player's own, and region 8 doesn't.
            World.LandReg_Classes[r].Army.MovePoints = r % 2;
        }
        game.Follow();
        Draw();
        // The expected numbers rise, so the fresh marks have to stand in the order of their
        // regions.
        Assert.Equal(Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Where(r => World.IsArmyOf(r, germany) && r % 2 == 1),
            Map.Standing.Where(mark => mark.IsFresh).Select(mark => mark.Id));
    }

    /// <summary>Some regions are smaller than what stands on them.</summary>
    [Fact]
    public void APressedFlagOrPlateMeansItsRegion()
    {
        Draw();
        var capital = game.PressMark(mark => mark.Kind == MarkKind.Capital);
        Assert.Equal((true, capital.Id), (game.RegionPanel.IsOpen, game.Selection.Scene_Region_Selected_A_ID_Currenting));
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", World.CapitalOf(germany));
        game.Frames(30);
        Draw();
        // Leaves out the capital because its region is already selected: a press without any
        // effect would pass there.
        var plate = game.PressMark(mark => mark.Kind == MarkKind.Icons && Map.BoxOf(mark).Y > 20 && mark.Id != World.CapitalOf(germany));
        Assert.Equal(plate.Id, game.Selection.Scene_Region_Selected_A_ID_Currenting);
    }

    /// <summary>Who has lost his land sees what he has left.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGameWithoutACapitalBeginsAtAnArmy(bool isAtSea)
    {
        int coast = Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).First(r => World.LandReg_Owner_Currenting[r] == germany && World.Map.LandReg_Neighbors[r].in_sea.Length > 0);
        if (!World.LandReg_Classes[coast].Army.isAlive) World.Army_Do_Action(ArmyAction.Hire, coast, Ground.Land);
        // Puts one army to sea in both cases. With isAtSea the loop below disbands those on land,
        // so only this one is left; otherwise the view has to choose one on land although a ship
        // is there too.
        World.Army_Do_Move_Swap_Attack_Talk_neone(March.Move, coast, World.Map.LandReg_Neighbors[coast].in_sea[0], Ground.Land, Ground.Sea);
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
        {
            if (isAtSea && World.IsArmyOf(r, germany)) World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
            if (World.LandReg_Owner_Currenting[r] == germany) World.Region_Do_Change_Owner(false, r, poland, germany);
        }
        // Storing and loading makes a new game, which has to find its first view by itself, with
        // no land or capital to go by.
        var loaded = GamePlayScr.Saved(stage.Stage, World.Store(), slot: 1, new Dice(1));
        var map = (RegionMap)loaded.Find("map press");
        loaded.BeforeDrawing();
        // Adds the distances across and up, so the army may lie less than 100 units from the
        // middle of the view in both together.
        Assert.Contains(map.Standing, mark => mark.Kind == MarkKind.Army && mark.Matters && mark.IsAtSea == isAtSea && MathF.Abs(mark.X - map.CenterX) + MathF.Abs(mark.Y - map.CenterY) < 100);
    }

    /// <summary>On the whole map dots may touch. All that is larger waits until it has room for good.</summary>
    [Fact]
    public void MarksOnlyGrowWhileOneComesNearerAndNeverMeet()
    {
        Draw();
        MapMark[] marks = [.. Map.Standing.Where(mark => mark.CanBePressed)];
        int[] before = new int[marks.Length];
        // Begins with the whole map and comes 7 percent nearer with each step. The marks are laid
        // out once, before the loop; only their size and box are asked for again.
        for (Map.Seen = 1; Map.Seen > RegionMap.Nearest; Map.Seen *= .93f)
        {
            var places = Array.ConvertAll(marks, Map.Marked.Of);
            for (int i = 0; i < marks.Length; i++)
            {
                // The size from the step before is the lower limit, so a mark that shrinks while
                // one comes nearer fails here.
                Assert.InRange(places[i].Size, before[i], MarkSizes.Whole);
                before[i] = places[i].Size;
                // Looks at each pair once. Two marks of size 0 are dots and may touch, and so may
                // marks with the same First.
                for (int k = 0; k < i; k++)
                    if (places[i].Size + places[k].Size > 0 && marks[i].First != marks[k].First && places[i].Box.Touches(places[k].Box))
                        Assert.Fail($"{marks[i].Kind} {marks[i].Id} {places[i]} meets {marks[k].Kind} {marks[k].Id} {places[k]}, seen {Map.Seen}");
            }
        }
    }

    [Fact]
    public void AnOccupiedCapitalShowsABannerBesideItsFlag()
    {
        int warsaw = World.CapitalOf(poland);
        var place = places[warsaw];
        World.Region_Do_Occupy(warsaw, germany);
        Draw();
        // Flag and banner share the point of the town and must come in this order. Armies are left
        // out, as one may stand at the same point.
        Assert.Equal([MarkKind.Capital, MarkKind.Sign], Drawn.Where(mark => mark.X == place.TownX && mark.Y == place.TownY && mark.Kind != MarkKind.Army).Select(mark => mark.Kind));
        stage.Picture(game, "occupied-capital");
    }

    [Fact]
    public void OccupiedLandIsStripedInTheColourThatItsOccupantHas()
    {
        int warsaw = World.CapitalOf(poland), berlin = World.CapitalOf(germany);
        World.Region_Do_Occupy(warsaw, germany);
        Draw();
        // The colour of the stripes is read at 1024 + region, apart from the region's own entry.
        // It has to be the one that the occupant's capital wears.
        Assert.Equal(Map.Colors[berlin], Map.Colors[1024 + warsaw]);
    }

    /// <summary>On as much room as the panels of the turn and of the battle give, in the languages that name every country.</summary>
    [Theory]
    [InlineData("EN")]
    [InlineData("RU")]
    [InlineData("ES")]
    public void EveryCountryIsNamedWhole(string language)
    {
        var words = new LanguageMenuScr();
        words.Language_Do_Set(language);
        var letters = stage.Stage.Letters;
        // Flattens maps and scenarios into one list, where a country in several scenarios is tried
        // once and empty names are skipped.
        foreach (string name in words.MAP_Scenarios_Official_Countries_Names.SelectMany(map => map.SelectMany(scenario => scenario)).Distinct().Where(name => name != ""))
        {
            var label = new Label().Size(124, 40);
            label.Name(name, letters);
            // Name has chosen a style by now. The whole name must fit the height of 40, each word
            // alone the width of 124 so that none is broken, and the smallest style doesn't count
            // as a way out.
            Assert.InRange(letters.Height(name, label.Style, label.Width), 1, label.Height);
            Assert.All(name.Split(' '), word => Assert.InRange(letters.Width(word, label.Style), 0, label.Width));
            Assert.NotEqual(TextStyle.Small, label.Style);
        }
    }

    /// <summary>On land a press on the region does, at sea nothing but the mark.</summary>
    [Theory]
    [InlineData(0, 279)]
    [InlineData(0, 417)]
    [InlineData(1, 85)]
    [InlineData(2, 210)]
    public void EverySeaThatAnArmyCanReachCanBePressed(int map, int region)
    {
        var game = Games.New(stage, map, scenario: 0, players: 1);
        var near = game.World.Map.LandReg_Neighbors[region];
        var place = new MapPlaces(Art.Folder(), map).Land[region];
        var regions = Hand.All(game.MapView.Main).OfType<RegionMap>().First();
        (regions.CenterX, regions.CenterY) = (place.X, place.Y);
        // Sets the move mode and the icons by hand, so no army has to stand there. The view was
        // centred on the region first, because only marks in sight are counted.
        game.Selection.CH_P_MoveMode_IsOn = true;
        foreach (int land in near.in_land) game.MapView.LRegs_RegMvp_Ico[land] = Icons.G_Move_Walk;
        foreach (int sea in near.in_sea) game.MapView.SRegs_RegMvp_Ico[sea] = Icons.G_Move_Walk;
        game.BeforeDrawing();
        stage.CutTexts(game);
        // Compares in order, so each sea beside the region needs exactly one mark to move there,
        // and no other sea may have one in sight.
        Assert.Equal(near.in_sea, regions.Standing.Where(mark => mark.Kind == MarkKind.Move && mark.IsAtSea && regions.Sees(mark)).Select(mark => mark.Id));
    }
}
