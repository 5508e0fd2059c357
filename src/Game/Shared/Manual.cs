/*
 * Both opening the manual and pressing a page button end in ShowManual, which fills the page from
 * icons, titles and descriptions that share one index.
 */
using Engine;

namespace Game;

// The rules of the game, a page at a time.
partial class SharedScr<TWords>
{
    int MNU_P_Selected_ID;

    [Button("mnu open/close")]
    protected void ManualOpenClose()
    {
        // Written anew before it opens, so the last page read has the words of the present
        // language.
        if (!MNU_P_Main.Shown) ShowManual(MNU_P_Selected_ID);
        Toggle(MNU_P_Main);
    }

    [Button("mnu button")]
    protected void ManualPage()
    {
        if (TakePressed(MNU_P_Buttons_OUTs) is >= 0 and var page) ShowManual(page);
    }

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
