/*
 * Copies a region's army, garrison, upgrades, missiles and planes, and its country's gold and
 * recruits, when it is made, and writes them back in Restore. Take it before the trial.
 */
namespace Rules;

/// <summary>All that hiring in a region can change, so that who has only tried it can take it back.</summary>
readonly struct ArmySnapshot(World game, int r, int c)
{
    /// <summary>
    /// The spreads make new arrays. Holding the region's own would let the trial change the
    /// snapshot too.
    /// </summary>
    readonly int[] types = [.. game.LandReg_Classes[r].Army.Divisions_Types], ranks = [.. game.LandReg_Classes[r].Army.Divisions_Rangs],
        flags = [.. game.LandReg_Classes[r].Army.Divisions_Flags], homes = [.. game.LandReg_Classes[r].Army.Divisions_Homes],
        garrison = [.. game.LandReg_Classes[r].Garrison_Types], levels = [.. game.LandReg_Classes[r].Upgrades_Levels];
    readonly float[] bars = [.. game.LandReg_Classes[r].Army.Divisions_Bars], morales = [.. game.LandReg_Classes[r].Army.Divisions_Morales],
        garrisonBars = [.. game.LandReg_Classes[r].Garrison_Bars];
    readonly char[] upgrades = [.. game.LandReg_Classes[r].Upgrades_Types];
    readonly (string, int, string, int) units = (game.LandReg_Missiles[r], game.LandReg_Missiles_MovePoints[r], game.LandReg_Planes[r], game.LandReg_Planes_MovePoints[r]);
    readonly (float, float) stocks = (game.Gold(c), game.Recruits(c));

    public void Restore()
    {
        // The army is looked up anew, and a march exchanges the army objects of two regions, so
        // restore before anything marches.
        var region = game.LandReg_Classes[r];
        types.CopyTo(region.Army.Divisions_Types, 0);
        ranks.CopyTo(region.Army.Divisions_Rangs, 0);
        flags.CopyTo(region.Army.Divisions_Flags, 0);
        homes.CopyTo(region.Army.Divisions_Homes, 0);
        bars.CopyTo(region.Army.Divisions_Bars, 0);
        morales.CopyTo(region.Army.Divisions_Morales, 0);
        garrison.CopyTo(region.Garrison_Types, 0);
        garrisonBars.CopyTo(region.Garrison_Bars, 0);
        upgrades.CopyTo(region.Upgrades_Types, 0);
        levels.CopyTo(region.Upgrades_Levels, 0);
        // Only after the upgrades are back in the region.
        region.MarkUpgrades();
        // Counted, not stored: '-' is an empty place, so 'a', '-', 'b' would give 2.
        region.UpgradeCount = upgrades.Count(upgrade => upgrade != '-');
        (game.LandReg_Missiles[r], game.LandReg_Missiles_MovePoints[r], game.LandReg_Planes[r], game.LandReg_Planes_MovePoints[r]) = units;
        (game.Gold(c), game.Recruits(c)) = stocks;
    }
}
