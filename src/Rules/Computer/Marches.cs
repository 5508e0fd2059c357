namespace Rules;

// Where an army or a fleet of the computer goes: a step towards the front, and there into battle (Attacks.cs), or into the place of a weaker one before it.
// Fleets hire nobody, so they never wait for more troops. Everybody looks first at the land around him, then at the sea.
partial class Computer
{
    /// <param name="_WhatAction">March.Move also attacks.</param>
    /// <param name="_Moveable">False once it has acted.</param>
    internal void Region_AI_Do_Move_Swap_Attack_Army_neone(int rID, Ground _LandOrSea, March _WhatAction, int _WhatCountry, ref bool _Moveable)
    {
        var army = new Site(rID, _LandOrSea);
        bool acts = _WhatAction == March.Swap ? ChangePlaces(army, _WhatCountry)
            : Routes.DistanceOf(army) != 1 ? Approach(army, _WhatCountry)
            : Routes.LeadToEnemy ? AttackNeighbour(army, _WhatCountry) : ReturnHome(army, _WhatCountry);
        if (acts) _Moveable = false;
    }

    bool Go(March how, Site from, Site to)
    {
        world.Army_Do_Move_Swap_Attack_Talk_neone(how, from.Region, to.Region, from.Ground, to.Ground);
        return true;
    }

    bool IsNearer(Site next, Site than) => Routes.DistanceOf(next) is > 0 and var distance && distance < Routes.DistanceOf(than);

    /// <summary>Land of nobody, of the country, or of somebody who lets it pass; or the sea.</summary>
    bool IsOpenTo(Site next, int c) => world.ControllerOf(next) is var host && (host < 0 || host == c || world.Ctrs_Classes[host].Octrs_Has_Pass_MySide[c]);

    bool CanSail(Site army) => army.Ground == Ground.Sea || world.RegionOf(army).HasPort;

    bool ReturnHome(Site army, int c)
    {
        foreach (var next in world.Map.Around(army))
            if (world.ControllerOf(next) == c && !world.HasArmy(next)) return Go(March.Move, army, next);
        return false;
    }

    bool Approach(Site army, int c)
    {
        foreach (var next in world.Map.Around(army))
            if (!world.HasArmy(next) && IsNearer(next, than: army) && IsReadyFor(army, next, c)) return Go(March.Move, army, next);
        return false;
    }

    /// <summary>Out to sea, and to where it can't hire any more, an army goes only in full strength.</summary>
    bool IsReadyFor(Site army, Site next, int c)
    {
        const int enoughDivisions = 7, fundsForAVoyage = 100;
        if (army.Ground == Ground.Sea) return true;
        if (next.Ground == Ground.Sea) return CanSail(army) && (IsStrong() || HireOnTrial(army, c, IsStrong, funds: fundsForAVoyage));
        if (world.LandReg_Owner_Currenting[army.Region] == World.NoCountry || CanHireIn(next)) return true;
        return CanHireIn(army) && (IsStrong() || HireOnTrial(army, c, IsStrong));

        bool IsStrong() => !Routes.LeadToEnemy || world.DivisionsIn(army) > enoughDivisions;
        bool CanHireIn(Site site) => world.Army_Do_Check_If_Is_Allowed_HireTroops_In_Region(army.Region, site.Region);
    }

    /// <summary>At most once on land and once at sea: the army that has come back from the land may be the next to sail.</summary>
    bool ChangePlaces(Site army, int c)
    {
        Ground? changed = null;
        foreach (var next in world.Map.Around(army))
        {
            if (next.Ground == changed || !IsNearer(next, than: army) || !MayRelieve(army, next) || !IsBetterThan(army, next, c)) continue;
            Go(March.Swap, army, next);
            changed = next.Ground;
        }
        return changed is not null;
    }

    /// <summary>Only armies of other computers or of its own country, and no enemy's.</summary>
    bool MayRelieve(Site army, Site next)
    {
        if (!world.HasArmy(next)) return false;
        int we = world.OwnerOfArmy(army), they = world.OwnerOfArmy(next);
        return !world.Ctrs_isPlayer[they] && !world.Ctrs_Classes[they].Octrs_Has_War[we] && IsOpenTo(next, we);
    }

    /// <summary>Where nobody fights, any army is.</summary>
    bool IsBetterThan(Site army, Site next, int c) => !Routes.LeadToEnemy || world.Ctrs_Enemies[world.OwnerOfArmy(next)] < 1
        || CanBeat(army, next) || HireOnTrial(army, c, () => CanBeat(army, next));
}
