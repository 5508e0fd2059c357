/*
 * Reads the world for the selected region or the current country, and either writes a line through
 * Note or sets MapView.Way to a function that gives each region its look. The route methods share
 * one Routes object, made on first use: _aaa_regions_build_Route fills it and
 * _aaa_region_show_distance reads it, so build first. Unlike the methods that only show something,
 * _aaa_regions_do_rebel_all acts on the running game.
 */
using Engine;

namespace Game;

// For who works on the game: what the world holds, written into the log or painted on the map. No control runs these; a test or a debugger does.
// A painted map stays until MapView.Way is the political one again.
public sealed partial class Inspection(GamePlayScr game) : GamePanel(game)
{
    void Note(string what) => Stage.Log.Write(what);

    /// <summary>
    /// Shown is taken as the number of a land region here, without asking ShownKind, so select land
    /// first.
    /// </summary>
    public void _aaa_do_show_int_neighbors()
    {
        var neighbours = World.Map.LandReg_Neighbors[Game.Selection.Shown];
        Note($"land:\n{string.Join('\n', neighbours.in_land)}\n\nsea:\n{string.Join('\n', neighbours.in_sea)}\n");
    }

    public void _aaa_do_show_country_identity()
    {
        int c = World.Scene_Country_Currenting_ID;
        Note($"identity: {World.Ctrs_ID_Of_Identity[c]}");
        Note($"path: {World.Ctrs_ID_Of_Path[c]}");
        Note($"step: {World.Ctrs_ID_Of_Step[c]} of {World.Ctrs_ID_Of_IdentityPathStepMax[c]}");
    }

    public void _aaa_do_show_regions_under_control() => Note($"controlled: {World.Ctrs_Regions_Under_Control[World.Scene_Country_Currenting_ID]}");
    public void _aaa_army_do_show_divisions_data() => Note($"classes: {string.Concat(Game.Selection.ShownRegion.Army.Divisions_Types)}");
    public void _aaa_region_show_upgrades() => Note($"upgrades are {string.Concat(Game.Selection.ShownRegion.Upgrades_Types)}");
    public void _aaa_region_show_upgrades_levels() => Note($"levels are {string.Concat(Game.Selection.ShownRegion.Upgrades_Levels)}");
    public void _aaa_region_show_buildings() => Note($"budildings are {string.Concat(Game.Selection.ShownRegion.Buildings_Types)}");

    /// <summary>What was built last.</summary>
    Routes Routes => field ??= new(World);

    /// <summary>
    /// Land and sea regions are numbered separately, so ShownKind decides which table Shown points
    /// into. The distances are those of the last route built, for the country and goal chosen then.
    /// </summary>
    public void _aaa_region_show_distance()
    {
        if (Game.Selection.ShownKind == Ground.Sea) Note($"s distance: {Routes.Sregs_Route_Distance[Game.Selection.Shown]}");
        else Note($"distance is {Routes.Lregs_Route_Distance[Game.Selection.Shown]}\nif had port distance: {Routes.Lregs_Route_Distance_IfHadPort[Game.Selection.Shown]}");
    }

    public void _aaa_all_countries_do_count_paths()
    {
        for (int i = 0; i < World.Map.IdnCtrs_IsSet.Length; i++)
            if (World.Map.IdnCtrs_IsSet[i]) Note($"{Texts.CountriesIdentities_Name_Ss[i]}: {World.Map.IdnCtrs_Classes[i].Paths_Max}");
    }

    /// <summary>
    /// Each country keeps its own entry about the other, so both are read, with the indexes
    /// swapped. A number below zero means nobody and must not reach the name lookup.
    /// </summary>
    public void _aaa_show_war_initsiator_in_dio()
    {
        int a = World.Scene_Country_Currenting_ID, b = World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting;
        Note($"initsiator of a is: {NameOf(World.Ctrs_Classes[a].Octrs_Data_War_Initsiator[b])}\ninitsiator of b is: {NameOf(World.Ctrs_Classes[b].Octrs_Data_War_Initsiator[a])}");

        string NameOf(int country) => country < 0 ? "nobody" : World.Country_Do_Return_Name(country);
    }

    /// <param name="_whereTo">A region: the selected one.</param>
    public void _aaa_regions_build_Route(RouteGoal _whereTo)
    {
        int c = World.Scene_Country_Currenting_ID;
        // At most one of the three matches; any other goal leaves the last route as it was.
        if (_whereTo == RouteGoal.Enemy) Routes.RegionsRoute_Do_Build_From_Enemy(c);
        if (_whereTo == RouteGoal.Home) Routes.RegionsRoute_Do_Build_From_Home(c);
        if (_whereTo == RouteGoal.Region) Routes.Regions_Do_Build_Route_FromSpecial(c, Game.Selection.Shown, Ground.Land);
    }

    public void _aaa_regions_do_rebel_all()
    {
        int count = 0;
        for (int nation = 0; nation < World.Map.RebCtrs_IsSet.Length; nation++)
        {
            // Places without a nation are skipped, so the count is of nations called to rise,
            // whatever comes of each call.
            if (!World.Map.RebCtrs_IsSet[nation]) continue;
            World.Country_Do_Rebel_Or_Separate(Independence.Rising, World.Nobody, nation, World.Nobody, World.Nobody);
            count++;
        }
        Note($"{count} rebellions");
    }

    public void _aaa_regions_do_show_nations()
    {
        // Cut to the land regions of this scene. Numbers below zero belong to no nation and are
        // left out: 2, -1, 2, 5 gives 3 regions of 2 rebellions.
        int[] nations = World.Map.Lregs_LocationBelong_Nations_IDs[..World.Scene_NumberOf_Regions_Land];
        Game.MapView.Way = Game.MapView.Colors.Nations;
        Note($"{nations.Count(nation => nation >= 0)} regions of {nations.Where(nation => nation >= 0).Distinct().Count()} rebellions");
    }

    public void _aaa_regions_do_show_zones() => Game.MapView.Way = Game.MapView.Colors.Zones;
    public void _aaa_regions_do_show_lanscape_belong() => Game.MapView.Way = Game.MapView.Colors.Landscapes;

    /// <summary>
    /// All its regions share group 0, so no strong border runs inside it; the rest shows bare
    /// ground in group -1. The colour is looked up once, the membership for each region asked
    /// about.
    /// </summary>
    public void _aaa_regions_do_FormableCountry_by_ID(int _cID)
    {
        var formable = World.Map.FrmCtrs_Classes[_cID];
        var color = Color_Return_Of_String(formable.Ctr_ID_of_color);
        Game.MapView.Way = r => formable.Ctr_Regions_IDs.Contains(r) ? new(color.Printed, 0) : new(default, -1);
    }

    /// <summary>
    /// Land whose owner has an identity, 0 or above, is left bare, so the countries without one
    /// stand out in their political colours. Land without an owner goes to Political too, which
    /// shows its ground.
    /// </summary>
    public void _aaa_countries_do_show_without_identity() =>
        Game.MapView.Way = r => World.LandReg_Owner_Currenting[r] is >= 0 and var owner && World.Ctrs_ID_Of_Identity[owner] >= 0 ? new(default, -1) : Game.MapView.Colors.Political(r);
}
