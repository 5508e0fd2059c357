namespace MapMaker;

/// <summary>What hangs together in a picture of numbers.</summary>
static class Pieces
{
    /// <summary>Steps to the eight texels around one. Nothing of worth lies in the outermost rows and columns, so nobody steps out of the picture.</summary>
    public static readonly int[] Around =
        [-Frame.Width - 1, -Frame.Width, -Frame.Width + 1, -1, 1, Frame.Width - 1, Frame.Width, Frame.Width + 1];

    /// <summary>All pieces of one number from 0 upwards, corners joined.</summary>
    public static List<int[]> Of(short[] numbers)
    {
        var pieces = new List<int[]>();
        var seen = new bool[numbers.Length];
        var found = new List<int>();
        for (int start = 0; start < numbers.Length; start++)
        {
            if (numbers[start] < 0 || seen[start]) continue;
            found.Clear();
            found.Add(start);
            seen[start] = true;
            for (int k = 0; k < found.Count; k++)
                foreach (int step in Around)
                    if (found[k] + step is var next && !seen[next] && numbers[next] == numbers[start])
                    {
                        seen[next] = true;
                        found.Add(next);
                    }
            pieces.Add([.. found]);
        }
        return pieces;
    }
}
