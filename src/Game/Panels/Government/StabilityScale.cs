using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Lies on a map and tells its colours: from 0 to 100.</summary>
sealed class StabilityScale : Node
{
    readonly Label name = new(TextStyle.Note);

    public StabilityScale(Color[] colors) => this.On(Surface.Glass).Size(160, 17).Holds(
        name.Size(58).Inside(left: 7),
        new Label(TextStyle.Note, Align.Right) { Text = "0" }.Size(10).Inside(right: 93),
        new Row(gap: -1) { colors.Select(color => new Image { Color = color }.Size(4.15f, 6)) }.Size(64, 6).Inside(right: 26),
        new Label(TextStyle.Note) { Text = "100" }.Size(18).Inside(right: 4));

    /// <param name="words">What is shown.</param>
    public void Show(string words) => name.Text = words;
}
