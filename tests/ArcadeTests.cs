/*
 * Plays as Poland and checks that what the arcade panel switches, hands over or strengthens shows
 * in the world at once. xUnit builds the class anew for each case, so the constructor gives a
 * fresh stage and game, and Dispose ends that stage. The tests press buttons by name and then read
 * the World that the game holds. Turn clicks one rule switch; Open raises the additions rule
 * directly and selects land or an army, after which Offers reads the choices on show. Where a test
 * makes a second game, the fields still mean the first.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The arcade panel, and what it lets the player do at once.</summary>
public sealed class ArcadeTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    readonly World world;

    public ArcadeTests()
    {
        game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
        world = game.World;
    }

    public void Dispose() => stage.Dispose();

    void Turn(int function) => game.Click("arc button functions", function);

    [Fact]
    public void EachRuleIsBentAndStraightenedAndTheModeIsSaved()
    {
        game.Press("arc open/close");
        Assert.Equal(2, stage.Stage.Settings.Number("Game_ArcadePanel_HasBeenOpened"));
        for (int i = 0; i < 7; i++) Turn(i);
        stage.Picture(game, "arcade");
        // All seven marks are on after one click each, and the mode stands at 1 with them.
        Assert.Equal((1, "1111111"), (world.Scene_GameMode_ID, string.Concat(world.ARC_P_Functions_Marks_Bools[..7].Select(on => on ? 1 : 0))));
        // This country can't pay a million by itself: the same question is answered with no once
        // the rules are straight again.
        Assert.True(world.CanPay(world.Scene_Country_Currenting_ID, new(1_000_000)));
        game.SaveInSlot(1);
        var next = GamePlayScr.Saved(stage.Stage, 1);
        next.Press("act open/close");
        next.Press("arc open/close");
        // Of the seven marks that were on when the game was saved, the loaded panel shows the
        // first alone.
        Assert.Equal("1000000", string.Concat(Enumerable.Range(0, 7).Select(i => ((Choice)next.Find("arc button functions", i)).Chosen ? 1 : 0)));

        // Turn and world belong to the first game, not to the loaded one, so these clicks take
        // back what was bent above.
        for (int i = 0; i < 7; i++) Turn(i);
        Assert.Equal((0, "0000000"), (world.Scene_GameMode_ID, string.Concat(world.ARC_P_Functions_Marks_Bools[..7].Select(on => on ? 1 : 0))));
        Assert.False(world.CanPay(world.Scene_Country_Currenting_ID, new(1_000_000)));
    }

    /// <summary>From age to age, with all that a region can have: letters that are left, and what the missiles have become.</summary>
    [Theory]
    [InlineData("0 1", "btugrmap a2a1")]
    [InlineData("0 2", "btgrp")]
    [InlineData("0 3", "bwfgp")]
    [InlineData("0 2 0", "btgrp")]
    [InlineData("0 3 0", "btugp")]
    [InlineData("0 3 1", "btugp")]
    [InlineData("0 3 2", "btgp")]
    [InlineData("0 2 3", "bwgp")]
    [InlineData("0 1 0", "btugrmap a2a1")]
    public void NoRegionKeepsWhatTheNewAgeDoesNotKnow(string ages, string left)
    {
        const string all = "btugrmap";
        // The regions are emptied first, so that only these letters can get into the result: b, t,
        // u go to region 0, g, r, m to region 1, a and p to region 2.
        for (int r = 0; r < 3; r++) world.Upgrades_Do_Remove_All(r);
        for (int i = 0; i < all.Length; i++) world.Upgrade_Do_Add(all[i], i / 3, i % 3);
        world.LandReg_Missiles[1] = "b2a1----";
        game.Press("arc open/close");
        // The first number is skipped, so "0 2 0" clicks age 2 and then age 0. What is lost on the
        // way doesn't come back: that case ends without u, m and a.
        foreach (int age in ages.Split(' ').Skip(1).Select(int.Parse))
        {
            game.Click("arc button age", age);
            // Answer b must leave the age as it is; answer a brings the new one.
            game.Press("eve button b");
            Assert.NotEqual(age, world.ARC_P_ID_Of_Age);
            game.Click("arc button age", age);
            game.Press("eve button a");
            Assert.True(((Choice)game.Find("arc button age", age)).Chosen);
        }
        // Joined by region and slot, so the place tells what a letter has become: for "0 3" w
        // stands where t was and f where u was, and "0 3 0" has t and u there again.
        string letters = string.Concat(Enumerable.Range(0, 3).SelectMany(r => world.LandReg_Classes[r].Upgrades_Types)).Replace("-", "");
        string missiles = world.LandReg_Missiles[1].TrimEnd('-');
        // Where no missile is left the text ends with a space, which has to go to match a case
        // such as "btgrp".
        Assert.Equal(left, $"{letters} {missiles}".TrimEnd());
        // Empty slots are looked at too, so the codes of the age must hold the dash as well as the
        // letters.
        Assert.All(world.LandReg_Classes, region => Assert.All(region.Upgrades_Types, letter => Assert.Contains(letter, world.Rules.CH_P_M_AddUpgrades_Upgrades_Codes)));
    }

    void Open(string kind, int region)
    {
        // Set in the world itself, without the panel, and before the selection is made.
        world.ARC_P_Functions_Marks_Bools[RuleSwitch.Additions] = true;
        game.Selection.Region_Or_Army_Do_ClickOn(kind, region);
    }

    /// <summary>
    /// Searched anew at each use, in the order of the scene, so it has to be read after the
    /// selection it is about.
    /// </summary>
    string[] Offers => [.. Hand.All(game.Scene).OfType<Choice>().Where(choice => choice.Sends == "arc addi chp button" && choice.ShownInTree).Select(choice => choice.Words!.Text)];

    [Fact]
    public void LandChangesHandsAtOnceAndAnotherCountryIsPlayed()
    {
        int there = world.CapitalOf(belarus);
        Open("LandRegion", there);
        stage.Picture(game, "additions-region");
        Assert.Equal(["Play as the country", "Conquer the region", "Occupy the region"], Offers);
        game.Press("arc addi chp button: Occupy the region");
        Assert.Equal(poland, world.LandReg_Occupant_Current[there]);
        Open("LandRegion", there);
        Assert.Equal(["Play as the country", "Conquer the region", "De-occupy the region"], Offers);
        game.Press("arc addi chp button: De-occupy the region");
        Assert.Equal(-1, world.LandReg_Occupant_Current[there]);

        // A country that is no more comes back with the land that it takes.
        world.Country_Do_Capitulate(false, poland, belarus);
        Assert.False(world.Ctrs_isAlive[poland]);
        // He knows that it is over.
        world.Scene_Game_Params = "++";
        Open("LandRegion", there);
        game.Press("arc addi chp button: Conquer the region");
        // The conquered region becomes the capital of the country that had none left.
        Assert.Equal((true, there), (world.Ctrs_isAlive[poland], world.CapitalOf(poland)));
        Games.CheckCounters(game);

        // Asked again, because the region in "there" now belongs to Poland.
        Open("LandRegion", world.CapitalOf(belarus));
        game.Press("arc addi chp button: Play as the country");
        Assert.Equal((belarus, "your turn"), (world.Scene_Country_Currenting_ID, game.Notice()));
        game.Press("act open/close");
        game.BeforeDrawing();
        stage.Picture(game, "additions-main");
        // Playing as Belarus doesn't yet make it a player's country; only the press below does,
        // and with Poland back that makes two.
        Assert.False(((Choice)game.Find("arc addi mui button player")).Chosen);
        game.Press("arc addi mui button player");
        Assert.Equal((true, 2), (world.Ctrs_isPlayer[belarus], world.Scene_NumberOf_Players_Alive));
        Games.CheckCounters(game);
    }

    /// <summary>The end is told once, also to who looks on for a while and then doesn't.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoHasLostCanGoOn(bool isDead)
    {
        // Two ways to lose the last player: the country falls, or it lives on under the computer.
        if (isDead) world.Country_Do_Capitulate(true, poland, belarus);
        else world.ChangeWhoLeads(poland);
        game.EndTurn();
        Assert.Equal("no players", game.Notice());
        game.Frames(100);
        game.Press("act m6 button b");
        game.Press("arc open/close");
        game.Click("arc button functions", 0);
        game.Panel<Arcade>().Close();
        // Several turns, because an end that is told again would show "no players" in place of
        // "your turn".
        for (int turn = 0; turn < 3; turn++)
        {
            game.EndTurn();
            Assert.Equal("your turn", game.Notice());
            game.Press("act open/close");
        }
    }

    /// <summary>In whatever order he takes it over: from then on it is won and lost like any other.</summary>
    [Theory]
    [InlineData(true, true, "winner")]
    [InlineData(false, true, "winner")]
    [InlineData(true, false, "no players")]
    public void AWatchedGameThatIsTakenOverHasAnEnd(bool leadsFirst, bool wins, string end)
    {
        var watched = Games.New(stage);
        // The first living country other than ours, needed as the one to which ours capitulates in
        // the case that is lost.
        int ours = watched.World.Scene_Country_Currenting_ID, other = Enumerable.Range(0, 160).First(c => c != ours && watched.World.Ctrs_isAlive[c]);
        watched.Press("arc open/close");
        watched.Click("arc button functions", 1);
        if (leadsFirst) Lead();
        watched.Click("arc button functions", 0);
        if (!leadsFirst) Lead();
        watched.Panel<Arcade>().Close();

        // The wars of our country are ended before the land changes hands.
        foreach (int enemy in Enumerable.Range(0, 160).Where(c => watched.World.Ctrs_Classes[ours].Octrs_Has_War[c]))
            watched.World.Country_OrganizationOffer_Do_Actualize(false, ours, enemy, Issue.Peace);
        if (!wins) watched.World.Country_Do_Capitulate(false, ours, other);
        // Takes one owned region after another until the world names a winner. Nothing else stops
        // the loop, so a winner has to be found before the regions run out.
        for (int r = 0; wins && watched.World.Scene_Winner_ID < 0; r++)
            if (watched.World.LandReg_Owner_Currenting[r] is >= 0 and var owner && owner != ours) watched.World.Region_Do_Change_Owner(false, r, ours, owner);
        watched.Follow();
        // A win is read after the turn has ended, a loss right after Follow.
        if (wins) watched.EndTurn();
        Assert.Equal(end, watched.Notice());

        // Closes the arcade panel to press the player button, and opens it again because the
        // caller goes on clicking in it.
        void Lead()
        {
            watched.Panel<Arcade>().Close();
            watched.BeforeDrawing();
            watched.Press("arc addi mui button player");
            watched.Press("arc open/close");
        }
    }

    /// <summary>A second press takes everything back.</summary>
    [Fact]
    public void LettersAreHiddenWhileTheComputerLeads()
    {
        world.Country_Do_Add_Event_FromSelf(Notice.ManyRecruits, poland, Mood.Bad);
        world.ARC_P_Functions_Marks_Bools[RuleSwitch.Additions] = true;
        game.BeforeDrawing();
        // The first press hands the country to the computer and hides the letter, the second takes
        // it back and shows the letter again.
        bool[] shown = [.. Enumerable.Range(0, 2).Select(_ =>
        {
            game.Press("arc addi mui button player");
            return game.Find("mui open event").ShownInTree;
        })];
        Assert.Equal([false, true], shown);
    }

    [Fact]
    public void ChosenDivisionsGrowStronger()
    {
        int home = world.CapitalOf(poland);
        if (!world.LandReg_Classes[home].Army.isAlive) world.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
        var army = world.LandReg_Classes[home];
        for (int slot = 0; slot < 3; slot++) world.Troop_Do_Add_neone(poland, Ground.Land, home, slot, slot);
        // Health 30 and rank 8 for all three, but morale 15, 50 and 85, so that each takes a
        // different step below.
        for (int slot = 0; slot < 3; slot++) (army.Army.Divisions_Bars[slot], army.Army.Divisions_Morales[slot], army.Army.Divisions_Rangs[slot]) = (30, 15 + 35 * slot, 8);
        Open("LandArmy", home);
        stage.Picture(game, "additions-army");
        // With slot 1 chosen the others keep their values. Ranks up is pressed twice, yet the rank
        // goes from 8 to 9 and stays there.
        game.Click("uui troop", 1);
        foreach (string press in new[] { "Health up", "Ranks up", "Ranks up", "Morale down" }) game.Press($"arc addi chp button: {press}");
        Assert.Equal([30, 100, 30], army.Army.Divisions_Bars[..3]);
        Assert.Equal([8, 9, 8], army.Army.Divisions_Rangs[..3]);
        // A second click gives up the choice, and the next press counts for the whole army. Slot 1
        // had fallen from 50 to 20, so it now rises to 40.
        game.Click("uui troop", 1);
        game.Press("arc addi chp button: Morale up");
        Assert.Equal([20, 40, 100], army.Army.Divisions_Morales[..3]);
    }

    [Fact]
    public void EveryLanguageHasRoom()
    {
        int home = world.CapitalOf(poland), there = world.CapitalOf(belarus);
        world.Region_Do_Occupy(there, 12);
        var cut = new List<string>();
        foreach (var language in Language.All.Where(language => language.OfGame.Length > 0))
        {
            game.Texts.Language_Do_Set(language.Code);
            game.LanguageChanged();
            // Open has left the additions on in the round before, and the hint is looked at
            // without them.
            world.ARC_P_Functions_Marks_Bools[RuleSwitch.Additions] = false;
            Look("hint");
            game.Panel<Arcade>().Open();
            Look("panel");
            game.Panel<Arcade>().Close();
            Open("LandRegion", there);
            Look("region");
            Open("LandArmy", home);
            Look("army");
            game.Press("chp open/close");
            Look("main");
        }
        // Checked after the loop, so that one run names the cut texts of all the languages.
        Assert.Empty(cut);

        void Look(string where)
        {
            game.BeforeDrawing();
            cut.AddRange(stage.CutTexts(game).Select(text => $"{game.Texts.Code} {where}: {text}"));
        }
    }

    /// <summary>
    /// Up leads to the next multiple of 20, at most 100. Down first drops to the multiple below and
    /// then takes 20 off, so 50 goes to 20 and not to 40; at 20 or less it stays.
    /// </summary>
    [Theory]
    [InlineData(15, 20, 15)]
    [InlineData(20, 40, 20)]
    [InlineData(50, 60, 20)]
    [InlineData(90, 100, 60)]
    [InlineData(100, 100, 80)]
    public void MoraleGoesInSteps(float morale, float up, float down) => Assert.Equal((up, down), (World.NextMorale(morale, true), World.NextMorale(morale, false)));
}
