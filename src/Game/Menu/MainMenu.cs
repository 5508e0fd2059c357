/*
 * Handles the presses on the first screen, each of which leads to another panel or to a question.
 * Panels come from Menu, and those whose Begin returns a sequence of waits are passed on to run
 * over several frames. Unsaved changes to the scenario are looked up at the moment of the press
 * and decide which question is asked before the tutorial or quitting.
 */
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
    [Button("mmn button tutorial")] void TutorialOpen() => Ask(BeforeTutorial);

    /// <summary>
    /// Without a video address the text is cut at its last blank line: three paragraphs become two.
    /// The text must contain such a break in every language, because LastIndexOf gives -1 otherwise
    /// and the range would throw.
    /// </summary>
    Question BeforeTutorial
    {
        get
        {
            var question = About(Matter.Tutorial, Yes(BeginTutorial), No);
            if (Menu.Addresses.YouTube != "") return question;
            // Its last paragraph recommends the videos.
            return question with { Text = question.Text[..question.Text.LastIndexOf("\r\n\r\n", StringComparison.Ordinal)] };
        }
    }

    /// <summary>It takes the place of the scenario on the table: changes that weren't saved aren't thrown away without a word.</summary>
    IEnumerator<Wait>? BeginTutorial()
    {
        var tutorial = Menu.Panel<MenuTutorial>();
        if (!Table.NGM_P_Scenario_HasBeenChanged) return tutorial.Begin();
        // Begin is passed, not called, so the tutorial starts only on a Yes. The null tells the
        // caller that there is nothing to run yet.
        Ask(About(Matter.ChangeOfScenario, Yes(tutorial.Begin), Cancel));
        return null;
    }

    [Button("mmn button manual")] void ManualOpen() => Menu.Panel<Manual>().Open();
    [Button("mmn button settings")] void SettingsOpen() => Menu.Panel<SettingsPanel>().Open();
    [Button("mmn button faq")] void AnswersOpen() => Ask(Information(About(Matter.Answers, Accept)));
    /// <summary>
    /// Made anew at each reading, so it fits the current state. The two checks are independent:
    /// scenario changes choose the matter, and changes in the country editor add a sentence.
    /// </summary>
    internal Question Quitting => About(Table.NGM_P_Scenario_HasBeenChanged ? Matter.QuittingUnsaved : Matter.Quitting,
        Menu.Panel<CountryEditor>().HasChanges ? Texts.T_Other_CountryNotAccepted_S : "", Yes(Stage.Quit), No);
    [Button("mmn button quit")] void Quit() => Ask(Quitting);
}
