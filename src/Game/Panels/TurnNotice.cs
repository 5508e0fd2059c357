/*
 * Fills and shows two notices of the action menu: OpenTurnNotice for a turn that begins,
 * OpenEndNotice for the end of the game. Both use ShowNotice for the window and its background.
 * OpenEndNotice reads ACT_P_Issue_Type and ACT_P_Issue_ID, so these must be set before it runs;
 * its buttons lead back to play, to watching or to the main menu.
 */
using Engine;

namespace Game;

// Greets the player when his turn begins, and tells how the game has ended.
partial class ActionMenu
{
    void OpenTurnNotice(string note)
    {
        ShowNotice(ACT_P_M3_Main);
        int country = World.Scene_Country_Currenting_ID;
        ACT_P_M3_Title_TXT.Text = Texts.Other_Turn_S + World.Scene_Turn_ID;
        ACT_P_M3_Note_Txt.Text = note;
        ACT_P_M3_Country_Flag.Picture = GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[country]);
        ACT_P_M3_Country_Name.Text = World.Country_Do_Return_Name(country);
    }

    /// <summary>Nothing else is shown beside it, and the map lies in the dark.</summary>
    void ShowNotice(Window notice)
    {
        notice.Shown = Game.MainScreen.MUI_P_MainPanel_BG.Shown = true;
        Game.MainScreen.MUI_P_MainPanel_BG.Color = Pause.behindWindows;
        Game.MainScreen.MUI_P_MainPanel_Flag.Shown = Game.MainScreen.MUI_P_MainPanel_Buttons.Shown = false;
    }

    IEnumerator<Wait> OpenEndNotice()
    {
        bool isOwn = ACT_P_Issue_ID == World.Scene_Country_Currenting_ID;
        // The first value is the place of title and note in Texts, the last the places of the
        // buttons to show. Any type but the two named counts as a win: with country 4 as the issue
        // while country 2 has the turn, it is 3, and the wreath stays hidden.
        var (which, color, answers) = ACT_P_Issue_Type switch
        {
            "no countries" => (0, Col_Event_Negative, new[] { 2 }),
            "no players" => (1, Col_Event_Negative, [1, 2]),
            _ => (isOwn ? 2 : 3, isOwn ? Col_Event_Positive : Col_Event_Blue, [0, 1, 2]),
        };
        ShowNotice(ACT_P_M6_Main);
        ACT_P_M6_SubTitle_TXT.Text = Texts.ACT_P_M6_SubTitles_Ss[which];
        ACT_P_M6_SubTitle_CLR.Color = color with { A = .5f };
        ACT_P_M6_Note_Txt.Text = Texts.ACT_P_M6_Notes_Ss[which];
        ACT_P_M6_Country_Flag.Picture = GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[ACT_P_Issue_ID]);
        ACT_P_M6_Country_Name.Text = World.Country_Do_Return_Name(ACT_P_Issue_ID);
        ACT_P_M6_Wreath.Shown = which == 2;
        for (int i = 0; i < 3; i++)
        {
            ACT_P_M6_Buttons_TXTs[i].Text = Texts.ACT_P_M6_Buttons_Ss[i];
            ACT_P_M6_Buttons_GOBs[i].Shown = answers.Contains(i);
            // The buttons can be seen at once, but stay off until the wait below has passed.
            ACT_P_M6_Buttons_GOBs[i].Off = true;
        }
        // A press meant for the map doesn't end the game.
        yield return new Wait(Seconds: 1.25f);
        foreach (var button in ACT_P_M6_Buttons_GOBs) button.Off = false;
    }

    [Button("act m6 button a")]
    IEnumerator<Wait> GoOnPlaying()
    {
        yield return Run("act open/close");
    }

    [Button("act m6 button b")]
    IEnumerator<Wait> GoOnWatching()
    {
        // The mode is set before the main screen is told of the change, and the notice closes
        // last.
        World.Scene_GameMode_ID = 1;
        Game.MainScreen.GameMode_Changed();
        yield return Run("act open/close");
    }

    [Button("act m6 button c")]
    void EndWithMenu() => Game.GoTo(MainMenuScr.Pictures, () => new MainMenuScr(Stage), World.Scene_Map_ID);
}
