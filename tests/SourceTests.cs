using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>What the compiler doesn't ask of the source.</summary>
public sealed class SourceTests
{
    static readonly string root = Path.GetDirectoryName(Art.Folder())!;

    /// <summary>Whoever compares two versions side by side sees both whole.</summary>
    [Fact]
    public void NoLineIsLongerThanTheScreen()
    {
        string setting = File.ReadLines(Path.Combine(root, ".editorconfig")).First(line => line.StartsWith("max_line_length", StringComparison.Ordinal));
        int most = int.Parse(setting.Split('=')[1], CultureInfo.InvariantCulture);
        Assert.Empty(from folder in (string[])["src", "tests", "benchmarks"]
                     from file in Directory.GetFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories)
                     from line in File.ReadLines(file).Index()
                     where line.Item.Length > most
                     select $"{Path.GetRelativePath(root, file)}({line.Index + 1}): {line.Item.Length} characters, {most} are the most");
    }

    /// <summary>Of whom panels speak, and what the turn of the others needs to know of who looks on.</summary>
    static readonly string[] fieldsOfPanels =
        ["Scene_Diplomacy_SelectedCountry_A_ID_Currenting", "Scene_Diplomacy_SelectedCountry_B_ID_Currenting", "TRN_P_Turn_Stopped", "TRN_P_WhoIs_Initsiator"];

    /// <summary>What changes the world is internal, so a panel can't call it; what is left are lists, into which it could write.</summary>
    [Fact]
    public void APanelChangesTheWorldByOrders()
    {
        var methods = ((Type[])[typeof(World), typeof(Battle), typeof(Computer)]).SelectMany(type => type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly));
        // They sort what is shown, begin and end a player's turn, or serve the scene: a load, and who inspects the map.
        Assert.Equal(["Army_Do_Refresh_Order_Of_Troops_neone", "Buildings_Do_RefreshOrder", "Country_Do_Rebel_Or_Separate", "EndTurnOf", "LimitStocks", "OrderWeapons", "RaiseNotices",
                "Rebuild", "UUI_US_Do_RefreshOrder"],
            methods.Where(method => method.ReturnType == typeof(void) && !method.IsSpecialName).Select(method => method.Name).Order());
        Assert.Empty(UsesOfWorld("Game/Panels", (name, isWritten) => isWritten && !fieldsOfPanels.Contains(name)));
    }

    [Fact]
    public void TheComputerWritesNothingIntoTheWorld() => Assert.Empty(UsesOfWorld("Rules/Computer", (_, isWritten) => isWritten));

    static IEnumerable<string> UsesOfWorld(string folder, Func<string, bool, bool> isWrong) =>
        from file in Directory.GetFiles(Path.Combine(root, "src", folder), "*.cs", SearchOption.AllDirectories)
        from line in File.ReadLines(file).Index()
        from used in Regex.Matches(line.Item, @"\b(?:[Ww]orld|game|[Bb]attle)\.(\w+)((?:\([^()]*\)|\[[^=]*?\]|\.\w+)*(?: [-+*/|&^]?= |\+\+|--))?")
        where isWrong(used.Groups[1].Value, used.Groups[2].Success)
        select $"{Path.GetRelativePath(root, file)}({line.Index + 1}): {used.Value.Trim()}";
}
