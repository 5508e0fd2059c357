namespace Rules;

// A missile or a plane strikes the army, the buildings or the upgrades of a region.
partial class World
{
    /// <summary>What is left with less than this is lost.</summary>
    const int leastStrength = 10;

    /// <summary>The types of strike that the unit offers against an army, a building or an upgrade.</summary>
    public IEnumerable<int> StrikesOnOffer(Weapon weapon, int unit, StrikeOn what)
    {
        string offers = (weapon == Weapon.Missile ? Rules.B_Strikes_Missiles_IsAvailable_For_WhatOns : Rules.B_Strikes_Planes_IsAvailable_For_WhatOns)[unit][(int)what];
        return Enumerable.Range(0, offers.Length).Where(type => offers[type] == '+');
    }

    public Cost PriceOfStrike(Weapon weapon, int unit, int type) =>
        new((weapon == Weapon.Missile ? Rules.B_Price_Missiles_ForStrikeType_Gold : Rules.B_Price_Planes_ForStrikeType_Gold)[unit][type]);

    /// <summary>0: it is lost.</summary>
    public static int LeftAfterStrike(float strength, int damage) => (int)strength - damage is >= leastStrength and var left ? left : 0;

    /// <summary>A character a slot: '-' is spared, a digit is the ring that hits it. Nothing is hit where the age knows no such strike.</summary>
    public string StrikeMask(int strike, StrikeOn what, int epicentre)
    {
        if (strike < 0 || strike >= Rules.B_Strikes_Radii.Length) return "";
        string[] masks = Rules.B_Strikes_Radii[strike][(int)what];
        return epicentre >= 0 && epicentre < masks.Length ? masks[epicentre] ?? "" : "";
    }

    internal void Region_Do_Accept_Strike(int Reg_A_ID, int Reg_B_ID, int _Slot_ID, Ground _SeaOrLand, Weapon _MissileOrPlane_Type, int _MissileOrPlane_ID,
        int _Strike_ID, StrikeOn _Strike_WhatOn, int _Radius_Epicenter_ID)
    {
        var target = new Site(Reg_B_ID, _SeaOrLand);
        string mask = StrikeMask(_Strike_ID, _Strike_WhatOn, _Radius_Epicenter_ID);
        var region = RegionOf(target);
        for (int i = 0; i < mask.Length; i++)
        {
            if (!char.IsAsciiDigit(mask[i])) continue;
            int damage = Strike_Do_Get_Damage_For_RadiusArea(_MissileOrPlane_Type, _MissileOrPlane_ID, _Strike_ID, mask[i]);
            if (_Strike_WhatOn == StrikeOn.Army) HitDivision(target, i, damage);
            if (_Strike_WhatOn == StrikeOn.Upgrade && region.Upgrades_Types[i] != '-') Upgrade_Do_Remove(region.Upgrades_Types[i], Reg_B_ID, i);
            if (_Strike_WhatOn == StrikeOn.Building && region.Buildings_Types[i] != NoBuilding) HitBuilding(region, Reg_B_ID, i, damage);
        }
        if (_Strike_WhatOn == StrikeOn.Army && HasArmy(target) && DivisionsIn(target) == 0) DisbandArmy(target);

        MovePointsOf(_MissileOrPlane_Type)[Reg_A_ID] = 0;
        if (_MissileOrPlane_Type == Weapon.Missile) Missile_Do_Remove(Reg_A_ID, _Slot_ID);
    }

    public int Strike_Do_Get_Damage_For_RadiusArea(Weapon _MissileOrPlane_Type, int _MissileOrPlane_Unit_ID, int _Strike_ID, char _RadiusArea) =>
        (_MissileOrPlane_Type == Weapon.Missile ? Rules.B_Damage_Missiles_For_Strike_Radius : Rules.B_Damage_Planes_For_Strike_Radius)[_MissileOrPlane_Unit_ID][_Strike_ID][_RadiusArea - '0'];

    void HitDivision(Site site, int slot, int damage)
    {
        var army = ArmyIn(site);
        if (army.Divisions_Types[slot] < 0) return;
        int left = LeftAfterStrike(army.Divisions_Bars[slot], damage);
        if (left == 0) Troop_Do_Disband_neone(-1, site.Ground, site.Region, slot);
        else army.Divisions_Bars[slot] = left;
    }

    void HitBuilding(Region region, int r, int slot, int damage)
    {
        int left = LeftAfterStrike(region.Buildings_Health[slot], damage);
        if (left == 0) Building_Do_Remove(r, slot);
        else region.Buildings_Health[slot] = left;
    }
}
