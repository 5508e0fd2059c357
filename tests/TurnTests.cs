/*
 * Checks what happens between the end of one player's turn and the start of the next: who plays,
 * what he is shown, and what a new turn does to stocks, tiredness, news and armies. Each case
 * starts with a fresh game in which Poland is the one player; tests for several players make
 * another game on the same stage. Most of the state is written straight into the world. Then a
 * test either ends the turn through the panel and runs frames until ComputersPlay is false, or
 * leaves the screen out and calls the world's own turn methods.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>A player ends his turn. Whose is the next one?</summary>
public sealed class TurnTests : IDisposable
{
    /// <summary>
    /// Shared by all games of one case, including those that are loaded from the autosave, which
    /// must find what the earlier game has saved there.
    /// </summary>
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    /// <summary>
    /// xUnit makes a new object for each case, so changes to this world don't reach the next one.
    /// The seed is fixed, so that chance falls alike in each run.
    /// </summary>
    public TurnTests() => game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The sentence in but is read by the test, piece by piece: its beginning, its end and single
    /// words switch the conditions on, so changing its wording changes the case. The last number is
    /// by how much the turn count must have grown: 0 where play stops at another country within the
    /// same round, 1 where a new round has begun.
    /// </summary>
    [Theory]
    [InlineData("", "your turn", poland, 1)]
    [InlineData("he is dead", "no players", poland, 1)]
    [InlineData("he is dead, and looks on", "your turn", 15, 0)]
    [InlineData("he only watches, and stops during the next", "your turn", 16, 0)]
    [InlineData("nobody lives", "no countries", poland, 1)]
    [InlineData("nobody lives, and he looks on", "your turn", poland, 1)]
    public void PlayComesBack(string but, string notice, int next, int turns)
    {
        // Matches both "he is dead" and "he is dead, and looks on": the same loss, but in the
        // second case play stops again at a country instead of ending without players.
        if (but.StartsWith("he is dead", StringComparison.Ordinal)) game.World.Country_Do_Capitulate(true, poland, poland + 1);
        // Annuls every country that is alive, Poland included.
        if (but.StartsWith("nobody", StringComparison.Ordinal))
            for (int c = 0; c < World.Scene_NumberOf_Countries; c++)
                if (game.World.Ctrs_isAlive[c]) game.World.Country_Do_Annul(c, true);
        // Holds for the dead player and for the empty world alike, each of which has a case with
        // and without it.
        if (but.EndsWith("looks on", StringComparison.Ordinal)) game.World.Scene_Game_Params = "++";
        if (but.Contains("watches")) game.World.Scene_GameMode_ID = 1;
        // The map turns to the next player's country, even if all of it is seen.
        ((RegionMap)game.Find("map press")).Seen = 1;
        // Read before the turn ends, since the expected count is told relative to it.
        int turn = game.World.Scene_Turn_ID;
        // Calls the handler itself instead of tapping the button, so the two switches below are
        // set before another frame runs.
        game.MUI_P_TapOn_Buttons("trn p open/close");
        (game.TurnPanel.TRN_P_Turn_Skipped, game.World.TRN_P_Turn_Stopped) = (true, but.Contains("stops"));
        // The limit of 2000 frames keeps a turn that never comes back from hanging the test; the
        // next line then tells that the computers still play.
        for (int i = 0; i < 2000 && game.World.ComputersPlay; i++) game.Frame();
        Assert.False(game.World.ComputersPlay);
        Assert.Equal((notice, next, turn + turns), (game.Notice(), game.World.Scene_Country_Currenting_ID, game.World.Scene_Turn_ID));
    }

    /// <summary>He sees each country for a moment, but not each of its deeds.</summary>
    [Fact]
    public void FasterIsFaster()
    {
        // One game plays both rounds, first at normal speed and then boosted, so frames[0] belongs
        // to normal and frames[1] to boost.
        int[] frames = [.. new[] { "normal", "boost" }.Select(speed =>
        {
            game.Do("mui open trn p, eve button a, trn p button " + speed);
            int count = 0;
            // Counts the frames until the computers have finished, which is how long a player
            // waits.
            for (; game.World.ComputersPlay; count++) game.Frame();
            // Closes the notice of the new turn; otherwise it would stand before the button that
            // the second round begins with.
            game.Press("act open/close");
            return count;
        })];
        // Boost must take at most half as long, yet at least half a frame for each living country.
        // If 60 countries were alive and normal speed took 200 frames, boost would have to take
        // between 30 and 100.
        Assert.InRange(frames[1], game.World.Scene_NumberOf_Countries_Alive / 2, frames[0] / 2);
    }

    /// <summary>
    /// Both values are needed: a closed panel proves something only if the computers were still
    /// playing when the region was pressed.
    /// </summary>
    [Fact]
    public void NobodyActsInTheTurnOfTheOthers()
    {
        game.Do("mui open trn p, eve button a");
        game.Until(() => game.World.ComputersPlay);
        // Any land will do, so the region found may be his own as well as another's.
        game.PressRegion(r => r >= 0);
        Assert.Equal((true, false), (game.World.ComputersPlay, game.RegionPanel.IsOpen));
    }

    /// <summary>
    /// The many recruits are written in before the turn ends, and the notice has to be there by the
    /// time the next turn is announced. Other events may come with it, so all of his events are
    /// searched instead of the first.
    /// </summary>
    [Fact]
    public void HisTurnBeginsWithItsNotices()
    {
        (game.World.Scene_Turn_ID, game.World.Recruits(poland)) = (20, 50000);
        game.Do("mui open trn p, eve button a, trn p button skip");
        game.Until(() => game.Panel<TurnNotice>().IsOpen);
        Assert.Contains(Enumerable.Range(0, game.World.Ctrs_Events[poland]), e => game.World.EventOf(poland, e).Notice == Notice.ManyRecruits);
    }

    /// <summary>
    /// The war is declared so that there is something to march for. A trail may be gone again after
    /// a few frames, so the loop remembers whether there has been one at any time.
    /// </summary>
    [Fact]
    public void TheOthersMarchesAreSeenUntilHisTurnBegins()
    {
        var map = (RegionMap)game.Find("map press");
        bool haveMarched = false;
        game.World.Country_OrganizationOffer_Do_Actualize(false, russia, ukraine, Issue.War);
        game.Do("mui open trn p, eve button a");
        while (game.World.ComputersPlay)
        {
            game.Frame();
            // The trails are counted after this call, as they would be for a picture, and not
            // right after the frame.
            game.BeforeDrawing();
            haveMarched |= map.Trails.Count > 0;
        }
        // Once more after the last frame of the others, so that the count belongs to the player's
        // own turn.
        game.BeforeDrawing();
        Assert.Equal((true, 0), (haveMarched, map.Trails.Count));
    }

    /// <summary>In peace nobody marches after him, and to who only watches no turn of his own ever comes.</summary>
    [Fact]
    public void WhoWatchesSeesAMarchUntilThatCountryPlaysAgain()
    {
        // Quiets the world until the trail drawn by the test is the only one: few countries, no
        // armies on land, and nobody who plays.
        var (world, map) = (game.World, (RegionMap)game.Find("map press"));
        // Poland and the numbers 0 to 11 stay, and all other living countries are annulled, so
        // that a round is short. Germany must be among those that stay, because the test waits for
        // its turn.
        foreach (int c in Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(c => world.Ctrs_isAlive[c] && c is not (poland or < 12))) world.Country_Do_Annul(c, true);
        for (int r = 0; r < world.Scene_NumberOf_Regions_Land; r++)
            if (world.LandReg_Classes[r].Army.isAlive) world.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        (world.Scene_GameMode_ID, world.Ctrs_isPlayer[poland]) = (GameMode.Watching, false);
        game.MUI_P_TapOn_Buttons("trn p open/close");
        // The step must be shown in Poland's own turn, because it is that country's next turn that
        // clears it.
        game.Until(() => world.Scene_Country_Currenting_ID == poland);
        // Drawn on the map without an army that marches; the way from capital to capital just has
        // to exist.
        game.MapView.ShowStep(new(poland, Site.Land(world.CapitalOf(poland)), Site.Land(world.CapitalOf(germany)), IsPart: false));
        // Germany's turn comes first, when the trail must still be there, and then Poland's next
        // one, when it must be gone.
        foreach (int next in new[] { germany, poland })
        {
            game.Until(() => world.Scene_Country_Currenting_ID == next);
            // Ten frames into the turn, so that a trail cleared a little too early in Germany's
            // turn is noticed as well.
            for (int i = 0; i < 10; i++)
            {
                game.Frame();
                game.BeforeDrawing();
            }
            Assert.Equal(next == germany ? 1 : 0, map.Trails.Count);
        }
    }

    /// <summary>What the others have done to his armies is no news that he has to look for.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(1, false, true)]
    public void FewerArmiesShineRedWhenHisTurnBegins(int lost, bool isTold, bool isLoaded = false)
    {
        // Taken before the turn ends, so the test knows which armies it can take away; lost says
        // how many of them go.
        int[] armies = [.. Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).Where(r => game.World.IsArmyOf(r, poland))];
        game.Do("mui open trn p, eve button a");
        // The armies must vanish while the others play. Disbanded in his own turn, they would be a
        // loss that he knows of.
        Assert.True(game.World.ComputersPlay);
        game.TurnPanel.TRN_P_Turn_Skipped = true;
        foreach (int r in armies[..lost]) game.World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        game.Until(() => game.Panel<TurnNotice>().IsOpen);
        // The third case reads the same moment from the autosave: the number is as low as before,
        // but it doesn't shine.
        var shown = isLoaded ? GamePlayScr.Saved(stage.Stage, SavedGames.Autosave) : game;
        // The number has no name to look for, so it is found through its picture: the single label
        // beside the flying flag. If a second label came into that group, Single would throw.
        Label number = Hand.All(shown.Scene).OfType<Image>().First(image => image.Picture == "gi:flying-flag").Parent!.Children.OfType<Label>().Single();
        shown.Press("act open/close");
        Assert.Equal(isTold, number.Color == Palette.Col_Resources_Negative);
        // The red is a signal for a moment: after 90 frames it must have faded in all three cases.
        shown.Frames(90);
        Assert.NotEqual(Palette.Col_Resources_Negative, number.Color);
    }

    /// <summary>Whoever has won, and in whose turn: each player reads it once before his turn begins, and the winner last. A game that is loaded before each turn remembers who has.</summary>
    [Theory]
    [InlineData(poland, poland, false, poland)]
    [InlineData(russia, poland, false, poland)]
    [InlineData(poland, poland, false, ukraine, poland)]
    [InlineData(poland, ukraine, false, ukraine, poland)]
    [InlineData(poland, netherlands, false, netherlands, poland, ukraine)]
    [InlineData(poland, poland, true, netherlands, poland, ukraine)]
    [InlineData(netherlands, ukraine, true, netherlands, poland, ukraine)]
    [InlineData(russia, poland, true, netherlands, poland, ukraine)]
    public void EachPlayerReadsOnceWhoHasWon(int winner, int inTurnOf, bool isLoaded, params int[] players)
    {
        // The variable is replaced each time a game is loaded, and the local function Next uses
        // whichever game is the current one.
        var all = Games.New(stage, players: players);
        while (all.World.Scene_Country_Currenting_ID != inTurnOf) Next();
        // Written during the turn of inTurnOf, so that the cases cover a win in the winner's own
        // turn and in somebody else's.
        all.World.Scene_Winner_ID = winner;
        var readers = new List<int>();
        // Three rounds, though one would do for reading: a player who is told twice shows up in
        // the later ones. With three players these are nine turns.
        for (int turn = 0; turn < 3 * players.Length; turn++)
        {
            Next();
            int player = all.World.Scene_Country_Currenting_ID;
            if (isLoaded)
            {
                // The notice is read before the game is replaced. Since each turn goes on from the
                // autosave, who has already read it must be part of what is saved.
                string notice = all.Notice();
                all = GamePlayScr.Saved(stage.Stage, SavedGames.Autosave);
                if (notice == "winner") readers.Add(player);
                continue;
            }
            if (all.Notice() != "winner") continue;
            readers.Add(player);
            Assert.Contains(all.Texts[player == winner ? GameEnd.Victory : GameEnd.Defeat].Title, all.Seen(), StringComparison.Ordinal);
            // The button with b is offered to a single player and hidden where others still play
            // at the same screen.
            Assert.Equal(players.Length == 1, all.Find("act m6 button b").ShownInTree);
            // The buttons of this window can't be counted on at once, so the test waits before it
            // presses; the tours wait as long after "(victory)".
            all.Frames(100);
            all.Press("act m6 button a");
            // Reading about the end doesn't use up the turn: its usual notice follows.
            Assert.Equal("your turn", all.Notice());
        }
        // Both lists are sorted, so this checks that each has read it exactly once, in whatever
        // order.
        Assert.Equal(players.Order(), readers.Order());
        // Where russia wins, no player is the winner and no order is demanded. Otherwise he comes
        // last: if Poland wins in Poland's turn against ukraine, the readers are ukraine, then
        // poland.
        if (players.Contains(winner)) Assert.Equal(winner, readers[^1]);

        void Next()
        {
            // A notice may still be open from the turn before, and it must not be in the way of
            // the next one.
            all.Windows.CloseAll();
            all.EndTurn();
        }
    }

    /// <summary>Two at one screen: each begins with his own country, whatever the other one has looked at, on the large map and on the small one.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("somebody has won")]
    public void TheNextPlayerSeesHisOwnCountry(string but)
    {
        var both = Games.New(stage, players: [ukraine, poland]);
        // Owner of the region in the middle of the named map. It is -1 where the control isn't a
        // map or its middle lies on no region, which can't be mistaken for a country.
        int OwnerIn(string map) => both.Find(map) is RegionMap { Atlas: var atlas } shown && atlas.RegionAt(shown.CenterX, shown.CenterY) is >= 0 and var r
            ? both.World.LandReg_Owner_Currenting[r] : -1;
        // The first player opens the small map, picks a region on it and closes the panel, so both
        // maps have been used before they change hands.
        both.Click("mui open diplomacy");
        both.PressRegion(r => r >= 0 && both.World.LandReg_Owner_Currenting[r] == poland);
        both.Panel<CountryPanel>().Close();

        // The winner is neither of the two, so the second player gets another window first; the
        // map behind it must be his own already.
        if (but == "somebody has won") both.World.Scene_Winner_ID = russia;
        both.MUI_P_TapOn_Buttons("trn p open/close");
        both.TurnPanel.TRN_P_Turn_Skipped = true;
        for (int i = 0; i < 2000 && both.World.ComputersPlay; i++) both.Frame();
        Assert.Equal((poland, poland), (both.World.Scene_Country_Currenting_ID, OwnerIn("map press")));
        // Closes the notice, whichever it is, to get at the button below.
        both.Windows.Topmost?.Close();
        both.Click("mui open diplomacy");
        Assert.Equal(poland, OwnerIn("uui region"));
    }

    /// <summary>Nothing is left for him to look at, and what he had open is no business of the next one.</summary>
    [Fact]
    public void WhoLosesHisCountryInHisOwnTurnHandsOverAtOnce()
    {
        // Ukraine begins and has a panel open when it loses its country, which must neither stay
        // open nor hold up the turn.
        var both = Games.New(stage, players: [ukraine, poland]);
        both.Do("mui open country, gvm title button 7");
        both.World.Country_Do_Capitulate(true, ukraine, russia);
        // The last press of a player without a country. The test doesn't end his turn anywhere;
        // the game has to do so by itself.
        both.Do("gvm title button 2");
        both.TurnPanel.TRN_P_Turn_Skipped = true;
        both.Until(() => !both.World.ComputersPlay);
        // Enter comes at once, as if meant for the old player's window, and must leave the notice
        // of the next player open.
        both.Frame(() => both.Keyboard.Press(Key.Enter));
        Assert.Equal(("your turn", poland), (both.Notice(), both.World.Scene_Country_Currenting_ID));
        // After 60 frames the same notice can be closed in the ordinary way.
        both.Frames(60);
        both.Press("act open/close");
        // With the notice gone no window is left over from the first player, and the second can
        // end his turn.
        Assert.Equal((null, true), (both.Windows.Topmost, both.Find("mui open trn p").ShownInTree));
    }

    /// <summary>His land is only said to be lost when it is.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheEndWithoutPlayersTellsWhatHasHappened(bool isDead)
    {
        // Two ways to a game without players: the country is lost, or it lives on and is merely
        // led by somebody else.
        if (isDead) game.World.Country_Do_Capitulate(true, poland, russia);
        else game.World.ChangeWhoLeads(poland);
        game.EndTurn();
        // The same notice in both cases; they differ in its words alone, which the last line
        // checks.
        Assert.Equal("no players", game.Notice());
        string seen = game.Seen();
        Assert.Contains("continue the game as the spectator", seen, StringComparison.Ordinal);
        Assert.Equal(isDead, seen.Contains("have lost their regions", StringComparison.Ordinal));
    }

    /// <summary>Two at one screen: who has ended his turn may press once more.</summary>
    [Fact]
    public void OnlyTheNextPlayerBeginsHisTurn()
    {
        // For a short time the new notice takes neither Enter nor Escape, and later a click at the
        // side doesn't close it either. When Enter comes after that, it is the next player's own.
        var both = Games.New(stage, players: [poland, poland + 1]);
        both.EndTurn();
        var notice = both.Panel<TurnNotice>();
        foreach (var key in (Key[])[Key.Enter, Key.Escape]) both.Frame(() => both.Keyboard.Press(key));
        both.Frames(60);
        both.Click(-380, 0);
        Assert.True(notice.IsOpen);
        both.Frame(() => both.Keyboard.Press(Key.Enter));
        Assert.False(notice.IsOpen);
    }

    /// <summary>He has walked there by Tab, and goes on pressing Enter.</summary>
    [Fact]
    public void NobodyEndsTheTurnOfTheNextPlayerFromTheKeyboard()
    {
        // The first Enter closes the notice. The focus was put on the turn button beforehand, so
        // the second and third would open the turn panel if the focus had outlived the change of
        // players.
        var both = Games.New(stage, players: [poland, poland + 1]);
        both.Scene.Focused = both.Find("mui open trn p");
        both.EndTurn();
        both.Frames(60);
        for (int press = 0; press < 3; press++) both.Frame(() => both.Keyboard.Press(Key.Enter));
        Assert.Null(both.Windows.Topmost);
    }

    /// <summary>
    /// Looks at the panel right after it has opened, before a frame has run and any country has had
    /// its turn. A flag is recognised by its frame, and one that is hidden doesn't count.
    /// </summary>
    [Fact]
    public void NoFlagIsSeenBeforeACountryPlays()
    {
        var both = Games.New(stage, players: [poland, poland + 1]);
        both.MUI_P_TapOn_Buttons("trn p open/close");
        Assert.True(both.TurnPanel.IsOpen);
        Assert.DoesNotContain(Hand.All(both.TurnPanel.Main).OfType<Image>(), flag => flag.Framed && flag.ShownInTree);
    }

    /// <summary>What a player has been told isn't told again because he has loaded the game, nor kept from another at the same screen.</summary>
    [Fact]
    public void ALoadedGameWaitsWithItsNotices()
    {
        // The loaded world is asked in turns 20 and 21 and must tell Poland nothing, though the
        // recruits are many; in turn 22 it tells both players. The other country hasn't been asked
        // before and gets its notice in the same turn.
        game.World.Scene_Turn_ID = 20;
        game.World.Recruits(poland) = game.World.Recruits(poland + 1) = 50000;
        var loaded = Games.Alone(game.World.Store(), new Dice(1));
        loaded.RaiseNotices(poland);
        loaded.Scene_Turn_ID++;
        loaded.RaiseNotices(poland);
        Assert.Equal(0, loaded.Ctrs_Events[poland]);
        loaded.Scene_Turn_ID++;
        foreach (int player in (int[])[poland, poland + 1])
        {
            loaded.RaiseNotices(player);
            Assert.Equal(Notice.ManyRecruits, loaded.EventOf(player, 0).Notice);
        }
    }

    /// <summary>His stocks are full of recruits, taxes weigh on his people, and he hires where few support a war: turn after turn.</summary>
    [Fact]
    public void NoNoticeComesTwoTurnsRunning()
    {
        // The causes are renewed in each turn, so a turn without a notice can't be explained by a
        // cause that has passed.
        game.World.Scene_Turn_ID = 20;
        game.World.SetTaxes(poland, 3);
        int home = Array.IndexOf(game.World.LandReg_Owner_Currenting, poland);
        var told = new List<int>();
        for (int turn = 0; turn < 4; turn++, game.World.Scene_Turn_ID++)
        {
            int before = game.World.Ctrs_Events[poland];
            (game.World.Recruits(poland), game.World.Ctrs_Classes[poland].Ctr_TiredOf_taxes, game.World.LandReg_WarSupport[home]) = (50000, 90, 60);
            game.World.RaiseNotices(poland);
            // The third notice comes from here and not from RaiseNotices, which is why the events
            // are counted around both calls.
            game.World.BurdenPeople(home, poland);
            told.Add(game.World.Ctrs_Events[poland] - before);
        }
        // Turns 20 and 22 bring three notices each, turns 21 and 23 none: each kind rests for a
        // turn after it has come.
        Assert.Equal([3, 0, 3, 0], told);
    }

    /// <summary>
    /// The declaration of war makes the news. Taking just the first step of LetCountriesPlay begins
    /// a turn without letting the countries play, so no new news comes in between. The limit of 9
    /// ends the loop if news never went away.
    /// </summary>
    [Fact]
    public void NewsStayForFourTurns()
    {
        game.World.SendOffer(poland, poland + 1, Offer.Declaration(Issue.War));
        int turns = 0;
        for (; turns < 9 && game.World.News_Classes.Any(news => news.Kind != NewsKind.None); turns++) Assert.Equal(TurnStep.TurnBegins, game.World.LetCountriesPlay(last: -1).First());
        Assert.Equal(4, turns);
    }

    /// <summary>A war tires in certain turns, until people are used to it; new high taxes for six turns.</summary>
    [Theory]
    // Turn of the war (0: peace), tired of it, tax law, turns since it changed, tired of taxes; what both become, at least and at most.
    [InlineData(0, 50, '1', 9, 50, 33, 44, 37, 44)]
    [InlineData(2, 8, '0', 9, 5, 14, 17, 0, 0)]
    [InlineData(2, 9, '3', 1, 32, 9, 9, 47, 53)]
    [InlineData(3, 0, '3', 1, 33, 0, 0, 33, 33)]
    [InlineData(8, 25, '0', 9, 5, 38, 44, 0, 0)]
    [InlineData(25, 59, '2', 6, 94, 77, 88, 100, 100)]
    [InlineData(25, 60, '2', 7, 20, 60, 60, 20, 20)]
    public void PeopleTire(int war, int ofWar, char law, int since, int ofTaxes, int warFrom, int warTo, int taxesFrom, int taxesTo)
    {
        // The turn is fixed at 40, and the year of a tax law follows from it: a law that is 6
        // turns old was changed in turn 34.
        var country = game.World.Ctrs_Classes[poland];
        (game.World.Scene_Turn_ID, game.World.Scene_Difficulty_ID, country.Ctr_TurnOf_Taxes_Change) = (40, 1, 40 - since);
        (game.World.Ctrs_Enemies[poland], game.World.Ctrs_TurnsIn_WarPeace[poland]) = (war > 0 ? 1 : 0, war);
        game.World.Ctrs_Is_Law_Taxes = World.SetChar(game.World.Ctrs_Is_Law_Taxes, poland, law);
        // The growth has a part left to chance, so each row is tried 20 times from the same start
        // and must stay within its range. The last two rows show both limits: at 59 the war still
        // tires and at 60 no longer, and a tax law tires after 6 turns but not after 7.
        for (int time = 0; time < 20; time++)
        {
            (country.Ctr_TiredOf_War, country.Ctr_TiredOf_taxes) = (ofWar, ofTaxes);
            game.World.Country_Do_Set_TiredOfs(poland);
            Assert.InRange(country.Ctr_TiredOf_War, warFrom, warTo);
            Assert.InRange(country.Ctr_TiredOf_taxes, taxesFrom, taxesTo);
        }
    }

    /// <summary>No debt goes into the next turn, and what can't be stored is lost.</summary>
    [Theory]
    [InlineData(-1e6f, 0)]
    [InlineData(2e6f, World.HighestStock)]
    public void AStockIsNeitherADebtNorEndless(float before, float after)
    {
        // One million below zero must end at 0 and two millions at the highest stock, whatever the
        // turn itself adds or takes. All three stocks keep the same bounds.
        var world = game.World;
        (world.Gold(poland), world.Provision(poland), world.Recruits(poland)) = (before, before, before);
        world.StartTurnOf(poland);
        Assert.Equal((after, after, after), (world.Gold(poland), world.Provision(poland), world.Recruits(poland)));
    }

    /// <summary>Whoever leads them: by this the computer knows how long it has rested.</summary>
    [Fact]
    public void EachCountryCountsItsTurnsOfWarAndPeace()
    {
        // The war begins before the first turn, so the two at war and all those at peace must both
        // stand at 2 after two turns.
        var world = game.World;
        int[] living = [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(c => world.Ctrs_isAlive[c])];
        world.Country_OrganizationOffer_Do_Actualize(false, russia, ukraine, Issue.War);
        for (int turn = 0; turn < 2; turn++) Assert.Equal(TurnStep.TurnBegins, world.LetCountriesPlay(last: -1).First());
        Assert.All(living, c => Assert.Equal(2, world.Ctrs_TurnsIn_WarPeace[c]));
    }

    /// <summary>However long they rest.</summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(50, 75)]
    [InlineData(90, 55)]
    public void WhoIsTiredOfWarSupportsItLess(int tired, float highest)
    {
        // The ceiling falls by half a point for each point of tiredness: 50 leaves 100 - 25 = 75,
        // and 90 leaves 55. Ten turns give the support time to reach it.
        int home = Array.IndexOf(game.World.LandReg_Owner_Currenting, poland);
        // In this turn of a war nobody's tiredness changes.
        (game.World.Ctrs_Enemies[poland], game.World.Ctrs_TurnsIn_WarPeace[poland], game.World.Ctrs_Classes[poland].Ctr_TiredOf_War) = (1, 3, tired);
        for (int time = 0; time < 10; time++) game.World.StartTurnOf(poland);
        Assert.Equal(highest, game.World.LandReg_WarSupport[home]);
    }

    /// <summary>Members go to war for who was attacked, let go who wants to leave, and take sides in the news.</summary>
    [Fact]
    public void ComputersStandByTheirFriends()
    {
        // The largest living countries other than Poland, by the regions that are theirs by right.
        // Parts are given out by size: the first attacks, the second is attacked, the next two are
        // members of its club.
        int[] big = [.. Enumerable.Range(0, 160).Where(c => game.World.Ctrs_isAlive[c] && c != poland).OrderByDescending(c => game.World.Ctrs_Regions_DeJure[c]).Take(5)];
        var (attacker, attacked, friend, leaver) = (big[0], big[1], big[2], big[3]);
        const int club = 60;
        game.World.Organization_Do_Create(club, -1, attacked, -1, 2, "Club");
        foreach (int member in (int[])[friend, leaver]) game.World.Organization_Do_CarryOut(club, member, Decision.Invite);
        // Peace comes first, so that the war on the next line is a new one even if the two were
        // already fighting in this scenario.
        game.World.Country_OrganizationOffer_Do_Actualize(false, attacked, attacker, Issue.Peace);
        game.World.Country_OrganizationOffer_Do_Actualize(true, attacked, attacker, Issue.War);
        // The club has two questions before it when the turn is played: to join the war, and to
        // let a member go.
        game.World.Organization_Offer_Do_Receive(club, Decision.War, attacked, attacker);
        game.World.Organization_Offer_Do_Receive(club, Decision.Leave, leaver, leaver);
        game.World.PlayTurn();

        Assert.True(game.World.Ctrs_Classes[friend].Octrs_Has_War[attacker]);
        Assert.Equal((true, false), (game.World.Org_Classes[club].HasMember(friend), game.World.Org_Classes[club].HasMember(leaver)));
        // The latest news of this very war; Last throws if the war was never reported.
        int news = Enumerable.Range(0, 32).Last(n => game.World.News_Classes[n].Kind == NewsKind.War && game.World.News_Classes[n].A.ID == attacker && game.World.News_Classes[n].B.ID == attacked);
        // Each of the two judges the same news from its own side: the attacker votes for it, the
        // attacked against.
        Assert.Equal(('+', '-'), (game.World.News_Classes[news].Votes[attacker], game.World.News_Classes[news].Votes[attacked]));
        Games.CheckCounters(game);
    }

    /// <summary>At peace too many armies are disbanded, first the fleets; none of them is seen again.</summary>
    [Fact]
    public void WhoIsDisbandedStaysAway()
    {
        // The computer must lead Poland, since it is the one who disbands. The flag is written
        // directly, so the counters are worked out anew before anything relies on them.
        game.World.Ctrs_isPlayer[poland] = false;
        game.World.Recount();
        int[] coast = [.. Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land)
            .Where(r => game.World.LandReg_Owner_Currenting[r] == poland && game.World.Map.LandReg_Neighbors[r].in_sea.Length > 0)];
        // Fills Poland with armies: one in each of its regions, and for each region on the coast
        // with a free sea beside it one more that has sailed out.
        for (int r = 0; r < game.World.Scene_NumberOf_Regions_Land; r++)
        {
            if (game.World.LandReg_Owner_Currenting[r] != poland) continue;
            game.World.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
            // A sea region is free if no living army is in it; -1 stands for none, and then the
            // army just hired stays on land.
            if (!coast.Contains(r) || game.World.Map.LandReg_Neighbors[r].in_sea.FirstOrDefault(s => !game.World.SeaReg_Classes[s].Army.isAlive, -1) is not (>= 0 and var sea)) continue;
            game.World.Army_Do_Move_Swap_Attack_Talk_neone(March.Move, r, sea, Ground.Land, Ground.Sea);
            // The first army has left the region, so there is room for another.
            game.World.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
        }
        int most = new Computer(game.World).Country_Do_Check_HowMany_Armies_CanHave(poland);
        // Without clearly too many armies, and at least one of them at sea, the turn would have
        // nothing to disband and the test would prove nothing.
        Assert.True(game.World.Ctrs_Armies[poland] > most + 2 && game.World.SeaReg_Classes.Any(region => region.Army.IsOf(poland)));
        game.World.PlayTurn();
        // The limit is meant for peace, so the country must not have slid into a war during the
        // turn.
        Assert.Equal(0, game.World.Ctrs_Enemies[poland]);
        // Exactly the limit reckoned before the turn: neither one too many nor one disbanded for
        // nothing.
        Assert.Equal(most, game.World.Ctrs_Armies[poland]);
        Games.CheckCounters(game);
    }
}
