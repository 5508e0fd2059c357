using System.IO.Compression;
using Engine;

namespace Rules;

/// <summary>The files of saved games. What comes out of one has been checked: nothing in it can lead the game out of its own lists.</summary>
public static partial class SavedGames
{
    /// <summary>Slot 0 is the autosave; a new game comes from the menu as if it had been loaded from a slot of its own.</summary>
    public const int Autosave = 0, NewGame = 999;

    /// <summary>As many letters as a player can type. A panel would take seconds for a name of a million.</summary>
    const int longestName = 100;

    /// <summary>Of a file from anywhere.</summary>
    public static string Name(string? name) => name is null ? "" : Label.Plain(name.Length > longestName ? name[..longestName] : name);

    /// <summary>A new game has 9 MB. One that was made to be as large as can be read grows a little while it is played, and couldn't be read again.</summary>
    const int mostBytes = 24_000_000;

    static string File(int slot) => $"saves/Save_{slot}.vh";

    public static bool Exists(Folders folders, int slot) => folders.Has(File(slot));
    public static long TimeOf(Folders folders, int slot) => folders.TimeOf(File(slot));
    public static void Delete(Folders folders, int slot) => folders.Delete(File(slot));
    public static bool PutAside(Log log, int slot) => log.PutAside(File(slot), "The game goes on in its place.");
    public static void Write(Folders folders, int slot, Data_Game game) => folders.Replace(File(slot), stream => GraphFile.Write(stream, game));

    /// <summary>For a game that goes on and may have to be saved as it is now: a twentieth of its file.</summary>
    public static MemoryStream Pack(Data_Game game)
    {
        var packed = new MemoryStream();
        using var packing = new DeflateStream(packed, CompressionLevel.Fastest, leaveOpen: true);
        GraphFile.Write(packing, game);
        return packed;
    }

    public static void Write(Folders folders, int slot, MemoryStream packed)
    {
        using var file = Open(packed);
        folders.Replace(File(slot), file.CopyTo);
    }

    public static Data_Game Unpack(MemoryStream packed)
    {
        var file = new MemoryStream();
        using (var packing = Open(packed)) packing.CopyTo(file);
        file.Position = 0;
        return GraphFile.Read<Data_Game>(file);
    }

    static DeflateStream Open(MemoryStream packed)
    {
        packed.Position = 0;
        return new DeflateStream(packed, CompressionMode.Decompress, leaveOpen: true);
    }

    /// <exception cref="InvalidDataException">The file is damaged or of another kind.</exception>
    /// <exception cref="NewerGameException">A newer version has made it, and put something into it that this one doesn't know.</exception>
    public static Data_Game Read(Folders folders, int slot)
    {
        using var stream = folders.Open(File(slot));
        if (stream.Length > mostBytes) throw new InvalidDataException("This file is too large.");
        var game = GraphFile.Read<Data_Game>(stream);
        try
        {
            Check(game);
        }
        catch (InvalidDataException error) when (game.Game_Int_Variables.ElementAtOrDefault(GameInt.Version) is > World.DataVersion and var version)
        {
            throw new NewerGameException(version, error);
        }
        return game;
    }
}

public sealed class NewerGameException(int version, Exception reason) : IOException("This saved game comes from a newer version of Campaign Atlas.", reason)
{
    public int Version => version;
}
