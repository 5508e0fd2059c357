using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>
/// A division, an upgrade or a building below the slider of a strike: how strongly it is hit, what it will have left, and a cross over what will be lost.
/// Below stands its ring: 0 in the middle of the strike, a dash is spared.
/// </summary>
sealed class StrikeTarget
{
    static readonly Color[] colorsOfRings = [Color.Hex(0xFF7A66), Color.Hex(0xF0A541), Color.Hex(0xE6C24C), Color.Hex(0xC9B98A)];
    static readonly Color spared = Color.Hex(0x6E7782);

    readonly Bar health;
    readonly Image damage = new() { Color = default }, cross = new("ph:x-bold") { Color = Color.Hex(0xFFD9D2), Shown = false };
    readonly Node edge = new() { Shown = false };
    readonly Label ring = new(TextStyle.Value, Align.Center);
    float before;

    public StrikeTarget(Node tile, Bar health)
    {
        this.health = health;
        tile.Holds(damage.Inside(left: 1, right: 1, top: 20.5f, bottom: 35.5f), cross.Size(34, 34).Inside(top: 29), edge.On(Surface.Edge, colorsOfRings[0]).Inside(0, 0, 0, 0));
        Place = new Node { tile.Inside(top: 0), ring.Inside(left: 0, right: 0, bottom: 3) }.Size(tile.Width, 124);
    }

    public Node Place { get; }

    /// <param name="strength">Up to 100; 0: nothing stands there.</param>
    public void Show(float strength) => before = strength;

    /// <summary>The strength that a strike would take from it.</summary>
    public float LossBy(char ring, int points) => IsHit(ring) ? before - World.LeftAfterStrike(before, points) : 0;

    bool IsHit(char ring) => ring != '-' && before > 0;

    /// <param name="by">The ring that it lies in, or '-'.</param>
    /// <param name="points">The strength that it loses.</param>
    public void Hit(char by, int points)
    {
        bool isHit = IsHit(by);
        int left = isHit ? World.LeftAfterStrike(before, points) : (int)before;
        bool isLost = isHit && left == 0;
        (health.Fill, health.Lost) = isHit ? (left / 100f, (before - left) / 100) : (before / 100, 0);
        damage.Color = isHit ? Col_Panel_DarkRed with { A = isLost ? .65f : points / 100f } : default;
        (cross.Shown, edge.Shown) = (isLost, isHit && by == '0');
        (ring.Text, ring.Color) = (by == '-' ? "–" : $"{by}", isHit ? colorsOfRings[by - '0'] : spared);
    }
}

/// <summary>An upgrade or a building, as large as a division is high.</summary>
sealed class ThingTile
{
    readonly Node card = new();
    readonly Image icon = new() { Round = true };
    readonly Label name = new(TextStyle.Strong, Align.Center);
    readonly Node healthOfBuilding = new();

    public ThingTile()
    {
        card.On(Surface.Card).Inside(0, 0, 0, 0).Holds(
            name.Size(0, 14).Inside(left: 3, right: 3, top: 4), icon.Size(46, 46).Inside(top: 23),
            healthOfBuilding.Size(0, 10).Inside(left: 8, right: 8, bottom: 12).Holds(new Image(G_Ico_Heal).Size(8, 8).Inside(left: 0), Health.Size(0, 6).Inside(left: 12, right: 0)));
        Place = new Node { card }.On(Surface.Well).Size(96, 106);
    }

    public Node Place { get; }
    public Bar Health { get; } = new() { IsStrength = true };

    public void Clear() => card.Shown = false;

    public void Show(string picture, string words, bool hasHealth)
    {
        (card.Shown, healthOfBuilding.Shown) = (true, hasHealth);
        (icon.Picture, name.Text) = (picture, words);
    }
}
