/*
 * Decides what a computer country says to each other living country and delivers it at once.
 * Compose fills one offer step by step: broken ties and war come first and shut out the rest, then
 * surrender or peace in a running war, then new ties and demands. The steps read the pair through
 * one shared PairView and hand on whether peace and a pact can be counted on. Proposals of peace,
 * trade, passage and capitulation leave their turn in the country's own data, from which the
 * waiting times are measured.
 */
namespace Rules;

// Once a turn a country led by the computer thinks of its plan, of its opponent, and then of each other country.
partial class Computer
{
    /// <summary>
    /// One view serves all pairs. DL_Do_Set turns it to another pair and forgets what was counted,
    /// so what it says must not be relied on past the next call.
    /// </summary>
    readonly PairView view = new(world);

    int Since(int turn) => world.Game_Do_ShowHowManyTurnsAgo(turn);

    internal void Country_AI_DiplomaticOffer_Do_Send(int cID)
    {
        world.Regions_Do_Refresh_Neighbors_To_Countries();
        if (world.Ctrs_ID_Of_Identity[cID] >= 0 && world.Ctrs_ID_Of_Path[cID] < 0) Country_AI_Do_Select_Path(cID);
        Country_AI_Do_Pass_Step(cID);
        if (!world.Ctrs_isAlive[cID]) return;
        if (world.Ctrs_ID_Of_Opponent[cID] < 0 && world.Ctrs_Classes[cID].GoalType != CountryGoalType.None) Country_Do_Determine_Opponent(cID);
        for (int other = 0; other < World.Scene_NumberOf_Countries && world.Ctrs_isAlive[cID]; other++)
        {
            if (other == cID || !world.Ctrs_isAlive[other]) continue;
            var offer = Compose(view.DL_Do_Set(cID, other));
            if (offer.Issues.Count == 0) continue;
            world.Country_DiplomaticOffer_Do_Receive(other, cID, offer);
            // Who gives up has nothing more to say.
            if (offer.Has(Issue.Capitulate)) return;
        }
    }

    Offer Compose(PairView v)
    {
        var offer = new Offer();
        Break(v, offer);
        DeclareWar(v, offer);
        // A break or a declaration of war goes out alone, with no proposals or demands beside it.
        if (offer.Issues.Count > 0)
        {
            offer.IsDeclaration = true;
            return offer;
        }
        // The view was set without an offer, so these two say what holds already. From here on the
        // locals also count what this offer proposes.
        bool peace = v.Peace, pact = v.Pact;
        if (v.AtWar)
        {
            if (Capitulation(v, offer)) return offer;
            peace = OfferPeace(v, offer, ref pact);
        }
        float gold = 0;
        if (peace) OfferTies(v, offer, ref pact, ref gold);
        Demand(v, offer);
        // Peace and passage can both bring a pact along. Added here, it stands in the offer once,
        // and not at all if there is one already.
        if (pact && !v.Pact) offer.Add(Issue.Pact);
        if (gold > 0) offer.Add(Issue.AskGold, gold);
        return offer;
    }

    /// <summary>Ends what binds it to a player who attacks its friends, and a pact with whom it wants to attack.</summary>
    void Break(PairView v, Offer offer)
    {
        bool isPlayer = world.Ctrs_isPlayer[v.They], isFree = world.Ctrs_Is_VassalOf[v.We] < 0;
        int streak = world.Ctrs_TurnsIn_WarPeace[v.We];
        if (isPlayer && v.Us.Octrs_Has_Trade[v.They] && Since(v.Us.Octrs_Trade_ChangedTurn_ID[v.They]) >= 1)
            Add(Issue.EndTrade, ReasonToBreak(forVassals: !v.TheyAreVassal, forAllies: isFree && v.TheirEnemies <= 1));
        if (v.Us.Octrs_Has_Pact[v.They] && Since(v.Us.Octrs_Pact_ChangedTurn_ID[v.They]) >= 1)
        {
            // DeclareWar mostly spares an opponent with a pact, so this clears the way. With 10
            // regions of ours he may have up to 20; a player who attacks our allies may have up to
            // 50.
            if (v.TheyAreOurOpponent && v.TheirSize <= 2 * v.OurSize && streak >= 3 && v.OurEnemies == 0) offer.Add(Issue.EndPact);
            else if (isPlayer && isFree && v.OurEnemies == 0 && v.TheirEnemies <= 1 && v.WarsOnAllies >= 1 && v.TheirSize <= 5 * v.OurSize && streak >= 2) Add(Issue.EndPact, OfferReason.WarOnAlly);
        }
        if (isPlayer && v.Us.Octrs_Has_Pass_MySide[v.They]) Add(Issue.EndPass, ReasonToBreak(forVassals: true, forAllies: isFree));

        // Suzerain comes before vassal, and vassal before ally. War on an ally counts only up to
        // four times our size: against 10 regions of ours, 40 still pass and 41 do not.
        OfferReason ReasonToBreak(bool forVassals, bool forAllies) =>
            v.WarsOnOwner >= 1 ? OfferReason.WarOnSuzerain : forVassals && v.WarsOnVassals >= 1 ? OfferReason.WarOnVassal
            : forAllies && v.WarsOnAllies >= 1 && v.TheirSize <= 4 * v.OurSize && streak >= 2 ? OfferReason.WarOnAlly : OfferReason.None;

        void Add(Issue issue, OfferReason reason)
        {
            // Without a reason the tie stays. If several ties end, the reason of the last one
            // remains in the offer.
            if (reason == OfferReason.None) return;
            offer.Add(issue);
            offer.Reason = reason;
        }
    }

    /// <summary>In an easy game only a few gang up on a player.</summary>
    bool Country_Do_Check_If_Can_Be_Attacked(int cID) =>
        !world.Ctrs_isPlayer[cID] || world.Ctrs_Enemies[cID] < (world.Scene_Difficulty_ID switch { GameDifficulty.Easy => 3, GameDifficulty.Middle => 7, GameDifficulty.Hard => 1000, _ => 0 });

    void DeclareWar(PairView v, Offer offer)
    {
        // A vassal begins no war, and a player who has enough enemies for the difficulty is left
        // alone.
        if (world.Ctrs_Is_VassalOf[v.We] >= 0 || v.AtWar || !Country_Do_Check_If_Can_Be_Attacked(v.They)) return;
        int streak = world.Ctrs_TurnsIn_WarPeace[v.We], defended = v.Named(v.We, StepType.Defend), suzerain = world.Ctrs_Is_VassalOf[v.They];
        bool isFree = v.OurEnemies == 0, hasPact = v.Us.Octrs_Has_Pact[v.They];
        // The first case that fits decides. Help for a country that our plan defends needs no
        // peace of our own, nor does war on a vassal created after our war with its suzerain
        // began; the other cases do. TheyAreBigger includes its limit: with 1.25 and 8 regions of
        // ours, 9 are acceptable and 10 too many.
        if (defended >= 0 && v.Them.Octrs_Has_War[defended]) War(WarReason.Help, defended);
        else if (isFree && v.GoalHeldByThem >= 1 && (!v.Alliance && !v.TheyAreVassal && v.TheirEnemies >= 1 || streak >= 3 && !v.TheyAreBigger(1.25f))) War(WarReason.None);
        else if (suzerain >= 0 && v.Us.Octrs_Has_War[suzerain] && v.Them.Ctr_TurnOf_Country_Created > v.Us.Octrs_WarPeace_ChangedTurn_ID[suzerain]) War(WarReason.None);
        else if (v.TheyAreOurOpponent && isFree && (streak >= 3 && v.TheirEnemies >= 1
            || world.Game_LastWar > 3 && !hasPact && (streak >= 3 && !v.TheyAreBigger(1.3f) && world.Ctrs_Allies[v.We] >= 1 || streak >= 10 && !v.TheyAreBigger(1.5f)))) War(WarReason.Opponent);
        else if (world.Ctrs_isPlayer[v.They] && streak >= 2 && isFree && !hasPact && v.WarsOnAllies >= 1 && IsWorthHelping(v))
        {
            offer.Reason = OfferReason.WarOnAlly;
            if (v.TheirEnemies <= 1 && !v.TheyAreBigger(1.25f)) offer.Comment = OfferComment.HelpForAlly;
            War(WarReason.Help, v.FirstAttackedAlly);
        }

        void War(WarReason reason, int forWhom = -1)
        {
            offer.Add(Issue.War);
            (offer.WarReason, offer.WarFor) = (reason, forWhom);
        }
    }

    /// <summary>
    /// A roughly even fight is taken up at any difficulty. Against up to five times our size it
    /// takes Middle and at most two enemies of theirs, or Hard, at most four and two attacked
    /// allies. This relies on the order of GameDifficulty.
    /// </summary>
    bool IsWorthHelping(PairView v) => v.TheirEnemies <= 1 && !v.TheyAreBigger(1.3f)
        || v.TheirSize <= 5 * v.OurSize
            && (world.Scene_Difficulty_ID >= GameDifficulty.Middle && v.TheirEnemies <= 2
            || world.Scene_Difficulty_ID >= GameDifficulty.Hard && v.TheirEnemies <= 4 && v.WarsOnAllies >= 2);

    // Both do not know who they are, or are the same.
    bool AreSame(PairView v) => world.Ctrs_ID_Of_Identity[v.We] == world.Ctrs_ID_Of_Identity[v.They];

    /// <summary>Whether the loser has lost enough for one side to speak of the end.</summary>
    /// <returns>What he says of it; nothing: it isn't the end yet.</returns>
    static OfferComment TheEnd(bool isPlayer, bool same, int since, float byWinner, float all, bool isWinnerLarger) =>
        isWinnerLarger && (isPlayer && since >= 4 && byWinner >= 70 || same && since >= 2 && byWinner >= 60) ? OfferComment.HalfIsLost
        : all >= 80 && (isPlayer && since >= 3 && byWinner >= 35 || same && since >= 2 && byWinner >= 30) ? OfferComment.MoreIsLost : OfferComment.None;

    bool Capitulation(PairView v, Offer offer)
    {
        bool isPlayer = world.Ctrs_isPlayer[v.They], same = AreSame(v);
        // Here we are the loser. A larger player who holds 72 percent of our land makes us give up
        // as HalfIsLost, once four turns have passed since we last offered it; for a country of
        // our own identity 60 percent and two turns are enough.
        offer.Comment = TheEnd(isPlayer, same, Since(v.Us.Temp_Octrs_I_Capitulate_OfferedTun_ID[v.They]), v.OurPercentHeldByThem, v.OurOccupiedPercent, v.TheirSize > v.OurSize);
        if (offer.Comment != OfferComment.None)
        {
            offer.Add(Issue.Capitulate);
            v.Us.Temp_Octrs_I_Capitulate_OfferedTun_ID[v.They] = world.Scene_Turn_ID;
            return true;
        }
        int since = Since(v.Us.Temp_Octrs_You_Capitulate_OfferedTun_ID[v.They]);
        // The same test with the sides exchanged. Only the outcome matters, so the words are
        // dropped; isPlayer still speaks of them, who are now the loser.
        bool haveWeWon = TheEnd(isPlayer, same, since, v.TheirPercentHeldByUs, v.TheirOccupiedPercent, v.OurSize > v.TheirSize) != OfferComment.None;
        if (!haveWeWon || world.Ctrs_Is_VassalOf[v.We] >= 0) return false;
        offer.Add(Issue.DemandCapitulation);
        v.Us.Temp_Octrs_You_Capitulate_OfferedTun_ID[v.They] = world.Scene_Turn_ID;
        return true;
    }

    /// <returns>Whether there is now peace to build on.</returns>
    bool OfferPeace(PairView v, Offer offer, ref bool pact)
    {
        int since = Since(v.Us.Temp_Octrs_Peace_OfferedTun_ID[v.They]);
        float byUs = v.TheirPercentHeldByUs;
        // Either we hold 70 percent and are larger, or most is occupied and a good part of it by
        // us: 85 percent in all with 40 by us will do even if we are smaller.
        bool hasWon = byUs >= 70 && v.OurSize > v.TheirSize || v.TheirOccupiedPercent >= 80 && byUs >= 35;
        // Whoever plans to submit to us gets the proposal without any wait or victory; others only
        // after two turns and a clear win.
        if (v.Named(v.They, StepType.Submit) == v.We || !AreSame(v) && since >= 2 && hasWon)
        {
            Propose();
            AskForSpoils(v, offer);
            // False keeps Compose from adding trade or passage to a dictated peace.
            return false;
        }
        int defended = v.WeDefend, suzerain = world.Ctrs_Is_VassalOf[v.They];
        // We fight for somebody else and the cause is gone: he is dead or no longer at war with
        // them, or they are too large after more than three turns.
        if (defended >= 0 && (!world.Ctrs_isAlive[defended] || !v.Them.Octrs_Has_War[defended] || v.TheyAreBigger(1.3f) && v.TurnsOfWarOrPeace > 3)) return Plain(OfferComment.None, ref pact);
        // They became a vassal of our ally during this war: after 6 turns of war and 2 of
        // vassalage, 2 < 6 holds.
        if (since >= 3 && suzerain >= 0 && v.Us.Octrs_Has_Alliance[suzerain] && Since(v.Them.Ctr_TurnOf_Vassalage) < v.TurnsOfWarOrPeace)
            return Plain(OfferComment.VassalOfAlly, ref pact);
        if (AreSame(v) || world.Ctrs_Is_VassalOf[v.We] >= 0 || !world.Ctrs_isPlayer[v.They]) return false;
        // From 20 regions at the start, a country that they attacked holds out with 13 left and
        // gives in at 10. If they did not begin the war, 13 is already low enough.
        int atStart = v.Us.Octrs_Data_War_NumOfRegions_AtStart[v.They];
        if (since >= 3 && v.TheyBegan && v.OurSize <= .5f * atStart) return Ceding(OfferComment.HalfIsLost, ref pact);
        if (since >= 2 && !v.TheyBegan && v.OurSize <= .7f * atStart) return Ceding(OfferComment.MoreIsLost, ref pact);
        return false;

        void Propose()
        {
            offer.Add(Issue.Peace);
            v.Us.Temp_Octrs_Peace_OfferedTun_ID[v.They] = world.Scene_Turn_ID;
        }

        // A local function can't capture a ref parameter, so pact is handed through. Set to true,
        // it makes Compose add the pact and OfferTies ask no gold for passage.
        bool Plain(OfferComment comment, ref bool pact)
        {
            Propose();
            (offer.Comment, pact) = (comment, true);
            offer.Add(Issue.WeLeave, RegionsWhere(r => IsHeld(r, v.They, v.We)));
            offer.Add(Issue.TheyLeave, RegionsWhere(r => IsHeld(r, v.We, v.They)));
            return true;
        }

        // Unlike Plain, it doesn't ask them to leave, because what they hold of ours is among the
        // regions given.
        bool Ceding(OfferComment comment, ref bool pact)
        {
            Propose();
            (offer.Comment, pact) = (comment, true);
            offer.Add(Issue.WeLeave, RegionsWhere(r => IsHeld(r, v.They, v.We)));
            // It surrenders: all that no third country holds becomes theirs.
            offer.Add(Issue.GiveRegions, RegionsWhere(r => IsHeld(r, v.We, v.They) || IsHeld(r, v.We, -1)));
            return true;
        }
    }

    /// <summary>
    /// An occupant of -1 means none, so with -1 this finds land that its owner holds undisturbed.
    /// </summary>
    bool IsHeld(int r, int owner, int occupant) => world.LandReg_Owner_Currenting[r] == owner && world.LandReg_Occupant_Current[r] == occupant;

    List<int> RegionsWhere(Func<int, bool> suits)
    {
        var regions = new List<int>();
        for (int r = 0; r < world.Scene_NumberOf_Regions_Land; r++)
            if (suits(r)) regions.Add(r);
        return regions;
    }

    /// <summary>The winner keeps what he wanted and leaves the rest.</summary>
    void AskForSpoils(PairView v, Offer offer)
    {
        // Identity and path serve as indexes and may be below 0; then only the goal counts.
        int[] goal = world.GoalRegions(v.We), planned = world.Ctrs_ID_Of_Identity[v.We] >= 0 && world.Ctrs_ID_Of_Path[v.We] >= 0
            ? world.Map.IdnCtrs_Classes[world.Ctrs_ID_Of_Identity[v.We]].Paths[world.Ctrs_ID_Of_Path[v.We]].PlannedRegions : [];
        var wanted = goal.Concat(planned).ToHashSet();
        var asks = RegionsWhere(r => world.LandReg_Owner_Currenting[r] == v.They && world.LandReg_Occupant_Current[r] is var occupant && (occupant == -1 || occupant == v.We) && wanted.Contains(r));
        var occupations = RegionsWhere(r => world.LandReg_Owner_Currenting[r] != v.We && world.LandReg_Occupant_Current[r] == v.They && goal.Contains(r));
        offer.Add(Issue.AskRegions, asks);
        offer.Add(Issue.AskOccupations, occupations);
        // Needs asks to be complete: of two regions of theirs that we hold, the wanted one is
        // asked for and the other given back.
        offer.Add(Issue.WeLeave, RegionsWhere(r => IsHeld(r, v.They, v.We) && !asks.Contains(r)));
        offer.Add(Issue.TheyLeave, RegionsWhere(r => IsHeld(r, v.We, v.They)));
    }

    void OfferTies(PairView v, Offer offer, ref bool pact, ref float gold)
    {
        int sinceTrade = Since(v.Us.Temp_Octrs_Trade_OfferedTurn_ID[v.They]), sincePass = Since(v.Us.Temp_Octrs_Pass_MySide_OfferedTurn_ID[v.They]);
        if (!v.Trade && sinceTrade >= 3)
        {
            bool isUsual = v.AreNeighbours && !v.IsHostile || sinceTrade >= 5 && v.WeAreVassal;
            // Neighbours who aren't hostile trade after three turns, and a vassal with its
            // suzerain after five, hostile or not. Failing that, a war against a common enemy
            // opens trade with somebody near after four.
            if (isUsual || sinceTrade >= 4 && v.AreNear && !v.IsHostile && v.WarsOnOurEnemies >= 1)
            {
                // It is for the enemy that both have.
                if (!isUsual) (offer.Reason, offer.Comment) = (OfferReason.CommonEnemy, offer.Comment == OfferComment.None ? OfferComment.CommonEnemy : offer.Comment);
                offer.Add(Issue.Trade);
                v.Us.Temp_Octrs_Trade_OfferedTurn_ID[v.They] = world.Scene_Turn_ID;
            }
        }
        if (v.Pass || v.IsHostile) return;
        bool isHelp = sincePass >= 3 && v.WarsOnOurEnemies >= 1 && v.AreNear && v.TheyBesideOurEnemies >= 1;
        // If it isn't help, passage is for sale, but only to a neighbouring player at war whose
        // enemies we border.
        bool isSale = !isHelp && sincePass >= 6 && world.Ctrs_Is_VassalOf[v.We] < 0 && world.Ctrs_isPlayer[v.They] && v.AreNeighbours && v.TheirEnemies >= 1 && v.WeBesideTheirEnemies >= 1;
        if (!isHelp && !isSale) return;
        offer.Add(Issue.Pass);
        v.Us.Temp_Octrs_Pass_MySide_OfferedTurn_ID[v.They] = world.Scene_Turn_ID;
        if (offer.Comment == OfferComment.None) offer.Comment = isHelp ? OfferComment.CommonEnemy : OfferComment.WayToEnemy;
        // Has to stand before pact is set, or the price would fall away. Whoever has a pact with
        // us, or gets one with the peace, pays nothing.
        if (isSale && !pact) gold = 2500;
        pact = true;
    }

    /// <summary>What vassals and allies hold of its goal, and what it holds of theirs.</summary>
    void Demand(PairView v, Offer offer)
    {
        if (v.TheyAreVassal && !offer.Has(Issue.AskRegions) && v.GoalHeldByThem >= 1)
        {
            var asks = RegionsIn(world.GoalRegions(v.We), r => IsHeld(r, v.They, -1));
            // An empty list makes no requirement, and |= keeps one that was made before.
            offer.IsRequirement |= asks.Count > 0;
            offer.Add(Issue.AskRegions, asks);
        }
        if ((v.Alliance || v.TheyAreVassal) && !offer.Has(Issue.AskOccupations) && world.Ctrs_Regions_I_Occupied[v.They] > 0)
        {
            var asks = RegionsIn(world.GoalRegions(v.We), r => world.LandReg_Owner_Currenting[r] != v.We && world.LandReg_Occupant_Current[r] == v.They);
            offer.IsRequirement |= asks.Count > 0;
            offer.Add(Issue.AskOccupations, asks);
        }
        // Here our own occupations go the other way, and their goal decides which: to an ally who
        // fights an enemy of ours, or to the country that we depend on.
        if (world.Ctrs_Regions_I_Occupied[v.We] > 0 && (v.Alliance && v.WarsOnOurEnemies >= 1 || world.Ctrs_Is_DependsOn[v.We] == v.They))
            offer.Add(Issue.GiveOccupations, RegionsIn(world.GoalRegions(v.They), r => world.LandReg_Occupant_Current[r] == v.We));
    }

    static List<int> RegionsIn(int[] regions, Func<int, bool> suits) => [.. regions.Where(suits)];

    /// <summary>The first country that holds a part of its goal.</summary>
    void Country_Do_Determine_Opponent(int cID)
    {
        if (world.Ctrs_Enemies[cID] > 0 || world.Ctrs_ID_Of_Opponent[cID] >= 0) return;
        // If several hold a part of the goal, the lowest number wins. The search turns the shared
        // view to other pairs, so it must be set anew before an offer is composed.
        for (int o = 0; o < World.Scene_NumberOf_Countries; o++)
            if (o != cID && world.Ctrs_isAlive[o] && view.DL_Do_Set(cID, o).GoalHeldByThem > 0)
            {
                world.Country_Do_Set_Opponent(cID, o);
                return;
            }
    }
}
