namespace Rules;

// Land without war: who may act there, who settles it, and who leaves it.
partial class World
{
    /// <summary>The player has switched off whose land and knowledge it takes.</summary>
    internal bool ActsEverywhere => ARC_P_Functions_Marks_Bools[RuleSwitch.Everywhere];

    /// <summary>Whether a player gives the orders in a region, to its army, and for what he has to know.</summary>
    public bool Governs(int country, Site site) => ActsEverywhere || site.Ground == Ground.Land && LandReg_Controller_ID[site.Region] == country;
    public bool Leads(int country, Site army) => HasArmy(army) && (ActsEverywhere || OwnerOfArmy(army) == country);
    internal bool Masters(int country, TechnologyLine line, int step = 0) => ActsEverywhere || Knows(country, line, step);

    /// <summary>Land of nobody, where his army stands.</summary>
    public bool CanColonise(int country, int r) =>
        LandReg_Owner_Currenting[r] == NoCountry && Masters(country, TechnologyLine.Colonization) && (ActsEverywhere || IsArmyOf(r, country));

    public bool CanLeaveLand(int country, int r) => Governs(country, Site.Land(r)) && Masters(country, TechnologyLine.Decolonization);

    /// <param name="_HI_A">Who gets the land, or who leaves it in ruins.</param>
    internal void Region_Do_Action(RegionAction _WhatAction, int _rID, Ground _SeaOrLand, int _HI_A, int _HI_B = 0)
    {
        switch (_WhatAction)
        {
            case RegionAction.RestoreGarrison: RestoreGarrison(_rID); break;
            case RegionAction.Colonise: Raze(_rID, -1, _HI_A); break;
            case RegionAction.Ruin: Raze(_rID, _HI_A, -1); break;
        }
    }

    void Raze(int r, int from, int to)
    {
        Upgrades_Do_Remove_All(r);
        Buildings_Do_Remove_All(r);
        Region_Do_Change_Owner(false, r, to, from);
    }
}
