using Engine;

namespace Game;

// What the player pays, and the counters that shine up when a stock changes.
partial class MainScreen
{
    Label[] TXT_Change = [];
    Color TXT_Change_Color_Native;
    FrameTask? TXT_Change_Coroutine;

    /// <summary>Takes the price from the country in turn, or says that there isn't enough. With the arcade switch nothing costs.</summary>
    public bool Pay(float gold, float recruits)
    {
        int c = World.Scene_Country_Currenting_ID;
        if (!CanPay(gold, recruits))
        {
            Game.Say(Texts.Warnings_Ss[4]);
            return false;
        }
        if (!World.ARC_P_Functions_Marks_Bools[RuleSwitch.NothingCosts])
        {
            World.Country_Do_Pay(c, "gold", gold);
            World.Country_Do_Pay(c, "recruits", recruits);
        }
        Flash(Col_Resources_Negative, [.. new[] { (gold, MUI_P_Bar_Gold_Txt), (recruits, MUI_P_Bar_Recruits_Txt) }.Where(part => part.Item1 > 0).Select(part => part.Item2)]);
        return true;
    }

    public bool CanPay(float gold, float recruits = 0)
    {
        int payer = World.Scene_Country_Currenting_ID;
        return World.ARC_P_Functions_Marks_Bools[RuleSwitch.NothingCosts] || gold <= World.Gold(payer) && recruits <= World.Recruits(payer);
    }

    /// <summary>Twice, for a tenth of a second; once without animations. One counter at a time.</summary>
    public void Flash(Color color, params Label[] counters)
    {
        EndFlash();
        if (counters.Length == 0) return;
        (TXT_Change, TXT_Change_Color_Native) = (counters, counters[0].Color);
        Paint(color);
        TXT_Change_Coroutine = Tasks.Start(new FrameTask(TXT_Highlight(color)));
    }

    IEnumerator<Wait> TXT_Highlight(Color color)
    {
        var turn = new Wait(Seconds: .12f);
        yield return turn;
        if (Scene.Animates)
        {
            Paint(TXT_Change_Color_Native);
            yield return turn;
            Paint(color);
            yield return turn;
        }
        EndFlash();
    }

    void Paint(Color color)
    {
        foreach (var counter in TXT_Change) counter.Color = color;
    }

    void EndFlash()
    {
        Paint(TXT_Change_Color_Native);
        TXT_Change = [];
        Tasks.Stop(TXT_Change_Coroutine);
    }
}
