using Engine;
using static Engine.Placing;

namespace Game;

// One row for each country. It wanders between the lists of the pages: who shows a list fetches the rows that belong there.
partial class MainMenuScr
{
    readonly Choice[] UUI_Country_OUTs = Many(World.Scene_NumberOf_Countries, _ => new Choice("uui country", "flag/-1", Look.Row).Says(new Label()));

    /// <summary>The one whose card stands under the map, and for whom a press on the map is done.</summary>
    int Scene_Country_ID_Currenting;

    static string Flag(int flag) => $"flag/{flag}";

    void ShowRow(int c)
    {
        UUI_Country_OUTs[c].Picture = Flag(Edited.FlagOf(c));
        UUI_Country_OUTs[c].Words!.Text = Edited.Names[c];
    }

    /// <summary>Some of the countries, in the order of their numbers.</summary>
    void Fetch(ScrollList list, Func<int, bool> belongs, RowEnd end = RowEnd.Check)
    {
        for (int c = 0; c < UUI_Country_OUTs.Length; c++)
        {
            var row = UUI_Country_OUTs[c];
            bool isHere = belongs(c);
            if (!isHere && row.Parent != list.Content) continue;
            row.MoveTo(list.Content);
            (row.Shown, row.End, row.Chosen) = (isHere, end, false);
        }
    }

    /// <summary>What a press on a country means is told by the page on which its row stands.</summary>
    [Button("uui country")]
    void CountryPressed()
    {
        int c = TakePressed(UUI_Country_OUTs);
        if (c < 0) return;
        if (ACT_P_M2_Main.Shown) ToggleMark(c);
        else if (MOD_P_Main.Shown) EditCountry(c, isOwn: true);
        else if (NGM_P_REG_Main.Shown) ChooseCountry(c);
        else if (NGM_P_CTR_Main.Shown) RemoveFromChosen(c);
        else if (NGM_P_PLA_Main.Shown) TogglePlayer(c);
    }

    void Search(RowSearch search, ScrollList list) => search.Show(list, UUI_Country_OUTs, Texts.T_Other_Found_S, Texts.T_Other_Other_S);

    /// <summary>What the player has made since the last visit joins the scenario; rows that another list has renamed show the scenario's names again.</summary>
    void TakeOwnCountries()
    {
        for (int c = 0; c < UUI_Country_OUTs.Length; c++)
        {
            if (ownCountries.IsUsed(c) && !Edited.IsIn(c)) Edited.Take(c, ownCountries);
            ShowRow(c);
        }
    }
}
