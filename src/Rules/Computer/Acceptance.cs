/*
 * Judges an offer issue by issue from the side of the country that is asked, and notes what might
 * have turned a refusal round. Agrees fills a PairView with receiver, sender and offer; the switch
 * over the issues then sends each one to its own test, which weighs the state of the two countries
 * against the rest of the offer. Pays is the common measure of gold and provision. Hint sees the
 * refused issues alone and repeats conditions of the Accepts and Gives methods, so a changed
 * condition or price there needs the same change in Hint.
 */
namespace Rules;

// Whether a country led by the computer agrees to one part of an offer. Of each list the first condition that holds is enough.
partial class Computer
{
    /// <summary>Of the receiver, who may be asked while another offer is still being made.</summary>
    readonly Stack<PairView> restingViews = new();

    /// <summary>
    /// Adds to the caller's list and leaves what is already in it. With no issues nothing is
    /// refused, so the answer is true.
    /// </summary>
    public bool Agrees(int r, int s, Offer offer, IEnumerable<OfferIssue> issues, List<Objection> hints)
    {
        // The view leaves the stack while it is in use, so a call made in the meantime takes
        // another one or makes its own, and cannot overwrite this pair.
        var v = restingViews.TryPop(out var rested) ? rested : new PairView(world);
        v.DL_Do_Set(r, s, offer);
        // Checking goes on after the first refusal because the hints need all refused issues. The
        // array fixes the result while the view still holds this pair.
        OfferIssue[] refused = [.. issues.Where(issue => !Country_DiplomaticOffer_Do_Check_If_Can_Accept(v, issue))];
        // Who goes on fighting sells nothing.
        bool fightsOn = refused.Any(issue => issue.Issue == Issue.Peace);
        // When peace is among the refused issues the hints for the others are dropped. At most two
        // are added, in the order of the issues; if gold, a pact and trade are refused, gold gives
        // None and the other two may fill both places.
        hints.AddRange(refused.Where(issue => !fightsOn || issue.Issue == Issue.Peace).Select(issue => Hint(v, issue)).Where(hint => hint != Objection.None).Take(2));
        // The view goes back after the hints have been read from it; any earlier and another call
        // could refill it.
        restingViews.Push(v);
        return refused.Length == 0;
    }

    /// <summary>It follows no reason here: one time in three it agrees.</summary>
    public bool Country_OrganizationOffer_Do_Check_If_Can_Accept(int c, Decision decision) => world.dice.From(0, 101) >= 66;

    /// <summary>What would help.</summary>
    static Objection Hint(PairView v, OfferIssue issue)
    {
        // A price for a region is named just when a single one is asked, as GivesRegion sells no
        // more than one at a time for Price.AnyRegion.
        bool isAlone = v.Offer.Regions(Issue.AskRegions).Length == 1 && !v.IsHostile;
        // The first matching arm wins. An ally would also match the general arm for regions, so
        // the arm with the ally's price has to stand before it.
        return issue.Issue switch
        {
            Issue.Vassalage when v.Us.Ctr_Is_RebellionedAgainst == v.They => Objection.Independence,
            Issue.Trade when v.NeighbourBetween && !v.IsHostile => Objection.PriceOfTrade,
            Issue.Pact when v.Peace && !v.TheyAreOurOpponent && !Pays(v, Price.Pact) && !v.IsHostile => Objection.PriceOfPact,
            Issue.Pass when v.Peace && !v.TheyAreOurOpponent && !Pays(v, Price.Passage) && !v.IsHostile => Objection.PriceOfPassage,
            Issue.AskRegions when v.Peace && v.Alliance && !Pays(v, Price.AnyRegionForAlly) && isAlone => Objection.PriceOfRegionForAlly,
            Issue.AskRegions when v.Peace && !Pays(v, Price.AnyRegion) && isAlone => Objection.PriceOfRegion,
            Issue.Peace when v.TurnsOfWarOrPeace <= 1 && v.OccupiedByThem >= 1 && v.OccupiedByThem > v.OurRegionsLeft => Objection.OccupiedRegions,
            Issue.Peace when v.TurnsOfWarOrPeace <= 1 && v.OurLosses > 0 && v.Offer.Regions(Issue.GiveRegions).Length < v.OurLosses => Objection.LostRegions,
            _ => Objection.None,
        };
    }

    /// <param name="v">We are asked, they ask.</param>
    bool Country_DiplomaticOffer_Do_Check_If_Can_Accept(PairView v, OfferIssue issue) => issue.Issue switch
    {
        Issue.Alliance => AcceptsAlliance(v),
        Issue.Trade => AcceptsTrade(v),
        Issue.Pact => AcceptsPact(v),
        Issue.Pass => AcceptsPass(v),
        Issue.Peace => AcceptsPeace(v),
        Issue.Vassalage => v.WeCapitulate && v.AtWar
            || v.IsRequirement && v.NeighbourBetween && v.TheirSize >= (v.AtWar ? 6 : 10) * v.OurSize && v.Us.Ctr_Is_RebellionedAgainst != v.They,
        Issue.DemandCapitulation => v.WeCapitulate,
        Issue.Freedom => v.IsRequirement && v.TheyAreBigger(1.5f),
        Issue.JoinWar => AcceptsHelp(v, (int)issue.Amount),
        Issue.AskJoinWar => Helps(v, (int)issue.Amount),
        Issue.AskGold => v.WeSurrender || AcceptsPrice(v, Stock.Gold, issue.Amount, v.FairGold),
        Issue.AskProvision => AcceptsPrice(v, Stock.Provision, issue.Amount, v.FairProvision),
        Issue.AskRecruits => AcceptsPrice(v, Stock.Recruits, issue.Amount, v.FairRecruits),
        Issue.AskRegions => issue.Regions.Length > 0 && issue.Regions.All(r => GivesRegion(v, r)),
        Issue.AskOccupations => issue.Regions.Length > 0 && issue.Regions.All(r => GivesOccupation(v, r)),
        Issue.TheyLeave => issue.Regions.Length > 0 && issue.Regions.All(r => Leaves(v, r)),
        Issue.Capitulate or Issue.GiveRegions or Issue.GiveOccupations or Issue.WeLeave => true,
        _ => IssueRule.Of(issue.Issue).IsGift,
    };

    /// <summary>
    /// Capitulation counts here during a war with them, while a vassal gives in at any time.
    /// </summary>
    static bool GivesIn(PairView v) => v.WeAreVassal || v.WeCapitulate && v.AtWar;

    static bool AcceptsAlliance(PairView v)
    {
        if (GivesIn(v)) return true;
        if (!v.Peace) return false;
        // A war of theirs on one of our enemies replaces both the trade and the price.
        if (v.WarsOnOurEnemies >= 1 && v.IsClear(2)) return true;
        // Without trade no price helps. Each price has its own limit for IsClear, from 0 to 2, so
        // an offer that meets just Price.Alliance fails as soon as IsClear(0) does.
        return v.Trade && (Pays(v, Price.Alliance) && v.IsClear(0) || Pays(v, Price.AllianceDespiteOneWar) && v.IsClear(1) || Pays(v, Price.AllianceDespiteTwoWars) && v.IsClear(2));
    }

    static bool AcceptsTrade(PairView v)
    {
        if (GivesIn(v)) return true;
        if (!v.Peace) return false;
        // Neighbours at peace need neither size nor payment. Others go on to the next line, where
        // a neighbour between the two is required.
        if (v.AreNeighbours && !v.IsHostile) return true;
        return v.NeighbourBetween && (v.TheyAreBigger(1.5f) && !v.IsHostile || Pays(v, Price.Trade) && v.IsClear(2));
    }

    /// <summary>
    /// Being a vassal does not settle a pact, so GivesIn is not used here.
    /// </summary>
    static bool AcceptsPact(PairView v)
    {
        if (v.WeCapitulate && v.AtWar) return true;
        if (!v.Peace) return false;
        // This returns at once: size, alliance or payment cannot win a pact for our opponent. It
        // takes two enemies of ours, and trade loosens the limit from IsClear(2) to IsClear(3).
        if (v.TheyAreOurOpponent) return v.OurEnemies >= 2 && (v.IsClear(2) || v.Trade && v.IsClear(3));
        return v.TheyAreBigger(1.25f) || v.Trade && v.IsClear(3) || v.Alliance && !v.IsHostile || Pays(v, Price.Pact) && !v.IsHostile;
    }

    static bool AcceptsPass(PairView v)
    {
        if (GivesIn(v)) return true;
        if (!v.Peace) return false;
        // They fight neither our vassals nor our owner. Two of the ways below depend on it.
        bool sparesOurs = v.WarsOnVassals == 0 && v.WarsOnOwner == 0;
        if (v.Trade && v.Pact && Pays(v, Price.PassageOfPartner) && sparesOurs) return true;
        if (v.Pact && !v.IsHostile && (Pays(v, Price.Passage) || v.Alliance || v.Trade && v.TheirEnemies >= 1)) return true;
        if (v.Alliance && v.WarsOnAllies is 1 or 2 && sparesOurs) return true;
        // Without pact or alliance the full price is left. Our opponent is shut out here, but not
        // from the ways above that rest on a pact or an alliance.
        return !v.TheyAreOurOpponent && Pays(v, Price.Passage) && !v.IsHostile;
    }

    bool AcceptsPeace(PairView v)
    {
        // TheyDefend is below 0 when there is nobody, so it is tested before it serves as an
        // index.
        int turns = v.TurnsOfWarOrPeace, defended = v.TheyDefend;
        if (v.WeSurrender || v.WeCapitulate) return true;
        if (defended >= 0 && world.Ctrs_isAlive[defended] && !v.Us.Octrs_Has_War[defended]) return true;
        // In the first turn holding our own is enough: with 3 regions left and 3 occupied by them
        // peace is accepted, with 2 and 3 it is not. Otherwise the regions given must cover the
        // loss: 10 at the start and an OurSize of 8 ask for 2. If nothing has been lost, 0 given
        // is enough.
        if (turns <= 1 && (v.OurRegionsLeft >= 1 && v.OurRegionsLeft >= v.OccupiedByThem
            || v.Offer.Regions(Issue.GiveRegions).Length >= v.Us.Octrs_Data_War_NumOfRegions_AtStart[v.They] - v.OurSize)) return true;
        if (turns >= 1 && v.OurSize <= 2 && v.TheyAreBigger(4)) return true;
        if (v.Offer.Has(Issue.BecomeVassal)) return true;
        // While they are at war with our owner, none of these reasons counts, however long the war
        // or large the enemy.
        if (v.WarsOnOwner == 0)
        {
            if (v.TheyAreBigger(1.25f) && (turns >= 10 || turns >= 5 && v.TheirEnemies >= 2)) return true;
            if (world.Ctrs_Is_VassalOf[v.They] >= 0 && v.TheirSize >= 3 * v.OurSize) return true;
            if (turns >= 3 && v.IsRequirement && v.TheyAreBigger(2)) return true;
            if (v.TheyAreBigger(1.25f) && v.WarsOnOurEnemies >= 1 && v.WarsOnAllies <= 3) return true;
        }
        // The size belongs to the first half alone. With 90 percent occupied and 40 held by them
        // they must also be bigger by 1.25; with 95 and 25 size no longer matters.
        return v.TheyAreBigger(1.25f) && v.OurOccupiedPercent >= 85 && v.OurPercentHeldByThem >= 40 || v.OurOccupiedPercent >= 95 && v.OurPercentHeldByThem >= 25;
    }

    /// <summary>They would fight on our side against a third country.</summary>
    bool AcceptsHelp(PairView v, int third)
    {
        // The number comes from the amount of the issue and is used as an index below, so anything
        // that is no country is refused first.
        if (!World.IsCountry(third)) return false;
        // One of these is enough: we already fight the third, we are a vassal, the same offer asks
        // us to fight the third and it is our suzerain, or it is our opponent.
        if (v.Us.Octrs_Has_War[third] || v.WeAreVassal || v.Offer.Has(Issue.AskJoinWar, third) && world.Ctrs_Is_VassalOf[v.We] == third || world.Ctrs_ID_Of_Opponent[v.We] == third) return true;
        // Otherwise the help must not be aimed at our suzerain, our vassal or our ally.
        return v.TheirSize >= v.OurSize && v.IsRequirement && world.Ctrs_Is_VassalOf[v.We] != third && world.Ctrs_Is_VassalOf[third] != v.We && !v.Us.Octrs_Has_Alliance[third];
    }

    /// <summary>We would fight on their side against a third country.</summary>
    bool Helps(PairView v, int third)
    {
        if (!World.IsCountry(third)) return false;
        // An offer that also brings them into the war counts as if they fought already.
        bool joined = v.Them.Octrs_Has_War[third] || v.Offer.Has(Issue.JoinWar, third);
        if (v.WeAreVassal && (joined || v.IsRequirement && v.TheyAreBigger(1.25f))) return true;
        // From here on nobody fights alone for them; the vassal's requirement above was the one
        // exception.
        if (!joined) return false;
        int regions = v.Offer.Regions(Issue.GiveRegions).Length, size = v.OurSize, sizeOfThird = world.Ctrs_Regions_Under_Control[third];
        // A war for payment is open to a country without a suzerain, and not against its own
        // vassal. The more enemies we have the dearer it gets, and with three or more none of
        // these ways is left.
        if (world.Ctrs_Is_VassalOf[v.We] == -1 && world.Ctrs_Is_VassalOf[third] != v.We)
        {
            if (v.OurEnemies <= 1 && v.Alliance && Pays(v, Price.WarBesideAlly)) return true;
            // With a size of 10 they must have at least 10. Then either they stay below 15 and
            // pay, or the third stays below 13 and exactly one region is given.
            if (v.OurEnemies == 0 && v.IsRequirement && v.TheirSize >= size && (1.5f * size > v.TheirSize && Pays(v, Price.WarForBigger) || 1.3f * size > sizeOfThird && regions == 1)) return true;
            // With a size of 10 and two regions given, a third of 12 is accepted without payment,
            // and one of 14 with it.
            if (v.OurEnemies == 2 && regions >= 2 && (1.25f * size > sizeOfThird || 1.5f * size > sizeOfThird && Pays(v, Price.ThirdWar))) return true;
        }
        // Whoever has a suzerain may still turn against it, if the third is that suzerain and we
        // trade in peace with those who ask.
        return world.Ctrs_Is_VassalOf[v.We] == third && v.Peace && v.Trade && (v.IsRequirement || v.TheirSize >= sizeOfThird && v.Pact);
    }

    /// <summary>
    /// A vassal pays beyond the fair amount as long as the stock covers it: 500 asked with 300 fair
    /// is refused by others, but given by a vassal who has 500.
    /// </summary>
    bool AcceptsPrice(PairView v, Stock stock, float asked, float fair) => v.WeAreVassal && world.StockOf(v.We, stock) >= asked || asked <= fair;

    /// <summary>
    /// Runs once for each region asked. Apart from isTheirs the tests weigh the whole offer, so
    /// they come out alike for all regions of the list.
    /// </summary>
    bool GivesRegion(PairView v, int r)
    {
        int asks = v.Offer.Regions(Issue.AskRegions).Length, back = v.OurRegionsLeft, gives = v.Offer.Regions(Issue.GiveRegions).Length;
        bool isTheirs = world.LandReg_Owner_First[r] == v.They;
        if (v.WeSurrender || v.WeCapitulate || gives >= asks) return true;
        if (v.WeAreVassal && (isTheirs || v.IsRequirement)) return true;
        // Exchange by first owner: if two of the regions asked were first theirs and two of those
        // given were first ours, the swap is even.
        int theirsAsked = v.Offer.Regions(Issue.AskRegions).Count(region => world.LandReg_Owner_First[region] == v.They);
        int oursGiven = v.Offer.Regions(Issue.GiveRegions).Count(region => world.LandReg_Owner_First[region] == v.We);
        if (v.Peace && theirsAsked >= 1 && theirsAsked == oursGiven) return true;
        if (v.Alliance && isTheirs && (v.WarsOnAllies <= 3 && v.WarsOnVassals == 0 && v.WarsOnOwner == 0 && v.WarsOnOurEnemies >= 1
            || v.IsClear(0) || Pays(v, Price.RegionForAlly, asks) && v.IsClear(2))) return true;
        if (v.Peace && isTheirs && v.IsRequirement && (v.TheyAreBigger(1.25f) && v.IsClear(2) || Pays(v, Price.RegionOfTheirs, asks) && v.IsClear(0))) return true;
        // Counts the wars we are already in that they would join. Each pays for one region, so two
        // regions need two such wars.
        int joined = v.Offer.Issues.Count(issue => issue.Issue == Issue.JoinWar && v.Us.Octrs_Has_War[(int)issue.Amount]);
        if (v.Peace && joined >= 1 && joined >= asks) return true;
        if (isTheirs && (v.Offer.Ultimatum == Ultimatum.EndPass || v.Offer.Ultimatum == Ultimatum.EndAlliance && v.TheyAreBigger(1.25f))) return true;
        // With 3 of our regions left, 2 are given; with 2 left, 2 are given just under the
        // ultimatum that ends the pass. The third way needs one region left and a much bigger
        // country that requires it.
        if (back > asks || back == asks && v.Offer.Ultimatum == Ultimatum.EndPass || v.TheyAreBigger(1.5f) && v.IsRequirement && back >= 1) return true;
        if (v.Offer.Regions(Issue.GiveOccupations).Length > asks) return true;
        // The last way sells a region whoever owned it first. Hint names these same two prices.
        return v.Peace && asks == 1 && !v.IsHostile && (Pays(v, Price.AnyRegion) || v.Alliance && Pays(v, Price.AnyRegionForAlly));
    }

    bool GivesOccupation(PairView v, int r)
    {
        int asks = v.Offer.Regions(Issue.AskOccupations).Length, back = v.OurRegionsLeft, owner = world.LandReg_Owner_Currenting[r];
        // Regions given may outnumber the occupations asked, while occupations given are matched
        // for an equal number. The price is multiplied by the number asked, so three occupations
        // cost three times Price.Occupation.
        return v.WeSurrender || v.WeCapitulate || v.WeAreVassal || v.Offer.Regions(Issue.GiveOccupations).Length == asks || back >= asks
            || v.Peace && owner >= 0 && world.Ctrs_Is_VassalOf[owner] == v.They || v.Offer.Regions(Issue.GiveRegions).Length >= asks
            || v.OurEnemies == 0 && v.OccupiedByThem == 0 && Pays(v, Price.Occupation, asks) || v.Peace && back == v.OccupiedByThem;
    }

    bool Leaves(PairView v, int r)
    {
        int asks = v.Offer.Regions(Issue.TheyLeave).Length, owner = world.LandReg_Owner_Currenting[r];
        // A region without an owner has a number below 0, which must not reach the array.
        bool isOfTheirVassal = owner >= 0 && world.Ctrs_Is_VassalOf[owner] == v.They;
        // More regions must be left than we are to leave: 3 left for 2 asked is enough, 2 for 2 is
        // not.
        if (v.WeSurrender || v.WeCapitulate || v.WeAreVassal || v.Offer.Regions(Issue.GiveRegions).Length >= asks
            || v.Offer.Regions(Issue.GiveOccupations).Length >= asks || v.OurRegionsLeft > asks) return true;
        // These ways need peace, and the region must belong to them or to their vassal. For
        // payment it must be their own, and our size must exceed the number we leave.
        return v.Peace && (isOfTheirVassal && v.TheyAreBigger(1.25f) && v.IsRequirement || v.Alliance && (isOfTheirVassal || owner == v.They)
            || v.OurSize > asks && owner == v.They && Pays(v, Price.Leaving, asks));
    }

    /// <summary>Whether their offer brings enough.</summary>
    static bool Pays(PairView v, Price what, int times = 1) =>
        v.Offer.Amount(Issue.GiveGold) >= Prices.Of(what).Gold * times && v.Offer.Amount(Issue.GiveProvision) >= Prices.Of(what).Provision * times;
}
