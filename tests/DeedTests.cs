/*
 * Puts questions and orders directly to the world, without any window, and checks the answers. The
 * constructor starts the same seeded game for every test and finds two neighbouring regions, home
 * and next, on either side of a war. Most tests then arrange the land by hand through the
 * low-level methods, which charge nothing, and give one order through the methods that check and
 * charge. WaysOf answers where a unit may go, Battle what can be done with a region won, and
 * orders return an Outcome with a refusal or a price paid. The two long tests compare
 * Chronicle.Sum before and after to show that a refused order leaves the world alone.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>What the world answers a player: where he may send what he has, what he may do with a region that he has won, and prices.</summary>
public sealed class DeedTests : IDisposable
{
    /// <summary>
    /// Disposed of after each test, as every test gets its own object and so its own world.
    /// </summary>
    readonly TestStage stage = new();
    readonly World world;
    /// <summary>
    /// Home is controlled by Poland and has an army; next borders on it and belongs to Belarus.
    /// </summary>
    readonly int home, next;

    /// <summary>Poland at war with Belarus: a region of ours beside one of theirs.</summary>
    public DeedTests()
    {
        world = Games.New(stage, map: 0, scenario: 1, seed: 1, poland).World;
        // The war has to be there first: without it next would not be a region to attack.
        world.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.War);
        // Home is chosen by who controls it, its neighbour by who owns it. The two can differ on
        // occupied land.
        home = Enumerable.Range(0, world.Scene_NumberOf_Regions_Land)
            .First(r => world.LandReg_Controller_ID[r] == poland && world.Map.LandReg_Neighbors[r].in_land.Any(x => world.LandReg_Owner_Currenting[x] == belarus));
        next = world.Map.LandReg_Neighbors[home].in_land.First(x => world.LandReg_Owner_Currenting[x] == belarus);
        // At and Attack both start from this army, and the scenario may have put none here.
        if (!world.LandReg_Classes[home].Army.isAlive) world.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// What a unit from home would do in that region. If no way leads there, FirstOrDefault gives
    /// the default value, which the tests read as Arrival.None.
    /// </summary>
    Arrival At(int region, MoveMode how, StrikeOn target = StrikeOn.Army) => world.WaysOf(new(Site.Land(home), how, Unit: 0, target)).FirstOrDefault(way => way.To == Site.Land(region)).What;

    /// <summary>
    /// Asks only for the ways and moves nobody. The same enemy region can be attacked on foot and
    /// by parachute but is not on the list by rail.
    /// </summary>
    [Theory]
    [InlineData(MoveMode.Walk, Arrival.Attack)]
    [InlineData(MoveMode.Parachute, Arrival.Attack)]
    [InlineData(MoveMode.Rail, Arrival.None)]
    public void NobodyGoesToWarByTrain(MoveMode how, Arrival what) => Assert.Equal(what, At(next, how));

    /// <summary>To a region of Germany that lies behind another one.</summary>
    [Theory]
    [InlineData(false, Arrival.None)]
    [InlineData(true, Arrival.Move)]
    public void TrainsCrossOnlyWhereTheyMay(bool hasPassage, Arrival what)
    {
        // The right of passage is the only thing that differs between the two cases. It is kept on
        // the side of Poland, the one that travels.
        world.Ctrs_Classes[poland].Octrs_Has_Pass_MySide[germany] = hasPassage;
        // The land neighbours of a region.
        int[] Beside(int r) => world.Map.LandReg_Neighbors[r].in_land;
        // Looks for a Polish region and one two steps away that isn't its direct neighbour. The
        // region behind and all those between them must be German, so no two-step way avoids
        // foreign land. It must also be without an army. Except doesn't remove the starting region
        // itself, which is its own neighbour's neighbour; the last condition does, as it is
        // Polish.
        var (from, to) = (from r in Enumerable.Range(0, world.Scene_NumberOf_Regions_Land)
                          where world.LandReg_Owner_Currenting[r] == poland
                          from behind in Beside(r).SelectMany(Beside).Except(Beside(r))
                          where !world.LandReg_Classes[behind].Army.isAlive && Beside(r).Intersect(Beside(behind)).Append(behind).All(x => world.LandReg_Owner_Currenting[x] == germany)
                          select (r, behind)).First();
        Assert.Equal(what, world.WaysOf(new(Site.Land(from), MoveMode.Rail)).FirstOrDefault(way => way.To == Site.Land(to)).What);
    }

    /// <summary>
    /// Two characters stand for one missile, so "a0------" leaves three places free and "a0a0a0a0"
    /// none.
    /// </summary>
    [Theory]
    [InlineData("a0------", Arrival.Rebase)]
    [InlineData("a0a0a0a0", Arrival.None)]
    public void AMissileMovesWhereThereIsRoom(string there, Arrival what)
    {
        int other = world.Map.LandReg_Neighbors[home].in_land.First(x => world.LandReg_Controller_ID[x] == poland);
        // The launcher is built in both cases, so that only the number of missiles decides.
        world.Upgrade_Do_Add('m', other, 0);
        world.LandReg_Missiles[other] = there;
        Assert.Equal(what, At(other, MoveMode.RebaseOfMissile));
    }

    /// <summary>
    /// A battle that has not been fought yet, new with each call. Who lists the divisions that take
    /// part by their index; null stands for the whole army.
    /// </summary>
    Battle Attack(int[]? who = null) => new(world, Site.Land(home), Site.Land(next), who);

    /// <summary>
    /// Poland's ideology decides whether conquering is offered as well. It comes last in the list,
    /// and the comparison also checks the order.
    /// </summary>
    [Theory]
    [InlineData(IdeologyType.Democracy, false)]
    [InlineData(IdeologyType.Socialism, true)]
    [InlineData(IdeologyType.Fascism, true)]
    public void SomeConquerAtOnce(IdeologyType ideology, bool conquers)
    {
        // Must be set before the battle is asked for its spoils.
        world.Ctrs_ID_Of_SubIdeology[poland] = (int)ideology;
        Assert.Equal(conquers ? [Spoils.Occupy, Spoils.Move, Spoils.Conquer] : [Spoils.Occupy, Spoils.Move], Attack().SpoilsOnOffer());
    }

    /// <summary>From Belarus, which is the enemy, from who is none, or from itself: as they lie occupied.</summary>
    [Theory]
    [InlineData(belarus, -1, Spoils.Occupy, Spoils.Move)]
    [InlineData(belarus, poland, Spoils.Move, Spoils.Free)]
    [InlineData(belarus, lithuania, Spoils.Occupy, Spoils.Free, Spoils.Move)]
    [InlineData(lithuania, belarus, Spoils.Free, Spoils.Occupy, Spoils.Move)]
    [InlineData(poland, belarus, Spoils.Free, Spoils.Move)]
    public void WhatBecomesOfLandDependsOnWhoseItIs(int owner, int occupant, params Spoils[] spoils)
    {
        // A democracy is not offered to conquer, as SomeConquerAtOnce shows, so that Conquer can't
        // appear in any of these lists.
        world.Ctrs_ID_Of_SubIdeology[poland] = (int)IdeologyType.Democracy;
        (world.LandReg_Owner_Currenting[next], world.LandReg_Occupant_Current[next]) = (owner, occupant);
        // The order counts as well. Land of Belarus with occupant -1, which is nobody, gives
        // Occupy before Move. Polish land that Belarus holds gives Free before Move, and no
        // Occupy, since it is already ours.
        Assert.Equal(spoils, Attack().SpoilsOnOffer());
    }

    /// <summary>
    /// The kind of target matters: an army in the region would not help a strike aimed at
    /// buildings.
    /// </summary>
    [Theory]
    [InlineData(false, Arrival.None)]
    [InlineData(true, Arrival.Strike)]
    public void AStrikeNeedsSomethingToHit(bool isBuilt, Arrival what)
    {
        // Clears what the scenario has built there, or the case without a building would find one.
        world.Buildings_Do_Remove_All(next);
        if (isBuilt) world.Building_Do_Add(next, 0, "g0");
        Assert.Equal(what, At(next, MoveMode.StrikeOfMissile, StrikeOn.Building));
    }

    /// <summary>Of an army only its second division has survived a victory.</summary>
    [Theory]
    [InlineData(null, true)]
    [InlineData(new[] { 0, 1 }, true)]
    [InlineData(new[] { 0 }, false)]
    public void OnlyWhoIsLeftTakesWhatIsWon(int[]? who, bool canTake)
    {
        // Two divisions of the same type, set before the battle is made, so that either of them
        // can fight.
        var region = world.LandReg_Classes[home];
        (region.Army.Divisions_Types[0], region.Army.Divisions_Types[1]) = (2, 2);
        var battle = Attack(who);
        // The line after this sets the result by hand instead of leaving it to the fight: slot 0
        // becomes -1, which is empty, slot 1 holds a division and the army is alive.
        battle.Fight();
        (region.Army.Divisions_Types[0], region.Army.Divisions_Types[1], world.LandReg_Classes[home].Army.isAlive) = (-1, 0, true);
        // The battle remains a victory in all three cases. CanTake is asked after the losses: with
        // who as [0] the only fighter is gone, while with [0, 1] or null division 1 is left to
        // take the region.
        Assert.Equal((BattleResult.Victory, canTake), (battle.BattleResult, battle.CanTake));
    }

    [Fact]
    public void WhoHasJustBeenCalledUpWaitsForTheNextTurn()
    {
        // Home has an army from the constructor or the scenario, and a new one needs the region to
        // be empty.
        world.Army_Do_Action(ArmyAction.Disband, home, Ground.Land);
        (world.Gold(poland), world.Recruits(poland)) = (1000, 1000);
        Assert.True(world.HireArmy(poland, home).IsDone);
        // Refused in the turn of hiring. Attack() makes a new battle here and again below, so
        // nothing of the refused one is reused.
        Assert.False(world.Attack(poland, MoveMode.Walk, Attack()).IsDone);
        // Starting Poland's turn is the only thing that happens between the refusal and the
        // success.
        world.StartTurnOf(poland);
        Assert.True(world.Attack(poland, MoveMode.Walk, Attack()).IsDone);
    }

    [Fact]
    public void AGarrisonIsFreshAgainInTheNextTurn()
    {
        world.Upgrade_Do_Add('g', home, 0);
        // Worn down to 40 of 100, so that a full bar afterwards can only come from the start of
        // the turn.
        world.LandReg_Classes[home].Garrison_Bars[0] = 40;
        world.StartTurnOf(poland);
        Assert.Equal(100, world.LandReg_Classes[home].Garrison_Bars[0]);
    }

    [Fact]
    public void AFleetIsReadyAgainInTheNextTurn()
    {
        // The first sea without a fleet. It needn't border on home, since the low-level move below
        // is carried out without asking for a way.
        int sea = Array.FindIndex(world.SeaReg_Classes, region => !region.Army.isAlive);
        // Home's army becomes the fleet, so it belongs to Poland, whose turn is started.
        world.Army_Do_Move_Swap_Attack_Talk_neone(March.Move, home, sea, Ground.Land, Ground.Sea);
        // Set to zero by hand, or the check below might see points left over from before.
        world.SeaReg_Classes[sea].Army.MovePoints = 0;
        world.StartTurnOf(poland);
        Assert.Equal(1, world.SeaReg_Classes[sea].Army.MovePoints);
    }

    /// <summary>An enemy has occupied it and left nobody there.</summary>
    [Fact]
    public void WhoMarchesIntoHisOwnLandFreesIt()
    {
        // A neighbour under Polish control, which Belarus is then made to occupy.
        int taken = world.Map.LandReg_Neighbors[home].in_land.First(r => world.LandReg_Controller_ID[r] == poland);
        // With an army left in it the region would not be the empty land that is tested here.
        if (world.LandReg_Classes[taken].Army.isAlive) world.Army_Do_Action(ArmyAction.Disband, taken, Ground.Land);
        world.Region_Do_Occupy(taken, belarus);
        // An army hired in the constructor has to wait for the next turn, so it is given its move
        // here.
        world.LandReg_Classes[home].Army.MovePoints = 1;
        // The order names the arrival it expects. Deoccupy fits because the land is Polish and
        // another country holds it.
        Assert.True(world.Go(poland, new(Site.Land(home), MoveMode.Walk), Site.Land(taken), Arrival.Deoccupy, null).IsDone);
        // An occupant of -1 means nobody. The army must also have moved in, not just freed the
        // land from outside.
        Assert.Equal((-1, true), (world.LandReg_Occupant_Current[taken], world.IsArmyOf(taken, poland)));
    }

    /// <summary>Those who are called up there have never been ours.</summary>
    [Fact]
    public void HiringOnOccupiedLandBurdensNobody()
    {
        // Clears the enemy's army away before the land changes hands.
        if (world.LandReg_Classes[next].Army.isAlive) world.Army_Do_Action(ArmyAction.Disband, next, Ground.Land);
        world.Region_Do_Occupy(next, poland);
        // Hire names no country, so the region has to be under Polish control before the army is
        // called up.
        world.Army_Do_Action(ArmyAction.Hire, next, Ground.Land);
        // Frees slot 0 for the barracks, which the order for a division needs.
        world.Upgrades_Do_Remove_All(next);
        world.Upgrade_Do_Add('b', next, 0);
        (world.Gold(poland), world.Recruits(poland), world.LandReg_WarSupport[next]) = (1000, 1000, 80);
        // The tuple is worked out from left to right, so the war support is read after the hiring.
        // Still 80, it shows that calling up people on foreign land costs none.
        Assert.Equal((true, 80), (world.HireDivision(poland, next, 0).IsDone, world.LandReg_WarSupport[next]));
    }

    [Fact]
    public void OnlyWhatIsMissingIsPaid()
    {
        // The price of each level of barracks, by level.
        float[] levels = world.Rules.B_Price_Upgrades_ForUpgrade_Gold[world.Rules.CH_P_M_AddUpgrades_ID_Of_Barrack];
        world.Upgrades_Do_Remove_All(home);
        world.Upgrade_Do_Add('b', home, 0);
        // Barracks of level 0 stand already, so levels[0] is not charged. The division with number
        // 5 needs level 2, which leaves levels 1 and 2 to pay.
        Assert.Equal(levels[1] + levels[2], world.PriceOfBarracks(home, 5).Gold);

        // Half a recruit for each is nobody.
        var region = world.LandReg_Classes[home];
        // Leaves each bar short by just the share that costs half a recruit. If a division took 10
        // recruits, 50 / 10 = 5 points of 100 would be missing, and 5% of 10 is 0.5.
        for (int slot = 0; slot < 4; slot++) (region.Army.Divisions_Types[slot], region.Army.Divisions_Bars[slot]) = (0, 100 - 50 / world.Rules.B_Price_Troops_Recruits[0]);
        // Added up first, four halves would make 2 recruits. Zero means that the fraction is
        // dropped for each division by itself.
        Assert.Equal(0, world.PriceOfHealing(Site.Land(home), [0, 1, 2, 3]).Recruits);
    }

    /// <summary>The region of ours has barracks, a launcher with a missile, and a damaged building.</summary>
    void Equip()
    {
        // Upgrades and buildings go first, so that the slots named below are free whatever the
        // scenario has put there.
        world.Upgrades_Do_Remove_All(home);
        world.Buildings_Do_Remove_All(home);
        world.Upgrade_Do_Add('b', home, 0);
        // Slot 1, beside the barracks in slot 0. Slot 2 stays free, which the order for one more
        // upgrade relies on.
        world.Upgrade_Do_Add('m', home, 1);
        world.Missile_Do_Add(home, 0, "a0");
        // Without a move the missile could not be launched, and the strike would be refused for
        // another reason than gold.
        world.LandReg_Missiles_MovePoints[home] = 1;
        world.Building_Do_Add(home, 0, "g1");
        // Health below full gives the repair a price.
        world.LandReg_Classes[home].Buildings_Health[0] = 33;
    }

    /// <summary>
    /// The orders take the number of an upgrade, while the low-level methods take its letter.
    /// </summary>
    int Upgrade(char letter) => world.Upgrade_Do_Return_ID_From_Type(letter);

    /// <summary>Who hasn't got the gold has changed nothing. Who has it pays what he was told, once.</summary>
    [Fact]
    public void EachOrderIsPaidOrNothingHappens()
    {
        // The prices in the table are worked out while it is built, before any order is given. The
        // orders themselves are functions that run later, one after the other in the same world,
        // so an order that changed the price of a later one would break the test.
        Equip();
        // The strike in the table needs an army to hit.
        if (!world.LandReg_Classes[next].Army.isAlive) world.Army_Do_Action(ArmyAction.Hire, next, Ground.Land);
        (float Price, Func<Outcome> Order)[] cases =
        [
            (300, () => world.AddUpgrade(poland, home, Upgrade('t'))),
            (world.PriceOfNextLevel(home, 0).Gold, () => world.RaiseUpgrade(poland, home, 0)),
            (200, () => world.Build(poland, home, 0)),
            (world.PriceOfRepair(home, [0]).Gold, () => world.Repair(poland, home, [0])),
            (750, () => world.BuyWeapon(poland, home, Weapon.Missile, 1)),
            (world.PriceOfStrike(Weapon.Missile, 0, 1).Gold, () => world.Strike(poland, new(Site.Land(home), MoveMode.StrikeOfMissile, Unit: 0), 0, Site.Land(next), 1, 4)),
            (world.PriceOfPropaganda(1, 1).Gold, () => world.SpreadWord(poland, Propaganda.Democracy, 1, [home])),
            (world.PriceOfDivision(poland, 0).Gold, () => world.HireDivision(poland, home, 0)),
            (4000, () => world.StartResearch(poland, TechnologyLine.Propaganda, 1)),
        ];
        // Plenty of recruits, so that gold is the only thing that can be lacking. The methods for
        // gold and recruits return a reference, which is why they can be assigned to.
        world.Recruits(poland) = 1000;
        // Marks the first technology of the line as known, since the order in the table researches
        // the second.
        world.SetTechnology(poland, TechnologyLine.Propaganda, 0, '+');
        foreach (var (price, order) in cases)
        {
            // One short of the price, the narrowest case that has to be refused.
            world.Gold(poland) = price - 1;
            // Taken after the gold is set, so that the change made by the test itself isn't
            // counted.
            string before = Chronicle.Sum(world);
            // The order runs before the second sum is taken, because the tuple is worked out from
            // left to right.
            Assert.Equal((Refusal.TooDear, before), (order().Refusal, Chronicle.Sum(world)));
            world.Gold(poland) = price;
            // The same order again, now with the exact sum. That it succeeds also shows that
            // nothing but gold was missing the first time.
            var (paid, refusal) = order();
            // The outcome names the price announced and the treasury is at zero: a second charge
            // would leave it negative.
            Assert.Equal((Refusal.None, price, 0), (refusal, paid.Gold, world.Gold(poland)));
        }
    }

    /// <summary>Who has neither gold nor a free place for barracks is told of the gold.</summary>
    [Theory]
    [InlineData(0, Refusal.TooDear)]
    [InlineData(100_000, Refusal.NoRoom)]
    public void GoldComesBeforeRoom(float gold, Refusal why)
    {
        // Fills all three slots with other upgrades, none of them barracks, so there is no free
        // place in either case. With no gold both reasons apply and gold is named; with 100,000
        // only the room is left.
        world.Upgrades_Do_Load_Data(home, "tur", "111");
        world.Gold(poland) = gold;
        Assert.Equal(why, world.BuildBarracks(poland, home, 0).Refusal);
    }

    [Fact]
    public void WhatIsNotPossibleChangesNothing()
    {
        // The preparations remove every other obstacle, so that each order in the table fails for
        // the one reason beside it. There is plenty of gold, for instance, or TooDear would hide
        // the rest.
        Equip();
        world.Gold(poland) = 100_000;
        // The third and last slot: one more upgrade is refused with NoRoom.
        world.Upgrade_Do_Add('g', home, 2);
        // Raises the barracks in slot 0 to level 3, from where RaiseUpgrade can only answer
        // HighestLevel.
        world.Upgrade_Do_Upgrade(home, 0, 3);
        // All four places are taken, so another missile finds no room.
        world.LandReg_Missiles[home] = "a0a0a0a0";
        // Fills the three building slots, replacing the damaged one in slot 0.
        for (int slot = 0; slot < 3; slot++) world.Building_Do_Add(home, slot, "g0");
        // Only the first technology is known. Starting number 2 skips one and gives NoTechnology.
        world.SetTechnology(poland, TechnologyLine.Propaganda, 0, '+');
        // A region that Poland has no say in. Orders given there must be refused for that reason
        // alone.
        int abroad = world.CapitalOf(germany);
        // A Polish region where upgrade 'p' can't stand. It is emptied next, so that the refusal
        // is about the place and not about room.
        int inland = Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).First(r => world.LandReg_Controller_ID[r] == poland && !world.CanHave(r, 'p'));
        world.Upgrades_Do_Remove_All(inland);
        // Without an army here, neither hiring one nor moving in fails because the region is
        // already taken.
        if (world.LandReg_Classes[abroad].Army.isAlive) world.Army_Do_Action(ArmyAction.Disband, abroad, Ground.Land);
        world.Buildings_Do_Remove_All(abroad);
        // A German region beside the capital. It gets an army that is able to move, so that
        // Poland's orders to it fail only because the army isn't Poland's.
        int theirs = world.Map.LandReg_Neighbors[abroad].in_land.First(r => world.LandReg_Controller_ID[r] == germany);
        if (!world.LandReg_Classes[theirs].Army.isAlive) world.Army_Do_Action(ArmyAction.Hire, theirs, Ground.Land);
        world.LandReg_Classes[theirs].Army.MovePoints = 1;
        // Occupied but not owned: Poland controls the region, yet may not add or raise upgrades
        // there, or colonise it.
        world.Region_Do_Occupy(next, poland);
        world.Upgrades_Do_Remove_All(next);
        // There is something in slot 0 to raise, so the refusal isn't caused by an empty slot.
        world.Upgrade_Do_Add('g', next, 0);
        CountryDesign saxony = new("Saxony", 14, Color.White, 0, 0);
        // Germany founds it and Poland isn't a member, hence NoMember when Poland votes.
        int union = world.FoundOrganization(germany, 0, 0, "Union").Made;
        // Puts one offer at index 0. Germany's vote on index 1 therefore finds none, and Poland
        // can't withdraw an offer that Germany made.
        world.Propose(germany, union, Decision.Disband, germany);
        // With this known, a refusal to colonise can't be blamed on technology.
        world.SetTechnology(poland, TechnologyLine.Colonization, 0, '+');
        int ruins = world.CapitalOf(lithuania);
        // The former capital of Lithuania now belongs to no country, and the next line makes sure
        // that nobody stands there either.
        world.Region_Do_Change_Owner(false, ruins, World.NoCountry, lithuania);
        if (world.LandReg_Classes[ruins].Army.isAlive) world.Army_Do_Action(ArmyAction.Disband, ruins, Ground.Land);
        // The first country that is not alive. It serves both as the one who orders and as the one
        // who is addressed.
        int fallen = Array.IndexOf(world.Ctrs_isAlive, false);
        (Refusal Why, Func<Outcome> Order)[] cases =
        [
            (Refusal.NotHere, () => world.ChangeName(fallen, "Zombie")),
            (Refusal.NotHere, () => world.ChangeFlag(fallen, 14)),
            (Refusal.NotHere, () => world.ChangeColor(fallen, Color.White)),
            (Refusal.NotHere, () => world.TakeCourse(fallen, 1, 1)),
            (Refusal.NotHere, () => world.SendOffer(fallen, germany, Offer.Declaration(Issue.War))),
            (Refusal.NotHere, () => world.SendOffer(poland, fallen, Offer.Declaration(Issue.War))),
            (Refusal.NotHere, () => world.SendOffer(poland, germany, new())),
            (Refusal.NoRoom, () => world.AddUpgrade(poland, home, Upgrade('t'))),
            (Refusal.NotHere, () => world.AddUpgrade(poland, next, Upgrade('g'))),
            (Refusal.NotHere, () => world.AddUpgrade(poland, inland, Upgrade('p'))),
            (Refusal.HighestLevel, () => world.RaiseUpgrade(poland, home, 0)),
            (Refusal.NotHere, () => world.RaiseUpgrade(poland, next, 0)),
            (Refusal.NoRoom, () => world.Build(poland, home, 0)),
            (Refusal.NoRoom, () => world.BuyWeapon(poland, home, Weapon.Missile, 0)),
            (Refusal.NotHere, () => world.Rebase(poland, new(Site.Land(home), MoveMode.RebaseOfMissile, Unit: 0), 0, home)),
            (Refusal.NotHere, () => world.SpreadWord(poland, Propaganda.Democracy, 0, [home, abroad])),
            (Refusal.NotHere, () => world.SpreadWord(poland, Propaganda.Stability, 0, [home])),
            (Refusal.NoRegions, () => world.SpreadWord(poland, Propaganda.Democracy, 0, [])),
            (Refusal.NotHere, () => world.Build(poland, abroad, 0)),
            (Refusal.NotHere, () => world.BuildBarracks(poland, abroad, 0)),
            (Refusal.NotHere, () => world.RemoveUpgrade(poland, abroad, 0)),
            (Refusal.NotHere, () => world.DestroyBuilding(poland, abroad, 0)),
            (Refusal.NotHere, () => world.Scrap(poland, abroad, Weapon.Missile, 0)),
            (Refusal.NotHere, () => world.Strike(poland, new(Site.Land(home), MoveMode.StrikeOfMissile, Unit: 0), 0, Site.Land(theirs), 1, 4)),
            (Refusal.NotHere, () => world.HireDivision(poland, theirs, 0)),
            (Refusal.NotHere, () => world.HealDivisions(poland, Site.Land(theirs), [0])),
            (Refusal.NotHere, () => world.SendHome(poland, Site.Land(theirs), [0])),
            (Refusal.NotHere, () => world.Go(poland, new(Site.Land(theirs), MoveMode.Walk), Site.Land(abroad), Arrival.Move, null)),
            (Refusal.NotHere, () => world.HireArmy(poland, abroad)),
            (Refusal.NotHere, () => world.LeaveLand(poland, home)),
            (Refusal.NotHere, () => world.Colonise(poland, next)),
            (Refusal.NotHere, () => world.Colonise(poland, ruins)),
            (Refusal.NoTechnology, () => world.StartResearch(poland, TechnologyLine.Propaganda, 2)),
            (Refusal.NotHere, () => world.CancelResearch(poland, TechnologyLine.Propaganda, 0)),
            (Refusal.NotHere, () => world.SetTaxes(poland, 4)),
            (Refusal.NotHere, () => world.SetDraft(poland, -1)),
            (Refusal.TooDear, () => world.DismissRecruits(poland, (int)world.Recruits(poland) + 1)),
            (Refusal.NotHere, () => world.DismissRecruits(poland, -1)),
            (Refusal.NotHere, () => world.MoveCapital(poland, abroad)),
            (Refusal.NotHere, () => world.ChangeVassal(poland, germany, saxony, new HashSet<int> { abroad })),
            (Refusal.NoRegions, () => world.CreateVassal(poland, saxony, new HashSet<int> { abroad })),
            (Refusal.NotHere, () => world.Pursue(poland, CountryGoalType.IdeologicalExpansion, [0, 1])),
            (Refusal.NotHere, () => world.Pursue(poland, CountryGoalType.ProvokeRebellion, [-1])),
            (Refusal.NotHere, () => world.CompleteGoal(poland, default, null)),
            (Refusal.NotHere, () => world.GiveUpGoal(poland)),
            (Refusal.NoMember, () => world.VoteOnOffer(poland, union, 0, Vote.For)),
            (Refusal.NotHere, () => world.VoteOnOffer(germany, union, 1, Vote.For)),
            (Refusal.NotHere, () => world.Withdraw(poland, union, 0)),
            (Refusal.NotHere, () => world.Propose(poland, union, Decision.Leave, poland)),
            (Refusal.NotHere, () => world.SendOffer(poland, germany, Offer.Declaration(Issue.Release))),
            (Refusal.NotHere, () => world.PutAway(poland, CountryEvent.Places - 1)),
            (Refusal.NotHere, () => world.ConquerAtOnce(poland, abroad)),
            (Refusal.NotHere, () => world.ChangeRank(Site.Land(home), [0], up: true)),
        ];
        // Taken after all the preparations and before the first order.
        string before = Chronicle.Sum(world);
        // The orders run here, one by one, as the comparison goes through them.
        Assert.Equal(cases.Select(order => order.Why), cases.Select(order => order.Order().Refusal));
        // A country that has ended has nobody to address, so the count is zero even for a wide
        // group.
        Assert.Equal(0, world.CountMeant(fallen, CountryGroup.AtPeace, Issue.Alliance));
        // One sum covers all the orders. A difference shows that a refused order changed
        // something, but not which one; to find it, compare the sum after each.
        Assert.Equal(before, Chronicle.Sum(world));
    }
}
