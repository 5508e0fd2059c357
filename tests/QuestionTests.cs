/*
 * Puts the questions of the game to the dialog and checks their words, their answers and what is
 * open afterwards. All holds a function for each matter, because a question is made from the state
 * of the game at the moment it is asked. The constructor prepares that state: Poland plays, one of
 * its regions is chosen, there is plenty of gold and recruits, and the three places for upgrades
 * are empty. Tests show a question through Ask or through the button that leads to it, answer by
 * click or key, and then read the world and the labels shown.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>The dialog: what it asks, what its answers do, and what comes back behind it.</summary>
public sealed class QuestionTests : IDisposable
{
    /// <summary>All that the dialog can ask, about the chosen region, its third place, and an army on its way.</summary>
    public static readonly Dictionary<string, Func<GamePlayScr, Question>> All = new()
    {
        ["end of turn"] = game => game.MainScreen.EndOfTurn,
        ["accept all"] = game => game.EventsBar.AcceptAll,
        ["reject all"] = game => game.EventsBar.RejectAll,
        ["remove all"] = game => game.EventsBar.RemoveAll,
        ["new army"] = game => game.ArmyPage.NewArmy,
        ["healing"] = game => game.ArmyPage.Healing(2),
        ["disbanding"] = game => game.ArmyPage.Disbanding(2),
        ["repair"] = game => game.RegionPages.Repair(2),
        ["no upgrade"] = game => game.RegionPages.NoUpgrade(2),
        ["no building"] = game => game.RegionPages.NoBuilding(2),
        ["no missile"] = game => game.RegionWeapons.NoMissile(2),
        ["no plane"] = game => game.RegionWeapons.NoPlane(2),
        ["no technology"] = game => game.CataloguePanel.NoTechnology,
        ["no barrack"] = game => game.CataloguePanel.NoBarrack(2),
        ["settle"] = game => game.RegionPanel.Settle,
        ["leave"] = game => game.RegionPanel.LeaveLand,
        ["settle or move"] = game => game.Selection.SettleOrMove,
        ["no passage"] = game => game.Selection.NoPassage(12, Ground.Land),
        ["no passage for a fleet"] = game => game.Selection.NoPassage(12, Ground.Sea),
    };

    /// <summary>
    /// Hands the question straight to the dialog, without the button that would lead to it.
    /// Whatever that button checks beforehand is skipped.
    /// </summary>
    void Ask(Question question) => game.Panel<QuestionDialog>().Ask(question);

    readonly TestStage stage = new();
    readonly GamePlayScr game;
    readonly int home;

    public QuestionTests()
    {
        game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
        game.World.Scene_Country_Currenting_ID = poland;
        // The first region that Poland controls is both the home of the tests and the chosen one.
        // The questions look at the selection, so it has to be set before any of them is made.
        home = game.Selection.Scene_Region_Selected_A_ID_Currenting = Array.IndexOf(game.World.LandReg_Controller_ID, poland);
        game.RegionPanel.CH_P_Owner_ID = game.Selection.CH_P_MoveMode_IsForCountry_ID = poland;
        // Place 0 is gold and place 2 is recruits. With 5000 of each, a refusal comes from the
        // rule under test and not from an empty purse, unless a test lowers them.
        game.World._Data.Ctrs_Float_Variables[poland][0] = game.World._Data.Ctrs_Float_Variables[poland][2] = 5000;
        var region = game.World.LandReg_Classes[home];
        // Tests that build something rely on free places, whatever the scenario has put there.
        for (int slot = 0; slot < 3; slot++) game.World.Upgrade_Do_Remove(region.Upgrades_Types[slot], home, slot);
    }

    public void Dispose() => stage.Dispose();

    float Gold => game.World._Data.Ctrs_Float_Variables[poland][0];
    float Recruits => game.World._Data.Ctrs_Float_Variables[poland][2];
    /// <summary>
    /// Each label but the last is followed by "|". Looking for "New event|" thus finds a label that
    /// ends with these words and not one that goes on after them.
    /// </summary>
    string Shown => string.Join("|", Hand.All(game.Scene).OfType<Label>().Where(label => label.ShownInTree).Select(label => label.Text));

    [Theory]
    [InlineData("end of turn", 2, "Turn complete", "You are going to complete the turn")]
    [InlineData("accept all", 2, "Make a quick desition", "All the diplomatic offers will be accepted")]
    [InlineData("reject all", 2, "Make a quick desition", "All the diplomatic offers will be rejected")]
    [InlineData("remove all", 2, "Make a quick desition", "All the diplomatic offers, events and notifications will be removed")]
    [InlineData("new army", 2, "Army hire", "You are going to hire an army\n\nIt will cost you gold and recruits")]
    [InlineData("healing", 2, "Heal army", "The losses of all troops will be restored, you will need recruits for that: (2)\n\nIt will cost you recruits")]
    [InlineData("repair", 2, "Buildings restoring", "All buildings in the region will be restored, you will need gold for that: (2)\n\nIt will cost you gold")]
    [InlineData("disbanding", 2, "Army disband", "You are going to disband the army\n\nAll recruits will be returned: (2)")]
    [InlineData("no upgrade", 2, "Upgrade remove", "You are going to remove the upgrade of the region")]
    [InlineData("no building", 2, "Building destroy", "You are going to destroy the building of the region")]
    [InlineData("no missile", 2, "Decommission", "You are going to decommission the unit")]
    [InlineData("no plane", 2, "Decommission the plane", "You are going to decommission the plane")]
    [InlineData("no technology", 2, "Necessary technology is not researched", "You don't have the necessary technology to hire this type of troops")]
    [InlineData("no barrack", 2, "Necessary barrack is missing", "The barrack of the required level is missing in the region")]
    [InlineData("settle or move", 3, "Colonization of the region", "Your army has arrived in an uninhabitated region")]
    [InlineData("settle", 2, "Colonization of the region", "Your army is in an uninhabitated region")]
    [InlineData("leave", 2, "Leaving of the region", "You are going to leave the region")]
    [InlineData("no passage", 3, "No army pass pact", "You are about to enter the territory of another country")]
    [InlineData("no passage for a fleet", 3, "No army pass pact", "You are going to swap armies with another country")]
    public void EachMatterHasItsWordsAndAnswersAndFits(string matter, int answers, string heading, string text)
    {
        var question = All[matter](game);
        Assert.Equal(heading, question.Heading);
        // Just the beginning is compared, because numbers and prices that depend on the game may
        // follow.
        Assert.StartsWith(text, question.Text);
        Ask(question);
        stage.Picture(game, $"question-{matter.Replace(' ', '-')}");
        Assert.Empty(game.Scene.CutTexts);
        // The answers are the buttons a, b and c, and those without an answer are hidden. Two
        // answers show a and b, and the click below takes b, the last one. With three it takes c.
        Assert.Equal(answers, Enumerable.Range(0, 3).Count(i => game.Find($"eve button {"abc"[i]}").ShownInTree));
        game.Click($"eve button {"abc"[answers - 1]}");
        Assert.False(game.Find("eve button a").ShownInTree);
    }

    [Fact]
    public void EscapeLeavesEveryQuestionAndDecidesNothing()
    {
        // The whole game as it would be saved. It is compared once after all the questions, so a
        // change made by any of them is found, though not which one made it.
        string before = game.AsSaved();
        Assert.All(All, matter =>
        {
            Ask(matter.Value(game));
            game.Keyboard.Press(Key.Escape);
            Assert.False(game.Panel<QuestionDialog>().IsOpen, matter.Key);
        });
        Assert.Equal(before, game.AsSaved());
    }

    [Fact]
    public void WhatWasOpenComesBackWithTheAnswer()
    {
        game.Click("mui open pau");
        game.Click("pau main button quit");
        // The question hides the panel it came from, and the answer that refuses has to show it
        // again.
        Assert.False(game.Find("pau main button quit").ShownInTree);
        game.Click("eve button b");
        Assert.True(game.Find("pau main button quit").ShownInTree);
    }

    [Fact]
    public void HiringTakesGoldAndRecruitsAndUnderSocialismOnlyRecruits()
    {
        // An army can be hired only where none stands, so the one of the scenario is sent away.
        // Gold and recruits are read after that, because disbanding gives recruits back.
        game.World.Army_Do_Action(ArmyAction.Disband, home, Ground.Land);
        var (gold, recruits) = (Gold, Recruits);
        Ask(game.ArmyPage.NewArmy);
        game.Click("eve button a");
        Assert.True(game.World.LandReg_Classes[home].Army.isAlive);
        // A new army costs as much as one division of type 0, in gold and in recruits.
        Assert.Equal((gold - game.World.Rules.B_Price_Troops_Gold[0], recruits - game.World.Rules.B_Price_Troops_Recruits[0]), (Gold, Recruits));

        game.World.Army_Do_Action(ArmyAction.Disband, home, Ground.Land);
        // Set after the army is gone and before the question is made, because both the words and
        // the price depend on the ideology. The gold has to stay the same, and the text has to
        // name recruits as the cost.
        game.World.Ctrs_ID_Of_SubIdeology[poland] = (int)IdeologyType.Socialism;
        gold = Gold;
        Ask(game.ArmyPage.NewArmy);
        Assert.Contains(game.Texts[Phrase.CostsRecruits], Shown);
        game.Click("eve button a");
        Assert.True(game.World.LandReg_Classes[home].Army.isAlive);
        Assert.Equal(gold, Gold);
    }

    [Fact]
    public void WhoDoesNotWantToBeAskedIsNotAsked()
    {
        game.World.Army_Do_Action(ArmyAction.Disband, home, Ground.Land);
        // "-" switches this confirmation off. The button then hires at once, and the living army
        // shows that no answer was waited for.
        stage.Stage.Settings.Set("SET_P_Confirmations_1", "-");
        game.MUI_P_TapOn_Buttons("chp switch to army");
        Assert.True(game.World.LandReg_Classes[home].Army.isAlive);
    }

    [Fact]
    public void DisbandingSomeDivisionsReturnsTheirRecruits()
    {
        if (!game.World.LandReg_Classes[home].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
        var region = game.World.LandReg_Classes[home];
        // Three divisions of type 0 in slots 0 to 2, the second at half strength, and seven empty
        // slots marked with -1.
        for (int slot = 0; slot < 10; slot++) (region.Army.Divisions_Types[slot], region.Army.Divisions_Bars[slot]) = (slot < 3 ? 0 : -1, slot == 1 ? 50 : 100);
        game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", home);
        for (int slot = 0; slot < 2; slot++) game.Click("uui troop", slot);
        float recruits = Recruits;
        // The sum of the bars of the two selected divisions: 100 + 50 = 150. It returns the
        // recruits of one and a half divisions, so losses are not paid back.
        Ask(game.ArmyPage.Disbanding(150));
        game.Click("eve button a");
        Assert.Equal(recruits + 1.5f * game.World.Rules.B_Price_Troops_Recruits[0], Recruits);
        // The third division moves up into the first slot, so no gap is left before it. The
        // selection is emptied as well, since its slots no longer mean the same divisions.
        Assert.Equal([0, -1, -1], region.Army.Divisions_Types[..3]);
        Assert.Equal(0, game.Selection.Scene_NumberOf_Divisions_Selected);
    }

    /// <summary>Troops 5 need level 3: all three levels are paid, so all three are built.</summary>
    [Fact]
    public void AMissingBarrackIsBuiltAtTheLevelThatIsPaid()
    {
        var region = game.World.LandReg_Classes[home];
        int needed = game.World.Rules.B_Price_Troops_Barrack_Level[5];
        // With a needed level of 1 the test couldn't tell the price of one level from the sum of
        // all.
        Assert.True(needed > 1);
        float gold = Gold, price = game.World.Rules.B_Price_Upgrades_ForUpgrade_Gold[game.World.Rules.CH_P_M_AddUpgrades_ID_Of_Barrack].Take(needed).Sum();
        Ask(game.CataloguePanel.NoBarrack(5));
        // Enter has to do here what answer b does further down, which is to build.
        game.Keyboard.Press(Key.Enter);
        Assert.Equal(needed, game.World.Region_Do_Check_Level_Of_Certain_Upgrade(home, 'b'));
        Assert.Equal(gold - price, Gold);

        // Three other upgrades take all the places, and the barrack just built goes with them.
        // Building now has to end in a warning, with the gold untouched and the level of the
        // barrack at 0.
        for (int slot = 0; slot < 3; slot++) game.World.Upgrade_Do_Add('t', home, slot);
        gold = Gold;
        Ask(game.CataloguePanel.NoBarrack(5));
        game.Click("eve button b");
        Assert.Contains(game.Texts[Warning.NoFreePlace], Shown);
        Assert.Equal((gold, 0), (Gold, game.World.Region_Do_Check_Level_Of_Certain_Upgrade(home, 'b')));

        // In the land of others there is nothing to agree to but the news.
        game.World.Region_Do_Occupy(home, belarus);
        Ask(game.CataloguePanel.NoBarrack(5));
        game.Keyboard.Press(Key.Enter);
        Assert.False(game.Panel<QuestionDialog>().IsOpen);
    }

    [Fact]
    public void AThingThatCannotBePaidIsNotDone()
    {
        game.World.Upgrade_Do_Add('b', home, 0);
        game.World._Data.Ctrs_Float_Variables[poland][0] = 10;
        Ask(game.RegionPages.NextLevel(0));
        game.Click("eve button a");
        // 10 gold don't pay for the next level: the gold stays, the barrack remains at level 1,
        // and the warning tells why.
        Assert.Equal((10, 1), (Gold, game.World.LandReg_Classes[home].Upgrades_Levels[0]));
        Assert.Contains(game.Texts[Warning.NotEnough], Shown);
    }

    /// <summary>An army of ours that has been told to march, and the region next to it.</summary>
    int March()
    {
        // Makes sure that the army at home is alive and may move once, and that no army stands in
        // the first neighbour on land. A foreign army there would turn the march into something
        // else. The march itself is begun by SendTo.
        if (!game.World.LandReg_Classes[home].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Hire, home, Ground.Land);
        game.World.LandReg_Classes[home].Army.MovePoints = 1;
        int next = game.World.Map.LandReg_Neighbors[home].in_land[0];
        if (game.World.LandReg_Classes[next].Army.isAlive) game.World.Army_Do_Action(ArmyAction.Disband, next, Ground.Land);
        return next;
    }

    /// <summary>
    /// Goes through the selection as clicks on the map would: the army, the button for walking,
    /// then the region to enter. A question that stands in the way is open when this returns.
    /// </summary>
    void SendTo(int next)
    {
        game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", home);
        game.Click("chp mtb move walk button");
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", next);
    }

    [Fact]
    public void WhoeverAsksForPassageGoesOnShowingTheWay()
    {
        int next = March();
        // The neighbour is made plain Belarusian land, owned and controlled by the same country
        // and occupied by nobody. With neither a pact nor a war, asking for passage is what is
        // left.
        game.World.LandReg_Owner_Currenting[next] = game.World.LandReg_Controller_ID[next] = belarus;
        game.World.LandReg_Occupant_Current[next] = -1;
        game.World.Ctrs_Classes[poland].Octrs_Has_Pass_MySide[belarus] = game.World.Ctrs_Classes[poland].Octrs_Has_War[belarus] = false;
        SendTo(next);
        Assert.Contains(game.Texts[Heading.NoPassage], Shown);
        game.Click("eve button b");
        // Answer b gives up the march and opens the negotiations with the country whose land it
        // is.
        Assert.Equal((false, typeof(NegotiationsPage), belarus), (game.Selection.CH_P_MoveMode_IsOn, game.Panel<CountryPanel>().Shown?.GetType(), game.Panel<CountryPanel>().OtherCard.Country));
        game.Frame(() => game.Keyboard.Press(Key.Escape));

        SendTo(next);
        game.Click("eve button a");
        // Belarus may grant or refuse. The test takes either and asks that the heading agrees with
        // what the world now says.
        Assert.Contains(game.Texts[game.World.Ctrs_Classes[poland].Octrs_Has_Pass_MySide[belarus] ? Heading.PassageGranted : Heading.PassageRefused], Shown);
        Assert.Contains("Diplomatic message from: Belarus|", Shown);
        game.Click("eve button a");
        // Closing the message leads back to choosing the way, whichever answer came. It ends with
        // the cancel button, after which the page of the army is there again.
        Assert.True(game.Selection.CH_P_MoveMode_IsOn);
        game.Click("chp mtb move cancel button");
        Assert.False(game.Selection.CH_P_MoveMode_IsOn);
        Assert.True(game.Find("chp mtb disband").ShownInTree);
    }

    /// <summary>From the troops that can't be hired, and from the notice that research has ended.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MissingAndNewKnowledgeLeadToTheTechnologies(bool isNotice)
    {
        // Both ways end in a question whose answer b leads to the technologies: a waiting notice
        // opened from the main screen, or the dialog over the page of an army.
        if (isNotice)
        {
            game.World.Country_Do_Add_Event_FromSelf(Notice.TechnologyKnown, poland, Mood.Good);
            game.Click("mui open event");
        }
        else
        {
            game.Selection.Region_Or_Army_Do_ClickOn("LandArmy", home);
            Ask(game.CataloguePanel.NoTechnology);
        }
        game.Click("eve button b");
        game.Frames(12);
        Assert.IsType<TechnologiesPage>(game.Panel<CountryPanel>().Shown);
        game.Frame(() => game.Keyboard.Press(Key.Escape));
        // After Escape the notice is used up, the main screen is back, and the panel of the region
        // stays closed even where the question was asked over it.
        Assert.Equal((0, true, false), (game.World.Ctrs_Events[poland], game.Find("mui open pau").ShownInTree, game.RegionPanel.IsOpen));
    }

    [Theory]
    [InlineData("eve button a", 14)]
    [InlineData("eve button b", -1)]
    [InlineData("eve button c", -1)]
    public void LandOfNobodyIsSettledOrOnlyEntered(string answer, int owner)
    {
        int next = March();
        // The neighbour becomes land of nobody, with -1 as its owner. Together with the first
        // level of colonization this makes the dialog offer settling as well as moving.
        game.World.Region_Do_Change_Owner(false, next, -1, game.World.LandReg_Owner_Currenting[next]);
        game.World.SetTechnology(poland, TechnologyLine.Colonization, 0, '+');
        SendTo(next);
        game.Click(answer);
        // Settling makes the region ours, which is country 14. Answer b moves the army in and
        // leaves the owner at -1. With c the army hasn't arrived.
        Assert.Equal((owner, answer != "eve button c"), (game.World.LandReg_Owner_Currenting[next], game.World.LandReg_Classes[next].Army.isAlive));
        // Settling brings news of its own, which has to be closed before the buttons beneath it
        // can be checked.
        if (answer == "eve button a")
        {
            Assert.Contains("New event|", Shown);
            game.Click("eve button a");
        }
        // Answer c goes back to choosing the way, so its cancel button is shown. After a and b the
        // march is over and the button for the turn is there instead.
        Assert.Equal(answer == "eve button c", game.Find("chp mtb move cancel button").ShownInTree);
        Assert.Equal(answer != "eve button c", game.Find("mui open trn p").ShownInTree);
    }

    [Fact]
    public void TheEndOfTheTurnDropsWhatWaitsAndLetsOthersPlay()
    {
        game.World.Country_Do_Add_Event_FromSelf(Notice.TechnologyKnown, poland, Mood.Good);
        int turn = game.World.Scene_Turn_ID;
        Ask(game.MainScreen.EndOfTurn);
        game.Click("eve button a");
        // The notice is dropped by the answer itself, before the other countries have played.
        Assert.Equal(0, game.World.Ctrs_Events[poland]);
        // The others play from frame to frame. The limit of 3000 keeps a turn that doesn't end
        // from hanging the test, and the comparison below then fails.
        for (int i = 0; i < 3000 && game.World.ComputersPlay; i++) game.Frame();
        Assert.Equal((poland, turn + 1), (game.World.Scene_Country_Currenting_ID, game.World.Scene_Turn_ID));
    }
}
