using Engine;
using static Rules.World;

namespace Rules;

/// <summary>
/// What a map says of its world, whatever game is played on it: neighbours, zones, mountains, nations, countries to form, who is who, and their plans.
/// The text files beside this one hold it. All games on a map share it, so nothing writes into it.
/// </summary>
public sealed partial class MapFacts
{
    static readonly Lazy<MapFacts>[] read = [.. Maps.Select((_, map) => new Lazy<MapFacts>(() => new(map)))];

    /// <summary>Read when they are first asked for. Who asks while another reads them waits for him.</summary>
    public static MapFacts Of(int map) => read[map].Value;

    /// <summary>All maps, so that choosing another one waits for nothing.</summary>
    public static void ReadAhead()
    {
        for (int map = 0; map < read.Length; map++) Of(map);
    }

    // A place that this map doesn't use isn't set, and holds an empty record.
    public readonly bool[] IdnOrgs_IsSet = new bool[Scene_NumberOf_OrganizationIdentities], IdnCtrs_IsSet = new bool[Scene_NumberOf_CountryIdentities],
        RebCtrs_IsSet = new bool[Scene_NumberOf_Rebellions], FrmCtrs_IsSet = new bool[Scene_NumberOf_FormableCountries];
    public readonly OrganizationPattern[] IdnOrgs_Classes = Fill(Scene_NumberOf_OrganizationIdentities, new OrganizationPattern());
    public readonly CountryIdentity[] IdnCtrs_Classes = Fill(Scene_NumberOf_CountryIdentities, new CountryIdentity());
    public readonly CountryRebellion[] RebCtrs_Classes = Fill(Scene_NumberOf_Rebellions, new CountryRebellion());
    public readonly CountryFormable[] FrmCtrs_Classes = Fill(Scene_NumberOf_FormableCountries, new CountryFormable());

    /// <summary>Whose flag it is. -1: nobody's.</summary>
    public readonly int[] UUI_Flag_BelongsToCountryIdentity = Fill(NumberOfFlags, -1), UUI_Flag_BelongsToNation = Fill(NumberOfFlags, -1);

    /// <summary>By land region, -1 for none; landscapes are 0 plains, 1 mountains.</summary>
    public readonly int[] Lregs_LocationBelong_Nations_IDs, Lregs_LandZones_IDs, Lregs_Landscapes_IDs;

    /// <summary>How good a capital each land region makes: 'a' to 'd', 'z' an ordinary one.</summary>
    public readonly char[] Lregs_Potentical_Of_Capital;

    public readonly Data_System_Region[] LandReg_Neighbors, SeaReg_Neighbors;

    readonly Site[][] aroundLand, aroundSea;

    /// <summary>The neighbours of a region, land and then sea.</summary>
    internal Site[] Around(Site site) => (site.Ground == Ground.Sea ? aroundSea : aroundLand)[site.Region];

    /// <summary>The seas from which a fleet gets into each one. Some are left one way only.</summary>
    internal readonly int[][] SeasBefore;

    /// <summary>Land regions of each map zone.</summary>
    public readonly int[] Map_MapZones_MaxRegions_All = new int[128];

    public readonly Storage_Colors_Scr _Colors_Scr = new();

    // What the files call them, for the plans. The player reads the words of his language.
    readonly string[] identityNames = Fill(Scene_NumberOf_CountryIdentities, ""), organizationNames = Fill(Scene_NumberOf_OrganizationIdentities, ""),
        zoneNames = Fill(128, ""), arisingNames = Fill(26, "");

    readonly int map;

    /// <summary>Reads them anew; games share those of <see cref="Of"/>.</summary>
    public MapFacts(int map)
    {
        this.map = map;
        var (land, sea) = RegionsOf(map);
        (Lregs_LocationBelong_Nations_IDs, Lregs_LandZones_IDs, Lregs_Landscapes_IDs) = (Fill(land, -1), Fill(land, -1), new int[land]);
        Lregs_Potentical_Of_Capital = Fill(land, 'z');
        Read("organizations.txt", SetOrganization);
        Read("identities.txt", SetIdentity);
        Read("nations.txt", SetNation);
        Read("formables.txt", SetFormable);
        Read("zones.txt", SetZone);
        Read("mountains.txt", SetMountains);
        Read("capitals.txt", SetCapitals);
        Read("arising.txt", SetArising);
        (LandReg_Neighbors, SeaReg_Neighbors) = ReadNeighbours(map);
        (aroundLand, aroundSea) = ([.. LandReg_Neighbors.Select(Sites)], [.. SeaReg_Neighbors.Select(Sites)]);
        SeasBefore = [.. SeaReg_Neighbors.Select((_, s) => Enumerable.Range(0, sea).Where(y => SeaReg_Neighbors[y].n_sea[s]).ToArray())];
        // All games keep these facts, and the lists say the same in far less room.
        foreach (var region in LandReg_Neighbors.Concat(SeaReg_Neighbors)) (region.n_land, region.n_sea) = ([], []);
        SetPlans();

        static Site[] Sites(Data_System_Region region) => [.. region.in_land.Select(Site.Land), .. region.in_sea.Select(Site.Sea)];
    }

    static void Read(string name, Action<DataFile, DataLine> set)
    {
        var file = DataFile.Beside(typeof(MapFacts), name);
        file.Read(line => set(file, line));
    }

    void SetOrganization(DataFile file, DataLine line)
    {
        int organization = file.Number(line, 0);
        IdnOrgs_IsSet[organization] = true;
        organizationNames[organization] = file.Text(line, 1);
        IdnOrgs_Classes[organization] = new OrganizationPattern
        {
            ID_of_type = file.Place(line, file.Text(line, 2), ["union", "military", "defensive"]),
            ID_of_flag = file.Number(line, 3),
        };
    }

    void SetIdentity(DataFile file, DataLine line)
    {
        int identity = file.Number(line, 0);
        identityNames[identity] = file.Text(line, 1);
        foreach (int flag in file.Numbers(line, 2)) UUI_Flag_BelongsToCountryIdentity[flag] = identity;
    }

    void SetNation(DataFile file, DataLine line)
    {
        if (file.Number(line, 0) != map) return;
        int nation = file.Number(line, 1);
        var record = new CountryRebellion
        {
            Ctr_ID_of_name = file.Text(line, 2),
            Ctr_ID_of_flag = file.Number(line, 3),
            Ctr_ID_of_color = String_Return_Of_Color(file.Color(line, 4)),
            Ctr_Regions_IDs = Regions(file, line, 5),
            Ctr_ID_of_identity = line.Cells.Length > 6 ? file.Place(line, line.Cells[6], identityNames) : -1,
            Upr_ID_of_age = AllAges,
        };
        (RebCtrs_IsSet[nation], RebCtrs_Classes[nation]) = (true, record);
        UUI_Flag_BelongsToNation[record.Ctr_ID_of_flag] = nation;
        foreach (int region in record.Ctr_Regions_IDs) Lregs_LocationBelong_Nations_IDs[region] = nation;
    }

    void SetFormable(DataFile file, DataLine line)
    {
        if (file.Number(line, 0) != map) return;
        int formable = file.Number(line, 1);
        var color = file.Color(line, 4);
        _Colors_Scr.Cols_FormableCountries_Major[formable] = color;
        _Colors_Scr.Cols_FormableCountries_Minor[formable] = Storage_Colors_Scr.Minor(color);
        FrmCtrs_IsSet[formable] = true;
        FrmCtrs_Classes[formable] = new CountryFormable
        {
            Ctr_ID_of_name = file.Text(line, 2),
            Ctr_ID_of_flag = file.Number(line, 3),
            Ctr_ID_of_color = String_Return_Of_Color(color),
            Ctr_NumOf_RequiredRegions = file.Number(line, 5),
            Ctr_Regions_IDs = Regions(file, line, 6),
            Upr_ID_of_age = AllAges,
        };
    }

    void SetZone(DataFile file, DataLine line)
    {
        if (file.Number(line, 0) != map) return;
        int zone = file.Number(line, 1);
        int[] regions = Regions(file, line, 4);
        zoneNames[zone] = file.Text(line, 2);
        _Colors_Scr.Cols_MapZones_Major[zone] = file.Color(line, 3);
        _Colors_Scr.Cols_MapZones_Minor[zone] = Storage_Colors_Scr.Minor(file.Color(line, 3));
        foreach (int region in regions) Lregs_LandZones_IDs[region] = zone;
        Map_MapZones_MaxRegions_All[zone] = regions.Length;
    }

    void SetMountains(DataFile file, DataLine line)
    {
        if (file.Number(line, 0) != map) return;
        foreach (int region in Regions(file, line, 1)) Lregs_Landscapes_IDs[region] = 1;
    }

    void SetCapitals(DataFile file, DataLine line)
    {
        if (file.Number(line, 0) != map) return;
        foreach (int region in Regions(file, line, 2)) Lregs_Potentical_Of_Capital[region] = file.Text(line, 1)[0];
    }

    void SetArising(DataFile file, DataLine line)
    {
        arisingNames[file.Number(line, 0)] = file.Text(line, 1);
        _Colors_Scr.Cols_Countries_Eventual[file.Number(line, 0)] = file.Color(line, 2);
    }

    /// <summary>Land regions of this map. One that it hasn't got is a mistake of the file.</summary>
    int[] Regions(DataFile file, DataLine line, int cell)
    {
        int[] regions = file.Numbers(line, cell);
        if (regions.All(region => region < Lregs_LandZones_IDs.Length)) return regions;
        file.Wrong(line, $"this map has no land region {regions.Max()}");
        return [];
    }

    const string AllAges = "++++------------";
}
