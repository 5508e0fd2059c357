/*
 * Rebuilds the counters of countries, ties, regions and armies from the state they are derived
 * from. Recount sets the two totals to zero, lets CountTies add each country to them, and then has
 * CountLand clear the sums over land and add up region by region. Since the counting adds to what
 * is there, the clearing has to come first.
 */
namespace Rules;

// Everything that can be counted from the rest. Play keeps these counters in step; a load counts them anew, and the tests compare the two.
partial class World
{
    internal void Recount()
    {
        Scene_NumberOf_Countries_Alive = Scene_NumberOf_Players_Alive = 0;
        for (int c = 0; c < Scene_NumberOf_Countries; c++) CountTies(c);
        CountLand();
    }

    void CountTies(int c)
    {
        if (Ctrs_isAlive[c]) Scene_NumberOf_Countries_Alive++;
        if (Ctrs_isAlive[c] && Ctrs_isPlayer[c]) Scene_NumberOf_Players_Alive++;
        // Counted before the return below, so a dead country has its waiting events counted too,
        // while its ties stay at zero.
        Ctrs_Events[c] = Enumerable.Range(0, CountryEvent.Places).Count(place => EventOf(c, place).IsWaiting);
        Ctrs_Vassals[c] = Ctrs_Allies[c] = Ctrs_Trades[c] = Ctrs_Enemies[c] = 0;
        if (!Ctrs_isAlive[c]) return;
        var country = Ctrs_Classes[c];
        for (int i = 0; i < Scene_NumberOf_Countries; i++)
        {
            // A tie to a dead country doesn't count, even if its mark is still set.
            if (!Ctrs_isAlive[i]) continue;
            if (Ctrs_Is_VassalOf[i] == c) Ctrs_Vassals[c]++;
            if (country.Octrs_Has_Alliance[i]) Ctrs_Allies[c]++;
            if (country.Octrs_Has_Trade[i]) Ctrs_Trades[c]++;
            if (country.Octrs_Has_War[i]) Ctrs_Enemies[c]++;
        }
    }

    void CountLand()
    {
        foreach (int[] counter in (int[][])[Ctrs_Regions_DeJure, Ctrs_Regions_Under_Control, Ctrs_Regions_I_Occupied, Ctrs_Regions_They_Occupied,
            Ctrs_Regions_Nations_Owned_Unccupied, Ctrs_Armies]) Array.Clear(counter);
        foreach (float[] sum in (float[][])[Ctrs_Populationtion, Ctrs_Stability, Ctrs_WarSupport, .. Ctrs_Ideology_Procentage]) Array.Clear(sum);
        foreach (var country in Ctrs_Classes)
        {
            Array.Clear(country.RegionsOf_CertainNation_Owned_Unccupied);
            Array.Clear(country.RegionsOf_CertainZone_Owned_Unoccupied);
            country.Ctr_Goal_Regions_NumOf_Has = 0;
        }
        // Starts from all regions of each zone; CountRegion then takes away those that are
        // NotPlayable. A zone of 12 with 2 such regions ends at 10.
        Map.Map_MapZones_MaxRegions_All.CopyTo(Map_MapZones_MaxRegions_Playable, 0);
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++) CountRegion(r);
        // The owner is used as an index, so a living army must belong to a country.
        foreach (var region in AllRegions)
            if (region.Army.isAlive) Ctrs_Armies[region.Army.Owner_Currenting]++;
    }

    void CountRegion(int r)
    {
        int owner = LandReg_Owner_Currenting[r], occupant = LandReg_Occupant_Current[r], zone = Map.Lregs_LandZones_IDs[r];
        LandReg_Controller_ID[r] = occupant >= 0 ? occupant : owner;
        if (owner == NotPlayable && zone >= 0) Map_MapZones_MaxRegions_Playable[zone]--;
        CountHolding(r, 1);
    }
}
