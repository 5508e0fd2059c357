namespace Engine;

/// <summary>What a container can stand on.</summary>
public enum Surface
{
    None,

    /// <summary>Can't be seen: the gaps between the boxes of a page belong to it, and a press there meets nothing behind.</summary>
    Page,

    /// <summary>Sunken: values, texts, lists that a press empties.</summary>
    Well,

    /// <summary>Raised, without a press: the parts of a page.</summary>
    Card,

    /// <summary>A free place.</summary>
    Slot,

    /// <summary>Only a line around, in its colour.</summary>
    Edge,

    /// <summary>A sentence in the colour of its mood.</summary>
    Note,

    /// <summary>A window without corner angles.</summary>
    Plate,

    /// <summary>Dark glass on a map.</summary>
    Glass,

    /// <summary>The bar along the upper edge of the screen.</summary>
    Bar,

    /// <summary>The faint compass behind a short text in a large window.</summary>
    Compass,

    /// <summary>A line below a heading, gone at both ends.</summary>
    Underline,

    /// <summary>Round, with a ring: under the parts of a pie.</summary>
    Dial,

    /// <summary>Evening over the lower part of a map, so that a panel there stands out.</summary>
    Dusk,

    /// <summary>One side of a contest: its colour comes in from the left. The other one is Against.</summary>
    Side,
    Against,

    /// <summary>A band for a verdict in its colour, gone at both ends.</summary>
    Verdict,
}
