namespace Rules;

// The age changes while a game is played. What the new one doesn't know is replaced by what it has in its place, or lost.
partial class World
{
    /// <summary>Of this age.</summary>
    public AgeRules Rules { get; private set; } = AgeRules.Of(0);

    /// <summary>Applies the rules of an age.</summary>
    internal void Game_Do_Set_Age(int age)
    {
        (ARC_P_ID_Of_Age, Rules) = (age, AgeRules.Of(age));
        AgeChanged?.Invoke();
    }

    /// <summary>The walls and fortresses of 1800 stand where later ages dig trenches and pour bunkers.</summary>
    static readonly (char Old, char New)[] kindredUpgrades = [(UpgradeType.Wall, UpgradeType.Trench), (UpgradeType.Fortress, UpgradeType.Bunker)];

    void ChangeAge(int age)
    {
        Game_Do_Set_Age(age);
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
            for (int slot = 0; slot < Scene_NumberOf_Buildings_and_Upgrades_UUI; slot++)
                if (LandReg_Classes[r].Upgrades_Types[slot] is not '-' and var letter && !IsOnOffer(letter)) Modernize(r, slot, letter);
        // The second world war has one kind of missiles only.
        if (age == 1) Regions_Do_Find_And_Replace_Missiles(-1, 'b', 'a');
    }

    bool IsOnOffer(char upgrade) => Rules.CH_P_M_AddUpgrades_Upgrades_Codes.Contains(upgrade);

    void Modernize(int r, int slot, char letter)
    {
        var (old, recent) = Array.Find(kindredUpgrades, pair => pair.Old == letter || pair.New == letter);
        char kindred = letter == old ? recent : old;
        if (kindred != '\0' && IsOnOffer(kindred)) Upgrade_Do_Replace(letter, kindred, r, slot);
        else Upgrade_Do_Remove(letter, r, slot);
    }
}
