/*
 * Draws flags into small surfaces and reads the pixels back, to show that different flags look
 * different, that a number without a line gives white and that corner emblems stay visible in
 * round pictures. Other tests compare flags.txt with the descriptions of the language menu, and
 * feed faulty lines to Flags to check its messages. The last one asserts nothing: it draws sheets
 * for people to look at. The flags and descriptions are static, so they are read once and shared
 * by the tests.
 */
using Engine;
using Game;
using SkiaSharp;
using Xunit;

namespace Tests;

public sealed class FlagTests
{
    static readonly Flags flags = new(Art.Folder());
    /// <summary>
    /// The index is the number of the flag; an empty text means that the flag has no description.
    /// </summary>
    static readonly string[] descriptions = Descriptions();

    /// <summary>Flags that did look the same.</summary>
    static readonly int[][] same = [[15, 67], [257, 589]];

    [Fact]
    public void EveryLineIsDrawnAndOnlyTheSameFlagsLookTheSame()
    {
        // One surface serves all flags, so each has to cover what the one before it left.
        using var surface = SKSurface.Create(new SKImageInfo(60, 40, SKColorType.Bgra8888, SKAlphaType.Opaque));
        var seen = new Dictionary<string, int>();
        var alike = new List<string>();
        foreach (int flag in flags.Numbers)
        {
            flags.Draw($"flag/{flag}", surface.Canvas, new SKRect(0, 0, 60, 40));
            string pixels = Convert.ToBase64String(System.Security.Cryptography.SHA256.HashData(surface.PeekPixels().GetPixelSpan()));
            // Only the first flag with given pixels is kept, and later ones are compared with it.
            // Equal pictures are fine when the descriptions are equal too or the pair is listed
            // above.
            if (seen.TryAdd(pixels, flag)) continue;
            int first = seen[pixels];
            if (descriptions[first] != descriptions[flag] && !same.Any(group => group.Contains(first) && group.Contains(flag)))
                alike.Add($"{first} {descriptions[first]} = {flag} {descriptions[flag]}");
        }
        Assert.Empty(alike);
    }

    /// <summary>Only 171 has no text: nobody can look for it.</summary>
    [Fact]
    public void EveryFlagThatATextNamesHasItsLineUnderThatName()
    {
        // Lines of flags have three cells; those with another number of cells, such as colours
        // with two, are passed over. The comparison also checks the order, so the lines must stand
        // by rising number.
        var lines = File.ReadLines(Path.Combine(Art.Folder(), "flags", "flags.txt")).Select(line => line.Split('\t')).Where(cells => cells.Length == 3 && cells[0] != "171");
        Assert.Equal(Enumerable.Range(0, descriptions.Length).Where(flag => descriptions[flag] != "").Select(flag => $"{flag} {descriptions[flag]}"),
            lines.Select(cells => $"{cells[0]} {cells[1]}"));
    }

    [Fact]
    public void AFlagWithoutALineIsWhite()
    {
        using var surface = SKSurface.Create(new SKImageInfo(3, 2));
        flags.Draw("flag/1219", surface.Canvas, new SKRect(0, 0, 3, 2));
        Assert.Equal(SKColors.White, surface.PeekPixels().GetPixelColor(1, 1));
    }

    /// <summary>In a round picture the emblem takes more room than on the whole cloth, and isn't cut away.</summary>
    [Theory]
    [InlineData(63)]
    [InlineData(136)]
    [InlineData(521)]
    public void AnEmblemInTheCornerIsSeenInARoundPicture(int flag)
    {
        using var surface = SKSurface.Create(new SKImageInfo(40, 40));
        // Counts the pixels with much red and green, such as gold: #E9AE1B has 233 and 174 and
        // counts, while #D01C2A has 208 and only 28 and doesn't.
        int Emblem(SKRect box)
        {
            flags.Draw($"flag/{flag}", surface.Canvas, box);
            using var pixels = surface.PeekPixels();
            // Walks the box row by row: at a width of 30, i = 75 is x 15, y 2. This works only for
            // a box that starts at 0, 0.
            return Enumerable.Range(0, (int)(box.Width * box.Height)).Count(i => pixels.GetPixelColor(i % (int)box.Width, i / (int)box.Width) is { Red: > 200, Green: > 160 });
        }
        // The square box gives the round picture. Its emblem needs three times the pixels of the
        // one on the 30 by 20 cloth, but at most 800, half of the square.
        Assert.InRange(Emblem(SKRect.Create(40, 40)), 3 * Emblem(SKRect.Create(30, 20)), 800);
    }

    [Theory]
    [InlineData("1\tred; lino gold", "flags.txt(1): 'lino' is no word, shape or emblem")]
    [InlineData("# a note\n1\tred; disc 15 10 4", "flags.txt(2): 'disc' needs a colour")]
    [InlineData("1\tstar red 15 wide", "flags.txt(1): 'wide' is neither a colour nor a number")]
    [InlineData("1\tflag 1", "flags.txt(1): flags that show each other")]
    public void AMistakeIsToldWithItsLine(string text, string mistake)
    {
        var folder = Directory.CreateTempSubdirectory("campaign-atlas-");
        Directory.CreateDirectory(Path.Combine(folder.FullName, "flags"));
        // The faulty text comes first and the colours after it, so the line numbers in the
        // messages are those of the text.
        File.WriteAllText(Path.Combine(folder.FullName, "flags", "flags.txt"), text + "\nred\t#D01C2A\ngold\t#E9AE1B");
        File.WriteAllText(Path.Combine(folder.FullName, "flags", "shapes.txt"), "");
        using var surface = SKSurface.Create(new SKImageInfo(3, 2));
        // Reading and drawing are both inside, so the mistake may be told at either step.
        string told = Assert.Throws<FormatException>(() => new Flags(folder.FullName).Draw("flag/1", surface.Canvas, new SKRect(0, 0, 3, 2))).Message;
        folder.Delete(recursive: true);
        Assert.Equal(mistake, told);
    }

    /// <summary>Sheets of a hundred, with number and description, large and as small as on the map: build/pictures/flags-0.png and on.</summary>
    [Fact]
    public void SheetsForTheEye()
    {
        var art = new Art(Art.Folder());
        using var font = new SKFont(art.Face("IBMPlexSansCondensed-Regular"), 11);
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        string pictures = Path.Combine(Path.GetDirectoryName(Art.Folder())!, "build", "pictures");
        Directory.CreateDirectory(pictures);
        foreach (var sheet in flags.Numbers.GroupBy(flag => flag / 100))
        {
            using var surface = SKSurface.Create(new SKImageInfo(1260, 1060));
            surface.Canvas.Clear(new SKColor(0xFF3A4048));
            foreach (int flag in sheet)
            {
                // Ten by ten cells of 126 by 106: flag 257 is on sheet 2 in column 7, row 5, at x
                // 888, y 534.
                float x = flag % 10 * 126 + 6, y = flag / 10 % 10 * 106 + 4;
                flags.Draw($"flag/{flag}", surface.Canvas, SKRect.Create(x, y, 114, 76));
                flags.Draw($"flag/{flag}", surface.Canvas, SKRect.Create(x, y + 80, 21, 14));
                string name = $"{flag} {descriptions[flag]}";
                // Cuts the name to the letters that fit into 94, so that it ends before the next
                // cell.
                surface.Canvas.DrawText(name[..font.BreakText(name, 94)], x + 24, y + 91, SKTextAlign.Left, font, white);
            }
            using var file = File.Create(Path.Combine(pictures, $"flags-{sheet.Key}.png"));
            // No filters and the lowest compression make larger files, but quicker ones.
            surface.PeekPixels().Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.NoFilters, 1));
        }
    }

    static string[] Descriptions()
    {
        var words = new LanguageMenuScr();
        words.Language_Do_Set("EN");
        return words.UUI_Flag_Desc;
    }
}
