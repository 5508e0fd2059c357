/*
 * Builds the strike window and fills its row of targets. Layout places both sides, the strike
 * types, the slider and two rows of tiles, one for divisions and one for buildings or upgrades.
 * When the panel opens, ShowTargets picks the row and gives each target its strength; it must run
 * before ChooseType, which works out losses from the targets and then calls PlaceSlider. The
 * slider and the tiles share the same steps, so a change to one must be made to the other.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class StrikePanel
{
    /// <summary>The handle of the slider stands over what it aims at, so its steps are those of the targets.</summary>
    const float stepOfDivisions = 54, stepOfThings = 100;

    internal readonly Layer STK_P_Main = new() { Shown = false };
    readonly Label STK_P_Title_Text = new();
    readonly Node sideOfStriker = new(), sideOfTarget = new();
    readonly Image STK_P_Country_A_Flag = new(), STK_P_Country_B_Flag = new(), STK_P_Unit_Ico = new() { Round = true };
    readonly Label STK_P_Country_A_Name = new(TextStyle.Title), STK_P_Country_B_Name = new(TextStyle.Title, Align.Right), STK_P_Unit_Type_Txt = new(TextStyle.Strong, Align.Center);

    // The types on offer, and the chosen one.
    readonly Choice[] STK_P_SB_OUTs = Many(3, _ => new Choice("stk button strike type", look: Look.Row) { End = RowEnd.Check });
    /// <summary>
    /// Label i belongs to choice i of STK_P_SB_OUTs. Opening hides the choices beyond the types on
    /// offer, so a fourth type would need a longer array here.
    /// </summary>
    readonly Label[] STK_P_SB_TXTs = Many(3, _ => new Label());
    readonly Image STK_P_SB_Selected_Ico = new() { Round = true };
    readonly Label STK_P_SB_Selected_Title = new(TextStyle.Name), STK_P_SB_Selected_Description = new(TextStyle.Note), STK_P_SB_Selected_Price_In_Gold_TXT = new(TextStyle.Price, Align.Right);
    /// <summary>
    /// Layout gives it only a size. ChooseType sets its distance from the right by the width of the
    /// price, so that it stands just before the number.
    /// </summary>
    readonly Image gold = new(G_Ico_Gold);

    /// <summary>
    /// Its name leads to Aim, which reads the value as the place aimed at.
    /// </summary>
    readonly Slider STK_P_Slider_Slider = new("stk button slider", 8) { Aim = "gi:crosshair" };
    /// <summary>Off while it would hit nothing.</summary>
    readonly Button strike = new("stk button a", G_Ico_Strike, Look.Danger) { Key = Key.Enter };
    /// <summary>
    /// Both rows lie in the same place; ShowTargets shows one of them.
    /// </summary>
    readonly Node STK_P_Troops_GOB = new(), STK_P_UpgradesBuildings_GOB = new();
    DivisionTile[] Divisions => field ??= World.Fill(World.Scene_NumberOf_Divisions, () => new DivisionTile(isSmall: false));
    readonly ThingTile[] things = World.Fill(World.Scene_NumberOf_Buildings_and_Upgrades_UUI, () => new ThingTile());
    /// <summary>
    /// Target i wraps the place and the strength bar of tile i, so a slot number means the same in
    /// both arrays. They are built once and kept, as the targets must go on pointing to the tiles
    /// on screen.
    /// </summary>
    StrikeTarget[] DivisionTargets => field ??= [.. Divisions.Select(tile => new StrikeTarget(tile.Place, tile.Strength))];
    StrikeTarget[] ThingTargets => field ??= [.. things.Select(tile => new StrikeTarget(tile.Place, tile.Health))];
    /// <summary>
    /// Looked up anew each time, because the target can differ from one opening to the next.
    /// Buildings and upgrades use the same tiles.
    /// </summary>
    StrikeTarget[] TargetsShown => Target == StrikeOn.Army ? DivisionTargets : ThingTargets;

    public override void Layout()
    {
        var window = new Window(G_Ico_Strike);
        // The width adds up from the middle row: 12 + 190 + 12 + 398 + 12 = 624. Widening the list
        // of types or the description means changing the other or the window.
        STK_P_Main.Holds(window.Says(STK_P_Title_Text).Size(624, 424).At(0, 0).Holds(
            sideOfStriker.On(Surface.Side).Inside(left: 2, top: 23, bottom: 2).Size(270), sideOfTarget.On(Surface.Against).Inside(right: 2, top: 23, bottom: 2).Size(270),
            STK_P_Country_A_Flag.Size(60, 40).Inside(left: 12, top: 31), STK_P_Country_A_Name.Size(130, 20).Inside(left: 82, top: 41),
            STK_P_Country_B_Flag.Size(60, 40).Inside(right: 12, top: 31), STK_P_Country_B_Name.Size(130, 20).Inside(right: 82, top: 41),
            new Image("own:flight") { Color = Color.Hex(0xF2CF8A) with { A = .55f } }.Size(184, 184).Inside(top: 2),
            STK_P_Unit_Ico.Size(28, 28).Inside(top: 29), STK_P_Unit_Type_Txt.Size(180).Inside(top: 59),

            Texts.STK_P_StrikeType_Title_T.As(TextStyle.Caption).Inside(left: 12, right: 12, top: 79),
            new Column(gap: 1.5f) { STK_P_SB_OUTs.Say(STK_P_SB_TXTs) }.Size(190, 79.5f).Inside(left: 12, top: 94),
            new Node().On(Surface.Well).Size(398, 79.5f).Inside(right: 12, top: 94).Holds(
                STK_P_SB_Selected_Ico.Size(42, 42).Inside(left: 13), STK_P_SB_Selected_Title.Size(0, 16).Inside(left: 66, right: 92, top: 13),
                STK_P_SB_Selected_Description.Wrapped().Size(0, 40).Inside(left: 66, right: 92, top: 32),
                gold.Size(17, 17), STK_P_SB_Selected_Price_In_Gold_TXT.Size(56, 20).Inside(right: 16)),

            Texts.STK_P_Epicenter_Title_T.As(TextStyle.Caption).Inside(left: 12, right: 12, top: 183),
            STK_P_Slider_Slider.Inside(top: 198), STK_P_Troops_GOB.Size(600, 124).Inside(top: 221), STK_P_UpgradesBuildings_GOB.Size(600, 124).Inside(top: 221),
            new Column
            {
                strike.Says(Texts.STK_P_Buttons_BTs.Accept).Size(0, 29),
                new Button("stk button b", "ph:x-bold") { Key = Key.Escape }.Says(Texts.STK_P_Buttons_BTs.Cancel).Size(0, 29),
            }.Inside(left: 12, right: 12, bottom: 12)));
        PlaceTargets(STK_P_Troops_GOB, DivisionTargets, stepOfDivisions);
        PlaceTargets(STK_P_UpgradesBuildings_GOB, ThingTargets, stepOfThings);
    }

    /// <summary>
    /// Sets the targets in a row around the middle of the page and lays a clear cover over them,
    /// which has to be added last to catch the presses.
    /// </summary>
    static void PlaceTargets(Node page, StrikeTarget[] targets, float step)
    {
        // Five targets with a step of 100 stand at -200, -100, 0, 100 and 200; four stand at -150,
        // -50, 50 and 150. The 2f keeps the half step that whole-number division would lose.
        for (int i = 0; i < targets.Length; i++) page.Add(targets[i].Place.At((i - (targets.Length - 1) / 2f) * step, 0));
        // They can only be looked at.
        page.Add(new Cover { Color = default }.Inside(0, 0, 0, 0));
    }

    void PlaceSlider(int highest, int aim)
    {
        STK_P_Slider_Slider.Highest = highest;
        STK_P_Slider_Slider.Value = aim;
        // As long as the steps between the first and the last aim. With highest 4 and a step of
        // 100 it is 400 long and reaches over five tiles. With highest 2 it is 200 long and, being
        // centred, reaches over the middle three, so aim 0 then stands over slot 1 and not slot 0.
        STK_P_Slider_Slider.Size(highest * (Target == StrikeOn.Army ? stepOfDivisions : stepOfThings), 20);
    }

    void ShowTargets()
    {
        (STK_P_Troops_GOB.Shown, STK_P_UpgradesBuildings_GOB.Shown) = (Target == StrikeOn.Army, Target != StrikeOn.Army);
        // The order is refreshed before any slot is read, so that the tiles, the strengths and the
        // slots that the strike will hit all follow the same order.
        if (Target == StrikeOn.Army) World.Army_Do_Refresh_Order_Of_Troops_neone(Region, Site.Ground, false);
        if (Target == StrikeOn.Upgrade) World.UUI_US_Do_RefreshOrder(Region);
        if (Target == StrikeOn.Building) World.Buildings_Do_RefreshOrder(Region);
        for (int slot = 0; slot < TargetsShown.Length; slot++)
        {
            if (Target == StrikeOn.Army) Divisions[slot].Show(Game.ArmyPage.FaceOf(Site, slot));
            if (Target == StrikeOn.Upgrade) ShowUpgrade(things[slot], slot);
            if (Target == StrikeOn.Building) ShowBuilding(things[slot], slot);
            // The strength from which the losses are worked out. An empty slot gets 0, a division
            // its bars and a building its health.
            TargetsShown[slot].Show(Target switch
            {
                StrikeOn.Army => World.ArmyIn(Site).Divisions_Types[slot] >= 0 ? World.ArmyIn(Site).Divisions_Bars[slot] : 0,
                StrikeOn.Building => World.LandReg_Classes[Region].Buildings_Types[slot] == World.NoBuilding ? 0 : World.LandReg_Classes[Region].Buildings_Health[slot],
                // Whatever hits it, it is gone.
                _ => World.LandReg_Classes[Region].Upgrades_Types[slot] == '-' ? 0 : 1,
            });
        }
    }

    void ShowUpgrade(ThingTile tile, int slot)
    {
        // Negative when the slot has no known upgrade; the tile is then cleared, since the number
        // is used as an index below. An upgrade shows its level after its name and no health.
        int upgrade = World.Upgrade_Do_Return_ID_From_Type(World.LandReg_Classes[Region].Upgrades_Types[slot]);
        if (upgrade < 0) tile.Clear();
        else tile.Show(Game.CataloguePanel.CH_P_M_AddUpgrades_ICOs[upgrade].Picture,
            Texts.CH_P_M_AddUpgrades_Upgrades_Names[upgrade].Text + RegionPages.String_Do_Show_Level_Of_Upgrade(World.LandReg_Classes[Region].Upgrades_Levels[slot]), hasHealth: false);
    }

    void ShowBuilding(ThingTile tile, int slot)
    {
        // Negative for an empty slot, which clears the tile that an earlier opening may have
        // filled.
        int building = Game.RegionPages.Building_Do_Return_ID(Region, slot);
        if (building < 0) tile.Clear();
        else tile.Show(Game.CataloguePanel.CH_P_M_BuildBuildings_Buildings_ICOs[building].Picture, Texts.CH_P_M_BuildBuildings_Buildings_Names[building].Text, hasHealth: true);
    }
}
