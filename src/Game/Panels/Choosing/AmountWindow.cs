/*
 * Asks the player for a whole amount and hands it to the action given to Ask. Ask stores the limit
 * and the action, clears the field and opens the window. While the player types, Capped pulls the
 * text back to the limit, and AcceptAmount passes on amounts of at least 1. Cancelling closes the
 * window without calling the action.
 */
using Engine;

namespace Game;

/// <summary>Asks how much: never more than there is.</summary>
public sealed class AmountWindow(GamePlayScr game) : GamePanel(game)
{
    readonly Layer main = new() { Shown = false };
    readonly Window window = new();
    readonly Label title = new(), note = new(TextStyle.Body, Align.Center), hint = new();
    readonly TextField ACT_P_M5_IF = new("act m5 button if") { SendsOnEnter = "act m5 button a", OnlyDigits = true, Style = TextStyle.Main, Longest = 9 };
    /// <summary>
    /// Ask clamps it between 0 and World.HighestStock before the cast, so the cast can't overflow;
    /// 12.9 allows 12.
    /// </summary>
    int most;
    Action<int> take = _ => { };

    public override Node Main => main;

    public override void Layout() => main.Holds(window.Says(title).Size(312, 160).At(0, 0).Holds(
        OneLine(note, ACT_P_M5_IF.Says(hint), Decide("act m5 button a", "act m5 button b", Texts.ACT_P_M5_Buttons_BTs, 173))));

    /// <param name="most">What is typed never gets higher.</param>
    /// <param name="take">Gets an amount above 0 if the player accepts one.</param>
    public void Ask(string heading, string note, string icon, float most, Action<int> take)
    {
        (this.most, this.take) = ((int)Math.Clamp(most, 0, World.HighestStock), take);
        (title.Text, this.note.Text, window.Icon, ACT_P_M5_IF.Icon) = (heading, note, icon, icon);
        window.Size(312, note == "" ? 138 : 160);
        (hint.Text, ACT_P_M5_IF.Text) = (Texts.Other_EnterAmount_S, "");
        Open();
        Scene.Focused = ACT_P_M5_IF;
    }

    [Button("act m5 button if")]
    void Capped(ButtonRun run)
    {
        run.HasSounded = true;
        // With a limit of 320, typing 500 turns into 320. An empty field is left alone so that the
        // player can clear it.
        if (ACT_P_M5_IF.Text != "" && AmountIn(ACT_P_M5_IF, most) == most) ACT_P_M5_IF.Text = $"{most}";
    }

    [Button("act m5 button a")]
    void AcceptAmount()
    {
        int amount = AmountIn(ACT_P_M5_IF, most);
        // An empty or zero amount leaves the window open for another try.
        if (amount < 1)
        {
            Say(Warning.NoAmount);
            return;
        }
        // Closes before the action runs; if that opened this window again, closing afterwards
        // would shut it.
        Close();
        take(amount);
    }

    [Button("act m5 button b")] void CancelAmount() => Close();
}
