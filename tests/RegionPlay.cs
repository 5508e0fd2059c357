/*
 * Gives the region panel tests a game in which Poland's home region is stripped of upgrades,
 * buildings and army, with 5000 gold and 5000 recruits at hand. The constructor does this anew for
 * each test, and the helpers then open the panel, press controls, raise an army or make a hostile
 * neighbour. The properties go back to the world at each call, so a test sees the effect of a
 * press at once.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Poland's capital, empty and rich, and what a player does there.</summary>
public abstract class RegionPlay : IDisposable
{
    protected readonly TestStage stage = new();
    protected readonly GamePlayScr game;
    protected readonly int home;

    protected RegionPlay()
    {
        game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
        game.World.Scene_Country_Currenting_ID = poland;
        home = game.World._Data.Ctrs_Int_Variables[poland][3];
        (Gold, Recruits) = (5000, 5000);
        var region = game.World.LandReg_Classes[home];
        game.World.Upgrades_Do_Remove_All(home);
        game.World.Buildings_Do_Remove_All(home);
        if (game.World.LandReg_Classes[home].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Disband, home, Ground.Land);
    }

    public void Dispose() => stage.Dispose();

    protected float Gold { get => game.World._Data.Ctrs_Float_Variables[poland][0]; set => game.World._Data.Ctrs_Float_Variables[poland][0] = value; }
    protected float Recruits { get => game.World._Data.Ctrs_Float_Variables[poland][2]; set => game.World._Data.Ctrs_Float_Variables[poland][2] = value; }
    protected Region Home => game.World.LandReg_Classes[home];

    protected void Open(string kind = "LandRegion") => game.Selection.Region_Or_Army_Do_ClickOn(kind, home);

    /// <summary>Of several controls with this name the one that can be seen, and among those the one with this number.</summary>
    protected void Press(string sends, int which = 0)
    {
        var all = Hand.All(game.Scene).OfType<Control>().Where(control => control.Sends == sends).ToList();
        // Click counts hidden controls too, so the number among the visible ones is turned into
        // one among all: with the first of three hidden, 0 becomes 1. ElementAt throws when too
        // few are visible.
        game.Click(sends, all.IndexOf(all.Where(control => control.ShownInTree).ElementAt(which)));
    }

    /// <summary>Somewhere beyond the border, with an army of three and a fortress.</summary>
    protected int Enemy()
    {
        int there = game.World.Map.LandReg_Neighbors[home].in_land[0], belarus = 13;
        game.World.LandReg_Owner_Currenting[there] = game.World.LandReg_Controller_ID[there] = belarus;
        game.World.LandReg_Occupant_Current[there] = -1;
        // War is noted on both sides, because each country has its own table of it.
        game.World.Ctrs_Classes[poland].Octrs_Has_War[belarus] = game.World.Ctrs_Classes[belarus].Octrs_Has_War[poland] = true;
        if (!game.World.LandReg_Classes[there].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Hire, there, Ground.Land);
        game.World.LandReg_Classes[there].Army.Owner_Currenting = belarus;
        // A newly hired army has a division of type 0 in slot 0, so the loop adds types 2 and 4 in
        // slots 1 and 2.
        for (int i = 1; i < 3; i++) game.World.Troop_Do_Add_neone(belarus, Ground.Land, there, i, 2 * i);
        game.World.Upgrades_Do_Remove_All(there);
        game.World.Upgrade_Do_Add('u', there, 0);
        game.World.Upgrade_Do_Add('t', there, 1);
        return there;
    }

    protected void Hire(params int[] types)
    {
        game.World.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
        for (int i = 0; i < types.Length; i++) game.World.Troop_Do_Add_neone(poland, Ground.Land, home, i, types[i]);
        game.World.LandReg_Classes[home].Army.MovePoints = 1;
    }

    /// <summary>
    /// Labels are parted by "|", so a test can look for the end of one as well.
    /// </summary>
    protected string Words => string.Join("|", Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));

    protected void Draw(string name)
    {
        game.Frames(30);
        stage.Picture(game, name);
    }
}
