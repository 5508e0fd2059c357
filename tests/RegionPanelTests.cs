/*
 * Plays the region panel through its named controls and checks the gold, recruits, region data and
 * words that result. The base class sets up a rich, emptied home region; a test then prepares the
 * world directly, opens the panel, presses controls by what they send and reads back the world or
 * the visible labels. Order matters, because the open/close controls toggle: a catalogue opened by
 * one press is closed by the next press of the same name. xUnit builds a new instance for each
 * test case, so no stage or game is carried from one to another.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The panel of a region and of the army in it, as a player uses it.</summary>
public sealed class RegionPanelTests : RegionPlay
{
    /// <summary>Colours on a page that was filled before may be out of date: what counts is the gold.</summary>
    [Fact]
    public void NothingIsHadWithoutGoldOrRoom()
    {
        game.World.Upgrade_Do_Add('b', home, 0);
        // Set to "-", so that building and upgrading go ahead without a question to answer.
        stage.Stage.Settings.Set("SET_P_Confirmations_4", "-");
        Gold = 450;
        Open();
        Press("chp switch to buildings");
        Press("chp open/close build buildings");
        Press("chp build building button", 1);
        Assert.Equal(("g1", 50), (Home.Buildings_Types[0], Gold));
        Press("chp build building button", 1);
        Assert.Contains(game.Texts[Warning.NotEnough], Words);
        Press("chp open/close build buildings");
        Press("chp switch to upgrades");
        Press("uui upgrade");
        // Raising the upgrade is refused as well: it costs 400, as the step from 5000 to 4600
        // below shows.
        Assert.Equal((1, 50), (Home.Upgrades_Levels[0], Gold));

        Gold = 5000;
        Press("uui upgrade");
        Assert.Equal((2, 4600), (Home.Upgrades_Levels[0], Gold));
        Press("chp open/close add upgrades");
        // Places 1 and 2 get t and u, for 600 together: 4600 falls to 4000. The two presses after
        // them must change neither the types nor the gold.
        Press("chp add upgrade button", 1);
        Press("chp add upgrade button", 2);
        // What the region has can't be added again, and there are three places.
        Press("chp add upgrade button", 0);
        Press("chp add upgrade button", 3);
        Assert.Equal("btu", new string(Home.Upgrades_Types));
        Assert.Equal(4000, Gold);
        Assert.Contains(game.Texts[Warning.NoFreePlace], Words);
    }

    [Fact]
    public void AnUpgradeGrowsOnlyUpToItsHighestLevelAndAGarrisonOnlyForTheOwner()
    {
        stage.Stage.Settings.Set("SET_P_Confirmations_4", "-");
        game.World.Upgrade_Do_Add('b', home, 0);
        // Takes the first upgrade to level 3, its highest, so that the press on it can bring
        // nothing but the warning.
        game.World.Upgrade_Do_Upgrade(home, 0, 3);
        game.World.Upgrade_Do_Add('g', home, 1);
        Open();
        Press("uui upgrade", 0);
        Assert.Contains(game.Texts[Warning.HighestLevel], Words);
        (game.World.LandReg_Owner_Currenting[home], game.World.LandReg_Occupant_Current[home]) = (belarus, poland);
        // The region now belongs to Belarus and is merely occupied by Poland, so the garrison,
        // second in the list, must stay at level 1.
        Press("chp switch to upgrades");
        Press("uui upgrade", 1);
        Assert.Equal((3, 1, 5000), (Home.Upgrades_Levels[0], Home.Upgrades_Levels[1], Gold));
    }

    [Fact]
    public void DivisionsAreHiredWhereBarracksAndKnowledgeAllowIt()
    {
        Open();
        Press("chp switch to army");
        Press("eve button a");
        var price = game.World.PriceOfDivision(poland, 0);
        Assert.Equal((5000 - price.Gold, 5000 - price.Recruits), (Gold, Recruits));
        Press("chp open/close hire troops");
        Press("chp hire troop button", 0);
        // The press hired nobody: the region has no barracks yet, and a question came up instead.
        Assert.Equal(1, Home.Army.Divisions_Types.Count(type => type >= 0));
        // The question offers the barracks, and leads back to the list.
        Press("eve button b");
        // Read after the question is answered, so that the fall measured below comes from the
        // hiring alone.
        float support = game.World.LandReg_WarSupport[home];
        Press("chp hire troop button", 0);
        // Two divisions and the barracks bought through the question are paid in gold; recruits go
        // for the divisions alone.
        float gold = 5000 - 2 * price.Gold - game.World.Rules.B_Price_Upgrades_Gold[game.World.Rules.CH_P_M_AddUpgrades_ID_Of_Barrack];
        Assert.Equal((2, gold, 5000 - 2 * price.Recruits), (Home.Army.Divisions_Types.Count(type => type >= 0), Gold, Recruits));
        Assert.InRange(support - game.World.LandReg_WarSupport[home], 1, 3);
        game.World.Ctrs_ID_Of_SubIdeology[poland] = (int)IdeologyType.Socialism;
        Press("chp hire troop button", 0);
        // Under socialism the third division takes its recruits but no gold, so gold stays where
        // it was after the second.
        Assert.Equal((gold, 5000 - 3 * price.Recruits), (Gold, Recruits));
        Draw("catalogue-troops-socialist");
        Press("chp hire troop button", 1);
        Assert.Contains(game.Texts[Heading.NoTechnology], Words);
    }

    [Fact]
    public void TheBarCountsANewArmyAtOnce()
    {
        Open();
        Press("chp switch to army");
        Press("eve button a");
        // Brings the labels up to date as before a frame; the number beside the flag picture is
        // then compared with the world's own counter.
        game.BeforeDrawing();
        Assert.Equal($"{game.World.Ctrs_Armies[poland]}", Hand.Beside(game.Scene, "gi:flying-flag")[0]);
    }

    [Theory]
    [InlineData("chp open/close hire troops")]
    [InlineData("mui bg")]
    public void TheSignsOfACatalogueAreExplainedOnlyWhileItIsOpen(string closes)
    {
        Hire(0);
        Open("LandArmy");
        Press("chp open/close hire troops");
        Assert.Contains("- Infantry", Words);
        // The command goes straight to the tap handler, so one line serves both the catalogue's
        // own toggle and the background.
        game.MUI_P_TapOn_Buttons(closes);
        Assert.DoesNotContain("- Infantry", Words);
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
        // Of the commands starting with "chp mtb" the country button may remain; any other visible
        // one would offer orders to a foreign army.
        Assert.DoesNotContain(Hand.All(game.Scene).OfType<Control>(), control => control.ShownInTree
            && control.Sends.StartsWith("chp mtb", StringComparison.Ordinal) && control.Sends != "chp mtb country");
        // The same region closes its panel, another one turns to it.
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", home);
        // The visible upgrades tab proves the panel is still open after the change of region.
        Assert.Contains("chp switch to upgrades", Hand.All(game.Scene).OfType<Control>().Where(control => control.ShownInTree).Select(control => control.Sends));
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", home);
        Assert.True(game.Find("mui open pau").ShownInTree);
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

        // A region has three places for upgrades, so b and r must go before g, m and a can have
        // theirs.
        game.World.Upgrades_Do_Remove_All(home);
        for (int i = 0; i < 3; i++) game.World.Upgrade_Do_Add("gma"[i], home, i);
        (Home.Buildings_Types[0], Home.Buildings_Types[1]) = ("g1", "p1");
        (Home.Buildings_Health[0], Home.Buildings_Health[1]) = (100, 55);
        (game.World.LandReg_Missiles[home], game.World.LandReg_Planes[home]) = ("b1a2----", "a0------");
        Press("chp switch to buildings");
        Draw("region-buildings");
        Press("chp switch to statistics");
        Draw("region-statistics");
        // War support is kept as a sum over the country's regions: 77.4 for each of them is shown
        // as morale 77, without the fraction.
        game.World.Ctrs_WarSupport[poland] = 77.4f * game.World.Ctrs_Regions_Under_Control[poland];
        Press("chp switch to garrison");
        // Words puts "|" between labels, so this matches the end of the label and would not accept
        // 77.4.
        Assert.Contains("morale: 77|", Words);
        Draw("region-garrison");
        Press("chp switch to planes");
        Draw("region-planes");
        Press("chp open/close add planes");
        Draw("catalogue-planes");
        Press("chp open/close add planes");
        Press("chp switch to missiles");
        // Two characters make one missile, so number 1 in "b1a2----" is a2.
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
    public void AMissileIsRebasedAndDecommissioned()
    {
        int there = game.World.Map.LandReg_Neighbors[home].in_land.First(r => game.World.LandReg_Controller_ID[r] == poland);
        foreach (int r in (int[])[home, there])
        {
            // The upgrade m is what lets a region hold missiles, so sender and receiver both get
            // it.
            game.World.Upgrades_Do_Remove_All(r);
            game.World.Upgrade_Do_Add('m', r, 0);
        }
        Open();
        Press("chp switch to missiles");
        Press("chp open/close add missiles");
        Press("chp add missile button", 1);
        Press("chp add missile button", 0);
        Assert.Contains("2 / 4", Words);
        Press("chp open/close add missiles");
        // The second button was pressed before the first, yet a0 stands before a1. The two cost
        // 1250 together, from 5000 to 3750.
        Assert.Equal(("a0a1----", 3750), (game.World.LandReg_Missiles[home], Gold));
        Press("chp missile button", 1);
        Press("chp rebase missile button");
        Assert.Contains(game.Texts[Warning.MissilesHaveFlown], Words);
        // Without a move point the rebasing was refused; one point is enough for one move and is
        // used up by it.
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

    [Theory]
    [InlineData("missile", 'm', 7)]
    [InlineData("plane", 'a', 8)]
    public void WhatIsMovedToAnotherRegionCannotFlyOnInTheSameTurn(string unit, char needs, int warning)
    {
        int there = game.World.Map.LandReg_Neighbors[home].in_land.First(r => game.World.LandReg_Controller_ID[r] == poland);
        game.World.Upgrades_Do_Remove_All(there);
        foreach (int r in (int[])[home, there])
        {
            game.World.Upgrade_Do_Add(needs, r, 0);
            // Both kinds of points are set in both regions, so the receiver could send a weapon on
            // if the arrival did not take that right away.
            game.World.LandReg_Missiles_MovePoints[r] = game.World.LandReg_Planes_MovePoints[r] = 1;
        }
        game.World.LandReg_Missiles[home] = game.World.LandReg_Planes[home] = "a0------";
        // Chooses the region, the weapon page and the first weapon there, and starts the rebasing;
        // the next region chosen is the target.
        void Send(int from) => game.Do($"LandRegion {from}, chp switch to {unit}s, chp {unit} button, chp rebase {unit} button");
        Send(home);
        game.Do($"LandRegion {there}");
        // The weapon has just arrived, and trying to send it on must bring the warning of its
        // kind: 7 for missiles, 8 for planes.
        Send(there);
        Assert.Contains(game.Texts.Warnings_Ss[warning], Words);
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
            old.BeforeDrawing();
            // A plain white image without a picture counts as a missing one; empty images in
            // another colour are let through.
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
        // Texts that do not fit are gathered over the languages and checked once at the end, so
        // one run reports them together.
        var cut = new List<string>();
        // The age is set before the texts are corrected for it; the other way round they would
        // follow the former age.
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
            // With the walk button pressed, a click on the enemy's region brings up the battle,
            // which the two presses after the look leave again.
            game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", there);
            Look("battle");
            Press("atk button b");
            Press("chp mtb move cancel button");
            // The panel has to be closed here: Open clicks on the region, and a click on a region
            // whose panel is open closes it, so the next language would start with nothing to
            // press.
            Press("chp open/close");
        }
        Assert.Empty(cut);
        stage.Stage.Settings.Delete("hint chp 3");
        game.Texts.Language_Do_Set("RU");
        Open("LandArmy");
        Press("chp open/close hire troops");
        Draw("catalogue-troops-ru");
    }
}
