/*
 * Each constant holds its own name as text, so AUD_Music_Track_1, which SwitchSound hands to the
 * speaker, is "AUD_Music_Track_1".
 */
namespace Game;

/// <summary>The files of assets/sounds by their names.</summary>
public static class Sounds
{
    /// <summary>
    /// Through nameof a renamed constant changes its text as well, so the sound file has to be
    /// renamed with it. A misspelt name at a caller doesn't compile.
    /// </summary>
    public const string
        AUD_UI_Clicked_Standard = nameof(AUD_UI_Clicked_Standard),
        AUD_UI_Clicked_Heavy = nameof(AUD_UI_Clicked_Heavy),
        AUD_UI_Switched_Light = nameof(AUD_UI_Switched_Light),
        AUD_UI_Switched_Heavy = nameof(AUD_UI_Switched_Heavy),
        AUD_Troop_Selected = nameof(AUD_Troop_Selected),
        AUD_Troop_Unselected = nameof(AUD_Troop_Unselected),
        AUD_Troop_Hired = nameof(AUD_Troop_Hired),
        AUD_Troop_Disbanded = nameof(AUD_Troop_Disbanded),
        AUD_Troop_Switched = nameof(AUD_Troop_Switched),
        AUD_Army_Moved_Walk = nameof(AUD_Army_Moved_Walk),
        AUD_Building_Built = nameof(AUD_Building_Built),
        AUD_Building_Destroyed = nameof(AUD_Building_Destroyed),
        AUD_Upgrade_Added = nameof(AUD_Upgrade_Added),
        AUD_Upgrade_Removed = nameof(AUD_Upgrade_Removed),
        AUD_Upgrade_Upgraded = nameof(AUD_Upgrade_Upgraded),
        AUD_Music_Track_1 = nameof(AUD_Music_Track_1);
}
