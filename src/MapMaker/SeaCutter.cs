/*
 * Divides the water of a map among the sea regions of seas.txt and finds out which regions touch.
 * It works on a grid of cells coarser than the texels. The constructor runs the steps in a fixed
 * order: water is found and canals are dug before Share spreads the regions over it, and both
 * FindSea and FindNeighbours read the Owner that Share filled. What the table tells of neighbours
 * comes last and overrides what was found.
 */
using Engine;

namespace MapMaker;

/// <summary>
/// Shares the water out among the sea regions: each has what is nearest to its place along the water.
/// Steps out at sea are short, so regions grow large there and stay small along the coasts.
/// </summary>
sealed class SeaCutter
{
    /// <summary>A cell is so many texels wide and high.</summary>
    public const int Cell = 4;
    /// <summary>
    /// Marks a cell that no sea region has reached; the index of a region must stay below it.
    /// </summary>
    const ushort none = ushort.MaxValue;

    readonly Frame frame;
    readonly int width = Frame.Width / Cell, height;
    readonly bool[] water;

    /// <summary>
    /// For each cell, not texel, the index of its sea region or none; the cell at x, y stands at y
    /// * width + x.
    /// </summary>
    public ushort[] Owner { get; }

    /// <summary>For each texel whether it is sea: great lakes that ships sail are, others aren't.</summary>
    public bool[] IsSea { get; }
    public int Regions { get; }

    /// <summary>For each sea region: its land neighbours and its sea neighbours.</summary>
    public (SortedSet<int> Land, SortedSet<int> Sea)[] Neighbours { get; }

    public SeaCutter(Frame frame, RegionCutter land, string folder)
    {
        this.frame = frame;
        height = frame.Height / Cell;
        Owner = new ushort[width * height];
        water = new bool[Owner.Length];
        Array.Fill(Owner, none);
        var file = RegionTable.Open(folder, "seas.txt");
        // The place in this array is the index of the sea region everywhere below, while Correct
        // takes the number in the first cell for it: the lines must therefore be numbered from 0
        // in their order.
        var seas = file.Lines.Where(line => char.IsDigit(line.Cells[0][0])).ToArray();
        Regions = seas.Length;

        var places = Array.ConvertAll(seas, line => CellOf(file.Text(line, 1)));
        FindWater(land);
        foreach (var line in file.Lines.Where(line => line.Cells[0] == "canal")) Dig(CellOf(line.Cells[1]), CellOf(line.Cells[2]));
        Share(places, FromLand(land));
        IsSea = FindSea(land);
        Neighbours = FindNeighbours(land);
        // Lines with more than two cells tell their neighbours: land in the third, sea in the
        // fourth.
        foreach (var line in seas.Where(line => line.Cells.Length > 2)) Correct(file.Number(line, 0), file.Numbers(line, 2), file.Numbers(line, 3), seas);
        file.Check();
    }

    int CellOf(string place)
    {
        var (x, y) = RegionTable.Point(place);
        return (int)(frame.Y(y) / Cell) * width + (int)(frame.X(x) / Cell);
    }

    /// <summary>
    /// The upper left texel of a cell: with 100 cells in a row, cell 205 is the sixth of the third
    /// row and starts at texel x 20, y 8.
    /// </summary>
    static int Texel(int cell, int width) => cell / width * Cell * Frame.Width + cell % width * Cell;

    // Lakes count as well: ships reach those that hold a sea region or have a canal to one.
    void FindWater(RegionCutter land)
    {
        Parallel.For(0, height, y =>
        {
            for (int cell = y * width; cell < (y + 1) * width; cell++)
            {
                int wet = 0;
                for (int k = 0; k < Cell * Cell; k++)
                {
                    // No land reaches the edge of the picture, but that is no water: there it is as it is inside.
                    int row = Math.Clamp(y * Cell + k / Cell, RegionCutter.Edge, frame.Height - 1 - RegionCutter.Edge);
                    int i = row * Frame.Width + Math.Clamp(cell % width * Cell + k % Cell, RegionCutter.Edge, Frame.Width - 1 - RegionCutter.Edge);
                    if (!land.Land[i] || land.Lake[i]) wet++;
                }
                // Six wet texels of the sixteen are enough, so narrow water isn't lost where land
                // fills most of a cell.
                water[cell] = wet > 5;
            }
        });
    }

    void Dig(int from, int to)
    {
        // Walks a straight line in 400 steps, which leaves no gap as long as the ends are at most
        // 400 cells apart in either direction. The cell to the right is opened too, so the ends
        // must not lie in the last column.
        for (int step = 0; step <= 400; step++)
        {
            int x = from % width + (to % width - from % width) * step / 400, y = from / width + (to / width - from / width) * step / 400;
            water[y * width + x] = water[y * width + x + 1] = true;
        }
    }

    float[] FromLand(RegionCutter land)
    {
        ushort[] label = new ushort[Owner.Length];
        // One texel near the middle speaks for the whole cell. Land that belongs to no region
        // counts like water here.
        for (int cell = 0; cell < label.Length; cell++) label[cell] = (ushort)(land.Region[Texel(cell, width) + 2 * Frame.Width + 2] >= 0 ? 1 : 0);
        return Distances.Measure(label, width, height, 400);
    }

    void Share(int[] places, float[] fromLand)
    {
        // A search for the shortest way from all places at once. Each cell goes to the sea region
        // whose way to it is shortest, and water that no way reaches keeps none.
        double[] way = new double[Owner.Length];
        Array.Fill(way, double.MaxValue);
        var open = new PriorityQueue<(int Cell, ushort Sea), (double, int)>();
        // A place is taken even if its cell is not water, and spreads from there to the water
        // around it. Of two places in one cell the first keeps it.
        for (int sea = 0; sea < places.Length; sea++) Offer(places[sea], (ushort)sea, 0);
        while (open.TryDequeue(out var next, out var length))
        {
            // A cell is queued again whenever a shorter way is found; the older entries are passed
            // over here.
            if (length.Item1 > way[next.Cell] || Owner[next.Cell] != next.Sea) continue;
            int x = next.Cell % width, y = next.Cell / width;
            for (int dy = -1; dy <= 1; dy++)
                for (int dx = -1; dx <= 1; dx++)
                    if (x + dx >= 0 && x + dx < width && y + dy >= 0 && y + dy < height && next.Cell + dy * width + dx is var there && there != next.Cell && water[there])
                        Offer(there, next.Sea, length.Item1 + (dx != 0 && dy != 0 ? 1.414 : 1) / Math.Pow(1 + Math.Min(fromLand[next.Cell], fromLand[there]) / 15, .85));
        }

        void Offer(int cell, ushort sea, double length)
        {
            if (length >= way[cell]) return;
            (way[cell], Owner[cell]) = (length, sea);
            // The cell is part of the priority so that ways of equal length leave the queue in a
            // fixed order, and the same input gives the same map.
            open.Enqueue((cell, sea), (length, cell));
        }
    }

    bool[] FindSea(RegionCutter land)
    {
        bool[] isSea = Array.ConvertAll(land.Land, isLand => !isLand);
        short[] wet = new short[isSea.Length];
        for (int i = 0; i < wet.Length; i++)
        {
            bool isEdge = i < Frame.Width || i >= wet.Length - Frame.Width || i % Frame.Width is 0 or Frame.Width - 1;
            // Sea and lakes get the same label, so that a lake joined to the sea is one piece with
            // it. Land and the edge of the picture are left out with -1, and texels on the edge
            // keep what Land says.
            wet[i] = (short)(!isEdge && (isSea[i] || land.Lake[i]) ? 0 : -1);
        }
        foreach (int[] water in Pieces.Of(wet))
        {
            // A piece stays a lake only if all of it is lake and more than half of its texels lie
            // in cells without an owner: of 100 texels, 51 make it a lake, 50 a sea. Rows below
            // the last whole cell use the last row of cells.
            bool isLake = water.All(i => land.Lake[i]) && water.Count(i => Owner[Math.Min(i / Frame.Width / Cell, height - 1) * width + i % Frame.Width / Cell] == none) > water.Length / 2;
            foreach (int i in water) isSea[i] = !isLake;
        }
        return isSea;
    }

    (SortedSet<int>, SortedSet<int>)[] FindNeighbours(RegionCutter land)
    {
        var found = Enumerable.Range(0, Regions).Select(_ => (Land: new SortedSet<int>(), Sea: new SortedSet<int>())).ToArray();
        // Counts the coast texels that each land region has on each sea region. Land regions must
        // be numbered below 1024.
        int[,] coast = new int[1024, Regions];
        for (int i = 0; i < land.Region.Length; i++)
        {
            if (land.Region[i] < 0 || !Pieces.Around.Any(step => !land.Land[i + step] || land.Lake[i + step])) continue;
            if (SeaAt(i % Frame.Width / Cell, i / Frame.Width / Cell) is >= 0 and var sea) coast[land.Region[i], sea]++;
        }
        for (int region = 0; region < 1024; region++)
        {
            // Short contacts are dropped, but the longest one always counts, so small islands keep
            // a sea: 40, 12 and 11 texels give the first two, 5 and 3 only the first.
            int most = Enumerable.Range(0, Regions).Max(sea => coast[region, sea]);
            for (int sea = 0; sea < Regions; sea++)
                if (coast[region, sea] is > 0 and var length && (length >= 12 || length == most)) found[sea].Land.Add(region);
        }
        for (int cell = width; cell < Owner.Length; cell++)
            // The first cell of a row has nothing to its left.
            foreach (int step in (ReadOnlySpan<int>)[cell % width > 0 ? 1 : width, width])
                if (Owner[cell] != Owner[cell - step] && Owner[cell] != none && Owner[cell - step] != none)
                {
                    found[Owner[cell]].Sea.Add(Owner[cell - step]);
                    found[Owner[cell - step]].Sea.Add(Owner[cell]);
                }
        return found;
    }

    // The coast runs between the cells: the nearest one of the sea counts.
    int SeaAt(int x, int y)
    {
        // Looks in the cell itself, then in ever wider squares up to two cells away; -1 if no sea
        // is that near.
        for (int far = 0; far <= 2; far++)
            for (int dy = -far; dy <= far; dy++)
                for (int dx = -far; dx <= far; dx++)
                    if (x + dx >= 0 && x + dx < width && y + dy >= 0 && y + dy < height && Owner[(y + dy) * width + x + dx] is not none and var sea) return sea;
        return -1;
    }

    /// <summary>Neighbours that are told hold, and the others follow them, unless they are told as well.</summary>
    void Correct(int sea, int[] toldLand, int[] toldSea, DataLine[] seas)
    {
        // Land that would be left without any sea goes to the first neighbouring sea region whose
        // neighbours aren't told. This must come before the lists are cleared, as it needs the
        // neighbours found; if there is no such sea region, First throws.
        foreach (int lost in Neighbours[sea].Land.Except(toldLand).ToArray())
            if (!Neighbours.Where((_, other) => other != sea).Any(other => other.Land.Contains(lost)))
                Neighbours[Neighbours[sea].Sea.First(other => seas[other].Cells.Length == 2)].Land.Add(lost);
        Neighbours[sea].Land.Clear();
        Neighbours[sea].Land.UnionWith(toldLand);
        Neighbours[sea].Sea.Clear();
        Neighbours[sea].Sea.UnionWith(toldSea);
        // Keeps both sides alike where the other sea region has no list of its own.
        for (int other = 0; other < Regions; other++)
            if (seas[other].Cells.Length == 2)
                if (toldSea.Contains(other)) Neighbours[other].Sea.Add(sea);
                else Neighbours[other].Sea.Remove(sea);
    }
}
