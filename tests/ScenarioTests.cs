/*
 * Fills official scenarios and holds them against fixed texts and general rules. The table tests
 * hand a describing method to Compare, which reads the scenario named at the start of each
 * expected line and compares the whole text. Others look at the raw rows directly, and the last
 * ones start a world with Games.Alone to see what the rows have become there. In a region's row
 * the numbers 0, 1 and 2 are owner, country of the army and occupant; in a country's row 0 to 4
 * are capital, flag, suzerain, governance and ideology.
 */
using System.Globalization;
using Game;
using Xunit;

namespace Tests;

/// <summary>The official scenarios against what is settled about each: a wrong word in a file or a lost region shows here.</summary>
public sealed class ScenarioTests
{
    /// <summary>
    /// The three land counts are regions with an owner, with -1 and with -2, and add up to the land
    /// of the map: in 0 6, 516 + 68 + 0 = 584. The three colour counts are countries with a part
    /// below 0, such parts altogether, and countries with a part above 1.
    /// </summary>
    [Fact]
    public void EveryScenarioHasItsCounts() => Compare(Count, """
        0 0: age 0, 81 countries, 3 vassals, 7 without land, 1 wars, land 584 0 0, 140 armies, 4 abroad, 0 occupied, colours 10 13 2
        0 1: age 0, 67 countries, 0 vassals, 0 without land, 0 wars, land 584 0 0, 128 armies, 0 abroad, 0 occupied, colours 1 2 0
        0 2: age 1, 69 countries, 0 vassals, 28 without land, 0 wars, land 584 0 0, 97 armies, 0 abroad, 0 occupied, colours 0 0 0
        0 3: age 1, 70 countries, 4 vassals, 47 without land, 1 wars, land 584 0 0, 86 armies, 0 abroad, 0 occupied, colours 0 0 0
        0 4: age 1, 70 countries, 1 vassals, 36 without land, 0 wars, land 584 0 0, 91 armies, 0 abroad, 0 occupied, colours 1 1 0
        0 5: age 2, 74 countries, 0 vassals, 49 without land, 1 wars, land 584 0 0, 85 armies, 0 abroad, 0 occupied, colours 0 0 0
        0 6: age 3, 65 countries, 17 vassals, 35 without land, 2 wars, land 516 68 0, 90 armies, 18 abroad, 0 occupied, colours 8 13 1
        0 7: age 3, 99 countries, 11 vassals, 17 without land, 1 wars, land 526 58 0, 4 armies, 0 abroad, 0 occupied, colours 34 45 11
        0 8: age 3, 90 countries, 15 vassals, 19 without land, 2 wars, land 526 58 0, 2 armies, 0 abroad, 0 occupied, colours 30 40 9
        0 30: age 0, 63 countries, 0 vassals, 63 without land, 0 wars, land 0 584 0, 0 armies, 0 abroad, 0 occupied, colours 0 0 0
        0 31: age 0, 63 countries, 0 vassals, 63 without land, 0 wars, land 0 0 584, 0 armies, 0 abroad, 0 occupied, colours 0 0 0
        1 0: age 0, 90 countries, 0 vassals, 0 without land, 1 wars, land 796 0 0, 140 armies, 0 abroad, 0 occupied, colours 3 4 0
        1 1: age 0, 90 countries, 0 vassals, 89 without land, 0 wars, land 796 0 0, 0 armies, 0 abroad, 0 occupied, colours 3 4 0
        1 2: age 1, 114 countries, 2 vassals, 64 without land, 0 wars, land 796 0 0, 131 armies, 0 abroad, 0 occupied, colours 15 19 0
        1 3: age 2, 118 countries, 0 vassals, 89 without land, 1 wars, land 786 10 0, 100 armies, 0 abroad, 0 occupied, colours 22 29 2
        1 4: age 0, 90 countries, 0 vassals, 90 without land, 0 wars, land 0 796 0, 0 armies, 0 abroad, 0 occupied, colours 3 4 0
        1 5: age 0, 90 countries, 0 vassals, 90 without land, 0 wars, land 0 0 796, 0 armies, 0 abroad, 0 occupied, colours 3 4 0
        2 0: age 0, 39 countries, 1 vassals, 7 without land, 0 wars, land 628 1 0, 0 armies, 0 abroad, 0 occupied, colours 0 0 0
        2 1: age 0, 39 countries, 0 vassals, 38 without land, 0 wars, land 629 0 0, 0 armies, 0 abroad, 0 occupied, colours 0 0 0
        2 2: age 3, 39 countries, 1 vassals, 14 without land, 1 wars, land 617 12 0, 26 armies, 3 abroad, 13 occupied, colours 0 0 0
        2 30: age 0, 39 countries, 0 vassals, 39 without land, 0 wars, land 0 629 0, 0 armies, 0 abroad, 0 occupied, colours 0 0 0
        2 31: age 0, 39 countries, 0 vassals, 39 without land, 0 wars, land 0 0 629, 0 armies, 0 abroad, 0 occupied, colours 0 0 0
        """);

    static string Count(Data_Scenario scenario, int[] countries, int[][] land)
    {
        bool[] army = [.. scenario.LandReg_String_Variables[..land.Length].Select(region => region[0] == "+")];
        // A colour is written like RGBA(0.733, 0.000, 0.133, 1.000). Parts drops the first five
        // characters and the closing bracket and splits the rest into four numbers, read with the
        // invariant culture so that the point stays a decimal point on any machine.
        float[][] colours = [.. countries.Select(c => Parts(scenario.Ctr_String_Variables[c][2]))];
        // A vassal is a country whose suzerain is 0 or more. An army is abroad when its own
        // country, number 1 of the row, differs from the region's owner, number 0.
        return $"age {scenario.Scn_Int_Variables[0]}, {countries.Length} countries, {countries.Count(c => scenario.Ctr_Int_Variables[c][2] >= 0)} vassals, "
            + $"{countries.Count(c => !land.Any(r => r[0] == c))} without land, {scenario.War_String_Variables.Count(war => war[0][0] == '+')} wars, "
            + $"land {land.Count(r => r[0] >= 0)} {land.Count(r => r[0] == -1)} {land.Count(r => r[0] == -2)}, "
            + $"{army.Count(stands => stands)} armies, {land.Where((r, i) => army[i] && r[1] != r[0]).Count()} abroad, {land.Count(r => r[2] >= 0)} occupied, "
            + $"colours {colours.Count(parts => parts.Any(part => part < 0))} {colours.Sum(parts => parts.Count(part => part < 0))} {colours.Count(parts => parts.Any(part => part > 1))}";

        // Colours may lie outside of 0 to 1: countries that the scenario darkens or brightens.
        static float[] Parts(string colour) => [.. colour[5..^1].Split(", ").Select(part => float.Parse(part, CultureInfo.InvariantCulture))];
    }

    /// <summary>Flags, flag picture and number of members, then the sides of the wars.</summary>
    [Fact]
    public void PactsAndWarsJoinThoseOfTheTime() => Compare(Pacts, """
        0 0: +--+---0 160 67, +-+++--0 161 26, +++++--2 162 30, +-++---0 163 7, +++++--2 164 4, ++++++-2 11 4, +-+--+-0 12 31, ++++++-0 28 2; 11 - 12
        0 1: +--+---0 160 67, +-+++--0 161 26, +++++--2 162 28, +-++---0 163 7, +++++--2 164 4
        0 2: +--+---0 160 40, +++++--2 162 12, +++++--2 165 8
        0 3: ++++++-1 173 5, ++++++-1 174 2; 9 16 22 31 64 - 0 63
        0 4: ++++++-1 173 4, ++++++-1 174 6
        0 5: ++++++-1 171 4, ++++++-1 804 6; 31 69 71 72 - 0 3 7 32 33 70
        0 6: ++++++-2 94 15, +--+++-0 94 3, ++++++-2 109 3; 7 - 11; 7 - 0
        0 7: +-+----- 223 13, +++++--1 88 4, +++++--1 115 5, +-++++-- -1 7, ++++++-- -1 3, ++++++-- -1 4, ++++++-- -1 2, +-+--+-- -1 2, ++++++-- -1 4; 0 1 25 69 - 2 7 8 11 20
        0 8: +-+----- 223 14, +++++--1 213 6, +++++--1 115 6, +-+++--1 18 3, +-++++-- -1 7, ++++++-- -1 3, ++++++-- -1 4,
            ++++++-- -1 2, ++++++-- -1 2, +-+--+-- -1 2, ++++++-- -1 2, ++++++-- -1 3, ++++++-- -1 2;
            0 1 2 4 25 65 - 7 8 10 21 68 74; 11 14 19 20 - 0 4 5 18
        1 0: +--+---0 160 89, +-++---0 161 12, +++++--2 162 16, +-++---0 163 9, +++++--2 164 8, +-++---0 167 14, +-++---0 169 9; 0 - 1
        1 2: ++++++-2 174 11, ++++++-1 173 6
        1 3: ++++++-2 290 7, ++++++-1 171 4; 35 36 55 56 95 96 113 - 62 114 115 116
        2 0: +--+---0 160 30, +++++--2 162 3, +--+---0 816 26, +-+----0 817 5, +-++---0 819 7, +-++---0 815 8
        2 2: ; 0 - 32
        """);

    static string Pacts(Data_Scenario scenario, int[] countries, int[][] land)
    {
        // The index is taken before the filter, because Org_Int_Variables is read at the pact's
        // place in the full list. Filtering first would pair the flags with another pact's picture
        // as soon as an unused entry stands in between.
        var pacts = scenario.Org_String_Variables.Select((texts, o) => (texts, o)).Where(pact => pact.texts[0][0] == '+')
            .Select(pact => $"{pact.texts[0]} {scenario.Org_Int_Variables[pact.o][0]} {pact.texts[2].Count(member => member == '+')}");
        // Each war brings its own leading semicolon, which is why a scenario with a war but no
        // pacts, such as 2 2, gives "; 0 - 32".
        var wars = scenario.War_String_Variables.Where(war => war[0][0] == '+').Select(war => $"; {Side(war[2])} - {Side(war[3])}");
        return string.Join(", ", pacts) + string.Concat(wars);

        // Turns a mask into the numbers of its '+' places: "+--+" becomes "0 3".
        static string Side(string mask) => string.Join(' ', Enumerable.Range(0, mask.Length).Where(c => mask[c] == '+'));
    }

    /// <summary>
    /// Five counts for governance 0 to 4, then five for ideology 0 to 4. Each group adds up to the
    /// scenario's countries: 0 + 52 + 22 + 12 + 4 = 90 for 1 0.
    /// </summary>
    [Fact]
    public void GovernancesAndIdeologiesAreSpreadAsTheyWere() => Compare(Rule, """
        1 0: 0 52 22 12 4, 19 67 0 4 0
        1 2: 40 45 5 22 2, 78 27 0 5 4
        1 3: 40 45 5 25 3, 83 27 0 4 4
        2 0: 5 25 2 7 0, 8 27 3 1 0
        2 2: 1 26 2 10 0, 9 26 3 1 0
        2 30: 39 0 0 0 0, 39 0 0 0 0
        """);

    static string Rule(Data_Scenario scenario, int[] countries, int[][] land) => string.Join(", ", new[] { 3, 4 }.Select(what =>
        string.Join(' ', Enumerable.Range(0, 5).Select(value => countries.Count(c => scenario.Ctr_Int_Variables[c][what] == value)))));

    /// <summary>Capital, flag, suzerain, governance, ideology and colour of countries that show something special.</summary>
    [Theory]
    [InlineData(0, 0, 0, "110 0 -1 3 1 0.733, 0.000, 0.133")]
    [InlineData(0, 0, 65, "220 181 11 1 0 1.750, 1.750, 0.750")]
    [InlineData(0, 0, 48, "-1 48 -1 1 0 0.667, 0.800, 0.733")]
    [InlineData(0, 0, 74, "0 241 -1 0 0 -0.150, 0.521, 0.850")]
    [InlineData(0, 6, 4, "98 102 7 3 0 0.450, -0.440, -0.550")]
    [InlineData(0, 7, 16, "67 16 -1 1 1 0.600, 0.200, 0.133")]
    [InlineData(0, 30, 62, "453 62 -1 3 1 0.800, 0.133, 0.133")]
    [InlineData(1, 0, 0, "543 11 -1 1 1 0.000, 0.533, 0.000")]
    [InlineData(1, 0, 53, "20 25 -1 2 1 1.000, 0.733, 0.067")]
    [InlineData(1, 4, 53, "21 25 -1 2 1 1.000, 0.733, 0.067")]
    [InlineData(1, 0, 82, "256 231 -1 1 0 -0.350, 0.650, 0.015")]
    [InlineData(1, 1, 17, "312 42 -1 1 1 0.000, 0.733, 0.733")]
    [InlineData(1, 2, 99, "404 650 95 3 0 0.600, -0.400, 0.282")]
    [InlineData(1, 2, 4, "-1 532 -1 3 0 0.098, 0.188, 0.518")]
    [InlineData(1, 3, 3, "499 520 -1 1 0 1.100, 0.782, 0.100")]
    [InlineData(1, 3, 113, "553 98 -1 3 0 0.122, 0.482, 0.086")]
    [InlineData(2, 0, 0, "144 523 -1 1 1 0.231, 0.224, 0.424")]
    [InlineData(2, 0, 18, "488 0 -1 3 1 0.733, 0.000, 0.133")]
    [InlineData(2, 0, 23, "395 966 0 1 1 0.263, 0.537, 0.725")]
    [InlineData(2, 0, 37, "398 19 -1 0 0 0.800, 0.000, 0.200")]
    [InlineData(2, 1, 6, "475 885 -1 0 0 0.765, 0.290, 0.337")]
    [InlineData(2, 2, 32, "144 938 -1 1 0 0.612, 0.067, 0.027")]
    [InlineData(2, 2, 34, "367 91 -1 3 0 1.000, 0.733, 0.000")]
    [InlineData(2, 30, 0, "163 523 -1 0 0 0.231, 0.224, 0.424")]
    public void SomeCountriesAreSpecial(int map, int id, int country, string expected)
    {
        var scenario = Read(map, id);
        // Splitting into at most six pieces keeps the colour whole, though it has spaces itself:
        // the sixth piece of the first case is "0.733, 0.000, 0.133". The alpha is 1.000 in all
        // cases, so they leave it out.
        Assert.Equal($"RGBA({expected.Split(' ', 6)[5]}, 1.000)", scenario.Ctr_String_Variables[country][2]);
        Assert.Equal(expected.Split(' ')[..5], scenario.Ctr_Int_Variables[country][..5].Select(number => number.ToString()));
    }

    [Fact]
    public void CapitalsVassalsAndWarsMakeSense()
    {
        List<string> wrong = [];
        foreach (var (map, id) in All)
        {
            var scenario = Read(map, id);
            var land = scenario.LandReg_Int_Variables;
            // Regions grouped by owner. A lookup gives an empty group for a country without land,
            // so lands[c] needs no check.
            var lands = Enumerable.Range(0, World.RegionsOf(map).Land).ToLookup(r => land[r][0]);
            for (int c = 0; c < 120; c++)
            {
                var country = scenario.Ctr_Int_Variables[c];
                int capital = country[0], suzerain = country[2];
                // Only a country with land must have its capital there. One without land may keep
                // a capital: country 62 of 0 30 has 453, though nobody owns a region in that
                // scenario.
                if (lands[c].Any() && !lands[c].Contains(capital)) wrong.Add($"{map} {id}: the capital of {c} lies abroad");
                if (suzerain >= 0 && scenario.Ctr_Int_Variables[suzerain][2] >= 0) wrong.Add($"{map} {id}: the suzerain of {c} is a vassal");
            }
            foreach (var war in scenario.War_String_Variables.Where(war => war[0][0] == '+'))
                if (war[2].Zip(war[3]).Any(sides => sides is ('+', '+'))) wrong.Add($"{map} {id}: one country on both sides of {war[1]}");
        }
        Assert.Empty(wrong);
    }

    /// <summary>
    /// The numbers of a map's scenarios have gaps, such as 8 and then 30, so they come from Of and
    /// not from a range.
    /// </summary>
    static IEnumerable<(int Map, int Id)> All => Enumerable.Range(0, 3).SelectMany(map => OfficialScenarios.Of(map).Select(id => (map, id)));

    /// <summary>
    /// Each call fills a new blank, made for the land of the map, so nothing carries over from one
    /// scenario to the next.
    /// </summary>
    static Data_Scenario Read(int map, int id)
    {
        var scenario = OfficialScenarios.Blank(World.RegionsOf(map).Land);
        OfficialScenarios.Fill(scenario, map, id);
        return scenario;
    }

    /// <summary>A line a scenario: its map and number, then what is expected of it.</summary>
    /// <param name="expected">A line that stands farther in belongs to the one before it.</param>
    static void Compare(Func<Data_Scenario, int[], int[][], string> count, string expected)
    {
        // Joins a wrapped line to the one before it, as with the wars of 0 8; without this the
        // rest would be parsed as a scenario's name.
        expected = expected.Replace("\n    ", " ");
        var counted = expected.Split('\n').Select(line => line.Split(':')[0]).Select(name =>
        {
            int[] numbers = [.. name.Split(' ').Select(int.Parse)];
            var scenario = Read(numbers[0], numbers[1]);
            // The countries of a scenario are those among the first 120 whose flag is 0 or more;
            // the counting methods see no others.
            int[] countries = [.. Enumerable.Range(0, 120).Where(c => scenario.Ctr_Int_Variables[c][1] >= 0)];
            return $"{name}: {count(scenario, countries, scenario.LandReg_Int_Variables[..World.RegionsOf(numbers[0]).Land])}";
        });
        // One comparison of the whole text checks just the scenarios that have a line; a new one
        // is covered once its line is added.
        Assert.Equal(expected, string.Join('\n', counted));
    }

    /// <summary>Of all official scenarios only this one begins with an occupation.</summary>
    [Fact]
    public void OccupiedLandIsOccupiedWhenTheGameStarts()
    {
        var world = Games.Alone(Games.Record(map: 2, scenario: 2, seed: 1), new Engine.Dice(1), isNew: true);
        int[] occupied = [.. Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => world.LandReg_Occupant_Current[r] >= 0)];
        // The same 13 that the table of counts gives for 2 2, now found in a running world.
        Assert.Equal(13, occupied.Length);
        Assert.All(occupied, r => Assert.NotEqual(world.LandReg_Owner_Currenting[r], world.LandReg_Controller_ID[r]));
    }

    [Fact]
    public void CountriesBeginWithTheSameFeelingsForEachOther()
    {
        var countries = Games.Alone(Games.Record(map: 0, scenario: 0, seed: 1), new Engine.Dice(1), isNew: true).Ctrs_Classes;
        // Compares a country's row of relations with its column, what all countries feel for it,
        // so the table has to be symmetric.
        Assert.All(countries.Index(), one => Assert.Equal(countries.Select(other => other.Octrs_Relations[one.Index]), one.Item.Octrs_Relations));
        // A table of nothing but zeros would be symmetric too; this shows that real values were
        // set.
        Assert.True(countries[germany].Octrs_Relations[austria] > 0);
    }

    /// <summary>Both belong to the organization of nearly all countries, whose members don't attack each other.</summary>
    [Fact]
    public void EnemiesBeginWithoutPacts()
    {
        var ties = Games.Alone(Games.Record(map: 0, scenario: 0, seed: 1), new Engine.Dice(1), isNew: true).Ctrs_Classes[russia];
        // Belarus is the counterexample: its pact flag is set, so the missing one of Ukraine can't
        // be put down to pacts that were never entered.
        Assert.Equal((true, false, true), (ties.Octrs_Has_War[ukraine], ties.Octrs_Has_Pact[ukraine], ties.Octrs_Has_Pact[belarus]));
    }
}
