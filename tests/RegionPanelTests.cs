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
        game.World.Scene_Country_Currenting_ID = poland;
        home = game.World._Data.Ctrs_Int_Variables[poland][3];
        (Gold, Recruits) = (5000, 5000);
        var region = game.World.LandReg_Classes[home];
        game.World.Upgrades_Do_Remove_All(home);
        game.World.Buildings_Do_Remove_All(home);
        if (game.World.LandArmy_isAlive[home]) game.World.Army_Do_Action("disband", home, "land");
    }

    public void Dispose() => stage.Dispose();

    float Gold { get => game.World._Data.Ctrs_Float_Variables[poland][0]; set => game.World._Data.Ctrs_Float_Variables[poland][0] = value; }
    float Recruits { get => game.World._Data.Ctrs_Float_Variables[poland][2]; set => game.World._Data.Ctrs_Float_Variables[poland][2] = value; }
    Region Home => game.World.LandReg_Classes[home];

    void Open(string kind = "LandRegion") => game.Selection.Region_Or_Army_Do_ClickOn(kind, home);

    /// <summary>Of several controls with this name the one that can be seen, and among those the one with this number.</summary>
    void Press(string sends, int which = 0)
    {
        var all = Hand.All(game.Scene).OfType<Control>().Where(control => control.Sends == sends).ToList();
        game.Click(sends, all.IndexOf(all.Where(control => control.ShownInTree).ElementAt(which)));
    }

    /// <summary>Somewhere beyond the border, with an army of three and a fortress.</summary>
    int Enemy()
    {
        int there = game.World.LandReg_Neighbors[home].in_land[0], belarus = 13;
        game.World.LandReg_Owner_Currenting[there] = game.World.LandReg_Controller_ID[there] = belarus;
        game.World.LandReg_Occupant_Current[there] = -1;
        game.World.Ctrs_Classes[poland].Octrs_Has_War[belarus] = game.World.Ctrs_Classes[belarus].Octrs_Has_War[poland] = true;
        if (!game.World.LandArmy_isAlive[there]) game.World.Army_Do_Action("hire", there, "land");
        game.World.LandArmy_Owner_Currenting[there] = belarus;
        for (int i = 1; i < 3; i++) game.World.Troop_Do_Add_neone(belarus, "land", there, i, 2 * i);
        game.World.Upgrades_Do_Remove_All(there);
        game.World.Upgrade_Do_Add('u', there, 0);
        game.World.Upgrade_Do_Add('t', there, 1);
        return there;
    }

    void Hire(params int[] types)
    {
        game.World.Army_Do_Action("hire", home, "land");
        for (int i = 0; i < types.Length; i++) game.World.Troop_Do_Add_neone(poland, "land", home, i, types[i]);
        game.World.LandArmy_MovePoints[home] = 1;
    }

    [Fact]
    public void AnArmyAttacksWinsAndOccupies()
    {
        int there = Enemy();
        Hire(1, 1, 2, 3, 4, 6, 6);
        Open("LandArmy");
        Press("chp mtb move walk button");
        Assert.Equal(Icons.G_Move_Attack, game.MapView.LRegs_RegMvp_Ico[there]);
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", there);
        Draw("battle");
        Press("atk button b");
        Assert.True(game.Selection.CH_P_MoveMode_IsOn);
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", there);
        Press("atk button a");
        // Who presses twice doesn't decide yet what follows.
        Press("atk button a");
        Assert.Equal(-1, game.World.LandReg_Occupant_Current[there]);
        game.Frames(80);
        Draw("battle-result");
        Press("atk button a");
        Assert.Equal((poland, true, false, false), (game.World.LandReg_Occupant_Current[there], game.World.LandArmy_isAlive[there], game.World.LandArmy_isAlive[home], game.Selection.CH_P_MoveMode_IsOn));
        Assert.Equal(poland, game.World.LandArmy_Owner_Currenting[there]);
        Assert.True(game.Find("mui open pau").ShownInTree);
    }

    /// <summary>Who holds the land fights for it, whoever owns it.</summary>
    [Fact]
    public void AnOccupantIsTheEnemyInABattle()
    {
        const int ukraine = 12, belarus = 13;
        int there = Enemy();
        game.World.Army_Do_Action("disband", there, "land");
        (game.World.LandReg_Owner_Currenting[there], game.World.LandReg_Occupant_Current[there]) = (ukraine, belarus);
        Hire(1);
        Open("LandArmy");
        Press("chp mtb move walk button");
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", there);
        Assert.Contains(game.World.Country_Do_Return_Name(belarus), Words);
        Assert.DoesNotContain(game.World.Country_Do_Return_Name(ukraine), Words);
    }

    string Words => string.Join("|", Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));

    /// <summary>Colours on a page that was filled before may be out of date: what counts is the gold.</summary>
    [Fact]
    public void NothingIsHadWithoutGoldOrRoom()
    {
        game.World.Upgrade_Do_Add('b', home, 0);
        stage.Stage.Settings.Set("SET_P_Confirmations_4", "-");
        Gold = 450;
        Open();
        Press("chp switch to buildings");
        Press("chp open/close build buildings");
        Press("chp build building button", 1);
        Assert.Equal(("g1", 50), (Home.Buildings_Types[0], Gold));
        Press("chp build building button", 1);
        Assert.Contains(game.Texts.Warnings_Ss[4], Words);
        Press("chp open/close build buildings");
        Press("chp switch to upgrades");
        Press("uui upgrade");
        Assert.Equal((1, 50), (Home.Upgrades_Levels[0], Gold));

        Gold = 5000;
        Press("uui upgrade");
        Assert.Equal((2, 4600), (Home.Upgrades_Levels[0], Gold));
        Press("chp open/close add upgrades");
        Press("chp add upgrade button", 1);
        Press("chp add upgrade button", 2);
        // What the region has can't be added again, and there are three places.
        Press("chp add upgrade button", 0);
        Press("chp add upgrade button", 3);
        Assert.Equal("btu", new string(Home.Upgrades_Types));
        Assert.Equal(4000, Gold);
        Assert.Contains(game.Texts.Warnings_Ss[0], Words);
    }

    [Fact]
    public void DivisionsAreHiredWhereBarracksAndKnowledgeAllowIt()
    {
        Open();
        Press("chp switch to army");
        Press("eve button a");
        Assert.Equal((4880, 4900), (Gold, Recruits));
        Press("chp open/close hire troops");
        Press("chp hire troop button", 0);
        Assert.Equal(1, Home.Divisions_Types.Count(type => type >= 0));
        // The question offers the barracks, and leads back to the list.
        Press("eve button b");
        float support = game.World.LandReg_WarSupport[home];
        Press("chp hire troop button", 0);
        Assert.Equal((2, 4560, 4800), (Home.Divisions_Types.Count(type => type >= 0), Gold, Recruits));
        Assert.InRange(support - game.World.LandReg_WarSupport[home], 1, 3);
        game.World.Ctrs_ID_Of_SubIdeology[poland] = (int)IdeologyType.Socialism;
        Press("chp hire troop button", 0);
        Assert.Equal((4560, 4700), (Gold, Recruits));
        Draw("catalogue-troops-socialist");
        Press("chp hire troop button", 1);
        Assert.Contains(game.Texts.EVE_P_SubTitles_Ss[48], Words);
    }

    [Fact]
    public void AForeignRegionCanOnlyBeLookedAt()
    {
        int there = Enemy();
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", there);
        game.Click("chp upgrade building title button");
        Assert.False(game.Panel<QuestionDialog>().IsOpen);
        Assert.All(Hand.All(game.Scene).OfType<Control>().Where(control => control.ShownInTree && control.Sends == "chp open/close add upgrades"), place => Assert.True(place.Off));
        Press("chp switch to army");
        Assert.DoesNotContain(Hand.All(game.Scene).OfType<Control>(), control => control.ShownInTree && control.Sends.StartsWith("chp mtb", StringComparison.Ordinal) && control.Sends != "chp mtb country");
        // The same region closes its panel, another one turns to it.
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", home);
        Assert.Contains("chp switch to upgrades", Hand.All(game.Scene).OfType<Control>().Where(control => control.ShownInTree).Select(control => control.Sends));
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", home);
        Assert.True(game.Find("mui open pau").ShownInTree);
    }

    [Fact]
    public void ATitleRemovesWhatStandsBelowItAndPartsOfAnArmyAreDisbanded()
    {
        for (int i = 0; i < 3; i++) game.World.Upgrade_Do_Add("btu"[i], home, i);
        Open();
        // Nobody has pressed a title.
        game.MUI_P_TapOn_Buttons("chp upgrade building title button");
        Press("chp upgrade building title button", 1);
        Press("eve button a");
        Assert.Equal("bu-", new string(Home.Upgrades_Types));

        Hire(0, 0, 3, 4);
        Home.Divisions_Bars[2] = 40;
        Press("chp switch to army");
        Press("uui troop", 2);
        Press("chp mtb heal");
        Press("eve button a");
        Assert.Equal((100, 5000 - (int)(.6f * game.World.B_Price_Troops_Recruits[3])), (Home.Divisions_Bars[2], Recruits));
        Press("uui troop", 2);
        Press("uui troop", 3);
        Press("chp mtb disband");
        Press("eve button a");
        Assert.Equal([0, 0, -1], Home.Divisions_Types[..3]);
    }

    /// <summary>Half of an army takes the train to a region two steps away and stays two armies.</summary>
    [Fact]
    public void TrainsReachFartherThanFeetAndChosenDivisionsGoAlone()
    {
        Hire(0, 0, 3, 4);
        game.World.Upgrade_Do_Add('r', home, 0);
        Open("LandArmy");
        Press("uui troop", 3);
        Press("chp mtb move rail button");
        int[] near = game.World.LandReg_Neighbors[home].in_land;
        int far = Enumerable.Range(0, game.World.Scene_NumberOf_Regions_Land).First(r => game.MapView.LRegs_RegMvp_Ico[r] == Icons.G_Move_Rail && !near.Contains(r));
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", far);
        Assert.Equal((true, true, 4, 0), (game.World.LandArmy_isAlive[home], game.World.LandArmy_isAlive[far], game.World.LandReg_Classes[far].Divisions_Types.Max(), game.World.LandArmy_MovePoints[home]));
        Assert.All(game.MapView.LRegs_RegMvp_Ico, mark => Assert.Equal("", mark));
        Open("LandArmy");
        Press("chp mtb move walk button");
        Assert.Contains(game.Texts.Warnings_Ss[3], Words);
    }

    /// <summary>In a world at peace under one country: how far the farthest mark lies.</summary>
    [Theory]
    [InlineData("walk", 0, 1)]
    [InlineData("rail", 1, 2)]
    [InlineData("rail", 2, 3)]
    [InlineData("parachute", 0, 4)]
    public void EachWayHasItsReach(string way, int rails, int farthest)
    {
        for (int r = 0; r < game.World.Scene_NumberOf_Regions_Land; r++)
        {
            if (game.World.LandArmy_isAlive[r]) game.World.Army_Do_Action("disband", r, "land");
            if (game.World.LandReg_Owner_Currenting[r] >= 0) game.World.LandReg_Owner_Currenting[r] = game.World.LandReg_Controller_ID[r] = poland;
        }
        game.World.Upgrade_Do_Add('a', home, 0);
        game.World.Upgrade_Do_Add('r', home, 1);
        if (rails > 1) game.World.Upgrade_Do_Upgrade(home, 1, rails);
        Hire(0);
        Open("LandArmy");
        Press($"chp mtb move {way} button");

        // Who flies counts the seas on his way as well.
        var land = new HashSet<int> { home };
        var sea = new HashSet<int>();
        bool IsMarked(int r) => game.MapView.LRegs_RegMvp_Ico[r] != "";
        for (int step = 1; step <= 5; step++)
        {
            var next = land.Select(r => game.World.LandReg_Neighbors[r]).Concat(sea.Select(s => game.World.SeaReg_Neighbors[s])).ToArray();
            int[] reached = [.. next.SelectMany(region => region.in_land).Where(r => game.World.LandReg_Owner_Currenting[r] != -2).Except(land)];
            Assert.All(reached, r => Assert.Equal(step <= farthest, IsMarked(r)));
            land.UnionWith(reached);
            if (way == "parachute") sea.UnionWith(next.SelectMany(region => region.in_sea));
        }
    }

    [Fact]
    public void EveryPageIsDrawn()
    {
        game.World.Upgrade_Do_Add('b', home, 0);
        game.World.Upgrade_Do_Add('r', home, 1);
        game.World.Upgrade_Do_Upgrade(home, 1, 2);
        Open();
        Draw("region-upgrades");
        Press("chp open/close add upgrades");
        Draw("catalogue-upgrades");
        Press("chp open/close add upgrades");

        game.World.Upgrades_Do_Remove_All(home);
        for (int i = 0; i < 3; i++) game.World.Upgrade_Do_Add("gma"[i], home, i);
        (Home.Buildings_Types[0], Home.Buildings_Types[1]) = ("g1", "p1");
        (Home.Buildings_Health[0], Home.Buildings_Health[1]) = (100, 55);
        (game.World.LandReg_Missiles[home], game.World.LandReg_Planes[home]) = ("b1a2----", "a0------");
        Press("chp switch to buildings");
        Draw("region-buildings");
        Press("chp switch to statistics");
        Draw("region-statistics");
        game.World.Ctrs_WarSupport[poland] = 77.4f * game.World.Ctrs_Regions_Under_Control[poland];
        Press("chp switch to garrison");
        Assert.Contains("morale: 77|", Words);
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
        game.World.Army_Do_Action("hire", home, "land");
        game.World.Upgrade_Do_Add('b', home, 0);
        game.World.Upgrade_Do_Add('r', home, 1);
        int[] types = [0, 0, 1, 2, 3, 4, 6];
        for (int i = 0; i < types.Length; i++)
        {
            game.World.Troop_Do_Add_neone(poland, "land", home, i, types[i]);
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
        game.World.LandArmy_MovePoints[home] = 1;
        Press("chp mtb move walk button");
        Draw("move-mode");
    }

    /// <summary>From a harbour to the sea, and from the sea to a coast that belongs to nobody.</summary>
    [Fact]
    public void AFleetLandsAndSettles()
    {
        int harbour = Array.FindIndex(game.World.LandReg_Neighbors, next => next.in_sea.Length > 0), sea = game.World.LandReg_Neighbors[harbour].in_sea[0];
        int coast = game.World.SeaReg_Neighbors[sea].in_land.First(r => r != harbour);
        Hire(0, 3);
        if (game.World.LandArmy_isAlive[harbour]) game.World.Army_Do_Action("disband", harbour, "land");
        game.World.Army_Do_Move_Swap_Attack_Talk_neone("move", home, harbour, "land", "land");
        game.World.LandArmy_MovePoints[harbour] = 3;
        game.World.Upgrades_Do_Remove_All(harbour);
        game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", harbour);
        Press("chp mtb move walk button");
        Assert.Equal("", game.MapView.SRegs_RegMvp_Ico[sea]);
        Press("chp mtb move cancel button");
        game.World.Upgrade_Do_Add('p', harbour, 0);
        Press("chp mtb move walk button");
        game.Selection.Region_Or_Army_Do_ClickOn("SeaRegion", sea);
        Assert.True(game.World.SeaArmy_isAlive[sea]);

        if (game.World.LandArmy_isAlive[coast]) game.World.Army_Do_Action("disband", coast, "land");
        game.World.Region_Do_Change_Owner(false, coast, -1, game.World.LandReg_Owner_Currenting[coast]);
        game.World._Data.Ctrs_Technologies_Tree[poland][9] = "+---";
        game.Selection.Region_Or_Army_Do_ClickOn("SeaArmy", sea);
        Draw("region-fleet");
        Press("chp mtb move walk button");
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", coast);
        Press("eve button a");
        Press("eve button a");
        Assert.Equal((poland, true, false), (game.World.LandReg_Owner_Currenting[coast], game.World.LandArmy_isAlive[coast], game.World.SeaArmy_isAlive[sea]));
        Assert.True(game.Find("mui open pau").ShownInTree);

        // And leaves it again.
        game.World._Data.Ctrs_Technologies_Tree[poland][10] = "+---";
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", coast);
        Press("chp mtb decolonise");
        Press("eve button a");
        Press("eve button a");
        Assert.Equal(-1, game.World.LandReg_Owner_Currenting[coast]);
        game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", coast);
        Press("chp mtb colonise");
        Press("eve button a");
        Press("eve button a");
        Assert.Equal(poland, game.World.LandReg_Owner_Currenting[coast]);
        Games.CheckCounters(game);
    }

    [Fact]
    public void AMissileIsRebasedAndDecommissioned()
    {
        int there = game.World.LandReg_Neighbors[home].in_land.First(r => game.World.LandReg_Controller_ID[r] == poland);
        foreach (int r in (int[])[home, there])
        {
            game.World.Upgrades_Do_Remove_All(r);
            game.World.Upgrade_Do_Add('m', r, 0);
        }
        Open();
        Press("chp switch to missiles");
        Press("chp open/close add missiles");
        Press("chp add missile button", 1);
        Press("chp add missile button", 0);
        Press("chp open/close add missiles");
        Assert.Equal(("a0a1----", 3750), (game.World.LandReg_Missiles[home], Gold));
        Press("chp missile button", 1);
        Press("chp rebase missile button");
        Assert.Contains(game.Texts.Warnings_Ss[7], Words);
        game.World.LandReg_Missiles_MovePoints[home] = 1;
        Press("chp rebase missile button");
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", there);
        Assert.Equal(("a0------", "a1------", 0), (game.World.LandReg_Missiles[home], game.World.LandReg_Missiles[there], game.World.LandReg_Missiles_MovePoints[home]));
        Open();
        Press("chp switch to missiles");
        Press("chp missile button");
        Press("chp delete missile button");
        Press("eve button a");
        Assert.Equal("--------", game.World.LandReg_Missiles[home]);
    }

    /// <summary>The old ages have no missiles, whose pictures come with those of the garrison.</summary>
    [Fact]
    public void NoPictureIsMissingIn1812()
    {
        var old = Games.New(stage, map: 0, scenario: 6);
        int region = Array.FindIndex(old.World.LandReg_Owner_Currenting, owner => owner >= 0);
        old.World.Scene_Country_Currenting_ID = old.World.LandReg_Owner_Currenting[region];
        old.World.Upgrades_Do_Remove_All(region);
        old.World.Upgrade_Do_Add('g', region, 0);
        old.Selection.Region_Or_Army_Do_ClickOn("LandRegion", region);
        foreach (string page in (string[])["upgrades", "garrison"])
        {
            old.Click($"chp switch to {page}");
            Assert.DoesNotContain(Hand.All(old.Scene).OfType<Image>(), image => image.ShownInTree && image.Picture == "" && image.Color == Color.White);
        }
    }

    [Fact]
    public void EveryLanguageHasRoom()
    {
        int there = Enemy();
        Hire(0, 1, 3, 4);
        game.World.Upgrade_Do_Add('m', home, 0);
        game.World.Upgrade_Do_Add('a', home, 1);
        (game.World.LandReg_Missiles[home], game.World.LandReg_Planes[home]) = ("a1a2b2--", "a1b0b1--");
        (Home.Buildings_Types[0], Home.Buildings_Types[1], Home.Buildings_Types[2]) = ("r0", "r1", "g0");
        var cut = new List<string>();
        void Speak(int age)
        {
            game.World.ARC_P_ID_Of_Age = age;
            game.Texts.Language_Do_CorrectForAge();
        }
        foreach (var language in Language.All.Where(language => language.OfGame.Length > 0))
        {
            game.Texts.Language_Do_Set(language.Code);
            void Look(string where, params string[] presses)
            {
                foreach (string press in presses) Press(press);
                cut.AddRange(stage.CutTexts(game).Select(text => $"{language.Code} {where}: {text}"));
            }
            Open();
            Look("upgrades");
            Press("chp open/close add upgrades");
            // On a coast there is one more.
            game.CataloguePanel.CH_P_M_AddUpgrades_IMGs[^1].Shown = true;
            Look("upgrades on offer");
            Look("buildings", "chp open/close add upgrades", "chp switch to buildings");
            Look("statistics", "chp switch to statistics");
            Look("missiles", "chp switch to missiles");
            Look("a missile", "chp missile button");
            Look("missiles on offer", "chp open/close add missiles");
            Look("more missiles", "chp switch to missiles of type 2");
            Look("planes", "chp open/close add missiles", "chp switch to planes");
            Look("planes on offer", "chp open/close add planes");
            Look("more planes", "chp switch to planes of type 2");
            Press("chp open/close add planes");
            Speak(age: 1);
            Look("missiles of 1930", "chp switch to missiles");
            Look("planes of 1930", "chp switch to planes");
            Speak(age: 0);
            Look("army", "chp switch to army");
            Look("troops on offer", "chp open/close hire troops");
            Press("chp open/close hire troops");
            Look("the way", "chp mtb move walk button");
            game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", there);
            Look("battle");
            Press("atk button b");
            Press("chp mtb move cancel button");
            Press("chp open/close");
        }
        Assert.Empty(cut);
        stage.Stage.Settings.Delete("hint chp 3");
        game.Texts.Language_Do_Set("RU");
        Open("LandArmy");
        Press("chp open/close hire troops");
        Draw("catalogue-troops-ru");
    }

    void Draw(string name)
    {
        game.Frames(30);
        stage.Picture(game, name);
    }
}
