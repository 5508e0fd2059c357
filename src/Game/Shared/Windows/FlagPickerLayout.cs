/*
 * Builds the flag window: on the left the chosen flag with its description, its number and the two
 * deciding buttons, on the right the page buttons, the search field and a scrolling grid of flags.
 * Flags and page buttons stand in arrays whose index is the number that the picker works with, so
 * a press becomes a flag or a page by its place alone. The flags are made once; pages and searches
 * just show and hide them.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class FlagPicker
{
    public override Node Main => ACT_P_M4_Main;
    readonly Layer ACT_P_M4_Main = new() { Shown = false };
    readonly Label ACT_P_M4_SubTitle = new(TextStyle.Caption), ACT_P_M4_Country_Flag_Description = new(TextStyle.Name),
        ACT_P_M4_Country_Flag_ID_txt = new(TextStyle.Value, Align.Right) { Color = Color.Hex(0xF2CF8A) };
    readonly Image ACT_P_M4_Country_Flag = new("flag/-1");
    /// <summary>
    /// Button i opens entry i of flagPages, so the data must hold a page for each of the six.
    /// </summary>
    readonly Choice[] ACT_P_M4_TitleButtons_OUTs = Many(6, _ => new Choice("act m4 button title", look: Look.Plain));
    /// <summary>
    /// FlagSearchEnd takes the focus from this field, and the next Enter then reaches the accept
    /// button through its Key.
    /// </summary>
    readonly TextField ACT_P_M4_Filter_Search_IF = new("act m4 button search find") { SendsOnEnter = "act m4 button search end" };
    readonly Button ACT_P_M4_Filter_Button_ICO = new("act m4 button search cancel", G_Ico_Search);
    readonly ScrollList ACT_P_M4_Flags_Content = new() { KeepsRoom = true };
    readonly Choice[] ACT_P_M4_Flags_OUTs = Many(World.NumberOfFlags, flag => new Choice("act m4 button flag", SharedScr.FlagPicture(flag)));

    /// <summary>
    /// The right part begins at 12 + 184 + 12 = 208 and is 768 - 208 - 12 = 548 wide.
    /// </summary>
    public override void Layout() => ACT_P_M4_Main.Holds(
        new Window("ph:flag-fill")
        {
            new Column(gap: 6)
            {
                ACT_P_M4_SubTitle.Size(0, 12),
                ACT_P_M4_Country_Flag.Size(0, 123),
                new Row { ACT_P_M4_Country_Flag_Description.Wrapped(), ACT_P_M4_Country_Flag_ID_txt.Wrapped().Size(36) },
            }.Size(184).Inside(left: 12, top: 30),
            new Button("act m4 button a", "ph:check-bold", Look.Main) { Key = Key.Enter }.Says(Texts.ACT_P_M4_Buttons_Left_BTs.Accept).Size(184, 29).Inside(left: 12, bottom: 44),
            new Button("act m4 button b", "ph:x-bold") { Key = Key.Escape }.Says(Texts.ACT_P_M4_Buttons_Left_BTs.Cancel).Size(184, 29).Inside(left: 12, bottom: 12),
            new Row { ACT_P_M4_TitleButtons_OUTs.Say(Texts.ACT_P_M4_Buttons_Titles_BTs) }.Size(0, 25).Inside(left: 208, right: 12, top: 30),
            new Row { ACT_P_M4_Filter_Search_IF.Says(Texts.ACT_P_M4_Filter_Search_IF), ACT_P_M4_Filter_Button_ICO.Size(25) }.Size(0, 25).Inside(left: 208, right: 12, top: 59),
            new Node
            {
                ACT_P_M4_Flags_Content.Holds(new Grid(14) { ACT_P_M4_Flags_OUTs }).Inside(5, 1, 4, 1),
            }.On(Surface.Well).Inside(left: 208, right: 12, top: 88, bottom: 12),
        }.Says(Texts.ACT_P_M4_Title_T).Size(768, 386).At(0, 0));
}
