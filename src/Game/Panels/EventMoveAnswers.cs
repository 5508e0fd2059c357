/*
 * Finishes or continues the choice of an army's destination once the player has answered a
 * question about it. MoveThere is the shared step: it orders the army from the open region to the
 * selected one, takes the points away and ends the mode. Asking for passage leaves the mode on and
 * shows the points again.
 */
using Engine;

namespace Game;

// What the answers do while the player shows an army where to go.
partial class GamePlayScr
{
    IEnumerator<Wait> ColoniseAndMove()
    {
        Region_Do_Action("colonise", Scene_Region_Selected_B_ID_Currenting, CH_P_MoveMode_IsToRegion_Type_LandOrSea, CH_P_MoveMode_IsForCountry_ID);
        MoveThere();
        TellColonised();
        // Nothing waits here, but without a yield the method would be no iterator and would have
        // to return one.
        yield break;
    }

    IEnumerator<Wait> MoveWithoutColonising()
    {
        MoveThere();
        CH_P_MTB_Button_MoveArmy_Cancel_GOB.Shown = false;
        // No TellColonised follows here, so the main bar is brought back and refreshed in this
        // method itself.
        MUI_P_MainPanel_Flag.Shown = MUI_P_MainPanel_Buttons.Shown = true;
        RefreshMainBar(Scene_Country_Currenting_ID);
        yield break;
    }

    void MoveThere()
    {
        Army_Do_Move_Swap_Attack_Talk_neone("move", Shown, Scene_Region_Selected_B_ID_Currenting, ShownKind, CH_P_MoveMode_IsToRegion_Type_LandOrSea);
        Region_Do_Action("chp move points off", CH_P_MoveMode_IsFromRegion_ID, CH_P_MoveMode_IsFromRegion_Type_LandOrSea, 0);
        CH_P_MoveMode_IsOn = false;
    }

    Answer AskForPassage => new(G_Ico_Pass, Texts.Other_RequestArmypassPact_S, RequestPassage) { KeepsOpen = true };

    /// <summary>The dialog tells at once what they say to it, and the player goes on showing the way.</summary>
    IEnumerator<Wait> RequestPassage()
    {
        var offer = new Offer();
        offer.Add(Issue.Pass);
        var answer = Country_DiplomaticOffer_Do_Receive(EVE_P_Issue_SenderOfOffer_ID, CH_P_MoveMode_IsForCountry_ID, offer);
        Tell(answer.IsSent ? About(21, Phrase(2), Accept) : answer.IsRefused ? About(20, Phrase(1), Accept) : About(1, $"{Phrase(0)}\n\n{Phrase(5)}", Accept));
        Region_Do_Action("chp move points on", Shown, ShownKind, 0);
        CH_P_MTB_Button_MoveArmy_Cancel_GOB.Shown = false;
        yield break;
    }
}
