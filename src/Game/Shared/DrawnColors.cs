using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// The colours in which maps show countries, or map zones: as printed on paper, and clearly another one beyond each border.
/// They are only drawn: what a country holds, keeps in files and shows to be changed stays as it was chosen.
/// </summary>
/// <param name="land">Its regions, with those that border on each.</param>
/// <param name="ownerOf">Whose a region is, or below 0.</param>
/// <param name="own">What countries hold.</param>
/// <param name="rankOf">Who stands higher keeps his colour, and others give way; among equals the largest does. Players come first, then who has chosen his last.</param>
public sealed class DrawnColors(Data_System_Region[] land, Func<int, int> ownerOf, Color[] own, Func<int, (bool IsPlayer, int Choice)> rankOf)
{
    /// <summary>In Lab. What lies nearer together seems to be one country at the first glance.</summary>
    public const float Clear = 18;

    static readonly (float Hue, float Lighter)[] changes =
        [.. from hue in (float[])[0, 12, -12, 24, -24, 36, -36, 48, -48] from lighter in (float[])[0, 6, -6, 12, -12] select (hue, lighter)];

    /// <summary>Null: nobody has seen it yet.</summary>
    readonly (Color Own, Color Drawn)?[] chosen = new (Color, Color)?[own.Length];
    bool areChosen;

    /// <summary>Who appears while the others stand, or takes another colour, finds one among theirs.</summary>
    public Color this[int country]
    {
        get
        {
            if (!areChosen) Choose();
            if (chosen[country] is not { } choice || choice.Own != own[country])
            {
                chosen[country] = null;
                Choose([country]);
            }
            return chosen[country]!.Value.Drawn;
        }
    }

    /// <summary>For the whole map, as its borders are now.</summary>
    public void Choose()
    {
        int[] regions = new int[own.Length];
        for (int r = 0; r < land.Length; r++)
            if (ownerOf(r) is >= 0 and var owner) regions[owner]++;
        Array.Clear(chosen);
        areChosen = true;
        Choose(Enumerable.Range(0, own.Length).Where(c => regions[c] > 0).OrderByDescending(rankOf).ThenByDescending(c => regions[c]));
    }

    void Choose(IEnumerable<int> countries)
    {
        bool[,] meet = Borders();
        foreach (int c in countries)
        {
            Vector3[] around = [.. from o in Enumerable.Range(0, own.Length) where meet[c, o] && chosen[o] is not null select chosen[o]!.Value.Drawn.Lab];
            chosen[c] = (own[c], Nearest(own[c].Printed, around));
        }
    }

    /// <summary>The colour itself, or the one most like it that nobody around has.</summary>
    static Color Nearest(Color color, Vector3[] around)
    {
        if (Free(color) >= Clear) return color;
        var place = color.Lab;
        var others = Array.ConvertAll(changes, change => color.Turned(change.Hue, change.Lighter));
        return others.Where(other => Free(other) >= Clear).OrderBy(other => Vector3.Distance(other.Lab, place)).Cast<Color?>().FirstOrDefault() ?? others.MaxBy(Free);

        float Free(Color color) => around.Length == 0 ? Clear : around.Min(other => Vector3.Distance(other, color.Lab));
    }

    /// <summary>Which countries lie side by side anywhere.</summary>
    bool[,] Borders()
    {
        bool[,] meet = new bool[own.Length, own.Length];
        for (int r = 0; r < land.Length; r++)
            foreach (int n in land[r].in_land)
                if (ownerOf(r) is >= 0 and var a && ownerOf(n) is >= 0 and var b && a != b) meet[a, b] = meet[b, a] = true;
        return meet;
    }
}
