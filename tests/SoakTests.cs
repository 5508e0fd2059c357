/*
 * Plays whole games and searches the world for contradictions after every turn. Play runs the
 * computer alone: each turn goes through PlayTurn, Games.CheckCounters, Possible and the
 * chronicle, and after every 25th turn the world is stored, read back and replaced by the copy.
 * The tests with human players drive a GamePlayScr through its buttons and use the same checks.
 * Impossible does the searching and describes each mistake in words, so an empty result means that
 * the turn passes.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>
/// Long games of the computer alone. After every turn each counter equals its recount, and nothing impossible has happened.
/// The longest ones take minutes, so only "./test Soak" plays them; their chronicles lie in build/chronicles.
/// </summary>
public sealed class SoakTests : IDisposable
{
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0, 1, 60)]
    [InlineData(0, 0, 60)]
    [InlineData(0, 5, 60)]
    [InlineData(1, 2, 30)]
    [InlineData(2, 2, 40)]
    public void TheWorldStaysInStep(int map, int scenario, int turns) => Play(map, scenario, seed: 3, turns);

    /// <summary>Sixty turns after 1756 the computer has studied, hired and built as well as it knows, and nobody has heard of the plans of later ages.</summary>
    [Fact]
    public void TheComputerMakesTheBestOfItsAge()
    {
        var world = Play(map: 0, scenario: 7, seed: 3, turns: 60);
        // Seven places for the kinds 0 to 6; -1 is an empty slot and isn't counted, nor is
        // anything left in a region without a living army.
        int[] troops = new int[7];
        for (int r = 0; r < world.Scene_NumberOf_Regions_Land; r++)
            foreach (int type in world.LandReg_Classes[r].Army.Divisions_Types)
                if (world.LandReg_Classes[r].Army.isAlive && type >= 0) troops[type]++;
        Assert.All(troops, divisions => Assert.True(divisions > 0, $"divisions by kind: {string.Join(' ', troops)}"));
        Assert.True(troops[2] > troops[0], $"{troops[2]} of the best infantry, {troops[0]} of the plainest");

        string[] buildings = [.. world.LandReg_Classes.SelectMany(region => region.Buildings_Types)];
        // The second character of a building's code tells the improved from the plain. An empty
        // place is "--" and counts for neither side.
        Assert.True(buildings.Count(code => code[1] == '1') > buildings.Count(code => code[1] == '0'), "few buildings are improved");

        string[] names = [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(c => world.Ctrs_isAlive[c]).Select(world.Country_Do_Return_Name)];
        // Only the first word is compared, and as a whole: a name that just begins with these
        // letters passes.
        Assert.DoesNotContain(names, name => name.Split(' ')[0] is "New" or "Free" or "Islamic" or "Socialist");
    }

    public static TheoryData<int, int, ulong> LongGames =>
        [.. from game in new[] { (0, 0), (0, 5), (1, 0), (1, 2), (2, 0), (2, 2) } from seed in new ulong[] { 1, 2, 3 } select (game.Item1, game.Item2, seed)];

    [Theory(Explicit = true)]
    [MemberData(nameof(LongGames))]
    public void ThreeHundredTurns(int map, int scenario, ulong seed) => Play(map, scenario, seed, turns: 300, told: $"map{map}-{scenario}-{seed}");

    /// <summary>Three players who only answer what they are asked, yes in one turn and no in the next. Who has lost everything looks on.</summary>
    [Theory]
    [InlineData(1, 24, 1, 4, 11)]
    [InlineData(5, 75, 3, 7, 31)]
    public void IdlePlayersAreNoTrouble(int scenario, int turns, params int[] players)
    {
        var game = Games.New(stage, 0, scenario, seed: 2, players);
        for (int turn = 0; turn < turns; turn++)
        {
            // Even turns accept everything, odd ones reject it, starting with yes.
            game.Agree(turn % 2 == 0 ? game.EventsBar.AcceptAll : game.EventsBar.RejectAll);
            game.EndTurn();
            // The computer's countries must be done when EndTurn returns, or the checks below
            // would look at a half-played turn.
            Assert.False(game.World.ComputersPlay);
            game.MUI_P_TapOn_Buttons("act open/close");
            Games.CheckCounters(game);
            Assert.Empty(Impossible(game.World).Take(10).Select(what => $"turn {game.World.Scene_Turn_ID}: {what}"));
        }
    }

    /// <summary>A player who bends the rules all the time, takes what he likes and plays as whom he likes.</summary>
    [Theory]
    [InlineData(1, 25, 14)]
    [InlineData(5, 15, 3)]
    public void TheArcadeModeKeepsTheWorldInStep(int scenario, int turns, int player)
    {
        var game = Games.New(stage, 0, scenario, seed: 4, player);
        var world = game.World;
        var dice = new Dice(9);
        var deeds = new HashSet<string>();
        for (int turn = 0; turn < turns; turn++)
        {
            // Checking after each deed, and not just after the turn, makes a failure name the deed
            // that came before it.
            for (int i = 0; i < 12; i++) Check(BendARule(game, dice));
            world.Scene_GameMode_ID = 0;
            game.EndTurn();
            game.Windows.Topmost?.Close();
            Check("the turn");
        }
        // All switches and ages, all additions, and both leaders.
        Assert.True(deeds.Count > 20, string.Join(", ", deeds));

        void Check(string what)
        {
            // The region is cut off, so the same deed in regions 17 and 40 counts once.
            deeds.Add(what.Split(" in ")[0]);
            Possible(world, $"turn {world.Scene_Turn_ID}, after {what}");
            Games.CheckCounters(game);
        }
    }

    /// <summary>Presses something of the arcade panel, of the additions, or the sign of who leads the country.</summary>
    static string BendARule(GamePlayScr game, Dice dice)
    {
        var world = game.World;
        // While Additions is off, the deed is the choice at index 1 of the arcade panel, so the
        // order of the choices there matters. Once it is on, the panel gets about one deed in six.
        bool isOff = !world.ARC_P_Functions_Marks_Bools[RuleSwitch.Additions];
        if (isOff || dice.Below(6) == 0)
        {
            var all = Hand.All(game.Panel<Arcade>().Main).OfType<Choice>().ToArray();
            var pressed = all[isOff ? 1 : dice.Below(all.Length)];
            game.Panel<Arcade>().Open();
            game.Pointer.Press(pressed);
            game.MUI_P_TapOn_Buttons("eve button a");
            game.Panel<Arcade>().Close();
            return pressed.Words!.Text;
        }
        if (dice.Below(8) == 0)
        {
            game.MUI_P_TapOn_Buttons("arc addi mui button player");
            return "another leader";
        }
        // Any region, the next occupied one, or the next army.
        int wish = dice.Below(3), regions = world.Scene_NumberOf_Regions_Land, from = dice.Below(regions);
        // Goes once round all land from a random start: with 584 regions and a start of 580 it
        // looks at 580 to 583, then 0 to 579. Wish 0 takes the start itself, and so does a search
        // that finds nothing, which is why the next line asks for the army again.
        int r = Enumerable.Range(from, regions).Select(r => r % regions)
            .FirstOrDefault(r => wish == 0 || (wish == 1 ? world.LandReg_Occupant_Current[r] >= 0 : world.LandReg_Classes[r].Army.isAlive), from);
        game.Selection.Region_Or_Army_Do_ClickOn(wish == 2 && world.LandReg_Classes[r].Army.isAlive ? "LandArmy" : "LandRegion", r);
        // Choices that aren't shown at the moment are left out. Where none remains, the deed is
        // "nothing", and the checks run all the same.
        if (Hand.All(game.Scene).OfType<Choice>().Where(choice => choice.Sends == "arc addi chp button" && choice.ShownInTree).ToArray() is not { Length: > 0 } offers) return "nothing";
        var offer = offers[dice.Below(offers.Length)];
        game.Pointer.Press(offer);
        game.Windows.Topmost?.Close();
        return $"{offer.Words!.Text} in {r}";
    }

    /// <summary>
    /// The world that is returned may be another object than the one that began, because each
    /// reload replaces it.
    /// </summary>
    World Play(int map, int scenario, ulong seed, int turns, string? told = null)
    {
        var world = Games.Alone(Games.Record(map, scenario, seed), new Dice(seed), isNew: true);
        var chronicle = new Chronicle();
        chronicle.Note(world);
        for (int turn = 1; turn <= turns; turn++)
        {
            world.PlayTurn();
            Games.CheckCounters(world);
            Possible(world, $"turn {world.Scene_Turn_ID}");
            chronicle.Note(world);
            if (turn % 25 != 0) continue;
            // The player goes to bed and comes back.
            string plans = Plans(world);
            SavedGames.Write(stage.Folders, 1, world.Store());
            // The new dice is seeded from seed and turn, 3 + 25 = 28 at the first reload with seed
            // 3, so an interrupted game can still be repeated.
            world = Games.Alone(SavedGames.Read(stage.Folders, 1), new Dice(seed + (ulong)turn));
            // The plans were noted before saving; who follows one, and with which next step, must
            // survive the file.
            Assert.Equal(plans, Plans(world));
        }
        if (told != null) chronicle.Write(told, world);
        return world;
    }

    /// <summary>Who follows a plan, and what the next step is.</summary>
    static string Plans(World world) =>
        string.Join(", ", from c in Enumerable.Range(0, World.Scene_NumberOf_Countries)
                          let step = world.CurrentStep(c)
                          where world.Ctrs_isAlive[c] && step.Type >= 0
                          select $"{world.Country_Do_Return_Name(c)}: {(StepType)step.Type} {step.Int_Main} {step.Int_1}");

    static void Possible(World world, string when)
    {
        // Impossible is lazy, so Take(10) also ends the search after ten mistakes and keeps the
        // message short.
        string mistakes = string.Join('\n', Impossible(world).Take(10));
        Assert.True(mistakes == "", $"{when}:\n{mistakes}");
    }

    static IEnumerable<string> Impossible(World world)
    {
        for (int r = 0; r < world.Scene_NumberOf_Regions_Land; r++)
        {
            int owner = world.LandReg_Owner_Currenting[r], occupant = world.LandReg_Occupant_Current[r];
            // Owners -1 and -2 are allowed, as land can be without a country. The range is tested
            // first, so that Ctrs_isAlive isn't asked about a number outside of it.
            if (owner is < -2 or >= 160 || owner >= 0 && !world.Ctrs_isAlive[owner]) yield return $"region {r} belongs to dead {owner}";
            if (occupant >= 0 && (occupant == owner || !world.Ctrs_isAlive[occupant])) yield return $"region {r} of {owner} is occupied by {occupant}";
            if (world.LandReg_Stability[r] is not (>= 0 and <= 100) || world.LandReg_WarSupport[r] is not (>= 0 and <= 100))
                yield return $"the mood of region {r} is {world.LandReg_Stability[r]}, {world.LandReg_WarSupport[r]}";
            // The .01 leaves room for rounding. A share that is NaN fits no range and is reported
            // as well.
            if (world._Data.LandReg_Ideology_Procentage[r].Any(share => share is not (>= 0 and <= 100.01f)))
                yield return $"the ideologies of region {r} are {string.Join(' ', world._Data.LandReg_Ideology_Procentage[r])}";
            if (world.LandReg_Classes[r].Army.isAlive)
                foreach (string what in ImpossibleArmy(world, world.LandReg_Classes[r].Army.Owner_Currenting, world.LandReg_Classes[r])) yield return $"the army in {r} {what}";
        }
        for (int s = 0; s < world.Scene_NumberOf_Regions_Sea; s++)
            if (world.SeaReg_Classes[s].Army.isAlive)
                foreach (string what in ImpossibleArmy(world, world.SeaReg_Classes[s].Army.Owner_Currenting, world.SeaReg_Classes[s])) yield return $"the fleet in {s} {what}";
        for (int c = 0; c < 160; c++)
        {
            if (!world.Ctrs_isAlive[c]) continue;
            if (world._Data.Ctrs_Float_Variables[c].Any(stock => !float.IsFinite(stock))) yield return $"the stocks of {c} are no numbers";
            // A negative capital is allowed; one that is set must lie in land the country owns,
            // even if somebody occupies it.
            if (world.CapitalOf(c) is >= 0 and var capital && world.LandReg_Owner_Currenting[capital] != c) yield return $"the capital of {c} lies in foreign {capital}";
            if (world.Ctrs_Is_VassalOf[c] is >= 0 and var suzerain && (suzerain == c || !world.Ctrs_isAlive[suzerain])) yield return $"{c} is the vassal of {suzerain}";
            // Looking only at o below c meets each pair once.
            for (int o = 0; o < c; o++)
                if (world.Ctrs_isAlive[o] && world.Ctrs_Classes[c].Octrs_Has_War[o] != world.Ctrs_Classes[o].Octrs_Has_War[c]) yield return $"only one of {c} and {o} is at war with the other";
        }
    }

    static IEnumerable<string> ImpossibleArmy(World world, int owner, Region region)
    {
        if (owner is < 0 or >= 160 || !world.Ctrs_isAlive[owner]) yield return $"belongs to dead {owner}";
        if (!region.Army.Divisions_Types.Any(type => type >= 0)) yield return "is empty";
        // A slot holds -1 for nothing or a kind from 0 to 6. Bars and morales are checked just for
        // filled slots, as && binds tighter than ||.
        for (int slot = 0; slot < region.Army.Divisions_Types.Length; slot++)
            if (region.Army.Divisions_Types[slot] is < -1 or > 6 || region.Army.Divisions_Types[slot] >= 0
                && (region.Army.Divisions_Bars[slot] is not (>= 0 and <= 100) || region.Army.Divisions_Morales[slot] is not (>= 0 and <= 100)))
                yield return $"has an impossible division: {region.Army.Divisions_Types[slot]}, {region.Army.Divisions_Bars[slot]}, {region.Army.Divisions_Morales[slot]}";
    }
}
