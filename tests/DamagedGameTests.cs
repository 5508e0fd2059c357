/*
 * Puts one extreme value into one place of a stored game, in all rows of a column, and checks that
 * the result is either refused on loading or survives two turns of play. The constructor turns a
 * sample game into bytes and lists the changes to make; the tests choose among them and pass them
 * to Try. Try reads a fresh game from the bytes for each change, damages it, writes it to slot 1
 * and loads it as a player would. A game that loads goes through PlayOn, which presses its way
 * through the windows, ends turns and saves to slot 2. Only an InvalidDataException during loading
 * counts as a refusal.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>
/// Saved games from elsewhere: a column holds the smallest, the largest, an empty or an impossible value in all its rows.
/// Such a game is refused, or it can be looked at, played and saved. "./test Damaged" tries all columns, which takes minutes.
/// </summary>
public sealed class DamagedGameTests
{
    /// <summary>How many places of a row the game reads.</summary>
    static readonly Dictionary<string, int> columns = new()
    {
        [nameof(Data_Game.Game_String_Variables)] = 1,
        [nameof(Data_Game.Game_Int_Variables)] = Places(typeof(GameInt)),
        [nameof(Data_Game.News_String_Variables)] = Places(typeof(NewsText)),
        [nameof(Data_Game.News_Int_Variables)] = Places(typeof(NewsInt)),
        [nameof(Data_Game.Org_String_Variables)] = 7,
        [nameof(Data_Game.Org_Int_Variables)] = Places(typeof(OrganizationInt)),
        [nameof(Data_Game.Ctrs_String_Variables)] = Places(typeof(CountryText)),
        [nameof(Data_Game.Ctrs_Int_Variables)] = Places(typeof(CountryInt)),
        [nameof(Data_Game.Ctrs_Float_Variables)] = 4,
        [nameof(Data_Game.Ctrs_Diplomacy_String_Variables)] = Places(typeof(TieText)),
        [nameof(Data_Game.Ctrs_Diplomacy_Int_Variables)] = Places(typeof(PairInt)),
        [nameof(Data_Game.Ctrs_Technologies_Tree)] = 14,
        [nameof(Data_Game.Ctrs_Events_String_Variables)] = 4,
        [nameof(Data_Game.Ctrs_Events_Int_Variables)] = 13,
        [nameof(Data_Game.Ctrs_Events_Float_Variables)] = 10,
        [nameof(Data_Game.LandReg_String_Variables)] = Places(typeof(LandText)),
        [nameof(Data_Game.LandReg_Int_Variables)] = Places(typeof(LandInt)),
        [nameof(Data_Game.LandReg_Float_Variables)] = Places(typeof(LandFloat)),
        [nameof(Data_Game.LandReg_Ideology_Procentage)] = 5,
        [nameof(Data_Game.SeaReg_String_Variables)] = Places(typeof(SeaText)),
        [nameof(Data_Game.SeaReg_Int_Variables)] = Places(typeof(SeaInt)),
    };

    /// <summary>Up to the last that has a name.</summary>
    static int Places(Type row) => 1 + row.GetFields().Max(place => (int)place.GetRawConstantValue()!);

    /// <summary>
    /// Four values for each kind of row, a number on which the step in SomeDamageEndsNoGame
    /// depends. NaN is there because a comparison with it is false, so a range check like x &lt; 0
    /// || x &gt; 1 lets it through. The 100,000 nines look like a number but overflow an int, and
    /// "-" is a sign without digits.
    /// </summary>
    static readonly object[] numbers = [int.MinValue, int.MaxValue, 0, 999],
        shares = [float.MinValue, float.MaxValue, 0f, float.NaN], texts = ["", new string('9', 100_000), "-", new string('?', 1000)];

    /// <summary>
    /// One damage: the name of a field of Data_Game, the index within its rows, and the boxed value
    /// that goes there.
    /// </summary>
    sealed record Change(string List, int Place, object Value)
    {
        /// <summary>
        /// The place must lie within the row and the value must fit its element type, or SetValue
        /// throws. Try calls this outside its try block, so a wrong count in the table of columns
        /// stops the whole test instead of being listed as a failed change.
        /// </summary>
        public void In(Data_Game game)
        {
            // The rows are the arrays of the game itself, not copies, so writing to them damages
            // the game.
            foreach (var row in Rows(game, List)) row.SetValue(Value, Place);
        }

        /// <summary>
        /// Keeps the failure message readable: the text of 100,000 nines appears as "100000 times
        /// 9", while "-" and numbers are shown as they are.
        /// </summary>
        public override string ToString() => $"{List}[{Place}] = {(Value is string { Length: > 9 } text ? $"{text.Length} times {text[0]}" : Value)}";
    }

    /// <summary>
    /// Finds the field by its name, so it must be public.
    /// </summary>
    static IEnumerable<Array> Rows(Data_Game game, string list) => Rows((Array)typeof(Data_Game).GetField(list)!.GetValue(game)!);
    /// <summary>
    /// Goes down through nested arrays to the innermost ones. An int[][] passes as Array[] because
    /// its elements are arrays themselves; an int[] does not, and is returned as a single row.
    /// </summary>
    static IEnumerable<Array> Rows(Array list) => list is Array[] lists ? lists.SelectMany(Rows) : [list];

    /// <summary>
    /// The undamaged game as bytes. Every change starts from a new reading of them, so no damage
    /// carries over to the next, even between threads.
    /// </summary>
    readonly byte[] good;
    /// <summary>
    /// In order of column, then place, then value, so that four neighbours differ only in their
    /// value.
    /// </summary>
    readonly Change[] changes;

    /// <summary>
    /// The test framework creates a new object for every test, so this runs before each of them.
    /// </summary>
    public DamagedGameTests()
    {
        // Needed only until the game is in bytes; the tests open stages of their own.
        using var stage = new TestStage();
        var game = Full(Sample.Game(stage).World);
        var file = new MemoryStream();
        GraphFile.Write(file, game);
        good = file.ToArray();
        // The element type of the first row decides which values are tried, so a column without
        // rows would make First throw. A column of floats with 5 places yields 5 × 4 = 20 changes.
        changes = [.. from column in columns
                      from place in Enumerable.Range(0, column.Value)
                      from value in Rows(game, column.Key).First() switch { int[] => numbers, float[] => shares, _ => texts }
                      select new Change(column.Key, place, value)];
    }

    /// <summary>Also with what the sample lacks: a fleet, a garrison, missiles, and letters from organizations, one of which has ended.</summary>
    static Data_Game Full(World world)
    {
        // Looks for an army that can put to sea; First throws if the sample has none.
        int coast = Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).First(r => world.LandReg_Classes[r].Army.isAlive && world.Map.LandReg_Neighbors[r].in_sea.Length > 0);
        // The army leaves the land for the first sea beside it and becomes the fleet.
        world.Army_Do_Move_Swap_Attack_Talk_neone(March.Move, coast, world.Map.LandReg_Neighbors[coast].in_sea[0], Ground.Land, Ground.Sea);
        // Region 82 is the one that the tour opens, so the garrison and the launcher must stand
        // there for its buttons to be pressed. They take slots 0 and 1.
        world.Upgrade_Do_Add('g', 82, 0);
        world.Upgrade_Do_Add('m', 82, 1);
        // Two characters for each missile: two places are filled and two are free.
        world.LandReg_Missiles[82] = "a0b1----";
        foreach (int organization in (int[])[0, 1])
            world.Countries_Do_Add_MuiEvent(poland, CountryEvent.Of(Decision.Peace, organization, poland, world.Scene_NumberOf_Regions_Land));
        // The tour also opens event 5, so it meets a letter whose sender has ended.
        world.EventOf(poland, 5).EndSender("Old friends", 3);
        // Comes last, as only what the world holds by now gets into the stored game.
        return world.Store();
    }

    /// <summary>
    /// The step of 97 is 24 × 4 + 1, so each pick moves 24 places on and also to the next of the
    /// four values: indices 0, 97, 194 and 291 take the first, second, third and fourth. A multiple
    /// of 4 would try the same value everywhere.
    /// </summary>
    [Fact]
    public void SomeDamageEndsNoGame() => Try(changes.Where((_, i) => i % 97 == 0));

    /// <summary>Nobody reads more of it than that nothing waits there.</summary>
    [Fact]
    public void WhereNoLetterWaitsAnythingMayStand() => Try(changes.Where(change => change is { List: nameof(Data_Game.Ctrs_Events_String_Variables), Place: 0 }));

    /// <summary>
    /// Explicit keeps it out of an ordinary run; it has to be asked for.
    /// </summary>
    [Fact(Explicit = true)]
    public void NoDamageEndsAGame() => Try(changes);

    /// <summary>Or nothing would be tried.</summary>
    [Fact]
    public void TheGoodGameHasAllThatIsPressed()
    {
        // With isDamaged false a press that is not possible fails the test. In the damaged games
        // it is merely skipped, so without this check a renamed button would go unnoticed there.
        using var stage = new TestStage();
        stage.Folders.Replace("saves/Save_1.vh", file => file.Write(good));
        PlayOn(Loaded(stage)!, stage, isDamaged: false);
    }

    /// <summary>
    /// Collects the failures of all changes before it fails, so one run shows every change that
    /// breaks the game.
    /// </summary>
    void Try(IEnumerable<Change> some)
    {
        // Several threads add to it at once.
        var failed = new ConcurrentQueue<string>();
        // Each worker gets its own stage and keeps it for its next changes; the last argument
        // disposes of it at the end. Slot 1 is simply overwritten from one change to the next.
        Parallel.ForEach(some, () => new TestStage(), (change, _, stage) =>
        {
            var game = GraphFile.Read<Data_Game>(new MemoryStream(good));
            change.In(game);
            SavedGames.Write(stage.Folders, 1, game);
            try
            {
                // A refused game is null and passes. Failed assertions inside PlayOn are
                // exceptions too and end up in the list below.
                if (Loaded(stage) is { } loaded) PlayOn(loaded, stage);
            }
            catch (Exception error)
            {
                // Names the change along with the innermost exception, as reflection and tasks
                // wrap the real one.
                failed.Enqueue($"{change}: {error.GetBaseException()}");
            }
            return stage;
        }, stage => stage.Dispose());
        if (!failed.IsEmpty) Assert.Fail(string.Join("\n\n", failed));
    }

    /// <summary>Null: it is refused.</summary>
    static GamePlayScr? Loaded(TestStage stage)
    {
        // Only this one exception means a refusal. Any other goes on to Try and counts as a
        // failure.
        try
        {
            return GamePlayScr.Saved(stage.Stage, 1);
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>
    /// Presses separated by commas or line ends, in the order in which they are made. One that
    /// begins with "mui" or "Land" starts from the main screen; the others need the window that an
    /// earlier press has opened.
    /// </summary>
    const string tour = """
        mui open event, mui open event 1, mui open event 2, mui open event 3, mui open event 4, mui open event 5, mui open event 6, mui eve accept all, eve button a
        LandRegion 82, chp switch to garrison, chp switch to missiles, chp switch to buildings, chp switch to statistics, LandArmy 82
        mui open country, gvm title button 1, gvm title button 2, gvm title button 3, gvm title button 4, gvm title button 5, gvm title button 6, gvm title button 7
        mui open news, nwl title button 1, nwl news button, mui open organizations, orl organization 0, orm m1 add offer button
        mui open diplomacy, dil country 12, mpm negotiations, dio add an offer
        """;

    /// <param name="isDamaged">That may have taken a button or an army away.</param>
    static void PlayOn(GamePlayScr game, TestStage stage, bool isDamaged = true)
    {
        // Trimming also removes the indentation and any carriage return, so the line ends of the
        // source don't matter.
        foreach (string press in tour.Split([',', '\n'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            // An open window would otherwise lie over the main screen, whose buttons these are.
            if (press.StartsWith("mui", StringComparison.Ordinal) || press.StartsWith("Land", StringComparison.Ordinal)) CloseAll(game);
            // The region can be pressed in any case. The army has to be alive, which damage may
            // have changed, and everything else is asked of the game.
            bool canPress = press == "LandRegion 82" || (press == "LandArmy 82" ? game.World.LandReg_Classes[82].Army.isAlive : game.CanPress(press));
            Assert.True(canPress || isDamaged, press);
            if (canPress) game.Do(press);
            // Done even after a skipped press, so that damaged names and numbers also pass through
            // the preparation of a frame.
            game.BeforeDrawing();
            stage.CutTexts(game);
        }
        // In the second turn the player and the computers act on what the first one has made of
        // the damaged values.
        for (int turn = 0; turn < 2; turn++)
        {
            CloseAll(game);
            // Ends the turn as a player does: the question is opened, then its first button is
            // pressed.
            game.Panel<QuestionDialog>().Ask(game.MainScreen.EndOfTurn);
            game.MUI_P_TapOn_Buttons("eve button a");
            // Skips the display of the turn, then runs on until the computers have finished.
            // Saving before that would catch a turn halfway.
            game.TurnPanel.TRN_P_Turn_Skipped = true;
            game.Until(() => !game.World.ComputersPlay);
        }
        // What is saved can be loaded again.
        Assert.True(game.SaveInSlot(2));
        // The result is dropped, since an exception is what would fail the test. Slot 2 leaves the
        // damaged file in slot 1 as it was.
        SavedGames.Read(stage.Folders, 2);
    }

    /// <summary>
    /// Ends only because closing takes a window off the top; one that stayed there would loop
    /// forever.
    /// </summary>
    static void CloseAll(GamePlayScr game)
    {
        while (game.Windows.Topmost is { } window) window.Close();
    }
}
