using Engine;

namespace Game;

// A press on the map means the mark under it, else the region.
partial class MapView
{
    /// <summary>While the others play, the map can only be moved.</summary>
    [Button("map press")]
    void MapPress()
    {
        if (World.ComputersPlay) return;
        int region = MAP_Regions.PressedRegion;
        var (photo, modes) = (Game.Panel<PhotoMode>(), Game.Panel<MapModes>());
        bool endsPhoto = photo.IsOpen;
        if (endsPhoto) photo.Close();
        if (modes.IsOpen)
        {
            if (!endsPhoto) modes.PressRegion(region);
            return;
        }
        if (MAP_Regions.PressedMark is { } mark) Game.Selection.Region_Or_Army_Do_ClickOn((mark.IsAtSea ? "Sea" : "Land") + (mark.Kind == MarkKind.Army ? "Army" : "Region"), mark.Id);
        else if (region >= 0) Game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", region);
    }
}
