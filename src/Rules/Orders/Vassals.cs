using Engine;

namespace Rules;

/// <summary>What a player decides about a country. -1 is the white flag.</summary>
public readonly record struct CountryDesign(string Name, int Flag, Color Color, int Ideology, int Governance)
{
    /// <summary>This one with what has been edited.</summary>
    public CountryDesign With(CountryDesign edited, CountryDesign before) => new(
        edited.Name == before.Name ? Name : edited.Name, edited.Flag == before.Flag ? Flag : edited.Flag, edited.Color == before.Color ? Color : edited.Color,
        edited.Ideology == before.Ideology ? Ideology : edited.Ideology, edited.Governance == before.Governance ? Governance : edited.Governance);
}

// A player lets a part of his country go as a vassal, and shares land with the vassals that he has.
partial class World
{
    /// <summary>There is a free place, and a vassal has no vassals.</summary>
    public bool CanCreateVassal(int suzerain) => Ctrs_isAlive.Contains(false) && Ctrs_Is_VassalOf[suzerain] < 0;

    /// <summary>What the two can share: their land that nobody occupies.</summary>
    public bool CanShare(int suzerain, int vassal, int region) =>
        LandReg_Occupant_Current[region] < 0 && LandReg_Owner_Currenting[region] is >= 0 and var owner && (owner == suzerain || owner == vassal);

    /// <summary>A suzerain who keeps nothing ends, and leaves a free country.</summary>
    public Outcome CreateVassal(int suzerain, CountryDesign design, IReadOnlySet<int> regions)
    {
        if (!CanCreateVassal(suzerain)) return Refusal.NotHere;
        int vassal = Array.LastIndexOf(Ctrs_isAlive, false);
        if (!regions.Any(r => CanShare(suzerain, vassal, r))) return Refusal.NoRegions;
        Country_Do_Annul(vassal, false);
        (Ctrs_isAlive[vassal], Ctrs_isPlayer[vassal], Ctrs_Colors[vassal]) = (true, false, default);
        Scene_NumberOf_Countries_Alive++;
        Ctrs_Classes[vassal].Ctr_TurnOf_Country_Created = Scene_Turn_ID;
        SetVassal(suzerain, vassal, true);
        Ctrs_Classes[suzerain].Octrs_Relations[vassal] = Ctrs_Classes[vassal].Octrs_Relations[suzerain] = 100;
        Design(vassal, design);
        Share(suzerain, vassal, regions);
        Country_Do_Determine_Identity(vassal);
        return new Outcome { Made = vassal };
    }

    /// <param name="regions">What the vassal has from now on, of all that the two can share.</param>
    public Outcome ChangeVassal(int suzerain, int vassal, CountryDesign design, IReadOnlySet<int> regions) =>
        Do(Ctrs_isAlive[vassal] && Ctrs_Is_VassalOf[vassal] == suzerain, () =>
        {
            Design(vassal, design);
            Share(suzerain, vassal, regions);
        });

    void Design(int c, CountryDesign design)
    {
        Country_do_change_name(c, design.Name);
        Country_do_change_governance(c, design.Governance);
        Country_do_change_ideology(c, design.Ideology);
        Country_do_change_flag(c, design.Flag);
        if (design.Color != Ctrs_Colors[c]) Country_do_change_color(c, design.Color);
    }

    /// <summary>Neither ends while the land changes hands, even if he has none for a moment.</summary>
    void Share(int suzerain, int vassal, IReadOnlySet<int> regions)
    {
        Ctrs_Armies[suzerain]++;
        Ctrs_Armies[vassal]++;
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
            if (CanShare(suzerain, vassal, r)) Region_Do_Change_Owner(false, r, regions.Contains(r) ? vassal : suzerain, LandReg_Owner_Currenting[r]);
        Ctrs_Armies[suzerain]--;
        Ctrs_Armies[vassal]--;
        DieWithoutLand(suzerain);
        DieWithoutLand(vassal);
    }
}
