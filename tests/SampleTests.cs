/*
 * Takes a picture of each screen of the sample game. Screens hands the keys of the table to the
 * theory; for each key a new game is built, Sample.Do performs the presses that belong to it, and
 * the stage writes the picture. Where LOOK is set, PutBeside then replaces that picture with a
 * wider one, the design on the left and the game on the right. Nothing is asserted here about the
 * looks: the result is for the eye.
 */
using Engine;
using Game;
using SkiaSharp;
using Xunit;

namespace Tests;

/// <summary>
/// Draws the screens of the sample game into build/pictures/sample, each beside its design where LOOK names the folder of those.
/// For the eyes of who changes a screen, so only "./test Sample" runs it.
/// </summary>
public sealed class SampleTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so the presses of one screen never
    /// reach the stage of another.
    /// </summary>
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    /// <summary>The way to each.</summary>
    static readonly Dictionary<string, string> screens = new()
    {
        ["game/game-main"] = "",
        ["game/region-upgrades"] = "LandRegion 82",
        ["game/buildings"] = "LandRegion 82, chp switch to buildings",
        ["game/statistics"] = "LandRegion 82, chp switch to statistics",
        ["game/army"] = "LandArmy 82",
        ["game/event-offer"] = "mui open event",
        ["game/pause"] = "mui open pau",
        ["game/arcade"] = "arc open/close",
        ["country/gov-identity"] = "mui open country",
        ["country/gov-economics"] = "mui open country, gvm title button 1",
        ["country/gov-technologies"] = "mui open country, gvm title button 2, gvm m3 technology button 10",
        ["country/gov-laws"] = "mui open country, gvm title button 3",
        ["country/gov-regions"] = "mui open country, gvm title button 4, gvm m5 button buildings 1",
        ["country/gov-diplomacy"] = "mui open country, gvm title button 5",
        ["country/gov-vassals"] = "mui open country, gvm title button 6",
        ["country/gov-goals-choice"] = "mui open country, gvm title button 7",
        ["country/gov-goals"] = "mui open country, gvm title button 7, gvm m8 button add goal 0, act m9 button governance or ideology: Western Slavia, act m9 button accept",
        ["country/act-list"] = "mui open country, gvm title button 7, gvm m8 button add goal 1, act m9 button governance or ideology 0, act m9 button governance or ideology 1",
        ["country/news"] = "mui open news",
        ["country/organizations"] = "mui open organizations",
        ["country/country-diplomacy"] = "mui open diplomacy, dil filter order by regions, dil country: Ukraine",
        ["country/negotiations"] = "mui open diplomacy, dil country 12, mpm negotiations, dio add an offer, dio offer button: Alliance, "
            + "dio add an offer, dio offer button: You declare war..., act m12 country: Turkey, dio ultimatum offer, act m9 button governance or ideology: Trade termination, act m9 button accept",
        ["country/negotiations-answer"] = "mui open diplomacy, dil country 12, mpm negotiations, dio add an offer, dio offer button: Army pass pact, dio send offer",
        ["country/organization"] = "mui open organizations, orl organization 0",
        ["country/organization-proposals"] = "mui open organizations, orl organization 0, orm m1 add offer button",
        ["country/act-country-chooser"] = "mui open diplomacy, dil country 12, mpm negotiations, dio add an offer, dio offer button: You declare war...",
        ["country/negotiations-catalogue"] = "mui open diplomacy, dil country 12, mpm negotiations, dio add an offer",
        ["country/world-map"] = "mui open diplomacy, dil country: Ukraine, mtb 4",
        ["country/act-regions"] = "mui open country, gvm m1 change capital",
        ["country/act-country-card"] = "mui open country, gvm title button 6, gvm m7 create vassal",
        ["country/act-amount"] = "mui open country, gvm title button 3, gvm m4 disband recruits",
        ["country/act-organization-card"] = "mui open organizations, orl create organization",
        ["country/act-propaganda"] = "LandRegion 82, chp switch to statistics, chp mtb propaganda",
        ["menu/flag-picker"] = "mui open country, gvm m1 change flag",
        ["menu/colour-picker"] = "mui open country, gvm m1 change color",
        ["country/act-list-choice"] = "mui open country, gvm m1 change governance",
    };

    /// <summary>
    /// Only the keys are handed on, so each case bears the name of its screen and looks up the
    /// presses itself.
    /// </summary>
    public static TheoryData<string> Screens => [.. screens.Keys];

    /// <summary>
    /// Explicit keeps these cases out of an ordinary run; they start only when asked for.
    /// </summary>
    [Theory(Explicit = true), MemberData(nameof(Screens))]
    public void LooksLikeItsDesign(string screen)
    {
        var game = Sample.Game(stage);
        game.Do(screens[screen]);
        // Drops the folder: "country/news" becomes "sample/news". The last part of each key must
        // therefore stay unique, or one picture overwrites another.
        string name = "sample/" + Path.GetFileName(screen);
        stage.Picture(game, name);
        // Unlike the picture, the design keeps the folder of its key: "country/news" is looked for
        // as country/news.png under LOOK.
        if (Environment.GetEnvironmentVariable("LOOK") is { } look) PutBeside(TestStage.PictureFile(name), Path.Combine(look, screen + ".png"));
    }

    static void PutBeside(string picture, string design)
    {
        using SKImage ours = SKImage.FromEncodedData(picture), theirs = SKImage.FromEncodedData(design);
        // As wide as both together but only as high as ours, so a higher design is cut off at the
        // bottom.
        using var both = SKSurface.Create(new SKImageInfo(ours.Width + theirs.Width, ours.Height));
        both.Canvas.DrawImage(theirs, 0, 0, SKSamplingOptions.Default);
        both.Canvas.DrawImage(ours, theirs.Width, 0, SKSamplingOptions.Default);
        // This is the file that ours was read from, and Create empties it, so it is opened only
        // after both images are drawn.
        using var file = File.Create(picture);
        // No filters and a low level of compression save time at the cost of a larger file; PNG
        // loses nothing by it.
        both.PeekPixels().Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.NoFilters, 1));
    }
}
