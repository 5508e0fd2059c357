/*
 * Saves the edited scenario to a place among the player's own, or deletes one after a question.
 * Both kinds of saving go through SaveScenarioAt, which then lists the scenarios again and chooses
 * the saved one. ShowFileButtons switches off what can't be done for the present choice.
 */
using Engine;

namespace Game;

// Keeping an edited scenario, and throwing one away.
partial class MainMenuScr
{
    [Button("ngm map cp edit")]
    void GoOnToRegions() => OpenPage(1);

    [Button("ngm map cp save")]
    void SaveScenario() => SaveScenarioAt(Scene_Selected_Scenario_ID_Currenting);

    [Button("ngm map cp save as")]
    void SaveScenarioAsNew() => SaveScenarioAt(ownScenarios.FirstFree(Edited.Map));

    /// <summary>When it can't be written the player is told, and the changes stay on the table.</summary>
    void SaveScenarioAt(int place)
    {
        // FirstFree gives -1 when all places are taken.
        if (place < 0) return;
        try
        {
            ownScenarios.Save(Edited.Map, place, Edited.Named(NGM_P_MAP_CP_ScenarioName_IF.Text));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Returns before anything is listed or chosen, as choosing would replace the edited
            // scenario.
            Stage.Log.Trouble(error);
            return;
        }
        ListScenarios();
        ChooseScenario(unofficial, place);
    }

    /// <summary>
    /// Deleting happens in the Yes answer alone. The chosen scenario is gone then, so the first
    /// official one takes its place.
    /// </summary>
    [Button("ngm map cp delete")]
    void DeleteScenario() => Ask(About(3, Answers.Yes(() =>
    {
        ownScenarios.Delete(Edited.Map, Scene_Selected_Scenario_ID_Currenting);
        ListScenarios();
        ChooseScenario(official, 0);
    }), Answers.No));

    void ShowFileButtons()
    {
        (var save, var saveAs, var delete) = (NGM_P_MAP_CP_Buttons_IMGs[1], NGM_P_MAP_CP_Buttons_IMGs[2], NGM_P_MAP_CP_Buttons_IMGs[3]);
        // An official scenario has no place of its own among the player's files to save to or
        // delete.
        save.Off = delete.Off = Scene_Selected_Scenario_Type_Currenting == official;
        saveAs.Off = ownScenarios.FirstFree(Edited.Map) < 0;
    }
}
