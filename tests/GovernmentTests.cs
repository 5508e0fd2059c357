/*
 * Tests orders that Germany gives for all its land at once, for buildings and upgrades, and for
 * whole groups of countries, with the prices and refusals that come back. Some tests call the
 * world directly, others go through the pages of the country panel and its questions. The
 * constructor clears the buildings of the regions in Mine and sets the gold to 1000, so the
 * expected sums can be worked out by hand: a new g costs 400 here.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>What the government does for all regions at once, and to many countries.</summary>
public sealed class GovernmentTests : IDisposable
{
    const int own = germany, other = austria;
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    World World => game.World;

    public GovernmentTests()
    {
        game = Games.New(stage, scenario: 0, players: own);
        // Owned regions in ascending order, fixed before a test moves anything. The list follows
        // ownership, so a region that others occupy later stays in it.
        Mine = [.. Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Where(r => World.LandReg_Owner_Currenting[r] == own)];
        foreach (int r in Mine) World.Buildings_Do_Remove_All(r);
        World.Gold(own) = 1000;
    }

    int[] Mine { get; }
    public void Dispose() => stage.Dispose();

    string Shown => string.Join("|", Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));

    /// <summary>
    /// One entry for each place, such as g1 -- -- for one building and two free places.
    /// </summary>
    string Buildings(int r) => string.Join(' ', World.LandReg_Classes[r].Buildings_Types);

    [Fact]
    public void FundsAreSpentRegionByRegion()
    {
        // What others hold of ours is left out, what we hold of theirs isn't.
        int foreign = Array.IndexOf(World.LandReg_Owner_Currenting, other);
        World.Buildings_Do_Remove_All(foreign);
        World.Region_Do_Occupy(Mine[0], other);
        World.Region_Do_Occupy(foreign, own);
        // Orders go through the regions by number, and the foreign one can stand anywhere, so the
        // list is sorted to know which two get a building.
        int[] held = [.. Mine.Skip(1).Append(foreign).Order()];
        // 950 pays for two at 400; the 150 left over can't buy a third, and 1000 - 800 leaves 200
        // gold.
        Assert.Equal(800, World.BuildBuildings(own, 950, "g").Price.Gold);
        Assert.Equal(("-- -- --", "g1 -- --", "g1 -- --", 200), (Buildings(Mine[0]), Buildings(held[0]), Buildings(held[1]), World.Gold(own)));

        World.LandReg_Classes[held[0]].Buildings_Health[0] = 0;
        World.LandReg_Classes[held[1]].Buildings_Health[0] = 80;
        // A point of health costs 4 here, a hundredth of the 400: the 20 points missing in the
        // second region cost 80, but the ruin in the first needs 400 and is passed over. 200 - 80
        // leaves 120.
        Assert.Equal(80, World.RestoreBuildings(own, 90, "gp").Price.Gold);
        Assert.Equal((0, 100, 120), (World.LandReg_Classes[held[0]].Buildings_Health[0], World.LandReg_Classes[held[1]].Buildings_Health[0], World.Gold(own)));
        // What is left is the ruin, and 90 doesn't reach its 400.
        Assert.Equal(Refusal.TooDear, World.RestoreBuildings(own, 90, "gp").Refusal);
        // Where nothing costs, the price is only told.
        World.ARC_P_Functions_Marks_Bools[RuleSwitch.NothingCosts] = true;
        Assert.Equal(400, World.RestoreBuildings(own, 90, "gp").Price.Gold);
        Assert.Equal((100, 120), (World.LandReg_Classes[held[0]].Buildings_Health[0], World.Gold(own)));
        Assert.Equal(default, World.RestoreBuildings(own, 90, "gp"));
        World.DestroyBuildings(own, "pr");
        Assert.Equal("g1 -- --", Buildings(held[0]));
        World.DestroyBuildings(own, "gpr");
        Assert.Equal("-- -- --", Buildings(held[0]));
    }

    [Fact]
    public void PortsNeedACoastAndAFreePlace()
    {
        World.ARC_P_Functions_Marks_Bools[RuleSwitch.NothingCosts] = true;
        foreach (int r in Mine) World.Upgrades_Do_Remove_All(r);
        int[] coast = [.. Mine.Where(r => World.Map.LandReg_Neighbors[r].in_sea.Length > 0)];
        // The first coastal region has its three places taken, so it must stay without a port.
        World.Upgrades_Do_Load_Data(coast[0], "tur", "111");
        World.AddUpgrades(own, 500, "p");
        Assert.Equal(coast.Skip(1), Mine.Where(r => World.LandReg_Classes[r].HasPort));
        World.RemoveUpgrades(own, "pt");
        // The t goes, and its place stays empty in front instead of the others moving up.
        Assert.Equal("-ur", string.Concat(World.LandReg_Classes[coast[0]].Upgrades_Types));
        Assert.DoesNotContain(Mine, r => World.LandReg_Classes[r].HasPort);
    }

    [Fact]
    public void ThePlayerChoosesFundsAndKinds()
    {
        void Fund(string typed)
        {
            game.Click("gvm m5 button inputfield");
            game.Keyboard.Press(Key.A, command: true);
            game.Keyboard.Type(typed);
        }
        game.Click("mui open country");
        game.Click("gvm title button", 4);
        game.Frames(12);
        game.Click("gvm m5 button build");
        Assert.False(game.Panel<QuestionDialog>().IsOpen);
        Fund("9999999999");
        // The field holds no more than the treasury has, here the 1000 gold of the constructor.
        Assert.Equal("1000", ((TextField)game.Find("gvm m5 button inputfield")).Text);
        Fund("500");
        game.Click("gvm m5 button build");
        game.Click("eve button a");
        // Of the 500 in funds, 400 went into one building; the field keeps the remaining 100, and
        // the treasury falls from 1000 to 600.
        Assert.Equal(("100", "g1 -- --", "-- -- --", 600), (((TextField)game.Find("gvm m5 button inputfield")).Text, Buildings(Mine[0]), Buildings(Mine[1]), World.Gold(own)));
        // What is left is too little for another one.
        game.Click("gvm m5 button build");
        game.Click("eve button a");
        Assert.Contains(game.Texts[Warning.NotEnough], Shown);
        // Another player at the same screen has typed nothing yet.
        World.Scene_Country_Currenting_ID = own + 1;
        game.Panel<CountryPanel>().Refresh();
        Assert.Equal("0", ((TextField)game.Find("gvm m5 button inputfield")).Text);
        World.Scene_Country_Currenting_ID = own;
        game.Panel<CountryPanel>().Refresh();
        game.Click("gvm m5 button subjects", 1);
        game.Frames(2);
        stage.Picture(game, "government-upgrades");
        game.Click("gvm m5 button upgrades", 3);
        game.Click("gvm m5 button remove");
        game.Click("eve button a");
        Assert.All(Mine, r => Assert.Equal("---", string.Concat(World.LandReg_Classes[r].Upgrades_Types)));
    }

    /// <summary>Too little for the cheapest of the chosen kinds, no place for any, and no kind at all.</summary>
    [Theory]
    [InlineData("gr", 149, "------", Refusal.TooDear)]
    [InlineData("gr", 150, "------", Refusal.None)]
    [InlineData("gr", 150, "p1p1p1", Refusal.NoRoom)]
    [InlineData("gpr", 1000, "g0p0r0", Refusal.NoRoom)]
    [InlineData("", 1000, "------", Refusal.None)]
    public void WhoCannotBuildIsToldWhy(string kinds, int funds, string buildings, Refusal why)
    {
        foreach (int r in Mine) World.Buildings_Do_Load_Data(r, buildings, "100100100");
        // Of the two kinds g costs 400 and r 150, so 149 is too little for either and 150 is
        // enough for one. A g0 takes up a place like any other building.
        Assert.Equal(why, World.BuildBuildings(own, funds, kinds).Refusal);
    }

    /// <summary>One free place in all the land is room enough, whatever the gold.</summary>
    [Theory]
    [InlineData("bpg", 1, "tur", Refusal.NoRoom)]
    [InlineData("bpg", 1, "t--", Refusal.TooDear)]
    [InlineData("b", 1000, "b--", Refusal.NoRoom)]
    [InlineData("b", 1000, "t--", Refusal.None)]
    [InlineData("", 1000, "t--", Refusal.None)]
    public void WhoCannotAddAnUpgradeIsToldWhy(string kinds, int funds, string last, Refusal why)
    {
        // The last region alone may have a free place, so the search must get through all the land
        // before it says NoRoom. With b-- two places are free, but b is there already, and that
        // counts as no room for b.
        foreach (int r in Mine) World.Upgrades_Do_Load_Data(r, r == Mine[^1] ? last : "tur", "111");
        Assert.Equal(why, World.AddUpgrades(own, funds, kinds).Refusal);
    }

    [Fact]
    public void TheSwitchForRecruitsShowsWhatItHasDone()
    {
        // With a draft set, recruits come until the switch stops them: the first click has to turn
        // them off, the second on again.
        World.SetDraft(own, 1);
        game.Click("mui open country");
        game.Click("gvm title button", 3);
        foreach (bool comes in (bool[])[false, true])
        {
            game.Click("gvm m4 button control");
            Assert.Equal((comes, comes), (World.IncomeOf(own).All.Recruits > 0, ((Choice)game.Find("gvm m4 button control")).Chosen));
        }
    }

    [Fact]
    public void AGroupIsSentWhatItHasUseFor()
    {
        var us = World.Ctrs_Classes[own];
        game.Click("mui open country");
        game.Click("gvm title button", 5);
        game.Frames(12);
        int partners = us.Octrs_Has_Trade.Count(has => has);
        game.Click("gvm m6 offer trade terminate");
        stage.Picture(game, "government-sure");
        Assert.Contains($"Terminate trade|All except enemies: {partners}|", Shown);
        game.Click("eve button b");
        Assert.Equal(partners, us.Octrs_Has_Trade.Count(has => has));
        game.Click("gvm m6 offer trade terminate");
        game.Click("eve button a");
        Assert.Equal((0, true), (us.Octrs_Has_Trade.Count(has => has), game.Find("gvm m6 offer trade terminate").Off));
        game.Click("gvm m6 countries", 2);
        int[] allies = [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(x => us.Octrs_Has_Alliance[x])];
        Assert.False(game.Find("gvm m6 offer alliance").ShownInTree);
        game.Click("gvm m6 offer war");
        game.Click("eve button a");
        Assert.Equal(allies, Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(x => us.Octrs_Has_War[x]));
        Assert.DoesNotContain(true, us.Octrs_Has_Alliance);
        game.Click("gvm m6 countries", 3);
        stage.Picture(game, "government-enemies");
        // A country that a player leads is asked, all others answer at once.
        World.Ctrs_isPlayer[allies[0]] = true;
        // The count of living players is kept apart from the flags, and CheckCounters at the end
        // would find it wrong without this.
        World.Scene_NumberOf_Players_Alive++;
        int letters = World.Ctrs_Events[allies[0]], enemies = us.Octrs_Has_War.Count(has => has);
        game.Click("gvm m6 offer peace");
        Assert.Equal((letters + 1, true), (World.Ctrs_Events[allies[0]], us.Octrs_Has_War[allies[0]]));
        stage.Picture(game, "government-answers");
        // An accepted peace ends a war, so the difference counts them. One country is still being
        // asked, hence the 1 taken off the rejected: of 4 enemies with 2 now at peace, 1 has
        // refused.
        int peace = enemies - us.Octrs_Has_War.Count(has => has);
        Assert.Contains($"<color=green>Accepted</color>: {peace}   <color=red>Rejected</color>: {enemies - peace - 1}   The offer <color=#0CA9DB>has been sent</color> to the player: 1", Shown);
        Games.CheckCounters(game);
    }

    [Fact]
    public void AlliancesAreEndedTogether()
    {
        game.Click("mui open country");
        game.Click("gvm title button", 5);
        game.Click("gvm m6 countries", (int)CountryGroup.Allies);
        game.Click("gvm m6 offer alliance terminate");
        game.Click("eve button a");
        Assert.DoesNotContain(true, World.Ctrs_Classes[own].Octrs_Has_Alliance);
    }

    /// <summary>There are no ties in a war.</summary>
    [Theory]
    [InlineData(Issue.Alliance)]
    [InlineData(Issue.Trade)]
    public void AnOfferToEnemiesBringsPeace(Issue tie)
    {
        // Makes the answer certain, so that the test depends on how the war is handled and not on
        // the other's mood.
        World.ARC_P_Functions_Marks_Bools[RuleSwitch.ComputersAgree] = true;
        World.SendOffer(own, other, Offer.Declaration(Issue.War));
        // A tie offered to an enemy has to end the war too, without an offer of peace being sent
        // before it.
        World.SendToGroup(own, CountryGroup.Enemies, tie);
        var us = World.Ctrs_Classes[own];
        var ties = tie == Issue.Trade ? us.Octrs_Has_Trade : us.Octrs_Has_Alliance;
        Assert.Equal((true, false), (ties[other], us.Octrs_Has_War[other]));
    }

    /// <summary>A second change at once costs trust; the first one never does, not even in the first turn.</summary>
    [Theory]
    [InlineData(Notice.GovernanceAgain)]
    [InlineData(Notice.IdeologyAgain)]
    public void PeopleForgiveOneChangeOfCourse(Notice notice)
    {
        // Each number is the wait in turns before a change, and the result is the count of letters
        // so far. Changes in turns 0, 1, 2 and 4 give 0, 1, 2 and 2: one turn after the last
        // change is too soon, two turns are enough.
        int[] notices = [.. new[] { 0, 1, 1, 2 }.Select((wait, change) =>
        {
            World.Scene_Turn_ID += wait;
            int ideology = World.Ctrs_ID_Of_SubIdeology[own], governance = World.Ctrs_ID_Of_SubGovernance[own];
            // The next of five, with a wrap from 4 to 0, so the new course differs from the old
            // one; the other half of the course is passed on unchanged.
            if (notice == Notice.IdeologyAgain) World.TakeCourse(own, (ideology + 1) % 5, governance);
            else World.TakeCourse(own, ideology, (governance + 1) % 5);
            return World.Ctrs_Events[own];
        })];
        Assert.Equal([0, 1, 2, 2], notices);
        Assert.Equal(notice, World.EventOf(own, 0).Notice);
    }
}
