using System.Globalization;
using Engine;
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
}
