using Engine;

namespace Game;

partial class SharedScr<TWords>
{
    /// <summary>The place of its button, and its code.</summary>
    protected int SET_P_ID_Of_Language;
    protected string SET_P_Str_Of_Language = "EN";

    /// <summary>All labels follow at once; what a scene has put together from words it writes again in LanguageChanged.</summary>
    protected void Speak(Language language)
    {
        (SET_P_ID_Of_Language, SET_P_Str_Of_Language) = (language.Button, language.Code);
        Stage.Settings.Set("SET_P_Language", language.Code);
        Choose(SET_P_Language_OUTs, language.Button);
        Texts.Language_Do_Set(language.Code);
        LanguageChanged();
    }

    protected virtual void LanguageChanged() { }

    /// <summary>The player's choice, or else the language of his system if the game speaks it.</summary>
    void SpeakAsBefore()
    {
        string code = Stage.Settings.Has("SET_P_Language") ? Stage.Settings.Text("SET_P_Language") : Language.OfSystem(Stage.SystemLanguage);
        Speak(Array.Find(Language.All, language => language.Code == code) ?? Language.All[0]);
    }
}
