namespace Rules;

/// <summary>An organization that is known by its flag and name.</summary>
public sealed class OrganizationPattern
{
    /// <summary>0 union, 1 military, 2 defensive.</summary>
    public int ID_of_type { get; init; }
    public int ID_of_flag { get; init; } = -1;

    // No rule reads it yet.
    public int[] AcceptableTags { get; init; } = [-1, -1, -1, -1];
}

/// <summary>A nation that can rise as a country of its own.</summary>
public sealed class CountryRebellion
{
    public int Ctr_ID_of_identity { get; init; } = -1;
    public int Ctr_ID_of_flag { get; init; } = -1;

    /// <summary>In the tables. The player reads it in his language: RebCtrs_Names_Ss.</summary>
    public string Ctr_ID_of_name { get; init; } = "";
    public string Ctr_ID_of_color { get; init; } = ColorText.WhiteText;
    public int Ctr_ID_of_ideology { get; init; }
    public int Ctr_ID_of_governance { get; init; }
    public int[] Ctr_Regions_IDs { get; init; } = [];
    public int Ctr_NumOf_Regions_Total => Ctr_Regions_IDs.Length;

    // No rule reads these yet.
    public int Ctr_ID_of_type { get; init; }
    public int Ctr_NumOf_RequiredRegions { get; init; }
    public string Upr_ID_of_age { get; init; } = "----------------";
}

/// <summary>A country that another can proclaim once it owns enough of its regions.</summary>
public sealed class CountryFormable
{
    public int Ctr_ID_of_identity { get; init; } = -1;
    public int Ctr_ID_of_flag { get; init; } = -1;

    /// <summary>-1: who forms the country keeps his capital.</summary>
    public int Ctr_ID_of_capital { get; init; } = -1;

    /// <summary>In the tables. The player reads it in his language: FrmCtrs_Names_Ss.</summary>
    public string Ctr_ID_of_name { get; init; } = "";
    public string Ctr_ID_of_color { get; init; } = ColorText.WhiteText;

    /// <summary>How many of its regions one must own before it is offered.</summary>
    public int Ctr_NumOf_RequiredRegions { get; init; }
    public int[] Ctr_Regions_IDs { get; init; } = [];
    public int Ctr_NumOf_Regions_Total => Ctr_Regions_IDs.Length;

    // No rule reads it yet.
    public string Upr_ID_of_age { get; init; } = "----------------";
}

/// <summary>What a land or sea region borders on.</summary>
public sealed class Data_System_Region
{
    public bool[] n_land = [], n_sea = [];
    public int[] in_land = [], in_sea = [];

    /// <summary>Tallies of the search for neighbours, not the number of them.</summary>
    public int _numOf_land, _numOf_sea;
}
