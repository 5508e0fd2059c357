namespace Rules;

// Four missiles and four planes a region, two characters each, "--" for an empty place.
partial class World
{
    /// <param name="unit">Its place among those on offer.</param>
    internal Cost PriceOfWeapon(Weapon weapon, int unit) => new((weapon == Weapon.Missile ? Rules.B_Price_Missiles_Gold : Rules.B_Price_Planes_Gold)[unit]);

    internal void AddWeapon(int r, Weapon weapon, int unit) => SetUnit(PlacesOf(weapon), r, FreePlace(PlacesOf(weapon)[r]), CodesOf(weapon).Substring(2 * unit, 2));
    internal void RemoveWeapon(int r, Weapon weapon, int slot) => SetUnit(PlacesOf(weapon), r, slot, "--");

    /// <summary>All that stands in both regions is ready again in the next turn.</summary>
    internal void MoveWeapon(Weapon weapon, int from, int to, int slot)
    {
        Rebase(PlacesOf(weapon), from, to, slot);
        MovePointsOf(weapon)[from] = MovePointsOf(weapon)[to] = 0;
    }

    /// <summary>Whether the missile or plane that is meant stands in this place.</summary>
    internal bool Has(Errand errand, int slot) =>
        errand is { Weapon: { } weapon, Unit: >= 0 } && Region_Do_Check_What_Missile_Or_Plane_Has_Unit_ID(errand.From.Region, slot, weapon) == errand.Unit;

    /// <summary>In the order in which they are on offer, the empty places last.</summary>
    public void OrderWeapons(int r, Weapon weapon)
    {
        string[] places = PlacesOf(weapon);
        places[r] = string.Concat(places[r].Chunk(2).Select(code => new string(code)).Where(code => PlaceOfCode(CodesOf(weapon), code) >= 0)
            .OrderBy(code => PlaceOfCode(CodesOf(weapon), code))).PadRight(NoUnits.Length, '-');
    }

    internal void Missile_Do_Add(int _rID, int _sID, string _mType) => SetUnit(LandReg_Missiles, _rID, _sID, _mType);
    internal void Missile_Do_Remove(int _rID, int _sID) => SetUnit(LandReg_Missiles, _rID, _sID, "--");
    internal void Plane_Do_Add(int _rID, int _sID, string _pType) => SetUnit(LandReg_Planes, _rID, _sID, _pType);
    internal void Plane_Do_Remove(int _rID, int _sID) => SetUnit(LandReg_Planes, _rID, _sID, "--");
    internal void Missile_Do_Rebase(int _rID_a, int _rID_b, int slot) => Rebase(LandReg_Missiles, _rID_a, _rID_b, slot);
    internal void Plane_Do_Rebase(int _rID_a, int _rID_b, int slot) => Rebase(LandReg_Planes, _rID_a, _rID_b, slot);
    public int Region_Do_Check_HowMany_Missiles_Has(int _rID) => CountUnits(LandReg_Missiles[_rID]);
    public int Region_Do_Check_HowMany_Planes_Has(int _rID) => CountUnits(LandReg_Planes[_rID]);

    internal bool Region_Do_Check_If_Can_Add_Missile_Or_Plane(int _ID, Weapon _Missile_Or_Plane) => FreePlace(PlacesOf(_Missile_Or_Plane)[_ID]) >= 0;

    string[] PlacesOf(Weapon weapon) => weapon == Weapon.Missile ? LandReg_Missiles : LandReg_Planes;
    int[] MovePointsOf(Weapon weapon) => weapon == Weapon.Missile ? LandReg_Missiles_MovePoints : LandReg_Planes_MovePoints;
    string CodesOf(Weapon weapon) => weapon == Weapon.Missile ? Rules.CH_P_M_AddMissiles_Missiles_Codes : Rules.CH_P_M_AddPlanes_Planes_Codes;

    /// <summary>Which missile or plane of this age it is; -1 for none, or one that this age doesn't know.</summary>
    public int Region_Do_Check_What_Missile_Or_Plane_Has_Unit_ID(int _Reg_ID, int _Slot_ID, Weapon _MissileOrPlane) =>
        PlaceOfCode(CodesOf(_MissileOrPlane), PlacesOf(_MissileOrPlane)[_Reg_ID].AsSpan(2 * _Slot_ID, 2));

    /// <summary>The place of a code of two characters among those on offer, which end with '-'; -1: it isn't.</summary>
    static int PlaceOfCode(string codes, ReadOnlySpan<char> code)
    {
        for (int i = 0; i + 1 < codes.Length && codes[i] != '-'; i += 2)
            if (codes.AsSpan(i, 2).SequenceEqual(code)) return i / 2;
        return -1;
    }

    static void SetUnit(string[] places, int region, int slot, string code) => places[region] = places[region].Remove(2 * slot, 2).Insert(2 * slot, code[..2]);

    /// <summary>Takes the unit to the first free place; where there is none, it stays.</summary>
    static void Rebase(string[] places, int from, int to, int slot)
    {
        int free = FreePlace(places[to]);
        if (free < 0) return;
        string code = places[from].Substring(2 * slot, 2);
        SetUnit(places, from, slot, "--");
        SetUnit(places, to, free, code);
    }

    static int FreePlace(string units)
    {
        for (int slot = 0; slot < Scene_NumberOf_PlanesAndMissilesBombs; slot++)
            if (units[2 * slot] == '-') return slot;
        return -1;
    }

    static int CountUnits(string units)
    {
        int count = 0;
        for (int slot = 0; slot < Scene_NumberOf_PlanesAndMissilesBombs; slot++)
            if (units[2 * slot] != '-') count++;
        return count;
    }
}
