using Engine;

namespace Game;

/// <summary>
/// The field above a list of rows. While something is typed, the rows that begin with it stand first under their number, and then the rest.
/// It sends its name with " find" at each letter, and with " cancel" from the button beside it.
/// </summary>
/// <param name="onEnter">What Enter sends, if that does more than search once more.</param>
public sealed class RowSearch(SharedScr scene, string name, string? onEnter = null) : IHolder
{
    string IHolder.Names => name;

    public TextField Field { get; } = new(name + " find") { SendsOnEnter = onEnter ?? name + " find" };
    readonly Button cancel = new(name + " cancel", G_Ico_Search);
    readonly Label found = new(TextStyle.Caption) { Shown = false }, other = new(TextStyle.Caption) { Shown = false };

    ScrollList list = new();
    Button[] rows = [];

    /// <param name="words">In the empty field.</param>
    /// <param name="over">Where it searches.</param>
    /// <param name="all">What can be in that list, in the order in which it stands there without a search.</param>
    public Row Bar(Label words, ScrollList over, Button[] all)
    {
        (list, rows) = (over, all);
        return new() { Field.Says(words), cancel.Size(25), found, other };
    }

    /// <summary>The same rows in another order; what is searched stays.</summary>
    public void Order(Button[] all)
    {
        rows = all;
        Show();
    }

    /// <summary>All rows again. Also after the list has got others.</summary>
    public void Clear()
    {
        Field.Text = "";
        Show();
    }

    [Button(" cancel")]
    void Cancel() => Clear();

    [Button(" find")]
    void Find(ButtonRun run)
    {
        run.HasSounded = true;
        Show();
    }

    void Show()
    {
        string typed = Fold(Field.Text);
        bool isOn = typed != "";
        cancel.Hint(isOn ? "" : Field.Words!.Text).Picture = isOn ? G_Ico_Close : G_Ico_Search;
        (found.Shown, other.Shown) = (isOn, isOn);
        var here = rows.Where(row => row.Parent == list.Content).ToArray();
        foreach (var row in here) row.MoveToLast();
        if (!isOn) return;

        var shown = here.Where(row => row.Shown).ToArray();
        var finds = Array.FindAll(shown, row => PlaceIn(row) == 0);
        // Many a country puts its course before its name.
        if (finds.Length == 0) finds = Array.FindAll(shown, row => PlaceIn(row) > 0);
        foreach (var heading in new[] { other, found }) heading.Size(0, 24).MoveTo(list.Content);
        other.MoveToFirst();
        foreach (var row in finds) row.MoveToFirst();
        found.MoveToFirst();
        (found.Text, other.Text) = (scene.Texts.Other_Found_S + finds.Length, scene.Texts.Other_Other_S + (shown.Length - finds.Length));
        list.Scroll = 0;

        // Of the first word that begins so, or -1.
        int PlaceIn(Button row)
        {
            string name = Fold(row.Words?.Text ?? "");
            int place = name.IndexOf(typed, StringComparison.Ordinal);
            while (place > 0 && char.IsLetterOrDigit(name[place - 1])) place = name.IndexOf(typed, place + 1, StringComparison.Ordinal);
            return place;
        }
    }

    /// <summary>Small letters; the four Turkish i's are one.</summary>
    public static string Fold(string text) => text.Replace('İ', 'i').Replace('ı', 'i').ToLowerInvariant();
}
