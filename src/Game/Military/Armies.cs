namespace Game;

// Armies begin and end. One stands in a land or sea region at most, and is known by it.
partial class World
{
    public bool Army_Do_Check_IfIs_Alive(int _Reg_ID, string _SeaOrLand) => (_SeaOrLand == "sea" ? SeaArmy_isAlive : LandArmy_isAlive)[_Reg_ID];

    /// <param name="_Action">"hire" (on land; the caller has paid), "disband" or "refresh on the map".</param>
    public void Army_Do_Action(string _Action, int _rID, string _SeaOrLand)
    {
        if (_Action == "hire") HireArmy(_rID);
        if (_Action == "disband") DisbandArmy(_rID, _SeaOrLand);
        // The map draws armies as they are: there is nothing to refresh.
    }

    /// <summary>For who controls the region, with one division of its people.</summary>
    void HireArmy(int r)
    {
        int owner = LandReg_Controller_ID[r];
        if (LandArmy_isAlive[r] || owner < 0) return;
        Ctrs_Armies[owner]++;
        (LandArmy_isAlive[r], LandArmy_Owner_Currenting[r], LandArmy_MovePoints[r]) = (true, owner, 0);
        Array.Fill(LandReg_Classes[r].Divisions_Types, -1);
        RaiseDivision(r, 0, 0, LandReg_WarSupport[r]);
    }

    /// <summary>Its divisions stay written in the region until another army comes: only "alive" counts.</summary>
    void DisbandArmy(int region, string kind)
    {
        ref bool isAlive = ref (kind == "sea" ? SeaArmy_isAlive : LandArmy_isAlive)[region];
        if (!isAlive) return;
        isAlive = false;
        Ctrs_Armies[OwnerOfArmy(region, kind)]--;
        DieWithoutLand(OwnerOfArmy(region, kind));
    }
}
