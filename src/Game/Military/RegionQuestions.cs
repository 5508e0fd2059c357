/*
 * Answers come from the current owners, controllers, armies and treaties of land and sea regions.
 * Who may enter, attack or hire depends on the controller, while friendliness of the regions
 * around is judged by the owner. Only the refresh at the end writes: it rebuilds the neighbour
 * tables from nothing, so they show control and wars as they were at its last call.
 */
namespace Game;

// Where a country may go, what it may attack, and who its neighbours are.
partial class World
{
    public bool Region_Do_Check_If_Is_Stepable_For_Country(int _rID, int _cID)
    {
        // Of the negative owners only NoCountry can be entered. Returning here also keeps such
        // land away from the lookup by side below.
        if (LandReg_Owner_Currenting[_rID] < 0) return LandReg_Owner_Currenting[_rID] == NoCountry;
        int side = LandReg_Controller_ID[_rID];
        // An army of its own already standing there is enough, even without a pass.
        return side == _cID || Ctrs_Classes[_cID].Octrs_Has_Pass_MySide[side] || IsArmyOf(_rID, _cID);
    }

    public bool Region_Do_Check_If_Is_Attackable_For_Country(int _rID, int _cID)
    {
        var enemies = Ctrs_Classes[_cID].Octrs_Has_War;
        int side = LandReg_Controller_ID[_rID];
        // Either is enough: land under an enemy's control, or an enemy army on anybody's land.
        return side >= 0 && enemies[side] || LandArmy_isAlive[_rID] && enemies[LandArmy_Owner_Currenting[_rID]];
    }

    public bool Army_Do_Check_If_Is_Allowed_HireTroops_In_Region(int _aID, int _rID)
    {
        int side = LandReg_Controller_ID[_rID], owner = LandArmy_Owner_Currenting[_aID];
        // The army is known by the region where it stands. Vassalage counts in both directions, so
        // vassal and suzerain can hire on each other's land.
        return side >= 0 && (side == owner || Ctrs_Classes[owner].Octrs_Has_Alliance[side] || Ctrs_Is_VassalOf[owner] == side || Ctrs_Is_VassalOf[side] == owner);
    }

    public bool Region_Do_Check_If_Is_UnderThreatOfAttack(int rID, Ground _LandOrSea, int cID)
    {
        // Land and sea regions are numbered separately, so the ground decides which table the
        // number belongs to.
        var neighbours = (_LandOrSea == Ground.Sea ? SeaReg_Neighbors : LandReg_Neighbors)[rID];
        var enemies = Ctrs_Classes[cID].Octrs_Has_War;
        foreach (int x in neighbours.in_land)
            if (LandArmy_isAlive[x] && enemies[LandArmy_Owner_Currenting[x]]) return true;
        foreach (int y in neighbours.in_sea)
            if (SeaArmy_isAlive[y] && enemies[SeaArmy_Owner_Currenting[y]]) return true;
        return false;
    }

    /// <summary>Around it, the regions whose owner has neither a pact nor an alliance with the country, nor is its vassal or suzerain.</summary>
    public int Region_Do_Check_HowMany_NonFriend_Regions_Has(int rID, int cID)
    {
        int count = 0;
        foreach (int x in LandReg_Neighbors[rID].in_land)
        {
            int o = LandReg_Owner_Currenting[x];
            // The test for a negative owner has to come first, because o is an index in the
            // others.
            if (o < 0 || o == cID || Ctrs_Is_VassalOf[o] == cID || Ctrs_Is_VassalOf[cID] == o) continue;
            // With five regions around, one its own, one an ally's, one without owner and two of a
            // stranger, the result is 2.
            if (!Ctrs_Classes[o].Octrs_Has_Pact[cID] && !Ctrs_Classes[o].Octrs_Has_Alliance[cID]) count++;
        }
        return count;
    }

    public bool Region_Do_Check_If_Has_ArmyOfCountry_In_Neighborhood(int rID, int cID)
    {
        foreach (int x in LandReg_Neighbors[rID].in_land)
            if (IsArmyOf(x, cID)) return true;
        return false;
    }

    /// <summary>Counts borders between regions, not countries: a long border counts often.</summary>
    public void Regions_Do_Refresh_Neighbors_To_Countries()
    {
        // The loop below only adds and sets true, so whatever isn't cleared here would survive
        // from the last call.
        Array.Clear(Ctrs_Neighbors_All);
        Array.Clear(Ctrs_Neighbors_Enemies);
        foreach (var country in Ctrs_Classes)
        {
            Array.Clear(country.Octrs_Is_Neighbor_Land);
            Array.Clear(country.Octrs_Is_Neighbor_Land_Or_Pass);
        }
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            if (LandReg_Owner_Currenting[r] < 0) continue;
            int k = LandReg_Controller_ID[r];
            var country = Ctrs_Classes[k];
            foreach (int n in LandReg_Neighbors[r].in_land)
            {
                int m = LandReg_Controller_ID[n];
                if (m < 0 || m == k) continue;
                // If a region of country 3 touches two of country 5, country 3 gets 2 here.
                // Country 5 is counted when the loop reaches its own regions.
                Ctrs_Neighbors_All[k]++;
                if (country.Octrs_Has_War[m]) Ctrs_Neighbors_Enemies[k]++;
                country.Octrs_Is_Neighbor_Land[m] = country.Octrs_Is_Neighbor_Land_Or_Pass[m] = true;
            }
        }
    }
}
