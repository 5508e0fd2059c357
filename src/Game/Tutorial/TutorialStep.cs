using Engine;

namespace Game;

/// <param name="Deed">read: go on when you have read it. press: one of the marked controls. land, army, sea: a place on the map. wait: the game leads on.</param>
/// <param name="Marks">What is shown in the light.</param>
/// <param name="IsBelow">Where the words stand, if they hide nothing there.</param>
/// <param name="Icons">Before the words of a list. "marked": the signs of what is marked.</param>
/// <param name="First">A button that the lesson presses itself before the step begins.</param>
public sealed record TutorialStep(string Deed, TutorialMark[] Marks, bool IsBelow, string[] Icons, string First)
{
    static readonly string[] deeds = ["read", "press", "land", "army", "sea", "wait"], places = ["above", "below"];

    public static TutorialStep[] Read(string name)
    {
        var file = DataFile.Beside(typeof(TutorialStep), name);
        var steps = new List<TutorialStep>();
        foreach (var line in file.Lines)
        {
            if (file.Number(line, 0) != steps.Count + 1) file.Wrong(line, $"step {steps.Count + 1} is missing");
            string deed = deeds[file.Place(line, file.Text(line, 1), deeds)];
            steps.Add(new(deed, TutorialMark.Read(file.Text(line, 2)), file.Place(line, file.Text(line, 3), places) == 1, Cell(4).Split(' ', StringSplitOptions.RemoveEmptyEntries), Cell(5)));

            string Cell(int cell) => line.Cells.ElementAtOrDefault(cell) ?? "";
        }
        file.Check();
        return [.. steps];
    }

    /// <summary>The region or sea that is meant.</summary>
    public int Place => Marks[0].Which;

    /// <summary>Nothing lies in the dark.</summary>
    public bool IsBright => Marks is [{ Names: ["everything"] }];
}

/// <summary>Controls in one frame, by the name of their field or by what they send.</summary>
/// <param name="Which">One of several; -1: all of them.</param>
public readonly record struct TutorialMark(string[] Names, int Which)
{
    /// <summary>"a, b" are two frames, "a + b" is one, "a: 2" is the third of several.</summary>
    public static TutorialMark[] Read(string text) => [.. text.Split(", ", StringSplitOptions.RemoveEmptyEntries).Where(mark => mark != "-").Select(One)];

    static TutorialMark One(string mark)
    {
        string[] parts = mark.Split(": ");
        return int.TryParse(parts[^1], out int which) ? new(parts.Length > 1 ? parts[0].Split(" + ") : [], which) : new(mark.Split(" + "), -1);
    }
}
