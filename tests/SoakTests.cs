using System.Reflection;
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Long games of the computer alone. After every turn each counter that play keeps in step must equal its recount, and nothing impossible may have happened.</summary>
public sealed class SoakTests : IDisposable
{
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0, 1, 60)]
    [InlineData(0, 0, 60)]
    [InlineData(0, 5, 60)]
    public void TheWorldStaysInStep(int map, int scenario, int turns)
    {
        var game = Games.New(stage, map, scenario, seed: 3);
        for (int turn = 0; turn < turns; turn++)
        {
            game.PlayTurn();
            Check(game);
        }
    }

    static void Check(GamePlayScr game)
    {
        string before = Counters(game);
        float[][] sums = [game.Ctrs_Stability, game.Ctrs_WarSupport, game.Ctrs_Populationtion], kept = [.. sums.Select(sum => sum.ToArray())];
        game.Recount();
        for (int c = 0; c < 160; c++)
            for (int i = 0; i < sums.Length; i++)
                Assert.True(Math.Abs(kept[i][c] - sums[i][c]) <= 1 + Math.Abs(sums[i][c]) / 1000, $"Turn {game.Scene_Turn_ID}: sum {i} of {c} is {kept[i][c]}, counted {sums[i][c]}");
        string after = Counters(game);
        if (before != after)
        {
            string[] was = before.Split('\n'), now = after.Split('\n');
            Assert.Fail($"Turn {game.Scene_Turn_ID}:\n" + string.Join('\n', was.Zip(now).Where(pair => pair.First != pair.Second).Select(pair => $"{pair.First}\n{pair.Second}").Take(6)));
        }
        for (int r = 0; r < game.Scene_NumberOf_Regions_Land; r++)
        {
            int owner = game.LandReg_Owner_Currenting[r], occupant = game.LandReg_Occupant_Current[r];
            Assert.True(owner < 0 || game.Ctrs_isAlive[owner], $"Turn {game.Scene_Turn_ID}: region {r} belongs to dead {owner}");
            Assert.True(occupant < 0 || game.Ctrs_isAlive[occupant] && occupant != owner, $"Turn {game.Scene_Turn_ID}: region {r} of {owner} is occupied by {occupant}");
            if (!game.LandArmy_isAlive[r]) continue;
            Assert.True(game.Ctrs_isAlive[game.LandArmy_Owner_Currenting[r]], $"Turn {game.Scene_Turn_ID}: the army in {r} belongs to dead {game.LandArmy_Owner_Currenting[r]}");
            Assert.Contains(game.LandReg_Classes[r].Divisions_Types, type => type >= 0);
        }
    }

    static string Counters(GamePlayScr game)
    {
        string[] names =
        [
            nameof(game.Ctrs_Regions_DeJure), nameof(game.Ctrs_Regions_Under_Control), nameof(game.Ctrs_Regions_I_Occupied), nameof(game.Ctrs_Regions_They_Occupied),
            nameof(game.Ctrs_Regions_Nations_Owned_Unccupied), nameof(game.Ctrs_Armies), nameof(game.Ctrs_Events), nameof(game.Ctrs_Organizations), nameof(game.Ctrs_Vassals),
            nameof(game.Ctrs_Allies), nameof(game.Ctrs_Trades), nameof(game.Ctrs_Enemies), nameof(game.LandReg_Controller_ID), nameof(game.IdnCtrs_HowMany_AreAlive),
            nameof(game.IdnCtrs_IsAlive), nameof(game.RebCtrs_IsAlive), nameof(game.RebCtrs_IsFlagTaken), nameof(game.FrmCtrs_IsAlive), nameof(game.IdnOrgs_IsAlive),
            nameof(game.Map_MapZones_MaxRegions_Playable),
        ];
        var lines = names.Select(name => $"{name}: {string.Join(' ', ((Array)typeof(GamePlayScr).GetField(name, BindingFlags.Instance | BindingFlags.Public)!.GetValue(game)!).Cast<object>())}").ToList();
        lines.Add($"alive {game.Scene_NumberOf_Countries_Alive} {game.Scene_NumberOf_Players_Alive} members {string.Join(' ', game.Org_Classes.Select((o, i) => game.Orgs_Is_Alive[i] == '+' ? o.Org_NumOf_Members : 0))}");
        return string.Join('\n', lines);
    }
}
