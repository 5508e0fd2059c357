/*
 * Keeps each saved game as one file per slot and lets a loaded record out only after checking it.
 * Read opens the slot's file, has GraphFile rebuild the Data_Game and passes it to Check. Check
 * first settles the shape of the lists, then CheckTexts and CheckNumbers look into single cells;
 * they index without asking for lengths, so that order must stay. A value that can't be right ends
 * in an InvalidDataException from Require. A few are mended in the record instead: null texts,
 * armies and fleets without a valid owner, and flag numbers that are too high.
 */
using Engine;

namespace Game;

/// <summary>The files of saved games. What comes out of one has been checked: nothing in it can lead the game out of its own lists.</summary>
public static class SavedGames
{
    /// <summary>Slot 0 is the autosave; a new game comes from the menu in a slot of its own, and is deleted once it runs.</summary>
    public const int Autosave = 0, NewGame = 999;

    /// <summary>
    /// Slot 0 gives saves/Save_0.vh and a new game, slot 999, saves/Save_999.vh. Changing this
    /// pattern would leave existing saves unfound.
    /// </summary>
    static string File(int slot) => $"saves/Save_{slot}.vh";

    public static bool Exists(Folders folders, int slot) => folders.Has(File(slot));
    public static void Delete(Folders folders, int slot) => folders.Delete(File(slot));
    public static void Write(Folders folders, int slot, Data_Game game) => folders.Replace(File(slot), stream => GraphFile.Write(stream, game));

    /// <exception cref="InvalidDataException">The file is damaged or of another kind.</exception>
    public static Data_Game Read(Folders folders, int slot)
    {
        // The stream is closed on leaving the method, also when GraphFile or Check throws.
        using var stream = folders.Open(File(slot));
        var game = GraphFile.Read<Data_Game>(stream);
        Check(game);
        return game;
    }

    /// <summary>Lists are as long as the game expects, and every number that leads somewhere leads to something.</summary>
    public static void Check(Data_Game game)
    {
        // These two come first because the map, age and version are read from the first list, and
        // all later sizes hang on them.
        Row(game.Game_Int_Variables, 16);
        Row(game.Game_String_Variables, 2);
        int map = game.Game_Int_Variables[GameInt.Map], version = game.Game_Int_Variables[GameInt.Version];
        Require(map is >= 0 and <= 2 && game.Game_Int_Variables[GameInt.Age] is >= 0 and <= 3 && version >= 0, "the map, the age or the version");
        // Saves of map 0 before version 29 may have shorter rows: 3 numbers an organization
        // instead of 16, and 22 a country instead of 64.
        bool old = map == 0 && version < 29;
        var (land, sea) = World.RegionsOf(map);
        // Versions up to 19 need 496 land regions, 20 to 26 need 534, and 27 and 28 the map's
        // present count. The sea count drops to what the file holds when that is fewer, so the
        // rows of sea texts are measured against the same number.
        if (old) (land, sea) = (version <= 19 ? 496 : version <= 26 ? 534 : land, Math.Min(sea, game.SeaReg_Int_Variables.Length));

        Rows(game.News_Int_Variables, 32, 4);
        Texts(game.News_String_Variables, 32, 5);
        Rows(game.Org_Int_Variables, 64, old ? 3 : 16);
        Texts(game.Org_String_Variables, 64, 7);
        Rows(game.Ctrs_Int_Variables, 160, old ? 22 : 64);
        Rows(game.Ctrs_Float_Variables, 160, 4);
        Texts(game.Ctrs_String_Variables, 160, 3);
        Texts(game.Ctrs_Diplomacy_String_Variables, 160, 7);
        Texts(game.Ctrs_Technologies_Tree, 160, 32);
        Rows(game.LandReg_Int_Variables, land, 11);
        Rows(game.LandReg_Float_Variables, land, 3);
        Rows(game.LandReg_Ideology_Procentage, land, 5);
        Texts(game.LandReg_String_Variables, land, 20);
        Rows(game.SeaReg_Int_Variables, sea, 4);
        Texts(game.SeaReg_String_Variables, sea, 7);
        // The outer lists must reach 160 before the loop below may index them by country.
        Require(new[] { game.Ctrs_Diplomacy_Int_Variables.Length, game.Ctrs_Events_Int_Variables.Length, game.Ctrs_Events_Float_Variables.Length,
            game.Ctrs_Events_String_Variables.Length }.All(length => length >= 160), "the ties and events of countries");
        for (int c = 0; c < 160; c++)
        {
            // Ties are kept for pairs: each of the 160 countries has a row of 12 numbers for each
            // of the 160.
            Rows(game.Ctrs_Diplomacy_Int_Variables[c], 160, 12);
            Rows(game.Ctrs_Events_Int_Variables[c], 64, 32);
            Rows(game.Ctrs_Events_Float_Variables[c], 64, 32);
            Texts(game.Ctrs_Events_String_Variables[c], 64, 4);
        }
        // Texts has turned nulls into "" by now, so both methods can ask for lengths and cells
        // freely.
        CheckTexts(game);
        CheckNumbers(game, land);
    }

    static void CheckTexts(Data_Game game)
    {
        // Characters 3 and 4 must be digits from 0 to 3: "+++12+" passes, while "+++42+" and
        // anything shorter than six characters are refused.
        foreach (string[] row in game.Ctrs_String_Variables) Require(row[CountryText.Status].Length >= 6 && row[CountryText.Status][3] is >= '0' and <= '3' && row[CountryText.Status][4] is >= '0' and <= '3', "a country's status");
        foreach (string[] row in game.Ctrs_Diplomacy_String_Variables)
            for (int mask = 0; mask < 7; mask++) Require(row[mask].Length >= 160, "a country's ties");
        // The mask of members is demanded only where the status begins with '+'; an organization
        // that isn't alive may have an empty one.
        foreach (string[] row in game.Org_String_Variables) Require(row[OrganizationText.Status].Length >= 2 && (row[OrganizationText.Status][0] != '+' || row[OrganizationText.Members].Length >= 160), "an organization");
        // An entry whose Id is 0 passes whatever its status text holds.
        for (int k = 0; k < 32; k++) Require(game.News_Int_Variables[k][NewsInt.Id] == 0 || game.News_String_Variables[k][NewsText.Status].Length >= 4, "the news");
        foreach (string[] row in game.LandReg_String_Variables)
        {
            // An empty army text is refused here, which is what lets the check of its first
            // character below go without a test of length.
            Require(row[LandText.Army] != "" && row[LandText.Upgrades].Length >= 3 && row[LandText.UpgradeLevels].Length >= 3 && row[LandText.Buildings].Length >= 6 && row[LandText.Missiles].Length >= 8 && row[LandText.Planes].Length >= 8, "what is built in a region");
            Require(!row[LandText.Upgrades].Contains('g') || row[LandText.GarrisonTypes].Length >= 20, "a garrison");
            Require(row[LandText.Army][0] != '+' || row[LandText.ArmyTypes].Length >= 20, "an army");
        }
        // The test for "" must stay on the left: it stops the expression before [0] is read from
        // an empty text.
        foreach (string[] row in game.SeaReg_String_Variables) Require(row[SeaText.Army] != "" && (row[SeaText.Army][0] != '+' || row[SeaText.ArmyTypes].Length >= 20), "a fleet");
    }

    static void CheckNumbers(Data_Game game, int land)
    {
        int current = game.Game_Int_Variables[GameInt.Current];
        Require(current is >= 0 and < 160, "the country whose turn it is");
        for (int r = 0; r < land; r++)
        {
            int[] row = game.LandReg_Int_Variables[r];
            // Negative numbers are allowed as values without a country: down to -2 for the owners,
            // but only -1 for the occupant.
            Require(row[LandInt.FirstOwner] is >= -2 and < 160 && row[LandInt.Owner] is >= -2 and < 160 && row[LandInt.Occupant] is >= -1 and < 160, "the owner of a region");
            // An army that belongs to nobody is none.
            if (row[LandInt.ArmyOwner] is < 0 or >= 160) game.LandReg_String_Variables[r][LandText.Army] = "-";
        }
        // Fleets are treated like armies on land: an owner outside 0 to 159 costs the fleet, not
        // the whole save.
        for (int s = 0; s < game.SeaReg_Int_Variables.Length; s++)
            if (game.SeaReg_Int_Variables[s][SeaInt.ArmyOwner] is < 0 or >= 160) game.SeaReg_String_Variables[s][SeaText.Army] = "-";
        foreach (int[] row in game.Ctrs_Int_Variables)
        {
            // The capital is measured against the land count of this save, so with 496 regions the
            // highest allowed is 495; -1 passes as well.
            Require(row[CountryInt.Suzerain] is >= -1 and < 160 && row[CountryInt.Capital] >= -1 && row[CountryInt.Capital] < land && row[CountryInt.Governance] is >= 0 and < 5 && row[CountryInt.Ideology] is >= 0 and < 5, "a country");
            if (row[CountryInt.Flag] >= World.NumberOfFlags) row[CountryInt.Flag] = Game.NewGame.NoFlag;
            // Rows this short get past Check only in old saves, and the cells read below might lie
            // beyond their end.
            if (row.Length < 64) continue;
            Require(row[CountryInt.Identity] is >= -1 and < World.Scene_NumberOf_CountryIdentities && row[CountryInt.Path] >= -1 && row[CountryInt.DependsOn] is >= -1 and < 160, "a country's identity");
            Require(row[CountryInt.Nation] is >= -1 and < 64 && row[CountryInt.Formable] is >= -1 and < 48 && row[CountryInt.Goal] is >= -1 and <= 5, "a country's goal");
        }
    }

    /// <summary>
    /// Longer rows pass, so a list may grow at its end without being refused here.
    /// </summary>
    static void Row(Array? row, int cells) => Require(row is not null && row.Length >= cells, "a list");

    static void Rows<T>(T[][]? rows, int count, int cells)
    {
        Row(rows, count);
        // Row has already thrown if the list itself was null. Rows beyond the required count are
        // checked too.
        foreach (var row in rows!) Row(row, cells);
    }

    /// <summary>Files may hold texts that nobody wrote.</summary>
    static void Texts(string[][] rows, int count, int cells)
    {
        // The shape comes first, so no row is null when its cells are filled. The replacement is
        // made in the record itself, and later readers get "" too.
        Rows(rows, count, cells);
        foreach (string?[] row in rows)
            for (int i = 0; i < row.Length; i++) row[i] ??= "";
    }

    static void Require(bool holds, string what)
    {
        // InvalidDataException is not an IOException, so a caller that catches just the latter
        // will not catch a damaged save.
        if (!holds) throw new InvalidDataException($"This saved game is damaged: {what} can't be right.");
    }
}
