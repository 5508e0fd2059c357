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

    static readonly string[] ends = ["no countries", "no players", "winner"];

    /// <summary>Shows a notice: "your turn", or how the game has ended.</summary>
    public static void Tell(this GamePlayScr game, string notice, int country)
    {
        if (notice == "your turn") game.Panel<TurnNotice>().Greet(isLoaded: false);
        else game.Panel<EndNotice>().Tell((GameEnd)Array.IndexOf(ends, notice), country);
    }

    /// <summary>The notice that is open.</summary>
    public static string Notice(this GamePlayScr game) => game.Panel<TurnNotice>().IsOpen ? "your turn"
        : ends.Where((_, end) => Hand.All(game.Panel<EndNotice>().Main).OfType<Label>().Any(label => label.Text == game.Texts.ACT_P_M6_SubTitles_Ss[end])).FirstOrDefault("winner");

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

    /// <summary>What play has counted, against a count from the beginning.</summary>
    public static void CheckCounters(GamePlayScr game)
    {
        var counted = Counters(game);
        game.World.Recount();
        var anew = Counters(game);
        var wrong =
            from name in counted.Keys
            from i in Enumerable.Range(0, anew[name].Length)
                // Sums are built in another order; a country of 100 regions may be a little off.
            where Math.Abs(counted[name][i] - anew[name][i]) > 1e-4 * Math.Max(1000, Math.Abs(anew[name][i]))
            select $"{name}[{i}] is {counted[name][i]}, should be {anew[name][i]}";
        Assert.Empty(wrong);
        for (int c = 0; c < World.Scene_NumberOf_Countries; c++)
            Assert.True(game.World.Ctrs_isAlive[c] == game.World.Country_Do_Check_If_Can_Exist(c), $"country {c} is {(game.World.Ctrs_isAlive[c] ? "alive" : "dead")}");
    }

    static Dictionary<string, double[]> Counters(GamePlayScr game)
    {
        var members = Enumerable.Range(0, World.Scene_NumberOf_Organizations).Select(o => game.World.Org_Classes[o]);
        return new()
        {
            ["alive"] = [game.World.Scene_NumberOf_Countries_Alive, game.World.Scene_NumberOf_Players_Alive],
            ["owned"] = Of(game.World.Ctrs_Regions_DeJure),
            ["controlled"] = Of(game.World.Ctrs_Regions_Under_Control),
            ["occupies"] = Of(game.World.Ctrs_Regions_I_Occupied),
            ["occupied"] = Of(game.World.Ctrs_Regions_They_Occupied),
            ["land of nations"] = Of(game.World.Ctrs_Regions_Nations_Owned_Unccupied),
            ["armies"] = Of(game.World.Ctrs_Armies),
            ["by nation"] = [.. game.World.Ctrs_Classes.SelectMany(country => Of(country.RegionsOf_CertainNation_Owned_Unccupied))],
            ["by zone"] = [.. game.World.Ctrs_Classes.SelectMany(country => Of(country.RegionsOf_CertainZone_Owned_Unoccupied))],
            ["goals"] = [.. game.World.Ctrs_Classes.Select(country => (double)country.Ctr_Goal_Regions_NumOf_Has)],
            ["controllers"] = Of(game.World.LandReg_Controller_ID),
            ["people"] = Sums(game.World.Ctrs_Populationtion),
            ["stability"] = Sums(game.World.Ctrs_Stability),
            ["war support"] = Sums(game.World.Ctrs_WarSupport),
            ["ideologies"] = [.. game.World.Ctrs_Ideology_Procentage.SelectMany(Sums)],
            ["enemies"] = Of(game.World.Ctrs_Enemies),
            ["allies"] = Of(game.World.Ctrs_Allies),
            ["trades"] = Of(game.World.Ctrs_Trades),
            ["vassals"] = Of(game.World.Ctrs_Vassals),
            ["organizations"] = Of(game.World.Ctrs_Organizations),
            ["members"] = [.. members.Select(organization => (double)organization.Org_NumOf_Members)],
            ["votes"] = [.. members.SelectMany(organization => Of([.. organization.Offers_Votes_Ints_Up, .. organization.Offers_Votes_Ints_Down,
                .. organization.Offers_Votes_Ints_None, .. organization.Offers_Votes_Ints_Ignored]))],
            ["events"] = Of(game.World.Ctrs_Events),
            ["good news"] = Of(game.World.News_Votes_Up),
            ["bad news"] = Of(game.World.News_Votes_Down),
            ["identities"] = Of(game.World.IdnCtrs_HowMany_AreAlive),
            ["identities of organizations"] = Of(game.World.IdnOrgs_HowMany_AreAlive),
            ["flags of nations"] = Of(game.World.RebCtrs_IsFlagTaken),
            ["nations"] = [.. game.World.RebCtrs_IsAlive.Select(alive => alive ? 1.0 : 0)],
            ["formed"] = [.. game.World.FrmCtrs_IsAlive.Select(alive => alive ? 1.0 : 0)],
        };

        static double[] Of(int[] numbers) => [.. numbers.Select(number => (double)number)];
        static double[] Sums(float[] numbers) => [.. numbers.Select(number => (double)number)];
    }
}
