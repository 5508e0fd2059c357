/*
 * Holds the labels and single texts of the menu and sets them for a language. The overrides of
 * Folders and Languages supply the folder names particular to the menu, and Language_Do_Set runs
 * the base class's work before it adds what is put together from several parts. The label fields
 * are readonly, so a switch of language changes the words inside the same objects.
 */
using Engine;

namespace Game;

/// <summary>Every word of the menu.</summary>
public sealed partial class LanguageMenuScr : SharedWords
{
    /// <summary>The release, as the foot of the menu names it.</summary>
    public const string Game_Version_V = "1.0";
    /// <summary>
    /// Made from the data version once, when the class is initialised, so it follows
    /// World.DataVersion without a second number to keep in step.
    /// </summary>
    public static readonly string Game_Version_B = $"{World.DataVersion}";

    // The main menu.
    public string Version_S = "", Build_S = "";
    /// <summary>
    /// Its text is composed in Language_Do_Set from Version_S and Build_S, so a text given to it
    /// elsewhere is lost at the next switch of language.
    /// </summary>
    public readonly Label T_MMN_P_Version_Note_T = new(TextStyle.Note, Align.Right);
    public readonly Label T_MMN_P_Name_T = new(TextStyle.Wordmark), T_MMN_P_NameBelow_T = new(TextStyle.WordmarkBelow) { Color = Color.Hex(0xD8AC58) };
    public readonly Label[] T_MMN_P_Buttons_BTs = Labels(11);

    // Countries made by the player.
    public readonly Label T_MOD_P_Title_T = new();
    public readonly Label[] T_MOD_P_SubTitles_Ts = Captions(1), T_MOD_P_SubButtons_BTs = Labels(1), T_MOD_P_Buttons_BTs = Labels(1);

    // The tabs of a new game, which are the scenario editor too.
    public readonly Label NGM_P_MAP_CP_ScenarioName_IF = new(), _NGM_P_REG_Country_Edit = new(), NGM_P_REG_LP_Filter_Search_IF = new(),
        _NGM_P_CTR_Note_Title_T = new(), NGM_P_CTR_RP_ORG_Name_IF = new(), NGM_P_CTR_RP_WAR_Name_IF = new(), _NGM_P_PLA_Note_T = new(),
        NGM_P_PLA_LP_Filter_Search_IF = new();
    /// <summary>
    /// The number in each call fixes the length of the array, and code that picks an entry must
    /// stay below it: the five titles run from 0 to 4.
    /// </summary>
    public readonly Label[] _NGM_P_Titles_ALL_Ts = Labels(5), _NGM_P_MAP_SubTitles_ALL_Ts = Captions(2), _NGM_P_MAP_Buttons_LP_BTs = Labels(4),
        _NGM_P_MAP_Buttons_CP_BTs = Labels(5), _NGM_P_REG_SubTitles_ALL_Ts = Captions(1), _NGM_P_REG_Buttons_LP_BTs = Labels(6),
        _NGM_P_CTR_SubTitles_LP_Ts = Captions(2), _NGM_P_CTR_Buttons_LP_BTs = Labels(2), _NGM_P_CTR_Note_Titles_Ts = Labels(2),
        _NGM_P_CTR_Note_Descriptions_Ts = Labels(2), _NGM_P_CTR_Organization_SubTitles_Ts = Captions(5),
        _NGM_P_CTR_Organization_Members_Buttons_BTs = Labels(1), _NGM_P_CTR_Organization_Parameters_Buttons_BTs = Labels(2),
        _NGM_P_CTR_Organization_Pacts_ButtonsGreen_BTs = Labels(9), _NGM_P_CTR_War_SubTitles_Ts = Captions(3),
        _NGM_P_CTR_War_Sides_Buttons_BTs = Labels(2), _NGM_P_CTR_War_Parameters_Buttons_BTs = Labels(1), T_BAL_P_SubTitles_Ts = Captions(2),
        T_BAL_P_Buttons_Difficulty_BTs = Labels(3), T_BAL_P_Buttons_Age_BTs = Labels(4), _NGM_P_PLA_SubTitles_ALL_Ts = Captions(2),
        _NGM_P_PLA_Buttons_CP_BTs = Labels(2);

    // The action menus.
    public readonly Label ACT_P_M1_Country_Name_IF = new();
    /// <summary>
    /// Minor and major buttons are counted apart, so each array starts again at 0.
    /// </summary>
    public readonly Label[] T_ACT_P_M1_Buttons_Minor_BTs = Labels(5), T_ACT_P_M1_Buttons_Major_BTs = Labels(2),
        T_ACT_P_M5_Buttons_Major_BTs = Labels(2);

    // Single texts.
    public string T_Other_CountriesOf_Scenario_S = "", T_Other_CountriesOf_Player_S = "", T_Other_Accept_S = "", T_Other_Yes_S = "",
        T_Other_No_S = "", T_Other_Cancel_S = "", T_Other_Created_S = "", T_Other_NewOrganization_S = "",
        T_Other_NewWar_S = "", T_Other_Connection_Procces_S = "", T_Other_Connection_Failed_S = "", T_Other_ActualUpdate_S = "",
        T_Other_NewUpdate_S = "", T_Other_NewCountry_S = "", T_Other_CreateCountry_S = "", T_Other_EditCountry_S = "",
        T_Other_ChangeGovernance_S = "", T_Other_ChangeIdeology_S = "",
        T_Other_CantEditVassalised_S = "", T_Other_CantEditInMod_S = "",
        T_Other_CountryNotAccepted_S = "";

    protected override string[] Folders => ["Both", "Menu"];
    /// <summary>
    /// Takes the menu's list of folders, not the game's. For an unknown code Language.Of gives an
    /// empty list.
    /// </summary>
    protected override string[] Languages(Language language) => language.OfMenu;

    public override void Language_Do_Set(string code)
    {
        // The base goes first, because the lines below must work with the words of the new
        // language and not the last one.
        base.Language_Do_Set(code);
        NameCountries();
        // The four parts are joined without spaces, so Version_S and Build_S must bring their own:
        // "v" and " b" with data version 29 would give "v1.0 b29".
        T_MMN_P_Version_Note_T.Text = Version_S + Game_Version_V + Build_S + Game_Version_B;
    }
}
