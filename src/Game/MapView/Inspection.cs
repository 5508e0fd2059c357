using Engine;

namespace Game;

// For who works on the game: what the world holds, written into the log or painted on the map. No control runs these; a test or a debugger does.
// A painted map stays until Map_Do_Set_As_Political.
partial class GamePlayScr
{
    void Note(string what) => Stage.Log.Write(what);

    public void _aaa_do_show_int_neighbors()
    {
        var neighbours = LandReg_Neighbors[Shown];
        Note($"land:\n{string.Join('\n', neighbours.in_land)}\n\nsea:\n{string.Join('\n', neighbours.in_sea)}\n");
    }

    public void _aaa_do_show_country_identity()
    {
        int c = Scene_Country_Currenting_ID;
        Note($"identity: {Ctrs_ID_Of_Identity[c]}");
        Note($"path: {Ctrs_ID_Of_Path[c]}");
        Note($"step: {Ctrs_ID_Of_Step[c]} of {Ctrs_ID_Of_IdentityPathStepMax[c]}");
    }

    public void _aaa_do_show_regions_under_control() => Note($"controlled: {Ctrs_Regions_Under_Control[Scene_Country_Currenting_ID]}");
    public void _aaa_army_do_show_divisions_data() => Note($"classes: {string.Concat(ShownRegion.Divisions_Types)}");
    public void _aaa_region_show_upgrades() => Note($"upgrades are {string.Concat(ShownRegion.Upgrades_Types)}");
    public void _aaa_region_show_upgrades_levels() => Note($"levels are {string.Concat(ShownRegion.Upgrades_Levels)}");
    public void _aaa_region_show_buildings() => Note($"budildings are {string.Concat(ShownRegion.Buildings_Types)}");

    public void _aaa_region_show_distance()
    {
        if (ShownKind == "sea") Note($"s distance: {Sregs_Route_Distance[Shown]}");
        else Note($"distance is {Lregs_Route_Distance[Shown]}\nif had port distance: {Lregs_Route_Distance_IfHadPort[Shown]}");
    }

    public void _aaa_all_countries_do_count_paths()
    {
        for (int i = 0; i < IdnCtrs_IsSet.Length; i++)
            if (IdnCtrs_IsSet[i]) Note($"{Texts.CountriesIdentities_Name_Ss[i]}: {IdnCtrs_Classes[i].Paths_Max}");
    }

    public void _aaa_show_war_initsiator_in_dio()
    {
        int a = Scene_Country_Currenting_ID, b = Scene_Diplomacy_SelectedCountry_B_ID_Currenting;
        Note($"initsiator of a is: {NameOf(Ctrs_Classes[a].Octrs_Data_War_Initsiator[b])}\ninitsiator of b is: {NameOf(Ctrs_Classes[b].Octrs_Data_War_Initsiator[a])}");

        string NameOf(int country) => country < 0 ? "nobody" : Country_Do_Return_Name(country);
    }

    /// <param name="_whereTo">"enemy", "home" or "fromspecial": from the selected region.</param>
    public void _aaa_regions_build_Route(string _whereTo)
    {
        int c = Scene_Country_Currenting_ID;
        if (_whereTo == "enemy") RegionsRoute_Do_Build_From_Enemy(c);
        if (_whereTo == "home") RegionsRoute_Do_Build_From_Home(c);
        if (_whereTo == "fromspecial") Regions_Do_Build_Route_FromSpecial(c, Shown, "land");
    }

    public void _aaa_regions_do_rebel_all()
    {
        int count = 0;
        for (int nation = 0; nation < RebCtrs_IsSet.Length; nation++)
        {
            if (!RebCtrs_IsSet[nation]) continue;
            Country_Do_Rebel_Or_Separate(0, -1, nation, -1, -1);
            count++;
        }
        Note($"{count} rebellions");
    }

    public void _aaa_regions_do_show_nations()
    {
        int[] nations = [.. Enumerable.Range(0, Scene_NumberOf_Regions_Land).Select(r => Lregs_LocationBelong_Nations_IDs[r])];
        PaintAll(r => nations[r] < 0 ? Col_Invisible : Color_Return_Of_String(RebCtrs_Classes[nations[r]].Ctr_ID_of_color));
        for (int r = 0; r < nations.Length; r++) Paint(1024 + r, Col_Invisible);
        Note($"{nations.Count(nation => nation >= 0)} regions of {nations.Where(nation => nation >= 0).Distinct().Count()} rebellions");
    }

    public void _aaa_regions_do_show_zones() => PaintAll(r => Lregs_LandZones_IDs[r] < 0 ? Color.White : _Colors_Scr.Cols_MapZones_Major[Lregs_LandZones_IDs[r]]);
    public void _aaa_regions_do_show_lanscape_belong() => PaintAll(r => Lregs_Landscapes_IDs[r] < 0 ? Col_Invisible : _Colors_Scr.Cols_Landscapes[Lregs_Landscapes_IDs[r]]);

    public void _aaa_regions_do_FormableCountry_by_ID(int _cID)
    {
        var formable = FrmCtrs_Classes[_cID];
        PaintAll(r => formable.Ctr_Regions_IDs.Contains(r) ? Color_Return_Of_String(formable.Ctr_ID_of_color) : Col_Invisible);
    }

    public void _aaa_countries_do_show_without_identity() =>
        PaintAll(r => LandReg_Owner_Currenting[r] is >= 0 and var owner && Ctrs_ID_Of_Identity[owner] >= 0 ? Col_Invisible : Lregs_CurrentColors[r]);

    void PaintAll(Func<int, Color> color)
    {
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++) Paint(r, color(r));
    }
}
