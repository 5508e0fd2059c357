/*
 * Opens and closes the purchase windows of a region, keeps their marks up to date and carries out
 * the purchases. A named button calls Open, which closes what was open, hides the region window
 * and refreshes the new catalogue. A pressed card is found through TakePressed and passed to
 * World, and Tell plays the sound and refreshes the region panel if the outcome is accepted. No
 * field stores which window is open: it is read from Main.Shown, so that flag and the region
 * window have to be switched together.
 */
using Engine;

namespace Game;

// What can be bought for a region: upgrades, buildings, divisions, missiles, planes. Whether it can be paid, and whether there is room, is asked
// of the rules when it is pressed; colours only show it.
public sealed partial class CataloguePanel(GamePlayScr game) : GamePanel(game)
{
    /// <summary>
    /// CloseCatalogues, IsChoosing and RefreshPrices go through this list; a catalogue left out of
    /// it would stay open beside the others and not count as open.
    /// </summary>
    Catalogue[] Catalogues => field ??= [UpgradeCatalogue, BuildingCatalogue, TroopCatalogue, MissileCatalogue, PlaneCatalogue];

    [Button("chp open/close add upgrades")] void OpenUpgrades(ButtonRun run) => Open(UpgradeCatalogue, AUD_UI_Clicked_Heavy, run);
    [Button("chp open/close build buildings")] void OpenBuildings(ButtonRun run) => Open(BuildingCatalogue, AUD_UI_Clicked_Heavy, run);
    [Button("chp open/close hire troops")] void OpenTroops(ButtonRun run) => Open(TroopCatalogue, AUD_Troop_Switched, run);
    [Button("chp open/close add missiles")] void OpenMissiles(ButtonRun run) => Open(MissileCatalogue, AUD_UI_Clicked_Heavy, run);
    [Button("chp open/close add planes")] void OpenPlanes(ButtonRun run) => Open(PlaneCatalogue, AUD_UI_Clicked_Heavy, run);

    /// <summary>In the place of the page that asked for it, and over the darkened map. Open already, it closes.</summary>
    void Open(Catalogue catalogue, string sound, ButtonRun run)
    {
        Stage.Speaker.Play(sound);
        run.HasSounded = true;
        // Has to be read before CloseCatalogues, which hides this window too. Read afterwards it
        // would be true each time, and a second press would reopen the window instead of closing
        // it.
        bool opens = !catalogue.Main.Shown;
        CloseCatalogues();
        Game.RegionPanel.CH_P_Do_Off_All_Hints();
        if (!opens) return;
        if (catalogue == BuildingCatalogue) Game.RegionPanel.CH_P_Do_On_All_Hints(2);
        if (catalogue == TroopCatalogue) Game.RegionPanel.CH_P_Do_On_All_Hints(3);
        catalogue.Main.Shown = true;
        Game.RegionPanel.CH_P_Window.Shown = false;
        // Follows the change of Shown, because Behind gives its colour only while a catalogue is
        // shown.
        Game.Windows.Darken();
        Refresh(catalogue);
    }

    internal void CloseCatalogues()
    {
        // With nothing open the region window is left as it is; without this line it would appear
        // even where it had been hidden for another reason.
        if (!IsChoosing) return;
        foreach (var catalogue in Catalogues) catalogue.Main.Shown = false;
        Game.RegionPanel.CH_P_Window.Shown = true;
        Game.Windows.Darken();
    }

    bool IsChoosing => Array.Exists(Catalogues, catalogue => catalogue.Main.Shown);

    /// <summary>The darkness over the map while one is open.</summary>
    internal Color? Behind => IsChoosing ? behindCatalogue : null;

    static readonly Color behindCatalogue = Shades.Map with { A = .58f };

    [Button("chp switch to budildings of gold")] void BuildingsOfGold(ButtonRun run) => Turn(BuildingCatalogue, 0, AUD_UI_Clicked_Heavy, run);
    [Button("chp switch to budildings of provision")] void BuildingsOfProvision(ButtonRun run) => Turn(BuildingCatalogue, 1, AUD_UI_Clicked_Heavy, run);
    [Button("chp switch to budildings of recruits")] void BuildingsOfRecruits(ButtonRun run) => Turn(BuildingCatalogue, 2, AUD_UI_Clicked_Heavy, run);
    [Button("chp switch to troops of type 1")] void TroopsOfClass1(ButtonRun run) => Turn(TroopCatalogue, 0, AUD_Troop_Switched, run);
    [Button("chp switch to troops of type 2")] void TroopsOfClass2(ButtonRun run) => Turn(TroopCatalogue, 1, AUD_Troop_Switched, run);
    [Button("chp switch to troops of type 3")] void TroopsOfClass3(ButtonRun run) => Turn(TroopCatalogue, 2, AUD_Troop_Switched, run);
    [Button("chp switch to missiles of type 1")] void MissilesOfKind1(ButtonRun run) => Turn(MissileCatalogue, 0, AUD_Troop_Switched, run);
    [Button("chp switch to missiles of type 2")] void MissilesOfKind2(ButtonRun run) => Turn(MissileCatalogue, 1, AUD_Troop_Switched, run);
    [Button("chp switch to planes of type 1")] void PlanesOfKind1(ButtonRun run) => Turn(PlaneCatalogue, 0, AUD_Troop_Switched, run);
    [Button("chp switch to planes of type 2")] void PlanesOfKind2(ButtonRun run) => Turn(PlaneCatalogue, 1, AUD_Troop_Switched, run);

    void Turn(Catalogue catalogue, int group, string sound, ButtonRun run)
    {
        Stage.Speaker.Play(sound);
        run.HasSounded = true;
        // No refresh is needed here: Refresh marks the cards of all groups, also those that are
        // hidden at the time.
        catalogue.Choose(group);
    }

    void Refresh(Catalogue catalogue)
    {
        if (catalogue == UpgradeCatalogue) CH_P_Do_Set_AddingUpgradesPanel(Game.Selection.Shown);
        if (catalogue == BuildingCatalogue) Mark(CH_P_M_BuildBuildings_Buildings_Price_1_TXTs, World.Rules.B_Price_Buildings_Gold);
        if (catalogue == TroopCatalogue) MarkTroops();
        if (catalogue == MissileCatalogue)
        {
            Mark(CH_P_M_AM_Missiles_Price_1_TXTs, World.Rules.B_Price_Missiles_Gold);
            ShowStock(stockOfMissiles, Texts.CH_P_AddMissiles_Title_T, World.Region_Do_Check_HowMany_Missiles_Has(Game.Selection.Shown));
        }
        if (catalogue == PlaneCatalogue)
        {
            Mark(CH_P_M_AP_Planes_Price_1_TXTs, World.Rules.B_Price_Planes_Gold);
            ShowStock(stockOfPlanes, Texts.CH_P_AddPlanes_Title_T, World.Region_Do_Check_HowMany_Planes_Has(Game.Selection.Shown));
        }
    }

    /// <summary>
    /// Price i belongs to label i, so prices needs at least as many entries as labels. Each offer
    /// is judged by itself: with 100 gold, cards at 60 and 80 both count as payable, though not
    /// both together.
    /// </summary>
    void Mark(Label[] labels, float[] prices)
    {
        for (int i = 0; i < labels.Length; i++) labels[i].TooDear = !World.CanPay(Own, new(prices[i]));
    }

    public void CH_P_Do_Set_AddingUpgradesPanel(int _rID)
    {
        Mark(CH_P_M_AddUpgrades_Upgrades_Price_TXTs, World.Rules.B_Price_Upgrades_Gold);
        // The loop ends at the first '-' among the codes, even if cards remain: with '-' at place
        // 2, only cards 0 and 1 are set and later ones keep their state. The pattern also names
        // the current code for use in the body.
        for (int i = 0; i < CH_P_M_AddUpgrades_IMGs.Length && World.Rules.CH_P_M_AddUpgrades_Upgrades_Codes[i] is not '-' and var letter; i++)
        {
            bool has = Array.IndexOf(World.LandReg_Classes[_rID].Upgrades_Types, letter) >= 0;
            CH_P_M_AddUpgrades_IMGs[i].Shown = World.CanHave(_rID, letter);
            // An upgrade the region already has is switched off, and a word takes the place of its
            // price. Whether the card is seen at all is decided apart from this, by CanHave.
            CH_P_M_AddUpgrades_IMGs[i].Off = has;
            CH_P_M_AddUpgrades_Upgrades_Price_TXTs[i].Shown = !has;
            CH_P_M_AddUpgrades_Upgrades_Block_TXTs[i].Text = has ? Texts.Other_Added_S : "";
        }
    }

    void MarkTroops()
    {
        // This cover depends on the region as a whole; what is missing for a single type is marked
        // in the loop below.
        CH_P_M_HT_Block_GOB.Shown = !World.CanHireIn(Own, Game.Selection.Shown);
        (CH_P_M_HT_Block_TXT_1.Text, CH_P_M_HT_Block_TXT_2.Text) = (Texts.Other_Blocked_S, Texts[Phrase.WhereToHire]);
        for (int type = 0; type < CH_P_M_HT_Troop_OUTs.Length; type++)
        {
            var price = World.PriceOfDivision(Own, type);
            var missing = World.MissingFor(Own, Game.Selection.Shown, type);
            // Gold and recruits are tested apart, so that only the price that falls short is
            // marked. With enough gold and too few recruits, price1 stays plain and price2 is too
            // dear.
            Label price1 = CH_P_M_HT_Price_1_TXTs[type], price2 = CH_P_M_HT_Price_2_TXTs[type];
            (price1.Text, price2.Text) = RegionPanel.TextsOf(price);
            (price1.TooDear, price2.TooDear) = (!World.CanPay(Own, new(price.Gold)), !World.CanPay(Own, new(0, Recruits: price.Recruits)));
            // Prices and the sign of what is missing exclude each other: both hang on the same
            // test, one way here and the opposite way for the blocked node.
            price1.Shown = price2.Shown = missing == Refusal.None;
            // The opacity is set to 1 whatever the map colour has.
            CH_P_M_HT_Uniform_CLRs[type].Color = Game.MapView.Colors.Countries[World.LandReg_Classes[Game.Selection.Shown].Army.Owner_Currenting] with { A = 1 };
            CH_P_M_HT_Troop_OUTs[type].Hint(Texts.NameOfDivision(type)).Refuses = missing != Refusal.None;
            CH_P_M_HT_Troop_Blocked_GOBs[type].Shown = missing != Refusal.None;
            CH_P_M_HT_Troop_Blocked_ICOs[type].Picture = missing == Refusal.NoBarrack ? G_Ico_Upgrade_Barrack : G_Ico_Technologies;
            // Barrack levels are shown as they are stored, but technology steps are stored from 0
            // and shown from 1, so a stored 2 reads as 3. With nothing missing the technology
            // branch runs as well, unseen, because its node is hidden.
            int level = missing == Refusal.NoBarrack ? World.Rules.B_Price_Troops_Barrack_Level[type] : World.Rules.B_Price_Troops_Technology_SubLine[type] + 1;
            CH_P_M_HT_Troop_Blocked_TXTs[type].Text = RegionPages.String_Do_Show_Level_Of_Upgrade(level).Trim();
        }
    }

    [Button("chp add upgrade button")]
    void BuyUpgrade(ButtonRun run)
    {
        // A negative number from TakePressed means that no card was pressed, and nothing is
        // bought. Otherwise the place of the card is itself the number of the upgrade given to
        // World.
        if (TakePressed(CH_P_M_AddUpgrades_IMGs) is >= 0 and var upgrade) Tell(World.AddUpgrade(Own, Game.Selection.Shown, upgrade), AUD_Upgrade_Added, run);
    }

    [Button("chp build building button")]
    void BuyBuilding(ButtonRun run)
    {
        if (TakePressed(CH_P_M_BuildBuildings_OUTs) is >= 0 and var building) Tell(World.Build(Own, Game.Selection.Shown, building), AUD_Building_Built, run);
    }

    [Button("chp add missile button")]
    void BuyMissile(ButtonRun run) => BuyWeapon(Weapon.Missile, TakePressed(CH_P_M_AM_OUTs), run);

    [Button("chp add plane button")]
    void BuyPlane(ButtonRun run) => BuyWeapon(Weapon.Plane, TakePressed(CH_P_M_AP_OUTs), run);

    void BuyWeapon(Weapon weapon, int unit, ButtonRun run)
    {
        if (unit >= 0) Tell(World.BuyWeapon(Own, Game.Selection.Shown, weapon, unit), AUD_Troop_Hired, run);
    }

    [Button("chp hire troop button")]
    void HireDivision(ButtonRun run)
    {
        int type = TakePressed(CH_P_M_HT_Troop_OUTs);
        if (type < 0) return;
        var outcome = World.HireDivision(Own, Game.Selection.Shown, type);
        // These two refusals open a question of their own. Every other outcome, good or bad, goes
        // to Tell.
        if (outcome.Refusal == Refusal.NoTechnology) Ask(NoTechnology);
        else if (outcome.Refusal == Refusal.NoBarrack) Ask(NoBarrack(type));
        else Tell(outcome, AUD_Troop_Hired, run);
    }

    /// <summary>What has been bought is heard, and stands in the region.</summary>
    void Tell(Outcome outcome, string sound, ButtonRun run)
    {
        if (!Game.MainScreen.Tell(outcome)) return;
        Stage.Speaker.Play(sound);
        run.HasSounded = true;
        Game.RegionPanel.Refresh();
    }

    /// <summary>After the player has paid: something else may be too dear now.</summary>
    internal void RefreshPrices()
    {
        // Runs the whole Refresh and not just the prices, so stock, blocks and upgrades already
        // added follow too.
        foreach (var catalogue in Catalogues)
            if (catalogue.Main.Shown) Refresh(catalogue);
    }
}
