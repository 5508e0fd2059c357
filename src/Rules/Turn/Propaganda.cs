namespace Rules;

/// <summary>What people can be talked into. The first five are the ideologies, each in its place of IdeologyType.</summary>
public enum Propaganda { Neutrality, Democracy, Liberalism, Socialism, Fascism, WarSupport, Stability }

// A player pays for the word to be spread, in his own regions and in the end in those of his neighbours.
partial class World
{
    public bool CanSpreadWord(int country, int r) => Governs(country, Site.Land(r)) && CanSpread(country, Propaganda.Neutrality);

    /// <summary>Support of the war and stability are a further step.</summary>
    public bool CanSpread(int country, Propaganda what) => Masters(country, TechnologyLine.Propaganda, what < Propaganda.WarSupport ? 0 : 1);

    /// <summary>The own regions, and by the last step all that border on them.</summary>
    public bool WordReaches(int country, int r) => LandReg_Controller_ID[r] == country
        || LandReg_Controller_ID[r] >= 0 && Masters(country, TechnologyLine.Propaganda, 2) && Map.LandReg_Neighbors[r].in_land.Any(next => LandReg_Controller_ID[next] == country);

    /// <param name="strength">Its place among those on offer.</param>
    public Cost PriceOfPropaganda(int strength, int regions) => new(Rules.Propaganda[strength].Gold * regions);
}
