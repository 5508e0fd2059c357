using Game;
using Xunit;

namespace Tests;

/// <summary>The official scenarios against what is settled about each: a wrong word in a file or a lost region shows here.</summary>
public sealed class ScenarioTests
{
    [Fact]
    public void EveryOfficialScenarioHoldsWhatItShould()
    {
        List<string> wrong = [];
        foreach (var expected in Expected.Split('\n'))
        {
            string[] cells = expected.Split('|');
            int map = int.Parse(cells[0]), id = int.Parse(cells[1]);
            string counted = $"{map}|{id}|{string.Join('|', Count(Read(map, id), GamePlayScr.RegionsOf(map).Land))}";
            if (counted != expected) wrong.Add($"{counted}, expected {expected}");
        }
        Assert.Empty(wrong);
    }

    // Map, scenario, age, countries with a flag, vassals, pacts by type (0, 1, 2, none), wars, owned, neutral and empty land,
    // armies, those abroad, occupied land, countries without land.
    const string Expected = """
        0|0|0|81|3|5 0 3 0|1|584 0 0|140|4|0|7
        0|1|0|67|0|3 0 2 0|0|584 0 0|128|0|0|0
        0|2|1|69|0|1 0 2 0|0|584 0 0|97|0|0|28
        0|3|1|70|4|0 2 0 0|1|584 0 0|86|0|0|47
        0|4|1|70|1|0 2 0 0|0|584 0 0|91|0|0|36
        0|5|2|74|0|0 2 0 0|1|584 0 0|85|0|0|49
        0|30|0|63|0|0 0 0 0|0|0 584 0|0|0|0|63
        0|31|0|63|0|0 0 0 0|0|0 0 584|0|0|0|63
        1|0|0|90|0|5 0 2 0|1|796 0 0|140|0|0|0
        1|1|0|90|0|0 0 0 0|0|796 0 0|0|0|0|89
        1|2|1|114|2|0 1 1 0|0|796 0 0|131|0|0|64
        1|3|2|118|0|0 1 1 0|1|786 10 0|100|0|0|89
        1|4|0|90|0|0 0 0 0|0|0 796 0|0|0|0|90
        1|5|0|90|0|0 0 0 0|0|0 0 796|0|0|0|90
        2|0|0|39|1|5 0 1 0|0|628 1 0|0|0|0|7
        2|1|0|39|0|0 0 0 0|0|629 0 0|0|0|0|38
        2|2|3|39|1|0 0 0 0|1|617 12 0|26|3|13|14
        2|30|0|39|0|0 0 0 0|0|0 629 0|0|0|0|39
        2|31|0|39|0|0 0 0 0|0|0 0 629|0|0|0|39
        """;

    static Data_Scenario Read(int map, int id)
    {
        var scenario = OfficialScenarios.Blank(GamePlayScr.RegionsOf(map).Land);
        OfficialScenarios.Fill(scenario, map, id);
        return scenario;
    }

    static object[] Count(Data_Scenario scenario, int land)
    {
        var regions = scenario.LandReg_Int_Variables[..land];
        bool[] army = [.. scenario.LandReg_String_Variables[..land].Select(region => region[0] == "+")];
        int[] countries = [.. Enumerable.Range(0, 120).Where(c => scenario.Ctr_Int_Variables[c][1] >= 0)];
        string[] pacts = [.. scenario.Org_String_Variables.Select(organization => organization[0]).Where(flags => flags[0] == '+')];
        return
        [
            scenario.Scn_Int_Variables[0],
            countries.Length,
            countries.Count(c => scenario.Ctr_Int_Variables[c][2] >= 0),
            string.Join(' ', "012-".Select(type => pacts.Count(flags => flags[7] == type))),
            scenario.War_String_Variables.Count(war => war[0][0] == '+'),
            $"{regions.Count(r => r[0] >= 0)} {regions.Count(r => r[0] == -1)} {regions.Count(r => r[0] == -2)}",
            army.Count(stands => stands),
            regions.Where((r, i) => army[i] && r[1] != r[0]).Count(),
            regions.Count(r => r[2] >= 0),
            countries.Count(c => !regions.Any(r => r[0] == c)),
        ];
    }

}
