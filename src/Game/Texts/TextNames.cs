/*
 * Gives names to places in the lists of texts, so that code can ask a store for a word by an enum
 * value instead of a bare number. An indexer chosen by the type of the enum casts the value to int
 * and reads that place in its list; some return two or three texts that share one number. The
 * names are split among the shared, game and menu stores, and ShortLists adds names for the first
 * places of a list of labels. Nothing is checked or kept here: the order of an enum has to follow
 * the text files, and a value outside the list throws.
 */
using Engine;

namespace Game;

// Names for the texts that code speaks of and that stand in lists: Texts[Warning.NotEnough], Texts[PauseWord.Resume].
// A value is the place of its text in the files of all languages, in long lists ten a line, and below it stands its list. What no code speaks of needs no name.

partial class SharedWords
{
    /// <summary>
    /// The jumps leave out places without a name: 3, 5 and 6. Without "= 4" Cancel would read place
    /// 3, and without "= 7" Regions would read place 5.
    /// </summary>
    public enum CommonWord { Yes, No, Accept, Cancel = 4, Regions = 7, Occupations, Armies, Vassals }
    /// <summary>
    /// The string is fetched at the moment of the call, so a caller that keeps it still has the old
    /// words after a change of language.
    /// </summary>
    public string this[CommonWord word] => CommodWords_Ss[(int)word];

    public enum SlotWord { Save, Load }
    public string this[SlotWord word] => DAT_P_Titles_Ss[(int)word];

    /// <summary>
    /// The same word can have another number in another enum: Cancel is 3 here and 4 in CommonWord.
    /// The type picks the list, so a value must not be cast from one enum to another.
    /// </summary>
    public enum ColorWord { Apply, Overwrite, Delete, Cancel }
    public Label this[ColorWord word] => ACT_P_M8_Buttons_SelectedColor_BTs[(int)word];

    public enum SettingsWord { Language, Sounds, Confirmations, Other }
    public Label this[SettingsWord word] => SET_P_SubTitles_Ts[(int)word];
}

partial class LanguageScr
{
    /// <summary>Why something isn't done, and what the player is told in passing.</summary>
    public enum Warning
    {
        /// <summary>
        /// Counted from 0, so that this row ends with VassalWithoutRegions at 9. A name put in the
        /// middle would move all that follow it, up to the next explicit number.
        /// </summary>
        NoFreePlace, HighestLevel, FullArmy, ArmyHasMoved, NotEnough, EmptySlot, LostSave, MissilesHaveFlown, PlanesHaveFlown, VassalWithoutRegions,
        /// <summary>
        /// Place 10 has no name. Without "= 11" the names from NoAmount to Spent would each show
        /// the text one place too early.
        /// </summary>
        NoAmount = 11, NoFunds, ManyProposals, ManyOrganizations, OnlyMembersVote, Autosaving, OnlyOwnRegions, AtMost, Spent,
        NoRegions = 20,
    }
    public string this[Warning warning] => Warnings_Ss[(int)warning];

    /// <summary>Above what the player is asked or told.</summary>
    public enum Heading
    {
        NoPassage, PassageGranted, Settling, Settled, LeavingLand, LandLeft, ToMenu, Quitting, EndOfTurn, NewArmy,
        /// <summary>
        /// The row starts at 10 and leaves out 16, so TheirOffers is 17 and TheirDecision 19. The
        /// number at the start of a row keeps a slip in the row before from spreading into this
        /// one.
        /// </summary>
        DisbandArmy = 10, DisbandDivisions, RaiseUpgrade, RemoveUpgrade, DestroyBuilding, ChangeOfAge, TheirOffers = 17, TheirDeclarations, TheirDecision,
        PassageRefused = 20, PassageRequested, DeleteSave, OverwriteSave, LoadSave, RemoveMissile, RemovePlane, HealArmy, HealDivisions, NoBarrack,
        /// <summary>
        /// Leaves out 30, and then 37 and 38: CapitalLost is 36 and GovernanceChanged 39.
        /// </summary>
        BuildBuildings = 31, DestroyBuildings, AddUpgrades, RemoveUpgrades, WithdrawProposal, CapitalLost, GovernanceChanged = 39,
        IdeologyChanged = 40, GiveUpGoal, RepairBuildings, LongWar, ManyDivisions, ManyRecruits, HighTaxes, Researched, NoTechnology, AllLetters,
    }
    /// <summary>
    /// A heading and its phrase are asked for separately, because their numbers differ even where
    /// the names agree: DeleteSave is 22 here and 28 in Phrase, Settled is 3 here and 8 there.
    /// </summary>
    public string this[Heading heading] => EVE_P_SubTitles_Ss[(int)heading];

    /// <summary>What the player is asked or told.</summary>
    public enum Phrase
    {
        Accepted, Rejected, Sent, ForeignLand, AskOrNegotiate, MayPass, SettleOnArrival, Settle, Settled, LeavingLand,
        LandLeft = 10, ToMenu, Quitting, EndOfTurn, NewArmy, CostsGoldAndRecruits = 16, CostsGold, CostsRecruits, DisbandArmy,
        /// <summary>
        /// Leaves out 24 and 27: DestroyBuilding is 23, ChangeOfAge 25, WhereToHire 26 and
        /// DeleteSave 28.
        /// </summary>
        DisbandDivisions = 20, RecruitsComeBack, RemoveUpgrade, DestroyBuilding, ChangeOfAge = 25, WhereToHire, DeleteSave = 28, OverwriteSave,
        LoadSave = 30, RemoveMissile, RemovePlane, HealArmy, HealDivisions, NoBarrack, BuildBuildings = 37, DestroyBuildings, AddUpgrades,
        RemoveUpgrades = 40, WithdrawProposal, CapitalLost, GiveUpGoal, Ultimatum, GovernanceChanged, IdeologyChanged, OccupiedLand, ForeignFleet, LongWar,
        ManyDivisions = 50, ManyRecruits, HighTaxes, Researched, NoTechnology, Declared, AcceptAll, RejectAll, RemoveAll, RepairAllHere,
        /// <summary>
        /// The last name is at 69, in a list of 128 places.
        /// </summary>
        RepairChosen = 60, RepairBuildings, SpreadIdeology, RaiseWarSupport, RaiseStability, Agreed, Refused, TheEnd, OnlyClaimsLeft, OnlyArmiesLeft,
    }
    public string this[Phrase phrase] => Phrases_Ss[(int)phrase];

    /// <summary>Before a figure or a name, each in its colour.</summary>
    public enum Fact
    {
        Name, Ideology, Governance, Population, Stability, WarSupport, Upgrades, Buildings, Gold, Provision,
        TurnsNeeded = 10, TurnsLeft, Landscape, Members, Reputation, Offers, Type, Price, TiredOfWar, TiredOfTaxes,
        Territory = 20, RegionsConquered, Total, Spreading, RegionsControlled, Recruits, Needed, Identity, Opponent, Path,
        Missing = 30,
    }
    public string this[Fact fact] => ColoredWords_Ss[(int)fact];

    // Questions, letters, the turn.
    public enum TitleWord { Event, Confirmation, Letter, Information }
    /// <summary>
    /// The list is inherited and the menu reads it by other numbers: Confirmation is 1 here and 0
    /// in MenuTitleWord.
    /// </summary>
    public string this[TitleWord word] => EVE_P_Titles_Ss[(int)word];

    public enum LetterWord { TheirSide, OurSide, Declared, Accepted, Rejected }
    public string this[LetterWord word] => EVE_P_UpTitles_Ss[(int)word];

    public enum TurnWord { Loaded, Next }
    public string this[TurnWord word] => ACT_P_M3_Notes_Ss[(int)word];

    /// <summary>
    /// GameEnd is not a list of words made for this purpose, yet its values serve as places in both
    /// lists. Each has eight places, so a value has to lie from 0 to 7, and a new order of GameEnd
    /// would change the texts shown.
    /// </summary>
    public (string Title, string Note) this[GameEnd end] => (ACT_P_M6_SubTitles_Ss[(int)end], ACT_P_M6_Notes_Ss[(int)end]);

    /// <summary>
    /// Starts at 1, since place 0 has no name. A MainWord left at its default is 0 and would give
    /// that first label.
    /// </summary>
    public enum MainWord { Pause = 1, EndOfTurn }
    public Label this[MainWord word] => MUI_P_Buttons_BTs[(int)word];

    // The pause panel and the arcade mode.
    public enum PauseWord { Resume, Save, Load, Screenshot, Settings, Manual, Menu = 8, Quit, MapModes }
    /// <summary>
    /// Gives the Label itself and not its words, so what the caller changes on it is changed for
    /// the whole store.
    /// </summary>
    public Label this[PauseWord word] => PAU_P_Buttons_CP_BTs[(int)word];

    public enum MapLookWord { Land, CountryBorders, RegionBorders, Transparency }
    public Label this[MapLookWord word] => PAU_P_SubTitles_LP_Ts[(int)word];

    public enum BorderWord { OfCountries, OfRegions }
    public Label this[BorderWord word] => PAU_P_Buttons_LeftSide_RP_BTs[(int)word];

    public enum InterfaceWord { Colors, Game, ButtonsPosition, OnMap }
    public Label this[InterfaceWord word] => PAU_P_SubTitles_RP_Ts[(int)word];

    /// <summary>
    /// A single name for the last of three labels; without "= 2" it would give the first.
    /// </summary>
    public enum MapSignWord { Armies = 2 }
    public Label this[MapSignWord word] => PAU_P_Buttons_Map_RP_BTs[(int)word];

    public enum ArcadeWord { Functions, Age }
    public Label this[ArcadeWord word] => ARC_P_SubTitles_Ts[(int)word];

    /// <summary>
    /// Place 5 has no name: LowerRank is 4 and RaiseMorale 6.
    /// </summary>
    public enum AdditionWord { Conquer, PlayAsOwner, Heal, RaiseRank, LowerRank, RaiseMorale = 6, LowerMorale, Occupy, Deoccupy }
    public string this[AdditionWord word] => ARC_P_Buttons_Addies_Ss[(int)word];

    // Regions, armies, battles.
    public enum RegionWord { Upgrades, Buildings, Statistics, Garrison, Missiles, Planes, Army, DivisionsChosen, BuildingsChosen }
    public string this[RegionWord word] => CH_P_Titles_Ss[(int)word];

    public enum StatisticsWord { Ideologies, Facts }
    public Label this[StatisticsWord word] => CH_P_Statistics_SubTitles_Ts[(int)word];

    /// <summary>Of the missiles and of the planes.</summary>
    public enum WeaponWord { Information, Depot, Strikes, Actions }

    public enum ArmyWord { Move }
    public string this[ArmyWord word] => Words_ArmyActions_Ss[(int)word];

    public enum BattleWord { Victory, Defeat }
    public string this[BattleWord word] => ATK_P_SubTitles_Ss[(int)word];

    public enum StrikeWord { OfMissile, OfPlane }
    public string this[StrikeWord word] => STK_P_Titles_Ss[(int)word];

    public enum PropagandaWord { Ideology, WarSupport, Stability }
    public string this[PropagandaWord word] => Titles_Ss[(int)word];

    // The own country.
    public enum IdentityWord { Country, Ideologies }
    public Label this[IdentityWord word] => CRN_P_GVM_M1_SubTitles_Ts[(int)word];

    public enum ChangeWord { Name, Flag, Ideology, Governance, Color, Capital }
    public Label this[ChangeWord word] => CRN_P_GVM_M1_Buttons_BTs[(int)word];

    public enum EconomyWord { Incomes, Expenses, Buildings, Trade, NextTurn, Recruits, Armies, Laws }
    public Label this[EconomyWord word] => CRN_P_GVM_M2_SubTitles_Ts[(int)word];

    public enum TechnologyWord { Regions, Armies, Country, Troops }
    public Label this[TechnologyWord word] => CRN_P_GVM_M3_TechnologiesMajores_Titles_Ts[(int)word];

    public enum ResearchWord { Begin, Cancel, NoRoom, NotYet, Known }
    public string this[ResearchWord word] => CRN_P_GVM_M3_Buttons_Ss[(int)word];

    public enum LawWord { Laws, Taxes, Draft, Recruits, TakeRecruits, DisbandRecruits, Stability, Map }
    public Label this[LawWord word] => CRN_P_GVM_M4_SubTitles_Ts[(int)word];

    public enum InvestmentWord
    {
        /// <summary>
        /// Places 0 to 6, after which 7 to 10 have no name.
        /// </summary>
        Investment, Funds, Purpose, InBuildings, InUpgrades, Actions, Buildings,
        /// <summary>
        /// Upgrades stands alone at 11, then Build to Remove take 16 to 19. The list has 21 places,
        /// so Restore at 20 is the last that fits.
        /// </summary>
        Upgrades = 11, Build = 16, Destroy, Add, Remove,
        Restore = 20,
    }
    public Label this[InvestmentWord word] => CRN_P_GVM_M5_SubTitles_Ts[(int)word];

    public enum GroupWord { Countries, Choose, AtPeace, Vassals, Allies, Enemies, Offers, Send, War, Peace, Alliance, EndAlliance, Trade, EndTrade }
    public Label this[GroupWord word] => CRN_P_GVM_M6_SubTitles_Ts[(int)word];

    public enum GoalWord { Goal, Choose, Tasks, Map, None }
    public Label this[GoalWord word] => CRN_P_GVM_M8_SubTitles_Ts[(int)word];

    public enum EndOfGoalWord { Cancel, Complete }
    public string this[EndOfGoalWord word] => CRN_P_GVM_M8_EditGoal_Button_Ss[(int)word];

    // Other countries and organizations.
    public enum CountryListWord { Regions, Relations = 2 }
    public Label this[CountryListWord word] => CRN_P_DIL_Filters_BTs[(int)word];

    public enum NewsWord { War, Peace, Alliance, EndOfAlliance, Rebellion, NewOrganization, NewCourse, Separation, Liberation }
    /// <summary>
    /// One number reads both lists, so a piece of news needs its title and its sentence at the same
    /// place: Liberation is 8 in each.
    /// </summary>
    public (string Title, string Sentence) this[NewsWord word] => (CRN_P_NWL_News_Titles_Ss[(int)word], CRN_P_NWM_News_Descriptions_Ss[(int)word]);

    public enum OrganizationWord { Offers, Information }
    public Label this[OrganizationWord word] => CRN_P_ORM_M1_Log_Titles_Ts[(int)word];

    public enum ProposalWord { Disband, Join, Leave, Expel, Peace, War, Alliance, EndAlliance, Trade, EndTrade, Pass, EndPass, Invite }
    /// <summary>
    /// The button has 13 places and the offer 32, so the shorter list sets the limit: Invite at 12
    /// is the last value that works, although the offers have room for more.
    /// </summary>
    public (Label Button, string Offer) this[ProposalWord word] => (CRN_P_ORM_M1_OfferList_OfferButtons_BTs[(int)word], CRN_P_ORM_Offer_Ss[(int)word]);

    public enum FoundingWord { ChangeFlag, ChangeType }
    public Label this[FoundingWord word] => ACT_P_M11_Buttons_Minor_BTs[(int)word];

    public enum AmountWord { SendGold, RequestGold, SendProvision, RequestProvision, DisbandRecruits, SendRecruits, RequestRecruits }
    public string this[AmountWord word] => ACT_P_M5_Titles_Ss[(int)word];

    // Countries and regions that are picked.
    public enum ChooserWord { Country }
    public string this[ChooserWord word] => ACT_P_M12_Titles_Ss[(int)word];

    public enum PickerWord { Note, Map }
    public Label this[PickerWord word] => ACT_P_M10_SubTitles_Ts[(int)word];

    public enum PickWord { Capital, Regions, Occupations, Deoccupations }
    /// <summary>
    /// Three lists go by one number. A new way to pick needs a text at the same place in all of
    /// them, or part of the window stays empty.
    /// </summary>
    public (string Title, string Heading, string Note) this[PickWord word] =>
        (ACT_P_M10_Titles_Ss[(int)word], ACT_P_M10_Note_Titles_Ss[(int)word], ACT_P_M10_Note_Descriptions_Ss[(int)word]);

    public enum SwitchWord { Occupations = 1 }
    public Label this[SwitchWord word] => ACT_P_M10_Buttons_Switch_BTs[(int)word];
}

partial class LanguageMenuScr
{
    /// <summary>What the player is asked or told.</summary>
    public enum Matter { Quitting, ChangeOfScenario = 2, DeleteScenario, LoadSave, Link, Version, Tutorial, Answers, ChangeOfMap = 10, NewVersion, NothingIsKept, OverwriteScenario, QuittingUnsaved }
    /// <summary>
    /// Unlike in the game, where Heading and Phrase count apart, one number serves both lists here:
    /// LoadSave reads place 4 in the headings and in the phrases.
    /// </summary>
    public (string Heading, string Text) this[Matter matter] => (EVE_P_SubTitles_Ss[(int)matter], Phrases_Ss[(int)matter]);

    public enum MenuTitleWord { Confirmation, Information }
    public string this[MenuTitleWord word] => EVE_P_Titles_Ss[(int)word];

    /// <summary>
    /// Reads the same inherited list as Warning, but by the menu's own numbers: EmptySlot is 0 here
    /// and 5 there, NoFreePlace 3 here and 0 there. The two enums can't stand in for each other.
    /// </summary>
    public enum MenuWarning { EmptySlot, LostSave, NoFreePlace = 3 }
    public string this[MenuWarning warning] => Warnings_Ss[(int)warning];

    /// <summary>
    /// Leaves out 0, 5 and 6, so LoadGame is 1, Settings 4 and Quit 7.
    /// </summary>
    public enum MenuWord { LoadGame = 1, NewGame, Manual, Settings, Quit = 7, OwnCountries, Answers, Tutorial }
    public Label this[MenuWord word] => T_MMN_P_Buttons_BTs[(int)word];

    // The tabs of a new game.
    public enum MapPageWord { Maps, Scenarios }
    public Label this[MapPageWord word] => _NGM_P_MAP_SubTitles_ALL_Ts[(int)word];

    public enum MapWord { Africa = 3 }
    public Label this[MapWord word] => _NGM_P_MAP_Buttons_LP_BTs[(int)word];

    public enum BalanceWord { Difficulty, Age }
    public Label this[BalanceWord word] => T_BAL_P_SubTitles_Ts[(int)word];

    public enum CountriesWord { Organizations, Wars }
    public Label this[CountriesWord word] => _NGM_P_CTR_SubTitles_LP_Ts[(int)word];

    public enum MembersWord { Organization, Members, Pacts, Parameters, Type }
    public Label this[MembersWord word] => _NGM_P_CTR_Organization_SubTitles_Ts[(int)word];

    public enum WarWord { Parameters, SideA, SideB }
    public Label this[WarWord word] => _NGM_P_CTR_War_SubTitles_Ts[(int)word];

    public enum StartWord { Play, Watch }
    public Label this[StartWord word] => _NGM_P_PLA_Buttons_CP_BTs[(int)word];

    public enum PlayerWord { Computer, Player }
    public Label this[PlayerWord word] => _NGM_P_PLA_SubTitles_ALL_Ts[(int)word];
}

/// <summary>Many lists are the two answers of a window, or a single text.</summary>
public static class ShortLists
{
    /// <summary>
    /// Can be asked of any list of labels, also one whose first places mean something else: on the
    /// buttons of the pause panel Accept would give Resume.
    /// </summary>
    extension(Label[] words)
    {
        public Label Accept => words[0];
        // Needs at least two labels and throws on a list of one.
        public Label Cancel => words[1];
        // The same place as Accept, for a list with a single label; it doesn't check that there
        // are no more, and an empty list throws.
        public Label Only => words[0];
    }
}
