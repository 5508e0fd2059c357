using Engine;

namespace Game;

// What an army is asked about, and what the answers do.
partial class ArmyPage
{
    internal bool IsWholeArmy => Game.Selection.Scene_NumberOf_Divisions_Selected < 1 || Game.Selection.Scene_NumberOf_Divisions_Selected == Game.Selection.CH_P_Army_NumberOfTroops;

    public Question NewArmy => Sure(Heading.NewArmy, $"{Texts[Phrase.NewArmy]}\n\n{Texts[Game.RegionPanel.IsSocialist ? Phrase.CostsRecruits : Phrase.CostsGoldAndRecruits]}", Hire);

    void Hire()
    {
        if (World.LandArmy_isAlive[Game.Selection.Shown] || Game.RegionPanel.CostOfTroops(0) is var (gold, recruits) && !Game.MainScreen.Pay(gold, recruits)) return;
        World.Army_Do_Action(ArmyOrder.Hire, Game.Selection.Shown, Ground.Land);
        Game.RegionPanel.Show(Game.RegionPanel.Army);
    }

    /// <param name="recruits">The price.</param>
    public Question Healing(int recruits) => Sure(IsWholeArmy ? Heading.HealArmy : Heading.HealDivisions, $"{Texts[IsWholeArmy ? Phrase.HealArmy : Phrase.HealDivisions]}{Amount(recruits)}\n\n{Texts[Phrase.CostsRecruits]}", () => Heal(recruits), AUD_Troop_Hired);

    internal static string Amount(int amount) => $": ({String_Do_Return_Number_With_Spaces(amount)})";

    void Heal(int recruits)
    {
        if (!Game.MainScreen.Pay(0, recruits)) return;
        foreach (int slot in Game.Selection.DivisionsMeant) World.Troop_Do_Assign_Data_neone(DivisionValue.Bar, Game.Selection.ShownKind, Game.Selection.Shown, slot, 100);
        Game.Selection.Divisions_Selected_Do_Annul();
        Game.RegionPanel.Refresh();
    }

    /// <param name="recruits">How many go home.</param>
    public Question Disbanding(int recruits) => Sure(IsWholeArmy ? Heading.DisbandArmy : Heading.DisbandDivisions, $"{Texts[IsWholeArmy ? Phrase.DisbandArmy : Phrase.DisbandDivisions]}\n\n{Texts[Phrase.RecruitsComeBack]}{Amount(recruits)}", () => Disband(recruits), AUD_Troop_Disbanded);

    void Disband(int recruits)
    {
        bool isWhole = IsWholeArmy;
        if (!isWhole)
            foreach (int slot in Game.Selection.DivisionsMeant) World.Troop_Do_Disband_neone(Game.RegionPanel.CH_P_Owner_ID, Game.Selection.ShownKind, Game.Selection.Shown, slot);
        World.Country_Do_Pay(World.Scene_Country_Currenting_ID, Stock.Recruits, -recruits);
        if (isWhole) World.Army_Do_Action(ArmyOrder.Disband, Game.Selection.Shown, Game.Selection.ShownKind);
        Game.MainScreen.Flash(Col_Resources_Positive, Game.MainScreen.MUI_P_Bar_Recruits_Txt);
        Game.Selection.Divisions_Selected_Do_Annul();
        if (isWhole)
        {
            Game.RegionPanel.Close();
            return;
        }
        Game.RegionPanel.Refresh();
    }
}
