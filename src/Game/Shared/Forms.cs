using System.Globalization;
using Engine;

namespace Game;

/// <summary>What many windows are made of.</summary>
public static class Forms
{
    /// <summary>A name that can be changed where it stands.</summary>
    public static TextField NameField(string sends = "") => new TextField(sends) { SendsOnEnter = sends, Style = TextStyle.Name, Longest = 40 }
        .Holds(Pencil());

    /// <summary>At the end of a field: what stands there can be written anew.</summary>
    public static Image Pencil() => new Image(G_Ico_Edit) { Color = Color.Hex(0x9AA3AD) }.Size(9, 9).Inside(right: 9);

    /// <summary>What has been typed into a field of digits, at most what there is. Digits that are too many for a number are more than that, too.</summary>
    public static int AmountIn(TextField field, int most) =>
        field.Text == "" ? 0 : int.TryParse(field.Text, NumberStyles.None, null, out int amount) ? Math.Min(amount, most) : most;

    /// <summary>All that a window holds which asks for one line.</summary>
    public static Node[] OneLine(Label note, TextField field, Row foot) =>
        [note.Size(0, 16).Inside(left: 12, right: 12, top: 31), field.Size(0, 40).Inside(left: 12, right: 12, bottom: 64), foot.Size(0, 29).Inside(left: 12, right: 12, bottom: 12)];

    /// <summary>The foot of a window in which something is decided: Enter accepts, Escape changes nothing.</summary>
    public static Row Decide(string accept, string cancel, Label[] words, float width = 286) => Decide(new Button(accept, "ph:check-bold", Look.Main), cancel, words, width);

    /// <param name="accept">A field of a window that can't always be accepted.</param>
    public static Row Decide(Button accept, string cancel, Label[] words, float width = 286)
    {
        accept.Key = Key.Enter;
        return new()
        {
            accept.Says(words.Accept).Size(width, 29),
            new Button(cancel, "ph:x-bold") { Key = Key.Escape }.Says(words.Cancel),
        };
    }
}
