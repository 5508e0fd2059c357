/*
 * Builds the frame of the new game in the main menu: five tabs, a close button and five page nodes
 * in one hidden layer. NewGameLayout hangs the nodes in and then has each page and the card laid
 * out. OpenPage later shows one page and hides the others.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class MainMenuScr
{
    static readonly string[] pageIcons = ["ph:map-trifold-fill", "gi:treasure-map", "gi:laurels", "gi:scales", "gi:crown"];

    readonly Layer MUI_P_MainPanel_MenuNewGame = new() { Shown = false };
    readonly Choice[] NGM_P_TTL_OUTs = Many(5, i => new Choice("ngm ttl button", pageIcons[i], Look.Tab));
    /// <summary>
    /// All start hidden, as OpenPage is what shows one.
    /// </summary>
    readonly Node NGM_P_MAP_Main = new() { Shown = false }, NGM_P_REG_Main = new() { Shown = false }, NGM_P_CTR_Main = new() { Shown = false },
        NGM_P_BAL_Main = new() { Shown = false }, NGM_P_PLA_Main = new() { Shown = false };

    /// <summary>
    /// The position is the page number: it must match the tabs, their icons and the numbers that
    /// OpenPage compares.
    /// </summary>
    Node[] NGM_P_ALL_Main_Panels_GOBs => [NGM_P_MAP_Main, NGM_P_REG_Main, NGM_P_CTR_Main, NGM_P_BAL_Main, NGM_P_PLA_Main];

    void NewGameLayout()
    {
        // Tabs and close button span the page's 768: from -86 - 298 = -384 to 369.5 + 14.5 = 384.
        MUI_P_MainPanel_MenuNewGame.Holds(
            new Row(gap: 4) { NGM_P_TTL_OUTs.Say(Texts._NGM_P_Titles_ALL_Ts) }.Size(596, 28).At(-86, 196),
            new Button("ngm ttl close", "ph:x-bold").Size(29, 28).At(369.5f, 196));
        foreach (var page in NGM_P_ALL_Main_Panels_GOBs) MUI_P_MainPanel_MenuNewGame.Add(page.Size(768, 386).At(0, -20));
        CardLayout();
        MapPageLayout();
        RegionsPageLayout();
        CountriesPageLayout();
        BalancePageLayout();
        PlayerPageLayout();
    }

    /// <summary>A name that can be changed where it stands.</summary>
    static TextField NameField(string sends = "") => new TextField(sends) { SendsOnEnter = sends, Style = TextStyle.Name, Longest = 40 }
        .Holds(new Image(G_Ico_Edit) { Color = Color.Hex(0x9AA3AD) }.Size(9, 9).Inside(right: 9));

    /// <summary>Where the map of the scenario is shown.</summary>
    static Node Frame() => new Node().On(Surface.Well);
}
