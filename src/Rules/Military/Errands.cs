/*
 * Works out where an army, a missile or a plane can be sent, and what would happen there. WaysOf
 * finds the sender, lets Reach collect the regions by distance and means of travel, and has OnLand
 * or AtSea judge them by ownership, war and passage; what comes out as Arrival.None is dropped.
 * Nothing is moved or paid here. WaysOf doesn't ask CanSetOut or IsReady, so whoever needs those
 * answers has to ask for them separately.
 */
namespace Rules;

/// <summary>How something goes from one region to another.</summary>
public enum MoveMode { Walk, Rail, Parachute, StrikeOfMissile, StrikeOfPlane, RebaseOfMissile, RebaseOfPlane }

/// <summary>What becomes of somebody who is sent to a region. None: he can't go there.</summary>
public enum Arrival { None, Move, Swap, Attack, Talk, Colonise, Deoccupy, Strike, Rebase }

/// <summary>A player sends an army, a missile or a plane.</summary>
/// <param name="Unit">The missile or plane, by its place among those on offer.</param>
public readonly record struct Errand(Site From, MoveMode How, int Unit = -1, StrikeOn Target = StrikeOn.Army)
{
    public bool IsStrike => How is MoveMode.StrikeOfMissile or MoveMode.StrikeOfPlane;
    public bool IsRebase => How is MoveMode.RebaseOfMissile or MoveMode.RebaseOfPlane;

    /// <summary>That strikes or is moved; null: an army goes.</summary>
    public Weapon? Weapon => IsStrike || IsRebase ? How is MoveMode.StrikeOfPlane or MoveMode.RebaseOfPlane ? Rules.Weapon.Plane : Rules.Weapon.Missile : null;
}

// Where a player can send what he has, and what happens there.
partial class World
{
    /// <summary>Missiles and planes belong to who holds the region, whoever's army is a guest there.</summary>
    public int SenderOf(Errand errand) => errand.Weapon is null && HasArmy(errand.From) ? OwnerOfArmy(errand.From) : LandReg_Controller_ID[errand.From.Region];

    /// <summary>How often it can still be done this turn.</summary>
    public int MovePointsOf(Errand errand) => errand.Weapon is { } weapon ? MovePointsOf(weapon)[errand.From.Region] : ArmyIn(errand.From).MovePoints;

    /// <summary>Trains need rails, and parachutes an airfield to start from.</summary>
    public bool CanSetOut(Site army, MoveMode how) =>
        how == MoveMode.Walk || army.Ground == Ground.Land && (how == MoveMode.Rail ? LandReg_Classes[army.Region].HasRails : LandReg_Classes[army.Region].HasAviation);

    /// <summary>
    /// When the player acts everywhere, move points aren't looked at.
    /// </summary>
    public bool IsReady(Errand errand) => ActsEverywhere || MovePointsOf(errand) > 0;

    /// <summary>Every region within reach where something can be done.</summary>
    public IEnumerable<(Site To, Arrival What)> WaysOf(Errand errand)
    {
        // This has to be a country, because its number is used as an index further on. So the
        // region needs an army to send or a controller.
        int sender = SenderOf(errand);
        var (land, sea) = Reach(errand, sender);
        // Reach has run by now, but the arrivals are judged only while the result is read. Make a
        // list of it before changing the world, or later ways are judged by the new state.
        return land.Select(r => (Site.Land(r), OnLand(r, errand, sender))).Concat(sea.Select(s => (Site.Sea(s), AtSea(s, errand, sender)))).Where(way => way.Item2 != Arrival.None);
    }

    (IEnumerable<int> Land, IEnumerable<int> Sea) Reach(Errand errand, int sender)
    {
        var (from, kind) = errand.From;
        var next = (kind == Ground.Sea ? Map.SeaReg_Neighbors : Map.LandReg_Neighbors)[from];
        // Sets, because regions found again by rail or by route must not appear twice.
        var land = next.in_land.Where(IsPlayable).ToHashSet();
        // From land the sea is open only on foot, and then only with a port unless the player acts
        // everywhere.
        var sea = kind == Ground.Sea || errand.How == MoveMode.Walk && (LandReg_Classes[from].HasPort || ActsEverywhere) ? next.in_sea.ToHashSet() : [];
        // On foot and from the sea an errand goes one step, to direct neighbours.
        if (kind == Ground.Sea || errand.How == MoveMode.Walk) return (land, sea);
        if (errand.How == MoveMode.Rail)
        {
            // Rails of level 2 take the second distance, lower ones the first.
            int reachByRail = Rules.B_Distance_Rails[Region_Do_Check_If_Has_Upgrade_Of_Level(from, UpgradeType.Rails, 2) ? 1 : 0];
            // The neighbours are step 1 already, so a distance of 3 makes two rounds. Only a
            // region that is passed through must let trains through; the last one may belong to
            // anybody, and OnLand judges it. The copy by ToArray is needed because land grows
            // inside the loop.
            for (int step = 2; step <= reachByRail; step++)
                foreach (int r in land.Where(r => LetsTrainsThrough(r, sender)).ToArray())
                    land.UnionWith(Map.LandReg_Neighbors[r].in_land.Where(to => to != from && IsPlayable(to)));
            return (land, sea);
        }

        // Unit is an index here, so an errand with a weapon needs one of 0 or more. Parachutes
        // don't use it, and an army can leave it at -1.
        int reach = errand.How == MoveMode.Parachute ? Rules.B_Distance_Parachute
            : (errand.Weapon == Weapon.Plane ? Rules.B_Distance_Planes : Rules.B_Distance_Missiles)[errand.Unit];
        var routes = new Routes(this);
        // Fills the distances that are read below, so it has to come first. Direct neighbours stay
        // in the set whatever their distance is.
        routes.Regions_Do_Build_Route_FromSpecial(sender, from, Ground.Land);
        land.UnionWith(Enumerable.Range(0, Scene_NumberOf_Regions_Land).Where(r => IsPlayable(r) && IsNear(routes.Lregs_Route_Distance[r])));
        // Only strikes reach out to sea, and only to where a fleet stands.
        if (errand.IsStrike) sea.UnionWith(Enumerable.Range(0, Scene_NumberOf_Regions_Sea).Where(s => SeaReg_Classes[s].Army.isAlive && IsNear(routes.Sregs_Route_Distance[s])));
        return (land, sea);

        bool IsNear(int steps) => steps >= 1 && steps <= reach;
    }

    /// <summary>
    /// Goes by the owner, not by who occupies the land. Land of nobody is let through before the
    /// owner serves as an index.
    /// </summary>
    bool LetsTrainsThrough(int r, int sender) =>
        LandReg_Owner_Currenting[r] is var owner && (owner == sender || owner == NoCountry || Ctrs_Classes[sender].Octrs_Has_Pass_MySide[owner]);

    /// <summary>
    /// The order of the questions matters: weapons are dealt with first, and the later lines rely
    /// on what the earlier ones have ruled out.
    /// </summary>
    Arrival OnLand(int r, Errand errand, int sender)
    {
        int owner = LandReg_Owner_Currenting[r], occupant = LandReg_Occupant_Current[r], side = LandReg_Controller_ID[r];
        var region = LandReg_Classes[r];
        bool hasArmy = region.Army.isAlive;
        bool[] wars = Ctrs_Classes[sender].Octrs_Has_War, passages = Ctrs_Classes[sender].Octrs_Has_Pass_MySide;
        // The army and the controller are asked separately, because a guest army may be at war
        // with the sender where the controller isn't. A strike on an army needs the first, one on
        // upgrades or buildings the second.
        bool isAtWarWithArmy = hasArmy && wars[region.Army.Owner_Currenting], isEnemy = side >= 0 && wars[side];
        if (errand.IsStrike)
            return errand.Target switch
            {
                StrikeOn.Army => isAtWarWithArmy,
                StrikeOn.Upgrade => isEnemy && region.UpgradeCount > 0,
                StrikeOn.Building => isEnemy && region.BuildingCount > 0,
                _ => false,
            } ? Arrival.Strike : Arrival.None;
        // Strikes have returned by now, so this is a rebase. It stays with the same controller and
        // needs the right facility and a free place.
        if (errand.Weapon is { } weapon)
            return LandReg_Controller_ID[r] == LandReg_Controller_ID[errand.From.Region] && (weapon == Weapon.Plane ? region.HasAviation : region.HasMissiles)
                && FreePlace(PlacesOf(weapon)[r]) >= 0 ? Arrival.Rebase : Arrival.None;

        // Nobody goes to war by train.
        var attack = errand.How == MoveMode.Rail ? Arrival.None : Arrival.Attack;
        if (!hasArmy && owner == NoCountry && Masters(sender, TechnologyLine.Colonization)) return Arrival.Colonise;
        // A controller who is neither an enemy nor grants passage has to be talked to, whether or
        // not an army stands there.
        if (side >= 0 && side != sender && !isEnemy && !passages[side]) return Arrival.Talk;
        // Without an army, a region of the sender's own that an enemy controls is freed, even by
        // rail; other enemy land is attacked, which a train can't do.
        if (!hasArmy) return !isEnemy ? Arrival.Move : owner == sender ? Arrival.Deoccupy : attack;
        // A hostile army can be attacked where nobody occupies the land, or where the occupant is
        // the sender or an enemy as well.
        if (isAtWarWithArmy && (occupant < 0 || occupant == sender || wars[occupant])) return attack;
        return region.Army.Owner_Currenting == sender || owner == NoCountry || owner == sender || passages[owner] ? Arrival.Swap : Arrival.None;
    }

    Arrival AtSea(int s, Errand errand, int sender)
    {
        var country = Ctrs_Classes[sender];
        // -1 stands for open water, also where an army is recorded but no longer alive.
        int fleet = SeaReg_Classes[s].Army is { isAlive: true } army ? army.Owner_Currenting : -1;
        // At sea there is only a fleet to hit, so strikes on upgrades or buildings come to
        // nothing.
        if (errand.IsStrike) return fleet >= 0 && country.Octrs_Has_War[fleet] && errand.Target == StrikeOn.Army ? Arrival.Strike : Arrival.None;
        if (fleet < 0) return Arrival.Move;
        if (fleet == sender) return Arrival.Swap;
        // War goes before passage. A foreign fleet with neither means talks.
        return country.Octrs_Has_War[fleet] ? Arrival.Attack : country.Octrs_Has_Pass_MySide[fleet] ? Arrival.Swap : Arrival.Talk;
    }
}
