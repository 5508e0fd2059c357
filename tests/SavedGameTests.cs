/*
 * Tests that a game survives saving, loading and the step up from older versions, and that damage
 * is refused or mended. Most tests take a record from Games.Record, Store or Sample, change it,
 * pass it to SavedGames.Check or through a slot file, and look at the world or the exception that
 * comes out. Written turns a record into bytes, so that two games can be compared whole. Many
 * places in a record are addressed by bare index, so a change of its layout has to be followed
 * here, as new fields may have to be in notSaved and parts.
 */
using System.IO.Compression;
using System.IO.Enumeration;
using System.Reflection;
using Engine;
using Game;
using Xunit;

namespace Tests;

public sealed class SavedGameTests : IDisposable
{
    /// <summary>
    /// Each test case gets its own instance from xUnit and with it its own stage, which Dispose
    /// gives up afterwards.
    /// </summary>
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    static byte[] Written(Data_Game game)
    {
        var file = new MemoryStream();
        GraphFile.Write(file, game);
        return file.ToArray();
    }

    /// <summary>The first load forgets what only the dead remember; after that every file is the same.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0)]
    [InlineData(2, 0)]
    public void AGameThatWasLoadedAndSavedAgainGivesTheSameFile(int map, int scenario)
    {
        // Nobody leads a country: for one whose player has lost it the others would play on with each load, as far as time allows.
        var game = Games.New(stage, map, scenario);
        for (int turn = 0; turn < 12; turn++) game.World.PlayTurn();
        var files = new List<byte[]>();
        // Each round saves the game that the round before has loaded: slot 1 holds the game as
        // played, slot 2 the same after one load, slot 3 after two.
        for (int slot = 1; slot <= 3; slot++)
        {
            Assert.True(game.Data_Save(slot));
            files.Add(Written(SavedGames.Read(stage.Folders, slot)));
            // Not one field is lost on the way.
            Assert.Equal(Written(game.World.Store()), files[^1]);
            game = GamePlayScr.Saved(stage.Stage, slot);
        }
        // The first file is left out, since it was written before any load and may still hold what
        // a load drops.
        Assert.Equal(files[1], files[2]);

        // The same seed plays the same next turn.
        var same = GamePlayScr.Saved(stage.Stage, SavedGames.Read(stage.Folders, 3), 3, new Dice(8));
        // Each of the two reads the file for itself, so they share no record and a turn in one
        // can't touch the other. With equal dice, a difference afterwards points to something that
        // a load doesn't restore alike.
        game = GamePlayScr.Saved(stage.Stage, SavedGames.Read(stage.Folders, 3), 3, new Dice(8));
        game.World.PlayTurn();
        same.World.PlayTurn();
        Assert.True(game.Data_Save(4) && same.Data_Save(5));
        Assert.Equal(Written(SavedGames.Read(stage.Folders, 4)), Written(SavedGames.Read(stage.Folders, 5)));
    }

    /// <summary>Fields of the world that no saved game holds. A star stands for any letters.</summary>
    static readonly string[] notSaved = string.Join(' ',
        // They hold the others.
        "_Data dice *_Classes Organization.Offers *.Army",
        // The map, the age or this build tells them.
        "Game_MapForSet_ID Game_Is_Tutorial Game_BundleCode_* Scene_Regions_For_Victory Map* S_* *_Ss",
        "Ctrs_ID_Of_IdentityPathStepMax",
        // A load counts them anew.
        "Scene_NumberOf_* LandReg_Controller_ID Ctrs_Regions_* Ctrs_Neighbors_*",
        "Ctrs_Populationtion Ctrs_Stability Ctrs_WarSupport Ctrs_Ideology_Procentage",
        "Ctrs_Armies Ctrs_Divisions Ctrs_Events Ctrs_Vassals Ctrs_Allies Ctrs_Trades Ctrs_Enemies",
        "Country.Ctr_Goal_Regions_* Country.RegionsOf_* Country.Octrs_Is_Neighbor_*",
        // They last no longer than a turn or a look.
        "TRN_P_* *_Route_* Scene_GameIsLoaded Scene_Slot_ID Scene_Diplomacy_* CH_P_* Country.Ctr_Goal_GoaledRegions_ints",
        // A loaded game begins without them.
        "ARC_P_Functions_Marks_Bools Country.Temp_* Country.Octrs_Trade_ChangedTurn_ID Country.Octrs_Pass_MySide_ChangedTurn_ID",
        // Nobody reads them.
        "*.Garrison_Rangs Sea.Upgrades_* Sea.Buildings_* Sea.Garrison_*").Split(' ');

    /// <summary>
    /// Of goes before the name of a field to match the patterns in notSaved, as in
    /// "Country.Temp_*". Part is a function because the same part is taken from the world and from
    /// each loaded copy. It has to give a class: a struct would be boxed, and Set would change only
    /// the box.
    /// </summary>
    static readonly (string Of, Func<World, object> Part)[] parts =
    [
        ("", world => world), ("Country.", world => world.Ctrs_Classes[1]), ("Organization.", world => world.Org_Classes[1]),
        ("Offer to members.", world => world.Org_Classes[1].Offers[1]),
        ("News.", world => world.News_Classes[1]), ("Side of news.", world => world.News_Classes[1].A),
        ("Land.", world => world.LandReg_Classes[1]), ("Sea.", world => world.SeaReg_Classes[1]),
        ("Army.", world => world.LandReg_Classes[1].Army), ("Fleet.", world => world.SeaReg_Classes[1].Army),
    ];

    /// <summary>One after the other each field gets another value, a list in its second place.</summary>
    [Fact]
    public void WhatIsSavedComesBack()
    {
        var world = Games.Alone(Games.Record(map: 0, scenario: 1, seed: 1, 1), new Dice(1));
        World Loaded() => Games.Alone(world.Store(), new Dice(1));
        // Only what exists is saved: news, an army, a fleet and a garrison.
        world.News_Classes[1].Kind = NewsKind.War;
        world.LandReg_Classes[1].Army.Owner_Currenting = world.SeaReg_Classes[1].Army.Owner_Currenting = 1;
        world.LandReg_Classes[1].Army.isAlive = world.SeaReg_Classes[1].Army.isAlive = true;
        world.LandReg_Classes[1].Upgrades_Types[0] = 'g';
        world.LandReg_Classes[1].MarkUpgrades();

        // Gathered and not asserted one by one, so that a single run names each field that is
        // lost.
        var lost = new List<string>();
        foreach (var (of, part) in parts)
            foreach (var field in part(world).GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            {
                // The pattern is held against prefix and name together, without regard to case:
                // "*.Army" passes over "Land.Army" as well as "Sea.Army". A new public field is
                // thus tested unless a pattern covers it.
                if (notSaved.Any(name => FileSystemName.MatchesSimpleExpression(name, of + field.Name))) continue;
                object before = Value(part(world), field), changed = Other(before);
                Set(part(world), field, changed);
                if (!Equals(Value(part(Loaded()), field), changed)) lost.Add(of + field.Name);
                // Puts the old value back, so that each field is tested in an otherwise unchanged
                // world and no odd value disturbs the next load.
                Set(part(world), field, before);
            }
        // This setting is asked through methods, so it is tested apart from the fields. It is set
        // to false; a load that answers true has lost it.
        world.TakeRecruits(1, false);
        if (Loaded().TakesRecruits(1)) lost.Add("TakesRecruits");
        Assert.True(lost.Count == 0, $"A saved game doesn't give back {string.Join(", ", lost)}.");
    }

    /// <summary>
    /// A list is judged by its entry at index 1, the same that Set writes, so it needs one
    /// dimension and at least two entries.
    /// </summary>
    static object Value(object part, FieldInfo field) => field.GetValue(part) is Array list ? list.GetValue(1)! : field.GetValue(part)!;

    static void Set(object part, FieldInfo field, object value)
    {
        if (field.GetValue(part) is Array list) list.SetValue(value, 1);
        else field.SetValue(part, value);
    }

    /// <summary>
    /// Of a longer text only the second sign changes, so that its length stays: "--" becomes "-+",
    /// "a0" becomes "a1" and "a1" becomes "a0". An enum with the value 1 becomes 2, and any other
    /// becomes 1, so both must be values that a saved game can hold. A field of a new type throws
    /// until it gets a case here.
    /// </summary>
    static object Other(object value) => value switch
    {
        bool holds => !holds,
        int number => number + 1,
        float number => number + 1,
        char sign => sign == '+' ? '-' : '+',
        string { Length: < 2 } => "+",
        string text => World.SetChar(text, 1, text[1] switch { '-' => '+', '0' => '1', _ => '0' }),
        Color color => color with { R = 1 - color.R },
        Enum => Enum.ToObject(value.GetType(), Convert.ToInt32(value) == 1 ? 2 : 1),
        _ => throw new NotSupportedException($"Which other {value.GetType().Name} is there?"),
    };

    /// <summary>A game as it lies on a player's disk: one of each data version since this test. A version without one gets it here, and then it stays.</summary>
    [Fact]
    public void WhatPlayersHaveSavedGoesOn()
    {
        // The name of a kept file is its data version, so raising World.DataVersion is what makes
        // the next run write a new one.
        string kept = Path.Combine(Art.Folder(), "..", "tests", "saved"), ofToday = Path.Combine(kept, $"{World.DataVersion}.vh.br");
        Directory.CreateDirectory(kept);
        // A file that is there already is left as it is. The using closes the stream, which
        // completes the packed data, before the loop below opens it.
        if (!File.Exists(ofToday))
            using (var packing = new BrotliStream(File.Create(ofToday), CompressionLevel.SmallestSize)) packing.Write(Written(Sample.Game(stage).World.Store()));
        // Whatever lies in this folder is unpacked as a saved game, so no other kind of file may
        // be put there.
        foreach (string path in Directory.GetFiles(kept))
        {
            using (var packed = new BrotliStream(File.OpenRead(path), CompressionMode.Decompress)) stage.Folders.Replace("saves/Save_1.vh", packed.CopyTo);
            var game = GamePlayScr.Saved(stage.Stage, 1);
            // The turn that Sample sets. The files kept from earlier versions hold it for good, so
            // another turn there would make old and new files disagree here.
            Assert.Equal(14, game.World.Scene_Turn_ID);
            game.World.PlayTurn();
            Games.CheckCounters(game);
        }
    }

    /// <summary>A game of each version after which something changed, in the form that it had then, goes on today.</summary>
    [Fact]
    public void EveryOlderGameGoesOn()
    {
        foreach (int version in (int[])[0, 7, 9, 11, 14, 16, 17, 18, 19, 20, 23, 26, 28, 35, 37, 38, 39, 49, 50])
        {
            var record = Games.Record(0, 5, 1, 7);
            record.Game_Int_Variables[7] = version;
            // Versions up to 19 get 496 land regions, 20 to 26 get 534 and later ones 584. Resize
            // cuts at the end, which works only while the regions added later have the highest
            // numbers.
            int land = version <= 19 ? 496 : version <= 26 ? 534 : 584;
            Array.Resize(ref record.LandReg_Int_Variables, land);
            Array.Resize(ref record.LandReg_Float_Variables, land);
            Array.Resize(ref record.LandReg_String_Variables, land);
            Array.Resize(ref record.LandReg_Ideology_Procentage, land);
            if (version <= 26) Array.Resize(ref record.SeaReg_Int_Variables, 139);
            // They are thrown away.
            if (version <= 14) (record.News_Int_Variables[0], record.News_String_Variables[0]) = ([1, 1, 4, -1], ["cc++"]);
            // Rows were shorter then, and the load has to fill them up. Version 9 gets both this
            // cut and the next, versions 11 to 16 only that of the countries, and from 17 on the
            // rows stay whole.
            if (version <= 9) record.Org_Int_Variables = [.. record.Org_Int_Variables.Select(row => row[..3])];
            if (version <= 16) record.Ctrs_Int_Variables = [.. record.Ctrs_Int_Variables.Select(row => row[..22])];
            // Where a capital was cut out later, it was its parent.
            foreach (int[] row in record.Ctrs_Int_Variables)
                if (row[3] >= land) row[3] = Migration.ParentOf(row[3]);
            SavedGames.Write(stage.Folders, 1, record);

            var game = GamePlayScr.Saved(stage.Stage, 1);
            Assert.Equal(584, game.World._Data.LandReg_Int_Variables.Length);
            game.World.PlayTurn();
            Games.CheckCounters(game);
        }
    }

    [Fact]
    public void ADamagedGameIsRefused()
    {
        byte[] good = Written(Games.Record(0, 1, 1, netherlands));
        var dice = new Dice(5);
        for (int i = 0; i < 200; i++)
        {
            byte[] bad = [.. good];
            // Keeps 2000 bytes free at the end, room for two runs of up to 1000: one kind of
            // damage copies a run to the place right behind it.
            int place = dice.Below(good.Length - 2000), length = 1 + dice.Below(1000);
            // Four kinds of damage by turns: the file is cut short, one byte changes, a run is
            // overwritten, or a run is copied over its neighbour. XOR with 1 to 255 always changes
            // the byte, and the filling is one more than the first byte it replaces, so it differs
            // too. The copy goes forward in the first half and back in the second, to stay inside
            // the file.
            if (i % 4 == 0) bad = good[..place];
            else if (i % 4 == 1) bad[place] ^= (byte)(1 + dice.Below(255));
            else if (i % 4 == 2) Array.Fill(bad, (byte)(good[place] + 1), place, length);
            else Array.Copy(good, place, bad, good.Length - place > good.Length / 2 ? place + length : place - length, length);
            // A run copied over an equal one changes nothing, and such a file has to be read, not
            // refused.
            if (bad.AsSpan().SequenceEqual(good)) continue;
            stage.Folders.Replace("saves/Save_1.vh", file => file.Write(bad));
            // Throws accepts exactly this type, so an index error out of a half-read file fails
            // the test too.
            Assert.Throws<InvalidDataException>(() => SavedGames.Read(stage.Folders, 1));
        }
    }

    /// <summary>A wrong number or text that would end a turn, sooner or later.</summary>
    static readonly (string What, Action<Data_Game> Change)[] wrong =
    [
        ("research", game => game.Ctrs_Int_Variables[4][19] = 32),
        ("part of a research", game => (game.Ctrs_Int_Variables[4][19], game.Ctrs_Int_Variables[4][20]) = (11, 4)),
        ("technologies", game => game.Ctrs_Technologies_Tree[4][2] = "+"),
        ("side B of the news", game => (game.News_Int_Variables[0], game.News_String_Variables[0]) = ([1, 1, 4, 160], ["cc++", new('*', 160), "", "", ""])),
        ("votes on the news", game => (game.News_Int_Variables[0], game.News_String_Variables[0]) = ([1, 1, 4, 5], ["cc++", "*", "", "", ""])),
        ("an offer without votes", game => game.Org_Int_Variables[0][3] = 1),
        ("identity of an organization", game => game.Org_Int_Variables[0][15] = 32),
        ("the nation of a goal", game => (game.Ctrs_Int_Variables[4][40], game.Ctrs_Int_Variables[4][42]) = (4, 64)),
        ("a path", game => game.Ctrs_Int_Variables[4][49] = 8),
        ("its own vassal", game => (game.Ctrs_Int_Variables[4][2], game.Ctrs_Int_Variables[5][2]) = (5, 4)),
        ("a living side of the news that is nobody", game => (game.News_Int_Variables[0], game.News_String_Variables[0]) = ([1, 1, 4, -1], ["cc++", new('*', 160), "", "", ""])),
        ("the winner", game => game.Game_Int_Variables[5] = 160),
        ("the reason in a letter", game => Send(game, new Offer { Reason = OfferReason.CommonEnemy + 1 }, Issue.Peace)),
        ("the opponent in a letter", game => Send(game, new Offer(), Issue.JoinWar, 160)),
        ("an upgrade of another age", game => game.LandReg_String_Variables[0][2] = "w--"),
        ("a building", game => game.LandReg_String_Variables[0][3] = "z9----"),
        ("the rank of a division", game => (game.LandReg_String_Variables[0][1], game.LandReg_String_Variables[0][6], game.LandReg_String_Variables[0][7]) =
            ("+", "a0------------------", "10000000000000000000")),
        ("a stock", game => game.Ctrs_Float_Variables[4][0] = float.NaN),
        ("a member that is no country", game => (game.Org_String_Variables[0][0], game.Org_String_Variables[0][2]) = ("+0------", new('+', 161))),
        ("a long text", game => game.Org_String_Variables[0][2] = new('-', 1_000_000)),
        ("a short row of a country", game => (game.Game_Int_Variables[7], game.Ctrs_Int_Variables[4]) = (17, new int[22])),
        ("a short row of an organization", game => (game.Game_Int_Variables[7], game.Org_Int_Variables[4]) = (10, new int[3])),
        ("the home of a division", game => (game.LandReg_String_Variables[0][1], game.LandReg_String_Variables[0][19]) = ("+", new('9', 40))),
    ];

    /// <summary>
    /// Writes an offer from country 5 into letter slot 0 of country 4. CountryEvent.In has to give
    /// a view into the record, since the letter is copied there and nothing is handed back.
    /// </summary>
    static void Send(Data_Game game, Offer offer, Issue issue, int about = 0)
    {
        offer.Add(issue, about);
        CountryEvent.Of(offer, LetterKind.Offer, from: 5, to: 4, land: 584).CopyTo(CountryEvent.In(game, 4, 0));
    }

    [Fact]
    public void ANumberThatLeadsNowhereIsRefused()
    {
        // The unchanged record has to pass, or the refusals below would prove nothing about the
        // changes.
        SavedGames.Check(Games.Record(0, 1, 1, netherlands));
        foreach (var (what, change) in wrong)
        {
            // A change writes into the record, so each case needs a new one.
            var record = Games.Record(0, 1, 1, netherlands);
            change(record);
            // No exception gives null, which fails here just as one of another type does; the text
            // then names the case.
            Assert.True(Record.Exception(() => SavedGames.Check(record)) is InvalidDataException, what);
        }
    }

    [Fact]
    public void WhatNoRuleNeedsIsMended()
    {
        var record = Games.Record(0, 1, 1, 4);
        record.Game_String_Variables[0] = "";
        record.Ctrs_String_Variables[4][1] = new('W', 1_000_000);
        record.Org_String_Variables[0][0] = "+--+----";
        // This letter is not part of the record, so Check doesn't touch its name. EndSender and
        // Ended bring that down to 100 signs themselves: three for "<b>" and 97 letters.
        var letter = CountryEvent.Of(Decision.Peace, organization: 0, to: 4, land: 584);
        letter.EndSender("<b>" + new string('W', 1000), flag: 3);
        SavedGames.Check(record);
        Assert.Equal(("+0-+----", Label.Plain("<b>" + new string('W', 97))), (record.Org_String_Variables[0][0], letter.Ended?.Name));
        Assert.Equal(("--", 100), (record.Game_String_Variables[0], record.Ctrs_String_Variables[4][1].Length));
    }

    /// <summary>Four territories were conquered before: the country to form takes the place of the first only.</summary>
    [Theory]
    [InlineData(CountryGoalType.FormingCountry, 8)]
    [InlineData(CountryGoalType.IdeologicalExpansion, 3)]
    public void WhatAnOlderGoalHasLeftIsNoDamage(CountryGoalType goal, int aim)
    {
        var record = Games.Record(0, 1, 1, netherlands);
        // The row names four aims: the given one and 60, 61 and 62. AimsOf must return the first
        // alone, so [8] for the country to form, and Check must not take the others for damage.
        int[] row = record.Ctrs_Int_Variables[4];
        (row[40], row[42], row[43], row[44], row[45]) = ((int)goal, aim, 60, 61, 62);
        SavedGames.Check(record);
        Assert.Equal([aim], Games.Alone(record, new Dice(1)).AimsOf(4));
    }

    [Fact]
    public void ANewerGameIsReadAndTheLogTellsIt()
    {
        var record = Games.Record(0, 1, 1, netherlands);
        record.Game_Int_Variables[7] = World.DataVersion + 3;
        SavedGames.Write(stage.Folders, 1, record);
        Assert.Equal(World.DataVersion, GamePlayScr.Saved(stage.Stage, 1).World.Game_BundleCode_ForSaveLoad);
        Assert.Contains($"wrong loaded is: {World.DataVersion - 1} from neu is: {World.DataVersion}", File.ReadAllText(stage.Folders.Path("log.txt")));
        // An upgrade that is not known would be damage in a game of today. As the record claims a
        // newer version, the reader has to throw NewerGameException, whose message says so.
        record.LandReg_String_Variables[0][2] = "z--";
        SavedGames.Write(stage.Folders, 1, record);
        Assert.Contains("newer version", Assert.Throws<NewerGameException>(() => SavedGames.Read(stage.Folders, 1)).Message);
    }

    [Fact]
    public void WhoHasLandOrAnArmyLives()
    {
        var record = Games.Record(0, 1, 1, netherlands);
        // Marks both countries as dead. Poland keeps its land, while Germany loses all it owns in
        // the next line, so only an army can bring it back to life.
        foreach (int c in (int[])[poland, germany]) record.Ctrs_String_Variables[c][0] = World.SetChar(record.Ctrs_String_Variables[c][0], 0, '-');
        foreach (int[] row in record.LandReg_Int_Variables.Where(row => row[1] == germany)) row[1] = World.NoCountry;
        var world = Games.Alone(Checked(record), new Dice(1));
        Assert.True(world.Ctrs_isAlive[poland] && world.Ctrs_isAlive[germany]);
        Games.CheckCounters(world);
        world.PlayTurn();
    }

    /// <summary>Until version 35 the number stood there and meant nothing.</summary>
    [Theory]
    [InlineData(35, false)]
    [InlineData(36, true)]
    public void WhoHasOccupiedLandLives(int version, bool lives)
    {
        var record = Games.Record(0, 1, 1, netherlands);
        // The last country that the scenario marks as dead. There has to be one, as FindLastIndex
        // would give -1 otherwise.
        int dead = Array.FindLastIndex(record.Ctrs_String_Variables, texts => texts[0][0] == '-');
        record.LandReg_Int_Variables[5][LandInt.Occupant] = dead;
        record.Game_Int_Variables[GameInt.Version] = version;
        Assert.Equal(lives, Games.Alone(Checked(record), new Dice(1)).Ctrs_isAlive[dead]);
    }

    /// <summary>
    /// Check mends the record in place or throws, so what is returned is the same object, ready for
    /// Games.Alone.
    /// </summary>
    static Data_Game Checked(Data_Game game)
    {
        SavedGames.Check(game);
        return game;
    }

    [Fact]
    public void AFlagThatIsNotKnownIsWhite()
    {
        var record = Games.Record(0, 1, 1, netherlands);
        // A flag number out of range is replaced on loading and doesn't make the game unreadable,
        // unlike the entries in wrong.
        record.Ctrs_Int_Variables[4][4] = 5000;
        SavedGames.Write(stage.Folders, 1, record);
        Assert.Equal(World.NoFlag, GamePlayScr.Saved(stage.Stage, 1).World.Ctrs_ID_Of_Flag[4]);
    }

    [Fact]
    public void AFailedSaveKeepsTheOldGame()
    {
        var game = Games.New(stage, players: netherlands);
        Assert.True(game.SaveInSlot(1));
        // The disk is full in the middle of the file.
        Assert.Throws<IOException>(() => stage.Folders.Replace("saves/Save_1.vh", file =>
        {
            // The writing breaks off after 5000 bytes. Replace has to let the exception through
            // and leave the earlier file whole.
            file.Write(new byte[5000]);
            throw new IOException();
        }));
        Assert.Equal(1, SavedGames.Read(stage.Folders, 1).Game_Int_Variables[4]);
        // A folder in the way of the new file, as a full disk would be.
        Directory.CreateDirectory(stage.Folders.Path($"saves/Save_1.vh.{Environment.ProcessId}.campaign-atlas-half"));
        // Turn 9 would show up below if any part of the failed save got through, either in the
        // file or in the turn that the settings keep for the slot.
        game.World.Scene_Turn_ID = 9;
        Assert.False(game.SaveInSlot(1));
        Assert.Equal(1, stage.Stage.Settings.Number("DAT_P_Slot_Turn_1"));
        Assert.Equal(1, SavedGames.Read(stage.Folders, 1).Game_Int_Variables[4]);
    }
}
