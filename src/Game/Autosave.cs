using Engine;

namespace Game;

// The game is saved without being asked: before each turn of the player, and when he leaves it.
partial class GamePlayScr
{
    /// <summary>
    /// The game as it was when the player ended his turn, while the others play:
    /// saved in their midst, it would go on with one of their countries in his hands. Null when it is his turn, or he only watches.
    /// </summary>
    internal MemoryStream? EndedTurn { get; set; }

    internal void TakeTurnBack(MemoryStream turn)
    {
        bool isTutorial = World.Game_Is_Tutorial;
        GoTo(MapView.Pictures, () => Saved(Stage, SavedGames.Unpack(turn), SavedGames.Autosave, new Dice(Stage.Seed()), isTutorial), World.Game_MapForSet_ID);
    }

    /// <summary>Of a lesson nothing is kept, nor where nothing can be written, which the player knows.</summary>
    bool IsKept => Stage.Folders.IsWritable && !World.Game_Is_Tutorial;
    internal bool Autosaves => IsKept && IsOn("SET_P_Other_0");

    /// <summary>Nothing is left to lead: the last good turn is worth more.</summary>
    bool IsLost => EndedTurn is null && World.Scene_GameMode_ID != GameMode.Watching && !World.Ctrs_isAlive[World.Scene_Country_Currenting_ID] && World.Scene_NumberOf_Players_Alive <= 0;

    /// <returns>False when something that the player would miss couldn't be saved.</returns>
    internal bool Autosave()
    {
        if (!IsKept || IsLost) return true;
        int slot = SlotOfAutosave();
        if (slot < 0)
        {
            Stage.Log.Trouble(new IOException("All places for saved games are taken, so this game isn't saved."));
            return false;
        }
        // A player may still rescue it, or a later version read it.
        if (SlotCard.IsRefused(Stage, slot) && !SavedGames.PutAside(Stage.Log, slot)) return false;
        if (!(EndedTurn is { } turn ? IsWritten(() => SavedGames.Write(Stage.Folders, slot, turn)) : SaveInSlot(slot))) return false;
        Stage.Settings.Set(MarkOf(slot), MarkNow(slot));
        return true;
    }

    static string MarkOf(int slot) => $"DAT_P_Slot_Auto_{slot}";

    /// <summary>By which window, and when: a file that has come later is the player's own.</summary>
    string MarkNow(int slot) => $"{Stage.Folders.Window} {SavedGames.TimeOf(Stage.Folders, slot)}";

    /// <summary>
    /// The first one. But another window may save there, and a game may lie there that would be lost: of a newer version,
    /// or without autosave one that the player has saved himself. Then it is the last free one, and the same again the next time. -1: there is none.
    /// </summary>
    int SlotOfAutosave()
    {
        bool IsFree(int slot) => !SavedGames.Exists(Stage.Folders, slot);
        bool IsOwn(int slot) => Stage.Settings.Text(MarkOf(slot)) == MarkNow(slot);
        bool isNewer = SlotCard.In(Stage, SavedGames.Autosave) is { Version: > World.DataVersion };
        if (Stage.Folders.Window == 0 && (Autosaves && !isNewer || IsFree(SavedGames.Autosave) || IsOwn(SavedGames.Autosave))) return SavedGames.Autosave;
        var others = Enumerable.Range(1, SharedWords.SaveSlots - 1).Reverse();
        int own = others.FirstOrDefault(IsOwn, -1);
        return own > 0 ? own : others.FirstOrDefault(IsFree, -1);
    }

    /// <summary>
    /// While the others play and in a lesson, nothing of the game can be lost; on the way to another scene the player has given it up.
    /// But a scenario may wait in the menu that he has changed and not saved: only that is lost then.
    /// </summary>
    protected override Question? BeforeLeaving
    {
        get
        {
            if (!World.ComputersPlay && !World.Game_Is_Tutorial && !Panel<LoadingScreen>().IsOpen) return Pause.Quitting(Stage.Quit);
            return Stage.Unsaved is null ? null : Pause.Quitting(KeepAndQuit);
        }
    }

    protected override bool Keep()
    {
        Panel<SavedSlots>().FinishSaving();
        // Who is on his way to another scene has given this game up, unless a mistake in the others' turn has sent him back.
        return Panel<LoadingScreen>().IsOpen && EndedTurn is null || Autosave();
    }
}
