namespace Game;

// The laws of a country: taxes and the draft, from 0 to III, and whether recruits come at all.
partial class World
{
    /// <summary>0 to 3.</summary>
    public int TaxesOf(int c) => Ctrs_Is_Law_Taxes[c] - '0';
    public int DraftOf(int c) => Ctrs_Is_Law_Recruits[c] - '0';

    public void SetTaxes(int c, int level)
    {
        if (TaxesOf(c) == level) return;
        Ctrs_Is_Law_Taxes = SetChar(Ctrs_Is_Law_Taxes, c, (char)('0' + level));
        Ctrs_Classes[c].Ctr_TurnOf_Taxes_Change = Scene_Turn_ID;
    }

    public void SetDraft(int c, int level)
    {
        if (DraftOf(c) == level) return;
        Ctrs_Is_Law_Recruits = SetChar(Ctrs_Is_Law_Recruits, c, (char)('0' + level));
        Ctrs_Classes[c].Ctr_TurnOf_Draft_Change = Scene_Turn_ID;
    }

    /// <summary>They go home.</summary>
    public void DismissRecruits(int c, int recruits) => Recruits(c) -= recruits;

    public void TakeRecruits(int c, bool takes)
    {
        ref string status = ref _Data.Ctrs_String_Variables[c][CountryText.Status];
        status = SetChar(status, CountryStatus.TakesRecruits, takes ? '+' : '-');
    }
}
