/*
 * Paints the map of a scenario: a chosen tool is applied for the chosen country to the region that
 * is pressed. Scene_Country_ID_Currenting and NGM_P_ID_Of_Selected_FunctionClick hold that choice,
 * and ChooseCountry and ChooseTool keep the marked rows and buttons in step with it. RegionPressed
 * gets the map's presses for this page and the player page alike, and tells them apart by which
 * page is shown.
 */
using Engine;

namespace Game;

// The page on which the map of a scenario is painted: choose what a press does, and for which country.
partial class MainMenuScr
{
    RegionTool NGM_P_ID_Of_Selected_FunctionClick;

    void ShowRegionsPage()
    {
        ShowMapIn(regionsMapFrame, regionsCardPlace, marks: true);
        // There may be no map yet. Once there is one, the slider takes over the step at which the
        // map stands.
        if (map is not null)
        {
            map.CloseUp = NGM_P_REG_RP_CloseUpSlider;
            NGM_P_REG_RP_CloseUpSlider.Value = map.Step;
        }
        ListCountries();
    }

    void ListCountries()
    {
        regionsSearch.Clear();
        // Official countries are always listed, own ones only if they take part in this scenario.
        Fetch(NGM_P_REG_LP_Content, c => c < OwnCountries.First || Edited.IsIn(c));
        UUI_Country_OUTs[Scene_Country_ID_Currenting].Chosen = true;
        Search(regionsSearch, NGM_P_REG_LP_Content);
    }

    void ChooseCountry(int c)
    {
        // The old row loses its mark while its number is still known; after the assignment below
        // it couldn't be found.
        UUI_Country_OUTs[Scene_Country_ID_Currenting].Chosen = false;
        UUI_Country_OUTs[c].Chosen = true;
        Scene_Country_ID_Currenting = c;
        ShowCard();
        ShowMarks(true);
    }

    [Button("ngm reg lp search find")]
    void FindCountry(ButtonRun run)
    {
        run.HasSounded = true;
        Search(regionsSearch, NGM_P_REG_LP_Content);
    }

    [Button("ngm reg lp search cancel")]
    void FindNoCountry()
    {
        regionsSearch.Clear();
        Search(regionsSearch, NGM_P_REG_LP_Content);
    }

    [Button("ngm reg lp click function")]
    void ToolChosen(ButtonRun run)
    {
        int tool = TakePressed(NGM_P_REG_LP_ClickFunctions_OUTs);
        // A negative number means that no tool was pressed. In that case, and for the tool already
        // chosen, nothing is changed.
        run.HasSounded = tool < 0 || tool == (int)NGM_P_ID_Of_Selected_FunctionClick;
        if (!run.HasSounded) ChooseTool((RegionTool)tool);
    }

    void ChooseTool(RegionTool tool)
    {
        NGM_P_ID_Of_Selected_FunctionClick = tool;
        Choose(NGM_P_REG_LP_ClickFunctions_OUTs, (int)tool);
    }

    /// <summary>Sent by the map, which is read only after the menu stands.</summary>
    [Button("ngm reg rp region", OnlyCode = true)]
    void RegionPressed(ButtonRun run)
    {
        run.HasSounded = true;
        // Leaves when no region was pressed, which is a negative number; otherwise r holds the
        // region.
        if (map is null || map.PressedRegion is not (>= 0 and var r)) return;
        int owner = Edited.OwnerOf(r);
        // On the player page a press toggles the region's owner. Lives is asked first, so that
        // land without a living owner does nothing.
        if (NGM_P_PLA_Main.Shown && Edited.Lives(owner))
        {
            TogglePlayer(owner);
            run.HasSounded = false;
        }
        if (!NGM_P_REG_Main.Shown) return;
        // Apply's answer decides whether the press still needs its sound.
        run.HasSounded = !Edited.Apply(NGM_P_ID_Of_Selected_FunctionClick, r, Scene_Country_ID_Currenting);
        NGM_P_Scenario_HasBeenChanged = true;
        // The region gets its new look before the map is told that it has changed.
        PaintRegion(map, r);
        map.Change(r);
        ShowMarks(true);
        ShowCard();
    }

    [Button("ngm reg rp closeup")]
    void CloseUp(ButtonRun run)
    {
        run.HasSounded = true;
        if (map is not null) map.Step = (int)NGM_P_REG_RP_CloseUpSlider.Value;
    }

    [Button("ngm reg rp edit country")]
    void EditCurrentCountry() => EditCountry(Scene_Country_ID_Currenting, isOwn: false);
}
