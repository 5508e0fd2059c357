using Engine;

namespace Game;

// The map on the screen follows the world: after the player's deeds at once, while the others play ten times a second.
partial class MapView
{
    const double secondsBetween = .1;

    double sinceMapWasShown = secondsBetween;

    public override void BeforeDrawing()
    {
        MAP_Regions.IsBare = Game.Panel<PhotoMode>().IsOpen || Game.Panel<MapModes>().IsOpen;
        sinceMapWasShown += Tasks.FrameTime;
        if (!World.Scene_GameIsLoaded || (World.ComputersPlay ? sinceMapWasShown < secondsBetween : !Game.HasChanged)) return;
        sinceMapWasShown = 0;
        if (!World.ComputersPlay) lastSteps.Clear();
        ShowRegions();
        MAP_Regions.Standing = Marks();
        MAP_Regions.Trails = [.. lastSteps.Select(step => (StandIn(step.From), StandIn(step.To)))];
    }

    /// <summary>Whom the colours of relations are meant for.</summary>
    int Viewer => World.ComputersPlay && World.Scene_GameMode_ID != GameMode.Watching ? World.TRN_P_WhoIs_Initsiator : World.Scene_Country_Currenting_ID;

    /// <summary>The ways of colouring it.</summary>
    public MapColors Colors => field ??= new(World);

    /// <summary>The one that is shown.</summary>
    public Func<int, RegionLook> Way { get => field ??= Colors.Political; set; }

    void ShowRegions()
    {
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
        {
            var look = Way(r);
            MAP_Regions.Show(r, look.Color, look.Stripes, look.Group, LRegs_RegMvp_Ico[r] == "" ? default : ColorOfMove(LRegs_RegMvp_Ico[r]));
        }
        MAP_Regions.MutesTheRest = Game.Selection.CH_P_MoveMode_IsOn;
        // Also while the army there is being sent, or a question is asked about it.
        MAP_Regions.Selected = Game.Selection.ShownKind == Ground.Land && Game.Windows.Holds(Game.RegionPanel) ? Game.Selection.Shown : -1;
    }

    // Only who looks on sees armies march.
    readonly List<ArmyStep> lastSteps = [];

    /// <summary>Its turn begins: where its armies marched in the last one is no news any more, even if nobody has marched since.</summary>
    internal void ForgetSteps(int country) => lastSteps.RemoveAll(step => step.Country == country);

    /// <summary>An army has moved: its way is shown until the next country's armies do.</summary>
    public void ShowStep(ArmyStep last)
    {
        if (!World.ComputersPlay || Game.TurnPanel.TRN_P_Turn_Skipped) return;
        lastSteps.RemoveAll(step => step.Country != last.Country);
        if (lastSteps.Count < 12) lastSteps.Add(last);
    }

    /// <summary>Where an army is seen: in most capitals at the flag.</summary>
    (float X, float Y) StandIn(Site site)
    {
        var place = PlaceOf(site);
        bool isAtFlag = site.Ground == Ground.Land && Game.Pause.Map_Show_Capitals && IsCapital(site.Region) && MapMark.AreNear(place.X - place.TownX, place.Y - place.TownY);
        return isAtFlag ? (place.TownX, place.TownY) : (place.X, place.Y);
    }
}
