using Engine;

namespace Game;

/// <summary>
/// The controls of a design; each window places them its own way. Nothing counts before the window takes the Design.
/// </summary>
/// <param name="name">Stands before what the buttons send: " flag", " color", " ideology" and " governance".</param>
/// <param name="pickIdeology">Asks the player: gets the present one, and who takes the new one.</param>
public sealed class CountryDesigner(SharedScr scene, string name, Action<int, Action<int>> pickIdeology, Action<int, Action<int>> pickGovernance) : IHolder
{
    string IHolder.Names => name;

    public TextField Name { get; } = NameField();
    public Image Flag { get; } = new("flag/-1");
    public Image Color { get; } = new("maps/relief") { Framed = true };

    /// <summary>Flag, colour, ideology and governance, as their words stand in the language stores.</summary>
    public Button[] Changes { get; } =
    [
        new(name + " flag", "ph:flag-fill") { Left = true }, new(name + " color", G_Ico_Color) { Left = true },
        new(name + " ideology", "gi:vote") { Left = true }, new(name + " governance", "gi:greek-temple") { Left = true },
    ];

    int flag, ideology, governance;
    string given = "";

    public CountryDesign Design
    {
        // A country isn't called by blanks: then it keeps the name that it has.
        get => new(Name.Text.Trim() is { Length: > 0 } name ? name : given, flag, Color.Color, ideology, governance);
        set
        {
            (Name.Text, flag, Color.Color, ideology, governance) = value;
            given = value.Name;
            Flag.Picture = SharedScr.FlagPicture(flag);
        }
    }

    /// <summary>A new country waits for its name: the first letter replaces the one that it has.</summary>
    public void AskForName()
    {
        scene.Scene.Focused = Name;
        Name.Anchor = 0;
    }

    [Button(" flag")]
    void ChangeFlag() => scene.Panel<FlagPicker>().Pick(flag, FlagPicker.OfCountries, scene.Texts.Other_CountryFlag_S, chosen => Design = Design with { Flag = chosen });

    [Button(" color")]
    void ChangeColor() => scene.Panel<ColorPicker>().Pick(chosen => Color.Color = chosen);

    [Button(" ideology")]
    void ChangeIdeology() => pickIdeology(ideology, chosen => ideology = chosen);

    [Button(" governance")]
    void ChangeGovernance() => pickGovernance(governance, chosen => governance = chosen);
}
