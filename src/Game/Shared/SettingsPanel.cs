/*
 * Three groups of switches and the choice of language. Each group is made when first used, and its
 * button handler passes the press on to it; RestoreSettings goes through all three. A language
 * press ends in Speak, which stores the code and rewrites the words.
 */
using Engine;

namespace Game;

// The language, the sounds, and what is asked or done without being told to.
partial class SharedScr<TWords>
{
    SwitchGroup Effects => field ??= new(SET_P_SFX_OUTs, Stage.Settings, "SET_P_SFX_", SwitchSound);
    SwitchGroup Confirmations => field ??= new(SET_P_Confirmations_OUTs, Stage.Settings, "SET_P_Confirmations_");
    SwitchGroup OtherSettings => field ??= new(SET_P_Other_OUTs, Stage.Settings, "SET_P_Other_", OtherSettingChanged, offAtFirst: 1);

    /// <summary>
    /// 0 only sets a flag for the effects; any other index is the music, which starts or stops at
    /// once.
    /// </summary>
    void SwitchSound(int which, bool on)
    {
        if (which == 0) Stage.Speaker.PlaysEffects = on;
        else if (on) Stage.Speaker.PlayMusic(AUD_Music_Track_1);
        else Stage.Speaker.StopMusic();
    }

    /// <param name="which">0 autosave, 1 the zoom slider of the map.</param>
    protected virtual void OtherSettingChanged(int which, bool on) { }

    void RestoreSettings()
    {
        foreach (var group in new[] { Effects, Confirmations, OtherSettings }) group.Restore();
    }

    [Button("set open/close")] protected void SettingsOpenClose() => Toggle(SET_P_Main);
    [Button("set button sfx")] protected void SettingsSound() => Effects.TakePress();
    [Button("set button confirmations")] protected void SettingsConfirmations() => Confirmations.TakePress();
    [Button("set button other")] protected void SettingsOther() => OtherSettings.TakePress();

    [Button("set button language")]
    protected void SettingsLanguage(ButtonRun run)
    {
        int pressed = TakePressed(SET_P_Language_OUTs);
        // The language already spoken isn't set again, and the press counts as having sounded. An
        // index that no language has changes nothing.
        if (pressed == SET_P_ID_Of_Language) run.HasSounded = true;
        else if (Array.Find(Language.All, language => language.Button == pressed) is { } language) Speak(language);
    }
}
