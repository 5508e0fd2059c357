using Engine;

namespace Rules;

/// <summary>Colours that stand for something of the world, by its number.</summary>
public sealed partial class Storage_Colors_Scr
{
    public readonly Color[] Cols_MapZones_Major = new Color[128], Cols_MapZones_Minor = new Color[128];
    public readonly Color[] Cols_FormableCountries_Major = new Color[World.Scene_NumberOf_FormableCountries],
        Cols_FormableCountries_Minor = new Color[World.Scene_NumberOf_FormableCountries];

    /// <summary>Plains, mountains.</summary>
    public readonly Color[] Cols_Landscapes = new Color[2];

    /// <summary>Stability 0 to 4, 5 to 9 and so on; the last also for 100.</summary>
    public readonly Color[] Col_Stabilities = new Color[20];

    /// <summary>What a plan can give to a country.</summary>
    public readonly Color[] Cols_Countries_Eventual = new Color[26];

    public Storage_Colors_Scr()
    {
        var file = DataFile.Beside(typeof(Storage_Colors_Scr), "palette.txt");
        foreach (var line in file.Lines)
            (file.Text(line, 0) == "stability" ? Col_Stabilities : Cols_Landscapes)[file.Number(line, 1)] = file.Color(line, 2);
        file.Check();
    }

    /// <summary>Land of the same group that belongs to others.</summary>
    public static Color Minor(Color major) => Color_Return_AlphaASWhite(major, .55f);
}
