/*
 * Presses the tools of the scenario editor on regions and checks what becomes of owners, capitals,
 * armies, pacts and vassals. Some tests open an official scenario with Open, change it through
 * Apply and read the result back from the EditedScenario. Others damage the raw rows and send them
 * through OwnScenarios.Checked, which has to return data that makes sense. Each test runs on its
 * own TestStage, whose folders keep the player's countries.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>What presses on the editor's map do to a scenario.</summary>
public sealed class ScenarioEditorTests : IDisposable
{
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    EditedScenario Open(int map = 0, int id = 0)
    {
        var data = OfficialScenarios.Blank(World.RegionsOf(map).Land);
        OfficialScenarios.Fill(data, map, id);
        return new EditedScenario(data, map, Games.CountryNames(map, id), new OwnCountries(stage.Folders));
    }

    /// <summary>
    /// The numbers come in rising order, and the array is made at once, so a loop can give the
    /// regions away while it walks through them.
    /// </summary>
    static int[] LandOf(EditedScenario scenario, int country) => [.. Enumerable.Range(0, scenario.Land).Where(r => scenario.OwnerOf(r) == country)];

    /// <summary>A country that the player has made is the same in its own file, in a scenario and in that scenario's file.</summary>
    [Fact]
    public void AnOwnCountryKeepsItsFaceInAScenario()
    {
        const int c = OwnCountries.First;
        var made = new CountryDesign("Hansa", 14, new Color(.25f, .5f, .75f), (int)IdeologyType.Liberalism, (int)GovernanceType.Theocracy);
        new OwnCountries(stage.Folders).Save(c, made);
        var own = new OwnCountries(stage.Folders);
        own.Read(stage.Stage.Log);
        var data = OfficialScenarios.Blank(World.RegionsOf(0).Land);
        OfficialScenarios.Fill(data, 0, 1);
        var joined = new EditedScenario(data, 0, Games.CountryNames(0, 1), own);
        // No list of country names is passed here: the name has to come out of the scenario's own
        // data, as the colours and the flag do.
        var read = new EditedScenario(OwnScenarios.Checked(joined.Named("Ours"), 0), 0, null, new OwnCountries(stage.Folders));
        Assert.All([joined, read], scenario => Assert.Equal(made, new(scenario.Names[c], scenario.FlagOf(c), scenario.Colors[c], scenario.IdeologyOf(c), scenario.GovernanceOf(c))));
    }

    /// <summary>Whatever is pressed, in whatever order: the dead hold nothing, and a game can be made of it.</summary>
    [Theory, InlineData(0, 0), InlineData(0, 6), InlineData(1, 2), InlineData(2, 2)]
    public void AnyPressesLeaveASoundScenario(int map, int id)
    {
        var scenario = Open(map, id);
        var dice = new Dice(7);
        // The first 1500 presses hand out countries 0 to 89, the rest only 0 to 2, so that the
        // others can only lose what they hold and the rules for the dead are put to the test.
        for (int i = 0; i < 3000; i++) scenario.Apply((RegionTool)dice.Below(6), dice.Below(scenario.Land), dice.Below(i < 1500 ? 90 : 3));
        // Text 2 of a pact and texts 2 and 3 of a war are masks with one character for each
        // country, '+' for a member. Entries whose first text doesn't begin with '+' are passed
        // over.
        Assert.All(scenario.Data.Org_String_Variables.Where(texts => texts[0][0] == '+').Select(texts => texts[2])
            .Concat(scenario.Data.War_String_Variables.Where(texts => texts[0][0] == '+').SelectMany(texts => texts[2..4])), mask =>
            Assert.All(Enumerable.Range(0, 160).Where(c => mask[c] == '+'), c => Assert.True(scenario.Lives(c))));
        for (int r = 0; r < scenario.Land; r++)
            Assert.False(scenario.OwnerOf(r) >= 0 && scenario.OwnerOf(r) == scenario.OccupantOf(r), $"country {scenario.OwnerOf(r)} occupies its own region {r}");
        for (int c = 0; c < 160; c++)
        {
            Assert.True(scenario.SuzerainOf(c) < 0 || scenario.Lives(c) && scenario.Lives(scenario.SuzerainOf(c)));
            if (scenario.Ctrs_NumberOf_Regions[c] > 0 && scenario.CapitalOf(c) >= 0) Assert.Equal(c, scenario.OwnerOf(scenario.CapitalOf(c)));
        }
        new NewGame(scenario.Data, map, 0, 0, new bool[160], Spectator: true, scenario.Names, [.. scenario.Colors.Select(ColorText.String_Return_Of_Color)]).Build(dice);
    }

    [Fact]
    public void WhoLosesHisCapitalGetsAnotherUntilNothingIsLeft()
    {
        var scenario = Open();
        int[] land = LandOf(scenario, 2);
        // The country argument is 0, yet the capital of country 2 moves: the tool goes by the
        // owner of the region.
        scenario.Apply(RegionTool.MoveCapital, land[1], 0);
        Assert.Equal(land[1], scenario.CapitalOf(2));
        scenario.Apply(RegionTool.Assign, land[1], 0);
        Assert.Equal(land[0], scenario.CapitalOf(2));
        foreach (int r in LandOf(scenario, 2))
        {
            scenario.Apply(RegionTool.Assign, r, 0);
            // An army can outlast the change of owner, so it is pressed away as well before the
            // country is expected to be dead.
            if (scenario.HasArmy(r)) scenario.Apply(RegionTool.Army, r, 0);
        }
        Assert.Equal((-1, false), (scenario.CapitalOf(2), scenario.Lives(2)));
        Assert.Equal('-', scenario.Data.Org_String_Variables[1][2][2]);
        scenario.Apply(RegionTool.Assign, land[0], 2);
        Assert.Equal(land[0], scenario.CapitalOf(2));
    }

    /// <summary>
    /// NoCountry leaves owner -1 and the army, NotPlayable leaves -2 and takes the army away,
    /// Assign makes country 5 the owner. Each of them also ends the occupation, which is set up
    /// first in a region that 5 doesn't own.
    /// </summary>
    [Theory]
    [InlineData(RegionTool.NoCountry, true, -1)]
    [InlineData(RegionTool.NotPlayable, false, -2)]
    [InlineData(RegionTool.Assign, true, 5)]
    public void AnArmyStaysWhereSomebodyCanBe(RegionTool tool, bool stays, int owner)
    {
        var scenario = Open();
        int r = Enumerable.Range(0, scenario.Land).First(r => scenario.HasArmy(r) && scenario.OwnerOf(r) != 5);
        scenario.Apply(RegionTool.Occupy, r, 5);
        Assert.Equal(5, scenario.OccupantOf(r));
        Assert.True(scenario.Apply(tool, r, 5));
        Assert.Equal((stays, owner, -1), (scenario.HasArmy(r), scenario.OwnerOf(r), scenario.OccupantOf(r)));
        // Apply tells whether anything changed, so the same press again returns false.
        Assert.False(scenario.Apply(tool, r, 5));
    }

    /// <summary>Files come from anywhere.</summary>
    [Fact]
    public void AFileThatLeadsNowhereIsMadeSound()
    {
        var read = Open().Data;
        read.LandReg_Int_Variables[0] = [999, 4, -7, 0];
        read.LandReg_Int_Variables[1] = [3];
        (read.LandReg_Int_Variables[2], read.LandReg_String_Variables[2]) = ([0, -1, 5, 0], ["+", ""]);
        // Country 3 gets a capital beyond the map, flag 99999, itself as suzerain and rule values
        // out of range. The capital expected below is region 1, whose cut-off row still names 3 as
        // owner; governance 12 comes back as 4 and ideology -4 as 0.
        read.Ctr_Int_Variables[3] = [5000, 99999, 3, 12, -4, 0, 0, 0];
        read.Ctr_String_Variables[4] = ["+", new('x', 1_000_000)];
        read.Org_String_Variables[0] = ["+0", "short", "+"];
        read.War_String_Variables = [];
        read.Scn_Int_Variables = [44];
        var scenario = new EditedScenario(OwnScenarios.Checked(read, 0), 0, null, new OwnCountries(stage.Folders));
        Assert.Equal((-1, -1, false, 3), (scenario.OwnerOf(0), scenario.OccupantOf(0), scenario.HasArmy(2), scenario.Age));
        Assert.Equal(100, scenario.Names[4].Length);
        Assert.Equal((1, -1, -1, 4, 0), (scenario.CapitalOf(3), scenario.FlagOf(3), scenario.SuzerainOf(3), scenario.GovernanceOf(3), scenario.IdeologyOf(3)));
        new NewGame(scenario.Data, 0, 0, 0, new bool[160], true, scenario.Names, [.. scenario.Colors.Select(ColorText.String_Return_Of_Color)]).Build(new Dice(1));
    }

    [Theory]
    [InlineData(19, 496, 65)]
    [InlineData(19, 569, 447)]
    [InlineData(25, 534, 394)]
    public void LandThatIsYoungerThanAFileBelongsToItsNeighbourhood(int version, int region, int parent)
    {
        var read = Open().Data;
        read.Scn_Int_Variables[1] = version;
        // Owners repeat every 60 regions, so that the heir can be told from the old owner: region
        // 496 starts with 16 and must end with 5, the owner of region 65.
        for (int r = 0; r < 584; r++) read.LandReg_Int_Variables[r][0] = r % 60;
        // What stands behind its last region means nothing.
        read.LandReg_String_Variables[region] = ["+", ""];
        var data = OwnScenarios.Checked(read, 0);
        Assert.Equal("-", data.LandReg_String_Variables[region][0]);
        Assert.Equal(parent % 60, data.LandReg_Int_Variables[region][0]);
        Assert.Equal(-1, data.LandReg_Int_Variables[583][0]);
    }

    [Fact]
    public void AScenarioFromElsewhereMakesSense()
    {
        var read = Open().Data;
        // 1 serves 2, 2 serves 3 and 3 serves 1. Checked cuts the circle at country 1 and leaves
        // the other two links.
        for (int c = 1; c < 4; c++) read.Ctr_Int_Variables[c][2] = c % 3 + 1;
        string both = new('+', 160), one = "+".PadRight(160, '-');
        read.War_String_Variables[0] = ["+-------", "Both sides", one, both, "", "", "", ""];
        (read.LandReg_Int_Variables[5], read.LandReg_Int_Variables[6]) = ([0, -1, 7, 0], [0, -1, 0, 0]);
        // The capital of country 0 is put into land of country 9; it must come back as the first
        // region that 0 owns.
        read.Ctr_Int_Variables[0][0] = Array.FindIndex(read.LandReg_Int_Variables, row => row[0] == 9);
        read.Scn_Int_Variables[1] = 36;
        var scenario = OwnScenarios.Checked(read, 0);
        Assert.Equal([-1, 3, 1], [scenario.Ctr_Int_Variables[1][2], scenario.Ctr_Int_Variables[2][2], scenario.Ctr_Int_Variables[3][2]]);
        Assert.Equal((one, both[1..].Insert(0, "-")), (scenario.War_String_Variables[0][2], scenario.War_String_Variables[0][3]));
        Assert.Equal((7, -1), (scenario.LandReg_Int_Variables[5][2], scenario.LandReg_Int_Variables[6][2]));
        Assert.Equal(Array.FindIndex(read.LandReg_Int_Variables, row => row[0] == 0), scenario.Ctr_Int_Variables[0][0]);
        // The occupant in a region's row counts with version 36 but not with 35: the same 7 is
        // then read as -1.
        read.Scn_Int_Variables[1] = 35;
        Assert.Equal(-1, OwnScenarios.Checked(read, 0).LandReg_Int_Variables[5][2]);
        Assert.Throws<InvalidDataException>(() => OwnScenarios.Checked(read, 1));
    }
}
