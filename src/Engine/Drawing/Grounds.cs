using SkiaSharp;

namespace Engine;

/// <summary>What surfaces are made of where a panel names no colour: shades between those of the player's theme.</summary>
sealed class Grounds(Theme theme)
{
    readonly SKColor panel = theme.Panel.Pixel(), raised = theme.Raised.Pixel(), selected = theme.Selected.Pixel();

    public SKColor Sunken { get; } = theme.Sunken.Pixel();
    public SKColor Hint => Sunken.Mix(panel, .13f);
    public SKColor RoundOff => panel.Mix(raised, .15f);
    public SKColor Tab => panel.Mix(raised, .25f);
    public SKColor Row => panel.Mix(raised, .73f);
    public SKColor Card => raised;
    public SKColor RowHovered => raised.Mix(selected, .3f);

    /// <summary>Of what the pointer passes in a list: brass is for what is chosen.</summary>
    public SKColor EdgeHovered => selected.Lighter(.27f);
    public SKColor Chip => raised.Mix(selected, .42f);
    public SKColor TabChosen => raised.Mix(selected, .5f);
    public SKColor Knob => raised.Mix(selected, .78f);
}
