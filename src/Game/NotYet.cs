using Engine;

namespace Game;

// Members that are called already and whose own file is still to be written. Who writes the real one deletes its line here.
partial class GamePlayScr
{
    // Goals, plans and new countries.
    public void Country_Do_Annul_Opponent(int cID) => (Ctrs_ID_Of_Opponent[cID], Ctrs_ID_Of_Opponent_LastChanged[cID]) = (-1, Scene_Turn_ID);
    public bool Country_Do_Check_If_Has_Goaled_Certain_Region(int cID, int rID) => false;
    public int Country_Do_Check_HowMany_Goaled_Regions_Has(int _cID) => 0;
    public int Country_Do_Check_HowMany_Goaled_Regions_Need(int _cID) => 0;
    public void Country_Do_Check_If_Can_Fail_Goal_After_Peace(int _a, int _b) { }
    public void Country_Do_Rebel_Or_Separate(int type, int actor, int _Reb_ID, int _WhoTo, int _WhoHelped) { }
    public void Country_AI_Do_Fail_Step(int cID) { }

    // Offers.
    public void Country_AI_DiplomaticOffer_Do_Send(int cID) { }

    // Panels.
    static string FlagPicture(int flag) => $"flag/{flag}";
    string ACT_P_Issue_Type = "";
    int ACT_P_Issue_ID;
}
