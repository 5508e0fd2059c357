using Engine;

namespace Game;

// What colours the regions of the map: the place r is that of region r, the place 1024 + r that of who occupies it.
partial class MapView
{
    public static readonly Color Col_Invisible = default, Col_Dark_27 = Color.Hex(0x272727);

    /// <summary>How strongly the colours of countries cover the land.</summary>
    public float MAP_Set_Regions_Transparency_Level = .75f;

    public void Map3D_Region_Do_PaintAndApply_WithAlpha(int _rID, Color _color, float _alpha) => Paint(_rID, _color with { A = _alpha });
    public void Map3D_Region_Do_PaintAndApply_WithAlpha_Occupy(int _rID, Color _color, float _alpha) => Paint(1024 + _rID, _color with { A = _alpha });
    public void Map3D_Region_Do_PaintAndApply_OriginalColor(int _rID, Color _newColor) => Paint(_rID, _newColor);

    internal void Paint(int place, Color color)
    {
        World.Lregs_CurrentColors[place] = color;
        mapHasChanged = true;
    }

    /// <summary>Owners and who occupies their land.</summary>
    public void Map_Do_Set_As_Political()
    {
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
        {
            PaintOwner(r);
            int occupant = World.LandReg_Occupant_Current[r];
            if (World.LandReg_Owner_Currenting[r] >= 0 && occupant >= 0) Map3D_Region_Do_PaintAndApply_WithAlpha_Occupy(r, World.Ctrs_Colors[occupant], MAP_Set_Regions_Transparency_Level);
            else Paint(1024 + r, Col_Invisible);
        }
    }

    /// <summary>The region looks as it does when nothing marks it.</summary>
    public void PaintOwner(int r)
    {
        int owner = World.LandReg_Owner_Currenting[r];
        if (owner >= 0) Map3D_Region_Do_PaintAndApply_WithAlpha(r, World.Ctrs_Colors[owner], MAP_Set_Regions_Transparency_Level);
        else Paint(r, owner == -1 ? Col_Invisible : Col_Dark_27);
    }

    public void Country_Do_PaintAllRegions(int cID, Color _newColor)
    {
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
            if (World.LandReg_Owner_Currenting[r] == cID) Map3D_Region_Do_PaintAndApply_WithAlpha(r, _newColor, MAP_Set_Regions_Transparency_Level);
            else if (World.LandReg_Occupant_Current[r] == cID) Map3D_Region_Do_PaintAndApply_WithAlpha_Occupy(r, _newColor, MAP_Set_Regions_Transparency_Level);
    }

    /// <summary>Land of nobody stays as it is.</summary>
    public void Regions_Do_Change_AlphaChannelInColor(float _newAlphaChannel)
    {
        for (int r = 0; r < World.Scene_NumberOf_Regions_Land; r++)
        {
            if (World.LandReg_Owner_Currenting[r] >= 0) Paint(r, World.Lregs_CurrentColors[r] with { A = _newAlphaChannel });
            if (World.LandReg_Occupant_Current[r] >= 0) Paint(1024 + r, World.Lregs_CurrentColors[1024 + r] with { A = _newAlphaChannel });
        }
    }
}
