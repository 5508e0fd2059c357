/*
 * Follows proposals in an organization from being received, through the votes of its members, to
 * what they bring about. The constructor founds it with one computer country as its member, and
 * LetIn adds others by real votes to join. Tests then propose, vote with Say by the number of the
 * offer, and look at the members, the offers or the ties between countries. Some skip the vote and
 * carry a decision out directly, and some let the computer play or press buttons in the game.
 * Netherlands is the player, so a decision can stay open for want of its vote.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

public sealed class OrganizationTests : IDisposable
{
    /// <summary>
    /// The place in Org_Classes, chosen here so that the tests can find it again. Where -1 is
    /// passed instead, the world picks the place.
    /// </summary>
    const int Club = 20;
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    readonly int[] countries;
    /// <summary>
    /// Looked up at each use, because a test may put another organization in the same place. A kept
    /// reference could miss that.
    /// </summary>
    Organization Organization => game.World.Org_Classes[Club];
    OrganizationOffer[] Offers => Organization.Offers;

    public OrganizationTests()
    {
        game = Games.New(stage, players: netherlands);
        // Living countries without the player, in the order of their numbers. The first one is the
        // founder, and tests take the others by index as members, enemies or outsiders.
        countries = [.. Enumerable.Range(0, 160).Where(c => game.World.Ctrs_isAlive[c] && !game.World.Ctrs_isPlayer[c])];
        game.World.Organization_Do_Create(Club, -1, countries[0], -1, 1, "Club");
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The offer is its place in Offers. The tests count on the first proposal after LetIn getting
    /// place 0, and the next ones 1 and 2.
    /// </summary>
    void Say(int offer, int country, Vote vote) => game.World.Organization_Offer_Do_Vote(Club, offer, country, vote);

    /// <summary>
    /// The new country is both proposer and subject. Members, the player among them, vote for it in
    /// turn, and those let in earlier vote on those that come later.
    /// </summary>
    void LetIn(params int[] joining)
    {
        foreach (int country in joining)
        {
            game.World.Organization_Offer_Do_Receive(Club, Decision.Join, country, country);
            int offer = Array.FindIndex(Offers, offer => offer.Decision == Decision.Join);
            // The vote that decides also clears the offer, so the loop looks again before each
            // vote and stops there. Otherwise the next vote, even that of the country just let in,
            // would go to an offer that is no more.
            for (int c = 0; c < 160 && Offers[offer].Decision == Decision.Join; c++)
                if (Organization.HasMember(c)) Say(offer, c, Vote.For);
        }
    }

    [Fact]
    public void MembersVoteAndATieAccepts()
    {
        LetIn(countries[1], countries[2]);
        Assert.Equal(3, Organization.NumOf_Members);
        game.World.Organization_Offer_Do_Receive(Club, Decision.Disband, countries[0], countries[0]);
        // The same member votes, takes it back and votes again. This must count as one vote, or
        // the later result wouldn't be a tie.
        Say(0, countries[0], Vote.For);
        Say(0, countries[0], Vote.NotYet);
        Say(0, countries[0], Vote.For);
        Say(0, countries[1], Vote.Ignored);
        Games.CheckCounters(game);
        Assert.True(Organization.Is_Alive);
        // The votes are now one for, one against and one ignored. Nobody is missing, and a tie of
        // 1 to 1 is enough, so the organization disbands. Before this vote it had to wait.
        Say(0, countries[2], Vote.Against);
        Assert.False(Organization.Is_Alive);
        Games.CheckCounters(game);
    }

    /// <summary>Nothing is proposed twice at a time, but several may want to join; and only who has enemies, allies or partners can lose them.</summary>
    [Fact]
    public void OnlyWhatMakesSenseCanBeProposed()
    {
        // Only the counters are set by hand, without real wars or treaties, since it is the
        // numbers that CanPropose is tested with.
        var (world, proposer, tied, alone) = (game.World, countries[0], countries[1], countries[2]);
        (world.Ctrs_Enemies[tied], world.Ctrs_Allies[tied], world.Ctrs_Trades[tied]) = (1, 1, 1);
        (world.Ctrs_Enemies[alone], world.Ctrs_Allies[alone], world.Ctrs_Trades[alone]) = (0, 0, 0);
        foreach (var end in (Decision[])[Decision.Peace, Decision.EndAlliance, Decision.EndTrade])
        {
            Assert.Equal((true, false), (world.CanPropose(Club, end, proposer, tied), world.CanPropose(Club, end, proposer, alone)));
            world.Organization_Offer_Do_Receive(Club, end, proposer, tied);
            // The same proposal about the same country is still open, so it can't be made again.
            Assert.False(world.CanPropose(Club, end, proposer, tied));
        }
        world.Organization_Offer_Do_Receive(Club, Decision.Join, tied, tied);
        // An open wish to join blocks only the country that has it; another may still apply.
        Assert.Equal((false, true), (world.CanPropose(Club, Decision.Join, tied, tied), world.CanPropose(Club, Decision.Join, alone, alone)));
    }

    [Fact]
    public void WhatIsRejectedMakesRoom()
    {
        game.World.Organization_Offer_Do_Receive(Club, Decision.Disband, countries[0], countries[0]);
        // The founder is the only member, so his single vote decides.
        Say(0, countries[0], Vote.Against);
        Assert.Equal((true, false), (Organization.Is_Alive, Offers[0].IsOpen));
    }

    /// <summary>What is decided late changes nothing that has happened already.</summary>
    [Fact]
    public void NobodyJoinsOrLeavesTwice()
    {
        int joins = countries[1];
        // Received twice without asking CanPropose, so that two offers for the same country stand
        // side by side.
        game.World.Organization_Offer_Do_Receive(Club, Decision.Join, joins, joins);
        game.World.Organization_Offer_Do_Receive(Club, Decision.Join, joins, joins);
        Say(0, countries[0], Vote.For);
        // The country is a member already when the second offer is accepted. The number must stay
        // 2 and not become 3.
        game.World.Organization_Offer_Do_AcceptOrReject(Club, 1, true);
        Assert.Equal((2, true), (Organization.NumOf_Members, Organization.HasMember(joins)));

        game.World.Organization_Offer_Do_Receive(Club, Decision.Expel, countries[0], joins);
        // The country is gone before its expulsion is voted on. The number must stay 1, not fall
        // to 0.
        game.World.Organization_Do_Remove_Member(Club, joins);
        Say(0, countries[0], Vote.For);
        Assert.Equal((1, false), (Organization.NumOf_Members, Organization.HasMember(joins)));
        Games.CheckCounters(game);
    }

    /// <summary>Every computer votes for it, whatever the dice say. The player has still to vote, so nothing is decided yet.</summary>
    [Fact]
    public void NobodyIsKeptFromLeaving()
    {
        // The player and nine computers. With the founder there are eleven members.
        int[] joining = [netherlands, .. countries[1..10]];
        LetIn(joining);
        game.World.Organization_Offer_Do_Receive(Club, Decision.Leave, netherlands, netherlands);
        game.World.TRN_P_WhoIs_Initsiator = netherlands;
        // Lets the countries play round to the player and stops as his turn begins, before he has
        // voted.
        Assert.Equal(TurnStep.PlayerBegins, game.World.LetCountriesPlay(last: netherlands).Last());
        // Of eleven members only the player has no vote yet, so there are ten for and none
        // against, which is the length of the list.
        Assert.Equal((joining.Length, 0), (Offers[0].Votes_Up, Offers[0].Votes_Down));
    }

    /// <summary>The last vote that its leaving waits for is its own. What it has said to other offers counts no more.</summary>
    [Fact]
    public void WhoHasLeftVotesNoMore()
    {
        int leaver = countries[1];
        LetIn(leaver, netherlands);
        game.World.ARC_P_Functions_Marks_Bools[RuleSwitch.NoDiplomacy] = true;
        // This takes place 0 and the disbanding place 1. For the leaving only the leaver's own
        // vote is missing; for the disbanding he has voted and the player has not, so it stays
        // open.
        game.World.Organization_Offer_Do_Receive(Club, Decision.Leave, leaver, leaver);
        game.World.Organization_Offer_Do_Receive(Club, Decision.Disband, countries[0], countries[0]);
        Say(0, countries[0], Vote.For);
        Say(0, netherlands, Vote.For);
        Say(1, leaver, Vote.For);
        // Play hands out the turn in steps, and the empty loop is what runs it to the end.
        foreach (var _ in new Computer(game.World).Play(leaver)) { }
        // His vote for the disbanding has become that of no member, although he gave it before he
        // left.
        Assert.Equal((false, Vote.NoMember), (Organization.HasMember(leaver), Offers[1].VoteOf(leaver)));
    }

    /// <summary>The next turn decides what only the vote of one that has left was missing for. A player whose turn has ended without his vote can still give it in his next one.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnOfferWaitsOnlyForWhoCanStillVote(bool hasLeft)
    {
        LetIn(netherlands);
        game.World.Organization_Offer_Do_Receive(Club, Decision.Disband, countries[0], countries[0]);
        Say(0, countries[0], Vote.For);
        // In one case the missing voter is gone; in the other he is still a member and only his
        // turn is over.
        if (hasLeft) game.World.Organization_Do_Remove_Member(Club, netherlands);
        else game.World.EndTurnOf(netherlands);
        // Neither the leaving nor the end of the turn decides the offer on the spot.
        Assert.True(Organization.Is_Alive);
        Assert.Equal(TurnStep.TurnBegins, game.World.LetCountriesPlay(last: -1).First());
        // With the player gone, the single vote for it is enough and the organization disbands. If
        // he stayed, it lives on and he still has a vote to give.
        Assert.Equal((!hasLeft, !hasLeft), (Organization.Is_Alive, game.World.HasToVote(Club, 0, netherlands)));
    }

    /// <summary>A player has ignored it, and then lets the computer lead his country: that votes in his place, or nobody ever would.</summary>
    [Fact]
    public void TheComputerVotesForWhoOnlyLooksOn()
    {
        LetIn(netherlands);
        game.World.Organization_Offer_Do_Receive(Club, Decision.War, countries[0], countries[1]);
        Say(0, countries[0], Vote.For);
        // The turn ends without his vote, which leaves the offer open for him. Only then does the
        // computer take over.
        game.World.EndTurnOf(netherlands);
        game.World.Watch(true);
        game.World.PlayTurn();
        // The vote may go either way. What matters is that the offer has been decided and no
        // longer holds its place.
        Assert.NotEqual(Decision.War, Offers[0].Decision);
    }

    /// <summary>He had no vote when it was proposed, and now all others wait for his.</summary>
    [Fact]
    public void WhoJoinsIsToldOfOlderOffers()
    {
        LetIn(countries[1]);
        game.World.Organization_Offer_Do_Receive(Club, Decision.Disband, countries[0], countries[0]);
        // The number of offers that still wait for the player's vote. It is 0 as long as he is no
        // member.
        int Waiting() => game.World.Organization_Do_Return_HowManyOffersHas_ForCoutry(Club, netherlands);
        Assert.Equal(0, Waiting());
        // Makes him a member directly, without a vote or a letter, after the proposal was made.
        game.World.Organization_Do_CarryOut(Club, netherlands, Decision.Invite);
        Say(0, countries[0], Vote.For);
        Say(0, countries[1], Vote.For);
        // Both older members are for it, and yet it is open, because the newcomer's vote counts
        // too.
        Assert.Equal(1, Waiting());
        game.Click("mui open organizations");
        game.Press("orl organization: Club");
        game.Frames(12);
        stage.Picture(game, "organization-older-offer");
        // His vote, given with the button, is the last one missing, so it disbands the
        // organization at once.
        game.Click("orm vote up");
        Assert.False(Organization.Is_Alive);
    }

    /// <summary>Who ends his turn without a vote is for neither side, and holds nobody up; a vote that he has given stays.</summary>
    [Fact]
    public void NotHavingVotedIsIgnoring()
    {
        int leaver = countries[1];
        LetIn(netherlands, leaver);
        game.World.Organization_Offer_Do_Receive(Club, Decision.Leave, leaver, leaver);
        game.World.Organization_Offer_Do_Receive(Club, Decision.Join, countries[5], countries[5]);
        // Given before the turn ends, to show that ending it fills in only the missing vote on the
        // other offer.
        Say(1, netherlands, Vote.Against);
        game.Do("mui open trn p");
        game.Press("eve button a");
        Assert.Equal((Vote.Ignored, Vote.Against), (Offers[0].VoteOf(netherlands), Offers[1].VoteOf(netherlands)));
        game.Press("trn p button skip");
        // Waits for the notice of the next turn. By then the computers have played and the leaving
        // has been decided.
        game.Until(() => game.Panel<TurnNotice>().IsOpen);
        Assert.Equal((true, false), (Organization.HasMember(netherlands), Organization.HasMember(leaver)));
        Games.CheckCounters(game);
    }

    [Fact]
    public void MembersGoToWarAndMakePeaceTogether()
    {
        LetIn(countries[1]);
        int enemy = countries[5];
        game.World.Organization_Offer_Do_Receive(Club, Decision.War, countries[0], enemy);
        Say(0, countries[0], Vote.For);
        Say(0, countries[1], Vote.For);
        // One war for each of the two members.
        Assert.Equal(2, game.World.Ctrs_Enemies[enemy]);
        // The news names the organization as the one who acts, not its members one by one.
        Assert.Equal((NewsKind.War, Actor.Organization, Club), (game.World.News_Classes[0].Kind, game.World.News_Classes[0].A.Kind, game.World.News_Classes[0].A.ID));
        game.World.Organization_Do_CarryOut(Club, enemy, Decision.Peace);
        Assert.Equal(0, game.World.Ctrs_Enemies[enemy]);
        Games.CheckCounters(game);
    }

    /// <summary>What the club decides binds its members, but nobody becomes the ally of his enemy, his vassal or his suzerain.</summary>
    [Theory]
    [InlineData(Issue.War, true)]
    [InlineData(Issue.BecomeVassal, true)]
    [InlineData(Issue.BecomeVassal, false)]
    public void AMemberAlliesOnlyWithWhomHeCan(Issue before, bool memberSends)
    {
        LetIn(countries[1]);
        // Has no allies at first, so an alliance found afterwards comes from the decision.
        int member = countries[0], other = countries.First(c => game.World.Ctrs_Allies[c] == 0);
        // The same declaration is sent from either side: with BecomeVassal the member is once the
        // vassal and once the suzerain.
        game.World.SendOffer(memberSends ? member : other, memberSends ? other : member, Offer.Declaration(before));
        game.World.Organization_Do_CarryOut(Club, other, Decision.Alliance);
        var allies = game.World.Ctrs_Classes[other].Octrs_Has_Alliance;
        // The second member, who has no such tie, gets the alliance. This shows that the decision
        // was carried out and passed over only the first.
        Assert.Equal((false, true), (allies[member], allies[countries[1]]));
    }

    [Theory]
    [InlineData(Decision.Trade, Issue.Trade)]
    [InlineData(Decision.Pass, Issue.Pass)]
    public void NobodyHelpsHisEnemy(Decision decision, Issue tie)
    {
        LetIn(countries[1]);
        int member = countries[0], other = countries[2];
        // Ends the tie for both members first, so that the one found at the end is new.
        foreach (int c in countries[..2]) game.World.Country_OrganizationOffer_Do_Actualize(false, c, other, decision == Decision.Trade ? Issue.EndTrade : Issue.EndPass);
        game.World.Country_OrganizationOffer_Do_Actualize(false, member, other, Issue.War);
        game.World.Organization_Do_CarryOut(Club, other, decision);
        // The founder, who is at war with the country, gets nothing; the other member does.
        Assert.Equal([false, true], countries[..2].Select(c => game.World.Countries_Do_IfAre_In_DiplomaticStatus(c, other, tie)));
    }

    [Fact]
    public void ThereIsRoomForThirtyTwo()
    {
        while (game.World.HasRoomForOrganization) game.World.Organization_Do_Create(-1, -1, countries[0], -1, 0, "Club");
        // The organization founded by the constructor is among the 32.
        Assert.Equal(32, game.World.Scene_NumberOf_Organizations_Alive);
    }

    [Fact]
    public void APlayerIsAskedAndTheComputerAnswersItself()
    {
        const int player = netherlands;
        game.World.Organization_Offer_Do_Receive(Club, Decision.Invite, countries[0], player);
        Say(0, countries[0], Vote.For);
        // The members' vote only sends the invitation. A player joins when he accepts the letter.
        Assert.False(Organization.HasMember(player));
        var letter = game.World.EventOf(player, 0);
        Assert.Equal((LetterKind.Offer, true, Club, Decision.Invite), (letter.Kind, letter.IsFromOrganization, letter.Sender, letter.Decision));
    }

    /// <summary>Whoever was attacked still hears who it was, also when another has taken its place; but nobody joins what is no more.</summary>
    [Fact]
    public void LettersOutliveTheirOrganization()
    {
        const int player = 4;
        game.World.Scene_Country_Currenting_ID = player;
        // The war comes first and the invitation second, so they lie in the player's letters as 0
        // and 1.
        foreach (var decision in (Decision[])[Decision.War, Decision.Invite])
        {
            game.World.Organization_Offer_Do_Receive(Club, decision, countries[0], player);
            Say(0, countries[0], Vote.For);
        }
        int flag = Organization.ID_Of_Flag;
        game.World.Organization_Do_Annul(Club);
        // Takes the same place with another name and flag. A letter that knew its sender only by
        // the place would now name the wrong one.
        game.World.Organization_Do_Create(Club, -1, countries[1], 5, 1, "Another");
        var loaded = Games.Alone(game.World.Store(), new Dice(1));
        Assert.Equal(("Club", flag), loaded.SenderOf(loaded.EventOf(player, 0)));

        game.Press("mui open event 1");
        stage.Picture(game, "event-of-the-past");
        // The invitation has lost its second button, and the first one says that the matter is no
        // longer of any use.
        Assert.Equal((false, game.Texts.Other_CancelUnactual_S), (game.Find("eve button b").ShownInTree, game.Find("eve button a").Words!.Text));
        // Puts away this letter, then opens and puts away the other. The player must not have
        // become a member of the organization that has the place now.
        game.Do("eve button a, mui open event, eve button a");
        Assert.Equal((0, false), (game.World.Ctrs_Events[player], Organization.HasMember(player)));
    }

    /// <summary>Another country may take the place of a fallen one, and nobody has decided anything about that.</summary>
    [Fact]
    public void AnOfferGoesWithWhomItIsAbout()
    {
        // The country is the target of the first offer and the applicant in the second; the third
        // has nothing to do with it.
        game.World.Organization_Offer_Do_Receive(Club, Decision.War, countries[0], countries[5]);
        game.World.Organization_Offer_Do_Receive(Club, Decision.Join, countries[5], countries[5]);
        game.World.Organization_Offer_Do_Receive(Club, Decision.Disband, countries[0], countries[0]);
        game.World.Country_Do_Capitulate(false, countries[5], countries[6]);
        Assert.False(game.World.Ctrs_isAlive[countries[5]]);
        // The two offers about the fallen country are emptied, while the third keeps its place and
        // doesn't move up. Votes by number therefore still reach it.
        Assert.Equal((Decision.None, Decision.None, Decision.Disband), (Offers[0].Decision, Offers[1].Decision, Offers[2].Decision));
    }

    /// <summary>An organization that everybody knows has its flag and one of its names.</summary>
    [Fact]
    public void AKnownOrganizationIsRecognized()
    {
        // The first pattern that has a flag of its own, since the test compares flags.
        int known = Array.FindIndex(game.World.Map.IdnOrgs_Classes, pattern => pattern.ID_of_flag >= 0);
        // The flag 7 and the name are deliberately other ones: the identity has to win over the
        // flag that is passed.
        game.World.Organization_Do_Create(-1, known, countries[3], 7, 9, "whatever");
        int o = game.World.Organization_Do_Return_ID_By_Identity(known);
        Assert.Equal(game.World.Map.IdnOrgs_Classes[known].ID_of_flag, game.World.Org_Classes[o].ID_Of_Flag);
        game.World.Organization_Do_Annul(o);
        // Once the organization is annulled, its identity is free for another.
        Assert.False(game.World.IdnOrgs_IsAlive(known));
        string word = game.Texts.OrganizationsIdentities_Search_Ss[known].Split('/')[0];
        // No identity is passed this time. It has to be found from the flag and one search word,
        // although the word is in capitals and stands within a longer name.
        game.World.Organization_Do_Create(o, -1, countries[3], game.World.Map.IdnOrgs_Classes[known].ID_of_flag, 1, $"The new {word.ToUpperInvariant()}!");
        Assert.Equal(known, game.World.Org_Classes[o].ID_of_Identity);
    }

    /// <summary>All computers are members, but for the country that is meant. A player who hasn't voted yet keeps the decision open.</summary>
    [Theory]
    [InlineData(OrganizationType.Defensive, Decision.War, true, true)]
    [InlineData(OrganizationType.Defensive, Decision.War, false, false)]
    [InlineData(OrganizationType.Military, Decision.War, true, false)]
    [InlineData(OrganizationType.Military, Decision.Expel, true, true)]
    [InlineData(OrganizationType.Union, Decision.EndTrade, true, false)]
    public void AnAttackedMemberHasAllVotes(OrganizationType type, Decision decision, bool isAttacked, bool areSure)
    {
        var world = game.World;
        int proposer = countries[0], target = countries[1];
        // All computers but the target, which has no vote here because it isn't a member.
        int[] voters = [proposer, .. countries[2..]];
        world.ARC_P_Functions_Marks_Bools[RuleSwitch.NoDiplomacy] = true;
        Organization.Which_Type = type;
        // The proposer is a member already and is invited once more, which must do no harm.
        foreach (int member in (int[])[netherlands, .. voters]) world.Organization_Do_CarryOut(Club, member, Decision.Invite);
        // Swapping the two countries swaps who began the war. In both cases they are at war, so
        // the votes can depend on who attacked.
        world.Country_OrganizationOffer_Do_Actualize(false, isAttacked ? proposer : target, isAttacked ? target : proposer, Issue.War);
        world.Organization_Offer_Do_Receive(Club, decision, proposer, target);
        var computer = new Computer(world);
        // Each computer plays its whole turn and votes in it. The player never does, so the offer
        // stays in place 0 and its votes can be read.
        foreach (int voter in voters)
            foreach (var _ in computer.Play(voter)) { }
        // Where the outcome isn't sure, at least one of them must have voted otherwise, so a row
        // with false is a real test too.
        Assert.Equal(areSure, voters.All(voter => Offers[0].VoteOf(voter) == Vote.For));
        // Whatever they think of it, no computer ends its turn without a clear vote.
        Assert.All(voters, voter => Assert.Contains(Offers[0].VoteOf(voter), (Vote[])[Vote.For, Vote.Against]));
    }
}
