using Engine;

namespace Rules;

/// <summary>Values of Scene_GameMode_ID: the player leads countries, or only watches.</summary>
public static class GameMode
{
    public const int Playing = 0, Watching = 1;
}

/// <summary>Values of Scene_Difficulty_ID.</summary>
public static class GameDifficulty
{
    public const int Easy = 0, Middle = 1, Hard = 2;
}

/// <summary>Values of ARC_P_ID_Of_Age.</summary>
public static class GameAge
{
    public const int Modern = 0, WW2 = 1, WW1 = 2, Around1800 = 3;
}

// The running game as a whole: which map, turn, mode, and who plays.
public sealed partial class World(int map, Dice dice, Func<World, ILeader> others)
{
    /// <summary>Land regions, sea regions, and how many of a map's land regions win the game.</summary>
    internal static readonly (int Land, int Sea, int ForVictory)[] Maps = ReadMaps(DataFile.Beside(typeof(World), "maps.txt"));

    static (int Land, int Sea, int ForVictory)[] ReadMaps(DataFile file)
    {
        var maps = Array.ConvertAll(file.Lines, line => (file.Number(line, 1), file.Number(line, 2), file.Number(line, 3)));
        file.Check();
        return maps;
    }

    public static (int Land, int Sea) RegionsOf(int map) => (Maps[map].Land, Maps[map].Sea);

    /// <summary>The version of the data that this build writes.</summary>
    public const int DataVersion = 51;

    public const int Scene_NumberOf_Countries = 160, Scene_NumberOf_Organizations = 64, Scene_NumberOf_News = 32;
    public const int Scene_NumberOf_CountryIdentities = 222, Scene_NumberOf_OrganizationIdentities = 32;
    public const int Scene_NumberOf_Rebellions = 64, Scene_NumberOf_FormableCountries = 48;

    /// <summary>Slots of an army, of a region's upgrades and buildings, of its missiles and planes.</summary>
    public const int Scene_NumberOf_Divisions = 10, Scene_NumberOf_Buildings_and_Upgrades_UUI = 3, Scene_NumberOf_PlanesAndMissilesBombs = 4;

    /// <summary>Kinds of upgrades on offer.</summary>
    public const int Scene_NumberOf_Upgrades_ForAdd = 8;

    /// <summary>Flags are numbered from 0 to this.</summary>
    public const int NumberOfFlags = 1237;

    /// <summary>The white flag of who has none.</summary>
    public const int NoFlag = 290;

    public readonly int Game_MapForSet_ID = map;
    public readonly int Scene_NumberOf_Regions_Land = Maps[map].Land, Scene_NumberOf_Regions_Sea = Maps[map].Sea;
    public readonly int Scene_Regions_For_Victory = Maps[map].ForVictory;

    /// <summary>What is the same in every game on it.</summary>
    public readonly MapFacts Map = MapFacts.Of(map);

    /// <summary>Names that rules give, and parts of names, apart by "/", by which they know who is who. The game's texts fill them, in the player's language.</summary>
    public readonly string[] Countries_Names_Eventual_Ss = Fill(32, ""), OrganizationsIdentities_Name_Ss = Fill(Scene_NumberOf_OrganizationIdentities, ""),
        CountriesIdentities_Search_Ss = Fill(Scene_NumberOf_CountryIdentities, ""), OrganizationsIdentities_Search_Ss = Fill(Scene_NumberOf_OrganizationIdentities, "");

    /// <summary>Nations and countries to form; without a language, as the tables call them.</summary>
    public readonly string[] RebCtrs_Names_Ss = [.. MapFacts.Of(map).RebCtrs_Classes.Select(nation => nation.Ctr_ID_of_name)],
        FrmCtrs_Names_Ss = [.. MapFacts.Of(map).FrmCtrs_Classes.Select(formable => formable.Ctr_ID_of_name)];

    /// <summary>Who leads the countries without a player.</summary>
    ILeader Others => field ??= others(this);

    /// <summary>The one source of chance in this game.</summary>
    public readonly Dice dice = dice;

    /// <summary>A game while it runs: stocks, capitals, research, names, technologies and events live in it, all else is copied at a save.</summary>
    public Data_Game _Data = new();

    public bool Game_Is_Tutorial;
    public int Game_BundleCode_ForSaveLoad, Game_BundleCode_FromMenu = DataVersion;
    public int Game_LastWar;

    /// <summary>False while a game is being loaded.</summary>
    public bool Scene_GameIsLoaded;

    /// <summary>The country whose turn it is.</summary>
    public int Scene_Country_Currenting_ID;
    public int Scene_Turn_ID, Scene_Difficulty_ID, Scene_Slot_ID;

    /// <summary>-1: nobody has won yet.</summary>
    public int Scene_Winner_ID;

    public int Scene_GameMode_ID;

    /// <summary>'+' or '-' for each of GameStatus. After its end has been told the game can go on.</summary>
    public string Scene_Game_Params = "--";

    public int ARC_P_ID_Of_Age;

    /// <summary>Rules that the player bends, by the places of RuleSwitch.</summary>
    public readonly bool[] ARC_P_Functions_Marks_Bools = new bool[16];

    /// <summary>The countries that panels speak of: ours or the one looked at, and the other one.</summary>
    public int Scene_Diplomacy_SelectedCountry_A_ID_Currenting, Scene_Diplomacy_SelectedCountry_B_ID_Currenting = -1;

    public int Scene_NumberOf_Countries_Alive, Scene_NumberOf_Players_Alive;

    /// <summary>Filled texts of masks: one character a country.</summary>
    static string Mask(char of) => new(of, Scene_NumberOf_Countries);

    /// <summary>The text with another character at one place.</summary>
    public static string SetChar(string text, int place, char to)
    {
        if (text[place] == to) return text;
        return string.Create(text.Length, (text, place, to), static (span, change) =>
        {
            change.text.CopyTo(span);
            span[change.place] = change.to;
        });
    }

    public static T[] Fill<T>(int count, Func<T> make)
    {
        var filled = new T[count];
        for (int i = 0; i < count; i++) filled[i] = make();
        return filled;
    }

    public static T[] Fill<T>(int count, T with)
    {
        var filled = new T[count];
        Array.Fill(filled, with);
        return filled;
    }

    internal void Country_do_change_color(int cID, Color colID)
    {
        Ctrs_Colors[cID] = colID;
        Country_Do_Make_Color_Unique(cID);
        CountryChanged?.Invoke(cID);
        if (ComputersPlay) return;
        Ctrs_Classes[cID].ChoiceOfColor = 1 + Ctrs_Classes.Max(country => country.ChoiceOfColor);
        ColorChosen?.Invoke();
    }
}
