/*
 * Gives orders to armies as a player does: hire divisions at home, open the panel, press a way to
 * move, then click a region on the map. Entering the move mode fills LRegs_RegMvp_Ico with one
 * mark for each land region, and an empty mark means that the army can't go there. The tests read
 * these marks to learn reach and kind of move, and the world to see what a click has done. Where a
 * situation is hard to reach by play, owners, occupants and controllers are written straight into
 * the world before the mode is entered, because the marks are made from them.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Armies from the panel of their region: orders, ways and battles.</summary>
public sealed class ArmyPanelTests : RegionPlay
{
    [Fact]
    public void AnArmyAttacksWinsAndOccupies()
    {
        int there = Enemy();
        Hire(1, 1, 2, 3, 4, 6, 6);
        Open("LandArmy");
        Press("chp mtb move walk button");
        // The mark is there before any click, and the click then opens the battle instead of a
        // march.
        Assert.Equal(Icons.G_Move_Attack, game.MapView.LRegs_RegMvp_Ico[there]);
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", there);
        Draw("battle");
        Press("atk button b");
        // Answer b calls off the battle but not the move, so the same region can be clicked again
        // without a new order.
        Assert.True(game.Selection.CH_P_MoveMode_IsOn);
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", there);
        Press("atk button a");
        // Who presses twice doesn't decide yet what follows.
        Press("atk button a");
        Assert.Equal(-1, game.World.LandReg_Occupant_Current[there]);
        // The answers sleep for a while after the battle; after these frames the next press
        // counts.
        game.Frames(80);
        Draw("battle-result");
        Press("atk button a");
        // The winner moves in: the land is occupied, home is left empty and the move mode is over.
        Assert.Equal((poland, true, false, false),
            (game.World.LandReg_Occupant_Current[there], game.World.LandReg_Classes[there].Army.isAlive, game.World.LandReg_Classes[home].Army.isAlive, game.Selection.CH_P_MoveMode_IsOn));
        Assert.Equal(poland, game.World.LandReg_Classes[there].Army.Owner_Currenting);
        Assert.True(game.Find("mui open pau").ShownInTree);
    }

    [Fact]
    public void AMarchIsHeard()
    {
        Hire(0);
        Open("LandArmy");
        Press("chp mtb move walk button");
        // Emptied right before the click, so that the sounds of the buttons don't count and
        // exactly one is left.
        stage.Heard.Clear();
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", Array.IndexOf(game.MapView.LRegs_RegMvp_Ico, Icons.G_Move_Walk));
        Assert.Equal([Sounds.AUD_Army_Moved_Walk], stage.Heard);
    }

    /// <summary>He has changed his mind, and looks at somebody who stands out of reach.</summary>
    [Fact]
    public void APressOnAnotherArmyEndsTheMove()
    {
        Hire(0);
        Open("LandArmy");
        Press("chp mtb move walk button");
        // An army away from home whose region has no mark, so a click on it can't be taken for an
        // order.
        int other = Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).First(r => r != home && game.World.LandReg_Classes[r].Army.isAlive && game.MapView.LRegs_RegMvp_Ico[r] == "");
        game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", other);
        Assert.Equal((false, other, true), (game.Selection.CH_P_MoveMode_IsOn, game.Selection.Scene_Region_Selected_A_ID_Currenting, game.RegionPanel.IsOpen));
        // Marks that stayed would show moves of an army that is no longer selected.
        Assert.All(game.MapView.LRegs_RegMvp_Ico, mark => Assert.Equal("", mark));
    }

    /// <summary>Who made peace in between would find the marks of the war.</summary>
    [Fact]
    public void TheOwnFlagOpensNothingWhileAnArmyIsSent()
    {
        Hire(0);
        Open("LandArmy");
        Press("chp mtb move walk button");
        Press("mui open country");
        // The press is swallowed: the country panel stays shut and the selection stays as it was.
        Assert.Equal((false, true), (game.Panel<CountryPanel>().IsOpen, game.Selection.IsOpen));
    }

    /// <summary>Who holds the land fights for it, whoever owns it.</summary>
    [Fact]
    public void AnOccupantIsTheEnemyInABattle()
    {
        int there = Enemy();
        // Without an army in the region, the name shown can come only from who holds the land.
        game.World.Army_Do_Action(ArmyAction.Disband, there, Ground.Land);
        (game.World.LandReg_Owner_Currenting[there], game.World.LandReg_Occupant_Current[there], game.World.LandReg_Controller_ID[there]) = (ukraine, belarus, belarus);
        Hire(1);
        Open("LandArmy");
        Press("chp mtb move walk button");
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", there);
        Assert.Contains(game.World.Country_Do_Return_Name(belarus), Words);
        Assert.DoesNotContain(game.World.Country_Do_Return_Name(ukraine), Words);
    }

    /// <summary>Poland is at war with Belarus, Lithuania lets it pass, and Ukraine doesn't.</summary>
    /// <param name="stands">Whose army is there; -1: none.</param>
    [Theory]
    [InlineData(-1, -1, -1, Icons.G_Move_Walk)]
    [InlineData(lithuania, -1, -1, Icons.G_Move_Walk)]
    [InlineData(lithuania, -1, lithuania, Icons.G_Move_Swap)]
    [InlineData(ukraine, -1, -1, Icons.G_Move_Talk)]
    [InlineData(belarus, -1, -1, Icons.G_Move_Attack)]
    [InlineData(belarus, lithuania, -1, Icons.G_Move_Walk)]
    [InlineData(poland, belarus, -1, Icons.G_Move_Deoccupy)]
    [InlineData(poland, belarus, belarus, Icons.G_Move_Attack)]
    [InlineData(poland, -1, belarus, Icons.G_Move_Attack)]
    [InlineData(ukraine, poland, belarus, Icons.G_Move_Attack)]
    [InlineData(belarus, poland, belarus, Icons.G_Move_Attack)]
    [InlineData(belarus, lithuania, belarus, "")]
    public void AMarkTellsWhatAnArmyDoesThere(int owner, int occupant, int stands, string mark)
    {
        int there = Enemy();
        game.World.Ctrs_Classes[poland].Octrs_Has_Pass_MySide[lithuania] = true;
        (game.World.LandReg_Owner_Currenting[there], game.World.LandReg_Occupant_Current[there]) = (owner, occupant);
        // The controller is the occupant where there is one, else the owner. It is written by hand
        // because the owner and occupant are set here without the world's own methods.
        game.World.LandReg_Controller_ID[there] = occupant >= 0 ? occupant : owner;
        (game.World.LandReg_Classes[there].Army.isAlive, game.World.LandReg_Classes[there].Army.Owner_Currenting) = (stands >= 0, stands);
        Hire(1);
        Open("LandArmy");
        Press("chp mtb move walk button");
        // Who controls the land comes before who owns it: land of Belarus under Lithuania can be
        // walked on, and an enemy standing there as its guest gives no mark. On land that Poland
        // holds the same enemy can be attacked.
        Assert.Equal(mark, game.MapView.LRegs_RegMvp_Ico[there]);
    }

    [Fact]
    public void ATitleRemovesWhatStandsBelowItAndPartsOfAnArmyAreDisbanded()
    {
        for (int i = 0; i < 3; i++) game.World.Upgrade_Do_Add("btu"[i], home, i);
        Open();
        // Nobody has pressed a title.
        game.MUI_P_TapOn_Buttons("chp upgrade building title button");
        // The title in slot 1 is that of the t.
        Press("chp upgrade building title button", 1);
        Press("eve button a");
        // What stood below moves up and the empty slot goes to the end: "btu" becomes "bu-".
        Assert.Equal("bu-", new string(Home.Upgrades_Types));

        Hire(0, 0, 3, 4);
        Home.Army.Divisions_Bars[2] = 40;
        Press("chp switch to army");
        Press("uui troop", 2);
        Press("chp mtb heal");
        Press("eve button a");
        // Healing is paid by what is missing: from 40 to 100 is .6 of the recruits that a division
        // of type 3 costs, cut to a whole number and taken from 5000.
        Assert.Equal((100, 5000 - (int)(.6f * game.World.Rules.B_Price_Troops_Recruits[3])), (Home.Army.Divisions_Bars[2], Recruits));
        // The order before has ended the choice, so slot 2 is chosen again together with slot 3.
        Press("uui troop", 2);
        Press("uui troop", 3);
        Press("chp mtb disband");
        // The question names how many recruits come back, worked out for slots 2 and 3 alone.
        string recruits = $"({game.World.RecruitsIn(Site.Land(home), [2, 3])})";
        Assert.Contains(Hand.All(game.Scene).OfType<Label>(), label => label.ShownInTree && label.Text.Contains(recruits, StringComparison.Ordinal));
        Press("eve button a");
        Assert.Equal([0, 0, -1], Home.Army.Divisions_Types[..3]);
    }

    /// <summary>The mood of a region counts where it is controlled, whoever calls up its people.</summary>
    [Theory]
    [InlineData(Issue.Alliance, 2)]
    [InlineData(Issue.Vassalage, 2)]
    [InlineData(Issue.BecomeVassal, 2)]
    [InlineData(Issue.Trade, 1)]
    public void PeopleAreCalledUpWhereAnAllyAVassalOrTheSuzerainRules(Issue tie, int divisions)
    {
        Hire(0);
        game.World.Upgrade_Do_Add('b', home, 0);
        // The computer's consent is switched on, so that the tie surely comes about and only its
        // kind decides.
        game.World.ARC_P_Functions_Marks_Bools[RuleSwitch.ComputersAgree] = true;
        var offer = new Offer();
        offer.Add(tie);
        game.World.SendOffer(poland, ukraine, offer);
        // Poland still owns its home but no longer controls it, which is the case in question.
        game.World.Region_Do_Occupy(home, ukraine);
        Open("LandArmy");
        Press("chp open/close hire troops");
        Press("chp hire troop button");
        // One division was there before. A second means that the order went through; under mere
        // trade the count stays at 1.
        Assert.Equal(divisions, game.World.Army_Do_Check_HowMany_Divisions_Has_in_Int_neone(home, Ground.Land));
        Games.CheckCounters(game);
    }

    /// <summary>Half of an army takes the train to a region two steps away and stays two armies.</summary>
    [Fact]
    public void TrainsReachFartherThanFeetAndChosenDivisionsGoAlone()
    {
        Hire(0, 0, 3, 4);
        game.World.Upgrade_Do_Add('r', home, 0);
        Open("LandArmy");
        // Slot 3 holds the division of type 4, by which it is known again at the other end.
        Press("uui troop", 3);
        Press("chp mtb move rail button");
        int[] near = game.World.Map.LandReg_Neighbors[home].in_land;
        // A region with a rail mark that is no neighbour of home, so feet couldn't reach it in one
        // step.
        int far = Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).First(r => game.MapView.LRegs_RegMvp_Ico[r] == Icons.G_Move_Rail && !near.Contains(r));
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", far);
        // The chosen division has arrived, and the three that stayed have no move points left
        // either: a part that leaves spends the move of the whole army.
        Assert.Equal((true, true, 4, 0),
            (game.World.LandReg_Classes[home].Army.isAlive, game.World.LandReg_Classes[far].Army.isAlive,
            game.World.LandReg_Classes[far].Army.Divisions_Types.Max(), game.World.LandReg_Classes[home].Army.MovePoints));
        Assert.All(game.MapView.LRegs_RegMvp_Ico, mark => Assert.Equal("", mark));
        Open("LandArmy");
        Press("chp mtb move walk button");
        Assert.Contains(game.Texts[Warning.ArmyHasMoved], Words);
    }

    /// <summary>In a world at peace under one country: how far the farthest mark lies.</summary>
    [Theory]
    [InlineData("walk", 0, 1)]
    [InlineData("rail", 1, 2)]
    [InlineData("rail", 2, 3)]
    [InlineData("parachute", 0, 4)]
    public void EachWayHasItsReach(string way, int rails, int farthest)
    {
        // Armies and foreign owners would stop a way early. Land with a negative owner is left as
        // it is.
        for (int r = 0; r < game.World.Scene_NumberOf_Regions_Land; r++)
        {
            if (game.World.LandReg_Classes[r].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
            if (game.World.LandReg_Owner_Currenting[r] >= 0) game.World.LandReg_Owner_Currenting[r] = game.World.LandReg_Controller_ID[r] = poland;
        }
        game.World.Upgrade_Do_Add('a', home, 0);
        game.World.Upgrade_Do_Add('r', home, 1);
        // The rails are built at their first level; only the case with 2 raises them.
        if (rails > 1) game.World.Upgrade_Do_Upgrade(home, 1, rails);
        Hire(0);
        Open("LandArmy");
        Press($"chp mtb move {way} button");

        // Who flies counts the seas on his way as well.
        var land = new HashSet<int> { home };
        var sea = new HashSet<int>();
        bool IsMarked(int r) => game.MapView.LRegs_RegMvp_Ico[r] != "";
        // One step more than the longest reach of 4, so that each way is also seen to end.
        for (int step = 1; step <= 5; step++)
        {
            // Made into an array at once, because land and sea grow further down in the same
            // round.
            var next = land.Select(r => game.World.Map.LandReg_Neighbors[r]).Concat(sea.Select(s => game.World.Map.SeaReg_Neighbors[s])).ToArray();
            // Only what is new in this round, without regions whose owner is -2, which get no
            // check and lead no further.
            int[] reached = [.. next.SelectMany(region => region.in_land).Where(r => game.World.LandReg_Owner_Currenting[r] != -2).Except(land)];
            // Each ring is marked as a whole or not at all: for rails at level 2, rings 1 to 3
            // have marks and rings 4 and 5 have none.
            Assert.All(reached, r => Assert.Equal(step <= farthest, IsMarked(r)));
            land.UnionWith(reached);
            // For feet and rails the set of seas stays empty, so a way across water never counts
            // as a step.
            if (way == "parachute") sea.UnionWith(next.SelectMany(region => region.in_sea));
        }
    }

    [Fact]
    public void TheArmyIsDrawn()
    {
        game.World.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
        game.World.Upgrade_Do_Add('b', home, 0);
        game.World.Upgrade_Do_Add('r', home, 1);
        int[] types = [0, 0, 1, 2, 3, 4, 6];
        // No two divisions look alike in the picture: rank, health and morale go from 2, 100 and
        // 94 in slot 0 to 8, 22 and 70 in slot 6.
        for (int i = 0; i < types.Length; i++)
        {
            game.World.Troop_Do_Add_neone(poland, Ground.Land, home, i, types[i]);
            (Home.Army.Divisions_Rangs[i], Home.Army.Divisions_Bars[i], Home.Army.Divisions_Morales[i]) = (i + 2, 100 - 13 * i, 94 - 4 * i);
        }
        Open("LandArmy");
        Press("uui troop", 3);
        game.Frames(8);
        Draw("region-army");
        Gold = 140;
        Press("chp open/close hire troops");
        Draw("catalogue-troops");
        // The second press closes the catalogue before the army is sent.
        Press("chp open/close hire troops");
        game.World.LandReg_Classes[home].Army.MovePoints = 1;
        Press("chp mtb move walk button");
        Draw("move-mode");
    }

    /// <summary>From a harbour to the sea, and from the sea to a coast that belongs to nobody.</summary>
    [Fact]
    public void AFleetLandsAndSettles()
    {
        // The first land region that touches a sea, and the first sea it touches; the coast is
        // another land region of that same sea.
        int harbour = Array.FindIndex(game.World.Map.LandReg_Neighbors, next => next.in_sea.Length > 0), sea = game.World.Map.LandReg_Neighbors[harbour].in_sea[0];
        int coast = game.World.Map.SeaReg_Neighbors[sea].in_land.First(r => r != harbour);
        Hire(0, 3);
        if (game.World.LandReg_Classes[harbour].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Disband, harbour, Ground.Land);
        // Moved by the world itself, since the harbour may lie out of reach of home. The points
        // are then set to 3, enough for the orders that follow.
        game.World.Army_Do_Move_Swap_Attack_Talk_neone(March.Move, home, harbour, Ground.Land, Ground.Land);
        game.World.LandReg_Classes[harbour].Army.MovePoints = 3;
        game.World.Upgrades_Do_Remove_All(harbour);
        game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", harbour);
        Press("chp mtb move walk button");
        // Without the upgrade p in the region the sea has no mark, even for an army that stands
        // beside it.
        Assert.Equal("", game.MapView.SRegs_RegMvp_Ico[sea]);
        // Marks are made when the mode is entered, so it is left and entered again after the
        // harbour is built.
        Press("chp mtb move cancel button");
        game.World.Upgrade_Do_Add('p', harbour, 0);
        Press("chp mtb move walk button");
        game.Selection.Region_Or_Army_Do_ClickOn("SeaRegion", sea);
        Assert.True(game.World.SeaReg_Classes[sea].Army.isAlive);

        if (game.World.LandReg_Classes[coast].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Disband, coast, Ground.Land);
        // The coast is made nobody's land, and the technology below is what lets Poland settle it.
        game.World.Region_Do_Change_Owner(false, coast, -1, game.World.LandReg_Owner_Currenting[coast]);
        game.World.SetTechnology(poland, TechnologyLine.Colonization, 0, '+');
        game.Selection.Region_Or_Army_Do_ClickOn("SeaArmy", sea);
        Draw("region-fleet");
        Press("chp mtb move walk button");
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", coast);
        Press("eve button a");
        Press("eve button a");
        // One order both lands the army and takes the region, and the sea is left empty.
        Assert.Equal((poland, true, false), (game.World.LandReg_Owner_Currenting[coast], game.World.LandReg_Classes[coast].Army.isAlive, game.World.SeaReg_Classes[sea].Army.isAlive));
        Assert.True(game.Find("mui open pau").ShownInTree);

        // And leaves it again.
        game.World.SetTechnology(poland, TechnologyLine.Decolonization, 0, '+');
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", coast);
        Press("chp mtb decolonise");
        Press("eve button a");
        Press("eve button a");
        Assert.Equal(-1, game.World.LandReg_Owner_Currenting[coast]);
        // This time the army already stands on the land, so it settles by a button and not by a
        // move.
        game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", coast);
        Press("chp mtb colonise");
        Press("eve button a");
        Press("eve button a");
        Assert.Equal(poland, game.World.LandReg_Owner_Currenting[coast]);
        Games.CheckCounters(game);
    }
}
