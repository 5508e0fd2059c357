using Engine;

namespace Game;

/// <summary>The way from the menu into the game of the lesson.</summary>
sealed class MenuTutorial(MainMenuScr menu) : TutorialScr(menu, "tutorial-menu.txt")
{
    /// <summary>It always begins with the same map and pages, whatever the player has looked at before.</summary>
    public IEnumerator<Wait> Begin()
    {
        yield return menu.Prepared();
        menu.Table.Choose(0, official: true, 0);
        menu.NewGame.OpenPage<MapPage>();
        ManualStart();
    }
}
