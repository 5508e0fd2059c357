/*
 * Checks the shipped maps from their texels up to the rules of play. Atlas gives the label of each
 * texel, MapPlaces the points on which things stand, and an opened game the neighbours of land and
 * sea; the tests hold these against each other and against fixed lists. Small made-up pictures
 * cover writing, tiles and the rule for neighbours, where the right answer can be worked out by
 * hand. Labels below Atlas.Sea are numbers of land regions, while sea regions are numbered apart
 * from them, so a bare number doesn't tell which of the two is meant.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The three maps as they are shipped.</summary>
public sealed class MapFileTests : IDisposable
{
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    static Atlas Open(int map) => new(Path.Combine(Art.Folder(), "maps", $"map{map}"));

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void EveryRegionCanBeSeenAndWhatStandsInItStandsOnIt(int map)
    {
        var atlas = Open(map);
        var places = new MapPlaces(Art.Folder(), map);
        // One counter for each value that a ushort can have, so any label can serve as index.
        int[] sizes = new int[ushort.MaxValue + 1];
        ushort[] labels = atlas.Labels();
        foreach (ushort label in labels) sizes[label]++;
        // Together with the next check this proves that the labels run from 0 to Land.Length - 1
        // without a gap: as many labels are in use as there are places, and each of the first
        // Land.Length covers at least 120 texels.
        Assert.Equal(places.Land.Length, sizes[..Atlas.Sea].Count(size => size > 0));
        Assert.All(sizes[..places.Land.Length], size => Assert.True(size >= 120));
        for (int region = 0; region < places.Land.Length; region++)
        {
            var place = places.Land[region];
            // Both the point of the region and that of its town have to lie on the region's own
            // texels, or a mark would stand on a neighbour.
            Assert.Equal((region, region), (atlas.RegionAt(place.X, place.Y), atlas.RegionAt(place.TownX, place.TownY)));
        }
        // Labels lie row by row, so a texel is found at y * width + x. A point in a lake fails,
        // for only the label Sea is accepted.
        Assert.All(places.Sea, place => Assert.Equal(Atlas.Sea, labels[(int)place.Y * atlas.Width + (int)place.X]));
        // The remainder is the column and the two outer comparisons are the rows: a frame two
        // texels wide on all four sides has to be sea.
        for (int i = 0; i < labels.Length; i++)
            if (i % atlas.Width < 2 || i % atlas.Width >= atlas.Width - 2 || i < 2 * atlas.Width || i >= labels.Length - 2 * atlas.Width)
                Assert.Equal(Atlas.Sea, labels[i]);
    }

    /// <summary>Whoever changes how maps are made makes them anew.</summary>
    [Fact]
    public void TheMapMakerMakesTheShippedRegions()
    {
        var frame = MapMaker.Frame.Of(2);
        var made = new MapMaker.RegionCutter(frame, Path.Combine(Art.Folder(), "maps", "map2"));
        // The cutter has one value, None, for all that is no region, so sea and lake are brought
        // to it before comparing. The order counts as well: every texel must agree.
        Assert.True(Open(2).Labels().Select(label => label < Atlas.Sea ? (short)label : MapMaker.RegionCutter.None).SequenceEqual(made.Region));
    }

    /// <summary>Two regions with a lake between them; its size is no multiple of anything.</summary>
    [Fact]
    public void AMapIsReadAsItWasWritten()
    {
        const int width = 37, height = 21;
        // Columns 0 to 19 are region 300, 20 to 22 lake and 23 to 36 region 7. The number 300
        // doesn't fit into one byte, so a loss of the upper half would show.
        ushort[] label = [.. Enumerable.Range(0, width * height).Select(i => (i % width) switch { < 20 => (ushort)300, < 23 => Atlas.Lake, _ => (ushort)7 })];
        Atlas.Write(stage.Folders.Path(""), label, width);
        var atlas = new Atlas(stage.Folders.Path(""));
        Assert.Equal((width, height), (atlas.Width, atlas.Height));
        Assert.Equal(label, atlas.Labels());
        // Column 18 has its middle at 18.5 and the lake begins at 20, hence the distance of 1.5.
        // Row 20 is the last one, so the lower edge is tried as well.
        Assert.Equal((300, Atlas.Lake, 1.5f), (atlas.LabelsAt(18, 20).Own, atlas.LabelsAt(18, 20).Across, atlas.DistanceAt(18, 20)));
        // The box may be larger than the region but must cover it: it begins at column 23 at the
        // latest, and beyond 7, so it isn't simply the whole picture.
        Assert.True(atlas.Box(7) is { Left: <= 23 and > 7, Top: 0, Right: >= width, Bottom: >= height });
    }

    /// <summary>One number, numbers near to each other and wild ones are kept in three ways.</summary>
    [Fact]
    public void TilesKeepEveryNumber()
    {
        const int width = 53, height = 21;
        // The column of tiles picks the kind: the first holds nothing but 9, the second runs from
        // 240 to 255, and the rest take i * 37 cut down to a byte, so that 7 gives 259 and is kept
        // as 3.
        byte[] numbers = [.. Enumerable.Range(0, width * height).Select(i => (byte)((i % width / Tiles.Side) switch { 0 => 9, 1 => 240 + i % 16, _ => i * 37 }))];
        var tiles = new Tiles(width, height);
        // Each span begins at the first number of its row of tiles and runs to the end of the
        // array, so the last one can be shorter than a full row of tiles.
        for (int row = 0; row < tiles.Down; row++) tiles.Put(row, numbers.AsSpan(row * Tiles.Side * width));
        byte[] read = new byte[width * height];
        for (int y = 0; y < height; y++) tiles.Read(y, 0, width, read.AsSpan(y * width));
        Assert.Equal(numbers, read);
        // Reading a whole line and asking for a single number are two ways in, and both must give
        // the same.
        Assert.Equal(numbers, Enumerable.Range(0, width * height).Select(i => tiles.At(i % width, i / width)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void NeighboursAreThoseOfThePictureAndAcrossNamedWaters(int map)
    {
        var game = GamePlayScr.Open(stage.Stage, map, new Dice(1));
        string path = Path.Combine(Art.Folder(), "maps", $"map{map}", "seas.txt");
        var file = new DataFile(path);
        var atlas = Open(map);
        var seen = new NotUsedInBuildScr(game.World.Scene_NumberOf_Regions_Land, 0);
        // Works the neighbours out anew from the texels and the "crossing" lines, whose numbers
        // from the second cell on are pairs of land regions. What the game has loaded must equal
        // this, order included.
        seen.Regions_Do_Set_Neighbors(atlas.Labels(), atlas.Width, file.Lines.Where(line => line.Cells[0] == "crossing").Select(line => file.Numbers(line, 1)).Select(pair => (pair[0], pair[1])));
        for (int region = 0; region < game.World.Scene_NumberOf_Regions_Land; region++)
        {
            Assert.Equal(seen.LandReg_Neighbors[region].in_land, game.World.Map.LandReg_Neighbors[region].in_land);
            // A coast holds in both directions: each sea that the land names has to name the land.
            Assert.All(game.World.Map.LandReg_Neighbors[region].in_sea, sea => Assert.Contains(region, game.World.Map.SeaReg_Neighbors[sea].in_land));
        }

        // Only the told rows may see each other one way.
        int[] told = [.. file.Lines.Where(line => line.Cells.Length == 4).Select(line => file.Number(line, 0))];
        // A link that isn't returned passes only if both seas head a line of four cells; one of
        // them alone is not enough.
        for (int sea = 0; sea < game.World.Scene_NumberOf_Regions_Sea; sea++)
            foreach (int other in game.World.Map.SeaReg_Neighbors[sea].in_sea)
                Assert.True(game.World.Map.SeaReg_Neighbors[other].in_sea.Contains(sea) || (told.Contains(sea) && told.Contains(other)), $"sea {other} doesn't know {sea}");

        // Everybody can get everywhere, by land and by sea.
        var reached = new HashSet<(bool IsSea, int Region)> { (false, 0) };
        // A search in breadth from land region 0. Add refuses what is already known, so each place
        // is queued once and the loop ends. The flag belongs to the key because land 5 and sea 5
        // are different places.
        for (var open = new Queue<(bool IsSea, int Region)>(reached); open.TryDequeue(out var here);)
        {
            var neighbours = (here.IsSea ? game.World.Map.SeaReg_Neighbors : game.World.Map.LandReg_Neighbors)[here.Region];
            foreach (var next in neighbours.in_land.Select(land => (false, land)).Concat(neighbours.in_sea.Select(sea => (true, sea))))
                if (reached.Add(next)) open.Enqueue(next);
        }
        // Only land is counted here; seas serve as the way between.
        Assert.Equal(game.World.Scene_NumberOf_Regions_Land, reached.Count(place => !place.IsSea));
    }

    /// <summary>Dots are water, letters regions. One texel of water parts nobody, two do; the outermost texels count like the others.</summary>
    [Theory]
    [InlineData("a.b", "ab")]
    [InlineData("a..b", "")]
    [InlineData("aabb", "ab")]
    [InlineData("a..|...|..b", "ab")]
    [InlineData("a...|....|....|...b", "")]
    [InlineData("acb", "ab")]
    public void TwoTexelsPartNeighbours(string picture, string neighbours)
    {
        // The letter a becomes region 0, b 1 and c 2. The bars only part the rows for the reader
        // and are taken out, while the width comes from the first row.
        ushort[] mask = [.. picture.Replace("|", "").Select(letter => letter == '.' ? Atlas.Sea : (ushort)(letter - 'a'))];
        var seen = new NotUsedInBuildScr(3, 0);
        seen.Regions_Do_Set_Neighbors(mask, picture.Split('|')[0].Length, []);
        // Names the neighbours of region 0 alone. For "acb" the answer is "ab": a strip of c one
        // texel wide is reached across and isn't named itself.
        Assert.Equal(neighbours, string.Concat(seen.LandReg_Neighbors[0].in_land.Select(other => $"a{(char)('a' + other)}")));
        Assert.All(seen.LandReg_Neighbors[0].in_land, other => Assert.Contains(0, seen.LandReg_Neighbors[other].in_land));
    }

    /// <summary>Ships reach every sea, none sails along the edge of the picture to land that has no coast, and few seas have no coast at all.</summary>
    [Theory]
    [InlineData(0, 8, 237)]
    [InlineData(1, 8, 312)]
    [InlineData(2, 6, 626)]
    public void SeasHangTogetherAndEndAtTheirCoasts(int map, int withoutCoast, int inland)
    {
        var world = GamePlayScr.Open(stage.Stage, map, new Dice(1)).World;
        Assert.Equal(withoutCoast, world.Map.SeaReg_Neighbors.Count(sea => sea.in_land.Length == 0));
        Assert.All(world.Map.SeaReg_Neighbors, sea => Assert.NotEmpty(sea.in_sea));
        Assert.Empty(world.Map.LandReg_Neighbors[inland].in_sea);
        var places = new MapPlaces(Art.Folder(), map);
        // Compares the X of the two places: a link made along the edge of the picture would join
        // seas that lie far apart.
        for (int sea = 0; sea < world.Scene_NumberOf_Regions_Sea; sea++)
            Assert.All(world.Map.SeaReg_Neighbors[sea].in_sea, other => Assert.True(Math.Abs(places.Sea[sea].X - places.Sea[other].X) < 1500, $"sea {sea} reaches {other}"));
    }

    /// <summary>The star of a country stands on its capital: Washington, not the larger Virginia Beach.</summary>
    [Theory]
    [InlineData(0, 0, 6, 7.45, 46.95)]
    [InlineData(0, 0, 62, -6.84, 34.02)]
    [InlineData(0, 2, 65, 7.10, 50.73)]
    [InlineData(1, 0, 14, 90.41, 23.72)]
    [InlineData(1, 0, 15, 79.86, 6.93)]
    [InlineData(1, 0, 28, 102.60, 17.97)]
    [InlineData(1, 0, 29, 96.12, 19.77)]
    [InlineData(1, 0, 36, 174.78, -41.29)]
    [InlineData(1, 2, 49, 24.94, 60.17)]
    [InlineData(2, 0, 0, -77.04, 38.90)]
    public void ACapitalStandsWhereItLies(int map, int scenario, int country, double longitude, double latitude)
    {
        // Blank makes room for as many regions as the map has land, and Fill then writes the
        // scenario into it. The first number of a country is used as the region of its capital.
        var data = OfficialScenarios.Blank(World.RegionsOf(map).Land);
        OfficialScenarios.Fill(data, map, scenario);
        var star = new MapPlaces(Art.Folder(), map).Land[data.Ctr_Int_Variables[country][0]];
        var frame = MapMaker.Frame.Of(map);
        // The straight distance between the town and the projected longitude and latitude may be 8
        // units of the map at most.
        Assert.InRange(Math.Sqrt(Math.Pow(star.TownX - frame.X(longitude), 2) + Math.Pow(star.TownY - frame.Y(latitude), 2)), 0, 8);
    }

    [Theory]
    [InlineData(0, 0, "l251 252 253 282 283 292 293 s1 ")]
    [InlineData(0, 28, "l212 347 348 433 439 s27 29 30 32 33 ")]
    [InlineData(0, 30, "l346 347 348 349 367 548 s29 31 ")]
    [InlineData(0, 72, "s71 73 76 77 ")]
    [InlineData(0, 139, "l447 582 583 s64 ")]
    [InlineData(1, 0, "l0 1 2 4 5 22 23 s1 ")]
    [InlineData(1, 16, "s14 15 17 28 ")]
    [InlineData(1, 130, "l43 44 45 64 65 66 80 s129 ")]
    [InlineData(2, 0, "l106 107 108 109 111 112 209 s1 2 ")]
    [InlineData(2, 8, "s6 7 9 10 11 ")]
    [InlineData(2, 128, "l485 486 487 488 489 490 s4 125 126 127 ")]
    public void SomeSeasHaveFixedNeighbours(int map, int sea, string neighbours)
    {
        var found = GamePlayScr.Open(stage.Stage, map, new Dice(1)).World.Map.SeaReg_Neighbors[sea];
        // Every number is followed by a space, and an empty list leaves out its letter too. So
        // "s71 73 76 77 " says that the sea has no coast, and the order of the numbers matters.
        string Part(char name, int[] regions) => regions.Length == 0 ? "" : name + string.Concat(regions.Select(region => region + " "));
        Assert.Equal(neighbours, Part('l', found.in_land) + Part('s', found.in_sea));
    }

    /// <summary>What hangs together on earth does so on the map. The sea and foreign land part the others, into so many pieces.</summary>
    [Theory]
    [InlineData(0, "Roman Empire 6, Northern Islands 2, Iberian Federation 2, Union State 2, Celtic Union 3, Greater Greece 2, Intermarium 2, Latin "
        + "Federation 4, Eurasia 2, United Slavia 2, zone 11 2, zone 12 2, zone 22 2, region 52 2, goal 532 2, goal 50 2, goal 256 2")]
    [InlineData(1, "Eurasia 2, United Slavia 2")]
    [InlineData(2, "Patagonia 2, American Empire 4, Caribbean Empire 16, Andean Federation 3, Greater Canada 3, Greater Brazil 2, Greater Peru 2, "
        + "Greater Argentina 2, Pacific States 3, Russian America 3, Greater Greenland 2, goal 220 2, goal 391 4, goal 232 2")]
    public void ZonesNationsAndCountriesToFormHangTogether(int map, string parted)
    {
        var game = GamePlayScr.Open(stage.Stage, map, new Dice(1));
        var lists = new List<(string Name, IEnumerable<int> Regions)>();
        // The classes and their IsSet flags run side by side, so the index from Where finds the
        // flag; entries that aren't set are left out.
        lists.AddRange(game.World.Map.RebCtrs_Classes.Where((_, i) => game.World.Map.RebCtrs_IsSet[i]).Select(nation => (nation.Ctr_ID_of_name, nation.Ctr_Regions_IDs.AsEnumerable())));
        lists.AddRange(game.World.Map.FrmCtrs_Classes.Where((_, i) => game.World.Map.FrmCtrs_IsSet[i]).Select(country => (country.Ctr_ID_of_name, country.Ctr_Regions_IDs.AsEnumerable())));
        var land = Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land);
        // Takes numbers of zones that may have no land. These come to 0 pieces and drop out below.
        lists.AddRange(Enumerable.Range(0, 128).Select(zone => ($"zone {zone}", land.Where(region => game.World.Map.Lregs_LandZones_IDs[region] == zone))));
        // A region that was cut out of another lies beside it, or beside what else was cut out of that.
        if (map == 0)
            lists.AddRange(Enumerable.Range(496, 74).GroupBy(Migration.ParentOf).Select(cut => ($"region {cut.Key}", cut.Append(cut.Key))));
        var goals = game.World.Map.IdnCtrs_Classes.SelectMany(identity => identity.Paths).SelectMany(path => path.Steps)
            .Where(step => (StepType)step.Type == StepType.Goal && step.Int_Main == (int)CountryGoalType.AI_ConquerSpecialRegions);
        // A goal names up to four regions, and negative numbers mark places left empty. It is
        // called after the first one, so "goal 532 2" is the goal that begins with region 532.
        lists.AddRange(goals.Select(goal => ($"goal {goal.Int_1}", new[] { goal.Int_1, goal.Int_2, goal.Int_3, goal.Int_4 }.Where(region => region >= 0))));
        var inPieces = lists.Select(list => (list.Name, Pieces: Pieces(game, list.Regions))).Where(list => list.Pieces > 1);
        // The text follows the order in which the lists were added: nations, countries, zones, cut
        // regions, goals. Adding them in another order changes it.
        Assert.Equal(parted, string.Join(", ", inPieces.Select(list => $"{list.Name} {list.Pieces}")));
    }

    /// <summary>
    /// Counts the groups of regions that touch over land, without stepping on a region outside the
    /// list. If 1 touches 2 and 5 touches neither, then 1, 2 and 5 make 2 pieces. Duplicates count
    /// once, and an empty list gives 0.
    /// </summary>
    static int Pieces(GamePlayScr game, IEnumerable<int> regions)
    {
        var left = regions.ToHashSet();
        int pieces = 0;
        for (; left.Count > 0; pieces++)
        {
            // Each round starts at some region still left and removes all that hangs together with
            // it. A region leaves the set when it is pushed, so none is visited twice.
            var open = new Stack<int>([left.First()]);
            left.Remove(open.Peek());
            while (open.TryPop(out int region))
                foreach (int next in game.World.Map.LandReg_Neighbors[region].in_land)
                    if (left.Remove(next)) open.Push(next);
        }
        return pieces;
    }
}
