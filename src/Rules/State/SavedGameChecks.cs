/*
 * Tests a saved game that has just been read, and mends in place what can be mended. Check first
 * makes sure that lists, rows and texts exist and are long enough, because the later steps index
 * into them without asking again. Then CheckTexts looks at the characters, CheckNumbers at the
 * numbers that serve as indexes, and CheckNews at the news. Whatever can't be mended goes through
 * Require, which throws the InvalidDataException that Read turns into a NewerGameException if the
 * version is newer than this one.
 */
using Engine;

namespace Rules;

// What comes out of a file can be wrong in any way.
partial class SavedGames
{
    /// <summary>That every file has.</summary>
    const int countries = 160;

    /// <summary>Lists are as long as the game expects, and every number that leads somewhere leads to something.</summary>
    public static void Check(Data_Game game)
    {
        // Comes first, since the map, the age and the version that decide all other sizes are read
        // from this row.
        Row(game.Game_Int_Variables, 16);
        Row(game.Game_String_Variables, 2);
        // Row has looked only at the length of the list, so the text itself may still be null or
        // too short; it is replaced, not refused.
        if (game.Game_String_Variables[0] is not { Length: >= 2 }) game.Game_String_Variables[0] = "--";
        int map = game.Game_Int_Variables[GameInt.Map], version = game.Game_Int_Variables[GameInt.Version];
        Require(map is >= 0 and <= 2 && game.Game_Int_Variables[GameInt.Age] is >= 0 and <= 3 && version >= 0, "the map, the age or the version");
        // Only the first map has files from before version 29, and only they may have the shorter
        // lists below.
        bool old = map == 0 && version < 29;
        var (land, sea) = World.RegionsOf(map);
        // Version 19 has 496 land regions, version 20 has 534, and version 27 as many as the map
        // has now. At sea an old file may have fewer regions than the map, and then its own number
        // is expected.
        if (old) (land, sea) = (version <= 19 ? 496 : version <= 26 ? 534 : land, Math.Min(sea, game.SeaReg_Int_Variables.Length));

        // Older news are thrown away.
        bool hasNews = map > 0 || version >= 15;
        if (hasNews) Rows(game.News_Int_Variables, 32, 4);
        if (hasNews) Texts(game.News_String_Variables, 32, 5, NewsText.NameA, NewsText.NameB);
        // CheckOrganization passes over the rows of 3 cells that old files have here.
        Rows(game.Org_Int_Variables, 64, old && version < 10 ? 3 : 16);
        Texts(game.Org_String_Variables, 64, 7, OrganizationText.Name);
        Rows(game.Ctrs_Int_Variables, countries, old && version < 17 ? 22 : 64);
        Rows(game.Ctrs_Float_Variables, countries, 4);
        Texts(game.Ctrs_String_Variables, countries, 3, CountryText.Name);
        Texts(game.Ctrs_Diplomacy_String_Variables, countries, 7);
        Texts(game.Ctrs_Technologies_Tree, countries, 32);
        Rows(game.LandReg_Int_Variables, land, 11);
        Rows(game.LandReg_Float_Variables, land, 3);
        Rows(game.LandReg_Ideology_Procentage, land, 5);
        Texts(game.LandReg_String_Variables, land, 20);
        Rows(game.SeaReg_Int_Variables, sea, 4);
        Texts(game.SeaReg_String_Variables, sea, 7);
        // Only the outer lists are measured here, so that the loop below can go through all 160
        // countries; it then tests the rows of each one.
        Require(new[] { game.Ctrs_Diplomacy_Int_Variables.Length, game.Ctrs_Events_Int_Variables.Length, game.Ctrs_Events_Float_Variables.Length,
            game.Ctrs_Events_String_Variables.Length }.All(length => length >= countries), "the ties and events of countries");
        for (int c = 0; c < countries; c++)
        {
            Rows(game.Ctrs_Diplomacy_Int_Variables[c], countries, 12);
            Rows(game.Ctrs_Events_Int_Variables[c], 64, 32);
            Rows(game.Ctrs_Events_Float_Variables[c], 64, 32);
            Texts(game.Ctrs_Events_String_Variables[c], 64, 4);
        }
        // The texts have to come before the numbers: CheckNumbers reads the first character of
        // each army's text and the length of technology lines, which must be known to exist by
        // then.
        CheckTexts(game, land);
        CheckNumbers(game, land);
        if (hasNews)
            for (int k = 0; k < 32; k++) CheckNews(game.News_Int_Variables[k], game.News_String_Variables[k]);
    }

    static void CheckTexts(Data_Game game, int land)
    {
        int age = game.Game_Int_Variables[GameInt.Age];
        // What may be built depends on the age of the game; the sign for an empty slot is allowed
        // in each age.
        string[] upgrades = [.. AgeRules.CodesOf("upgrade", age), "-"], buildings = [.. AgeRules.CodesOf("building", age), World.NoBuilding];
        bool AreAll(int length, int most, string numbers) =>
            Enumerable.Range(0, World.Scene_NumberOf_Divisions).All(i => NumberText.Int_Do_Get_Subject_From_RefString_neone(length, i, numbers) <= most);
        // The limit in AreAll is inclusive, hence land - 1 for homes, which are numbers of land
        // regions for a fleet as well.
        bool IsArmy(string types, string ranks, string homes) => types.Length >= 20 && AreAll(2, World.highestRank, ranks) && AreAll(4, land - 1, homes);
        foreach (string status in game.Ctrs_String_Variables.Select(row => row[CountryText.Status]))
            Require(status.Length >= 6 && status[CountryStatus.Taxes] is >= '0' and <= '3' && status[CountryStatus.Draft] is >= '0' and <= '3', "a country's status");
        // Exactly one character a country, because a mask is read by the country's number.
        foreach (string[] row in game.Ctrs_Diplomacy_String_Variables)
            for (int mask = 0; mask < 7; mask++) Require(row[mask].Length == countries, "a country's ties");
        foreach (string[] row in game.Org_String_Variables)
        {
            // An empty place needs no more than a status of two characters; only an organization
            // that exists must have a full mask of members. The second character must be there in
            // both cases, and the next step reads it as the type.
            Require(row[OrganizationText.Status] is ['-', _, ..] || row[OrganizationText.Status] is ['+', _, ..] && row[OrganizationText.Members].Length == countries, "an organization");
            // Old games say something else where its type stands now.
            if (row[OrganizationText.Status] is ['+', not (>= '0' and <= '2'), ..])
                row[OrganizationText.Status] = World.SetChar(row[OrganizationText.Status], OrganizationStatus.Type, '0');
        }
        foreach (string[] lines in game.Ctrs_Technologies_Tree) Require(lines[..32].All(line => line.Length >= 4), "a country's technologies");
        foreach (string[] row in game.LandReg_String_Variables)
        {
            // The lengths are tested before the slots are read, or Substring would throw another
            // kind of exception than the one that Read expects.
            Require(row[LandText.Army] != "" && row[LandText.Upgrades].Length >= 3 && row[LandText.UpgradeLevels].Length >= 3
                && row[LandText.Buildings].Length >= 6 && row[LandText.Missiles].Length >= 8 && row[LandText.Planes].Length >= 8, "what is built in a region");
            Require(!row[LandText.Upgrades].Contains(UpgradeType.Garrison) || row[LandText.GarrisonTypes].Length >= 20, "a garrison");
            // An upgrade takes one character and a building two: slot 2 is character 2 of the
            // upgrades and characters 4 and 5 of the buildings.
            for (int slot = 0; slot < World.Scene_NumberOf_Buildings_and_Upgrades_UUI; slot++)
                Require(upgrades.Contains(row[LandText.Upgrades].Substring(slot, 1)) && buildings.Contains(row[LandText.Buildings].Substring(2 * slot, 2)), "what is built in a region");
            // Without a '+' there is no army, and its other texts may say anything.
            Require(row[LandText.Army][0] != '+' || IsArmy(row[LandText.ArmyTypes], row[LandText.ArmyRanks], row[LandText.ArmyHomes]), "an army");
        }
        foreach (string[] row in game.SeaReg_String_Variables)
            Require(row[SeaText.Army] != "" && (row[SeaText.Army][0] != '+' || IsArmy(row[SeaText.ArmyTypes], row[SeaText.ArmyRanks], row[SeaText.ArmyHomes])), "a fleet");
    }

    /// <summary>Numbers of a country that lead to something else: the lowest, and how many there are to lead to.</summary>
    static readonly (int Place, int Lowest, int Count)[] ofCountries =
    [
        (CountryInt.Suzerain, -1, countries), (CountryInt.Opponent, -1, countries), (CountryInt.DependsOn, -1, countries),
        (CountryInt.Governance, 0, 5), (CountryInt.Ideology, 0, 5), (CountryInt.Goal, -1, 6), (CountryInt.Path, -1, 8),
        (CountryInt.Nation, -1, World.Scene_NumberOf_Rebellions), (CountryInt.Formable, -1, World.Scene_NumberOf_FormableCountries),
        (CountryInt.Identity, -1, World.Scene_NumberOf_CountryIdentities),
    ];

    /// <summary>To what the aims of each kind of goal lead; a zone that there isn't has no regions.</summary>
    static int AimsOf(CountryGoalType goal, int land) => goal switch
    {
        CountryGoalType.FormingCountry => World.Scene_NumberOf_FormableCountries,
        CountryGoalType.IdeologicalExpansion => 5,
        CountryGoalType.ProvokeRebellion or CountryGoalType.LiberatingCountry => World.Scene_NumberOf_Rebellions,
        _ => land,
    };

    /// <summary>
    /// Tests the numbers that are used as indexes, in an order that matters: armies without an
    /// owner are removed before Owners looks for the living, and suzerains are held within range
    /// before the chains are followed.
    /// </summary>
    static void CheckNumbers(Data_Game game, int land)
    {
        Require(game.Game_Int_Variables[GameInt.Current] is >= 0 and < countries, "the country whose turn it is");
        Require(game.Game_Int_Variables[GameInt.Winner] is >= -1 and < countries, "the winner");
        for (int r = 0; r < land; r++)
        {
            // An owner may be NoCountry or NotPlayable, but an occupant goes down only to -1,
            // which means not occupied.
            int[] row = game.LandReg_Int_Variables[r];
            Require(row[LandInt.FirstOwner] is >= World.NotPlayable and < countries && row[LandInt.Owner] is >= World.NotPlayable and < countries
                && row[LandInt.Occupant] is >= -1 and < countries, "the owner of a region");
            // An army that belongs to nobody is none.
            if (row[LandInt.ArmyOwner] is < 0 or >= countries) (row[LandInt.ArmyOwner], game.LandReg_String_Variables[r][LandText.Army]) = (World.NoCountry, "-");
        }
        // As on land, owner and text change together, so that Owners doesn't meet a '+' that
        // belongs to nobody.
        for (int s = 0; s < game.SeaReg_Int_Variables.Length; s++)
            if (game.SeaReg_Int_Variables[s][SeaInt.ArmyOwner] is < 0 or >= countries)
                (game.SeaReg_Int_Variables[s][SeaInt.ArmyOwner], game.SeaReg_String_Variables[s][SeaText.Army]) = (World.NoCountry, "-");
        for (int c = 0; c < countries; c++)
        {
            CheckCountry(game.Ctrs_Int_Variables[c], game.Ctrs_Technologies_Tree[c], land);
            for (int place = 0; place < CountryEvent.Places; place++) Require(CountryEvent.In(game, c, place).IsSoundFor(c), "a letter");
        }
        // IsOwnVassal uses each suzerain as an index, which CheckCountry has limited above. Every
        // country is asked, because a circle is found only from a country that is part of it.
        Require(!Enumerable.Range(0, countries).Any(c => IsOwnVassal(game.Ctrs_Int_Variables, CountryInt.Suzerain, c)), "a country's suzerain");
        foreach (int[] pair in game.Ctrs_Diplomacy_Int_Variables.SelectMany(pairs => pairs)) CheckPair(pair);
        for (int o = 0; o < 64; o++) CheckOrganization(game.Org_Int_Variables[o], game.Org_String_Variables[o]);
        // A status that contradicts the map is mended: a country marked dead that still has a
        // region is set to '+'. Negative owners are no countries and are left out.
        foreach (int c in Owners(game, land).Where(c => c >= 0).Distinct())
            game.Ctrs_String_Variables[c][CountryText.Status] = World.SetChar(game.Ctrs_String_Variables[c][CountryText.Status], CountryStatus.Alive, '+');
    }

    /// <summary>Whoever has land, occupied land or an army lives.</summary>
    static IEnumerable<int> Owners(Data_Game game, int land)
    {
        for (int r = 0; r < land; r++)
        {
            int[] row = game.LandReg_Int_Variables[r];
            yield return row[LandInt.Owner];
            // In files up to version 35 an occupant alone doesn't prove that a country lives.
            if (game.Game_Int_Variables[GameInt.Version] > 35) yield return row[LandInt.Occupant];
            if (game.LandReg_String_Variables[r][LandText.Army][0] == '+') yield return row[LandInt.ArmyOwner];
        }
        for (int s = 0; s < game.SeaReg_Int_Variables.Length; s++)
            if (game.SeaReg_String_Variables[s][SeaText.Army][0] == '+') yield return game.SeaReg_Int_Variables[s][SeaInt.ArmyOwner];
    }

    /// <summary>Whether who goes from suzerain to suzerain comes back to the country.</summary>
    public static bool IsOwnVassal(int[][] countries, int suzerain, int c)
    {
        // With 3 under 5 and 5 under 3, the walk from 3 comes back and gives true. With 3 under 5,
        // 5 under 7 and 7 under 5 it never meets 3, so the limit on steps ends it with false;
        // asked about 5 or 7, it gives true. A country without a suzerain gives false at once.
        int above = countries[c][suzerain];
        for (int steps = 0; above >= 0 && above != c && steps < countries.Length; steps++) above = countries[above][suzerain];
        return above == c;
    }

    // Older rows are shorter.
    static void CheckCountry(int[] row, string[] technologies, int land)
    {
        // The count is the first number too high: a governance may be 0 to 4. A place that the row
        // is too short for is passed over.
        foreach (var (place, lowest, count) in ofCountries) Require(place >= row.Length || row[place] >= lowest && row[place] < count, "a country");
        Require(row[CountryInt.Capital] >= -1 && row[CountryInt.Capital] < land, "a capital");
        // An unknown flag only changes how a country looks, so it is replaced and the game can
        // still be loaded.
        if (row[CountryInt.Flag] >= World.NumberOfFlags) row[CountryInt.Flag] = World.NoFlag;
        // A line of -1 is a slot without research. Otherwise the sub-line must be a character of
        // that technology's text: with 4 characters, 0 to 3.
        foreach (var (turns, line, subLine) in World.ResearchSlots)
            Require(subLine >= row.Length || row[line] == -1 || row[line] is >= 0 and < 32 && row[subLine] >= 0 && row[subLine] < technologies[row[line]].Length, "a country's research");
        // Without a cell for the goal there is nothing to compare the aims with, and reading it
        // would leave the row.
        if (CountryInt.Goal >= row.Length) return;
        var goal = (CountryGoalType)row[CountryInt.Goal];
        // Beside the one aim of these two may stand what an older goal has left.
        bool hasOneAim = goal is CountryGoalType.FormingCountry or CountryGoalType.IdeologicalExpansion;
        // For IdeologicalExpansion the first aim must be below 5, while the other three pass with
        // any number; for a goal that leads to regions all four must be below the number of land
        // regions.
        for (int aim = CountryInt.Aim; aim < CountryInt.Aim + 4 && aim < row.Length; aim++)
            Require(goal == CountryGoalType.None || row[aim] < AimsOf(goal, land) || aim > CountryInt.Aim && hasOneAim, "a country's goal");
    }

    /// <summary>Who went to war for a friend names him.</summary>
    static void CheckPair(int[] pair)
    {
        // Only the reason is dropped when the friend's number is too high; the war itself goes on.
        if (((WarReason)pair[PairInt.ReasonOfWar]).IsHelp() && pair[PairInt.WarFor] >= countries) pair[PairInt.ReasonOfWar] = (int)WarReason.None;
    }

    /// <summary>In place of who is gone stands his flag.</summary>
    static void CheckNews(int[] row, string[] texts)
    {
        // An empty place is left alone, whatever its other cells and texts hold.
        if (row[NewsInt.Id] == (int)NewsKind.None) return;
        string status = texts[NewsText.Status];
        Require(status.Length >= 4 && texts[NewsText.Votes].Length == countries, "the news");
        // The kind of a side decides what its number leads to: 100 is possible for a country but
        // not for an organization, of which there are 64. A side that isn't marked '+' may have
        // any number.
        foreach (var (side, kind, life) in ((int, char, char)[])[(row[NewsInt.SideA], status[0], status[2]), (row[NewsInt.SideB], status[1], status[3])])
            Require(life != '+' || side >= 0 && side < (kind == (char)Actor.Organization ? 64 : countries), "the news");
    }

    /// <summary>
    /// Tests who an organization is and its four offers. In an empty place of an offer nothing else
    /// matters; an open one needs a vote for each country, since votes are read by the country's
    /// number, and its proposer and target may be -1.
    /// </summary>
    static void CheckOrganization(int[] row, string[] texts)
    {
        if (row.Length < 16) return;
        Require(row[OrganizationInt.Identity] is >= -1 and < World.Scene_NumberOf_OrganizationIdentities, "an organization");
        for (int offer = 0; offer < 4; offer++)
            Require(row[OrganizationInt.Offers + offer] == (int)Decision.None || texts[OrganizationText.Votes + offer].Length == countries
                && row[OrganizationInt.Proposers + offer] is >= -1 and < countries && row[OrganizationInt.Targets + offer] is >= -1 and < countries, "an offer");
    }

    /// <summary>
    /// More cells than needed are accepted; only a missing or a shorter list is refused.
    /// </summary>
    static void Row(Array? row, int cells) => Require(row is not null && row.Length >= cells, "a list");

    /// <summary>
    /// Tests all rows, also those beyond the count. Rows of floats must stay below the limit in
    /// size as well, which refuses NaN and the infinities too, because a comparison with NaN is
    /// false.
    /// </summary>
    static void Rows<T>(T[][]? rows, int count, int cells)
    {
        Row(rows, count);
        foreach (var row in rows!)
        {
            Row(row, cells);
            // Far beyond all stocks; but what would be added to much more ends as no number at all.
            if (row is float[] numbers) Require(Array.TrueForAll(numbers, number => Math.Abs(number) < 1e12f), "a number");
        }
    }

    /// <summary>Files may hold texts that nobody wrote. Only a file that was made to harm has one that is much longer than a map has regions.</summary>
    static void Texts(string[][] rows, int count, int cells, params ReadOnlySpan<int> names)
    {
        Rows(rows, count, cells);
        foreach (string?[] row in rows)
        {
            // Names are cut before the length is tested, so one of 5000 characters is shortened
            // and doesn't cost the player the game.
            foreach (int name in names) row[name] = Name(row[name]);
            // A missing text becomes an empty one, so that later checks can ask for its length
            // without a test for null.
            for (int i = 0; i < row.Length; i++) Require((row[i] ??= "").Length <= 2000, "a text");
        }
    }

    /// <summary>
    /// The condition is worked out before the call, so a test that guards an index has to stand
    /// before it in the same condition, joined by &amp;&amp; or ||.
    /// </summary>
    static void Require(bool holds, string what)
    {
        if (!holds) throw new InvalidDataException($"This saved game is damaged: {what} can't be right.");
    }
}
