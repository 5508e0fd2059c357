/*
 * Adds a column of nine instant deeds to the region panel and a tick to the main screen, both
 * visible while the rule switch for additions is on. Offer decides which rows fit the region or
 * army on show. A press goes through PressAddition, which finds the row and runs the deed with the
 * same index in All. The deeds change World directly and then refresh or close what is open.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>While the arcade mode offers them: what a press changes at once in the region or army that is open, and who leads the own country.</summary>
public sealed class Additions(GamePlayScr game) : GamePanel(game)
{
    sealed record Addition(AdditionWord Words, string Icon, Action Deed, bool ClosesPanel = false);

    /// <summary>
    /// The index ties everything together: offers in Offer, the nine buttons and their labels
    /// follow this order, so a new entry needs its place in all of them. The list is built on first
    /// use, because a field initializer could not refer to instance members such as PlayAsOwner.
    /// </summary>
    Addition[] All => field ??=
    [
        new(AdditionWord.PlayAsOwner, "", PlayAsOwner),
        new(AdditionWord.Conquer, G_Ico_Region, () => World.ConquerAtOnce(Own, Region), ClosesPanel: true),
        new(AdditionWord.Occupy, G_Ico_Occupy, () => World.OccupyAtOnce(Own, Region), ClosesPanel: true),
        new(AdditionWord.Deoccupy, G_Ico_Deoccupy, Free),
        new(AdditionWord.Heal, G_Ico_Heal, () => Change(World.HealAtOnce)),
        new(AdditionWord.RaiseRank, G_Rangs[9], () => Change((army, slots) => World.ChangeRank(army, slots, up: true))),
        new(AdditionWord.LowerRank, G_Rangs[1], () => Change((army, slots) => World.ChangeRank(army, slots, up: false))),
        new(AdditionWord.RaiseMorale, "gi:trumpet-flag", () => Change((army, slots) => World.ChangeMorale(army, slots, up: true))),
        new(AdditionWord.LowerMorale, "gi:trumpet-flag", () => Change((army, slots) => World.ChangeMorale(army, slots, up: false))),
    ];

    readonly Column list = new(gap: 1.5f) { Shown = false };
    readonly Choice[] ARC_P_ADDI_chp_Buttons_OUTs = Many(9, _ => new Choice("arc addi chp button", look: Look.Row));
    readonly Label[] ARC_P_ADDI_chp_Buttons_TXTs = Many(9, _ => new Label());
    readonly Choice ARC_P_ADDI_mui_Button_player_MRK = new("arc addi mui button player", look: Look.Tick) { Shown = false };

    /// <summary>
    /// Read anew at each use, so the deeds kept in All act on the region that is open when the
    /// button is pressed.
    /// </summary>
    int Region => Game.Selection.Shown;

    /// <summary>They stand beside the panel of a region, on the free side of the map.</summary>
    public override void Layout()
    {
        Game.RegionPanel.CH_P_Main.Add(list.Size(154).Inside(right: 12, top: 38).Holds(ARC_P_ADDI_chp_Buttons_OUTs.Say(ARC_P_ADDI_chp_Buttons_TXTs)));
        Game.MainScreen.MUI_P_MainPanel_Buttons.Add(ARC_P_ADDI_mui_Button_player_MRK.Says(Texts.ARC_P_ADDI_mui_Button_player_TXT).Size(140).At(283, 184, Edge.Right | Edge.Top));
    }

    /// <summary>What can be done here, now that the region panel shows a region or an army.</summary>
    internal void Offer(bool isArmy)
    {
        list.Shown = World.ARC_P_Functions_Marks_Bools[RuleSwitch.Additions];
        if (!list.Shown) return;
        bool isLand = Game.Selection.ShownKind == Ground.Land;
        // At sea owner and occupant are both -1, which rules out conquering, occupying and
        // freeing.
        int shown = Game.RegionPanel.CH_P_Owner_ID, owner = isLand ? World.LandReg_Owner_Currenting[Region] : -1, occupant = isLand ? World.LandReg_Occupant_Current[Region] : -1;
        bool isForeign = owner >= 0 && owner != Own;
        // In the order of All. If Own is 2 and the panel shows a region of country 4 without an
        // occupant or an army page, the first three rows appear: play as owner, conquer, occupy.
        // On an army page occupying and freeing drop out and the last five rows come in.
        bool[] offers = [shown >= 0 && shown != Own, isForeign, !isArmy && isForeign && occupant != Own, !isArmy && occupant >= 0, isArmy, isArmy, isArmy, isArmy, isArmy];
        for (int i = 0; i < All.Length; i++)
        {
            ARC_P_ADDI_chp_Buttons_OUTs[i].Shown = offers[i];
            // The first row has no icon of its own and bears the flag of the country it would lead
            // to.
            ARC_P_ADDI_chp_Buttons_OUTs[i].Picture = i == 0 && shown >= 0 ? GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[shown]) : All[i].Icon;
            ARC_P_ADDI_chp_Buttons_TXTs[i].Text = Texts[All[i].Words];
        }
    }

    [Button("arc addi chp button")]
    void PressAddition()
    {
        int which = Choices.TakePressed(ARC_P_ADDI_chp_Buttons_OUTs);
        if (which < 0) return;
        All[which].Deed();
        // Deoccupying doesn't set ClosesPanel, since Free closes the panel inside its own action;
        // closing here would not wait for the player's answer.
        if (All[which].ClosesPanel) Game.RegionPanel.Close();
    }

    void PlayAsOwner()
    {
        // The owner is taken from the panel before the panel closes.
        World.PlayAs(Game.RegionPanel.CH_P_Owner_ID);
        Game.RegionPanel.Close();
        Game.Panel<TurnNotice>().Greet(isLoaded: false);
    }

    /// <summary>Who thinks better of it keeps the panel, too.</summary>
    void Free() => DoUnlessItIsTheEnd(world => world.FreeAtOnce(Region), reach: 1, () =>
    {
        // The same deed as in the function passed first, which gets a world as its argument; here
        // it happens in the game's own world. Both have to stay alike.
        World.FreeAtOnce(Region);
        Game.RegionPanel.Close();
    });

    /// <summary>
    /// The divisions meant are read at the moment of the press, and the army page is refreshed
    /// whatever the outcome.
    /// </summary>
    void Change(Func<Site, IEnumerable<int>, Outcome> change)
    {
        change(Game.Selection.ShownSite, Game.Selection.DivisionsMeant);
        Game.ArmyPage.ShowChanges();
    }

    /// <summary>
    /// Taken from World before drawing, so that the tick also follows changes made elsewhere, and
    /// PressLeader needn't set it.
    /// </summary>
    public override void BeforeDrawing() =>
        (ARC_P_ADDI_mui_Button_player_MRK.Shown, ARC_P_ADDI_mui_Button_player_MRK.Chosen) = (World.ARC_P_Functions_Marks_Bools[RuleSwitch.Additions], World.Ctrs_isPlayer[Own]);

    [Button("arc addi mui button player")]
    void PressLeader()
    {
        World.ChangeWhoLeads(Own);
        Game.EventsBar.RefreshEventsBar(Own);
    }
}
