/*
 * Shows the player's own countries in a window of the main menu, with a counter and a button for
 * making another. OwnCountriesOpen opens the layer, waits for Prepared and then calls
 * ListOwnCountries, which fills the list from ownCountries. The rows in UUI_Country_OUTs are
 * shared with the menu's other country lists, so their picture and words are set anew here.
 */
using Engine;

namespace Game;

// The countries that the player has made.
partial class MainMenuScr
{
    readonly Layer MOD_P_Main = new() { Shown = false };
    readonly ScrollList MOD_P_Countries_Content = new() { ShowsPlaces = true };
    readonly Label MOD_P_Countries_Created_TXT = new(TextStyle.Value, Align.Right) { Color = Color.Hex(0xF2CF8A) };
    readonly Button MOD_P_Button_Create_IMG = new("mod button create country", G_Ico_Pluse, Look.Main);

    void OwnCountriesLayout() => MOD_P_Main.Holds(new Window(G_Ico_Country)
    {
        MOD_P_Countries_Created_TXT.Size(120).Inside(right: 12, top: 5),
        Texts.T_MOD_P_SubTitles_Ts[0].Size(0, 12).Inside(left: 12, right: 12, top: 28),
        MOD_P_Countries_Content.Inside(left: 12, right: 8, top: 44, bottom: 79),
        MOD_P_Button_Create_IMG.Says(Texts.T_MOD_P_SubButtons_BTs[0]).Size(0, 29).Inside(left: 12, right: 12, bottom: 44),
        new Button("mod button accept", "ph:check-bold") { Key = Key.Escape }.Says(Texts.T_MOD_P_Buttons_BTs[0]).Size(0, 29).Inside(left: 12, right: 12, bottom: 12),
    }.Says(Texts.T_MOD_P_Title_T).Size(340, 386).At(0, 0));

    [Button("mmn button modifications")]
    IEnumerator<Wait> OwnCountriesOpen()
    {
        Open(MOD_P_Main);
        yield return Prepared();
        ListOwnCountries();
    }

    void ListOwnCountries()
    {
        Fetch(MOD_P_Countries_Content, ownCountries.IsUsed, RowEnd.None);
        // The rows are indexed by country number, so the loop starts at the first own country and
        // leaves the official rows as they are.
        for (int c = OwnCountries.First; c < UUI_Country_OUTs.Length; c++)
            if (ownCountries.IsUsed(c)) (UUI_Country_OUTs[c].Picture, UUI_Country_OUTs[c].Words!.Text) = (Flag(ownCountries[c].Flag), ownCountries[c].Name);
        MOD_P_Countries_Created_TXT.Text = $"{Texts.T_Other_Created_S}{ownCountries.Count} / {OwnCountries.Most} ";
        // Off exactly when the count reaches the limit, since CreateCountry passes FirstFree on
        // without checking it.
        MOD_P_Button_Create_IMG.Off = ownCountries.Count == OwnCountries.Most;
    }

    [Button("mod button create country")]
    void CreateCountry() => EditCountry(ownCountries.FirstFree, isOwn: true);

    [Button("mod button accept")]
    void OwnCountriesClose() => Close(MOD_P_Main);
}
