/*
 * Builds the window and name plate of the map modes and writes the current mode and selection into
 * them. Choosing a mode runs WriteRows, which fills the rows from the mode's ids, and then
 * Refresh, which marks what is shown and writes the count; a press on a row needs Refresh alone.
 * ShowName fills the plate after a press on the map. Row numbers are positions in mode.Ids, not
 * ids, so each use translates between the two.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class MapModes
{
    static readonly Color light = Color.Hex(0xF2CF8A);

    internal readonly Layer VIE_P_Main = new() { Shown = false };
    readonly Label whatToShow = new(TextStyle.Caption), howMany = new(TextStyle.Strong) { Color = light };
    /// <summary>
    /// One for each entry of Modes, in the same order, as WriteRows and ChooseMode use one index
    /// for both.
    /// </summary>
    readonly Choice[] modes = Many(3, _ => new Choice("uui mode", look: Look.Row) { End = RowEnd.Check });
    readonly Label[] modeNames = Many(3, _ => new Label());
    readonly Button all = new("uui all", look: Look.Free);

    readonly RowSearch search = new(game, "vie search");
    readonly ScrollList list = new();
    /// <summary>
    /// A fixed supply of rows that the modes share. No mode may have more ids than this, because
    /// Refresh indexes the rows by position in Ids.
    /// </summary>
    readonly Choice[] items = Many(128, _ => new Choice("uui item", look: Look.Tick));
    readonly Label[] itemNames = Many(128, _ => new Label());

    // What was pressed on the map: a territory in its colour, a country with its flag.
    readonly Node VIE_P_Name_GOB = new() { Shown = false };
    readonly Label VIE_P_Name_TXT = new(TextStyle.Title);
    readonly Image VIE_P_Flag_ICO = new() { Framed = true }, VIE_P_Flag_Color_ICO = new() { Round = true }, VIE_P_RegionIco_ICO = new(G_Ico_Region);

    public override void Layout()
    {
        VIE_P_Main.Holds(
            new Window(gap: 6)
            {
                new Column(gap: 1.5f) { whatToShow.Size(0, 12), modes.Say(modeNames) },
                new Node().On(Surface.Underline).Size(0, 2),
                new Row(gap: 6.5f, padding: 6) { all.Hint(howMany).Size(14.5f, 14.5f), howMany }.Size(0, 18),
                search.Bar(Texts.VIE_P_Filter_Search_IF, list, items).Size(0, 25),
                list.Holds(items.Say(itemNames)).Size(0, 242),
            }.Size(210, 426).At(-283, 0, Edge.Left),
            VIE_P_Name_GOB.On(Surface.Plate).Size(0, 32).At(112, 197, Edge.Top).Holds(
                VIE_P_RegionIco_ICO.Size(17, 17).Inside(left: 12), VIE_P_Flag_ICO.Size(24, 16).Inside(left: 8), VIE_P_Flag_Color_ICO.Size(9, 9).Inside(right: 9),
                VIE_P_Name_TXT.Inside(left: 37, right: 4)),
            new Button("vie button photo", "ph:camera-fill") { IconColor = light }.Hint(Texts[PauseWord.Screenshot]).Size(29, 28).At(341.5f, 199, Edge.Right | Edge.Top),
            new Button("vie button quit", "ph:x-bold") { Key = Key.Escape }.Size(29, 28).At(373.5f, 199, Edge.Right | Edge.Top));
    }

    /// <summary>
    /// Needs mode to be set already. The names come from functions and are asked for again on each
    /// call.
    /// </summary>
    void WriteRows()
    {
        whatToShow.Text = Texts.Other_WhatToShow_S;
        for (int i = 0; i < modes.Length; i++) (modes[i].Picture, modeNames[i].Text) = (Modes[i].Icon, Modes[i].Name());
        for (int row = 0; row < items.Length; row++)
        {
            // With 3 ids, rows 0 to 2 are shown and the rest are hidden with their old content.
            items[row].Shown = row < mode.Ids.Length;
            if (!items[row].Shown) continue;
            // A negative flag means the thing has none, and the region icon stands in. The alpha
            // is set to 1 so that a translucent map colour is still solid in the list.
            int id = mode.Ids[row], flag = mode.FlagOf(id);
            itemNames[row].Text = mode.NameOf(id);
            (items[row].Picture, items[row].IconColor) = (flag < 0 ? G_Ico_Region : GamePlayScr.FlagPicture(flag), mode.ColorOf(id) with { A = 1 });
        }
    }

    void Refresh()
    {
        // What the plate names may no longer be shown, so it goes until the map is pressed again.
        VIE_P_Name_GOB.Shown = false;
        for (int row = 0; row < mode.Ids.Length; row++) items[row].Chosen = shown.Contains(mode.Ids[row]);
        // A mode with a single choice can't show all: its code calls shown.Single(), which throws
        // on two or more.
        all.Shown = !mode.IsSingle;
        // Of 5 things, none shown leaves the box empty, 5 give the tick and 2 give the minus. This
        // foretells PressAll, which clears unless nothing is shown.
        all.Picture = shown.Count == 0 ? "" : shown.Count == mode.Ids.Length ? G_Ico_Accept : G_Ico_Filter_Minus;
        // Counted from 1, with 0 for nothing chosen: for ids 4, 9, 12 and 9 shown, IndexOf gives 1
        // and the place is 2 of 3.
        int place = mode.IsSingle && shown.Count > 0 ? Array.IndexOf(mode.Ids, shown.Single()) + 1 : 0;
        howMany.Text = !mode.IsSingle ? $"{Texts.Other_Selected_S}: {shown.Count} / {mode.Ids.Length}"
            : place == 0 ? Texts.Other_SelectedNothing_S
            : $"{Texts.Other_Selected_S}: {place}{Texts.String_Do_Return_Th_For_Number(place)} {Texts.Other_Of_S} {mode.Ids.Length}";
    }

    /// <summary>
    /// Takes an id of the current mode, not -1; PressRegion calls it after finding the thing in
    /// shown.
    /// </summary>
    void ShowName(int thing)
    {
        int flag = mode.FlagOf(thing);
        VIE_P_Name_TXT.Text = mode.NameOf(thing);
        // The plate grows with its text: a name 100 wide gives 154, or 163 with a flag, where the
        // nine more make room for the colour dot at the right.
        VIE_P_Name_GOB.Size(Stage.Letters.Width(VIE_P_Name_TXT.Text, TextStyle.Title) + (flag < 0 ? 54 : 63));
        (VIE_P_RegionIco_ICO.Shown, VIE_P_Flag_ICO.Shown, VIE_P_Flag_Color_ICO.Shown) = (flag < 0, flag >= 0, flag >= 0);
        VIE_P_RegionIco_ICO.Color = VIE_P_Flag_Color_ICO.Color = mode.ColorOf(thing) with { A = 1 };
        if (flag >= 0) VIE_P_Flag_ICO.Picture = GamePlayScr.FlagPicture(flag);
    }
}
