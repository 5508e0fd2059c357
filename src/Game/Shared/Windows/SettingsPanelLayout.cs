/*
 * Builds the settings window: three columns of choices over a button that accepts. The choices lie
 * in arrays whose indexes carry meaning, since the handlers of SettingsPanel get the place of the
 * pressed one and act on it.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class SettingsPanel
{
    public override Node Main => SET_P_Main;
    internal readonly Layer SET_P_Main = new() { Shown = false };
    /// <summary>
    /// The index is compared with Language.Button, both here and when a press is handled, so a
    /// language whose Button is 10 or more would have no choice to press.
    /// </summary>
    readonly Choice[] SET_P_Language_OUTs = Many(10, _ => new Choice("set button language", look: Look.Row) { End = RowEnd.Check });
    /// <summary>
    /// Order counts: SwitchSound takes 0 for the effects and anything else for the music.
    /// </summary>
    readonly Choice[] SET_P_SFX_OUTs = Many(2, _ => new Choice("set button sfx", look: Look.Tick));
    readonly Choice[] SET_P_Confirmations_OUTs = Many(7, _ => new Choice("set button confirmations", look: Look.Tick));
    readonly Choice[] SET_P_Other_OUTs = Many(2, _ => new Choice("set button other", look: Look.Tick));

    public override void Layout()
    {
        // A language without texts keeps its place among the buttons, and isn't shown.
        for (int i = 0; i < SET_P_Language_OUTs.Length; i++) SET_P_Language_OUTs[i].Shown = Language.All.Any(language => language.Button == i && language.OfMenu.Length > 0);
        // The row ends at 26 + 205 = 231 and the button begins at 284 - 12 - 29 = 243, which
        // leaves 12 between them.
        SET_P_Main.Holds(new Window("ph:gear-six-fill")
        {
            new Row(gap: 12)
            {
                new Column(gap: 1.5f) { Texts[SettingsWord.Language].Size(0, 15), SET_P_Language_OUTs.Say(Texts.SET_P_Buttons_Languages_BTs) },
                new Column(gap: 1.5f) { Texts[SettingsWord.Confirmations].Size(0, 15), SET_P_Confirmations_OUTs.Say(Texts.SET_P_Buttons_Confirmations_BTs) },
                new Column(gap: 1.5f)
                {
                    Texts[SettingsWord.Sounds].Size(0, 15), SET_P_SFX_OUTs.Say(Texts.SET_P_Buttons_SFX_BTs),
                    new Node().Size(0, 63),
                    Texts[SettingsWord.Other].Size(0, 15), SET_P_Other_OUTs.Say(Texts.SET_P_Buttons_Other_BTs),
                },
            }.Size(0, 205).Inside(left: 12, right: 12, top: 26),
            new Button("set open/close", "ph:check-bold", Look.Main) { Key = Key.Enter }.Says(Texts.SET_P_Buttons_BTs.Accept).Size(0, 29).Inside(left: 12, right: 12, bottom: 12),
        }.Says(Texts.SET_P_Title_T).Size(624, 284).At(0, 0));
    }
}
