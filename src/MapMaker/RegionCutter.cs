/*
 * Cuts the land of a map into regions, texel by texel. The constructor does all the work: it
 * paints coasts and subdivisions, shares these out among the regions that claim them, and then
 * mends the picture step by step, from straits and lakes to crumbs, islets and regions too small.
 * The steps all change Region, Land and Lake in place, and each builds on what the ones before
 * have left, so their order can't be changed freely. Afterwards the three arrays are the result.
 */
namespace MapMaker;

/// <summary>Which land region each texel belongs to, and what the rest is.</summary>
sealed class RegionCutter
{
    /// <summary>A region smaller than this can't be read or hit.</summary>
    const int smallest = 150;

    /// <summary>So many rows and columns around the picture hold no land.</summary>
    public const int Edge = 2;

    /// <summary>
    /// Tests ask for below 0 or from 0 upwards rather than for this value, so it has to stay
    /// negative.
    /// </summary>
    public const short None = -1;

    readonly Frame frame;
    readonly int width = Frame.Width, height;

    /// <summary>
    /// Row by row, at y * width + x, like Land and Lake. CutLakes marks a lake without clearing
    /// Land, so whoever looks for dry land must ask both.
    /// </summary>
    public short[] Region { get; }
    public bool[] Land { get; }
    public bool[] Lake { get; }

    public RegionCutter(Frame frame, string folder)
    {
        (this.frame, height) = (frame, frame.Height);
        (Region, Land, Lake) = (new short[width * height], new bool[width * height], new bool[width * height]);
        Array.Fill(Region, None);
        var regions = RegionTable.Read(folder);
        foreach (var shape in Shape.All("land.txt.gz")) shape.Fill(frame, (y, from, to) => Land.AsSpan(y * width + from, to - from).Fill(true));
        ushort[] subdivision = PaintSubdivisions(regions);
        // Must come before the steps that look at neighbours: they add the steps of Pieces.Around
        // without checking, and a region in the outermost row would lead them out of the array.
        ClearEdge();
        // Before JoinCoast, so that loose land isn't joined across a strait.
        DigStraits(folder);
        JoinCoast(subdivision);
        CutLakes(regions.Length);
        // A filled texel can be the bank of another gap, which only the next pass sees.
        for (int step = 0; step < 3; step++) FillDitches();
        FillPonds();
        JoinCrumbs(regions.Length);
        DropIslets(regions.Length);
        Grow(regions);
        new Borders(Region, Land, Lake, regions.Length).Clear([.. LandNeighbours.Crossings(folder), .. LandNeighbours.ShortBorders(folder)]);
    }

    /// <returns>The subdivision of each texel, counted from 1.</returns>
    ushort[] PaintSubdivisions(PlannedRegion[] regions)
    {
        var subdivisions = Shape.All("subdivisions.txt.gz");
        int[][] claims = RegionTable.Claims(regions, subdivisions, frame.East);
        ushort[] painted = new ushort[width * height];
        // Largest first, as later ones paint over earlier ones: a small subdivision inside a large
        // one stays visible. For the same reason this can't run in parallel.
        foreach (int i in Enumerable.Range(0, subdivisions.Length).OrderByDescending(i => subdivisions[i].Area))
            subdivisions[i].Fill(frame, (y, from, to) =>
            {
                Land.AsSpan(y * width + from, to - from).Fill(true);
                painted.AsSpan(y * width + from, to - from).Fill((ushort)(i + 1));
            });
        // Turned into pixels once, beforehand; the parallel rows then only read them.
        var places = regions.ToDictionary(region => region.Id, region => Array.ConvertAll(region.Places, place => ((float)frame.X(place.X), (float)frame.Y(place.Y))));
        Parallel.For(0, height, y =>
        {
            // A subdivision that nobody claims stays land without a region. Its number in painted
            // still keeps JoinCoast from taking it for loose coast.
            for (int x = 0; x < width; x++)
                if (painted[y * width + x] is > 0 and var found && claims[found - 1].Length > 0) Region[y * width + x] = (short)Nearest(claims[found - 1], places, x, y);
        });
        return painted;
    }

    // Where several share a subdivision, the nearest place has it; a shift that wanders smoothly makes the border look grown.
    static int Nearest(int[] claims, Dictionary<int, (float X, float Y)[]> places, float x, float y)
    {
        // Otherwise the point is shifted first. Five waves add up to 2.11 at most, so it moves by
        // no more than 23 texels each way; seeds 1 to 5 and 11 to 15 keep the two directions from
        // wandering alike.
        if (claims.Length == 1) return claims[0];
        (x, y) = (x + 11 * Noise.Rough(x, y, 64, 1), y + 11 * Noise.Rough(x, y, 64, 11));
        (int best, double nearest) = (None, double.MaxValue);
        // At equal distance the earlier claim keeps the texel.
        foreach (int region in claims)
            foreach (var place in places[region])
                if (Shape.Square(place.X - x, place.Y - y) is var distance && distance < nearest) (best, nearest) = (region, distance);
        return best;
    }

    /// <summary>The coast is drawn finer than the subdivisions: land that lies in none joins the region beside it, small islands the nearest one.</summary>
    void JoinCoast(ushort[] subdivision)
    {
        short[] loose = new short[Region.Length];
        // Loose land is 0 and all else -1, because Pieces.Of gathers only numbers from 0 upwards.
        for (int i = 0; i < loose.Length; i++) loose[i] = (short)(Land[i] && subdivision[i] == 0 ? 0 : -1);
        foreach (int[] piece in Pieces.Of(loose))
        {
            // From texel to texel, as far as the piece reaches.
            var open = new Queue<int>(piece.Where(i => Pieces.Around.Any(step => Region[i + step] >= 0)));
            // First in, first out, so regions grow into the piece at an even pace from where they
            // touch it. Between several neighbours the highest number wins, which also passes over
            // None.
            while (open.TryDequeue(out int i))
            {
                // A texel may have been queued by several neighbours; the first visit decides.
                if (Region[i] >= 0) continue;
                Region[i] = Pieces.Around.Max(step => Region[i + step]);
                foreach (int step in Pieces.Around)
                    if (loose[i + step] == 0 && Region[i + step] < 0) open.Enqueue(i + step);
            }
            // A piece hangs together, so it has been filled wholly or not at all, and its first
            // texel speaks for the rest. Pieces over 400 texels, or beside a painted subdivision,
            // stay without a region.
            if (Region[piece[0]] >= 0 || piece.Length > 400 || Pieces.Around.Any(step => piece.Any(i => subdivision[i + step] > 0))) continue;
            short nearest = NearestRegion(piece[0], 40);
            foreach (int i in piece) Region[i] = nearest;
        }
    }

    /// <summary>
    /// Searches square rings of growing size and takes the first region met; None if there is none
    /// within most texels.
    /// </summary>
    short NearestRegion(int from, int most)
    {
        for (int far = 1; far <= most; far++)
            for (int y = -far; y <= far; y++)
                for (int x = -far; x <= far; x += Math.Abs(y) == far ? 1 : 2 * far)
                {
                    int there = from + y * width + x;
                    if (there >= 0 && there < Region.Length && Region[there] >= 0) return Region[there];
                }
        return None;
    }

    /// <summary>Straits that everybody knows, and that would be too narrow to be seen.</summary>
    void DigStraits(string folder)
    {
        var file = RegionTable.Open(folder, "seas.txt");
        foreach (var line in file.Lines.Where(line => line.Cells[0] == "strait"))
        {
            var (fromX, fromY) = RegionTable.Point(line.Cells[1]);
            var (toX, toY) = RegionTable.Point(line.Cells[2]);
            for (int step = 0; step <= 100; step++)
            {
                // One less, so that the square of three by three lies around the point. Both ends
                // must lie inside the picture, since the indices aren't checked.
                int x = (int)(frame.X(fromX + (toX - fromX) * step / 100) - 1), y = (int)(frame.Y(fromY + (toY - fromY) * step / 100) - 1);
                for (int k = 0; k < 9; k++) (Land[(y + k / 3) * width + x + k % 3], Region[(y + k / 3) * width + x + k % 3]) = (false, None);
            }
        }
    }

    /// <summary>Large lakes belong to nobody, unless a region would be lost in one.</summary>
    void CutLakes(int regions)
    {
        foreach (var shape in Shape.All("lakes.txt.gz"))
        {
            int size = 0;
            // This first pass only counts, so the limit is in texels of this map, not in square
            // kilometres.
            shape.Fill(frame, (_, from, to) => size += to - from);
            if (size > 420) shape.Fill(frame, (y, from, to) => Lake.AsSpan(y * width + from, to - from).Fill(true));
        }
        int[] all = new int[regions], wet = new int[regions];
        for (int i = 0; i < Region.Length; i++)
            if (Region[i] >= 0)
            {
                all[Region[i]]++;
                if (Lake[i]) wet[Region[i]]++;
            }
        // A region of 1000 texels with 300 in lakes loses those 300. With 900 it would nearly
        // vanish, so it keeps them and they become dry land. The counts are taken beforehand, so
        // that all texels of a region are judged alike.
        for (int i = 0; i < Region.Length; i++)
            if (Lake[i] && Region[i] >= 0)
                if (wet[Region[i]] < .85 * all[Region[i]]) Region[i] = None;
                else Lake[i] = false;
    }

    /// <summary>Water one texel wide would only be seen as a thick black line. Where the same region lies on both sides, it goes to that.</summary>
    void FillDitches()
    {
        // Rows run in parallel and look up and down, so they read a copy that no other row is
        // changing.
        short[] before = (short[])Region.Clone();
        Parallel.For(Edge, height - Edge, y =>
        {
            for (int i = y * width + Edge; i < (y + 1) * width - Edge; i++)
                foreach (int step in (ReadOnlySpan<int>)[1, width])
                    if (before[i] < 0 && before[i - step] >= 0 && before[i - step] == before[i + step]) (Region[i], Land[i], Lake[i]) = (before[i - step], true, false);
        });
    }

    /// <summary>What is left of a bay that has been closed.</summary>
    void FillPonds()
    {
        short[] wet = new short[Region.Length];
        // Lakes count as wet too, so small remains of them are filled as well. The rim is left out
        // because Pieces.Of would step out of the picture there.
        for (int i = 0; i < wet.Length; i++) wet[i] = (short)(Land[i] && !Lake[i] || IsEdge(i % width, i / width) ? -1 : 0);
        foreach (int[] pond in Pieces.Of(wet).Where(pond => pond.Length < 40))
        {
            // The highest region number beside the pond; None if only land without a region lies
            // around it.
            short around = pond.SelectMany(i => Pieces.Around.Select(step => Region[i + step])).Max();
            foreach (int i in pond) (Region[i], Land[i], Lake[i]) = (around, true, false);
        }
    }

    /// <summary>Small pieces cut off from their region join the one around them; islands stay.</summary>
    void JoinCrumbs(int regions)
    {
        var pieces = Pieces.Of(Region);
        int[] largest = new int[regions];
        foreach (var piece in pieces) largest[Region[piece[0]]] = Math.Max(largest[Region[piece[0]]], piece.Length);
        // Smallest first, so a crumb has already changed hands when a larger one beside it counts
        // its neighbours.
        foreach (int[] piece in pieces.OrderBy(piece => piece.Length))
        {
            short own = Region[piece[0]];
            // The limit grows with the region: a largest piece of 3300 texels lets pieces up to
            // 100 go, one of 660 or less those up to 60.
            if (piece.Length == largest[own] || piece.Length > Math.Max(60, largest[own] / 33)) continue;
            var around = piece.SelectMany(i => Pieces.Around.Select(step => Region[i + step])).Where(region => region >= 0 && region != own).CountBy(region => region).ToArray();
            if (around.Length == 0) continue;
            // The region with most contact, and of equals the lower number, so that each run gives
            // the same map.
            short joined = around.MaxBy(pair => (pair.Value, -pair.Key)).Key;
            foreach (int i in piece) Region[i] = joined;
        }
    }

    /// <summary>Rocks in the sea that nobody could see; a region keeps the largest of its own.</summary>
    void DropIslets(int regions)
    {
        // Pieces of land whatever their region, so an island shared by several is judged as a
        // whole.
        short[] kind = Array.ConvertAll(Land, isLand => isLand ? (short)0 : None);
        int[] largest = new int[regions], largestPiece = new int[regions];
        var islands = Pieces.Of(kind);
        for (int k = 0; k < islands.Count; k++)
            foreach (var (region, size) in islands[k].Where(i => Region[i] >= 0).CountBy(i => Region[i]))
                if (size > largest[region]) (largest[region], largestPiece[region]) = (size, k);
        var kept = largestPiece.ToHashSet();
        for (int k = 0; k < islands.Count; k++)
        {
            // An island with a region goes below 9 texels, one without already below 80.
            if (islands[k].Length >= (islands[k].Any(i => Region[i] >= 0) ? 9 : 80) || kept.Contains(k)) continue;
            foreach (int i in islands[k]) (Land[i], Region[i]) = (false, None);
        }
    }

    void Grow(PlannedRegion[] regions)
    {
        int[] sizes = new int[regions.Length];
        foreach (short region in Region)
            if (region >= 0) sizes[region]++;
        // Ids serve as indices into sizes, so they must run from 0 without gaps.
        foreach (var region in regions)
            if (sizes[region.Id] < smallest) Grow((short)region.Id, sizes[region.Id], region.Places[0]);
    }

    // Outwards in rough circles, and not into the arms of another island.
    void Grow(short region, int size, (double X, double Y) place)
    {
        var own = new List<int>();
        for (int i = 0; i < Region.Length; i++)
            if (Region[i] == region) own.Add(i);
        // Average throws on an empty list, so a region without texels starts from its first place.
        if (own.Count == 0) own.Add((int)frame.Y(place.Y) * width + (int)frame.X(place.X));
        // Settled before growing: a region that touches another one may take texels from its
        // neighbours, an island may not.
        bool isIsland = !own.Any(i => Pieces.Around.Any(step => Region[i + step] >= 0 && Region[i + step] != region));
        double middleX = own.Average(i => i % width), middleY = own.Average(i => i / width);
        var edges = new PriorityQueue<int, (double, int)>();
        var seen = own.ToHashSet();
        foreach (int i in own) Offer(i);
        // Ends early when nothing is left to take. A crowded texel is dropped without offering its
        // neighbours, so growth doesn't pass through it.
        while (size < smallest && edges.TryDequeue(out int next, out _))
        {
            if (isIsland && Crowded(next)) continue;
            Region[next] = region;
            Land[next] = true;
            Lake[next] = false;
            size++;
            Offer(next);
        }

        void Offer(int from)
        {
            foreach (int step in Pieces.Around)
                if (seen.Add(from + step))
                {
                    int next = from + step, x = next % width, y = next / width;
                    // Nearest to the middle first, give or take up to 3.4 texels of noise; the
                    // index breaks ties, so that runs agree.
                    if (!IsEdge(x, y)) edges.Enqueue(next, (Math.Sqrt(Shape.Square(x - middleX, y - middleY)) + 2.2 * Noise.Rough(x, y, 7, 31, 2), next));
                }
        }

        // Whether another region lies in the seven by seven texels around, which keeps at least
        // three texels between an island and its neighbours.
        bool Crowded(int i)
        {
            for (int y = -3; y <= 3; y++)
                for (int x = -3; x <= 3; x++)
                    if (Region[i + y * width + x] is >= 0 and var there && there != region) return true;
            return false;
        }
    }

    bool IsEdge(int x, int y) => x < Edge || y < Edge || x >= width - Edge || y >= height - Edge;

    void ClearEdge()
    {
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                if (IsEdge(x, y)) (Region[y * width + x], Land[y * width + x]) = (None, false);
    }
}
