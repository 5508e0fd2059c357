using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>A page of the new game.</summary>
abstract class NewGamePage(MainMenuScr menu) : MenuPanel(menu)
{
    /// <summary>Whatever may have changed since it was last seen.</summary>
    public abstract void Show();

    public abstract Node Page { get; }
    protected NewGamePanel NewGame => Menu.NewGame;

    /// <summary>Where the map of the scenario is shown.</summary>
    protected static Node Frame() => new Node().On(Surface.Well);
}

// A new game in five pages, which are the scenario editor too.
sealed class NewGamePanel(MainMenuScr menu) : MenuPanel(menu)
{
    static readonly string[] pageIcons = ["ph:map-trifold-fill", "gi:treasure-map", "gi:laurels", "gi:scales", "gi:crown"];

    public override Node Main => MUI_P_MainPanel_MenuNewGame;
    readonly Layer MUI_P_MainPanel_MenuNewGame = new() { Shown = false };
    readonly Choice[] NGM_P_TTL_OUTs = Many(pageIcons.Length, i => new Choice("ngm ttl button", pageIcons[i], Look.Tab));
    readonly NewGamePage[] pages = [new MapPage(menu), new RegionsPage(menu), new CountriesPage(menu), new BalancePage(menu), new PlayerPage(menu)];
    int NGM_P_ID_Of_Selected_Title;

    // What several pages show; each takes it into its own frame.
    internal readonly EditorMap Map = new(menu);
    internal readonly ScenarioCard Card = new(menu);
    internal readonly CountryRows Rows = new("uui country", menu.Table.Face);

    public T Page<T>() where T : NewGamePage => pages.OfType<T>().Single();

    public override void Layout()
    {
        MUI_P_MainPanel_MenuNewGame.Holds(
            new Node().On(Surface.Page).Size(768, 423).At(0, -1.5f),
            new Row(gap: 4) { NGM_P_TTL_OUTs.Say(Texts._NGM_P_Titles_ALL_Ts) }.Size(596, 28).At(-86, 196),
            new Button("ngm ttl close", "ph:x-bold").Size(29, 28).At(369.5f, 196));
        Card.Layout();
        foreach (var page in pages)
        {
            page.Layout();
            page.Page.Shown = false;
            MUI_P_MainPanel_MenuNewGame.Add(page.Page.Size(768, 386).At(0, -20));
        }
    }

    /// <summary>What the player has made is read behind the first picture of the menu.</summary>
    internal IEnumerator<Wait> Prepare()
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        var reading = Task.Run(() =>
        {
            Table.Countries.Read(Stage.Log);
            Table.Scenarios.Read(Stage.Log);
            MapFacts.Of(Table.Edited.Map);
        });
        while (!reading.IsCompleted) yield return Wait.Frame;
        if (reading.Exception?.InnerException is { } error) Stage.Log.Trouble(error);
        if (!Table.NGM_P_Scenario_HasBeenChanged) Table.Choose(0, official: true, 0);
        OpenPage<MapPage>();
    }

    internal IEnumerator<Wait> Begin()
    {
        Open();
        yield return Menu.Prepared();
        Table.TakeOwnCountries();
        OpenPage(NGM_P_ID_Of_Selected_Title);
        Map.Read();
        Task.Run(MapFacts.ReadAhead);
    }

    public override void Closed() => Map.Forget();

    [Button("ngm ttl close")]
    void NewGameClose() => Close();

    [Button("ngm ttl button")]
    void PageChosen(ButtonRun run)
    {
        int page = TakePressed(NGM_P_TTL_OUTs);
        run.HasSounded = page < 0 || page == NGM_P_ID_Of_Selected_Title;
        if (!run.HasSounded) OpenPage(page);
    }

    public void OpenPage<T>() where T : NewGamePage => OpenPage(Array.IndexOf(pages, Page<T>()));

    void OpenPage(int page)
    {
        NGM_P_ID_Of_Selected_Title = page;
        Choose(NGM_P_TTL_OUTs, page);
        for (int i = 0; i < pages.Length; i++) pages[i].Page.Shown = i == page;
        pages[page].Show();
        // Who learned it only after his work would have to throw that away, for only the scenario on the table can be deleted.
        if (pages[page] is RegionsPage or CountriesPage && Table.IsOfficial && !Table.NGM_P_Scenario_HasBeenChanged && Table.Scenarios.FirstFree(Table.Edited.Map) < 0)
            Say(Texts[MenuWarning.NoFreePlace]);
    }

    /// <summary>After a country looks otherwise than before.</summary>
    public void ShowCountries()
    {
        Rows.ShowFaces();
        Map.Paint();
        Map.ShowMarks();
        Card.Show();
    }
}
