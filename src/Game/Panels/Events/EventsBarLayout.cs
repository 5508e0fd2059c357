/*
 * Builds the strip of event buttons on the main screen and fits its height to the number of
 * events. Layout prepares a fixed set of places, all hidden at first, hangs the panel among the
 * main screen's buttons and ends by sizing it for one event. After that the size changes only
 * through PlaceEvents, which has to be called again when the count changes.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class EventsBar
{
    const int eventPlaces = CountryEvent.Places, eventsAtOnce = 7;
    const float eventStep = 27, manageHeight = 18;

    readonly Node MUI_P_EVE_Panel = new() { Shown = false };
    readonly ScrollList MUI_P_EVE_Content = new(gap: 3) { KeepsRoom = true };
    internal readonly Choice[] MUI_P_EVE_OUT = Many(eventPlaces, _ => new Choice("mui open event", look: Look.Row) { Shown = false, DropsIn = true });
    readonly Image[] MUI_P_EVE_FLG = Many(eventPlaces, _ => new Image { Framed = true });
    readonly Image[] MUI_P_EVE_ICO = Many(eventPlaces, _ => new Image { Color = Color.Hex(0xFFF8EA) });

    readonly Button acceptAll = new("mui eve accept all", "ph:checks-bold"), rejectAll = new("mui eve reject all", "ph:x-bold");

    public override void Layout()
    {
        for (int slot = 0; slot < eventPlaces; slot++)
            MUI_P_EVE_OUT[slot].Size(0, 24).Holds(MUI_P_EVE_FLG[slot].Size(15.5f, 11.4f).Inside(left: 5.5f), MUI_P_EVE_ICO[slot].Size(12, 12).Inside(right: 2.5f));
        Game.MainScreen.MUI_P_MainPanel_Buttons.Add(MUI_P_EVE_Panel.Holds(
            MUI_P_EVE_Content.Holds(MUI_P_EVE_OUT).Inside(left: 0, top: 0),
            new Row(gap: 1.3f)
            {
                ((Button[])[acceptAll, rejectAll, new("mui eve remove all", "ph:trash-fill")])
                    .Hint(Texts.MUI_P_Events_Manage_BTs),
            }.Size(38, manageHeight).Inside(left: 0, bottom: 0)));
        PlaceEvents(1);
    }

    /// <summary>Below the main bar, as long as they need; many are scrolled.</summary>
    void PlaceEvents(int count)
    {
        // A row is 24 high and the gap is 3, hence the step of 27, less the gap after the last
        // row. One event gives a list of 24 and a panel of 45; seven or more give 186 and 207. A
        // count of 0 is laid out like 1.
        float list = eventStep * Math.Clamp(count, 1, eventsAtOnce) - 3, height = list + 3 + manageHeight;
        MUI_P_EVE_Content.Size(38 + 2 * ScrollList.BarWidth, list);
        MUI_P_EVE_Panel.Size(38 + 2 * ScrollList.BarWidth, height).At(375 + ScrollList.BarWidth, 190 - height / 2, Edge.Right | Edge.Top);
    }
}
