/*
 * Tells whether an offer that has waited can still be carried out as the world is now. IsRelevant
 * reads the sender and the offer from the letter's slot, then lets CanHappen judge its issues one
 * by one and CanThreaten the ultimatum. A single issue that fails makes the whole offer
 * irrelevant. Nothing is changed or remembered here, so the result holds just for the moment of
 * the call.
 */
namespace Game;

// The world goes on while an offer waits. What can't happen any more can only be put away.
partial class EventLetters
{
    /// <summary>A letter of a country that asks for an answer, or of an organization.</summary>
    bool IsRelevant(int c, int slot)
    {
        int[] ints = World._Data.Ctrs_Events_Int_Variables[c][slot];
        int sender = ints[0];
        // A letter of an organization depends on nothing but whether that organization is alive,
        // and its sender is no country number, so it must leave before the checks below.
        if (IsFromOrganization(c, slot)) return World.Orgs_Is_Alive[sender] == '+';
        var offer = World.ReadOffer(c, slot);
        // An offer without issues passes the middle test, and then the sender and the threat
        // decide.
        return World.Ctrs_isAlive[sender] && offer.Issues.All(issue => CanHappen(c, sender, offer, issue)) && CanThreaten(c, sender, Offer.Threat(offer.Ultimatum));
    }

    /// <summary>Nobody can end what has ended already.</summary>
    bool CanThreaten(int c, int sender, Issue threat)
    {
        var ties = World.Ctrs_Classes[c];
        // War can be threatened only while there is none, and a tie can be ended only while it
        // exists. Anything else, such as no threat, passes.
        return threat switch
        {
            Issue.War => !ties.Octrs_Has_War[sender],
            Issue.EndAlliance => ties.Octrs_Has_Alliance[sender],
            Issue.EndTrade => ties.Octrs_Has_Trade[sender],
            Issue.EndPact => ties.Octrs_Has_Pact[sender],
            Issue.EndPass => ties.Octrs_Has_Pass_MySide[sender],
            _ => true,
        };
    }

    /// <param name="c">Who has been asked.</param>
    /// <param name="s">Who has sent it.</param>
    bool CanHappen(int c, int s, Offer offer, OfferIssue issue)
    {
        var ties = World.Ctrs_Classes[c];
        // Peace within the same offer counts as peace already: for two countries at war, trade
        // together with peace can happen, trade alone can't. A negative overlord means that a
        // country is nobody's vassal.
        bool atWar = ties.Octrs_Has_War[s], inPeace = !atWar || offer.Has(Issue.Peace), areFree = World.Ctrs_Is_VassalOf[c] < 0 && World.Ctrs_Is_VassalOf[s] < 0;
        // For the issues about joining a war the amount holds the number of the country to fight.
        // JoinWar looks at the wars of the sender, AskJoinWar at those of the one asked.
        int third = (int)issue.Amount;
        return issue.Issue switch
        {
            Issue.Peace or Issue.Capitulate or Issue.DemandCapitulation => atWar,
            Issue.Vassalage => inPeace && areFree && World.Ctrs_Vassals[c] == 0,
            Issue.BecomeVassal => inPeace && areFree && World.Ctrs_Vassals[s] == 0,
            Issue.Release => inPeace && World.Ctrs_Is_VassalOf[c] == s,
            Issue.Freedom => inPeace && World.Ctrs_Is_VassalOf[s] == c,
            Issue.Alliance => inPeace && !ties.Octrs_Has_Alliance[s] && World.Ctrs_Is_VassalOf[s] != c,
            Issue.Trade => inPeace && !ties.Octrs_Has_Trade[s],
            Issue.Pact => inPeace && !ties.Octrs_Has_Pact[s],
            Issue.Pass => inPeace && !ties.Octrs_Has_Pass_MySide[s],
            Issue.JoinWar => !World.Ctrs_Classes[s].Octrs_Has_War[third],
            Issue.AskJoinWar => !ties.Octrs_Has_War[third],
            Issue.AskGold or Issue.AskProvision or Issue.AskRecruits => World.StockOf(c, issue.Issue) >= issue.Amount,
            Issue.AskRegions => issue.Regions.All(r => Holds(c, r, other: s)),
            Issue.GiveRegions => issue.Regions.All(r => Holds(s, r, other: c)),
            Issue.AskOccupations => issue.Regions.All(r => World.LandReg_Occupant_Current[r] == c && World.LandReg_Owner_Currenting[r] != s),
            Issue.GiveOccupations => issue.Regions.All(r => World.LandReg_Occupant_Current[r] == s && World.LandReg_Owner_Currenting[r] != c),
            Issue.WeLeave => issue.Regions.All(r => World.LandReg_Occupant_Current[r] == s),
            Issue.TheyLeave => issue.Regions.All(r => World.LandReg_Occupant_Current[r] == c),
            _ => true,
        };
    }

    /// <summary>It is theirs to give: nobody but the one who gets it has occupied it.</summary>
    bool Holds(int owner, int r, int other) => World.LandReg_Owner_Currenting[r] == owner && (World.LandReg_Occupant_Current[r] < 0 || World.LandReg_Occupant_Current[r] == other);
}
