namespace Game;

// Stocks, their changes, armies and mood of the country in turn, above the map.
partial class GamePlayScr
{
    void RefreshMainBar(int country) { }

    /// <summary>Their number shines up for a moment.</summary>
    void HighlightArmies() { }
}
