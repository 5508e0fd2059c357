/*
 * Sets up one border, from a region of Poland to one of Belarus, and checks the forecast of a
 * battle, its outcome and what the winner may do. The constructor declares war, finds the pair of
 * regions and clears the target and its neighbours, so each test starts without armies there and
 * adds its own by Raise. Attack only builds a Battle, whose powers can be read with nothing lost;
 * Fought also fights it. Some tests go through the panel by Do, which takes the steps as one text,
 * and others let a Computer give the orders.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>What a battle promises, and what it brings. Poland attacks a region of Belarus.</summary>
public sealed class BattleTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    /// <summary>
    /// Neighbours on land, owned by Poland and Belarus when the game begins; the readonly fields
    /// keep the pair even if a test changes the owners.
    /// </summary>
    readonly int from, to;

    public BattleTests()
    {
        game = Games.New(stage, map: 0, scenario: 1, seed: 1);
        game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.War);
        (from, to) = (from r in Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land)
                      where game.World.LandReg_Owner_Currenting[r] == poland
                      from other in game.World.Map.LandReg_Neighbors[r].in_land
                      where game.World.LandReg_Owner_Currenting[other] == belarus
                      select (r, other)).First();
        // Neighbours are cleared as well, because an army on a second side could weaken the
        // defender by encirclement.
        foreach (int r in game.World.Map.LandReg_Neighbors[to].in_land.Append(to))
            if (game.World.LandReg_Classes[r].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        // Fortifications cost the attacker strength and divisions, so a test that wants them adds
        // them itself.
        game.World.Upgrades_Do_Remove_All(to);
        game.World.Scene_Country_Currenting_ID = poland;
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Slots of the attacker's army that go; null sends them all.
    /// </summary>
    Battle Attack(int[]? who = null) => new(game.World, Site.Land(from), Site.Land(to), who);

    Battle Fought(int[]? who = null)
    {
        var battle = Attack(who);
        battle.Fight();
        return battle;
    }

    /// <summary>
    /// Each digit is the type of the division in that slot: "012" fills slots 0 to 2 and empties
    /// the other seven. As all ten slots are written, it can be called again in the same region to
    /// make good the losses of an earlier battle. Ranks start at 0.
    /// </summary>
    void Raise(int r, string types, float morale, float bar = 100)
    {
        game.World.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
        var region = game.World.LandReg_Classes[r];
        for (int slot = 0; slot < 10; slot++)
        {
            region.Army.Divisions_Types[slot] = slot < types.Length ? types[slot] - '0' : -1;
            (region.Army.Divisions_Rangs[slot], region.Army.Divisions_Bars[slot], region.Army.Divisions_Morales[slot], region.Army.Divisions_Homes[slot]) = (0, bar, morale, r);
        }
    }

    /// <summary>Infantry is worth its own strength, guns and tanks that of who stands before them; morale and walls decide as much.</summary>
    [Theory]
    [InlineData("0", 60, "0", 60, "", 100, 100)]
    [InlineData("012", 60, "0", 60, "", 450, 100)]
    [InlineData("3", 60, "0", 60, "", 15, 100)]
    [InlineData("00033333", 60, "0", 60, "", 690, 75)]
    [InlineData("0000003333", 60, "0", 60, "", 1080, 78)]
    [InlineData("0000000000", 30, "0", 90, "", 400, 100)]
    [InlineData("0000000000", 31, "0", 90, "", 600, 100)]
    [InlineData("0", 60, "0", 60, "tu", 52, 100)]
    [InlineData("03", 60, "0", 60, "u", 172, 100)]
    [InlineData("0", 60, "", 60, "", 100, 0)]
    public void TheForecastWeighsBothSides(string attackers, float heart, string defenders, float heartOfDefence, string upgrades, int power, int powerOfDefence)
    {
        Raise(from, attackers, heart);
        // An empty text raises nobody, and the defender's power is then 0.
        if (defenders != "") Raise(to, defenders, heartOfDefence);
        for (int i = 0; i < upgrades.Length; i++) game.World.Upgrade_Do_Add(upgrades[i], to, i);
        var battle = Attack();
        // Morale counts in steps: ten divisions of type 0 weigh 400 at 30 and 600 at 31. Walls
        // take from the attacker and leave the defender's power alone: with "tu" the attacker
        // falls from 100 to 52 against the same 100.
        Assert.Equal((power, powerOfDefence), (battle.Attacker.Power, battle.Defender.Power));
    }

    /// <summary>Who stands on two sides of the defender and has learnt to encircle him weakens him, more with each step.</summary>
    [Theory]
    [InlineData(1, 3, 100)]
    [InlineData(2, 0, 100)]
    [InlineData(2, 1, 94)]
    [InlineData(2, 3, 82)]
    public void EncirclementWeakensTheDefender(int sides, int known, int powerOfDefence)
    {
        // The attacking region always comes first, then as many other neighbours of the target as
        // the case asks for.
        foreach (int r in game.World.Map.LandReg_Neighbors[to].in_land.Except([from]).Prepend(from).Take(sides))
        {
            Raise(r, "0", 60);
            // The neighbour may lie in another country, and its army has to be Poland's to count
            // as a second side.
            game.World.LandReg_Classes[r].Army.Owner_Currenting = poland;
        }
        Raise(to, "0", 60);
        // Steps are learnt in order: with 1 known they read + - -. One step takes 6 from the
        // defender and three take 18, but nothing is taken from one side alone.
        for (int step = 0; step < 3; step++) game.World.SetTechnology(poland, TechnologyLine.Encirclement, step, step < known ? '+' : '-');
        var battle = Attack();
        Assert.Equal((100, powerOfDefence), (battle.Attacker.Power, battle.Defender.Power));
    }

    /// <summary>Half is enough, and only who has enough is told so.</summary>
    [Theory]
    [InlineData(100, "50%", BattleResult.Victory)]
    [InlineData(99, "49%", BattleResult.Defeat)]
    public void ABattleThatWillBeLostIsNeverEven(float bar, string forecast, BattleResult result)
    {
        // With 99 of 100 in health the share is just below half. It must read 49% and not be
        // rounded up to 50%, which would promise a victory.
        Raise(from, "0", 60, bar);
        Raise(to, "0", 60);
        // An attack through the panel needs a move point; the battles built by Attack are made
        // without setting any.
        game.World.LandReg_Classes[from].Army.MovePoints = 1;
        game.Do($"LandArmy {from}, chp mtb move walk button, LandRegion {to}");
        // Single also fails when the text is shown twice, so the colour is surely read from the
        // forecast.
        var told = Hand.All(game.BattlePanel.Main).OfType<Label>().Single(label => label.ShownInTree && label.Text == forecast);
        // Green and red say whether it is enough.
        Assert.Equal(result == BattleResult.Victory, told.Color == Palette.Col_Resources_Positive);
        Assert.Equal(result == BattleResult.Defeat, told.Color == Palette.Col_Resources_Negative);
        game.Press("atk button a");
        Assert.Equal(result, game.BattlePanel.Battle?.BattleResult);
    }

    /// <summary>Ten battles a turn must not be ten waits: only what follows the press at once is kept from the answers.</summary>
    [Theory]
    [InlineData(15, false)]
    [InlineData(30, true)]
    public void ABattleIsSoonAnswered(int frames, bool isAwake)
    {
        Raise(from, "0", 60);
        game.World.LandReg_Classes[from].Army.MovePoints = 1;
        game.Do($"LandArmy {from}, chp mtb move walk button, LandRegion {to}");
        game.Press("atk button a");
        // Counted from the press that starts the battle: after 15 frames the next press is ignored
        // and the panel stays, after 30 it closes the panel.
        game.Frames(frames);
        game.Press("atk button a");
        Assert.Equal(isAwake, !game.BattlePanel.IsOpen);
    }

    /// <summary>An army without land is all that he has left.</summary>
    [Fact]
    public void TheLastBattleIsReadBeforeTheEnd()
    {
        // The game was begun without naming a country for the player, so this gives him Poland.
        game.World.ChangeWhoLeads(poland);
        (game.World.Scene_GameMode_ID, game.World.Scene_Game_Params, game.World.Scene_Winner_ID) = (GameMode.Playing, "--", -1);
        // One division with a health of 20 against four whole ones is sure to lose.
        Raise(from, "0", 60, bar: 20);
        Raise(to, "0000", 60);
        game.World.LandReg_Classes[from].Army.MovePoints = 1;
        // Other armies go first and then the land, so that the army in the attacking region is all
        // that keeps Poland alive.
        for (int r = 0; r < game.World.Scene_NumberOf_Regions_Land; r++)
        {
            if (r != from && game.World.IsArmyOf(r, poland)) game.World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
            if (game.World.LandReg_Owner_Currenting[r] == poland) game.World.Region_Do_Change_Owner(false, r, lithuania, poland);
        }
        game.Do($"LandArmy {from}, chp mtb move walk button, LandRegion {to}, atk button a");
        // Poland is already dead here, yet the notice of the end has to wait while the result is
        // still open.
        Assert.Equal((false, true, false), (game.World.Ctrs_isAlive[poland], game.BattlePanel.IsOpen, game.Panel<EndNotice>().IsOpen));
        game.Frames(80);
        game.Press("atk button a");
        Assert.Equal("no players", game.Notice());
    }

    /// <summary>Others can only occupy it.</summary>
    [Theory]
    [InlineData(IdeologyType.Neutral, false)]
    [InlineData(IdeologyType.Democracy, false)]
    [InlineData(IdeologyType.Liberalism, false)]
    [InlineData(IdeologyType.Socialism, true)]
    [InlineData(IdeologyType.Fascism, true)]
    public void SocialistsAndFascistsMayConquerAtOnce(IdeologyType ideology, bool canConquer)
    {
        game.World.Ctrs_ID_Of_SubIdeology[poland] = (int)ideology;
        // Nobody defends the region, so the battle is won whatever the ideology, and only the
        // third answer differs.
        Raise(from, "0", 60);
        game.World.LandReg_Classes[from].Army.MovePoints = 1;
        game.Do($"LandArmy {from}, chp mtb move walk button, LandRegion {to}, atk button a");
        // The answers wake a little later.
        game.Frames(80);
        Assert.Equal(canConquer, game.CanPress("atk button c"));
        if (!canConquer) return;
        game.Press("atk button c");
        // The land changes its owner at once and no occupation is left behind.
        Assert.Equal((poland, -1), (game.World.LandReg_Owner_Currenting[to], game.World.LandReg_Occupant_Current[to]));
    }

    [Fact]
    public void ATieIsWonButNoComputerCountsOnIt()
    {
        Raise(from, "0", 60);
        Raise(to, "0", 60);
        // Equal powers: the forecast tells a computer not to attack, though the same battle is a
        // victory when it is fought.
        Assert.False(Attack().AI_CanAttack);
        // Fought stands first in the tuple because its parts are worked out from left to right,
        // and the two after it read what the battle has left.
        Assert.Equal((BattleResult.Victory, false, 1), (Fought().BattleResult, game.World.LandReg_Classes[to].Army.isAlive, game.World.LandReg_Classes[from].Army.Divisions_Rangs[0]));
        Games.CheckCounters(game);
    }

    [Fact]
    public void AComputerThatWinsMovesInAndOneThatLosesRestsLonger()
    {
        Raise(from, "0000", 60);
        Raise(to, "0", 60);
        new Computer(game.World).Attack(Site.Land(from), Site.Land(to));
        Assert.Equal((poland, poland), (game.World.LandReg_Occupant_Current[to], game.World.LandReg_Classes[to].Army.Owner_Currenting));
        Games.CheckCounters(game);

        // The winner's army and its occupation are removed, so that the second battle starts like
        // the first.
        game.World.Army_Do_Action(ArmyAction.Disband, to, Ground.Land);
        game.World.Region_Do_DeOccupy(to);
        Raise(from, "0000", 60);
        Raise(to, "2222222222", 60);
        // Read after the new army is raised and before the attack, as the loss of points is
        // measured against it.
        int points = game.World.LandReg_Classes[from].Army.MovePoints;
        new Computer(game.World).Attack(Site.Land(from), Site.Land(to));
        // A defeat may wipe out the army. If something is left of it, the attack has cost 2
        // points.
        Assert.True(!game.World.LandReg_Classes[from].Army.isAlive || game.World.LandReg_Classes[from].Army.MovePoints == points - 2);
        Assert.Equal(1, game.World.LandReg_Classes[to].Army.Divisions_Rangs[0]);
        Games.CheckCounters(game);
    }

    /// <summary>The player may send a part of his army; who defends himself does it with all he has.</summary>
    /// <param name="chosen">The attackers that go; none: all of them.</param>
    [Theory]
    [InlineData("222", "", "000", "111", "000")]
    [InlineData("222", "02", "000", "101", "000")]
    [InlineData("000", "0", "222", "000", "111")]
    public void WhoFoughtAndWonGainsARank(string attackers, string chosen, string defenders, string ranks, string ranksOfDefence)
    {
        Raise(from, attackers, 60);
        Raise(to, defenders, 60);
        // For "02" slots 0 and 2 go and win a rank, while slot 1 stays behind with none. The
        // digits here are slots, not types.
        Fought(chosen == "" ? null : [.. chosen.Select(slot => slot - '0')]);
        string Ranks(int r) => string.Concat(game.World.LandReg_Classes[r].Army.Divisions_Rangs[..3]);
        Assert.Equal((ranks, ranksOfDefence), (Ranks(from), Ranks(to)));
    }

    /// <summary>A missile is spent, a plane only rests; what is left with less than a tenth is lost.</summary>
    [Theory]
    [InlineData(Weapon.Missile)]
    [InlineData(Weapon.Plane)]
    public void AStrikeHitsWhatItsMaskShows(Weapon unit)
    {
        // The fraction shows whether a division was hit: one that was not keeps 25.7, one that was
        // is reckoned from 25.
        Raise(to, "0000000000", 60, bar: 25.7f);
        game.World.LandReg_Missiles[from] = game.World.LandReg_Planes[from] = "a0b1----";
        (game.World.LandReg_Missiles_MovePoints[from], game.World.LandReg_Planes_MovePoints[from]) = (1, 1);
        // One sign for each slot of the army; a dash means that the strike passes it by, any other
        // names the ring that sets the damage.
        string mask = game.World.StrikeMask(0, StrikeOn.Army, 4);
        var damages = mask.Select(ring => ring == '-' ? 0 : game.World.Strike_Do_Get_Damage_For_RadiusArea(unit, 0, 0, ring)).ToArray();
        float gold = game.World._Data.Ctrs_Float_Variables[poland][0];
        game.World.Strike(poland, new(Site.Land(from), unit == Weapon.Missile ? MoveMode.StrikeOfMissile : MoveMode.StrikeOfPlane, Unit: 0), 0, Site.Land(to), 0, 4);

        // What is left below 10 counts as lost: a damage of 15 leaves 10 and the division stays, a
        // damage of 16 leaves 9 and it is gone.
        float[] left = [.. damages.Select(damage => damage == 0 ? 25.7f : 25 - damage < 10 ? 0 : 25 - damage)];
        for (int i = 0; i < 10; i++) Assert.Equal(left[i] > 0, game.World.LandReg_Classes[to].Army.Divisions_Types[i] >= 0);
        // At least one division must fall, or the limit would not have been tried.
        Assert.Contains(left, bar => bar == 0);
        // The missile's pair "a0" is blanked and its points are used, while the planes keep
        // theirs; with a plane the text stays whole and only its own point goes.
        Assert.Equal(unit == Weapon.Missile ? ("--b1----", 0, 1) : ("a0b1----", 1, 0),
            (game.World.LandReg_Missiles[from], game.World.LandReg_Missiles_MovePoints[from], game.World.LandReg_Planes_MovePoints[from]));
        Assert.True(game.World._Data.Ctrs_Float_Variables[poland][0] < gold);
    }

    /// <summary>Of ten divisions of infantry, whoever wins: a trench costs one, and a bunker two.</summary>
    [Theory]
    [InlineData("", 10)]
    [InlineData("t", 9)]
    [InlineData("u", 8)]
    [InlineData("tu", 7)]
    public void SomeFallBeforeFortifications(string upgrades, int left)
    {
        Raise(from, "2222222222", 60);
        for (int i = 0; i < upgrades.Length; i++) game.World.Upgrade_Do_Add(upgrades[i], to, i);
        // No army defends the region, so what is missing from the ten was lost to the
        // fortifications alone; "tu" costs 1 and 2 together.
        Assert.Equal((BattleResult.Victory, left), (Fought().BattleResult, game.World.DivisionsIn(Site.Land(from))));
    }

    /// <summary>What is left of each division after a victory, by the steps of the technology of tactics and by who was beaten; at least and at most.</summary>
    [Theory]
    [InlineData("---", "0000000000", 46, 65)]
    [InlineData("+--", "0000000000", 56, 70)]
    [InlineData("++-", "0000000000", 61, 80)]
    [InlineData("+++", "0000000000", 71, 80)]
    [InlineData("---", "0", 94, 96)]
    public void WhoKnowsTacticsOrMeetsFewLosesLess(string known, string defenders, float least, float most)
    {
        game.World._Data.Ctrs_Technologies_Tree[poland][(int)TechnologyLine.Tactic] = known;
        var left = new List<float>();
        // Losses differ from battle to battle, so many are fought. Both armies are raised anew
        // each time, or the losses would add up.
        for (int time = 0; time < 50; time++)
        {
            Raise(from, "2222222222", 60);
            Raise(to, defenders, 60);
            Fought();
            left.AddRange(game.World.LandReg_Classes[from].Army.Divisions_Bars);
        }
        // Exact ends and not just limits: over the fifty battles the lowest and the highest value
        // must both turn up.
        Assert.Equal((least, most), (left.Min(), left.Max()));
    }

    /// <summary>Poland fights beside Lithuania: the enemy's land is for Lithuania, and what the enemy has taken from it is free again.</summary>
    [Theory]
    [InlineData(belarus, -1, lithuania)]
    [InlineData(lithuania, belarus, -1)]
    public void AComputerTakesLandForWhomItHelps(int owner, int occupant, int after)
    {
        // Belarus has to be at war with Lithuania too, and Poland's reason for its own war is to
        // help Lithuania.
        game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, lithuania, Issue.War);
        (game.World.Ctrs_Classes[poland].Octrs_MyWarReason_ID[belarus], game.World.Ctrs_Classes[poland].Octrs_MyWarReason_Int_0[belarus]) = (WarReason.Help, lithuania);
        // In the second case the land is Lithuania's and Belarus only occupies it, so the victory
        // frees it instead of occupying it anew.
        game.World.Region_Do_Change_Owner(false, to, owner, belarus);
        if (occupant >= 0) game.World.Region_Do_Occupy(to, occupant);
        Raise(from, "0000", 60);
        new Computer(game.World).Attack(Site.Land(from), Site.Land(to));
        // The army that moves in stays Poland's, whoever gets the land.
        Assert.Equal((poland, after), (game.World.LandReg_Classes[to].Army.Owner_Currenting, game.World.LandReg_Occupant_Current[to]));
    }

    /// <summary>Lithuania's army stands on the enemy's land, and nobody is at war with Lithuania.</summary>
    [Fact]
    public void AComputerAttacksNoGuestOfItsEnemy()
    {
        // Ten against one, so that it can't be weakness that holds the computer back.
        Raise(from, "2222222222", 60);
        Raise(to, "0", 60);
        game.World.LandReg_Classes[to].Army.Owner_Currenting = lithuania;
        var computer = new Computer(game.World);
        // The routes towards the enemy are built before the computer is asked to move an army.
        computer.Routes.RegionsRoute_Do_Build_From_Enemy(poland);
        bool movable = true;
        computer.Region_AI_Do_Move_Swap_Attack_Army_neone(from, Ground.Land, March.Move, poland, ref movable);
        Assert.True(game.World.LandReg_Classes[to].Army.IsOf(lithuania));
    }

    /// <summary>A press beside the window doesn't decide what becomes of the land.</summary>
    [Fact]
    public void AVictoryWaitsForItsAnswer()
    {
        Raise(from, "0", 60);
        game.World.LandReg_Classes[from].Army.MovePoints = 1;
        game.Do($"LandArmy {from}, chp mtb move walk button, LandRegion {to}, atk button a");
        // By now the answers are awake, so the window doesn't stay open merely because it is still
        // asleep.
        game.Frames(80);
        game.Pointer.Press(-390, 0);
        game.Pointer.Release(-390, 0);
        // The press and release take effect only when a frame is run.
        game.Frame();
        Assert.True(game.BattlePanel.IsOpen);
    }

    [Fact]
    public void AGarrisonDoesNotFightForAnOccupant()
    {
        game.World.Upgrade_Do_Add('g', to, 0);
        // With the upgrade g the region defends itself even without an army.
        Assert.True(Attack().Defender.Power > 0);
        // Poland must be at war with the occupant as well, since it is the one who is now
        // attacked.
        game.World.Country_OrganizationOffer_Do_Actualize(false, lithuania, poland, Issue.War);
        game.World.Region_Do_Occupy(to, lithuania);
        var defender = Attack().Defender;
        // The upgrade still stands, but it gives nothing to a defender who isn't the owner.
        Assert.Equal((lithuania, 0), (defender.Country_ID, defender.Power));
    }

    /// <summary>Of the divisions that are left, and of the people where they come from.</summary>
    [Theory]
    [InlineData("0", 1)]
    [InlineData("2222222222", -1)]
    public void AVictoryGivesHeartAndADefeatTakesIt(string defenders, int change)
    {
        game.World.LandReg_WarSupport[from] = 50;
        // Ten divisions beat the single one and lose to ten of type 2, so the defenders alone
        // decide the sign.
        Raise(from, "0000000000", 60);
        Raise(to, defenders, 60);
        Fought();
        var region = game.World.LandReg_Classes[from];
        int[] left = [.. Enumerable.Range(0, 10).Where(slot => region.Army.Divisions_Types[slot] >= 0)];
        // Needed because Assert.All passes on an empty list, and a defeat that left nobody would
        // prove nothing.
        Assert.NotEmpty(left);
        // Only the direction is checked, measured from the morale of 60 and the support of 50 set
        // above.
        Assert.All(left, slot => Assert.Equal(change, Math.Sign(region.Army.Divisions_Morales[slot] - 60)));
        Assert.Equal(change, Math.Sign(game.World.LandReg_WarSupport[from] - 50));
    }
}
