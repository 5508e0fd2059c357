/*
 * Checks how the world's records of two countries change when war, peace, trade, alliance or
 * vassalage is declared, and what follows for news, letters, gifts and identity. xUnit builds a
 * new instance for each case, so the constructor gives each one its own game and picks three
 * countries, a, b and c. The tests act through Change or a whole Offer, then read the world's
 * tables directly. Many end with Games.CheckCounters on the same game.
 */
using Game;
using Xunit;

namespace Tests;

public sealed class RelationTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    readonly int a, b, c;

    public RelationTests()
    {
        game = Games.New(stage, players: netherlands);
        // Living countries without a player or allies, in ascending index. At least three must
        // remain, or the indexing below throws and each case fails before it starts.
        int[] living = [.. Enumerable.Range(0, 160).Where(country => game.World.Ctrs_isAlive[country] && !game.World.Ctrs_isPlayer[country] && game.World.Ctrs_Allies[country] == 0)];
        (a, b, c) = (living[0], living[1], living[2]);
        game.World.Scene_Turn_ID = 7;
    }

    public void Dispose() => stage.Dispose();
    /// <summary>
    /// The receiver comes before the sender: Change(Issue.War, b, a) is a declaring war on b.
    /// </summary>
    void Change(Issue what, int receiver, int sender) => game.World.Country_OrganizationOffer_Do_Actualize(true, receiver, sender, what);

    /// <summary>The last word said about two countries is what they are.</summary>
    [Theory]
    [InlineData(Relation.Enemy, Issue.War)]
    [InlineData(Relation.Neutral, Issue.War, Issue.Peace)]
    [InlineData(Relation.Trade, Issue.Trade)]
    [InlineData(Relation.Ally, Issue.Trade, Issue.Alliance)]
    [InlineData(Relation.Neutral, Issue.Trade, Issue.Alliance, Issue.EndAlliance, Issue.EndTrade)]
    [InlineData(Relation.Enemy, Issue.Alliance, Issue.Trade, Issue.Pass, Issue.War)]
    [InlineData(Relation.Neutral, Issue.Alliance, Issue.Trade, Issue.Pass, Issue.War, Issue.Peace)]
    [InlineData(Relation.Ally, Issue.War, Issue.War, Issue.Peace, Issue.Peace, Issue.Alliance, Issue.Alliance)]
    public void RelationsFollowEachOther(Relation status, params Issue[] changes)
    {
        // Country a sends each change, and only the state after the last one is checked.
        foreach (var change in changes) Change(change, b, a);
        Assert.Equal((status, status), (game.World.Countries_Do_Check_DiplomacyStatus_Between(a, b), game.World.Countries_Do_Check_DiplomacyStatus_Between(b, a)));
        // War must also have swept away older ties, as in the row where Alliance, Trade and Pass
        // come before War.
        if (status == Relation.Enemy) Assert.All((Issue[])[Issue.Alliance, Issue.Trade, Issue.Pact, Issue.Pass], tie => Assert.False(game.World.Countries_Do_IfAre_In_DiplomaticStatus(a, b, tie)));
        Games.CheckCounters(game);
    }

    /// <summary>Also who were before, and by a letter that offers both.</summary>
    [Theory]
    [InlineData(Issue.BecomeVassal, Relation.Vassal)]
    [InlineData(Issue.Vassalage, Relation.Owner)]
    public void SuzerainAndVassalAreNoAllies(Issue bond, Relation toSender)
    {
        // The alliance exists before the letter and is offered again inside it, after the bond;
        // neither may survive.
        Change(Issue.Alliance, b, a);
        var offer = new Offer();
        offer.Add(bond);
        offer.Add(Issue.Alliance);
        game.World.Country_DiplomaticOffer_Do_Receive(b, a, offer, PlayersAnswer.Accepted);
        Assert.False(game.World.Ctrs_Classes[a].Octrs_Has_Alliance[b]);
        // Seen from b, the receiver: BecomeVassal makes the sender a its vassal, Vassalage makes a
        // its owner.
        Assert.Equal(toSender, game.World.Countries_Do_Check_DiplomacyStatus_Between(b, a));
        Games.CheckCounters(game);
    }

    /// <summary>Whichever of the two declares it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WarFreesAVassal(bool vassalDeclares)
    {
        // This makes b the vassal of a, so below a true vassalDeclares means that b is the sender
        // of the war.
        game.World.Country_DiplomaticOffer_Do_Receive(b, a, Offer.Declaration(Issue.Vassalage), PlayersAnswer.Accepted);
        Change(Issue.War, vassalDeclares ? a : b, vassalDeclares ? b : a);
        Assert.Equal((-1, Relation.Enemy), (game.World.Ctrs_Is_VassalOf[b], game.World.Countries_Do_Check_DiplomacyStatus_Between(b, a)));
        Games.CheckCounters(game);
    }

    /// <summary>How long a country has been at war is counted from its first enemy until it has made peace with the last.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASecondWarGoesOnWithTheCount(bool declares)
    {
        // A ref local, so adding to it writes into the world's table and reading it shows what
        // Change left there.
        ref int turns = ref game.World.Ctrs_TurnsIn_WarPeace[a];
        var counted = new List<int>();
        foreach (var (change, other) in new[] { (Issue.War, b), (Issue.War, c), (Issue.Peace, b), (Issue.Peace, c) })
        {
            // Five turns are added before each change. The first war resets 5 to 0, the second
            // leaves 5, peace with b leaves 10, and peace with c resets 15 to 0.
            turns += 5;
            Change(change, declares ? other : a, declares ? a : other);
            counted.Add(turns);
        }
        Assert.Equal([0, 5, 10, 0], counted);
    }

    /// <summary>One letter: all of its land, and then trade. With whom?</summary>
    [Fact]
    public void NobodyTradesWithTheDead()
    {
        // The armies of b on land go first, so the regions handed over below carry none of its
        // troops.
        for (int r = 0; r < game.World.Scene_NumberOf_Regions_Land; r++)
            if (game.World.IsArmyOf(r, b)) game.World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        var offer = new Offer();
        // The regions are collected into an array before the letter is received, so the list
        // doesn't shrink while the owners change.
        offer.Add(new OfferIssue(Issue.AskRegions, [.. Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).Where(r => game.World.LandReg_Owner_Currenting[r] == b)]));
        offer.Add(Issue.Trade);
        game.World.Country_DiplomaticOffer_Do_Receive(b, a, offer, PlayersAnswer.Accepted);
        Assert.Equal((false, false), (game.World.Ctrs_isAlive[b], game.World.Ctrs_Classes[a].Octrs_Has_Trade[b]));
        Games.CheckCounters(game);
    }

    [Fact]
    public void AReasonBelongsToOneWar()
    {
        // Here a attacks b to help c; then b attacks c without giving a reason. The second war
        // must neither overwrite the first reason nor inherit it.
        game.World.Country_OrganizationOffer_Do_Actualize(true, b, a, Issue.War, WarReason.Help, forWhom: c);
        Change(Issue.War, c, b);
        Assert.Equal((WarReason.Help, c, WarReason.None),
            (game.World.Ctrs_Classes[a].Octrs_MyWarReason_ID[b], game.World.Ctrs_Classes[a].Octrs_MyWarReason_Int_0[b],
            game.World.Ctrs_Classes[b].Octrs_MyWarReason_ID[c]));
        Assert.Equal(a, game.World.Ctrs_Classes[b].Octrs_Data_War_Initsiator[a]);
    }

    /// <summary>Who only defends himself against our ally is no enemy of ours.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyWhoBeganAWarHasAttackedOurAlly(bool theyBegan)
    {
        Change(Issue.Alliance, c, a);
        // When theyBegan is true, b attacks c, the ally of a; otherwise c attacks b.
        Change(Issue.War, theyBegan ? c : b, theyBegan ? b : c);
        var view = new PairView(game.World).DL_Do_Set(a, b);
        // The view is that of a upon b. An attack by b counts one war and names c; a war that c
        // began counts none, with -1 for no ally.
        Assert.Equal(theyBegan ? (1, c, true) : (0, -1, false), (view.WarsOnAllies, view.FirstAttackedAlly, view.IsHostile));
    }

    [Fact]
    public void NewsAreNewestFirstAndCountVotes()
    {
        Change(Issue.War, b, a);
        Change(Issue.Peace, b, a);
        Assert.Equal((NewsKind.Peace, NewsKind.War), (game.World.News_Classes[0].Kind, game.World.News_Classes[1].Kind));
        // A country has one vote on a piece of news, and a later one replaces it. After Ignored
        // nothing of c is left, so the vote of a alone gives 0 up and 1 down.
        foreach (var vote in (Vote[])[Vote.For, Vote.Against, Vote.For, Vote.Ignored]) game.World.News_Do_Vote(1, c, vote);
        game.World.News_Do_Vote(1, a, Vote.Against);
        Assert.Equal((0, 1), (game.World.News_Classes[1].Votes_Up, game.World.News_Classes[1].Votes_Down));
        // Even i makes the alliance and odd i ends it. The last, i = 39, stands at place 0, so
        // place 31 holds i = 8, an alliance.
        for (int i = 0; i < 40; i++) Change(i % 2 == 0 ? Issue.Alliance : Issue.EndAlliance, b, a);
        Assert.Equal(NewsKind.Alliance, game.World.News_Classes[31].Kind);
        Games.CheckCounters(game);
    }

    /// <summary>On both sides of the news, however far newer ones push them down.</summary>
    [Fact]
    public void NewsKeepTheNameOfWhoHasEnded()
    {
        // The name must be read now, because b capitulates and is renamed below.
        string name = game.World.Country_Do_Return_Name(b);
        Change(Issue.War, b, a);
        Change(Issue.War, c, b);
        game.World.Country_Do_Capitulate(true, b, a);
        // Another one may take its place.
        game.World.Country_do_change_name(b, "");
        // Each pass puts one newer item in front, so the two items that name b, one on side A and
        // one on side B, are followed from places 1 and 2 down to 3 and 4.
        for (int newer = 1; newer < 4; newer++)
        {
            // These changes are between a and c only, so no new item can bring in the name of b.
            Change(newer % 2 == 0 ? Issue.EndAlliance : Issue.Alliance, c, a);
            Assert.Equal((name, name), (NameOf(game.World.News_Classes[newer].A), NameOf(game.World.News_Classes[newer + 1].B)));
        }
        string NameOf(NewsSide side) => game.World.News_Do_Return_Name_Of_CountryOrOrganizzation(side);
    }

    /// <summary>A gift that finds no room, or no answer, returns to the player who paid it.</summary>
    [Fact]
    public void UnansweredGiftsComeBack()
    {
        const int player = netherlands;
        float before = game.World._Data.Ctrs_Float_Variables[player][0];
        var gift = new Offer();
        gift.Add(Issue.GiveGold, 500);
        // The queue holds 64 letters. The 65th is turned away and its 500 gold goes to the player;
        // queuing the others takes nothing from him, so the balance ends at before + 500.
        for (int i = 0; i < 65; i++) game.World.Countries_Do_Add_MuiEvent(a, CountryEvent.Of(gift, LetterKind.Offer, player, a, game.World.Scene_NumberOf_Regions_Land));
        Assert.Equal((64, before + 500), (game.World.Ctrs_Events[a], game.World._Data.Ctrs_Float_Variables[player][0]));
        // Dropping the same place twice must pay only once: the count falls from 64 to 63 and the
        // gold rises by one more 500.
        game.World.DropEvent(a, 3);
        game.World.DropEvent(a, 3);
        Assert.Equal((63, before + 1000), (game.World.Ctrs_Events[a], game.World._Data.Ctrs_Float_Variables[player][0]));
        Games.CheckCounters(game);
    }

    /// <summary>Flag and name together tell who a country is; of two identities with one flag the name decides.</summary>
    [Fact]
    public void ACountryIsKnownByFlagAndName()
    {
        // The first flag that belongs to identity 65.
        int flag = Array.IndexOf(game.World.Map.UUI_Flag_BelongsToCountryIdentity, 65);
        game.World.Country_do_change_flag(a, flag);
        foreach (int identity in (int[])[65, 66])
        {
            // Only the first of the search words parted by '/' is used, in capitals and after "New
            // ", so the match has to overlook case and words around it.
            game.World.Country_do_change_name(a, "New " + game.Texts.CountriesIdentities_Search_Ss[identity].Split('/')[0].ToUpperInvariant());
            game.World.Country_Do_Determine_Identity(a);
            Assert.Equal(identity, game.World.Ctrs_ID_Of_Identity[a]);
        }
        // The flag is still the one set above; with a name that fits no identity it isn't enough,
        // and the result is -1.
        game.World.Country_do_change_name(a, "Qqq");
        game.World.Country_Do_Determine_Identity(a);
        Assert.Equal(-1, game.World.Ctrs_ID_Of_Identity[a]);
        Games.CheckCounters(game);
    }
}
