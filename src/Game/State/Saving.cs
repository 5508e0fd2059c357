using Engine;

namespace Game;

partial class World
{
    /// <summary>Writes the running game into the slot. When that fails, the old file is still there and the player is told.</summary>
    /// <returns>Whether it is saved.</returns>
    public bool Data_Save(int _Slot_ID)
    {
        Store();
        try
        {
            SavedGames.Write(Scene.Stage.Folders, _Slot_ID, _Data);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Scene.Stage.Log.Trouble(error);
            return false;
        }
    }

    /// <summary>Brings the record up to date with the running game.</summary>
    public Data_Game Store()
    {
        MirrorGame(saves: true);
        for (int k = 0; k < Scene_NumberOf_News; k++) MirrorNews(saves: true, k);
        for (int o = 0; o < Scene_NumberOf_Organizations; o++) MirrorOrganization(saves: true, o);
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
        {
            MirrorCountry(saves: true, c);
            MirrorMasks(saves: true, c);
            for (int o = 0; o < Scene_NumberOf_Countries; o++) MirrorPair(saves: true, c, o);
        }
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++) MirrorLand(saves: true, r);
        for (int s = 0; s < Scene_NumberOf_Regions_Sea; s++) MirrorSea(saves: true, s);
        return _Data;
    }

    /// <summary>Saves, and only then tells the list of slots what lies there.</summary>
    public bool SaveInSlot(int slot)
    {
        Scene_Slot_ID = slot;
        if (!Data_Save(slot)) return false;
        int c = Scene_Country_Currenting_ID;
        var settings = Scene.Stage.Settings;
        settings.Set($"DAT_P_Slot_Flag_ID_{slot}", Ctrs_ID_Of_Flag[c]);
        settings.Set($"DAT_P_Slot_Turn_{slot}", Scene_Turn_ID);
        settings.Set($"DAT_P_Slot_Map_{slot}", Scene_Map_ID);
        settings.Set($"DAT_P_Slot_Bundle_{slot}", Game_BundleCode_ForSaveLoad);
        settings.Set($"DAT_P_Slot_Color_{slot}", String_Return_Of_Color(Ctrs_Colors[c]));
        settings.Set($"DAT_P_Slot_Country_{slot}", c);
        return true;
    }
}
