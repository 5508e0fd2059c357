namespace Engine;

/// <summary>
/// A map of numbered regions. It only holds how they are coloured and from where one looks; the hand drags and zooms it,
/// and a press on it sends its name, with the place that was meant.
/// </summary>
public sealed class RegionMap : Control
{
    /// <summary>How much of the map's height is seen: all of it, or a fortieth.</summary>
    public const float Farthest = 1, Nearest = .025f;

    readonly HashSet<int> changed = [];

    readonly Func<Atlas> open;

    public RegionMap(Atlas atlas, string sends) : this(() => atlas, sends) { }

    /// <summary>The atlas is opened when the map is first seen or asked: a game that nobody watches never needs it.</summary>
    public RegionMap(Func<Atlas> open, string sends) : base(sends) => this.open = open;

    public Atlas Atlas => field ??= open();

    /// <summary>Reads all that the first picture needs.</summary>
    public void ReadAhead() => _ = Atlas.Landscape(Landscape);

    /// <summary>
    /// How much of each side of this control others may cover. The edge of the map can be drawn out from under them and no farther, whether they are there or not:
    /// so it never leaps when one comes or goes.
    /// </summary>
    public (float Left, float Right, float Top, float Bottom) Covered { private get; init; }

    /// <summary>Where one looks, in texels of the map from its upper left corner.</summary>
    public float CenterX { get => Across(field); set => Set(ref field, value); } = float.NaN;
    public float CenterY { get => Down(field); set => Set(ref field, value); } = float.NaN;
    public float Seen
    {
        get;
        set
        {
            Set(ref field, Math.Clamp(value, Nearest, Farthest));
            CloseUp?.Value = Step;
        }
    } = .28f;

    float Across(float center) => InView(center, Atlas.Width, Width, Covered.Left, Covered.Right);
    float Down(float center) => InView(center, Atlas.Height, Height, Covered.Top, Covered.Bottom);

    /// <param name="first">How far the first edge of the map may stand inside the view, on the canvas. Where there is room for all of it, it may always be in the middle.</param>
    float InView(float center, float length, float view, float first, float last)
    {
        // Nobody has looked anywhere yet.
        if (float.IsNaN(center)) center = length / 2;
        if (Height == 0) return center;
        float half = view / 2 / Zoom, middle = length / 2;
        return Math.Clamp(center, Math.Min(half - first / Zoom, middle), Math.Max(length - half + last / Zoom, middle));
    }

    public static readonly float[] UsualSteps = [1, .8f, 1 / 1.5f, .5f, .4f, 1 / 3f, 1 / 3.5f, .25f, 1 / 4.5f, .2f, 1 / 5.5f, 1 / 6.5f, 1 / 7.5f, 1 / 8.25f, 1 / 9.5f];

    /// <summary>How much is seen at each step of the slider.</summary>
    public float[] Steps { private get; init; } = UsualSteps;

    /// <summary>The slider that shows how near one is. Who answers to its name sets Step.</summary>
    public Slider? CloseUp
    {
        private get;
        set
        {
            field = value;
            value?.Value = Step;
        }
    }

    public int Step { get => Steps.Index().MinBy(step => Math.Abs(MathF.Log(step.Item / Seen))).Index; set => ZoomTo(Steps[value], 0, 0); }

    /// <summary>Units of the canvas that one texel takes.</summary>
    public float Zoom => Height / (Atlas.Height * Seen);

    /// <summary>Region r has the colour r, in stripes with the colour r + 1024 if that can be seen. Transparent: only the land is seen.</summary>
    public Color[] Colors { get; init; } = new Color[2048];

    /// <summary>Regions of the same number belong together: the strong borders run between groups. Below 0 is land of nobody, -2 land in ruins.</summary>
    public int[] Groups { get; } = new int[1024];

    /// <summary>Colours regions by what can be done there, whatever lies below. Transparent: nothing.</summary>
    public Color[] Marks { get; } = new Color[1024];

    /// <summary>All land without a mark is muted, but for the selected region. It takes some pictures until that is seen.</summary>
    public bool MutesTheRest { get; set => Set(ref field, value); }

    public int Selected { get; set { Touch(field); Touch(value); Set(ref field, value); } } = -1;

    // The looks that the player can choose.
    public int Landscape { get; set => SetLook(ref field, value); }
    public Color SeaColor { get; set => SetLook(ref field, value); } = Color.Hex(0x2B4F66);
    public Color? GroupBorder { get; set => SetLook(ref field, value); } = Color.Hex(0x18130F);
    public Color? RegionBorder { get; set => SetLook(ref field, value); } = Color.Hex(0x18130F);

    /// <summary>What stands on the map, in any order.</summary>
    public IReadOnlyList<MapMark> Standing
    {
        get;
        set
        {
            // To find room for all takes longer than a frame may: not when the same marks come again.
            if (value.Count != field.Count || value.Zip(field).Any(pair => !pair.First.IsLike(pair.Second))) Set(ref field, value);
        }
    } = [];

    /// <summary>The last steps of armies, in texels: dashes that fade towards where each began.</summary>
    public IReadOnlyList<((float X, float Y) From, (float X, float Y) To)> Trails { get; set => Set(ref field, value); } = [];

    /// <summary>No buttons stand at its foot, so that isn't darkened for them.</summary>
    public bool IsBare { get; set => Set(ref field, value); }

    /// <summary>The place of the last press, in texels, and what was hit there: a mark or none, a region or -1.</summary>
    public (float X, float Y) Pressed { get; private set; }
    public int PressedRegion { get; private set; } = -1;
    public MapMark? PressedMark { get; private set; }

    /// <summary>Grows when everything must be painted again.</summary>
    internal int Look { get; private set; }

    /// <summary>Gives a region its colours and its group. Only what differs is painted anew.</summary>
    public void Show(int region, Color color, Color stripes, int group, Color mark = default)
    {
        if (Groups[region] == group && Colors[region] == color && Colors[1024 + region] == stripes && Marks[region] == mark) return;
        (Groups[region], Colors[region], Colors[1024 + region], Marks[region]) = (group, color, stripes, mark);
        Touch(region);
        Changed();
    }

    internal List<int> TakeChanges()
    {
        List<int> all = [.. changed];
        changed.Clear();
        return all;
    }

    void Touch(int region)
    {
        if (region >= 0) changed.Add(region);
    }

    void SetLook<T>(ref T look, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(look, value)) Look++;
        Set(ref look, value);
    }

    /// <summary>The place of the map under a point of the canvas, seen from the middle of this control.</summary>
    public (float X, float Y) PlaceAt(float x, float y) => (CenterX + x / Zoom, CenterY - y / Zoom);

    /// <summary>Where a place of the map stands on the canvas, seen from the middle of this control.</summary>
    public (float X, float Y) PointOf(float x, float y) => ((x - CenterX) * Zoom, (CenterY - y) * Zoom);

    /// <summary>Where a mark is seen, from the middle of this control. A town that can't be seen from here takes no room.</summary>
    public Box BoxOf(MapMark mark) => Marked.Of(mark).Box;

    /// <summary>Nearer or farther, while the place under the pointer stays where it is. No more lies beside the map than before, and from farthest away all of it stands in the middle.</summary>
    internal void ZoomTo(float seen, float x, float y)
    {
        var place = PlaceAt(x, y);
        var ((left, top), (right, bottom)) = (PointOf(0, 0), PointOf(Atlas.Width, Atlas.Height));
        Seen = seen;
        CenterX = InView(place.X - x / Zoom, Atlas.Width, Width, Free(Width / 2 + left), Free(Width / 2 - right));
        CenterY = InView(place.Y + y / Zoom, Atlas.Height, Height, Free(Height / 2 - top), Free(Height / 2 + bottom));

        float Free(float before) => Seen == Farthest ? 0 : Math.Max(0, before);
    }

    internal void Drag(float x, float y) => (CenterX, CenterY) = (Across(CenterX - x / Zoom), Down(CenterY + y / Zoom));

    /// <summary>Tells where marks are seen.</summary>
    internal MarkRoom Marked
    {
        get
        {
            field ??= new(this);
            field.Arrange();
            return field;
        }
    }

    internal void PressAt(float x, float y)
    {
        Pressed = PlaceAt(x, y);
        PressedRegion = Atlas.RegionAt(Pressed.X, Pressed.Y);
        PressedMark = MarkAt(x, y);
    }

    /// <summary>Another region than the last press has met lies there, and not under the same mark.</summary>
    internal bool IsAnother(float x, float y) =>
        PlaceAt(x, y) is var place && Atlas.RegionAt(place.X, place.Y) is >= 0 and var region && region != PressedRegion && !(PressedMark is { } mark && BoxOf(mark).Holds(x, y));

    /// <summary>The mark that is pressed, or one just beside it that is no farther away than its own region or water.</summary>
    MapMark? MarkAt(float x, float y)
    {
        const float trembling = 5;
        var room = Marked;
        var (nearest, distance) = ((MapMark?)null, float.PositiveInfinity);
        foreach (var mark in Standing)
        {
            if (!mark.CanBePressed) continue;
            var (box, size) = room.Of(mark);
            bool isHit = box.Holds(x, y);
            if (!isHit && !(box.Around(trembling, trembling).Holds(x, y) && (PressedRegion < 0 || PressedRegion == mark.Id && !mark.IsAtSea))) continue;
            // Whatever is hit comes before all that is only near.
            float far = (x - box.X) * (x - box.X) + (y - box.Y) * (y - box.Y) + (isHit ? 0 : 1e6f);
            if (far < distance) (nearest, distance) = (mark, far);
        }
        return nearest;
    }
}
