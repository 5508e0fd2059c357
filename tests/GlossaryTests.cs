/*
 * Keeps the glossary page and the code in step, in both directions, by reading the sources as
 * plain text. The static fields load the page and the names once; one test looks for abbreviations
 * that the page lacks, the other for entries that no name contains. Both report the offending
 * words through Assert.Empty.
 */
using System.Text.RegularExpressions;
using Engine;
using Xunit;

namespace Tests;

/// <summary>src/Game/README.md explains the short words that names are made of: all that are in use, and no others.</summary>
public sealed class GlossaryTests
{
    static readonly string sources = Path.Combine(Path.GetDirectoryName(Art.Folder())!, "src");
    static readonly string[] page = File.ReadAllLines(Path.Combine(sources, "Game", "README.md"));
    static readonly HashSet<string> names = [.. from project in (string[])["Rules", "Game"]
                                              from file in Directory.GetFiles(Path.Combine(sources, project), "*.cs", SearchOption.AllDirectories)
                                              from name in Matches(File.ReadAllText(file), @"\w+_\w+")
                                              select name];

    [Fact]
    public void EveryShortWordOfANameIsExplained()
    {
        var explained = page.SelectMany(line => Matches(line, "`[^`]+`")).SelectMany(quoted => Matches(quoted, "[A-Za-z]+")).ToHashSet(StringComparer.OrdinalIgnoreCase);
        // Two capitals or more make a short word, with or without a plural s: ID and IDs do, Ctr
        // doesn't.
        var inCapitals = names.SelectMany(name => name.Split('_')).Where(word => Regex.IsMatch(word, "^[A-Z]{2,}s?$")).Distinct();
        Assert.Empty(inCapitals.Where(word => !explained.Contains(word) && !explained.Contains(word.TrimEnd('s'))).Select(word => $"{word} is new"));
    }

    [Fact]
    public void WhatIsExplainedIsInUse()
    {
        var words = page.Where(line => line.StartsWith("| `", StringComparison.Ordinal)).SelectMany(row => Matches(row.Split('|')[1], @"(?<=`_?)[A-Za-z]\w*?(?=_?`)"));
        // Underscores around both sides make whole parts match: Ctr is found in Ctr_ID, but not in
        // Ctrs_ID.
        Assert.Empty(words.Where(word => !names.Any(name => $"_{name}_".Contains($"_{word}_", StringComparison.Ordinal))).Select(word => $"{word} is in no name any more"));
    }

    static IEnumerable<string> Matches(string text, string pattern) => Regex.Matches(text, pattern).Select(match => match.Value);
}
