/*
 * Fills the labels above the map from the world. BeforeDrawing returns at once unless the game has
 * changed in a player's turn; until then the labels keep their last text. ShowBalance writes the
 * three income labels and chooses their colour. The two highlight methods hand the armies label to
 * Flash, which ends a running flash and restores its colour before it starts another.
 */
using Engine;

namespace Game;

// Stocks, their changes, armies and mood of the country in turn, above the map.
partial class MainScreen
{
    public override void BeforeDrawing()
    {
        if (!Game.HasChanged || !Game.IsPlayersTurn) return;
        int country = Own;
        var change = World.IncomeOf(country).All;
        ShowWaitingVotes();
        MUI_P_Bar_Flag.Picture = GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[country]);
        MUI_P_Bar_Flag_Button.Hint(World.Country_Do_Return_Name(country));
        MUI_P_Bar_Gold_Txt.Text = String_Do_Return_Number_With_Spaces(World.Gold(country));
        MUI_P_Bar_Provision_Txt.Text = String_Do_Return_Number_With_Spaces(World.Provision(country));
        MUI_P_Bar_Recruits_Txt.Text = String_Do_Return_Number_With_Spaces(World.Recruits(country));
        ShowBalance(MUI_P_Bar_Profit_Gold_Txt, change.Gold);
        ShowBalance(MUI_P_Bar_Profit_Provision_Txt, change.Provision);
        ShowBalance(MUI_P_Bar_Profit_Recruits_Txt, change.Recruits);

        // The second line appears only when something is lost: 12 regions with 3 occupied read 12
        // and, below it, -3.
        int lost = World.Ctrs_Regions_They_Occupied[country];
        MUI_P_Bar_Regions_Txt.Text = World.Ctrs_Regions_DeJure[country] + (lost > 0 ? $"\n-{lost}" : "");
        MUI_P_Bar_Regions_I_Occupied_Txt.Text = World.Ctrs_Regions_I_Occupied[country].ToString();
        MUI_P_Bar_Armies_Txt.Text = World.Ctrs_Armies[country].ToString();
        MUI_P_Bar_Stability_Txt.Text = World.StabilityOf(country).ToString();
        MUI_P_Bar_Enemies_Txt.Text = World.Ctrs_Enemies[country].ToString();
        MUI_P_Bar_Allies_Txt.Text = World.Ctrs_Allies[country].ToString();
        MUI_P_Bar_Vassals_Txt.Text = World.Ctrs_Vassals[country].ToString();
    }

    /// <summary>
    /// Sign and colour follow the whole part, cut towards zero: 0.7 and -0.7 both count as 0, with
    /// a plus and the neutral colour. From -1 down no prefix is added, so the minus has to come
    /// from the formatted number.
    /// </summary>
    internal static void ShowBalance(Label label, float value)
    {
        int whole = (int)value;
        label.Text = (whole < 0 ? "" : "+ ") + String_Do_Return_Number_With_Spaces(value);
        label.Color = whole < 0 ? Col_Resources_Negative : whole > 0 ? Col_Resources_Positive : Col_Resources_Neutral;
    }

    /// <summary>Their number shines up for a moment.</summary>
    internal void HighlightArmies() => Flash(Col_Resources_Positive, MUI_P_Bar_Armies_Txt);

    /// <summary>Longer than a price: nobody looks there when his turn begins.</summary>
    internal void HighlightLostArmies() => Flash(Col_Resources_Negative, seconds: .4f, [MUI_P_Bar_Armies_Txt]);
}
