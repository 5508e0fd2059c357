/*
 * Lets the player buy propaganda: a kind from the rows, a strength on the slider and regions on
 * the map. OpenFor sets all of this up for one region and opens the window. Each change of kind,
 * strength or regions ends in ShowChoice, which works out the texts and the price again from the
 * controls and the picked set. Accepting passes the same values to World, and the window closes
 * only if Tell returns true.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Gold for an ideology, for support of the war or for stability: in own regions, and in the end in those of neighbours.</summary>
public sealed class PropagandaWindow(GamePlayScr game) : GamePanel(game)
{
    /// <summary>
    /// The rows before this index are ideologies. A row's index is also its value in Propaganda, so
    /// the order of the rows can't change without the enum.
    /// </summary>
    const int ideologies = (int)Propaganda.WarSupport;

    readonly Layer main = new() { Shown = false };
    readonly Choice[] rows = Many(7, _ => new Choice("act m0 button kind", look: Look.Row) { End = RowEnd.Check }.Size(0, 25.5f));
    readonly Label[] rowNames = Many(7, _ => new Label());
    readonly Label ideology = new(TextStyle.Caption), other = new(TextStyle.Caption);
    readonly Image ACT_P_M0_Selected_Ico = new();
    readonly Label ACT_P_M0_Selected_Title = new(TextStyle.Value), ACT_P_M0_Selected_SubTitle = new(TextStyle.Note) { Color = Color.Hex(0xE0AE57) },
        ACT_P_M0_Selected_Description = new(TextStyle.Note) { Wraps = true };
    readonly Node mapFrame = new();
    readonly Slider ACT_P_M0_Propganda_Power_Slider = new("act m0 button slider", highest: 0);
    readonly Label ACT_P_M0_Info_Regions = new(TextStyle.Row), ACT_P_M0_Info_Propaganda = new(TextStyle.Row), ACT_P_M0_Info_Price = new(TextStyle.Value);
    /// <summary>
    /// Only regions that our word reaches get in: OpenFor tests the first one, and Pick tests those
    /// that are pressed.
    /// </summary>
    readonly HashSet<int> picked = [];

    /// <summary>
    /// Would be -1 if no row were chosen, and ShowChoice uses it as an index. OpenFor therefore
    /// chooses a row before it shows anything.
    /// </summary>
    Propaganda Kind => (Propaganda)Array.FindIndex(rows, row => row.Chosen);
    /// <summary>
    /// An index into World.Rules.Propaganda, not a percentage. With 4 strengths in the rules the
    /// slider runs from 0 to 3.
    /// </summary>
    int Strength => (int)ACT_P_M0_Propganda_Power_Slider.Value;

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
        {
            // A kind that can't be spread is hidden but keeps its place in the array, so the
            // indices of the others stay right.
            rows[i].Shown = World.CanSpread(Own, (Propaganda)i);
            (rows[i].Picture, rowNames[i].Text) = i < ideologies ? (G_Ideologies[i], Texts.Ideologies_All_ism_Ss[i])
                : i == (int)Propaganda.WarSupport ? ("gi:crossed-swords", Texts.Other_Title_WarSupport_S) : ("gi:scales", Texts.Other_Title_Stabilty_S);
        }
        // The caption of the lower group is shown or hidden together with the row for war support.
        other.Shown = rows[ideologies].Shown;
        (ACT_P_M0_Propganda_Power_Slider.Highest, ACT_P_M0_Propganda_Power_Slider.Steps) =
            (World.Rules.Propaganda.Count - 1, [.. World.Rules.Propaganda.Select(strength => $"{strength.Percent}%")]);
        Choose(rows, 0);
        picked.Clear();
        // If our word doesn't reach the region, the window opens with nothing picked.
        if (World.WordReaches(Own, region)) picked.Add(region);
        Open();
        // SideOf serves both the look of the regions and the test for which can be pressed, so the
        // two agree.
        Game.Panel<SmallMap>().ShowChoice(mapFrame, r => Game.MapView.Colors.ToPick(r, SideOf(r), picked.Contains(r)), Pick, r => SideOf(r) >= 0);
        ShowChoice();
    }

    /// <summary>0 ours, 1 a neighbour's on our border, -1 can't be picked.</summary>
    int SideOf(int region) => !World.WordReaches(Own, region) ? -1 : World.LandReg_Controller_ID[region] == Own ? 0 : 1;

    void Pick(int region)
    {
        if (SideOf(region) < 0) return;
        // Remove returns false for a region that wasn't picked, so a press switches it on or off.
        if (!picked.Remove(region)) picked.Add(region);
        Game.Panel<SmallMap>().Refresh();
        ShowChoice();
    }

    void ShowChoice()
    {
        int kind = (int)Kind;
        // The price depends on strength and number of regions only; neither the kind nor which
        // regions they are counts.
        var price = World.PriceOfPropaganda(Strength, picked.Count);
        // All ideologies share one title and description. The subtitle, taken from the chosen row,
        // tells which of them is meant.
        var (title, phrase) = Kind switch
        {
            Propaganda.WarSupport => (PropagandaWord.WarSupport, Phrase.RaiseWarSupport),
            Propaganda.Stability => (PropagandaWord.Stability, Phrase.RaiseStability),
            _ => (PropagandaWord.Ideology, Phrase.SpreadIdeology),
        };
        (ACT_P_M0_Selected_Ico.Picture, ACT_P_M0_Selected_SubTitle.Text) = (rows[kind].Picture, rowNames[kind].Text);
        (ACT_P_M0_Selected_Title.Text, ACT_P_M0_Selected_Description.Text) = (Texts[title], Texts[phrase].Replace('\n', ' '));
        ACT_P_M0_Info_Regions.Text = $"{Texts.Other_Title_Regions_S}: {picked.Count}";
        ACT_P_M0_Info_Propaganda.Text = $"{Texts.Other_Title_Spreading_S}: {World.Rules.Propaganda[Strength].Percent}%";
        ACT_P_M0_Info_Price.Text = $"{Texts.Other_Price_S}: {String_Do_Return_Number_With_Spaces(price.Gold)}";
        // The colour is only a hint. The accept button stays on, and the outcome of SpreadWord
        // decides.
        ACT_P_M0_Info_Price.Color = World.CanPay(Own, price) ? Label.Usual : Col_Event_Negative;
    }

    /// <summary>A press beside it doesn't throw away what has been chosen.</summary>
    public override void Leave() { }

    [Button("act m0 button kind")]
    void KindPressed()
    {
        // A negative index means that no row was pressed, and the choice stays as it was.
        if (TakePressed(rows) is >= 0 and var pressed) Choose(rows, pressed);
        ShowChoice();
    }

    /// <summary>
    /// The slider holds the strength itself, so only the texts and the price need renewing.
    /// </summary>
    [Button("act m0 button slider")] void PowerMoved() => ShowChoice();

    [Button("act m0 button accept")]
    void AcceptPropaganda()
    {
        // Without success the window stays open and keeps kind, strength and regions.
        if (!Game.MainScreen.Tell(World.SpreadWord(Own, Kind, Strength, picked))) return;
        Close();
        // Brings the region panel up to date after World has changed.
        Game.RegionPanel.Refresh();
    }

    [Button("act m0 button cancel")] void CancelPropaganda() => Close();
}
