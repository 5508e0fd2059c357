namespace Rules;

// Armies, missiles and planes are sent where the marks on the map promise something.
partial class World
{
    /// <summary>Who may settle may also just go.</summary>
    bool CanSend(int country, Errand errand, Site to, Arrival what)
    {
        bool mayLeave = errand.Weapon is null ? Leads(country, errand.From) && CanSetOut(errand.From, errand.How) : Governs(country, errand.From);
        return mayLeave && IsReady(errand) && WaysOf(errand).Any(way => way.To == to && (way.What == what || (way.What, what) == (Arrival.Colonise, Arrival.Move)));
    }

    /// <summary>Where nobody fights: what stands in the way has been answered.</summary>
    /// <param name="who">The places of the divisions that go. Null: all.</param>
    public Outcome Go(int country, Errand errand, Site to, Arrival what, int[]? who) => Do(CanSend(country, errand, to, what), () =>
    {
        var from = errand.From;
        if (what == Arrival.Deoccupy) Region_Do_DeOccupy(to.Region);
        if (what == Arrival.Colonise) Region_Do_Action(RegionAction.Colonise, to.Region, to.Ground, OwnerOfArmy(from));
        Army_Do_Move_Swap_Attack_Talk_neone(what == Arrival.Swap ? March.Swap : March.Move, from.Region, to.Region, from.Ground, to.Ground, who);
    });

    public Outcome Attack(int country, MoveMode how, Battle battle) =>
        Do(battle.BattleResult == BattleResult.None && CanSend(country, new(battle.From, how), battle.To, Arrival.Attack), battle.Fight);

    /// <summary>After a victory. The winner goes there first.</summary>
    public Outcome Take(int country, Spoils spoils, Battle battle) => Do(Leads(country, battle.From) && battle.CanTake && battle.SpoilsOnOffer().Contains(spoils), () =>
    {
        var (from, won, attacker) = (battle.From, battle.To, battle.Attacker.Country_ID);
        Army_Do_Move_Swap_Attack_Talk_neone(March.Move, from.Region, won.Region, from.Ground, won.Ground, battle.Who);
        if (spoils == Spoils.Occupy) Region_Do_Occupy(won.Region, attacker);
        if (spoils == Spoils.Free) Region_Do_DeOccupy(won.Region);
        if (spoils == Spoils.Conquer) Region_Do_Change_Owner(true, won.Region, attacker, LandReg_Owner_Currenting[won.Region]);
    });

    /// <param name="slot">Where the missile or plane stands.</param>
    /// <param name="strike">Its type; with the place that it aims at.</param>
    public Outcome Strike(int country, Errand errand, int slot, Site to, int strike, int epicentre)
    {
        if (errand.Weapon is not { } weapon || !Has(errand, slot) || !CanSend(country, errand, to, Arrival.Strike)) return Refusal.NotHere;
        if (!StrikesOnOffer(weapon, errand.Unit, errand.Target).Contains(strike)) return Refusal.NotHere;
        return Pay(country, PriceOfStrike(weapon, errand.Unit, strike),
            () => Region_Do_Accept_Strike(errand.From.Region, to.Region, slot, to.Ground, weapon, errand.Unit, strike, errand.Target, epicentre));
    }

    /// <summary>To another region. All that stands in both is ready again in the next turn.</summary>
    public Outcome Rebase(int country, Errand errand, int slot, int to) =>
        Do(Has(errand, slot) && CanSend(country, errand, Site.Land(to), Arrival.Rebase), () => MoveWeapon(errand.Weapon!.Value, errand.From.Region, to, slot));
}
