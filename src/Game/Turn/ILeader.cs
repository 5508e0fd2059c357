namespace Game;

/// <summary>Who leads the countries without a player. The world tells him when it is their turn, and asks him what they say to an offer.</summary>
public interface ILeader
{
    IEnumerable<TurnStep> Play(int c);

    /// <param name="issues">Those parts of the offer that need a yes.</param>
    /// <param name="hints">What would change their mind.</param>
    bool Agrees(int r, int s, Offer offer, IEnumerable<OfferIssue> issues, List<Objection> hints);
}
