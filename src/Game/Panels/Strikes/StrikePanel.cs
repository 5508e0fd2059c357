using Engine;

namespace Game;

// A missile or a plane strikes. The player chooses how and where, and sees what each target will have left.
public sealed partial class StrikePanel(GamePlayScr game) : GamePanel(game)
{
    /// <summary>The type of the strike and the slot that it aims at; -1: none.</summary>
    int Scene_Strike_Selected_ID = -1, Scene_Strike_Selected_Epicenter_ID = -1;

    /// <summary>The type that each button stands for.</summary>
    int[] STK_P_SB_IDs = [];

    public override Node Main => STK_P_Main;

    /// <summary>It wants an answer.</summary>
    public override void Leave() { }

    bool IsPlane => Game.Selection.CH_P_MoveMode_Type == MoveMode.StrikeOfPlane;
    Weapon Weapon => IsPlane ? Weapon.Plane : Weapon.Missile;
    int Unit => Game.Selection.Scene_Selected_Missile_Or_Plane_Unit_ID;
    StrikeOn Target => Game.Selection.Scene_Strike_Selected_WhatOn;
    int Region => Game.Selection.Scene_Region_Selected_B_ID_Currenting;
    Site Site => Game.Selection.Target;
    Cost Price => World.PriceOfStrike(Weapon, Unit, Scene_Strike_Selected_ID);

    public override void Opening()
    {
        STK_P_Title_Text.Text = Texts[IsPlane ? StrikeWord.OfPlane : StrikeWord.OfMissile];
        Game.BattlePanel.ShowSide(STK_P_Country_A_Flag, STK_P_Country_A_Name, sideOfStriker, Game.Selection.CH_P_MoveMode_IsForCountry_ID);
        Game.BattlePanel.ShowSide(STK_P_Country_B_Flag, STK_P_Country_B_Name, sideOfTarget, Target == StrikeOn.Army ? World.OwnerOfArmy(Site) : World.LandReg_Controller_ID[Region]);
        STK_P_Unit_Ico.Picture = (IsPlane ? Game.CataloguePanel.CH_P_M_AP_Planes_ICOs : Game.CataloguePanel.CH_P_M_AM_Missiles_ICOs)[Unit].Picture;
        STK_P_Unit_Type_Txt.Text = (IsPlane ? Texts.CH_P_M_AP_Planes_Type : Texts.CH_P_M_AM_Missiles_Type)[Unit];

        STK_P_SB_IDs = [.. World.StrikesOnOffer(Weapon, Unit, Target)];
        for (int i = 0; i < STK_P_SB_OUTs.Length; i++)
        {
            STK_P_SB_OUTs[i].Shown = i < STK_P_SB_IDs.Length;
            if (i < STK_P_SB_IDs.Length) (STK_P_SB_OUTs[i].Picture, STK_P_SB_TXTs[i].Text) = (G_Ico_Strikes[STK_P_SB_IDs[i]], Texts.Strikes_Names_Ss[STK_P_SB_IDs[i]]);
        }
        ShowTargets();
        ChooseType(0);
    }

    [Button("stk button strike type")] void PressType() => ChooseType(Choices.TakePressed(STK_P_SB_OUTs));

    void ChooseType(int which)
    {
        if (which < 0 || which >= STK_P_SB_IDs.Length) return;
        Choices.Choose(STK_P_SB_OUTs, which);
        Scene_Strike_Selected_ID = STK_P_SB_IDs[which];
        STK_P_SB_Selected_Ico.Picture = G_Ico_Strikes[Scene_Strike_Selected_ID];
        STK_P_SB_Selected_Title.Text = Texts.Strikes_Names_Ss[Scene_Strike_Selected_ID];
        STK_P_SB_Selected_Description.Text = Texts.Strikes_Descriptions_Ss[Scene_Strike_Selected_ID];
        STK_P_SB_Selected_Price_In_Gold_TXT.Text = String_Do_Return_Number_With_Spaces(Price.Gold);
        gold.Inside(right: 21 + Stage.Letters.Width(STK_P_SB_Selected_Price_In_Gold_TXT.Text, TextStyle.Price));
        STK_P_SB_Selected_Price_In_Gold_TXT.Color = World.CanPay(Own, Price) ? Label.Usual : Col_Resources_Negative;
        // It begins where it does most damage, as near the middle as it can.
        int highest = World.Rules.StrikeAims(Scene_Strike_Selected_ID, Target) - 1;
        PlaceSlider(highest, Enumerable.Range(0, highest + 1).MaxBy(aim => (LossAt(aim), -Math.Abs(aim - highest / 2))));
        Aim();
    }

    /// <summary>The ring of each target when the strike aims at this place, and how many points that takes.</summary>
    (char Ring, int Points)[] HitsAt(int aim)
    {
        string rings = World.StrikeMask(Scene_Strike_Selected_ID, Target, aim);
        return [.. TargetsShown.Select((_, slot) => slot < rings.Length && rings[slot] != '-'
            ? (rings[slot], World.Strike_Do_Get_Damage_For_RadiusArea(Weapon, Unit, Scene_Strike_Selected_ID, rings[slot])) : ('-', 0))];
    }

    /// <summary>The strength that all targets lose together.</summary>
    float LossAt(int aim) => TargetsShown.Zip(HitsAt(aim), (target, hit) => target.LossBy(hit.Ring, hit.Points)).Sum();

    /// <summary>Shows what a strike on this place would leave.</summary>
    [Button("stk button slider")]
    void Aim()
    {
        Scene_Strike_Selected_Epicenter_ID = (int)STK_P_Slider_Slider.Value;
        foreach (var (target, hit) in TargetsShown.Zip(HitsAt(Scene_Strike_Selected_Epicenter_ID))) target.Hit(hit.Ring, hit.Points);
        strike.Off = LossAt(Scene_Strike_Selected_Epicenter_ID) == 0;
    }

    [Button("stk button a")]
    void Strike()
    {
        if (Scene_Strike_Selected_ID < 0) return;
        var outcome = World.Strike(Own, Game.Selection.Errand, Game.Selection.CH_P_Plane_Missile_Selected_ID, Site, Scene_Strike_Selected_ID, Scene_Strike_Selected_Epicenter_ID);
        if (!Game.MainScreen.Tell(outcome)) return;
        Close();
        Game.Selection.EndMove(isCancelled: false);
    }

    /// <summary>Back to the map, where another region can be chosen.</summary>
    [Button("stk button b")] void Reject() => Close();
}
