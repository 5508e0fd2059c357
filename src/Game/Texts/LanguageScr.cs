/*
 * Holds the words that a running game shows, as empty texts, lists and labels that are filled from
 * the text files of a language. Language_Do_Set is the way in: the base class reads the folders
 * that Folders names for the languages that Languages gives, then the override builds the coloured
 * names of the map zones and ends with Language_Do_CorrectForAge. The World given at construction
 * supplies some lists of names, and the number of the map whose folder is read. The lists are read
 * by place, often through the enums and indexers of TextNames, so the length of a list and the
 * order of its texts must fit those numbers.
 */
using Engine;

namespace Game;

/// <summary>Every word of a running game.</summary>
public sealed partial class LanguageScr(World world) : SharedWords
{
    // The world: names by identity, ideology, governance, landscape and resource.
    public string Landscape_Sea_S = "";
    /// <summary>
    /// What comes from the world is taken once, at construction: its length is set there, and a
    /// list that the world puts in its place later isn't seen here. What Texts makes starts as
    /// empty strings, not nulls, so a place that no file fills can still be shown or joined to
    /// other text. The names of countries' identities have 222 places here, 0 to 221, and an index
    /// outside them throws.
    /// </summary>
    public readonly string[] CountriesIdentities_Name_Ss = Texts(222), Countries_Names_Eventual_Ss = world.Countries_Names_Eventual_Ss,
        OrganizationsIdentities_Name_Ss = world.OrganizationsIdentities_Name_Ss, Ideologies_All_Descriptions_Ss = Texts(16), Ideologies_All_gender_Ss = Texts(16),
        Ideologies_All_stic_neutral_Ss = Texts(16),
        Ideologies_All_stic_male_Ss = Texts(16), Ideologies_All_stic_female_Ss = Texts(16), Governances_All_Descriptions_Ss = Texts(16), Landscapes_Ss = Texts(8),
        LandscapesColored_Ss = Texts(8), OrganizationTypes_Ss = Texts(8), Organization_Descriptions_Ss = Texts(8), Words_Resources_Ss = Texts(8);

    // Words of many panels.
    public string Other_AddUpgrade_S = "", Other_MaxLevel_Colored_S = "", Other_NotAvaliableForOccupant_Colored_S = "", Other_NeutralCountry_S = "",
        Other_Yes_S = "", Other_No_S = "", Other_Accept_S = "", Other_Reject_S = "", Other_Close_S = "", Other_Cancel_S = "",
        Other_CancelUnactual_S = "", Other_Attack_S = "", Other_ConquerRegion_S = "", Other_OccupyRegion_S = "", Other_DeOccupyRegion_S = "",
        Other_DeOccupyRegionAndReturn_S = "", Other_ColoniseRegion_S = "", Other_LeaveRegion_S = "", Other_RuinRegion_S = "",
        Other_VassalageRegion_S = "", Other_MoveToRegion_S = "", Other_RequestArmypassPact_S = "", Other_ChangeGovernanceToThis_S = "",
        Other_ChangeIdeologyToThis_S = "", Other_ChangeNameToThis_S = "", Other_ChangeTypeToThis_S = "", Other_Note_S = "",
        Other_SelectedCountry_S = "", Other_SelectedNews_S = "", Other_StartNegotiations_S = "", Other_GoToCountry_S = "",
        Other_GoToOrganization_S = "", Other_GoToTechnologies_S = "", Other_AddBarrack_S = "", Other_Turn_S = "", Other_Added_S = "",
        Other_Blocked_S = "", Other_BarrackRequired_S = "", Other_EnterAmount_S = "", Other_CreateCountry_S = "", Other_ChangeCountry_S = "",
        Other_RegionsOfOwner_S = "", Other_RegionsOfVassal_S = "", Other_CountryName_S = "",
        Other_OrganizationName_S = "", Other_Reason_S = "", Other_ShowTheRegionsOnTheMap_S = "",
        Other_Regions_TheyAsk_S = "", Other_Regions_TheyTransfer_S = "", Other_Regions_YouAsk_S = "", Other_Regions_YouTransfer_S = "",
        Other_Regions_Conquered_actp_S = "", Other_Deoccupations_They_Liberate_S = "", Other_Deoccupations_You_Liberate_S = "",
        Other_Note_YouAreGreen_TheyAreRed_S = "", Other_Age_ReplacedOrRemoved_S = "", Other_Global_News_S = "", Other_Global_Map_S = "",
        Other_Ultimatum_Else = "", Other_Ultimatum_Select = "", Other_No_Selection = "", Other_Goal_0_Select_Title_S = "",
        Other_Goal_1_Select_Title_S = "", Other_Goal_2_Select_Title_S = "", Other_Goal_3_Select_Title_S = "", Other_Goal_4_Select_Title_S = "",
        Other_SelectedTerritories_S = "", Other_SelectedRebellions_S = "", Other_Button_ToFormCountry_S = "", Other_GoalIs_CountryFormation_S = "",
        Other_GoalIs_CountryLiberation_S = "", Other_GoalIs_TerritrialExpansion_S = "", Other_GoalIs_ProvokRebellion_S = "",
        Other_GoalIs_IdeologicalExpansion_S = "", Other_Regions_Conquered_S = "", Other_Rebellions_Planned_S = "", Other_Liberations_Planned_S = "",
        Other_Ultimatum_S = "", Other_GoalCanBeCompleted_at_80_conquered_S = "", Other_GoalCanBeCompleted_at_80_controlled_S = "",
        Other_GoalIdeologyCanBeCompleted_at_80_S = "", Other_Goa_Is_Not_Actual_CountryExists_S = "", Other_Goa_Is_Pursed_By_AI_S = "",
        Other_AI_S = "", Other_OwnGoal_S = "", Other_Price_S = "", Other_title_Ideology_S = "", Other_Title_Other_S = "",
        Other_Title_Stabilty_S = "", Other_Title_WarSupport_S = "", Other_Title_Regions_S = "", Other_Title_Spreading_S = "", Other_Step_S = "",
        Other_NotSelected_S = "", Other_SelectedNothing_S = "", Other_Selected_S = "", Other_Of_S = "", Other_Rebllions_S = "",
        Other_MapZones_S = "", Other_Formables_S = "", Other_WhatToShow_S = "", Other_Number_th_1_S = "", Other_Number_th_2_S = "",
        Other_Number_th_3_S = "", Other_Number_th_all_S = "";
    /// <summary>
    /// ColoredWords_Ss is read through Fact, whose highest value is 30, and Titles_Ss through
    /// PropagandaWord, which uses places 0 to 2. New names fit up to 63 and 31; beyond that the
    /// list must grow first.
    /// </summary>
    public readonly string[] ColoredWords_Ss = Texts(64), Titles_Ss = Texts(32);

    // What stands in regions and flies over them; each age has its own.
    public readonly string[] Upgrades_All_Names_Ss = Texts(16), Upgrades_All_Descriptions_Ss = Texts(16), Upgrades_All_Levels_Ss = Texts(16),
        Buildings_Modern_Ss = Texts(16), Buildings_WW2_Ss = Texts(16), Buildings_WW1_Ss = Texts(16), Buildings_1800_Ss = Texts(16),
        Buildings_400_Ss = Texts(16), Buildings_Antient_Ss = Texts(16), Missiles_Modern_Ss = Texts(16), Missiles_Type_Modern_Ss = Texts(16),
        Missiles_WW2_Ss = Texts(16), Missiles_Type_WW2_Ss = Texts(16), Planes_Modern_Ss = Texts(16), Planes_Type_Modern_Ss = Texts(16),
        Planes_WW2_Ss = Texts(16), Planes_Type_WW2_Ss = Texts(16), Strikes_Names_Ss = Texts(16), Strikes_Descriptions_Ss = Texts(16),
        Words_RegionSlots_Ss = Texts(8), Words_ArmyActions_Ss = Texts(8);

    // The region panel and its menus.
    public string CH_P_Missiles_Note_Title_Modern_S = "", CH_P_Missiles_Note_Title_WW2_S = "", CH_P_Missiles_Note_Description_Modern_S = "",
        CH_P_Missiles_Note_Description_WW2_S = "";
    /// <summary>
    /// RegionWord names places 0 to 8 of CH_P_Titles_Ss. The subtitles for hiring troops exist for
    /// four ages and those for missiles and planes for two, while the buildings above have lists
    /// for six, so code that picks a list by age needs an answer for an age without one.
    /// </summary>
    public readonly string[] CH_P_Titles_Ss = Texts(16), CH_P_HireTroops_SubTitles_Modern_Ss = Texts(8), CH_P_HireTroops_SubTitles_WW2_Ss = Texts(8),
        CH_P_HireTroops_SubTitles_WW1_Ss = Texts(8), CH_P_HireTroops_SubTitles_1800_Ss = Texts(8), CH_P_AddMissiles_SubTitles_Modern_Ss = Texts(8),
        CH_P_AddMissiles_SubTitles_WW2_Ss = Texts(8), CH_P_AddPlanes_SubTitles_Modern_Ss = Texts(8), CH_P_AddPlanes_SubTitles_WW2_Ss = Texts(8);
    /// <summary>
    /// A readonly field keeps the Label that it was made with, so a panel that holds one of these
    /// holds the same object as this store, also after a change of language.
    /// </summary>
    public readonly Label CH_P_Button_CancelMove_BT = new(), CH_P_AddUpgrades_Title_T = new(), CH_P_BuildBuildings_Title_T = new(),
        CH_P_HireTroops_Title_T = new(), CH_P_AddMissiles_Title_T = new(), CH_P_AddPlanes_Title_T = new(), CH_P_Planes_Note_Title_T = new(),
        CH_P_Planes_Note_Descriptions_T = new();
    /// <summary>
    /// Captions makes labels in the caption style and Labels leaves the style alone, so moving a
    /// list from one to the other changes its look and not only its length. The two lists of
    /// AboveTitles have four places each, as many as WeaponWord has values, but no indexer joins
    /// them: the caller has to choose between missiles and planes.
    /// </summary>
    public readonly Label[] CH_P_Upgrades_Upgrade_Ts = Labels(3), CH_P_Missiles_AboveTitles_Ts = Captions(4), CH_P_Missiles_Strikes_BTs = Labels(4),
        CH_P_Missiles_Actions_BTs = Labels(2), CH_P_Planes_AboveTitles_Ts = Captions(4), CH_P_Planes_Strikes_BTs = Labels(4),
        CH_P_Planes_Actions_BTs = Labels(2), CH_P_Statistics_SubTitles_Ts = Captions(2);

    // Battles and strikes.
    public readonly string[] ATK_P_SubTitles_Ss = Texts(4), STK_P_Titles_Ss = Texts(4);
    public readonly Label ATK_P_Title_T = new(), ATK_P_Succes_Morale_T = new(), ATK_P_Succes_Experience_T = new(), STK_P_StrikeType_Title_T = new(),
        STK_P_Epicenter_Title_T = new();
    public readonly Label[] STK_P_Buttons_BTs = Labels(2);

    // The country panel.
    public string CRN_P_GVM_M3_Note_Title_S = "", CRN_P_GVM_M3_Note_Description_S = "", CRN_P_ORM_SubNote_Positve_S = "",
        CRN_P_ORM_SubNote_Negative_S = "";
    /// <summary>
    /// Some of these lists are read in pairs by one number. NewsWord takes the title from
    /// CRN_P_NWL_News_Titles_Ss and the sentence from CRN_P_NWM_News_Descriptions_Ss, so both must
    /// keep the same order: Rebellion is 4 in each. CRN_P_ORM_Offer_Ss goes in the same way with
    /// the offer buttons below.
    /// </summary>
    public readonly string[] CRN_P_Titles_Ss = Texts(8), CRN_P_GVM_Titles_Ss = Texts(16), CRN_P_GVM_M3_Buttons_Ss = Texts(8),
        CRN_P_GVM_M8_EditGoal_Button_Ss = Texts(2), CRN_P_NWL_Titles_Ss = Texts(8), CRN_P_NWL_News_Titles_Ss = Texts(32),
        CRN_P_NWM_News_Descriptions_Ss = Texts(32), CRN_P_ORM_Titles_Ss = Texts(8), CRN_P_ORM_Offer_Ss = Texts(32),
        CRN_P_DIO_M2_Titles_Ss = Texts(16);
    public readonly Label CRN_P_CTL_SubTitle_T = new(), CRN_P_CTL_Button_Close_T = new(), CRN_P_CTR_Note_Title_T = new(),
        CRN_P_CTR_Note_Description_T = new(), CRN_P_CTR_Button_Close_T = new(), CRN_P_GVM_SubTitle_T = new(), CRN_P_NWM_Note_Title_T = new(),
        CRN_P_NWM_Note_Description_T = new(), CRN_P_ORL_SubTitle_T = new(), CRN_P_ORM_SubTitle_T = new(), CRN_P_ORM_Note_Title_T = new(),
        CRN_P_ORM_Note_Description_T = new(), CRN_P_ORM_M1_Log_Button_BT = new(), CRN_P_ORM_M1_OfferList_Button_BT = new(),
        CRN_P_DIL_SubTitle_T = new(), CRN_P_MPM_SubTitle_T = new(), CRN_P_MPB_SubTitle_T = new(), CRN_P_DIO_SubTitle_T = new(),
        CRN_P_DIL_Filter_Search_IF = new();
    /// <summary>
    /// Several lengths here are exactly one more than the highest number of their enum: 21 for
    /// InvestmentWord.Restore at 20, 14 for GroupWord.EndTrade at 13, 13 for ProposalWord.Invite at
    /// 12. A name added at the end of such an enum compiles, but throws when it is used unless the
    /// list grows with it.
    /// </summary>
    public readonly Label[] CRN_P_GVM_M1_SubTitles_Ts = Captions(2), CRN_P_GVM_M1_Buttons_BTs = Labels(6), CRN_P_GVM_M2_SubTitles_Ts = Captions(8),
        CRN_P_GVM_M3_TechnologiesMajores_Titles_Ts = Labels(4), CRN_P_GVM_M4_SubTitles_Ts = Captions(8), CRN_P_GVM_M5_SubTitles_Ts = Labels(21),
        CRN_P_GVM_M6_SubTitles_Ts = Labels(14), CRN_P_GVM_M7_SubTitles_Ts = Captions(1), CRN_P_GVM_M7_Buttons_BTs = Labels(1),
        CRN_P_GVM_M8_SubTitles_Ts = Captions(5), CRN_P_GVM_M8_AddGoal_Buttons_BTs = Labels(5), CRN_P_NWM_Buttons_BTs = Labels(3),
        CRN_P_ORL_Buttons_BTs = Labels(1), CRN_P_ORM_M1_Log_Titles_Ts = Labels(2), CRN_P_ORM_M1_OfferList_OfferButtons_BTs = Labels(13),
        CRN_P_MPM_Buttons_BTs = Labels(1), CRN_P_DIO_M1_Buttons_BTs = Labels(4), CRN_P_DIL_Filters_BTs = Labels(3);

    // Diplomacy.
    public readonly string[] Offers_Default_Positive_Ss = Texts(32), Offers_Default_Negative_Ss = Texts(32), Offers_Selected_Positive_Ss = Texts(32),
        Offers_Selected_Negative_Ss = Texts(32), Offers_Selected_Neutral_Ss = Texts(16), Offers_Reasons_Ss = Texts(32),
        Offers_Ultimatums_Ss = Texts(32), Offers_Comments_Ss = Texts(32), Offers_Evented_OfferAsk_Short_Ss = Texts(32),
        Offers_Evented_Declared_Short_Ss = Texts(32), Offers_Evented_AcceptedRejected_Short_Ss = Texts(32), Dio_RejectedReason_Ss = Texts(32);

    // Technologies.
    public readonly string[] Technologies_Titles_Ss = Texts(64), Technologies_Descriptions_Ss = Texts(64),
        Technologies_Titles_L_Troops_I_Ss = Texts(4), Technologies_Titles_L_Troops_A_Ss = Texts(4), Technologies_Titles_L_Troops_T_Ss = Texts(4),
        Technologies_Titles_L_Troops_C_Ss = Texts(4), Technologies_DescriptionsL_Troops_I_Ss = Texts(4),
        Technologies_DescriptionsL_Troops_A_Ss = Texts(4), Technologies_DescriptionsL_Troops_T_Ss = Texts(4),
        Technologies_DescriptionsL_Troops_C_Ss = Texts(4);

    // Events.
    public readonly string[] EVE_P_UpTitles_Ss = Texts(16);
    /// <summary>
    /// No enum in TextNames points to these three, so code reaches them by plain number, 0 to 2,
    /// and a change of their order in the files has no name to warn of it.
    /// </summary>
    public readonly Label[] MUI_P_Events_Manage_BTs = Labels(3);

    // The action menus.
    public readonly string[] ACT_P_M1_SubTitles_Ss = Texts(8), ACT_P_M1_Notes_Ss = Texts(8), ACT_P_M1_Buttons_CountryFormation_Ss = Texts(8),
        ACT_P_M3_Notes_Ss = Texts(4), ACT_P_M5_Titles_Ss = Texts(16), ACT_P_M5_Notes_Ss = Texts(16), ACT_P_M6_SubTitles_Ss = Texts(8),
        ACT_P_M6_Notes_Ss = Texts(8), ACT_P_M6_Buttons_Ss = Texts(8), ACT_P_M10_Titles_Ss = Texts(16), ACT_P_M10_Note_Titles_Ss = Texts(16),
        ACT_P_M10_Note_Descriptions_Ss = Texts(16), ACT_P_M10_Note_Descriptions_event_Ss = Texts(16), ACT_P_M12_Titles_Ss = Texts(4);
    public readonly Label ACT_P_M0_Title_Main_T = new(), ACT_P_M0_Title_Map_T = new(), ACT_P_M0_Title_Power_T = new(), ACT_P_M0_Title_Info_T = new(),
        ACT_P_M1_Title_T = new(), ACT_P_M2_Title_T = new(), ACT_P_M2_Note_T = new(), ACT_P_M3_SubTitle_T = new(), ACT_P_M6_Title_T = new(),
        ACT_P_M10_Switchs_Title_T = new(), ACT_P_M11_Title_T = new(), ACT_P_M12_Button_BT = new(), ACT_P_M12_Filter_Search_IF = new(),
        ACT_P_M7_Country_Name_IF = new();
    /// <summary>
    /// A list of two can be read with Accept and Cancel from ShortLists, which take places 0 and 1.
    /// ACT_P_M3_Buttons_BTs has one place, so there Only works and Cancel throws. Of the three
    /// switches, SwitchWord names just the middle one.
    /// </summary>
    public readonly Label[] ACT_P_M0_Buttons_BTs = Labels(2), ACT_P_M2_Buttons_BTs = Labels(2), ACT_P_M3_Buttons_BTs = Labels(1),
        ACT_P_M5_Buttons_BTs = Labels(2), T_ACT_P_M7_Buttons_Minor_BTs = Labels(4), T_ACT_P_M7_Buttons_Major_BTs = Labels(2),
        T_ACT_P_M7_SubTitles_Major_Ts = Captions(1), ACT_P_M9_Buttons_Major_BTs = Labels(2), ACT_P_M10_SubTitles_Ts = Captions(2),
        ACT_P_M10_Buttons_Major_BTs = Labels(2), ACT_P_M10_Buttons_Switch_BTs = Labels(3), ACT_P_M11_Buttons_Minor_BTs = Labels(2),
        ACT_P_M11_Buttons_Major_BTs = Labels(2);

    // The pause panel, the arcade rules and the map filter.
    public readonly string[] ARC_P_Buttons_Addies_Ss = Texts(16);
    /// <summary>
    /// The last of these ends in _TXT, but is a Label like the others and not a string.
    /// </summary>
    public readonly Label PAU_P_Title_T = new(), ARC_P_Title_T = new(), VIE_P_Filter_Search_IF = new(), ARC_P_ADDI_mui_Button_player_TXT = new();
    /// <summary>
    /// PauseWord covers the first list up to MapModes at 10, its last place. Places 6 and 7 have
    /// labels too, though no name, so taking them out would shift Menu, Quit and MapModes onto the
    /// wrong words.
    /// </summary>
    public readonly Label[] PAU_P_Buttons_CP_BTs = Labels(11), PAU_P_SubTitles_LP_Ts = Captions(4), PAU_P_SubTitles_RP_Ts = Captions(4),
        PAU_P_Buttons_LeftSide_RP_BTs = Labels(2), PAU_P_Buttons_Interface_RP_BTs = Labels(2), PAU_P_Buttons_Map_RP_BTs = Labels(3),
        ARC_P_Buttons_BTs = Labels(1), ARC_P_Buttons_Functions_BTs = Labels(7), ARC_P_Buttons_Age_BTs = Labels(6), ARC_P_SubTitles_Ts = Captions(2);

    // The main screen and the turn panel.
    public readonly Label[] MUI_P_Buttons_BTs = Labels(3), TRN_P_Buttons_BTs = Labels(4);

    // The tutorial, by step, and beside its icons.
    public readonly string[] Translates = Texts(256), Translates_resources = Texts(4), Translates_regions_and_armies = Texts(4),
        Translates_diplomacy = Texts(4), Translates_regions_has = Texts(4), Translates_buildings = Texts(4), Translates_army_actions = Texts(4),
        Translates_switches = Texts(4);

    // By the map that is played.
    public readonly string[] Words_MapZones_Ss = Texts(128), ColoredWords_MapZones_Ss = Texts(128), MapZones_Colors_Ss = Texts(128);

    // Nations and countries to form.
    public readonly string[] RebCtrs_Names_Ss = world.RebCtrs_Names_Ss, FrmCtrs_Names_Ss = world.FrmCtrs_Names_Ss;

    /// <summary>By identity: parts of names, apart by "/", that a country or organization can be known by. The same in every language.</summary>
    public readonly string[] CountriesIdentities_Search_Ss = world.CountriesIdentities_Search_Ss,
        OrganizationsIdentities_Search_Ss = world.OrganizationsIdentities_Search_Ss;

    /// <summary>
    /// Worked out anew at each call from the map that the world has then: with the number 2 the
    /// last folder is Map2, and the base reads Both, Game and Map2 from each language and then from
    /// Any. The order counts, since a later folder is read over what the earlier ones wrote. As
    /// this uses the world after construction, the store keeps hold of it.
    /// </summary>
    protected override string[] Folders => ["Both", "Game", $"Map{world.Game_MapForSet_ID}"];
    /// <summary>
    /// The base reads these in the order given, a later language over an earlier one. On the first
    /// filling it puts EN in front if the list is empty or only DE, so that DE alone is read as EN
    /// and then DE.
    /// </summary>
    protected override string[] Languages(Language language) => language.OfGame;

    /// <summary>
    /// Can be called again to change the language while the store is in use: the lists stay the
    /// same objects and their places are written anew. What is derived from the texts therefore has
    /// to be built again here at each call, not once at construction.
    /// </summary>
    public override void Language_Do_Set(string code)
    {
        // Must come first, because the loop below needs the words and colours of the zones that
        // this reads. It also names the save slots and joins the names of the flags.
        base.Language_Do_Set(code);
        // Puts each named zone in bold and in its colour, with a colon and a space ready for what
        // follows: the word North with the colour 00FF00 becomes a bold green "North: ". The
        // colour is put after the # unchecked, so a zone with a word needs a colour as well. A
        // zone without a word is skipped and its coloured entry stays as it was. One index serves
        // the three lists, which must therefore be equally long, now 128.
        for (int zone = 0; zone < Words_MapZones_Ss.Length; zone++)
            if (Words_MapZones_Ss[zone] != "")
                ColoredWords_MapZones_Ss[zone] = $"<b><color=#{MapZones_Colors_Ss[zone]}>{Words_MapZones_Ss[zone]}:</color></b> ";
        // Stands last so that it works on texts that are already read and zones that are already
        // coloured. Called before the base, its changes to texts could be overwritten by the
        // reading.
        Language_Do_CorrectForAge();
    }
}
