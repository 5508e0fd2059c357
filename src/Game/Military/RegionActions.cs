/*
 * Carries out one order on a region: its garrison is restored, or it is razed and changes hands,
 * with -1 in place of the country on the other side.
 */
namespace Game;

partial class World
{
    /// <param name="_HI_A">Who gets the land, or who leaves it in ruins.</param>
    public void Region_Do_Action(RegionOrder _WhatAction, int _rID, Ground _SeaOrLand, int _HI_A, int _HI_B = 0)
    {
        switch (_WhatAction)
        {
            case RegionOrder.RestoreGarrison: RestoreGarrison(_rID); break;
            case RegionOrder.Colonise: Raze(_rID, -1, _HI_A); break;
            case RegionOrder.Ruin: Raze(_rID, _HI_A, -1); break;
        }
    }

    void Raze(int r, int from, int to)
    {
        // Both go before the owner changes, so land passes on bare.
        Upgrades_Do_Remove_All(r);
        Buildings_Do_Remove_All(r);
        Region_Do_Change_Owner(false, r, to, from);
    }
}
