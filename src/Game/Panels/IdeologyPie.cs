using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>How people think: a piece for each ideology.</summary>
sealed class IdeologyPie : Node
{
    readonly Image[] pieces = Many(5, i => new Image { Pie = true, Color = Col_Ideologies[i] });

    public IdeologyPie() => this.On(Surface.Dial).Holds(pieces.Reverse().Select(piece => piece.Inside(1, 1, 1, 1)).ToArray());

    /// <param name="all">What the shares add up to; 0 leaves it empty.</param>
    public void Show(float[] shares, float all)
    {
        float sum = 0;
        for (int i = 0; i < pieces.Length; i++) pieces[i].Fill = all > 0 ? (sum += shares[i]) / all : 0;
    }
}

/// <summary>The pie with its names beside it. The ideology that rules is marked, one that nobody has isn't named.</summary>
sealed class IdeologyChart : Node
{
    readonly IdeologyPie pie = new();
    readonly Node[] rows = Many(5, _ => new Node());
    readonly Label[] names = Many(5, _ => new Label(TextStyle.Row));

    /// <param name="step">From one name to the next.</param>
    public IdeologyChart(float step)
    {
        for (int i = 0; i < rows.Length; i++)
            rows[i].On(Surface.None, Color.Hex(0xD8AC58)).Size(0, 19).Holds(new Image { Round = true, Color = Col_Ideologies[i] }.Size(8, 8).Inside(left: 6), names[i].Inside(left: 20, right: 4));
        this.On(Surface.Well).Holds(pie.Size(90, 90).Inside(left: 11), new Column(gap: step - 19) { rows }.Size(0, 5 * step - (step - 19)).Inside(left: 111, right: 7));
    }

    /// <param name="words">The names of the ideologies.</param>
    public void Show(float[] shares, float all, int ruling, string[] words)
    {
        pie.Show(shares, all);
        for (int i = 0; i < rows.Length; i++)
        {
            int percent = all > 0 ? (int)(shares[i] / all * 100) : 0;
            (rows[i].Shown, rows[i].Surface, names[i].Text) = (percent > 0, i == ruling ? Surface.Note : Surface.None, $"{words[i]} ({percent})");
        }
    }
}
