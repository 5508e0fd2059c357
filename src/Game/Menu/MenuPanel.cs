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

    internal Question About(Matter matter, params Answer[] answers) => About(matter, "", answers);

    /// <param name="more">Follows the text.</param>
    internal Question About(Matter matter, string more, params Answer[] answers) => new(Texts[matter].Heading, Texts[matter].Text + more, answers);
    internal Question Information(Question question) => question with { Title = (G_Ico_Information, Texts[MenuTitleWord.Information]) };
}
