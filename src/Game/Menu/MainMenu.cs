using Engine;

namespace Game;

/// <summary>The first screen.</summary>
sealed partial class MainMenu(MainMenuScr menu) : MenuPanel(menu)
{
    public override void LanguageChanged() => version.LanguageChanged();

    /// <summary>Once, when the game has been started.</summary>
    public void TellThatNothingIsKept() => Ask(Information(About(Matter.NothingIsKept, Stage.Folders.Path(""), Accept)));

    [Button("mmn button new game")] IEnumerator<Wait> NewGameOpen() => Menu.NewGame.Begin();
    [Button("mmn button load game")] void LoadGameOpen() => Menu.Panel<SavedSlots>().Open("load");
    [Button("mmn button modifications")] IEnumerator<Wait> OwnCountriesOpen() => Menu.Panel<OwnCountriesPanel>().Begin();
    [Button("mmn button tutorial")] void TutorialOpen() => Ask(About(Matter.Tutorial, Yes(() => GiveUpScenario(Menu.Panel<MenuTutorial>().Begin)), No));

    /// <summary>For what takes the place of the scenario on the table: changes that weren't saved aren't thrown away without a word.</summary>
    internal IEnumerator<Wait>? GiveUpScenario(Func<IEnumerator<Wait>?> next)
    {
        if (!Table.NGM_P_Scenario_HasBeenChanged) return next();
        Ask(About(Matter.ChangeOfScenario, Yes(next), Cancel));
        return null;
    }

    [Button("mmn button manual")] void ManualOpen() => Menu.Panel<Manual>().Open();
    [Button("mmn button settings")] void SettingsOpen() => Menu.Panel<SettingsPanel>().Open();
    [Button("mmn button faq")] void AnswersOpen() => Ask(Information(About(Matter.Answers, Accept)));
    internal Question Quitting => About(Matter.Quitting, Yes(Stage.Quit), No);
    [Button("mmn button quit")] void Quit() => Ask(Quitting);
}
