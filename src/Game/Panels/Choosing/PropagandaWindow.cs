using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Gold for an ideology, for support of the war or for stability: in own regions, and in the end in those of neighbours.</summary>
public sealed class PropagandaWindow(GamePlayScr game) : GamePanel(game)
{
    const int ideologies = 5, warSupport = 5, stability = 6;

    /// <summary>In percent, and in gold for each region.</summary>
    static readonly (int Effect, int Price)[] powers = [(2, 250), (5, 400), (10, 750), (15, 900)];

    readonly Layer main = new() { Shown = false };
    readonly Choice[] rows = Many(7, _ => new Choice("act m0 button kind", look: Look.Row) { End = RowEnd.Check }.Size(0, 25.5f));
    readonly Label[] rowNames = Many(7, _ => new Label());
    readonly Label ideology = new(TextStyle.Caption), other = new(TextStyle.Caption);
    readonly Image ACT_P_M0_Selected_Ico = new();
    readonly Label ACT_P_M0_Selected_Title = new(TextStyle.Value), ACT_P_M0_Selected_SubTitle = new(TextStyle.Note) { Color = Color.Hex(0xE0AE57) },
        ACT_P_M0_Selected_Description = new(TextStyle.Note) { Wraps = true };
    readonly Node mapFrame = new();
    readonly Slider ACT_P_M0_Propganda_Power_Slider = new("act m0 button slider", powers.Length - 1) { Steps = [.. powers.Select(power => $"{power.Effect}%")] };
    readonly Label ACT_P_M0_Info_Regions = new(TextStyle.Row), ACT_P_M0_Info_Propaganda = new(TextStyle.Row), ACT_P_M0_Info_Price = new(TextStyle.Value);
    readonly HashSet<int> picked = [];

    int Kind => Array.FindIndex(rows, row => row.Chosen);
    (int Effect, int Price) Power => powers[(int)ACT_P_M0_Propganda_Power_Slider.Value];
    int Price => Power.Price * picked.Count;

    public override Node Main => main;

    public override void Layout() => main.Holds(new Window("gi:megaphone").Says(Texts.ACT_P_M0_Title_Main_T).Size(624, 402).At(0, 0).Holds(
        new Column(gap: 1.7f) { ideology.Size(0, 12), rows[..ideologies].Say(rowNames[..ideologies]) }.Size(190).Inside(left: 11, top: 28),
        new Column(gap: 1.7f) { other.Size(0, 12), rows[ideologies..].Say(rowNames[ideologies..]) }.Size(190).Inside(left: 11, top: 182),
        new Node().On(Surface.Well).Size(190, 82).Inside(left: 11, bottom: 53).Holds(
            ACT_P_M0_Selected_Ico.Size(22, 22).Inside(left: 9, top: 9), ACT_P_M0_Selected_Title.Inside(left: 38, right: 6, top: 8),
            ACT_P_M0_Selected_SubTitle.Inside(left: 38, right: 6, top: 22), ACT_P_M0_Selected_Description.Inside(left: 10, right: 8, top: 37, bottom: 3)),
        Texts.ACT_P_M0_Title_Map_T.As(TextStyle.Caption).Size(0, 12).Inside(left: 213, right: 11, top: 28),
        mapFrame.On(Surface.Well).Inside(left: 213, right: 11, top: 42, bottom: 155),
        Texts.ACT_P_M0_Title_Power_T.As(TextStyle.Caption).Size(193, 12).Inside(left: 213, bottom: 138),
        new Node().On(Surface.Well).Size(193, 82).Inside(left: 213, bottom: 53).Holds(ACT_P_M0_Propganda_Power_Slider.Inside(left: 20, right: 20, top: 27)),
        Texts.ACT_P_M0_Title_Info_T.As(TextStyle.Caption).Size(193, 12).Inside(right: 11, bottom: 138),
        new Node().On(Surface.Well).Size(193, 82).Inside(right: 11, bottom: 53).Holds(
            [.. Fact("ph:map-trifold-fill", ACT_P_M0_Info_Regions, 0), .. Fact("gi:megaphone", ACT_P_M0_Info_Propaganda, 1), .. Fact(G_Ico_Gold, ACT_P_M0_Info_Price, 2)]),
        Decide("act m0 button accept", "act m0 button cancel", Texts.ACT_P_M0_Buttons_BTs, 359).Size(0, 29).Inside(left: 11, right: 11, bottom: 12)));

    static Node[] Fact(string icon, Label words, int line) =>
        [new Image(icon).Size(13, 13).Inside(left: 13, top: 9 + 25 * line), words.Inside(left: 34, right: 6, top: 10 + 25 * line)];

    /// <param name="region">Is picked already.</param>
    public void OpenFor(int region)
    {
        (ideology.Text, other.Text) = (Texts.Other_title_Ideology_S, Texts.Other_Title_Other_S);
        for (int i = 0; i < rows.Length; i++)
            (rows[i].Picture, rowNames[i].Text) = i < ideologies ? (G_Ideologies[i], Texts.Ideologies_All_ism_Ss[i])
                : i == warSupport ? ("gi:crossed-swords", Texts.Other_Title_WarSupport_S) : ("gi:scales", Texts.Other_Title_Stabilty_S);
        other.Shown = rows[warSupport].Shown = rows[stability].Shown = Knows(1);
        Choose(rows, 0);
        picked.Clear();
        if (CanPick(region)) picked.Add(region);
        Open();
        Game.Panel<SmallMap>().ShowChoice(mapFrame, r => Game.MapView.Colors.ToPick(r, SideOf(r), picked.Contains(r)), Pick, CanPick);
        ShowChoice();
    }

    bool Knows(int level) => World.Knows(Own, TechnologyLine.Propaganda, level) || World.ARC_P_Functions_Marks_Bools[RuleSwitch.Everywhere];

    /// <summary>0 ours, 1 a neighbour's on our border, -1 can't be picked.</summary>
    int SideOf(int region)
    {
        int controller = World.LandReg_Controller_ID[region];
        if (controller == Own) return 0;
        return controller >= 0 && Knows(2) && World.LandReg_Neighbors[region].in_land.Any(next => World.LandReg_Controller_ID[next] == Own) ? 1 : -1;
    }

    bool CanPick(int region) => SideOf(region) >= 0;

    void Pick(int region)
    {
        if (!CanPick(region)) return;
        if (!picked.Remove(region)) picked.Add(region);
        Game.Panel<SmallMap>().Refresh();
        ShowChoice();
    }

    void ShowChoice()
    {
        int kind = Kind;
        var (title, phrase) = kind switch
        {
            warSupport => (PropagandaWord.WarSupport, Phrase.RaiseWarSupport),
            stability => (PropagandaWord.Stability, Phrase.RaiseStability),
            _ => (PropagandaWord.Ideology, Phrase.SpreadIdeology),
        };
        (ACT_P_M0_Selected_Ico.Picture, ACT_P_M0_Selected_SubTitle.Text) = (rows[kind].Picture, rowNames[kind].Text);
        (ACT_P_M0_Selected_Title.Text, ACT_P_M0_Selected_Description.Text) = (Texts[title], Texts[phrase].Replace('\n', ' '));
        ACT_P_M0_Info_Regions.Text = $"{Texts.Other_Title_Regions_S}: {picked.Count}";
        ACT_P_M0_Info_Propaganda.Text = $"{Texts.Other_Title_Spreading_S}: {Power.Effect}%";
        ACT_P_M0_Info_Price.Text = $"{Texts.Other_Price_S}: {String_Do_Return_Number_With_Spaces(Price)}";
        ACT_P_M0_Info_Price.Color = World.CanPay(Own, new(Price)) ? Label.Usual : Col_Event_Negative;
    }

    /// <summary>A press beside it doesn't throw away what has been chosen.</summary>
    public override void Leave() { }

    [Button("act m0 button kind")]
    void KindPressed()
    {
        if (TakePressed(rows) is >= 0 and var pressed) Choose(rows, pressed);
        ShowChoice();
    }

    [Button("act m0 button slider")] void PowerMoved() => ShowChoice();

    [Button("act m0 button accept")]
    void AcceptPropaganda()
    {
        if (picked.Count == 0)
        {
            Say(Warning.NoRegions);
            return;
        }
        if (!Game.MainScreen.Pay(Price, 0)) return;
        foreach (int region in picked.Order())
            if (Kind == warSupport) World.Region_Do_Increase_WarSupport(region, Power.Effect);
            else if (Kind == stability) World.Region_Do_Increase_Stability(region, Power.Effect);
            else World.Region_Do_Increase_Ideology(region, Kind, Power.Effect);
        Close();
        Game.RegionPanel.Refresh();
    }

    [Button("act m0 button cancel")] void CancelPropaganda() => Close();
}
