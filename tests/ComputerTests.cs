/*
 * Tests how the computer leads a country, with poland as that country and belarus as the player in
 * nearly all cases. Each test bends the shared world by hand, lets one decision of Computer or
 * World run, and then reads the world or the letters that have arrived at the player. Much of the
 * state is written directly into arrays, so the order matters: treaties and wars come before the
 * flags and counters that they might touch, and Routes are built before single distances are
 * overwritten. LetterWith, Occupy, Follow and MeetFleet prepare or read the situations that
 * several tests need.
 */
using Game;
using Xunit;

namespace Tests;

/// <summary>What moves a country that the computer leads: its goals, its fears, its studies.</summary>
public sealed class ComputerTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public ComputerTests()
    {
        game = Games.New(stage, map: 0, scenario: 1, seed: 1, belarus);
        // Far enough from the beginning that turns counted backwards, such as Scene_Turn_ID - 4 in
        // a later test, stay above zero.
        game.World.Scene_Turn_ID = 40;
        // It follows no plan of its own.
        game.World.Ctrs_ID_Of_Identity[poland] = -1;
        game.World.Ctrs_ID_Of_Path[poland] = -1;
        // How long its present war or peace has lasted. With 3 it may declare war, while the case
        // "too soon" sets 2 and expects that it waits.
        game.World.Ctrs_TurnsIn_WarPeace[poland] = 3;
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Made at first use and then kept, so that distances which a test writes into Computer.Routes
    /// are still there when it orders a move.
    /// </summary>
    Computer Computer => field ??= new(game.World);
    /// <summary>
    /// Goes by owner, not by who controls the land: a region that is merely occupied still counts.
    /// It is searched anew at each call, so a test that changes owners should keep its own copy.
    /// </summary>
    int[] Land => [.. Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).Where(r => game.World.LandReg_Owner_Currenting[r] == poland)];
    /// <summary>
    /// The first land region that the country owns, or -1 if it owns none.
    /// </summary>
    int Of(int country) => Array.IndexOf(game.World.LandReg_Owner_Currenting, country);
    Relation Status(int other) => game.World.Countries_Do_Check_DiplomacyStatus_Between(poland, other);

    /// <summary>It wants a region of a neighbour.</summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("too soon", false)]
    [InlineData("too strong", false)]
    [InlineData("too strong, at war already", true)]
    [InlineData("vassal", false)]
    public void ItGoesToWarForItsGoal(string but, bool goes)
    {
        // Both cases with "strong" want land of germany, the others land of austria.
        int wanted = but.Contains("strong") ? germany : austria;
        // An alliance would be a reason of its own to keep the peace, so it is ended before the
        // case adds its obstacle.
        game.World.Country_OrganizationOffer_Do_Actualize(false, wanted, poland, Issue.EndAlliance);
        if (but == "too soon") game.World.Ctrs_TurnsIn_WarPeace[poland] = 2;
        if (but == "vassal") game.World.Ctrs_Is_VassalOf[poland] = 7;
        // This row has the strong neighbour too. That germany is already fighting country 11 is
        // what turns the answer from no to yes.
        if (but.Contains("already")) game.World.Country_OrganizationOffer_Do_Actualize(false, germany, 11, Issue.War);
        // The goal names one region, the first that the wanted country owns. The other places stay
        // at -1.
        game.World.Country_Do_Add_Goal(poland, CountryGoalType.AI_ConquerSpecialRegions, Of(wanted), -1, -1, -1);
        Computer.Country_AI_DiplomaticOffer_Do_Send(poland);
        Assert.Equal(goes, Status(wanted) == Relation.Enemy);
    }

    /// <summary>The player has something that it wants, and is at war already.</summary>
    [Theory]
    [InlineData(GameDifficulty.Easy, 2, true)]
    [InlineData(GameDifficulty.Easy, 3, false)]
    [InlineData(GameDifficulty.Middle, 6, true)]
    [InlineData(GameDifficulty.Middle, 7, false)]
    [InlineData(GameDifficulty.Hard, 7, true)]
    public void OnlySoManyAttackAPlayer(int difficulty, int enemies, bool attacks)
    {
        // The rows stand on both sides of the limit: on Easy it joins against a player with 2
        // enemies but not with 3, on Middle with 6 but not with 7, and on Hard 7 don't hold it
        // back.
        game.World.Scene_Difficulty_ID = difficulty;
        game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.EndAlliance);
        // The counter is read again before each step, since a dead country is passed over and adds
        // no enemy. Counting loops instead would leave the player with too few.
        for (int enemy = 20; game.World.Ctrs_Enemies[belarus] < enemies; enemy++)
            if (game.World.Ctrs_isAlive[enemy]) game.World.Country_OrganizationOffer_Do_Actualize(false, enemy, belarus, Issue.War);
        game.World.Country_Do_Add_Goal(poland, CountryGoalType.AI_ConquerSpecialRegions, Of(belarus), -1, -1, -1);
        Computer.Country_AI_DiplomaticOffer_Do_Send(poland);
        Assert.Equal(attacks, Status(belarus) == Relation.Enemy);
    }

    /// <summary>
    /// After an offer it waits until the third turn before it asks again. Of seven turns, counted
    /// from 0, it writes in 0, 3 and 6.
    /// </summary>
    [Fact]
    public void AnUnansweredOfferIsNotRepeatedEachTurn()
    {
        // While they trade there would be nothing to offer.
        game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.EndTrade);
        var offered = new List<int>();
        for (int turn = 0; turn < 7; turn++, game.World.Scene_Turn_ID++)
        {
            // Empties the player's letters before each turn. What is found afterwards was written
            // in this turn, and the earlier offer has gone without an answer.
            game.World.DropEvents(belarus);
            Computer.Country_AI_DiplomaticOffer_Do_Send(poland);
            if (Enumerable.Range(0, game.World.Ctrs_Events[belarus]).Any(slot => game.World.EventOf(belarus, slot).Offer.Has(Issue.Trade))) offered.Add(turn);
        }
        Assert.Equal([0, 3, 6], offered);
    }

    /// <summary>
    /// How many studies run side by side depends on the ideology: two under Democracy and three
    /// under Fascism. The first slot must go to the next step of the most advanced line of troops.
    /// </summary>
    [Theory]
    [InlineData(IdeologyType.Democracy, 2)]
    [InlineData(IdeologyType.Fascism, 3)]
    public void ItStudiesWhatLeadsToBetterTroops(IdeologyType ideology, int slots)
    {
        game.World.Ctrs_ID_Of_SubIdeology[poland] = (int)ideology;
        // The slots lie in the country's row of numbers, and ResearchSlots says in which columns.
        // A negative line means an empty slot.
        int[] row = game.World._Data.Ctrs_Int_Variables[poland];
        // Of class 1 the sublines 0 and 1 are known, of class 2 only subline 0, and of class 3
        // none. The next step of class 1 is therefore subline 2, which the last line expects in
        // the first slot.
        for (var line = TechnologyLine.TroopsOfClass1; line <= TechnologyLine.TroopsOfClass3; line++)
            for (int subLine = 0; subLine < 3; subLine++)
                game.World.SetTechnology(poland, line, subLine, (line, subLine) is (TechnologyLine.TroopsOfClass1, < 2) or (TechnologyLine.TroopsOfClass2, 0) ? '+' : '-');
        // More rounds than there are slots to fill, so the count shows the limit and not merely
        // how far it has got.
        for (int turn = 0; turn < 5; turn++) Computer.Country_Do_ResearchTechnologies(poland);
        Assert.Equal(slots, World.ResearchSlots.Count(slot => row[slot.Line] >= 0));
        Assert.Equal((TechnologyLine.TroopsOfClass1, 2), ((TechnologyLine)row[World.ResearchSlots[0].Line], row[World.ResearchSlots[0].SubLine]));
    }

    /// <summary>
    /// The distance is 1 in a region that borders on the enemy and grows by one with each step
    /// back. An army at 4 thus finds a neighbour at 3, then one at 2, and so reaches the front by
    /// going downwards.
    /// </summary>
    [Fact]
    public void ItsArmiesKnowTheWayToTheFront()
    {
        game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.War);
        var routes = new Routes(game.World);
        routes.RegionsRoute_Do_Build_From_Enemy(poland);
        int[] levels = routes.Lregs_Route_Distance;
        for (int r = 0; r < game.World.Scene_NumberOf_Regions_Land; r++)
        {
            if (game.World.LandReg_Owner_Currenting[r] != poland) continue;
            int[] neighbours = game.World.Map.LandReg_Neighbors[r].in_land;
            // A region at the border must have exactly 1. Of the others, those above 1 need a
            // neighbour that is one lower; 0 and 1 ask for no further step.
            if (neighbours.Any(x => game.World.LandReg_Owner_Currenting[x] == belarus)) Assert.Equal(1, levels[r]);
            else if (levels[r] > 1) Assert.Contains(neighbours, x => levels[x] == levels[r] - 1);
        }
        routes.RegionsRoute_Do_Annul();
        // The array fetched before is still the one in use: the distances are wiped in place, so
        // whoever holds it sees the zeros.
        Assert.All(levels, level => Assert.Equal(0, level));
    }

    /// <summary>Some seas are left one way only: nobody waits there for ever.</summary>
    [Fact]
    public void FromEverySeaAWayLeadsHome()
    {
        var world = game.World;
        var routes = new Routes(world);
        foreach (int country in Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(country => world.Ctrs_isAlive[country]))
        {
            // The same Routes serve one country after another, so what was built for the last one
            // must not shine through.
            routes.RegionsRoute_Do_Build_From_Home(country);
            // A sea at 5 needs a way out to a sea or a land region at 4. The neighbours are read
            // from the sea's own side, because a way in doesn't prove a way out.
            for (int s = 0; s < world.Scene_NumberOf_Regions_Sea; s++)
                if (routes.Sregs_Route_Distance[s] is > 1 and var level)
                    Assert.Contains(level - 1, world.Map.SeaReg_Neighbors[s].in_sea.Select(y => routes.Sregs_Route_Distance[y])
                        .Concat(world.Map.SeaReg_Neighbors[s].in_land.Select(x => routes.Lregs_Route_Distance[x])));
        }
    }

    /// <summary>Belarus writes to Poland.</summary>
    [Theory]
    [InlineData("trade", true)]
    [InlineData("trade, at war", false)]
    [InlineData("alliance", false)]
    [InlineData("alliance for 2500 after trade", true)]
    [InlineData("region", false)]
    [InlineData("region, from a vassal", true)]
    [InlineData("peace at once", true)]
    [InlineData("peace in the third turn", false)]
    [InlineData("peace in the third turn, as its vassal", true)]
    [InlineData("all the gold", false)]
    [InlineData("region, lost in a war that is over", true)]
    public void ItAgreesToWhatSuitsIt(string what, bool agrees)
    {
        // Trade is ended first, or the case "trade" would ask for what is there already. The words
        // of the case then change the world one after another, and the order of these lines is the
        // order of events.
        game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.EndTrade);
        if (what.Contains("after trade")) game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.Trade);
        // Also true for the region "lost in a war that is over": that war must begin here, so that
        // land can be occupied and peace made further down.
        if (what.Contains("war") || what.Contains("peace")) game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.War);
        if (what.Contains("third")) game.World.Scene_Turn_ID += 3;
        if (what.Contains("from a vassal")) game.World.Ctrs_Is_VassalOf[poland] = belarus;
        // Belarus takes about two thirds of Poland while the war lasts; the peace in the next line
        // comes after it.
        if (what.Contains("lost")) Occupy(.65f);
        if (what.Contains("over")) game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.Peace);
        // Column 0 holds the gold. The player needs 2500, or he couldn't pay what one of the
        // offers promises.
        game.World._Data.Ctrs_Float_Variables[belarus][0] = 2500;
        int region = Of(poland);
        // What is asked of a vassal is a demand and not a proposal.
        var offer = new Offer { IsRequirement = what.Contains("from a vassal") };
        if (what.Contains("as its vassal")) offer.Add(Issue.BecomeVassal);
        if (what.Contains("2500")) offer.Add(Issue.GiveGold, 2500);
        // The first word decides what is asked: "trade, at war" gives "trade". The word "region"
        // has no arm of its own and ends in the last one.
        offer.Add(what.Split(' ', ',')[0] switch
        {
            "trade" => new OfferIssue(Issue.Trade),
            "alliance" => new OfferIssue(Issue.Alliance),
            "peace" => new OfferIssue(Issue.Peace),
            "all" => new OfferIssue(Issue.AskGold, game.World._Data.Ctrs_Float_Variables[poland][0]),
            _ => new OfferIssue(Issue.AskRegions, [region]),
        });
        Assert.Equal(agrees, !game.World.Country_DiplomaticOffer_Do_Receive(poland, belarus, offer).IsRefused);
        if (what == "trade") Assert.Equal(Relation.Trade, Status(belarus));
        // An accepted offer is carried out at once, so the region has changed its owner by now;
        // after a refusal it is still Poland's.
        if (what.StartsWith("region", StringComparison.Ordinal)) Assert.Equal(agrees ? belarus : poland, game.World.LandReg_Owner_Currenting[region]);
    }

    /// <summary>A part of Poland, by land region, goes to Belarus and the next part to Germany.</summary>
    void Occupy(float byBelarus, float byGermany = 0)
    {
        // The shares are cut by comparing the index with a fraction. With 14 regions, .5 and .4
        // give the limits 7 and 12.6: indexes 0 to 6 go to belarus, 7 to 12 to germany, and the
        // last region stays free.
        int[] land = Land;
        for (int i = 0; i < land.Length * (byBelarus + byGermany); i++) game.World.Region_Do_Occupy(land[i], i < land.Length * byBelarus ? belarus : germany);
    }

    /// <summary>
    /// Lets the country write its letters once and picks the one with this issue from those that
    /// the player has. Single throws if there is none or more than one, so the call is a check in
    /// itself. The player must be belarus, whoever writes.
    /// </summary>
    Offer LetterWith(Issue issue, int from = poland)
    {
        Computer.Country_AI_DiplomaticOffer_Do_Send(from);
        return Enumerable.Range(0, game.World.Ctrs_Events[belarus]).Select(slot => game.World.EventOf(belarus, slot).Offer).Single(offer => offer.Has(issue));
    }

    /// <summary>Whoever took nearly all of it hears of the half, who took a part of that of more than half.</summary>
    [Theory]
    [InlineData(.9f, 0, OfferComment.HalfIsLost)]
    [InlineData(.5f, .4f, OfferComment.MoreIsLost)]
    public void ItSaysWhyItGivesUp(float toThem, float toOthers, OfferComment comment)
    {
        // Both rows take nine tenths of the land. What differs is how much of it the receiver of
        // the letter holds: .9 alone, or .5 beside Germany's .4.
        game.World.Country_OrganizationOffer_Do_Actualize(false, poland, belarus, Issue.War);
        Occupy(toThem, toOthers);
        Assert.Equal(comment, LetterWith(Issue.Capitulate).Comment);
    }

    /// <summary>A vassal of the player is at war with the same country.</summary>
    [Fact]
    public void AVassalTradesForACommonEnemy()
    {
        // With trade still running there would be none to offer.
        game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, germany, Issue.EndTrade);
        foreach (int country in (int[])[belarus, germany]) game.World.Country_OrganizationOffer_Do_Actualize(false, russia, country, Issue.War);
        game.World.Ctrs_Is_VassalOf[germany] = belarus;
        // The last offer lies four turns back. An unanswered one isn't repeated before the third
        // turn, so a later date could keep the letter from being written.
        game.World.Ctrs_Classes[germany].Temp_Octrs_Trade_OfferedTurn_ID[belarus] = game.World.Scene_Turn_ID - 4;
        var letter = LetterWith(Issue.Trade, germany);
        Assert.Equal((OfferReason.CommonEnemy, OfferComment.CommonEnemy), (letter.Reason, letter.Comment));
    }

    /// <summary>The player, one of its vassals, has attacked another one. He may go on trading.</summary>
    [Fact]
    public void ItsVassalsFightWithoutItsRoads()
    {
        // Both ties must exist before the quarrel, so that the end can show which is cut and which
        // is kept.
        foreach (var tie in (Issue[])[Issue.Trade, Issue.Pass]) game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, tie);
        // Of the two countries named, the second is the one that acts: here belarus attacks
        // austria.
        game.World.Country_OrganizationOffer_Do_Actualize(false, austria, belarus, Issue.War);
        // Written directly and after the war, so that declaring it between two vassals of one lord
        // isn't part of what is tested.
        game.World.Ctrs_Is_VassalOf[belarus] = game.World.Ctrs_Is_VassalOf[austria] = poland;
        game.World.Scene_Turn_ID++;
        var letter = LetterWith(Issue.EndPass);
        // The letter holds one issue, the end of the passage, and the trade must still be there
        // afterwards.
        Assert.Equal((OfferReason.WarOnVassal, 1, true), (letter.Reason, letter.Issues.Count, game.World.Countries_Do_IfAre_In_DiplomaticStatus(poland, belarus, Issue.Trade)));
    }

    /// <summary>The player has attacked an ally, and it has a war of its own: all it can do is to end the trade.</summary>
    [Fact]
    public void ItDoesNotTradeWithWhoAttacksItsAllies()
    {
        // Trade with the player gives it something to end, austria is the ally who will be
        // attacked, and russia is the war of its own.
        foreach (var (tie, other) in new[] { (Issue.Trade, belarus), (Issue.Alliance, austria), (Issue.War, russia) }) game.World.Country_OrganizationOffer_Do_Actualize(false, other, poland, tie);
        game.World.Country_OrganizationOffer_Do_Actualize(false, austria, belarus, Issue.War);
        // Set again, so that the count is the same whatever the war with russia has done to it.
        game.World.Ctrs_TurnsIn_WarPeace[poland] = 3;
        game.World.Scene_Turn_ID++;
        Assert.Equal(OfferReason.WarOnAlly, LetterWith(Issue.EndTrade).Reason);
    }

    /// <summary>Russia has attacked the player, and borders on both. Who fights beside him lets him pass for nothing.</summary>
    [Theory]
    [InlineData(true, OfferComment.CommonEnemy, 0)]
    [InlineData(false, OfferComment.WayToEnemy, 2500)]
    public void ItOffersAWayToTheEnemy(bool fightsToo, OfferComment comment, int gold)
    {
        // Passage and pact are what the letter will offer, so neither may be in force already.
        foreach (var tie in (Issue[])[Issue.EndPass, Issue.EndPact]) game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, tie);
        game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, russia, Issue.War);
        if (fightsToo) game.World.Country_OrganizationOffer_Do_Actualize(false, poland, russia, Issue.War);
        var letter = LetterWith(Issue.Pass);
        // The price is what it asks of the player: 2500 when it stands aside, nothing when it
        // fights too. The pact comes with the passage in both cases.
        Assert.Equal((comment, gold, true), (letter.Comment, letter.Amount(Issue.AskGold), letter.Has(Issue.Pact)));
    }

    /// <summary>
    /// When the player has one region left that isn't occupied, the letter demands capitulation and
    /// nothing else. Single issues matter here, since a further demand beside it would make no
    /// sense to somebody who gives up everything.
    /// </summary>
    [Fact]
    public void ItWantsAllFromWhoIsBeaten()
    {
        game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.War);
        // The first region is skipped, so that belarus is beaten but still holds something.
        foreach (int r in Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).Where(r => game.World.LandReg_Owner_Currenting[r] == belarus).Skip(1)) game.World.Region_Do_Occupy(r, poland);
        Assert.Single(LetterWith(Issue.DemandCapitulation).Issues);
    }

    /// <summary>Only a player's land rises against him.</summary>
    [Fact]
    public void ARestlessNationRises()
    {
        // From here on the player leads russia, which the computer led until now.
        game.World.ChangeWhoLeads(russia);
        int[] restless = [.. Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land)
            .Where(r => game.World.LandReg_Owner_Currenting[r] == russia && game.World.Map.Lregs_LocationBelong_Nations_IDs[r] >= 0)];
        // What another country holds of a nation is no matter between that nation and the player.
        int[] elsewhere = [.. restless.GroupBy(r => game.World.Map.Lregs_LocationBelong_Nations_IDs[r]).Where(nation => nation.Count() > 1).Select(nation => nation.First())];
        // Germany gets one region of each nation that has at least two in Russia. A nation with a
        // single region is left whole, or nothing of it would remain there to rise.
        foreach (int r in elsewhere) game.World.Region_Do_Change_Owner(false, r, germany, russia);
        restless = [.. restless.Except(elsewhere)];
        int countries = game.World.Scene_NumberOf_Countries_Alive;
        // Ends as soon as the number of countries has changed, and after 30 turns at the latest.
        // On a rising Scene_Turn_ID still is the turn in which it happened, and the search for the
        // new country relies on that.
        for (int turn = 0; turn < 30 && game.World.Scene_NumberOf_Countries_Alive == countries; turn++)
        {
            // Pressed down anew in each turn, so that nothing which happens in between can calm
            // the land.
            foreach (int r in restless) game.World.Region_Do_Increase_Stability(r, -100);
            game.World.Scene_Turn_ID++;
            // From the country before it to its own turn.
            foreach (var _ in game.World.LetCountriesPlay(russia - 1)) { }
        }
        // The new country is known by the turn of its creation. The result is -1 if nobody has
        // risen, which the next line must rule out before it uses the index.
        int born = Array.FindLastIndex(game.World.Ctrs_Classes, country => country.Ctr_TurnOf_Country_Created == game.World.Scene_Turn_ID);
        Assert.True(born >= 0 && game.World.Ctrs_Regions_Under_Control[born] > 0 && game.World.Ctrs_Classes[born].Octrs_Has_War[russia]);
        // Germany's regions of the same nations have stayed out of the rising.
        Assert.All(elsewhere, r => Assert.Equal(germany, game.World.LandReg_Owner_Currenting[r]));
        Games.CheckCounters(game);
        // The next one waits for some turns.
        countries = game.World.Scene_NumberOf_Countries_Alive;
        // The turn number stands still here. Twenty starts of Russia's turn with restless land
        // must not bring forth a second rebel country.
        for (int time = 0; time < 20; time++)
        {
            // Land that the rebels control is left out: the unrest is to be in what Russia still
            // holds.
            foreach (int r in restless.Where(r => game.World.LandReg_Controller_ID[r] == russia)) game.World.Region_Do_Increase_Stability(r, -100);
            game.World.StartTurnOf(russia);
        }
        Assert.Equal(countries, game.World.Scene_NumberOf_Countries_Alive);
    }

    /// <summary>However long ago the last rebellion was.</summary>
    [Fact]
    public void ContentedPeopleDoNotRise()
    {
        game.World.ChangeWhoLeads(russia);
        int countries = game.World.Scene_NumberOf_Countries_Alive;
        // As many starts of a turn as in the test before, but here nobody lowers the stability.
        for (int turn = 0; turn < 20; turn++) game.World.StartTurnOf(russia);
        Assert.Equal(countries, game.World.Scene_NumberOf_Countries_Alive);
    }

    /// <summary>Milan in 1756 is one region of Lombards. They have their country, and its player keeps it.</summary>
    [Fact]
    public void NobodyRisesAgainstHimself()
    {
        int milan = Array.IndexOf(Games.CountryNames(0, 7), "Milan");
        // A world without a scene or windows is enough, since one question is put to it and
        // nothing is pressed.
        var world = Games.Alone(Games.Record(0, 7, seed: 1, milan), new Engine.Dice(1), isNew: true);
        // The answer -1 means that no nation rises. Chance has a part in the choice, so one answer
        // would prove little and it is asked twenty times.
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Equal(-1, world.Country_Do_Determinite_Rebellion(milan)));
    }

    /// <summary>Beaten or not, it waits until another one has risen.</summary>
    [Fact]
    public void TheNationThatRoseLastIsNotTheNext()
    {
        // Asks 200 times and keeps each nation that was named at least once; -1, for none, is
        // dropped. Asking only names the nation and starts no rebellion, so it can be repeated.
        int[] Next() => [.. Enumerable.Range(0, 200).Select(_ => game.World.Country_Do_Determinite_Rebellion(russia)).Where(nation => nation >= 0).Distinct()];
        int[] nations = Next();
        // With one candidate alone, leaving out the last rebel would mean that nobody is left, and
        // the test would say nothing about the choice.
        Assert.True(nations.Length > 1);
        foreach (int nation in nations)
        {
            game.World.Ctrs_Classes[russia].Ctr_IDOf_Of_LastRebellioner_AginstMe = nation;
            Assert.DoesNotContain(nation, Next());
        }
    }

    /// <summary>
    /// Gives poland a plan of these steps. It overwrites path 0 of identity 0 and sets poland to
    /// step 0, begun in the present turn, so any plan given before is lost.
    /// </summary>
    void Follow(params Step[] steps)
    {
        var identity = Games.OwnFacts(game.World).IdnCtrs_Classes[0];
        // A fresh path, so that a shorter plan doesn't keep the last steps of a longer one. Its
        // array of steps has a fixed length, and copying more than fit would throw.
        identity.Paths[0] = new cPath();
        steps.CopyTo(identity.Paths[0].Steps, 0);
        // The number of steps is kept twice, here and with the country itself in the lines below.
        // The two must agree, for it marks where the plan ends.
        identity.Paths_Steps_Max[0] = steps.Length;
        (game.World.Ctrs_ID_Of_Identity[poland], game.World.Ctrs_ID_Of_Path[poland], game.World.Ctrs_ID_Of_Step[poland]) = (0, 0, 0);
        (game.World.Ctrs_ID_Of_IdentityPathStepMax[poland], game.World.Ctrs_ID_Of_StepSelected_Turn_ID[poland]) = (steps.Length, game.World.Scene_Turn_ID);
    }

    /// <summary>Whether a war has brought what the plan wanted is asked when the land has its new owner.</summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void ItsPlanKnowsWhatACapitulationHasBrought(bool holdsAnotherTheLand, int step)
    {
        int wanted = Of(austria);
        // Success leads to step 2 and failure to step 1. All four entries are alike, so whichever
        // of them is taken, the number reached tells how the goal was judged.
        Follow(new Step { Type = (int)StepType.Goal, Int_Main = (int)CountryGoalType.AI_ConquerSpecialRegions, Int_1 = wanted, IfPass = [2, 2, 2, 2], IfFail = [1, 1, 1, 1] },
            new Step { Type = (int)StepType.Defend }, new Step { Type = (int)StepType.Defend });
        // The first call takes up the goal; the second, after the capitulation, judges it.
        Computer.Country_AI_Do_Pass_Step(poland);
        game.World.Country_OrganizationOffer_Do_Actualize(false, austria, poland, Issue.War);
        // Occupied by germany, the region doesn't come to Poland with the capitulation. The goal
        // is then missed, and the plan goes to step 1 instead of 2.
        if (holdsAnotherTheLand) game.World.Region_Do_Occupy(wanted, germany);
        game.World.Country_Do_Capitulate(false, austria, poland);
        Computer.Country_AI_Do_Pass_Step(poland);
        Assert.Equal(step, game.World.Ctrs_ID_Of_Step[poland]);
    }

    /// <summary>It would rise against itself.</summary>
    [Fact]
    public void ANationThatIsFreeAlreadyIsNotProvoked()
    {
        // The first dead place among the countries is remembered, because the nation that rises in
        // the next line is expected there.
        int nation = Array.FindIndex(game.World.Map.RebCtrs_Classes, nation => nation.Ctr_Regions_IDs.Length >= 3), born = Array.IndexOf(game.World.Ctrs_isAlive, false);
        // The nation gets its country before the plan begins, so the plan meets one that is free
        // already.
        game.World.Country_Do_Rebel_Or_Separate(Independence.Rising, World.Nobody, nation, World.Nobody, World.Nobody);
        (game.World.Gold(poland), game.World.Provision(poland), game.World.Recruits(poland)) = (90000, 90000, 90000);
        Follow(new Step { Type = (int)StepType.Goal, Int_Main = (int)CountryGoalType.ProvokeRebellion, Int_1 = nation }, new Step { Type = (int)StepType.Defend });
        Computer.Country_AI_Do_Pass_Step(poland);
        // The plan has gone on to step 1, none of the 90000 gold is spent, and the country of the
        // nation is still alive.
        Assert.Equal((1, 90000, true), (game.World.Ctrs_ID_Of_Step[poland], game.World.Gold(poland), game.World.Ctrs_isAlive[born]));
    }

    /// <summary>Two of one nation would fight each other. Its country may be there from the beginning, and be called in another language; but who only likes its flag isn't that country.</summary>
    [Theory]
    [InlineData(StepType.Raise)]
    [InlineData(StepType.Separate)]
    public void NoNationGetsASecondCountry(StepType type)
    {
        int nation = Array.FindIndex(game.World.Map.RebCtrs_Classes, nation => nation.Ctr_ID_of_name == "Scotland"), countries = game.World.Scene_NumberOf_Countries_Alive;
        int land = game.World.Map.RebCtrs_Classes[nation].Ctr_Regions_IDs[0];
        // Lithuania bears the name in another language and the flag in both rounds. What changes
        // between them is who owns the nation's land, and this alone must decide.
        game.World.Country_do_change_name(lithuania, "Шотландия");
        game.World.Country_do_change_flag(lithuania, game.World.Map.RebCtrs_Classes[nation].Ctr_ID_of_flag);
        // The round with the free nation comes first. It adds no country, so the number counted
        // before the loop is still right for the second, where one is added.
        foreach (bool isFree in (bool[])[true, false])
        {
            game.World.Region_Do_Change_Owner(false, land, isFree ? lithuania : germany, game.World.LandReg_Owner_Currenting[land]);
            // The plan is given anew, for after the first round poland stands at a later step.
            Follow(new Step { Type = (int)type, Int_1 = nation }, new Step { Type = (int)StepType.Defend });
            Computer.Country_AI_Do_Pass_Step(poland);
            Assert.Equal(countries + (isFree ? 0 : 1), game.World.Scene_NumberOf_Countries_Alive);
        }
    }

    /// <summary>Three regions are promised: one is free, one held by who shall have it, one by somebody else.</summary>
    [Fact]
    public void ItsPlanGivesAwayNoOccupiedLand()
    {
        // The step names its receiver by identity and not by country number, so austria must bear
        // this one. Poland itself has identity 0 from Follow.
        const int identity = 1;
        int[] promised = [.. Land.Take(3)];
        game.World.Ctrs_ID_Of_Identity[austria] = identity;
        game.World.Region_Do_Occupy(promised[1], austria);
        game.World.Region_Do_Occupy(promised[2], germany);
        Follow(new Step { Type = (int)StepType.Give, Int_Main = identity, Int_1 = promised[0], Int_2 = promised[1], Int_3 = promised[2] });
        Computer.Country_AI_Do_Pass_Step(poland);
        // Just the free region changes hands. The occupied ones stay Poland's, even the one that
        // austria holds itself.
        Assert.Equal([austria, poland, poland], promised.Select(r => game.World.LandReg_Owner_Currenting[r]));
    }

    /// <summary>A plan of three steps: two regions to conquer, then a friend to defend, then another flag.</summary>
    [Fact]
    public void ItFollowsItsPlanStepByStep()
    {
        // The first step may wait five turns for its goal. The numbers 490 and 1 of the last step
        // are found again below as flag and form of governance.
        Follow(new Step { Type = (int)StepType.Goal, Int_Main = (int)CountryGoalType.AI_ConquerSpecialRegions, Int_1 = Of(germany), ExpireTurns = 5 },
            new Step { Type = (int)StepType.Defend, Int_1 = 7 }, new Step { Type = (int)StepType.Become, Int_1 = 490, Int_3 = 1 });

        // Waits for its goal, gives up in the fifth turn, defends for two turns, changes, and then has no plan.
        var steps = new List<int>();
        for (int turn = 0; turn < 10; turn++, game.World.Scene_Turn_ID++)
        {
            Computer.Country_AI_Do_Pass_Step(poland);
            steps.Add(game.World.Ctrs_ID_Of_Step[poland]);
        }
        // One entry for each turn from 0 on. The goal was taken up in turn 0 and is dropped in
        // turn 5, after five entries of 0. The 3 at the end equals the number of steps and means
        // that the plan is over.
        Assert.Equal([0, 0, 0, 0, 0, 1, 1, 2, 3, 3], steps);
        Assert.Equal((490, 1, CountryGoalType.None), (game.World.Ctrs_ID_Of_Flag[poland], game.World.Ctrs_ID_Of_SubGovernance[poland], game.World.Ctrs_Classes[poland].GoalType));
    }

    /// <summary>A computer that has lost half of its land to a player offers him all of it for peace.</summary>
    [Fact]
    public void ABeatenCountrySurrenders()
    {
        int[] land = Land;
        game.World.Country_OrganizationOffer_Do_Actualize(false, poland, belarus, Issue.War);
        // More than half, whether the number is odd or even: 8 of 14 and 8 of 15.
        foreach (int r in land.Take(land.Length / 2 + 1)) game.World.Region_Do_Occupy(r, belarus);
        Computer.Country_AI_DiplomaticOffer_Do_Send(poland);
        var offer = Enumerable.Range(0, game.World.Ctrs_Events[belarus]).Select(slot => game.World.EventOf(belarus, slot).Offer).Single(offer => offer.Has(Issue.Peace));
        Assert.Equal((OfferComment.HalfIsLost, true), (offer.Comment, offer.Has(Issue.Pact)));
        // The offer names all regions that it owned before the war, in the same order, and not
        // just those that are lost.
        Assert.Equal(land, offer.Regions(Issue.GiveRegions));
    }

    /// <summary>At peace, with an army in every region and no friend around.</summary>
    [Fact]
    public void ItsArmiesInDangerStay()
    {
        // Pacts and alliances would make a neighbour a friend and so lower the danger that is
        // counted below.
        foreach (var country in game.World.Ctrs_Classes) country.Octrs_Has_Pact[poland] = country.Octrs_Has_Alliance[poland] = false;
        foreach (int r in Land) game.World.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
        // For each of its armies, how many regions around it aren't friendly, the greatest number
        // first.
        int[] Dangers() => [.. Land.Where(r => game.World.LandReg_Classes[r].Army.isAlive).Select(r => Computer.Region_Do_Check_HowMany_NonFriend_Regions_Has(r, poland)).OrderDescending()];
        int[] all = Dangers();
        Computer.Country_AI_Armies_Disband(poland);
        // The armies left must be those with the highest numbers, as many as it may have. Numbers
        // are compared and not regions, because among equally endangered ones it doesn't matter
        // which army goes.
        Assert.Equal(all.Take(Computer.Country_Do_Check_HowMany_Armies_CanHave(poland)), Dangers());
    }

    [Theory]
    // Regions, armies at peace and at war.
    [InlineData(1, 1, 2)]
    [InlineData(14, 2, 5)]
    [InlineData(120, 8, 17)]
    public void AtWarItKeepsMoreArmies(int regions, int atPeace, int atWar)
    {
        game.World.Ctrs_Regions_Under_Control[poland] = regions;
        // The same country is asked twice, first without an enemy and then with one. The lambda
        // writes to the world before it asks, so the two answers must be taken in this order.
        int[] armies = [.. new[] { 0, 1 }.Select(enemies =>
        {
            game.World.Ctrs_Enemies[poland] = enemies;
            return Computer.Country_Do_Check_HowMany_Armies_CanHave(poland);
        })];
        Assert.Equal([atPeace, atWar], armies);
    }

    /// <summary>Of 14 regions, and with all the gold that it needs. Each of its three armies has room for one division more.</summary>
    [Theory]
    [InlineData(GameDifficulty.Easy, 28)]
    [InlineData(GameDifficulty.Middle, 30)]
    public void AHarderGameHasLargerArmies(int difficulty, int divisions)
    {
        // The countries play lazily: First runs them as far as the first result, when poland's
        // turn has begun, and drops the rest.
        game.World.LetCountriesPlay(last: poland - 1).First();
        game.World.Scene_Difficulty_ID = difficulty;
        int[] armies = [.. Land.Where(r => game.World.LandReg_Classes[r].Army.isAlive)];
        foreach (int r in armies.Skip(3)) game.World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        // Nine of the ten places are filled, so three armies begin with 27 divisions. On Easy one
        // of them gets its tenth, which makes 28; on Middle all three do, which makes 30.
        foreach (int r in armies.Take(3)) Array.Fill(game.World.LandReg_Classes[r].Army.Divisions_Types, 0, 0, 9);
        (game.World.Ctrs_Regions_Under_Control[poland], game.World.Gold(poland), game.World.Recruits(poland)) = (14, 90000, 90000);
        // The two hundreds let it spend all of its gold and all of its recruits, so money isn't
        // what holds it back on Easy.
        Computer.Country_Do_Action(poland, CountryAction.HireTroops, 100, 100);
        Assert.Equal(divisions, armies.Take(3).Sum(r => game.World.DivisionsIn(Site.Land(r))));
    }

    /// <summary>A neighbour has a region that it wants, and no army.</summary>
    [Fact]
    public void ItAttacksInTheTurnInWhichItDeclaresWar()
    {
        var world = game.World;
        world.Country_OrganizationOffer_Do_Actualize(false, slovakia, poland, Issue.EndAlliance);
        // No army is left anywhere on land, so the one hired below meets no resistance there.
        for (int r = 0; r < world.Scene_NumberOf_Regions_Land; r++)
            if (world.LandReg_Classes[r].Army.isAlive) world.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        // The army must stand where it touches slovakia by land, or it couldn't attack in the same
        // turn.
        int border = Land.First(r => world.Map.LandReg_Neighbors[r].in_land.Any(x => world.LandReg_Owner_Currenting[x] == slovakia));
        world.Army_Do_Action(ArmyAction.Hire, border, Ground.Land);
        Array.Fill(world.LandReg_Classes[border].Army.Divisions_Types, 2);
        Array.Fill(world.LandReg_Classes[border].Army.Divisions_Bars, 100);
        // Given by hand, so that the army can march at once in the turn in which it was hired.
        world.LandReg_Classes[border].Army.MovePoints = 1;
        world.Country_Do_Add_Goal(poland, CountryGoalType.AI_ConquerSpecialRegions, Of(slovakia), -1, -1, -1);
        // Play does its work while it is being enumerated. The empty loop runs the turn to its
        // end; without it nothing would happen.
        foreach (var _ in Computer.Play(poland)) { }
        Assert.Equal((Relation.Enemy, true), (Status(slovakia), world.Ctrs_Regions_I_Occupied[poland] > 0));
    }

    /// <summary>Through land where it may pass.</summary>
    [Fact]
    public void ItsArmiesComeHomeInPeace()
    {
        var world = game.World;
        world.ARC_P_Functions_Marks_Bools[RuleSwitch.NoDiplomacy] = true;
        foreach (int r in Land.Where(r => world.LandReg_Classes[r].Army.isAlive)) world.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        int home = Land.First(r => world.Map.LandReg_Neighbors[r].in_land.Any(x => world.LandReg_Owner_Currenting[x] == slovakia));
        int abroad = world.Map.LandReg_Neighbors[home].in_land.First(x => world.LandReg_Owner_Currenting[x] == slovakia);
        if (world.LandReg_Classes[abroad].Army.isAlive) world.Army_Do_Action(ArmyAction.Disband, abroad, Ground.Land);
        world.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
        // The army is hired at home and then moved, since this is how a Polish army comes to stand
        // on foreign land.
        world.Army_Do_Move_Swap_Attack_Talk_neone(March.Move, home, abroad, Ground.Land, Ground.Land);
        world.LandReg_Classes[abroad].Army.MovePoints = 1;
        (world.Ctrs_Classes[slovakia].Octrs_Has_Pass_MySide[poland], world.Ctrs_Classes[poland].Octrs_Has_Pass_MySide[slovakia]) = (true, true);
        (world.Gold(poland), world.Recruits(poland)) = (0, 0);
        // With no gold and no recruits it can't raise a new army. One that stands at home
        // afterwards must be the one from abroad.
        foreach (var _ in Computer.Play(poland)) { }
        Assert.Equal((false, true), (world.IsArmyOf(abroad, poland), Land.Any(r => world.IsArmyOf(r, poland))));
    }

    /// <summary>Who has lost the right to pass doesn't stay.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ItsArmiesLeaveForeignLand(bool hasPassage)
    {
        int abroad = Of(belarus);
        foreach (int r in Land.Append(abroad).Where(r => game.World.LandReg_Classes[r].Army.isAlive)) game.World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        game.World.Army_Do_Action(ArmyAction.Hire, Land[0], Ground.Land);
        // The region abroad is just the first of belarus and needn't be a neighbour; the move puts
        // the army there directly.
        game.World.Army_Do_Move_Swap_Attack_Talk_neone(March.Move, Land[0], abroad, Ground.Land, Ground.Land);
        game.World.LandReg_Classes[abroad].Army.MovePoints = 1;
        // The permission is kept with the country that grants it: belarus's own record says
        // whether poland may pass.
        game.World.Ctrs_Classes[belarus].Octrs_Has_Pass_MySide[poland] = hasPassage;
        Computer.Country_AI_Armies_Disband(poland);
        Assert.Equal(hasPassage, game.World.LandReg_Classes[abroad].Army.isAlive);
    }

    /// <summary>An order may spend half of the gold and all recruits.</summary>
    [Theory]
    // Each of three armies has room for one division, and needs a barracks first.
    [InlineData(CountryAction.HireTroops, 90000, 3)]
    // Of two ports it can pay one.
    [InlineData(CountryAction.BuildPorts, 1500, 1)]
    public void ItSpendsWhatItMay(CountryAction order, float gold, int count)
    {
        var rules = game.World.Rules;
        // The price of one unit of the order: a port alone, or a barracks together with the
        // division that needs it.
        var price = order == CountryAction.BuildPorts ? new Cost(rules.B_Price_Upgrades_Gold[rules.CH_P_M_AddUpgrades_ID_Of_Port])
            : new Cost(rules.B_Price_Upgrades_Gold[rules.CH_P_M_AddUpgrades_ID_Of_Barrack]) + game.World.PriceOfDivision(poland, 0);
        // Its turn begins.
        game.World.LetCountriesPlay(last: poland - 1).First();
        // Leaves one of ten places free in each army, so that an army can take one division and no
        // more.
        foreach (int r in Land) Array.Fill(game.World.LandReg_Classes[r].Army.Divisions_Types, 0, 0, 9);
        (game.World.Gold(poland), game.World.Recruits(poland)) = (gold, count * price.Recruits);
        // Half of the gold and all recruits. Of 1500 gold it may thus spend 750, which pays for
        // one port but not for two.
        Computer.Country_Do_Action(poland, order, 50, 100);
        // The recruits were set to exactly what the expected divisions need, so they end at 0. A
        // port needs none.
        Assert.Equal((gold - count * price.Gold, 0), (game.World.Gold(poland), game.World.Recruits(poland)));
    }

    /// <summary>Germany borders on it by land.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ItBuildsNothingAtTheFront(bool atWar)
    {
        var world = game.World;
        if (atWar) world.Country_OrganizationOffer_Do_Actualize(false, germany, poland, Issue.War);
        // These must be the routes of the same Computer that gets the order, because that is where
        // it looks for the front.
        var routes = Computer.Routes;
        routes.RegionsRoute_Do_Build_From_Enemy(poland);
        // All land begins empty, so a region that is empty at the end is one where it chose not to
        // build.
        foreach (int r in Land) world.Buildings_Do_Remove_All(r);
        world.Gold(poland) = 900_000;
        Computer.Country_Do_Action(poland, CountryAction.CorrectBuildings, 100);

        int[] front = [.. Land.Where(r => world.Map.LandReg_Neighbors[r].in_land.Any(x => world.LandReg_Owner_Currenting[x] == germany))];
        int[] empty = [.. Land.Where(r => world.LandReg_Classes[r].Buildings_Types.All(code => code == "--"))];
        // At war the regions without a building are exactly those that touch germany by land. In
        // peace the same regions are built on like the others.
        Assert.Equal(atWar ? front : [], empty);
    }

    /// <summary>One of each kind. It improves none, and does without the cheaper ones until it can pay what comes first.</summary>
    [Theory]
    // Buildings before, gold, buildings after, cost.
    [InlineData("-- -- --", 199, "-- -- --", 0)]
    [InlineData("-- -- --", 650, "g1 p0 --", 600)]
    [InlineData("g0 g1 --", 300, "p1 g1 --", 300)]
    [InlineData("p0 p0 r0", 200, "g0 p0 r0", 200)]
    [InlineData("g0 p0 r0", 900, "g0 p0 r0", 0)]
    public void ItBuildsWhatIsMissing(string before, float gold, string after, float cost)
    {
        // The array belongs to the region itself: what is copied into it is what the computer
        // finds, and it is read again at the end.
        int home = Of(poland);
        string[] codes = game.World.LandReg_Classes[home].Buildings_Types;
        before.Split(' ').CopyTo(codes, 0);
        // The country has more than any row allows, so the limit is the sum passed in and not its
        // purse.
        game.World.Gold(poland) = 1000;
        // With 650 it buys g1 and p0 for 600, and the remaining 50 fill no third place. In "g0 g1
        // --" the kind g stands twice, so the first place is given to p1 for 300.
        float spent = Computer.Regions_AI_Buildings_Do_Correct(home, gold, payer: poland);
        Assert.Equal((after, cost, 1000 - cost), (string.Join(' ', codes), spent, game.World.Gold(poland)));
    }

    /// <summary>
    /// A building at 33 is back at 100 after one order. The 10 gold are compared as well, for they
    /// would show any price that was paid.
    /// </summary>
    [Fact]
    public void ItRepairsItsBuildingsForNothing()
    {
        int home = Of(poland);
        game.World.LandReg_Classes[home].Buildings_Health[0] = 33;
        game.World.Gold(poland) = 10;
        Computer.Country_Do_Action(poland, CountryAction.HealBuildings);
        Assert.Equal((100, 10), (game.World.LandReg_Classes[home].Buildings_Health[0], game.World.Gold(poland)));
    }

    /// <summary>Before an attack it tries whether more troops would help. If not, the region is as it was.</summary>
    [Fact]
    public void AVainTrialLeavesNoTrace()
    {
        game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.War);
        game.World.Scene_Country_Currenting_ID = poland;
        // The predicate is handed the neighbours of a region but not its number, so the number is
        // looked up from the record itself.
        int border = Array.FindIndex(game.World.Map.LandReg_Neighbors, r =>
            r.in_land.Any(x => game.World.LandReg_Owner_Currenting[x] == belarus) && game.World.LandReg_Owner_Currenting[Array.IndexOf(game.World.Map.LandReg_Neighbors, r)] == poland);
        // After this loop only belarus has armies on land, each with ten divisions of type 2 at
        // full strength. Against them a reinforced army must still look too weak, or the trial
        // wouldn't be in vain.
        for (int r = 0; r < game.World.Scene_NumberOf_Regions_Land; r++)
        {
            if (game.World.LandReg_Classes[r].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
            if (game.World.LandReg_Owner_Currenting[r] != belarus) continue;
            game.World.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
            Array.Fill(game.World.LandReg_Classes[r].Army.Divisions_Types, 2);
            Array.Fill(game.World.LandReg_Classes[r].Army.Divisions_Bars, 100);
        }
        game.World.Army_Do_Action(ArmyAction.Hire, border, Ground.Land);
        for (int slot = 0; slot < 3; slot++)
        {
            // Each slot is emptied before it is filled with g, m and a in turn, so the region has
            // no free place and a trial has to replace something.
            game.World.Upgrade_Do_Remove(game.World.LandReg_Classes[border].Upgrades_Types[slot], border, slot);
            game.World.Upgrade_Do_Add("gma"[slot], border, slot);
        }
        game.World.Missile_Do_Add(border, 0, "a0");
        // Enough gold for a trial to be paid for. With an empty purse nothing would be tried, and
        // nothing would have to be put back.
        game.World._Data.Ctrs_Float_Variables[poland][0] = 5000;
        string before = Here();
        var routes = Computer.Routes;
        routes.RegionsRoute_Do_Build_From_Enemy(poland);
        bool movable = true;
        Computer.Region_AI_Do_Move_Swap_Attack_Army_neone(border, Ground.Land, March.Move, poland, ref movable);
        // Still movable: the army has neither attacked nor marched, so what follows compares a
        // region where only the trial took place.
        Assert.True(movable);
        Assert.Equal(before, Here());

        // Puts into one string what a trial may touch: upgrades, missiles, garrison, divisions and
        // two of the country's stores. If the trial is made to change something else, it has to be
        // added here, or a trace would go unseen.
        string Here()
        {
            var region = game.World.LandReg_Classes[border];
            return string.Join(' ', [new string(region.Upgrades_Types), region.UpgradeCount, region.HasGarrison, region.HasMissiles, region.HasBarracks, game.World.LandReg_Missiles[border],
                .. region.Garrison_Types, .. region.Army.Divisions_Types, game.World._Data.Ctrs_Float_Variables[poland][0], game.World._Data.Ctrs_Float_Variables[poland][2]]);
        }
    }

    /// <summary>After two armies have changed places, the other country's one stands where ours was. Its gold isn't ours to spend.</summary>
    [Fact]
    public void NobodyHiresForAnother()
    {
        var world = game.World;
        int home = Array.FindIndex(world.Map.LandReg_Neighbors, region => region.in_sea.Length > 0 && Land.Contains(Array.IndexOf(world.Map.LandReg_Neighbors, region)));
        int front = world.Map.LandReg_Neighbors[home].in_land[0], sea = world.Map.LandReg_Neighbors[home].in_sea[0];
        foreach (int r in (int[])[home, front])
        {
            if (world.LandReg_Classes[r].Army.isAlive) world.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
            world.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
        }
        Array.Fill(world.LandReg_Classes[home].Army.Divisions_Types, 2);
        Array.Fill(world.LandReg_Classes[home].Army.Divisions_Bars, 100);
        // Just the army changes its owner, the land under it doesn't. This makes it a German army
        // with which ours can change places.
        world.LandReg_Classes[front].Army.Owner_Currenting = germany;
        // A fleet that nobody beats, whose country needs it.
        (world.SeaReg_Classes[sea].Army.isAlive, world.SeaReg_Classes[sea].Army.Owner_Currenting, world.Ctrs_Enemies[2]) = (true, 2, 1);
        world.LandReg_Classes[home].Army.Divisions_Types.CopyTo(world.SeaReg_Classes[sea].Army.Divisions_Types, 0);
        foreach (float[] values in (float[][])[world.SeaReg_Classes[sea].Army.Divisions_Bars, world.SeaReg_Classes[sea].Army.Divisions_Morales]) Array.Fill(values, 100);
        var routes = Computer.Routes;
        // Built first and overwritten afterwards, since building would wipe distances written
        // before. Home gets 3 and the front 1, so that the army wants to go there.
        routes.RegionsRoute_Do_Build_From_Enemy(poland);
        (routes.Lregs_Route_Distance[home], routes.Lregs_Route_Distance[front], routes.Sregs_Route_Distance[sea]) = (3, 1, 1);
        (world.Gold(germany), world.Recruits(germany)) = (90000, 9000);

        bool movable = true;
        Computer.Region_AI_Do_Move_Swap_Attack_Army_neone(home, Ground.Land, March.Swap, poland, ref movable);
        // The German army now stands at home, and the stores of germany are untouched: hiring in
        // that region after the exchange would have lowered them.
        Assert.Equal((germany, 90000f, 9000f), (world.LandReg_Classes[home].Army.Owner_Currenting, world.Gold(germany), world.Recruits(germany)));
    }

    /// <summary>A region of ours at the sea with a strong army, and a fleet of one division before it.</summary>
    (int Coast, int Sea) MeetFleet(int owner, int distance)
    {
        var world = game.World;
        // The fleet stands in the first sea beside this coast, and callers get both numbers back.
        int coast = Land.First(r => world.Map.LandReg_Neighbors[r].in_sea.Length > 0), sea = world.Map.LandReg_Neighbors[coast].in_sea[0];
        // The neighbours are cleared too, so that no other army on land gives ours a reason to
        // move or to attack.
        foreach (int r in world.Map.LandReg_Neighbors[coast].in_land.Append(coast).Where(r => world.LandReg_Classes[r].Army.isAlive)) world.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        world.Army_Do_Action(ArmyAction.Hire, coast, Ground.Land);
        (world.SeaReg_Classes[sea].Army.isAlive, world.SeaReg_Classes[sea].Army.Owner_Currenting, world.SeaReg_Classes[sea].Army.Divisions_Types[0]) = (true, owner, 0);
        foreach (var region in (Region[])[world.LandReg_Classes[coast], world.SeaReg_Classes[sea]])
            foreach (float[] values in (float[][])[region.Army.Divisions_Bars, region.Army.Divisions_Morales]) Array.Fill(values, 100);
        Array.Fill(world.LandReg_Classes[coast].Army.Divisions_Types, 2);
        // Takes away a port that may be there. A test that needs one adds it itself.
        world.Upgrades_Do_Remove_All(coast);
        // The two distances are set after the build, which would overwrite them. The sea at 1
        // counts as the front, and the caller decides how far behind it the coast lies.
        Computer.Routes.RegionsRoute_Do_Build_From_Enemy(poland);
        (Computer.Routes.Lregs_Route_Distance[coast], Computer.Routes.Sregs_Route_Distance[sea]) = (distance, 1);
        return (coast, sea);
    }

    /// <summary>Nearer to the front it takes the place of another computer's weaker fleet, but nobody moves a player's or an enemy's.</summary>
    [Theory]
    [InlineData(germany, poland)]
    [InlineData(belarus, belarus)]
    [InlineData(lithuania, lithuania)]
    public void APlayersOrAnEnemysFleetStaysWhereItIs(int owner, int next)
    {
        // Makes lithuania the enemy of the third row. Germany's fleet gives way to poland's, while
        // the player's and the enemy's keep their place.
        game.World.Country_OrganizationOffer_Do_Actualize(false, lithuania, poland, Issue.War);
        var (coast, sea) = MeetFleet(owner, distance: 3);
        bool movable = true;
        Computer.Region_AI_Do_Move_Swap_Attack_Army_neone(coast, Ground.Land, March.Swap, poland, ref movable);
        Assert.Equal(next, game.World.SeaReg_Classes[sea].Army.Owner_Currenting);
    }

    /// <summary>Only the last of its regions around the army is nearer.</summary>
    [Fact]
    public void ItsArmiesGoTowardsTheFront()
    {
        var world = game.World;
        // More than two neighbours of its own, so that the last one is clearly not the first that
        // a search comes upon.
        int home = Land.First(r => world.Map.LandReg_Neighbors[r].in_land.Count(Land.Contains) > 2);
        int[] around = [.. world.Map.LandReg_Neighbors[home].in_land.Where(Land.Contains)];
        foreach (int r in around.Append(home).Where(r => world.LandReg_Classes[r].Army.isAlive)) world.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        world.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
        // All regions are equally far, and then the last neighbour is set to 2. An army that
        // stopped looking after the first few would find no reason to go.
        Array.Fill(Computer.Routes.Lregs_Route_Distance, 3);
        Computer.Routes.Lregs_Route_Distance[around[^1]] = 2;
        bool movable = true;
        Computer.Region_AI_Do_Move_Swap_Attack_Army_neone(home, Ground.Land, March.Move, poland, ref movable);
        Assert.True(world.IsArmyOf(around[^1], poland));
    }

    /// <summary>
    /// With the coast at distance 1 and an enemy fleet before it, the port alone decides. That the
    /// army has attacked is seen from movable, which the call sets to false.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ItAttacksFleetsOnlyFromAPort(bool hasPort)
    {
        game.World.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.War);
        var (coast, _) = MeetFleet(belarus, distance: 1);
        if (hasPort) game.World.Upgrade_Do_Add(UpgradeType.Port, coast, 0);
        bool movable = true;
        Computer.Region_AI_Do_Move_Swap_Attack_Army_neone(coast, Ground.Land, March.Move, poland, ref movable);
        Assert.Equal(hasPort, !movable);
    }

    /// <summary>The player has switched prices off for himself alone.</summary>
    [Fact]
    public void ItPaysWhereNothingCostsThePlayer()
    {
        game.World.ARC_P_Functions_Marks_Bools[RuleSwitch.NothingCosts] = true;
        // The enumerator is kept open for the whole test and not dropped after one result, so that
        // the purchases fall within poland's turn.
        using var turn = game.World.LetCountriesPlay(last: poland - 1).GetEnumerator();
        turn.MoveNext();
        game.World.Gold(poland) = 600;
        // One more than it has is refused and must take nothing, for the next line still needs the
        // full 600.
        Assert.False(game.World.Buy(poland, new(601)));
        Assert.True(game.World.Buy(poland, new(600)));
        Assert.Equal(0, game.World.Gold(poland));
    }

    /// <summary>Who can't pay the newest tank takes the older one.</summary>
    [Fact]
    public void ItHiresTheBestThatItCanPay()
    {
        int home = Of(poland);
        if (!game.World.LandReg_Classes[home].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
        int[] types = game.World.LandReg_Classes[home].Army.Divisions_Types;
        // Two divisions of type 0 and eight empty places, marked -1.
        new[] { 0, 0, -1, -1, -1, -1, -1, -1, -1, -1 }.CopyTo(types, 0);
        game.World.Upgrade_Do_Add('b', home, 0);
        Array.Fill(game.World.TRN_P_Technologies_TT_3, true);
        // The gold is exactly the price of type 5, so anything dearer is out of reach although it
        // is unlocked.
        Computer.Army_AI_Do_Hire_Or_Disband_Troops_neone(home, Ground.Land, ArmyAction.Hire, game.World.Rules.B_Price_Troops_Gold[5], 10000, 1);
        // Type 5 stands in the first free place, and the one after it is still empty: one division
        // was bought, the best for that money.
        Assert.Equal([0, 0, 5, -1], types[..4]);
    }
}
