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

    /// <summary>They sort what is shown, or begin and end a player's turn.</summary>
    static readonly string[] noDeeds = ["Army_Do_Refresh_Order_Of_Troops_neone", "UUI_US_Do_RefreshOrder", "Buildings_Do_RefreshOrder", "OrderWeapons", "RaiseNotices", "EndTurnOf"];

    /// <summary>Of whom panels speak, and what the turn of the others needs to know of who looks on.</summary>
    static readonly string[] fieldsOfPanels =
        ["Scene_Diplomacy_SelectedCountry_A_ID_Currenting", "Scene_Diplomacy_SelectedCountry_B_ID_Currenting", "TRN_P_Turn_Stopped", "TRN_P_WhoIs_Initsiator"];

    /// <summary>A method of the world or of a battle that answers nothing changes it, as does who writes into its fields: a panel gives an order instead, which asks whether the country may.</summary>
    [Fact]
    public void APanelChangesTheWorldByOrders()
    {
        var methods = ((Type[])[typeof(World), typeof(Battle)]).SelectMany(type => type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic));
        string[] deeds = [.. methods.Where(method => !method.IsPrivate && method.ReturnType == typeof(void)).Select(method => method.Name).Except(noDeeds)];
        Assert.Empty(UsesOfWorld("Panels", (name, isWritten) => deeds.Contains(name) || isWritten && !fieldsOfPanels.Contains(name)));
    }

    [Fact]
    public void TheComputerWritesNothingIntoTheWorld() => Assert.Empty(UsesOfWorld("Computer", (_, isWritten) => isWritten));

    static IEnumerable<string> UsesOfWorld(string folder, Func<string, bool, bool> isWrong) =>
        from file in Directory.GetFiles(Path.Combine(root, "src/Game", folder), "*.cs", SearchOption.AllDirectories)
        from line in File.ReadLines(file).Index()
        from used in Regex.Matches(line.Item, @"\b(?:[Ww]orld|game|[Bb]attle)\.(\w+)((?:\([^()]*\)|\[[^=]*?\]|\.\w+)*(?: [-+*/|&^]?= |\+\+|--))?")
        where isWrong(used.Groups[1].Value, used.Groups[2].Success)
        select $"{Path.GetRelativePath(root, file)}({line.Index + 1}): {used.Value.Trim()}";
}
