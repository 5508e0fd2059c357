namespace Game;

/// <summary>
/// The scenario on the table, what it was taken from, and how it will be played.
/// One with changes that aren't saved outlives the menu: the stage keeps it while the player is in a game.
/// </summary>
/// <param name="Number">Its place among the official scenarios of its map, or among the player's own. -1: nothing has been read yet.</param>
sealed record ChosenScenario(EditedScenario Edited, bool IsOfficial, int Number)
{
    /// <summary>When the player's own file was written. If that is later now, another window has done it.</summary>
    public long Time { get; set; }

    /// <summary>An official one as the language gave it: a name that still stands so follows when the language changes.</summary>
    public Data_Scenario? Given { get; set; }

    public int Difficulty { get; set; }
    public bool[] IsPlayer { get; } = new bool[World.Scene_NumberOf_Countries];
}
