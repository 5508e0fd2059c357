namespace Game;

/// <summary>What the steps from region to region were counted from.</summary>
public enum RouteGoal { None, Enemy, Home, Region }

// How many steps each region lies from the front, from home, or from one region. The computer's armies follow falling levels.
partial class World
{
    /// <summary>1 beside the goal, then one more each step; 0 for out of reach.</summary>
    public readonly int[] Lregs_Route_Distance = new int[Maps[map].Land], Sregs_Route_Distance = new int[Maps[map].Sea];

    /// <summary>What a region on the coast would have if it had a port.</summary>
    public readonly int[] Lregs_Route_Distance_IfHadPort = new int[Maps[map].Land];

    public RouteGoal Scene_Route_WhatWasBuiltFor;

    readonly bool[] routeLandStepable = new bool[Maps[map].Land], routeLandHasPort = new bool[Maps[map].Land], routeLandIsGoal = new bool[Maps[map].Land];
    readonly bool[] routeSeaHasEnemyArmy = new bool[Maps[map].Sea];
    readonly Queue<int> routeLandQueue = new(1024), routeSeaQueue = new(1024);

    /// <summary>The seas from which a fleet gets into each one. Some are left one way only.</summary>
    int[][] SeasBefore => field ??= [.. SeaReg_Neighbors.Select((_, s) => Enumerable.Range(0, SeaReg_Neighbors.Length).Where(y => SeaReg_Neighbors[y].n_sea[s]).ToArray())];

    public void RegionsRoute_Do_Annul()
    {
        Array.Clear(Lregs_Route_Distance);
        Array.Clear(Lregs_Route_Distance_IfHadPort);
        Array.Clear(Sregs_Route_Distance);
    }

    void BeginRoute(RouteGoal goal)
    {
        Scene_Route_WhatWasBuiltFor = goal;
        RegionsRoute_Do_Annul();
        Array.Clear(routeLandStepable);
        Array.Clear(routeLandHasPort);
        Array.Clear(routeLandIsGoal);
        Array.Clear(routeSeaHasEnemyArmy);
        routeLandQueue.Clear();
        routeSeaQueue.Clear();
    }

    void OfferLand(int x, int level)
    {
        if (Lregs_Route_Distance[x] != 0 && Lregs_Route_Distance[x] <= level) return;
        Lregs_Route_Distance[x] = level;
        routeLandQueue.Enqueue(x);
    }

    void OfferSea(int y, int level)
    {
        if (Sregs_Route_Distance[y] != 0 && Sregs_Route_Distance[y] <= level) return;
        Sregs_Route_Distance[y] = level;
        routeSeaQueue.Enqueue(y);
    }

    /// <summary>From the sea one lands only at a port.</summary>
    void OfferCoast(int x, int level)
    {
        if (routeLandHasPort[x]) OfferLand(x, level);
        else if (Lregs_Route_Distance_IfHadPort[x] == 0 || Lregs_Route_Distance_IfHadPort[x] > level) Lregs_Route_Distance_IfHadPort[x] = level;
    }

    /// <summary>The front of a country at war.</summary>
    public void RegionsRoute_Do_Build_From_Enemy(int cID)
    {
        BeginRoute(RouteGoal.Enemy);
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            if (!IsPlayable(r)) continue;
            routeLandHasPort[r] = LandReg_Owner_Currenting[r] >= 0 && LandReg_Classes[r].HasPort;
            routeLandStepable[r] = Region_Do_Check_If_Is_Stepable_For_Country(r, cID);
            routeLandIsGoal[r] = Region_Do_Check_If_Is_Attackable_For_Country(r, cID);
        }
        var enemies = Ctrs_Classes[cID].Octrs_Has_War;
        for (int s = 0; s < Scene_NumberOf_Regions_Sea; s++)
            routeSeaHasEnemyArmy[s] = SeaArmy_isAlive[s] && SeaArmy_Owner_Currenting[s] >= 0 && enemies[SeaArmy_Owner_Currenting[s]];

        for (int s = 0; s < Scene_NumberOf_Regions_Sea; s++)
            if (routeSeaHasEnemyArmy[s]) SpreadSea(s, 1);
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            if (!routeLandIsGoal[r]) continue;
            foreach (int x in LandReg_Neighbors[r].in_land)
                if (routeLandStepable[x]) OfferLand(x, 1);
            foreach (int y in LandReg_Neighbors[r].in_sea) OfferSea(y, 1);
        }
        SpreadLand(intoSea: false);
        while (routeSeaQueue.TryDequeue(out int s))
        {
            SpreadSea(s, Sregs_Route_Distance[s] + 1);
            SpreadLand(intoSea: false);
        }

        void SpreadSea(int s, int level)
        {
            foreach (int y in SeasBefore[s])
                if (!routeSeaHasEnemyArmy[y]) OfferSea(y, level);
            foreach (int x in SeaReg_Neighbors[s].in_land)
                if (routeLandStepable[x] && !routeLandIsGoal[x]) OfferCoast(x, level);
        }
    }

    /// <summary>The way back to the regions that the country controls.</summary>
    public void RegionsRoute_Do_Build_From_Home(int cID)
    {
        BeginRoute(RouteGoal.Home);
        var lets = Ctrs_Classes[cID].Octrs_Has_Pass_MySide;
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            int owner = LandReg_Owner_Currenting[r], occupant = LandReg_Occupant_Current[r], side = occupant >= 0 ? occupant : owner;
            if (owner == NotPlayable) continue;
            routeLandHasPort[r] = owner >= 0 && LandReg_Classes[r].HasPort;
            routeLandStepable[r] = owner == NoCountry || lets[side];
            routeLandIsGoal[r] = side == cID;
        }
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            if (!routeLandIsGoal[r]) continue;
            foreach (int x in LandReg_Neighbors[r].in_land)
                if (routeLandStepable[x]) OfferLand(x, 1);
            foreach (int y in LandReg_Neighbors[r].in_sea) OfferSea(y, 1);
        }
        SpreadLand(intoSea: true);
        while (routeSeaQueue.TryDequeue(out int s))
        {
            int level = Sregs_Route_Distance[s] + 1;
            foreach (int y in SeasBefore[s]) OfferSea(y, level);
            foreach (int x in SeaReg_Neighbors[s].in_land)
                if (routeLandStepable[x]) OfferCoast(x, level);
            SpreadLand(intoSea: false);
        }
    }

    void SpreadLand(bool intoSea)
    {
        while (routeLandQueue.TryDequeue(out int n))
        {
            int level = Lregs_Route_Distance[n] + 1;
            foreach (int x in LandReg_Neighbors[n].in_land)
                if (routeLandStepable[x]) OfferLand(x, level);
            if (!intoSea || !routeLandHasPort[n]) continue;
            foreach (int y in LandReg_Neighbors[n].in_sea) OfferSea(y, level);
        }
    }

    /// <summary>
    /// Steps from one region over land and sea, whoever owns them, for planes and missiles: first over land and from there out to sea,
    /// then from the sea to further land. After a landing it doesn't go to sea again.
    /// </summary>
    public void Regions_Do_Build_Route_FromSpecial(int _WhatCountryFor_ID, int _SpecialRegion_ID, Ground _SpecialRegion_LandOrSea)
    {
        BeginRoute(RouteGoal.Region);
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++) routeLandStepable[r] = routeLandHasPort[r] = IsPlayable(r);
        bool fromLand = _SpecialRegion_LandOrSea == Ground.Land;
        if (fromLand) routeLandStepable[_SpecialRegion_ID] = routeLandHasPort[_SpecialRegion_ID] = false;
        var first = (fromLand ? LandReg_Neighbors : SeaReg_Neighbors)[_SpecialRegion_ID];
        foreach (int y in first.in_sea) OfferSea(y, 1);
        if (fromLand)
            foreach (int x in first.in_land)
                if (routeLandStepable[x]) OfferLand(x, 1);
        SpreadLand(intoSea: true);
        while (routeSeaQueue.TryDequeue(out int s))
            foreach (int y in SeasBefore[s]) OfferSea(y, Sregs_Route_Distance[s] + 1);
        for (int s = 0; s < Scene_NumberOf_Regions_Sea; s++)
            if (Sregs_Route_Distance[s] >= 1)
                foreach (int x in SeaReg_Neighbors[s].in_land)
                    if (routeLandStepable[x]) OfferLand(x, Sregs_Route_Distance[s] + 1);
        SpreadLand(intoSea: false);
    }
}
