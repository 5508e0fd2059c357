namespace Game;

// How words are put together, where languages differ.
partial class LanguageScr
{
    /// <summary>"st" for 21 and "th" for 12 in English; other languages have one ending.</summary>
    public string String_Do_Return_Th_For_Number(int _number) => (Code, _number, _number % 10) switch
    {
        ("EN", 11 or 12 or 13, _) => Other_Number_th_all_S,
        ("EN", _, 1) => Other_Number_th_1_S,
        ("EN", _, 2) => Other_Number_th_2_S,
        ("EN", _, 3) => Other_Number_th_3_S,
        _ => Other_Number_th_all_S,
    };

    /// <summary>"Democratic" and "Republic" on two lines: the adjective agrees with its noun, and follows it in Spanish and Portuguese.</summary>
    public string PoliticalCourse(int ideology, int governance)
    {
        if (governance == 0) return ideology == 0 ? Other_NeutralCountry_S : Ideologies_All_ism_Ss[ideology];
        string noun = Governances_All_Ss[governance];
        if (ideology == 0) return noun;
        string adjective = Ideologies_All_gender_Ss[governance] switch
        {
            "m" => Ideologies_All_stic_male_Ss[ideology],
            "f" => Ideologies_All_stic_female_Ss[ideology],
            _ => Ideologies_All_stic_neutral_Ss[ideology],
        };
        return Code is "ES" or "PT" ? $"{noun}\n{adjective}" : $"{adjective}\n{noun}";
    }
}
