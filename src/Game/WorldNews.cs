/*
 * Ties a world's events to the log, the texts, the panels and the map, then returns that same
 * world.
 */
namespace Game;

// What happens in the world, and who of the panels has to know.
partial class GamePlayScr
{
    World Followed(World world)
    {
        // Once per world: a second call would add these handlers again, and each event would be
        // answered twice.
        world.Noted += Stage.Log.Write;
        world.AgeChanged += () =>
        {
            Texts.Language_Do_CorrectForAge();
            CataloguePanel.SetAgeLook();
        };
        world.CountryChanged += country =>
        {
            if (!world.ComputersPlay && country == world.Scene_Country_Currenting_ID) EventsBar.RefreshEventsBar(country);
        };
        world.ColorChosen += () => MapView.Colors.Countries.Choose();
        world.ArmyMoved += step =>
        {
            // A partial step only renews the highlighted armies; ShowStep waits for one that isn't
            // a part.
            if (!step.IsPart) MapView.ShowStep(step);
            else MainScreen.HighlightArmies();
        };
        return world;
    }
}
