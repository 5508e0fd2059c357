using Engine;

namespace Game;

partial class MainMenuScr
{
    [Button("mmn button new game")]
    IEnumerator<Wait> NewGameOpen()
    {
        Toggle(MUI_P_MainPanel_MenuNewGame);
        if (preparing is { Ended: false })
        {
            MUI_P_MainPanel_Wait.Shown = true;
            yield return preparing;
        }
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
