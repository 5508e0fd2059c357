/*
 * Runs the page on which a map and a scenario are chosen. A press on a map goes through ChooseMap,
 * which reads the map over several frames, lists its scenarios and takes the first official one; a
 * press on a scenario goes straight to ChooseScenario. That method puts a new EditedScenario on
 * the table and refreshes rows, map, card and buttons from it. While NGM_P_Scenario_HasBeenChanged
 * is set, both ways ask first, because the scenario on the table is replaced as a whole.
 */
using Engine;

namespace Game;

// The first page: which map, which scenario, and what can be done with it as a whole.
partial class MainMenuScr
{
    const string official = "official", unofficial = "unofficial";

    readonly OwnCountries ownCountries;
    readonly OwnScenarios ownScenarios;
    /// <summary>
    /// At -1 nothing has been chosen yet, so a press on any map counts as a change.
    /// </summary>
    int Scene_Selected_Map_ID_Currenting = -1, Scene_Selected_Scenario_ID_Currenting = -1;
    string Scene_Selected_Scenario_Type_Currenting = official;
    bool NGM_P_Scenario_HasBeenChanged;

    EditedScenario Edited { get; set; }

    void ShowMapPage()
    {
        ShowMapIn(mapFrame, cardPlace, marks: false);
        ShowFileButtons();
    }

    [Button("ngm map lp map")]
    IEnumerator<Wait>? MapChosen(ButtonRun run)
    {
        int chosen = TakePressed(NGM_P_MAP_LP_Map_OUTs);
        // A press that hits no map, or the one already shown, does nothing further.
        run.HasSounded = chosen < 0 || chosen == Scene_Selected_Map_ID_Currenting;
        if (run.HasSounded) return null;
        if (!NGM_P_Scenario_HasBeenChanged) return ChooseMap(chosen);
        Ask(About(10, Answers.Yes(() => ChooseMap(chosen)), Answers.Cancel));
        return null;
    }

    IEnumerator<Wait> ChooseMap(int chosen)
    {
        // The map has to be there before the rest: ChooseScenario paints it, and the number
        // changes only once the new map is in place. ListScenarios and ChooseScenario both read
        // that number, so it is set before them.
        yield return Tasks.Start(new FrameTask(ReadMap(chosen)));
        Scene_Selected_Map_ID_Currenting = chosen;
        Choose(NGM_P_MAP_LP_Map_OUTs, chosen);
        ListScenarios();
        ChooseScenario(official, 0);
        ShowMapPage();
    }

    void ListScenarios()
    {
        int chosen = Scene_Selected_Map_ID_Currenting;
        for (int k = 0; k < OwnScenarios.Places; k++)
        {
            NGM_P_MAP_RP_Scenario_Official_OUTs[k].Shown = OfficialScenarios.Of(chosen).Contains(k);
            // Hidden rows get their text too, so the table of names needs an entry for each place,
            // even where the map has no official scenario.
            NGM_P_MAP_RP_Scenario_Official_OUTs[k].Words!.Text = Texts.Map_Scenarios_Official_Names[chosen][k];
            NGM_P_MAP_RP_Scenario_UnOfficial_OUTs[k].Shown = ownScenarios[chosen, k] is not null;
            NGM_P_MAP_RP_Scenario_UnOfficial_OUTs[k].Words!.Text = ownScenarios[chosen, k]?.Scn_String_Variables[0] ?? "";
        }
    }

    [Button("ngm map rp scenario official")]
    void OfficialScenarioChosen(ButtonRun run) => ScenarioPressed(run, official, NGM_P_MAP_RP_Scenario_Official_OUTs);

    [Button("ngm map rp scenario unofficial")]
    void OwnScenarioChosen(ButtonRun run) => ScenarioPressed(run, unofficial, NGM_P_MAP_RP_Scenario_UnOfficial_OUTs);

    void ScenarioPressed(ButtonRun run, string type, Choice[] rows)
    {
        int k = TakePressed(rows);
        // The chosen row doesn't load again, so pressing it can't throw changes away.
        run.HasSounded = k < 0 || rows[k].Chosen;
        if (run.HasSounded) return;
        if (NGM_P_Scenario_HasBeenChanged) Ask(About(2, Answers.Yes(() => ChooseScenario(type, k)), Answers.Cancel));
        else ChooseScenario(type, k);
    }

    void ChooseScenario(string type, int k)
    {
        int chosen = Scene_Selected_Map_ID_Currenting;
        bool isOfficial = type == official;
        (Scene_Selected_Scenario_Type_Currenting, Scene_Selected_Scenario_ID_Currenting, NGM_P_Scenario_HasBeenChanged) = (type, k, false);
        // The list of the other type gets -1, so that no row there stays chosen.
        Choose(NGM_P_MAP_RP_Scenario_Official_OUTs, isOfficial ? k : -1);
        Choose(NGM_P_MAP_RP_Scenario_UnOfficial_OUTs, isOfficial ? -1 : k);

        // An own scenario is copied, so that edits don't reach the kept one; an official one is
        // built afresh each time. An own place must be filled, which holds for presses because
        // empty places have hidden rows.
        var scenario = isOfficial ? Official(chosen, k) : ownScenarios[chosen, k]!.Copy();
        // Null tells EditedScenario to take the names from the scenario itself.
        Edited = new EditedScenario(scenario, chosen, isOfficial ? Texts.MAP_Scenarios_Official_Countries_Names[chosen][k] : null, ownCountries);
        NGM_P_MAP_CP_ScenarioName_IF.Text = scenario.Scn_String_Variables[0];
        // From here on everything reads Edited, so it must have been replaced before. The players
        // are cleared because they were picked for the former scenario.
        for (int c = 0; c < UUI_Country_OUTs.Length; c++) ShowRow(c);
        Array.Clear(Ctrs_Is_Player);
        PaintMap();
        ShowCard();
        ShowFileButtons();
    }

    /// <summary>With all its names in the player's language.</summary>
    Data_Scenario Official(int chosen, int k)
    {
        var scenario = OfficialScenarios.Blank(World.RegionsOf(chosen).Land);
        OfficialScenarios.Fill(scenario, chosen, k);
        scenario.Scn_String_Variables = [Texts.Map_Scenarios_Official_Names[chosen][k], ""];
        Name(scenario.Org_String_Variables, Texts.MAP_Scenarios_Official_Organizations_Names[chosen][k]);
        Name(scenario.War_String_Variables, Texts.MAP_Scenarios_Official_Wars_Names[chosen][k]);
        return scenario;

        static void Name(string[][] rows, string[] names)
        {
            // Only rows in use, whose status starts with '+', get a name, and by the same index:
            // row 2 takes names[2]. The names must therefore reach as far as the last used row.
            for (int i = 0; i < rows.Length; i++)
                if (rows[i][0][0] == '+') rows[i][1] = names[i];
        }
    }

    [Button("ngm map cp rename")]
    void RenameScenario(ButtonRun run)
    {
        run.HasSounded = true;
        // Changes only the copy on the table; the list of own scenarios takes its names from
        // ownScenarios and stays as it is.
        Edited.Data.Scn_String_Variables[0] = NGM_P_MAP_CP_ScenarioName_IF.Text;
    }

    [Button("ngm map cp play")]
    void GoOnToPlayers() => OpenPage(4);
}
