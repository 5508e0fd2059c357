using Engine;

namespace Game;

partial class MainMenuScr
{
    [Button("mmn button new game")]
    IEnumerator<Wait> NewGameOpen()
    {
        Open(MUI_P_MainPanel_MenuNewGame);
        yield return Prepared();
        TakeOwnCountries();
        OpenPage(NGM_P_ID_Of_Selected_Title);
    }

    [Button("mmn button load game")] void LoadGameOpen() => Panel<SavedSlots>().Open("load");
    [Button("mmn button manual")] void ManualOpen() => Panel<Manual>().Open();
    [Button("mmn button settings")] void SettingsOpen() => Panel<SettingsPanel>().Open();
    [Button("mmn button faq")] void AnswersOpen() => Ask(Information(About(8, Answers.Accept)));

    [Button("mmn button quit")]
    void Quit() => Ask(About(0, Answers.Yes(Stage.Quit), Answers.No));
}
