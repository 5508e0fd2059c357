using Engine;

namespace Game;

/// <summary>What the windows to choose have in common.</summary>
static class Choosing
{
    /// <summary>Accept and cancel, at the foot of each of them.</summary>
    public static Row Decide(string accepts, string cancels, Label[] words) => Decide(new Button(accepts, "ph:check-bold", Look.Main) { Key = Key.Enter }, cancels, words);

    public static Row Decide(Button accept, string cancels, Label[] words) => new Row(gap: 4)
    {
        accept.Says(words[0]).Size(0, 29),
        new Button(cancels, "ph:x-bold") { Key = Key.Escape }.Says(words[1]).Size(111, 29),
    }.Size(0, 29);
}
