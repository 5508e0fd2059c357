using Engine;

namespace Game;

// Some countries among those that are offered.
/// <param name="face">What a country looks like now.</param>
public sealed class CountryPicker(SharedScr scene, Func<int, (int Flag, string Name)> face) : Panel(scene)
{
    public override Node Main => ACT_P_M2_Main;
    readonly Layer ACT_P_M2_Main = new() { Shown = false };
    readonly ScrollList ACT_P_M2_Countries_Content = new();
    readonly CountryRows rows = new("act m2 country", face);
    readonly RowSearch search = new(scene, "act m2 button search", onEnter: "act m2 button search end");
    readonly Label ACT_P_M2_Countries_Selected_TXT = new(TextStyle.Value, Align.Right) { Color = Color.Hex(0xF2CF8A) };
    readonly Button ACT_P_M2_Button_Accept_IMG = new("act m2 button a", "ph:check-bold", Look.Main);

    bool[] ACT_P_M2_Countries_IsMarked = [];
    bool noneWillDo;
    Action<bool[]> takeCountries = _ => { };

    public override void Layout() => ACT_P_M2_Main.Holds(
        new Window(G_Ico_Country)
        {
            ACT_P_M2_Countries_Selected_TXT.Size(120).Inside(right: 12, top: 5),
            search.Bar(Texts.ACT_P_M2_Filter_Search_IF, ACT_P_M2_Countries_Content, rows.UUI_Country_OUTs).Inside(left: 12, right: 12, top: 30),
            ACT_P_M2_Countries_Content.Holds(rows.UUI_Country_OUTs).Inside(left: 12, right: 8, top: 59, bottom: 47),
            Decide(ACT_P_M2_Button_Accept_IMG, "act m2 button b", Texts.T_ACT_P_M2_Buttons_BTs, 190).Inside(left: 12, right: 12, bottom: 12),
        }.Says(Texts.T_ACT_P_M2_Title_T).Size(340, 386).At(0, 0));

    /// <summary>Takes the place of what is open, and gives it back with the answer.</summary>
    /// <param name="canBeNone">Nothing marked can be accepted too.</param>
    /// <param name="take">Gets the marked ones, by country, if the player accepts them.</param>
    public void Pick(Func<int, bool> isOffered, Func<int, bool> isMarked, bool canBeNone, Action<bool[]> take)
    {
        (takeCountries, noneWillDo) = (take, canBeNone);
        ACT_P_M2_Countries_IsMarked = [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Select(c => isOffered(c) && isMarked(c))];
        rows.Fetch(ACT_P_M2_Countries_Content, isOffered, Toggle);
        search.Clear();
        ACT_P_M2_Countries_Content.Scroll = 0;
        ShowMarked();
        Open();
        Scene.Focused = search.Field;
    }

    void Toggle(int c)
    {
        ACT_P_M2_Countries_IsMarked[c] = !ACT_P_M2_Countries_IsMarked[c];
        ShowMarked();
    }

    void ShowMarked()
    {
        for (int c = 0; c < ACT_P_M2_Countries_IsMarked.Length; c++) rows.UUI_Country_OUTs[c].Chosen = ACT_P_M2_Countries_IsMarked[c];
        int count = ACT_P_M2_Countries_IsMarked.Count(isMarked => isMarked);
        ACT_P_M2_Countries_Selected_TXT.Text = Texts.T_Other_Selected_S + count;
        ACT_P_M2_Button_Accept_IMG.Off = count == 0 && !noneWillDo;
    }

    /// <summary>The list takes all that is pressed beside the buttons.</summary>
    public override void Leave() { }

    /// <summary>Enter ends the search; the next one accepts the countries, as does the first where nothing is searched.</summary>
    [Button("act m2 button search end")]
    void SearchEnd()
    {
        if (search.Field.Text != "") Scene.Focused = null;
        else if (!ACT_P_M2_Button_Accept_IMG.Off) PickerAccept();
    }

    [Button("act m2 button a")]
    void PickerAccept()
    {
        Close();
        takeCountries(ACT_P_M2_Countries_IsMarked);
    }

    [Button("act m2 button b")]
    void PickerCancel() => Close();
}
