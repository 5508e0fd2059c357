namespace Game;

partial class GamePlayScr
{
    /// <summary>Writes the running game into the slot. When that fails, the old file is still there and the player is told.</summary>
    /// <returns>Whether it is saved.</returns>
    public bool Data_Save(int _Slot_ID) => IsWritten(() => SavedGames.Write(Stage.Folders, _Slot_ID, World.Store()));

    bool IsWritten(Action write) => Stage.Log.Attempt(write);

    SlotWords WordsOfSlots => new(Texts[Warning.EmptySlot], Texts[Warning.LostSave], Load: (Texts[Heading.LoadSave], Texts[Phrase.LoadSave]),
        Overwrite: (Texts[Heading.OverwriteSave], Texts[Phrase.OverwriteSave]), Delete: (Texts[Heading.DeleteSave], Texts[Phrase.DeleteSave]));

    /// <summary>Saves, and only then tells the list of slots what lies there.</summary>
    public bool SaveInSlot(int slot)
    {
        World.Scene_Slot_ID = slot;
        if (!Data_Save(slot)) return false;
        SlotCard.Remember(Stage, slot, World._Data);
        return true;
    }
}
