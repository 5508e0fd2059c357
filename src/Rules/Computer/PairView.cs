namespace Rules;

/// <summary>How one country (We) sees another (They), and what they offer, if they do. What costs a walk over the world is counted when first asked for.</summary>
sealed class PairView(World game)
{
    static readonly Offer nothing = new();
    (int Allies, int FirstAlly, int Vassals, int Owner, int OurEnemies, int WeBesideTheirEnemies, int TheyBesideOurEnemies, bool NeighbourBetween)? wars;
    int occupiedByUs = -1, occupiedByThem = -1;

    public int We { get; private set; }
    public int They { get; private set; }
    public Offer Offer { get; private set; } = nothing;

    public PairView DL_Do_Set(int we, int they, Offer? offer = null)
    {
        (We, They, Offer) = (we, they, offer ?? nothing);
        (wars, occupiedByUs, occupiedByThem) = (null, -1, -1);
        return this;
    }

    public Country Us => game.Ctrs_Classes[We];
    public Country Them => game.Ctrs_Classes[They];
    int Turn => game.Scene_Turn_ID;

    public int OurSize => game.Ctrs_Regions_Under_Control[We];
    public int TheirSize => game.Ctrs_Regions_Under_Control[They];
    public bool TheyAreBigger(float times) => TheirSize >= times * OurSize;
    public int OurEnemies => game.Ctrs_Enemies[We];
    public int TheirEnemies => game.Ctrs_Enemies[They];

    public bool AtWar => Us.Octrs_Has_War[They];
    public bool WeAreVassal => game.Ctrs_Is_VassalOf[We] == They;
    public bool TheyAreVassal => game.Ctrs_Is_VassalOf[They] == We;
    public bool TheyAreOurOpponent => game.Ctrs_ID_Of_Opponent[We] == They;
    public bool IsRequirement => Offer.IsRequirement || Offer.Ultimatum != Ultimatum.None;

    // What is there already, or comes with the offer.
    public bool Peace => !AtWar || Offer.Has(Issue.Peace);
    public bool Alliance => Us.Octrs_Has_Alliance[They] || Offer.Has(Issue.Alliance);
    public bool Trade => Us.Octrs_Has_Trade[They] || Offer.Has(Issue.Trade);
    public bool Pact => Us.Octrs_Has_Pact[They] || Offer.Has(Issue.Pact);
    public bool Pass => Us.Octrs_Has_Pass_MySide[They] || Offer.Has(Issue.Pass);

    public int TurnsOfWarOrPeace => Turn - Us.Octrs_WarPeace_ChangedTurn_ID[They];
    public bool TheyBegan => Us.Octrs_Data_War_Initsiator[They] == They;

    /// <summary>Regions that we have less than when the war with them began.</summary>
    public int OurLosses => Math.Max(0, Us.Octrs_Data_War_NumOfRegions_AtStart[They] - OurSize);

    /// <summary>Whom one fights for in this war, or -1.</summary>
    public int WeDefend => Us.Octrs_MyWarReason_ID[They].IsHelp() ? Us.Octrs_MyWarReason_Int_0[They] : -1;
    public int TheyDefend => Them.Octrs_MyWarReason_ID[We].IsHelp() ? Them.Octrs_MyWarReason_Int_0[We] : -1;

    /// <summary>The living country that the plan of a country names in a step of this kind, or -1.</summary>
    public int Named(int country, StepType kind)
    {
        var step = game.CurrentStep(country);
        return step.Type == (int)kind ? game.Country_Do_Return_ID_By_Identity(step.Int_1) : -1;
    }

    /// <summary>Our plan is to give in to them.</summary>
    public bool WeSurrender => Named(We, StepType.Submit) == They;

    public bool AreNeighbours => Us.Octrs_Is_Neighbor_Land[They];
    public bool NeighbourBetween => Wars.NeighbourBetween;
    public bool AreNear => AreNeighbours || NeighbourBetween;

    /// <summary>Their wars against our allies (those that they began), our vassals, our suzerain; and against our enemies.</summary>
    public int WarsOnAllies => Wars.Allies;
    public int FirstAttackedAlly => Wars.FirstAlly;
    public int WarsOnVassals => Wars.Vassals;
    public int WarsOnOwner => Wars.Owner;
    public int WarsOnOurEnemies => Wars.OurEnemies;
    public int WeBesideTheirEnemies => Wars.WeBesideTheirEnemies;
    public int TheyBesideOurEnemies => Wars.TheyBesideOurEnemies;
    public bool IsHostile => WarsOnAllies + WarsOnVassals + WarsOnOwner > 0;

    /// <summary>They fight at most so many of our allies, and nobody nearer to us.</summary>
    public bool IsClear(int allies) => WarsOnAllies <= allies && WarsOnVassals == 0 && WarsOnOwner == 0;

    (int Allies, int FirstAlly, int Vassals, int Owner, int OurEnemies, int WeBesideTheirEnemies, int TheyBesideOurEnemies, bool NeighbourBetween) Wars =>
        wars ??= CountWars();

    (int, int, int, int, int, int, int, bool) CountWars()
    {
        int allies = 0, first = -1, vassals = 0, owner = 0, ours = 0, weBeside = 0, theyBeside = 0;
        bool between = false;
        var (us, them, we, they) = (Us, Them, We, They);
        var (isAlive, countries, ourWars, theirWars) = (game.Ctrs_isAlive, game.Ctrs_Classes, us.Octrs_Has_War, them.Octrs_Has_War);
        for (int i = 0; i < isAlive.Length; i++)
        {
            if (!isAlive[i]) continue;
            bool[] neighbours = countries[i].Octrs_Is_Neighbor_Land;
            between |= neighbours[we] && neighbours[they];
            if (ourWars[i] && neighbours[they]) theyBeside++;
            if (!theirWars[i]) continue;
            if (us.Octrs_Has_Alliance[i] && them.Octrs_Data_War_Initsiator[i] == they)
            {
                if (allies++ == 0) first = i;
            }
            if (game.Ctrs_Is_VassalOf[i] == we) vassals++;
            if (game.Ctrs_Is_VassalOf[we] == i) owner++;
            if (ourWars[i]) ours++;
            if (neighbours[we]) weBeside++;
        }
        return (allies, first, vassals, owner, ours, weBeside, theyBeside, between);
    }

    /// <summary>Their land that we have occupied, and ours that they have.</summary>
    public int OccupiedByUs => occupiedByUs >= 0 ? occupiedByUs : occupiedByUs = CountOccupied(We, They);
    public int OccupiedByThem => occupiedByThem >= 0 ? occupiedByThem : occupiedByThem = CountOccupied(They, We);

    int CountOccupied(int occupant, int owner)
    {
        if (game.Ctrs_Regions_I_Occupied[occupant] == 0 || game.Ctrs_Regions_They_Occupied[owner] == 0) return 0;
        int count = 0;
        for (int r = 0; r < game.Scene_NumberOf_Regions_Land; r++)
            if (game.LandReg_Owner_Currenting[r] == owner && game.LandReg_Occupant_Current[r] == occupant) count++;
        return count;
    }

    // In percent of the land that one owns. Of nothing at all: not a number, which is never enough.
    float PercentOf(int c, int regions) => (float)regions / game.Ctrs_Regions_DeJure[c] * 100;
    public float OurOccupiedPercent => PercentOf(We, game.Ctrs_Regions_They_Occupied[We]);
    public float TheirOccupiedPercent => PercentOf(They, game.Ctrs_Regions_They_Occupied[They]);
    public float OurPercentHeldByThem => PercentOf(We, OccupiedByThem);
    public float TheirPercentHeldByUs => PercentOf(They, OccupiedByUs);

    /// <summary>We have lost so much that we would give up; also after a peace that left them in our land.</summary>
    public bool WeCapitulate
    {
        get
        {
            if (game.Ctrs_Regions_They_Occupied[We] == 0) return false;
            float byThem = OurPercentHeldByThem, all = OurOccupiedPercent;
            bool isAlone = game.Ctrs_Allies[We] <= 0 && game.Ctrs_Vassals[We] <= 0 && game.Ctrs_Is_VassalOf[We] == -1;
            return byThem >= 60 && (TheyAreBigger(1.5f) || all >= 75) || all >= 75 && byThem >= 50 && isAlone
                || byThem >= 45 && all >= 100 && game.Ctrs_Regions_I_Occupied[We] < 6;
        }
    }

    /// <summary>How much of our goal they hold.</summary>
    public int GoalHeldByThem
    {
        get
        {
            var us = Us;
            int held = 0;
            if (us.GoalType is not (CountryGoalType.TerritorialExpansion or CountryGoalType.AI_ConquerSpecialRegions)) return 0;
            foreach (int part in (ReadOnlySpan<int>)[us.Ctr_Goal_ID_Of_Int1, us.Ctr_Goal_ID_Of_Int2, us.Ctr_Goal_ID_Of_Int3, us.Ctr_Goal_ID_Of_Int4])
            {
                if (part < 0) continue;
                if (us.GoalType == CountryGoalType.TerritorialExpansion) held += Them.RegionsOf_CertainZone_Owned_Unoccupied[part];
                else if (game.LandReg_Controller_ID[part] == They || game.LandReg_Owner_Currenting[part] == They && game.LandReg_Occupant_Current[part] == We) held++;
            }
            return held;
        }
    }

    // What they may ask for in return, by what they offer. No more than we have.
    public float FairGold => Math.Min(game.Gold(We), Fair.Gold);
    public float FairProvision => Math.Min(game.Provision(We), Fair.Provision);
    public float FairRecruits => Math.Min(game.Recruits(We), Fair.Recruits);

    (float Gold, float Provision, float Recruits) Fair
    {
        get
        {
            var (gold, provision, recruits) = Offer.Ultimatum switch
            {
                Ultimatum.War => (500f, 1000f, 500f),
                Ultimatum.EndAlliance => (500, 2000, 1000),
                Ultimatum.EndTrade => (500, 0, 0),
                Ultimatum.EndPass => (750, 1000, 500),
                _ => (0, 0, 0),
            };
            bool bigger = TheyAreBigger(1.5f);
            gold += 15000 * Offer.Issues.Count(issue => issue.Issue == Issue.JoinWar && Us.Octrs_Has_War[(int)issue.Amount]);
            if (WeAreVassal && Offer.Has(Issue.Release)) gold += 50000;
            if (!Us.Octrs_Has_Alliance[They] && Alliance) gold += bigger ? 5000 : 1000;
            if (!Us.Octrs_Has_Trade[They] && Trade) gold += bigger ? 1000 : 500;
            if (!Us.Octrs_Has_Pass_MySide[They] && Pass) gold += bigger ? 4000 : 2000;
            gold += 5000 * (Offer.Regions(Issue.GiveRegions).Length + OurRegionsLeft) + 2500 * Offer.Regions(Issue.GiveOccupations).Length;

            float asksGold = Offer.Amount(Issue.AskGold), sendsGold = Offer.Amount(Issue.GiveGold);
            float sendsProvision = Offer.Amount(Issue.GiveProvision), sendsRecruits = Offer.Amount(Issue.GiveRecruits);
            float asksProvision = Offer.Amount(Issue.AskProvision), asksRecruits = Offer.Amount(Issue.AskRecruits);
            if (game.Provision(We) < 500 && asksGold <= 1000 && sendsProvision >= 2 * asksGold) gold += sendsProvision / 2;
            if (game.Recruits(We) < 500 && OurEnemies >= 1 && asksGold <= 1500 && sendsRecruits >= 1.25f * asksGold) gold += sendsRecruits / 1.25f;
            if (game.Gold(We) < 10000 && asksProvision <= 1600 && sendsGold >= asksProvision / 2.5f) provision += sendsGold / 2.5f;
            if (game.Gold(We) < 10000 && asksRecruits <= 1000 && sendsGold >= asksRecruits / 2) recruits += sendsGold / 2;
            return (gold, provision, recruits);
        }
    }

    /// <summary>Land of ours that they would give back.</summary>
    public int OurRegionsLeft => Offer.Regions(Issue.WeLeave).Count(r => game.LandReg_Owner_Currenting[r] == We);
}
