namespace Game;

// What waits for an answer: 64 places a country. A place is taken while its first text begins with '+'.
// Texts: mood, sender and demand; regions, occupations and liberations by land region.
// Numbers: 0 sender, 1 receiver, 2 reason, 3 to 9 issues (their amounts beside them), 10 ultimatum, 11 comment.
partial class World
{
    public const int Nothing = -999;

    /// <param name="_OnlyOneCountry_ID">-1: every country.</param>
    public void Countries_Do_Add_MuiEvent(int _OnlyOneCountry_ID, string _Eve_Parametres, string _Eve_Regions_exchange, string _Eve_Occupations_exchange,
        string _Eve_DeOccupations_exchange, int[] _Eve_Ints, float[] _Eve_Floats)
    {
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
        {
            if (_OnlyOneCountry_ID >= 0 && c != _OnlyOneCountry_ID) continue;
            int free = Array.FindIndex(_Data.Ctrs_Events_String_Variables[c], slot => !slot[0].StartsWith('+'));
            if (free < 0)
            {
                ReturnGifts(_Eve_Parametres, _Eve_Ints, _Eve_Floats);
                continue;
            }
            string[] texts = _Data.Ctrs_Events_String_Variables[c][free];
            (texts[0], texts[1], texts[2], texts[3]) = (_Eve_Parametres, _Eve_Regions_exchange, _Eve_Occupations_exchange, _Eve_DeOccupations_exchange);
            // Copied, for the sender uses his lists again.
            _Eve_Ints.CopyTo(_Data.Ctrs_Events_Int_Variables[c][free], 0);
            _Eve_Floats.CopyTo(_Data.Ctrs_Events_Float_Variables[c][free], 0);
            Ctrs_Events[c]++;
            CountryChanged?.Invoke(c);
        }
    }

    /// <summary>Drops an event that nobody has answered.</summary>
    public void DropEvent(int country, int slot)
    {
        string[] texts = _Data.Ctrs_Events_String_Variables[country][slot];
        if (!texts[0].StartsWith('+')) return;
        ReturnGifts(texts[0], _Data.Ctrs_Events_Int_Variables[country][slot], _Data.Ctrs_Events_Float_Variables[country][slot]);
        FreeEvent(country, slot);
    }

    public void DropEvents(int country)
    {
        for (int slot = 0; slot < _Data.Ctrs_Events_String_Variables[country].Length; slot++) DropEvent(country, slot);
    }

    void FreeEvent(int country, int slot)
    {
        string[] texts = _Data.Ctrs_Events_String_Variables[country][slot];
        // As long as any: its marks can always be read.
        (texts[0], texts[1], texts[2], texts[3]) = ("-----", "-", "-", "-");
        Ctrs_Events[country]--;
    }

    /// <summary>A player pays for his gifts when he sends them. What is never answered comes back.</summary>
    void ReturnGifts(string parameters, int[] ints, float[] floats)
    {
        if (parameters[1] is not ('+' or '*') || parameters[2] != 'c') return;
        for (int k = 3; k <= 9; k++) GiveBack(ints[0], new OfferIssue((Issue)ints[k], floats[k]));
    }

    /// <summary>With a country go the letters that it has got or sent, and those that speak of a war against it; with an organization its own. Another may take its place.</summary>
    /// <param name="type">'c' for a country, 'o' for an organization.</param>
    void DropLettersOf(int sender, char type)
    {
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
        {
            int before = Ctrs_Events[c];
            for (int slot = 0; slot < _Data.Ctrs_Events_String_Variables[c].Length; slot++)
                if (_Data.Ctrs_Events_String_Variables[c][slot][0] is ['+', _, var kind, ..]
                    && (type == 'c' && c == sender || kind == type && IsAbout(sender, _Data.Ctrs_Events_Int_Variables[c][slot], _Data.Ctrs_Events_Float_Variables[c][slot]))) DropEvent(c, slot);
            if (Ctrs_Events[c] != before) CountryChanged?.Invoke(c);
        }
    }

    static bool IsAbout(int country, int[] ints, float[] floats) =>
        ints[0] == country || Enumerable.Range(3, 7).Any(k => (Issue)ints[k] is Issue.JoinWar or Issue.AskJoinWar && (int)floats[k] == country);

    // What a notice does to the owner's regions: stability lost without a nation of their own, and with one.
    static (int Usual, int OfNation) Unrest(int notice) => notice switch { 900 => (25, 44), 903 => (10, 15), 904 => (7, 12), _ => (0, 0) };

    /// <param name="_Event_ID">900 capital lost, 903 and 904 another change of governance or ideology at once, 907 long war,
    /// 908 too many divisions, 909 too many recruits, 910 high taxes, 911 technology known.</param>
    public void Country_Do_Add_Event_FromSelf(int _Event_ID, int _Country_ID, char _Mood)
    {
        var (usual, ofNation) = Unrest(_Event_ID);
        if (usual > 0)
            for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
                if (LandReg_Owner_Currenting[r] == _Country_ID)
                    Change(LandReg_Stability, Ctrs_Stability, r, LandReg_Controller_ID[r], Lregs_LocationBelong_Nations_IDs[r] < 0 ? -usual : -ofNation);
        ref int tired = ref Ctrs_Classes[_Country_ID].Ctr_TiredOf_War;
        if (_Event_ID == 900) tired = Math.Min(100, tired + dice.From(12, 24));

        int[] ints = Fill(32, Nothing);
        (ints[0], ints[2], ints[3]) = (_Country_ID, 0, _Event_ID);
        Countries_Do_Add_MuiEvent(_Country_ID, $"+{_Mood}c-*", "-", "-", "-", ints, new float[32]);
    }
}
