using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Nothing but the map, for a picture of it. The next press on it, wherever it lands, brings back what was there.</summary>
public sealed class PhotoMode(GamePlayScr game) : GamePanel(game)
{
    readonly Layer main = new() { Shown = false };

    public override Node Main => main;

    /// <summary>The map can still be moved.</summary>
    public override Color? Shade => null;
    public override bool Clicks => false;

    /// <summary>Nothing to see or to hit, only a key to leave with.</summary>
    public override void Layout() => main.Holds(new Node { new Cover("photo end") { Key = Key.Escape, Color = default }.Inside(0, 0, 0, 0) }.Size(1, 1).At(-400, -225));

    [Button("photo end")] void End() => Close();

    [Button("vie button photo")] void PhotoOfMode() => Open();
}
