using Engine;

namespace Game;

/// <summary>
/// A page of the country panel. It fills Main, which is as large as the panel below its tabs; where a card of a country stands beside it, it leaves that room free.
/// A new page is a type like this, and a line in PanelList.cs.
/// </summary>
public abstract class CountryPage(GamePlayScr game) : GamePanel(game)
{
    /// <summary>The room below the tabs, the width of a card, and what lies between them.</summary>
    public const float Width = 754.4f, Height = 337, Card = 250, Gap = 5.2f;

    readonly Node content = new() { Shown = false };
    public override Node Main => content;
    public override IEnumerable<Node> Layers => [];

    /// <summary>0 country, 1 news, 2 organizations, 3 diplomacy, 4 map.</summary>
    public abstract int Tab { get; }

    /// <summary>Whether the card of the own country stands on the left, and that of the other one on the right.</summary>
    public virtual bool HasOwnCard => false;
    public virtual bool HasOtherCard => false;

    /// <summary>Where the arrow leads back to. Null: there is none.</summary>
    public virtual CountryPage? BackTo => null;

    /// <summary>Brings it up to date: before it is shown, and after something has changed.</summary>
    public virtual void Refresh() { }

    internal CountryPanel Frame => Game.Panel<CountryPanel>();
}

/// <summary>A section of the government's page: it fills Main below the row of section buttons.</summary>
public abstract class GovernmentPage(GamePlayScr game) : CountryPage(game)
{
    public const float Inner = Width - Card - Gap - 24;

    public override int Tab => 0;
    public override bool HasOwnCard => true;

    /// <summary>Its place among the section buttons.</summary>
    public abstract int Section { get; }
}
