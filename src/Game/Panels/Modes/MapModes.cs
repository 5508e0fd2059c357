using Engine;

namespace Game;

// The map as one never plays on it: homelands of nations that could rise, territories, countries that could be formed.
public sealed partial class MapModes(GamePlayScr game) : GamePanel(game)
{
    /// <param name="Ids">Of all that can be shown.</param>
    /// <param name="ColorOf">On the map and in the list.</param>
    /// <param name="ThingOf">What a region belongs to; -1: nothing.</param>
    /// <param name="IsSingle">Its things overlap, so only one is shown at a time.</param>
    sealed record Mode(Func<string> Name, string Icon, int[] Ids, Func<int, string> NameOf, Func<int, int> FlagOf, Func<int, Color> ColorOf, Func<int, int> ThingOf, bool IsSingle = false);

    Mode[] Modes => field ??=
    [
        new(() => Texts.Other_Rebllions_S, G_Ico_Rebellion, Places(World.Map.RebCtrs_IsSet), id => Texts.RebCtrs_Names_Ss[id],
            id => World.Map.RebCtrs_Classes[id].Ctr_ID_of_flag, id => Color_Return_Of_String(World.Map.RebCtrs_Classes[id].Ctr_ID_of_color).Printed,
            r => World.Map.Lregs_LocationBelong_Nations_IDs[r]),
        new(() => Texts.Other_MapZones_S, G_Ico_Region, Places([.. World.Map.Map_MapZones_MaxRegions_All.Select(regions => regions > 0)]), id => Texts.Words_MapZones_Ss[id],
            _ => -1, id => Game.MapView.Colors.Territories[id], r => World.Map.Lregs_LandZones_IDs[r]),
        new(() => Texts.Other_Formables_S, G_Ico_Country, Places(World.Map.FrmCtrs_IsSet), id => Texts.FrmCtrs_Names_Ss[id],
            id => World.Map.FrmCtrs_Classes[id].Ctr_ID_of_flag, id => World.Map._Colors_Scr.Cols_FormableCountries_Major[id].Printed,
            r => shown.Count > 0 && World.Map.FrmCtrs_Classes[shown.Single()].Ctr_Regions_IDs.Contains(r) ? shown.Single() : -1, IsSingle: true),
    ];

    static int[] Places(bool[] set) => [.. Enumerable.Range(0, set.Length).Where(i => set[i])];

    Mode mode = new(() => "", "", [], _ => "", _ => -1, _ => default, _ => -1);

    /// <summary>Those of them that the map shows.</summary>
    readonly HashSet<int> shown = [];

    public override Node Main => VIE_P_Main;

    /// <summary>The map can be pressed.</summary>
    public override Color? Shade => null;

    /// <summary>Darker than anything that is shown: hues alone don't tell it apart for everyone.</summary>
    static readonly RegionLook notShown = new(MapColors.Closed, -2);

    public override void Opening()
    {
        ChooseMode(0);
        Game.MapView.Way = r => mode.ThingOf(r) is var thing && shown.Contains(thing) ? new(mode.ColorOf(thing), thing) : notShown;
    }

    public override void Closed() => Game.MapView.Way = Game.MapView.Colors.Political;

    [Button("vie button quit")] void Quit() => Close();

    [Button("uui mode")]
    void PressMode()
    {
        if (Choices.TakePressed(modes) is >= 0 and var which) ChooseMode(which);
    }

    void ChooseMode(int which)
    {
        mode = Modes[which];
        Choices.Choose(modes, which);
        shown.Clear();
        WriteRows();
        search.Clear();
        Refresh();
    }

    [Button("uui item")]
    void PressItem()
    {
        int row = Choices.TakePressed(items);
        if (row < 0) return;
        int id = mode.Ids[row];
        bool wasShown = shown.Remove(id);
        if (mode.IsSingle) shown.Clear();
        if (!wasShown) shown.Add(id);
        Refresh();
        if (!wasShown) Game.MapView.BringIntoSight([.. Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Where(r => mode.ThingOf(r) == id)]);
    }

    /// <summary>Clears what is shown; where nothing is, shows all.</summary>
    [Button("uui all")]
    void PressAll()
    {
        if (shown.Count > 0) shown.Clear();
        else shown.UnionWith(mode.Ids);
        search.Clear();
        Refresh();
    }

    /// <summary>Names what lies there, if the map shows it.</summary>
    /// <param name="region">-1: the sea.</param>
    internal void PressRegion(int region)
    {
        int thing = region < 0 ? -1 : mode.ThingOf(region);
        VIE_P_Name_GOB.Shown = shown.Contains(thing);
        if (VIE_P_Name_GOB.Shown) ShowName(thing);
    }
}
