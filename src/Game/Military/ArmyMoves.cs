namespace Game;

// An army goes to a free region or changes places with another one, on land and at sea.
partial class World
{
    /// <param name="_Action">"move" into a region without an army, or "swap". Either costs A a move point.</param>
    /// <param name="onlyChosen">The player may have chosen some of the divisions, and sends only those.</param>
    public void Army_Do_Move_Swap_Attack_Talk_neone(string _Action, int _Reg_ID_A, int _Reg_ID_B, string _Reg_LandOrSea_A, string _Reg_LandOrSea_B, bool onlyChosen = false)
    {
        var (a, b) = (ArmiesOn(_Reg_LandOrSea_A), ArmiesOn(_Reg_LandOrSea_B));
        var (i, k) = (_Reg_ID_A, _Reg_ID_B);
        if (!a.Alive[i] || b.Alive[k] != (_Action == "swap") || _Action is not ("move" or "swap")) return;
        Region from = a.Regions[i], to = b.Regions[k];
        a.MovePoints[i]--;
        if (_Action == "move" && onlyChosen && Scene_NumberOf_Divisions_Selected >= 1 && Scene_NumberOf_Divisions_Selected != CH_P_Army_NumberOfTroops)
        {
            (b.Alive[k], b.Owner[k], b.MovePoints[k], b.Pattern[k]) = (true, a.Owner[i], a.MovePoints[i], a.Pattern[i]);
            Array.Fill(to.Divisions_Types, -1);
            for (int slot = 0; slot < Scene_NumberOf_Divisions; slot++)
                if (CH_P_Army_Division_IsSelected[slot]) ExchangeDivisions(from, to, slot, slot);
            Ctrs_Armies[a.Owner[i]]++;
            ArmyMoved?.Invoke(new(a.Owner[i], i, _Reg_LandOrSea_A, k, _Reg_LandOrSea_B, IsPart: true));
            return;
        }
        // A whole army that moves changes places with nobody.
        Exchange(a.Alive, b.Alive, i, k);
        Exchange(a.Owner, b.Owner, i, k);
        Exchange(a.MovePoints, b.MovePoints, i, k);
        if (_Action == "swap") Exchange(a.Pattern, b.Pattern, i, k);
        else b.Pattern[k] = a.Pattern[i];
        for (int slot = 0; slot < Scene_NumberOf_Divisions; slot++) ExchangeDivisions(from, to, slot, slot);
        ArmyMoved?.Invoke(new(b.Owner[k], i, _Reg_LandOrSea_A, k, _Reg_LandOrSea_B, IsPart: false));
    }

    (bool[] Alive, int[] Owner, int[] MovePoints, int[] Pattern, Region[] Regions) ArmiesOn(string kind) => kind == "sea"
        ? (SeaArmy_isAlive, SeaArmy_Owner_Currenting, SeaArmy_MovePoints, SeaArmy_Pattern_Of_Troops, SeaReg_Classes)
        : (LandArmy_isAlive, LandArmy_Owner_Currenting, LandArmy_MovePoints, LandArmy_Pattern_Of_Troops, LandReg_Classes);
}
