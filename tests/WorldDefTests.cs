/*
 * Checks the tables that each map is read into and the rules of the four ages, mostly against
 * fixed counts, so a deliberate change of the data needs new numbers here. WorldDefTests opens a
 * game on a map for the tests that need one and reads its World.Map, Texts or Rules; others ask
 * AgeRules or DataFile directly. SharedFacts is an assembly fixture, which xUnit disposes after
 * the tests have run, and only then compares the shared map facts with freshly read ones.
 */
using System.Text.Json;
using Engine;
using Game;
using Xunit;

[assembly: AssemblyFixture(typeof(Tests.SharedFacts))]

namespace Tests;

/// <summary>When all tests have played, what games on a map share is still as it was read.</summary>
public sealed class SharedFacts : IDisposable
{
    /// <summary>
    /// The serializer skips fields by default. Without IncludeFields, objects that keep their data
    /// in public fields would be written as empty ones, and a change in them would go unnoticed.
    /// </summary>
    static readonly JsonSerializerOptions whole = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    /// <summary>
    /// Both sides are compared as JSON text, so arrays and nested objects count by content and not
    /// by reference. Each public field that differs yields one message, and Assert.Empty shows them
    /// when it fails.
    /// </summary>
    public void Dispose() => Assert.Empty(
        from map in (int[])[0, 1, 2]
        let anew = new MapFacts(map)
        from field in typeof(MapFacts).GetFields()
        where JsonSerializer.Serialize(field.GetValue(anew), whole) != JsonSerializer.Serialize(field.GetValue(MapFacts.Of(map)), whole)
        select $"A game has changed {field.Name} of map {map}.");
}

/// <summary>The tables of the world and the rules of the ages: whole, and leading nowhere that isn't there.</summary>
public sealed class WorldDefTests : IDisposable
{
    readonly TestStage stage = new();
    public void Dispose() => stage.Dispose();

    GamePlayScr Open(int map = 0) => GamePlayScr.Open(stage.Stage, map, new Dice(1));

    [Theory]
    [InlineData(0, 51, 94, 44, 540, 103)]
    [InlineData(1, 2, 19, 5, 238, 147)]
    [InlineData(2, 55, 212, 21, 39, 0)]
    public void TheWorldOfAMapIsWhole(int map, int nations, int regionsOfNations, int formables, int regionsInZones, int mountains)
    {
        var game = Open(map);
        // These two numbers stand in the body and not in the inline data because they are the same
        // for all three maps.
        Assert.Equal(10, game.World.Map.IdnOrgs_IsSet.Count(set => set));
        Assert.Equal(579, game.World.Map.UUI_Flag_BelongsToCountryIdentity.Count(identity => identity >= 0));
        Assert.Equal(nations, game.World.Map.RebCtrs_IsSet.Count(set => set));
        Assert.Equal(nations, game.World.Map.UUI_Flag_BelongsToNation.Count(nation => nation >= 0));
        Assert.Equal(formables, game.World.Map.FrmCtrs_IsSet.Count(set => set));
        // The sum equals a count of mountains only as long as the table holds nothing but 0 and 1.
        Assert.Equal(mountains, game.World.Map.Lregs_Landscapes_IDs.Sum());

        // No region is counted for two nations or two zones.
        Assert.Equal(regionsOfNations, game.World.Map.RebCtrs_Classes.Sum(nation => nation.Ctr_NumOf_Regions_Total));
        // The sum over nations would count a shared region twice, but this table has room for one
        // nation per region. On map 0, one region listed by two nations would make the sum 95
        // against 94 here. Zones are checked in the same way.
        Assert.Equal(regionsOfNations, game.World.Map.Lregs_LocationBelong_Nations_IDs.Count(nation => nation >= 0));
        Assert.Equal(regionsInZones, game.World.Map.Map_MapZones_MaxRegions_All.Sum());
        Assert.Equal(regionsInZones, game.World.Map.Lregs_LandZones_IDs.Count(zone => zone >= 0));
        // A formable that required more regions than it has could never be completed.
        Assert.All(game.World.Map.FrmCtrs_Classes, formable => Assert.True(formable.Ctr_NumOf_RequiredRegions <= formable.Ctr_NumOf_Regions_Total));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void TheTablesCallThingsWhatThePlayerReads(int map)
    {
        var words = Open(map).Texts;
        foreach (var (name, texts) in new[]
        {
            ("identities.txt", words.CountriesIdentities_Name_Ss), ("organizations.txt", words.OrganizationsIdentities_Name_Ss),
            ("arising.txt", words.Countries_Names_Eventual_Ss), ("nations.txt", words.RebCtrs_Names_Ss),
            ("formables.txt", words.FrmCtrs_Names_Ss), ("zones.txt", words.Words_MapZones_Ss),
        })
        {
            var file = DataFile.Beside(typeof(World), name);
            // Three of the files begin each line with the map, which moves the entry's number to
            // column 1 and its text to column 2. In the others the number is in column 0 and the
            // text in column 1, and every line is checked on each map.
            int number = name is "nations.txt" or "formables.txt" or "zones.txt" ? 1 : 0;
            foreach (var line in file.Lines.Where(line => number == 0 || file.Number(line, 0) == map))
                Assert.Equal(file.Text(line, number + 1), texts[file.Number(line, number)].Trim());
        }
    }

    /// <summary>Tests and scenes read side by side, and none may take a wrong file for a good one.</summary>
    [Fact]
    public void EveryReaderOfAWrongFileIsTold()
    {
        // No line holds a number, so each of the 1000 parallel reads of this one object must end
        // in a FormatException. A read that passes leaves the count short, and another kind of
        // exception escapes the loop and fails the test.
        var file = new DataFile("wrong.txt", Enumerable.Repeat("x", 50));
        int told = 0;
        Parallel.For(0, 1000, _ =>
        {
            // The catch runs on several threads at once; a plain increment could lose counts and
            // fail the test for no reason.
            try { file.Read(line => file.Number(line, 0)); }
            catch (FormatException) { Interlocked.Increment(ref told); }
        });
        Assert.Equal(1000, told);
    }

    /// <summary>Panels and computers know a building by its place, and look for some upgrades in every age.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void EveryAgeHasItsBuildingsInPlaceAndWhatComputersBuild(int age)
    {
        // The first letter of a code is its kind. Both sequences must agree in order and length,
        // so a building added, dropped or moved in one age fails here.
        Assert.Equal(Enumerable.Range(0, World.Scene_NumberOf_Buildings_ForBuild).Select(building => World.BuildingKinds[World.KindOfBuilding(building)]),
            AgeRules.CodesOf("building", age).Select(code => code[0]));
        // Computers take the last of a kind that they can pay.
        Assert.All(AgeRules.CodesOf("building", age).GroupBy(code => code[0]), kind => Assert.Equal(kind.Order(), kind));
        // Only missing kinds count: an age may offer upgrades beyond those in UpgradeKinds.
        Assert.Empty(World.UpgradeKinds.Except(AgeRules.CodesOf("upgrade", age).Select(code => code[0])));
    }

    /// <summary>Saved games keep the number of a plan and of its step, so plans keep their places and lengths.</summary>
    [Theory]
    [InlineData(0, 59, 111, 186, 1499)]
    [InlineData(1, 7, 10, 11, 176)]
    [InlineData(2, 33, 46, 53, 2646)]
    public void PlansAreWholeAndLeadSomewhere(int map, int identities, int paths, int steps, int wantedRegions)
    {
        var game = Open(map);
        var found = game.World.Map.IdnCtrs_Classes.Where((_, identity) => game.World.Map.IdnCtrs_IsSet[identity]).ToArray();
        Assert.Equal((identities, paths), (found.Length, found.Sum(identity => identity.Paths_Max)));
        Assert.Equal((steps, wantedRegions), (found.Sum(identity => identity.Paths_Steps_Max.Sum()), found.Sum(identity => identity.Paths.Sum(path => path.PlannedRegions.Length))));
        foreach (var path in found.SelectMany(identity => identity.Paths))
        {
            // Each region may be planned only once within a path.
            Assert.Equal(path.PlannedRegions.Length, path.PlannedRegions.Distinct().Count());
            // The slice below takes the first steps, so used steps must stand together at the
            // front. A gap would bring Step.None into the loop and leave a real step out.
            int length = path.Steps.Count(step => step != Step.None);
            // Collects the regions of nations that earlier steps of this path stir to rebellion;
            // it starts empty for each path. A step's own rebellion is added only after its zones
            // are checked, so it affects later steps alone.
            var risen = new HashSet<int>();
            foreach (var step in path.Steps[..length])
            {
                int[] held = [.. Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).Where(r => !risen.Contains(r))];
                Assert.All(step.RequiredMapZones, zone => Assert.True(held.Any(r => game.World.Map.Lregs_LandZones_IDs[r] == zone),
                    $"nobody holds {game.Texts.Words_MapZones_Ss[zone]} any more: it has risen in an earlier step"));
                Assert.InRange(step.ExpireTurns, 10, 300);
                // A following step must exist in the same path: with three steps, 0 to 2 are
                // allowed, and -1 is the only other value.
                Assert.All([.. step.IfPass, .. step.IfFail], next => Assert.InRange(next, -1, length - 1));
                switch ((StepType)step.Type)
                {
                    case StepType.Goal:
                        // Other goals would never equal the country's, and the step would begin again and again.
                        Assert.True(step.Int_Main is (int)CountryGoalType.ProvokeRebellion or (int)CountryGoalType.AI_ConquerSpecialRegions);
                        Assert.True(step is { Int_1: >= 0, Int_5: -1 }, "a goal has one to four places");
                        // For this goal Int_1 is the index of a nation, whose regions count as
                        // lost from the next step on.
                        if (step.Int_Main == (int)CountryGoalType.ProvokeRebellion) risen.UnionWith(game.World.Map.RebCtrs_Classes[step.Int_1].Ctr_Regions_IDs);
                        break;
                    case StepType.Become or StepType.Unite:
                        Assert.InRange(step.Int_1, -1, World.NumberOfFlags - 1);
                        Assert.InRange(step.Int_5, -1, game.World.Map._Colors_Scr.Cols_Countries_Eventual.Length - 1);
                        break;
                    case StepType.Jump:
                        // A jump names identity, path and step in Int_1, Int_2 and Int_3. If the
                        // target path has two steps, Int_3 may be 0 or 1. A wrong identity or path
                        // fails as well, by an index out of range.
                        Assert.InRange(step.Int_3, 0, game.World.Map.IdnCtrs_Classes[step.Int_1].Paths_Steps_Max[step.Int_2] - 1);
                        break;
                    case StepType.None:
                        Assert.Fail("a step that does nothing");
                        break;
                }
            }
        }
    }

    [Fact]
    public void AnAgeOffersItsOwnThingsAtItsOwnPrices()
    {
        var game = Open();
        // All ages are set in turn on the same game, and age 3 comes again after age 0, so
        // anything left over from another age would show. Its two rows also check different
        // troops: number 3 costs 50 recruits, number 6 costs 10.
        foreach (var (age, upgrades, garrison, port, troop, recruits) in new[]
        {
            (3, "bwfgp", 3, 4, 3, 50), (2, "btgrp", 2, 4, 3, 16), (1, "btugrmap", 3, 7, 3, 16), (0, "btugrmap", 3, 7, 6, 8), (3, "bwfgp", 3, 4, 6, 10),
        })
        {
            game.World.Game_Do_Set_Age(age);
            Assert.Equal(upgrades + "----------", game.World.Rules.CH_P_M_AddUpgrades_Upgrades_Codes);
            // An upgrade's ID is the place of its letter in the codes: in "btgrp", b is 0, g is 2
            // and p is 4. The barrack must come first in every age.
            Assert.Equal((0, garrison, port), (game.World.Rules.CH_P_M_AddUpgrades_ID_Of_Barrack, game.World.Rules.CH_P_M_AddUpgrades_ID_Of_Garrison, game.World.Rules.CH_P_M_AddUpgrades_ID_Of_Port));
            Assert.Equal([300, 500, 700], game.World.Rules.B_Price_Upgrades_ForUpgrade_Gold[garrison][..3]);
            Assert.Equal((120, 100, recruits),
                (game.World.Rules.B_Price_Troops_Gold[0], game.World.Rules.B_Price_Troops_Recruits[0], game.World.Rules.B_Price_Troops_Recruits[troop]));
            Assert.Equal(age < 2 ? "a0a1a2b0b1b2----------" : "----------", game.World.Rules.CH_P_M_AddMissiles_Missiles_Codes);
            Assert.Equal((7500, 5), (game.World.Rules.B_Price_Technologies_Gold[2][2], game.World.Rules.B_Price_Technologies_Turn[2][2]));
            Assert.Equal((96, 36, 18), (game.World.Rules.B_Profit_Laws_Gold_III, game.World.Rules.B_Profit_Laws_Recruits_III, game.World.Rules.B_Profit_Trade_Gold));
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void EveryStrikeOnOfferHitsAndDestroysSomething(int age)
    {
        var game = Open();
        game.World.Game_Do_Set_Age(age);
        Check(6, game.World.Rules.B_Strikes_Missiles_IsAvailable_For_WhatOns, game.World.Rules.B_Damage_Missiles_For_Strike_Radius, game.World.Rules.B_Price_Missiles_ForStrikeType_Gold);
        Check(4, game.World.Rules.B_Strikes_Planes_IsAvailable_For_WhatOns, game.World.Rules.B_Damage_Planes_For_Strike_Radius, game.World.Rules.B_Price_Planes_ForStrikeType_Gold);

        void Check(int units, string[][] offers, int[][][] damage, float[][] prices)
        {
            for (int unit = 0; unit < units; unit++)
                foreach (var target in (StrikeOn[])[StrikeOn.Army, StrikeOn.Building, StrikeOn.Upgrade])
                    for (int type = 0; type < 14; type++)
                    {
                        // Only combinations marked '+' are on offer; the rest may lack a price or
                        // damage.
                        if (offers[unit][(int)target][type] != '+') continue;
                        Assert.True(prices[unit][type] > 0 && game.World.Rules.StrikeAims(type, target) > 0, $"unit {unit}, target {target}, type {type}");
                        // Each character left after dropping the hyphens is a ring number and the
                        // last index into damage: "0-1" leads to rings 0 and 1, and both must do
                        // damage.
                        foreach (char ring in string.Concat(game.World.Rules.B_Strikes_Radii[type][(int)target]).Replace("-", ""))
                            Assert.True(damage[unit][type][ring - '0'] > 0, $"unit {unit}, target {target}, type {type}, ring {ring}");
                    }
        }
    }
}
