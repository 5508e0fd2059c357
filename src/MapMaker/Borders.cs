namespace MapMaker;

/// <summary>
/// Who are neighbours must be seen at a glance. Regions that only meet at a corner or across a ditch are parted:
/// a third one or the water comes between them, two texels wide.
/// </summary>
sealed class Borders(short[] region, bool[] land, bool[] lake, int regions)
{
    const int width = Frame.Width;


    /// <summary>All around a texel, as far as it takes to leave those who come between a border of their own.</summary>
    static readonly int[] near = [.. from y in Enumerable.Range(-3, 7) from x in Enumerable.Range(-3, 7) select y * width + x];

    /// <param name="joined">Those that are neighbours whatever the picture says.</param>
    public void Clear((int A, int B)[] joined)
    {
        for (int round = 0; round < 20; round++)
        {
            var neighbours = LandNeighbours.Find(region, regions, []);
            int[,] border = Lengths();
            // A shorter border is none. Where four meet in a narrow place, less must do in the end.
            int shortest = Math.Max(1, 6 - round / 2);
            var weak = new List<(int Length, int A, int B)>();
            for (int a = 0; a < regions; a++)
                foreach (int b in neighbours[a].in_land)
                    if (a < b && border[a, b] < shortest && !joined.Contains((a, b)) && !joined.Contains((b, a))) weak.Add((border[a, b], a, b));
            if (weak.Count == 0) return;
            weak.Sort();
            var places = Places(weak);
            var moved = new HashSet<int>();
            foreach (var (_, a, b) in weak)
            {
                // Where four meet, parting two joins the other two: those are looked at anew in the next round.
                int[] here = [.. places[(a, b)]];
                if (here.Any(i => moved.Contains(i / width / 8 * width + i % width / 8))) continue;
                foreach (int i in here)
                {
                    Part(i, a, b);
                    moved.Add(i / width / 8 * width + i % width / 8);
                }
            }
        }
        throw new InvalidDataException("Some regions can't be parted.");
    }

    int[,] Lengths()
    {
        int[,] lengths = new int[regions, regions];
        for (int i = width; i < region.Length; i++)
            foreach (int step in (ReadOnlySpan<int>)[1, width])
                if (region[i] is >= 0 and var a && region[i - step] is >= 0 and var b && a != b)
                {
                    lengths[a, b]++;
                    lengths[b, a]++;
                }
        return lengths;
    }

    Dictionary<(int, int), List<int>> Places(List<(int, int A, int B)> weak)
    {
        var places = weak.ToDictionary(pair => (pair.A, pair.B), _ => new List<int>());
        for (int i = 3 * width + 3; i < region.Length - 3 * width - 3; i++)
        {
            if (region[i] < 0) continue;
            foreach (int step in near)
                if (region[i + step] is >= 0 and var there && there != region[i] && places.TryGetValue((Math.Min(there, region[i]), Math.Max(there, region[i])), out var list))
                {
                    list.Add(i);
                    break;
                }
        }
        return places;
    }

    /// <summary>Gives a texel of one to whoever else is around it.</summary>
    void Part(int i, int a, int b)
    {
        if (!near.Any(step => region[i + step] == (region[i] == a ? b : a))) return;
        var others = Pieces.Around.Select(step => i + step).Where(next => region[next] != a && region[next] != b).ToArray();
        if (others.Length == 0) return;
        int taken = others.GroupBy(next => region[next]).MaxBy(group => (group.Count(), group.Key))!.First();
        (region[i], land[i], lake[i]) = (region[taken], land[taken], lake[taken]);
    }
}
