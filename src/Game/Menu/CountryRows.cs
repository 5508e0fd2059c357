using Engine;
using static Engine.Placing;

namespace Game;

// One row for each country. It wanders between the lists of the pages: who shows a list fetches the rows that belong there.
partial class MainMenuScr
{
    readonly Choice[] UUI_Country_OUTs = Many(GamePlayScr.Scene_NumberOf_Countries, _ => new Choice("uui country", "flag/-1", Look.Row).Says(new Label()));

    /// <summary>The one whose card stands under the map, and for whom a press on the map is done.</summary>
    int Scene_Country_ID_Currenting { get; set; }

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
        if (NGM_P_PLA_Main.ShownInTree) TogglePlayer(c);
    }
}
