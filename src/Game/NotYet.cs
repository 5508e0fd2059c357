using Engine;

namespace Game;

// Members that are called already and whose own file is still to be written. Who writes the real one deletes its line here.
partial class GamePlayScr
{
    void Army_Do_Action(string _Action, int _rID, string _SeaOrLand) { }
    void Country_Do_Pay(int _cID, string what, float amount) { }
    bool Army_Do_Check_IfIs_Alive(int _Reg_ID, string _SeaOrLand) => (_SeaOrLand == "sea" ? SeaArmy_isAlive : LandArmy_isAlive)[_Reg_ID];
    void Troop_Do_Disband_neone(int _WhatCountry, string kind, int _Army_ID, int _Slot_ID) { }
    void Troop_Do_Add_neone(int _WhatCountry, string kind, int _Army_ID, int _Slot_ID, int _Troop_ID) { }
    int Troop_Do_Check_What_Class_Is_neone(int _Troop_Type) => 1;
    int Army_Do_Check_HowMany_Divisions_Has_in_Int_neone(int _Reg_ID, string _SeaOrLand) => 0;
    void Upgrade_Do_Add(char _uType, int _rID, int _sID) { }
    void Upgrade_Do_Remove(char _uType, int _rID, int _sID) { }
    bool Region_Do_Check_If_Has_Upgrade_Of_Level(int _rID, char _uType, int _uLvl) => false;
    void Region_AI_Upgrade_DoSetMaxLevel(int _rID, int _uID) { }
    void Building_Do_Add(int _rID, int _sID, string _bType) { }
    void Building_Do_Remove(int _rID, int _sID) { }
    void Army_Do_Move_Swap_Attack_Talk_neone(string action, int a, int b, string kindA, string kindB) { }
    void Region_Do_Occupy(int _rID, int _cID) { }
    void Region_Do_DeOccupy(int _rID) { }
    void Region_Do_Action(string _Action, int _rID, string _Text, int _IntA, int _IntB) { }
    void Regions_Do_Action(int _rID, string _Action, int _cID, string _LandOrSea) { }
    void Organization_Offer_Do_Vote(bool refresh, int _orgID, int _offerID, ref string votes, int _cID, string _UpOrDown) { }
    void Organization_Do_Determine_Identity(int _orgID) { }
    void News_Do_Vote(int _newsID, int _cID, char vote) { }
    void News_Do_Remove(int _newsID) { }
    void Missile_Do_Remove(int _rID, int _sID) { }
    void Country_Do_Rebel_Or_Separate(int type, int actor, int nation, int against, int helper) { }
    void Country_Do_Determine_Identity(int _cID) { }
    void Country_Do_Count_Profit(int _cID) { }
    int Country_Do_Check_HowMany_Goaled_Regions_Has(int _cID) => 0;
    int Country_Do_Check_HowMany_Goaled_Regions_Need(int _cID) => 0;
    void Country_AI_DiplomaticOffer_Do_Send(int _cID) { }
    void Countries_Do_Refresh_Circles(int _cID) { }
    void RefreshMainBar(int _cID) { }
    void Country_Do_Add_Event_FromSelf(int code, int _cID, char mood) { }
    string Country_Do_Return_Name(int _cID) => _Data.Ctrs_String_Variables[_cID][1];
    static string FlagPicture(int flag) => $"flag/{flag}";
    string ACT_P_Issue_Type = "";
    int ACT_P_Issue_ID;

    /// <summary>The attack panel is open and only some divisions are sent.</summary>
    bool IsChoosingDivisions => false;
    readonly bool[] CH_P_Army_Division_IsSelected = new bool[10];

    // Income and costs of a turn.
    public readonly float[] Ctrs_Profit_Gold_All = new float[Scene_NumberOf_Countries], Ctrs_Profit_Provision_All = new float[Scene_NumberOf_Countries],
        Ctrs_Profit_Recruits_All = new float[Scene_NumberOf_Countries], Ctrs_Expense_Gold_Troops = new float[Scene_NumberOf_Countries],
        Ctrs_Expense_Provision_Troops = new float[Scene_NumberOf_Countries], Ctrs_Expense_Gold_Recruits = new float[Scene_NumberOf_Countries],
        Ctrs_Expense_Provision_Recruits = new float[Scene_NumberOf_Countries];
}
