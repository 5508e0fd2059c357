using Engine;

namespace Game;

// What waits for the country in turn, as a column of buttons at the edge of the map.
public sealed partial class EventsBar(GamePlayScr game) : GamePanel(game)
{
    internal void RefreshEventsBar(int country)
    {
        int count = 0;
        for (int slot = 0; slot < MUI_P_EVE_OUT.Length; slot++)
        {
            string parameters = World._Data.Ctrs_Events_String_Variables[country][slot][0];
            bool isUsed = MUI_P_EVE_OUT[slot].Shown = parameters.StartsWith('+');
            if (!isUsed) continue;
            count++;
            int[] ints = World._Data.Ctrs_Events_Int_Variables[country][slot];
            int[] items = [.. ints[3..10].Where(item => item != World.Nothing)];
            var color = parameters[1] switch { 'a' => Col_Event_Positive, '-' or 'r' => Col_Event_Negative, _ => Col_Event_Blue };
            if (items is [>= EventLetters.FirstNotice, ..]) color = Col_Event_Warning;
            MUI_P_EVE_OUT[slot].Color = color;
            MUI_P_EVE_FLG[slot].Picture = GamePlayScr.FlagPicture(parameters[2] == 'o' ? World.Org_Classes[ints[0]].Org_ID_Of_Flag : World.Ctrs_ID_Of_Flag[ints[0]]);
            MUI_P_EVE_ICO[slot].Picture = parameters[1] switch
            {
                'a' => G_Ico_Accept,
                'r' => G_Ico_Close,
                _ => items is [var only] ? PictureOfEvent(only) : G_Crn_Events,
            };
        }
        World.Ctrs_Events[country] = count;
        MUI_P_EVE_Panel.Shown = World.Ctrs_isPlayer[country] && count > 0;
        PlaceEvents(count);
    }

    internal string PictureOfEvent(int number) => number switch
    {
        900 => G_Ico_Capital,
        903 => G_Governances[World.Ctrs_ID_Of_SubGovernance[World.Scene_Country_Currenting_ID]],
        904 => G_Ideologies[World.Ctrs_ID_Of_SubIdeology[World.Scene_Country_Currenting_ID]],
        907 => G_Ico_SwordsBroken,
        908 => G_Ico_Army,
        909 => G_Ico_Recruits,
        910 => G_Ico_Gold,
        911 => G_Ico_Technologies,
        _ => LetterItem.Of(number)?.Picture ?? G_Crn_Events,
    };

    [Button("mui eve accept all")] void AcceptAllEvents() => Ask(AcceptAll);
    [Button("mui eve reject all")] void RejectAllEvents() => Ask(RejectAll);
    [Button("mui eve remove all")] void AskToRemoveEvents() => Ask(RemoveAll);

    public Question AcceptAll => Sure(49, Phrase(56), () => Game.EventLetters.Country_Do_Action_IE("events accept all"));
    public Question RejectAll => Sure(49, Phrase(57), () => Game.EventLetters.Country_Do_Action_IE("events reject all"));
    public Question RemoveAll => Sure(49, Phrase(58), Game.EventLetters.RemoveAllEvents);
}
