namespace Rules;

// An army goes to a free region or changes places with another one, on land and at sea.
partial class World
{
    /// <param name="_Action">Either costs A a move point.</param>
    /// <param name="who">The places of the divisions that move; the others stay as an army of their own. Null: all.</param>
    internal void Army_Do_Move_Swap_Attack_Talk_neone(March _Action, int _Reg_ID_A, int _Reg_ID_B, Ground _Reg_LandOrSea_A, Ground _Reg_LandOrSea_B, int[]? who = null)
    {
        var (a, b) = (ArmiesOn(_Reg_LandOrSea_A), ArmiesOn(_Reg_LandOrSea_B));
        var (i, k) = (_Reg_ID_A, _Reg_ID_B);
        if (!a.Alive[i] || b.Alive[k] != (_Action == March.Swap)) return;
        Region from = a.Regions[i], to = b.Regions[k];
        a.MovePoints[i]--;
        if (_Action == March.Move && who is not null && Enumerable.Range(0, Scene_NumberOf_Divisions).Any(slot => from.Divisions_Types[slot] >= 0 && !who.Contains(slot)))
        {
            (b.Alive[k], b.Owner[k], b.MovePoints[k], b.Pattern[k]) = (true, a.Owner[i], a.MovePoints[i], a.Pattern[i]);
            Array.Fill(to.Divisions_Types, -1);
            foreach (int slot in who) ExchangeDivisions(from, to, slot, slot);
            Ctrs_Armies[a.Owner[i]]++;
            ArmyMoved?.Invoke(new(a.Owner[i], new(i, _Reg_LandOrSea_A), new(k, _Reg_LandOrSea_B), IsPart: true));
            return;
        }
        // A whole army that moves changes places with nobody.
        Exchange(a.Alive, b.Alive, i, k);
        Exchange(a.Owner, b.Owner, i, k);
        Exchange(a.MovePoints, b.MovePoints, i, k);
        if (_Action == March.Swap) Exchange(a.Pattern, b.Pattern, i, k);
        else b.Pattern[k] = a.Pattern[i];
        for (int slot = 0; slot < Scene_NumberOf_Divisions; slot++) ExchangeDivisions(from, to, slot, slot);
        ArmyMoved?.Invoke(new(b.Owner[k], new(i, _Reg_LandOrSea_A), new(k, _Reg_LandOrSea_B), IsPart: false));
    }

    (bool[] Alive, int[] Owner, int[] MovePoints, int[] Pattern, Region[] Regions) ArmiesOn(Ground ground) => ground == Ground.Sea
        ? (SeaArmy_isAlive, SeaArmy_Owner_Currenting, SeaArmy_MovePoints, SeaArmy_Pattern_Of_Troops, SeaReg_Classes)
        : (LandArmy_isAlive, LandArmy_Owner_Currenting, LandArmy_MovePoints, LandArmy_Pattern_Of_Troops, LandReg_Classes);
}
