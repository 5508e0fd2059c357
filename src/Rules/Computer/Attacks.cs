namespace Rules;

// Before an army of the computer attacks by land, it forecasts the battle. If it would lose, it hires what it can and asks again; if that doesn't help, nothing has been hired and it stays.
// A fleet never waits for a better chance.
partial class Computer
{
    /// <summary>First an army, then land without one, then a fleet.</summary>
    bool AttackFromLand(int r, int c, bool canHire)
    {
        const int noLimit = 999;
        var from = Site.Land(r);
        int a = world.LandArmy_Owner_Currenting[r];
        var neighbours = world.Map.LandReg_Neighbors[r];
        foreach (int x in neighbours.in_land)
            if (IsTarget(x, a) && Dares(Site.Land(x), besideFriends: true)) return Attack(from, Site.Land(x));
        foreach (int x in neighbours.in_land)
            if (IsOpenEnemyLand(x, a) && Dares(Site.Land(x))) return Attack(from, Site.Land(x));
        if (!world.LandReg_Classes[r].HasPort) return false;
        foreach (int y in neighbours.in_sea)
            if (IsEnemyFleet(y, a) && Dares(Site.Sea(y))) return Attack(from, Site.Sea(y));
        return false;

        // With another army of its country beside it, fresh troops are enough.
        bool Dares(Site to, bool besideFriends = false) => CanBeat(from, to) || canHire
            && HiringHelps(r, c, () => CanBeat(from, to) || besideFriends && Region_Do_Check_If_Has_ArmyOfCountry_In_Neighborhood(r, c), noLimit);
    }

    bool CanBeat(Site from, Site to) => new Battle(world, from, to).AI_CanAttack;

    /// <summary>An enemy's army that stands where we may fight it.</summary>
    bool IsTarget(int x, int a)
    {
        var country = world.Ctrs_Classes[a];
        int k = world.LandReg_Controller_ID[x];
        return world.LandArmy_isAlive[x] && country.Octrs_Has_War[world.LandArmy_Owner_Currenting[x]] && (k < 0 || k == a || country.Octrs_Has_Pass_MySide[k] || country.Octrs_Has_War[k]);
    }

    bool IsOpenEnemyLand(int x, int a) => !world.LandArmy_isAlive[x] && world.LandReg_Controller_ID[x] >= 0 && world.Ctrs_Classes[a].Octrs_Has_War[world.LandReg_Controller_ID[x]];
    bool IsEnemyFleet(int y, int a) => world.SeaArmy_isAlive[y] && world.Ctrs_Classes[a].Octrs_Has_War[world.SeaArmy_Owner_Currenting[y]];

    /// <summary>Who wins moves in; who loses rests longer than a player's army.</summary>
    internal bool Attack(Site from, Site to)
    {
        var battle = new Battle(world, from, to);
        battle.Fight();
        if (battle.Attacker_Army_Disbanded) return true;
        if (battle.BattleResult == BattleResult.Victory) Advance(battle);
        else world.SpendMovePoint(from);
        return true;
    }

    /// <summary>Takes the region that has been won: for itself, for whom it fights, or back for its owner.</summary>
    void Advance(Battle battle)
    {
        var to = battle.To;
        Go(March.Move, battle.From, to);
        if (to.Ground != Ground.Land) return;
        int we = battle.Attacker.Country_ID, owner = world.LandReg_Owner_Currenting[to.Region];
        if (battle.Region_Defender_Owned_ByEnemy) world.Region_Do_Occupy(to.Region, ForWhom(we, battle.Defender.Country_ID));
        else if (world.LandReg_Occupant_Current[to.Region] >= 0 && owner >= 0 && (owner == we || !world.Ctrs_Classes[owner].Octrs_Has_War[we])) world.Region_Do_DeOccupy(to.Region);
    }

    int ForWhom(int we, int enemy)
    {
        if (enemy < 0 || world.Ctrs_Classes[we].Octrs_MyWarReason_ID[enemy] != WarReason.Help) return we;
        int friend = world.Ctrs_Classes[we].Octrs_MyWarReason_Int_0[enemy];
        return friend >= 0 && world.Ctrs_isAlive[friend] && world.Ctrs_Classes[enemy].Octrs_Has_War[friend] ? friend : we;
    }
}
