/*
 * Raises, disbands, exchanges, sorts and reads the divisions of armies and garrisons. A division
 * is spread over parallel arrays, so one slot number must mean the same division in all of them.
 * The Ground that comes with a region's number decides whether the arrays of an Army or those of a
 * garrison are meant; a garrison's morale, flag and home are worked out from the region and its
 * controller. A place is empty by its type alone, and its other values may be left over from an
 * earlier division.
 */
namespace Rules;

/// <summary>What troops are. Around 1800 the guns are cavalry, and the tanks are guns.</summary>
public static class TroopClass
{
    public const int None = -1, Infantry = 1, Guns = 2, Tanks = 3;
}

// The ten places of an army, and of a garrison. The kind of an army is Ground.Land, Ground.Sea or Ground.Garrison; an empty place has type -1.
partial class World
{
    internal const int highestRank = 9;

    /// <summary>One of TroopClass.</summary>
    public static int Troop_Do_Check_What_Class_Is_neone(int _Troop_Type) =>
        _Troop_Type switch { 0 or 1 or 2 => TroopClass.Infantry, 3 or 4 => TroopClass.Guns, 5 or 6 => TroopClass.Tanks, _ => TroopClass.None };

    internal static string Troop_Do_Check_What_TypeString_Is_neone(int _DivisionType) => TroopCode(_DivisionType);
    internal static int Troop_Do_Check_What_TypeID_Is_neone(string _RefString, int _SlotID) => TroopType(_RefString, _SlotID);

    /// <summary>A new division of the country, in an army on land.</summary>
    internal void Troop_Do_Add_neone(int _WhatCountry, Ground _WhereIs, int _Army_ID, int _Slot_ID, int _Troop_ID)
    {
        // At sea and in a garrison nothing is raised, and the caller isn't told.
        if (_WhereIs != Ground.Land) return;
        int owner = LandReg_Owner_Currenting[_Army_ID], regions = Ctrs_Regions_Under_Control[_WhatCountry];
        // On its own land a country gets the war support of that region. Elsewhere it gets its
        // average: Ctrs_WarSupport is a sum over regions, so 240 over 4 regions gives 60. The dice
        // are thrown only for a country without regions, which also avoids a division by zero.
        float morale = owner == _WhatCountry ? LandReg_WarSupport[_Army_ID] : regions > 0 ? Ctrs_WarSupport[_WhatCountry] / regions : dice.From(50, 75);
        RaiseDivision(_Army_ID, _Slot_ID, _Troop_ID, morale);
    }

    /// <param name="morale">The average of many regions may lie a hair beyond its bounds.</param>
    void RaiseDivision(int r, int slot, int type, float morale)
    {
        var army = LandReg_Classes[r].Army;
        // The flag is that of the land's owner, not of the country that Troop_Do_Add_neone was
        // called for; -1 where nobody owns the land.
        int owner = LandReg_Owner_Currenting[r];
        (army.Divisions_Types[slot], army.Divisions_Rangs[slot], army.Divisions_Bars[slot], army.Divisions_Morales[slot]) = (type, 0, 100, Math.Clamp(morale, 0, 100));
        (army.Divisions_Flags[slot], army.Divisions_Homes[slot]) = (owner < 0 ? -1 : Ctrs_ID_Of_Flag[owner], r);
    }

    internal void Troop_Do_Disband_neone(int _WhatCountry, Ground _WhereIs, int _Army_ID, int _Slot_ID)
    {
        // Only the type is cleared. Rank, bar and the rest stay until RaiseDivision overwrites
        // them, so look at the type before trusting them.
        if (_WhereIs == Ground.Garrison) LandReg_Classes[_Army_ID].Garrison_Types[_Slot_ID] = -1;
        else ArmyIn(new(_Army_ID, _WhereIs)).Divisions_Types[_Slot_ID] = -1;
    }

    /// <summary>Two divisions change places.</summary>
    internal void Troop_Do_Replace_neone(int _Army_ID, Ground _WhereIs, int _Troop_A, int _Troop_B)
    {
        var region = RegionOf(new(_Army_ID, _WhereIs));
        if (_WhereIs == Ground.Garrison)
        {
            Exchange(region.Garrison_Types, region.Garrison_Types, _Troop_A, _Troop_B);
            Exchange(region.Garrison_Rangs, region.Garrison_Rangs, _Troop_A, _Troop_B);
            Exchange(region.Garrison_Bars, region.Garrison_Bars, _Troop_A, _Troop_B);
        }
        else ExchangeDivisions(region.Army, region.Army, _Troop_A, _Troop_B);
    }

    /// <summary>
    /// Both armies may be the same one, as in Troop_Do_Replace_neone. All six arrays have to change
    /// together, or a division would end up with another's rank, morale or home.
    /// </summary>
    static void ExchangeDivisions(Army a, Army b, int slotA, int slotB)
    {
        Exchange(a.Divisions_Types, b.Divisions_Types, slotA, slotB);
        Exchange(a.Divisions_Rangs, b.Divisions_Rangs, slotA, slotB);
        Exchange(a.Divisions_Bars, b.Divisions_Bars, slotA, slotB);
        Exchange(a.Divisions_Morales, b.Divisions_Morales, slotA, slotB);
        Exchange(a.Divisions_Flags, b.Divisions_Flags, slotA, slotB);
        Exchange(a.Divisions_Homes, b.Divisions_Homes, slotA, slotB);
    }

    /// <summary>
    /// Both values are read before either is written, so this also works within one array and when
    /// i equals k.
    /// </summary>
    static void Exchange<T>(T[] a, T[] b, int i, int k) => (a[i], b[k]) = (b[k], a[i]);

    /// <param name="_GarrsionSwitchAllowed">Where no army stands, the garrison is meant.</param>
    public int Troop_Do_Return_Data_neone(DivisionValue _WhatData, Ground _WhereIs, int _Army_ID, int _Slot_ID, bool _GarrsionSwitchAllowed)
    {
        // A garrison asked for by name is always answered; the switch to it needs permission, land
        // and no living army.
        if (_WhereIs == Ground.Garrison || _GarrsionSwitchAllowed && _WhereIs == Ground.Land && !LandReg_Classes[_Army_ID].Army.isAlive) return DataOfGarrison(_WhatData, _Army_ID, _Slot_ID);
        var army = ArmyIn(new(_Army_ID, _WhereIs));
        // Bar and morale lose their fraction, so 59.9 is told as 59.
        return _WhatData switch
        {
            DivisionValue.Type => army.Divisions_Types[_Slot_ID],
            DivisionValue.Bar => (int)army.Divisions_Bars[_Slot_ID],
            DivisionValue.Morale => (int)army.Divisions_Morales[_Slot_ID],
            DivisionValue.Rank => army.Divisions_Rangs[_Slot_ID],
            DivisionValue.Class => Troop_Do_Check_What_Class_Is_neone(army.Divisions_Types[_Slot_ID]),
            DivisionValue.Flag => army.Divisions_Flags[_Slot_ID],
            DivisionValue.Home => army.Divisions_Homes[_Slot_ID],
            _ => 0,
        };
    }

    /// <summary>A garrison has the morale and the flag of who controls the region, and no ranks.</summary>
    int DataOfGarrison(DivisionValue what, int r, int slot)
    {
        var region = LandReg_Classes[r];
        // Without a controller the count of regions is 0, which stands for a morale of 0 below and
        // keeps the division from failing. Otherwise the sum is cut to a whole number first: 250.9
        // over 4 regions gives 250 / 4 = 62.
        int controller = LandReg_Controller_ID[r], regions = controller < 0 ? 0 : Ctrs_Regions_Under_Control[controller];
        return what switch
        {
            DivisionValue.Type => region.Garrison_Types[slot],
            DivisionValue.Bar => (int)region.Garrison_Bars[slot],
            DivisionValue.Morale => regions == 0 ? 0 : (int)Ctrs_WarSupport[controller] / regions,
            DivisionValue.Class => Troop_Do_Check_What_Class_Is_neone(region.Garrison_Types[slot]),
            DivisionValue.Flag => controller < 0 ? -1 : Ctrs_ID_Of_Flag[controller],
            DivisionValue.Home => r,
            _ => 0,
        };
    }

    /// <param name="_WhatData">Rank, bar or morale of an army on land or at sea.</param>
    internal void Troop_Do_Assign_Data_neone(DivisionValue _WhatData, Ground _WhereIs, int _Army_ID, int _Slot_ID, int _WhatNumber)
    {
        // Garrisons are left as they are. For armies the number is stored without a check of its
        // range, and types, flags and homes can't be set this way.
        if (_WhereIs == Ground.Garrison) return;
        var army = ArmyIn(new(_Army_ID, _WhereIs));
        if (_WhatData == DivisionValue.Rank) army.Divisions_Rangs[_Slot_ID] = _WhatNumber;
        if (_WhatData == DivisionValue.Bar) army.Divisions_Bars[_Slot_ID] = _WhatNumber;
        if (_WhatData == DivisionValue.Morale) army.Divisions_Morales[_Slot_ID] = _WhatNumber;
    }

    /// <summary>By type, the empty places last. Divisions of one type come out in the order that these two passes leave.</summary>
    public void Army_Do_Refresh_Order_Of_Troops_neone(int _Army_ID, Ground _WhereIs, bool _AllowedGarrison)
    {
        // The kind is settled once, because both passes must work on the arrays that it chose.
        Ground kind = _AllowedGarrison && _WhereIs == Ground.Land && !LandReg_Classes[_Army_ID].Army.isAlive ? Ground.Garrison : _WhereIs;
        var region = RegionOf(new(_Army_ID, kind));
        // This is the array itself, not a copy, so the loops see the effect of every exchange at
        // once.
        int[] types = kind == Ground.Garrison ? region.Garrison_Types : region.Army.Divisions_Types;
        // Closes the gaps. The inner loop goes on after the first exchange, so types -1, 3, 5
        // become 3, -1, 5, then 5, -1, 3, and at the next place 5, 3, -1. Stopping early would
        // leave divisions of one type in a different order.
        for (int i = 0; i < types.Length; i++)
        {
            if (types[i] != -1) continue;
            for (int j = i + 1; j < types.Length; j++)
                if (types[j] >= 0) Troop_Do_Replace_neone(_Army_ID, kind, i, j);
        }
        // An insertion sort by exchange: the places before i are in order already, and whatever is
        // pushed out of j waits in i for its turn. So 5, 3, -1 becomes 3, 5, -1. Empty places
        // aren't moved forward.
        for (int i = 0; i < types.Length; i++)
            for (int j = 0; j < i && types[i] >= 0; j++)
                if (types[j] == -1 || types[j] > types[i]) Troop_Do_Replace_neone(_Army_ID, kind, i, j);
    }

    // These count what stands in the places, whether or not an army is there.
    public int Army_Do_Check_HowMany_Divisions_Has_in_Int_neone(int _Reg_ID, Ground _SeaOrLand) => ArmyIn(new(_Reg_ID, _SeaOrLand)).Divisions;
    /// <summary>
    /// A share of the ten places: 7 divisions give about 0.7.
    /// </summary>
    public float Army_Do_Check_HowMany_Divisions_Has_in_Float_neone(int _Reg_ID, Ground _SeaOrLand) => Army_Do_Check_HowMany_Divisions_Has_in_Int_neone(_Reg_ID, _SeaOrLand) * .1f;

    /// <summary>
    /// A class below 1 gives 0 at once. Otherwise TroopClass.None would count the empty places,
    /// whose class is None too.
    /// </summary>
    internal int Army_Do_Check_HowMany_Divisions_of_class_Has_in_Int_neone(int _Reg_ID, Ground _SeaOrLand, int _Class) =>
        _Class < 1 ? 0 : ArmyIn(new(_Reg_ID, _SeaOrLand)).Divisions_Types.Count(type => Troop_Do_Check_What_Class_Is_neone(type) == _Class);

    /// <summary>
    /// Looks for an empty place in the land army only; whether that army is alive plays no part,
    /// nor does the price.
    /// </summary>
    internal bool Army_Do_Check_If_Can_Hire_Division_ByPlace_neone(int _ID) => LandReg_Classes[_ID].Army.Divisions_Types.Contains(-1);
}
