using System.Text.Json;
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Games without a menu and without a window.</summary>
public static class Games
{
    /// <summary>The first turn of an official scenario. Without players the computer leads all countries.</summary>
    public static GamePlayScr New(TestStage stage, int map = 0, int scenario = 1, ulong seed = 1, params int[] players)
    {
        var game = GamePlayScr.Saved(stage.Stage, Record(map, scenario, seed, players), SavedGames.NewGame, new Dice(seed));
        // The notice that greets the player.
        game.MUI_P_TapOn_Buttons("act open/close");
        return game;
    }

    static readonly JsonSerializerOptions withFields = new() { IncludeFields = true };

    /// <summary>All that a saved game would hold, to be compared.</summary>
    public static string AsSaved(this GamePlayScr game) => JsonSerializer.Serialize(game.World.Store(), withFields);

    /// <summary>The first answer to a question.</summary>
    public static void Agree(this GamePlayScr game, Question question)
    {
        game.Panel<QuestionDialog>().Ask(question);
        game.MUI_P_TapOn_Buttons("eve button a");
    }

    /// <summary>All others play, and nobody watches them.</summary>
    public static void EndTurn(this GamePlayScr game)
    {
        game.Agree(game.MainScreen.EndOfTurn);
        game.TurnPanel.TRN_P_Turn_Skipped = true;
        for (int i = 0; i < 10_000 && (game.World.ComputersPlay || game.TurnPanel.IsOpen); i++) game.Frame();
    }

    /// <summary>The next picture shows what a test has changed behind the player's back.</summary>
    public static void Follow(this GamePlayScr game) => game.MUI_P_TapOn_Buttons("");

    static readonly string[] ends = ["no countries", "no players", "winner"];

    /// <summary>Shows a notice: "your turn", or how the game has ended.</summary>
    public static void Tell(this GamePlayScr game, string notice, int country)
    {
        if (notice == "your turn") game.Panel<TurnNotice>().Greet(isLoaded: false);
        else game.Panel<EndNotice>().Tell((GameEnd)Array.IndexOf(ends, notice), country);
    }

    /// <summary>The notice that is open.</summary>
    public static string Notice(this GamePlayScr game) => game.Panel<TurnNotice>().IsOpen ? "your turn"
        : ends.Where((_, end) => Hand.All(game.Panel<EndNotice>().Main).OfType<Label>().Any(label => label.Text == game.Texts[(GameEnd)end].Title)).FirstOrDefault("winner");

    static readonly Lazy<LanguageMenuScr> english = new(() =>
    {
        var words = new LanguageMenuScr();
        words.Language_Do_Set("EN");
        return words;
    });

    public static string[] CountryNames(int map, int scenario) => english.Value.MAP_Scenarios_Official_Countries_Names[map][scenario];

    public static Data_Game Record(int map, int scenario, ulong seed, params int[] players)
    {
        var data = OfficialScenarios.Blank(World.RegionsOf(map).Land);
        OfficialScenarios.Fill(data, map, scenario);
        bool[] isPlayer = [.. Enumerable.Range(0, 160).Select(players.Contains)];
        string[] names = CountryNames(map, scenario), colors = [.. data.Ctr_String_Variables.Select(texts => texts[2])];
        return new NewGame(data, map, data.Scn_Int_Variables[0], Difficulty: 1, isPlayer, Spectator: players.Length == 0, names, colors).Build(new Dice(seed));
    }

    /// <summary>A game that nobody looks at.</summary>
    public static World Alone(Data_Game record, Dice dice, bool isNew = false)
    {
        var world = new World(record.Game_Int_Variables[1], dice, world => new Computer(world)) { _Data = record };
        new LanguageScr(world).Language_Do_Set("EN");
        world.Rebuild(isNew);
        return world;
    }

    /// <summary>All games on a map share what it says. Who writes into that in a test takes his own first.</summary>
    public static MapFacts OwnFacts(World world)
    {
        var facts = new MapFacts(world.Game_MapForSet_ID);
        typeof(World).GetField(nameof(World.Map))!.SetValue(world, facts);
        return facts;
    }

    /// <summary>What play has counted, against a count from the beginning.</summary>
    public static void CheckCounters(GamePlayScr game) => CheckCounters(game.World);

    public static void CheckCounters(World world)
    {
        // While the computers play, they look at the borders only when they need them.
        if (world.ComputersPlay) world.Regions_Do_Refresh_Neighbors_To_Countries();
        var counted = Counters(world);
        world.Recount();
        world.Regions_Do_Refresh_Neighbors_To_Countries();
        var anew = Counters(world);
        var wrong =
            from name in counted.Keys
            from i in Enumerable.Range(0, anew[name].Length)
                // Sums are built in another order; a country of 100 regions may be a little off.
            where Math.Abs(counted[name][i] - anew[name][i]) > 1e-4 * Math.Max(1000, Math.Abs(anew[name][i]))
            select $"{name}[{i}] is {counted[name][i]}, should be {anew[name][i]}";
        Assert.Empty(wrong);
        for (int c = 0; c < World.Scene_NumberOf_Countries; c++)
            Assert.True(world.Ctrs_isAlive[c] == world.Country_Do_Check_If_Can_Exist(c), $"country {c} is {(world.Ctrs_isAlive[c] ? "alive" : "dead")}");
    }

    static Dictionary<string, double[]> Counters(World world)
    {
        return new()
        {
            ["alive"] = [world.Scene_NumberOf_Countries_Alive, world.Scene_NumberOf_Players_Alive],
            ["owned"] = Of(world.Ctrs_Regions_DeJure),
            ["controlled"] = Of(world.Ctrs_Regions_Under_Control),
            ["occupies"] = Of(world.Ctrs_Regions_I_Occupied),
            ["occupied"] = Of(world.Ctrs_Regions_They_Occupied),
            ["land of nations"] = Of(world.Ctrs_Regions_Nations_Owned_Unccupied),
            ["armies"] = Of(world.Ctrs_Armies),
            ["by nation"] = [.. world.Ctrs_Classes.SelectMany(country => Of(country.RegionsOf_CertainNation_Owned_Unccupied))],
            ["by zone"] = [.. world.Ctrs_Classes.SelectMany(country => Of(country.RegionsOf_CertainZone_Owned_Unoccupied))],
            ["goals"] = [.. world.Ctrs_Classes.Select(country => (double)country.Ctr_Goal_Regions_NumOf_Has)],
            ["controllers"] = Of(world.LandReg_Controller_ID),
            ["people"] = Sums(world.Ctrs_Populationtion),
            ["stability"] = Sums(world.Ctrs_Stability),
            ["war support"] = Sums(world.Ctrs_WarSupport),
            ["ideologies"] = [.. world.Ctrs_Ideology_Procentage.SelectMany(Sums)],
            ["neighbours"] = [.. world.Ctrs_Classes.SelectMany(country => country.Octrs_Is_Neighbor_Land).Select(isOne => isOne ? 1.0 : 0)],
            ["enemies"] = Of(world.Ctrs_Enemies),
            ["allies"] = Of(world.Ctrs_Allies),
            ["trades"] = Of(world.Ctrs_Trades),
            ["vassals"] = Of(world.Ctrs_Vassals),
            ["events"] = Of(world.Ctrs_Events),
        };

        static double[] Of(int[] numbers) => [.. numbers.Select(number => (double)number)];
        static double[] Sums(float[] numbers) => [.. numbers.Select(number => (double)number)];
    }
}
