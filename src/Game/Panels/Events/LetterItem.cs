using Engine;

namespace Game;

/// <summary>What stands behind the words of an item.</summary>
public enum LetterValue { None, Count, Amount, Country }

/// <summary>How an item of a letter is shown, from letter-items.txt. Words that don't exist are -1.</summary>
public sealed record LetterItem(bool IsOurs, string Picture, int Offered, int Declared, int Answered, LetterValue Value)
{
    static readonly string[] parts = ["theirs", "ours", "-"];
    static readonly Dictionary<Issue, LetterItem> ofCountries = [];
    static readonly Dictionary<Decision, LetterItem> ofOrganizations = [];

    static LetterItem()
    {
        var file = DataFile.Beside(typeof(LetterItem), "letter-items.txt");
        file.Read(line =>
        {
            if (file.Named<Actor>(line, 0) == Actor.Country) ofCountries.Add(file.Named<Issue>(line, 1), Read(file, line));
            else ofOrganizations.Add(file.Named<Decision>(line, 1), Read(file, line));
        });
    }

    public static LetterItem? Of(Issue issue) => ofCountries.GetValueOrDefault(issue);
    public static LetterItem? Of(Decision decision) => ofOrganizations.GetValueOrDefault(decision);

    static LetterItem Read(DataFile file, DataLine line)
    {
        int Words(int cell) => file.Text(line, cell) == "-" ? -1 : file.Number(line, cell);
        return new(parts[file.Place(line, file.Text(line, 2), parts)] == "ours", file.Text(line, 3), Words(4), Words(5), Words(6), file.Text(line, 7) == "-" ? LetterValue.None : file.Named<LetterValue>(line, 7));
    }
}
