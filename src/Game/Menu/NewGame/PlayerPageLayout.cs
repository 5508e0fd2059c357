/*
 * Builds the player page: computer countries with a search on the left, the map with a note and
 * both start buttons in the middle, the player's countries on the right. The two lists share one
 * set of rows, which ListPlayers deals out between them.
 */
using Engine;

namespace Game;

partial class PlayerPage
{
    public override Node Page => NGM_P_PLA_Main;
    readonly Node NGM_P_PLA_Main = new();
    readonly Node mapFrame = Frame();
    readonly RowSearch search = new(menu, "ngm pla lp search");
    readonly ScrollList NGM_P_PLA_LP_Content = new(), NGM_P_PLA_RP_Content = new() { ShowsPlaces = true };
    /// <summary>
    /// Both buttons are switched on and off by ListPlayers, so Enter belongs to a button that is
    /// off while no living country has a player.
    /// </summary>
    readonly Button NGM_P_PLA_CP_Button_Player_IMG = new("ngm pla cp start", G_Ico_Play, Look.Main) { Key = Key.Enter },
        NGM_P_PLA_CP_Button_Spectator_IMG = new("ngm pla cp spectator", G_Ico_Spectator);

    public override void Layout() => NGM_P_PLA_Main.Holds(new Row(gap: 6)
    {
        new Window(gap: 4)
        {
            // The search works on the shared rows and the left list only; the player's list has
            // none.
            search.Bar(Texts.NGM_P_PLA_LP_Filter_Search_IF, NGM_P_PLA_LP_Content, NewGame.Rows.UUI_Country_OUTs),
            NGM_P_PLA_LP_Content.Size(0, 313).Holds(NewGame.Rows.UUI_Country_OUTs),
        }.Says(Texts[PlayerWord.Computer]).Size(174),
        new Window(gap: 6)
        {
            new Row(gap: 8, padding: 8)
            {
                new Image("ph:hand-pointing-fill") { Color = Color.Hex(0xD8AC58) }.Size(12, 12),
                Texts._NGM_P_PLA_Note_T.Wrapped(inTheMiddle: true),
            }.On(Surface.Note, Color.Hex(0xD8AC58)).Size(0, 40),
            mapFrame.Size(0, 259),
            new Row
            {
                NGM_P_PLA_CP_Button_Player_IMG.Says(Texts[StartWord.Play]).Size(221, 51),
                NGM_P_PLA_CP_Button_Spectator_IMG.Says(Texts[StartWord.Watch]),
            },
        }.Size(392),
        new Window { NGM_P_PLA_RP_Content.Size(0, 342) }.Says(Texts[PlayerWord.Player]),
    }.Inside(0, 0, 0, 0));
}
