/*
 * Fills the missile page and the plane page for the shown region and turns presses on them into
 * strikes, rebases and removals. ShowWeapons has World order the weapons and then shows each slot
 * as a weapon or as a free place. ChooseWeapon writes the pressed slot and its unit to
 * Game.Selection, and the other handlers work on that selection, so a weapon has to be chosen
 * first. Fly passes the move on to ArmyPage.BeginMove, while removals go through a question to
 * World.Scrap.
 */
using Engine;

namespace Game;

// Missiles and planes of a region: which of them flies, and where to.
public sealed partial class RegionWeapons(GamePlayScr game) : GamePanel(game)
{
    internal void ShowWeapons(WeaponPage page)
    {
        bool areMissiles = page == Missiles;
        var weapon = areMissiles ? Weapon.Missile : Weapon.Plane;
        // Must come before the loop: ordering can move a weapon to another slot, and the loop
        // reads the weapons by slot.
        World.OrderWeapons(Game.Selection.Shown, weapon);
        for (int slot = 0; slot < World.Scene_NumberOf_PlanesAndMissilesBombs; slot++)
        {
            // Negative for an empty slot. Otherwise it is the index into the pictures and names of
            // the catalogue, which is why the loop skips the rest for an empty one.
            int unit = World.Region_Do_Check_What_Missile_Or_Plane_Has_Unit_ID(Game.Selection.Shown, slot, weapon);
            page.Slots[slot].Shown = unit >= 0;
            (page.Free[slot].Shown, page.Free[slot].Off) = (unit < 0, !Game.RegionPanel.ControlsShown);
            if (unit < 0) continue;
            page.Icons[slot].Picture = (areMissiles ? Game.CataloguePanel.CH_P_M_AM_Missiles_ICOs : Game.CataloguePanel.CH_P_M_AP_Planes_ICOs)[unit].Picture;
            page.Names[slot].Text = (areMissiles ? Texts.CH_P_M_AM_Missiles_Names : Texts.CH_P_M_AP_Planes_Names)[unit].Text;
        }
        // After the ordering the same slot may hold another weapon, so an earlier choice is
        // dropped.
        page.Choose(-1);
    }

    [Button("chp missile button")] void PressMissile() => ChooseWeapon(Missiles, Weapon.Missile);
    [Button("chp plane button")] void PressPlane() => ChooseWeapon(Planes, Weapon.Plane);

    void ChooseWeapon(WeaponPage page, Weapon weapon)
    {
        int slot = TakePressed(page.Slots);
        if (slot < 0) return;
        // Pressing the chosen weapon again unchooses it. The selection below still takes the slot,
        // but the page then hides the buttons that would use it.
        page.Choose(page.Slots[slot].Chosen ? -1 : slot);
        Game.Selection.CH_P_Plane_Missile_Selected_ID = slot;
        Game.Selection.Scene_Selected_Missile_Or_Plane_Unit_ID = World.Region_Do_Check_What_Missile_Or_Plane_Has_Unit_ID(Game.Selection.Shown, slot, weapon);
    }

    [Button("chp missile strike on army")] void MissileOnArmy(ButtonRun run) => Fly(MoveMode.StrikeOfMissile, run, StrikeOn.Army);
    [Button("chp missile strike on building")] void MissileOnBuilding(ButtonRun run) => Fly(MoveMode.StrikeOfMissile, run, StrikeOn.Building);
    [Button("chp missile strike on upgrade")] void MissileOnUpgrade(ButtonRun run) => Fly(MoveMode.StrikeOfMissile, run, StrikeOn.Upgrade);
    [Button("chp plane strike on army")] void PlaneOnArmy(ButtonRun run) => Fly(MoveMode.StrikeOfPlane, run, StrikeOn.Army);
    [Button("chp plane strike on building")] void PlaneOnBuilding(ButtonRun run) => Fly(MoveMode.StrikeOfPlane, run, StrikeOn.Building);
    [Button("chp plane strike on upgrade")] void PlaneOnUpgrade(ButtonRun run) => Fly(MoveMode.StrikeOfPlane, run, StrikeOn.Upgrade);
    [Button("chp rebase missile button")] void RebaseMissile(ButtonRun run) => Fly(MoveMode.RebaseOfMissile, run);
    [Button("chp rebase plane button")] void RebasePlane(ButtonRun run) => Fly(MoveMode.RebaseOfPlane, run);

    void Fly(MoveMode how, ButtonRun run, StrikeOn? target = null)
    {
        // Only strikes name a target. A rebase passes none and leaves the last one as it was.
        if (target is { } on) Game.Selection.Scene_Strike_Selected_WhatOn = on;
        Game.ArmyPage.BeginMove(how, run);
    }

    [Button("chp delete missile button")] void AskToDeleteMissile() => Ask(NoMissile(Game.Selection.CH_P_Plane_Missile_Selected_ID));
    [Button("chp delete plane button")] void AskToDeletePlane() => Ask(NoPlane(Game.Selection.CH_P_Plane_Missile_Selected_ID));

    public Question NoMissile(int place) => Scrapping(Heading.RemoveMissile, Phrase.RemoveMissile, Weapon.Missile, place);
    public Question NoPlane(int place) => Scrapping(Heading.RemovePlane, Phrase.RemovePlane, Weapon.Plane, place);

    /// <summary>
    /// The place is fixed when the question is built, but the region is read from the selection
    /// when the answer runs. The panel is refreshed only if Tell returns true for the outcome.
    /// </summary>
    Question Scrapping(Heading heading, Phrase phrase, Weapon weapon, int place) => Sure(heading, phrase, () =>
    {
        if (Game.MainScreen.Tell(World.Scrap(Own, Game.Selection.Shown, weapon, place))) Game.RegionPanel.Refresh();
    }, AUD_Upgrade_Removed);
}
