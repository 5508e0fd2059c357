/*
 * Asks for a name and hands it to the caller's callback. Ask opens the window with an empty field
 * that has the old name as its words; a blank or unchanged entry closes the window without calling
 * back.
 */
using Engine;

namespace Game;

/// <summary>Asks for a new name.</summary>
public sealed class NameWindow(GamePlayScr game) : GamePanel(game)
{
    readonly Layer main = new() { Shown = false };
    /// <summary>
    /// Enter in the field sends the same command as the accept button, so both end in AcceptName.
    /// </summary>
    readonly TextField ACT_P_M2_IF = new() { SendsOnEnter = "act m2 1", Style = TextStyle.Name, Longest = 40 };
    readonly Label old = new();
    Action<string> take = _ => { };

    public override Node Main => main;

    public override void Layout() => main.Holds(new Window("ph:pencil-simple-fill").Says(Texts.ACT_P_M2_Title_T).Size(312, 160).At(0, 0).Holds(
        OneLine(Texts.ACT_P_M2_Note_T.As(TextStyle.Body, Align.Center), ACT_P_M2_IF.Says(old), Decide("act m2 1", "act m2 2", Texts.ACT_P_M2_Buttons_BTs, 173))));

    /// <param name="take">Gets the name if the player accepts one that differs.</param>
    public void Ask(string name, Action<string> take)
    {
        this.take = take;
        (old.Text, ACT_P_M2_IF.Text) = (name, "");
        Open();
        Scene.Focused = ACT_P_M2_IF;
    }

    [Button("act m2 1")]
    void AcceptName()
    {
        string name = ACT_P_M2_IF.Text.Trim();
        Close();
        // Compared after trimming, so added spaces don't make a new name.
        if (name != "" && name != old.Text) take(name);
    }

    [Button("act m2 2")] void CancelName() => Close();
}
