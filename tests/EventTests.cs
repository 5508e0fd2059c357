/*
 * Puts offers, declarations and notices into Poland's list of events and checks what the bar, the
 * letters and the questions show, and what each answer changes in the world. xUnit builds the
 * class anew for each test, so every one starts from the fresh game of the constructor. A test
 * usually fills the list with Receive or a call on the world, opens a letter with Open, answers by
 * the "eve button" ids, and then reads the scene through Shown, IsShown and Waiting or the world
 * directly.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>What waits for the player: the bar, the letters, and what comes of the answers.</summary>
public sealed class EventTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;

    public EventTests()
    {
        game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
        game.World.Scene_Country_Currenting_ID = poland;
        // Covers the 800 recruits that several offers ask for. The test of outdated offers lowers
        // the same slot to 10.
        game.World._Data.Ctrs_Float_Variables[poland][2] = 5000;
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Texts of visible labels in scene order. The | between them lets a test check where a label
    /// ends: "recruits: 800|" doesn't match 8000, though it needs another label to follow.
    /// </summary>
    string Shown => string.Join("|", Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));
    bool IsShown(string sends) => game.Find(sends).ShownInTree;
    /// <summary>
    /// Counts buttons in the bar, not stored events. With more events than the bar has room for the
    /// two differ, and then Ctrs_Events is the number to ask.
    /// </summary>
    int Waiting => Hand.All(game.Scene).OfType<Choice>().Count(button => button.Sends == "mui open event" && button.ShownInTree);

    /// <summary>
    /// Poland is the one who receives. The world's call takes the receiver first and the sender
    /// second, so swapping them would send the letter the other way.
    /// </summary>
    void Receive(int from, Action<Offer> fill)
    {
        var offer = new Offer();
        fill(offer);
        game.World.Country_DiplomaticOffer_Do_Receive(poland, from, offer);
    }

    /// <summary>Which of the buttons that can be seen stands for the event in this place.</summary>
    void Open(int slot) => game.Click("mui open event", slot);

    [Fact]
    public void AnOfferIsShownWithBothPartsAndItsReasons()
    {
        // Who asks for recruits has none.
        game.World.Recruits(ukraine) = 0;
        Receive(ukraine, offer =>
        {
            (offer.Reason, offer.Ultimatum, offer.Comment) = (OfferReason.CommonEnemy, Ultimatum.None, OfferComment.WayToEnemy);
            offer.Add(Issue.Pass);
            offer.Add(Issue.GiveGold, 2500);
            offer.Add(Issue.AskJoinWar, germany);
            offer.Add(Issue.AskRecruits, 800);
        });
        stage.Picture(game, "events-bar");
        // What is given and the pact stand on the sender's side, what is asked on Poland's, each
        // in the order added. Numbers are grouped by thousands.
        Assert.Equal("Ukraine\nFrom their side: army pass pact, gold: 2 500\nFrom your side: declare war on: Germany, recruits: 800", game.Find("mui open event").HintWords?.Text);
        Open(0);
        stage.Picture(game, "event-offer");
        Assert.Empty(game.Scene.CutTexts);
        Assert.Contains("gold: 2 500|", Shown);
        Assert.Contains("recruits: 800|", Shown);
        // Index 7 belongs to OfferReason.CommonEnemy.
        Assert.Contains(game.Texts.Offers_Reasons_Ss[7], Shown);
        // It may wait: a press beside it leaves it where it is.
        game.Frame(() => game.Keyboard.Press(Key.Escape));
        Assert.Equal((false, 1), (IsShown("eve button a"), Waiting));
        // What can't be given any more isn't named any more.
        game.World.Recruits(poland) = 10;
        // The world was changed behind the screen's back, without a click, so the frame steps are
        // run by hand to bring the hint up to date.
        game.Follow();
        game.BeforeDrawing();
        Assert.EndsWith("declare war on: Germany", game.Find("mui open event").HintWords?.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void WhoIsExpelledReadsIt()
    {
        int union = game.World.FoundOrganization(ukraine, 0, 0, "Union").Made;
        // The event goes straight into the list, with no vote before it, so just the wording of
        // the letter is tested.
        game.World.Countries_Do_Add_MuiEvent(poland, CountryEvent.Of(Decision.Expel, union, poland, game.World.Scene_NumberOf_Regions_Land));
        Open(0);
        Assert.Contains("you were expelled from the organization", Shown, StringComparison.Ordinal);
    }

    /// <summary>One kind of exchange at a time; kinds that the offer lacks are off. Closing leads back to the letter.</summary>
    [Fact]
    public void RegionsOfALetterAreShownOnTheMap()
    {
        int[] Of(int country) => [.. Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).Where(r => game.World.LandReg_Owner_Currenting[r] == country)];
        int[] ours = Of(poland), theirs = Of(ukraine);
        // Gives Ukraine a region of ours to leave; without it the third issue below would have
        // nothing to free.
        game.World.Region_Do_Occupy(ours[5], ukraine);
        Receive(ukraine, offer =>
        {
            offer.Add(Issue.AskRegions, [ours[0]]);
            offer.Add(Issue.GiveRegions, [theirs[0], theirs[1]]);
            offer.Add(Issue.WeLeave, [ours[5]]);
        });
        Open(0);
        stage.Picture(game, "event-offer-regions");
        game.Click("eve button c");
        game.Frames(12);
        stage.Picture(game, "regions-view");
        Assert.Empty(game.Scene.CutTexts);
        Assert.Contains("Regions they ask: 1|", Shown);
        Assert.Contains("Regions they transfer: 2|", Shown);
        // The offer holds regions to transfer and one to liberate but no occupations, so only the
        // middle switch is off.
        Assert.Equal((false, true, false), (game.Find("act m10 button switch regions").Off, game.Find("act m10 button switch occupations").Off, game.Find("act m10 button switch deoccupations").Off));
        game.Click("act m10 button switch deoccupations");
        Assert.Contains("They liberate: 1|", Shown);
        game.Click("act m10 button cancel");
        Assert.True(IsShown("eve button b"));
        game.Click("eve button a");
        // One region has gone each way, and the occupied one has no occupant any more, which is
        // written as -1.
        Assert.Equal((ukraine, poland, -1), (game.World.LandReg_Owner_Currenting[ours[0]], game.World.LandReg_Owner_Currenting[theirs[0]], game.World.LandReg_Occupant_Current[ours[5]]));
    }

    [Fact]
    public void PeaceIsMadeWhenTheOfferIsAccepted()
    {
        game.World.Country_DiplomaticOffer_Do_Receive(poland, belarus, Offer.Declaration(Issue.War, OfferReason.Refusal));
        Open(0);
        stage.Picture(game, "events-declaration");
        Assert.Contains(game.Texts.Offers_Evented_Declared_Short_Ss[0], Shown);
        // A declaration tells what has already happened: there is nothing to reject, and button a
        // just puts it away.
        Assert.False(IsShown("eve button b"));
        game.Click("eve button a");
        Assert.Equal(0, Waiting);

        Receive(belarus, offer => offer.Add(Issue.Peace));
        Open(0);
        game.Click("eve button a");
        Assert.False(game.World.Ctrs_Classes[poland].Octrs_Has_War[belarus]);
        Assert.Equal(0, Waiting);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AThreatComesTrueWhenTheOfferIsRejectedButNotWhenItIsOutdated(bool isOutdated)
    {
        Receive(ukraine, offer =>
        {
            offer.Ultimatum = Ultimatum.War;
            offer.Add(Issue.AskRecruits, 800);
        });
        // Changed after the offer came: 10 recruits can't meet the 800 asked, so the offer is
        // outdated by the time it is opened.
        if (isOutdated) game.World._Data.Ctrs_Float_Variables[poland][2] = 10;
        Open(0);
        Assert.Equal(!isOutdated, IsShown("eve button b"));
        // An outdated offer has no button to reject it; button a puts it away and the threatened
        // war doesn't come. Rejecting a valid one with button b brings the war.
        game.Click(isOutdated ? "eve button a" : "eve button b");
        Assert.Equal(!isOutdated, game.World.Ctrs_Classes[poland].Octrs_Has_War[ukraine]);
    }

    [Fact]
    public void AllCanBeAnsweredAtOnceAndNoticesStay()
    {
        game.World.Country_Do_Add_Event_FromSelf(Notice.ManyRecruits, poland, Mood.Bad);
        Receive(ukraine, offer => offer.Add(Issue.GiveGold, 100));
        Receive(germany, offer => { offer.Ultimatum = Ultimatum.War; offer.Add(Issue.AskGold, 1e6f); });
        // What has happened can't be rejected.
        game.World.Country_DiplomaticOffer_Do_Receive(poland, ukraine, Offer.Declaration(Issue.EndPass));
        // Taken before any answer. The first gift is rejected, so by the end only the second one
        // may have added its 100.
        float gold = game.World._Data.Ctrs_Float_Variables[poland][0];
        game.Click("mui eve reject all");
        // Answering all opens a question first, and button a confirms it.
        game.Click("eve button a");
        // Four events were waiting; the two offers go, the notice and the declaration stay. The
        // demand for a million gold brings no war, as a demand that can't be met is outdated, not
        // refused.
        Assert.Equal((2, false), (Waiting, game.World.Ctrs_Classes[poland].Octrs_Has_War[germany]));

        Receive(ukraine, offer => offer.Add(Issue.GiveGold, 100));
        game.Click("mui eve accept all");
        game.Click("eve button a");
        // Accepting all also puts the declaration away, so of three events the notice alone is
        // left.
        Assert.Equal((1, gold + 100), (Waiting, game.World._Data.Ctrs_Float_Variables[poland][0]));
        game.Click("mui eve remove all");
        game.Click("eve button a");
        Assert.Equal((0, false), (Waiting, IsShown("mui eve remove all")));
    }

    /// <summary>A victor's letter looks like any other: only who says so a second time has no country any more. A peace that takes all land is no better.</summary>
    [Theory]
    [InlineData("mui open event", Issue.DemandCapitulation)]
    [InlineData("mui eve accept all", Issue.DemandCapitulation)]
    [InlineData("mui open event", Issue.AskRegions)]
    [InlineData("mui eve accept all", Issue.AskRegions)]
    public void NobodyCapitulatesByTheFirstPress(string first, Issue demand)
    {
        game.World.Country_DiplomaticOffer_Do_Receive(poland, ukraine, Offer.Declaration(Issue.War));
        // Takes the declaration of war off the list, so that the demands below are the only two
        // events.
        game.World.DropEvent(poland, 0);
        int[] land = [.. Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).Where(r => game.World.LandReg_Owner_Currenting[r] == poland)];
        foreach (int r in land.Where(r => game.World.LandReg_Classes[r].Army.isAlive)) game.World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        // Of two victors each may take a part.
        int part = first == "mui eve accept all" ? 3 : land.Length;
        // When all are accepted at once, Ukraine asks for three regions and Germany for the rest,
        // so only both letters together take all land. For a single letter Ukraine asks for
        // everything and Germany's slice is empty, which leaves a plain gift.
        Receive(ukraine, offer => offer.Add(demand == Issue.AskRegions ? new(demand, land[..part]) : new OfferIssue(demand)));
        Receive(germany, offer =>
        {
            offer.Add(Issue.GiveGold, 100);
            if (demand == Issue.AskRegions) offer.Add(demand, [.. land[part..]]);
        });
        // Enter and Escape both leave the question without a capitulation, so the country lives
        // and both letters still wait, ready for the next round. Only the third round goes through
        // with it.
        foreach (var (key, lives) in ((Key, bool)[])[(Key.Enter, true), (Key.Escape, true), (Key.None, false)])
        {
            game.Click(first);
            game.Press("eve button a");
            stage.Picture(game, "question-capitulation");
            Assert.Empty(game.Scene.CutTexts);
            Assert.Contains(game.Texts[Phrase.TheEnd], Shown);
            // Here button b is the one that gives up the country, unlike the other questions,
            // where a confirms. A player who presses the same spot or key twice loses nothing.
            if (lives) game.Frame(() => game.Keyboard.Press(key));
            else game.Press("eve button b");
            // Once the country is gone its events are gone too: 2 becomes 0.
            Assert.Equal((lives, lives ? 2 : 0), (game.World.Ctrs_isAlive[poland], game.World.Ctrs_Events[poland]));
        }
    }

    /// <summary>The bar shows seven of them, and a war mustn't wait below.</summary>
    [Fact]
    public void WarsStandFirstAndThenThreats()
    {
        const int club = 60;
        Receive(germany, offer => offer.Add(Issue.Trade));
        game.World.Country_Do_Add_Event_FromSelf(Notice.ManyRecruits, poland, Mood.Bad);
        Receive(germany, offer => { offer.Ultimatum = Ultimatum.EndTrade; offer.Add(Issue.AskGold, 1); });
        game.World.Country_DiplomaticOffer_Do_Receive(poland, germany, Offer.Declaration(Issue.EndTrade));
        game.World.Country_DiplomaticOffer_Do_Receive(poland, ukraine, Offer.Declaration(Issue.RebellionWar));
        game.World.Organization_Do_Create(club, -1, germany, -1, 1, "Club");
        game.World.Organization_Offer_Do_Receive(club, Decision.War, germany, poland);
        // The club's war is first proposed by Germany and then accepted at place 0 of the club's
        // own offers, which is how it gets to Poland.
        game.World.Organization_Offer_Do_AcceptOrReject(club, 0, true);
        game.World.Country_DiplomaticOffer_Do_Receive(poland, belarus, Offer.Declaration(Issue.War));
        stage.Picture(game, "events-in-order");
        var buttons = Hand.All(game.Scene).OfType<Choice>().Where(button => button.Sends == "mui open event" && button.ShownInTree);
        // Events come in mixed order, and the highest Y stands first. The three wars lead, then
        // the demand with an ultimatum, though it came third; the rest keep the order in which
        // they came: trade, recruits, end of trade.
        Assert.Equal([Icons.G_Ico_Rebellion, Icons.G_Ico_War, Icons.G_Ico_Attack, Icons.G_Ico_Gold, Icons.G_Ico_Trade, Icons.G_Ico_Recruits, Icons.G_Ico_Trade],
            buttons.OrderByDescending(button => button.Middle.Y).Select(button => button.Children.OfType<Image>().Last().Picture));
        Open(0);
        Assert.Contains(game.Texts.Offers_Evented_Declared_Short_Ss[6], Shown);
    }

    /// <summary>What is asked for, as long as there is enough of it: a gift helps to pay the next letter.</summary>
    [Fact]
    public void TheQuestionsNameThePriceAndWhatIsLeftUnanswered()
    {
        (game.World.Gold(poland), game.World.Provision(poland)) = (1000, 500);
        Assert.DoesNotContain(game.Texts[Fact.Offers], game.MainScreen.EndOfTurn.Text);
        Assert.DoesNotContain(game.Texts[Fact.Price], game.EventsBar.AcceptAll.Text);
        // Taken in order from 1000 gold: 900 is paid and leaves 100, 600 can't be paid, the gift
        // makes 2100, 1050 is paid and leaves 1050, and 1060 can't be paid. The order of these
        // lines is what the expected sums rest on.
        Receive(ukraine, offer => offer.Add(Issue.AskGold, 900));
        Receive(germany, offer => offer.Add(Issue.AskGold, 600));
        Receive(ukraine, offer => offer.Add(Issue.GiveGold, 2000));
        Receive(germany, offer => { offer.Add(Issue.AskGold, 1050); offer.Add(Issue.AskProvision, 500); });
        Receive(ukraine, offer => offer.Add(Issue.AskGold, 1060));
        game.World.Country_Do_Add_Event_FromSelf(Notice.ManyRecruits, poland, Mood.Good);
        game.Click("mui open trn p");
        stage.Picture(game, "question-end-of-turn-offers");
        // Here each offer is held alone against the 1000 gold of now: 900, 600 and the gift can be
        // accepted, 1050 and 1060 can't. The notice isn't an offer. That makes 3.
        Assert.Contains($"{game.Texts[Fact.Offers]}3|", Shown);
        // Goes back without ending the turn, so the offers are still there to be accepted.
        game.Click("eve button b");
        game.Click("mui eve accept all");
        stage.Picture(game, "question-accept-all-price");
        // The price is what is paid out, 900 + 1050 = 1950, without taking off the gift of 2000.
        Assert.Contains($"{game.Texts[Fact.Price]}\ngold: 1 950\nprovision: 500|", Shown);
        game.Click("eve button a");
        // 1000 - 900 + 2000 - 1050 = 1050.
        Assert.Equal((1050, 0), (game.World.Gold(poland), game.World.Provision(poland)));
    }

    /// <summary>Land and freedom weigh more than gold. Who comes second for the same region gets nothing.</summary>
    [Fact]
    public void AcceptingAllNamesTheLandAndTheTies()
    {
        int[] land = [.. Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).Where(r => game.World.LandReg_Owner_Currenting[r] == poland)];
        // Occupies the first region that Belarus owns, so that Poland has an occupation to hand
        // over in the last offer.
        game.World.Region_Do_Occupy(Array.IndexOf(game.World.LandReg_Owner_Currenting, belarus), poland);
        Receive(ukraine, offer => offer.Add(Issue.AskRegions, [land[0], land[1]]));
        Receive(germany, offer => { offer.Add(Issue.AskRegions, [land[1]]); offer.Add(Issue.AskRecruits, 700); });
        Receive(germany, offer => { offer.Add(Issue.AskRegions, [land[2]]); offer.Add(Issue.Vassalage); });
        Receive(ukraine, offer => offer.Add(Issue.AskOccupations, [Array.IndexOf(game.World.LandReg_Occupant_Current, poland)]));
        game.Click("mui eve accept all");
        stage.Picture(game, "question-accept-all-land");
        // Regions 0 and 1 go to Ukraine and 2 to Germany, which makes 3. Germany's first letter
        // asks for region 1 again and falls away as a whole, so its 700 recruits aren't named,
        // though Poland has them.
        Assert.Contains($"{game.Texts[Fact.Price]}\ntransfer regions: 3\nbecome vassal\ntransfer occupations: 1|", Shown);
        game.Click("eve button a");
        Assert.Equal((land.Length - 3, germany, 0), (game.World.Ctrs_Regions_DeJure[poland], game.World.Ctrs_Is_VassalOf[poland], game.World.Ctrs_Regions_I_Occupied[poland]));
    }

    [Fact]
    public void OnlyOffersCanBeAnsweredTogether()
    {
        game.World.Country_Do_Add_Event_FromSelf(Notice.ManyRecruits, poland, Mood.Bad);
        // Off is the opposite of usable: with a notice alone, only removing all can be pressed.
        Assert.Equal((true, true, false), (game.Find("mui eve accept all").Off, game.Find("mui eve reject all").Off, game.Find("mui eve remove all").Off));
        stage.Picture(game, "events-notice-only");
        Receive(ukraine, offer => offer.Add(Issue.Trade));
        Assert.Equal((false, false), (game.Find("mui eve accept all").Off, game.Find("mui eve reject all").Off));
    }

    [Theory]
    [InlineData(Notice.CapitalLost)]
    [InlineData(Notice.GovernanceAgain)]
    [InlineData(Notice.IdeologyAgain)]
    [InlineData(Notice.LongWar)]
    [InlineData(Notice.ManyDivisions)]
    [InlineData(Notice.ManyRecruits)]
    [InlineData(Notice.HighTaxes)]
    [InlineData(Notice.TechnologyKnown)]
    public void ANoticeTellsAndIsPutAway(Notice notice)
    {
        game.World.Country_Do_Add_Event_FromSelf(notice, poland, Mood.Mixed);
        Open(0);
        stage.Picture(game, $"notice-{(int)notice}");
        Assert.Empty(game.Scene.CutTexts);
        Assert.Contains(game.Texts[TitleWord.Event], Shown);
        game.Click("eve button a");
        Assert.Equal(0, Waiting);
    }

    [Fact]
    public void TheBarTellsGoodNewsFromBad()
    {
        Mood[] moods = [Mood.Good, Mood.Bad, Mood.Mixed];
        foreach (var mood in moods) game.World.Country_Do_Add_Event_FromSelf(Notice.TechnologyKnown, poland, mood);
        stage.Picture(game, "events-moods");
        // Notices of equal weight keep their order, so the place in the bar is the place in the
        // list of moods.
        Assert.Equal([Palette.Col_Event_Positive, Palette.Col_Event_Negative, Palette.Col_Event_Blue], moods.Index().Select(mood => ((Choice)game.Find("mui open event", mood.Index)).Color));
    }

    /// <summary>Also after it has been freed, and another one was chosen.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnOccupiedCapitalSaysNothingOfUnrest(bool isConquered)
    {
        int capital = game.World.CapitalOf(poland);
        if (isConquered) game.World.Region_Do_Change_Owner(true, capital, ukraine, poland);
        else game.World.Region_Do_Occupy(capital, ukraine);
        // Done before the letter is opened, so its words must rest on what was noted when the
        // capital fell, not on how the map looks now.
        game.World.Region_Do_DeOccupy(capital);
        Open(0);
        Assert.Contains("You lost your", Shown, StringComparison.Ordinal);
        // A conquered capital costs stability and the letter says so; for one that was merely
        // occupied the word must not appear at all.
        Assert.Equal(isConquered, Shown.Contains("stability", StringComparison.Ordinal));
    }

    /// <summary>Saved games of every age hold such rows: these few must read and be written as ever.</summary>
    [Fact]
    public void WhatWaitsIsStoredAsEver()
    {
        const int club = 60, none = -999;
        game.World.Country_Do_Add_Event_FromSelf(Notice.ManyRecruits, poland, Mood.Bad);
        game.World.Organization_Do_Create(club, -1, germany, -1, 1, "Club");
        game.World.Organization_Offer_Do_Receive(club, Decision.Invite, germany, poland);
        game.World.Organization_Offer_Do_AcceptOrReject(club, 0, true);
        Receive(ukraine, offer =>
        {
            (offer.IsRequirement, offer.Reason, offer.Ultimatum, offer.Comment) = (true, OfferReason.CommonEnemy, Ultimatum.EndTrade, OfferComment.WayToEnemy);
            offer.Add(Issue.GiveGold, 100);
            offer.Add(new OfferIssue(Issue.AskRegions, [0, 2]));
            offer.Add(new OfferIssue(Issue.GiveRegions, [1]));
        });
        var data = game.World._Data;
        Assert.Equal(["+-c-*", "++o-*", "++c+*"], data.Ctrs_Events_String_Variables[poland][..3].Select(texts => texts[0]));
        // One row for each event in the order of arrival: notice, invitation, offer. The sender or
        // subject stands first, and -999 fills places without a value.
        Assert.Equal([[poland, none, 0, 909, none], [club, poland, 0, 20, none], [ukraine, poland, 7, -801, 800]], data.Ctrs_Events_Int_Variables[poland][..3].Select(ints => ints[..5]));
        Assert.Equal([-800, none, none, none, none, 3, 1], data.Ctrs_Events_Int_Variables[poland][2][5..12]);
        Assert.StartsWith("121-", data.Ctrs_Events_String_Variables[poland][2][1]);
        // These follow the offer's issues in the order added: 100 gold, two regions asked, one
        // region given. Reordering the issues would change what is stored.
        Assert.Equal([100, 2, 1], data.Ctrs_Events_Float_Variables[poland][2][3..6]);
    }

    [Fact]
    public void ManyEventsAndLongLettersFit()
    {
        for (int i = 0; i < 64; i++) game.World.Country_Do_Add_Event_FromSelf(Notice.ManyRecruits, poland, Mood.Bad);
        Assert.Equal(64, game.World.Ctrs_Events[poland]);
        stage.Picture(game, "events-many");
        // Leaves 63 stored before the offer arrives.
        game.World.DropEvent(poland, 0);
        Receive(ukraine, offer =>
        {
            (offer.Reason, offer.Ultimatum, offer.Comment) = (OfferReason.CommonEnemy, Ultimatum.War, OfferComment.WayToEnemy);
            foreach (var issue in new[] { Issue.AskGold, Issue.AskProvision, Issue.AskRecruits }) offer.Add(issue, 1);
            // With the three above this makes seven issues, four of them the same kind with
            // different countries.
            foreach (int third in new[] { 1, 7, 8, 9 }) offer.Add(Issue.AskJoinWar, third);
        });
        // The offer came last, but its threat of war puts it before the notices, so it is found in
        // the first place.
        Open(0);
        stage.Picture(game, "event-offer-long");
        Assert.Empty(game.Scene.CutTexts);
        var (x, y) = game.Find("eve button a").Middle;
        var comment = Hand.All(game.Scene).OfType<Label>().Single(label => label.ShownInTree && label.Text.StartsWith(game.Texts.Offers_Comments_Ss[0], StringComparison.Ordinal));
        // The comment must lie more than 26 above the middle of the button, or the long letter
        // would run into it. On failure the message prints both heights.
        Assert.True(comment.Middle.Y > y + 26, $"{comment.Middle.Y} {y} {x}");
    }
}
