/*
 * Shows the missiles and planes of the shown region and starts their strikes, rebases and
 * removals. The weapons of a region are kept as one string with two characters for each slot;
 * ShowWeapons sorts that string and fills the page from it. ChooseWeapon stores the pressed slot
 * and its unit in fields of the screen, which the later handlers rely on. Fly checks the move
 * points before it passes the move to BeginMove.
 */
using Engine;

namespace Game;

// Missiles and planes of a region: which of them flies, and where to.
partial class GamePlayScr
{
    [Button("chp refresh missiles", OnlyCode = true)] void RefreshMissiles() => ShowWeapons(Missiles);
    [Button("chp refresh planes", OnlyCode = true)] void RefreshPlanes() => ShowWeapons(Planes);

    void ShowWeapons(WeaponPage page)
    {
        bool areMissiles = page == Missiles;
        // One string for each region: slot 2, for example, stands at characters 4 and 5. The
        // sorting below writes back to this array, so showing the page also changes what is
        // stored. A code that isn't on offer is dropped, and '-' fills the string up to its full
        // length, which the cutting by slot depends on.
        string[] all = areMissiles ? LandReg_Missiles : LandReg_Planes;
        string codes = areMissiles ? CH_P_M_AddMissiles_Missiles_Codes : CH_P_M_AddPlanes_Planes_Codes;
        // In the order in which they are on offer, the empty places last.
        all[Shown] = string.Concat(Enumerable.Range(0, Scene_NumberOf_PlanesAndMissilesBombs).Select(slot => all[Shown].Substring(2 * slot, 2))
            .Where(code => PlaceOfCode(codes, code) >= 0).OrderBy(code => PlaceOfCode(codes, code))).PadRight(2 * Scene_NumberOf_PlanesAndMissilesBombs, '-');
        for (int slot = 0; slot < Scene_NumberOf_PlanesAndMissilesBombs; slot++)
        {
            // The position of the code among those on offer, which is also the index of its
            // picture and name. Negative means that the place is free.
            int unit = PlaceOfCode(codes, all[Shown].AsSpan(2 * slot, 2));
            page.Slots[slot].Shown = unit >= 0;
            (page.Free[slot].Shown, page.Free[slot].Off) = (unit < 0, !ControlsShown);
            if (unit < 0) continue;
            page.Icons[slot].Picture = (areMissiles ? CH_P_M_AM_Missiles_ICOs : CH_P_M_AP_Planes_ICOs)[unit].Picture;
            page.Names[slot].Text = (areMissiles ? Texts.CH_P_M_AM_Missiles_Names : Texts.CH_P_M_AP_Planes_Names)[unit].Text;
        }
        // Sorting may have put another weapon into the chosen slot, so the choice is dropped.
        page.Choose(-1);
    }

    [Button("chp missile button")] void PressMissile() => ChooseWeapon(Missiles, "missile");
    [Button("chp plane button")] void PressPlane() => ChooseWeapon(Planes, "plane");

    void ChooseWeapon(WeaponPage page, string kind)
    {
        int slot = TakePressed(page.Slots);
        if (slot < 0) return;
        // A second press on the chosen weapon takes the choice back and hides the actions,
        // although the slot is still stored below.
        page.Choose(page.Slots[slot].Chosen ? -1 : slot);
        CH_P_Plane_Missile_Selected_ID = slot;
        Scene_Selected_Missile_Or_Plane_Unit_ID = Region_Do_Check_What_Missile_Or_Plane_Has_Unit_ID(Shown, slot, kind);
    }

    [Button("chp missile strike on army")] void MissileOnArmy(ButtonRun run) => Fly("strike of missile", run, "army");
    [Button("chp missile strike on building")] void MissileOnBuilding(ButtonRun run) => Fly("strike of missile", run, "building");
    [Button("chp missile strike on upgrade")] void MissileOnUpgrade(ButtonRun run) => Fly("strike of missile", run, "upgrade");
    [Button("chp plane strike on army")] void PlaneOnArmy(ButtonRun run) => Fly("strike of plane", run, "army");
    [Button("chp plane strike on building")] void PlaneOnBuilding(ButtonRun run) => Fly("strike of plane", run, "building");
    [Button("chp plane strike on upgrade")] void PlaneOnUpgrade(ButtonRun run) => Fly("strike of plane", run, "upgrade");
    [Button("chp rebase missile button")] void RebaseMissile(ButtonRun run) => Fly("rebase of missile", run);
    [Button("chp rebase plane button")] void RebasePlane(ButtonRun run) => Fly("rebase of plane", run);

    void Fly(string how, ButtonRun run, string target = "")
    {
        // The weapon is told from the end of the name: "strike of plane" and "rebase of plane" are
        // planes, anything else counts as a missile. A new kind of move must keep to this.
        bool isPlane = how.EndsWith("plane", StringComparison.Ordinal);
        // The points are counted for each region and kind of weapon, not for a single weapon.
        // Without any left, the player gets a warning and neither the target nor the move is set,
        // unless ActsEverywhere lifts the limit.
        if ((isPlane ? LandReg_Planes_MovePoints : LandReg_Missiles_MovePoints)[Shown] <= 0 && !ActsEverywhere)
        {
            Say(Texts.Warnings_Ss[isPlane ? 8 : 7]);
            return;
        }
        // A rebase has no target and leaves the stored one alone.
        if (target != "") Scene_Strike_Selected_WhatOn = target;
        BeginMove(how, run);
    }

    [Button("chp delete missile button")] void AskToDeleteMissile() => Ask("chp destroy missile", CH_P_Plane_Missile_Selected_ID);
    [Button("chp delete plane button")] void AskToDeletePlane() => Ask("chp destroy plane", CH_P_Plane_Missile_Selected_ID);
}
