using Engine;

namespace Game;

// The language, the sounds, and what is asked or done without being told to.
public sealed partial class SettingsPanel(SharedScr scene) : Panel(scene)
{
    SwitchGroup Effects => field ??= new(SET_P_SFX_OUTs, Stage.Settings, "SET_P_SFX_", SwitchSound);
    SwitchGroup Confirmations => field ??= new(SET_P_Confirmations_OUTs, Stage.Settings, "SET_P_Confirmations_");
    SwitchGroup OtherSettings => field ??= new(SET_P_Other_OUTs, Stage.Settings, "SET_P_Other_", OtherSettingChanged, offAtFirst: 1);

    void SwitchSound(int which, bool on)
    {
        if (which == 0) Stage.Speaker.PlaysEffects = on;
        else if (on) Stage.Speaker.PlayMusic(AUD_Music_Track_1);
        else Stage.Speaker.StopMusic();
    }

    void OtherSettingChanged(int which, bool on) => Owner.SettingChanged(which, on);

    internal void RestoreSettings()
    {
        foreach (var group in new[] { Effects, Confirmations, OtherSettings }) group.Restore();
    }

    [Button("set open/close")] void SettingsAccept() => Close();
    [Button("set button sfx")] void SettingsSound() => Effects.TakePress();
    [Button("set button confirmations")] void SettingsConfirmations() => Confirmations.TakePress();
    [Button("set button other")] void SettingsOther() => OtherSettings.TakePress();

    [Button("set button language")]
    void SettingsLanguage(ButtonRun run)
    {
        int pressed = TakePressed(SET_P_Language_OUTs);
        if (pressed == SET_P_ID_Of_Language) run.HasSounded = true;
        else if (Array.Find(Language.All, language => language.Button == pressed) is { } language) Speak(language);
    }

    /// <summary>The place of its button, and its code.</summary>
    internal int SET_P_ID_Of_Language;
    internal string SET_P_Str_Of_Language => Texts.Code;

    /// <summary>All labels follow at once; what a scene has put together from words it writes again in LanguageChanged.</summary>
    void Speak(Language language)
    {
        SET_P_ID_Of_Language = language.Button;
        Stage.Settings.Set("SET_P_Language", language.Code);
        Choose(SET_P_Language_OUTs, language.Button);
        // Arabic has no words of its own yet: those of the last language stay.
        if (language.OfMenu.Length > 0) Scene.DotsCapitals = language.Code == "TR";
        Texts.Language_Do_Set(language.Code);
        Owner.LanguageChanged();
    }

    /// <summary>The player's choice, or else the language of his system if the game speaks it.</summary>
    internal void SpeakAsBefore()
    {
        string code = Stage.Settings.Has("SET_P_Language") ? Stage.Settings.Text("SET_P_Language") : Language.OfSystem(Stage.SystemLanguage);
        Speak(Array.Find(Language.All, language => language.Code == code) ?? Language.All[0]);
    }
}
