/*
 * Lets the player set taxes and draft, take or disband recruits, and see on a small map how stable
 * his land is. Refresh copies the state of World into the controls and the map. Each handler does
 * the reverse: it passes the wanted value to World through Changed, which then refreshes the
 * frame, so that the controls show what World holds and not merely what was pressed.
 */
using Engine;

namespace Game;

/// <summary>Taxes and the draft on sliders, the recruits under them, and the map that answers: are people content?</summary>
public sealed class LawsPage(GamePlayScr game) : GovernmentPage(game)
{
    /// <summary>
    /// One label for each step, starting at 0, so the number of labels has to go with
    /// World.HighestLaw.
    /// </summary>
    static readonly string[] levels = ["0", "I", "II", "III"];

    readonly Slider CRN_P_GVM_M4_Skider_Of_Taxes_SLD = new("gvm m4 change taxes", World.HighestLaw) { Steps = levels },
        CRN_P_GVM_M4_Skider_Of_Recruits_SLD = new("gvm m4 change recruits", World.HighestLaw) { Steps = levels };
    readonly Choice control = new("gvm m4 button control", look: Look.Switch);
    readonly Node mapFrame = new();
    readonly StabilityScale scale = new(game.World.Map._Colors_Scr.Col_Stabilities);

    public override int Section => 3;

    public override void Layout()
    {
        Main.Holds(
            new Column(gap: 3)
            {
                Texts[LawWord.Laws],
                Law(G_Ico_Gold, Texts[LawWord.Taxes], CRN_P_GVM_M4_Skider_Of_Taxes_SLD),
                Law(G_Ico_Recruits, Texts[LawWord.Draft], CRN_P_GVM_M4_Skider_Of_Recruits_SLD),
                new Node().Size(0, 4),
                Texts[LawWord.Recruits],
                control.Says(Texts[LawWord.TakeRecruits].As(TextStyle.Row)).Size(0, 29),
                new Button("gvm m4 disband recruits", "gi:cancel") { Left = true, IconColor = Col_Event_Negative }.Says(Texts[LawWord.DisbandRecruits].As(TextStyle.Row)).Size(0, 29),
            }.Size(180).Inside(left: 0, top: 2, bottom: 4),
            Texts[LawWord.Map].Inside(left: 192, right: 0, top: 2),
            mapFrame.On(Surface.Well).Inside(left: 192, right: 0, top: 17, bottom: 5),
            scale.Inside(left: 199, bottom: 12));
    }

    /// <summary>
    /// The slider is laid out here but made outside, since Refresh and the handlers need to reach
    /// it.
    /// </summary>
    static Node Law(string icon, Label name, Slider slider) => new Node().On(Surface.Well).Size(0, 73).Holds(
        new Image(icon).Size(15, 15).Inside(left: 10, top: 10), name.As(TextStyle.Row).Inside(left: 31, right: 4, top: 12), slider.Size(0, 18).Inside(left: 17, right: 17, top: 37));

    public override void Refresh()
    {
        CRN_P_GVM_M4_Skider_Of_Taxes_SLD.Value = World.TaxesOf(Own);
        CRN_P_GVM_M4_Skider_Of_Recruits_SLD.Value = World.DraftOf(Own);
        control.Chosen = World.TakesRecruits(Own);
        scale.Show(Texts[LawWord.Stability].Text);
        // The small map is a panel of the game, not a part of this page: it is asked to appear in
        // this frame, in the stability colours, and is then turned to the own land.
        Game.Panel<SmallMap>().ShowIn(mapFrame, Game.MapView.Colors.StabilityOf(Own));
        Game.Panel<SmallMap>().OverlookLandOf(Own, []);
    }

    /// <summary>
    /// The slider's value is cut to a whole number, as World takes the law as a level.
    /// </summary>
    [Button("gvm m4 change taxes")]
    void ChangeTaxes() => Changed(() => World.SetTaxes(Own, (int)CRN_P_GVM_M4_Skider_Of_Taxes_SLD.Value));

    [Button("gvm m4 change recruits")]
    void ChangeDraft() => Changed(() => World.SetDraft(Own, (int)CRN_P_GVM_M4_Skider_Of_Recruits_SLD.Value));

    [Button("gvm m4 button control")]
    void SwitchRecruits()
    {
        // The press is cleared by hand, since no TakePressed is called here. The new state is the
        // opposite of what World says, not of what the switch shows.
        control.Pressed = false;
        Changed(() => World.TakeRecruits(Own, !World.TakesRecruits(Own)));
    }

    /// <summary>
    /// The same AmountWord serves as key for the title and, as a number, as index of the note.
    /// Recruits are dismissed only once the window returns an amount.
    /// </summary>
    [Button("gvm m4 disband recruits")]
    void DisbandRecruits() => Game.Panel<AmountWindow>().Ask(Texts[AmountWord.DisbandRecruits], Texts.ACT_P_M5_Notes_Ss[(int)AmountWord.DisbandRecruits], G_Ico_Recruits, World.Recruits(Own),
        amount => Changed(() => World.DismissRecruits(Own, amount)));

    void Changed(Action change)
    {
        change();
        Frame.Refresh();
    }
}
