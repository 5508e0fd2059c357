using Engine;

namespace Game;

/// <summary>The lesson in a running game: a small country, its neighbour, a war and a deal.</summary>
public sealed class GameTutorial(GamePlayScr game) : TutorialScr(game, "tutorial-game.txt")
{
    const float far = .2f, near = .1f;
    const int boarding = 140, harbour = 2;

    World World => game.World;

    protected override (string Text, string[] List) WordsOf(int step)
    {
        var texts = game.Texts;
        // What they tell has happened only when the button of that step has been pressed.
        const int selecting = 36, disbanded = 38;
        if (step is disbanded or disbanded + 1) return (texts.Translates[step == disbanded ? selecting : disbanded], []);
        // Whom the player leads stands beside the flag.
        return (step == 2 ? "" : texts.Translates[step], step switch
        {
            2 => [texts.Translates[step]],
            3 => texts.Translates_resources,
            4 => texts.Translates_regions_and_armies,
            5 => texts.Translates_diplomacy,
            8 => texts.Translates_regions_has,
            14 => texts.Translates_buildings,
            28 => texts.Translates_army_actions,
            29 => texts.Translates_switches,
            _ => [],
        });
    }

    /// <summary>As silent as the map, whose presses it takes.</summary>
    public override bool Clicks => false;

    protected override bool IsBusy => base.IsBusy || game.TurnPanel.IsOpen;

    /// <summary>The map moves to where something happens.</summary>
    protected override void Begin(TutorialStep step)
    {
        if (StepID == 1)
        {
            // Whatever the player has chosen for his own games: the lesson speaks of armies on the map, and of buttons above the panel.
            game.Pause.Map_Show_Armies = true;
            game.RegionPanel.UIPostionChange(0);
            game.MapView.LookAt(game.MapView.Places.Land[World.CapitalOf(World.Scene_Country_Currenting_ID)], far);
        }
        else if (step.Deed is "land" or "army" or "sea") game.MapView.LookAt(PlaceOf(step), near);
        // The army in the harbour has fought in this turn, and is to sail.
        else if (StepID == boarding) World.LandReg_Classes[harbour].Army.MovePoints = 1;
    }

    MapPlace PlaceOf(TutorialStep step) => game.MapView.PlaceOf(step.Deed == "sea" ? Site.Sea(step.Place) : Site.Land(step.Place));

    protected override Box? PlaceOnMap(TutorialStep step)
    {
        var map = game.MapView.MAP_Regions;
        var place = PlaceOf(step);
        var (x, y) = map.PointOf(place.X, place.Y);
        var own = map.Standing.Where(mark => mark.Id == step.Place && mark.IsAtSea == (step.Deed == "sea"));
        if (step.Deed == "army") return own.FirstOrDefault(mark => mark.Kind == MarkKind.Army) is { } army ? map.BoxOf(army).Around(Spotlight.Around, Spotlight.Around) : null;
        // No edge of the light cuts what stands in the region.
        var light = new Box(x, y, 58, 52);
        foreach (var mark in own)
            if (map.BoxOf(mark).Around(Spotlight.Around, Spotlight.Around) is var box && box.Touches(light)) light = light.And(box);
        return light;
    }

    protected override IEnumerable<Box> StandingOnMap => game.MapView.MAP_Regions.Standing.Select(game.MapView.MAP_Regions.BoxOf);

    /// <summary>Whatever stands there: only what is asked for can be pressed.</summary>
    protected override void MapPressed()
    {
        var step = Step;
        TabOn_HintButton();
        game.Selection.Region_Or_Army_Do_ClickOn(step.Deed switch { "land" => "LandRegion", "army" => "LandArmy", _ => "SeaRegion" }, step.Place);
    }
}
