/*
 * Answers whether a country may enter, attack or hire in a region, and counts its armies and
 * borders nearby. The questions read the current state, while the neighbour tables are stored and
 * stay as they are until Regions_Do_Refresh_Neighbors_To_Countries runs again after a change of
 * control or war.
 */
namespace Rules;

// Where a country may go, what it may attack, and who its neighbours are.
partial class World
{
    internal bool Region_Do_Check_If_Is_Stepable_For_Country(int _rID, int _cID)
    {
        // Of the negative owners only NoCountry lets somebody in. Returning here also keeps such
        // land away from the lookup by controller.
        if (LandReg_Owner_Currenting[_rID] < 0) return LandReg_Owner_Currenting[_rID] == NoCountry;
        int side = LandReg_Controller_ID[_rID];
        // A country whose army stands there already may step there even without passage.
        return side == _cID || Ctrs_Classes[_cID].Octrs_Has_Pass_MySide[side] || IsArmyOf(_rID, _cID);
    }

    internal bool Region_Do_Check_If_Is_Attackable_For_Country(int _rID, int _cID)
    {
        var enemies = Ctrs_Classes[_cID].Octrs_Has_War;
        int side = LandReg_Controller_ID[_rID];
        // An enemy army is enough, even as a guest on land whose controller is at peace with the
        // country.
        return side >= 0 && enemies[side] || LandReg_Classes[_rID].Army is { isAlive: true } army && enemies[army.Owner_Currenting];
    }

    internal bool Army_Do_Check_If_Is_Allowed_HireTroops_In_Region(int _aID, int _rID)
    {
        // The army stands in _aID, the troops would come from _rID. Its owner has to be a country,
        // as it serves as an index.
        int side = LandReg_Controller_ID[_rID], owner = LandReg_Classes[_aID].Army.Owner_Currenting;
        // Vassalage counts in both directions.
        return side >= 0 && (side == owner || Ctrs_Classes[owner].Octrs_Has_Alliance[side] || Ctrs_Is_VassalOf[owner] == side || Ctrs_Is_VassalOf[side] == owner);
    }

    internal int Region_Do_Check_HowMany_ArmiesOfCountry_In_Neighborhood(int rID, Ground _r_LandOrSea, int cID)
    {
        int armies = 0;
        foreach (var next in Map.Around(new(rID, _r_LandOrSea)))
            if (ArmyIn(next).IsOf(cID)) armies++;
        return armies;
    }

    /// <summary>Counts borders between regions, not countries: a long border counts often.</summary>
    internal void Regions_Do_Refresh_Neighbors_To_Countries()
    {
        // The counts are added to below, so without clearing they would grow with each call.
        Array.Clear(Ctrs_Neighbors_All);
        Array.Clear(Ctrs_Neighbors_Enemies);
        foreach (var country in Ctrs_Classes)
        {
            Array.Clear(country.Octrs_Is_Neighbor_Land);
            Array.Clear(country.Octrs_Is_Neighbor_Land_Or_Pass);
        }
        int[] controllers = LandReg_Controller_ID;
        for (int r = 0; r < controllers.Length; r++)
        {
            if (LandReg_Owner_Currenting[r] < 0) continue;
            int k = controllers[r];
            var country = Ctrs_Classes[k];
            foreach (int n in Map.LandReg_Neighbors[r].in_land)
            {
                // Borders with uncontrolled land or with the same controller don't count.
                int m = controllers[n];
                if (m < 0 || m == k) continue;
                // Two regions of one country that touch the same foreign region add 2. The other
                // country gets its own count when its regions have their turn.
                Ctrs_Neighbors_All[k]++;
                if (country.Octrs_Has_War[m]) Ctrs_Neighbors_Enemies[k]++;
                country.Octrs_Is_Neighbor_Land[m] = country.Octrs_Is_Neighbor_Land_Or_Pass[m] = true;
            }
        }
    }
}
