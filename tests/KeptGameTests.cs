/*
 * Plays 25 turns on each of three maps and stores the worlds under build/kept; nothing is
 * asserted, so a failure means an exception.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

public sealed class KeptGameTests
{
    [Theory, InlineData(0), InlineData(1), InlineData(2)]
    public void Keep(int map)
    {
        using var stage = new TestStage();
        var game = Games.New(stage, map, scenario: 0);
        for (int turn = 0; turn < 25; turn++) game.World.PlayTurn();
        SavedGames.Write(new Folders(Path.Combine(Path.GetDirectoryName(Art.Folder())!, "build", "kept")), map, game.World.Store());
    }
}
