namespace Game;

partial class World
{
    /// <param name="_WhatAction">"colonise" or "ruin"; "restore garrison to level".</param>
    /// <param name="_HI_A">Who gets the land, or who leaves it in ruins.</param>
    public void Region_Do_Action(string _WhatAction, int _rID, string _SeaOrLand, int _HI_A, int _HI_B = 0)
    {
        switch (_WhatAction)
        {
            case "restore garrison to level": RestoreGarrison(_rID); break;
            case "colonise": Raze(_rID, -1, _HI_A); break;
            case "ruin": Raze(_rID, _HI_A, -1); break;
        }
    }

    void Raze(int r, int from, int to)
    {
        Upgrades_Do_Remove_All(r);
        Buildings_Do_Remove_All(r);
        Region_Do_Change_Owner(false, r, to, from);
    }
}
