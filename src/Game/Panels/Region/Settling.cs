/*
 * Asks before land is settled or left, does it, and reports it on the map. The buttons ask Settle
 * or LeaveLand; their answers run Colonise or LeaveRegion, and a further question tells the result
 * if Tell returns true for the outcome.
 */
using Engine;

namespace Game;

// Land that nobody owns is settled, and land that is no use can be left.
partial class RegionPanel
{
    [Button("chp mtb colonise")] void AskToColonise() => Ask(Settle);
    [Button("chp mtb decolonise")] void AskToLeaveRegion() => Ask(LeaveLand);

    public Question Settle => With(G_Ico_Colonise, Heading.Settling, Phrase.Settle,
        new Answer(G_Ico_Colonise, Texts.Other_ColoniseRegion_S, Colonise) { Sound = AUD_Army_Moved_Walk }, Cancel) with
    { Title = TitleOfEvent };

    public Question LeaveLand => With(G_Ico_Ruin, Heading.LeavingLand, Phrase.LeavingLand, new Answer(G_Ico_Ruin, Texts.Other_LeaveRegion_S, LeaveRegion), Cancel) with { Title = TitleOfEvent };

    IEnumerator<Wait>? Colonise()
    {
        if (Game.MainScreen.Tell(World.Colonise(Own, Game.Selection.Shown))) TellColonised();
        return null;
    }

    IEnumerator<Wait>? LeaveRegion()
    {
        // The move is written twice, once for whatever world the check passes in and once for the
        // real one. Both must stay the same move, or the check would judge something else.
        DoUnlessItIsTheEnd(world => world.LeaveLand(Own, Game.Selection.Shown), reach: 1, () =>
        {
            if (Game.MainScreen.Tell(World.LeaveLand(Own, Game.Selection.Shown))) TellOnMap(With(G_Ico_Ruin, Heading.LandLeft, Phrase.LandLeft, Accept));
        });
        return null;
    }

    internal void TellColonised() => TellOnMap(With(G_Ico_Colonise, Heading.Settled, Phrase.Settled, Accept));

    /// <summary>The panel doesn't come back behind it.</summary>
    void TellOnMap(Question next)
    {
        // Closing comes first, so the message stands over the map and not over the panel.
        Close();
        Ask(next with { Title = TitleOfEvent });
    }
}
