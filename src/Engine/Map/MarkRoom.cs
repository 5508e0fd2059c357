using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Finds out how near one must be for each size of each mark, once for a list of marks. Nothing depends on the part of the map that is seen:
/// while that is dragged no mark changes, and while one comes nearer they only grow.
/// </summary>
sealed class MarkRoom(RegionMap map)
{
    // Seen from as near as 1, no two marks meet that are so many texels apart.
    const float reach = 60;

    // Where it hangs: below, or elsewhere if that lies in another region. The last number makes a place less welcome.
    static readonly (int Right, int Up, float Weight)[] sides = [(0, -1, .5f), (-1, 0, 1), (1, 0, 1), (0, 1, 1.4f)];

    readonly HomeRoom home = new(map.Atlas);
    readonly List<(MapMark Mark, float Right, float Up)> others = [];
    (IReadOnlyList<MapMark>? Marks, int Farthest) arranged;
    int farthest;

    // What matters most comes first.
    MapMark[] marks = [];

    // From west to east, and where they stand.
    MapMark[] order = [];
    float[] across = [];

    // By mark and step, the room that it takes.
    Box[] boxes = [];

    /// <summary>Where a mark is seen, from the middle of the map's control, in units of the canvas, and which of its sizes it has. Below 0: it can't be seen from here.</summary>
    public (Box Box, int Size) Of(MapMark mark)
    {
        float growth = MarkSizes.Growth(map.Zoom);
        var (box, size) = At(mark, map.Zoom / growth);
        var (x, y) = map.PointOf(mark.First.X, mark.First.Y);
        return (new(x + box.X * growth, y + box.Y * growth, box.Width * growth, box.Height * growth), size);
    }

    static (Box Box, int Size) At(MapMark mark, float nearness)
    {
        int size = mark.SizeAt(nearness);
        return (size < 0 ? default : Room(mark, size, mark.Before is null ? default : At(mark.Before, nearness).Box), size);
    }

    /// <param name="before">The room of the mark at which it hangs.</param>
    static Box Room(MapMark mark, int size, Box before)
    {
        var (width, height) = MarkSizes.Of(mark, size);
        var (right, up) = size == 0 ? mark.Aside : default;
        if (mark.Before is null) return new(right, up, width, height);
        if (mark.Kind is MarkKind.Army or MarkKind.Icons && size <= MarkSizes.Pip)
        {
            // On its rim, and so that its middle stays free.
            right += Math.Max(.4f * before.Width, width / 2 + .5f) * (mark.Side.Right < 0 ? -1 : 1);
            up += Math.Max(.4f * before.Height, height / 2 + .5f) * (mark.Side.Up > 0 ? 1 : -1);
        }
        else
        {
            // They touch, as links of a chain.
            float joint = Math.Min(2.5f, Math.Min(before.Height, height) / 5);
            right = mark.Side.Right * ((before.Width + width) / 2 - joint);
            up = mark.Side.Up * ((before.Height + height) / 2 - joint);
        }
        return new(before.X + right, before.Y + up, width, height);
    }

    public void Arrange()
    {
        farthest = Math.Max(0, HomeRoom.StepOf(MarkSizes.Nearness(map.Height / map.Atlas.Height)) - 1);
        if (arranged == (map.Standing, farthest)) return;
        arranged = (map.Standing, farthest);
        Sort();
        Join();
        foreach (var mark in marks) Keep(mark, farthest);
        for (int i = 0; i < 3; i++) MakeWay();
        for (int turn = 0; turn < MarkSizes.Turns; turn++)
            foreach (var mark in marks)
                for (int size = 1; size <= MarkSizes.Whole; size++)
                    if (MarkSizes.TurnOf(mark, size) == turn) Grow(mark, size);
        Dictionary<int, MapMark> vacant = [];
        foreach (var mark in map.Standing)
        {
            if (mark.CanBePressed) continue;
            for (int size = 0; size <= MarkSizes.Whole; size++) Grow(mark, size);
            if (mark.IsVacant) vacant[mark.Id] = mark;
            else if (vacant.TryGetValue(mark.Id, out var free)) StandApart(mark, free);
        }
    }

    /// <summary>A town waits until it no longer lies among the free places of its region.</summary>
    static void StandApart(MapMark town, MapMark free)
    {
        if (float.IsPositiveInfinity(free.From[MarkSizes.Flag])) return;
        var (width, height) = MarkSizes.Of(free, MarkSizes.Whole);
        var (own, _) = MarkSizes.Of(town, 0);
        town.From[0] = Math.Max(town.From[0], Math.Min((width + own) / 2 / Math.Abs(town.X - free.X), (height + own) / 2 / Math.Abs(town.Y - free.Y)));
    }

    void Sort()
    {
        foreach (var mark in map.Standing)
        {
            (mark.Before, mark.After, mark.Aside) = (null, null, default);
            Array.Fill(mark.From, float.PositiveInfinity);
            if (mark.CanBePressed) mark.From[0] = 0;
        }
        marks = [.. map.Standing.Where(mark => mark.CanBePressed).OrderBy(mark => mark.IsChosen ? 0 : mark.Kind == MarkKind.Move ? 1 : mark.Matters ? 2 : 3)];
        for (int i = 0; i < marks.Length; i++) marks[i].Number = i;
        if (boxes.Length < marks.Length * HomeRoom.Steps) boxes = new Box[marks.Length * HomeRoom.Steps * 3 / 2];
    }

    /// <summary>What belongs to one region hangs together: the flag of a capital, below it the sign of what can be done there, and then the army.</summary>
    void Join()
    {
        Dictionary<int, MapMark> flags = [];
        Dictionary<(int, bool), MapMark> signs = [];
        foreach (var mark in marks)
        {
            if (mark.Kind == MarkKind.Capital) flags[mark.Id] = mark;
            if (mark.Kind is MarkKind.Move or MarkKind.Icons) signs[(mark.Id, mark.IsAtSea)] = mark;
        }
        foreach (var sign in signs.Values) Hang(sign, FlagOf(sign));
        foreach (var army in marks)
            if (army.Kind == MarkKind.Army) Hang(army, signs.GetValueOrDefault((army.Id, army.IsAtSea)) ?? FlagOf(army));
        // The banner over an occupied capital stands beside them.
        foreach (var banner in map.Standing)
            if (banner.Kind == MarkKind.Sign && FlagOf(banner) is { } flag) (banner.Before, banner.Side) = (flag, (flag.After?.Side.Right > 0 ? -1 : 1, 0));
        order = [.. marks];
        across = Array.ConvertAll(order, mark => mark.First.X);
        Array.Sort(across, order);

        MapMark? FlagOf(MapMark mark) => !mark.IsAtSea && flags.TryGetValue(mark.Id, out var flag) && MapMark.AreNear(flag.X - mark.X, flag.Y - mark.Y) ? flag : null;
    }

    void Hang(MapMark mark, MapMark? before)
    {
        if (before is null) return;
        (mark.Before, before.After) = (before, mark);
        mark.Side = before.Before is null ? SideOf(before) : before.Side;
    }

    (int, int) SideOf(MapMark first)
    {
        var best = sides.MinBy(side => side.Weight * HomeRoom.Nearness(home.StepFor(first, new(side.Right * 12.75f, side.Up * 11.5f, 12, 9.5f))));
        return (best.Right, best.Up);
    }

    /// <summary>Dots that cover each other on the whole map stand aside, each by half of it. What isn't a dot stays.</summary>
    void MakeWay()
    {
        float nearness = HomeRoom.Nearness(farthest);
        foreach (var mark in marks)
        {
            if (mark.Kind is MarkKind.Capital or MarkKind.Move) continue;
            FindOthers(mark, nearness);
            foreach (var (other, itsRight, itsUp) in others)
            {
                Box own = BoxOf(mark, farthest), its = BoxOf(other, farthest);
                float right = own.X - its.X - itsRight * nearness, up = own.Y - its.Y - itsUp * nearness;
                float over = (own.Width + its.Width) / 2 - Math.Abs(right), overUp = (own.Height + its.Height) / 2 - Math.Abs(up);
                if (over <= 0 || overUp <= 0) continue;
                float part = other.Kind is MarkKind.Capital or MarkKind.Move ? 1 : .5f;
                var (aside, asideUp) = over < overUp ? (part * over * (right < 0 ? -1 : 1), 0f) : (0f, part * overUp * (up < 0 ? -1 : 1));
                // Never over a border.
                int there = map.Atlas.RegionAt(mark.First.X + (own.X + aside) / nearness, mark.First.Y - (own.Y + asideUp) / nearness);
                if (there >= 0 && (there != mark.Id || mark.IsAtSea)) continue;
                mark.Aside = (mark.Aside.Right + aside, mark.Aside.Up + asideUp);
                Keep(mark, farthest);
            }
        }
    }

    /// <summary>From the nearest look outward, a mark has this size as long as it meets no other.</summary>
    void Grow(MapMark mark, int size)
    {
        float from = Math.Max(MarkSizes.WorthFrom(mark, size), size == 0 ? 0 : mark.From[size - 1]);
        if (float.IsPositiveInfinity(from)) return;
        int lowest = Math.Max(farthest, HomeRoom.StepOf(from)), atHome = Math.Max(lowest, StepAtHome(mark, size));
        int step = mark.IsChosen ? Math.Min(FirstWithRoom(mark, size, lowest), FirstWithRoom(mark, size, atHome, isOverSigns: true)) : FirstWithRoom(mark, size, atHome);
        if (step == HomeRoom.Steps) return;
        mark.From[size] = step == farthest ? 0 : HomeRoom.Nearness(step);
        if (mark.CanBePressed) Keep(mark, step);
    }

    /// <param name="isOverSigns">What the player has chosen doesn't shrink as soon as signs show where it can go: they lie on its rim.</param>
    int FirstWithRoom(MapMark mark, int size, int lowest, bool isOverSigns = false)
    {
        // And it is never a mere dot.
        int step = mark.IsChosen && size == MarkSizes.Pip ? lowest : Math.Max(lowest, HomeRoom.StepOf(FindOthers(mark, HomeRoom.Nearness(lowest), isOverSigns)));
        while (step > lowest && HasRoom(mark, size, step - 1)) step--;
        return step;
    }

    int StepAtHome(MapMark mark, int size)
    {
        bool isFree = mark.Kind is not (MarkKind.Army or MarkKind.Icons) || mark.Before is not null && size < MarkSizes.Whole;
        if (isFree) return 0;
        var box = Room(mark, size, mark.Before is null ? default : BoxOf(mark.Before, HomeRoom.Steps - 1));
        int clear = size > MarkSizes.Pip ? 2 : 0, step = home.StepFor(mark.First, box with { Width = box.Width - clear, Height = box.Height - clear });
        return mark.Matters && step < HomeRoom.Steps ? HomeRoom.StepOf(.8f * HomeRoom.Nearness(step)) : step;
    }

    bool HasRoom(MapMark mark, int size, int step) => HasRoom(mark, Room(mark, size, mark.Before is null ? default : BoxOf(mark.Before, step)), step);

    /// <summary>What hangs at it would move along.</summary>
    bool HasRoom(MapMark mark, Box box, int step)
    {
        float nearness = HomeRoom.Nearness(step);
        foreach (var (other, right, up) in CollectionsMarshal.AsSpan(others))
            if (Math.Abs(right) * nearness < reach && Math.Abs(up) * nearness < reach && box.Touches(Moved(BoxOf(other, step), right * nearness, up * nearness))) return false;
        return mark.After is not { } after || HasRoom(after, Room(after, after.SizeAt(nearness), box), step);
    }

    /// <summary>Those that it could meet from here on, and how many texels away they stand.</summary>
    /// <returns>From so near on, it can meet none.</returns>
    float FindOthers(MapMark mark, float nearness, bool isOverSigns = false)
    {
        others.Clear();
        var first = mark.First;
        float far = reach / nearness, closest = far;
        int from = Array.BinarySearch(across, first.X - far);
        for (int i = from < 0 ? ~from : from; i < order.Length && across[i] <= first.X + far; i++)
        {
            var other = order[i].First;
            float right = other.X - first.X, up = first.Y - other.Y;
            if (Math.Abs(up) > far || other == first || isOverSigns && IsSign(order[i])) continue;
            others.Add((order[i], right, up));
            closest = Math.Min(closest, Math.Max(Math.Abs(right), Math.Abs(up)));
        }
        return reach / closest;
    }

    /// <summary>Or it hangs at one.</summary>
    static bool IsSign(MapMark mark) => mark.Kind == MarkKind.Move || mark.Before?.Kind == MarkKind.Move;

    static Box Moved(Box box, float right, float up) => new(box.X + right, box.Y + up, box.Width, box.Height);

    Box BoxOf(MapMark mark, int step) => boxes[mark.Number * HomeRoom.Steps + step];

    /// <summary>What hangs at it moves along.</summary>
    void Keep(MapMark mark, int from)
    {
        for (int step = from; step < HomeRoom.Steps; step++)
            boxes[mark.Number * HomeRoom.Steps + step] = Room(mark, mark.SizeAt(HomeRoom.Nearness(step)), mark.Before is null ? default : BoxOf(mark.Before, step));
        if (mark.After is not null) Keep(mark.After, from);
    }
}
