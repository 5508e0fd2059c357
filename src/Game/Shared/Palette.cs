using Engine;

namespace Game;

/// <summary>Colours with a meaning, the same on every panel and in every theme.</summary>
public static class Palette
{
    /// <summary>A stock grows, stays, shrinks; the last is also the price that can't be paid.</summary>
    public static readonly Color Col_Resources_Positive = Color.Hex(0x7CC576), Col_Resources_Neutral = Color.Hex(0xECE8DC), Col_Resources_Negative = Color.Hex(0xEC6A5E);

    /// <summary>What waits for the player: a proposal, an agreement, a refusal or a war, a notice.</summary>
    public static readonly Color Col_Event_Blue = Color.Hex(0x62A9DC), Col_Event_Positive = Color.Hex(0x7BC475), Col_Event_Negative = Color.Hex(0xEB695D),
        Col_Event_Warning = Color.Hex(0xF0A541);
}
