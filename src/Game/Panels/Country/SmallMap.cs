using Engine;

namespace Game;

/// <summary>The map inside panels. There is one: whoever needs it takes it into his frame, tells how it is coloured, and what a press on a region does.</summary>
public sealed class SmallMap(GamePlayScr game) : GamePanel(game)
{
    RegionMap Map => field ??= new RegionMap(() => Game.MapView.MAP_Regions.Atlas, "uui region") { Seen = .35f };

    /// <summary>Where it waits until it is shown.</summary>
    readonly Node shelf = new() { Shown = false };
    readonly Slider closeUp = new("uui closeup", RegionMap.Steps - 1) { Upright = true };
    Func<int, RegionLook> way = _ => default;
    int lookedAt = -1;
    Action<int> pressed = _ => { };

    public override Node Main => shelf;
    public override bool MakesRoom => false;
    public override void Layout() => shelf.Holds(Map, closeUp);

    /// <param name="lookAt">The region in its middle, or -1. The map stays where it has been moved to until this is another one.</param>
    /// <param name="seen">How much of the map's height is seen at first.</param>
    public void ShowIn(Node frame, Func<int, RegionLook> way, Action<int>? pressed = null, int lookAt = -1, float seen = .35f)
    {
        (this.way, this.pressed) = (way, pressed ?? (_ => { }));
        if (Map.Parent != frame)
        {
            (lookedAt, Map.Seen) = (-1, seen);
            Map.Inside(1, 1, 1, 1).MoveTo(frame);
            closeUp.Size(14, 84).Inside(right: 8).MoveTo(frame);
            Map.CloseUp = closeUp;
            closeUp.Value = Map.Step;
        }
        if (lookAt >= 0 && lookAt != lookedAt)
        {
            lookedAt = lookAt;
            var place = Game.MapView.PlaceOf(lookAt, "land");
            (Map.CenterX, Map.CenterY) = (place.X, place.Y);
        }
        Refresh();
    }

    /// <summary>After what colours it has changed.</summary>
    public void Refresh()
    {
        var look = Game.MapView.MAP_Regions;
        // Colours of countries are as muted as on the large map.
        Map.IsPrinted = way == Game.MapView.Colors.Political;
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
        if (Map.PressedRegion >= 0) pressed(Map.PressedRegion);
    }

    [Button("uui closeup")] void CloseUpMoved() => Map.Step = (int)closeUp.Value;
}
