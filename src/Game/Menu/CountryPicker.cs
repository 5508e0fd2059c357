/*
 * Lets a page ask the player for a set of countries. PickCountries keeps the page's callback, sets
 * the first marks, borrows the shared country rows and opens the layer; each press on a row then
 * arrives at ToggleMark through CountryPressed. Accepting hands the marks to the callback,
 * cancelling doesn't, and both give the rows back through FetchAgain. Marks and callback exist
 * once, so only one choice can be under way at a time.
 */
using Engine;

namespace Game;

// The choice of some countries among those that a page offers.
partial class MainMenuScr
{
    readonly Layer ACT_P_M2_Main = new() { Shown = false };
    readonly ScrollList ACT_P_M2_Countries_Content = new();
    readonly RowSearch pickerSearch = new("act m2 button search");
    readonly Label ACT_P_M2_Countries_Selected_TXT = new(TextStyle.Value, Align.Right) { Color = Color.Hex(0xF2CF8A) };
    readonly Button ACT_P_M2_Button_Accept_IMG = new("act m2 button a", "ph:check-bold", Look.Main) { Key = Key.Enter };

    /// <summary>
    /// By country number. Each opening makes a new array, so one that a callback has kept isn't
    /// changed by the next choice.
    /// </summary>
    bool[] ACT_P_M2_Countries_IsMarked = [];
    bool noneWillDo;
    Action<bool[]> takeCountries = _ => { };

    void CountryPickerLayout() => ACT_P_M2_Main.Holds(
        new Window(G_Ico_Country)
        {
            ACT_P_M2_Countries_Selected_TXT.Size(120).Inside(right: 12, top: 5),
            pickerSearch.Bar(Texts.ACT_P_M2_Filter_Search_IF).Inside(left: 12, right: 12, top: 30),
            ACT_P_M2_Countries_Content.Inside(left: 12, right: 8, top: 59, bottom: 47),
            new Row
            {
                ACT_P_M2_Button_Accept_IMG.Says(Texts.T_ACT_P_M2_Buttons_BTs[0]).Size(190, 29),
                new Button("act m2 button b", "ph:x-bold") { Key = Key.Escape }.Says(Texts.T_ACT_P_M2_Buttons_BTs[1]),
            }.Inside(left: 12, right: 12, bottom: 12),
        }.Says(Texts.T_ACT_P_M2_Title_T).Size(340, 386).At(0, 0));

    /// <param name="take">Gets the marked ones if the player accepts them.</param>
    void PickCountries(Func<int, bool> isOffered, Func<int, bool> isMarked, bool canBeNone, Action<bool[]> take)
    {
        (takeCountries, noneWillDo) = (take, canBeNone);
        // A mark on a country that isn't offered is dropped: its row is hidden, so the player
        // could neither see it nor take it away, yet it would be counted and handed over.
        ACT_P_M2_Countries_IsMarked = [.. Enumerable.Range(0, UUI_Country_OUTs.Length).Select(c => isOffered(c) && isMarked(c))];
        pickerSearch.Clear();
        Fetch(ACT_P_M2_Countries_Content, isOffered);
        Search(pickerSearch, ACT_P_M2_Countries_Content);
        // Must follow Fetch, which sets Chosen to false on the rows it takes.
        ShowMarked();
        Open(ACT_P_M2_Main);
    }

    /// <summary>
    /// Brings rows, count and accept button in line with the marks, and has to run after each
    /// change of them. Marked countries count even when a search hides their rows. With a count of
    /// 0 the button is off, unless the page allows an empty choice.
    /// </summary>
    void ShowMarked()
    {
        for (int c = 0; c < UUI_Country_OUTs.Length; c++) UUI_Country_OUTs[c].Chosen = ACT_P_M2_Countries_IsMarked[c];
        int count = ACT_P_M2_Countries_IsMarked.Count(isMarked => isMarked);
        ACT_P_M2_Countries_Selected_TXT.Text = Texts.T_Other_Selected_S + count;
        ACT_P_M2_Button_Accept_IMG.Off = count == 0 && !noneWillDo;
    }

    void ToggleMark(int c)
    {
        ACT_P_M2_Countries_IsMarked[c] = !ACT_P_M2_Countries_IsMarked[c];
        ShowMarked();
    }

    [Button("act m2 button search find")]
    void PickerFind(ButtonRun run)
    {
        run.HasSounded = true;
        Search(pickerSearch, ACT_P_M2_Countries_Content);
    }

    [Button("act m2 button search cancel")]
    void PickerFindNothing()
    {
        pickerSearch.Clear();
        Search(pickerSearch, ACT_P_M2_Countries_Content);
    }

    [Button("act m2 button a")]
    void PickerAccept()
    {
        // The layer closes before the callback runs, and the rows are fetched last, so the page
        // lists the countries as the callback has left them.
        Close(ACT_P_M2_Main);
        takeCountries(ACT_P_M2_Countries_IsMarked);
        FetchAgain();
    }

    [Button("act m2 button b")]
    void PickerCancel()
    {
        Close(ACT_P_M2_Main);
        FetchAgain();
    }

    /// <summary>The page below gets the rows back that the picker has taken.</summary>
    void FetchAgain()
    {
        // A row has one parent at a time, so the picker took it out of the page's list. Building
        // the list anew moves it back and also resets its end and its chosen state.
        if (NGM_P_ID_Of_Selected_Title == 1) ListCountries();
        if (NGM_P_ID_Of_Selected_Title == 2) ShowChosen();
    }
}
