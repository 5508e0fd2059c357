/*
 * Plays the news and organization pages of the country panel as germany and compares what the
 * labels say with what the world holds. Tests put news or offers straight into World, click
 * through the pages, and read back votes, members and offers. Said and Listed see only what is
 * shown at that moment, so the right page must be open first. Where a test changes World behind an
 * open page, it calls Refresh on the panel before the next click.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>News and organizations in the country panel: what they tell is so, and what is pressed there happens.</summary>
public sealed class LetterPageTests : IDisposable
{
    const int player = germany;
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    World World => game.World;

    public LetterPageTests() => game = Games.New(stage, scenario: 0, players: player);
    public void Dispose() => stage.Dispose();

    string[] Said => [.. Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text)];
    /// <summary>
    /// Counts the visible rows that send the given message, so rows hidden by a filter don't count.
    /// </summary>
    int Listed(string sends) => Hand.All(game.Scene).OfType<Choice>().Count(row => row.Sends == sends && row.ShownInTree);

    [Fact]
    public void NewsAreFilteredReadAndVotedOn()
    {
        int[] others = [.. Enumerable.Range(0, 160).Where(c => World.Ctrs_isAlive[c] && c != player)];
        // Clears the news the scenario began with, so the counts below depend only on the nine
        // added here.
        foreach (var news in World.News_Classes) news.Kind = NewsKind.None;
        // Founding is the odd one: its second party is organization 0 and not a country, so both
        // the number and the kind of actor change with it.
        foreach (var kind in (NewsKind[])[NewsKind.Liberation, NewsKind.Separation, NewsKind.NewCourse, NewsKind.Founding, NewsKind.Rising, NewsKind.EndAlliance, NewsKind.Alliance, NewsKind.Peace])
            World.News_Do_Add(kind, others[0], kind == NewsKind.Founding ? 0 : others[1], Actor.Country, kind == NewsKind.Founding ? Actor.Organization : Actor.Country);
        World.Country_do_change_name(others[2], "Area 2");
        World.News_Do_Add(NewsKind.War, others[2], others[3], Actor.Country, Actor.Country);
        game.Click("mui open news");
        int[] listed = new int[5];
        // Runs downwards so that it ends on filter 0, which lists everything; the next click
        // relies on that list.
        for (int filter = 4; filter >= 0; filter--)
        {
            game.Click("nwl title button", filter);
            listed[filter] = Listed("nwl news button");
        }
        // Filter 0 shows all nine, and the other four show 3, 2, 1 and 3, which add up to nine
        // again.
        Assert.Equal([9, 3, 2, 1, 3], listed);

        // The newest comes first: the war was added last and is row 0 here as well as entry 0 in
        // News_Classes.
        game.Click("nwl news button", 0);
        Assert.Contains($"<b>Area 2</b> declared war on <b>{World.Country_Do_Return_Name(others[3])}</b>", Said);
        game.Click("nwm vote up");
        // A second press for the same side adds nothing. Voting down then moves the one vote from
        // 1 and 0 to 0 and 1 instead of adding another.
        game.Click("nwm vote up");
        Assert.Equal((1, 0), (World.News_Classes[0].Votes_Up, World.News_Classes[0].Votes_Down));
        game.Click("nwm vote down");
        Assert.Equal((0, 1), (World.News_Classes[0].Votes_Up, World.News_Classes[0].Votes_Down));
        game.Frames(12);
        stage.Picture(game, "news");
        game.Click("nwm vote none");
        Assert.Equal((0, 0), (World.News_Classes[0].Votes_Up, World.News_Classes[0].Votes_Down));
        World.News_Do_Add(NewsKind.Founding, others[0], 0, Actor.Country, Actor.Organization);
        game.Click("mtb", 0);
        game.Click("mtb", 1);
        Assert.Contains(game.Texts.Other_Note_S, Said);
        // The first press on the row replaces the note with the news, and a second press on the
        // same row brings the note back.
        game.Click("nwl news button", 0);
        Assert.DoesNotContain(game.Texts.Other_Note_S, Said);
        game.Click("nwl news button", 0);
        Assert.Contains(game.Texts.Other_Note_S, Said);
    }

    /// <summary>The vote that decides it gets the answer at once.</summary>
    [Fact]
    public void WhoDeclinesAnInvitationSaysSo()
    {
        const int pact = 40;
        World.Organization_Do_Create(pact, -1, player, -1, 1, "Our Pact");
        game.Click("mui open organizations");
        game.Press("orl organization: Our Pact");
        var strip = game.Find("mui wrn");
        // A set, because it doesn't matter which country agrees: eleven are asked, and equal
        // outcomes fall together into one entry.
        var answers = new HashSet<(bool Joins, string Says)>();
        for (int country = player + 1; country < player + 12; country++)
        {
            World.Organization_Offer_Do_Receive(pact, Decision.Invite, player, country);
            game.Panel<CountryPanel>().Refresh();
            // Hidden before each vote, or the refusal of one country would be read as the answer
            // of the next.
            strip.Shown = false;
            game.Click("orm vote up");
            answers.Add((World.Org_Classes[pact].HasMember(country), strip.Shown ? strip.Words!.Text : ""));
            // Takes out whoever joined, so that the player is the only member again and his vote
            // decides the next invitation too.
            World.Organization_Do_Remove_Member(pact, country);
        }
        // Strict, so both outcomes must occur and no third: joining in silence, or staying out
        // with the word of rejection.
        Assert.Equivalent(new[] { (true, ""), (false, game.Texts[LanguageScr.Phrase.Rejected]) }, answers, strict: true);
    }

    [Fact]
    public void AnOrganizationIsFoundedProposedToAndVotedOn()
    {
        game.Click("mui open organizations");
        game.Frames(12);
        stage.Picture(game, "organizations");
        int before = Listed("orl organization");
        game.Click("orl create organization");
        stage.Picture(game, "founding");
        game.Keyboard.Type("Our Pact");
        game.Click("act m11 button accept");
        // The position in Org_Classes is the number by which World knows the organization, and the
        // page doesn't show it, so it is looked up by name.
        int pact = Array.FindIndex(World.Org_Classes, one => one.Name == "Our Pact");
        var organization = World.Org_Classes[pact];
        Assert.Equal(before + 1, Listed("orl organization"));
        Assert.True(organization.HasMember(player));

        // A guest asks to join: a vote that waits, taken back by a second press, and then decided.
        int guest = Enumerable.Range(0, 160).First(c => World.Ctrs_isAlive[c] && c != player);
        World.Organization_Offer_Do_Receive(pact, Decision.Join, guest, guest);
        // This second offer is left undecided on purpose: the refused votes further down need one
        // that is still open.
        World.Organization_Offer_Do_Receive(pact, Decision.War, guest, guest + 5);
        game.Panel<CountryPanel>().Refresh();
        game.Frames(12);
        stage.Picture(game, "organization");
        game.Click("orm vote up", 0);
        Assert.True(organization.HasMember(guest));

        // The own offer needs a target, and can be taken back after a question.
        game.Click("orm m1 add offer button");
        game.Click("orm m1 title button", 2);
        game.Frames(12);
        stage.Picture(game, "organization-proposals");
        game.Click("orm offer trade");
        game.Frames(12);
        stage.Picture(game, "organization-target");
        game.Click("act m12 country", 3);
        int offer = Array.FindIndex(organization.Offers, open => open.Decision == Decision.Trade);
        Assert.Equal(player, organization.Offers[offer].Proposer);
        // The offer survives the first vote, since the guest is a member now and has a say as
        // well. The second press sets the player's mark, found at his country's number in Votes,
        // back to '*'.
        game.Click("orm vote up", offer);
        game.Click("orm vote up", offer);
        Assert.Equal('*', organization.Offers[offer].Votes[player]);
        game.Click("orm vote down", offer);
        game.Click("eve button a");
        Assert.DoesNotContain(organization.Offers, offer => offer.Decision == Decision.Trade);

        // Who is no member may ask to join, but not vote.
        World.Organization_Do_Remove_Member(pact, player);
        game.Panel<CountryPanel>().Refresh();
        // Kept from before the click, to show that a refusing button changes nothing even when it
        // is pressed.
        string votes = organization.Offers[1].Votes;
        Assert.All((string[])["orm vote up", "orm vote down"], vote => Assert.True(((Button)game.Find(vote, 1)).Refuses));
        game.Click("orm vote up", 1);
        Assert.Equal(votes, organization.Offers[1].Votes);
        game.Click("orm m1 add offer button");
        game.Click("orm m1 title button", 0);
        // For someone outside, joining is on offer and leaving is off.
        Assert.Equal((false, true), (game.Find("orm offer join").Off, game.Find("orm offer leave").Off));
        game.Click("orm offer join");
        int join = Array.FindIndex(organization.Offers, offer => offer.Decision == Decision.Join);
        // The player may not vote for his own request, but the down button stays usable, as it is
        // the way to withdraw an offer.
        Assert.Equal((player, true, false), (organization.Offers[join].Proposer, ((Button)game.Find("orm vote up", join)).Refuses, ((Button)game.Find("orm vote down", join)).Refuses));
    }

    [Fact]
    public void TheLongestOfferStillTellsWhomItIsAbout()
    {
        const int un = 0;
        World.Country_do_change_name(player, "Саудовская Аравия");
        // The player is both proposer and target, so his long name is sure to be in each of the
        // four offers.
        foreach (var decision in (Decision[])[Decision.EndPass, Decision.Pass, Decision.Expel, Decision.EndTrade]) World.Organization_Offer_Do_Receive(un, decision, player, player);
        game.Texts.Language_Do_Set("RU");
        game.Do("mui open organizations, orl organization 0");
        // CutTexts lists labels whose words don't fit, so an empty list means that even these
        // Russian sentences show the name in full.
        Assert.Empty(stage.CutTexts(game));
    }
}
