/*
 * Plays talks between Poland, the player, and Ukraine through the real panels, and checks the
 * draft rules directly on OfferDraft. The constructor starts a game, fixes Poland's stocks and
 * opens Ukraine's panel, so the tests that use the panels begin there. Add, Rows, Items and Said
 * press the controls and read back the visible text, which ties the expected strings to order and
 * wording. Results are then read from the world itself: gold, owners of regions, wars, alliances
 * and which countries live.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The player speaks with another country: what he can offer, how it is put together, and what comes of it.</summary>
public sealed class NegotiationTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    World World => game.World;

    public NegotiationTests()
    {
        // Fixed stocks give later sums a known start: 12480 gold less a gift of 2000 must leave
        // 10480.
        game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
        (World.Gold(poland), World.Provision(poland), World.Recruits(poland)) = (12480, 3915, 2640);
        game.Panel<CountryPanel>().GoTo(ukraine);
        game.Frames(12);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Joined with bars, so a test can look for a phrase or for labels that follow each other, as
    /// in "|0|0|0|0|".
    /// </summary>
    string Said => string.Join("|", Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));

    /// <summary>What can be seen; a minus stands before what is off.</summary>
    string Rows(string sends) => string.Join(", ", Hand.All(game.Scene).OfType<Choice>().Where(row => row.Sends == sends && row.ShownInTree).Select(row => (row.Off ? "-" : "") + row.Words!.Text));
    string Items => Rows("dio selected offer button");

    /// <summary>
    /// Goes through the catalogue as a player would. An offer that needs more, such as an amount or
    /// regions, leaves its own panel open for the caller to finish.
    /// </summary>
    void Add(string what)
    {
        game.Click("dio add an offer");
        game.Press($"dio offer button: {what}");
    }

    /// <summary>
    /// The field is found by what it sends on Enter, which is the same command as the button
    /// clicked afterwards to confirm.
    /// </summary>
    void Add(string what, int amount)
    {
        Add(what);
        Hand.All(game.Scene).OfType<TextField>().First(field => field.SendsOnEnter == "act m5 button a").Text = $"{amount}";
        game.Click("act m5 button a");
    }

    /// <summary>
    /// Frames run first so that the picture shows a settled panel. The test fails if any text in
    /// the scene is cut.
    /// </summary>
    void Picture(string name)
    {
        game.Frames(12);
        stage.Picture(game, name);
        Assert.Empty(game.Scene.CutTexts);
    }

    const string stocks = "Request gold, Send gold, Request provision, Send provision, Request recruits, Send recruits", joined = "I declare war..., You declare war...";

    [Theory]
    [InlineData("", $"War, {joined}, Make them vassal, Become their vassal, Alliance, Trade, Pact termination, Army pass pact, Exchange regions, {stocks}")]
    [InlineData("war", $"{joined}, Peace, I capitulate, You capitulate, -Make them vassal, -Become their vassal, -Alliance, -Trade, -Non-aggression pact, -Army pass pact, Exchange regions, {stocks}")]
    [InlineData("war, peace", $"{joined}, I capitulate, You capitulate, Make them vassal, Become their vassal, Alliance, Trade, Non-aggression pact, Army pass pact, Exchange regions, {stocks}")]
    [InlineData("vassal", $"War, {joined}, Set them free, -Become their vassal, -Alliance, Trade, Pact termination, Army pass pact, Exchange regions, {stocks}")]
    [InlineData("suzerain", $"War, {joined}, -Make them vassal, Ask freedom, -Alliance, Trade, Pact termination, Army pass pact, Exchange regions, {stocks}")]
    public void WhatMakesNoSenseIsHiddenAndWhatIsForbiddenIsOff(string state, string offered)
    {
        // "war" and "war, peace" both fall to the last arm and start from a war. They differ only
        // in the draft, where the second already holds Peace.
        var before = state switch { "" => Issue.None, "vassal" => Issue.Vassalage, "suzerain" => Issue.BecomeVassal, _ => Issue.War };
        if (before != Issue.None) World.Country_DiplomaticOffer_Do_Receive(ukraine, poland, Rules.Offer.Declaration(before), PlayersAnswer.Accepted);
        // Peace in the draft counts as if it were made: Trade is off during war, but on again
        // here, and Peace itself leaves the catalogue.
        if (state == "war, peace") Add("Peace");
        game.Click("dio add an offer");
        Assert.Equal(offered, Rows("dio offer button"));
        if (state == "") Picture("negotiations-catalogue");
        game.Click("dio filter button", 9);
        Assert.Equal("Request gold, Send gold", Rows("dio offer button"));
    }

    [Fact]
    public void AnOfferIsPutTogetherThreatensAndIsAnswered()
    {
        World.ARC_P_Functions_Marks_Bools[RuleSwitch.ComputersAgree] = true;
        Add("Alliance");
        // This request doesn't last: the gift of gold in the next step pushes it out, so the list
        // further down shows only "send gold: 2 000".
        Add("Request gold", 100);
        Add("Send gold", 2000);
        Add("You declare war...");
        game.Press("act m12 country: Belarus");
        Add("Exchange regions");
        // The check for r >= 0 comes first, since a negative number would fail as an index into
        // the owners. Both regions are kept to be pressed again and checked after the exchange.
        int given = game.PressRegion(r => r >= 0 && World.LandReg_Owner_Currenting[r] == poland), asked = game.PressRegion(r => r >= 0 && World.LandReg_Owner_Currenting[r] == ukraine);
        Picture("negotiations-regions");
        game.Click("act m10 button accept");
        game.Click("dio ultimatum offer");
        Picture("negotiations-ultimatum");
        game.Press("act m9 button governance or ideology: Pact termination");
        game.Click("act m9 button accept");
        Picture("negotiations");
        Assert.Equal("alliance, send gold: 2 000, they declare war on: Belarus, transfer regions: 1, request regions: 1", Items);
        Assert.Contains("else: pact termination", Said);
        // Pressing the ultimatum's line in the letter takes the threat out, so the letter is sent
        // later without one.
        game.Click("dio m1 ultimatum");
        Assert.DoesNotContain("else: ", Said);
        // Their flag on our own card doesn't begin the talks anew.
        game.Panel<CountryPanel>().OwnCard.ShowMet(ukraine, isOrganization: false);
        Assert.True(game.Find("ctl ctr negotiations start a").Off);

        // The panel opens with the regions chosen before, so pressing both again clears them and
        // leaves an exchange of nothing.
        Add("Exchange regions");
        game.PressRegion(r => r == given);
        game.PressRegion(r => r == asked);
        // Nothing exchanged leads where a change of mind does.
        foreach (string end in (string[])["accept", "cancel"])
        {
            game.Click($"act m10 button {end}");
            Assert.True(game.Find("dio filter button").ShownInTree);
            game.Press("dio offer button: Exchange regions");
        }
        // The loop's last press has opened the exchange once more, so it must be left before the
        // catalogue can be closed.
        game.Click("act m10 button cancel");
        game.Click("dio close");
        // Accepting the empty exchange has removed both region lines, and the cancels after it
        // didn't bring them back.
        Assert.Equal("alliance, send gold: 2 000, they declare war on: Belarus", Items);
        Add("Exchange regions");
        game.PressRegion(r => r == given);
        game.PressRegion(r => r == asked);
        game.Click("act m10 button accept");

        game.Click("dio send offer");
        Assert.Equal((10480, true, true), (World.Gold(poland), World.Ctrs_Classes[ukraine].Octrs_Has_Alliance[poland], World.Ctrs_Classes[ukraine].Octrs_Has_War[belarus]));
        Assert.Equal((ukraine, poland), (World.LandReg_Owner_Currenting[given], World.LandReg_Owner_Currenting[asked]));
        Assert.Contains(game.Texts[Phrase.Accepted], Said);
        // These are Off values: after the answer a new offer can be added, but there is nothing
        // yet to send, require or threaten with.
        Assert.Equal((false, true, true, true), (game.Find("dio add an offer").Off, game.Find("dio send offer").Off, game.Find("dio require offer").Off, game.Find("dio ultimatum offer").Off));
    }

    [Fact]
    public void ARefusedUltimatumIsWarAndGiftsComeBack()
    {
        Add("Request provision", 900_000);
        Add("Send gold", 5);
        game.Click("dio ultimatum offer");
        // No threat is picked before accepting, and the refusal below still brings war.
        game.Click("act m9 button accept");
        game.Click("dio require offer");
        Picture("negotiations-answer");
        Assert.Contains(game.Texts[Phrase.Declared] + "war", Said);
        // The 5 gold offered as a gift are back: Poland has 12480 again.
        Assert.Equal((12480, true), (World.Gold(poland), World.Ctrs_Classes[ukraine].Octrs_Has_War[poland]));

        // Now there is nothing to threaten with, and no tie without peace.
        Add("Peace");
        Add("Trade");
        Add("Send gold", 5);
        Assert.True(game.Find("dio ultimatum offer").Off);
        // Row 0 is Peace. Taking it out drops Trade too, which depends on it, while the gift
        // stays.
        game.Click("dio selected offer button", 0);
        Assert.Equal("send gold: 5", Items);
    }

    /// <summary>Whoever gives up has no country left, and hears at once that the game is over, but not a second time. Nobody is left to talk to who gives up to us.</summary>
    [Theory]
    [InlineData("I capitulate", ukraine)]
    [InlineData("You capitulate", poland)]
    public void NobodyIsCaughtAfterTheEndOfACountry(string end, int winner)
    {
        World.ARC_P_Functions_Marks_Bools[RuleSwitch.ComputersAgree] = true;
        // Capitulation is offered only during a war, so one is declared first.
        World.Country_DiplomaticOffer_Do_Receive(ukraine, poland, Rules.Offer.Declaration(Issue.War));
        Add(end);
        game.Click("dio send offer");
        // Giving up one's own country asks for confirmation. Button a backs out and leaves country
        // and draft as they were; button b goes through with it.
        if (winner == ukraine)
        {
            // Not by the first press.
            game.Click("eve button a");
            Assert.Equal((true, "i capitulate"), (World.Ctrs_isAlive[poland], Items));
            game.Click("dio require offer");
            game.Click("eve button b");
        }
        Assert.Equal((winner == poland, winner == ukraine), (World.Ctrs_isAlive[poland], World.Ctrs_isAlive[ukraine]));
        bool isOver = game.Panel<EndNotice>().IsOpen;
        Assert.Equal(winner == ukraine, isOver);
        if (isOver)
        {
            stage.Picture(game, "end-by-own-letter");
            game.Frames(100);
            game.Press("act m6 button b");
            Assert.True(game.MainScreen.Main.ShownInTree);
            game.Panel<CountryPanel>().GoTo(ukraine);
            game.Frames(12);
        }
        // Off in both cases: either the player's country is gone or the one he spoke with.
        Assert.True(game.Find("dio add an offer").Off);
        Assert.Contains("|0|0|0|0|", Said);
        game.Do("ttl back, mtb 2, orl organization 0");
        Assert.Equal((winner != poland, winner != poland), (game.Find("orl create organization").Off, game.Find("orm m1 add offer button").Off));
        game.Frame(() => game.Keyboard.Press(Key.Escape));
        game.Do(isOver ? "mui open trn p 1, eve button a, trn p button stop" : "mui open trn p, eve button a, trn p button skip");
        // Waits for either notice, so a second end notice would stop the wait and fail the check
        // below.
        game.Until(() => game.Panel<TurnNotice>().IsOpen || game.Panel<EndNotice>().IsOpen);
        Assert.True(game.Panel<TurnNotice>().IsOpen);
    }

    [Fact]
    public void TheLongestAnswerFitsInEveryLanguage()
    {
        // Two demands that are refused for different reasons, so the answer must carry both
        // reasons and grows long.
        Add("Army pass pact");
        Add("Exchange regions");
        game.PressRegion(r => r >= 0 && World.LandReg_Owner_Currenting[r] == ukraine);
        game.Click("act m10 button accept");
        game.Click("dio ultimatum offer");
        game.Press("act m9 button governance or ideology: Pact termination");
        game.Click("act m9 button accept");
        game.Click("dio send offer");
        Assert.Contains(game.Texts.Dio_RejectedReason_Ss[6], Said);
        Assert.Contains(game.Texts.Dio_RejectedReason_Ss[7], Said);
        var cut = new List<string>();
        // Cut texts are gathered over all languages and checked at the end, so one run names every
        // language that fails. The Picture helper would stop at the first.
        foreach (var language in Language.All.Where(language => language.OfGame.Length > 0))
        {
            game.Texts.Language_Do_Set(language.Code);
            game.LanguageChanged();
            stage.Picture(game, $"negotiations-answer-{language.Code}");
            cut.AddRange(game.Scene.CutTexts.Select(text => $"{language.Code}: {text.Text}"));
        }
        Assert.Empty(cut);
    }

    /// <summary>
    /// Adds the issues in order and requires each to be accepted; one that pushes out others still
    /// counts as accepted. The issue's own number serves as its amount.
    /// </summary>
    static OfferDraft Draft(params Issue[] issues)
    {
        var draft = new OfferDraft();
        foreach (var issue in issues) Assert.True(draft.Add(new OfferIssue(issue, (float)issue)));
        return draft;
    }

    /// <summary>
    /// The latest issue wins, and only what conflicts with it goes. GiveGold after AskGold and
    /// AskProvision removes AskGold alone; War after Alliance and Trade removes both. What is kept
    /// stays in the order it was added.
    /// </summary>
    [Theory]
    [InlineData(new[] { Issue.Alliance, Issue.Trade, Issue.War }, new[] { Issue.War }, true)]
    [InlineData(new[] { Issue.EndTrade, Issue.EndPact, Issue.GiveGold }, new[] { Issue.GiveGold }, false)]
    [InlineData(new[] { Issue.Peace, Issue.GiveGold, Issue.Capitulate }, new[] { Issue.Capitulate }, false)]
    [InlineData(new[] { Issue.Capitulate, Issue.DemandCapitulation }, new[] { Issue.DemandCapitulation }, false)]
    [InlineData(new[] { Issue.AskGold, Issue.AskProvision, Issue.GiveGold }, new[] { Issue.AskProvision, Issue.GiveGold }, false)]
    [InlineData(new[] { Issue.Vassalage, Issue.Trade, Issue.Alliance }, new[] { Issue.Trade, Issue.Alliance }, false)]
    [InlineData(new[] { Issue.Alliance, Issue.Trade, Issue.BecomeVassal }, new[] { Issue.Trade, Issue.BecomeVassal }, false)]
    public void WhatDoesNotGoTogetherMakesRoom(Issue[] added, Issue[] kept, bool isDeclaration)
    {
        var draft = Draft(added);
        Assert.Equal(kept, draft.Offer.Issues.Select(issue => issue.Issue));
        Assert.Equal(isDeclaration, draft.Offer.IsDeclaration);
    }

    [Fact]
    public void ADeclarationThreatensWithNothing()
    {
        var draft = Draft(Issue.AskGold);
        // Set directly on the offer, so that adding a declaration, EndTrade, has a threat to
        // clear.
        draft.Offer.Ultimatum = Ultimatum.War;
        Assert.True(draft.Add(new OfferIssue(Issue.EndTrade)));
        Assert.Equal(Ultimatum.None, draft.Offer.Ultimatum);
    }

    [Fact]
    public void ALetterHasRoomForSeven()
    {
        var draft = Draft(Issue.Alliance, Issue.Trade, Issue.Pact, Issue.Pass, Issue.AskGold, Issue.AskProvision);
        // Six are in the letter and two more would make eight, so the pair is refused as a whole
        // and the count stays at six. Handed in one after the other, both are accepted.
        Assert.False(draft.Add(new OfferIssue(Issue.GiveRegions, [1]), new OfferIssue(Issue.AskRegions, [2])));
        Assert.Equal(6, draft.Offer.Issues.Count);
        Assert.True(draft.Add(new OfferIssue(Issue.GiveRegions, [1])));
        Assert.True(draft.Add(new OfferIssue(Issue.AskRegions, [2])));
    }
}
