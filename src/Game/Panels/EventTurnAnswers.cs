using Engine;

namespace Game;

// The end of the turn, and answers to all that waits at once.
partial class GamePlayScr
{
    /// <summary>What the player hasn't answered is gone, and where he hasn't voted he ignores the offer.</summary>
    IEnumerator<Wait> EndTurn()
    {
        int c = Scene_Country_Currenting_ID;
        DropAllEvents(c);
        for (int o = 0; o < Scene_NumberOf_Organizations; o++)
        {
            if (Orgs_Is_Alive[o] != '+' || Orgs_Members[o][c] != '+') continue;
            var organization = Org_Classes[o];
            for (int k = 0; k < organization.Offers_IDs.Length; k++)
                if (organization.Offers_IDs[k] != Organization.NoOffer && organization.Offers_Votes[k][c] == '*')
                    Organization_Offer_Do_Vote(false, o, k, ref organization.Offers_Votes[k], c, "ignored");
        }
        yield return Run("trn p open/close");
    }

    void DropAllEvents(int country)
    {
        for (int slot = 0; slot < _Data.Ctrs_Events_String_Variables[country].Length; slot++) DropEvent(country, slot);
        RefreshEventsBar(country);
    }

    /// <summary>Runs beside the answer: it opens one event after the other.</summary>
    IEnumerator<Wait>? AnswerAllEvents(string action)
    {
        Tasks.Start(new FrameTask(Country_Do_Action_IE(action)));
        return null;
    }

    IEnumerator<Wait>? RemoveAllEvents()
    {
        DropAllEvents(Scene_Country_Currenting_ID);
        return null;
    }
}
