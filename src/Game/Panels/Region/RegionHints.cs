/*
 * Explains the signs of the region panel in two ways: a hint on each sign, and a plate with three
 * rows that comes up once for each kind of page. RegionHintsLayout builds the plate and hands
 * every sign in NamesOfSigns a label that has no text yet. NameSigns then writes the words into
 * those same labels, on opening the panel and after a change of language. Show in RegionPanel
 * decides when the plate is wanted, and a mark in the settings keeps it from coming twice.
 */
using Engine;
using static Engine.Placing;

namespace Game;

// What the signs of the region panel mean: beside it, once on each device, and always where the pointer rests on one.
partial class RegionPanel
{
    readonly Node HNT_P_CHP_Main = new() { Shown = false };
    readonly Image[] HNT_P_CHP_IMGs = Many(3, _ => new Image());
    readonly Label[] HNT_P_CHP_TXTs = Many(3, _ => new Label(TextStyle.Row));

    void RegionHintsLayout()
    {
        // Rows are 43 apart, so the icons begin at 14, 57 and 100; the last one ends at 113,
        // within the plate's height of 127.
        for (int i = 0; i < 3; i++)
            HNT_P_CHP_Main.Holds(HNT_P_CHP_IMGs[i].Size(13, 13).Inside(left: 6, top: 14 + 43 * i), HNT_P_CHP_TXTs[i].Inside(left: 23, right: 2, top: 14.5f + 43 * i));
        CH_P_Main.Add(HNT_P_CHP_Main.On(Surface.Plate).Size(94, 127));
        foreach (var (sign, name, _) in NamesOfSigns) sign.Hint(name);
        CH_P_MTB_Button_Region_IMG.Hint(Texts[TechnologyWord.Regions]);
        Game.CataloguePanel.CH_P_M_HT_ADD_Buttons_IMGs.Hint(Texts.CH_P_M_HT_Titles_TXTs);
        Game.CataloguePanel.CH_P_M_AM_ADD_Buttons_IMGs.Hint(Texts.CH_P_M_AM_Titles_TXTs);
        Game.CataloguePanel.CH_P_M_AP_ADD_Buttons_IMGs.Hint(Texts.CH_P_M_AP_Titles_TXTs);
    }

    (Button Sign, Label Name, Func<string> Words)[] NamesOfSigns => field ??=
    [
        .. Named(Game.CataloguePanel.CH_P_M_AddUpgrades_IMGs, i => Texts.CH_P_M_AddUpgrades_Upgrades_Descriptions[i]),
        .. Named(Game.CataloguePanel.CH_P_M_BuildBuildings_ADD_Buttons_IMGs, i => Texts.Words_Resources_Ss[i]),
        .. Named([CH_P_ADD_Button_Upgrades_IMG, CH_P_ADD_Button_Buildings_IMG, CH_P_ADD_Button_Statistics_IMG], i => Texts.Words_RegionSlots_Ss[i]),
        .. Named(CH_P_ADD_Button_Upgrades_Slots_IMGs, i => Texts[RegionWord.Garrison + i]),
        .. Named([CH_P_MTB_Button_MoveArmy_Walk_IMG, CH_P_MTB_Button_HealArmy_IMG, CH_P_MTB_Button_DisbandArmy_IMG], i => Texts.Words_ArmyActions_Ss[i]),
        .. Named(Game.MainScreen.stockSigns, i => Texts.Words_Resources_Ss[i]),
        .. Named([CH_P_MTB_Button_MoveArmy_Train_IMG, CH_P_MTB_Button_MoveArmy_Plane_IMG], _ => Texts[ArmyWord.Move]),
        .. Named([CH_P_MTB_Button_Army_IMG], _ => Texts[RegionWord.Army]),
        .. Named([CH_P_MTB_Button_Colonise_IMG], _ => Texts.Other_ColoniseRegion_S),
        .. Named([CH_P_MTB_Button_Ruin_IMG], _ => Texts.Other_LeaveRegion_S),
        .. Named([CH_P_MTB_Button_Propaganda_IMG], _ => Texts.ACT_P_M0_Title_Main_T.Text),
    ];

    /// <summary>
    /// The words stay a function, so each call of NameSigns reads them anew. The index is the
    /// sign's place in its array and must fit the list of words: for the slots, Garrison + 1 and
    /// Garrison + 2 have to be the words of the second and third.
    /// </summary>
    static IEnumerable<(Button, Label, Func<string>)> Named(Button[] signs, Func<int, string> words) =>
        signs.Select((sign, i) => (sign, new Label(), (Func<string>)(() => words(i))));

    public override void LanguageChanged() => NameSigns();

    void NameSigns()
    {
        // NamesOfSigns is built once and kept. Built anew, it would hold new labels, and the signs
        // would go on with the old ones.
        foreach (var (_, name, words) in NamesOfSigns) name.Text = words();
    }

    /// <param name="_ID">0 pages of a region, 1 what an army can do, 2 buildings by what they earn, 3 kinds of troops.</param>
    public void CH_P_Do_On_All_Hints(int _ID)
    {
        // Hiding comes first, so a plate from the page before doesn't stay when the next line
        // returns.
        CH_P_Do_Off_All_Hints();
        // The tutorial returns before the mark is set, so it doesn't use up the one showing.
        if (World.Game_Is_Tutorial || Stage.Settings.Has($"hint chp {_ID}")) return;
        Stage.Settings.Set($"hint chp {_ID}", 1);
        var (icons, words) = _ID switch
        {
            0 => (new[] { G_Ico_Upgrades, G_Ico_Buildings, G_Ico_Statistics }, Texts.Words_RegionSlots_Ss),
            1 => ([G_Ico_Move, G_Ico_Heal, disband], Texts.Words_ArmyActions_Ss),
            2 => ([G_Ico_Gold, G_Ico_Food, G_Ico_Recruits], Texts.Words_Resources_Ss),
            _ => ([.. Game.CataloguePanel.CH_P_M_HT_ADD_Buttons_ICOs.Select(icon => icon.Picture)], [.. Texts.CH_P_M_HT_Titles_TXTs.Select(label => label.Text)]),
        };
        // Three rows are filled whatever the kind, so each list of icons and words needs at least
        // three entries.
        for (int i = 0; i < 3; i++) (HNT_P_CHP_IMGs[i].Picture, HNT_P_CHP_TXTs[i].Text) = (icons[i], "- " + words[i]);
        // Beside the signs that it explains.
        HNT_P_CHP_Main.At(_ID == 1 || UI_Set_UIPosition_ID == 1 ? 350 : -350, -148.5f, Edge.Bottom);
        HNT_P_CHP_Main.Shown = true;
    }

    public void CH_P_Do_Off_All_Hints() => HNT_P_CHP_Main.Shown = false;
}
