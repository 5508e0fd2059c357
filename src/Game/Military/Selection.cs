namespace Game;

// What the player has chosen in the region panel.
partial class GamePlayScr
{
    public readonly bool[] CH_P_Army_Division_IsSelected = new bool[Scene_NumberOf_Divisions];

    /// <summary>None: the whole army. Beside it, how many divisions the army has that the panel shows.</summary>
    public int Scene_NumberOf_Divisions_Selected, CH_P_Army_NumberOfTroops;

    /// <summary>The place of the missile or plane.</summary>
    public int CH_P_Plane_Missile_Selected_ID;

    /// <summary>The attack panel is open: only chosen divisions fight, if some are chosen.</summary>
    public bool IsAttackPanelOpen;
    bool IsChoosingDivisions => IsAttackPanelOpen && Scene_NumberOf_Divisions_Selected >= 1;

    public void Divisions_Selected_Do_Annul()
    {
        Scene_NumberOf_Divisions_Selected = 0;
        Array.Clear(CH_P_Army_Division_IsSelected);
    }

    /// <param name="_Type">"LandRegion", "LandArmy", "SeaRegion" or "SeaArmy".</param>
    public void Region_Or_Army_Do_ClickOn(string _Type, int _ID) { }
}
