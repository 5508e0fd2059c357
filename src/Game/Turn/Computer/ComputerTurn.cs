namespace Game;

// What a country led by the computer does in its turn.
partial class World
{
    /// <summary>Its armies that may still act this turn.</summary>
    readonly bool[] armyIsMoveable_land = new bool[Maps[map].Land], armyIsMoveable_Sea = new bool[Maps[map].Sea];

    /// <summary>One search after the other writes into it, so that a turn makes no garbage.</summary>
    Routes ComputersRoutes => field ??= new(this);

    IEnumerable<TurnStep> ComputerTurn(int c)
    {
        var routes = ComputersRoutes;
        // It opens no letters. Until now a player could still have taken the country back.
        DropEvents(c);
        MarkMovableArmies(c);
        yield return TurnStep.CountryBegins;

        if (Ctrs_Enemies[c] >= 1 && Ctrs_Armies[c] >= 1)
            foreach (var step in MoveArmies(c, routes, hasBudget: false)) yield return step;
        if (!Ctrs_isAlive[c]) yield break;

        int enemiesBefore = Ctrs_Enemies[c];
        if (!ARC_P_Functions_Marks_Bools[RuleSwitch.NoDiplomacy])
        {
            Country_AI_DiplomaticOffer_Do_Send(c);
            yield return TurnStep.CountryActs;
            if (!Ctrs_isAlive[c]) yield break;
        }

        int enemies = Ctrs_Enemies[c];
        if (Ctrs_Armies[c] > 0) Country_Do_Action(c, CountryOrder.HireTroops, enemies < 1 ? 10 : 50, 100, routes);
        float gold = Ctrs_Enemies[c] < 1 ? 25 : 50;
        Country_AI_Armies_Hire(c, routes, gold, 100);
        if (Ctrs_Armies[c] >= 1) Country_Do_Action(c, CountryOrder.HireTroops, gold = Ctrs_Enemies[c] < 1 ? 15 : 70, 100, routes);
        yield return TurnStep.CountryActs;

        if (enemiesBefore < enemies && Ctrs_Armies[c] >= 1)
            foreach (var step in MoveArmies(c, routes, hasBudget: true)) yield return step;
        if (!Ctrs_isAlive[c]) yield break;

        if (Ctrs_Armies[c] >= 1) Country_AI_Armies_Disband(c, routes);
        if (Ctrs_Armies[c] >= 1) Country_Do_Action(c, CountryOrder.DisbandTroops, 0, 0, routes);
        if (!Ctrs_isAlive[c]) yield break;
        if (Ctrs_Enemies[c] <= 0 && Ctrs_Armies[c] >= 1) MoveArmiesHome(c, routes);

        Country_Do_Action(c, CountryOrder.CorrectRecruits, 0, 0, routes);
        if (Ctrs_Enemies[c] <= 0) routes.RegionsRoute_Do_Annul();
        Country_Do_Action(c, CountryOrder.CorrectBuildings, 50, 0, routes);
        Country_Do_Action(c, CountryOrder.BuildPorts, gold, 0, routes);
        Country_Do_Action(c, CountryOrder.CorrectBuildings, 100, 0, routes);
        Country_Do_Action(c, CountryOrder.HealBuildings, 100, 0, routes);
        VoteOnOffers(c);
        Country_Do_ResearchTechnologies(c);
        VoteOnNews(c);
    }

    void MarkMovableArmies(int c)
    {
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
            armyIsMoveable_land[r] = LandArmy_isAlive[r] && LandArmy_Owner_Currenting[r] == c && LandArmy_MovePoints[r] >= 1;
        for (int s = 0; s < Scene_NumberOf_Regions_Sea; s++)
            armyIsMoveable_Sea[s] = SeaArmy_isAlive[s] && SeaArmy_Owner_Currenting[s] == c && SeaArmy_MovePoints[s] >= 1;
    }

    // Twice forward, then those behind the front change places with those before them.
    static readonly (Ground Ground, March Order)[] passes =
        [(Ground.Land, March.Move), (Ground.Sea, March.Move), (Ground.Land, March.Move), (Ground.Sea, March.Move), (Ground.Land, March.Swap), (Ground.Sea, March.Swap)];

    /// <param name="hasBudget">Against a new enemy each army acts about once in two passes.</param>
    IEnumerable<TurnStep> MoveArmies(int c, Routes routes, bool hasBudget)
    {
        int budget = 0;
        for (int pass = 0; pass < passes.Length; pass++)
        {
            var (ground, order) = passes[pass];
            if (pass % 2 == 0) budget = Ctrs_Armies[c];
            routes.RegionsRoute_Do_Build_From_Enemy(c);
            int regions = ground == Ground.Land ? Scene_NumberOf_Regions_Land : Scene_NumberOf_Regions_Sea;
            for (int r = 0; r < regions; r++)
            {
                if (!OfferArmy(r, ground, order, c, routes)) continue;
                if (hasBudget && --budget < 1) break;
                yield return TurnStep.CountryActs;
            }
        }
    }

    void MoveArmiesHome(int c, Routes routes)
    {
        int budget = Ctrs_Armies[c];
        routes.RegionsRoute_Do_Build_From_Home(c);
        foreach (var (ground, order) in passes)
        {
            int regions = ground == Ground.Land ? Scene_NumberOf_Regions_Land : Scene_NumberOf_Regions_Sea;
            for (int r = 0; r < regions; r++)
                if (OfferArmy(r, ground, order, c, routes) && --budget < 1) break;
        }
    }

    /// <summary>Lets the army of the region act, if there still is one that may.</summary>
    bool OfferArmy(int r, Ground ground, March order, int c, Routes routes)
    {
        bool onLand = ground == Ground.Land;
        ref bool movable = ref (onLand ? armyIsMoveable_land : armyIsMoveable_Sea)[r];
        // It may have been beaten or disbanded since it was marked.
        bool isThere = onLand ? LandArmy_isAlive[r] && LandArmy_Owner_Currenting[r] == c : SeaArmy_isAlive[r] && SeaArmy_Owner_Currenting[r] == c;
        if (!movable || !isThere || order == March.Swap && (onLand ? routes.Lregs_Route_Distance : routes.Sregs_Route_Distance)[r] < 2) return false;
        Region_AI_Do_Move_Swap_Attack_Army_neone(r, ground, order, c, routes, ref movable);
        return true;
    }
}
