using Engine;

namespace Game;

/// <summary>Who am I, who are they, what can I change: five tabs with their pages, and the cards of two countries beside them.</summary>
public sealed partial class CountryPanel(GamePlayScr game) : GamePanel(game)
{
    CountryPage? shown;
    FrameTask? slide;

    /// <summary>The section that the government's tab opens with, and the page of each other tab.</summary>
    int CRN_P_GVM_TitleButton_Selected_Currenting;

    CountryPage[] Pages => field ??= [.. Game.Panels.OfType<CountryPage>()];

    public CountryPage? Shown => IsOpen ? shown : null;

    public void Show<T>() where T : CountryPage => Show(Game.Panel<T>());

    public void Show(CountryPage page)
    {
        if (Game.RegionPanel.IsOpen) Game.RegionPanel.Close();
        var before = Shown;
        Open();
        if (page is GovernmentPage government) CRN_P_GVM_TitleButton_Selected_Currenting = government.Section;
        page.Opening();
        shown = page;
        Refresh();
        foreach (var other in Pages) other.Main.Shown = other == page;
        Choose(CRN_P_MTB_Buttons_IMGs, page.Tab);
        (governmentWindow.Shown, OwnCard.Main.Shown, OtherCard.Main.Shown, back.Shown) = (page is GovernmentPage, page.HasOwnCard, page.HasOtherCard, page.BackTo is not null);
        Choose(GVM_TitleButtons_OUTs, CRN_P_GVM_TitleButton_Selected_Currenting);
        if (before?.Tab != page.Tab || before.BackTo != page.BackTo) Slide(SideOf(page, before), pushes: before is not null);
    }

    /// <summary>After something has changed: the shown page and its cards.</summary>
    public void Refresh()
    {
        if (shown is null) return;
        int a = World.Scene_Diplomacy_SelectedCountry_A_ID_Currenting = Own, b = World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting;
        if (shown.HasOwnCard) OwnCard.Show(a, a);
        if (shown.HasOtherCard && b >= 0) OtherCard.Show(b, a);
        shown.Refresh();
    }

    /// <summary>A page with a way back comes up from below, and over it comes down what it leads back to. All others come from the side of their tab, but the news always from the right.</summary>
    static (int Right, int Up) SideOf(CountryPage page, CountryPage? before) =>
        page.BackTo is not null ? (0, -1) : before?.BackTo == page ? (0, 1) : before?.Tab > page.Tab && page is not NewsPage ? (-1, 0) : (1, 0);

    /// <summary>The new page comes in, in a sixth of a second, and pushes the old one out. Whatever stops that leaves it in its place.</summary>
    void Slide((int Right, int Up) from, bool pushes)
    {
        Tasks.Stop(slide);
        if (!Scene.Animates) return;
        slide = new FrameTask(Steps());
        Tasks.Start(slide);

        IEnumerator<Wait> Steps()
        {
            try
            {
                for (float way = 0; way < 1; way += 6 * (float)Tasks.FrameTime)
                {
                    var (right, up) = (from.Right * 800, from.Up * Scene.Height);
                    body.At(right * (1 - way), up * (1 - way));
                    if (pushes) Scene.Leaving = (bodyPlace, -right * way, -up * way);
                    yield return Wait.Frame;
                }
            }
            finally
            {
                body.At(0, 0);
                Scene.Leaving = null;
            }
        }
    }

    /// <summary>Opens a tab at the page that it showed last. Whom the last player has picked is nobody's business.</summary>
    public void ShowTab(int tab)
    {
        if (!IsOpen) World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting = -1;
        var pages = Pages.Where(page => page.Tab == tab && page.BackTo is null).ToArray();
        if (Array.Find(pages, page => tab != 0 || page is GovernmentPage { Section: var section } && section == CRN_P_GVM_TitleButton_Selected_Currenting) is { } page) Show(page);
    }

    [Button("mtb")]
    void TabPressed(ButtonRun run)
    {
        Stage.Speaker.Play(AUD_UI_Switched_Heavy);
        run.HasSounded = true;
        if (TakePressed(CRN_P_MTB_Buttons_IMGs) is >= 0 and var tab) ShowTab(tab);
    }

    [Button("gvm title button")]
    void SectionPressed(ButtonRun run)
    {
        Stage.Speaker.Play(AUD_UI_Clicked_Heavy);
        run.HasSounded = true;
        int section = TakePressed(GVM_TitleButtons_OUTs);
        if (Pages.OfType<GovernmentPage>().FirstOrDefault(page => page.Section == section) is { } page) Show(page);
    }

    [Button("ttl back")]
    void Back()
    {
        if (shown?.BackTo is { } page) Show(page);
    }

    public override void Closed() => Tasks.Stop(slide);

    public override void LanguageChanged()
    {
        NameTabs();
        if (Shown is not null) Refresh();
    }
}
