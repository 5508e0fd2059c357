using Engine;

namespace Game;

// A window for one matter at a time. Who wants it sets ACT_P_Issue_Type, fills what the menu needs and runs "act open/close".
public sealed partial class ActionMenu(GamePlayScr game) : Panel(game)
{
    /// <summary>What it is about. It stays after the window has closed.</summary>
    public string ACT_P_Issue_Type = "";
    public int ACT_P_Issue_ID;

    [Button("act open/close")]
    internal IEnumerator<Wait>? ActionOpenClose()
    {
        if (ACT_P_Main.Shown)
        {
            ACT_P_Main.Shown = false;
            if (ACT_P_Issue_Type is "your turn" or "game loaded" or "winner" or "no players") ReturnToMap();
            return null;
        }
        ACT_P_Main.Shown = true;
        foreach (var menu in ACT_P_M_ALL_Main) menu.Shown = false;
        switch (ACT_P_Issue_Type)
        {
            case "your turn": OpenTurnNotice(Texts.ACT_P_M3_Notes_Ss[1]); break;
            case "game loaded": OpenTurnNotice(Texts.ACT_P_M3_Notes_Ss[0]); break;
            case "winner" or "no players" or "no countries": return OpenEndNotice();
        }
        return null;
    }

    void ReturnToMap()
    {
        Game.MainScreen.MUI_P_MainPanel_Flag.Shown = Game.MainScreen.MUI_P_MainPanel_Buttons.Shown = true;
        Game.MainScreen.MUI_P_MainPanel_BG.Shown = false;
        World.MUI_P_Do_Actions("+", "mui refresh events", World.Scene_Country_Currenting_ID, 0);
    }
}
