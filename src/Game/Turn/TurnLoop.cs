using System.Diagnostics;
using Engine;

namespace Game;

// From the end of a player's turn to the next player's turn: every country in its order.
partial class World
{
    /// <summary>The country in turn, and the player whose end of turn has started the others.</summary>
    public int TRN_P_WhoIs_Next, TRN_P_WhoIs_Initsiator;

    /// <summary>The player doesn't want to watch, or wants to stop at the next country while only watching.</summary>
    public bool TRN_P_Turn_Skipped, TRN_P_Turn_Stopped;

    readonly Stopwatch sinceFrame = new();

    internal enum After { HandOver, Close, Next, Play }

    /// <param name="last">The country that played last; -1 begins with a new turn.</param>
    public IEnumerator<Wait> LetCountriesPlay(int last)
    {
        sinceFrame.Restart();
        for (int countries = 1; ; countries++)
        {
            int c = last + 1;
            if (c == 0 || c >= Scene_NumberOf_Countries)
            {
                c = 0;
                BeginTurn();
            }
            TRN_P_WhoIs_Next = Scene_Country_Currenting_ID = Scene_Diplomacy_SelectedCountry_A_ID_Currenting = c;
            TRN_P_TechnologyResearched = false;
            if (Ctrs_isAlive[c]) StartTurnOf(c);

            var after = WhatComesAfter(c);
            // Nobody is left to whom the turn could go.
            if (countries >= Scene_NumberOf_Countries && (after is After.Next or After.Play) && Scene_GameMode_ID != 1
                && (Scene_NumberOf_Players_Alive <= 0 || Scene_NumberOf_Countries_Alive <= 0)) after = After.Close;

            if (after == After.Play)
                foreach (var wait in ComputerTurn(c)) yield return wait;
            if (after is After.Next or After.Play)
            {
                if (IsFrameDue()) yield return Wait.Frame;
                last = c;
                continue;
            }

            if (!TRN_P_Turn_Skipped) yield return Scene_WFS_001;
            if (after == After.HandOver && Scene.IsOn("SET_P_Other_0"))
            {
                Scene.MUI_P_MainPanel_Wait.Shown = true;
                Scene.Say(Scene.Texts.Warnings_Ss[16]);
                yield return new Wait(Seconds: .1f);
                SaveInSlot(SavedGames.Autosave);
                Scene.Panel<WarningStrip>().Hide();
            }
            yield return Scene.Run("trn p open/close");
            Scene.MUI_P_MainPanel_Wait.Shown = false;
            Scene.MapView.Regions_Do_Action(-1, "refresh colors of circles", Scene_Country_Currenting_ID, "land");
            Scene.MapView.Countries_Do_Refresh_Circles(-1);
            yield break;
        }
    }

    /// <summary>A whole turn at once, for games that nobody watches. All countries are led by the computer.</summary>
    public void PlayTurn()
    {
        Scene.TurnPanel.TRN_P_Main.Shown = TRN_P_Turn_Skipped = true;
        BeginTurn();
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
        {
            TRN_P_WhoIs_Next = Scene_Country_Currenting_ID = Scene_Diplomacy_SelectedCountry_A_ID_Currenting = c;
            if (!Ctrs_isAlive[c]) continue;
            StartTurnOf(c);
            foreach (var _ in ComputerTurn(c)) { }
        }
    }

    void BeginTurn()
    {
        Scene_Turn_ID++;
        Game_LastWar++;
        Scene.TurnPanel.TRN_P_Turn_Currenting_Txt.Text = Scene_Turn_ID.ToString();
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
            if (Ctrs_isAlive[c]) Ctrs_TurnsIn_WarPeace[c]++;
        for (int n = 0; n < Scene_NumberOf_News; n++)
            if (News_ID[n] != 0 && News_Turn[n] + 4 == Scene_Turn_ID) News_Do_Remove(n);
    }

    After WhatComesAfter(int c)
    {
        bool alive = Ctrs_isAlive[c], goesOn = Scene_Game_Params[1] == '+', watching = Scene_GameMode_ID == 1;
        if (!watching)
        {
            if (alive && (Ctrs_isPlayer[c] || c == TRN_P_WhoIs_Initsiator)) return After.HandOver;
            if (alive && goesOn && Scene_NumberOf_Players_Alive == 0 && Ctrs_Regions_Under_Control[TRN_P_WhoIs_Initsiator] <= 0) return After.HandOver;
            if (Ctrs_isPlayer[c] && Scene_NumberOf_Players_Alive <= 0 && !goesOn) return After.Close;
        }
        else if (TRN_P_Turn_Stopped && alive) return After.HandOver;
        if (Scene_NumberOf_Countries_Alive <= 0 && (watching || c == TRN_P_WhoIs_Initsiator && !goesOn)) return After.Close;
        return !alive || Game_Is_Tutorial ? After.Next : After.Play;
    }

    /// <summary>Even a turn that nobody watches gives the window a frame from time to time.</summary>
    bool IsFrameDue()
    {
        if (sinceFrame.ElapsedMilliseconds < 16) return false;
        sinceFrame.Restart();
        return true;
    }
}
