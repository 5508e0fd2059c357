using Engine;

namespace Game;

partial class MainMenuScr
{
    [Button("mmn button new game")]
    IEnumerator<Wait> NewGameOpen()
    {
        Toggle(MUI_P_MainPanel_MenuNewGame);
        yield return Prepared();
        TakeOwnCountries();
        OpenPage(NGM_P_ID_Of_Selected_Title);
    }

    [Button("mmn button load game")] void LoadGameOpen() => SlotsOpenClose();
    [Button("mmn button manual")] void ManualOpen() => ManualOpenClose();
    [Button("mmn button settings")] void SettingsOpen() => SettingsOpenClose();
    [Button("mmn button faq")] void AnswersOpen() => Ask("mmn button faq", kind: "information");

    [Button("mmn button quit")]
    void Quit()
    {
        if (IsConfirmed("mmn button quit")) Stage.Quit();
    }
}
