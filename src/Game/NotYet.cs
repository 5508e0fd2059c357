using Engine;

namespace Game;

// Members that are called already and whose own file is still to be written. Who writes the real one deletes its line here.
partial class GamePlayScr
{
    // Panels.
    static string FlagPicture(int flag) => $"flag/{flag}";

    // The region panel: which region is open, where an army shall go, and what is chosen.
    public int Scene_Region_Selected_A_ID_Currenting, Scene_Region_Selected_B_ID_Currenting, CH_P_Owner_ID, Scene_NumberOf_Buildings_Selected;
    public string Scene_Region_Selected_A_LandOrSea_Currenting = "land", CH_P_MoveMode_IsToRegion_Type_LandOrSea = "land";
    public readonly bool[] CH_P_Region_Building_IsSelected = new bool[3];
    public bool CH_P_IsRefreshed_Statistics;
    [NotBuiltYet]
    public readonly Layer CH_P_Main = new() { Shown = false }, MUI_P_MainPanel_BelowGradient = new() { Shown = false },
        CH_P_MTB_Button_MoveArmy_Cancel_GOB = new() { Shown = false };

    // Controls that the age of the game fills already. Whose panel is built takes its own away from here.
    [NotBuiltYet]
    public readonly Image[] CH_P_M_HT_Titles_ICOs = Blanks(3), CH_P_M_HT_ADD_Buttons_ICOs = Blanks(3), CH_P_M_Troops_Titles_ICOs = Blanks(3),
        ATKP_M_Troops_Titles_A_ICOs = Blanks(3), ATKP_M_Troops_Titles_B_ICOs = Blanks(3), ATK_P_M_Attack_SuccesScales_Troops_Titles_ICOs = Blanks(3),
        CRN_P_GVM_M3_Tree_ICOs = Blanks(42), CH_P_M_HT_Troop_ICOs = Blanks(7), CH_P_M_HT_Uniform_CLRs = Blanks(7),
        CH_P_M_AddUpgrades_ICOs = Blanks(8), CH_P_M_BuildBuildings_Buildings_ICOs = Blanks(6), CH_P_ADD_Button_Upgrades_Slots_ICOs = Blanks(3),
        CH_P_M_AM_ADD_Buttons_ICOs = Blanks(2), CH_P_M_AM_Titles_ICOs = Blanks(2), CH_P_M_AP_ADD_Buttons_ICOs = Blanks(2), CH_P_M_AP_Titles_ICOs = Blanks(2),
        CH_P_M_AM_Missiles_ICOs = Blanks(6), CH_P_M_AP_Planes_ICOs = Blanks(4), CH_P_M_AM_Titles_IMGs = Blanks(2);
    [NotBuiltYet]
    public readonly Image CH_P_M_Missiles_Info_ICO = new(), CH_P_M_Planes_Info_ICO = new();
    [NotBuiltYet]
    public readonly Label[] CH_P_M_HT_Price_1_TXTs = Numbers(7), CH_P_M_HT_Price_2_TXTs = Numbers(7), CH_P_M_AddUpgrades_Upgrades_Price_TXTs = Numbers(8),
        CH_P_M_BuildBuildings_Buildings_Price_1_TXTs = Numbers(6), CH_P_M_BuildBuildings_Buildings_Profit_1_TXTs = Numbers(6),
        CH_P_M_AM_Missiles_Price_1_TXTs = Numbers(6), CH_P_M_AM_Missiles_Distances = Numbers(6),
        CH_P_M_AP_Planes_Price_1_TXTs = Numbers(4), CH_P_M_AP_Planes_Distances = Numbers(4);
    [NotBuiltYet]
    public readonly Choice[] CH_P_M_AddUpgrades_IMGs = Placing.Many(8, _ => new Choice("")), CH_P_M_AM_ADD_Buttons_IMGs = Placing.Many(2, _ => new Choice(""));
    [NotBuiltYet]
    public readonly Layer CH_P_M_AM_ADD_Buttons_GOB = new();

    static Image[] Blanks(int count) => Placing.Many(count, _ => new Image());
    static Label[] Numbers(int count) => Placing.Many(count, _ => new Label(TextStyle.Value));
}
