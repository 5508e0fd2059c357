using Engine;

namespace Game;

/// <summary>Numbers as the player reads them.</summary>
public static class ReadNumber
{
    /// <summary>1234567 as "1 234 567". Numbers that no stock can reach give an empty text.</summary>
    public static string String_Do_Return_Number_With_Spaces(float _TheNumbera)
    {
        int number = float.IsNaN(_TheNumbera) ? 0 : (int)Math.Clamp((double)_TheNumbera, int.MinValue, int.MaxValue);
        return number is >= 1_000_000_000 or <= -1_000_000 ? "" : number.ToString("#,0", Label.Spaces);
    }
}
