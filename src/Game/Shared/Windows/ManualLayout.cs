/*
 * Builds the manual window: a column of page buttons on the left, the chosen page on the right and
 * a closing button below it. The list of icons decides how many pages there are, and its order is
 * that of the buttons, titles and texts. Layout places the nodes, and turning a page changes just
 * their contents.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class Manual
{
    public override Node Main => MNU_P_Main;
    /// <summary>
    /// A new icon needs a title and a text at the same index, since ShowManual reads all three by
    /// page number.
    /// </summary>
    static readonly string[] manualIcons =
    [
        "gi:flag-objective", "gi:two-coins", "ph:map-trifold-fill", "gi:flying-flag", "gi:brodie-helmet", "gi:guarded-tower",
        "gi:microscope", "gi:conversation", "gi:missile-launcher", "gi:jet-fighter", "gi:tattered-banner", "ph:flag-fill",
    ];

    internal readonly Layer MNU_P_Main = new() { Shown = false };
    /// <summary>
    /// Twelve buttons of 26.9 with eleven gaps of 2 make 344.8, which just fits the column's 345.
    /// </summary>
    readonly Choice[] MNU_P_Buttons_OUTs = Many(manualIcons.Length, i => new Choice("mnu button", manualIcons[i], Look.Plain) { Left = true }.Size(0, 26.9f));
    readonly Image MNU_P_Selected_Ico = new() { Round = true };
    readonly Label MNU_P_Selected_Title = new(TextStyle.Title), MNU_P_Selected_Description = new(TextStyle.Large) { Wraps = true };
    readonly ScrollList manualPage = new(gap: 14);

    public override void Layout() => MNU_P_Main.Holds(new Window("ph:book-open-text-fill")
    {
        new Column(gap: 2) { MNU_P_Buttons_OUTs.Say(Texts.MNU_P_Buttons_BTs) }.Size(176, 345).Inside(left: 12, top: 30),
        new Node
        {
            MNU_P_Selected_Ico.Size(38, 38).Inside(left: 14, top: 12),
            MNU_P_Selected_Title.Size(0, 20).Inside(left: 63, right: 14, top: 21),
            manualPage.Holds(MNU_P_Selected_Description, new Label(TextStyle.Note) { Text = Credits.Shown, Wraps = true, Color = Color.Hex(0xA3ABB5) })
                .Inside(left: 16, right: 10, top: 66, bottom: 8),
        }.On(Surface.Well).Inside(left: 200, right: 12, top: 30, bottom: 47),
        new Button("mnu open/close", "ph:check-bold", Look.Main) { Key = Key.Enter }.Says(Texts.MNU_P_Buttons_Accept_BT).Size(0, 29).Inside(left: 200, right: 12, bottom: 12),
    }.Says(Texts.MNU_P_Title_T).Size(700, 386).At(0, 0));
}
