using Engine;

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

    /// <summary>As it was taken. What an official one still calls as its language did then follows when the language changes.</summary>
    public Data_Scenario Given { get; set; } = Edited.Data.Copy();

    public int Difficulty { get; set; }
    public bool[] IsPlayer { get; } = new bool[World.Scene_NumberOf_Countries];

    /// <summary>The program ends, and nobody can be asked any more: the changes become a scenario of their own, whose name tells where it comes from.</summary>
    public void KeepAsNew(Stage stage, SharedWords words)
    {
        string name = words.Recovered(Edited.Data.Scn_String_Variables[ScenarioText.Name]);
        stage.Log.Attempt(() =>
        {
            if (new OwnScenarios(stage.Folders).Add(Edited.Map, Edited.Named(name)) < 0) throw new IOException($"All places for scenarios are taken, so {name} isn't saved.");
        });
        stage.Unsaved = null;
    }
}
