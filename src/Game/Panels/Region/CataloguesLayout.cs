/*
 * Makes the parts of the purchase windows and puts them together. The arrays of one catalogue run
 * side by side: place i is the same offer among cards, icons, names and prices, and the buying
 * code passes that place to World, so no array can be reordered alone. A Catalogue ties a window
 * to its tabs and groups and shows one group at a time. Layout hangs the cards in their groups,
 * Fill sets a window with tabs in place of the region panel, and WeaponsOnOffer does the whole
 * work for missiles and planes alike.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>A window of offers. Its groups, where it has several, stand where the buttons of the pages were.</summary>
public sealed record Catalogue(Window Main, Choice[] Tabs, Node[] Groups)
{
    /// <summary>
    /// Shows the group at this place and hides the rest; a place out of range hides them all. Tabs
    /// are read at the same places, so there must be at least as many as groups. A catalogue
    /// without groups, such as the one of upgrades, is left unchanged.
    /// </summary>
    public void Choose(int group)
    {
        for (int i = 0; i < Groups.Length; i++)
        {
            Groups[i].Shown = i == group;
            Choose(Tabs[i], i == group);
        }
    }

    /// <summary>Only the chosen sign has its colour.</summary>
    public static void Choose(Choice tab, bool isChosen)
    {
        tab.Chosen = isChosen;
        // Looks only at the tab's own Children, so a sign put inside another node would keep its
        // colour.
        foreach (var sign in tab.Children.OfType<Image>()) sign.Color = isChosen ? Color.White : Quiet;
    }

    /// <summary>
    /// Also the colour of the stock counts behind the titles, so a change here shows in both
    /// places.
    /// </summary>
    internal static readonly Color Quiet = Color.Hex(0xC6CBD2);
}

partial class CataloguePanel
{
    // Each card is one button; its price stands at its foot.
    public readonly Window CH_P_M_AddUpgrades_Main = new(G_Ico_Upgrades) { Shown = false };
    /// <summary>
    /// The cards share one button name, which therefore cannot tell them apart. TakePressed finds
    /// the pressed one by its place in this array.
    /// </summary>
    public readonly Choice[] CH_P_M_AddUpgrades_IMGs = Many(World.Scene_NumberOf_Upgrades_ForAdd, _ => new Choice("chp add upgrade button", look: Look.Card));
    public readonly Image[] CH_P_M_AddUpgrades_ICOs = Many(World.Scene_NumberOf_Upgrades_ForAdd, _ => new Image { Round = true });
    public readonly Label[] CH_P_M_AddUpgrades_Upgrades_Price_TXTs = Prices(World.Scene_NumberOf_Upgrades_ForAdd),
        CH_P_M_AddUpgrades_Upgrades_Block_TXTs = Many(World.Scene_NumberOf_Upgrades_ForAdd, _ => new Label(TextStyle.Strong, Align.Center));

    public readonly Window CH_P_M_BuildBuildings_Main = new(G_Ico_Buildings) { Shown = false };
    /// <summary>
    /// The order is that of the groups: gold 0, provision 1, recruits 2. Turn is called with these
    /// numbers, and KindOfBuilding has to return the same ones.
    /// </summary>
    public readonly Choice[] CH_P_M_BuildBuildings_ADD_Buttons_IMGs =
    [
        new("chp switch to budildings of gold", G_Ico_Gold, Look.Stack), new("chp switch to budildings of provision", G_Ico_Food, Look.Stack),
        new("chp switch to budildings of recruits", G_Ico_Recruits, Look.Stack),
    ];
    public readonly Choice[] CH_P_M_BuildBuildings_OUTs = Many(World.Scene_NumberOf_Buildings_ForBuild, _ => new Choice("chp build building button", look: Look.Card));
    public readonly Image[] CH_P_M_BuildBuildings_Buildings_ICOs = Many(World.Scene_NumberOf_Buildings_ForBuild, _ => new Image { Round = true });
    public readonly Label[] CH_P_M_BuildBuildings_Buildings_Price_1_TXTs = Prices(World.Scene_NumberOf_Buildings_ForBuild),
        CH_P_M_BuildBuildings_Buildings_Profit_1_TXTs = Many(World.Scene_NumberOf_Buildings_ForBuild, _ => new Label(TextStyle.Value) { Color = Col_Resources_Positive });

    public readonly Window CH_P_M_HireTroops_Main = new(G_Ico_Recruits) { Shown = false };
    /// <summary>
    /// Names count from 1 and places from 0, so "type 1" opens group 0. The finished name must
    /// equal the text in the Button attribute of the method that answers it.
    /// </summary>
    public readonly Choice[] CH_P_M_HT_ADD_Buttons_IMGs = Many(3, i => new Choice($"chp switch to troops of type {i + 1}", look: Look.Stack));
    public readonly Image[] CH_P_M_HT_ADD_Buttons_ICOs = Many(3, _ => new Image());
    /// <summary>
    /// MarkTroops takes its range from the length of this array and reads the other troop arrays at
    /// the same places, so all of them need as many entries.
    /// </summary>
    public readonly Choice[] CH_P_M_HT_Troop_OUTs = Many(7, _ => new Choice("chp hire troop button", look: Look.Card));
    public readonly Image[] CH_P_M_HT_Troop_ICOs = Many(7, _ => new Image { Color = Color.Hex(0xFFF8EA) }), CH_P_M_HT_Uniform_CLRs = Many(7, _ => new Image());
    public readonly Label[] CH_P_M_HT_Price_1_TXTs = Prices(7), CH_P_M_HT_Price_2_TXTs = Prices(7);

    // What is missing for troops, and why none can be hired here at all.
    public readonly Node[] CH_P_M_HT_Troop_Blocked_GOBs = Many(7, _ => new Node());
    public readonly Image[] CH_P_M_HT_Troop_Blocked_ICOs = Many(7, _ => new Image());
    public readonly Label[] CH_P_M_HT_Troop_Blocked_TXTs = Many(7, _ => new Label(TextStyle.Title));
    public readonly Cover CH_P_M_HT_Block_GOB = new() { Color = new(.07f, .09f, .12f, .93f) };
    public readonly Label CH_P_M_HT_Block_TXT_1 = new(TextStyle.Title, Align.Center), CH_P_M_HT_Block_TXT_2 = new(TextStyle.Large, Align.Center);

    public readonly Window CH_P_M_AddMissiles_Main = new("gi:missile-launcher") { Shown = false }, CH_P_M_AddPlanes_Main = new("gi:jet-fighter") { Shown = false };
    public readonly Column CH_P_M_AM_ADD_Buttons_GOB = new(gap: 2), CH_P_M_AP_ADD_Buttons_GOB = new(gap: 2);
    public readonly Choice[] CH_P_M_AM_ADD_Buttons_IMGs = Many(2, i => new Choice($"chp switch to missiles of type {i + 1}", look: Look.Stack)),
        CH_P_M_AP_ADD_Buttons_IMGs = Many(2, i => new Choice($"chp switch to planes of type {i + 1}", look: Look.Stack));
    public readonly Image[] CH_P_M_AM_ADD_Buttons_ICOs = Many(2, _ => new Image()), CH_P_M_AP_ADD_Buttons_ICOs = Many(2, _ => new Image());
    public readonly Column[] CH_P_M_AM_Titles_IMGs = Many(2, _ => new Column()), CH_P_M_AP_Titles_IMGs = Many(2, _ => new Column());
    public readonly Choice[] CH_P_M_AM_OUTs = Many(6, _ => new Choice("chp add missile button", look: Look.Card)), CH_P_M_AP_OUTs = Many(4, _ => new Choice("chp add plane button", look: Look.Card));
    public readonly Image[] CH_P_M_AM_Missiles_ICOs = Many(6, _ => new Image { Round = true }), CH_P_M_AP_Planes_ICOs = Many(4, _ => new Image { Round = true });
    public readonly Label[] CH_P_M_AM_Missiles_Price_1_TXTs = Prices(6), CH_P_M_AP_Planes_Price_1_TXTs = Prices(4),
        CH_P_M_AM_Missiles_Distances = Many(6, _ => new Label(TextStyle.Value)), CH_P_M_AP_Planes_Distances = Many(4, _ => new Label(TextStyle.Value));

    /// <summary>Behind the title: how many the region has, and how many it has room for.</summary>
    readonly Label stockOfMissiles = Stock(), stockOfPlanes = Stock();
    static Label Stock() => new(TextStyle.Header) { Color = Catalogue.Quiet };

    /// <summary>
    /// Static because field initialisers call it, and C# lets those use no instance method. The
    /// same holds for Stock.
    /// </summary>
    static Label[] Prices(int count) => Many(count, _ => new Label());

    /// <summary>
    /// Without tabs and groups the cards stand in the window itself.
    /// </summary>
    Catalogue UpgradeCatalogue => field ??= new(CH_P_M_AddUpgrades_Main, [], []);
    /// <summary>
    /// The rows are made here, so they must be kept: Layout fills them with cards and Choose later
    /// shows and hides them. New rows at each read would leave the cards in groups that Choose does
    /// not reach. There are three tabs, so a fourth kind of building would need a fourth tab.
    /// </summary>
    Catalogue BuildingCatalogue => field ??= new(CH_P_M_BuildBuildings_Main, CH_P_M_BuildBuildings_ADD_Buttons_IMGs, Many(World.BuildingKinds.Length, _ => new Row(gap: 4)));
    Catalogue TroopCatalogue => field ??= new(CH_P_M_HireTroops_Main, CH_P_M_HT_ADD_Buttons_IMGs, Many(3, _ => new Column()));
    Catalogue MissileCatalogue => field ??= new(CH_P_M_AddMissiles_Main, CH_P_M_AM_ADD_Buttons_IMGs, CH_P_M_AM_Titles_IMGs);
    Catalogue PlaneCatalogue => field ??= new(CH_P_M_AddPlanes_Main, CH_P_M_AP_ADD_Buttons_IMGs, CH_P_M_AP_Titles_IMGs);

    public override void Layout()
    {
        // Does not go through Fill, as there are no tabs; the row can therefore begin at 7 from
        // the left, where the other windows have their tabs.
        Game.RegionPanel.InPlaceOfPanel(CH_P_M_AddUpgrades_Main.Says(Texts.CH_P_AddUpgrades_Title_T), "chp open/close add upgrades").Holds(
            new Row(gap: 4) { CH_P_M_AddUpgrades_IMGs }.Inside(left: 7, right: 7, top: 28, bottom: 7));
        for (int i = 0; i < World.Scene_NumberOf_Upgrades_ForAdd; i++)
            CH_P_M_AddUpgrades_IMGs[i].Costs(CH_P_M_AddUpgrades_Upgrades_Price_TXTs[i]).Holds(
                CH_P_M_AddUpgrades_ICOs[i].Size(46, 46).Inside(top: 9),
                Texts.CH_P_M_AddUpgrades_Upgrades_Names[i].As(TextStyle.Row, Align.Center).Wrapped(inTheMiddle: true).Size(0, 28).Inside(left: 2, right: 2, top: 59),
                CH_P_M_AddUpgrades_Upgrades_Block_TXTs[i].Inside(left: 2, right: 2, bottom: 13));

        // The signs go into the tabs before Fill is called, because Fill ends with Choose(0),
        // which colours the signs it finds there. Put in later, they would keep their first colour
        // until a tab is pressed.
        CH_P_M_HT_ADD_Buttons_IMGs.Hold(CH_P_M_HT_ADD_Buttons_ICOs, 17, 17);
        CH_P_M_AM_ADD_Buttons_IMGs.Hold(CH_P_M_AM_ADD_Buttons_ICOs, 17, 17);
        CH_P_M_AP_ADD_Buttons_IMGs.Hold(CH_P_M_AP_ADD_Buttons_ICOs, 17, 17);

        Fill(BuildingCatalogue, Texts.CH_P_BuildBuildings_Title_T, "chp open/close build buildings", RegionPanel.Tabs(CH_P_M_BuildBuildings_ADD_Buttons_IMGs));
        for (int i = 0; i < World.Scene_NumberOf_Buildings_ForBuild; i++)
        {
            // The kind picks both the group of the card and the resource sign beside its profit.
            int kind = World.KindOfBuilding(i);
            BuildingCatalogue.Groups[kind].Add(CH_P_M_BuildBuildings_OUTs[i].Costs(CH_P_M_BuildBuildings_Buildings_Price_1_TXTs[i]));
            CH_P_M_BuildBuildings_OUTs[i].Holds(
                CH_P_M_BuildBuildings_Buildings_ICOs[i].Size(60, 60).Inside(left: 16, top: 15),
                Texts.CH_P_M_BuildBuildings_Buildings_Names[i].As(TextStyle.Title).Wrapped(inTheMiddle: true).Size(0, 40).Inside(left: 90, right: 6, top: 12),
                new Image(RegionPages.resources[kind].Icon).Size(13, 13).Inside(left: 90, top: 57), CH_P_M_BuildBuildings_Buildings_Profit_1_TXTs[i].Inside(left: 107, right: 6, top: 57.5f));
        }

        Fill(TroopCatalogue, Texts.CH_P_HireTroops_Title_T, "chp open/close hire troops", RegionPanel.Tabs(CH_P_M_HT_ADD_Buttons_IMGs));
        Row[] classes = Many(3, _ => new Row(gap: 4).Size(0, 112));
        for (int i = 0; i < 3; i++) TroopCatalogue.Groups[i].Holds(Texts.CH_P_M_HT_Titles_TXTs[i], classes[i]);
        for (int type = 0; type < 7; type++)
        {
            // Classes are numbered from 1, so class 1 goes to row 0 and class 3 to row 2; a 0 or a
            // 4 would fall outside the array.
            classes[World.Troop_Do_Check_What_Class_Is_neone(type) - 1].Add(CH_P_M_HT_Troop_OUTs[type]);
            // The dark image in the blocked node has the same edges as the uniform, ending 37
            // above the foot of the card. If one is moved, the other has to follow.
            CH_P_M_HT_Troop_OUTs[type].Costs(CH_P_M_HT_Price_1_TXTs[type]).Costs(CH_P_M_HT_Price_2_TXTs[type], G_Ico_Recruits).Holds(
                CH_P_M_HT_Uniform_CLRs[type].Inside(left: 1, right: 1, top: 1, bottom: 37), CH_P_M_HT_Troop_ICOs[type].Size(58, 58).Inside(top: 9),
                CH_P_M_HT_Troop_Blocked_GOBs[type].Inside(0, 0, 0, 0).Holds(
                    new Image { Color = new(.07f, .09f, .12f, .72f) }.Inside(left: 1, right: 1, top: 1, bottom: 37),
                    new Image(G_Ico_Blocked).Size(30, 30).Inside(top: 23),
                    CH_P_M_HT_Troop_Blocked_ICOs[type].Size(20, 20).At(-12, -37.5f), CH_P_M_HT_Troop_Blocked_TXTs[type].Size(40).At(22, -37.5f)));
        }
        // Has the same edges as the groups, so it covers the cards of whichever class is chosen
        // and leaves the tabs at the left free.
        CH_P_M_HireTroops_Main.Add(CH_P_M_HT_Block_GOB.Inside(left: 41, right: 7, top: 28, bottom: 7).Holds(
            new Image(G_Ico_Blocked).Size(30, 30).Inside(top: 12), CH_P_M_HT_Block_TXT_1.Size(0, 20).Inside(left: 10, right: 10, top: 48),
            CH_P_M_HT_Block_TXT_2.Wrapped().Size(0, 34).Inside(left: 40, right: 40, top: 74)));

        WeaponsOnOffer(MissileCatalogue, Texts.CH_P_AddMissiles_Title_T, "chp open/close add missiles", CH_P_M_AM_ADD_Buttons_GOB, Texts.CH_P_M_AM_Titles_TXTs,
            CH_P_M_AM_OUTs, CH_P_M_AM_Missiles_ICOs, Texts.CH_P_M_AM_Missiles_Names, CH_P_M_AM_Missiles_Distances, CH_P_M_AM_Missiles_Price_1_TXTs);
        WeaponsOnOffer(PlaneCatalogue, Texts.CH_P_AddPlanes_Title_T, "chp open/close add planes", CH_P_M_AP_ADD_Buttons_GOB, Texts.CH_P_M_AP_Titles_TXTs,
            CH_P_M_AP_OUTs, CH_P_M_AP_Planes_ICOs, Texts.CH_P_M_AP_Planes_Names, CH_P_M_AP_Planes_Distances, CH_P_M_AP_Planes_Price_1_TXTs);
        // Added without a place, since that depends on the width of the title; ShowStock sets it
        // whenever it writes the count.
        CH_P_M_AddMissiles_Main.Add(stockOfMissiles);
        CH_P_M_AddPlanes_Main.Add(stockOfPlanes);
    }

    void ShowStock(Label stock, Label title, int count)
    {
        stock.Text = $"{count} / {World.Scene_NumberOf_PlanesAndMissilesBombs}";
        // The count follows the title, whose width is measured in the same Header style: a title
        // 90 wide puts it at 40 + 90 = 130.
        stock.Size(60, 14).Inside(left: 40 + Stage.Letters.Width(title.Text, TextStyle.Header), top: 4.5f);
    }

    void Fill(Catalogue catalogue, Label title, string closes, Column tabs)
    {
        Game.RegionPanel.InPlaceOfPanel(catalogue.Main.Says(title), closes).Add(tabs.Inside(left: 7, top: 28));
        // All groups get the same rectangle and lie over one another, which works because Choose
        // shows one at a time. A tab column 30 wide at 7 ends at 37, which leaves 4 before the
        // groups at 41.
        foreach (var group in catalogue.Groups) catalogue.Main.Add(group.Inside(left: 41, right: 7, top: 28, bottom: 7));
        // Only the first layout chooses a group. Open does not, so a window opened again still
        // shows the group it was left with.
        catalogue.Choose(0);
    }

    void WeaponsOnOffer(Catalogue catalogue, Label title, string closes, Column tabs, Label[] captions, Choice[] cards, Image[] icons, Label[] names, Label[] distances, Label[] prices)
    {
        foreach (var tab in catalogue.Tabs) tabs.Add(tab.Size(30, 41));
        // Two tabs of 41 and the gap of 2 between them make 41 + 2 + 41 = 84, the height given
        // here. Another tab or gap changes this sum.
        Fill(catalogue, title, closes, tabs.Size(30, 84));
        // The order of the cards decides their group: six missiles split into 0 to 2 and 3 to 5,
        // four planes into 0 to 1 and 2 to 3. The count must be even, for with 7 cards the half is
        // 3 and the last card would be filled below but stand in no group.
        int each = cards.Length / 2;
        for (int i = 0; i < 2; i++) catalogue.Groups[i].Holds(captions[i], new Row(gap: 4) { cards[(each * i)..(each * (i + 1))] }.Size(0, 112));
        for (int i = 0; i < cards.Length; i++)
            cards[i].Costs(prices[i]).Holds(
                icons[i].Size(48, 48).Inside(left: 12, top: 14),
                names[i].As(TextStyle.Name).Wrapped(inTheMiddle: true).Size(0, 34).Inside(left: 70, right: 4, top: 10),
                // How far it flies, in steps from region to region.
                new Image("gi:striking-arrows").Size(12, 12).Inside(left: 70, top: 50), distances[i].Inside(left: 86, right: 4, top: 50));
    }
}
