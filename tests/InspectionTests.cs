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
        int c = game.Scene_Country_Currenting_ID, capital = game.CapitalOf(c), controlled = game.Ctrs_Regions_Under_Control[c];
        (game.Scene_Region_Selected_A_ID_Currenting, game.Scene_Diplomacy_SelectedCountry_B_ID_Currenting) = (capital, c == 0 ? 1 : 0);
        foreach (var operation in typeof(GamePlayScr).GetMethods().Where(method => method.Name.StartsWith("_aaa_", StringComparison.Ordinal)).OrderBy(method => method.Name.Contains("rebel")))
            foreach (string where in operation.Name.EndsWith("Route", StringComparison.Ordinal) ? ["enemy", "home", "fromspecial"] : new[] { "" })
                operation.Invoke(game, [.. operation.GetParameters().Select(parameter => parameter.ParameterType == typeof(int) ? 0 : (object)where)]);
        string log = File.ReadAllText(stage.Folders.Path("log.txt"));
        Assert.Contains($"controlled: {controlled}", log);
        Assert.Contains($"land:\n{game.LandReg_Neighbors[capital].in_land[0]}\n", log);
        Assert.Matches(@"\d+ regions of \d+ rebellions", log);

        game._aaa_regions_do_show_zones();
        Assert.Equal(game._Colors_Scr.Cols_MapZones_Major[game.Lregs_LandZones_IDs[capital]], game.Lregs_CurrentColors[capital]);
        game.Map_Do_Set_As_Political();
        Assert.True(game.Lregs_CurrentColors[capital].SameAs(game.Ctrs_Colors[game.LandReg_Owner_Currenting[capital]] with { A = game.MAP_Set_Regions_Transparency_Level }));
    }
}
