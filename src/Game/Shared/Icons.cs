/*
 * Gives each picture a constant whose value is its own identifier, and each family of pictures an
 * array of numbered names. It holds no images and draws nothing: panels hand these texts on as
 * pictures, as the move marks and buttons do. Because nameof makes the values, renaming a constant
 * also changes the text, and the table of icon names has to change with it. Single pictures are
 * compile-time constants and so can stand in attributes, default arguments and switch patterns;
 * the arrays are filled once, when the class is initialised, and are shared by all who read them.
 */
namespace Game;

/// <summary>
/// The pictures that rules and panels name; assets/icon-names.tsv says how each is drawn.
/// A picture is its name, so that two which look alike can still be told apart.
/// </summary>
public static class Icons
{
    // Stocks, signs, relations and actions.
    public const string
        G_Ico_Gold = nameof(G_Ico_Gold),
        G_Ico_Food = nameof(G_Ico_Food),
        G_Ico_Recruits = nameof(G_Ico_Recruits),
        G_Ico_Region = nameof(G_Ico_Region),
        G_Ico_Army = nameof(G_Ico_Army),
        G_Ico_Stability = nameof(G_Ico_Stability),
        G_Ico_Country = nameof(G_Ico_Country),
        G_Ico_Capital = nameof(G_Ico_Capital),
        G_Ico_Accept = nameof(G_Ico_Accept),
        G_Ico_Close = nameof(G_Ico_Close),
        G_Ico_Pluse = nameof(G_Ico_Pluse),
        G_Ico_Ban = nameof(G_Ico_Ban),
        G_Ico_Blocked = nameof(G_Ico_Blocked),
        G_Ico_Search = nameof(G_Ico_Search),
        G_Ico_Edit = nameof(G_Ico_Edit),
        G_Ico_Color = nameof(G_Ico_Color),
        G_Ico_Information = nameof(G_Ico_Information),
        G_Ico_Event = nameof(G_Ico_Event),
        G_Ico_Menu = nameof(G_Ico_Menu),
        G_Ico_Play = nameof(G_Ico_Play),
        G_Ico_Reload = nameof(G_Ico_Reload),
        G_Ico_Right = nameof(G_Ico_Right),
        G_Ico_Connecting = nameof(G_Ico_Connecting),
        G_Ico_Data_Save = nameof(G_Ico_Data_Save),
        G_Ico_Data_Load = nameof(G_Ico_Data_Load),
        G_Ico_Filter_Up = nameof(G_Ico_Filter_Up),
        G_Ico_Filter_Down = nameof(G_Ico_Filter_Down),
        G_Ico_Filter_Minus = nameof(G_Ico_Filter_Minus),
        G_Ico_Mark_Positive = nameof(G_Ico_Mark_Positive),
        G_Ico_Mark_Negative = nameof(G_Ico_Mark_Negative),
        G_Ico_Spectator = nameof(G_Ico_Spectator),
        G_Ico_MapCompass = nameof(G_Ico_MapCompass),
        G_Ico_Statistics = nameof(G_Ico_Statistics),
        G_Ico_GooglePlay = nameof(G_Ico_GooglePlay),
        G_Ico_RuStore = nameof(G_Ico_RuStore),
        G_Ico_Relations = nameof(G_Ico_Relations),
        G_Ico_Ultimatum = nameof(G_Ico_Ultimatum),
        G_Ico_OnePixel = nameof(G_Ico_OnePixel),
        G_Ico_Organizations = nameof(G_Ico_Organizations),
        G_Ico_War = nameof(G_Ico_War),
        G_Ico_War_i = nameof(G_Ico_War_i),
        G_Ico_War_they = nameof(G_Ico_War_they),
        G_Ico_Attack = nameof(G_Ico_Attack),
        G_Ico_Peace = nameof(G_Ico_Peace),
        G_Ico_Alliance = nameof(G_Ico_Alliance),
        G_Ico_Trade = nameof(G_Ico_Trade),
        G_Ico_Pact = nameof(G_Ico_Pact),
        G_Ico_Pass = nameof(G_Ico_Pass),
        G_Ico_Vassalage = nameof(G_Ico_Vassalage),
        G_Ico_OneFlag = nameof(G_Ico_OneFlag),
        G_Ico_Rebellion = nameof(G_Ico_Rebellion),
        G_Ico_Occupy = nameof(G_Ico_Occupy),
        G_Ico_Deoccupy = nameof(G_Ico_Deoccupy),
        G_Ico_Join = nameof(G_Ico_Join),
        G_Ico_Leave = nameof(G_Ico_Leave),
        G_Ico_SwordsBroken = nameof(G_Ico_SwordsBroken),
        G_Ico_Technologies = nameof(G_Ico_Technologies),
        G_Ico_Move = nameof(G_Ico_Move),
        G_Ico_Parachute = nameof(G_Ico_Parachute),
        G_Ico_Heal = nameof(G_Ico_Heal),
        G_Ico_Colonise = nameof(G_Ico_Colonise),
        G_Ico_Ruin = nameof(G_Ico_Ruin),
        G_Ico_Rebase = nameof(G_Ico_Rebase),
        G_Ico_Strike = nameof(G_Ico_Strike),
        G_Ico_Upgrades = nameof(G_Ico_Upgrades),
        G_Ico_Buildings = nameof(G_Ico_Buildings);

    // Tabs of the country panel.
    public const string
        G_Crn_Country = nameof(G_Crn_Country),
        G_Crn_Events = nameof(G_Crn_Events),
        G_Crn_Organizations = nameof(G_Crn_Organizations),
        G_Crn_Diplomacy = nameof(G_Crn_Diplomacy),
        G_Crn_Map = nameof(G_Crn_Map);

    // Marks on the map; the kind of a move is the picture of its mark.
    public const string
        G_Move_Walk = nameof(G_Move_Walk),
        G_Move_Rail = nameof(G_Move_Rail),
        G_Move_Parachute = nameof(G_Move_Parachute),
        G_Move_Swim = nameof(G_Move_Swim),
        G_Move_Swap = nameof(G_Move_Swap),
        G_Move_Talk = nameof(G_Move_Talk),
        G_Move_Attack = nameof(G_Move_Attack),
        G_Move_Colonise = nameof(G_Move_Colonise),
        G_Move_Strike = nameof(G_Move_Strike),
        G_Move_Rebase = nameof(G_Move_Rebase),
        G_Move_Deoccupy = nameof(G_Move_Deoccupy),
        G_MapElemet_Major = nameof(G_MapElemet_Major),
        G_MapElemet_Minor = nameof(G_MapElemet_Minor),
        G_MapElemet_Occupied = nameof(G_MapElemet_Occupied),
        G_MapElemet_Ruined = nameof(G_MapElemet_Ruined);

    // Upgrades of a region.
    public const string
        G_Ico_Upgrade_Barrack = nameof(G_Ico_Upgrade_Barrack),
        G_Ico_Upgrade_Trench = nameof(G_Ico_Upgrade_Trench),
        G_Ico_Upgrade_Bunker = nameof(G_Ico_Upgrade_Bunker),
        G_Ico_Upgrade_Garrison = nameof(G_Ico_Upgrade_Garrison),
        G_Ico_Upgrade_Railway = nameof(G_Ico_Upgrade_Railway),
        G_Ico_Upgrade_Port = nameof(G_Ico_Upgrade_Port),
        G_Ico_Upgrade_Wall = nameof(G_Ico_Upgrade_Wall),
        G_Ico_Upgrade_Fort = nameof(G_Ico_Upgrade_Fort),
        G_Ico_Upgrade_Missiles_Modern = nameof(G_Ico_Upgrade_Missiles_Modern),
        G_Ico_Upgrade_Missiles_WW2 = nameof(G_Ico_Upgrade_Missiles_WW2),
        G_Ico_Upgrade_Aviation_Modern = nameof(G_Ico_Upgrade_Aviation_Modern),
        G_Ico_Upgrade_Aviation_WW2 = nameof(G_Ico_Upgrade_Aviation_WW2);

    // Upgrades and buildings on the plates of the map.
    public const string
        G_Ico_UpgradeMini_Barrack = nameof(G_Ico_UpgradeMini_Barrack),
        G_Ico_UpgradeMini_Trench = nameof(G_Ico_UpgradeMini_Trench),
        G_Ico_UpgradeMini_Bunker = nameof(G_Ico_UpgradeMini_Bunker),
        G_Ico_UpgradeMini_Garrison = nameof(G_Ico_UpgradeMini_Garrison),
        G_Ico_UpgradeMini_Railway = nameof(G_Ico_UpgradeMini_Railway),
        G_Ico_UpgradeMini_Port = nameof(G_Ico_UpgradeMini_Port),
        G_Ico_UpgradeMini_Wall = nameof(G_Ico_UpgradeMini_Wall),
        G_Ico_UpgradeMini_Fort = nameof(G_Ico_UpgradeMini_Fort),
        G_Ico_UpgradeMini_Missiles_Modern = nameof(G_Ico_UpgradeMini_Missiles_Modern),
        G_Ico_UpgradeMini_Missiles_WW2 = nameof(G_Ico_UpgradeMini_Missiles_WW2),
        G_Ico_UpgradeMini_Aviation_Modern = nameof(G_Ico_UpgradeMini_Aviation_Modern),
        G_Ico_UpgradeMini_Aviation_WW2 = nameof(G_Ico_UpgradeMini_Aviation_WW2),
        G_Ico_UpgradeMini_None = nameof(G_Ico_UpgradeMini_None),
        G_Ico_BuildingMini_Gold = nameof(G_Ico_BuildingMini_Gold),
        G_Ico_BuildingMini_Provision = nameof(G_Ico_BuildingMini_Provision),
        G_Ico_BuildingMini_Recruits = nameof(G_Ico_BuildingMini_Recruits),
        G_Ico_BuildingMini_None = nameof(G_Ico_BuildingMini_None);

    // Events with a picture.
    public const string
        G_Image_Eve_Colonise = nameof(G_Image_Eve_Colonise),
        G_Image_Eve_Colonised = nameof(G_Image_Eve_Colonised);

    // Lists, in the order of the values that choose from them.
    public static readonly string[]
        G_Ideologies = Many(nameof(G_Ideologies), 5),
        G_Governances = Many(nameof(G_Governances), 5),
        G_Landscapes = Many(nameof(G_Landscapes), 2),
        G_Icos_OrganizationTypes = Many(nameof(G_Icos_OrganizationTypes), 3),
        G_Rangs = Many(nameof(G_Rangs), 10),
        G_Ico_Strikes = Many(nameof(G_Ico_Strikes), 8),
        G_Ico_Map_Generals_ico_AllAges = Many(nameof(G_Ico_Map_Generals_ico_AllAges), 4),
        G_Ico_Map_Admirals_ico_AllAges = Many(nameof(G_Ico_Map_Admirals_ico_AllAges), 4),
        G_Ico_Troops_Modern = Many(nameof(G_Ico_Troops_Modern), 7),
        G_Ico_Troops_Titles_Modern = Many(nameof(G_Ico_Troops_Titles_Modern), 3),
        G_Ico_Troops_Color_Modern = Many(nameof(G_Ico_Troops_Color_Modern), 7),
        G_Ico_Buildings_Modern = Many(nameof(G_Ico_Buildings_Modern), 6),
        G_Ico_Missiles_Modern = Many(nameof(G_Ico_Missiles_Modern), 6),
        G_Ico_Missiles_Titles_Modern = Many(nameof(G_Ico_Missiles_Titles_Modern), 2),
        G_Ico_Planes_Modern = Many(nameof(G_Ico_Planes_Modern), 4),
        G_Ico_Planes_Titles_Modern = Many(nameof(G_Ico_Planes_Titles_Modern), 2),
        G_Ico_Troops_WW2 = Many(nameof(G_Ico_Troops_WW2), 7),
        G_Ico_Troops_Titles_WW2 = Many(nameof(G_Ico_Troops_Titles_WW2), 3),
        G_Ico_Troops_Color_WW2 = Many(nameof(G_Ico_Troops_Color_WW2), 7),
        G_Ico_Buildings_WW2 = Many(nameof(G_Ico_Buildings_WW2), 6),
        G_Ico_Missiles_WW2 = Many(nameof(G_Ico_Missiles_WW2), 6),
        G_Ico_Missiles_Titles_WW2 = Many(nameof(G_Ico_Missiles_Titles_WW2), 2),
        G_Ico_Planes_WW2 = Many(nameof(G_Ico_Planes_WW2), 4),
        G_Ico_Planes_Titles_WW2 = Many(nameof(G_Ico_Planes_Titles_WW2), 2),
        G_Ico_Troops_WW1 = Many(nameof(G_Ico_Troops_WW1), 7),
        G_Ico_Troops_Titles_WW1 = Many(nameof(G_Ico_Troops_Titles_WW1), 3),
        G_Ico_Troops_Color_WW1 = Many(nameof(G_Ico_Troops_Color_WW1), 7),
        G_Ico_Buildings_WW1 = Many(nameof(G_Ico_Buildings_WW1), 6),
        G_Ico_Troops_1800 = Many(nameof(G_Ico_Troops_1800), 7),
        G_Ico_Troops_Titles_1800 = Many(nameof(G_Ico_Troops_Titles_1800), 3),
        G_Ico_Troops_Color_1800 = Many(nameof(G_Ico_Troops_Color_1800), 7),
        G_Ico_Buildings_1800 = Many(nameof(G_Ico_Buildings_1800), 6);

    /// <summary>
    /// Names a family by index, from 0 to count - 1: Many("G_Landscapes", 2) gives
    /// "G_Landscapes[0]" and "G_Landscapes[1]". The brackets are plain text within the name, so the
    /// table of icons needs an entry spelt the same way. A count has to cover the highest value
    /// that chooses from the list, since reading past the end throws. Raising it adds names at the
    /// end and leaves the earlier ones as they are. Zero would give an empty list, and a negative
    /// count throws while the class is initialised. It is not the Many with a factory that panels
    /// call to make nodes.
    /// </summary>
    static string[] Many(string name, int count) => [.. Enumerable.Range(0, count).Select(i => $"{name}[{i}]")];
}
