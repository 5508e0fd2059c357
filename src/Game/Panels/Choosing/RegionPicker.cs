using Engine;

namespace Game;

/// <summary>Regions on a map: to pick some, or only to look at.</summary>
public sealed class RegionPicker(GamePlayScr game) : GamePanel(game)
{
    readonly Layer main = new() { Shown = false };
    readonly Window window = new();
    readonly Label title = new(), note = new(TextStyle.Title), description = new(TextStyle.Large) { Wraps = true };
    readonly Label[] legend = Placing.Many(2, _ => new Label(TextStyle.Row));
    readonly Image[] colors = Placing.Many(2, _ => new Image());
    readonly Node mapFrame = new();
    readonly Button accept = new("act m10 button accept", "ph:check-bold", Look.Main) { Key = Key.Enter };
    readonly HashSet<int> picked = [];
    Func<int, int> sideOf = _ => -1;
    bool onlyOne;
    Action<int[]> take = _ => { };

    public override Node Main => main;

    public override void Layout() => main.Holds(window.Says(title).Size(624, 402).At(0, 0).Holds(
        new Node().On(Surface.Well).Size(170).Inside(left: 11, top: 30, bottom: 52).Holds(
            note.Size(0, 18).Inside(left: 12, right: 8, top: 12),
            description.Inside(left: 12, right: 8, top: 40, bottom: 62),
            colors[0].Size(12, 12).Inside(left: 12, bottom: 34), legend[0].Inside(left: 31, right: 6, bottom: 32),
            colors[1].Size(12, 12).Inside(left: 12, bottom: 13), legend[1].Inside(left: 31, right: 6, bottom: 11)),
        mapFrame.On(Surface.Well).Inside(left: 187, right: 11, top: 30, bottom: 52),
        Decide(accept, "act m10 button cancel", Texts.ACT_P_M10_Buttons_Major_BTs, 359).Size(0, 29).Inside(left: 11, right: 11, bottom: 12)));

    /// <summary>One region, or as many as the player likes.</summary>
    /// <param name="sideOf">0 ours, 1 theirs, -1 can't be picked.</param>
    public void Pick(string heading, string note, string description, string icon, Func<int, int> sideOf, IEnumerable<int> chosen, bool onlyOne, Action<int[]> take) =>
        Show(heading, note, description, icon, sideOf, chosen, onlyOne, take);

    /// <summary>Shows regions that can't be changed.</summary>
    public void View(string heading, string note, string icon, IEnumerable<int> ours, IEnumerable<int> theirs)
    {
        int[] mine = [.. ours];
        int[] others = [.. theirs];
        Show(heading, note, "", icon, r => mine.Contains(r) ? 0 : others.Contains(r) ? 1 : -1, mine.Concat(others), onlyOne: false, _ => { });
        canChange = false;
    }

    bool canChange;

    void Show(string heading, string note, string description, string icon, Func<int, int> sideOf, IEnumerable<int> chosen, bool onlyOne, Action<int[]> take)
    {
        (title.Text, this.note.Text, this.description.Text, window.Icon) = (heading, note, description, icon);
        (this.sideOf, this.onlyOne, this.take, canChange) = (sideOf, onlyOne, take, true);
        picked.Clear();
        picked.UnionWith(chosen);
        Open();
        int first = picked.Count > 0 ? picked.First() : World.CapitalOf(World.Scene_Country_Currenting_ID);
        Game.Panel<SmallMap>().ShowIn(mapFrame, LookOf, Press, lookAt: first);
        ShowCounts();
    }

    RegionLook LookOf(int r) => Game.MapView.Colors.ToPick(r, sideOf(r), picked.Contains(r));

    void Press(int region)
    {
        if (!canChange || sideOf(region) < 0) return;
        if (onlyOne) picked.Clear();
        if (!picked.Remove(region)) picked.Add(region);
        Game.Panel<SmallMap>().Refresh();
        ShowCounts();
    }

    void ShowCounts()
    {
        for (int side = 0; side < 2; side++)
        {
            int count = picked.Count(r => sideOf(r) == side);
            legend[side].Shown = colors[side].Shown = !onlyOne && Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Any(r => sideOf(r) == side);
            (legend[side].Text, colors[side].Color) = ($"{(side == 0 ? Texts.Other_Regions_YouTransfer_S : Texts.Other_Regions_YouAsk_S)}{count}", MapColors.Picked[side]);
        }
        accept.Off = onlyOne && picked.Count != 1;
    }

    [Button("act m10 button accept")]
    void AcceptRegions()
    {
        Close();
        take([.. picked.Order()]);
    }

    [Button("act m10 button cancel")] void CancelRegions() => Close();
}
