using Engine;

namespace Game;

/// <summary>
/// What the list of saved games shows of one. The settings remember it, so that no game has to be read for the list.
/// What they don't know, or knew of an older file, is read from the file itself: it alone tells what is there.
/// </summary>
public sealed record SlotCard(int Country, int Flag, int Turn, int Map, int Version, string Color)
{
    /// <summary>Of a file that can't be read.</summary>
    static readonly SlotCard unknown = new(Country: -1, Flag: -1, Turn: 0, Map: 0, Version: 0, Color: "RGBA(0.250, 0.250, 0.250, 1.000)");

    static SlotCard Of(Data_Game game)
    {
        int[] numbers = game.Game_Int_Variables;
        int country = numbers[GameInt.Current];
        return new(country, game.Ctrs_Int_Variables[country][CountryInt.Flag], numbers[GameInt.Turn], numbers[GameInt.Map], numbers[GameInt.Version],
            game.Ctrs_String_Variables[country][CountryText.Color]);
    }

    /// <summary>Null: the slot is free.</summary>
    public static SlotCard? In(Stage stage, int slot)
    {
        if (!SavedGames.Exists(stage.Folders, slot)) return null;
        var settings = stage.Settings;
        string time = settings.Text($"DAT_P_Slot_Time_{slot}");
        if (time != TimeOf(stage, slot) && time != TimeOf(stage, slot) + refused) return Read(stage, slot);
        int Number(string what) => settings.Number($"DAT_P_Slot_{what}_{slot}");
        return new(Number("Country"), Number("Flag_ID"), Number("Turn"), Number("Map"), Number("Bundle"), settings.Text($"DAT_P_Slot_Color_{slot}"));
    }

    static string TimeOf(Stage stage, int slot) => SavedGames.TimeOf(stage.Folders, slot).ToString();

    /// <summary>A later version of the game may read it.</summary>
    static readonly string refused = $" refused by {World.DataVersion}";

    /// <summary>Whether nobody can read what lies there. A file that another program holds for a moment isn't one of these.</summary>
    public static bool IsRefused(Stage stage, int slot) =>
        In(stage, slot) is { Version: 0 } && stage.Settings.Text($"DAT_P_Slot_Time_{slot}").EndsWith(refused, StringComparison.Ordinal);

    /// <summary>Who wants to load one that can't be read is told why.</summary>
    static SlotCard Read(Stage stage, int slot)
    {
        try
        {
            return Remember(stage, slot, SavedGames.Read(stage.Folders, slot));
        }
        catch (NewerGameException error)
        {
            return Remember(stage, slot, unknown with { Version = error.Version }, refused);
        }
        catch (InvalidDataException)
        {
            return Remember(stage, slot, unknown, refused);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return unknown;
        }
    }

    /// <summary>After the game has been written into the slot.</summary>
    public static SlotCard Remember(Stage stage, int slot, Data_Game game) => Remember(stage, slot, Of(game));

    static SlotCard Remember(Stage stage, int slot, SlotCard card, string mark = "")
    {
        stage.Settings.Change(
            ($"DAT_P_Slot_Country_{slot}", card.Country.ToString()),
            ($"DAT_P_Slot_Flag_ID_{slot}", card.Flag.ToString()),
            ($"DAT_P_Slot_Turn_{slot}", card.Turn.ToString()),
            ($"DAT_P_Slot_Map_{slot}", card.Map.ToString()),
            ($"DAT_P_Slot_Bundle_{slot}", card.Version.ToString()),
            ($"DAT_P_Slot_Color_{slot}", card.Color),
            ($"DAT_P_Slot_Time_{slot}", TimeOf(stage, slot) + mark));
        return card;
    }
}
