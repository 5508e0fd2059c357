using Engine;
using Game;

namespace Tests;

/// <summary>Games without a menu and without a window.</summary>
public static class Games
{
    /// <summary>The first turn of an official scenario. Without players the computer leads all countries.</summary>
    public static GamePlayScr New(TestStage stage, int map = 0, int scenario = 1, ulong seed = 1, params int[] players) =>
        GamePlayScr.Saved(stage.Stage, Record(map, scenario, seed, players), SavedGames.NewGame, new Dice(seed));

    public static Data_Game Record(int map, int scenario, ulong seed, params int[] players)
    {
        var data = OfficialScenarios.Blank(GamePlayScr.RegionsOf(map).Land);
        OfficialScenarios.Fill(data, map, scenario);
        bool[] isPlayer = [.. Enumerable.Range(0, 160).Select(players.Contains)];
        string[] names = [.. Enumerable.Range(0, 160).Select(c => $"Country {c}")], colors = [.. data.Ctr_String_Variables.Select(texts => texts[2])];
        return new NewGame(data, map, data.Scn_Int_Variables[0], Difficulty: 1, isPlayer, Spectator: players.Length == 0, names, colors).Build(new Dice(seed));
    }
}
