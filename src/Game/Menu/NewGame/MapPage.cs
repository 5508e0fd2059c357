/*
 * Chooses the map and the scenario to work on, and renames, saves, copies or deletes that
 * scenario. Table holds the choice: the handlers change it through Table.Choose, and ShowScenario
 * then brings lists, name, buttons and card in line with it. A new map has to be read by the
 * shared NewGame.Map, while another scenario of the same map only needs painting. Before changed
 * work is replaced by a press on another map or scenario, the player is asked. Both ways of saving
 * write through IsWritten.
 */
using Engine;

namespace Game;

// The first page: which map, which scenario, and what can be done with it as a whole.
sealed partial class MapPage(MainMenuScr menu) : NewGamePage(menu)
{
    public override void Show()
    {
        // The one map hangs in the frame of the page that asked for it last, so each Show has to
        // fetch it. Here it carries no marks, and presses on regions do nothing.
        NewGame.Map.ShowIn(mapFrame, own: null, _ => false);
        NewGame.Card.ShowIn(cardPlace);
        NameMaps();
        ShowScenario();
    }

    [Button("ngm map lp map")]
    void MapChosen(ButtonRun run)
    {
        int chosen = TakePressed(NGM_P_MAP_LP_Map_OUTs);
        run.HasSounded = chosen < 0 || chosen == Table.Scene_Selected_Map_ID_Currenting;
        if (run.HasSounded) return;
        if (Table.NGM_P_Scenario_HasBeenChanged) Ask(About(Matter.ChangeOfMap, Yes(() => ChangeMap(chosen)), Cancel));
        else ChangeMap(chosen);
    }

    void ChangeMap(int chosen)
    {
        // Must come before Read, which takes the number of the map from Table.Edited. A new map
        // begins with its official scenario 0.
        Table.Choose(chosen, official: true, 0);
        NewGame.Map.Read();
        Show();
        NGM_P_MAP_RP_Content.Scroll = 0;
    }

    [Button("ngm map rp scenario official")]
    void OfficialScenarioChosen(ButtonRun run) => ScenarioPressed(run, official: true, NGM_P_MAP_RP_Scenario_Official_OUTs);

    [Button("ngm map rp scenario unofficial")]
    void OwnScenarioChosen(ButtonRun run) => ScenarioPressed(run, official: false, NGM_P_MAP_RP_Scenario_UnOfficial_OUTs);

    void ScenarioPressed(ButtonRun run, bool official, Choice[] rows)
    {
        int k = TakePressed(rows);
        // Compares by the row and not by the number, because official scenario 2 and the player's
        // own scenario 2 are different ones.
        run.HasSounded = k < 0 || rows[k].Chosen;
        if (run.HasSounded) return;
        if (Table.NGM_P_Scenario_HasBeenChanged) Ask(About(Matter.ChangeOfScenario, Yes(() => ChooseScenario(official, k)), Cancel));
        else ChooseScenario(official, k);
    }

    void ChooseScenario(bool official, int k)
    {
        int map = Table.Scene_Selected_Map_ID_Currenting;
        // An own scenario is refreshed first, so that Choose works with the refreshed entry.
        if (!official) Table.Scenarios.Refresh(map, k, Stage.Log);
        Table.Choose(map, official, k);
        NewGame.Map.Paint();
        ShowScenario();
        // Comes last, because a scenario that has just been added gets its visible row only in
        // ShowScenario.
        Reveal(NGM_P_MAP_RP_Content, (official ? NGM_P_MAP_RP_Scenario_Official_OUTs : NGM_P_MAP_RP_Scenario_UnOfficial_OUTs)[k]);
    }

    void ShowScenario()
    {
        var (map, scenario, own) = (Table.Scene_Selected_Map_ID_Currenting, Table.Scene_Selected_Scenario_ID_Currenting, Table.Scenarios);
        Choose(NGM_P_MAP_LP_Map_OUTs, map);
        // Rows of empty places are hidden but keep their index, so the number of a pressed row is
        // the place of its scenario.
        for (int k = 0; k < OwnScenarios.Places; k++)
        {
            NGM_P_MAP_RP_Scenario_Official_OUTs[k].Shown = OfficialScenarios.Of(map).Contains(k);
            NGM_P_MAP_RP_Scenario_Official_OUTs[k].Words!.Text = Texts.Map_Scenarios_Official_Names[map][k];
            NGM_P_MAP_RP_Scenario_UnOfficial_OUTs[k].Shown = own[map, k] is not null;
            NGM_P_MAP_RP_Scenario_UnOfficial_OUTs[k].Words!.Text = own[map, k]?.Scn_String_Variables[ScenarioText.Name] ?? "";
        }
        // Only one of the lists has a mark. With own scenario 2 on the table, the official list
        // gets -1 and the other gets 2.
        Choose(NGM_P_MAP_RP_Scenario_Official_OUTs, Table.IsOfficial ? scenario : -1);
        Choose(NGM_P_MAP_RP_Scenario_UnOfficial_OUTs, Table.IsOfficial ? -1 : scenario);
        NGM_P_MAP_CP_ScenarioName_IF.Text = Table.Edited.Data.Scn_String_Variables[ScenarioText.Name];
        (var save, var saveAs, var delete) = (NGM_P_MAP_CP_Buttons_IMGs[1], NGM_P_MAP_CP_Buttons_IMGs[2], NGM_P_MAP_CP_Buttons_IMGs[3]);
        delete.Off = Table.IsOfficial;
        // What this version doesn't know of a newer one's would be lost.
        save.Off = Table.IsOfficial || Table.Edited.Data.Scn_Int_Variables[ScenarioInt.Version] > World.DataVersion;
        // A negative number from FirstFree means that every place of this map is taken.
        saveAs.Refuses = own.FirstFree(map) < 0;
        NewGame.Card.Show();
    }

    [Button("ngm map cp rename")]
    void RenameScenario(ButtonRun run)
    {
        run.HasSounded = true;
        Table.Edited.Data.Scn_String_Variables[ScenarioText.Name] = NGM_P_MAP_CP_ScenarioName_IF.Text;
    }

    [Button("ngm map cp play")] void GoOnToPlayers() => NewGame.OpenPage<PlayerPage>();
    [Button("ngm map cp edit")] void GoOnToRegions() => NewGame.OpenPage<RegionsPage>();

    [Button("ngm map cp save")]
    IEnumerator<Wait>? SaveScenario()
    {
        // Without a conflict the saving itself is returned and runs as the answer to the press.
        // Otherwise the question takes over: Yes starts SaveChosen, and there is nothing here to
        // wait for.
        if (!Table.IsSavedElsewhere) return SaveChosen();
        Ask(About(Matter.OverwriteScenario, Yes(SaveChosen), No));
        return null;
    }

    IEnumerator<Wait> SaveChosen()
    {
        // The table counts as saved only after the writing has succeeded. The short wait follows
        // in both cases.
        if (IsWritten(scenario => Table.Scenarios.Save(Table.Edited.Map, Table.Scene_Selected_Scenario_ID_Currenting, scenario)))
        {
            Table.Saved();
            ShowScenario();
        }
        yield return ShowSaving();
    }

    [Button("ngm map cp save as")]
    IEnumerator<Wait> SaveScenarioAsNew()
    {
        int place = -1;
        // Three outcomes: if writing fails, neither branch runs; if it succeeds without a place,
        // place is still negative and the player is told; otherwise the new scenario becomes the
        // chosen one. The else belongs to the inner if.
        if (IsWritten(scenario => place = Table.Scenarios.Add(Table.Edited.Map, scenario)))
            if (place < 0) Say(Texts[MenuWarning.NoFreePlace]);
            else ChooseScenario(official: false, place);
        yield return ShowSaving();
    }

    /// <summary>Nobody has to wonder whether the press has counted, and the second half of a double click doesn't make another scenario.</summary>
    Wait ShowSaving() => Menu.Busy(new Wait(Seconds: .3f));

    /// <summary>When it can't be written the player is told, and the changes stay on the table. Without a name it is called as the empty field says.</summary>
    bool IsWritten(Action<Data_Scenario> write)
    {
        var field = NGM_P_MAP_CP_ScenarioName_IF;
        // The name is taken from the field at the moment of writing, for both ways of saving. A
        // name of spaces alone counts as empty.
        return Stage.Log.Attempt(() => write(Table.Edited.Named(string.IsNullOrWhiteSpace(field.Text) ? field.Words!.Text : field.Text)));
    }

    /// <summary>
    /// Whether the scenario was saved elsewhere is checked when Yes is pressed, so a change made
    /// while the question stood open is noticed too. Then it is loaded and shown instead of
    /// deleted.
    /// </summary>
    [Button("ngm map cp delete")]
    void DeleteScenario() => Ask(About(Matter.DeleteScenario, Yes(() =>
    {
        // What another window has made of it, or in its place, nobody has seen here yet.
        if (Table.IsSavedElsewhere) ChooseScenario(official: false, Table.Scene_Selected_Scenario_ID_Currenting);
        else
        {
            Table.Scenarios.Delete(Table.Edited.Map, Table.Scene_Selected_Scenario_ID_Currenting);
            // The deleted place can't stay chosen, so the first official scenario of the same map
            // takes its place.
            ChooseScenario(official: true, 0);
        }
    }), No));
}
