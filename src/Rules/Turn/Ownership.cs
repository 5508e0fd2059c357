namespace Rules;

// Who owns a land region, and who occupies it. Nothing else moves land between countries, and every counter moves with it.
partial class World
{
    public bool IsPlayable(int r) => LandReg_Owner_Currenting[r] != NotPlayable;

    internal void Region_Do_Occupy(int _rID, int _occupantID)
    {
        int before = LandReg_Occupant_Current[_rID], owner = LandReg_Owner_Currenting[_rID];
        if (before == _occupantID) return;
        // Who comes back to his own land only ends the occupation.
        Hold(_rID, owner, _occupantID == owner ? NoCountry : _occupantID);
        if (before < 0 && _occupantID != owner && IsCapitalOf(owner, _rID)) TellOfLostCapital(owner, isOccupied: true);
        DieWithoutLand(before);
    }

    internal void Region_Do_DeOccupy(int _rID)
    {
        int before = LandReg_Occupant_Current[_rID];
        if (before < 0) return;
        Hold(_rID, LandReg_Owner_Currenting[_rID], NoCountry);
        DieWithoutLand(before);
    }

    /// <param name="_IsAgressive">A player took it in a battle.</param>
    /// <param name="_Owner_New">NoCountry leaves it to nobody, in ruins.</param>
    /// <param name="_Owner_Previous">For who reads the call: the region itself knows its owner.</param>
    internal void Region_Do_Change_Owner(bool _IsAgressive, int _rID, int _Owner_New, int _Owner_Previous)
    {
        int occupant = LandReg_Occupant_Current[_rID], previous = LandReg_Owner_Currenting[_rID], next = _Owner_New;
        if (next == previous)
        {
            Region_Do_DeOccupy(_rID);
            return;
        }
        bool wasCapital = IsCapitalOf(previous, _rID), isFirst = next >= 0 && Ctrs_Regions_DeJure[next] == 0;
        Hold(_rID, next, NoCountry);

        if (wasCapital) ChangeCapital(previous, CapitalChange.Lost);
        if (wasCapital && _IsAgressive) TellOfLostCapital(previous, isOccupied: false);
        if (isFirst) ChangeCapital(next, CapitalChange.First);

        // Only now, or the new owner could die of an occupation that ends because the land becomes his.
        if (previous != next) DieWithoutLand(previous);
        if (occupant != next) DieWithoutLand(occupant);
        TestForVictory(next);
    }

    bool IsCapitalOf(int country, int r) => country >= 0 && CapitalOf(country) == r;

    /// <param name="isOccupied">It may come back: only who loses it for good loses the trust of his people too.</param>
    void TellOfLostCapital(int country, bool isOccupied)
    {
        if (Scene_GameMode_ID != GameMode.Playing || !Ctrs_isPlayer[country]) return;
        if (isOccupied) Countries_Do_Add_MuiEvent(country, CountryEvent.Of(Notice.CapitalLost, Mood.Bad, country, isOccupation: true));
        else Country_Do_Add_Event_FromSelf(Notice.CapitalLost, country, Mood.Bad);
    }

    void ChangeCapital(int country, CapitalChange reason)
    {
        (Ctrs_Classes[country].Ctr_TurnOf_Capital_Change, Ctrs_Classes[country].Ctr_ReasonOf_Capital_Change) = (Scene_Turn_ID, reason);
        Country_Do_Reset_Capital(country);
    }

    /// <summary>Gives the region to an owner and an occupant (NoCountry: none), with all that is counted of it.</summary>
    void Hold(int r, int owner, int occupant)
    {
        CountHolding(r, -1);
        (LandReg_Owner_Currenting[r], LandReg_Occupant_Current[r]) = (owner, occupant);
        LandReg_Controller_ID[r] = occupant >= 0 ? occupant : owner;
        CountHolding(r, 1);
        // Land that comes back may be all that its owner has.
        if (owner >= 0 && occupant < 0 && CapitalOf(owner) < 0) ChangeCapital(owner, CapitalChange.First);
        // The computers look at the borders when they need them.
        if (!ComputersPlay) Regions_Do_Refresh_Neighbors_To_Countries();
    }

    /// <summary>Adds the region to the counters and sums of its owner and its controller (1), or takes it out of them (-1).</summary>
    void CountHolding(int r, int sign)
    {
        int owner = LandReg_Owner_Currenting[r], occupant = LandReg_Occupant_Current[r], controller = LandReg_Controller_ID[r];
        if (owner < 0) return;
        Ctrs_Regions_DeJure[owner] += sign;
        if (occupant >= 0)
        {
            Ctrs_Regions_I_Occupied[occupant] += sign;
            Ctrs_Regions_They_Occupied[owner] += sign;
        }
        else
        {
            var country = Ctrs_Classes[owner];
            int nation = Map.Lregs_LocationBelong_Nations_IDs[r], zone = Map.Lregs_LandZones_IDs[r];
            if (nation >= 0) Ctrs_Regions_Nations_Owned_Unccupied[owner] += sign;
            if (nation >= 0) country.RegionsOf_CertainNation_Owned_Unccupied[nation] += sign;
            if (zone >= 0) country.RegionsOf_CertainZone_Owned_Unoccupied[zone] += sign;
            if (Country_Do_Check_If_Has_Goaled_Certain_Region(owner, r)) country.Ctr_Goal_Regions_NumOf_Has += sign;
        }

        Ctrs_Regions_Under_Control[controller] += sign;
        // No rounding of the sums outlives the last region.
        bool isEmpty = Ctrs_Regions_Under_Control[controller] == 0;
        Add(ref Ctrs_Populationtion[controller], LandReg_Population[r]);
        Add(ref Ctrs_Stability[controller], LandReg_Stability[r]);
        Add(ref Ctrs_WarSupport[controller], LandReg_WarSupport[r]);
        for (int i = 0; i < 5; i++) Add(ref Ctrs_Ideology_Procentage[controller][i], _Data.LandReg_Ideology_Procentage[r][i]);

        void Add(ref float sum, float value) => sum = isEmpty ? 0 : sum + sign * value;
    }
}
