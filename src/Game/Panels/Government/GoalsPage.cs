/*
 * Shows the goal of the player's country, or the choice of a new one, beside a small map. Refresh
 * decides by the aims: with none it shows the buttons for choosing, otherwise ShowGoal fills in
 * the face, tasks, bar and what is missing. The buttons lead through ChooseAim or EndGoal to
 * orders for the world, and Changed redraws after an order is carried out. No copy of the goal is
 * kept here; it is read from the world each time.
 */
using Engine;

namespace Game;

/// <summary>What the country pursues: how far it is, what is still missing, and where. Without a goal: the five kinds to choose from.</summary>
public sealed partial class GoalsPage(GamePlayScr game) : GovernmentPage(game)
{
    GoalSigns Signs => field ??= new(Game);

    Country OwnCountry => World.Ctrs_Classes[Own];
    CountryGoalType Goal => OwnCountry.GoalType;
    /// <summary>
    /// In whole percent, cut off and not rounded: a share of 0.796 counts as 79.
    /// </summary>
    int Spread => (int)(World.SpreadOfIdeology(Own) * 100);

    public override int Section => 7;

    public override void Refresh()
    {
        var goal = Goal;
        int[] aims = World.AimsOf(Own);
        bool hasGoal = aims.Length > 0;
        (GVM_M8_M1_GOB.Shown, GVM_M8_M2_GOB.Shown) = (!hasGoal, hasGoal);
        // Only with at least one aim, since ShowGoal takes the colour from the first.
        if (hasGoal) ShowGoal(goal, aims);
        var colors = Game.MapView.Colors;
        Game.Panel<SmallMap>().ShowIn(mapFrame, hasGoal ? colors.GoalOf(Own, goal, aims) : colors.LandOf(Own));
        // Without aims LandOf yields no regions, so this call needs no case of its own.
        Game.Panel<SmallMap>().OverlookLandOf(Own, LandOf(goal, aims));
    }

    IEnumerable<int> LandOf(CountryGoalType goal, int[] aims) => aims.SelectMany(aim => World.LandOf(goal, aim));

    void ShowGoal(CountryGoalType goal, int[] aims)
    {
        bool isActual = World.Country_Do_Check_If_Is_Goal_Actual(Own), isReached = World.IsGoalReached(Own);
        ShowFace(goal, aims);
        // A goal that is no longer actual gets an explanation in place of its conditions, and the
        // 100 passed to ShowEnough below hides the mark on the bar.
        GVM_M8_Tasks_Description_TXT.Text = isActual ? TasksOf(goal, aims) : Texts.Other_Goa_Is_Not_Actual_CountryExists_S;
        GVM_M8_Tasks_Slider_IMG.Fill = Progress(goal);
        ShowEnough(isActual ? World.EnoughFor(goal) : 100);
        int regions = World.RegionsMissingForGoal(Own);
        (missing.Shown, missingColor.Shown) = (isActual && !isReached && goal != CountryGoalType.ProvokeRebellion, regions > 0);
        // An ideology lacks percent, other goals lack regions. If 80 is enough and the spread is
        // 55, it says 25%. Once the goal is reached the label is hidden, so no negative number is
        // seen.
        missing.Text = Texts[Fact.Missing] + (goal == CountryGoalType.IdeologicalExpansion ? $"{World.EnoughFor(goal) - Spread}%" : regions);
        // The coloured square takes up 10 to 19 from the left. The words start at 24 beside it, or
        // move to 10 when no region is missing and the square is hidden.
        missing.Inside(left: regions > 0 ? 24 : 10, right: 6, bottom: 23);
        missingColor.Color = MapColors.Missing(Game.MapView.Colors.ColorOf(goal, aims[0]));
        (complete.Shown, cancel.Shown) = (isReached, !isReached);
    }

    void ShowFace(CountryGoalType goal, int[] aims)
    {
        // Only a single aim can be shown by its own name and picture; several are summed up in a
        // line with the icon of their kind. The goal of the AI is kept out even with one aim,
        // because Signs.Show would look that aim up among RebCtrs_Classes.
        var aim = aims.Length == 1 && goal != CountryGoalType.AI_ConquerSpecialRegions ? Signs.Show(goal, aims[0]) : new Offered(-1, GoalSigns.Icons[(int)goal], goal switch
        {
            CountryGoalType.TerritorialExpansion => $"{Texts.Other_Regions_Conquered_S}: {OwnCountry.Ctr_Goal_Regions_NumOf_Need}",
            CountryGoalType.ProvokeRebellion => $"{Texts.Other_Rebellions_Planned_S}: {World.Country_Do_Check_HowMany_PlannedRebellions_Has(Own)}",
            CountryGoalType.LiberatingCountry => $"{Texts.Other_Liberations_Planned_S}: {aims.Length}",
            _ => Texts.Other_OwnGoal_S,
        });
        // The condition on the length applies to all three kinds, as the whole pattern is tested
        // before &&. One planned liberation shows a flag, two show the icon of the kind.
        bool isFlag = goal is CountryGoalType.FormingCountry or CountryGoalType.ProvokeRebellion or CountryGoalType.LiberatingCountry && aims.Length == 1;
        (GVM_M8_Country_Flag_IMG.Shown, GVM_M8_Icon_Ico.Shown) = (isFlag, !isFlag);
        GVM_M8_Country_Flag_IMG.Picture = GVM_M8_Icon_Ico.Picture = aim.Icon;
        GVM_M8_Icon_Ico.Color = aim.Color ?? Color.Hex(0xC6CBD2);
        (GVM_M8_Country_Ttile_TXT.Text, GVM_M8_Country_Name_TXT.Text) = (Signs.NameOf(goal), aim.Words);
    }

    /// <summary>Each condition with what there is and what it takes.</summary>
    string TasksOf(CountryGoalType goal, int[] aims)
    {
        string regions = $"{OwnCountry.Ctr_Goal_Regions_NumOf_Has} / {OwnCountry.Ctr_Goal_Regions_NumOf_Need}";
        // Only a provocation has a price; for other goals the three stay 0 and are not read.
        var (gold, provision, recruits) = goal == CountryGoalType.ProvokeRebellion ? World.PriceOfProvocation(aims) : default;
        return string.Join('\n', goal switch
        {
            CountryGoalType.FormingCountry => (string[])[Texts[Fact.RegionsConquered] + regions, Texts.Other_GoalCanBeCompleted_at_80_conquered_S],
            CountryGoalType.TerritorialExpansion => [.. aims.Select(zone =>
                $"{InItsColor(zone)}{OwnCountry.RegionsOf_CertainZone_Owned_Unoccupied[zone]} / {World.Map_MapZones_MaxRegions_Playable[zone]}"), Texts[Fact.Total] + regions],
            CountryGoalType.IdeologicalExpansion => [$"{Texts[Fact.Spreading]}{Spread} / 100", Texts.Other_GoalIdeologyCanBeCompleted_at_80_S],
            CountryGoalType.ProvokeRebellion =>
            [
                Texts[Fact.Needed],
                Stock(Texts[Fact.Gold], World.Gold(Own), gold), Stock(Texts[Fact.Provision], World.Provision(Own), provision), Stock(Texts[Fact.Recruits], World.Recruits(Own), recruits),
            ],
            CountryGoalType.LiberatingCountry => [Texts[Fact.RegionsControlled] + regions, Texts.Other_GoalCanBeCompleted_at_80_controlled_S],
            _ => [Texts.Other_Goa_Is_Pursed_By_AI_S],
        });

        // As on the map beside it.
        string InItsColor(int zone) => Texts.ColoredWords_MapZones_Ss[zone].Replace($"#{Texts.MapZones_Colors_Ss[zone]}", HEX_Of_Color(Game.MapView.Colors.Territories[zone]));

        // Red only while there is less than needed: 99 of 100 is red, 100 of 100 is green.
        static string Stock(string name, float has, float needs) =>
            $"{name}<color={(has < needs ? "#EC6A5E" : "#7CC576")}>{String_Do_Return_Number_With_Spaces(has)}</color> / {String_Do_Return_Number_With_Spaces(needs)}";
    }

    /// <summary>0 to 1. Of several stocks the one that lacks most tells.</summary>
    float Progress(CountryGoalType goal)
    {
        // The bar shows the share of the whole, not of what is enough. That is why a mark on the
        // bar tells where the goal can be completed.
        if (goal == CountryGoalType.IdeologicalExpansion) return Math.Min(1, World.SpreadOfIdeology(Own));
        if (goal != CountryGoalType.ProvokeRebellion) return Part(OwnCountry.Ctr_Goal_Regions_NumOf_Has, OwnCountry.Ctr_Goal_Regions_NumOf_Need);
        var (gold, provision, recruits) = World.PriceOfProvocation(World.AimsOf(Own));
        // With half of the gold, three quarters of the provision and all recruits, the bar stands
        // at 0.5.
        return Math.Min(Part(World.Gold(Own), gold), Math.Min(Part(World.Provision(Own), provision), Part(World.Recruits(Own), recruits)));

        // Needing nothing counts as full, which also avoids dividing by zero. A stock below zero
        // gives 0, a surplus gives 1.
        static float Part(float has, float needs) => needs == 0 ? 1 : Math.Clamp(has / needs, 0, 1);
    }

    /// <summary>
    /// The number at the end of the name is the index by which Layout creates the button and picks
    /// its icon and words, so these five must keep the order of the kinds.
    /// </summary>
    [Button("gvm m8 button add goal 0")] void FormCountry() => ChooseAim(CountryGoalType.FormingCountry, Texts.Other_Goal_0_Select_Title_S);
    [Button("gvm m8 button add goal 1")] void TakeTerritories() => ChooseAim(CountryGoalType.TerritorialExpansion, Texts.Other_Goal_1_Select_Title_S, Texts.Other_SelectedTerritories_S);
    [Button("gvm m8 button add goal 2")] void SpreadIdeology() => ChooseAim(CountryGoalType.IdeologicalExpansion, Texts.Other_Goal_2_Select_Title_S);
    [Button("gvm m8 button add goal 3")] void ProvokeRebellions() => ChooseAim(CountryGoalType.ProvokeRebellion, Texts.Other_Goal_3_Select_Title_S, Texts.Other_SelectedRebellions_S);
    [Button("gvm m8 button add goal 4")] void LiberateNation() => ChooseAim(CountryGoalType.LiberatingCountry, Texts.Other_Goal_4_Select_Title_S);

    /// <summary>
    /// Lets the player pick from the aims that the world offers for this kind. The goal is set only
    /// by the callback that receives the picked aims; the other two callbacks just supply colours
    /// and land for the map.
    /// </summary>
    void ChooseAim(CountryGoalType goal, string title, string chosenWords = "")
    {
        int highest = World.MostAims(goal);
        Offered[] offers = [.. World.AimsFor(Own, goal).Select(aim => Signs.Show(goal, aim))];
        // Where only one aim can be taken, the first offer is chosen beforehand; where several
        // can, the player starts with none. Without offers Take(1) yields nothing, so the list
        // starts empty too.
        Game.Panel<ChoiceList>().Pick(title, GoalSigns.Icons[(int)goal], offers, highest > 1 ? [] : [.. offers.Take(1).Select(first => first.Id)], highest,
            aims => Changed(() => World.Pursue(Own, goal, aims)), aims => Game.MapView.Colors.GoalOf(Own, goal, aims), landOf: aims => LandOf(goal, aims), chosenWords);
    }

    /// <summary>
    /// The buttons for completing and for cancelling both send this name, so the world is asked
    /// here which of the two is meant. Giving up needs a confirmation; a reached goal opens its own
    /// window, which is handed the refresh to call.
    /// </summary>
    [Button("gvm m8 button edit goal")]
    void EndGoal()
    {
        if (World.IsGoalReached(Own)) Game.Panel<GoalDoneWindow>().OpenFor(Own, () => Frame.Refresh());
        else Ask(About(Heading.GiveUpGoal, Phrase.GiveUpGoal, Yes(() => Changed(() => World.GiveUpGoal(Own))), No));
    }

    /// <summary>
    /// The change has to come first, or the redraw would still show the old goal.
    /// </summary>
    void Changed(Action change)
    {
        change();
        Frame.Refresh();
    }
}
