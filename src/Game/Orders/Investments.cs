namespace Game;

// What a player does to the buildings and upgrades of all regions that his country controls, in their order. Kinds are letters.
partial class World
{
    /// <summary>Buildings for gold, provision and recruits; barracks, ports and garrisons.</summary>
    internal const string BuildingKinds = "gpr", UpgradeKinds = "bpg";

    /// <summary>What is too dear is left as it is, and cheaper ones are still restored.</summary>
    public Outcome RestoreBuildings(int c, float funds, string kinds)
    {
        List<float> damages = [];
        var spent = Invest(c, funds, (r, slot, left) =>
        {
            var region = LandReg_Classes[r];
            if (region.Buildings_Health[slot] > 99 || !kinds.Contains(region.Buildings_Types[slot][0])) return 0;
            float price = Building_Do_Return_Price_For_Healing(r, slot);
            damages.Add(price);
            if (price > left && !NothingCosts) return 0;
            Building_Do_Heal(r, slot);
            return price;
        });
        return spent.Gold > 0 || damages.Count == 0 ? new Outcome(spent) : Refusal.TooDear;
    }

    public Outcome BuildBuildings(int c, float funds, string kinds)
    {
        bool hasRoom = Enumerable.Range(0, Scene_NumberOf_Regions_Land).Any(r => LandReg_Controller_ID[r] == c && LandReg_Classes[r].Buildings_Types is var codes
            && codes.Count(code => code != NoBuilding) <= 2 && codes.Any(code => ChooseBuilding(codes, code, float.MaxValue, kinds) >= 0));
        return OrWhyNot(Invest(c, funds, (r, _, left) => Regions_Building_Do_Build(r, left, kinds)), hasRoom, kinds);
    }

    public Outcome AddUpgrades(int c, float funds, string kinds)
    {
        bool hasRoom = Enumerable.Range(0, Scene_NumberOf_Regions_Land).Any(r => LandReg_Controller_ID[r] == c && LandReg_Classes[r].Upgrades_Types is var has
            && has.Contains('-') && UpgradeKinds.Any(letter => kinds.Contains(letter) && CanHave(r, letter) && !has.Contains(letter)));
        return OrWhyNot(Invest(c, funds, (r, kind, left) =>
        {
            char letter = UpgradeKinds[kind];
            return CanHave(r, letter) && kinds.Contains(letter) ? PlaceUpgrade(r, Rules.CH_P_M_AddUpgrades_Upgrades_Codes.IndexOf(letter), left, mayReplace: false) : 0;
        }), hasRoom, kinds);
    }

    /// <summary>Where nothing has come of it although a region has room, what is missing there is too dear.</summary>
    static Outcome OrWhyNot(Cost spent, bool hasRoom, string kinds) => spent.Gold > 0 || kinds == "" ? new Outcome(spent) : hasRoom ? Refusal.TooDear : Refusal.NoRoom;

    public Outcome DestroyBuildings(int c, string kinds) => InEachSlot(c, (r, slot) =>
    {
        if (kinds.Contains(LandReg_Classes[r].Buildings_Types[slot][0])) Building_Do_Remove(r, slot);
    });

    public Outcome RemoveUpgrades(int c, string kinds) => InEachSlot(c, (r, slot) =>
    {
        char letter = LandReg_Classes[r].Upgrades_Types[slot];
        if (letter != '-' && kinds.Contains(letter)) Upgrade_Do_Remove(letter, r, slot);
    });

    /// <param name="spend">Gets a region, one of three steps, and what is left of the funds; returns a price. Where nothing costs, the funds stay whole.</param>
    Cost Invest(int c, float funds, Func<int, int, float, float> spend)
    {
        float spent = 0;
        InEachSlot(c, (r, step) =>
        {
            float left = NothingCosts ? funds : funds - spent;
            if (left >= 1) spent += spend(r, step, left);
        });
        var price = new Cost(spent);
        Charge(c, price);
        return price;
    }

    Outcome InEachSlot(int c, Action<int, int> act)
    {
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
            for (int slot = 0; slot < Scene_NumberOf_Buildings_and_Upgrades_UUI && LandReg_Controller_ID[r] == c; slot++) act(r, slot);
        return Refusal.None;
    }
}
