/*
 * Shows a map on which regions are marked, to choose some or only to look. Show gets the words,
 * the regions marked at first and a function that puts each region on a side; it stores them and
 * opens the map. LookOf, Press and ShowCounts all ask that one function, so colours, presses and
 * counts agree. Accepting hands the marked regions to the take callback, and a null callback makes
 * the window one for looking only.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Regions on a map: to pick some, or only to look at.</summary>
public sealed partial class RegionPicker(GamePlayScr game) : GamePanel(game)
{
    /// <summary>
    /// Width of the left column. The map starts 24 further right, at 208, which leaves 12 between
    /// them.
    /// </summary>
    const float left = 184;

    readonly Layer main = new() { Shown = false };
    readonly Window window = new();
    readonly Label title = new(), note = new(TextStyle.Header, Align.Center), description = new(), whose = new();
    readonly Image icon = new() { Color = Color.Hex(0xF2CF8A) };
    readonly Node[] counts = Many(2, _ => new Node());
    readonly Image[] colors = Many(2, _ => new Image());
    readonly Label[] legend = Many(2, _ => new Label(TextStyle.Row));
    readonly Node mapFrame = new();
    readonly Button accept = new("act m10 button accept", "ph:check-bold", Look.Main) { Key = Key.Enter };
    readonly HashSet<int> picked = [];
    /// <summary>
    /// Until Show sets it, no region can be picked.
    /// </summary>
    Func<int, int> sideOf = _ => -1;
    string[] sides = [];
    bool onlyOne, canChange;
    Action<int[]> take = _ => { };

    public override Node Main => main;

    public override void Layout()
    {
        switches.Holds(Texts.ACT_P_M10_Switchs_Title_T.As(TextStyle.Caption).Size(0, 12)).Holds(ACT_P_M10_SwitchButtons_IMGs.Say(Texts.ACT_P_M10_Buttons_Switch_BTs));
        main.Holds(window.Says(title).Size(624, 402).At(0, 0).Holds(
            Texts[PickerWord.Note].Size(left, 12).Inside(left: 12, top: 26),
            new Node().On(Surface.Well).Size(left).Inside(left: 12, top: 41, bottom: 52).Holds(
                new Column(gap: 6)
                {
                    new Node().Size(0, 48).Holds(new Node().On(Surface.Dial).Size(44, 44).Holds(icon.Size(24, 24))),
                    note.Wrapped(),
                    description.Wrapped(),
                    counts.Select((count, side) => count.Size(0, 15).Holds(colors[side].Size(11, 11).Inside(left: 0), legend[side].Inside(left: 18, right: 0))),
                    whose.Wrapped(),
                }.Inside(left: 12, right: 10, top: 9, bottom: 0),
                switches.Size(0, 96).Inside(left: 7, right: 7, bottom: 6)),
            Texts[PickerWord.Map].Size(0, 12).Inside(left: left + 24, right: 12, top: 26),
            mapFrame.On(Surface.Well).Inside(left: left + 24, right: 12, top: 41, bottom: 52),
            Decide(accept, "act m10 button cancel", Texts.ACT_P_M10_Buttons_Major_BTs, 359).Size(0, 29).Inside(left: 12, right: 12, bottom: 12)));
    }

    /// <summary>One region, or as many as the player likes.</summary>
    /// <param name="sideOf">0 ours, 1 theirs, -1 can't be picked.</param>
    public void Pick((string Title, string Heading, string Note) words, string icon, Func<int, int> sideOf, IEnumerable<int> chosen, bool onlyOne, Action<int[]> take) =>
        Show(words, icon, sideOf, [], chosen, onlyOne, take);

    /// <param name="sides">The words before the number of marked regions, of ours and of theirs. None: nobody counts them.</param>
    /// <param name="take">Null: there is nothing to change.</param>
    void Show((string Title, string Heading, string Note) words, string icon, Func<int, int> sideOf, string[] sides, IEnumerable<int> chosen, bool onlyOne, Action<int[]>? take)
    {
        (title.Text, note.Text, description.Text) = words;
        window.Icon = this.icon.Picture = icon;
        (this.sideOf, this.sides, this.onlyOne, canChange, this.take) = (sideOf, sides, onlyOne, take is not null, take ?? (_ => { }));
        (accept.Shown, switches.Shown, Texts.ACT_P_M10_Buttons_Major_BTs.Cancel.Text) = (canChange, !canChange, canChange ? Texts.Other_Cancel_S : Texts.Other_Close_S);
        // The set outlives the window's closing, so earlier marks have to go first. The chosen
        // regions are then taken as the caller gives them; sideOf is asked only for presses.
        picked.Clear();
        picked.UnionWith(chosen);
        Open();
        Game.Panel<SmallMap>().ShowChoice(mapFrame, LookOf, Press, r => sideOf(r) >= 0);
        ShowCounts();
    }

    RegionLook LookOf(int r) => Game.MapView.Colors.ToPick(r, sideOf(r), picked.Contains(r));

    void Press(int region)
    {
        // When there is nothing to change, presses do nothing, though the map still shows the
        // regions and their marks.
        if (!canChange || sideOf(region) < 0) return;
        // Clearing first makes a press replace the mark: with 5 marked, a press on 8 leaves only
        // 8. A second press on 8 clears it and adds it again, so it stays marked.
        if (onlyOne) picked.Clear();
        if (!picked.Remove(region)) picked.Add(region);
        Game.Panel<SmallMap>().Refresh();
        ShowCounts();
    }

    void ShowCounts()
    {
        (whose.Shown, whose.Text) = (sides.Length > 0, Texts.Other_Note_YouAreGreen_TheyAreRed_S.TrimStart('\n'));
        for (int side = 0; side < 2; side++)
        {
            // With no sides given, as from Pick, both counts stay hidden.
            counts[side].Shown = side < sides.Length;
            if (!counts[side].Shown) continue;
            // If 3 and 7 are on side 0 and 9 is on side 1, the counts are 2 and 1. A side without
            // marks gets the quiet colour.
            int count = picked.Count(r => sideOf(r) == side);
            (legend[side].Text, colors[side].Color) = ($"{sides[side]}{count}", count > 0 ? MapColors.Picked[side] : MapColors.Quiet);
        }
        // Where one region is asked for, accepting needs exactly one. Otherwise an empty choice
        // can be accepted too.
        accept.Off = onlyOne && picked.Count != 1;
    }

    [Button("act m10 button accept")]
    void AcceptRegions()
    {
        // Closes before calling back, so that take can open this window again without it being
        // shut afterwards.
        Close();
        // Sorted, because a HashSet promises no order; the caller gets a new array in ascending
        // order, not the set itself.
        take([.. picked.Order()]);
    }

    [Button("act m10 button cancel")] void CancelRegions() => Close();
}
