/*
 * Builds the map page of the new game: maps on the left, the named scenario with map frame, card
 * and buttons in the middle, saved scenarios on the right. The controls are made as fields, and
 * Layout sizes them and hangs them into NGM_P_MAP_Main, which Page hands to the panel. The map
 * labels stay empty in Layout; NameMaps fills them from the texts.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class MapPage
{
    public override Node Page => NGM_P_MAP_Main;
    readonly Node NGM_P_MAP_Main = new();
    readonly Choice[] NGM_P_MAP_LP_Map_OUTs = Many(3, i => new Choice("ngm map lp map", $"maps/map{i}/small"));
    readonly Label[] mapNames = Many(3, _ => new Label(TextStyle.Name)), mapSizes = Many(3, _ => new Label(TextStyle.Note, Align.Right));
    readonly TextField NGM_P_MAP_CP_ScenarioName_IF = NameField("ngm map cp rename");
    readonly Node mapFrame = Frame(), cardPlace = new Column();
    readonly ScrollList NGM_P_MAP_RP_Content = new();
    /// <summary>
    /// One row for each place of both kinds, made once. ScenarioRow makes them hidden, so a row
    /// stays out of sight until its Shown is set.
    /// </summary>
    readonly Choice[] NGM_P_MAP_RP_Scenario_Official_OUTs = Many(OwnScenarios.Places, _ => ScenarioRow("official")),
        NGM_P_MAP_RP_Scenario_UnOfficial_OUTs = Many(OwnScenarios.Places, _ => ScenarioRow("unofficial"));

    /// <summary>
    /// The order matters twice: Layout gives out the texts by position, and it cuts the array into
    /// edit and save above, save as and delete below.
    /// </summary>
    readonly Button[] NGM_P_MAP_CP_Buttons_IMGs = Many(4, i => new Button("ngm map cp " + new[] { "edit", "save", "save as", "delete" }[i]).Size(0, 24));

    static Choice ScenarioRow(string type) => new Choice("ngm map rp scenario " + type, look: Look.Row) { End = RowEnd.Check, Shown = false }.Says(new Label());

    public override void Layout()
    {
        for (int i = 0; i < mapNames.Length; i++)
            NGM_P_MAP_LP_Map_OUTs[i].Size(0, 82.5f).Holds(mapNames[i].Inside(left: 8, right: 60, bottom: 7), mapSizes[i].Size(70).Inside(right: 8, bottom: 6.5f));
        // Play isn't in the button array but takes the first text, so the texts must run play,
        // edit, save, save as, delete.
        var play = new Button("ngm map cp play", G_Ico_Play, Look.Main) { Key = Key.Enter };
        ((Button[])[play, .. NGM_P_MAP_CP_Buttons_IMGs]).Say(Texts._NGM_P_MAP_Buttons_CP_BTs);
        // The side columns and the middle share the page width of 768: 174 + 6 + 392 + 6 leaves
        // 190 for the scenarios.
        NGM_P_MAP_Main.Holds(new Row(gap: 6)
        {
            new Window(gap: 5)
            {
                NGM_P_MAP_LP_Map_OUTs,
                new Row(gap: 6, padding: 10)
                {
                    new Image("ph:lock-simple-fill") { Color = Color.Hex(0x6E7782) }.Size(12, 12),
                    Texts[MapWord.Africa],
                }.On(Surface.Well).Size(0, 82.5f),
            }.Says(Texts[MapPageWord.Maps]).Size(174),
            new Window(gap: 6)
            {
                NGM_P_MAP_CP_ScenarioName_IF.Says(Texts.NGM_P_MAP_CP_ScenarioName_IF),
                mapFrame.Size(0, 211),
                cardPlace.Size(0, 57).Holds(NewGame.Card.Content),
                new Row
                {
                    play.Size(218, 51),
                    new Column { new Row(byWords: true) { NGM_P_MAP_CP_Buttons_IMGs[..2] }, new Row(byWords: true) { NGM_P_MAP_CP_Buttons_IMGs[2..] } },
                },
            }.Size(392),
            new Window
            {
                NGM_P_MAP_RP_Content.Holds([.. NGM_P_MAP_RP_Scenario_Official_OUTs, .. NGM_P_MAP_RP_Scenario_UnOfficial_OUTs]).Size(0, 342),
            }.Says(Texts[MapPageWord.Scenarios]),
        }.Inside(0, 0, 0, 0));
    }

    /// <summary>"Europe 584 regions" is written in two sizes.</summary>
    void NameMaps()
    {
        for (int i = 0; i < mapNames.Length; i++)
        {
            string text = Texts._NGM_P_MAP_Buttons_LP_BTs[i].Text;
            // The first digit parts name from size. In "Europe 584 regions" it is at 7, which
            // gives "Europe" and "584 regions".
            int number = text.AsSpan().IndexOfAnyInRange('0', '9');
            // Without a digit the whole text becomes the name and the size stays empty; the -1
            // would make the slices throw.
            if (number < 0) number = text.Length;
            (mapNames[i].Text, mapSizes[i].Text) = (text[..number].TrimEnd(), text[number..]);
        }
    }
}
