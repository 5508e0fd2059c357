namespace Game;

partial class GamePlayScr
{
    /// <summary>Writes the running game into the slot. When that fails, the old file is still there and the player is told.</summary>
    /// <returns>Whether it is saved.</returns>
    public bool Data_Save(int _Slot_ID)
    {
        try
        {
            SavedGames.Write(Stage.Folders, _Slot_ID, World.Store());
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Stage.Log.Trouble(error);
            return false;
        }
    }

    /// <summary>Saves, and only then tells the list of slots what lies there.</summary>
    public bool SaveInSlot(int slot)
    {
        World.Scene_Slot_ID = slot;
        if (!Data_Save(slot)) return false;
        int c = World.Scene_Country_Currenting_ID;
        var settings = Stage.Settings;
        settings.Set($"DAT_P_Slot_Flag_ID_{slot}", World.Ctrs_ID_Of_Flag[c]);
        settings.Set($"DAT_P_Slot_Turn_{slot}", World.Scene_Turn_ID);
        settings.Set($"DAT_P_Slot_Map_{slot}", World.Scene_Map_ID);
        settings.Set($"DAT_P_Slot_Bundle_{slot}", World.Game_BundleCode_ForSaveLoad);
        settings.Set($"DAT_P_Slot_Color_{slot}", String_Return_Of_Color(World.Ctrs_Colors[c]));
        settings.Set($"DAT_P_Slot_Country_{slot}", c);
        return true;
    }
}
