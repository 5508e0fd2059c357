using System.Buffers;
using System.Collections.Concurrent;
using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Letters that our fonts lack: a name that a player types in Georgian or Chinese is written with the system's fonts, where these have it.
/// They are looked for once, when such a letter is first seen.
/// </summary>
sealed class SystemLetters
{
    /// <summary>What all our fonts have: Latin, Greek, Cyrillic and the signs between words. Texts of these letters are never looked at closer.</summary>
    internal static readonly SearchValues<char> Own = SearchValues.Create(
        [.. Range(' ', '~'), .. Range('\u00A0', '\u017F'), .. Range('\u03A3', '\u03CE'), .. Range('\u0400', '\u045F'), .. Range('\u0490', '\u04C2'), .. "–—‘’‚“”„†•…−→"]);

    static IEnumerable<char> Range(char first, char last) => Enumerable.Range(first, last - first + 1).Select(letter => (char)letter);

    readonly ConcurrentDictionary<int, SKTypeface?> faces = [];
    readonly ConcurrentDictionary<(string Text, SKFont Font), (string Text, SKFont Font)[]> pieces = [];
    readonly ConcurrentDictionary<(SKTypeface Face, float Size), SKFont> fonts = [];

    public static bool Has(string text) => text.AsSpan().IndexOfAnyExcept(Own) >= 0;

    /// <summary>The text in pieces of one font each.</summary>
    public (string Text, SKFont Font)[] Pieces(string text, SKFont font)
    {
        if (pieces.TryGetValue((text, font), out var known)) return known;
        if (pieces.Count > 500) pieces.Clear();
        var found = new List<(string Text, SKFont Font)>();
        foreach (var letter in text.EnumerateRunes())
        {
            var its = font;
            if (font.GetGlyph(letter.Value) == 0 && FaceOf(letter) is { } face)
                its = fonts.GetOrAdd((face, font.Size), key => new SKFont(key.Face, key.Size) { Subpixel = true, Hinting = SKFontHinting.Slight, Edging = SKFontEdging.Antialias });
            if (found.Count > 0 && found[^1].Font == its) found[^1] = (found[^1].Text + letter, its);
            else found.Add((letter.ToString(), its));
        }
        return pieces[(text, font)] = [.. found];
    }

    SKTypeface? FaceOf(Rune letter)
    {
        // Letters of one script lie side by side, those of China and Japan over a wide range.
        int script = letter.Value is >= 0x2E80 and < 0xAC00 ? 0 : letter.Value is >= 0xAC00 and < 0xD7B0 ? 1 : letter.Value >> 7;
        return faces.GetOrAdd(script, _ => SKFontManager.Default.MatchCharacter(letter.Value) ?? Search(letter));
    }

    // On Linux nobody else knows the system's fonts. Plain ones come first.
    static SKTypeface? Search(Rune letter)
    {
        string[] folders = ["/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts")];
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true };
        foreach (string file in folders.Where(Directory.Exists).SelectMany(folder => Directory.EnumerateFiles(folder, "*.?t?", everywhere))
            .OrderBy(file => !file.Contains("Sans", StringComparison.Ordinal)).ThenBy(file => file.Contains("Mono", StringComparison.Ordinal))
            .ThenBy(file => Path.GetFileNameWithoutExtension(file).Length).ThenBy(file => file, StringComparer.Ordinal))
        {
            if (SKTypeface.FromFile(file) is not { } face) continue;
            using var pen = new SKFont(face);
            if (pen.GetGlyph(letter.Value) != 0) return face;
            face.Dispose();
        }
        return null;
    }
}
