/*
 * Numbers land and sea regions by their steps from a goal, with breadth-first searches. Each
 * search starts with BeginRoute, marks the land that can be entered, offers level 1 around the
 * goal, then drains the two queues. An offer is taken only if it is lower than what stands, so
 * levels can fall while a search runs and count only once it is over. Levels, marks and queues are
 * shared, so one object holds one result at a time.
 */
namespace Rules;

/// <summary>What the steps from region to region were counted from.</summary>
public enum RouteGoal { None, Enemy, Home, Region }

/// <summary>
/// How many steps each region lies from the front, from home, or from one region. The computer's armies follow falling levels.
/// Whoever needs them has his own, and a new search replaces all that the last one has found.
/// </summary>
public sealed class Routes(World game)
{
    /// <summary>1 beside the goal, then one more each step; 0 for out of reach.</summary>
    public readonly int[] Lregs_Route_Distance = new int[game.Scene_NumberOf_Regions_Land], Sregs_Route_Distance = new int[game.Scene_NumberOf_Regions_Sea];

    /// <summary>What a region on the coast would have if it had a port.</summary>
    public readonly int[] Lregs_Route_Distance_IfHadPort = new int[game.Scene_NumberOf_Regions_Land];

    /// <summary>
    /// A garrison has the level of the land region it stands in.
    /// </summary>
    internal int DistanceOf(Site site) => (site.Ground == Ground.Sea ? Sregs_Route_Distance : Lregs_Route_Distance)[site.Region];

    public RouteGoal Scene_Route_WhatWasBuiltFor { get; private set; }
    internal bool LeadToEnemy => Scene_Route_WhatWasBuiltFor == RouteGoal.Enemy;

    /// <summary>
    /// Marks of the running search: land that may get a level, land where one can come ashore, and
    /// land that is counted from.
    /// </summary>
    readonly bool[] stepable = new bool[game.Scene_NumberOf_Regions_Land], hasPort = new bool[game.Scene_NumberOf_Regions_Land], isGoal = new bool[game.Scene_NumberOf_Regions_Land];
    readonly bool[] hasEnemyFleet = new bool[game.Scene_NumberOf_Regions_Sea];
    readonly Queue<int> landQueue = new(1024), seaQueue = new(1024);

    public void RegionsRoute_Do_Annul()
    {
        Array.Clear(Lregs_Route_Distance);
        Array.Clear(Lregs_Route_Distance_IfHadPort);
        Array.Clear(Sregs_Route_Distance);
    }

    /// <summary>By land or, with a port, by sea.</summary>
    public bool Region_Do_Check_If_RouteDistance_IsInRange_Int(int _Reg_ID, int _From, int _To)
    {
        int level = Lregs_Route_Distance[_Reg_ID], byPort = Lregs_Route_Distance_IfHadPort[_Reg_ID];
        // _From has to be 1 or more, or regions out of reach match too. From 1 to 3, a coast at
        // level 5 passes if a port would give it 2.
        return level >= _From && level <= _To || game.Map.LandReg_Neighbors[_Reg_ID].in_sea.Length > 0 && byPort >= _From && byPort <= _To;
    }

    public bool Region_Do_Check_If_RouteDistance_EqualsOrOver_Int(int _Reg_ID, int _WhatInt)
    {
        int level = Lregs_Route_Distance[_Reg_ID], byPort = Lregs_Route_Distance_IfHadPort[_Reg_ID];
        // Both ways have to be far enough, and out of reach counts as far. For 3, a coast with 0
        // and 4 passes, one with 0 and 2 doesn't.
        return (level == 0 || level >= _WhatInt) && (game.Map.LandReg_Neighbors[_Reg_ID].in_sea.Length == 0 || byPort == 0 || byPort >= _WhatInt);
    }

    void BeginRoute(RouteGoal goal)
    {
        Scene_Route_WhatWasBuiltFor = goal;
        RegionsRoute_Do_Annul();
        Array.Clear(stepable);
        Array.Clear(hasPort);
        Array.Clear(isGoal);
        Array.Clear(hasEnemyFleet);
        landQueue.Clear();
        seaQueue.Clear();
    }

    void OfferLand(int x, int level)
    {
        // A lower level queues the region again, so that its neighbours are corrected too.
        // Refusing equal ones lets the queues run dry.
        if (Lregs_Route_Distance[x] != 0 && Lregs_Route_Distance[x] <= level) return;
        Lregs_Route_Distance[x] = level;
        landQueue.Enqueue(x);
    }

    void OfferSea(int y, int level)
    {
        if (Sregs_Route_Distance[y] != 0 && Sregs_Route_Distance[y] <= level) return;
        Sregs_Route_Distance[y] = level;
        seaQueue.Enqueue(y);
    }

    /// <summary>From the sea one lands only at a port.</summary>
    void OfferCoast(int x, int level)
    {
        // Without a port the level is only noted, not queued, so nothing further inland is counted
        // through it.
        if (hasPort[x]) OfferLand(x, level);
        else if (Lregs_Route_Distance_IfHadPort[x] == 0 || Lregs_Route_Distance_IfHadPort[x] > level) Lregs_Route_Distance_IfHadPort[x] = level;
    }

    /// <summary>The front of a country at war.</summary>
    public void RegionsRoute_Do_Build_From_Enemy(int cID)
    {
        BeginRoute(RouteGoal.Enemy);
        for (int r = 0; r < game.Scene_NumberOf_Regions_Land; r++)
        {
            if (!game.IsPlayable(r)) continue;
            hasPort[r] = game.LandReg_Owner_Currenting[r] >= 0 && game.LandReg_Classes[r].HasPort;
            stepable[r] = game.Region_Do_Check_If_Is_Stepable_For_Country(r, cID);
            isGoal[r] = game.Region_Do_Check_If_Is_Attackable_For_Country(r, cID);
        }
        var enemies = game.Ctrs_Classes[cID].Octrs_Has_War;
        // All fleets have to be marked before the first spread, which asks about them in the seas
        // around.
        for (int s = 0; s < game.Scene_NumberOf_Regions_Sea; s++)
            hasEnemyFleet[s] = game.SeaReg_Classes[s].Army is { isAlive: true } fleet && enemies[fleet.Owner_Currenting];

        // A hostile fleet is a goal too: the other seas and the ports around it get 1.
        for (int s = 0; s < game.Scene_NumberOf_Regions_Sea; s++)
            if (hasEnemyFleet[s]) SpreadSea(s, 1);
        for (int r = 0; r < game.Scene_NumberOf_Regions_Land; r++)
        {
            if (!isGoal[r]) continue;
            foreach (int x in game.Map.LandReg_Neighbors[r].in_land)
                if (stepable[x]) OfferLand(x, 1);
            foreach (int y in game.Map.LandReg_Neighbors[r].in_sea) OfferSea(y, 1);
        }
        // In this search land never passes its level on to the sea. The sea beside a goal has 1,
        // the next sea 2, a port there 3, the land behind it 4.
        SpreadLand(intoSea: false);
        while (seaQueue.TryDequeue(out int s))
        {
            SpreadSea(s, Sregs_Route_Distance[s] + 1);
            SpreadLand(intoSea: false);
        }

        void SpreadSea(int s, int level)
        {
            // Levels don't spread into a sea that a hostile fleet holds.
            foreach (int y in game.Map.SeasBefore[s])
                if (!hasEnemyFleet[y]) OfferSea(y, level);
            foreach (int x in game.Map.SeaReg_Neighbors[s].in_land)
                if (stepable[x] && !isGoal[x]) OfferCoast(x, level);
        }
    }

    /// <summary>The way back to the regions that the country controls.</summary>
    public void RegionsRoute_Do_Build_From_Home(int cID)
    {
        BeginRoute(RouteGoal.Home);
        var lets = game.Ctrs_Classes[cID].Octrs_Has_Pass_MySide;
        for (int r = 0; r < game.Scene_NumberOf_Regions_Land; r++)
        {
            int owner = game.LandReg_Owner_Currenting[r], side = game.LandReg_Controller_ID[r];
            if (owner == World.NotPlayable) continue;
            hasPort[r] = owner >= 0 && game.LandReg_Classes[r].HasPort;
            // Unowned land is open without a pass; elsewhere the controller's counts, not the
            // owner's.
            stepable[r] = owner == World.NoCountry || lets[side];
            isGoal[r] = side == cID;
        }
        for (int r = 0; r < game.Scene_NumberOf_Regions_Land; r++)
        {
            if (!isGoal[r]) continue;
            foreach (int x in game.Map.LandReg_Neighbors[r].in_land)
                if (stepable[x]) OfferLand(x, 1);
            foreach (int y in game.Map.LandReg_Neighbors[r].in_sea) OfferSea(y, 1);
        }
        // Only this first spread goes from ports out to sea: land 1, port 2, sea 3. What is
        // reached by landing later stays on land.
        SpreadLand(intoSea: true);
        while (seaQueue.TryDequeue(out int s))
        {
            int level = Sregs_Route_Distance[s] + 1;
            foreach (int y in game.Map.SeasBefore[s]) OfferSea(y, level);
            foreach (int x in game.Map.SeaReg_Neighbors[s].in_land)
                if (stepable[x]) OfferCoast(x, level);
            // A shorter way by sea still lowers what the way by land has given, so land is spread
            // again after each sea.
            SpreadLand(intoSea: false);
        }
    }

    void SpreadLand(bool intoSea)
    {
        while (landQueue.TryDequeue(out int n))
        {
            // Read now, since the level may have fallen while the region was waiting.
            int level = Lregs_Route_Distance[n] + 1;
            foreach (int x in game.Map.LandReg_Neighbors[n].in_land)
                if (stepable[x]) OfferLand(x, level);
            if (!intoSea || !hasPort[n]) continue;
            foreach (int y in game.Map.LandReg_Neighbors[n].in_sea) OfferSea(y, level);
        }
    }

    /// <summary>
    /// Steps from one region over land and sea, whoever owns them, for planes and missiles: first over land and from there out to sea,
    /// then from the sea to further land. After a landing it doesn't go to sea again.
    /// </summary>
    public void Regions_Do_Build_Route_FromSpecial(int _WhatCountryFor_ID, int _SpecialRegion_ID, Ground _SpecialRegion_LandOrSea)
    {
        BeginRoute(RouteGoal.Region);
        // Playable land counts as having a port, so landing needs no real one.
        for (int r = 0; r < game.Scene_NumberOf_Regions_Land; r++) stepable[r] = hasPort[r] = game.IsPlayable(r);
        bool fromLand = _SpecialRegion_LandOrSea == Ground.Land;
        // Closed, so that no neighbour gives the start a level.
        if (fromLand) stepable[_SpecialRegion_ID] = hasPort[_SpecialRegion_ID] = false;
        var first = (fromLand ? game.Map.LandReg_Neighbors : game.Map.SeaReg_Neighbors)[_SpecialRegion_ID];
        foreach (int y in first.in_sea) OfferSea(y, 1);
        if (fromLand)
            foreach (int x in first.in_land)
                if (stepable[x]) OfferLand(x, 1);
        // From a sea the land queue is still empty, and this does nothing.
        SpreadLand(intoSea: true);
        while (seaQueue.TryDequeue(out int s))
            foreach (int y in game.Map.SeasBefore[s]) OfferSea(y, Sregs_Route_Distance[s] + 1);
        // Landing waits until the seas have their final levels. A sea of 3 gives its coast 4,
        // which replaces a 6 found by land, and the last spread carries that inland.
        for (int s = 0; s < game.Scene_NumberOf_Regions_Sea; s++)
            if (Sregs_Route_Distance[s] >= 1)
                foreach (int x in game.Map.SeaReg_Neighbors[s].in_land)
                    if (stepable[x]) OfferLand(x, Sregs_Route_Distance[s] + 1);
        SpreadLand(intoSea: false);
    }
}
