using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>
/// The words that the menu and a running game have in common. A panel writes Texts.PAU_P_Title_T: the store of its own scene.
/// Names end in what they are: _T, _BT and _IF are labels (_IF the words in an empty field, under the name of the field),
/// _Ts and _BTs lists of them, _S a text, _Ss a list. What the menu shares with the game has no T_ before it.
/// A label can be placed once. Its style, if it is not the usual one, is said where it is placed: Texts.X.As(TextStyle.Title).
///
/// A new text: a field here, in LanguageScr or in LanguageMenuScr, and a line in a file of Texts/EN, RU and ES: in Both, Game or Menu.
/// A new panel has files of its own, so that two made side by side don't meet.
/// What code takes out of a list has a name in TextNames. A number of a rule stands in a text as a name in braces, and Rules/WorldDef/RuleNumbers.cs knows them.
/// Texts/Any holds what is the same in every language, and copies of other texts.
/// </summary>
public abstract partial class SharedWords : TextStore
{
    public const int SaveSlots = 32;

    bool isFilled;

    // Common words.
    public readonly string[] CommodWords_Ss = Texts(32), Ideologies_All_ism_Ss = Texts(16), Governances_All_Ss = Texts(16);

    public string Other_DependsOn_S = "", Other_None_S = "", Other_Recovered_S = "";

    /// <summary>The name of what was kept when the system ended the program.</summary>
    public string Recovered(string name) => name.StartsWith(Other_Recovered_S, StringComparison.Ordinal) ? name : Other_Recovered_S + name;

    // Questions, warnings, loading.
    public string Failed_S = "";
    public readonly string[] EVE_P_Titles_Ss = Texts(4), EVE_P_SubTitles_Ss = Texts(64), Phrases_Ss = Texts(128), Warnings_Ss = Texts(64);
    public readonly Label LOA_P_Title_T = new(TextStyle.Title, Align.Center);

    // The tutorial.
    public string TUT_P_Leave_Title_S = "", TUT_P_Leave_Text_S = "";

    // Settings.
    public readonly Label SET_P_Title_T = new();
    public readonly Label[] SET_P_Buttons_BTs = Labels(1), SET_P_Buttons_SFX_BTs = Labels(2), SET_P_Buttons_Confirmations_BTs = Labels(7),
        SET_P_Buttons_Other_BTs = Labels(2), SET_P_SubTitles_Ts = Captions(4),
        SET_P_Buttons_Languages_BTs = Many(10, button => new Label { Text = Language.All.FirstOrDefault(language => language.Button == button)?.Name ?? "" });

    // Saved games.
    public string DAT_P_Slot_S = "", DAT_P_Autosave_S = "";
    public readonly string[] DAT_P_Titles_Ss = Texts(4);
    public readonly Label[] DAT_P_Buttons_BTs = Labels(1), DAT_P_Buttons_Slots_BTs = Labels(SaveSlots);

    // The manual.
    public readonly string[] MNU_P_Menus_Descriptions_Ss = Texts(16);
    public readonly Label MNU_P_Title_T = new(), MNU_P_Buttons_Accept_BT = new();
    public readonly Label[] MNU_P_Buttons_BTs = Labels(12);

    // The pickers of flags and colours.
    public readonly Label ACT_P_M4_Title_T = new(), ACT_P_M8_Title_T = new(), ACT_P_M4_Filter_Search_IF = new();
    public readonly Label[] ACT_P_M4_Buttons_Titles_BTs = Labels(6), ACT_P_M4_Buttons_Left_BTs = Labels(2), ACT_P_M8_Buttons_Major_BTs = Labels(2),
        ACT_P_M8_Buttons_SelectedColor_BTs = Labels(4);

    // What the player decides about countries, and lists of them.
    public string Other_CountryFlag_S = "", Other_OrganizationFlag_S = "", Other_Found_S = "", Other_Other_S = "", T_Other_Selected_S = "";
    public readonly Label T_ACT_P_M2_Title_T = new(), ACT_P_M2_Filter_Search_IF = new();
    public readonly Label[] T_ACT_P_M2_Buttons_BTs = Labels(2);

    /// <summary>By flag: what it is called, and what a search looks through: names and short names apart by "/".</summary>
    public readonly string[] UUI_Flag_Desc = Texts(World.NumberOfFlags), UUI_Flag_Name = Texts(World.NumberOfFlags);

    protected static string[] Texts(int count) => [.. Enumerable.Repeat("", count)];
    protected static Label[] Labels(int count) => Many(count, _ => new Label());
    protected static Label[] Captions(int count) => Many(count, _ => new Label(TextStyle.Caption));

    /// <summary>The folders of texts that this scene reads from each of the languages.</summary>
    protected abstract string[] Folders { get; }
    protected abstract string[] Languages(Language language);

    /// <summary>The language that they are in, such as "EN".</summary>
    public string Code { get; private set; } = "";

    /// <summary>What a language doesn't write keeps the words of the one before; the first one fills all, in English where it has none.</summary>
    public virtual void Language_Do_Set(string code)
    {
        Code = code;
        var language = Language.Of(code);
        string[] languages = Languages(language);
        if (!isFilled && languages is [] or ["DE"]) languages = ["EN", .. languages];
        isFilled = true;
        Array.Fill(UUI_Flag_Name, "");
        foreach (string folder in languages)
            foreach (string part in Folders) Read(DataFile.Below(typeof(SharedWords), $"Texts/{folder}/{part}"));
        foreach (string part in Folders) Read(DataFile.Below(typeof(SharedWords), $"Texts/Any/{part}"));

        for (int slot = 0; slot < SaveSlots; slot++) DAT_P_Buttons_Slots_BTs[slot].Text = slot == 0 ? DAT_P_Autosave_S : DAT_P_Slot_S + slot;

        Read(DataFile.Below(typeof(SharedWords), $"Texts/{language.Flags}/Flags"));
        for (int flag = 0; flag < UUI_Flag_Name.Length; flag++) UUI_Flag_Name[flag] += "/" + UUI_Flag_Desc[flag];
    }
}
