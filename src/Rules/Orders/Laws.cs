/*
 * Reads and changes the laws of a country. Tax and draft levels lie in two strings with one digit
 * character per country, so '2' at place c is level 2 for country c. A setter refuses levels
 * outside 0 to 3, then writes the digit and the turn of the change together. Recruits are a stock
 * of their own, and whether they come is a character in the country's status text.
 */
namespace Rules;

// The laws of a country: taxes and the draft, and whether recruits come at all.
partial class World
{
    /// <summary>From 0 to III.</summary>
    public const int HighestLaw = 3;

    public int TaxesOf(int c) => Ctrs_Is_Law_Taxes[c] - '0';
    public int DraftOf(int c) => Ctrs_Is_Law_Recruits[c] - '0';

    public Outcome SetTaxes(int c, int level)
    {
        if (level is < 0 or > HighestLaw) return Refusal.NotHere;
        // A level already in force counts as done, yet keeps the turn of the last real change.
        if (TaxesOf(c) == level) return Refusal.None;
        Ctrs_Is_Law_Taxes = SetChar(Ctrs_Is_Law_Taxes, c, (char)('0' + level));
        Ctrs_Classes[c].Ctr_TurnOf_Taxes_Change = Scene_Turn_ID;
        return Refusal.None;
    }

    public Outcome SetDraft(int c, int level)
    {
        if (level is < 0 or > HighestLaw) return Refusal.NotHere;
        if (DraftOf(c) == level) return Refusal.None;
        Ctrs_Is_Law_Recruits = SetChar(Ctrs_Is_Law_Recruits, c, (char)('0' + level));
        Ctrs_Classes[c].Ctr_TurnOf_Draft_Change = Scene_Turn_ID;
        return Refusal.None;
    }

    public Outcome DismissRecruits(int c, int recruits)
    {
        if (recruits < 0) return Refusal.NotHere;
        if (recruits > Recruits(c)) return Refusal.TooDear;
        KeepRecruits(c, Recruits(c) - recruits);
        return Refusal.None;
    }

    /// <summary>The others go home.</summary>
    internal void KeepRecruits(int c, float recruits) => Recruits(c) = recruits;

    public Outcome TakeRecruits(int c, bool takes)
    {
        // By ref, so that the new string lands in the country's row and not just in a local.
        ref string status = ref _Data.Ctrs_String_Variables[c][CountryText.Status];
        status = SetChar(status, CountryStatus.TakesRecruits, takes ? '+' : '-');
        return Refusal.None;
    }
}
