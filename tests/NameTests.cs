using System.Text.RegularExpressions;
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Nobody learns eighty flags and two hundred signs: every button says what it is, in words or where the pointer rests on it.</summary>
public sealed partial class NameTests
{
    /// <summary>Signs that everybody knows.</summary>
    static readonly string[] plain = ["ph:x-bold", Icons.G_Ico_Close, Icons.G_Ico_Pluse, "ph:arrow-left-bold"];

    /// <summary>Samples to choose, under a caption that tells of what.</summary>
    static readonly string[] samples = ["act m4 button flag", "act m8 button saved color", "pau lp button", "pau rp button interface color", "pau rp button uiposition"];

    [Theory, MemberData(nameof(TourTests.Tours), MemberType = typeof(TourTests))]
    public void EveryButtonSaysWhatItIs(string tour)
    {
        using var stage = new TestStage();
        var nameless =
            from scene in TourTests.Scenes(stage, tour)
            from button in Hand.All(scene.Scene).OfType<Button>()
            where button is not Cover && button.ShownInTree && !IsNamed(button) && !plain.Contains(button.Picture)
                && !samples.Any(button.Sends.StartsWith)
            select $"{button.Sends} [{button.Picture}]";
        string[] found = [.. nameless.Distinct()];
        if (found.Length > 0) Assert.Fail(string.Join('\n', found));
    }

    /// <summary>Pictures beside a figure are no buttons, and the own flag is a surface that takes the press.</summary>
    [Fact]
    public void TheOwnFlagAndAllFiguresOfACountrySayWhatTheyAre()
    {
        const int poland = 14, ukraine = 12;
        using var stage = new TestStage();
        var game = Games.New(stage, players: poland);
        string[] Names() => [.. Hand.All(game.Scene).OfType<Cover>().Where(cover => cover.ShownInTree).Select(cover => cover.HintWords?.Text ?? "")];
        game.BeforeDrawing();
        Assert.Contains("Poland", Names());
        game.Do($"mui open diplomacy, dil country {ukraine}, mpm negotiations");
        Assert.Empty(new[] { "Gold", "Provision", "Recruits", "Relations", "Armies", "Regions" }.Except(Names()));
    }

    static bool IsNamed(Button button) => IsName(button.HintWords)
        || Hand.All(button).OfType<Label>().Any(label => label.ShownInTree && !button.Prices.Exists(price => price.Words == label) && IsName(label));

    static bool IsName(Label? label) => label is not null && Name().IsMatch(label.Text);

    /// <summary>A year is one, but neither a figure nor a level.</summary>
    [GeneratedRegex(@"[\p{L}-[IV]]|\d{4}")]
    private static partial Regex Name();
}
