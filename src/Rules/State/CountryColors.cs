using Engine;

namespace Rules;

// No two living countries look alike on the map.
partial class World
{
    const int triesForColor = 100;

    internal void Countries_Do_Make_Color_Unique()
    {
        for (int i = 0; i < Scene_NumberOf_Countries; i++)
            if (Ctrs_isAlive[i]) Country_Do_Make_Color_Unique(i);
    }

    /// <summary>Darkens one channel after the other, a little more at each try, until nobody else alive has nearly that colour.</summary>
    internal void Country_Do_Make_Color_Unique(int _cID)
    {
        for (int attempt = 0; attempt < triesForColor; attempt++)
        {
            if (!HasTwin(_cID)) return;
            ref var color = ref Ctrs_Colors[_cID];
            float less = .03f + attempt * .001f;
            color = dice.Below(3) switch
            {
                0 => color with { R = Math.Clamp(color.R - less, 0, 1) },
                1 => color with { G = Math.Clamp(color.G - less, 0, 1) },
                _ => color with { B = Math.Clamp(color.B - less, 0, 1) },
            };
        }
        Noted?.Invoke($"Could not make color fully unique for country {_cID} after {triesForColor} attempts");
    }

    bool HasTwin(int country)
    {
        for (int k = 0; k < Scene_NumberOf_Countries; k++)
            if (k != country && Ctrs_isAlive[k] && ApproximatelySameColor(Ctrs_Colors[k], Ctrs_Colors[country])) return true;
        return false;
    }
}
