using Game;
using Xunit;

namespace Tests;

/// <summary>Long games of the computer alone. After every turn each counter equals its recount, and nothing impossible has happened.</summary>
public sealed class SoakTests : IDisposable
{
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0, 1, 60)]
    [InlineData(0, 0, 60)]
    [InlineData(0, 5, 60)]
    [InlineData(2, 0, 40)]
    [InlineData(2, 2, 40)]
    public void TheWorldStaysInStep(int map, int scenario, int turns)
    {
        var game = Games.New(stage, map, scenario, seed: 3);
        for (int turn = 0; turn < turns; turn++)
        {
            game.PlayTurn();
            Games.CheckCounters(game);
            Assert.Empty(Impossible(game));
        }
    }

    static IEnumerable<string> Impossible(GamePlayScr game)
    {
        for (int r = 0; r < game.Scene_NumberOf_Regions_Land; r++)
        {
            int owner = game.LandReg_Owner_Currenting[r], occupant = game.LandReg_Occupant_Current[r];
            if (owner >= 0 && !game.Ctrs_isAlive[owner]) yield return $"turn {game.Scene_Turn_ID}: region {r} belongs to dead {owner}";
            if (occupant >= 0 && (occupant == owner || !game.Ctrs_isAlive[occupant])) yield return $"turn {game.Scene_Turn_ID}: region {r} of {owner} is occupied by {occupant}";
            if (!game.LandArmy_isAlive[r]) continue;
            if (!game.Ctrs_isAlive[game.LandArmy_Owner_Currenting[r]]) yield return $"turn {game.Scene_Turn_ID}: the army in {r} belongs to dead {game.LandArmy_Owner_Currenting[r]}";
            if (!game.LandReg_Classes[r].Divisions_Types.Any(type => type >= 0)) yield return $"turn {game.Scene_Turn_ID}: the army in {r} is empty";
        }
    }
}
