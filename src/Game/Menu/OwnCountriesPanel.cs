/*
 * Lists the countries that the player has made and leads on to the country editor. Begin opens the
 * panel, waits until the menu is prepared and then fills the list; Show(c) fills it again and
 * brings one row into view. What is listed is read from the menu's table, so the panel keeps no
 * copy and has to be shown again after that table changes.
 */
using Engine;

namespace Game;

// The countries that the player has made.
sealed class OwnCountriesPanel(MainMenuScr menu) : MenuPanel(menu)
{
    public override Node Main => MOD_P_Main;
    readonly Layer MOD_P_Main = new() { Shown = false };
    readonly ScrollList MOD_P_Countries_Content = new() { ShowsPlaces = true };
    /// <summary>
    /// The lambda reads the table when it is called, so a row takes the flag and name that the
    /// country has then.
    /// </summary>
    readonly CountryRows rows = new("mod country", c => (menu.Table.Countries[c].Flag, menu.Table.Countries[c].Name));
    readonly Label MOD_P_Countries_Created_TXT = new(TextStyle.Value, Align.Right) { Color = Color.Hex(0xF2CF8A) };
    readonly Button MOD_P_Button_Create_IMG = new("mod button create country", G_Ico_Pluse, Look.Main);

    public override void Layout() => MOD_P_Main.Holds(new Window(G_Ico_Country)
    {
        MOD_P_Countries_Created_TXT.Size(120).Inside(right: 12, top: 5),
        Texts.T_MOD_P_SubTitles_Ts.Only.Size(0, 12).Inside(left: 12, right: 12, top: 28),
        MOD_P_Countries_Content.Holds(rows.UUI_Country_OUTs).Inside(left: 12, right: 12, top: 44, bottom: 79),
        MOD_P_Button_Create_IMG.Says(Texts.T_MOD_P_SubButtons_BTs.Only).Size(0, 29).Inside(left: 12, right: 12, bottom: 44),
        new Button("mod button accept", "ph:check-bold") { Key = Key.Escape }.Says(Texts.T_MOD_P_Buttons_BTs.Accept).Size(0, 29).Inside(left: 12, right: 12, bottom: 12),
    }.Says(Texts.T_MOD_P_Title_T).Size(340, 386).At(0, 0));

    internal IEnumerator<Wait> Begin()
    {
        Open();
        yield return Menu.Prepared();
        Show();
    }

    /// <summary>After a country has been made or changed.</summary>
    public void Show(int c)
    {
        Show();
        // The rows are indexed by the country's number. The list is filled first, because a new
        // country has no row in it before that.
        Reveal(MOD_P_Countries_Content, rows.UUI_Country_OUTs[c]);
    }

    void Show()
    {
        // Unused places get no row, and EditOwn is handed over as what a row does.
        rows.Fetch(MOD_P_Countries_Content, Table.Countries.IsUsed, Menu.Panel<CountryEditor>().EditOwn, RowEnd.None);
        MOD_P_Countries_Created_TXT.Text = $"{Texts.T_Other_Created_S}{Table.Countries.Count} / {OwnCountries.Most} ";
        MOD_P_Button_Create_IMG.Off = Table.Countries.Count == OwnCountries.Most;
    }

    /// <summary>The list takes all that is pressed beside the buttons.</summary>
    public override void Leave() { }

    /// <summary>
    /// FirstFree is passed on unchecked: this relies on Show having switched the button off when
    /// the table is full.
    /// </summary>
    [Button("mod button create country")]
    void CreateCountry() => Menu.Panel<CountryEditor>().EditOwn(Table.Countries.FirstFree);

    [Button("mod button accept")]
    void OwnCountriesClose() => Close();
}
