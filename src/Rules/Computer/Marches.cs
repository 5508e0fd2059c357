namespace Rules;

// Where an army of the computer goes: a step towards the front, and there into battle (Attacks.cs), or into the place of a weaker one before it.
partial class Computer
{
    const int enoughDivisions = 7;

    /// <param name="_WhatAction">March.Move also attacks.</param>
    /// <param name="_Moveable">False once it has acted.</param>
    internal void Region_AI_Do_Move_Swap_Attack_Army_neone(int rID, Ground _LandOrSea, March _WhatAction, int _WhatCountry, ref bool _Moveable)
    {
        bool acts = (_WhatAction, _LandOrSea) switch
        {
            (March.Move, Ground.Land) => MoveArmy(rID, _WhatCountry),
            (March.Move, _) => MoveFleet(rID, _WhatCountry),
            (_, Ground.Land) => SwapArmy(rID, _WhatCountry),
            _ => SwapFleet(rID, _WhatCountry),
        };
        if (acts) _Moveable = false;
    }

    bool IsFreeLand(int x) => world.IsPlayable(x) && !world.LandArmy_isAlive[x];
    static bool IsNearer(int level, int than) => level > 0 && level < than;

    bool Go(March how, Site from, Site to)
    {
        world.Army_Do_Move_Swap_Attack_Talk_neone(how, from.Region, to.Region, from.Ground, to.Ground);
        return true;
    }

    bool MoveArmy(int r, int c)
    {
        int level = Routes.Lregs_Route_Distance[r];
        var neighbours = world.Map.LandReg_Neighbors[r];
        bool canHire = world.Army_Do_Check_If_Is_Allowed_HireTroops_In_Region(r, r);
        if (level >= 2)
        {
            foreach (int x in neighbours.in_land)
            {
                if (!IsFreeLand(x) || !IsNearer(Routes.Lregs_Route_Distance[x], level)) continue;
                // Where it can't hire any more it goes only in full strength.
                if (world.LandReg_Owner_Currenting[r] == World.NoCountry || world.Army_Do_Check_If_Is_Allowed_HireTroops_In_Region(r, x)) return Go(March.Move, Site.Land(r), Site.Land(x));
                if (canHire && (world.DivisionsIn(Site.Land(r)) > enoughDivisions || !Routes.LeadToEnemy || HiringHelps(r, c, () => world.DivisionsIn(Site.Land(r)) > enoughDivisions)))
                    return Go(March.Move, Site.Land(r), Site.Land(x));
            }
            if (world.LandReg_Classes[r].HasPort)
                foreach (int y in neighbours.in_sea)
                {
                    if (world.SeaArmy_isAlive[y] || !IsNearer(Routes.Sregs_Route_Distance[y], level)) continue;
                    if (world.DivisionsIn(Site.Land(r)) > enoughDivisions || !Routes.LeadToEnemy) return Go(March.Move, Site.Land(r), Site.Sea(y));
                    int limit = Army_AI_Do_Check_HowMany_Division_CanHave_PerRegions_ByResources(c);
                    if (canHire && limit >= 1 && HiringHelps(r, c, 100, 100, limit, () => world.DivisionsIn(Site.Land(r)) > enoughDivisions)) return Go(March.Move, Site.Land(r), Site.Sea(y));
                }
        }
        if (level != 1) return false;
        if (Routes.LeadToEnemy) return AttackFromLand(r, c, canHire);
        foreach (int x in neighbours.in_land)
            if (world.LandReg_Controller_ID[x] == world.LandArmy_Owner_Currenting[r] && !world.LandArmy_isAlive[x]) return Go(March.Move, Site.Land(r), Site.Land(x));
        return false;
    }

    bool MoveFleet(int s, int c)
    {
        int level = Routes.Sregs_Route_Distance[s], a = world.SeaArmy_Owner_Currenting[s];
        var neighbours = world.Map.SeaReg_Neighbors[s];
        if (level >= 2)
        {
            foreach (int x in neighbours.in_land)
                if (IsFreeLand(x) && IsNearer(Routes.Lregs_Route_Distance[x], level)) return Go(March.Move, Site.Sea(s), Site.Land(x));
            foreach (int y in neighbours.in_sea)
                if (!world.SeaArmy_isAlive[y] && IsNearer(Routes.Sregs_Route_Distance[y], level)) return Go(March.Move, Site.Sea(s), Site.Sea(y));
        }
        if (level != 1) return false;
        if (!Routes.LeadToEnemy)
        {
            foreach (int x in neighbours.in_land)
                if (world.LandReg_Controller_ID[x] == a && !world.LandArmy_isAlive[x]) return Go(March.Move, Site.Sea(s), Site.Land(x));
            return false;
        }
        foreach (int x in neighbours.in_land)
            if (IsTarget(x, a)) return Attack(Site.Sea(s), Site.Land(x));
        foreach (int x in neighbours.in_land)
            if (IsOpenEnemyLand(x, a)) return Attack(Site.Sea(s), Site.Land(x));
        foreach (int y in neighbours.in_sea)
            if (IsEnemyFleet(y, a)) return Attack(Site.Sea(s), Site.Sea(y));
        return false;
    }

    /// <summary>Another computer's army, not an enemy, which the stronger one may relieve.</summary>
    bool IsRelievable(int b, int a) => !world.Ctrs_isPlayer[b] && !world.Ctrs_Classes[b].Octrs_Has_War[a];

    bool MayRelieveIn(int x, int a)
    {
        int k = world.LandReg_Controller_ID[x];
        return world.LandArmy_isAlive[x] && IsRelievable(world.LandArmy_Owner_Currenting[x], a) && (k < 0 || k == a || world.Ctrs_Classes[k].Octrs_Has_Pass_MySide[a]);
    }

    bool Relieves(Site from, Site to, int b) => CanBeat(from, to) || !Routes.LeadToEnemy || world.Ctrs_Enemies[b] < 1;

    bool SwapArmy(int r, int c)
    {
        bool swapped = false;
        int level = Routes.Lregs_Route_Distance[r], a = world.LandArmy_Owner_Currenting[r];
        bool canHire = world.Army_Do_Check_If_Is_Allowed_HireTroops_In_Region(r, r);
        foreach (int x in world.Map.LandReg_Neighbors[r].in_land)
        {
            if (!IsNearer(Routes.Lregs_Route_Distance[x], level) || !MayRelieveIn(x, a)) continue;
            if (!Relieves(Site.Land(r), Site.Land(x), world.LandArmy_Owner_Currenting[x]) && !(canHire && HiringHelps(r, c, () => CanBeat(Site.Land(r), Site.Land(x))))) continue;
            swapped = Go(March.Swap, Site.Land(r), Site.Land(x));
            break;
        }
        // The army that came back may go to sea at once. Who leads another country hires nobody for it.
        a = world.LandArmy_Owner_Currenting[r];
        canHire &= a == c;
        foreach (int y in world.Map.LandReg_Neighbors[r].in_sea)
        {
            if (!world.SeaArmy_isAlive[y] || !IsNearer(Routes.Sregs_Route_Distance[y], level) || !IsRelievable(world.SeaArmy_Owner_Currenting[y], a)) continue;
            if (Relieves(Site.Land(r), Site.Sea(y), world.SeaArmy_Owner_Currenting[y]) || canHire && HiringHelps(r, c, () => CanBeat(Site.Land(r), Site.Sea(y))))
                return Go(March.Swap, Site.Land(r), Site.Sea(y));
        }
        return swapped;
    }

    bool SwapFleet(int s, int c)
    {
        bool swapped = false;
        int level = Routes.Sregs_Route_Distance[s], a = world.SeaArmy_Owner_Currenting[s];
        foreach (int x in world.Map.SeaReg_Neighbors[s].in_land)
        {
            if (!IsNearer(Routes.Lregs_Route_Distance[x], level) || !MayRelieveIn(x, a) || !Relieves(Site.Sea(s), Site.Land(x), world.LandArmy_Owner_Currenting[x])) continue;
            swapped = Go(March.Swap, Site.Sea(s), Site.Land(x));
            break;
        }
        a = world.SeaArmy_Owner_Currenting[s];
        foreach (int y in world.Map.SeaReg_Neighbors[s].in_sea)
            if (world.SeaArmy_isAlive[y] && IsNearer(Routes.Sregs_Route_Distance[y], level) && IsRelievable(world.SeaArmy_Owner_Currenting[y], a)
                && Relieves(Site.Sea(s), Site.Sea(y), world.SeaArmy_Owner_Currenting[y]))
                return Go(March.Swap, Site.Sea(s), Site.Sea(y));
        return swapped;
    }
}
