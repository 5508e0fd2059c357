namespace Rules;

// Who a country is in history, known by its flag and name; and its name, flag, ideology and governance.
partial class World
{
    // Identities that fly the same flags; the first whose name fits is taken.
    static readonly int[][] twins = [[65, 66], [67, 68], [111, 116]];

    internal void Country_Do_Determine_Identity(int cID)
    {
        int flag = Ctrs_ID_Of_Flag[cID], byFlag = flag < 0 ? -1 : Map.UUI_Flag_BelongsToCountryIdentity[flag];
        int[] candidates = twins.FirstOrDefault(pair => pair.Contains(byFlag)) ?? [byFlag];
        string name = Country_Do_Return_Name(cID);
        Country_Do_Set_Identity(cID, candidates.FirstOrDefault(k => k >= 0 && IsKnownAs(name, CountriesIdentities_Search_Ss[k]), -1));
    }

    /// <summary>Whether one of the first ten words, apart by "/", is part of the name.</summary>
    static bool IsKnownAs(string name, string words) =>
        words.Split('/').Take(10).Any(word => word != "" && name.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>With an identity the country gets its plans: the computer chooses one in its next turn.</summary>
    internal void Country_Do_Set_Identity(int cID, int _idn)
    {
        (Ctrs_ID_Of_Identity[cID], Ctrs_ID_Of_Path[cID], Ctrs_ID_Of_Step[cID]) = (_idn, -1, -1);
        (Ctrs_ID_Of_StepSelected_Turn_ID[cID], Ctrs_ID_Of_IdentityPathStepMax[cID]) = (Scene_Turn_ID, -1);
    }

    public string Country_Do_Return_Name(int _ID) => _Data.Ctrs_String_Variables[_ID][CountryText.Name];
    internal void Country_do_change_name(int cID, string nameID) => _Data.Ctrs_String_Variables[cID][CountryText.Name] = nameID;

    internal void Country_do_change_flag(int cID, int flagID) => Ctrs_ID_Of_Flag[cID] = flagID;
    internal void Country_do_change_ideology(int cID, int ideologyID) => Ctrs_ID_Of_SubIdeology[cID] = ideologyID;
    internal void Country_do_change_governance(int cID, int governanceID) => Ctrs_ID_Of_SubGovernance[cID] = governanceID;
}
