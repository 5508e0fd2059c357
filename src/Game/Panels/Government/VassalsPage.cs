/*
 * Lists the countries that are vassals of the player's own and opens a window to edit one or to
 * create another. Refresh filters a shared kind of country table by overlord and switches the
 * create button off when World doesn't allow a new vassal. Both windows get Changed to call back,
 * which refreshes the frame and closes it if the own country is gone.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>The own vassals. A press on one edits him; a new one is made of own land.</summary>
public sealed class VassalsPage(GamePlayScr game) : GovernmentPage(game)
{
    readonly CountryTable vassals = new(game, "gvm m7 vassal", right: 40, step: 57.5f);
    /// <summary>
    /// Made on first use and then kept, as a field initializer can't read another field of the same
    /// object, here the heading of vassals.
    /// </summary>
    ScrollList CRN_P_GVM_M7_Countries_Content => field ??= new(gap: 1.5f) { ShowsPlaces = true, Heading = vassals.Heading };
    readonly Button create = new("gvm m7 create vassal", "ph:plus-bold", Look.Main);

    public override int Section => 6;

    public override void Layout()
    {
        vassals.Place(CRN_P_GVM_M7_Countries_Content);
        foreach (var row in vassals.CRN_P_DIL_CountriesButtons_OUTs) row.Holds(new Image(G_Ico_Edit) { Color = Color.Hex(0xD8AC58) }.Size(10, 10).Inside(right: 11));
        Main.Holds(
            Texts.CRN_P_GVM_M7_SubTitles_Ts.Only.Size(0, 12).Inside(left: 0, right: 190, top: 3),
            CRN_P_GVM_M7_Countries_Content.Inside(left: 0, right: 0, top: 19, bottom: 48), vassals.Heading.Inside(left: 0, right: 0, top: 3),
            create.Says(Texts.CRN_P_GVM_M7_Buttons_BTs.Only).Size(0, 38).Inside(left: 0, right: 0, bottom: 5));
    }

    public override void Refresh()
    {
        vassals.Show(c => World.Ctrs_Is_VassalOf[c] == Own);
        create.Off = !World.CanCreateVassal(Own);
    }

    [Button("gvm m7 vassal")]
    void VassalPressed()
    {
        // The index of the row is handed on as the country itself, so the rows have to stay in the
        // order of the countries.
        if (TakePressed(vassals.CRN_P_DIL_CountriesButtons_OUTs) is >= 0 and var vassal) Game.Panel<CountryWindow>().Edit(vassal, Changed);
    }

    [Button("gvm m7 create vassal")] void CreateVassal() => Game.Panel<CountryWindow>().Create(Changed);

    /// <summary>Who has kept nothing has no country to lead any more.</summary>
    void Changed()
    {
        Frame.Refresh();
        if (!World.Ctrs_isAlive[Own]) Frame.Close();
    }
}
