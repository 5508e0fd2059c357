using Engine;

namespace Game;

/// <summary>How a region looks: its colour, the broader stripes of who occupies it, and its group: the strong borders run between groups.</summary>
public readonly record struct RegionLook(Color Color, Color Stripes, int Group)
{
    public RegionLook(Color color, int group) : this(color, default, group) { }
}

/// <summary>
/// The ways of colouring a map: each tells for a region how it looks. The large map, the small ones of the panels and the map modes share them;
/// RegionMap.Show takes one.
/// </summary>
public sealed class MapColors(World world)
{
    public static readonly Color Playable = default, Closed = Color.Hex(0x272727);

    /// <summary>How strongly the colours of countries cover the land.</summary>
    public float Strength { get; set; } = .75f;

    /// <summary>Of countries. They are chosen anew for the whole map when a player's turn begins, or he has chosen one.</summary>
    public DrawnColors Countries { get; } = Apart(world, world.LandReg_Owner_Currenting, world.Ctrs_Colors, c => (world.Ctrs_isPlayer[c], world.Ctrs_Classes[c].ChoiceOfColor));

    /// <summary>Of map zones.</summary>
    public DrawnColors Territories { get; } = Apart(world, world.Map.Lregs_LandZones_IDs, world.Map._Colors_Scr.Cols_MapZones_Major, _ => default);

    static DrawnColors Apart(World world, int[] things, Color[] own, Func<int, (bool, int)> rankOf) =>
        new(world.Map.LandReg_Neighbors, r => things[r], own, rankOf);

    /// <summary>Owners, and who occupies their land.</summary>
    public RegionLook Political(int r)
    {
        int owner = world.LandReg_Owner_Currenting[r], occupant = world.LandReg_Occupant_Current[r];
        if (owner < 0) return Nobodys(r);
        return new(Countries[owner] with { A = Strength }, occupant < 0 ? default : Countries[occupant] with { A = Strength }, owner);
    }

    /// <summary>Nations that could rise, in their colours.</summary>
    public RegionLook Nations(int r) => Of(r, world.Map.Lregs_LocationBelong_Nations_IDs[r], nation => Color_Return_Of_String(world.Map.RebCtrs_Classes[nation].Ctr_ID_of_color).Printed);

    public RegionLook Zones(int r) => Of(r, world.Map.Lregs_LandZones_IDs[r], zone => Territories[zone]);
    public RegionLook Landscapes(int r) => Of(r, world.Map.Lregs_Landscapes_IDs[r], landscape => world.Map._Colors_Scr.Cols_Landscapes[landscape].Printed);

    /// <summary>Nothing but its ground.</summary>
    RegionLook Bare(int r) => new(world.IsPlayable(r) ? Playable : Closed, -1);

    /// <summary>How content people are where the country rules; all other land is quiet.</summary>
    public Func<int, RegionLook> StabilityOf(int country) => r => Ruled(r, country, world.Map._Colors_Scr.Col_Stabilities[Math.Clamp((int)world.LandReg_Stability[r] / 5, 0, 19)]);

    /// <summary>The colour fills its own land, and stripes what it occupies. What it has lost to an occupant is striped darkly.</summary>
    RegionLook Ruled(int r, int country, Color color)
    {
        int owner = world.LandReg_Owner_Currenting[r];
        bool rules = world.LandReg_Controller_ID[r] == country;
        return owner != country ? new(Quiet, rules ? color : default, owner) : rules ? new(color, owner) : new(Quiet, Lost, owner);
    }

    /// <summary>Where regions are picked. Occupied ones have thin dark stripes.</summary>
    /// <param name="side">0 ours, 1 theirs, -1 can't be picked.</param>
    public RegionLook ToPick(int r, int side, bool isPicked)
    {
        var color = side < 0 ? Quiet : (isPicked ? Picked : Free)[side];
        bool isOccupied = world.LandReg_Occupant_Current[r] >= 0;
        return new(isOccupied ? Lost : color, isOccupied ? color : default, world.LandReg_Owner_Currenting[r]);
    }

    /// <summary>Ours are green, theirs red, and each of the four as bright as no other.</summary>
    public static readonly Color[] Picked = [Color.Hex(0xA8F59A), Color.Hex(0xD8382B)];
    public static readonly Color[] Free = [Color.Hex(0x6FA873), Color.Hex(0x5E2420)];

    /// <summary>The world as a country sees it, and who occupies what.</summary>
    public Func<int, RegionLook> RelationsOf(int country)
    {
        var colors = new Color[World.Scene_NumberOf_Countries];
        for (int other = 0; other < colors.Length; other++)
            colors[other] = Relations.GetValueOrDefault(world.Countries_Do_Check_DiplomacyStatus_Between(country, other), Quiet);
        return r => world.LandReg_Owner_Currenting[r] is not (>= 0 and var owner) ? new(Quiet, -1)
            : new(colors[owner], world.LandReg_Occupant_Current[r] is >= 0 and var occupant ? colors[occupant] : default, owner);
    }

    /// <summary>The land that a goal means: strong where the country holds it, pale where it is missing, in stripes where somebody else is there.</summary>
    public Func<int, RegionLook> GoalOf(int country, CountryGoalType goal, IEnumerable<int> aims)
    {
        if (goal == CountryGoalType.IdeologicalExpansion) return IdeologyOf(country, aims.FirstOrDefault());
        var colors = new Color?[world.Scene_NumberOf_Regions_Land];
        foreach (int aim in aims)
            foreach (int r in world.LandOf(goal, aim)) colors[r] = ColorOf(goal, aim);
        return r =>
        {
            int owner = world.LandReg_Owner_Currenting[r], occupant = world.LandReg_Occupant_Current[r];
            if (owner == World.NotPlayable || colors[r] is not { } color) return new(Quiet, owner);
            return new(owner == country ? Held(color) : Missing(color), occupant < 0 ? default : occupant == country ? Held(color) : Quiet, owner);
        };
    }

    static Color Held(Color color) => Lit(color, .58f);
    public static Color Missing(Color color) => Lit(color, .78f);

    /// <summary>Its hue, as bright as told: hues alone don't tell regions apart for everyone.</summary>
    static Color Lit(Color color, float brightness) => Color_Return_AlphaASWhite(color, (1 - brightness) / (1 - (.299f * color.R + .587f * color.G + .114f * color.B)));

    /// <summary>All that is a country's own, and what it occupies, in its colour, but paler.</summary>
    public Func<int, RegionLook> LandOf(int country)
    {
        var own = Color_Return_AlphaASWhite(Countries[country], .8f);
        return r => new(world.LandReg_Owner_Currenting[r] == country ? own : Quiet,
            world.LandReg_Occupant_Current[r] is >= 0 and var occupant ? occupant == country ? own : Quiet : default, world.LandReg_Owner_Currenting[r]);
    }

    /// <summary>How a goal's aim is marked on maps and in lists.</summary>
    public Color ColorOf(CountryGoalType goal, int aim) => goal switch
    {
        CountryGoalType.FormingCountry => world.Map._Colors_Scr.Cols_FormableCountries_Major[aim],
        CountryGoalType.TerritorialExpansion => Territories[aim],
        CountryGoalType.IdeologicalExpansion => Col_Ideologies[aim],
        CountryGoalType.ProvokeRebellion or CountryGoalType.LiberatingCountry => Color_Return_Of_String(world.Map.RebCtrs_Classes[aim].Ctr_ID_of_color),
        _ => Color.Hex(0xC08A2C),
    };

    /// <summary>How far an ideology has spread where the country rules: the more, the stronger.</summary>
    Func<int, RegionLook> IdeologyOf(int country, int ideology) => r => Ruled(r, country, Lit(Col_Ideologies[ideology], .9f - .35f * world._Data.LandReg_Ideology_Procentage[r][ideology]));

    /// <summary>Each as bright as no other, so that they can be told apart without seeing red or green.</summary>
    static readonly Dictionary<Relation, Color> Relations = new()
    {
        [Relation.Self] = Color.Hex(0xFBE3A6),
        [Relation.Trade] = Color.Hex(0x7CC4F0),
        [Relation.Ally] = Color.Hex(0x3F9E62),
        [Relation.Owner] = Color.Hex(0xE8A030),
        [Relation.Vassal] = Color.Hex(0x7A48B0),
        [Relation.Enemy] = Color.Hex(0xA82A24),
    };

    public static readonly Color Quiet = Color.Hex(0x5A626B);
    static readonly Color Lost = Color.Hex(0x2B3138);

    /// <summary>Land of nobody shows its ground.</summary>
    RegionLook Nobodys(int r) => Bare(r) with { Group = world.LandReg_Owner_Currenting[r] };

    RegionLook Of(int r, int thing, Func<int, Color> color) => thing < 0 ? Bare(r) : new(color(thing), thing);
}
