/*
 * Leads the player through one attack in two stages, told apart by ATK_P_Issue_Type. Opening makes
 * the Battle from the selection, and ShowForecast draws both sides, their shares of strength and
 * the ground, while ShowLine notes in fighters which tile stands for which slot. FightBattle runs
 * that same Battle, redraws those tiles with what is left and fills choicesAfterBattle. Decide
 * then closes the panel, carries out the chosen answer and ends the move.
 */
using Engine;

namespace Game;

// Before a battle its chances, after it what is left of both sides, and what becomes of the region.
public sealed partial class BattlePanel(GamePlayScr game) : GamePanel(game)
{
    /// <summary>"attack" while the chances are shown, "battle result" afterwards.</summary>
    public string ATK_P_Issue_Type = "";

    /// <summary>The one that it was opened for last.</summary>
    public Battle? Battle { get; private set; }

    /// <summary>Up to four, the first is the usual one.</summary>
    Answer[] choicesAfterBattle = [];

    public override Node Main => ATK_P_Main;

    /// <summary>It wants an answer.</summary>
    public override void Leave() { }

    /// <summary>Before the battle it leads back to the map, where the army can still be sent elsewhere.</summary>
    public override void Opening()
    {
        ATK_P_Issue_Type = "attack";
        var defended = World.DefenderOf(Game.Selection.Target);
        // This comes before ShowLine reads the divisions by slot. The slots noted there are used
        // again after the battle, so a new order in between would give tiles to the wrong
        // divisions.
        World.Army_Do_Refresh_Order_Of_Troops_neone(defended.Region, defended.Ground, false);
        ShowForecast(Battle = new(World, Game.Selection.ShownSite, Game.Selection.Target, Game.Selection.ChosenDivisions));
    }

    void ShowForecast(Battle battle)
    {
        var (attacker, defender) = (battle.Attacker, battle.Defender);
        ShowSide(ATK_P_M_Attack_ST_Countries_A_Flag, ATK_P_M_Attack_ST_Countries_A_Name, sideOfAttacker, attacker.Country_ID);
        ShowSide(ATK_P_M_Attack_ST_Countries_B_Flag, ATK_P_M_Attack_ST_Countries_B_Name, sideOfDefender, Game.Selection.CH_P_MoveMode_Passive_Region_Or_Army_Owner_ID);
        ShowLine(AttackerTiles, AttackerClasses, Game.Selection.DivisionsMeant, battle.From);
        ShowLine(DefenderTiles, DefenderClasses, Enumerable.Range(0, World.Scene_NumberOf_Divisions), battle.Defended);

        // Against no troops the attacker gets the whole slider; Share alone would give half if
        // both values were 0.
        bool isDefended = defender.UnitsInArmy_Amt > 0;
        ATK_P_M_Attack_SuccesScales_Morale_Slider.Fill = isDefended ? Share(attacker.Morale, defender.Morale) : 1;
        ATK_P_M_Attack_SuccesScales_Experience_Slider.Fill = isDefended ? Share(attacker.Rangs, defender.Rangs) : 1;
        for (int i = 0; i < 3; i++) ATK_P_M_Attack_SuccesScales_Troops_Sliders[i].Fill = Share(attacker.Class_Power[i + 1], defender.Class_Power[i + 1]);
        // Powers of 124 and 126 give .496, which the text without decimals would round to 50%.
        // Lowered to .49 it reads 49%, in the negative colour.
        float chance = Share(attacker.Power, defender.Power);
        // Half is only shown where it is enough.
        if (chance is >= .49f and < .5f) chance = .49f;
        ATK_P_M_Attack_SuccesScales_Army_Slider.Fill = chance;
        ATK_P_M_Attack_SuccesScales_Army_Txt.Text = $"{chance * 100:0}%";
        // It is no chance: half is always enough, and less never is.
        ATK_P_M_Attack_SuccesScales_Army_Txt.Color = chance >= .5f ? Col_Resources_Positive : Col_Resources_Negative;
        ShowGround(battle);

        ATK_P_M_Attack_Forecast.Shown = true;
        ATK_P_M_Attack_VictoryDefeat_Main.Shown = false;
        linesOfBattle.Inside(top: 84);
        SizeBattle(answers: 2);
    }

    /// <summary>
    /// The part that a has in both together: 30 against 10 gives .75, 30 against 0 gives 1. Equal
    /// values are caught first, which also keeps 0 against 0 from becoming NaN.
    /// </summary>
    static float Share(float a, float b) => a == b ? .5f : a / (a + b);

    /// <summary>
    /// A negative country means a neutral side: it gets the neutral name and colour and no flag,
    /// and the number isn't used as an index.
    /// </summary>
    internal void ShowSide(Image flag, Label name, Node side, int country)
    {
        flag.Shown = country >= 0;
        name.Name(country < 0 ? Texts.Other_NeutralCountry_S : World.Country_Do_Return_Name(country), Stage.Letters);
        side.SurfaceColor = country < 0 ? Col_DiplomacyStatus_Neutral : Game.MapView.Colors.Countries[country] with { A = 1 };
        if (country >= 0) flag.Picture = GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[country]);
    }

    /// <summary>The place among the tiles of each division that fights, and its slot in the army.</summary>
    readonly List<(DivisionTile Tile, int Slot, bool Attacks)> fighters = [];

    /// <summary>
    /// Fills the tiles of one side and counts its divisions by class. The side is told by whether
    /// tiles is the very array AttackerTiles, so a copy of that would count as the defender's.
    /// </summary>
    void ShowLine(DivisionTile[] tiles, ClassStrip strip, IEnumerable<int> slots, Site site)
    {
        bool attacks = tiles == AttackerTiles;
        // Only the old entries of this side go; those of the other side must stay for FightBattle.
        fighters.RemoveAll(fighter => fighter.Attacks == attacks);
        foreach (var tile in tiles) tile.Show(null);
        var classes = new int[4];
        foreach (int slot in slots)
        {
            if (Game.ArmyPage.FaceOf(site, slot) is not { } face) continue;
            // The next free tile, not the one with the number of the slot: divisions in slots 0, 2
            // and 5 stand on tiles 0, 1 and 2.
            var tile = tiles[fighters.Count(fighter => fighter.Attacks == attacks)];
            tile.Show(face);
            fighters.Add((tile, slot, attacks));
            classes[World.Troop_Do_Return_Data_neone(DivisionValue.Class, site.Ground, site.Region, slot, false)]++;
        }
        strip.Show(classes);
    }

    /// <summary>The land, and the two fortifications that each age has, the stronger one first.</summary>
    void ShowGround(Battle battle)
    {
        int region = battle.To.Region;
        bool isSea = battle.To.Ground == Ground.Sea;
        // At sea no landscape is looked up, and the 0 goes unused, because the next line asks for
        // isSea first.
        int landscape = isSea ? 0 : World.Map.Lregs_Landscapes_IDs[region];
        grounds[0].Show(isSea ? G_Ico_Upgrade_Port : G_Landscapes[landscape], isSea ? Texts.Landscape_Sea_S : Texts.Landscapes_Ss[landscape]);
        int place = 1;
        if (!isSea && battle.Region_Defender_Controlled_ByEnemy)
            foreach (char letter in (char[])[UpgradeType.Fortress, UpgradeType.Wall, UpgradeType.Bunker, UpgradeType.Trench])
                if (World.Region_Do_Check_Level_Of_Certain_Upgrade(region, letter) is > 0 and var level && place < grounds.Length)
                    grounds[place++].Show(Game.CataloguePanel.PicturesOfUpgrade(letter).Large,
                        Texts.CH_P_M_AddUpgrades_Upgrades_Names[World.Upgrade_Do_Return_ID_From_Type(letter)].Text + RegionPages.String_Do_Show_Level_Of_Upgrade(level));
        for (; place < grounds.Length; place++) grounds[place].Show("", "");
    }

    [Button("atk button a")]
    void BattleButtonA()
    {
        if (ATK_P_Issue_Type == "attack") FightBattle();
        else Decide(0);
    }

    [Button("atk button b")]
    void BattleButtonB()
    {
        if (ATK_P_Issue_Type == "attack") Close();
        else Decide(1);
    }

    [Button("atk button c")] void BattleButtonC() => Decide(2);
    [Button("atk button d")] void BattleButtonD() => Decide(3);

    void FightBattle()
    {
        // Without a battle, or if the attack isn't done, the forecast stays and the buttons keep
        // their first meaning.
        if (Battle is not { } battle || !World.Attack(Own, Game.Selection.Errand.How, battle).IsDone) return;
        ATK_P_Issue_Type = "battle result";
        foreach (var (tile, slot, attacks) in fighters)
        {
            var site = attacks ? battle.From : battle.Defended;
            // An army may be gone after the battle, so that is asked before its slots are read; a
            // garrison needs no such test. Below, a bar under .1 counts as lost too.
            bool isAlive = site.Ground == Ground.Garrison || World.HasArmy(site);
            if (isAlive && Game.ArmyPage.FaceOf(site, slot) is { Bar: >= .1f } face) tile.Show(face);
            else tile.ShowLost();
        }
        bool wins = battle.BattleResult == BattleResult.Victory;
        ATK_P_M_Attack_VictoryDefeat_TXT.Text = Texts[wins ? BattleWord.Victory : BattleWord.Defeat];
        ATK_P_M_Attack_VictoryDefeat_Main.SurfaceColor = wins ? Col_Result_Positive : Col_Result_Negative;
        float beside = Stage.Letters.Width(ATK_P_M_Attack_VictoryDefeat_TXT.Text, TextStyle.Triumph) / 2 + 40;
        for (int i = 0; i < laurelsOfVictory.Length; i++) laurelsOfVictory[i].At(i == 0 ? -beside : beside, 0).Shown = wins;
        ATK_P_M_Attack_Forecast.Shown = false;
        ATK_P_M_Attack_VictoryDefeat_Main.Shown = true;
        linesOfBattle.Inside(top: 142);
        // The order of the offers is that of the buttons, and Decide picks by the same number. If
        // nothing can be taken, a single answer to accept is left.
        choicesAfterBattle = battle.CanTake ? [.. battle.SpoilsOnOffer().Select(spoils => ChoiceOf(spoils, battle))] : [new(G_Ico_Accept, Texts.Other_Accept_S)];
        for (int i = 0; i < ATK_P_Buttons_GOBs.Length; i++)
        {
            ATK_P_Buttons_GOBs[i].Shown = i < choicesAfterBattle.Length;
            if (i < choicesAfterBattle.Length) (ATK_P_Buttons_GOBs[i].Picture, ATK_P_Buttons_TXTs[i].Text) = (choicesAfterBattle[i].Icon, choicesAfterBattle[i].Words);
        }
        SizeBattle(choicesAfterBattle.Length);
        WakeLater(ATK_P_Buttons_GOBs, seconds: .4f);
    }

    Answer ChoiceOf(Spoils spoils, Battle battle)
    {
        int owner = battle.To.Ground == Ground.Sea ? -1 : World.LandReg_Owner_Currenting[battle.To.Region];
        // Freeing a region names the owner who gets it back, unless that is the attacker himself.
        var (icon, words) = spoils switch
        {
            Spoils.Occupy => (G_Ico_Occupy, Texts.Other_OccupyRegion_S),
            Spoils.Free => (G_Ico_Deoccupy, owner == battle.Attacker.Country_ID ? Texts.Other_DeOccupyRegion_S : Texts.Other_DeOccupyRegionAndReturn_S + World.Country_Do_Return_Name(owner)),
            Spoils.Conquer => (G_Ico_Region, Texts.Other_ConquerRegion_S),
            _ => (G_Ico_Move, Texts.Other_MoveToRegion_S),
        };
        // The deed is only stored here; World.Take runs when Decide invokes it.
        return new(icon, words, () =>
        {
            World.Take(Own, spoils, battle);
            return null;
        });
    }

    void Decide(int which)
    {
        // A number beyond the choices does nothing and leaves the panel open.
        if (choicesAfterBattle.ElementAtOrDefault(which) is not { } choice) return;
        Close();
        choice.Deed?.Invoke();
        Game.Selection.EndMove(isCancelled: false);
    }
}
