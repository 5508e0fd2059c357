/*
 * Builds a window with a search bar, a table of countries and a cancel button. Pick keeps the
 * caller's callback, fills the table through the given filter and opens the window with the search
 * field focused. A press on a row closes it and hands that country to the callback, while
 * cancelling closes it and calls nothing.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Asks for one country among those that are offered.</summary>
public sealed class CountryChooser(GamePlayScr game) : GamePanel(game)
{
    readonly Layer ACT_P_M12_Main = new() { Shown = false };
    readonly Label ACT_P_M12_Title_Txt = new(), nobody = new(TextStyle.Body, Align.Center);
    readonly RowSearch search = new(game, "act m12 filter search");
    readonly CountryTable countries = new(game, "act m12 country", right: 12, step: 38);
    /// <summary>
    /// Made on first use, because a field initializer can't refer to another instance field, here
    /// countries.
    /// </summary>
    ScrollList ACT_P_M12_Countries_Content_Tr => field ??= new(gap: 1.5f) { Heading = countries.Heading };
    Action<int> take = _ => { };

    public override Node Main => ACT_P_M12_Main;

    public override void Layout()
    {
        countries.Place(ACT_P_M12_Countries_Content_Tr);
        ACT_P_M12_Main.Holds(new Window(G_Ico_Country).Says(ACT_P_M12_Title_Txt).Size(338, 402).At(0, 0).Holds(
            search.Bar(Texts.ACT_P_M12_Filter_Search_IF, ACT_P_M12_Countries_Content_Tr, countries.CRN_P_DIL_CountriesButtons_OUTs).Size(0, 25).Inside(left: 11, right: 11, top: 30),
            ACT_P_M12_Countries_Content_Tr.Inside(left: 11, right: 11, top: 72, bottom: 46), countries.Heading.Inside(left: 11, right: 11, top: 57),
            nobody.Size(0, 16).Inside(left: 20, right: 20, top: 90),
            new Button("act m12 button cancel", "ph:x-bold") { Key = Key.Escape }.Says(Texts.ACT_P_M12_Button_BT).Size(0, 29).Inside(left: 11, right: 11, bottom: 11)));
    }

    /// <param name="isOffered">Is asked for living countries only.</param>
    /// <param name="take">Gets the country on whose row the player presses.</param>
    public void Pick(string heading, Func<int, bool> isOffered, Action<int> take)
    {
        (ACT_P_M12_Title_Txt.Text, this.take) = (heading, take);
        // Set on each Pick, so that the words for an empty list don't stay from an earlier one.
        nobody.Text = countries.Show(isOffered) == 0 ? Texts.Other_No_Selection : "";
        search.Clear();
        ACT_P_M12_Countries_Content_Tr.Scroll = 0;
        Open();
        Scene.Focused = search.Field;
    }

    /// <summary>The list takes all that is pressed beside the button.</summary>
    public override void Leave() { }

    [Button("act m12 country")]
    void RowPressed()
    {
        // The index of the pressed button is the country's number. A negative one means no row,
        // and the window stays open.
        if (TakePressed(countries.CRN_P_DIL_CountriesButtons_OUTs) is not (>= 0 and var country)) return;
        // Closes first, so that take can open a window, even this one again, without it being shut
        // afterwards.
        Close();
        take(country);
    }

    [Button("act m12 button cancel")] void CancelCountry() => Close();
}
