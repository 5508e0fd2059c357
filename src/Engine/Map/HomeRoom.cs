namespace Engine;

/// <summary>How near one must be until a mark lies in its own region. Regions never change, so each answer is kept.</summary>
sealed class HomeRoom(Atlas atlas)
{
    /// <summary>From the whole map in a small control to the closest look.</summary>
    public const int Steps = 61;

    static readonly float[] steps = [.. Enumerable.Range(0, Steps + 1).Select(step => .08f * MathF.Pow(1.07f, step))];

    readonly Dictionary<(int Region, float X, float Y, Box Box), int> known = [];

    /// <summary>Units of a mark that a texel takes.</summary>
    public static float Nearness(int step) => steps[step];

    /// <summary>The first step that is as near.</summary>
    public static int StepOf(float nearness)
    {
        int step = Array.BinarySearch(steps, nearness);
        return Math.Min(step < 0 ? ~step : step, Steps);
    }

    /// <summary>From this step on the box lies at home, however near one comes.</summary>
    public int StepFor(MapMark mark, Box box)
    {
        int region = mark.IsAtSea ? Atlas.Sea : mark.Id;
        var key = (region, mark.X, mark.Y, box);
        if (!known.TryGetValue(key, out int step)) known[key] = step = StepFor(region, mark.X, mark.Y, box);
        return step;
    }

    /// <summary>The steps of an army's plate and of its flag alone, added.</summary>
    public int StepFor(int region, float x, float y) => StepFor(region, x, y, new(0, 0, 26, 12)) + StepFor(region, x, y, new(0, 0, 13, 10));

    int StepFor(int region, float x, float y, Box box)
    {
        int step = Steps;
        while (step > 0 && LiesIn(region, x, y, box, 1 / steps[step - 1])) step--;
        return step;
    }

    /// <summary>None of its land is another region's, and most is its own.</summary>
    bool LiesIn(int region, float x, float y, Box box, float texels)
    {
        int own = 0;
        for (int row = -1; row <= 1; row++)
            for (int column = -2; column <= 2; column++)
            {
                float across = x + (box.X + column * box.Width / 4) * texels, down = y - (box.Y + row * box.Height / 2) * texels;
                if (across < 0 || down < 0 || across >= atlas.Width || down >= atlas.Height) return false;
                int label = atlas.LabelAt((int)across, (int)down);
                if (label == region) own++;
                else if (label < Atlas.Sea) return false;
            }
        return own >= 10;
    }
}
