using Engine;

namespace Game;

/// <summary>
/// The field above a list of rows. While something is typed, the rows that begin with it stand first under their number, and then the rest.
/// It sends its name with " find" at each letter, and with " cancel" from the button beside it.
/// </summary>
public sealed class RowSearch(string name) : IHolder
{
    public TextField Field { get; } = new(name + " find") { SendsOnEnter = name + " find" };
    readonly Button cancel = new(name + " cancel", G_Ico_Search);
    readonly Label found = new(TextStyle.Caption) { Shown = false }, other = new(TextStyle.Caption) { Shown = false };

    public Row Bar(Label words) => new() { Field.Says(words), cancel.Size(25), found, other };

    /// <param name="rows">All that can be in the list, in the order in which they stand there without a search.</param>
    public void Show(ScrollList list, Button[] rows, string foundWord, string otherWord)
    {
        string typed = Fold(Field.Text);
        bool isOn = typed != "";
        cancel.Picture = isOn ? G_Ico_Close : G_Ico_Search;
        (found.Shown, other.Shown) = (isOn, isOn);
        var here = rows.Where(row => row.Parent == list.Content).ToArray();
        foreach (var row in here) row.MoveToLast();
        if (!isOn) return;

        var shown = here.Where(row => row.Shown).ToArray();
        var finds = shown.Where(row => Fold(row.Words?.Text ?? "").StartsWith(typed, StringComparison.Ordinal)).ToArray();
        foreach (var heading in new[] { other, found }) heading.Size(0, 24).MoveTo(list.Content);
        other.MoveToFirst();
        foreach (var row in finds) row.MoveToFirst();
        found.MoveToFirst();
        (found.Text, other.Text) = (foundWord + finds.Length, otherWord + (shown.Length - finds.Length));
        list.Scroll = 0;
    }

    public void Clear() => Field.Text = "";

    /// <summary>Small letters; the four Turkish i's are one.</summary>
    public static string Fold(string text) => text.Replace('İ', 'i').Replace('ı', 'i').ToLowerInvariant();
}
