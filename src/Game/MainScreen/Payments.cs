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
        if (reasons.TryGetValue(outcome.Refusal, out var reason)) Say(reason);
        if (!outcome.IsDone) return false;
        (float Paid, Label Counter)[] stocks = [(outcome.Price.Gold, MUI_P_Bar_Gold_Txt), (outcome.Price.Recruits, MUI_P_Bar_Recruits_Txt)];
        Flash(Col_Resources_Negative, [.. stocks.Where(stock => stock.Paid > 0).Select(stock => stock.Counter)]);
        return true;
    }

    /// <summary>The others need no word: the screen doesn't offer it, or asks a question instead.</summary>
    static readonly Dictionary<Refusal, Warning> reasons = new()
    {
        [Refusal.TooDear] = Warning.NotEnough,
        [Refusal.NoRoom] = Warning.NoFreePlace,
        [Refusal.FullArmy] = Warning.FullArmy,
        [Refusal.HighestLevel] = Warning.HighestLevel,
        [Refusal.NoRegions] = Warning.NoRegions,
        [Refusal.NoMember] = Warning.OnlyMembersVote,
    };

    /// <summary>Twice, for a tenth of a second; once without animations. One counter at a time.</summary>
    public void Flash(Color color, params Label[] counters) => Flash(color, seconds: .12f, counters);

    void Flash(Color color, float seconds, Label[] counters)
    {
        EndFlash();
        if (counters.Length == 0) return;
        (TXT_Change, TXT_Change_Color_Native) = (counters, counters[0].Color);
        Paint(color);
        TXT_Change_Coroutine = Tasks.Start(new FrameTask(TXT_Highlight(color, new Wait(seconds))));
    }

    IEnumerator<Wait> TXT_Highlight(Color color, Wait turn)
    {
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
