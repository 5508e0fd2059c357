using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The panel of a region and of the army in it, as a player uses it.</summary>
public sealed class RegionPanelTests : IDisposable
{
    const int poland = 14;
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    readonly int home;

    public RegionPanelTests()
    {
        game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
        game.Scene_Country_Currenting_ID = poland;
        home = game._Data.Ctrs_Int_Variables[poland][3];
        (Gold, Recruits) = (5000, 5000);
        var region = game.LandReg_Classes[home];
        game.Upgrades_Do_Remove_All(home);
        game.Buildings_Do_Remove_All(home);
        if (game.LandArmy_isAlive[home]) game.Army_Do_Action("disband", home, "land");
    }

    public void Dispose() => stage.Dispose();

    float Gold { get => game._Data.Ctrs_Float_Variables[poland][0]; set => game._Data.Ctrs_Float_Variables[poland][0] = value; }
    float Recruits { get => game._Data.Ctrs_Float_Variables[poland][2]; set => game._Data.Ctrs_Float_Variables[poland][2] = value; }
    Region Home => game.LandReg_Classes[home];

    void Open(string kind = "LandRegion") => game.Region_Or_Army_Do_ClickOn(kind, home);

    /// <summary>Of several controls with this name the one that can be seen, and among those the one with this number.</summary>
    void Press(string sends, int which = 0)
    {
        var all = Hand.All(game.Scene).OfType<Control>().Where(control => control.Sends == sends).ToList();
        game.Click(sends, all.IndexOf(all.Where(control => control.ShownInTree).ElementAt(which)));
    }

    string Words => string.Join("|", Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));

    [Fact]
    public void EveryPageIsDrawn()
    {
        game.Upgrade_Do_Add('b', home, 0);
        game.Upgrade_Do_Add('r', home, 1);
        game.Upgrade_Do_Upgrade(home, 1, 2);
        Open();
        Draw("region-upgrades");
        Press("chp open/close add upgrades");
        Draw("catalogue-upgrades");
        Press("chp open/close add upgrades");

        game.Upgrades_Do_Remove_All(home);
        for (int i = 0; i < 3; i++) game.Upgrade_Do_Add("gma"[i], home, i);
        (Home.Buildings_Types[0], Home.Buildings_Types[1]) = ("g1", "p1");
        (Home.Buildings_Health[0], Home.Buildings_Health[1]) = (100, 55);
        (game.LandReg_Missiles[home], game.LandReg_Planes[home]) = ("b1a2----", "a0------");
        Press("chp switch to buildings");
        Draw("region-buildings");
        Press("chp switch to statistics");
        Draw("region-statistics");
        Press("chp switch to garrison");
        Draw("region-garrison");
        Press("chp switch to planes");
        Draw("region-planes");
        Press("chp open/close add planes");
        Draw("catalogue-planes");
        Press("chp open/close add planes");
        Press("chp switch to missiles");
        Press("chp missile button", 1);
        Draw("region-missiles");
        Gold = 320;
        Press("chp open/close add missiles");
        Draw("catalogue-missiles");
        Press("chp open/close add missiles");
        Press("chp switch to buildings");
        Press("chp open/close build buildings");
        Draw("catalogue-buildings");
    }

    [Fact]
    public void TheArmyIsDrawn()
    {
        game.Army_Do_Action("hire", home, "land");
        game.Upgrade_Do_Add('b', home, 0);
        game.Upgrade_Do_Add('r', home, 1);
        int[] types = [0, 0, 1, 2, 3, 4, 6];
        for (int i = 0; i < types.Length; i++)
        {
            game.Troop_Do_Add_neone(poland, "land", home, i, types[i]);
            (Home.Divisions_Rangs[i], Home.Divisions_Bars[i], Home.Divisions_Morales[i]) = (i + 2, 100 - 13 * i, 94 - 4 * i);
        }
        Open("LandArmy");
        Press("uui troop", 3);
        game.Frames(8);
        Draw("region-army");
        Gold = 140;
        Press("chp open/close hire troops");
        Draw("catalogue-troops");
        Press("chp open/close hire troops");
        game.LandArmy_MovePoints[home] = 1;
        Press("chp mtb move walk button");
        Draw("move-mode");
    }

    void Draw(string name)
    {
        game.Frames(30);
        stage.Picture(game, name);
    }
}
