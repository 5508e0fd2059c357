using Engine;

namespace Game;

// What colours the regions of the map: the place r is that of region r, the place 1024 + r that of who occupies it.
partial class GamePlayScr
{
    public static readonly Color Col_Invisible = default, Col_Dark_27 = Color.Hex(0x272727);

    /// <summary>How strongly the colours of countries cover the land.</summary>
    public float MAP_Set_Regions_Transparency_Level = .75f;

    public void Map3D_Region_Do_PaintAndApply_WithAlpha(int _rID, Color _color, float _alpha) => Paint(_rID, _color with { A = _alpha });
    public void Map3D_Region_Do_PaintAndApply_WithAlpha_Occupy(int _rID, Color _color, float _alpha) => Paint(1024 + _rID, _color with { A = _alpha });
    public void Map3D_Region_Do_PaintAndApply_OriginalColor(int _rID, Color _newColor) => Paint(_rID, _newColor);

    void Paint(int place, Color color)
    {
        Lregs_CurrentColors[place] = color;
        mapHasChanged = true;
    }

    /// <summary>Owners and who occupies their land.</summary>
    public void Map_Do_Set_As_Political()
    {
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            PaintOwner(r);
            int occupant = LandReg_Occupant_Current[r];
            if (LandReg_Owner_Currenting[r] >= 0 && occupant >= 0) Map3D_Region_Do_PaintAndApply_WithAlpha_Occupy(r, Ctrs_Colors[occupant], MAP_Set_Regions_Transparency_Level);
            else Paint(1024 + r, Col_Invisible);
        }
    }

    /// <summary>The region looks as it does when nothing marks it.</summary>
    public void PaintOwner(int r)
    {
        int owner = LandReg_Owner_Currenting[r];
        if (owner >= 0) Map3D_Region_Do_PaintAndApply_WithAlpha(r, Ctrs_Colors[owner], MAP_Set_Regions_Transparency_Level);
        else Paint(r, owner == -1 ? Col_Invisible : Col_Dark_27);
    }

    public void Country_do_change_color(int cID, Color colID)
    {
        Ctrs_Colors[cID] = colID;
        Country_Do_Make_Color_Unique(cID);
        Country_Do_PaintAllRegions(cID, Ctrs_Colors[cID]);
    }

    public void Country_Do_PaintAllRegions(int cID, Color _newColor)
    {
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
            if (LandReg_Owner_Currenting[r] == cID) Map3D_Region_Do_PaintAndApply_WithAlpha(r, _newColor, MAP_Set_Regions_Transparency_Level);
            else if (LandReg_Occupant_Current[r] == cID) Map3D_Region_Do_PaintAndApply_WithAlpha_Occupy(r, _newColor, MAP_Set_Regions_Transparency_Level);
    }

    /// <summary>Land of nobody stays as it is.</summary>
    public void Regions_Do_Change_AlphaChannelInColor(float _newAlphaChannel)
    {
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            if (LandReg_Owner_Currenting[r] >= 0) Paint(r, Lregs_CurrentColors[r] with { A = _newAlphaChannel });
            if (LandReg_Occupant_Current[r] >= 0) Paint(1024 + r, Lregs_CurrentColors[1024 + r] with { A = _newAlphaChannel });
        }
    }
}
