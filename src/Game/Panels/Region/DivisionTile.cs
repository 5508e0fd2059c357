using Engine;

namespace Game;

/// <summary>What a tile shows of a division. Bar and morale go from 0 to 1.</summary>
public readonly record struct DivisionFace(string Name, string Flag, string Rank, string Weapon, string Cloth, Color Uniform, float Bar, float Morale);

/// <summary>A division: flag, rank, its weapon on cloth in the colour of its country, strength, morale. Small ones, in battles, have no flag.</summary>
public sealed class DivisionTile
{
    readonly Image flag = new(), rank = new(), weapon = new(), cloth = new();
    readonly Bar morale = new() { Color = Color.Hex(0x4F9FDC) };

    public DivisionTile(bool isSmall, string sends = "")
    {
        Button = new Choice(sends, look: Look.Card) { Shown = false };
        if (isSmall)
            Button.Inside(0, 0, 0, 0).Holds(
                cloth.Inside(left: 1, right: 1, top: 14, bottom: 20), weapon.Size(20, 20).Inside(top: 18), rank.Size(10.5f, 10.5f).Inside(top: 2.2f),
                Strength.Size(0, 4).Inside(left: 2.5f, right: 2.5f, top: 46), morale.Size(0, 4).Inside(left: 2.5f, right: 2.5f, top: 53));
        else
            Button.Inside(0, 0, 0, 0).Holds(
                cloth.Inside(left: 1, right: 1, top: 20.5f, bottom: 35.5f), weapon.Size(36, 36).Inside(top: 28),
                flag.Size(16, 11).Inside(left: 4, top: 4.5f), rank.Size(12.5f, 12.5f).Inside(right: 4, top: 4),
                new Image(G_Ico_Heal).Size(7, 7).Inside(left: 4.5f, top: 78), Strength.Inside(left: 14, right: 5, top: 79.2f),
                new Image("gi:trumpet-flag") { Color = Color.Hex(0x7FBFF0) }.Size(8, 8).Inside(left: 4, top: 90), morale.Inside(left: 14, right: 5, top: 91.8f));
        Place = new Node { Button }.On(Surface.Well).Size(isSmall ? 25 : 50, isSmall ? 62 : 106);
    }

    /// <summary>Where it stands, empty without a division.</summary>
    public Node Place { get; }
    public Choice Button { get; }
    internal Bar Strength { get; } = new() { IsStrength = true };

    /// <param name="division">Null: the place is empty.</param>
    public void Show(DivisionFace? division)
    {
        Button.Shown = division is not null;
        Button.Chosen = false;
        Button.Color = Engine.Button.Usual;
        weapon.Color = Color.Hex(0xFFF8EA);
        if (division is not { } shown) return;
        Button.Hint(shown.Name);
        (flag.Picture, rank.Picture, weapon.Picture, cloth.Picture, cloth.Color) = (shown.Flag, shown.Rank, shown.Weapon, shown.Cloth, shown.Uniform with { A = 1 });
        (Strength.Fill, morale.Fill) = (shown.Bar, shown.Morale);
    }

    /// <summary>It has fallen, and stays in sight.</summary>
    public void ShowLost()
    {
        Button.Color = Col_Panel_DarkRed;
        (rank.Picture, cloth.Color, weapon.Color) = (G_Rangs[0], Color.Hex(0x6E2A25), Color.Hex(0x9A7B74));
        Strength.Fill = morale.Fill = 0;
    }
}

/// <summary>How many divisions of each class stand below: a plate over each class, the rest is empty.</summary>
public sealed class ClassStrip
{
    readonly float step;
    readonly Label[] counts = Placing.Many(3, _ => new Label(TextStyle.Count));
    readonly Node[] plates;

    /// <param name="step">From one division to the next.</param>
    public ClassStrip(float step, Image[] icons)
    {
        this.step = step;
        plates = Placing.Many(3, i => new Node { icons[i].Size(11, 11).At(-5, 0), counts[i].Size(10).At(8, 0) }.On(Surface.Card));
        Row = new Row(gap: step > 30 ? 2 : 1) { plates, new Node().On(Surface.Well) }.Size(0, 15);
    }

    public Row Row { get; }

    /// <param name="classes">By class, beginning with 0 for none.</param>
    /// <param name="showsPlaces">Whether free places lie below, too.</param>
    public void Show(ReadOnlySpan<int> classes, bool showsPlaces = true)
    {
        int all = 0;
        for (int i = 0; i < 3; i++)
        {
            int count = classes[i + 1];
            all += count;
            plates[i].Shown = count > 0;
            counts[i].Text = $"{count}";
            if (count > 0) plates[i].Size(step * count - (step > 30 ? 2 : 1));
        }
        Row.Children[^1].Shown = showsPlaces && all < World.Scene_NumberOf_Divisions;
    }
}
