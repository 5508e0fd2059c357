/*
 * Colours the shared SmallMap by the chosen mode and keeps the picked country in
 * World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting, which Picked reads back. Refresh turns
 * the map to a home region through Show, which sets the note, the scale and the colouring. A press
 * on an owned region changes the selection and shows the page anew through Frame, while a press on
 * a mode button goes straight to Show.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>The world as a country sees it, or how content its people are. A press on a country lays its card beside the map, a second one takes it away.</summary>
public sealed class WorldMapPage(GamePlayScr game) : CountryPage(game)
{
    readonly Node mapFrame = new();
    readonly Choice[] MPB_MapMode_Buttons_OUTs = Many(2, i => new Choice("mpb mapmode button", i == 0 ? "gi:shaking-hands" : "gi:scales", Look.Plain) { Chosen = i == 0 });
    readonly StabilityScale scale = new(game.World.Map._Colors_Scr.Col_Stabilities);
    readonly Window note = new();
    readonly Label title = new();

    public override int Tab => 4;
    public override bool HasOtherCard => Picked >= 0;

    /// <summary>
    /// A selected country that has died counts as none, though its number stays stored.
    /// </summary>
    int Picked => World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting is >= 0 and var b && World.Ctrs_isAlive[b] ? b : -1;

    public override void Layout() => Main.Holds(
        new Window().Says(Texts.CRN_P_MPB_SubTitle_T).Inside(left: 0, right: Card + Gap, top: 0, bottom: 0).Holds(
            mapFrame.On(Surface.Well).Inside(left: 12, right: 12, top: 29, bottom: 12),
            new Row(gap: 3, padding: 3)
            {
                MPB_MapMode_Buttons_OUTs.Hint([Texts[CountryListWord.Relations], Texts[LawWord.Stability]]).Select(button => button.Size(30, 25)),
            }.On(Surface.Glass).Size(69, 31).Inside(left: 17, top: 34),
            scale.Inside(left: 19, bottom: 19)),
        note.Says(title).Size(Card).Inside(right: 0, top: 0, bottom: 0).Holds(
            Texts.CRN_P_CTR_Note_Title_T.As(TextStyle.Title, Align.Center).Size(0, 20).Inside(left: 12, right: 12, top: 34),
            Texts.CRN_P_CTR_Note_Description_T.Wrapped().Inside(left: 14, right: 12, top: 64, bottom: 12)));

    public override void Refresh() => Show(lookAt: World.HomeOf(Picked < 0 ? Own : Picked));

    void Show(int lookAt)
    {
        var colors = Game.MapView.Colors;
        (note.Shown, title.Text) = (Picked < 0, Texts.Other_Note_S);
        // Stability needs a picked country, since its colours are asked for that one. ShowIn below
        // reads scale.Shown, so this must be set first; with nobody picked the map is political in
        // both modes.
        scale.Shown = Picked >= 0 && MPB_MapMode_Buttons_OUTs[1].Chosen;
        scale.Show(Texts[LawWord.Stability].Text);
        Game.Panel<SmallMap>().ShowIn(mapFrame, Picked < 0 ? colors.Political : scale.Shown ? colors.StabilityOf(Picked) : colors.RelationsOf(Picked), Press, lookAt);
    }

    void Press(int region)
    {
        if (World.LandReg_Owner_Currenting[region] is not (>= 0 and var country)) return;
        // A press on the picked country gives -1, which brings back the note.
        World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting = country == Picked ? -1 : country;
        Frame.Show(this);
    }

    [Button("mpb mapmode button")]
    void ModePressed()
    {
        if (TakePressed(MPB_MapMode_Buttons_OUTs) is not (>= 0 and var mode)) return;
        Choose(MPB_MapMode_Buttons_OUTs, mode);
        // With -1 the map stays where the player has moved it.
        Show(lookAt: -1);
    }
}
