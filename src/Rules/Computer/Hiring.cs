namespace Rules;

/// <summary>How many divisions may still be hired (below 0: how many are too many), and what may be spent on them.</summary>
readonly record struct HiringBudget(int Limit, float Gold, float Recruits);

// The computer fills one army division by division.
partial class Computer
{
    // By the army's pattern: heavy divisions in all, of class 3, of class 2, and the infantry it wants.
    static readonly (int Heavy, int Class3, int Class2, int Class1)[] patterns =
        [(5, 3, 2, 5), (5, 2, 3, 5), (4, 2, 2, 6), (4, 1, 3, 6), (3, 2, 1, 7), (3, 1, 2, 7), (2, 1, 1, 8)];

    /// <summary>How many divisions a country may have for its land, less those it has.</summary>
    int DivisionAllowance(int c)
    {
        world.Country_Do_Count_Divisions(c);
        bool isRich = world.Gold(c) >= 600;
        return world.Ctrs_Regions_Under_Control[c] * (world.Scene_Difficulty_ID + (isRich ? 2 : 1)) - world.Ctrs_Divisions[c];
    }

    int Army_AI_Do_Check_HowMany_Division_CanHave_PerRegions_ByResources(int _cID) => Math.Max(0, DivisionAllowance(_cID));

    /// <param name="_HireOrDisband">To hire within the limit, to disband as many as the limit is below 0, or to heal.</param>
    /// <returns>What is left.</returns>
    internal HiringBudget Army_AI_Do_Hire_Or_Disband_Troops_neone(int _rID, Ground _LandOrSea, ArmyAction _HireOrDisband,
        float _Funds_Gold_Allocated, float _Funds_Recruits_Allocated, int _HireLimit)
    {
        var budget = new HiringBudget(_HireLimit, _Funds_Gold_Allocated, _Funds_Recruits_Allocated);
        if (_LandOrSea != Ground.Land) return budget;
        if (_HireOrDisband == ArmyAction.Hire) return new Hiring(world, _rID, budget).Run();
        if (_HireOrDisband == ArmyAction.Disband) return budget with { Limit = DisbandDivisions(_rID, _HireLimit) };
        if (_HireOrDisband == ArmyAction.Heal) world.Army_Do_Action(ArmyAction.Heal, _rID, Ground.Land);
        return budget;
    }

    /// <summary>Hires for an army on land, and asks whether that was enough. If not, nobody has been hired and nothing spent.</summary>
    /// <param name="c">Nobody hires for another country's army.</param>
    /// <param name="limit">So many divisions; null: as many as the country's land allows.</param>
    /// <param name="funds">So much gold and so many recruits; null: all that the country has.</param>
    bool HireOnTrial(Site army, int c, Func<bool> isEnough, int? limit = null, float? funds = null)
    {
        int r = army.Region;
        if (army.Ground == Ground.Sea || !world.IsArmyOf(r, c) || !world.Army_Do_Check_If_Is_Allowed_HireTroops_In_Region(r, r)) return false;
        int most = limit ?? Army_AI_Do_Check_HowMany_Division_CanHave_PerRegions_ByResources(c);
        if (most < 1) return false;
        var before = new ArmySnapshot(world, r, c);
        Army_AI_Do_Hire_Or_Disband_Troops_neone(r, Ground.Land, ArmyAction.Hire, funds ?? world.Gold(c), funds ?? world.Recruits(c), most);
        if (isEnough()) return true;
        before.Restore();
        return false;
    }

    // Kinds of troops, the plainest first.
    static readonly int[] kindsOfClass1 = [0, 1, 2], kindsOfClass2 = [3, 4], kindsOfClass3 = [5, 6];

    static int CountClass(int[] types, int ofClass) => types.Count(type => World.Troop_Do_Check_What_Class_Is_neone(type) == ofClass);

    /// <summary>Heavy divisions go first while they outnumber the infantry, the plainest kinds before the better ones.</summary>
    int DisbandDivisions(int r, int limit)
    {
        var army = world.LandReg_Classes[r].Army;
        int[] types = army.Divisions_Types;
        while (limit < 0 && types.Count(type => type >= 0) >= 2)
        {
            int light = CountClass(types, TroopClass.Infantry), medium = CountClass(types, TroopClass.Guns), heavy = CountClass(types, TroopClass.Tanks);
            int[] order = medium + heavy <= light ? kindsOfClass1 : medium > 0 ? kindsOfClass2 : kindsOfClass3;
            world.Troop_Do_Disband_neone(army.Owner_Currenting, Ground.Land, r, Array.IndexOf(types, order.First(type => types.Contains(type))));
            limit++;
        }
        return limit;
    }

    /// <summary>One army's hiring, with its budget.</summary>
    sealed class Hiring
    {
        readonly World game;
        readonly int r, owner;
        readonly int[] types;
        readonly bool byComputer;
        readonly (int Heavy, int Class3, int Class2, int Class1) pattern;
        int limit;
        float gold, recruits;

        public Hiring(World game, int r, HiringBudget budget)
        {
            (limit, gold, recruits) = budget;
            var army = game.LandReg_Classes[r].Army;
            (this.game, this.r, owner, types) = (game, r, army.Owner_Currenting, army.Divisions_Types);
            byComputer = !game.Ctrs_isPlayer[owner] && game.ComputersPlay;
            int which = army.Pattern_Of_Troops;
            pattern = patterns[byComputer && which is >= 1 and <= 6 ? which : 0];
        }

        int Class1 => CountClass(types, TroopClass.Infantry);
        int Class2 => CountClass(types, TroopClass.Guns);
        int Class3 => CountClass(types, TroopClass.Tanks);

        public HiringBudget Run()
        {
            BuildBarracks();
            if (byComputer) Thin();
            if (limit >= 1)
                while (Array.IndexOf(types, -1) is >= 0 and var slot && Choose() is >= 0 and var type) Add(slot, type);
            game.Army_Do_Action(ArmyAction.Heal, r, Ground.Land);
            return new(limit, gold, recruits);
        }

        void BuildBarracks()
        {
            float price = game.Rules.B_Price_Upgrades_Gold[game.Rules.CH_P_M_AddUpgrades_ID_Of_Barrack];
            if (!game.LandReg_Classes[r].HasBarracks && price <= gold && price <= game.Gold(owner))
            {
                game.Regions_AI_Upgrade_Do_Add(r, game.Rules.CH_P_M_AddUpgrades_ID_Of_Barrack, gold, true, payer: owner);
                gold -= price;
            }
            if (!game.Region_Do_Check_If_Has_Upgrade_Of_Level(r, UpgradeType.Barracks, 3)) game.Region_AI_Upgrade_DoSetMaxLevel(r, game.Rules.CH_P_M_AddUpgrades_ID_Of_Barrack);
        }

        /// <summary>Makes room for what the pattern wants and the budget can replace.</summary>
        void Thin()
        {
            int light = Affordable(kindsOfClass1[0]), heavy = game.TRN_P_Technologies_TT_3[0] ? Affordable(kindsOfClass3[0]) : 0;
            if (game.TRN_P_Technologies_TT_2[0]) heavy = Math.Max(heavy, Affordable(kindsOfClass2[0]));
            foreach (int type in kindsOfClass3) Drop(type, ref light, () => Class3 > pattern.Class3);
            foreach (int type in kindsOfClass2) Drop(type, ref light, () => Class2 > pattern.Class2);
            foreach (int type in kindsOfClass1) Drop(type, ref heavy, () => Class1 > pattern.Class1);
        }

        int Affordable(int type)
        {
            int most = 10;
            while (most > 0 && (gold < most * game.Rules.B_Price_Troops_Gold[type] || recruits < most * game.Rules.B_Price_Troops_Recruits[type])) most--;
            return most;
        }

        void Drop(int type, ref int replacements, Func<bool> isTooMany)
        {
            for (int d = 0; d < types.Length && replacements > 0 && types.Count(one => one >= 0) > 1 && isTooMany(); d++)
            {
                if (types[d] != type) continue;
                game.Troop_Do_Disband_neone(owner, Ground.Land, r, d);
                limit++;
                replacements--;
            }
        }

        /// <summary>The next division, the best one that is known and can be paid; -1 for none.</summary>
        int Choose()
        {
            var (light, medium, heavy) = (Class1, Class2, Class3);
            bool wantsHeavy = medium + heavy < pattern.Heavy && light > medium + heavy;
            if (wantsHeavy && heavy < pattern.Class3 && Heavy(game.TRN_P_Technologies_TT_3, kindsOfClass3) is >= 0 and var tank) return tank;
            if (wantsHeavy && medium < pattern.Class2 && Heavy(game.TRN_P_Technologies_TT_2, kindsOfClass2) is >= 0 and var gun) return gun;
            // Of the infantry only the best will do.
            int best = Array.LastIndexOf(game.TRN_P_Technologies_TT_1, true);
            return best >= 0 && CanPay(best) ? best : -1;
        }

        int Heavy(bool[] known, int[] kinds) => known[1] && CanPay(kinds[1]) ? kinds[1] : known[0] && CanPay(kinds[0]) ? kinds[0] : -1;

        bool CanPay(int type)
        {
            float price = game.Rules.B_Price_Troops_Gold[type], people = game.Rules.B_Price_Troops_Recruits[type];
            return gold >= price && recruits >= people && game.CanPay(owner, new(price, Recruits: people));
        }

        void Add(int slot, int type)
        {
            game.Troop_Do_Add_neone(owner, Ground.Land, r, slot, type);
            float price = game.Rules.B_Price_Troops_Gold[type], people = game.Rules.B_Price_Troops_Recruits[type];
            (limit, gold, recruits) = (limit - 1, gold - price, recruits - people);
            // Where nothing costs, only the budget counts down.
            game.Charge(owner, new(price, Recruits: people));
        }
    }
}
