using Engine;

namespace Game;

// The five pages of a new game, which are the scenario editor too.
partial class MainMenuScr
{
    readonly FrameTask? preparing;
    int NGM_P_ID_Of_Selected_Title;

    /// <summary>Everything that takes long is read behind the first picture of the menu.</summary>
    IEnumerator<Wait> PrepareNewGame()
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        var reading = Task.Run(() =>
        {
            ownCountries.Read(Stage.Log);
            ownScenarios.Read(Stage.Log);
        });
        while (!reading.IsCompleted) yield return Wait.Frame;
        yield return Tasks.Start(new FrameTask(ChooseMap(0)));
        OpenPage(0);
    }

    /// <summary>At once, unless the player is faster than the disk.</summary>
    Wait Prepared()
    {
        if (preparing is not { Ended: false }) return Wait.Frame;
        MUI_P_MainPanel_Wait.Shown = true;
        return preparing;
    }

    [Button("ngm ttl close")]
    void NewGameClose() => Close(MUI_P_MainPanel_MenuNewGame);

    [Button("ngm ttl button")]
    void PageChosen(ButtonRun run)
    {
        int page = TakePressed(NGM_P_TTL_OUTs);
        run.HasSounded = page < 0 || page == NGM_P_ID_Of_Selected_Title;
        if (!run.HasSounded) OpenPage(page);
    }

    void OpenPage(int page)
    {
        NGM_P_ID_Of_Selected_Title = page;
        Choose(NGM_P_TTL_OUTs, page);
        for (int i = 0; i < NGM_P_ALL_Main_Panels_GOBs.Length; i++) NGM_P_ALL_Main_Panels_GOBs[i].Shown = i == page;
        if (page == 0) ShowMapPage();
        if (page == 1) ShowRegionsPage();
        if (page == 2) ShowCountriesPage();
        if (page == 3) ShowAge();
        if (page == 4) ShowPlayerPage();
    }
}
