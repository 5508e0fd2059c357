/*
 * Creates the two weapon pages and builds the contents that they have in common. A WeaponPage has
 * a card and a free button for each place, and beside them either information or actions.
 * RegionPanel.Layout calls Layout with the words and pictures of each kind; afterwards
 * RegionWeapons shows or hides the cards and calls Choose to switch the right side.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class RegionWeapons
{
    /// <summary>
    /// The kind becomes part of the button names: "missile" gives "chp missile button" and "chp
    /// rebase missile button". These must match the [Button] names in RegionWeapons. The second
    /// argument is what a press on a free place triggers.
    /// </summary>
    internal readonly WeaponPage Missiles = new("missile", "chp open/close add missiles"), Planes = new("plane", "chp open/close add planes");
    internal readonly Image CH_P_M_Missiles_Info_ICO = new(), CH_P_M_Planes_Info_ICO = new();
}

/// <summary>Four missiles, or four planes. Beside them stands what the chosen one can do, or how to choose one.</summary>
public sealed class WeaponPage(string kind, string adds) : IHolder
{
    const int places = World.Scene_NumberOf_PlanesAndMissilesBombs;

    public readonly Node Page = new();
    public readonly Choice[] Slots = Many(places, _ => new Choice($"chp {kind} button", look: Look.Card));
    public readonly Image[] Icons = Many(places, _ => new Image());
    public readonly Label[] Names = Many(places, _ => new Label(TextStyle.Note, Align.Center));
    public readonly Button[] Free = Many(places, _ => new Button(adds, G_Ico_Pluse, Look.Free));
    readonly Column information = new(), actions = new(gap: 8);

    /// <summary>
    /// Army, building, upgrade: Layout gives them their words by index, so strikeWords must have
    /// this order and at least three entries.
    /// </summary>
    readonly Button[] strikes =
    [
        new($"chp {kind} strike on army", G_Ico_Recruits, Look.Stack) { IconColor = Col_Event_Negative },
        new($"chp {kind} strike on building", G_Ico_Buildings, Look.Stack) { IconColor = Col_Event_Negative },
        new($"chp {kind} strike on upgrade", G_Ico_Upgrades, Look.Stack) { IconColor = Col_Event_Negative },
    ];

    /// <param name="slot">-1: none.</param>
    public void Choose(int slot)
    {
        // With slot 2 the third card is marked and the actions appear; with -1 no card is marked
        // and the information takes their place.
        Choices.Choose(Slots, slot);
        (information.Shown, actions.Shown) = (slot < 0, slot >= 0);
    }

    public void Layout(Func<WeaponWord, Label> caption, Label[] strikeWords, Label[] actionWords, Image icon, Label title, Label description)
    {
        var depot = new Row(gap: 2);
        // The card and the free button fill the same 50 by 112, so whoever fills the page must
        // show just one of them. Four places and three gaps make 4 * 50 + 3 * 2 = 206, the width
        // of the column below.
        for (int i = 0; i < places; i++)
            depot.Add(new Node
            {
                Slots[i].Inside(0, 0, 0, 0).Holds(Icons[i].Size(36, 36).Inside(top: 20), Names[i].Wrapped(inTheMiddle: true).Size(0, 26).Inside(left: 2, right: 2, bottom: 6)),
                Free[i].Inside(0, 0, 0, 0),
            }.Size(50, 112));
        // Information and actions are laid over each other in one node, which works because Choose
        // shows only one of the two.
        Page.Holds(new Row(gap: 12)
        {
            new Column { caption(WeaponWord.Depot), depot }.Size(206),
            new Node
            {
                information.Inside(0, 0, 0, 0).Holds(caption(WeaponWord.Information), new Node
                {
                    icon.Size(34, 34).Inside(left: 14, top: 14),
                    title.As(TextStyle.Name).Inside(left: 60, right: 8, top: 12),
                    description.Wrapped().Size(0, 60).Inside(left: 60, right: 8, top: 32),
                }.On(Surface.Well).Size(0, 112)),
                actions.Inside(0, 0, 0, 0).Holds(
                    new Column { caption(WeaponWord.Strikes), new Row(gap: 4) { strikes.Say(strikeWords[..3]) }.Size(0, 50) },
                    new Column
                    {
                        caption(WeaponWord.Actions),
                        new Row(gap: 4) { ((Button[])[new($"chp rebase {kind} button", G_Ico_Rebase), new($"chp delete {kind} button", "ph:trash-fill")]).Say(actionWords) }.Size(0, 36),
                    }),
            },
        }.Inside(0, 0, 0, 0));
        // Nothing is chosen yet, so the page starts with the information.
        Choose(-1);
    }
}
