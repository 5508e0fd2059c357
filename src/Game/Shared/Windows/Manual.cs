/*
 * Shows one page of the manual at a time: opening the panel or pressing a page button leads to
 * ShowManual, which fills icon, title and text from the same index.
 */
using Engine;

namespace Game;

// The rules of the game, a page at a time.
public sealed partial class Manual(SharedScr scene) : Panel(scene)
{
    /// <summary>
    /// Survives closing, so the manual opens again at the page last read.
    /// </summary>
    int MNU_P_Selected_ID;

    [Button("mnu open/close")]
    void ManualOpenClose()
    {
        if (IsOpen) Close();
        else Open();
    }

    [Button("mnu button")]
    void ManualPage()
    {
        if (TakePressed(MNU_P_Buttons_OUTs) is >= 0 and var page) ShowManual(page);
    }

    public override void Opening() => ShowManual(MNU_P_Selected_ID);

    void ShowManual(int page)
    {
        MNU_P_Selected_ID = page;
        Choose(MNU_P_Buttons_OUTs, page);
        MNU_P_Selected_Ico.Picture = manualIcons[page];
        MNU_P_Selected_Title.Text = Texts.MNU_P_Buttons_BTs[page].Text;
        MNU_P_Selected_Description.Text = Texts.MNU_P_Menus_Descriptions_Ss[page].Trim();
        manualPage.Scroll = 0;
    }
}
