using Engine;

namespace Game;

/// <summary>
/// The map inside panels. There is one: whoever needs it takes it into his frame, tells how it is coloured, and what a press on a region does.
/// When that frame is gone, it goes back to the one that had it before.
/// </summary>
public sealed class SmallMap(GamePlayScr game) : GamePanel(game)
{
    /// <summary>How much of the map's height is seen, as long as nobody wants more.</summary>
    const float usual = .35f;

    /// <summary>Nobody needs to be nearer to a single region.</summary>
    const float nearest = .2f;

    /// <summary>By the zoom, by what some pages lay into its upper corner, and by their scale at its foot.</summary>
    static readonly (float Left, float Right, float Top, float Bottom) covered = (0, 26, 36, 26);

    /// <summary>What a frame shows on the map.</summary>
    sealed class View(Node frame)
    {
        public Node Frame => frame;
        public Func<int, RegionLook> Way = _ => default;
        public Action<int> Pressed = _ => { };

        /// <summary>The regions that it was turned to; and where one was looking when another frame took the map.</summary>
        public int[] TurnedTo = [];
        public (float X, float Y, float Seen) Place;
    }

    RegionMap Map => field ??= new RegionMap(() => Game.MapView.MAP_Regions.Atlas, "uui region") { Seen = usual, Covered = covered };

    /// <summary>Where it waits until it is shown.</summary>
    readonly Node shelf = new() { Shown = false };
    readonly Slider closeUp = new("map small closeup", RegionMap.UsualSteps.Length - 1) { Upright = true };

    /// <summary>Of each frame one; the last has the map.</summary>
    readonly List<View> views = [];

    /// <summary>Who looks at it. Another player at the same screen begins anew, at his own country.</summary>
    int player = -1;
    bool isPressed;

    public override Node Main => shelf;
    public override bool MakesRoom => false;
    public override void Layout() => shelf.Holds(Map, closeUp);

    /// <param name="lookAt">The region in its middle, or -1. The map stays where it has been moved to until this is another one.</param>
    public void ShowIn(Node frame, Func<int, RegionLook> way, Action<int>? pressed = null, int lookAt = -1)
    {
        if (player != Own) views.Clear();
        player = Own;
        if (views.Count == 0 || views[^1].Frame != frame)
        {
            Give(new View(frame));
            Map.Seen = usual;
        }
        (views[^1].Way, views[^1].Pressed) = (way, pressed ?? (_ => { }));
        if (lookAt >= 0 && TurnsTo([lookAt]))
        {
            var place = Game.MapView.PlaceOf(Site.Land(lookAt));
            LookAt(new(place.X, place.Y, 0, Map.Seen * Map.Atlas.Height));
        }
        Refresh();
    }

    /// <summary>Steps back until all land of a country is seen, and these regions too.</summary>
    public void OverlookLandOf(int country, IEnumerable<int> others)
    {
        int[] own = [.. Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Where(r => World.LandReg_Owner_Currenting[r] == country)];
        Overlook([.. own.Length > 0 || World.HomeOf(country) is not (>= 0 and var home) ? own : [home], .. others]);
    }

    /// <summary>Steps back until all these regions are seen.</summary>
    public void Overlook(int[] regions)
    {
        if (regions.Length == 0 || !TurnsTo(regions)) return;
        var places = regions.Select(r => Game.MapView.PlaceOf(Site.Land(r))).ToArray();
        float left = places.Min(place => place.X), right = places.Max(place => place.X), top = places.Min(place => place.Y), bottom = places.Max(place => place.Y);
        LookAt(new((left + right) / 2, (top + bottom) / 2, 1.3f * (right - left), Math.Max(1.3f * (bottom - top), nearest * Map.Atlas.Height)));
    }

    /// <summary>What is to be seen, in texels. A frame that isn't shown yet has no size: before the first picture one looks there again.</summary>
    Box? aim;

    void LookAt(Box place)
    {
        aim = place;
        Scene.ArrangeAll();
        // As near as it can be, for nothing but map is seen.
        float breadth = Map.Height > 0 ? Map.Width / Map.Height : 1, height = Math.Min(Math.Max(place.Height, place.Width / breadth), Map.Atlas.Height);
        Look(MapView.Within(Map.Atlas.Width, place.X, breadth * height), MapView.Within(Map.Atlas.Height, place.Y, height), height / Map.Atlas.Height);
    }

    /// <summary>For a choice among regions: they fill it, so that each can be pressed.</summary>
    public void ShowChoice(Node frame, Func<int, RegionLook> way, Action<int> pressed, Func<int, bool> isOffered)
    {
        ShowIn(frame, way, pressed);
        Overlook([.. Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Where(isOffered)]);
    }

    bool TurnsTo(int[] regions)
    {
        int[] before = views[^1].TurnedTo;
        views[^1].TurnedTo = regions;
        // Whoever presses a region goes on from there, so the map stays.
        return !before.SequenceEqual(regions) && !(isPressed && before.Length > 0);
    }

    void Look(float x, float y, float seen) => (Map.CenterX, Map.CenterY, Map.Seen) = (x, y, seen);

    void Give(View view)
    {
        aim = null;
        if (views.Count > 0) views[^1].Place = (Map.CenterX, Map.CenterY, Map.Seen);
        views.RemoveAll(other => other.Frame == view.Frame);
        views.Add(view);
        Map.Inside(1, 1, 1, 1).MoveTo(view.Frame);
        closeUp.Size(14, 84).Inside(right: 8).MoveTo(view.Frame);
        Map.CloseUp = closeUp;
    }

    public override void BeforeDrawing()
    {
        if (aim is { } place && Map.ShownInTree)
        {
            LookAt(place);
            aim = null;
        }
        if (views.Count == 0 || views[^1].Frame.ShownInTree || views.FindLast(view => view.Frame.ShownInTree) is not { } before) return;
        Give(before);
        Look(before.Place.X, before.Place.Y, before.Place.Seen);
        Refresh();
    }

    /// <summary>After what colours it has changed.</summary>
    public void Refresh()
    {
        var (look, way) = (Game.MapView.MAP_Regions, views[^1].Way);
        (Map.Landscape, Map.SeaColor, Map.GroupBorder, Map.RegionBorder) = (look.Landscape, look.SeaColor, look.GroupBorder, look.RegionBorder);
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
        {
            var (color, stripes, group) = way(r);
            Map.Show(r, color, stripes, group);
        }
    }

    [Button("uui region")]
    void RegionPressed()
    {
        isPressed = true;
        if (Map.PressedRegion >= 0) views[^1].Pressed(Map.PressedRegion);
        isPressed = false;
    }

    [Button("map small closeup")] void CloseUpMoved(ButtonRun run) => (run.HasSounded, Map.Step) = (true, (int)closeUp.Value);
}
