/*
 * Checks that poland's player is asked once more before a deed that would take the last thing he
 * holds, and isn't asked while something better remains. xUnit builds a new instance for each
 * case, so each one starts with the constructor's rich poland at war with belarus. KeepOnly strips
 * poland down to one possession and returns what to press and where, Receive delivers a letter
 * from belarus, and Do plays the presses on the world so prepared. Two tests call EndBy directly
 * and judge its answer instead of the screen.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Poland has one thing left, and its player presses what takes that too.</summary>
public sealed class LastDeedTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    readonly World world;

    public LastDeedTests()
    {
        game = Games.New(stage, players: poland);
        world = game.World;
        (world.Gold(poland), world.Provision(poland), world.Recruits(poland)) = (50_000, 50_000, 50_000);
        world.SetTechnology(poland, TechnologyLine.Decolonization, 0, '+');
        world.ARC_P_Functions_Marks_Bools[RuleSwitch.Additions] = world.ARC_P_Functions_Marks_Bools[RuleSwitch.ComputersAgree] = true;
        // The war has to come before KeepOnly, whose conquest case occupies the capital of
        // belarus.
        world.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.War);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Worked out afresh on each read, so it follows every change of owner. The result is an array,
    /// which lets a loop give regions away while it walks over them.
    /// </summary>
    int[] Land => [.. Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => world.LandReg_Owner_Currenting[r] == poland)];

    /// <returns>What a press on the map means, and where it is.</returns>
    (string Kind, int Place) KeepOnly(string what)
    {
        const int sea = 3;
        int home = world.CapitalOf(poland), conquest = world.CapitalOf(belarus), nation = Array.FindIndex(world.Map.RebCtrs_Classes, nation => nation.Ctr_ID_of_name == "Dagestan");
        // What poland shall still own at the end. For army, fleet and conquest the list is empty,
        // so all its land goes.
        int[] kept = what switch { "land" or "suzerainty" => [home], "nation" or "hotbed" => world.Map.RebCtrs_Classes[nation].Ctr_Regions_IDs, _ => [] };
        foreach (int r in Land) world.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        // Hired while home still belongs to poland, since the last loop gives that region to
        // germany. A fleet begins as the same army and is then moved to sea 3.
        if (what is "army" or "fleet") world.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
        if (what == "fleet") world.Army_Do_Move_Swap_Attack_Talk_neone(March.Move, home, sea, Ground.Land, Ground.Sea);
        if (what == "conquest") world.Region_Do_Occupy(conquest, poland);
        if (what == "suzerainty") world.CreateVassal(poland, new("Saxony", 14, Color.White, 0, 0), Land.Except(kept).ToHashSet());
        // The new owner is named before the old one. This brings in Dagestan's regions from
        // russia; the next loop spares them only because they are in the kept list.
        foreach (int r in kept) world.Region_Do_Change_Owner(false, r, poland, russia);
        foreach (int r in Land.Except(kept)) world.Region_Do_Change_Owner(false, r, germany, poland);
        if (what == "nation") world.Country_Do_Add_Goal(poland, CountryGoalType.LiberatingCountry, nation, -1, -1, -1);
        if (what == "hotbed") world.Country_Do_Add_Goal(poland, CountryGoalType.ProvokeRebellion, nation, -1, -1, -1);
        // In the nation and hotbed cases the place is still the capital, although Dagestan is what
        // is left; their rows never press it.
        return what switch { "army" => ("LandArmy", home), "fleet" => ("SeaArmy", sea), "conquest" => ("LandRegion", conquest), _ => ("LandRegion", home) };
    }

    void Receive(params OfferIssue[] issues)
    {
        var offer = new Offer();
        foreach (var issue in issues) offer.Add(issue);
        world.Country_DiplomaticOffer_Do_Receive(poland, belarus, offer);
    }

    /// <summary>"open" is a press on what is left, and "map" one in a window.</summary>
    void Do(string presses, int place, int other, string kind = "LandRegion")
    {
        // Steps are cut at a comma and a blank, so a button's text can't contain that pair. Only
        // open and map use place, and only negotiate uses other.
        foreach (string press in presses.Split(", "))
            if (press == "open") game.Selection.Region_Or_Army_Do_ClickOn(kind, place);
            else if (press == "map") game.PressRegion(r => r == place);
            else if (press == "negotiate") game.Panel<CountryPanel>().GoTo(other);
            else game.Do(press);
    }

    /// <summary>
    /// The last press of a row is the one that would carry out the deed, and it must bring up the
    /// question instead.
    /// </summary>
    [Theory]
    [InlineData("land", "open, chp mtb decolonise, eve button a")]
    [InlineData("conquest", "open, chp mtb decolonise, eve button a")]
    [InlineData("conquest", "open, arc addi chp button: De-occupy the region")]
    [InlineData("army", "open, chp mtb disband, eve button a")]
    [InlineData("fleet", "open, chp mtb disband, eve button a")]
    [InlineData("land", "mui open country, gvm title button 6, gvm m7 create vassal, map, act m7 button accept")]
    [InlineData("suzerainty", "mui open country, gvm title button 6, gvm m7 vassal: Saxony, map, act m7 button accept")]
    [InlineData("nation", "mui open country, gvm title button 7, gvm m8 button edit goal: Complete the goal, act m1 button accept")]
    [InlineData("hotbed", "mui open country, gvm title button 7, gvm m8 button edit goal: Complete the goal, act m1 button accept")]
    [InlineData("land", "negotiate, dio add an offer, dio offer button: Exchange regions, map, act m10 button accept, dio send offer")]
    [InlineData("conquest", "negotiate, dio add an offer, dio offer button: De-occupation, map, act m10 button accept, dio send offer")]
    [InlineData("land", "negotiate, dio add an offer, dio offer button: I capitulate, dio send offer")]
    [InlineData("conquest", "mui open event, eve button a", Issue.TheyLeave)]
    [InlineData("land", "mui open event, eve button a", Issue.AskRegions)]
    [InlineData("army", "mui open event, eve button a", Issue.DemandCapitulation)]
    // What the first letter brings pays the second one.
    [InlineData("land", "mui eve accept all, eve button a", Issue.GiveGold, Issue.AskRegions)]
    public void WhatTakesTheLastIsAskedAgain(string left, string presses, params Issue[] letters)
    {
        var (kind, place) = KeepOnly(left);
        // With two letters the treasury starts empty. The first gives 100 gold and the second asks
        // for 100 besides the region, so it can be paid only once the first has been accepted.
        if (letters.Length > 1) world.Gold(poland) = 0;
        foreach (var letter in letters)
            if (letter == Issue.GiveGold) Receive(new OfferIssue(letter, 100));
            else Receive(new OfferIssue(Issue.AskGold, 100), new OfferIssue(letter, [place]));
        game.Follow();
        Do(presses, place, belarus, kind);
        // The presses alone must not have done it: poland lives while the question stands, and
        // button b is what ends it.
        Assert.True(world.Ctrs_isAlive[poland]);
        Assert.Contains(game.Texts[Phrase.TheEnd], game.Seen(), StringComparison.Ordinal);
        game.Do("eve button b");
        Assert.False(world.Ctrs_isAlive[poland]);
    }

    /// <summary>He keeps a region, but has offered it to another player, who may agree.</summary>
    [Theory]
    [InlineData("negotiate, dio add an offer, dio offer button: Exchange regions, map, act m10 button accept, dio send offer")]
    [InlineData("open, chp mtb decolonise, eve button a")]
    [InlineData("mui open event, eve button a", Issue.AskRegions)]
    [InlineData("mui open country, gvm title button 6, gvm m7 create vassal, map, act m7 button accept")]
    public void WhatHeHasOfferedIsNotLeft(string presses, params Issue[] letters)
    {
        // Picked before KeepOnly, which leaves just the capital in Land; afterwards First would
        // find nothing and throw.
        int other = Land.First(r => r != world.CapitalOf(poland));
        var (_, home) = KeepOnly("land");
        world.Region_Do_Change_Owner(false, other, poland, germany);
        world.Ctrs_isPlayer[germany] = true;
        // The flag doesn't move this counter, so both are set by hand.
        world.Scene_NumberOf_Players_Alive++;
        // Poland owns two regions here, so offering one brings no question. After that home is the
        // only one not promised, and losing it must ask.
        Do("negotiate, dio add an offer, dio offer button: Exchange regions, map, act m10 button accept, dio send offer", other, germany);
        Assert.DoesNotContain(game.Texts[Phrase.TheEnd], game.Seen(), StringComparison.Ordinal);
        game.Windows.CloseAll();
        foreach (var letter in letters) Receive(new OfferIssue(letter, [home]));
        game.Follow();
        Do(presses, home, germany);
        Assert.Contains(game.Texts[Phrase.TheEnd], game.Seen(), StringComparison.Ordinal);
    }

    /// <summary>He was told that his army would be left, and now sends it home too.</summary>
    [Fact]
    public void WhoWouldKeepLessThanHeWasToldIsAskedAnew()
    {
        var (_, home) = KeepOnly("land");
        world.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
        world.Ctrs_isPlayer[germany] = true;
        world.Scene_NumberOf_Players_Alive++;
        // Offering home would leave the army, and button b agrees to that. Disbanding the army
        // afterwards leaves nothing, which the earlier yes doesn't cover.
        Do("negotiate, dio add an offer, dio offer button: Exchange regions, map, act m10 button accept, dio send offer, eve button b", home, germany);
        game.Windows.CloseAll();
        Do("open, chp mtb disband, eve button a", home, germany, "LandArmy");
        Assert.Contains(game.Texts[Phrase.TheEnd], game.Seen(), StringComparison.Ordinal);
    }

    /// <summary>The best that is left counts: who loses all land is asked although an army remains, and who keeps a region isn't.</summary>
    [Theory]
    [InlineData(Remains.Armies, "army")]
    [InlineData(Remains.Claims, "occupied land")]
    [InlineData(null, "another region", "army")]
    public void TheQuestionTellsWhatWouldBeLeft(Remains? left, params string[] has)
    {
        int other = Land.First(r => r != world.CapitalOf(poland));
        var (_, home) = KeepOnly("land");
        if (has.Contains("army")) world.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
        // Only the first word decides about the second region, while an army may stand anywhere in
        // the list. The last row has both, and the region makes the answer null.
        if (has[0] is "occupied land" or "another region") world.Region_Do_Change_Owner(false, other, poland, germany);
        if (has[0] == "occupied land") world.Region_Do_Occupy(other, belarus);
        Assert.Equal(left, world.EndBy(trial => trial.LeaveLand(poland, home), reach: 1, poland));
        // The trial gave home away, yet the real world must still show poland as its owner.
        Assert.Equal(poland, world.LandReg_Owner_Currenting[home]);
    }

    /// <summary>It takes time to try a deed, so that is only done where it may be the end.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("army")]
    public void NothingIsTriedWhereMoreIsLeftThanItCanTake(string left)
    {
        if (left != "") KeepOnly(left);
        // The callback fails the test as soon as it runs, so null has to come without a trial.
        // With all land kept, reach is one region short of everything; with only an army left it
        // is 0.
        Assert.Null(world.EndBy(_ => Assert.Fail("It was tried."), left == "" ? Land.Length - 1 : 0, poland));
    }
}
