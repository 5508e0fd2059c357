/*
 * Lays out the first screen in a single layer: links, version strip, title and the column of
 * entries. Button names made here must match those on the handlers of this class, and Enter starts
 * a new game while Escape asks about quitting.
 */
using Engine;

namespace Game;

partial class MainMenu
{
    public override Node Main => MUI_P_MainPanel_MenuButtons;
    readonly Layer MUI_P_MainPanel_MenuButtons = new();
    /// <summary>
    /// Links and strip are panels of their own, made with the same menu before Layout asks them for
    /// their nodes.
    /// </summary>
    readonly Links links = new(menu);
    readonly VersionStrip version = new(menu);

    public override void Layout() => MUI_P_MainPanel_MenuButtons.Holds(
        links.Row().Size(190, 25).At(-261, -192.5f, Edge.Left | Edge.Bottom),
        version.Strip().Size(146, 26).At(305, -184, Edge.Right | Edge.Bottom),
        new Image("gi:compass") { Color = Color.Hex(0xF2CF8A) }.Size(34, 34).At(-341, 169, Edge.Left),
        Texts.T_MMN_P_Name_T.Size(200, 24).At(-216, 178, Edge.Left),
        Texts.T_MMN_P_NameBelow_T.Size(200, 20).At(-215.5f, 157, Edge.Left),
        new Node().On(Surface.Underline).Size(232, 1).At(-268, 139, Edge.Left),
        new Button("mmn button new game", "ph:play-fill", Look.Main) { Key = Key.Enter, Left = true }.Says(Texts[MenuWord.NewGame]).Size(190).At(-261, 102, Edge.Left),
        new Column(gap: 3)
        {
            Entry("load game", "ph:folder-open-fill", MenuWord.LoadGame),
            Entry("tutorial", "ph:graduation-cap-fill", MenuWord.Tutorial),
            Entry("modifications", G_Ico_Country, MenuWord.OwnCountries),
            Entry("manual", "ph:book-open-text-fill", MenuWord.Manual),
            Entry("settings", "ph:gear-six-fill", MenuWord.Settings),
            Entry("faq", "ph:question-fill", MenuWord.Answers),
            new Node().Size(0, 5),
            new Button("mmn button quit", "ph:sign-out-bold") { Key = Key.Escape, Left = true, IconColor = Color.Hex(0xA3ABB5) }.Says(Texts[MenuWord.Quit]).Size(0, 29),
        }.Size(190, 232).At(-261, -38, Edge.Left),
        Texts.T_MMN_P_Version_Note_T.Size(100).At(328, -209, Edge.Right | Edge.Bottom));

    /// <summary>
    /// Six entries of 29, the spacer of 5 and Quit with 29 make 208, and seven gaps of 3 bring that
    /// to 229 of the column's 232. One more entry needs another 32, so the column would have to
    /// grow.
    /// </summary>
    Button Entry(string what, string icon, MenuWord words) =>
        new Button("mmn button " + what, icon) { Left = true }.Says(Texts[words]).Size(0, 29);
}
