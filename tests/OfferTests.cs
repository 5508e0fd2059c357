/*
 * Sends offers from one country to another in a small world and compares the state before and
 * after. Case is the table at the centre: for an issue it gives the declarations that must come
 * first, the offer, a function that reads the state and the value expected afterwards. The
 * theories over All prepare the world with it, take a snapshot, call Send, and then answer the
 * letter or let the computer answer. Send takes its content from the field sent, which has to be
 * set beforehand. The world belongs to one test instance, and xUnit makes a new one for each case.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Each of the thirty offers, between two players and to a country that the computer leads.</summary>
public sealed class OfferTests : IDisposable
{
    /// <summary>
    /// Stands outside the talks: the enemy in the wars to join, and the owner of land that one of
    /// the two occupies.
    /// </summary>
    const int third = germany;
    readonly TestStage stage = new();
    readonly World world;

    /// <summary>
    /// Both countries start under players, so an offer waits in a letter until AnswerLetter. A test
    /// that wants the computer's answer calls LetComputerLead first.
    /// </summary>
    public OfferTests() => world = Games.New(stage, map: 0, scenario: 1, seed: 1, poland, ukraine).World;

    public void Dispose() => stage.Dispose();

    int Land(int country) => world.Ctrs_Regions_DeJure[country];
    /// <summary>
    /// Up to two regions with the lowest numbers, without the capital. The array is filled at once,
    /// so a later change of owner doesn't change which regions are watched. If a country had none,
    /// All over the empty array would be true before the offer as well.
    /// </summary>
    int[] Some(int country) => [.. Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => world.LandReg_Owner_Currenting[r] == country && r != world.CapitalOf(country)).Take(2)];
    /// <summary>
    /// Sums of both countries for each of the three stocks. A gift of 300 takes 300 here and adds
    /// 300 there, so the sums stay. Each read builds a new array, so an earlier one can serve as a
    /// snapshot.
    /// </summary>
    float[] Stocks => [.. Enumerable.Range(0, 3).Select(stock => world._Data.Ctrs_Float_Variables[poland][stock] + world._Data.Ctrs_Float_Variables[ukraine][stock])];

    /// <summary>What has to be so before the offer, the offer, and what it changes, as a value that can be compared.</summary>
    (Issue[] Before, OfferIssue Offer, Func<object> State, object After) Case(Issue issue)
    {
        var (mine, theirs) = (world.Ctrs_Classes[poland], world.Ctrs_Classes[ukraine]);
        // Read before anything is sent, because the expected values are counted from them: with
        // 5000 in stock, AskGold expects 5300 and GiveGold 4700.
        float gold = world.Gold(poland), provision = world.Provision(poland), recruits = world.Recruits(poland);
        int ours = Land(poland), hers = Land(ukraine);
        int[] ofPoland = Some(poland), ofUkraine = Some(ukraine), ofThird = Some(third);
        OfferIssue plain = new(issue);
        switch (issue)
        {
            // Both records have to show the war. The tuples are boxed as objects and still compare
            // by value.
            case Issue.War: return ([], plain, () => (mine.Octrs_Has_War[ukraine], theirs.Octrs_Has_War[poland]), (true, true));
            // Joined with "or", so a war that ended on one side only would still give true and
            // fail.
            case Issue.Peace: return ([Issue.War], plain, () => mine.Octrs_Has_War[ukraine] || theirs.Octrs_Has_War[poland], false);
            case Issue.Vassalage: return ([], plain, () => world.Ctrs_Is_VassalOf[ukraine], poland);
            case Issue.BecomeVassal: return ([], plain, () => world.Ctrs_Is_VassalOf[poland], ukraine);
            case Issue.Release: return ([Issue.Vassalage], plain, () => world.Ctrs_Is_VassalOf[ukraine], -1);
            case Issue.Freedom: return ([Issue.BecomeVassal], plain, () => world.Ctrs_Is_VassalOf[poland], -1);
            case Issue.Alliance: return ([], plain, () => mine.Octrs_Has_Alliance[ukraine], true);
            case Issue.EndAlliance: return ([Issue.Alliance], plain, () => mine.Octrs_Has_Alliance[ukraine], false);
            case Issue.Trade: return ([], plain, () => theirs.Octrs_Has_Trade[poland], true);
            case Issue.EndTrade: return ([Issue.Trade], plain, () => theirs.Octrs_Has_Trade[poland], false);
            // The pact is ended first, whatever the scenario has set, so that there is a change
            // from false to true to see.
            case Issue.Pact: return ([Issue.EndPact], plain, () => mine.Octrs_Has_Pact[ukraine], true);
            case Issue.EndPact: return ([Issue.Pact], plain, () => mine.Octrs_Has_Pact[ukraine], false);
            // The right of way is looked up in the receiver's record under the sender, not in the
            // sender's own.
            case Issue.Pass: return ([], plain, () => theirs.Octrs_Has_Pass_MySide[poland], true);
            case Issue.EndPass: return ([Issue.Pass], plain, () => theirs.Octrs_Has_Pass_MySide[poland], false);
            case Issue.JoinWar: return ([], new(issue, third), () => mine.Octrs_Has_War[third], true);
            case Issue.AskJoinWar: return ([], new(issue, third), () => theirs.Octrs_Has_War[third], true);
            // The loser ends with no land and the winner with the sum: 30 and 20 regions would
            // become 0 and 50.
            case Issue.Capitulate: return ([Issue.War], plain, () => (Land(poland), Land(ukraine)), (0, ours + hers));
            case Issue.DemandCapitulation: return ([Issue.War], plain, () => (Land(poland), Land(ukraine)), (ours + hers, 0));
            case Issue.AskGold: return ([], new(issue, 300), () => world.Gold(poland), gold + 300);
            case Issue.AskProvision: return ([], new(issue, 300), () => world.Provision(poland), provision + 300);
            case Issue.AskRecruits: return ([], new(issue, 300), () => world.Recruits(poland), recruits + 300);
            case Issue.GiveGold: return ([], new(issue, 300), () => world.Gold(poland), gold - 300);
            case Issue.GiveProvision: return ([], new(issue, 300), () => world.Provision(poland), provision - 300);
            case Issue.GiveRecruits: return ([], new(issue, 300), () => world.Recruits(poland), recruits - 300);
            case Issue.AskRegions: return ([], new(issue, ofUkraine), () => ofUkraine.All(r => world.LandReg_Owner_Currenting[r] == poland), true);
            case Issue.GiveRegions: return ([], new(issue, ofPoland), () => ofPoland.All(r => world.LandReg_Owner_Currenting[r] == ukraine), true);
            // In the four occupation cases the arguments are who holds the regions at first, whose
            // regions they are, and who holds them afterwards, where -1 is nobody.
            case Issue.AskOccupations: return Occupied(ukraine, ofThird, poland);
            case Issue.GiveOccupations: return Occupied(poland, ofThird, ukraine);
            case Issue.WeLeave: return Occupied(poland, ofUkraine, -1);
            case Issue.TheyLeave: return Occupied(ukraine, ofPoland, -1);
            // All is drawn from the enum, so an issue that is added there without a case here
            // fails loudly instead of going untested.
            default: throw new ArgumentOutOfRangeException(nameof(issue), issue, "What does it change?");
        }

        (Issue[], OfferIssue, Func<object>, object) Occupied(int occupant, int[] regions, int next)
        {
            // The occupation happens while Case runs and isn't among the declarations to make
            // first. Therefore the snapshot of the unchanged state has to be taken after Case, or
            // it would miss the occupant.
            foreach (int r in regions) world.Region_Do_Occupy(r, occupant);
            return ([], new(issue, regions), () => regions.All(r => world.LandReg_Occupant_Current[r] == next), true);
        }
    }

    /// <summary>
    /// Issues that take effect when they are sent, without asking the other side. Send marks them
    /// as declarations, and the tests expect no answer to them.
    /// </summary>
    static readonly Issue[] acts = [.. Enum.GetValues<Issue>().Where(issue => IssueRule.Of(issue).Kind == IssueKind.Act)];

    /// <summary>
    /// Built by leaving out three values, so a new issue joins the theories by itself and then
    /// needs a case in Case.
    /// </summary>
    public static TheoryData<Issue> All => [.. Enum.GetValues<Issue>().Where(issue => issue is not (Issue.None or Issue.RebellionWar or Issue.Separation))];

    /// <summary>
    /// The issue decides only whether this is a declaration; what is offered comes from the field
    /// sent. There is one receiver, hence the first answer.
    /// </summary>
    OfferAnswer Send(Issue issue, Ultimatum ultimatum = Ultimatum.None)
    {
        var offer = new Offer { IsDeclaration = acts.Contains(issue), Ultimatum = ultimatum };
        offer.Add(sent);
        return world.SendOffer(poland, ukraine, offer).Answers[0];
    }

    /// <summary>
    /// A test sets this before it calls Send; otherwise an offer of None would go out.
    /// </summary>
    OfferIssue sent = new(Issue.None);

    /// <summary>
    /// Sends the same offer twice, first to be rejected and then to be accepted. Acts stop after
    /// the first sending, because they have happened by then.
    /// </summary>
    [Theory, MemberData(nameof(All))]
    public void AnOfferHappensWhenItIsAcceptedAndOnlyThen(Issue issue)
    {
        // Enough on both sides for the 300 that the cases move, whichever way they go.
        foreach (int country in (int[])[poland, ukraine]) (world.Gold(country), world.Provision(country), world.Recruits(country)) = (5000, 5000, 5000);
        float[] stocks = Stocks;
        var (before, offer, state, after) = Case(issue);
        // Here the receiver comes first and the sender second, the reverse of SendOffer. The given
        // answer settles it at once, so the preparation doesn't wait for a letter.
        foreach (var first in before) world.Country_DiplomaticOffer_Do_Receive(ukraine, poland, Offer.Declaration(first), PlayersAnswer.Accepted);
        // Clears the letters that the preparation left, so that the count of 1 below and slot 0
        // belong to the offer itself.
        Forget();
        sent = offer;
        // Taken after the preparation: for Peace, the unchanged state is being at war.
        object unchanged = state();
        Assert.True(world.CanHappen(ukraine, poland, new Offer(), offer));

        var answer = Send(issue);
        // An act isn't counted as sent for an answer, yet the receiver gets one letter in both
        // cases, which tells him of it.
        Assert.Equal((!acts.Contains(issue), 1), (answer.IsSent, world.Ctrs_Events[ukraine]));
        if (acts.Contains(issue))
        {
            Assert.Equal(after, state());
            Assert.Equal(stocks, Stocks);
            return;
        }
        // While the letter waits, the sender has heard nothing.
        Assert.True(world.Ctrs_Events[poland] == 0);

        world.AnswerLetter(ukraine, 0, agrees: false);
        // Who sets another free doesn't ask him.
        Assert.Equal(issue == Issue.Release ? after : unchanged, state());
        // What a gift had already taken from the sender must be back after the refusal, or the sum
        // would be 300 short.
        Assert.Equal(stocks, Stocks);
        Assert.Equal(LetterKind.Rejected, Report());

        // The release took effect in spite of the refusal, so the vassalage is made again before
        // there can be a second release.
        if (issue == Issue.Release) world.Country_DiplomaticOffer_Do_Receive(ukraine, poland, Offer.Declaration(Issue.Vassalage), PlayersAnswer.Accepted);
        // Drops the report of the rejection, and the letter about the new vassalage, so that slot
        // 0 holds the next report.
        Forget();
        Send(issue);
        world.AnswerLetter(ukraine, 0, agrees: true);
        Assert.Equal(after, state());
        // Who has capitulated is no longer alive and gets no report.
        if (world.Ctrs_isAlive[poland]) Assert.Equal(LetterKind.Accepted, Report());
        // The sums are compared only while both countries live.
        if (world.Ctrs_isAlive[poland] && world.Ctrs_isAlive[ukraine]) Assert.Equal(stocks, Stocks);
        Games.CheckCounters(world);
    }

    /// <summary>
    /// Goes through 64 slot numbers for both countries without looking whether a slot is filled, so
    /// it counts on DropEvent accepting an empty one. It drops letters unanswered, so it shouldn't
    /// be called while the offer under test still waits.
    /// </summary>
    void Forget()
    {
        foreach (int country in (int[])[poland, ukraine])
            for (int slot = 0; slot < 64; slot++) world.DropEvent(country, slot);
    }

    /// <summary>
    /// The number of living players has to follow the flag. Call it once for a country: a second
    /// call would take away one more.
    /// </summary>
    void LetComputerLead(int country)
    {
        world.Ctrs_isPlayer[country] = false;
        world.Scene_NumberOf_Players_Alive--;
    }

    /// <summary>
    /// The newest report is in slot 0 only because Forget has emptied the slots before.
    /// </summary>
    LetterKind Report() => world.EventOf(poland, 0).Kind;

    /// <summary>A computer answers at once: what it takes has happened, what it refuses has not, and nothing is lost either way.</summary>
    [Theory, MemberData(nameof(All))]
    public void AComputerAnswersAtOnce(Issue issue)
    {
        LetComputerLead(ukraine);
        foreach (int country in (int[])[poland, ukraine]) (world.Gold(country), world.Provision(country), world.Recruits(country)) = (5000, 5000, 5000);
        float[] stocks = Stocks;
        var (before, offer, state, after) = Case(issue);
        foreach (var first in before) world.Country_DiplomaticOffer_Do_Receive(ukraine, poland, Offer.Declaration(first), PlayersAnswer.Accepted);
        sent = offer;
        object unchanged = state();
        var answer = Send(issue);
        // Nothing waits in a letter when a computer is asked.
        Assert.False(answer.IsSent);
        // Which way the computer decides is left open. What is checked is that the state fits its
        // answer: unchanged after a refusal, changed otherwise.
        Assert.Equal(answer.IsRefused ? unchanged : after, state());
        if (world.Ctrs_isAlive[poland] && world.Ctrs_isAlive[ukraine]) Assert.Equal(stocks, Stocks);
        Games.CheckCounters(world);
    }

    /// <summary>There is nothing that a country would never agree to: a vassal that has lost nearly all its land to its suzerain gives what it can.</summary>
    [Theory, MemberData(nameof(All))]
    public void WhoHasLostAgreesToAnything(Issue issue)
    {
        LetComputerLead(ukraine);
        world.Gold(ukraine) = world.Provision(ukraine) = world.Recruits(ukraine) = 5000;
        // Has to come before the losses below, while regions can still be picked by owner and the
        // occupation cases can set up their occupant. The declarations it asks for are ignored,
        // since war and vassalage replace them.
        var (_, offer, _, _) = Case(issue);
        foreach (var first in (Issue[])[Issue.War, Issue.Vassalage]) world.Country_DiplomaticOffer_Do_Receive(ukraine, poland, Offer.Declaration(first), PlayersAnswer.Accepted);
        // Leaves the region with the lowest number free. The list is complete before the first
        // occupation, so occupying can't change what is picked.
        foreach (int r in Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => world.LandReg_Owner_Currenting[r] == ukraine).Skip(1).ToArray())
            world.Region_Do_Occupy(r, poland);
        // Whoever asks for help in a war is in that war himself first.
        if (issue == Issue.AskJoinWar) world.Country_DiplomaticOffer_Do_Receive(third, poland, Offer.Declaration(Issue.War));
        // Sent as a requirement. Only that it isn't refused is checked here, not what it changes.
        var demand = new Offer { IsRequirement = true };
        demand.Add(offer);
        Assert.False(world.Country_DiplomaticOffer_Do_Receive(ukraine, poland, demand).IsRefused);
    }

    /// <summary>In the catalogue, in an offer, and in the letters that bring it: whoever adds an offer is told which words it lacks, or that nobody would see it.</summary>
    [Theory, MemberData(nameof(All))]
    public void EveryOfferHasItsWords(Issue issue)
    {
        var (rule, texts) = (IssueRule.Of(issue), new LanguageScr(world));
        // An issue that undoes another one takes its words from the negative lists.
        bool ends = rule.Undoes != Issue.None, isAct = rule.Kind == IssueKind.Act;
        Assert.False(rule.Picture == "-" || rule.PictureInLetters == "-", $"{issue} has no 'picture'");
        var offer = new Offer();
        offer.Add(issue);
        // Compared both ways: an issue about regions must be known to RegionPicker, and one about
        // something else must not be.
        Assert.True(RegionPicker.MovesLand(offer) == (rule.About == IssueAbout.Regions), $"{issue} isn't among the exchanges of RegionPicker");
        foreach (var language in Language.All.Where(language => language.OfGame.Length > 0))
        {
            // The lists are read from texts after this call, inside the loop, so that each
            // language is checked with its own words.
            texts.Language_Do_Set(language.Code);
            // Without a group the offer doesn't stand in the catalogue and needs no words there.
            if (rule.Group is not null) Has("words", ends ? texts.Offers_Default_Negative_Ss : texts.Offers_Default_Positive_Ss, rule.Words);
            // Regions are asked about first, so an offer about land takes the neutral list even if
            // it undoes another.
            string[] inOffer = rule.About == IssueAbout.Regions ? texts.Offers_Selected_Neutral_Ss : ends ? texts.Offers_Selected_Negative_Ss : texts.Offers_Selected_Positive_Ss;
            Has("words in an offer", inOffer, rule.WordsInOffer);
            // An act is announced; an offer is asked and later answered, so it needs words in two
            // lists.
            if (isAct) Has("declared", texts.Offers_Evented_Declared_Short_Ss, rule.Declared);
            else Has("offered", texts.Offers_Evented_OfferAsk_Short_Ss, rule.Offered);
            if (!isAct) Has("answered", texts.Offers_Evented_AcceptedRejected_Short_Ss, rule.Answered);

            // The index is tested first, so a negative one fails with the message instead of an
            // exception from the array.
            void Has(string column, string[] words, int which) => Assert.True(which >= 0 && words[which] != "", $"{issue} has no '{column}' in {language.Code}");
        }
    }

    /// <summary>Land goes from one to the other as long as no third country holds it; what one has occupied goes back, or on.</summary>
    [Theory]
    [InlineData(Issue.GiveRegions, poland, -1, true)]
    [InlineData(Issue.GiveRegions, poland, ukraine, true)]
    [InlineData(Issue.GiveRegions, poland, third, false)]
    [InlineData(Issue.GiveRegions, third, poland, false)]
    [InlineData(Issue.AskRegions, ukraine, poland, true)]
    [InlineData(Issue.AskRegions, ukraine, third, false)]
    [InlineData(Issue.GiveOccupations, third, poland, true)]
    [InlineData(Issue.GiveOccupations, ukraine, poland, false)]
    [InlineData(Issue.WeLeave, ukraine, poland, true)]
    [InlineData(Issue.WeLeave, ukraine, third, false)]
    public void OnlyWhoHoldsLandCanGiveIt(Issue issue, int owner, int occupant, bool canHappen)
    {
        // An occupant of -1 leaves the region with its owner. Land of the third country that
        // Poland occupies shows the difference: Poland can't give it as its own, but it can pass
        // the occupation on.
        int region = Some(owner)[0];
        if (occupant >= 0) world.Region_Do_Occupy(region, occupant);
        Assert.Equal(canHappen, world.CanHappen(ukraine, poland, new Offer(), new OfferIssue(issue, [region])));
    }

    /// <summary>Not against who is asked, nor against who asks.</summary>
    [Theory]
    [InlineData(poland, false)]
    [InlineData(ukraine, false)]
    [InlineData(third, true)]
    public void AWarIsJoinedAgainstAThirdCountry(int enemy, bool canHappen) =>
        Assert.All((Issue[])[Issue.JoinWar, Issue.AskJoinWar], joins => Assert.Equal(canHappen, world.CanHappen(ukraine, poland, new Offer(), new OfferIssue(joins, enemy))));

    /// <summary>A threat makes a smaller country welcome help against others, never against its ally.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyIsHelpedAgainstHisAlly(bool areAllies)
    {
        LetComputerLead(ukraine);
        // Put into effect directly, without an offer that could be refused.
        if (areAllies) world.Country_OrganizationOffer_Do_Actualize(false, third, ukraine, Issue.Alliance);
        // Only the number is raised, no region changes hands. It makes the sender look large
        // enough for the threat to count.
        world.Ctrs_Regions_Under_Control[poland] = 200;
        sent = new(Issue.JoinWar, third);
        Assert.Equal(areAllies, Send(Issue.JoinWar, Ultimatum.War).IsRefused);
    }

    /// <summary>Where the rules make it agree, a country gives what it is asked for even if it hasn't got it, to the rich too.</summary>
    [Theory]
    [InlineData(100, 6000)]
    [InlineData(4000, 7000)]
    public void WhoMustAgreePaysInFull(float before, float after)
    {
        LetComputerLead(ukraine);
        world.Scene_Country_Currenting_ID = poland;
        world.ARC_P_Functions_Marks_Bools[RuleSwitch.ComputersAgree] = true;
        (world.Gold(poland), world.Gold(ukraine)) = (before, 200);
        // 3000 is asked of a country that has 200: it ends at 0, not below. From 4000 the asker
        // comes to the full 7000; from 100 he comes to 6000, so the result isn't simply the sum.
        // The stocks of both together are not kept here.
        sent = new(Issue.AskGold, 3000);
        Assert.False(Send(Issue.AskGold).IsRefused);
        Assert.Equal((after, 0), (world.Gold(poland), world.Gold(ukraine)));
    }

    /// <summary>A refused offer with a threat, which then comes true.</summary>
    [Theory]
    [InlineData(Ultimatum.War, Issue.None)]
    [InlineData(Ultimatum.EndAlliance, Issue.Alliance)]
    [InlineData(Ultimatum.EndTrade, Issue.Trade)]
    [InlineData(Ultimatum.EndPact, Issue.Pact)]
    [InlineData(Ultimatum.EndPass, Issue.Pass)]
    public void AThreatComesTrueAtOnce(Ultimatum ultimatum, Issue before)
    {
        LetComputerLead(ukraine);
        // The tie has to exist before the threat to end it can come true. For war nothing is
        // needed.
        if (before != Issue.None) world.Country_DiplomaticOffer_Do_Receive(ukraine, poland, Offer.Declaration(before), PlayersAnswer.Accepted);
        // Ten million in gold, far more than the country would give, so that the refusal is
        // certain.
        sent = new(Issue.AskGold, 1e7f);
        Assert.True(Send(Issue.AskGold, ultimatum).IsRefused);
        var ties = world.Ctrs_Classes[poland];
        // War falls into the last branch too. No right of way was made in that case, so the tie
        // expected to be false says nothing new there.
        bool[] tie = ultimatum switch
        {
            Ultimatum.EndAlliance => ties.Octrs_Has_Alliance,
            Ultimatum.EndTrade => ties.Octrs_Has_Trade,
            Ultimatum.EndPact => ties.Octrs_Has_Pact,
            _ => ties.Octrs_Has_Pass_MySide,
        };
        // War may follow only from the threat of war; the other four end their own tie and leave
        // the peace alone.
        Assert.Equal((ultimatum == Ultimatum.War, false), (ties.Octrs_Has_War[ukraine], tie[ukraine]));
        // Who refuses hasn't begun the war.
        if (ultimatum == Ultimatum.War) Assert.Equal((poland, poland), (ties.Octrs_Data_War_Initsiator[ukraine], world.Ctrs_Classes[ukraine].Octrs_Data_War_Initsiator[poland]));
    }

    /// <summary>A reason is true if its price changes their mind: they name none for what they would take as it is, nor while it is the peace that they don't want.</summary>
    [Theory]
    [InlineData(false, 0, 0, Objection.PriceOfRegion, Issue.AskRegions)]
    [InlineData(false, 10_000, 0, Objection.PriceOfRegion, Issue.AskRegions)]
    [InlineData(false, 10_000, 5000, Objection.None, Issue.AskRegions)]
    [InlineData(true, 10_000, 5000, Objection.None, Issue.AskRegions, Issue.Peace)]
    [InlineData(false, 0, 0, Objection.PriceOfPact, Issue.Pact, Issue.AskGold)]
    [InlineData(false, 1000, 0, Objection.None, Issue.Pact, Issue.AskGold)]
    [InlineData(false, 0, 0, Objection.None, Issue.Pact, Issue.Trade, Issue.AskGold)]
    public void ARefusalNamesOnlyThePriceThatIsMissing(bool atWar, float gold, float provision, Objection named, params Issue[] asked)
    {
        LetComputerLead(ukraine);
        (world.Gold(poland), world.Provision(poland)) = (gold, provision);
        // Without this a pact might already stand, and asking for one would mean nothing.
        world.Country_DiplomaticOffer_Do_Receive(ukraine, poland, Offer.Declaration(Issue.EndPact));
        if (atWar) world.Country_DiplomaticOffer_Do_Receive(ukraine, poland, Offer.Declaration(Issue.War));
        // A long war.
        if (atWar) world.Scene_Turn_ID += 3;
        var offer = new Offer();
        // One region is asked for, or a million in gold; other issues carry 0.
        foreach (var issue in asked) offer.Add(issue == Issue.AskRegions ? new(issue, Some(ukraine)[..1]) : new OfferIssue(issue, issue == Issue.AskGold ? 1e6f : 0));
        // Both gifts are added even when they are 0, so the rows differ only in the amounts.
        offer.Add(Issue.GiveGold, gold);
        offer.Add(Issue.GiveProvision, provision);
        var answer = world.SendOffer(poland, ukraine, offer).Answers[0];
        // The list is compared whole, so one reason too many fails as well.
        Assert.Equal(named == Objection.None ? [] : [named], answer.Hints);
        // No named reason doesn't mean agreement. Only the single region with 10,000 gold and 5000
        // provision is accepted; the same price with Peace added is refused without a reason.
        Assert.Equal(asked is not [Issue.AskRegions] || named != Objection.None, answer.IsRefused);
    }

    /// <summary>A gift waits in its letter, also in a saved game.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AGiftSurvivesASavedGame(bool agrees)
    {
        (world.Gold(poland), world.Gold(ukraine)) = (1000, 0);
        sent = new(Issue.GiveGold, 500);
        Send(Issue.GiveGold);
        // From here on the loaded world is read and answered, not the one that was saved.
        var loaded = Games.Alone(world.Store(), new Dice(1));
        // The 500 leave the sender when the letter goes out and reach the other only with his
        // agreement: 1000 becomes 500, and the receiver still has 0.
        Assert.Equal((500, 0), (loaded.Gold(poland), loaded.Gold(ukraine)));
        loaded.AnswerLetter(ukraine, 0, agrees);
        Assert.Equal(agrees ? (500, 500) : (1000, 0), (loaded.Gold(poland), loaded.Gold(ukraine)));
    }

    /// <summary>The computer opens no letters; what came with them goes back when it plays. Until then a player can take the country again.</summary>
    [Fact]
    public void AGiftComesBackFromWhomTheComputerLeadsNow()
    {
        world.Gold(poland) = 1000;
        sent = new(Issue.GiveGold, 500);
        Send(Issue.GiveGold);
        // An odd number of changes, from player to computer, back, and to the computer again. So
        // the country ends under the computer, having passed through both.
        for (int time = 0; time < 3; time++) world.ChangeWhoLeads(ukraine);
        // Changing the leader neither gives the gift back nor drops the letter.
        Assert.Equal((500, 1), (world.Gold(poland), world.Ctrs_Events[ukraine]));
        // Starts after the country before the receiver, so the receiver is next. Only the first
        // step is taken: the gift is back as soon as the country begins.
        Assert.Equal(TurnStep.CountryBegins, world.LetCountriesPlay(last: ukraine - 1).First());
        Assert.Equal((1000, 0), (world.Gold(poland), world.Ctrs_Events[ukraine]));
    }

    /// <summary>Another country may take the place of a fallen one: no letter waits for it, and no gift is lost with it.</summary>
    [Fact]
    public void LettersGoWithACountryAndGiftsComeBack()
    {
        world.Gold(poland) = 1000;
        sent = new(Issue.GiveGold, 500);
        Send(Issue.GiveGold);
        // A letter from the country that is about to fall. The request below comes from another
        // country but is about the fallen one. Both must go.
        world.Country_DiplomaticOffer_Do_Receive(poland, ukraine, new Offer { Comment = OfferComment.WayToEnemy });
        var help = new Offer();
        help.Add(Issue.AskJoinWar, ukraine);
        world.Country_DiplomaticOffer_Do_Receive(poland, third, help);
        Assert.Equal((500, 2, 1), (world.Gold(poland), world.Ctrs_Events[poland], world.Ctrs_Events[ukraine]));
        // The sender of this declaration is the one who gives up, so Ukraine falls to the third
        // country.
        world.Country_DiplomaticOffer_Do_Receive(third, ukraine, Offer.Declaration(Issue.Capitulate), PlayersAnswer.Accepted);
        Assert.False(world.Ctrs_isAlive[ukraine]);
        // The 500 that waited in the fallen country's letter are back, and 500 becomes 1000 again.
        Assert.Equal((1000, 0, 0), (world.Gold(poland), world.Ctrs_Events[poland], world.Ctrs_Events[ukraine]));
    }
}
