namespace Rules;

// Armies begin and end. One stands in a land or sea region at most, and is known by it.
partial class World
{
    public Region RegionOf(Site site) => (site.Ground == Ground.Sea ? SeaReg_Classes : LandReg_Classes)[site.Region];
    internal int ControllerOf(Site site) => site.Ground == Ground.Sea ? NoCountry : LandReg_Controller_ID[site.Region];
    public Army ArmyIn(Site site) => RegionOf(site).Army;
    public int OwnerOfArmy(Site site) => ArmyIn(site).Owner_Currenting;
    public bool HasArmy(Site site) => ArmyIn(site).isAlive;
    internal void SpendMovePoint(Site site) => ArmyIn(site).MovePoints--;

    internal int DivisionsIn(Site site) => Army_Do_Check_HowMany_Divisions_Has_in_Int_neone(site.Region, site.Ground);

    /// <summary>Where the divisions stand that defend it: without an army it is the garrison.</summary>
    public Site DefenderOf(Site attacked) => attacked.Ground == Ground.Land && !HasArmy(attacked) ? attacked with { Ground = Ground.Garrison } : attacked;

    internal bool Army_Do_Check_IfIs_Alive(int _Reg_ID, Ground _SeaOrLand) => HasArmy(new(_Reg_ID, _SeaOrLand));

    internal bool IsArmyOf(int x, int c) => LandReg_Classes[x].Army.IsOf(c);

    /// <summary>Where the armies of a country stand, on land and then at sea.</summary>
    internal IEnumerable<Site> ArmiesOf(int c)
    {
        int left = Ctrs_Armies[c];
        foreach (var (regions, ground) in ((Region[], Ground)[])[(LandReg_Classes, Ground.Land), (SeaReg_Classes, Ground.Sea)])
            for (int r = 0; r < regions.Length && left > 0; r++)
            {
                if (!regions[r].Army.IsOf(c)) continue;
                left--;
                yield return new(r, ground);
            }
    }

    /// <param name="_Action">To hire one, on land, or to heal it (who calls has paid), or to disband it.</param>
    internal void Army_Do_Action(ArmyAction _Action, int _rID, Ground _SeaOrLand)
    {
        if (_Action == ArmyAction.Hire) HireArmy(_rID);
        if (_Action == ArmyAction.Disband) DisbandArmy(new(_rID, _SeaOrLand));
        if (_Action == ArmyAction.Heal) HealArmy(ArmyIn(new(_rID, _SeaOrLand)));
    }

    /// <summary>For who controls the region, with one division of its people.</summary>
    void HireArmy(int r)
    {
        int owner = LandReg_Controller_ID[r];
        var army = LandReg_Classes[r].Army;
        if (army.isAlive || owner < 0) return;
        Ctrs_Armies[owner]++;
        (army.isAlive, army.Owner_Currenting, army.MovePoints) = (true, owner, 0);
        Array.Fill(army.Divisions_Types, -1);
        RaiseDivision(r, 0, 0, LandReg_WarSupport[r]);
    }

    internal void Country_Do_Count_Divisions(int _Country)
    {
        Ctrs_Divisions[_Country] = 0;
        foreach (var army in ArmiesOf(_Country)) Ctrs_Divisions[_Country] += DivisionsIn(army);
    }

    static void HealArmy(Army army)
    {
        for (int d = 0; d < Scene_NumberOf_Divisions; d++)
            if (army.Divisions_Types[d] >= 0) army.Divisions_Bars[d] = 100;
    }

    internal void DisbandArmy(Site site)
    {
        var army = ArmyIn(site);
        if (!army.isAlive) return;
        army.isAlive = false;
        Ctrs_Armies[army.Owner_Currenting]--;
        DieWithoutLand(army.Owner_Currenting);
    }
}
