/*
 * Lets the player design a vassal and mark his regions on a map. Create and Edit both go through
 * Show, which fills the designer, marks the land the vassal owns and opens the map. Presses on the
 * map change only the set of regions; accepting passes that set and the design to World, and the
 * caller's callback runs if this succeeds. The country number tells the two uses apart, with -1
 * for a vassal still to be created.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>A vassal of the player, a new one or one that he has: who he is, and which land is his. Nothing counts before it is accepted.</summary>
public sealed class CountryWindow(GamePlayScr game) : GamePanel(game)
{
    readonly Layer ACT_P_M7_Main = new() { Shown = false };
    readonly Label ACT_P_M7_Title = new();
    /// <summary>
    /// The choice lists are looked up when the designer asks for them, not while this panel is
    /// being constructed.
    /// </summary>
    readonly CountryDesigner designer = new(game, "act m7 button change",
        (now, take) => game.Panel<ChoiceList>().PickIdeology(now, take), (now, take) => game.Panel<ChoiceList>().PickGovernance(now, take));
    readonly Node mapFrame = new();
    readonly Label ACT_P_M7_Owner_Regions_TXT = new(TextStyle.Row), ACT_P_M7_Vassal_Regions_TXT = new(TextStyle.Row);

    /// <summary>-1: he is still to be created.</summary>
    int ACT_P_M7_Country_ID;
    /// <summary>
    /// The land marked for the vassal. Show and Press let in only regions that pass CanShare, and
    /// ShowCounts relies on that.
    /// </summary>
    readonly HashSet<int> regions = [];
    Action changed = () => { };

    public override Node Main => ACT_P_M7_Main;

    public override void Layout() => ACT_P_M7_Main.Holds(new Window(G_Ico_Country).Says(ACT_P_M7_Title).Size(624, 402).At(0, 0).Holds(
        designer.Name.Says(Texts.ACT_P_M7_Country_Name_IF).Size(214, 25).Inside(left: 11, top: 30),
        designer.Flag.Size(126, 84).Inside(left: 11, top: 61),
        designer.Color.Size(84, 84).Inside(left: 141, top: 61),
        new Column(gap: 3) { designer.Changes.Say(Texts.T_ACT_P_M7_Buttons_Minor_BTs).Select(button => button.Size(0, 29)) }.Size(214, 125).Inside(left: 11, top: 151),
        new Node().On(Surface.Well).Size(214, 68).Inside(left: 11, bottom: 52)
            .Holds([.. Count(ACT_P_M7_Owner_Regions_TXT, isPicked: false, top: 14), .. Count(ACT_P_M7_Vassal_Regions_TXT, isPicked: true, top: 42)]),
        Texts.T_ACT_P_M7_SubTitles_Major_Ts.Only.Size(0, 12).Inside(left: 237, right: 11, top: 28),
        mapFrame.On(Surface.Well).Inside(left: 237, right: 11, top: 43, bottom: 52),
        Decide("act m7 button accept", "act m7 button cancel", Texts.T_ACT_P_M7_Buttons_Major_BTs, 359).Size(0, 29).Inside(left: 11, right: 11, bottom: 12)));

    static Node[] Count(Label words, bool isPicked, float top) =>
        [new Image { Color = isPicked ? MapColors.Picked[0] : MapColors.Free[0] }.Size(13, 10).Inside(left: 11, top: top + 1), words.Inside(left: 33, right: 6, top: top)];

    /// <param name="changed">Is called after the player has accepted.</param>
    public void Create(Action changed)
    {
        // The number has to be negative, as Share creates a vassal for it and would otherwise
        // change an existing one.
        Show(-1, new(Texts.Other_CountryName_S, -1, Color.White, 0, 0), Texts.Other_CreateCountry_S, changed);
        designer.AskForName();
    }

    /// <param name="changed">Is called after the player has accepted.</param>
    public void Edit(int vassal, Action changed) => Show(vassal,
        new(World.Country_Do_Return_Name(vassal), World.Ctrs_ID_Of_Flag[vassal], World.Ctrs_Colors[vassal], World.Ctrs_ID_Of_SubIdeology[vassal], World.Ctrs_ID_Of_SubGovernance[vassal]),
        Texts.Other_ChangeCountry_S, changed);

    void Show(int country, CountryDesign design, string title, Action changed)
    {
        (ACT_P_M7_Country_ID, designer.Design, ACT_P_M7_Title.Text, this.changed) = (country, design, title, changed);
        regions.Clear();
        // CanShare reads the country number, so that has to be set before this line runs.
        regions.UnionWith(Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Where(r => CanShare(r) && World.LandReg_Owner_Currenting[r] == country));
        Open();
        Game.Panel<SmallMap>().ShowChoice(mapFrame, r => Game.MapView.Colors.ToPick(r, CanShare(r) ? 0 : -1, regions.Contains(r)), Press, CanShare);
        ShowCounts();
    }

    bool CanShare(int region) => World.CanShare(Own, ACT_P_M7_Country_ID, region);

    void Press(int region)
    {
        if (!CanShare(region)) return;
        // Remove returns false if the region wasn't marked, so one press marks it and the next
        // takes the mark away.
        if (!regions.Remove(region)) regions.Add(region);
        Game.Panel<SmallMap>().Refresh();
        ShowCounts();
    }

    void ShowCounts()
    {
        // Counts all land that can be shared; what isn't marked is left to the player. With 12
        // such regions and 5 marked, the labels show 7 and 5.
        int all = Enumerable.Range(0, World.Scene_NumberOf_Regions_Land).Count(CanShare);
        (ACT_P_M7_Owner_Regions_TXT.Text, ACT_P_M7_Vassal_Regions_TXT.Text) = (Texts.Other_RegionsOfOwner_S + (all - regions.Count), Texts.Other_RegionsOfVassal_S + regions.Count);
    }

    /// <summary>A press beside it doesn't throw away what has been chosen.</summary>
    public override void Leave() { }

    /// <summary>
    /// The number passed on counts only marked regions that the player owns now: of 5 marked, 2 of
    /// them still his, it is 2. The deed is given as a function of a world, beside the action that
    /// does it in the game's own world.
    /// </summary>
    [Button("act m7 button accept")]
    void AcceptCountry() => DoUnlessItIsTheEnd(world => Share(world), regions.Count(r => World.LandReg_Owner_Currenting[r] == Own), () =>
    {
        var outcome = Share(World);
        if (outcome.Refusal == Refusal.NoRegions) Say(Warning.VassalWithoutRegions);
        // After a refusal the window stays open with design and regions as they were, so that the
        // player can change them and accept again.
        if (!outcome.IsDone) return;
        Close();
        changed();
    });

    /// <summary>
    /// Takes the world as a parameter because AcceptCountry uses it both for the world that is
    /// handed to its first lambda and for the game's own.
    /// </summary>
    Outcome Share(World world) => ACT_P_M7_Country_ID < 0 ? world.CreateVassal(Own, designer.Design, regions) : world.ChangeVassal(Own, ACT_P_M7_Country_ID, designer.Design, regions);

    [Button("act m7 button cancel")] void CancelCountry() => Close();
}
