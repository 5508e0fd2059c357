using Engine;

namespace Game;

// The end of the turn, and answers to all that waits at once.
partial class EventLetters
{
    /// <summary>What the player hasn't answered is gone, and where he hasn't voted he ignores the offer.</summary>
    internal IEnumerator<Wait> DropLettersAndEndTurn()
    {
        int c = World.Scene_Country_Currenting_ID;
        DropAllEvents(c);
        for (int o = 0; o < World.Scene_NumberOf_Organizations; o++)
        {
            if (!World.IsOrganization(o) || !World.IsMember(o, c)) continue;
            var organization = World.Org_Classes[o];
            for (int k = 0; k < organization.Offers_IDs.Length; k++)
                if (organization.Offers_IDs[k] != Decision.None && (Vote)organization.Offers_Votes[k][c] == Vote.NotYet)
                    World.Organization_Offer_Do_Vote(o, k, ref organization.Offers_Votes[k], c, Vote.Ignored);
        }
        yield return Run("trn p open/close");
    }

    void DropAllEvents(int country)
    {
        World.DropEvents(country);
        Game.EventsBar.RefreshEventsBar(country);
    }

    internal IEnumerator<Wait>? RemoveAllEvents()
    {
        DropAllEvents(World.Scene_Country_Currenting_ID);
        return null;
    }
}
