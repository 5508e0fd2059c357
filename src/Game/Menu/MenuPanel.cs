using Engine;

namespace Game;

/// <summary>A panel of the menu, or a page of one. All work on one table.</summary>
public abstract class MenuPanel(MainMenuScr menu) : Panel(menu)
{
    internal readonly MainMenuScr Menu = menu;
    internal ScenarioTable Table => Menu.Table;
    internal override LanguageMenuScr Texts => Menu.Texts;

    /// <summary>Scrolls to a row that may be new in its list, or chosen without a press.</summary>
    protected void Reveal(ScrollList list, Node row)
    {
        Scene.ArrangeAll();
        list.Reveal(row);
    }

    /// <summary>A matter that the language store knows by its number.</summary>
    internal Question About(int which, params Answer[] answers) => new(Texts.EVE_P_SubTitles_Ss[which], Texts.Phrases_Ss[which], answers);
    internal Question Information(Question question) => question with { Title = (G_Ico_Information, Texts.EVE_P_Titles_Ss[1]) };
}
