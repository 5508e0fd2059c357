/*
 * Moves regions between countries in a real game and checks what follows: capitals, deaths,
 * victory, moods and notices. A test picks its countries by the number of their regions, prepares
 * the world through its fields or its own operations, and then lets land be occupied, freed or
 * given away. Occupation changes who controls a region, a change of owner whose it is, and most
 * expectations rest on that difference. Where fields were written directly, Recount often follows
 * before the next step. Games.CheckCounters compares the kept counters at the end of many tests.
 */
using Game;
using Xunit;

namespace Tests;

/// <summary>Land changes hands, and countries live and die by it.</summary>
public sealed class LandTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new object for each case, so no test sees the land that another has moved.
    /// </summary>
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    public LandTests() => game = Games.New(stage, players: netherlands);
    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Goes by the owner, so occupied regions are included. The list is in rising order and is a
    /// snapshot that later changes don't touch.
    /// </summary>
    int[] LandOf(int country) => [.. Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).Where(r => game.World.LandReg_Owner_Currenting[r] == country)];
    /// <summary>
    /// Takes the first living country that fits, and throws if there is none. The same condition
    /// finds the same country again, so those already chosen must be passed in but.
    /// </summary>
    int CountryWith(Func<int, bool> regions, params int[] but) =>
        Enumerable.Range(0, 160).First(c => game.World.Ctrs_isAlive[c] && !but.Contains(c) && regions(game.World.Ctrs_Regions_DeJure[c]));

    void DisbandArmiesOf(int country)
    {
        // The whole map is searched, because an army may stand outside its own country.
        for (int r = 0; r < game.World.Scene_NumberOf_Regions_Land; r++)
            if (game.World.IsArmyOf(r, country)) game.World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
    }

    /// <summary>The mood of a whole country is a sum of fractions, which may come out a hair too high.</summary>
    [Theory]
    [InlineData(60, 60)]
    [InlineData(100.001f, 100)]
    public void ADivisionHiredAbroadIsAsEagerAsItsCountry(float mood, float morale)
    {
        var world = game.World;
        int there = LandOf(1)[0];
        // The support is kept as a sum over the controlled regions, so the wished mood is
        // multiplied by their number.
        world.Ctrs_WarSupport[4] = mood * world.Ctrs_Regions_Under_Control[4];
        // Country 4 hires in a region of country 1, so the morale has to come from the hiring
        // country and not from the place.
        world.Troop_Do_Add_neone(4, Ground.Land, there, 0, 0);
        // 60 stays as it is, while 100.001 is cut to 100.
        Assert.Equal(morale, world.LandReg_Classes[there].Army.Divisions_Morales[0]);
    }

    /// <summary>Whatever happens, in whatever order: the counters stay true, and who has nothing left is dead.</summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void EveryCounterKeepsStep(ulong seed)
    {
        var dice = new Engine.Dice(seed);
        for (int step = 0; step < 3000; step++)
        {
            // Made anew in each step, since the step before may have killed or created a country.
            int[] living = [.. Enumerable.Range(0, 160).Where(c => game.World.Ctrs_isAlive[c])];
            if (living.Length < 3) break;
            // Both draws are from the same list, so a and b may be the same country. The cases
            // that need two different ones ask for it.
            int a = living[dice.Below(living.Length)], b = living[dice.Below(living.Length)], r = dice.Below(game.World.Scene_NumberOf_Regions_Land);
            // War and peace stand here twice and so come up twice as often as the others.
            Issue[] changes = [Issue.War, Issue.War, Issue.Peace, Issue.Peace, Issue.Alliance, Issue.EndAlliance, Issue.Trade, Issue.EndTrade, Issue.Pass, Issue.RebellionWar];
            // A case whose condition fails does nothing, and the step passes without a change.
            switch (dice.Below(14))
            {
                case 0 or 1 or 2 or 3 when game.World.LandReg_Owner_Currenting[r] >= 0: game.World.Region_Do_Occupy(r, a); break;
                case 4 or 5: game.World.Region_Do_DeOccupy(r); break;
                // One time in twenty the new owner is -1, so regions without an owner are met as
                // well.
                case 6 or 7 or 8: game.World.Region_Do_Change_Owner(dice.Below(2) == 0, r, dice.Below(20) == 0 ? -1 : a, game.World.LandReg_Owner_Currenting[r]); break;
                case 9 when a != b: game.World.Country_OrganizationOffer_Do_Actualize(true, a, b, changes[dice.Below(changes.Length)]); break;
                case 10: game.World.Army_Do_Action(dice.Below(3) == 0 ? ArmyAction.Disband : ArmyAction.Hire, r, Ground.Land); break;
                // Kept rare, as it can end a country: with two different ones, about one step in
                // 280.
                case 11 when a != b && dice.Below(20) == 0: game.World.Country_Do_Capitulate(false, a, b); break;
                case 12 when game.World.Scene_NumberOf_Organizations_Alive < 32 && dice.Below(4) == 0: game.World.Organization_Do_Create(-1, dice.Below(2) == 0 ? -1 : 1, a, -1, 1, "NATO"); break;
                case 13:
                    int o = dice.Below(64);
                    if (game.World.Org_Classes[o].Is_Alive) game.World.Organization_Do_Remove_Member(o, a);
                    break;
            }
            // Checking at intervals narrows down where a counter went wrong, to a hundred steps.
            if (step % 100 == 0) Games.CheckCounters(game);
        }
        Games.CheckCounters(game);
    }

    [Fact]
    public void WhoTakesHisOwnLandBackOnlyEndsTheOccupation()
    {
        int owner = CountryWith(regions => regions > 3), other = CountryWith(regions => regions > 3, owner), r = LandOf(owner)[0];
        game.World.Region_Do_Occupy(r, other);
        // The occupier controls the region, and the owner rules one region fewer than it owns.
        Assert.Equal((other, game.World.Ctrs_Regions_DeJure[owner] - 1), (game.World.LandReg_Controller_ID[r], game.World.Ctrs_Regions_Under_Control[owner]));
        game.World.Region_Do_Occupy(r, owner);
        // Back in the owner's hands the region has no occupant at all; the owner isn't entered as
        // its own occupier.
        Assert.Equal((-1, owner), (game.World.LandReg_Occupant_Current[r], game.World.LandReg_Controller_ID[r]));
        Games.CheckCounters(game);
    }

    [Fact]
    public void ACountryLivesOnAsLongAsItHasAnArmyOrLand()
    {
        int small = CountryWith(regions => regions == 1), big = CountryWith(regions => regions > 5);
        int home = LandOf(small)[0];
        // An army would keep the country alive by itself and hide what the land does.
        DisbandArmiesOf(small);
        // What it occupies keeps it alive, also when that becomes its own.
        int taken = LandOf(big)[1];
        // The order matters: it has to hold this region before it loses its home, or it would have
        // nothing for a moment and die.
        game.World.Region_Do_Occupy(taken, small);
        game.World.Region_Do_Change_Owner(false, home, big, small);
        Assert.True(game.World.Ctrs_isAlive[small]);
        // A region that is merely occupied can't be the capital.
        Assert.Equal(-1, game.World.CapitalOf(small));
        game.World.Region_Do_Change_Owner(false, taken, small, big);
        Assert.True(game.World.Ctrs_isAlive[small]);
        // Once the region is its own, it becomes the capital, and the reason given is First rather
        // than Lost.
        Assert.Equal((taken, CapitalChange.First), (game.World.CapitalOf(small), game.World.Ctrs_Classes[small].Ctr_ReasonOf_Capital_Change));
        // The last region goes, and with no army left the country dies.
        game.World.Region_Do_Change_Owner(false, taken, big, small);
        Assert.False(game.World.Ctrs_isAlive[small]);
        Games.CheckCounters(game);
    }

    /// <summary>The peace takes all the rest first. A game that was saved without a capital gets it back.</summary>
    [Fact]
    public void TheLastLandThatComesBackIsTheCapital()
    {
        int owner = CountryWith(regions => regions > 3), enemy = CountryWith(regions => regions > 3, owner);
        int[] land = LandOf(owner);
        // This region stays the owner's by right while the others are given away, so the country
        // is left with one region that it doesn't control.
        game.World.Region_Do_Occupy(land[0], enemy);
        foreach (int r in land[1..]) game.World.Region_Do_Change_Owner(false, r, enemy, owner);
        Assert.Equal(-1, game.World.CapitalOf(owner));
        game.World.Region_Do_DeOccupy(land[0]);
        Assert.Equal(land[0], game.World.CapitalOf(owner));
        // CapitalOf can be assigned to. This makes the state of a saved game without a capital,
        // which storing and loading then has to mend.
        game.World.CapitalOf(owner) = -1;
        Assert.Equal(land[0], Games.Alone(game.World.Store(), game.World.dice).CapitalOf(owner));
    }

    /// <summary>Also what he or his vassal has taken before. What a third country holds it keeps.</summary>
    [Fact]
    public void WhoCapitulatesLosesWhatTheWinnerHolds()
    {
        int loser = CountryWith(regions => regions > 4), winner = CountryWith(regions => regions > 4, loser);
        int vassal = CountryWith(regions => regions > 4, loser, winner), third = CountryWith(regions => regions > 4, loser, winner, vassal);
        game.World.Country_DiplomaticOffer_Do_Receive(vassal, winner, Offer.Declaration(Issue.Vassalage), PlayersAnswer.Accepted);
        game.World.Country_OrganizationOffer_Do_Actualize(false, loser, winner, Issue.War);
        // The holders go with the regions by position. The -1 marks the region that nobody
        // occupies, and the loop below passes over it.
        int[] land = LandOf(loser)[..4], holders = [-1, winner, vassal, third];
        for (int i = 1; i < 4; i++) game.World.Region_Do_Occupy(land[i], holders[i]);
        int abroad = LandOf(third)[0];
        // The loser also holds foreign land, which has to be free again after the capitulation.
        game.World.Region_Do_Occupy(abroad, loser);
        game.World.Country_Do_Capitulate(false, loser, winner);
        Assert.Equal(-1, game.World.LandReg_Occupant_Current[abroad]);
        // The free region and those held by the winner and its vassal become the winner's, without
        // an occupant. The fourth still belongs to the loser and stays occupied by the third
        // country.
        Assert.Equal([(winner, -1), (winner, -1), (winner, -1), (loser, third)], land.Select(r => (game.World.LandReg_Owner_Currenting[r], game.World.LandReg_Occupant_Current[r])));
        Games.CheckCounters(game);
    }

    [Fact]
    public void TheDeadLeaveNothingToWhoGetsTheirPlace()
    {
        int dies = CountryWith(regions => regions > 2), enemy = CountryWith(regions => regions > 2, dies), vassal = CountryWith(regions => regions > 2, dies, enemy);
        // Asked for while the country lives, to be compared with what the news says after its
        // death.
        string name = game.World.Country_Do_Return_Name(dies);
        game.World.Country_OrganizationOffer_Do_Actualize(true, enemy, dies, Issue.War);
        game.World.Ctrs_Is_VassalOf[vassal] = dies;
        // Vassalage is kept in two places, the number of the lord and a mark in the lord's string.
        // Both are set before the recount.
        game.World.Octrs_Vassalage[dies] = World.SetChar(game.World.Octrs_Vassalage[dies], vassal, '+');
        game.World.Recount();
        // Leaves a mark of its own in the technologies; after the death '-' must stand there
        // again.
        game.World.SetTechnology(dies, TechnologyLine.TroopsOfClass1, 1, '*');
        (game.World.Ctrs_Classes[dies].Ctr_TiredOf_War, game.World.Ctrs_Classes[dies].Ctr_TiredOf_taxes) = (80, 60);
        game.World.Organization_Do_Create(5, -1, dies, -1, 0, "Club");
        // Up to here the country has got a war, a vassal, a technology, weariness and a club. Each
        // of these is looked up again below under the same number.
        game.World.Country_Do_Capitulate(true, dies, enemy);

        Assert.False(game.World.Ctrs_isAlive[dies]);
        Assert.Equal((0, -1), (game.World.Ctrs_Enemies[enemy], game.World.Ctrs_Is_VassalOf[vassal]));
        Assert.Equal('-', game.World.Technology(dies, TechnologyLine.TroopsOfClass1, 1));
        Assert.Equal((0, 0), (game.World.Ctrs_Classes[dies].Ctr_TiredOf_War, game.World.Ctrs_Classes[dies].Ctr_TiredOf_taxes));
        Assert.False(game.World.Org_Classes[5].Is_Alive);
        // The war is the older one of two news: who declared it is remembered by name and flag.
        var told = game.World.News_Classes[1];
        // The news still gives the old name although the country is dead.
        Assert.Equal((NewsKind.War, false, name), (told.Kind, told.A.IsAlive, game.World.News_Do_Return_Name_Of_CountryOrOrganizzation(told.A)));
        Games.CheckCounters(game);
    }

    [Fact]
    public void TheFirstAtPeaceWithEnoughLandWins()
    {
        // One region of the enemy is spared below, so that it lives on and the war isn't over by
        // its death.
        int winner = CountryWith(regions => regions > 5), enemy = CountryWith(regions => regions > 5, winner), last = LandOf(enemy)[0];
        game.World.Scene_Winner_ID = -1;
        game.World.Country_OrganizationOffer_Do_Actualize(false, winner, enemy, Issue.War);
        // The count of the winner's regions grows inside the loop, which stops as soon as there
        // are enough for victory.
        for (int r = 0; game.World.Ctrs_Regions_DeJure[winner] < game.World.Scene_Regions_For_Victory; r++)
            if (game.World.LandReg_Owner_Currenting[r] != winner && r != last) game.World.Region_Do_Change_Owner(false, r, winner, game.World.LandReg_Owner_Currenting[r]);
        // Enough land doesn't win while the war lasts.
        Assert.Equal(-1, game.World.Scene_Winner_ID);
        // The peace changes no land, so the victory has to be looked for here as well.
        game.World.Country_OrganizationOffer_Do_Actualize(false, winner, enemy, Issue.Peace);
        Assert.Equal((winner, '-'), (game.World.Scene_Winner_ID, game.World.Scene_Game_Params[0]));
        // The player hears it once.
        game.World.TRN_P_WhoIs_Initsiator = game.World.Scene_Country_Currenting_ID;
        // The tuple is filled from left to right: the first call takes the news, the second finds
        // nothing.
        Assert.Equal((winner, null), (game.World.TakeWinner(), game.World.TakeWinner()));
        // Also when he goes on.
        game.World.Region_Do_Change_Owner(false, last, winner, enemy);
        // More land after the victory doesn't announce it again.
        Assert.Null(game.World.TakeWinner());
    }

    [Fact]
    public void WhoseLastEnemyIsBeatenByAnotherWins()
    {
        // The enemy has a single region, so losing that one can end it.
        int winner = CountryWith(regions => regions > 5), enemy = CountryWith(regions => regions == 1, winner), third = CountryWith(regions => regions > 5, winner);
        game.World.Country_OrganizationOffer_Do_Actualize(false, winner, enemy, Issue.War);
        // With an army left it would survive the loss of its region, and the war would go on.
        DisbandArmiesOf(enemy);
        int last = LandOf(enemy)[0], home = LandOf(third)[0];
        // The enemy's last region and one of the third country are passed over: the first keeps
        // the war going, the second keeps alive the one who is to end it.
        for (int r = 0; game.World.Ctrs_Regions_DeJure[winner] < game.World.Scene_Regions_For_Victory; r++)
            if (game.World.LandReg_Owner_Currenting[r] != winner && r != last && r != home) game.World.Region_Do_Change_Owner(false, r, winner, game.World.LandReg_Owner_Currenting[r]);
        Assert.Equal(-1, game.World.Scene_Winner_ID);
        // The winner has no part in this change. Its last enemy dies by it, and that alone brings
        // the victory.
        game.World.Region_Do_Change_Owner(false, last, third, enemy);
        Assert.Equal(winner, game.World.Scene_Winner_ID);
    }

    /// <summary>Of several as good, to where most people live.</summary>
    [Theory]
    [InlineData(1, 5)]
    [InlineData(3, 6)]
    public void ALostCapitalMovesToTheBestFreeRegion(float people, int best)
    {
        int owner = CountryWith(regions => regions > 8), other = CountryWith(regions => regions > 8, owner);
        char[] ranks = Games.OwnFacts(game.World).Lregs_Potentical_Of_Capital;
        int[] land = LandOf(owner);
        // All start with a rank behind 'a' and 'b', so that just the regions chosen below compete.
        foreach (int r in land) ranks[r] = 'z';
        int capital = game.World.CapitalOf(owner);
        // The places in the test data count in this list, without the capital.
        int[] others = [.. land.Where(r => r != capital)];
        (ranks[others[3]], ranks[others[4]], ranks[others[5]], ranks[others[6]], ranks[others[2]]) = ('b', 'b', 'a', 'a', 'a');
        // Nine people are more than either candidate will have, so a choice by people alone would
        // go wrong.
        foreach (int r in others) game.World.LandReg_Population[r] = 9;
        (game.World.LandReg_Population[others[5]], game.World.LandReg_Population[others[6]]) = (2, people);
        game.World.Recount();
        // This one has rank 'a' and nine people and would be the best, but it is no longer free.
        game.World.Region_Do_Occupy(others[2], other);
        game.World.Region_Do_Change_Owner(false, capital, other, owner);
        // Free regions with rank 'a' are the fifth and sixth place. With 1 person against 2 the
        // fifth wins, with 3 against 2 the sixth; the 'b' regions lose in spite of their nine
        // people.
        Assert.Equal((others[best], CapitalChange.Lost), (game.World.CapitalOf(owner), game.World.Ctrs_Classes[owner].Ctr_ReasonOf_Capital_Change));
    }

    /// <summary>A player is told whenever it falls in a war, and his land becomes restless when it is lost for good.</summary>
    [Theory]
    [InlineData("conquer", 1, 0, 100)]
    [InlineData("occupy", 1, 20, 95)]
    [InlineData("occupy, conquer", 2, 0, 100)]
    [InlineData("occupy, free, occupy", 2, 20, 95)]
    public void APlayerHearsOfHisLostCapital(string deeds, int notices, float stability, int tired)
    {
        const int player = netherlands;
        int other = CountryWith(regions => regions > 8, player), capital = game.World.CapitalOf(player);
        // Another region than the capital, to see whether the unrest reaches the rest of the land.
        int mine = LandOf(player).First(r => r != capital);
        (game.World.LandReg_Stability[mine], game.World.Ctrs_Classes[player].Ctr_TiredOf_War) = (20, 95);
        // The stability was written directly, so whatever is summed up from it has to be made
        // anew.
        game.World.Recount();
        // The deeds happen in the order they are written in. Occupation leaves 20 and 95 as they
        // were; a change of owner brings them to 0 and 100.
        foreach (string deed in deeds.Split(", "))
            if (deed == "occupy") game.World.Region_Do_Occupy(capital, other);
            else if (deed == "free") game.World.Region_Do_DeOccupy(capital);
            else game.World.Region_Do_Change_Owner(true, capital, other, player);
        // Counts the notices that wait in any place, so the second loss must add one and not
        // replace the first.
        Assert.Equal(notices, Enumerable.Range(0, CountryEvent.Places).Count(place => game.World.EventOf(player, place) is { IsWaiting: true, Notice: Notice.CapitalLost }));
        Assert.Equal((stability, tired), (game.World.LandReg_Stability[mine], game.World.Ctrs_Classes[player].Ctr_TiredOf_War));
        Games.CheckCounters(game);
    }

    /// <summary>An army of the old country stood in each of its regions.</summary>
    [Fact]
    public void WhoRisesDrivesTheArmiesOut()
    {
        var world = game.World;
        int[] nations = world.Ctrs_Classes[russia].RegionsOf_CertainNation_Owned_Unccupied;
        // The first number without a living country, which the rising one is expected to get.
        int born = Array.IndexOf(world.Ctrs_isAlive, false);
        foreach (int r in LandOf(russia)) world.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
        // The nation with the most regions rises, so that the new country is large enough to hold
        // several places with armies.
        world.Country_Do_Rebel_Or_Separate(Independence.Rising, World.Nobody, Array.IndexOf(nations, nations.Max()), russia, World.Nobody);
        int[] armies = [.. LandOf(born).Where(r => world.LandReg_Classes[r].Army.isAlive).Select(r => world.LandReg_Classes[r].Army.Owner_Currenting)];
        // An army stood in each region before. A few may stand there now, at least one, and they
        // must belong to the new country.
        Assert.InRange(armies.Length, 1, 3);
        Assert.All(armies, owner => Assert.Equal(born, owner));
        Games.CheckCounters(game);
    }

    /// <summary>What it has occupied counts like its own.</summary>
    [Fact]
    public void ACountryIsAsStableAsTheLandThatItRules()
    {
        int country = CountryWith(regions => regions > 8), other = CountryWith(regions => regions > 8, country);
        // With the same stability everywhere, any correct average is 60, whichever regions it
        // covers.
        Array.Fill(game.World.LandReg_Stability, 60);
        game.World.Recount();
        foreach (int r in LandOf(other).Take(8)) game.World.Region_Do_Occupy(r, country);
        // Sum and number must cover the same land: nine own regions and eight occupied ones give
        // 1020 / 17 = 60, but 1020 / 9 would be far above 100.
        Assert.Equal(60, game.World.StabilityOf(country));
    }
}
