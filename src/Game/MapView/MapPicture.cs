/*
 * Brings the regions, marks and trails on the screen up to date with the world. BeforeDrawing
 * decides whether a frame needs it, then calls ShowRegions, takes the marks from Marks() and turns
 * lastSteps into trails. Paint sets mapHasChanged, and ShowStep collects the steps while computers
 * play.
 */
using Engine;

namespace Game;

// The map on the screen follows the world: after the player's deeds at once, while the others play ten times a second.
partial class MapView
{
    const double secondsBetween = .1;

    internal bool mapHasChanged = true;
    double sinceMapWasShown;

    public override void BeforeDrawing()
    {
        // Stands before the early return, so zoom is followed even in frames that leave the map as
        // it is.
        if (Game.MainScreen.MUI_P_MapCloseUpSlider.Shown) FollowZoom();
        sinceMapWasShown += Tasks.FrameTime;
        // While computers play only time counts: with frames of .016 the sum reaches .112 at the
        // seventh, and the map is shown. Otherwise only the flag counts.
        if (!World.Scene_GameIsLoaded || (World.ComputersPlay ? sinceMapWasShown < secondsBetween : !mapHasChanged)) return;
        (mapHasChanged, sinceMapWasShown) = (false, 0);
        if (!World.ComputersPlay) lastSteps.Clear();
        ShowRegions();
        MAP_Regions.Standing = Marks();
        MAP_Regions.Trails = [.. lastSteps.Select(step => (step.From.X, step.From.Y, step.To.X, step.To.Y))];
    }

    /// <summary>Whom the colours of relations are meant for.</summary>
    int Viewer => World.ComputersPlay && World.Scene_GameMode_ID != 1 ? World.TRN_P_WhoIs_Initsiator : World.Scene_Country_Currenting_ID;

    void ShowRegions()
    {
        var map = MAP_Regions;
        int chosen = -1;
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
        {
            int owner = World.LandReg_Owner_Currenting[r];
            // Occupants' colours start at place 1024, so region numbers must stay below that.
            Color shown = World.Lregs_CurrentColors[r], occupant = World.Lregs_CurrentColors[1024 + r], mark = default;
            if (shown.SameAs(Col_LandRegion_Selected)) chosen = r;
            else if (IsMoveMark(shown)) mark = shown;
            // Selection and move marks arrive as region colours. They are taken out here, and the
            // owner's colour is put back beneath them.
            if (chosen == r || mark.A > 0) shown = owner >= 0 ? World.Ctrs_Colors[owner] with { A = MAP_Set_Regions_Transparency_Level } : Col_Invisible;
            // Only regions that differ from what the map holds reach Change.
            if (map.Groups[r] == owner && map.Colors[r] == shown && map.Colors[1024 + r] == occupant && map.Marks[r] == mark) continue;
            (map.Groups[r], map.Colors[r], map.Colors[1024 + r], map.Marks[r]) = (owner, shown, occupant, mark);
            map.Change(r);
        }
        map.Selected = chosen;
    }

    /// <summary>
    /// A move colour missing here would be painted as plain land colour instead of becoming a mark.
    /// </summary>
    static readonly Color[] moveMarks = [Col_LandRegion_Move, Col_LandRegion_Swap, Col_LandRegion_Attack, Col_LandRegion_Talk, Col_LandRegion_Colonise];

    static bool IsMoveMark(Color color)
    {
        foreach (var mark in moveMarks)
            if (color.SameAs(mark)) return true;
        return false;
    }

    // Only who looks on sees armies march.
    readonly List<(int Country, MapPlace From, MapPlace To)> lastSteps = [];

    /// <summary>An army has moved: its way is shown until the next country's armies do.</summary>
    public void ShowStep(int country, int from, string kindFrom, int to, string kindTo)
    {
        if (!World.ComputersPlay || World.TRN_P_Turn_Skipped) return;
        lastSteps.RemoveAll(step => step.Country != country);
        // After twelve steps of one country, further ones are dropped.
        if (lastSteps.Count < 12) lastSteps.Add((country, PlaceOf(from, kindFrom), PlaceOf(to, kindTo)));
    }
}
