using Engine;

namespace Game;

// What the player pays, and the counters that shine up when a stock changes.
partial class MainScreen
{
    Label[] TXT_Change = [];
    Color TXT_Change_Color_Native;
    FrameTask? TXT_Change_Coroutine;

    /// <summary>Says why the order wasn't carried out, or lets the counters shine up that have paid for it.</summary>
    /// <returns>Whether it is done.</returns>
    public bool Tell(Outcome outcome)
    {
        var (price, refusal) = outcome;
        if (refusal == Refusal.None)
            Flash(Col_Resources_Negative,
            [.. new[] { (price.Gold, MUI_P_Bar_Gold_Txt), (price.Recruits, MUI_P_Bar_Recruits_Txt) }.Where(part => part.Item1 > 0).Select(part => part.Item2)]);
        if (refusal == Refusal.TooDear) Say(Warning.NotEnough);
        if (refusal == Refusal.NoRoom) Say(Warning.NoFreePlace);
        if (refusal == Refusal.FullArmy) Say(Warning.FullArmy);
        if (refusal == Refusal.HighestLevel) Say(Warning.HighestLevel);
        if (refusal == Refusal.NoRegions) Say(Warning.NoRegions);
        return outcome.IsDone;
    }

    public bool CanPay(float gold, float recruits = 0) => World.CanPay(Own, new(gold, Recruits: recruits));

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
