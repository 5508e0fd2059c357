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

    static bool IsNamed(Button button) => IsName(button.HintWords)
        || Hand.All(button).OfType<Label>().Any(label => label.ShownInTree && !button.Prices.Exists(price => price.Words == label) && IsName(label));

    static bool IsName(Label? label) => label is not null && Name().IsMatch(label.Text);

    /// <summary>A year is one, but neither a figure nor a level.</summary>
    [GeneratedRegex(@"[\p{L}-[IV]]|\d{4}")]
    private static partial Regex Name();
}
