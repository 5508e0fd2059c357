namespace Rules;

// Land is settled and left, and its people are talked into something.
partial class World
{
    /// <summary>For those whose army stands there. Who acts everywhere needs none.</summary>
    public Outcome Colonise(int country, int r) =>
        Do(CanColonise(country, r), () => Region_Do_Action(RegionAction.Colonise, r, Ground.Land, HasArmy(Site.Land(r)) ? OwnerOfArmy(Site.Land(r)) : country));

    public Outcome LeaveLand(int country, int r) => Do(CanLeaveLand(country, r), () => Region_Do_Action(RegionAction.Ruin, r, Ground.Land, LandReg_Owner_Currenting[r]));

    /// <param name="strength">Its place among those on offer.</param>
    public Outcome SpreadWord(int country, Propaganda what, int strength, IReadOnlyCollection<int> regions)
    {
        if (regions.Count == 0) return Refusal.NoRegions;
        if (!CanSpread(country, what) || !regions.All(r => WordReaches(country, r))) return Refusal.NotHere;
        return Pay(country, PriceOfPropaganda(strength, regions.Count), () =>
        {
            int percent = Rules.Propaganda[strength].Percent;
            foreach (int r in regions.Order())
                if (what == Propaganda.WarSupport) Region_Do_Increase_WarSupport(r, percent);
                else if (what == Propaganda.Stability) Region_Do_Increase_Stability(r, percent);
                else Region_Do_Increase_Ideology(r, (int)what, percent);
        });
    }
}
