/*
 * Reads the official scenarios from text files and builds the empty scenario on which others are
 * based. The list in All says which file belongs to a map and number; Fill expects a scenario
 * fresh from Blank and sends that file through a Reader. The Reader goes line by line, and a line
 * can pull in another file with the same state. Names of countries must be introduced before other
 * lines use them.
 */
using Engine;

namespace Game;

/// <summary>
/// The scenarios that come with the game. Each is a text file beside this one, read when it is first chosen.
/// A later line changes what an earlier one said, so that a scenario can take over another's countries and land.
/// </summary>
public static class OfficialScenarios
{
    /// <summary>In the order of their lists.</summary>
    internal static readonly (int Map, int Number, string File, int Countries)[] All = ReadAll(DataFile.Beside(typeof(OfficialScenarios), "scenarios.txt"));

    /// <summary>
    /// A line holds the map, the number, the file's name without ending, and the number of
    /// countries. Check follows once all lines have been converted.
    /// </summary>
    static (int, int, string, int)[] ReadAll(DataFile file)
    {
        var all = Array.ConvertAll(file.Lines, line => (file.Number(line, 0), file.Number(line, 1), file.Text(line, 2), file.Number(line, 3)));
        file.Check();
        return all;
    }

    /// <summary>
    /// The place of a word in these lists is the number that a scenario stores. GetNames sorts by
    /// value, so place and value agree as long as the values run from 0 without gaps.
    /// </summary>
    static readonly string[] governances = Enum.GetNames<GovernanceType>(), ideologies = Enum.GetNames<IdeologyType>();

    /// <summary>The numbers of a map's scenarios.</summary>
    public static IEnumerable<int> Of(int map) => All.Where(scenario => scenario.Map == map).Select(scenario => scenario.Number);

    /// <summary>
    /// What a scenario holds before anything is known of it: every official country takes part, white and without land.
    /// </summary>
    public static Data_Scenario Blank(int landRegions)
    {
        var blank = new Data_Scenario();
        // Each row gets arrays of its own; a shared one would carry a change over to other rows.
        for (int o = 0; o < blank.Org_Int_Variables.Length; o++)
            (blank.Org_String_Variables[o], blank.Org_Int_Variables[o]) = (["--------", "", "", ""], new int[8]);
        for (int w = 0; w < blank.War_String_Variables.Length; w++)
            blank.War_String_Variables[w] = ["--------", "", "", "", "", "", "", ""];
        for (int c = 0; c < blank.Ctr_Int_Variables.Length; c++)
        {
            // Own countries come after the official ones and start as absent, with empty texts.
            bool official = c < OwnCountries.First;
            blank.Ctr_Int_Variables[c] = official ? ScenarioCountryInt.Row(capital: 0, flag: -1, suzerain: World.NoCountry, governance: 0, ideology: 0) : new int[8];
            blank.Ctr_String_Variables[c] = official ? [ScenarioCountryText.WithOfficialName, "none", "RGBA(1.000, 1.000, 1.000, 1.000)", ""] : [ScenarioCountryText.Absent, "", "", ""];
        }
        // Rows beyond the map's land aren't filled here. OwnScenarios.Checked relies on the last
        // filled row to tell how many regions a scenario has.
        for (int r = 0; r < landRegions; r++)
            (blank.LandReg_Int_Variables[r], blank.LandReg_String_Variables[r]) = (new int[4], ["", ""]);
        return blank;
    }

    /// <summary>
    /// Writes an official scenario into a blank one. Its organizations and wars get their English names: a language that has others puts them in their place.
    /// </summary>
    public static void Fill(Data_Scenario scenario, int map, int id)
    {
        // Marks the data as present-day, so that a saved copy isn't taken for an older one with
        // fewer regions.
        scenario.Scn_Int_Variables[ScenarioInt.Version] = World.DataVersion;
        int land = World.RegionsOf(map).Land;
        // A new row holds 0, which is a country's number, so the occupant has to be set to nobody
        // before the lines are read.
        for (int r = 0; r < land; r++)
            (scenario.LandReg_Int_Variables[r][ScenarioLandInt.Occupant], scenario.LandReg_String_Variables[r][ScenarioLandText.Army]) = (World.NoCountry, "-");
        // First throws if the map has no scenario of that number.
        new Reader(scenario, land).Read(All.First(official => (official.Map, official.Number) == (map, id)).File + ".txt");
    }

    sealed class Reader(Data_Scenario scenario, int landRegions)
    {
        /// <summary>
        /// Filled by the "country" lines. The two entries here let land lines name nobody or
        /// unplayable land like a country.
        /// </summary>
        readonly Dictionary<string, int> countries = new() { ["nobody"] = World.NoCountry, ["no land"] = World.NotPlayable };
        /// <summary>
        /// The next free rows. They go on counting through included files, so organizations and
        /// wars are added and don't replace earlier ones.
        /// </summary>
        int organizations, wars;

        public void Read(string name)
        {
            var file = DataFile.Beside(typeof(OfficialScenarios), name);
            file.Read(line => Read(file, line));
        }

        void Read(DataFile file, DataLine line)
        {
            switch (line.Cells[0])
            {
                // Reads the other file at this point with the same names and counters, so the
                // lines after it can change what it has set.
                case "as": Read(file.Text(line, 1) + ".txt"); break;
                case "age": scenario.Scn_Int_Variables[ScenarioInt.Age] = file.Number(line, 1); break;
                case "organization":
                    // Both statements write the same row, as the counter goes up in the second
                    // one: with 0 before, both use row 0, and the next organization gets row 1.
                    scenario.Org_String_Variables[organizations] = [file.Text(line, 2), file.Text(line, 1), Mask(file, line, 4), ""];
                    scenario.Org_Int_Variables[organizations++][ScenarioOrganizationInt.Flag] = file.Number(line, 3);
                    break;
                case "war":
                    scenario.War_String_Variables[wars++] = ["+-------", file.Text(line, 1), Mask(file, line, 2), Mask(file, line, 3), "", "", "", ""];
                    break;
                case "vassals":
                    // Has to follow the "country" lines of the vassals, because SetCountry sets
                    // the suzerain back to nobody.
                    foreach (int vassal in Countries(file, line, 2)) scenario.Ctr_Int_Variables[vassal][ScenarioCountryInt.Suzerain] = Country(file, line, file.Text(line, 1));
                    break;
                case "country": SetCountry(file, line); break;
                case "land": SetLand(file, line, ScenarioLandInt.Owner); break;
                case "occupied": SetLand(file, line, ScenarioLandInt.Occupant); break;
                case "last army": SetLand(file, line, ScenarioLandInt.ArmyOwner); break;
                case "army":
                    // An army is an owner and a '+'. "last army" sets the owner alone and leaves
                    // the mark as it was.
                    SetLand(file, line, ScenarioLandInt.ArmyOwner);
                    foreach (int r in Regions(file, line)) scenario.LandReg_String_Variables[r][ScenarioLandText.Army] = "+";
                    break;
                default: file.Wrong(line, $"'{line.Cells[0]}' is not known"); break;
            }
        }

        void SetCountry(DataFile file, DataLine line)
        {
            int c = file.Number(line, 1);
            countries[file.Text(line, 2)] = c;
            int governance = file.Place(line, file.Text(line, 6), governances);
            int ideology = file.Place(line, file.Text(line, 7), ideologies);
            scenario.Ctr_Int_Variables[c] = ScenarioCountryInt.Row(capital: file.Number(line, 4), flag: file.Number(line, 3), suzerain: World.NoCountry, governance, ideology);
            // The file gives red, green and blue in one cell: "0.5, 0.2, 0.1" becomes "RGBA(0.5,
            // 0.2, 0.1, 1.000)". The other texts stay as Blank set them.
            scenario.Ctr_String_Variables[c][ScenarioCountryText.Color] = $"RGBA({file.Text(line, 5)}, 1.000)";
        }

        void SetLand(DataFile file, DataLine line, int what)
        {
            int country = Country(file, line, file.Text(line, 1));
            foreach (int r in Regions(file, line)) scenario.LandReg_Int_Variables[r][what] = country;
        }

        int Country(DataFile file, DataLine line, string name)
        {
            if (countries.TryGetValue(name, out int country)) return country;
            // If Wrong returns, reading goes on with country 0.
            file.Wrong(line, $"'{name}' is no country");
            return 0;
        }

        /// <summary>"France, Spain" or "all" or "all but France, Spain".</summary>
        IEnumerable<int> Countries(DataFile file, DataLine line, int cell)
        {
            string text = file.Text(line, cell);
            const string all = "all", but = "all but ";
            // "all" means the countries introduced so far, and c >= 0 keeps out entries that
            // aren't countries. With France 3, Spain 5 and Italy 8, "all but France, Spain" leaves
            // 8.
            if (text == all) return countries.Values.Where(c => c >= 0);
            if (text.StartsWith(but)) return countries.Values.Where(c => c >= 0).Except(Named(text[but.Length..]));
            return Named(text);

            IEnumerable<int> Named(string names) => names.Split(", ").Select(name => Country(file, line, name));
        }

        string Mask(DataFile file, DataLine line, int cell)
        {
            // One character for each country: countries 1 and 3 give "-+-+" and then '-' to the
            // end.
            char[] mask = [.. Enumerable.Repeat('-', World.Scene_NumberOf_Countries)];
            foreach (int c in Countries(file, line, cell)) mask[c] = '+';
            return new(mask);
        }

        /// <summary>"107-120 560".</summary>
        List<int> Regions(DataFile file, DataLine line)
        {
            List<int> regions = [];
            foreach (string range in file.Text(line, 2).Split(' '))
            {
                string[] ends = range.Split('-');
                // A single number is both the first and the last of its range. "107-120 560" gives
                // 14 regions and one more, 15 in all. A range that is reversed, unreadable or
                // reaches past the land is reported and left out as a whole.
                if (!int.TryParse(ends[0], out int first) || !int.TryParse(ends[^1], out int last) || first > last || last >= landRegions)
                    file.Wrong(line, $"'{range}' is no region");
                else
                    for (int r = first; r <= last; r++) regions.Add(r);
            }
            return regions;
        }
    }
}
