/*
 * Keeps the player's scenarios in memory beside their files, by map and place. Read loads them
 * all, Save and Add write the file before they change memory, and Refresh takes over a file whose
 * time differs from the remembered one. Whatever is read goes through Checked, which builds a new
 * scenario from a blank one and copies values into it cell by cell, with limits. The rest of the
 * game can therefore index its rows without asking whether they are there.
 */
using Engine;

namespace Game;

/// <summary>
/// The scenarios that the player has made, each a file that can be passed on: whoever puts one into the folder finds it in the list.
/// One that can't be read is left alone, and its place isn't used for another.
/// </summary>
public sealed class OwnScenarios(Folders folders)
{
    /// <summary>
    /// Places for one map. The place is also the number in the file's name, so it runs from 0 to
    /// 31.
    /// </summary>
    public const int Places = 32;

    /// <summary>
    /// First the map, then the place. Null stands for no file as well as for one that couldn't be
    /// read; FirstFree therefore asks the folder and not this array.
    /// </summary>
    readonly Data_Scenario?[][] all = [new Data_Scenario?[Places], new Data_Scenario?[Places], new Data_Scenario?[Places]];

    /// <summary>Of each file when it was read or written here.</summary>
    readonly long[][] times = [new long[Places], new long[Places], new long[Places]];

    /// <summary>
    /// A damaged file doesn't stop the others: its place stays null, its name is collected, and all
    /// the names are reported together at the end.
    /// </summary>
    public void Read(Log log)
    {
        var damaged = new List<string>();
        for (int map = 0; map < all.Length; map++)
            for (int place = 0; place < Places; place++)
                if (folders.Has(File(map, place)) && (all[map][place] = Read(map, place, log)) is null) damaged.Add(File(map, place));
        if (damaged.Count > 0) log.Trouble(new InvalidDataException($"{string.Join(", ", damaged)} can't be read"));
    }

    /// <summary>
    /// Map 1 and place 4 give "map 1/unofficial scenarios/Scenario_4.vh".
    /// </summary>
    static string File(int map, int place) => $"map {map}/unofficial scenarios/Scenario_{place}.vh";

    public Data_Scenario? this[int map, int place] => all[map][place];

    public long TimeOf(int map, int place) => times[map][place];

    /// <summary>Another window has saved it since then.</summary>
    public bool HasChanged(int map, int place, long since) => folders.Has(File(map, place)) && folders.TimeOf(File(map, place)) != since;

    /// <summary>Takes what another window has made of it. One that can't be read any more stays as it was.</summary>
    public void Refresh(int map, int place, Log log)
    {
        // A failed Read leaves the remembered time alone, so the file still counts as changed and
        // is tried again at the next Refresh.
        if (HasChanged(map, place, times[map][place]) && Read(map, place, log) is { } read) all[map][place] = read;
    }

    /// <summary>-1: there is no room for another.</summary>
    public int FirstFree(int map) => Enumerable.Range(0, Places).FirstOrDefault(place => !folders.Has(File(map, place)), -1);

    /// <returns>The place that it has got. -1: there was none.</returns>
    /// <exception cref="IOException">Nothing has changed.</exception>
    public int Add(int map, Data_Scenario scenario)
    {
        int place = -1;
        // When the system ends, all windows look for one in the same moment.
        folders.Alone(() =>
        {
            // Looking and writing have to stay in the same Alone call. Apart from each other, two
            // windows could find the same place, and the later one would replace what the earlier
            // one wrote.
            place = FirstFree(map);
            if (place >= 0) Save(map, place, scenario);
        });
        return place;
    }

    /// <exception cref="IOException">Nothing has changed.</exception>
    public void Save(int map, int place, Data_Scenario scenario)
    {
        // The file comes first: if Replace throws, memory and time still agree with the old file.
        // Afterwards the given object itself is kept, not a copy, so whoever goes on changing it
        // changes the stored scenario too.
        folders.Replace(File(map, place), stream => GraphFile.Write(stream, scenario));
        (all[map][place], times[map][place]) = (scenario, folders.TimeOf(File(map, place)));
    }

    public void Delete(int map, int place)
    {
        // If this throws, the scenario stays in memory. The old time may remain, as HasChanged
        // first asks whether there is a file.
        folders.Delete(File(map, place));
        all[map][place] = null;
    }

    Data_Scenario? Read(int map, int place, Log log)
    {
        try
        {
            // Taken before the file is opened. If another window saves in between, the remembered
            // time is too old and the file is read again; taken afterwards, that change would go
            // unnoticed.
            long time = folders.TimeOf(File(map, place));
            using var stream = folders.Open(File(map, place));
            // Checked can throw too, and the time is set after it, so that only a file that was
            // accepted counts as read.
            var read = Checked(GraphFile.Read<Data_Scenario>(stream), map);
            times[map][place] = time;
            return read;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            // Null tells the caller that the file can't be used. Other kinds of exception aren't
            // caught here and go on to the caller.
            log.Write($"{File(map, place)}: {error.Message}");
            return null;
        }
    }

    /// <summary>The file may come from anywhere: what leads nowhere becomes nobody's, and what is missing is filled.</summary>
    /// <exception cref="InvalidDataException">It was made for another map.</exception>
    public static Data_Scenario Checked(Data_Scenario read, int map)
    {
        int land = World.RegionsOf(map).Land, version = Number(read.Scn_Int_Variables, ScenarioInt.Version);
        // How many regions a file of this version describes. On map 0, versions up to 19 have 496,
        // versions 20 to 26 have 534, and later ones have all; on other maps it is always all.
        int known = map > 0 || version > 26 ? land : version > 19 ? 534 : 496;
        // Counts up to the last row that isn't null. For map 0 and version 22, a last row at index
        // 533 gives 534, which fits. The map's present size and a completely filled array are
        // accepted as well.
        if (Array.FindLastIndex(read.LandReg_Int_Variables, row => row is not null) + 1 is var rows && rows != known && rows != land && rows != read.LandReg_Int_Variables.Length)
            throw new InvalidDataException($"It has {rows} regions, and this map {known}.");
        // Starts with rows of full size for the present map, so a row that the file lacks keeps a
        // usable content.
        var scenario = OfficialScenarios.Blank(land);
        scenario.Scn_Int_Variables = [Math.Clamp(Number(read.Scn_Int_Variables, ScenarioInt.Age), 0, 3), version, 0, 0];
        scenario.Scn_String_Variables = [Name(read.Scn_String_Variables, ScenarioText.Name), ""];
        for (int o = 0; o < scenario.Org_Int_Variables.Length; o++)
        {
            string[]? texts = Row(read.Org_String_Variables, o);
            // If the file has no such row, texts is null, and the helpers give a status and a mask
            // of '-' and pass "" on as the name.
            scenario.Org_String_Variables[o] = [Status(texts, 8), Name(texts, ScenarioOrganizationText.Name), Mask(texts, ScenarioOrganizationText.Members), ""];
            scenario.Org_Int_Variables[o][ScenarioOrganizationInt.Flag] = Flag(Number(Row(read.Org_Int_Variables, o), ScenarioOrganizationInt.Flag));
        }
        for (int w = 0; w < scenario.War_String_Variables.Length; w++)
        {
            string[]? texts = Row(read.War_String_Variables, w);
            // Whoever stands on both sides stays on side A. With A "+-+" and B "++-", side B
            // becomes "-+-".
            string sideA = Mask(texts, ScenarioWarText.SideA), sideB = Without(Mask(texts, ScenarioWarText.SideB), sideA);
            scenario.War_String_Variables[w] = [Status(texts, 8), Name(texts, ScenarioWarText.Name), sideA, sideB, Mask(texts, 4), Mask(texts, 5), "", ""];
        }
        for (int c = 0; c < scenario.Ctr_Int_Variables.Length; c++)
        {
            int[]? numbers = Row(read.Ctr_Int_Variables, c);
            string[]? texts = Row(read.Ctr_String_Variables, c);
            // Without both rows the country stays as Blank made it.
            if (numbers is null || texts is null) continue;
            // A number that is no country becomes NoCountry. A capital outside the map becomes -1
            // below, and a country that is its own suzerain loses it.
            int capital = Number(numbers, ScenarioCountryInt.Capital), suzerain = Country(Number(numbers, ScenarioCountryInt.Suzerain));
            scenario.Ctr_Int_Variables[c] = ScenarioCountryInt.Row(capital < 0 || capital >= land ? -1 : capital, Flag(Number(numbers, ScenarioCountryInt.Flag)),
                suzerain == c ? World.NoCountry : suzerain, Math.Clamp(Number(numbers, ScenarioCountryInt.Governance), 0, 4), Math.Clamp(Number(numbers, ScenarioCountryInt.Ideology), 0, 4),
                Number(numbers, ScenarioCountryInt.ChoiceOfColor));
            scenario.Ctr_String_Variables[c] = [Status(texts, 6), Name(texts, ScenarioCountryText.Name), Name(texts, ScenarioCountryText.Color), ""];
        }
        // A pass of its own, because the check gets the whole table and needs the suzerains of
        // later countries too. Each step sees the ties that earlier steps have cut.
        for (int c = 0; c < scenario.Ctr_Int_Variables.Length; c++)
            if (SavedGames.IsOwnVassal(scenario.Ctr_Int_Variables, ScenarioCountryInt.Suzerain, c)) scenario.Ctr_Int_Variables[c][ScenarioCountryInt.Suzerain] = World.NoCountry;
        // Goes upwards: a region from known on takes its owner from its parent's row in the new
        // scenario, which has to be filled by then.
        for (int r = 0; r < land; r++)
        {
            int[]? numbers = r < known ? Row(read.LandReg_Int_Variables, r) : null;
            // Unplayable land is picked out first, since Country lets nothing through but the
            // numbers of countries.
            int owner = numbers is null ? World.NoCountry : numbers is [World.NotPlayable, ..] ? World.NotPlayable : Country(Number(numbers, ScenarioLandInt.Owner));
            int army = numbers is null ? World.NoCountry : Country(Number(numbers, ScenarioLandInt.ArmyOwner));
            // Regions that are younger than the file belong to whom the land around them belongs.
            if (r >= known && Migration.ParentOf(r) is >= 0 and var parent) owner = scenario.LandReg_Int_Variables[parent][ScenarioLandInt.Owner];
            // An army needs a valid owner, a '+' in the file and playable land; otherwise the
            // region is marked '-'.
            bool hasArmy = army >= 0 && Text(Row(read.LandReg_String_Variables, r), ScenarioLandText.Army).StartsWith('+') && owner != World.NotPlayable;
            // Older games kept no occupants, and nobody occupies his own land.
            int occupant = owner < 0 || numbers is null || version <= 35 ? World.NoCountry : Country(Number(numbers, ScenarioLandInt.Occupant));
            scenario.LandReg_Int_Variables[r] = [owner, army, occupant == owner ? World.NoCountry : occupant, 0];
            scenario.LandReg_String_Variables[r] = [hasArmy ? "+" : "-", ""];
        }
        // Has to come after the land, as it compares the capital with the final owners.
        for (int c = 0; c < scenario.Ctr_Int_Variables.Length; c++)
        {
            bool IsOwn(int r) => scenario.LandReg_Int_Variables[r][ScenarioLandInt.Owner] == c;
            ref int capital = ref scenario.Ctr_Int_Variables[c][ScenarioCountryInt.Capital];
            // A capital on foreign land moves to the country's lowest region: if it owns 12 and 57
            // but its capital is 40, it gets 12. A country without land keeps the value it had.
            if (capital < 0 || !IsOwn(capital)) capital = Enumerable.Range(0, land).FirstOrDefault(IsOwn, capital);
        }
        return scenario;
    }

    /// <summary>Nobody fights himself.</summary>
    static string Without(string side, string other) => string.Concat(side.Zip(other, (here, there) => there == '+' ? '-' : here));

    public static int Flag(int flag) => flag >= 0 && flag < World.NumberOfFlags ? flag : -1;
    static int Country(int country) => country >= 0 && country < World.Scene_NumberOf_Countries ? country : World.NoCountry;
    /// <summary>
    /// Null when the file has fewer rows, or when the row itself is null. The helpers below take
    /// that null.
    /// </summary>
    static T[]? Row<T>(T[][] rows, int row) => row < rows.Length ? rows[row] : null;
    /// <summary>
    /// A cell that is missing counts as 0, so shorter rows can be read without an exception.
    /// </summary>
    static int Number(int[]? row, int place) => row is not null && place < row.Length ? row[place] : 0;
    static string Text(string?[]? row, int place) => row is not null && place < row.Length ? row[place] ?? "" : "";
    static string Name(string?[]? row, int place) => SavedGames.Name(Text(row, place));
    /// <summary>
    /// Filled up before it is cut, so the range can't reach past the end: "+-" with length 6
    /// becomes "+-----".
    /// </summary>
    static string Status(string?[]? row, int length) => Text(row, 0).PadRight(length, '-')[..length];
    /// <summary>
    /// Exactly one character for each country, so that a mask can be indexed by country number.
    /// </summary>
    static string Mask(string?[]? row, int place) => Text(row, place).PadRight(World.Scene_NumberOf_Countries, '-')[..World.Scene_NumberOf_Countries];
}
