/*
 * Shows flag, name, colour, government and figures of the table's current country. There is one
 * card for the whole panel: ShowIn moves its Content into the page that is open, and Show fills
 * it. Nothing here watches the scenario, so whoever changes the country or its land must call Show
 * again.
 */
using Engine;

namespace Game;

// The current country of the scenario in a few figures. The card stands under the map, on whichever page that is.
sealed class ScenarioCard(MainMenuScr menu) : MenuPanel(menu)
{
    /// <summary>
    /// A single node that wanders between pages, so a page that wants it has to take it with
    /// ShowIn.
    /// </summary>
    public Node Content { get; } = new Node().On(Surface.Well);

    readonly Image NGM_P_MAP_RP_Country_Flag = new("flag/-1"), NGM_P_MAP_RP_Country_Color = new(), NGM_P_MAP_RP_Country_Governance_Ico = new(),
        NGM_P_MAP_RP_Country_Ideology_Ico = new(), NGM_P_MAP_RP_Country_Suzerain = new();
    readonly Label NGM_P_MAP_RP_Country_Name = new(TextStyle.Name), NGM_P_MAP_RP_Country_Governance_Txt = new(), NGM_P_MAP_RP_Country_Ideology_Txt = new(),
        NGM_P_MAP_RP_Country_Regions = new(TextStyle.Value), NGM_P_MAP_RP_Country_Regions_I_Occupied = new(TextStyle.Value),
        NGM_P_MAP_RP_Country_Armies = new(TextStyle.Value), NGM_P_MAP_RP_Country_Vassals = new(TextStyle.Value),
        lostRegions = new(TextStyle.Small) { Color = Color.Hex(0xA8A8A8) };

    /// <summary>Over each figure, to name it.</summary>
    readonly Cover[] signs = Placing.Many(5, _ => new Cover { Color = default });

    /// <summary>
    /// The lost regions start at 174.5, which is the row's left edge 158 plus the icon's 12.5 and
    /// the gap of 4, so they stand right under the number of regions.
    /// </summary>
    public override void Layout() => Content.Size(0, 57).Holds(
        NGM_P_MAP_RP_Country_Flag.Size(64, 43).Inside(left: 7),
        new Row(gap: 7)
        {
            NGM_P_MAP_RP_Country_Name.Size(60),
            // The land shines through, as on the map.
            new Node { new Image { Color = Color.Hex(0x787F64) }.Size(17, 10).Inside(left: 0), NGM_P_MAP_RP_Country_Color.Size(17, 10).Inside(left: 0) },
        }.Size(0, 16).Inside(left: 79, right: 8, top: 6),
        NGM_P_MAP_RP_Country_Governance_Ico.Size(12, 12).Inside(left: 79, top: 24),
        NGM_P_MAP_RP_Country_Governance_Txt.Size(60).Inside(left: 95, top: 24),
        NGM_P_MAP_RP_Country_Ideology_Ico.Size(12, 12).Inside(left: 79, top: 39),
        NGM_P_MAP_RP_Country_Ideology_Txt.Size(60).Inside(left: 95, top: 39),
        // Below their number, as land that is there and isn't.
        lostRegions.Size(40, 10).Inside(left: 174.5f, top: 44),
        new Row(gap: 0)
        {
            Figure(G_Ico_Region, NGM_P_MAP_RP_Country_Regions),
            Figure(G_Ico_Occupy, NGM_P_MAP_RP_Country_Regions_I_Occupied),
            Figure(G_Ico_Army, NGM_P_MAP_RP_Country_Armies),
            Figure(G_Ico_Vassalage, NGM_P_MAP_RP_Country_Vassals),
            Figure("gi:crown", NGM_P_MAP_RP_Country_Suzerain.Size(16, 11), Color.Hex(0xE8C15A)),
        }.Size(0, 16).Inside(left: 158, right: 4, top: 30),
        new Row(gap: 0) { signs }.Size(0, 16).Inside(left: 158, right: 4, top: 30));

    static Row Figure(string icon, Node figure, Color? color = null) => new(gap: 4) { new Image(icon) { Color = color ?? Color.White }.Size(12.5f, 12.5f), figure };

    public void ShowIn(Node place)
    {
        Content.MoveTo(place);
        Show();
    }

    public void Show()
    {
        var edited = Table.Edited;
        // A negative suzerain means that the country depends on nobody.
        int c = Table.Scene_Country_ID_Currenting, lost = edited.Ctrs_NumberOf_Regions_They_Occupied[c], suzerain = edited.SuzerainOf(c);
        NGM_P_MAP_RP_Country_Flag.Picture = SharedScr.FlagPicture(edited.FlagOf(c));
        NGM_P_MAP_RP_Country_Name.Text = edited.Names[c];
        // The label is as wide as its text, so that the colour follows the name closely. A width
        // of 80 gives 81; one of 250 is held at 190, which leaves room for the colour.
        NGM_P_MAP_RP_Country_Name.Size(Math.Min(190, Stage.Letters.Width(edited.Names[c], TextStyle.Name) + 1));
        // The alpha of .7 is what lets the land-coloured image beneath be seen.
        NGM_P_MAP_RP_Country_Color.Color = edited.Drawn[c] with { A = .7f };
        NGM_P_MAP_RP_Country_Regions.Text = edited.Ctrs_NumberOf_Regions[c].ToString();
        // Three lost regions read "-3"; with none the label is empty instead of showing a zero.
        lostRegions.Text = lost > 0 ? $"-{lost}" : "";
        NGM_P_MAP_RP_Country_Regions_I_Occupied.Text = edited.Ctrs_NumberOf_Regions_I_Occupied[c].ToString();
        NGM_P_MAP_RP_Country_Armies.Text = edited.Ctrs_NumberOf_Armies[c].ToString();
        NGM_P_MAP_RP_Country_Vassals.Text = edited.Ctrs_NumberOf_Vassals[c].ToString();
        NGM_P_MAP_RP_Country_Governance_Txt.Text = Texts.Governances_All_Ss[edited.GovernanceOf(c)];
        NGM_P_MAP_RP_Country_Ideology_Txt.Text = Texts.Ideologies_All_ism_Ss[edited.IdeologyOf(c)];
        NGM_P_MAP_RP_Country_Governance_Ico.Picture = G_Governances[edited.GovernanceOf(c)];
        NGM_P_MAP_RP_Country_Ideology_Ico.Picture = G_Ideologies[edited.IdeologyOf(c)];
        NGM_P_MAP_RP_Country_Suzerain.Picture = suzerain < 0 ? "ph:x-bold" : SharedScr.FlagPicture(edited.FlagOf(suzerain));
        // White has to be set again for a flag, or it would keep the red of the cross from a
        // country shown before.
        NGM_P_MAP_RP_Country_Suzerain.Color = suzerain < 0 ? Color.Hex(0xBF3F38) : Color.White;
        // The hints go by position and must keep the order of the figures in Layout. The last one
        // also names the suzerain, or says that there is none.
        signs.Hint([Texts[CommonWord.Regions], Texts[CommonWord.Occupations], Texts[CommonWord.Armies], Texts[CommonWord.Vassals],
            Texts.Other_DependsOn_S + (suzerain < 0 ? Texts.Other_None_S : edited.Names[suzerain])]);
    }
}
