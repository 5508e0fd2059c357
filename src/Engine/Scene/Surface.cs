namespace Engine;

/// <summary>What a container can stand on.</summary>
public enum Surface
{
    None,

    /// <summary>Sunken: values, texts, lists that a press empties.</summary>
    Well,

    /// <summary>Raised, without a press: the parts of a page.</summary>
    Card,

    /// <summary>A free place.</summary>
    Slot,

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
}
