using Engine;

namespace Game;

// The pictures and price labels of an age, in the panels and on the map. Words that change with the age belong to the language store.
partial class CataloguePanel
{
    /// <summary>By the letter of an upgrade: its picture, and the small one for plates on the map.</summary>
    static readonly Dictionary<char, (string Large, string Mini)> upgradePictures = new()
    {
        [UpgradeType.Barracks] = (G_Ico_Upgrade_Barrack, G_Ico_UpgradeMini_Barrack),
        [UpgradeType.Trench] = (G_Ico_Upgrade_Trench, G_Ico_UpgradeMini_Trench),
        [UpgradeType.Bunker] = (G_Ico_Upgrade_Bunker, G_Ico_UpgradeMini_Bunker),
        [UpgradeType.Garrison] = (G_Ico_Upgrade_Garrison, G_Ico_UpgradeMini_Garrison),
        [UpgradeType.Rails] = (G_Ico_Upgrade_Railway, G_Ico_UpgradeMini_Railway),
        [UpgradeType.Port] = (G_Ico_Upgrade_Port, G_Ico_UpgradeMini_Port),
        [UpgradeType.Wall] = (G_Ico_Upgrade_Wall, G_Ico_UpgradeMini_Wall),
        [UpgradeType.Fortress] = (G_Ico_Upgrade_Fort, G_Ico_UpgradeMini_Fort),
        [UpgradeType.Missiles] = (G_Ico_Upgrade_Missiles_Modern, G_Ico_UpgradeMini_Missiles_Modern),
        [UpgradeType.Aviation] = (G_Ico_Upgrade_Aviation_Modern, G_Ico_UpgradeMini_Aviation_Modern),
    };

    /// <summary>The two that looked otherwise in the second world war.</summary>
    static readonly Dictionary<char, (string Large, string Mini)> olderUpgradePictures = new()
    {
        [UpgradeType.Missiles] = (G_Ico_Upgrade_Missiles_WW2, G_Ico_UpgradeMini_Missiles_WW2),
        [UpgradeType.Aviation] = (G_Ico_Upgrade_Aviation_WW2, G_Ico_UpgradeMini_Aviation_WW2),
    };

    static readonly string[] buildingMiniatures = [G_Ico_BuildingMini_Gold, G_Ico_BuildingMini_Provision, G_Ico_BuildingMini_Recruits];

    /// <summary>Small pictures by the place of a building among those on offer; the same in every age.</summary>
    public static readonly string[] CH_P_M_BuildBuildings_Mini_ICOs =
        [.. Enumerable.Range(0, World.Scene_NumberOf_Buildings_ForBuild).Select(building => buildingMiniatures[World.KindOfBuilding(building)])];

    /// <summary>Of an upgrade. "": there is no such offer.</summary>
    public readonly string[] CH_P_M_AddUpgrades_Mini_ICOs = World.Fill(16, () => "");

    /// <summary>What marks an army on the map, on land and at sea.</summary>
    public string G_Ico_Map_General_ico_Selected => G_Ico_Map_Generals_ico_AllAges[World.ARC_P_ID_Of_Age];
    public string G_Ico_Map_Admiral_ico_Selected => G_Ico_Map_Admirals_ico_AllAges[World.ARC_P_ID_Of_Age];

    public (string Large, string Mini) PicturesOfUpgrade(char letter) =>
        World.ARC_P_ID_Of_Age == GameAge.WW2 && olderUpgradePictures.TryGetValue(letter, out var older) ? older : upgradePictures[letter];

    internal void SetAgeLook()
    {
        LookOfTroops();
        LookOfUpgrades();
        LookOfBuildings();
        if (World.ARC_P_ID_Of_Age <= GameAge.WW2) LookOfStrikes();
    }

    /// <summary>Each control of the lists shows the picture that stands in its place in the list of the age.</summary>
    void Show(string[][] pictures, params Image[][] controls)
    {
        foreach (var list in controls)
            for (int i = 0; i < list.Length; i++) list[i].Picture = pictures[World.ARC_P_ID_Of_Age][i];
    }

    static void Say(Label[] labels, Func<int, string> text)
    {
        for (int i = 0; i < labels.Length; i++) labels[i].Text = text(i);
    }

    void LookOfTroops()
    {
        string[][] titles = [G_Ico_Troops_Titles_Modern, G_Ico_Troops_Titles_WW2, G_Ico_Troops_Titles_WW1, G_Ico_Troops_Titles_1800];
        Show(titles, CH_P_M_HT_ADD_Buttons_ICOs, Game.ArmyPage.CH_P_M_Troops_Titles_ICOs,
            Game.BattlePanel.ATKP_M_Troops_Titles_A_ICOs, Game.BattlePanel.ATKP_M_Troops_Titles_B_ICOs, Game.BattlePanel.ATK_P_M_Attack_SuccesScales_Troops_Titles_ICOs);
        Show([G_Ico_Troops_Modern, G_Ico_Troops_WW2, G_Ico_Troops_WW1, G_Ico_Troops_1800], CH_P_M_HT_Troop_ICOs);
        Show([G_Ico_Troops_Color_Modern, G_Ico_Troops_Color_WW2, G_Ico_Troops_Color_WW1, G_Ico_Troops_Color_1800], CH_P_M_HT_Uniform_CLRs);
    }

    void LookOfUpgrades()
    {
        string letters = World.Rules.CH_P_M_AddUpgrades_Upgrades_Codes;
        int offered = letters.IndexOf('-');
        Array.Fill(CH_P_M_AddUpgrades_Mini_ICOs, "");
        for (int i = 0; i < CH_P_M_AddUpgrades_IMGs.Length; i++)
        {
            CH_P_M_AddUpgrades_IMGs[i].Shown = i < offered;
            if (i < offered) (CH_P_M_AddUpgrades_ICOs[i].Picture, CH_P_M_AddUpgrades_Mini_ICOs[i]) = PicturesOfUpgrade(letters[i]);
        }
        Say(CH_P_M_AddUpgrades_Upgrades_Price_TXTs, i => String_Do_Return_Number_With_Spaces(World.Rules.B_Price_Upgrades_Gold[i]));
    }

    void LookOfBuildings()
    {
        Show([G_Ico_Buildings_Modern, G_Ico_Buildings_WW2, G_Ico_Buildings_WW1, G_Ico_Buildings_1800], CH_P_M_BuildBuildings_Buildings_ICOs);
        Say(CH_P_M_BuildBuildings_Buildings_Price_1_TXTs, i => $"{World.Rules.B_Price_Buildings_Gold[i]}");
        // Each earns one thing only.
        Say(CH_P_M_BuildBuildings_Buildings_Profit_1_TXTs,
            i => $"+ {World.Rules.B_Profit_Buildings_Gold[i] + World.Rules.B_Profit_Buildings_Provision[i] + World.Rules.B_Profit_Buildings_Recruits[i]}");
    }

    // Only the last two ages fly; the older ones offer none of this.
    void LookOfStrikes()
    {
        Show([G_Ico_Missiles_Titles_Modern, G_Ico_Missiles_Titles_WW2], CH_P_M_AM_ADD_Buttons_ICOs);
        Show([G_Ico_Planes_Titles_Modern, G_Ico_Planes_Titles_WW2], CH_P_M_AP_ADD_Buttons_ICOs);
        Show([G_Ico_Missiles_Modern, G_Ico_Missiles_WW2], CH_P_M_AM_Missiles_ICOs);
        Show([G_Ico_Planes_Modern, G_Ico_Planes_WW2], CH_P_M_AP_Planes_ICOs);
        Say(CH_P_M_AM_Missiles_Price_1_TXTs, i => String_Do_Return_Number_With_Spaces(World.Rules.B_Price_Missiles_Gold[i]));
        Say(CH_P_M_AP_Planes_Price_1_TXTs, i => String_Do_Return_Number_With_Spaces(World.Rules.B_Price_Planes_Gold[i]));
        Say(CH_P_M_AM_Missiles_Distances, i => $"{World.Rules.B_Distance_Missiles[i]}");
        Say(CH_P_M_AP_Planes_Distances, i => $"{World.Rules.B_Distance_Planes[i]}");

        string missiles = PicturesOfUpgrade(UpgradeType.Missiles).Large, planes = PicturesOfUpgrade(UpgradeType.Aviation).Large;
        (Game.RegionWeapons.CH_P_M_Missiles_Info_ICO.Picture, Game.RegionWeapons.CH_P_M_Planes_Info_ICO.Picture) = (missiles, planes);
        (Game.RegionPanel.CH_P_ADD_Button_Upgrades_Slots_ICOs[1].Picture, Game.RegionPanel.CH_P_ADD_Button_Upgrades_Slots_ICOs[2].Picture) = (missiles, planes);

        // Today there are two kinds of missiles, and the first is open.
        CH_P_M_AM_ADD_Buttons_GOB.Shown = World.ARC_P_ID_Of_Age == GameAge.Modern;
        MissileCatalogue.Choose(0);
    }
}
