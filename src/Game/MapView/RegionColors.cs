using Engine;

namespace Game;

// What colours the regions of the map. The picture follows the version.
partial class GamePlayScr
{
    public static readonly Color Col_Invisible = default;

    /// <summary>How strongly the colours of countries cover the land.</summary>
    public float MAP_Set_Regions_Transparency_Level = .66f;

    public void Map3D_Region_Do_PaintAndApply_WithAlpha(int _rID, Color _color, float _alpha) => Paint(_rID, _color with { A = _alpha });
    public void Map3D_Region_Do_PaintAndApply_WithAlpha_Occupy(int _rID, Color _color, float _alpha) => Paint(1024 + _rID, _color with { A = _alpha });
    public void Map3D_Region_Do_PaintAndApply_OriginalColor(int _rID, Color _newColor) => Paint(_rID, _newColor);

    void Paint(int place, Color color)
    {
        Lregs_CurrentColors[place] = color;
        MAP_Regions.Change(place % 1024);
        Lregs_CurrentColors_Version++;
    }

    /// <summary>All regions in the colours of their owners and occupants.</summary>
    void PaintWorld(float alpha)
    {
        MAP_Set_Regions_Transparency_Level = alpha;
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            int owner = LandReg_Owner_Currenting[r], occupant = LandReg_Occupant_Current[r];
            Lregs_CurrentColors[r] = owner >= 0 ? Ctrs_Colors[owner] with { A = alpha } : Col_Invisible;
            Lregs_CurrentColors[1024 + r] = occupant >= 0 ? Ctrs_Colors[occupant] with { A = alpha } : Col_Invisible;
        }
        MAP_Regions.ChangeAll();
        Lregs_CurrentColors_Version++;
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

    /// <summary>The map draws flags, cities and armies as they are; this only tells it that a relation has changed.</summary>
    /// <param name="_OnlyOneRegion_ID">-1: all.</param>
    public void Regions_Do_Action(int _OnlyOneRegion_ID, string _WhatAction, int _Int_A, string _SeaOrLand) => Lregs_CurrentColors_Version++;

    /// <summary>The circles beside countries in lists show what they are to the country in turn.</summary>
    public void Countries_Do_Refresh_Circles(int _OnlyOneCountry_ID) { }
}
