namespace Rules;

// An army goes to a free region or changes places with another one, on land and at sea.
partial class World
{
    /// <param name="_Action">Either costs A a move point.</param>
    /// <param name="who">The places of the divisions that move; the others stay as an army of their own. Null: all.</param>
    internal void Army_Do_Move_Swap_Attack_Talk_neone(March _Action, int _Reg_ID_A, int _Reg_ID_B, Ground _Reg_LandOrSea_A, Ground _Reg_LandOrSea_B, int[]? who = null)
    {
        Site a = new(_Reg_ID_A, _Reg_LandOrSea_A), b = new(_Reg_ID_B, _Reg_LandOrSea_B);
        Region from = RegionOf(a), to = RegionOf(b);
        var army = from.Army;
        if (!army.isAlive || to.Army.isAlive != (_Action == March.Swap)) return;
        army.MovePoints--;
        if (_Action == March.Move && who is not null && Enumerable.Range(0, Scene_NumberOf_Divisions).Any(slot => army.Divisions_Types[slot] >= 0 && !who.Contains(slot)))
        {
            var part = to.Army;
            (part.isAlive, part.Owner_Currenting, part.MovePoints, part.Pattern_Of_Troops) = (true, army.Owner_Currenting, army.MovePoints, army.Pattern_Of_Troops);
            Array.Fill(part.Divisions_Types, -1);
            foreach (int slot in who) ExchangeDivisions(army, part, slot, slot);
            Ctrs_Armies[army.Owner_Currenting]++;
            ArmyMoved?.Invoke(new(army.Owner_Currenting, a, b, IsPart: true));
            return;
        }
        (from.Army, to.Army) = (to.Army, army);
        // The next one that is raised there will be of the same mixture.
        if (_Action == March.Move) from.Army.Pattern_Of_Troops = army.Pattern_Of_Troops;
        ArmyMoved?.Invoke(new(army.Owner_Currenting, a, b, IsPart: false));
    }
}
