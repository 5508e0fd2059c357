using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>
/// A row for each country, made once for a panel. It wanders between the lists there: who shows a list fetches the rows that belong to it,
/// and says what a press on one of them does.
/// </summary>
/// <param name="name">What the rows send.</param>
/// <param name="face">What a country looks like now.</param>
public sealed class CountryRows(string name, Func<int, (int Flag, string Name)> face) : IHolder
{
    string IHolder.Names => name;

    public Choice[] UUI_Country_OUTs { get; } =
        Many(World.Scene_NumberOf_Countries, _ => new Choice(name, "flag/-1", Look.Row) { Shown = false }.Says(new Label()));

    readonly Dictionary<Node, Action<int>> presses = [];

    /// <summary>Some of the countries, in the order of their numbers. None of them is chosen yet.</summary>
    /// <param name="press">Gets the country on whose row the player presses while it stands in this list.</param>
    public void Fetch(ScrollList list, Func<int, bool> belongs, Action<int> press, RowEnd end = RowEnd.Check)
    {
        presses[list.Content] = press;
        for (int c = 0; c < UUI_Country_OUTs.Length; c++)
        {
            var row = UUI_Country_OUTs[c];
            bool isHere = belongs(c);
            if (!isHere && row.Parent != list.Content) continue;
            row.MoveTo(list.Content);
            (row.Shown, row.End, row.Chosen) = (isHere, end, false);
            if (isHere) ShowFace(c);
        }
    }

    /// <summary>After countries look otherwise than before.</summary>
    public void ShowFaces()
    {
        for (int c = 0; c < UUI_Country_OUTs.Length; c++)
            if (UUI_Country_OUTs[c].Shown) ShowFace(c);
    }

    void ShowFace(int c)
    {
        var (flag, words) = face(c);
        UUI_Country_OUTs[c].Picture = SharedScr.FlagPicture(flag);
        UUI_Country_OUTs[c].Words!.Text = words;
    }

    [Button("")]
    void Pressed()
    {
        int c = TakePressed(UUI_Country_OUTs);
        if (c >= 0 && UUI_Country_OUTs[c].Parent is { } list) presses[list](c);
    }
}
