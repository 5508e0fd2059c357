namespace Rules;

// Armies begin and end. One stands in a land or sea region at most, and is known by it.
partial class World
{
    public Region RegionOf(Site site) => (site.Ground == Ground.Sea ? SeaReg_Classes : LandReg_Classes)[site.Region];
    internal int ControllerOf(Site site) => site.Ground == Ground.Sea ? NoCountry : LandReg_Controller_ID[site.Region];
    public int OwnerOfArmy(Site site) => (site.Ground == Ground.Sea ? SeaArmy_Owner_Currenting : LandArmy_Owner_Currenting)[site.Region];
    public bool HasArmy(Site site) => (site.Ground == Ground.Sea ? SeaArmy_isAlive : LandArmy_isAlive)[site.Region];
    internal void SpendMovePoint(Site site) => (site.Ground == Ground.Sea ? SeaArmy_MovePoints : LandArmy_MovePoints)[site.Region]--;

    internal int DivisionsIn(Site site) => Army_Do_Check_HowMany_Divisions_Has_in_Int_neone(site.Region, site.Ground);

    /// <summary>Where the divisions stand that defend it: without an army it is the garrison.</summary>
    public Site DefenderOf(Site attacked) => attacked.Ground == Ground.Land && !HasArmy(attacked) ? attacked with { Ground = Ground.Garrison } : attacked;

    internal bool Army_Do_Check_IfIs_Alive(int _Reg_ID, Ground _SeaOrLand) => HasArmy(new(_Reg_ID, _SeaOrLand));

    internal bool IsArmyOf(int x, int c) => LandArmy_isAlive[x] && LandArmy_Owner_Currenting[x] == c;

    /// <param name="_Action">To hire one, on land, or to heal it (who calls has paid), or to disband it.</param>
    internal void Army_Do_Action(ArmyAction _Action, int _rID, Ground _SeaOrLand)
    {
        if (_Action == ArmyAction.Hire) HireArmy(_rID);
        if (_Action == ArmyAction.Disband) DisbandArmy(new(_rID, _SeaOrLand));
        if (_Action == ArmyAction.Heal) HealArmy(RegionOf(new(_rID, _SeaOrLand)));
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

    internal void Country_Do_Count_Divisions(int _Country)
    {
        int count = 0;
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
            if (LandArmy_isAlive[r] && LandArmy_Owner_Currenting[r] == _Country) count += LandReg_Classes[r].Divisions_Types.Count(type => type >= 0);
        for (int s = 0; s < Scene_NumberOf_Regions_Sea; s++)
            if (SeaArmy_isAlive[s] && SeaArmy_Owner_Currenting[s] == _Country) count += SeaReg_Classes[s].Divisions_Types.Count(type => type >= 0);
        Ctrs_Divisions[_Country] = count;
    }

    static void HealArmy(Region region)
    {
        for (int d = 0; d < Scene_NumberOf_Divisions; d++)
            if (region.Divisions_Types[d] >= 0) region.Divisions_Bars[d] = 100;
    }

    /// <summary>Its divisions stay written in the region until another army comes: only "alive" counts.</summary>
    internal void DisbandArmy(Site site)
    {
        ref bool isAlive = ref (site.Ground == Ground.Sea ? SeaArmy_isAlive : LandArmy_isAlive)[site.Region];
        if (!isAlive) return;
        isAlive = false;
        Ctrs_Armies[OwnerOfArmy(site)]--;
        DieWithoutLand(OwnerOfArmy(site));
    }
}
