/*
 * Paints the scenario's map with a chosen tool for a chosen country. The tool is kept here, the
 * country on the table, where the card and other pages read it too. Press hands both to the edited
 * scenario and then refreshes the pressed region and the card.
 */
using Engine;

namespace Game;

// The page on which the map of a scenario is painted: choose what a press does, and for which country.
sealed partial class RegionsPage(MainMenuScr menu) : NewGamePage(menu)
{
    RegionTool NGM_P_ID_Of_Selected_FunctionClick;

    public override void Show()
    {
        NewGame.Map.ShowIn(mapFrame, own: c => c == Table.Scene_Country_ID_Currenting, Press,
            marks: mark => mark.Kind == MarkKind.Army && NGM_P_ID_Of_Selected_FunctionClick == RegionTool.Army);
        NewGame.Map.Follow(NGM_P_REG_RP_CloseUpSlider);
        NewGame.Card.ShowIn(cardPlace);
        countriesTitle.Text = Texts.T_Other_CountriesOf_Scenario_S;
        // Countries below 120 are listed even if they have no land; the player's own, from 120 on,
        // only if they are in this scenario.
        NewGame.Rows.Fetch(NGM_P_REG_LP_Content, c => c < OwnCountries.First || Table.Edited.IsIn(c), ChooseCountry);
        search.Clear();
        NewGame.Rows.UUI_Country_OUTs[Table.Scene_Country_ID_Currenting].Chosen = true;
    }

    void ChooseCountry(int c)
    {
        Choose(NewGame.Rows.UUI_Country_OUTs, c);
        // Set before the card and the marks are shown, as both read the current country from the
        // table.
        Table.Scene_Country_ID_Currenting = c;
        NewGame.Card.Show();
        NewGame.Map.ShowMarks();
    }

    bool Press(int r)
    {
        bool isDone = Table.Edited.Apply(NGM_P_ID_Of_Selected_FunctionClick, r, Table.Scene_Country_ID_Currenting);
        // Keeps Prepare from choosing the first map over this work.
        Table.NGM_P_Scenario_HasBeenChanged = true;
        NewGame.Map.Paint(r);
        NewGame.Card.Show();
        return isDone;
    }

    [Button("ngm reg lp click function")]
    void ToolChosen(ButtonRun run)
    {
        int tool = TakePressed(NGM_P_REG_LP_ClickFunctions_OUTs);
        // No press, or a press on the tool already chosen, changes nothing and counts as having
        // sounded.
        run.HasSounded = tool < 0 || tool == (int)NGM_P_ID_Of_Selected_FunctionClick;
        if (!run.HasSounded) ChooseTool((RegionTool)tool);
    }

    void ChooseTool(RegionTool tool)
    {
        NGM_P_ID_Of_Selected_FunctionClick = tool;
        Choose(NGM_P_REG_LP_ClickFunctions_OUTs, (int)tool);
    }

    [Button("ngm reg rp closeup")]
    void CloseUp(ButtonRun run)
    {
        run.HasSounded = true;
        NewGame.Map.ZoomTo(NGM_P_REG_RP_CloseUpSlider);
    }

    [Button("ngm reg rp edit country")]
    void EditCountry() => Menu.Panel<CountryEditor>().EditInScenario(Table.Scene_Country_ID_Currenting);
}
