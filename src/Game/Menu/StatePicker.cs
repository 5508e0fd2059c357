/*
 * Lets the player pick one of five ideologies or governances in a single window that serves both.
 * PickIdeology and PickGovernance pass their own icon, title, pictures, words and colours to Pick,
 * which refills the same five buttons, marks the current choice and opens the panel. Pressing a
 * picture only moves the mark. Accepting hands the marked index to the callback stored by the last
 * Pick, and cancelling closes without calling it.
 */
using Engine;
using static Engine.Placing;

namespace Game;

// The governance or the ideology of a country: five pictures each.
sealed class StatePicker(MainMenuScr menu) : MenuPanel(menu)
{
    static readonly Color[] ideologyGrounds = [Color.Hex(0x40454E), Color.Hex(0x2F4459), Color.Hex(0x4D4736), Color.Hex(0x4A353A), Color.Hex(0x373436)],
        governanceGrounds = [.. Enumerable.Repeat(Color.Hex(0x262E38), 5)];

    public override Node Main => ACT_P_M5_Main;
    readonly Layer ACT_P_M5_Main = new() { Shown = false };
    readonly Label ACT_P_M5_Title_Txt = new();
    readonly Window window = new(gap: 12);
    readonly Choice[] ACT_P_M5_Buttons_OUTs = Many(5, _ => new Choice("act m5 button governance or ideology"));
    readonly Image[] ACT_P_M5_Buttons_ICOs = Many(5, _ => new Image());
    readonly Label[] ACT_P_M5_Buttons_TXTs = Many(5, _ => new Label(TextStyle.Value, Align.Center));
    /// <summary>
    /// Replaced by each Pick. The empty default lets it be called before any Pick without a null
    /// check.
    /// </summary>
    Action<int> takeState = _ => { };

    public override void Layout()
    {
        for (int i = 0; i < ACT_P_M5_Buttons_OUTs.Length; i++)
            ACT_P_M5_Buttons_OUTs[i].Size(0, 185).Holds(ACT_P_M5_Buttons_ICOs[i].Size(52, 52).Inside(top: 54), ACT_P_M5_Buttons_TXTs[i].Inside(left: 2, right: 2, bottom: 20));
        ACT_P_M5_Main.Holds(window.Says(ACT_P_M5_Title_Txt).Size(500, 270).At(0, 0).Holds(
            new Row { ACT_P_M5_Buttons_OUTs },
            Decide("act m5 button accept", "act m5 button cancel", Texts.T_ACT_P_M5_Buttons_Major_BTs)));
    }

    public void PickIdeology(int ideology, Action<int> take) =>
        Pick("gi:vote", Texts.T_Other_ChangeIdeology_S, G_Ideologies, Texts.Ideologies_All_ism_Ss, ideologyGrounds, ideology, take);

    public void PickGovernance(int governance, Action<int> take) =>
        Pick("gi:greek-temple", Texts.T_Other_ChangeGovernance_S, G_Governances, Texts.Governances_All_Ss, governanceGrounds, governance, take);

    void Pick(string icon, string title, string[] pictures, string[] words, Color[] grounds, int chosen, Action<int> take)
    {
        (window.Icon, ACT_P_M5_Title_Txt.Text, takeState) = (icon, title, take);
        // The buttons set the count, so pictures, words and grounds each need at least five
        // entries in the same order; the shared index is also the number given back.
        for (int i = 0; i < ACT_P_M5_Buttons_OUTs.Length; i++)
            (ACT_P_M5_Buttons_ICOs[i].Picture, ACT_P_M5_Buttons_TXTs[i].Text, ACT_P_M5_Buttons_OUTs[i].Color) = (pictures[i], words[i], grounds[i]);
        Choose(ACT_P_M5_Buttons_OUTs, chosen);
        Open();
    }

    /// <summary>What is chosen is told by one of its buttons.</summary>
    public override void Leave() { }

    [Button("act m5 button governance or ideology")]
    void StateChosen()
    {
        if (TakePressed(ACT_P_M5_Buttons_OUTs) is >= 0 and var chosen) Choose(ACT_P_M5_Buttons_OUTs, chosen);
    }

    [Button("act m5 button accept")]
    void StateAccept()
    {
        Close();
        // Runs after Close, so the callback finds this panel already closed. The index comes from
        // the buttons' own Chosen marks; with none marked it would be -1.
        takeState(Array.FindIndex(ACT_P_M5_Buttons_OUTs, state => state.Chosen));
    }

    [Button("act m5 button cancel")]
    void StateCancel() => Close();
}
