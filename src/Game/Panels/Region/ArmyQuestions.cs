/*
 * Builds the questions about raising, healing and disbanding an army, and holds the actions that
 * run as their answers. Each action gives its order to World and hands the outcome to
 * MainScreen.Tell; only when that returns true do the selection and the panel change.
 */
using Engine;

namespace Game;

// What an army is asked about, and what the answers do.
partial class ArmyPage
{
    /// <summary>
    /// None chosen counts as the whole army, as all chosen does: of 5 divisions, 0 or 5 give true
    /// and 1 to 4 give false.
    /// </summary>
    internal bool IsWholeArmy => Game.Selection.Scene_NumberOf_Divisions_Selected < 1 || Game.Selection.Scene_NumberOf_Divisions_Selected == Game.Selection.CH_P_Army_NumberOfTroops;

    public Question NewArmy => Sure(Heading.NewArmy, $"{Texts[Phrase.NewArmy]}\n\n{Texts[PriceOfArmy.Gold == 0 ? Phrase.CostsRecruits : Phrase.CostsGoldAndRecruits]}", Hire);

    /// <summary>It begins with one division.</summary>
    Cost PriceOfArmy => World.PriceOfDivision(Own, 0);

    void Hire()
    {
        if (Game.MainScreen.Tell(World.HireArmy(Own, Game.Selection.Shown))) Game.RegionPanel.Show(Game.RegionPanel.Army);
    }

    /// <param name="recruits">The price.</param>
    public Question Healing(int recruits) => Sure(IsWholeArmy ? Heading.HealArmy : Heading.HealDivisions,
        $"{Texts[IsWholeArmy ? Phrase.HealArmy : Phrase.HealDivisions]}{Amount(recruits)}\n\n{Texts[Phrase.CostsRecruits]}", Heal, AUD_Troop_Hired);

    internal static string Amount(int amount) => $": ({String_Do_Return_Number_With_Spaces(amount)})";

    void Heal()
    {
        if (!Game.MainScreen.Tell(World.HealDivisions(Own, Game.Selection.ShownSite, [.. Game.Selection.DivisionsMeant]))) return;
        // Comes after the order, which still needs DivisionsMeant from the selection.
        Game.Selection.Divisions_Selected_Do_Annul();
        Game.RegionPanel.Refresh();
    }

    /// <param name="recruits">How many go home.</param>
    public Question Disbanding(int recruits) => Sure(IsWholeArmy ? Heading.DisbandArmy : Heading.DisbandDivisions,
        $"{Texts[IsWholeArmy ? Phrase.DisbandArmy : Phrase.DisbandDivisions]}\n\n{Texts[Phrase.RecruitsComeBack]}{Amount(recruits)}", Disband, AUD_Troop_Disbanded);

    /// <summary>
    /// SendHome takes its world as a parameter, so it can be handed over here as a function and
    /// also be run on World itself.
    /// </summary>
    void Disband() => DoUnlessItIsTheEnd(world => SendHome(world), reach: 1, () =>
    {
        if (!Game.MainScreen.Tell(SendHome(World))) return;
        Game.MainScreen.Flash(Col_Resources_Positive, Game.MainScreen.MUI_P_Bar_Recruits_Txt);
        Game.Selection.Divisions_Selected_Do_Annul();
        // When the last division has gone home there is no army left to show, so the panel closes.
        if (World.HasArmy(Game.Selection.ShownSite)) Game.RegionPanel.Refresh();
        else Game.RegionPanel.Close();
    });

    Outcome SendHome(World world) => world.SendHome(Own, Game.Selection.ShownSite, [.. Game.Selection.DivisionsMeant]);
}
