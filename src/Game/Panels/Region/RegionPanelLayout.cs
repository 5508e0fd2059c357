/*
 * Holds the widgets of the region panel as fields and nests them under CH_P_Main in Layout. The
 * string given to a button is the name that a handler's [Button] attribute must repeat, so "chp
 * mtb colonise" here is answered by AskToColonise. Layout first fills the main layer with the
 * round buttons, then adds the window with its pages and tabs. Several of those pages belong to
 * ArmyPage, RegionPages and RegionWeapons; they are nested here, and Layout ends by calling the
 * layout methods of RegionPages and RegionWeapons.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class RegionPanel
{
    static readonly Color green = Color.Hex(0x4E9E5B);
    const string disband = "CH_P_MTB disband";

    /// <summary>
    /// Both layers start hidden, and Layout doesn't show them.
    /// </summary>
    internal readonly Layer CH_P_Main = new() { Shown = false }, MUI_P_MainPanel_BelowGradient = new() { Shown = false };
    internal readonly Window CH_P_Window = new();
    internal readonly Label CH_P_Title_Text = new();

    // Left: whose it is, and its two halves.
    readonly Button CH_P_MTB_Button_Country_Flag = new("chp mtb country", look: Look.Round);
    readonly Image CH_P_MTB_Button_Occupant_Flag = new() { Round = true };
    /// <summary>
    /// The army button gets no picture of its own: Layout puts the number of troops on it and the
    /// small plus inside it.
    /// </summary>
    readonly Choice CH_P_MTB_Button_Region_IMG = new("chp switch to region", G_Ico_Region, Look.Round), CH_P_MTB_Button_Army_IMG = new("chp switch to army", look: Look.Round);
    readonly Button CH_P_MTB_Button_Colonise_IMG = new("chp mtb colonise", G_Ico_Colonise, Look.Round);
    readonly Label CH_P_MTB_Button_Army_Troops_TXT = new(), CH_P_MTB_Button_Army_Price_1_TXT = new(TextStyle.Count), CH_P_MTB_Button_Army_Price_2_TXT = new(TextStyle.Count);
    readonly Node CH_P_MTB_Button_Army_Price_GOB = new();
    readonly Image CH_P_MTB_Button_Army_Plus = new("ph:plus-bold") { Round = true, Color = green };

    // Right: what can be done. Each kind of movement shows how often the army can still move.
    internal readonly Button CH_P_MTB_Button_MoveArmy_Walk_IMG = new("chp mtb move walk button", G_Ico_Move, Look.Round),
        CH_P_MTB_Button_MoveArmy_Train_IMG = new("chp mtb move rail button", G_Ico_Upgrade_Railway, Look.Round),
        CH_P_MTB_Button_MoveArmy_Plane_IMG = new("chp mtb move parachute button", G_Ico_Parachute, Look.Round),
        CH_P_MTB_Button_HealArmy_IMG = new("chp mtb heal", G_Ico_Heal, Look.Round),
        CH_P_MTB_Button_DisbandArmy_IMG = new("chp mtb disband", disband, Look.Round),
        CH_P_MTB_Button_Ruin_IMG = new("chp mtb decolonise", G_Ico_Ruin, Look.Round),
        CH_P_MTB_Button_Propaganda_IMG = new("chp mtb propaganda", "gi:megaphone", Look.Round);
    /// <summary>
    /// Matched by position with the first three of ActionsOfPanel: 0 walk, 1 rail, 2 plane.
    /// </summary>
    internal readonly Label[] CH_P_MTB_Button_MoveArmy_TXTs = Many(3, _ => new Label());

    // The buttons of the pages; those on the right belong to upgrades that not every region has.
    internal readonly Node CH_P_M_AdditionalButtons_Main = new();
    readonly Choice CH_P_ADD_Button_Upgrades_IMG = new("chp switch to upgrades", G_Ico_Upgrades, Look.Stack),
        CH_P_ADD_Button_Buildings_IMG = new("chp switch to buildings", G_Ico_Buildings, Look.Stack),
        CH_P_ADD_Button_Statistics_IMG = new("chp switch to statistics", G_Ico_Statistics, Look.Stack);
    /// <summary>
    /// The order is garrison, missiles, planes. Layout pairs these tabs by index with the pictures
    /// in CH_P_ADD_Button_Upgrades_Slots_ICOs, so both arrays must change together.
    /// </summary>
    readonly Choice[] CH_P_ADD_Button_Upgrades_Slots_IMGs =
        [new("chp switch to garrison", look: Look.Stack), new("chp switch to missiles", look: Look.Stack), new("chp switch to planes", look: Look.Stack)];
    /// <summary>
    /// The garrison alone has its picture from the start. The other two begin empty and show
    /// nothing until a picture is set.
    /// </summary>
    internal readonly Image[] CH_P_ADD_Button_Upgrades_Slots_ICOs = [new(G_Ico_Upgrade_Garrison), new(), new()];

    /// <summary>Over pages that can only be looked at.</summary>
    internal readonly Cover CH_P_ClickBlock = new() { Color = default, Shown = false };

    /// <summary>
    /// Built on first use and then kept, because a field initializer can't refer to other fields of
    /// the object. The three movement buttons must stay in front: Layout cuts them off with [..3]
    /// to give them their labels.
    /// </summary>
    Button[] ActionsOfPanel => field ??= [CH_P_MTB_Button_MoveArmy_Walk_IMG, CH_P_MTB_Button_MoveArmy_Train_IMG, CH_P_MTB_Button_MoveArmy_Plane_IMG,
        CH_P_MTB_Button_HealArmy_IMG, CH_P_MTB_Button_DisbandArmy_IMG, CH_P_MTB_Button_Ruin_IMG, CH_P_MTB_Button_Propaganda_IMG];

    public override void Layout()
    {
        // The width of 0 goes with left and right both being given: the strip spans the layer and
        // only its height of 250 is fixed.
        MUI_P_MainPanel_BelowGradient.Holds(new Node().On(Surface.Dusk).Size(0, 250).Inside(left: 0, right: 0, bottom: 0));
        ActionsOfPanel[..3].Say(CH_P_MTB_Button_MoveArmy_TXTs);
        CH_P_MTB_Button_Army_IMG.Says(CH_P_MTB_Button_Army_Troops_TXT).Holds(CH_P_MTB_Button_Army_Plus.Size(13.6f, 13.6f).At(14, 14));
        // Two rows, gold above recruits, 11 apart. The icons end at 26 + 9.5 = 35.5 and the
        // numbers start at 39, which leaves them 62 - 39 - 2 = 21 in width. A longer price needs a
        // wider plate.
        CH_P_MTB_Button_Army_Price_GOB.On(Surface.Plate).Size(62, 27).Holds(
            new Image(G_Ico_Gold).Size(9.5f, 9.5f).Inside(left: 26, top: 3), CH_P_MTB_Button_Army_Price_1_TXT.Inside(left: 39, right: 2, top: 2),
            new Image(G_Ico_Recruits).Size(9.5f, 9.5f).Inside(left: 26, top: 14), CH_P_MTB_Button_Army_Price_2_TXT.Inside(left: 39, right: 2, top: 13));

        // These nodes and the action buttons below get a size but no position here, so where they
        // stand on the map layer can't be read from Layout.
        CH_P_Main.Holds(
            CH_P_MTB_Button_Army_Price_GOB,
            CH_P_MTB_Button_Country_Flag.Size(42, 42),
            CH_P_MTB_Button_Occupant_Flag.Size(20, 20),
            CH_P_MTB_Button_Region_IMG.Size(42, 42),
            CH_P_MTB_Button_Colonise_IMG.Size(42, 42),
            CH_P_MTB_Button_Army_IMG.Size(42, 42));
        foreach (var action in ActionsOfPanel) CH_P_Main.Add(action.Size(42, 42));
        // The order inside the window matters. CH_P_ClickBlock comes after the pages, so it lies
        // over them, and before the tabs, so that a player who may only look can still turn to
        // another page.
        InPlaceOfPanel(CH_P_Window.Says(CH_P_Title_Text), "chp open/close").Holds(
            Game.ArmyPage.CH_P_M_Troops_Army_Morale_Txt.Size(100).Inside(right: 28, top: 5.5f),
            OnPage(Game.RegionPages.CH_P_M_UpgradesAndBuildings_Main), OnPage(Game.RegionPages.CH_P_M_Statistics_Main),
            OnPage(Game.ArmyPage.CH_P_M_Troops_Main), OnPage(Game.RegionWeapons.Missiles.Page), OnPage(Game.RegionWeapons.Planes.Page),
            OnPage(CH_P_ClickBlock),
            CH_P_M_AdditionalButtons_Main.Inside(0, 0, 0, 0).Holds(
                Tabs(CH_P_ADD_Button_Upgrades_IMG, CH_P_ADD_Button_Buildings_IMG, CH_P_ADD_Button_Statistics_IMG).Inside(left: 7, top: 28),
                Tabs(CH_P_ADD_Button_Upgrades_Slots_IMGs).Inside(right: 7, top: 28)));
        CH_P_ADD_Button_Upgrades_Slots_IMGs.Hold(CH_P_ADD_Button_Upgrades_Slots_ICOs, 18, 18);

        Game.RegionPages.UpgradesAndBuildingsLayout();
        Game.RegionPages.StatisticsLayout();
        // Both kinds of weapon share one layout and differ in the words and pictures passed in.
        // The caption function casts WeaponWord to int, so the arrays of titles must keep the
        // order of that enum.
        Game.RegionWeapons.Missiles.Layout(word => Texts.CH_P_Missiles_AboveTitles_Ts[(int)word], Texts.CH_P_Missiles_Strikes_BTs, Texts.CH_P_Missiles_Actions_BTs,
            Game.RegionWeapons.CH_P_M_Missiles_Info_ICO, Texts.CH_P_M_Missiles_Info_Title, Texts.CH_P_M_Missiles_Info_Description);
        Game.RegionWeapons.Planes.Layout(word => Texts.CH_P_Planes_AboveTitles_Ts[(int)word], Texts.CH_P_Planes_Strikes_BTs, Texts.CH_P_Planes_Actions_BTs,
            Game.RegionWeapons.CH_P_M_Planes_Info_ICO, Texts.CH_P_Planes_Note_Title_T, Texts.CH_P_Planes_Note_Descriptions_T);
        RegionHintsLayout();
    }

    /// <summary>The catalogues open in the place of the page that asked for them.</summary>
    internal Window InPlaceOfPanel(Window window, string closes)
    {
        // The panel's own window goes through here too, so a catalogue has the same 600 by 162 and
        // covers it. The name in closes is what both the cross and Escape trigger. The window is
        // returned so that the caller can go on adding its contents to it.
        CH_P_Main.Add(window.Size(600, 162));
        return window.Holds(new Button(closes, "ph:x-bold") { Key = Key.Escape }.Size(15, 15).Inside(right: 5, top: 4.5f));
    }

    /// <summary>Between the buttons of the pages.</summary>
    static T OnPage<T>(T page) where T : Node => page.Inside(left: 41, right: 41, top: 28, bottom: 7);

    /// <summary>
    /// The height fits exactly three tabs: 3 * 41 + 2 * 2 = 127. Placed 7 from the edge and 30
    /// wide, the column ends at 37, just before the pages, which begin at 41. Another tab or a
    /// wider one means changing these numbers and those in OnPage.
    /// </summary>
    internal static Column Tabs(params Choice[] tabs)
    {
        foreach (var tab in tabs) tab.Size(30, 41);
        return new Column(gap: 2) { tabs }.Size(30, 127);
    }
}
