namespace Rules;

/// <summary>
/// Leads the countries that no player leads, one at a time. It reads the world, and changes it by the world's own methods only.
/// Play is a country's turn from its beginning to its end; each of its steps has a file.
/// </summary>
public sealed partial class Computer(World world) : ILeader
{
    /// <summary>Its armies that may still act this turn.</summary>
    readonly bool[] armyIsMoveable_land = new bool[world.Scene_NumberOf_Regions_Land], armyIsMoveable_Sea = new bool[world.Scene_NumberOf_Regions_Sea];

    /// <summary>One search after the other writes into it, so that a turn makes no garbage.</summary>
    internal Routes Routes { get; } = new(world);

    /// <summary>What a country may spend on troops, in percent of the gold that it still has at each step. Before an attack it may spend all: HireOnTrial.</summary>
    readonly record struct GoldForTroops(float Divisions, float NewArmies, float MoreDivisions);

    static readonly GoldForTroops atPeace = new(Divisions: 10, NewArmies: 25, MoreDivisions: 15), inWar = new(Divisions: 50, NewArmies: 50, MoreDivisions: 70);

    public IEnumerable<TurnStep> Play(int c)
    {
        const float half = 50, all = 100;
        // It opens no letters. Until now a player could still have taken the country back.
        world.DropEvents(c);
        MarkMovableArmies(c);
        yield return TurnStep.CountryBegins;

        if (world.Ctrs_Enemies[c] >= 1 && world.Ctrs_Armies[c] >= 1)
            foreach (var step in MoveArmies(c, hasBudget: false)) yield return step;
        if (!world.Ctrs_isAlive[c]) yield break;

        int enemiesBefore = world.Ctrs_Enemies[c];
        if (!world.ARC_P_Functions_Marks_Bools[RuleSwitch.NoDiplomacy])
        {
            Country_AI_DiplomaticOffer_Do_Send(c);
            yield return TurnStep.CountryActs;
            if (!world.Ctrs_isAlive[c]) yield break;
        }

        int enemies = world.Ctrs_Enemies[c];
        var gold = enemies < 1 ? atPeace : inWar;
        if (world.Ctrs_Armies[c] >= 1) Country_Do_Action(c, CountryAction.HireTroops, gold.Divisions, all);
        Country_AI_Armies_Hire(c, gold.NewArmies, all);
        bool hasArmies = world.Ctrs_Armies[c] >= 1;
        if (hasArmies) Country_Do_Action(c, CountryAction.HireTroops, gold.MoreDivisions, all);
        float goldForPorts = hasArmies ? gold.MoreDivisions : gold.NewArmies;
        yield return TurnStep.CountryActs;

        if (enemiesBefore < enemies && world.Ctrs_Armies[c] >= 1)
            foreach (var step in MoveArmies(c, hasBudget: true)) yield return step;
        if (!world.Ctrs_isAlive[c]) yield break;

        if (world.Ctrs_Armies[c] >= 1) Country_AI_Armies_Disband(c);
        if (world.Ctrs_Armies[c] >= 1) Country_Do_Action(c, CountryAction.DisbandTroops);
        if (!world.Ctrs_isAlive[c]) yield break;
        if (world.Ctrs_Enemies[c] <= 0 && world.Ctrs_Armies[c] >= 1) MoveArmiesHome(c);

        Country_Do_Action(c, CountryAction.CorrectRecruits);
        if (world.Ctrs_Enemies[c] <= 0) Routes.RegionsRoute_Do_Annul();
        Country_Do_Action(c, CountryAction.CorrectBuildings, half);
        Country_Do_Action(c, CountryAction.BuildPorts, goldForPorts);
        Country_Do_Action(c, CountryAction.CorrectBuildings, all);
        Country_Do_Action(c, CountryAction.HealBuildings);
        VoteOnOffers(c);
        Country_Do_ResearchTechnologies(c);
        VoteOnNews(c);
    }

    void MarkMovableArmies(int c)
    {
        Array.Clear(armyIsMoveable_land);
        Array.Clear(armyIsMoveable_Sea);
        foreach (var army in world.ArmiesOf(c)) IsMovable(army) = world.ArmyIn(army).MovePoints >= 1;
    }

    ref bool IsMovable(Site army) => ref (army.Ground == Ground.Sea ? armyIsMoveable_Sea : armyIsMoveable_land)[army.Region];

    // Twice forward, then those behind the front change places with those before them.
    static readonly (Ground Ground, March Order)[] passes =
        [(Ground.Land, March.Move), (Ground.Sea, March.Move), (Ground.Land, March.Move), (Ground.Sea, March.Move), (Ground.Land, March.Swap), (Ground.Sea, March.Swap)];

    /// <param name="hasBudget">Against a new enemy each army acts about once in two passes.</param>
    IEnumerable<TurnStep> MoveArmies(int c, bool hasBudget)
    {
        int budget = 0;
        for (int pass = 0; pass < passes.Length; pass++)
        {
            var (ground, order) = passes[pass];
            if (pass % 2 == 0) budget = world.Ctrs_Armies[c];
            Routes.RegionsRoute_Do_Build_From_Enemy(c);
            int regions = ground == Ground.Land ? world.Scene_NumberOf_Regions_Land : world.Scene_NumberOf_Regions_Sea;
            for (int r = 0; r < regions; r++)
            {
                if (!OfferArmy(r, ground, order, c)) continue;
                if (hasBudget && --budget < 1) break;
                yield return TurnStep.CountryActs;
            }
        }
    }

    void MoveArmiesHome(int c)
    {
        int budget = world.Ctrs_Armies[c];
        Routes.RegionsRoute_Do_Build_From_Home(c);
        foreach (var (ground, order) in passes)
        {
            int regions = ground == Ground.Land ? world.Scene_NumberOf_Regions_Land : world.Scene_NumberOf_Regions_Sea;
            for (int r = 0; r < regions; r++)
                if (OfferArmy(r, ground, order, c) && --budget < 1) break;
        }
    }

    /// <summary>Lets the army of the region act, if there still is one that may.</summary>
    bool OfferArmy(int r, Ground ground, March order, int c)
    {
        var army = new Site(r, ground);
        ref bool movable = ref IsMovable(army);
        // It may have been beaten or disbanded since it was marked.
        if (!movable || !world.ArmyIn(army).IsOf(c) || order == March.Swap && Routes.DistanceOf(army) < 2) return false;
        Region_AI_Do_Move_Swap_Attack_Army_neone(r, ground, order, c, ref movable);
        return true;
    }
}
