namespace Rules;

// What a player does to the buildings and upgrades of all regions that his country controls, in their order. Kinds are letters.
partial class World
{
    /// <summary>Barracks, ports and garrisons.</summary>
    public const string UpgradeKinds = "bpg";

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

    public Outcome BuildBuildings(int c, float funds, string kinds) => OrWhyNot(Invest(c, funds, (r, _, left) => Regions_Building_Do_Build(r, left, kinds)), c, kinds,
        (r, slot) => LandReg_Classes[r].Buildings_Types is var codes && BuildingsIn(codes) < codes.Length && ChooseBuilding(codes, slot, float.MaxValue, kinds) >= 0);

    public Outcome AddUpgrades(int c, float funds, string kinds)
    {
        return OrWhyNot(Invest(c, funds, (r, kind, left) =>
        {
            char letter = UpgradeKinds[kind];
            float price = Rules.B_Price_Upgrades_Gold[Upgrade_Do_Return_ID_From_Type(letter)];
            if (price > left || !HasRoom(r, kind)) return 0;
            Upgrade_Do_Add(letter, r, Array.IndexOf(LandReg_Classes[r].Upgrades_Types, '-'));
            return price;
        }), c, kinds, HasRoom);

        bool HasRoom(int r, int kind) => UpgradeKinds[kind] is var letter && kinds.Contains(letter) && CanHave(r, letter)
            && LandReg_Classes[r].Upgrades_Types is var has && has.Contains('-') && !has.Contains(letter);
    }

    /// <summary>Where nothing has come of it although a region has room, what is missing there is too dear.</summary>
    Outcome OrWhyNot(Cost spent, int c, string kinds, Func<int, int, bool> hasRoom)
    {
        if (spent.Gold > 0 || kinds == "") return new Outcome(spent);
        bool isThere = false;
        InEachSlot(c, (r, slot) => isThere |= hasRoom(r, slot));
        return isThere ? Refusal.TooDear : Refusal.NoRoom;
    }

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
