/*
 * Builds two hidden windows of the country editor: one with the name, flag, colour and change
 * buttons of a country, and one with five cards to choose from. CountryEditorLayout fills both
 * layers with the nodes kept in fields, and the helpers Change and Decide make the buttons that
 * need no field. Presses are tied to their handlers by the buttons' names, so a changed name here
 * must be changed there as well.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class MainMenuScr
{
    static readonly Color[] ideologyGrounds = [Color.Hex(0x40454E), Color.Hex(0x2F4459), Color.Hex(0x4D4736), Color.Hex(0x4A353A), Color.Hex(0x373436)];

    readonly Layer ACT_P_M1_Main = new() { Shown = false }, ACT_P_M5_Main = new() { Shown = false };
    readonly Label ACT_P_M1_Title = new(), ACT_P_M5_Title_Txt = new();
    readonly TextField ACT_P_M1_Country_Name_IF = NameField();
    readonly Image ACT_P_M1_Country_Flag_ICO = new("flag/-1"), ACT_P_M1_Country_Color_IMG = new("maps/relief") { Framed = true };
    readonly Button ACP_P_M1_Button_Vassals_IMG = new("act m1 button change vassals", "gi:crossed-chains") { Left = true };
    readonly Window waysWindow = new(gap: 12);
    /// <summary>
    /// Card, picture and label with the same index belong together. The five cards share one button
    /// name, so a press tells the card only by its place in this array.
    /// </summary>
    readonly Choice[] ACT_P_M5_Buttons_OUTs = Many(5, _ => new Choice("act m5 button governance or ideology"));
    readonly Image[] ACT_P_M5_Buttons_ICOs = Many(5, _ => new Image());
    readonly Label[] ACT_P_M5_Buttons_TXTs = Many(5, _ => new Label(TextStyle.Value, Align.Center));

    void CountryEditorLayout()
    {
        ACT_P_M1_Main.Holds(new Window(G_Ico_Country, gap: 12)
        {
            new Row(gap: 12)
            {
                new Column(gap: 6)
                {
                    ACT_P_M1_Country_Name_IF.Says(Texts.ACT_P_M1_Country_Name_IF),
                    new Node { ACT_P_M1_Country_Color_IMG.Inside(0, 0, 0, 0), ACT_P_M1_Country_Flag_ICO.Size(173, 115).Inside() }.Size(0, 154),
                },
                new Column
                {
                    Change("flag", "ph:flag-fill", 0),
                    Change("color", G_Ico_Color, 1),
                    Change("ideology", "gi:vote", 2),
                    Change("governance", "gi:greek-temple", 3),
                    ACP_P_M1_Button_Vassals_IMG.Says(Texts.T_ACT_P_M1_Buttons_Minor_BTs[4]).Size(0, 34.6f),
                },
            }.Size(0, 185),
            Decide("act m1 button accept", "act m1 button cancel", Texts.T_ACT_P_M1_Buttons_Major_BTs),
        }.Says(ACT_P_M1_Title).Size(500, 270).At(0, 0));

        // The cards are 185 high, like the upper row of the other window, so both windows fit the
        // same 500 by 270 at the same place.
        for (int i = 0; i < ACT_P_M5_Buttons_OUTs.Length; i++)
            ACT_P_M5_Buttons_OUTs[i].Size(0, 185).Holds(ACT_P_M5_Buttons_ICOs[i].Size(52, 52).Inside(top: 54), ACT_P_M5_Buttons_TXTs[i].Inside(left: 2, right: 2, bottom: 20));
        ACT_P_M5_Main.Holds(waysWindow.Says(ACT_P_M5_Title_Txt).Size(500, 270).At(0, 0).Holds(
            new Row { ACT_P_M5_Buttons_OUTs },
            Decide("act m5 button accept", "act m5 button cancel", Texts.T_ACT_P_M5_Buttons_Major_BTs)));
    }

    /// <summary>
    /// The index picks the label: 0 to 3 here, while the vassals button takes 4 itself. Five
    /// buttons of 34.6 take 173 of the row's 185, which leaves 12 for the four gaps between them.
    /// </summary>
    Button Change(string what, string icon, int words) =>
        new Button("act m1 button change " + what, icon) { Left = true }.Says(Texts.T_ACT_P_M1_Buttons_Minor_BTs[words]).Size(0, 34.6f);

    /// <summary>
    /// Enter accepts and Escape cancels in both windows. The array must hold the accepting label
    /// first and the cancelling one second.
    /// </summary>
    static Row Decide(string accept, string cancel, Label[] words) => new()
    {
        new Button(accept, "ph:check-bold", Look.Main) { Key = Key.Enter }.Says(words[0]).Size(286, 29),
        new Button(cancel, "ph:x-bold") { Key = Key.Escape }.Says(words[1]),
    };
}
