/*
 * Builds the window for picking a colour: a preview with a text field on it, one slider for the
 * colour and one for its darkness, sixteen saved colours, and a row of buttons at the bottom. The
 * controls are made with the panel, and Layout then hangs them into one tree under the main layer.
 * Each control reports by the command words given to it here, so the methods that answer must
 * carry the same words.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class ColorPicker
{
    public override Node Main => ACT_P_M8_Main;
    readonly Layer ACT_P_M8_Main = new() { Shown = false };
    readonly Image ACT_P_M8_Color_Final = new("maps/relief") { Framed = true };
    readonly TextField ACT_P_M8_Color_IF = new() { SendsOnEnter = "act m8 button if", Style = TextStyle.Main, Longest = 30, IsReplaced = true };
    /// <summary>
    /// The end is the last index of the palette: with 10 colours it is 9.
    /// </summary>
    readonly Slider ACT_P_M8_Slider_Color_SLD = new("act m8 button slider color", palette.Length - 1) { Colors = palette },
        ACT_P_M8_Slider_Darkness_SLD = new("act m8 button slider darkness", shades);
    readonly Choice[] ACT_P_M8_SavedColors_OUTs = Many(16, _ => new Choice("act m8 button saved color") { IconColor = Color.White });
    /// <summary>
    /// Both rows take the same place at the bottom and both claim Enter and Escape, so they must
    /// not be shown together; the one for editing starts hidden.
    /// </summary>
    readonly Row ACT_P_M8_Menu_Buttons = new(), ACT_P_M8_Menu_EditColor = new() { Shown = false };
    readonly Image ACT_P_M8_SavedColor_Preview = new();
    readonly Label ACT_P_M8_SavedColor_Preview_TXT = new(TextStyle.Value);

    /// <summary>
    /// The grid of wells and the grid of saved colours have the same columns, edges and height, so
    /// each colour lies over its own well; change one and the other must follow. They end at 181 +
    /// 27 = 208, and the buttons begin at 270 - 12 - 29 = 229.
    /// </summary>
    public override void Layout() => ACT_P_M8_Main.Holds(
        new Window("ph:palette-fill")
        {
            ACT_P_M8_Color_Final.Size(0, 73).Inside(left: 12, right: 12, top: 30),
            ACT_P_M8_Color_IF.Holds(Pencil()).Size(124).Inside(right: 22, top: 54),
            ACT_P_M8_Slider_Color_SLD.Inside(left: 12, right: 12, top: 117),
            ACT_P_M8_Slider_Darkness_SLD.Inside(left: 12, right: 12, top: 147),
            new Grid(16) { Many(16, _ => new Node().On(Surface.Well).Size(0, 27)) }.Inside(left: 12, right: 12, top: 181),
            new Grid(16) { ACT_P_M8_SavedColors_OUTs.Select(place => place.Size(0, 27)) }.Inside(left: 12, right: 12, top: 181),
            ACT_P_M8_Menu_Buttons.Holds(
                new Button("act m8 button accept", "ph:check-bold", Look.Main) { Key = Key.Enter }.Says(Texts.ACT_P_M8_Buttons_Major_BTs.Accept).Size(286, 29),
                new Button("act m8 button cancel", "ph:x-bold") { Key = Key.Escape }.Says(Texts.ACT_P_M8_Buttons_Major_BTs.Cancel)).Inside(left: 12, right: 12, bottom: 12),
            ACT_P_M8_Menu_EditColor.Holds(
                new Row(gap: 8, padding: 5) { ACT_P_M8_SavedColor_Preview.Size(30, 19), ACT_P_M8_SavedColor_Preview_TXT }.On(Surface.Well).Size(100, 29),
                new Button("act m8 button color apply", "ph:check-bold", Look.Main) { Key = Key.Enter }.Says(Texts[ColorWord.Apply]).Size(0, 29),
                new Button("act m8 button color overwrite", "ph:floppy-disk-fill").Says(Texts[ColorWord.Overwrite]),
                new Button("act m8 button color remove", "ph:trash-fill").Says(Texts[ColorWord.Delete]),
                new Button("act m8 button color cancel", "ph:x-bold") { Key = Key.Escape }.Says(Texts[ColorWord.Cancel])).Inside(left: 12, right: 12, bottom: 12),
        }.Says(Texts.ACT_P_M8_Title_T).Size(500, 270).At(0, 0));
}
