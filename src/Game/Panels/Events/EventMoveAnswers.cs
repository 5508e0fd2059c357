using Engine;

namespace Game;

// What the answers do while the player shows an army where to go.
partial class Questions
{
    IEnumerator<Wait> ColoniseAndMove()
    {
        World.Region_Do_Action("colonise", Game.Selection.Scene_Region_Selected_B_ID_Currenting, Game.Selection.CH_P_MoveMode_IsToRegion_Type_LandOrSea, Game.Selection.CH_P_MoveMode_IsForCountry_ID);
        MoveThere();
        TellColonised();
        yield break;
    }

    IEnumerator<Wait> MoveWithoutColonising()
    {
        MoveThere();
        Game.MainScreen.RefreshMainBar(World.Scene_Country_Currenting_ID);
        yield break;
    }

    void MoveThere()
    {
        World.Army_Do_Move_Swap_Attack_Talk_neone("move", Game.Selection.Shown, Game.Selection.Scene_Region_Selected_B_ID_Currenting, Game.Selection.ShownKind, Game.Selection.CH_P_MoveMode_IsToRegion_Type_LandOrSea, onlyChosen: true);
        Game.Selection.EndMove(isCancelled: false);
    }

    Answer AskForPassage => new(G_Ico_Pass, Texts.Other_RequestArmypassPact_S, RequestPassage);

    /// <summary>The dialog tells at once what they say to it, and the player goes on showing the way.</summary>
    IEnumerator<Wait> RequestPassage()
    {
        var offer = new Offer();
        offer.Add(Issue.Pass);
        var answer = World.Country_DiplomaticOffer_Do_Receive(EVE_P_Issue_SenderOfOffer_ID, Game.Selection.CH_P_MoveMode_IsForCountry_ID, offer);
        Game.Selection.BeginMove(Game.Selection.Shown, Game.Selection.ShownKind);
        Ask(answer.IsSent ? About(21, Phrase(2), Accept) : answer.IsRefused ? About(20, Phrase(1), Accept) : About(1, $"{Phrase(0)}\n\n{Phrase(5)}", Accept));
        yield break;
    }
}
