using Engine;

namespace Game;

/// <summary>How an item of a letter is shown, from letter-items.txt. Words that don't exist are -1.</summary>
public sealed record LetterItem(bool IsOurs, string Picture, int Offered, int Declared, int Answered, string Value)
{
    static readonly Dictionary<int, LetterItem> all = Read(DataFile.Beside(typeof(LetterItem), "letter-items.txt"));

    public static LetterItem? Of(int number) => all.GetValueOrDefault(number);

    static Dictionary<int, LetterItem> Read(DataFile file)
    {
        int Words(DataLine line, int cell) => file.Text(line, cell) == "-" ? -1 : file.Number(line, cell);
        var items = file.Lines.ToDictionary(line => file.Number(line, 0), line => new LetterItem(file.Text(line, 1) == "ours", file.Text(line, 2),
            Words(line, 3), Words(line, 4), Words(line, 5), file.Text(line, 6)));
        file.Check();
        return items;
    }
}
