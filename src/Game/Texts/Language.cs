using Engine;

namespace Game;

/// <summary>A language on offer, and the folders its texts come from: a later one writes over what it has words of its own for.</summary>
public sealed record Language(string Code, int Button, string Name, string[] OfGame, string[] OfMenu, string Flags)
{
    public static readonly Language[] All = Read(DataFile.Beside(typeof(Language), "Texts/languages.txt"));

    /// <summary>An unknown code is a language without texts.</summary>
    public static Language Of(string code) => Array.Find(All, language => language.Code == code) ?? new(code, 0, "", [], [], "EN");

    /// <summary>The code for the player of a system in this language, two small letters.</summary>
    public static string OfSystem(string language) => language switch
    {
        "ru" or "uk" or "be" => "RU",
        "es" or "pt" or "pl" or "tr" => language.ToUpperInvariant(),
        _ => "EN",
    };

    static Language[] Read(DataFile file)
    {
        var languages = file.Lines.Select(line => new Language(file.Text(line, 0), file.Number(line, 1), file.Text(line, 2),
            Folders(file.Text(line, 3)), Folders(file.Text(line, 4)), file.Text(line, 5))).ToArray();
        file.Check();
        return languages;
    }

    static string[] Folders(string words) => words == "-" ? [] : words.Split(' ');
}
