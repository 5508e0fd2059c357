/*
 * Keeps the player's own countries in memory and in one file. Read fills the places from the file
 * through Take, which checks each entry, and Save writes the whole file again after changing one
 * place. Both share refusal: if reading failed or the file is newer, Save throws rather than
 * overwrite it. FirstFree finds the place to give to Save for a new country.
 */
using Engine;

namespace Game;

/// <summary>The countries that the player has made. They have numbers of their own and take part in every scenario.</summary>
public sealed class OwnCountries
{
    /// <summary>
    /// The numbers run from 120 to 159.
    /// </summary>
    public const int First = 120, Most = 40;
    const string file = "countries/Countries.vh";

    readonly Folders folders;
    readonly Data_Countries data = new();

    /// <summary>Why nothing is written: something would be lost. "": nothing would.</summary>
    string refusal = "";

    public OwnCountries(Folders folders)
    {
        this.folders = folders;
        // Each place gets a status text, because IsUsed looks at its first character and would
        // throw on an empty one.
        for (int c = 0; c < data.Obj_Int_Variables.Length; c++)
            (data.Obj_Int_Variables[c], data.Obj_String_Variables[c]) = (new int[8], [ScenarioCountryText.Absent, "", WhiteText, ""]);
    }

    /// <summary>A damaged file is put aside, not lost. One that another program holds stays as it is.</summary>
    public void Read(Log log)
    {
        refusal = "";
        if (!folders.Has(file)) return;
        try
        {
            using var stream = folders.Open(file);
            Take(GraphFile.Read<Data_Countries>(stream));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Only this kind of failure blocks saving. A damaged file is put aside below, so a new
            // one can be written in its place.
            refusal = $"{file} couldn't be read before, so it isn't written either: what it holds would be lost.";
            log.Trouble(error);
        }
        catch (InvalidDataException error)
        {
            log.PutAside(file, error.Message);
        }
    }

    public bool IsUsed(int c) => IsUsed(data.Obj_String_Variables[c]);
    public int Count => data.Obj_String_Variables.Count(IsUsed);
    static bool IsUsed(string[] texts) => texts[ScenarioCountryText.Status][0] == '+';
    /// <summary>
    /// With 120 and 121 used this is 122. With all forty used it is -1, which Save answers with an
    /// exception.
    /// </summary>
    public int FirstFree => Enumerable.Range(First, Most).FirstOrDefault(c => !IsUsed(c), -1);

    public CountryDesign this[int c]
    {
        get
        {
            var (numbers, texts) = (data.Obj_Int_Variables[c], data.Obj_String_Variables[c]);
            return new(texts[ScenarioCountryText.Name], numbers[OwnCountryInt.Flag], Color_Return_Of_String(texts[ScenarioCountryText.Color]),
                numbers[OwnCountryInt.Ideology], numbers[OwnCountryInt.Governance]);
        }
        private set
        {
            // New arrays replace the old ones instead of being changed in place; Save relies on
            // that to undo. The order must fit the OwnCountryInt indices that the getter uses.
            data.Obj_Int_Variables[c] = [value.Flag, -1, value.Governance, value.Ideology, 0, 0, 0, 0];
            data.Obj_String_Variables[c] = [ScenarioCountryText.WithOfficialName, value.Name, String_Return_Of_Color(value.Color), ""];
        }
    }

    /// <exception cref="IOException">Nothing has changed.</exception>
    public void Save(int c, CountryDesign country)
    {
        if (refusal != "") throw new IOException(refusal);
        if (c < 0) throw new IOException($"{file} has no free place left.");
        var (numbers, texts) = (data.Obj_Int_Variables[c], data.Obj_String_Variables[c]);
        bool isSaved = false;
        try
        {
            this[c] = country;
            data.Cls_Int_Variables[OwnCountriesInt.Version] = World.DataVersion;
            folders.Replace(file, stream => GraphFile.Write(stream, data));
            isSaved = true;
        }
        finally
        {
            // After a failed write the old arrays return, so memory doesn't hold a country that
            // the file lacks. The exception still reaches the caller.
            if (!isSaved) (data.Obj_Int_Variables[c], data.Obj_String_Variables[c]) = (numbers, texts);
        }
    }

    // The file may come from anywhere: only what makes sense is taken. What a newer version knows more would be lost if this one wrote it.
    void Take(Data_Countries read)
    {
        // A file without a version counts as 0. A newer one is still read, but not written.
        if (read.Cls_Int_Variables.ElementAtOrDefault(OwnCountriesInt.Version) > World.DataVersion)
            refusal = $"{file} is of a newer version and stays as it is.";
        // A shorter file is read as far as it goes: 130 entries give places 120 to 129.
        for (int c = First; c < First + Most && c < read.Obj_Int_Variables.Length && c < read.Obj_String_Variables.Length; c++)
        {
            int[] numbers = read.Obj_Int_Variables[c] ?? [];
            string[] texts = read.Obj_String_Variables[c] ?? [];
            // Entries that are missing, too short or not marked with '+' are passed over, and
            // their place stays as it was.
            if (numbers.Length < 4 || texts.Length < 3 || texts[ScenarioCountryText.Status] is not ['+', ..]) continue;
            // Ideology and governance are held within 0 to 4, so 7 becomes 4 and -2 becomes 0;
            // they serve as indices elsewhere.
            this[c] = new(SavedGames.Name(texts[ScenarioCountryText.Name]), OwnScenarios.Flag(numbers[OwnCountryInt.Flag]), Color_Return_Of_String(texts[ScenarioCountryText.Color]),
                Math.Clamp(numbers[OwnCountryInt.Ideology], 0, 4), Math.Clamp(numbers[OwnCountryInt.Governance], 0, 4));
        }
    }
}
