/*
 * Builds the country panel's tree of nodes and gives its buttons their words. A fixed bar holds
 * the tabs, the back button and the close button, while body holds the two country cards, the
 * window of government sections and the pages. The icon arrays set how many tabs and sections
 * there are, and one index ties an icon to its button, its label and its text. Layout names the
 * buttons, hangs up the frame, then adds the pages and marks the sections that have none.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class CountryPanel
{
    internal static readonly string[] TabIcons = ["gi:greek-temple", "ph:newspaper-fill", "gi:laurels", "gi:conversation", "gi:earth-africa-europe"];

    /// <summary>
    /// The place in this array is the number of the section: GovernmentPage.Section is compared
    /// with it, and CRN_P_GVM_Titles_Ss is read at the same index. A new icon in the middle would
    /// shift the names and pages after it.
    /// </summary>
    static readonly string[] sectionIcons =
        ["gi:capitol", "gi:cash", "gi:microscope", "gi:scroll-quill", "gi:treasure-map", "gi:shaking-hands", "gi:crossed-chains", "gi:flag-objective", "gi:on-target"];

    readonly Layer CRN_P_Main = new() { Shown = false };

    /// <summary>All that slides.</summary>
    readonly Node body = new();
    readonly Choice[] CRN_P_MTB_Buttons_IMGs = Many(TabIcons.Length, i => new Choice("mtb", TabIcons[i], Look.Tab));
    readonly Button back = new("ttl back", "ph:arrow-left-bold") { IconColor = Color.Hex(0xF2CF8A) };
    readonly Window governmentWindow = new();
    readonly Choice[] GVM_TitleButtons_OUTs = Many(sectionIcons.Length, i => new Choice("gvm title button", sectionIcons[i], Look.Stack));
    readonly Label[] tabNames = Many(TabIcons.Length, _ => new Label()), sectionNames = Many(sectionIcons.Length, _ => new Label());

    /// <summary>The own country, and the one that it is compared with.</summary>
    public CountryCard OwnCard { get; } = new(game, "a");
    public CountryCard OtherCard { get; } = new(game, "b");

    public override Node Main => CRN_P_Main;

    const float left = 22.8f, top = 72;

    /// <summary>What is seen of it.</summary>
    static readonly Box bodyPlace = new(0, (450 - CountryPage.Height) / 2 - top, CountryPage.Width + 8, CountryPage.Height + 8);

    public override void Layout()
    {
        NameTabs();
        // The ground starts at 36 and is 72 - 36 + CountryPage.Height high, so it ends where the
        // cards end, at 72 + CountryPage.Height.
        CRN_P_Main.Holds(
            new Node().Size(800, 450).At(0, 0).Holds(
                new Node().On(Surface.Page).Size(0, top - 36 + CountryPage.Height).Inside(left: left, right: left, top: 36),
                new Row(gap: 4) { CRN_P_MTB_Buttons_IMGs.Say(tabNames).Select(tab => tab.Size(116, 28)) }.Size(596, 28).Inside(left: left, top: 36),
                back.Size(29, 28).Inside(right: left + 32, top: 36),
                new Button("mui bg", "ph:x-bold").Size(29, 28).Inside(right: left, top: 36)),
            body.Size(800, 450).At(0, 0).Holds(
                OwnCard.Main.Size(CountryPage.Card, CountryPage.Height).Inside(left: left, top: top),
                OtherCard.Main.Size(CountryPage.Card, CountryPage.Height).Inside(right: left, top: top),
                governmentWindow.Says(Texts.CRN_P_GVM_SubTitle_T).Size(CountryPage.Width - CountryPage.Card - CountryPage.Gap, CountryPage.Height).Inside(right: left, top: top).Holds(
                    new Row(gap: 2, byWords: true) { GVM_TitleButtons_OUTs.Say(sectionNames) }.Size(0, 36).Inside(left: 12, right: 12, top: 28))));
        // Government pages go into the window at 70, under the section buttons, which end at 28 +
        // 36 = 64. The others take the full page size in body.
        foreach (var page in Pages)
            if (page is GovernmentPage) governmentWindow.Add(page.Main.Inside(left: 12, right: 12, top: 70, bottom: 6));
            else body.Add(page.Main.Size(CountryPage.Width, CountryPage.Height).Inside(left: left, top: top));
        // What has no page tells that it is still to come.
        for (int i = 0; i < GVM_TitleButtons_OUTs.Length; i++) GVM_TitleButtons_OUTs[i].Off = !Pages.OfType<GovernmentPage>().Any(page => page.Section == i);
    }

    void NameTabs()
    {
        for (int i = 0; i < tabNames.Length; i++) tabNames[i].Text = Texts.CRN_P_Titles_Ss[i];
        for (int i = 0; i < sectionNames.Length; i++) sectionNames[i].Text = Texts.CRN_P_GVM_Titles_Ss[i];
    }
}
