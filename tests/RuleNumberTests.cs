using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>What the rules give and take, each family in one table. Who changes a number of a rule on purpose changes it here too.</summary>
public sealed class RuleNumberTests : IDisposable
{
    const int never = 1_000_000;
    readonly TestStage stage = new();
    readonly World world;

    public RuleNumberTests() => world = Games.New(stage, map: 0, scenario: 1, seed: 1, poland).World;
    public void Dispose() => stage.Dispose();

    /// <summary>Income from buildings, trade and taxes, upkeep of troops and of recruits, in percent of what a neutral country has.</summary>
    [Theory]
    [InlineData(GovernanceType.Republic, IdeologyType.Neutral, 100, 100, 125, 100, 100)]
    [InlineData(GovernanceType.Parliament, IdeologyType.Neutral, 100, 110, 110, 100, 100)]
    [InlineData(GovernanceType.Monarchy, IdeologyType.Neutral, 100, 100, 100, 75, 100)]
    [InlineData(GovernanceType.Theocracy, IdeologyType.Neutral, 100, 100, 100, 100, 75)]
    [InlineData(GovernanceType.Neutral, IdeologyType.Democracy, 130, 100, 100, 100, 100)]
    [InlineData(GovernanceType.Neutral, IdeologyType.Liberalism, 100, 130, 100, 100, 100)]
    [InlineData(GovernanceType.Neutral, IdeologyType.Socialism, 100, 100, 100, 100, 100)]
    [InlineData(GovernanceType.Neutral, IdeologyType.Fascism, 100, 100, 100, 100, 100)]
    [InlineData(GovernanceType.Parliament, IdeologyType.Liberalism, 100, 143, 110, 100, 100)]
    public void GovernanceAndIdeologyChangeTheBalance(GovernanceType governance, IdeologyType ideology, params int[] percent)
    {
        world.Recruits(poland) = 1000;
        for (int slot = 0; slot < 2; slot++) world.Building_Do_Add(world.CapitalOf(poland), slot, slot == 0 ? "g1" : "p1");
        world.Country_OrganizationOffer_Do_Actualize(false, poland, ukraine, Issue.Trade);
        world.Ctrs_Is_Law_Taxes = World.SetChar(world.Ctrs_Is_Law_Taxes, poland, '1');
        float[] Balance(GovernanceType governance, IdeologyType ideology)
        {
            (world.Ctrs_ID_Of_SubGovernance[poland], world.Ctrs_ID_Of_SubIdeology[poland]) = ((int)governance, (int)ideology);
            var income = world.IncomeOf(poland);
            return [income.Buildings.Gold, income.Trade.Gold, income.Laws.Gold, income.Troops.Gold, income.Recruits.Gold,
                income.Buildings.Provision, income.Trade.Provision, income.Troops.Provision, income.Recruits.Provision];
        }
        float[] usual = Balance(GovernanceType.Neutral, IdeologyType.Neutral), changed = Balance(governance, ideology);
        Assert.All(usual, amount => Assert.True(amount > 0));
        // Taxes bring no provision.
        Assert.Equal([.. percent, percent[0], percent[1], percent[3], percent[4]], changed.Zip(usual, (a, b) => (int)MathF.Round(100 * a / b)));
    }

    /// <summary>A region a turn, by law I, II and III.</summary>
    [Theory]
    [InlineData('0', 0, 0)]
    [InlineData('1', 32, 12)]
    [InlineData('2', 64, 24)]
    [InlineData('3', 96, 36)]
    public void LawsBringGoldAndRecruits(char law, int gold, int recruits)
    {
        (world.Ctrs_ID_Of_SubGovernance[poland], world.Ctrs_Is_Law_Taxes, world.Ctrs_Is_Law_Recruits) =
            (0, World.SetChar(world.Ctrs_Is_Law_Taxes, poland, law), World.SetChar(world.Ctrs_Is_Law_Recruits, poland, law));
        int regions = world.Ctrs_Regions_Under_Control[poland];
        Assert.Equal(new Cost(gold * regions, Recruits: recruits * regions), world.IncomeOf(poland).Laws);
    }

    /// <summary>As much as on land.</summary>
    [Fact]
    public void AFleetIsPaidToo()
    {
        int r = Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).First(r => world.IsArmyOf(r, poland));
        int sea = Array.FindIndex(world.SeaReg_Classes, region => !region.Army.isAlive);
        var onLand = world.IncomeOf(poland).Troops;
        world.Army_Do_Move_Swap_Attack_Talk_neone(March.Move, r, sea, Ground.Land, Ground.Sea);
        Assert.Equal(poland, world.SeaReg_Classes[sea].Army.Owner_Currenting);
        Assert.Equal(onLand, world.IncomeOf(poland).Troops);
    }

    [Theory]
    [InlineData(0, 292)]
    [InlineData(1, 398)]
    [InlineData(2, 315)]
    public void HalfOfTheLandWins(int map, int regions) => Assert.Equal(regions, new World(map, new Dice(1), world => new Computer(world)).Scene_Regions_For_Victory);

    /// <summary>What a turn of rest adds to a division, by the steps of the technology of morale, at home and abroad; at least and at most.</summary>
    [Theory]
    [InlineData(true, "---", 59, 66)]
    [InlineData(false, "---", 54, 57)]
    [InlineData(false, "+--", 58.32f, 61.56f)]
    [InlineData(false, "++-", 62.64f, 66.12f)]
    [InlineData(false, "+++", 66.96f, 70.68f)]
    public void RestRaisesMorale(bool isAtHome, string known, float least, float most)
    {
        int r = Enumerable.Range(0, world.Scene_NumberOf_Regions_Land)
            .First(r => world.IsArmyOf(r, poland) && world.LandReg_Owner_Currenting[r] == poland);
        if (!isAtHome) world.LandReg_Owner_Currenting[r] = ukraine;
        world._Data.Ctrs_Technologies_Tree[poland][(int)TechnologyLine.Morale] = known;
        var morales = new List<float>();
        for (int time = 0; time < 200; time++)
        {
            world.LandReg_Classes[r].Army.Divisions_Morales[0] = 50;
            world.StartTurnOf(poland);
            morales.Add(world.LandReg_Classes[r].Army.Divisions_Morales[0]);
        }
        Assert.Equal((least, most), (morales.Min(), morales.Max()));
    }

    /// <summary>A new division costs war support, and stability too where another nation lives; at least and at most.</summary>
    [Theory]
    [InlineData(-1, 1, 2, 0, 0)]
    [InlineData(3, 2, 3, 1, 3)]
    public void HiringBurdensPeople(int nation, int least, int most, int leastStability, int mostStability)
    {
        int r = world.CapitalOf(poland);
        Games.OwnFacts(world).Lregs_LocationBelong_Nations_IDs[r] = nation;
        var burdens = new List<(float Support, float Stability)>();
        for (int time = 0; time < 200; time++)
        {
            (world.LandReg_WarSupport[r], world.LandReg_Stability[r]) = (90, 90);
            world.BurdenPeople(r, poland);
            burdens.Add((90 - world.LandReg_WarSupport[r], 90 - world.LandReg_Stability[r]));
        }
        Assert.Equal((least, most, leastStability, mostStability), (burdens.Min(by => by.Support), burdens.Max(by => by.Support), burdens.Min(by => by.Stability), burdens.Max(by => by.Stability)));
    }

    /// <summary>With a neighbour of a neighbour at peace, the least gold that brings the consent of a computer. 0: it wants none; never: none is enough.</summary>
    [Theory]
    [InlineData(Issue.Trade, 500)]
    [InlineData(Issue.Alliance, 500, Issue.Trade)]
    [InlineData(Issue.Alliance, never)]
    [InlineData(Issue.Pact, 1000)]
    [InlineData(Issue.Pact, 0, Issue.Trade)]
    [InlineData(Issue.Pass, 1500)]
    [InlineData(Issue.Pass, 1000, Issue.Trade, Issue.Pact)]
    public void ConsentHasItsPrice(Issue issue, int gold, params Issue[] ties)
    {
        // A larger country has nothing to fear from us.
        int they = Enumerable.Range(0, World.Scene_NumberOf_Countries)
            .First(c => c != poland && world.Ctrs_isAlive[c] && AreNear(c) && world.Ctrs_Enemies[c] == 0
            && world.Ctrs_Regions_Under_Control[c] > world.Ctrs_Regions_Under_Control[poland]);
        foreach (var (country, other) in new[] { (world.Ctrs_Classes[they], poland), (world.Ctrs_Classes[poland], they) })
            country.Octrs_Has_Alliance[other] = country.Octrs_Has_Trade[other] = country.Octrs_Has_Pact[other] = country.Octrs_Has_Pass_MySide[other] = false;
        foreach (var tie in ties) world.Country_DiplomaticOffer_Do_Receive(they, poland, Offer.Declaration(tie), PlayersAnswer.Accepted);
        bool Agrees(int gold)
        {
            var offer = new Offer();
            offer.Add(issue);
            if (gold > 0) offer.Add(Issue.GiveGold, gold);
            return !world.Country_DiplomaticOffer_Do_Receive(they, poland, offer).IsRefused;
        }
        if (gold > 0) Assert.False(Agrees(gold - 1));
        Assert.Equal(gold < never, Agrees(gold));

        bool AreNear(int c) => !world.Ctrs_Classes[c].Octrs_Is_Neighbor_Land[poland] && Enumerable.Range(0, 160)
            .Any(k => world.Ctrs_isAlive[k] && world.Ctrs_Classes[k].Octrs_Is_Neighbor_Land[c] && world.Ctrs_Classes[k].Octrs_Is_Neighbor_Land[poland]);
    }

    /// <summary>From how many recruits on the player of so many regions is told that they are too many.</summary>
    [Theory]
    [InlineData(11, 3500)]
    [InlineData(24, 5500)]
    [InlineData(49, 12000)]
    [InlineData(99, 30000)]
    [InlineData(100, 40000)]
    public void TooManyRecruitsAreTold(int regions, int recruits)
    {
        (world.Scene_Turn_ID, world.Ctrs_Regions_Under_Control[poland]) = (20, regions);
        var told = new List<int>();
        foreach (int has in (int[])[recruits - 1, recruits])
        {
            world.Recruits(poland) = has;
            world.RaiseNotices(poland);
            told.Add(world.Ctrs_Events[poland]);
        }
        Assert.Equal([0, 1], told);
    }

    /// <summary>How content people become who are tired of nothing: at peace or at war, and where another nation lives; at least and at most.</summary>
    [Theory]
    [InlineData(0, -1, 79, 84)]
    [InlineData(1, -1, 87, 93)]
    [InlineData(1, 3, 69, 80)]
    public void StabilityHasItsHeight(int enemies, int nation, int least, int most)
    {
        int r = world.CapitalOf(poland);
        (Games.OwnFacts(world).Lregs_LocationBelong_Nations_IDs[r], world.Ctrs_Enemies[poland]) = (nation, enemies);
        world.SetTaxes(poland, 0);
        var heights = new List<float>();
        for (int time = 0; time < 300; time++)
        {
            world.LandReg_Stability[r] = 100;
            world.StartTurnOf(poland);
            heights.Add(world.LandReg_Stability[r]);
        }
        Assert.Equal((least, most), (heights.Min(), heights.Max()));
    }
}
