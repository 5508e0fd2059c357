/*
 * Runs the inspection operations on a new game and looks for their results in the log. The
 * operations are found by the beginning of their names, so a new one is run without being added
 * here. Afterwards one of them is called directly, and the map must show the capital in the colour
 * of its zone.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>What the game tells those who work on it.</summary>
public sealed class InspectionTests : IDisposable
{
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    [Fact]
    public void AllOfItRunsAndNamesWhatTheWorldHolds()
    {
        var game = Games.New(stage);
        // Taken before the operations run, as these numbers are sought in the log later.
        int c = game.World.Scene_Country_Currenting_ID, capital = game.World.CapitalOf(c), controlled = game.World.Ctrs_Regions_Under_Control[c];
        (game.Selection.Scene_Region_Selected_A_ID_Currenting, game.World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting) = (capital, c == 0 ? 1 : 0);
        // False sorts before true, so operations with "rebel" in their names run last.
        foreach (var operation in typeof(Inspection).GetMethods().Where(method => method.Name.StartsWith("_aaa_", StringComparison.Ordinal)).OrderBy(method => method.Name.Contains("rebel")))
            foreach (var goal in operation.Name.EndsWith("Route", StringComparison.Ordinal) ? Enum.GetValues<RouteGoal>() : [RouteGoal.None])
                operation.Invoke(game.Inspection, [.. operation.GetParameters().Select(parameter => parameter.ParameterType == typeof(int) ? 0 : (object)goal)]);
        string log = File.ReadAllText(stage.Folders.Path("log.txt"));
        Assert.Contains($"controlled: {controlled}", log);
        Assert.Contains($"land:\n{game.World.Map.LandReg_Neighbors[capital].in_land[0]}\n", log);
        Assert.Matches(@"\d+ regions of \d+ rebellions", log);

        game.Inspection._aaa_regions_do_show_zones();
        Assert.Equal(game.MapView.Colors.Territories[game.World.Map.Lregs_LandZones_IDs[capital]], game.MapView.Way(capital).Color);
    }
}
