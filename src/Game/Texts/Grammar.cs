namespace Game;

// How words are put together, where languages differ.
partial class GamePlayScr
{
    /// <summary>"st" for 21 and "th" for 12 in English; other languages have one ending.</summary>
    public string String_Do_Return_Th_For_Number(int _number) => (SET_P_Str_Of_Language, _number, _number % 10) switch
    {
        ("EN", 11 or 12 or 13, _) => Texts.Other_Number_th_all_S,
        ("EN", _, 1) => Texts.Other_Number_th_1_S,
        ("EN", _, 2) => Texts.Other_Number_th_2_S,
        ("EN", _, 3) => Texts.Other_Number_th_3_S,
        _ => Texts.Other_Number_th_all_S,
    };

    /// <summary>"Democratic" and "Republic" on two lines: the adjective agrees with its noun, and follows it in Spanish and Portuguese.</summary>
    public string PoliticalCourse(int ideology, int governance)
    {
        if (governance == 0) return ideology == 0 ? Texts.Other_NeutralCountry_S : Texts.Ideologies_All_ism_Ss[ideology];
        string noun = Texts.Governances_All_Ss[governance];
        if (ideology == 0) return noun;
        string adjective = Texts.Ideologies_All_gender_Ss[governance] switch
        {
            "m" => Texts.Ideologies_All_stic_male_Ss[ideology],
            "f" => Texts.Ideologies_All_stic_female_Ss[ideology],
            _ => Texts.Ideologies_All_stic_neutral_Ss[ideology],
        };
        return SET_P_Str_Of_Language is "ES" or "PT" ? $"{noun}\n{adjective}" : $"{adjective}\n{noun}";
    }
}
