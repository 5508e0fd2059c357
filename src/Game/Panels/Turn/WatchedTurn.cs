using System.Diagnostics;
using Engine;

namespace Game;

// The others play before the player's eyes: a moment for each of their deeds, a frame for each country when he wants it faster, and none when he skips them.
partial class TurnPanel
{
    static readonly Wait Scene_WFS_001 = new(Seconds: .01f);

    /// <summary>The player doesn't want to watch.</summary>
    public bool TRN_P_Turn_Skipped;

#pragma warning disable RS0030 // It only tells when the window is due for a frame, and no rule.
    readonly Stopwatch sinceFrame = new();
#pragma warning restore RS0030

    IEnumerator<Wait> WatchOthers()
    {
        sinceFrame.Restart();
        foreach (var step in StepsOfOthers())
        {
            bool isLast = step is TurnStep.PlayerBegins or TurnStep.NobodyIsLeft;
            if (step == TurnStep.TurnBegins) TRN_P_Turn_Currenting_Txt.Text = World.Scene_Turn_ID.ToString();
            // To who only watches, no turn of a player ever comes.
            if (step == TurnStep.TurnBegins && Watches) Game.MapView.Colors.Countries.Choose();
            if (step == TurnStep.CountryBegins) Game.MapView.ForgetSteps(World.Scene_Country_Currenting_ID);
            if (!TRN_P_Turn_Skipped && step == TurnStep.CountryBegins)
            {
                ShowCountryInTurn(World.Scene_Country_Currenting_ID);
                yield return Wait.Frame;
                sinceFrame.Restart();
            }
            else if (!TRN_P_Turn_Skipped && !IsFaster && (isLast || step == TurnStep.CountryActs)) yield return Scene_WFS_001;
            else if (!isLast && IsFrameDue()) yield return Wait.Frame;

            if (isLast) Game.EndedTurn = null;
            bool saves = step == TurnStep.PlayerBegins && Game.Autosaves;
            if (saves && !IsAsked())
            {
                Game.MUI_P_MainPanel_Wait.Shown = true;
                Say(Warning.Autosaving);
                yield return new Wait(Seconds: .1f);
                if (IsAsked()) Game.Panel<WarningStrip>().Hide();
            }
            // The cross of the window has asked something, and nothing takes the place of that.
            while (isLast && IsAsked()) yield return Wait.Frame;
            // Before the game is saved, or who loads it would be told again. In the same frame, or who leaves meanwhile never would be.
            if (isLast) winner = World.TakeWinner();
            if (!saves) continue;
            Game.Autosave();
            Game.Panel<WarningStrip>().Hide();
        }
        // Something went wrong.
        if (Game.Panel<LoadingScreen>().IsOpen) yield break;
        yield return Run("trn p others have played");
        Game.MUI_P_MainPanel_Wait.Shown = false;
    }

    bool IsAsked()
    {
        if (!Game.Panel<QuestionDialog>().IsOpen) return false;
        Game.MUI_P_MainPanel_Wait.Shown = false;
        return true;
    }

    /// <summary>A mistake in their rules must not hold the player: he gets the game back as it was when he ended his turn.</summary>
    IEnumerable<TurnStep> StepsOfOthers()
    {
        using var steps = World.LetCountriesPlay(World.Scene_Country_Currenting_ID).GetEnumerator();
        while (true)
        {
            try
            {
                if (!steps.MoveNext()) yield break;
            }
            catch (Exception error) when (Stage.KeepsGoing && Game.EndedTurn is { } turn)
            {
                Stage.Log.Trouble(error);
                Game.TakeTurnBack(turn);
                yield break;
            }
            yield return steps.Current;
        }
    }

    /// <summary>Even a turn that nobody watches gives the window a frame from time to time.</summary>
    bool IsFrameDue()
    {
        if (sinceFrame.ElapsedMilliseconds < 16) return false;
        sinceFrame.Restart();
        return true;
    }
}
