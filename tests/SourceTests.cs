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

    // They sort what is shown, or forecast a battle.
    static readonly string[] onlyShow = ["Army_Do_Refresh_Order_Of_Troops_neone", "UUI_US_Do_RefreshOrder", "Buildings_Do_RefreshOrder", "OrderWeapons", "Battle_Do_Action_neone"];

    /// <summary>A method of the world that answers nothing changes it: a panel gives an order instead, which asks whether the country may.</summary>
    [Theory]
    [InlineData("Region")]
    [InlineData("Strikes")]
    [InlineData("War")]
    public void APanelChangesTheWorldByOrders(string folder)
    {
        var methods = typeof(World).GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        string[] deeds = [.. methods.Where(method => !method.IsPrivate && method.ReturnType == typeof(void)).Select(method => method.Name).Except(onlyShow)];
        Assert.Empty(from file in Directory.GetFiles(Path.Combine(root, "src/Game/Panels", folder), "*.cs")
                     from line in File.ReadLines(file).Index()
                     from called in Regex.Matches(line.Item, @"\bWorld\.(\w+)").Select(match => match.Groups[1].Value)
                     where deeds.Contains(called)
                     select $"{Path.GetRelativePath(root, file)}({line.Index + 1}): {called} is no order");
    }
}
