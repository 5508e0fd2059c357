namespace Rules;

// What a country can choose as its goal.
partial class World
{
    /// <summary>Formable countries, territories, ideologies or nations, as its goal menu lists them.</summary>
    public int[] AimsFor(int c, CountryGoalType goal) => goal switch
    {
        CountryGoalType.FormingCountry => [.. Enumerable.Range(0, Scene_NumberOf_FormableCountries).Where(formable => Country_Do_Check_If_Can_FormCountry(c, formable))],
        CountryGoalType.TerritorialExpansion => TerritoriesFor(c),
        CountryGoalType.IdeologicalExpansion => [0, 1, 2, 3, 4],
        CountryGoalType.ProvokeRebellion or CountryGoalType.LiberatingCountry => NationsBeside(c),
        _ => [],
    };

    /// <summary>It owns enough of the regions, and isn't far too large for the name.</summary>
    internal bool Country_Do_Check_If_Can_FormCountry(int _ctr, int _frm) => Map.FrmCtrs_IsSet[_frm] && CanBeFormed(_ctr, _frm)
        && Map.FrmCtrs_Classes[_frm].Ctr_Regions_IDs.Count(r => LandReg_Owner_Currenting[r] == _ctr) >= Map.FrmCtrs_Classes[_frm].Ctr_NumOf_RequiredRegions
        && Ctrs_Regions_DeJure[_ctr] <= 3 * FormableCountry_Do_Check_HowMany_Playable_Regions_Has(_frm);

    /// <summary>First those that it holds a part of, then those beside its land.</summary>
    int[] TerritoriesFor(int c)
    {
        int[] held = Ctrs_Classes[c].RegionsOf_CertainZone_Owned_Unoccupied;
        int[] open = [.. Enumerable.Range(0, Map_MapZones_MaxRegions_Playable.Length).Where(zone => held[zone] < Map_MapZones_MaxRegions_Playable[zone])];
        return [.. open.Where(zone => held[zone] > 0), .. open.Where(zone => held[zone] == 0 && Country_Do_Check_If_Border_MapZone(c, zone))];
    }

    internal bool Country_Do_Check_If_Border_MapZone(int cID, int zID) => Enumerable.Range(0, Scene_NumberOf_Regions_Land).Any(r =>
        LandReg_Owner_Currenting[r] == cID && Map.LandReg_Neighbors[r].in_land.Any(neighbour => Map.Lregs_LandZones_IDs[neighbour] == zID));

    /// <summary>Sleeping nations that a neighbour rules, neighbour by neighbour.</summary>
    int[] NationsBeside(int c) =>
    [
        .. Enumerable.Range(0, Scene_NumberOf_Countries).Where(other => Ctrs_Classes[c].Octrs_Is_Neighbor_Land[other])
            .SelectMany(other => Enumerable.Range(0, Scene_NumberOf_Rebellions).Where(nation => Ctrs_Classes[other].RegionsOf_CertainNation_Owned_Unccupied[nation] > 0 && CanBeFreed(nation)))
            .Distinct(),
    ];
}
