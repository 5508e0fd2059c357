namespace Rules;

/// <summary>
/// Why a country has another capital than before: it was lost, the player chose another, it is the first land of a country without one, or another country was formed.
/// The numbers stand in saved games.
/// </summary>
public enum CapitalChange { None = -1, Lost = 0, Moved = 1, First = 2, Formed = 3 }

partial class World
{
    /// <summary>The land region of a country's capital; -1: it has none.</summary>
    public ref int CapitalOf(int country) => ref _Data.Ctrs_Int_Variables[country][CountryInt.Capital];

    /// <summary>Where a country is looked for: its capital, or else land that it holds or owns, or where its army stands. -1: nowhere on land.</summary>
    public int HomeOf(int country) => CapitalOf(country) is >= 0 and var capital ? capital : Enumerable.Range(0, Scene_NumberOf_Regions_Land)
        .FirstOrDefault(r => LandReg_Controller_ID[r] == country || LandReg_Owner_Currenting[r] == country || IsArmyOf(r, country), -1);

    /// <summary>Moves it to the best region that can be one; of several as good, to the one with the most people.</summary>
    internal void Country_Do_Reset_Capital(int cID) => CapitalOf(cID) = Enumerable.Range(0, Scene_NumberOf_Regions_Land)
        .Where(r => CanBeCapital(cID, r))
        .OrderBy(r => Map.Lregs_Potentical_Of_Capital[r]).ThenByDescending(r => LandReg_Population[r]).FirstOrDefault(-1);

    /// <summary>Land that the country owns and nobody occupies.</summary>
    public bool CanBeCapital(int country, int region) => LandReg_Owner_Currenting[region] == country && LandReg_Occupant_Current[region] < 0;
}
