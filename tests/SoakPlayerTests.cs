using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>
/// A player with a fixed seed who is always at war. He goes from region to region, presses the buttons of its panel and the marks on the map,
/// and each time takes what he has pressed least so far. His chronicles lie in build/chronicles: whoever changes no rule finds the same sums there.
/// </summary>
public sealed class SoakPlayerTests : IDisposable
{
    const int steps = 4000, stepsInTurn = 400, stepsInRegion = 20, stepsBetweenSums = 50;

    /// <summary>So much more often than anything else he sends an army somewhere, and lets it fight.</summary>
    const int timesOfWarfare = 6;
    static readonly string[] warfare = ["chp mtb move", "atk button a"];

    /// <summary>The region panel with its catalogues, battles, strikes, questions, propaganda. The rest is no deed of an army or a region.</summary>
    static readonly string[] panels = ["chp ", "uui ", "atk ", "stk ", "eve ", "act m0 "];
    static readonly string[] waysOut = ["chp mtb country", "uui country", "chp mtb move cancel"];

    readonly TestStage stage = new();
    readonly SortedDictionary<string, int> pressed = new(StringComparer.Ordinal);
    readonly Dice dice = new(1);
    GamePlayScr game = null!;
    int player;
    int[] homeland = [];

    public void Dispose() => stage.Dispose();

    World World => game.World;
    int[] Land => [.. Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Where(r => World.LandReg_Controller_ID[r] == player)];

    [Theory(Explicit = true)]
    [InlineData(1, "Poland", IdeologyType.Fascism)]
    [InlineData(1, "Russia", IdeologyType.Socialism)]
    [InlineData(7, "Prussia", IdeologyType.Democracy)]
    public void APlayerWithAFixedSeed(int scenario, string country, IdeologyType ideology)
    {
        Begin(scenario, country, ideology);
        var sums = new List<string>();
        for (int step = 1; step <= steps && Land.Length > 0; step++)
        {
            if (step % stepsInTurn == 0) EndTurn();
            else if (step % stepsInRegion == 1) GoToNextRegion();
            else PressWhatIsRare();
            if (step % stepsBetweenSums != 0) continue;
            sums.Add($"{step,5}  turn {World.Scene_Turn_ID}, {Land.Length} regions, {World.Gold(player):0} gold, {Chronicle.Sum(World)}");
        }
        Chronicle.Write($"player-{scenario}-{country}", [.. sums, .. pressed.Select(one => $"{one.Value,5}  {one.Key}")]);
    }

    void Begin(int scenario, string country, IdeologyType ideology)
    {
        player = Array.IndexOf(Games.CountryNames(0, scenario), country);
        game = Games.New(stage, 0, scenario, seed: 1, player);
        homeland = Land;
        World.Ctrs_ID_Of_SubIdeology[player] = (int)ideology;
        foreach (var line in Enum.GetValues<TechnologyLine>())
            for (int step = 0; step < 3; step++)
                if (World.Technology(player, line, step) == '-') World.SetTechnology(player, line, step, '+');
        BeginTurn();
    }

    void EndTurn()
    {
        game.Windows.CloseAll();
        game.EndTurn();
        game.Windows.CloseAll();
        BeginTurn();
    }

    /// <summary>What he has lost is his again. There is always a neighbour to fight, and something to pay it with.</summary>
    void BeginTurn()
    {
        foreach (int r in homeland) World.Region_Do_Change_Owner(false, r, player, World.LandReg_Owner_Currenting[r]);
        var country = World.Ctrs_Classes[player];
        int neighbour = Array.IndexOf(country.Octrs_Is_Neighbor_Land, true);
        if (World.Ctrs_Enemies[player] == 0 && neighbour >= 0) World.Country_OrganizationOffer_Do_Actualize(false, neighbour, player, Issue.War);
        (World.Gold(player), World.Provision(player), World.Recruits(player)) = (30_000, 20_000, 10_000);
    }

    /// <summary>Every other time to the front, and now and then to one of his fleets.</summary>
    void GoToNextRegion()
    {
        game.Windows.CloseAll();
        int[] land = Land, front = [.. land.Where(r => World.Map.LandReg_Neighbors[r].in_land.Any(IsEnemy))];
        int[] fleets = [.. Enumerable.Range(0, World.Scene_NumberOf_Regions_Sea).Where(IsOwnFleet)];
        if (fleets.Length > 0 && dice.Below(5) == 0)
        {
            game.Selection.Region_Or_Army_Do_ClickOn("SeaArmy", Any(fleets));
            return;
        }
        int r = Any(front.Length > 0 && dice.Below(2) == 0 ? front : land);
        Supply(r);
        game.Selection.Region_Or_Army_Do_ClickOn(World.LandReg_Classes[r].Army.isAlive && dice.Below(3) > 0 ? "LandArmy" : "LandRegion", r);
    }

    int Any(int[] regions) => regions[dice.Below(regions.Length)];
    bool IsOwnFleet(int s) => World.SeaReg_Classes[s].Army.IsOf(player);
    bool IsEnemy(int r) => World.LandReg_Controller_ID[r] is >= 0 and var c && World.Ctrs_Classes[player].Octrs_Has_War[c];

    /// <summary>Most regions get an army and one more upgrade. There is much to heal and to repair, and who has moved can go again.</summary>
    void Supply(int r)
    {
        var region = World.LandReg_Classes[r];
        char upgrade = World.Rules.CH_P_M_AddUpgrades_Upgrades_Codes[dice.Below(World.Rules.CH_P_M_AddUpgrades_Upgrades_Codes.Length)];
        bool canHave = !region.Upgrades_Types.Contains(upgrade) && World.CanHave(r, upgrade);
        if (canHave && Array.IndexOf(region.Upgrades_Types, '-') is >= 0 and var free) World.Upgrade_Do_Add(upgrade, r, free);
        if (!World.LandReg_Classes[r].Army.isAlive && dice.Below(3) > 0)
        {
            World.Army_Do_Action(ArmyAction.Hire, r, Ground.Land);
            for (int slot = 1; slot < 8; slot++) World.Troop_Do_Add_neone(player, Ground.Land, r, slot, dice.Below(7));
        }
        for (int slot = 0; slot < region.Army.Divisions_Types.Length; slot++)
            if (World.LandReg_Classes[r].Army.isAlive && region.Army.Divisions_Types[slot] >= 0) region.Army.Divisions_Bars[slot] = dice.From(40, 100);
        for (int slot = 0; slot < region.Buildings_Types.Length; slot++)
            if (region.Buildings_Types[slot] != "--") region.Buildings_Health[slot] = dice.From(40, 100);
        World.LandReg_Classes[r].Army.MovePoints = World.LandReg_Missiles_MovePoints[r] = World.LandReg_Planes_MovePoints[r] = 1;
    }

    void PressWhatIsRare()
    {
        game.BeginFrame(.5);
        game.RunTasks();
        game.Scene.ArrangeAll();
        var offers = Buttons().Concat(Marks()).ToLookup(offer => offer.What, offer => offer.Press);
        // After a battle the buttons wake only in a moment.
        if (offers.Count == 0) return;
        var rare = offers.MinBy(offer => pressed.GetValueOrDefault(offer.Key) / (warfare.Any(offer.Key.StartsWith) ? timesOfWarfare : 1))!;
        pressed[rare.Key] = pressed.GetValueOrDefault(rare.Key) + 1;
        rare.ElementAt(dice.Below(rare.Count()))();
    }

    IEnumerable<(string What, Action Press)> Buttons()
    {
        foreach (var control in Hand.All(game.Scene).OfType<Control>().Where(control => control.ShownInTree && !control.Off && IsOfAPanel(control.Sends)))
            if (control is Slider slider) yield return (control.Sends, () => game.Pointer.Slide(slider, dice.Between(0, slider.Highest)));
            else if (control is Button button) yield return ($"{control.Sends} {button.Picture}", () => game.Pointer.Press(button));
    }

    static bool IsOfAPanel(string sends) => panels.Any(sends.StartsWith) && !waysOut.Any(sends.StartsWith);

    /// <summary>While he sends somebody, and no battle or question has come of it.</summary>
    IEnumerable<(string What, Action Press)> Marks()
    {
        if (game.Windows.Topmost != game.Selection) yield break;
        foreach (var (ground, marks) in new[] { ("LandRegion", game.MapView.LRegs_RegMvp_Ico), ("SeaRegion", game.MapView.SRegs_RegMvp_Ico) })
            for (int r = 0; r < marks.Length; r++)
            {
                int region = r;
                if (marks[r] != "") yield return ($"{marks[r]} on {ground}", () => game.Selection.Region_Or_Army_Do_ClickOn(ground, region));
            }
    }
}
