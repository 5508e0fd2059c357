/*
 * Shows what a reached goal brings and lets the player leave parts of it out. OpenFor stores the
 * country, its aims and the callback, then ShowGoal arranges the window by the type of goal: tick
 * boxes for the face of a new country, a box per nation for rebellions and liberations, plain
 * lines for conquered land. Each tick runs ShowTicked, which renews the price and the accept
 * button. Accepting turns the ticks into a NewFace and a list of nations, with which World
 * completes the goal.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>A goal has been reached: what it brings, and what of it the player wants. Whoever closes the window keeps the goal and can come back.</summary>
public sealed class GoalDoneWindow(GamePlayScr game) : GamePanel(game)
{
    /// <summary>
    /// Reached by the number of the box, like the words in ACT_P_M1_Buttons_CountryFormation_Ss and
    /// the arguments of NewFace in Complete. All three have to keep the same order.
    /// </summary>
    static readonly string[] iconsOfFace = [G_Ico_Edit, G_Ico_OneFlag, G_Ico_Color, G_Ico_Capital];

    readonly Layer main = new() { Shown = false };
    readonly Image flag = new() { Framed = true, Rim = Color.Hex(0xD8AC58) }, sign = new() { Round = true }, ACT_P_M1_CountryIco_Color = new();
    readonly Label ACT_P_M1_SubTitle_Txt = new(TextStyle.Row) { Color = Color.Hex(0xD8AC58) }, name = new(TextStyle.Big), ACT_P_M1_Text_LittleTtitle = new() { Wraps = true };

    /// <summary>What can be left out, and what is only told.</summary>
    readonly Choice[] ACT_P_M1_GreenButtons_Marks_OUTs = Many(4, _ => new Choice("act m1 button apply", look: Look.Tick).Size(0, 29));
    readonly Label[] ACT_P_M1_GreenButtons_Marks_TXTs = Many(4, _ => new Label()), ACT_P_M1_GreenButtons_Icos_TXTs = Many(4, _ => new Label(TextStyle.Row));
    readonly Node[] ACT_P_M1_GreenButtons_Icos_GOBs = Many(4, _ => new Node());
    readonly Image[] ACT_P_M1_GreenButtons_Icos_ICOs = Many(4, _ => new Image());
    readonly Label price = new(TextStyle.Body, Align.Center);
    readonly Button accept = new("act m1 button accept", G_Ico_Accept, Look.Main) { Key = Key.Enter };
    readonly Label acceptWords = new();

    GoalSigns Signs => field ??= new(Game);
    int country;
    /// <summary>
    /// Box i and line i belong to aims[i]. ShowGoal reads the first one directly, so a goal that is
    /// opened needs at least one aim.
    /// </summary>
    int[] aims = [];
    Action done = () => { };

    CountryGoalType Goal => World.Ctrs_Classes[country].GoalType;
    /// <summary>
    /// A hidden box counts as not ticked, whatever its Chosen says.
    /// </summary>
    bool IsTicked(int option) => ACT_P_M1_GreenButtons_Marks_OUTs[option] is { Shown: true, Chosen: true };

    public override Node Main => main;

    public override void Layout()
    {
        for (int i = 0; i < 4; i++)
            ACT_P_M1_GreenButtons_Icos_GOBs[i].On(Surface.Well).Size(0, 29)
                .Holds(ACT_P_M1_GreenButtons_Icos_ICOs[i].Size(14, 14).Inside(left: 10), ACT_P_M1_GreenButtons_Icos_TXTs[i].Inside(left: 32, right: 6));
        main.Holds(new Window("gi:flag-objective").Says(Texts.ACT_P_M1_Title_T).Size(450, 262).At(0, 0).Holds(
            flag.Size(126, 84).Inside(left: 12, top: 33), sign.Size(72, 72).Inside(left: 39, top: 39),
            ACT_P_M1_SubTitle_Txt.Size(0, 12).Inside(left: 157, right: 12, top: 35),
            name.Size(0, 26).Inside(left: 157, right: 44, top: 48), ACT_P_M1_CountryIco_Color.Size(22, 15),
            ACT_P_M1_Text_LittleTtitle.Size(236, 40).Inside(left: 157, top: 82),
            new Grid(2, gap: 3) { ACT_P_M1_GreenButtons_Marks_OUTs.Say(ACT_P_M1_GreenButtons_Marks_TXTs), ACT_P_M1_GreenButtons_Icos_GOBs }.Size(0, 61).Inside(left: 12, right: 12, top: 132),
            price.Size(0, 12).Inside(left: 12, right: 12, bottom: 50),
            accept.Says(acceptWords).Size(0, 29).Inside(left: 12, right: 12, bottom: 12)));
    }

    /// <param name="done">After the goal has been completed.</param>
    public void OpenFor(int country, Action done)
    {
        (this.country, this.done, aims) = (country, done, World.AimsOf(country));
        // Goal is worked out from the country field, so the fields have to be set before this.
        ShowGoal(Goal);
        Open();
    }

    void ShowGoal(CountryGoalType goal)
    {
        bool forms = goal == CountryGoalType.FormingCountry, chooses = goal is CountryGoalType.ProvokeRebellion or CountryGoalType.LiberatingCountry;
        var first = Signs.Show(goal, aims[0]);
        (flag.Shown, ACT_P_M1_CountryIco_Color.Shown, sign.Shown) = (forms, forms, !forms);
        (flag.Picture, ACT_P_M1_CountryIco_Color.Color) = (first.Icon, Game.MapView.Colors.ColorOf(goal, aims[0]));
        // Ideological expansion takes the icon of its aim; the other goals have one icon per type,
        // found by the number of the enum value.
        sign.Picture = goal == CountryGoalType.IdeologicalExpansion ? first.Icon : GoalSigns.Icons[(int)goal];
        (ACT_P_M1_SubTitle_Txt.Text, ACT_P_M1_Text_LittleTtitle.Text) = (Texts.ACT_P_M1_SubTitles_Ss[(int)goal], Texts.ACT_P_M1_Notes_Ss[(int)goal]);
        // Names are short, sentences aren't.
        name.Style = forms ? TextStyle.Big : TextStyle.Title;
        // Conquest tells how many regions the goal needs, not how many aims are listed. Goals
        // without a case of their own are named after their first aim.
        name.Text = goal switch
        {
            CountryGoalType.TerritorialExpansion => $"{Texts.Other_Regions_Conquered_actp_S} {World.Ctrs_Classes[country].Ctr_Goal_Regions_NumOf_Need}",
            CountryGoalType.ProvokeRebellion => $"{Texts.Other_Rebellions_Planned_S}: {aims.Length}",
            CountryGoalType.LiberatingCountry => $"{Texts.Other_Liberations_Planned_S}: {aims.Length}",
            _ => first.Words,
        };
        // Puts the colour 12.5 behind the end of the name, which starts at 157: a name 100 wide
        // gives 269.5. The limit of 416 keeps it in the window, since 416 + 22 = 438 leaves the
        // usual 12 of the 450. Text and style have to be set before, as the width depends on both.
        ACT_P_M1_CountryIco_Color.Inside(left: Math.Min(157 + Stage.Letters.Width(name.Text, name.Style) + 12.5f, 416), top: 54);
        for (int i = 0; i < 4; i++)
        {
            // Past the last aim this is an empty value, whose missing icon, words and colour are
            // replaced below.
            var told = i < aims.Length ? Signs.Show(goal, aims[i]) : default;
            var option = ACT_P_M1_GreenButtons_Marks_OUTs[i];
            // What is shown starts out ticked. A new country has its first three boxes in any case
            // and the fourth only if it has a capital. A rebellion with 2 aims shows boxes 0 and
            // 1, while 2 and 3 are hidden and unticked. The remaining goals show none.
            option.Shown = option.Chosen = forms ? i < 3 || World.Map.FrmCtrs_Classes[aims[0]].Ctr_ID_of_capital >= 0 : chooses && i < aims.Length;
            (option.Picture, ACT_P_M1_GreenButtons_Marks_TXTs[i].Text) = forms ? (iconsOfFace[i], Texts.ACT_P_M1_Buttons_CountryFormation_Ss[i]) : (told.Icon ?? "", told.Words ?? "");
            ACT_P_M1_GreenButtons_Icos_GOBs[i].Shown = goal == CountryGoalType.TerritorialExpansion && i < aims.Length;
            (ACT_P_M1_GreenButtons_Icos_ICOs[i].Picture, ACT_P_M1_GreenButtons_Icos_ICOs[i].Color, ACT_P_M1_GreenButtons_Icos_TXTs[i].Text) =
                (told.Icon ?? "", told.Color ?? Color.White, told.Words ?? "");
        }
        (accept.Picture, acceptWords.Text) = forms ? (G_Ico_Country, Texts.Other_Button_ToFormCountry_S) : (G_Ico_Accept, Texts.Other_Accept_S);
        // Has to follow the loop, because price and button are worked out from the ticks set
        // there.
        ShowTicked();
    }

    /// <summary>Those that rise or are set free. Null: the goal isn't about nations.</summary>
    int[]? Nations => Goal is CountryGoalType.ProvokeRebellion or CountryGoalType.LiberatingCountry ? [.. aims.Where((_, i) => IsTicked(i))] : null;

    /// <summary>A name, flag or colour can be left out; of the nations at least one has to be meant.</summary>
    void ShowTicked()
    {
        // The pattern fits an empty array but not null, so goals that aren't about nations keep
        // the button on.
        accept.Off = Nations is [];
        price.Shown = Goal == CountryGoalType.ProvokeRebellion && !World.NothingCosts;
        // Only a rebellion that costs something gets further. Nations isn't null for it; the
        // pattern just gives the array a name.
        if (!price.Shown || Nations is not { } nations) return;
        var cost = World.PriceOfProvocation(nations);
        price.Text = string.Join("   ", from stock in new[] { (Name: Fact.Gold, Amount: cost.Gold), (Name: Fact.Provision, Amount: cost.Provision), (Name: Fact.Recruits, Amount: cost.Recruits) }
                                        select Texts[stock.Name] + String_Do_Return_Number_With_Spaces(stock.Amount));
    }

    [Button("act m1 button apply")]
    void Tick()
    {
        if (TakePressed(ACT_P_M1_GreenButtons_Marks_OUTs) is not (>= 0 and var pressed)) return;
        ACT_P_M1_GreenButtons_Marks_OUTs[pressed].Chosen ^= true;
        ShowTicked();
    }

    /// <summary>
    /// The number passed on is the land of all ticked nations: two with 3 and 4 regions give 7. For
    /// goals without nations it is 0.
    /// </summary>
    [Button("act m1 button accept")]
    void AcceptGoal() => DoUnlessItIsTheEnd(world => Complete(world), Nations?.Sum(nation => World.LandOf(Goal, nation).Length) ?? 0, () =>
    {
        // If Tell returns false, the window stays open and the callback isn't called.
        if (!Game.MainScreen.Tell(Complete(World))) return;
        Close();
        done();
    });

    /// <summary>
    /// The face is filled from the boxes whatever the goal, and Nations is null unless the goal is
    /// about nations.
    /// </summary>
    Outcome Complete(World world) => world.CompleteGoal(country, new NewFace(IsTicked(0), IsTicked(1), IsTicked(2), IsTicked(3)), Nations);
}
