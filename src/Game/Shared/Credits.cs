namespace Game;

/// <summary>What the manual shows besides its own words, because a licence asks for it. All sources: assets/CREDITS.md.</summary>
public static class Credits
{
    public const string Shown = "Icons by Lorc, Delapouite and the other contributors of Game-icons, CC BY 3.0; colours changed";
}
