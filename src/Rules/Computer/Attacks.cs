namespace Rules;

// Before an army of the computer attacks by land, it forecasts the battle. If it would lose, it hires what it can and asks again; if that doesn't help, nothing has been hired and it stays.
// A fleet never waits for a better chance.
partial class Computer
{
    /// <summary>First an army, then land without one, then a fleet.</summary>
    bool AttackNeighbour(Site army, int c)
    {
        return AttackFirst(next => next.Ground == Ground.Land && IsEnemysArmy(next, c))
            || AttackFirst(next => !world.HasArmy(next) && IsEnemysLand(next, c))
            || CanSail(army) && AttackFirst(next => next.Ground == Ground.Sea && IsEnemysArmy(next, c));

        bool AttackFirst(Func<Site, bool> isTarget)
        {
            foreach (var next in world.Map.Around(army))
                if (isTarget(next) && Dares(army, next, c)) return Attack(army, next);
            return false;
        }
    }

    bool IsEnemysLand(Site next, int c) => world.ControllerOf(next) is >= 0 and var host && world.Ctrs_Classes[c].Octrs_Has_War[host];

    /// <summary>That stands where we may fight it.</summary>
    bool IsEnemysArmy(Site next, int c) => world.ArmyIn(next) is { isAlive: true } army && world.Ctrs_Classes[c].Octrs_Has_War[army.Owner_Currenting] && (IsOpenTo(next, c) || IsEnemysLand(next, c));

    bool Dares(Site army, Site next, int c)
    {
        const int noLimit = 999;
        return army.Ground == Ground.Sea || CanBeat(army, next) || HireOnTrial(army, c, () => CanBeat(army, next) || HasHelpAgainst(next), noLimit);

        // Against an army on land fresh troops are enough when another army of the country stands beside them.
        bool HasHelpAgainst(Site enemy) => enemy.Ground == Ground.Land && world.HasArmy(enemy) && Region_Do_Check_If_Has_ArmyOfCountry_In_Neighborhood(army.Region, c);
    }

    bool CanBeat(Site from, Site to) => new Battle(world, from, to).AI_CanAttack;

    /// <summary>Who wins moves in.</summary>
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
