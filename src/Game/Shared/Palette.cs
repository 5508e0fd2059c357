using Engine;

namespace Game;

/// <summary>Colours with a meaning, the same on every panel and in every theme.</summary>
public static class Palette
{
    /// <summary>By ideology. The reddish ones differ in how bright they are.</summary>
    public static readonly Color[] Col_Ideologies = [Color.Hex(0x9AA3AD), Color.Hex(0x4E8FD0), Color.Hex(0xE3B341), Color.Hex(0xF07A6E), Color.Hex(0x6B4C3E)];

    /// <summary>Of a battle, and of a division that is no more.</summary>
    public static readonly Color Col_Result_Positive = Color.Hex(0x4FA36B), Col_Result_Negative = Color.Hex(0xB34A40), Col_Panel_DarkRed = Color.Hex(0x5A2420);

    /// <summary>A stock grows, stays, shrinks; the last is also the price that can't be paid.</summary>
    public static readonly Color Col_Resources_Positive = Color.Hex(0x7CC576), Col_Resources_Neutral = Color.Hex(0xECE8DC), Col_Resources_Negative = Color.Hex(0xEC6A5E);

    /// <summary>What waits for the player: a proposal or a notice that is neither good nor bad; an agreement or good news; a refusal, a war or bad news. The last is the threat in a letter.</summary>
    public static readonly Color Col_Event_Blue = Color.Hex(0x62A9DC), Col_Event_Positive = Color.Hex(0x7BC475), Col_Event_Negative = Color.Hex(0xEB695D),
        Col_Event_Warning = Color.Hex(0xF0A541);

    /// <summary>What a country is to the one that looks. The own one is drawn as an ally.</summary>
    public static readonly Color Col_DiplomacyStatus_Owner = Color.Hex(0xE8C15A), Col_DiplomacyStatus_Vassal = Color.Hex(0xB98BD6),
        Col_DiplomacyStatus_Ally = Color.Hex(0x5CB270), Col_DiplomacyStatus_Trade = Color.Hex(0x4FA3D9), Col_DiplomacyStatus_Enemy = Color.Hex(0xDB5146),
        Col_DiplomacyStatus_Neutral = Color.Hex(0x5C6671);

    /// <summary>Land that is chosen, or what a press on it does. Their alpha is that of no country.</summary>
    public static readonly Color Col_LandRegion_Selected = Color.Hex(0xFFE2A0) with { A = .86f }, Col_LandRegion_Move = Mark(0x66BE74),
        Col_LandRegion_Swap = Mark(0x5B9FC4), Col_LandRegion_Attack = Mark(0xD9483B), Col_LandRegion_Talk = Mark(0xE9A93A), Col_LandRegion_Colonise = Mark(0xA9C95A);

    static Color Mark(uint color) => Color.Hex(color) with { A = .9f };
}
