using Engine;

namespace Game;

// Missiles and planes of a region: which of them flies, and where to.
public sealed partial class RegionWeapons(GamePlayScr game) : GamePanel(game)
{
    internal void ShowWeapons(WeaponPage page)
    {
        bool areMissiles = page == Missiles;
        string[] all = areMissiles ? World.LandReg_Missiles : World.LandReg_Planes;
        string codes = areMissiles ? World.Rules.CH_P_M_AddMissiles_Missiles_Codes : World.Rules.CH_P_M_AddPlanes_Planes_Codes;
        // In the order in which they are on offer, the empty places last.
        all[Game.Selection.Shown] = string.Concat(Enumerable.Range(0, World.Scene_NumberOf_PlanesAndMissilesBombs).Select(slot => all[Game.Selection.Shown].Substring(2 * slot, 2))
            .Where(code => World.PlaceOfCode(codes, code) >= 0).OrderBy(code => World.PlaceOfCode(codes, code))).PadRight(2 * World.Scene_NumberOf_PlanesAndMissilesBombs, '-');
        for (int slot = 0; slot < World.Scene_NumberOf_PlanesAndMissilesBombs; slot++)
        {
            int unit = World.PlaceOfCode(codes, all[Game.Selection.Shown].AsSpan(2 * slot, 2));
            page.Slots[slot].Shown = unit >= 0;
            (page.Free[slot].Shown, page.Free[slot].Off) = (unit < 0, !Game.RegionPanel.ControlsShown);
            if (unit < 0) continue;
            page.Icons[slot].Picture = (areMissiles ? Game.CataloguePanel.CH_P_M_AM_Missiles_ICOs : Game.CataloguePanel.CH_P_M_AP_Planes_ICOs)[unit].Picture;
            page.Names[slot].Text = (areMissiles ? Texts.CH_P_M_AM_Missiles_Names : Texts.CH_P_M_AP_Planes_Names)[unit].Text;
        }
        page.Choose(-1);
    }

    [Button("chp missile button")] void PressMissile() => ChooseWeapon(Missiles, Weapon.Missile);
    [Button("chp plane button")] void PressPlane() => ChooseWeapon(Planes, Weapon.Plane);

    void ChooseWeapon(WeaponPage page, Weapon weapon)
    {
        int slot = TakePressed(page.Slots);
        if (slot < 0) return;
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
        bool isPlane = how is MoveMode.StrikeOfPlane or MoveMode.RebaseOfPlane;
        if ((isPlane ? World.LandReg_Planes_MovePoints : World.LandReg_Missiles_MovePoints)[Game.Selection.Shown] <= 0 && !Game.RegionPanel.ActsEverywhere)
        {
            Say(isPlane ? Warning.PlanesHaveFlown : Warning.MissilesHaveFlown);
            return;
        }
        if (target is { } on) Game.Selection.Scene_Strike_Selected_WhatOn = on;
        Game.ArmyPage.BeginMove(how, run);
    }

    [Button("chp delete missile button")] void AskToDeleteMissile() => Ask(NoMissile(Game.Selection.CH_P_Plane_Missile_Selected_ID));
    [Button("chp delete plane button")] void AskToDeletePlane() => Ask(NoPlane(Game.Selection.CH_P_Plane_Missile_Selected_ID));

    public Question NoMissile(int place) => Sure(Heading.RemoveMissile, Phrase.RemoveMissile, () => Decommission(World.LandReg_Missiles, place), AUD_Upgrade_Removed);
    public Question NoPlane(int place) => Sure(Heading.RemovePlane, Phrase.RemovePlane, () => Decommission(World.LandReg_Planes, place), AUD_Upgrade_Removed);

    /// <param name="weapons">The missiles or the planes of all regions, two characters a place.</param>
    void Decommission(string[] weapons, int place)
    {
        weapons[Game.Selection.Shown] = World.SetChar(World.SetChar(weapons[Game.Selection.Shown], 2 * place, '-'), 2 * place + 1, '-');
        Game.RegionPanel.Refresh();
    }
}
