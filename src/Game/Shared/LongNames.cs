using Engine;

namespace Game;

/// <summary>The name of a country where it has a fixed place: on as many lines as that holds, in the largest letters that fit.</summary>
public static class LongNames
{
    static readonly TextStyle[] styles = [TextStyle.Title, TextStyle.Name, TextStyle.Value, TextStyle.Small];

    public static void Name(this Label label, string name, Letters letters)
    {
        (label.Text, label.InTheMiddle) = (name, true);
        label.Style = Array.Find(styles, style => style == styles[^1] || letters.Height(name, style, label.Width) <= label.Height && HasRoomForWords(style));
        // A word that is too long for any line is cut.
        label.Wraps = HasRoomForWords(label.Style);

        bool HasRoomForWords(TextStyle style) => Array.TrueForAll(name.Split(' '), word => letters.Width(word, style) <= label.Width);
    }
}
