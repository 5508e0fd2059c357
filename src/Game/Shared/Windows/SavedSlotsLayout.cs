/*
 * Builds the window of saved games: a grid with one row per slot above a button that accepts.
 * Layout calls Slot once for each number below SharedWords.SaveSlots, and Slot puts the card
 * together from the entries that the arrays hold under that number. The arrays are made first, so
 * the rest of the class can reach the parts of a slot by its number.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class SavedSlots
{
    public override Node Main => DAT_P_Main;
    internal static readonly Color emptySlot = Color.Hex(0x0E1217);

    internal readonly Layer DAT_P_Main = new() { Shown = false };
    readonly Window slotsWindow = new();
    readonly Label DAT_P_Title_TXT = new();
    /// <summary>
    /// The arrays from here on run in parallel: index 3 means the same slot in each, so they must
    /// keep one length.
    /// </summary>
    readonly Choice[] DAT_P_Slots_OUTs = Many(SharedWords.SaveSlots, _ => new Choice("dat button slot", look: Look.Card));
    readonly Choice[] DAT_P_Slots_Delete_OUTs = Many(SharedWords.SaveSlots, _ => new Choice("dat button delete", "ph:trash-fill", Look.Plain) { IconColor = Color.Hex(0xA3ABB5) });
    readonly Node[] DAT_P_Slots_Circle_GOBs = Many(SharedWords.SaveSlots, _ => new Node());
    readonly Image[] DAT_P_Slots_Plus_GOBs = Many(SharedWords.SaveSlots, _ => new Image("ph:plus-bold") { Color = Color.Hex(0xD8AC58) });
    readonly Image[] DAT_P_Slots_Flag_ICOs = Many(SharedWords.SaveSlots, _ => new Image { Round = true, Color = Color.Hex(0xEDE6D6) });
    readonly Label[] DAT_P_Slots_Turn_TXTs = Many(SharedWords.SaveSlots, _ => new Label(TextStyle.Value, Align.Right) { Color = Color.White });

    public override void Layout() => DAT_P_Main.Holds(slotsWindow.Says(DAT_P_Title_TXT).Size(700, 386).At(0, 0).Holds(
        new Grid(4, gap: 4) { Enumerable.Range(0, SharedWords.SaveSlots).Select(Slot) }.Size(0, 309).Inside(left: 12, right: 12, top: 30),
        new Button("dat open/close", "ph:check-bold") { Key = Key.Enter }.Says(Texts.DAT_P_Buttons_BTs.Accept).Size(0, 29).Inside(left: 12, right: 12, bottom: 12)));

    /// <summary>
    /// The insets of the name keep it clear of its neighbours: the flag ends at 8 + 26 = 34, before
    /// 39, and the hourglass reaches 29.5 + 10 = 39.5 from the right, within 40.
    /// </summary>
    Row Slot(int slot) => new(gap: 2)
    {
        DAT_P_Slots_OUTs[slot].Size(0, 35).Holds(
            Texts.DAT_P_Buttons_Slots_BTs[slot].As(TextStyle.Strong).Wrapped(inTheMiddle: true).Inside(left: 39, right: 40, top: 0, bottom: 0),
            DAT_P_Slots_Plus_GOBs[slot].Size(12, 12).Inside(left: 15),
            DAT_P_Slots_Circle_GOBs[slot].Inside(0, 0, 0, 0).Holds(
                DAT_P_Slots_Flag_ICOs[slot].Size(26, 26).Inside(left: 8),
                new Image("ph:hourglass-medium-fill") { Color = Color.Hex(0xF6EFDF) }.Size(10, 10).Inside(right: 29.5f),
                DAT_P_Slots_Turn_TXTs[slot].Size(26).Inside(right: 10))),
        DAT_P_Slots_Delete_OUTs[slot].Hint(Texts[ColorWord.Delete]).Size(22),
    };
}
