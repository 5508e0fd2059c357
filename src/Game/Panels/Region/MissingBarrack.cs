using Engine;

namespace Game;

// Why a kind of troops can't be hired here, and the barracks that can be built for it at once.
partial class CataloguePanel
{
    enum Missing { Nothing, Technology, Barrack }

    /// <summary>Before this kind of troops can be hired here.</summary>
    Missing MissingFor(int type)
    {
        if (Game.RegionPanel.ActsEverywhere) return Missing.Nothing;
        var line = TechnologyLine.TroopsOfClass1 + World.Troop_Do_Check_What_Class_Is_neone(type) - 1;
        return !World.Knows(World.Scene_Country_Currenting_ID, line, World.B_Price_Troops_Technology_SubLine[type]) ? Missing.Technology
            : World.Region_Do_Check_Level_Of_Certain_Upgrade(Game.Selection.Shown, 'b') < World.B_Price_Troops_Barrack_Level[type] ? Missing.Barrack : Missing.Nothing;
    }

    public Question NoTechnology => With(G_Ico_Technologies, Heading.NoTechnology, Phrase.NoTechnology, Accept, GoToTechnologies) with { Title = TitleOfInformation };

    public Question NoBarrack(int troops)
    {
        bool isOurs = World.LandReg_Controller_ID[Game.Selection.Shown] == World.Scene_Country_Currenting_ID || World.ARC_P_Functions_Marks_Bools[RuleSwitch.Everywhere];
        var add = Yes(() => BuildBarrack(troops)) with { Icon = G_Ico_Gold, Words = Texts.Other_AddBarrack_S, Refusal = isOurs ? "" : Texts[Warning.OnlyOwnRegions] };
        return About(Heading.NoBarrack, $"{Texts[Phrase.NoBarrack]}{Texts[Fact.Gold]}{MissingBarrack(troops).Price}", Accept, add) with { Picture = G_Ico_Upgrade_Barrack, Title = TitleOfInformation };
    }

    /// <summary>The barracks that the region has, those that the troops need, and what the levels between them cost.</summary>
    (int Has, int Required, int Price) MissingBarrack(int troops)
    {
        int has = World.Region_Do_Check_Level_Of_Certain_Upgrade(Game.Selection.Shown, 'b'), required = World.B_Price_Troops_Barrack_Level[troops], price = 0;
        for (int level = has; level < required; level++) price += (int)World.B_Price_Upgrades_ForUpgrade_Gold[World.CH_P_M_AddUpgrades_ID_Of_Barrack][level];
        return (has, required, World.NothingCosts ? 0 : price);
    }

    void BuildBarrack(int troops)
    {
        var (has, required, price) = MissingBarrack(troops);
        int slot = Array.IndexOf(Game.Selection.ShownRegion.Upgrades_Types, has == 0 ? '-' : 'b');
        if (slot < 0)
        {
            Say(Warning.NoFreePlace);
            return;
        }
        if (!Game.MainScreen.Pay(price, 0)) return;
        Stage.Speaker.Play(AUD_Upgrade_Added);
        if (has == 0) World.Upgrade_Do_Add('b', Game.Selection.Shown, slot);
        // A new one has the first level only, and more has been paid for.
        if (required > 1) World.Upgrade_Do_Upgrade(Game.Selection.Shown, slot, required);
        RefreshPrices();
    }
}
