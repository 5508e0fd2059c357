/*
 * Tests the rules of a region directly on the world, with no panel in between. A test writes the
 * region's arrays or calls the world's methods, then compares slots, strings or income with values
 * worked out beforehand. Divisions and buildings sit in arrays in which -1 or "--" marks an empty
 * place, while missiles are pairs of characters in one string for the region. Income is measured
 * before and after a change, so that what the country earns elsewhere drops out.
 */
using Game;
using Xunit;

namespace Tests;

/// <summary>What stands in a region: divisions, upgrades, buildings, missiles and planes.</summary>
public sealed class RegionTests : IDisposable
{
    const int R = 10, Other = 11;
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    Region Here => game.World.LandReg_Classes[R];

    public RegionTests() => game = Games.New(stage, players: netherlands);
    public void Dispose() => stage.Dispose();

    [Fact]
    public void DivisionsStandInOrder()
    {
        game.World.LandReg_Classes[R].Army.isAlive = true;
        new[] { -1, 4, -1, 0, 6, -1, -1, 3, -1, 0 }.CopyTo(Here.Army.Divisions_Types, 0);
        // Strength is ten times the type, so a bar that lost its division in the sorting would
        // show: type 3 must arrive with 30.
        for (int i = 0; i < 10; i++) Here.Army.Divisions_Bars[i] = 10 * Here.Army.Divisions_Types[i];
        game.World.Army_Do_Refresh_Order_Of_Troops_neone(R, Ground.Land, true);
        Assert.Equal([0, 0, 3, 4, 6, -1, -1, -1, -1, -1], Here.Army.Divisions_Types);
        Assert.Equal([0, 0, 30, 40, 60], Here.Army.Divisions_Bars[..5]);
    }

    [Fact]
    public void AnArmyMovesSplitsAndChangesPlaces()
    {
        int owner = game.World.LandReg_Owner_Currenting[R];
        foreach (int r in (int[])[R, Other])
            if (game.World.LandReg_Classes[r].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        game.World.Army_Do_Action(ArmyAction.Hire, R, Ground.Land);
        // Slot 0 already has type 0 from the hiring; with types 1 to 3 added, type and slot agree.
        for (int slot = 1; slot < 4; slot++) game.World.Troop_Do_Add_neone(owner, Ground.Land, R, slot, slot);
        game.World.LandReg_Classes[R].Army.MovePoints = 3;

        // Divisions 1 and 3 go to sea, the others stay.
        game.World.Army_Do_Move_Swap_Attack_Talk_neone(March.Move, R, 0, Ground.Land, Ground.Sea, who: [1, 3]);
        // Those who leave keep their slot numbers, and the gaps on both sides are not closed.
        Assert.Equal([0, -1, 2, -1], Here.Army.Divisions_Types[..4]);
        Assert.Equal([-1, 1, -1, 3], game.World.SeaReg_Classes[0].Army.Divisions_Types[..4]);
        Games.CheckCounters(game);

        game.World.Army_Do_Move_Swap_Attack_Talk_neone(March.Swap, R, 0, Ground.Land, Ground.Sea);
        Assert.Equal((2, 1), (game.World.LandReg_Classes[R].Army.MovePoints, game.World.SeaReg_Classes[0].Army.MovePoints));
        game.World.Army_Do_Move_Swap_Attack_Talk_neone(March.Move, R, Other, Ground.Land, Ground.Land);
        // After the swap divisions 1 and 3 are on land, so they are the ones that go on, and R is
        // left without a living army.
        Assert.Equal((false, true, 1), (game.World.LandReg_Classes[R].Army.isAlive, game.World.LandReg_Classes[Other].Army.isAlive, game.World.LandReg_Classes[Other].Army.Divisions_Types[1]));
        Games.CheckCounters(game);
    }

    /// <summary>Its rank, strength, morale, flag and home go with a division, wherever it goes.</summary>
    /// <param name="place">Where it is found then.</param>
    [Theory]
    [InlineData("stand in order", R, 1)]
    [InlineData("go on", Other, 3)]
    [InlineData("go alone", Other, 3)]
    [InlineData("change places", Other, 3)]
    public void ADivisionStaysWhatItIs(string deed, int region, int place)
    {
        foreach (int r in (int[])[R, Other])
        {
            if (game.World.LandReg_Classes[r].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
            // A swap needs an army in Other as well; for the moves Other stays empty, so slot 3 is
            // free there.
            if (r == R || deed == "change places") game.World.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
        }
        var army = Here.Army;
        (army.Divisions_Types[3], army.Divisions_Rangs[3], army.Divisions_Bars[3], army.Divisions_Morales[3], army.Divisions_Flags[3], army.Divisions_Homes[3]) = (2, 5, 61, 37, 9, 77);
        int[] All(int r, int slot) => [.. Enum.GetValues<DivisionValue>().Select(value => game.World.Troop_Do_Return_Data_neone(value, Ground.Land, r, slot, false))];
        int[] before = All(R, 3);
        if (deed == "stand in order") game.World.Army_Do_Refresh_Order_Of_Troops_neone(R, Ground.Land, false);
        else game.World.Army_Do_Move_Swap_Attack_Talk_neone(deed == "change places" ? March.Swap : March.Move, R, Other, Ground.Land, Ground.Land, deed == "go alone" ? [3] : null);
        // In sorting, type 2 comes from slot 3 to slot 1, behind the type 0 that hiring put in
        // slot 0; the other deeds leave it in slot 3.
        Assert.Equal(before, All(region, place));
    }

    [Fact]
    public void UpgradesBringAndTakeWhatBelongsToThem()
    {
        game.World.Upgrade_Do_Add('g', R, 0);
        game.World.Upgrade_Do_Add('m', R, 1);
        game.World.Missile_Do_Add(R, 2, "b1");
        // Slot 2 is characters 4 and 5 of the string. The lookup gives 4 for the b1 there, and -1
        // for the empty slot 1.
        Assert.Equal(("----b1--", 4, -1), (game.World.LandReg_Missiles[R], game.World.Region_Do_Check_What_Missile_Or_Plane_Has_Unit_ID(R, 2, Weapon.Missile),
            game.World.Region_Do_Check_What_Missile_Or_Plane_Has_Unit_ID(R, 1, Weapon.Missile)));
        // At level 1 the garrison's first place has type 0 and its last is empty; at the highest
        // level, 3, they hold types 2 and 6.
        Assert.Equal((0, -1), (Here.Garrison_Types[0], Here.Garrison_Types[9]));
        game.World.Region_AI_Upgrade_DoSetMaxLevel(R, game.World.Rules.CH_P_M_AddUpgrades_ID_Of_Garrison);
        Assert.Equal((2, 6, 3), (Here.Garrison_Types[0], Here.Garrison_Types[9], game.World.Region_Do_Check_Level_Of_Certain_Upgrade(R, 'g')));

        // Putting p in the place of m takes the missiles away too, while the count stays at two.
        game.World.Upgrade_Do_Replace('m', 'p', R, 1);
        Assert.Equal((true, false, 2, "--------"), (Here.HasPort, Here.HasMissiles, Here.UpgradeCount, game.World.LandReg_Missiles[R]));
        game.World.Upgrades_Do_Remove_All(R);
        Assert.Equal((false, false, 0, -1), (Here.HasPort, Here.HasGarrison, Here.UpgradeCount, Here.Garrison_Types[0]));
    }

    /// <summary>A missile keeps its place when the other region has none free.</summary>
    [Fact]
    public void MissilesAreRebased()
    {
        (game.World.LandReg_Missiles[R], game.World.LandReg_Missiles[Other]) = ("a0--b0--", "a1a1----");
        // b0 goes to the first free place, the third, and slot 2 is emptied at home.
        game.World.Missile_Do_Rebase(R, Other, slot: 2);
        Assert.Equal(("a0------", "a1a1b0--"), (game.World.LandReg_Missiles[R], game.World.LandReg_Missiles[Other]));
        game.World.LandReg_Missiles[Other] = "a1a1a1a1";
        game.World.Missile_Do_Rebase(R, Other, slot: 0);
        Assert.Equal("a0------", game.World.LandReg_Missiles[R]);
        // Left over in an age that knows no missiles.
        game.World.Game_Do_Set_Age(2);
        Assert.Equal(-1, game.World.Region_Do_Check_What_Missile_Or_Plane_Has_Unit_ID(R, 0, Weapon.Missile));
    }

    /// <summary>
    /// Kinds are tried in their order, and one that can't be paid for is passed over: with 550, g1
    /// takes 400 and the 150 left go to r0, although p comes before r. A lower building counts as
    /// missing, so g0 becomes g1 for 400. The method returns the gold spent, not what is left.
    /// </summary>
    [Theory]
    // Buildings before, kinds, gold, buildings after, cost.
    [InlineData("-- -- --", "gpr", 1000, "g1 p1 r1", 950)]
    [InlineData("-- -- --", "gpr", 550, "g1 r0 --", 550)]
    [InlineData("-- -- --", "g", 150, "-- -- --", 0)]
    [InlineData("g0 p0 --", "g", 400, "g1 p0 --", 400)]
    [InlineData("g1 -- --", "g", 900, "g1 -- --", 0)]
    public void TheAutomaticBuildingBuildsWhatIsMissing(string before, string kinds, float gold, string after, float cost)
    {
        before.Split(' ').CopyTo(Here.Buildings_Types, 0);
        float paid = game.World.Regions_Building_Do_Build(R, gold, kinds);
        Assert.Equal((after, cost), (string.Join(' ', Here.Buildings_Types), paid));
    }

    [Fact]
    public void BuildingsAreOrderedAndHealedForWhatIsMissing()
    {
        new[] { "r0", "--", "g1" }.CopyTo(Here.Buildings_Types, 0);
        new[] { 40, 100, 75 }.CopyTo(Here.Buildings_Health, 0);
        game.World.Buildings_Do_RefreshOrder(R);
        Assert.Equal("g1 r0 --", string.Join(' ', Here.Buildings_Types));
        // Health has followed its building through the sorting. g1 lacks 25 of 100 and costs a
        // quarter of 400, which is 100; r0 lacks 60 and costs 60 percent of 150, which is 90; an
        // empty place costs nothing.
        Assert.Equal((100, 90, 0),
            (game.World.Building_Do_Return_Price_For_Healing(R, 0), game.World.Building_Do_Return_Price_For_Healing(R, 1),
            game.World.Building_Do_Return_Price_For_Healing(R, 2)));
    }

    [Fact]
    public void MoreOfOneIdeologyIsLessOfTheOthers()
    {
        new[] { .4f, .2f, .4f, 0, 0 }.CopyTo(game.World._Data.LandReg_Ideology_Procentage[R], 0);
        game.World.Recount();
        game.World.Region_Do_Increase_Ideology(R, 1, 10);
        // Ten points are .1 for the second ideology, taken as .05 from each of the two others that
        // have a share; those at 0 stay there, and the sum stays 1.
        Assert.Equal([.35f, .3f, .35f, 0, 0], game.World._Data.LandReg_Ideology_Procentage[R][..5].Select(share => MathF.Round(share, 3)));
        game.World.Region_Do_Increase_Stability(R, 200);
        game.World.Region_Do_TakeAway_WarSuppprt_Range(R, game.World.LandReg_Controller_ID[R], 150, 151);
        // Both stop at their limits: 200 more ends at 100, and taking at least 150 ends at 0.
        Assert.Equal((100, 0), (game.World.LandReg_Stability[R], game.World.LandReg_WarSupport[R]));
        Games.CheckCounters(game);
    }

    [Theory]
    // Recruits and what they cost in gold; between the steps they are free.
    [InlineData(1000, 180), InlineData(100, 18), InlineData(99, 12), InlineData(99.5f, 0), InlineData(50, 9), InlineData(25, 4.5f), InlineData(.5f, 0)]
    public void RecruitsCostByTheHundred(float recruits, float gold)
    {
        // 100, 50 and 25 recruits come to .18 gold apiece, but 99 cost 12 and not 17.82, so the
        // price is no plain multiple.
        game.World._Data.Ctrs_Float_Variables[4][2] = recruits;
        Assert.Equal(gold, game.World.IncomeOf(4).Recruits.Gold, .01f);
    }

    [Fact]
    public void LandBuildingsTradeAndLawsEarnAndTroopsCost()
    {
        // The partner must be alive and not yet trade with c, or the agreement would add nothing
        // to measure.
        int c = game.World.LandReg_Owner_Currenting[R], partner = Enumerable.Range(0, 160).First(k => k != c && game.World.Ctrs_isAlive[k] && !game.World.Ctrs_Classes[c].Octrs_Has_Trade[k]);
        (game.World.Ctrs_ID_Of_SubGovernance[c], game.World.Ctrs_ID_Of_SubIdeology[c]) = (0, 0);
        float Gold() => game.World.IncomeOf(c).All.Gold;
        float before = Gold();
        game.World.Building_Do_Add(R, 0, "g1");
        Assert.Equal(72, Gold() - before, .01f);
        game.World.Country_OrganizationOffer_Do_Actualize(false, c, partner, Issue.Trade);
        // Trade pays by the size of the partner: a rate times the regions it controls, on top of
        // the 72 from g1.
        Assert.Equal(72 + game.World.Rules.B_Profit_Trade_Gold * game.World.Ctrs_Regions_Under_Control[partner], Gold() - before, .01f);
        float withTrade = Gold();
        // The tax laws of the countries share one string, a character for each, so just that of c
        // is changed. The expected gain is level III less level I, which takes c to have started
        // at I.
        game.World.Ctrs_Is_Law_Taxes = World.SetChar(game.World.Ctrs_Is_Law_Taxes, c, '3');
        Assert.Equal((game.World.Rules.B_Profit_Laws_Gold_III - game.World.Rules.B_Profit_Laws_Gold_I) * game.World.Ctrs_Regions_Under_Control[c], Gold() - withTrade, .01f);
        float buildings = game.World.IncomeOf(c).Buildings.Gold;
        game.World.Ctrs_ID_Of_SubIdeology[c] = (int)IdeologyType.Democracy;
        Assert.Equal(buildings * 1.3f, game.World.IncomeOf(c).Buildings.Gold, .01f);
    }

    /// <summary>Higher taxes bring no recruits, and an owner earns nothing from what others hold.</summary>
    [Fact]
    public void TheDraftBringsRecruitsAndBuildingsPayWhoHoldsTheLand()
    {
        var world = game.World;
        int c = world.LandReg_Owner_Currenting[R], occupant = world.Ctrs_isAlive.Index().First(country => country.Item && country.Index != c).Index;
        float Recruits() => world.IncomeOf(c).Laws.Recruits;
        float before = Recruits();
        world.SetTaxes(c, 3);
        Assert.Equal(before, Recruits());
        world.SetDraft(c, 3);
        Assert.Equal(world.Rules.B_Profit_Laws_Recruits_III * world.Ctrs_Regions_Under_Control[c], Recruits());

        // Both countries get the same governance and ideology, for one such as democracy would
        // change the 72.
        foreach (int country in (int[])[c, occupant]) (world.Ctrs_ID_Of_SubGovernance[country], world.Ctrs_ID_Of_SubIdeology[country]) = (0, 0);
        var earned = (world.IncomeOf(c).Buildings, world.IncomeOf(occupant).Buildings);
        world.Building_Do_Add(R, 0, "g1");
        // The building goes up first and the land changes hands after, so its 72 must pass to the
        // occupant while c is back at its former income.
        world.Region_Do_Occupy(R, occupant);
        Assert.Equal((earned.Item1, earned.Item2 + new Cost(72)), (world.IncomeOf(c).Buildings, world.IncomeOf(occupant).Buildings));
    }
}
