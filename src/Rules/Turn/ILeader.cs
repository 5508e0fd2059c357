namespace Rules;

/// <summary>Who leads the countries without a player. The world tells him when it is their turn, and asks him what they say to offers.</summary>
public interface ILeader
{
    IEnumerable<TurnStep> Play(int c);

    /// <param name="issues">Those parts of the offer that need a yes.</param>
    /// <param name="hints">What would change their mind.</param>
    bool Agrees(int r, int s, Offer offer, IEnumerable<OfferIssue> issues, List<Objection> hints);

    /// <summary>Whether they agree to what an organization has decided to offer them.</summary>
    bool Country_OrganizationOffer_Do_Check_If_Can_Accept(int c, Decision decision);
}
