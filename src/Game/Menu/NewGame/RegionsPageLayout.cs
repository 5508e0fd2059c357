/*
 * Builds the regions page: tools and country list on the left, the map with its zoom slider, the
 * card and the edit button on the right. Layout ends by choosing the first tool, so one is marked
 * before the page is shown.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class RegionsPage
{
    public override Node Page => NGM_P_REG_Main;
    readonly Node NGM_P_REG_Main = new();

    // In the order of RegionTool.
    static readonly string[] toolIcons = ["ph:paint-brush-fill", "ph:star-fill", "gi:flying-flag", "ph:eraser-fill", "ph:prohibit-bold", "gi:tattered-banner"];

    /// <summary>
    /// The index of a choice is the number of its RegionTool, as ToolChosen casts it. A new tool
    /// needs a choice, an icon and a text at the same index.
    /// </summary>
    readonly Choice[] NGM_P_REG_LP_ClickFunctions_OUTs = Many(6, _ => new Choice("ngm reg lp click function", look: Look.Plain));
    readonly Label countriesTitle = new();
    readonly RowSearch search = new(menu, "ngm reg lp search");
    readonly ScrollList NGM_P_REG_LP_Content = new();
    readonly Node mapFrame = Frame(), cardPlace = new Column();
    /// <summary>
    /// The highest value is the last index of the zoom steps: five steps would give 4.
    /// </summary>
    readonly Slider NGM_P_REG_RP_CloseUpSlider = new("ngm reg rp closeup", RegionMap.UsualSteps.Length - 1) { Upright = true };

    public override void Layout()
    {
        for (int i = 0; i < toolIcons.Length; i++)
            NGM_P_REG_LP_ClickFunctions_OUTs[i].Size(0, 29).Holds(
                new Image(toolIcons[i]).Size(14, 14).Inside(left: 7),
                Texts._NGM_P_REG_Buttons_LP_BTs[i].As(TextStyle.Row).Wrapped(inTheMiddle: true).Inside(left: 26, right: 3, top: 0, bottom: 0));
        // The left column fills the page height exactly: 137 + 6 + 243 = 386. If one window grows,
        // the other must shrink.
        NGM_P_REG_Main.Holds(new Row(gap: 6)
        {
            new Column(gap: 6)
            {
                new Window { new Grid(2) { NGM_P_REG_LP_ClickFunctions_OUTs } }.Says(Texts._NGM_P_REG_SubTitles_ALL_Ts.Only).Size(0, 137),
                new Window(gap: 4)
                {
                    search.Bar(Texts.NGM_P_REG_LP_Filter_Search_IF, NGM_P_REG_LP_Content, NewGame.Rows.UUI_Country_OUTs),
                    NGM_P_REG_LP_Content.Size(0, 170),
                }.Says(countriesTitle).Size(0, 243),
            }.Size(226),
            new Window(gap: 6)
            {
                new Node { mapFrame.Inside(0, 0, 0, 0), NGM_P_REG_RP_CloseUpSlider.Size(14, 150).Inside(right: 8) }.Size(0, 299),
                new Row
                {
                    cardPlace.Size(376, 57),
                    new Button("ngm reg rp edit country", G_Ico_Edit).Says(Texts._NGM_P_REG_Country_Edit),
                },
            },
        }.Inside(0, 0, 0, 0));
        // Goes through ChooseTool rather than setting the field, so that the choice is marked as
        // well.
        ChooseTool(RegionTool.Assign);
    }
}
