using System.Numerics;
using Engine;

namespace Game;

// How near one looks at the map. The wheel and the hand move it; a slider does too, for players who want one.
partial class MapView
{
    /// <summary>How much of the map's height is seen at each step of the slider.</summary>
    internal static readonly float[] zoomSteps = [1, .9f, .8f, .7f, .6f, .5f, .4f, .3f, .2f, .1f, .07f, .05f, .04f, .03f, .025f];

    internal void OtherSettingChanged(int which, bool on)
    {
        if (which != 1) return;
        Game.MainScreen.MUI_P_MapCloseUpSlider.Shown = on;
        MAP_Regions.CloseUp = Game.MainScreen.MUI_P_MapCloseUpSlider;
    }

    [Button("map closeup")]
    void Map_ZoomingBySlider() => MAP_Regions.Step = (int)Game.MainScreen.MUI_P_MapCloseUpSlider.Value;

    /// <summary>Who has nothing on land may still have a fleet.</summary>
    internal void LookAtHome(int country)
    {
        int land = World.HomeOf(country), sea = Array.FindIndex(World.SeaReg_Classes, region => region.Army.IsOf(country));
        if (land < 0 && sea < 0) return;
        var home = land >= 0 ? Places.Land[land] : Places.Sea[sea];
        (MAP_Regions.CenterX, MAP_Regions.CenterY) = (home.TownX, home.TownY);
    }

    /// <summary>Another player at the same screen has his own country before him.</summary>
    internal void TurnTo(int country)
    {
        LookAtHome(country);
        StayOnMap();
    }

    /// <summary>The first look shows nothing but the map, however near to its edge the capital lies.</summary>
    void StayOnMap()
    {
        var atlas = MAP_Regions.Atlas;
        float height = atlas.Height * MAP_Regions.Seen;
        (MAP_Regions.CenterX, MAP_Regions.CenterY) = (Within(atlas.Width, MAP_Regions.CenterX, height * Scene.Width / Scene.Height), Within(atlas.Height, MAP_Regions.CenterY, height));
    }

    /// <summary>The middle of a view that doesn't leave the map. Where the map is smaller than the view, it is that of the map.</summary>
    internal static float Within(float map, float middle, float view) => view >= map ? map / 2 : Math.Clamp(middle, view / 2, map - view / 2);

    FrameTask? glide, wayBack;

    /// <summary>X, Y, and how much of the map is seen.</summary>
    Vector3 View
    {
        get => new(MAP_Regions.CenterX, MAP_Regions.CenterY, MAP_Regions.Seen);
        set => (MAP_Regions.Seen, MAP_Regions.CenterX, MAP_Regions.CenterY) = (value.Z, value.X, value.Y);
    }

    // Where the player had the map before regions were brought into sight, and where that has left it: from elsewhere it isn't taken back.
    Vector3? before;
    Vector3 left;

    /// <summary>The panel of a region covers the lower half of the map: what it speaks of moves into the upper one, with its neighbours.</summary>
    internal void BringIntoSight(MapPlace place)
    {
        const float room = 26, fromPanel = 71;
        Tasks.Stop(wayBack);
        if (View != left) before = null;
        if (MAP_Regions.Height == 0) return;
        // From near by a region is larger than the screen: there it is what has been pressed.
        float height = MAP_Regions.PointOf(0, IsInSight(place) ? place.Y : MAP_Regions.Pressed.Y).Y;
        float bar = MAP_Regions.Height / 2 - covered.Top, panel = covered.Bottom - MAP_Regions.Height / 2;
        if (height > panel + room && height < bar - room) return;
        before ??= View;
        GlideTo(View + new Vector3(0, (panel + fromPanel - height) / MAP_Regions.Zoom, 0), seconds: .25f);
    }

    /// <summary>The panel has closed: the next press means what lay there before, unless the player has moved the map himself.</summary>
    internal void ComeBack()
    {
        if (View != left) before = null;
        if (before is not { } to || to == View) return;
        GlideTo(to, seconds: .25f);
        wayBack = glide;
    }

    /// <summary>Unless one of these regions can be seen already, beside the list from which they were chosen.</summary>
    internal void BringIntoSight(int[] regions)
    {
        var places = Array.ConvertAll(regions, r => Places.Land[r]);
        if (places.Length > 0 && !Array.Exists(places, place => IsInSight(place, covered.Left))) LookAt(places[places.Length / 2], MAP_Regions.Seen);
    }

    bool IsInSight(MapPlace place, float list = 0) =>
        MAP_Regions.PointOf(place.X, place.Y) is var (x, y) && x > list - MAP_Regions.Width / 2 && x < MAP_Regions.Width / 2 && Math.Abs(y) < MAP_Regions.Height / 2;

    /// <summary>The place moves into the upper half of the screen, where no panel covers it.</summary>
    internal void LookAt(MapPlace place, float seen)
    {
        before = null;
        GlideTo(new(place.X, place.Y + MAP_Regions.Atlas.Height * seen * .12f, seen), seconds: .6f);
    }

    /// <summary>Where the map is, or comes to rest unless the player moves it.</summary>
    public Vector3 GoesTo => glide is { Ended: false } && View == left ? end : View;
    Vector3 end;

    void GlideTo(Vector3 view, float seconds)
    {
        Tasks.Stop(glide);
        var from = View;
        View = view;
        // No farther than the map can be moved.
        (end, View) = (View, from);
        glide = Tasks.Start(new FrameTask(Glide(from, end, seconds)));
    }

    /// <summary>It waits under the hand, or a press would mean another region than it has met. As soon as the player moves the map, it is his.</summary>
    IEnumerator<Wait> Glide(Vector3 from, Vector3 to, float seconds)
    {
        left = from;
        for (double time = 0; Scene.Animates && time < seconds && View == left; time += Scene.Held == MAP_Regions ? 0 : Tasks.FrameTime)
        {
            float part = (float)time / seconds;
            Look(Vector3.Lerp(from, to, part * (2 - part)));
            yield return Wait.Frame;
        }
        if (View == left) Look(to);

        void Look(Vector3 view)
        {
            View = view;
            left = View;
        }
    }
}
