namespace Rules;

// Who stands around a region, as the computer sees it.
partial class Computer
{
    bool Region_Do_Check_If_Is_UnderThreatOfAttack(int rID, Ground _LandOrSea, int cID)
    {
        foreach (var next in world.Map.Around(new(rID, _LandOrSea)))
            if (world.ArmyIn(next) is { isAlive: true } army && world.Ctrs_Classes[cID].Octrs_Has_War[army.Owner_Currenting]) return true;
        return false;
    }

    /// <summary>Around it, the regions whose owner has neither a pact nor an alliance with the country, nor is its vassal or suzerain.</summary>
    internal int Region_Do_Check_HowMany_NonFriend_Regions_Has(int rID, int cID)
    {
        int count = 0;
        foreach (int x in world.Map.LandReg_Neighbors[rID].in_land)
        {
            int o = world.LandReg_Owner_Currenting[x];
            if (o < 0 || o == cID || world.Ctrs_Is_VassalOf[o] == cID || world.Ctrs_Is_VassalOf[cID] == o) continue;
            if (!world.Ctrs_Classes[o].Octrs_Has_Pact[cID] && !world.Ctrs_Classes[o].Octrs_Has_Alliance[cID]) count++;
        }
        return count;
    }

    bool Region_Do_Check_If_Has_ArmyOfCountry_In_Neighborhood(int rID, int cID)
    {
        foreach (int x in world.Map.LandReg_Neighbors[rID].in_land)
            if (world.IsArmyOf(x, cID)) return true;
        return false;
    }
}
