/*
 * Puts the words that differ between ages into the labels and arrays that are read under one name
 * whatever the age. Language_Do_CorrectForAge copies them from the tables of the current language,
 * so it has to run again when either the language or the age changes. It writes the troop names
 * into the technology titles, and NameOfDivision reads them back from there, so a division's name
 * is right only after that copy. Say fills a row of labels from a row of words.
 */
using Engine;

namespace Game;

// What depends on the age of the game as well as on the language.
partial class LanguageScr
{
    /// <summary>The first technology of troops: three kinds of three levels.</summary>
    const int FirstOfTroops = 3 * (int)TechnologyLine.TroopsOfClass1;

    // The catalogues of the region panel.
    public readonly Label[] CH_P_M_AddUpgrades_Upgrades_Names = Labels(World.Scene_NumberOf_Upgrades_ForAdd),
        CH_P_M_BuildBuildings_Buildings_Names = Labels(World.Scene_NumberOf_Buildings_ForBuild);
    /// <summary>
    /// Both run parallel to the names above: one index means the same upgrade in all three.
    /// </summary>
    public readonly string[] CH_P_M_AddUpgrades_Upgrades_Descriptions = Texts(World.Scene_NumberOf_Upgrades_ForAdd),
        CH_P_M_AddUpgrades_Upgrades_Levels = Texts(World.Scene_NumberOf_Upgrades_ForAdd);
    public readonly Label[] CH_P_M_HT_Titles_TXTs = Captions(3), CH_P_M_AM_Titles_TXTs = Captions(2), CH_P_M_AP_Titles_TXTs = Captions(2);
    /// <summary>
    /// The lengths decide how many words are taken from the tables of an age, so each table needs
    /// at least six missiles or four planes.
    /// </summary>
    public readonly Label[] CH_P_M_AM_Missiles_Names = Labels(6), CH_P_M_AP_Planes_Names = Labels(4);
    public readonly string[] CH_P_M_AM_Missiles_Type = Texts(6), CH_P_M_AP_Planes_Type = Texts(4);
    public readonly Label CH_P_M_Missiles_Info_Title = new(), CH_P_M_Missiles_Info_Description = new() { Wraps = true };

    /// <summary>After a switch of the language, and whenever the age of a game is set.</summary>
    public void Language_Do_CorrectForAge()
    {
        int age = world.ARC_P_ID_Of_Age;
        // Outside the known ages nothing is touched, and the words set before stay.
        if (age is < GameAge.Modern or > GameAge.Around1800) return;
        TellNumbers();

        (string[] Titles, string[] Descriptions) infantry = (Technologies_Titles_L_Troops_I_Ss, Technologies_DescriptionsL_Troops_I_Ss),
            artillery = (Technologies_Titles_L_Troops_A_Ss, Technologies_DescriptionsL_Troops_A_Ss),
            tanks = (Technologies_Titles_L_Troops_T_Ss, Technologies_DescriptionsL_Troops_T_Ss),
            cavalry = (Technologies_Titles_L_Troops_C_Ss, Technologies_DescriptionsL_Troops_C_Ss);
        // The order here is the order of the troop classes. Artillery is the third class around
        // 1800 and the second in the other ages.
        var troops = age == GameAge.Around1800 ? new[] { infantry, cavalry, artillery } : [infantry, artillery, tanks];
        for (int kind = 0; kind < 3; kind++)
        {
            Array.Copy(troops[kind].Titles, 0, Technologies_Titles_Ss, FirstOfTroops + 3 * kind, 3);
            Array.Copy(troops[kind].Descriptions, 0, Technologies_Descriptions_Ss, FirstOfTroops + 3 * kind, 3);
        }

        // The place is the position in the panel, the upgrade its index in the tables of all
        // upgrades. A list beginning 4, 7 would put upgrade 4 in place 0 and upgrade 7 in place 1.
        foreach (var (place, upgrade) in AgeRules.WordsOfUpgrades(age).Index())
        {
            CH_P_M_AddUpgrades_Upgrades_Names[place].Text = Upgrades_All_Names_Ss[upgrade];
            CH_P_M_AddUpgrades_Upgrades_Descriptions[place] = Upgrades_All_Descriptions_Ss[upgrade];
            CH_P_M_AddUpgrades_Upgrades_Levels[place] = Upgrades_All_Levels_Ss[upgrade];
        }

        var (troopTitles, buildings) = age switch
        {
            GameAge.Modern => (CH_P_HireTroops_SubTitles_Modern_Ss, Buildings_Modern_Ss),
            GameAge.WW2 => (CH_P_HireTroops_SubTitles_WW2_Ss, Buildings_WW2_Ss),
            GameAge.WW1 => (CH_P_HireTroops_SubTitles_WW1_Ss, Buildings_WW1_Ss),
            _ => (CH_P_HireTroops_SubTitles_1800_Ss, Buildings_1800_Ss),
        };
        Say(CH_P_M_HT_Titles_TXTs, troopTitles);
        Say(CH_P_M_BuildBuildings_Buildings_Names, buildings);
        // The other ages end here, and the labels of missiles and planes keep whatever they held.
        if (age > GameAge.WW2) return;

        // Only these ages fly.
        bool isModern = age == GameAge.Modern;
        Say(CH_P_M_AM_Titles_TXTs, isModern ? CH_P_AddMissiles_SubTitles_Modern_Ss : CH_P_AddMissiles_SubTitles_WW2_Ss);
        Say(CH_P_M_AP_Titles_TXTs, isModern ? CH_P_AddPlanes_SubTitles_Modern_Ss : CH_P_AddPlanes_SubTitles_WW2_Ss);
        Say(CH_P_M_AM_Missiles_Names, isModern ? Missiles_Modern_Ss : Missiles_WW2_Ss);
        Say(CH_P_M_AP_Planes_Names, isModern ? Planes_Modern_Ss : Planes_WW2_Ss);
        // The count comes from the target, six here and four for the planes; a shorter table would
        // make Array.Copy throw.
        Array.Copy(isModern ? Missiles_Type_Modern_Ss : Missiles_Type_WW2_Ss, CH_P_M_AM_Missiles_Type, CH_P_M_AM_Missiles_Type.Length);
        Array.Copy(isModern ? Planes_Type_Modern_Ss : Planes_Type_WW2_Ss, CH_P_M_AP_Planes_Type, CH_P_M_AP_Planes_Type.Length);
        CH_P_M_Missiles_Info_Title.Text = isModern ? CH_P_Missiles_Note_Title_Modern_S : CH_P_Missiles_Note_Title_WW2_S;
        CH_P_M_Missiles_Info_Description.Text = isModern ? CH_P_Missiles_Note_Description_Modern_S : CH_P_Missiles_Note_Description_WW2_S;
    }

    protected override int? NumberOf(string name) => world.RuleNumber(name);

    /// <summary>It is called as the technology that it needs.</summary>
    public string NameOfDivision(int type) =>
        Technologies_Titles_Ss[FirstOfTroops + 3 * (World.Troop_Do_Check_What_Class_Is_neone(type) - 1) + world.Rules.B_Price_Troops_Technology_SubLine[type]];

    /// <summary>
    /// The number of labels rules: spare words are ignored, but too few throw an
    /// IndexOutOfRangeException. The Label objects stay the same and only their Text changes, so
    /// whoever holds one sees the new words.
    /// </summary>
    static void Say(Label[] labels, string[] words)
    {
        for (int i = 0; i < labels.Length; i++) labels[i].Text = words[i];
    }
}
