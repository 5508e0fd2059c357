/*
 * Sends missiles and planes from a Polish region into a Belarusian one beside it, by the same
 * presses a player makes, and compares gold, weapons and target with tables of expected numbers.
 * The constructor picks and clears the two regions; Furnish then fills the target with known
 * troops, upgrades and buildings, and Aim loads one weapon and goes as far as the open panel.
 * Strike joins these and fires. Tests that aim more than once without firing must call Return in
 * between, so that the next Aim starts from the map.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>Missiles and planes as a player sends them: from the region's page over the map to the panel of the strike.</summary>
public sealed class StrikePanelTests : IDisposable
{
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    readonly World world;
    /// <summary>
    /// Neighbors by land: the strike starts in from, which is Polish but not the capital, and falls
    /// on to, which is Belarusian.
    /// </summary>
    readonly int from, to;

    public StrikePanelTests()
    {
        game = Games.New(stage, map: 0, scenario: 1, seed: 1, poland);
        world = game.World;
        world.Scene_Country_Currenting_ID = poland;
        world.Country_OrganizationOffer_Do_Actualize(false, belarus, poland, Issue.War);
        (from, to) = (from r in Enumerable.Range(0, world.Scene_NumberOf_Regions_Land)
                      where world.LandReg_Owner_Currenting[r] == poland && world.CapitalOf(poland) != r
                      from other in world.Map.LandReg_Neighbors[r].in_land
                      where world.LandReg_Owner_Currenting[other] == belarus
                      select (r, other)).First();
        // Both regions are emptied, so that whatever a test finds there was put there by the test.
        foreach (int r in new[] { from, to })
        {
            world.Upgrades_Do_Remove_All(r);
            if (world.LandReg_Classes[r].Army.isAlive) world.Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
        }
        world.Upgrade_Do_Add('m', from, 0);
        world.Upgrade_Do_Add('a', from, 1);
        Gold = 100_000;
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Poland's gold, read and written directly in the world's data, past any rule about income or
    /// spending.
    /// </summary>
    float Gold { get => world._Data.Ctrs_Float_Variables[poland][0]; set => world._Data.Ctrs_Float_Variables[poland][0] = value; }
    Region Target => world.LandReg_Classes[to];
    Army Troops => Target.Army;

    /// <summary>An army of ten, three upgrades, three buildings.</summary>
    void Furnish()
    {
        // An earlier strike may have destroyed the whole army, so one is hired only where none is
        // left.
        if (!world.LandReg_Classes[to].Army.isAlive) world.Army_Do_Action(ArmyAction.Hire, to, Ground.Land);
        // Two divisions of each type from 0 to 4, all with a bar of 50, from which the expected
        // losses are counted.
        for (int slot = 0; slot < 10; slot++)
            (Troops.Divisions_Types[slot], Troops.Divisions_Bars[slot], Troops.Divisions_Morales[slot], Troops.Divisions_Homes[slot], Troops.Divisions_Rangs[slot]) = (slot / 2, 50, 60, to, 0);
        for (int slot = 0; slot < 3; slot++)
        {
            world.Upgrade_Do_Add("btu"[slot], to, slot);
            // Two letters to a building: slot 1 takes "p1". Health isn't set here, so a test that
            // counts on it must set it.
            world.Building_Do_Add(to, slot, "g1p1r0".Substring(2 * slot, 2));
        }
    }

    /// <summary>
    /// Loads the weapon into the first place of the region, gives it a move point and walks through
    /// the region's page. The target must carry the strike mark before it is clicked, and that
    /// click opens the panel. Nothing is fired yet.
    /// </summary>
    void Aim(string weapon, int unit, string what)
    {
        bool isPlane = weapon == "plane";
        // Codes are two letters long and stand in one string by unit: unit 2 begins at letter 4.
        // With six dashes behind it the code fills the first of four places.
        string code = (isPlane ? world.Rules.CH_P_M_AddPlanes_Planes_Codes : world.Rules.CH_P_M_AddMissiles_Missiles_Codes).Substring(2 * unit, 2);
        (isPlane ? world.LandReg_Planes : world.LandReg_Missiles)[from] = code + "------";
        (isPlane ? world.LandReg_Planes_MovePoints : world.LandReg_Missiles_MovePoints)[from] = 1;
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", from);
        game.Press(isPlane ? "chp switch to planes" : "chp switch to missiles");
        game.Press($"chp {weapon} button");
        game.Press($"chp {weapon} strike on {what}");
        Assert.Equal(Icons.G_Move_Strike, game.MapView.LRegs_RegMvp_Ico[to]);
        game.Selection.Region_Or_Army_Do_ClickOn("LandRegion", to);
        Assert.True(game.Panel<StrikePanel>().IsOpen);
    }

    // By unit: the gold for a strike of type 0, 1, 2 ..., and what it takes from the rings 0/1/2/3.
    const string missiles = """
        100 200 300 100 200 300 1200    20/15/10 25/18/12 33/20/12/10 34/20 50/20/10 66/30 66
        150 250 350 150 250 350 1200    24/18/12 30/20/14 40/25/14/12 45/25 66/25/15 75/35 66
        180 280 380 180 280 380 1200    30/22/20 35/25/22 45/35/16/14 55/35 75/40/25 90/45 66
        200 300 400 200 300 400 1200    36/24/20 40/30/22 50/35/18/16 50/30 70/30/20 80/40 66
        300 400 500 300 400 500 1200    38/30/22 55/35/25 50/45/22/16 65/35 80/35/25 90/50 66
        400 500 600 400 500 600 1200    46/35/22 66/40/30 60/55/30/24 75/40 90/45/35 100/60 66
        """;
    /// <summary>
    /// Each row holds as many prices as damages, so the damage of a type stands half a row behind
    /// its price. Type 1 of the first plane costs 300 and takes 42, 25 and 14 from rings 0, 1 and
    /// 2.
    /// </summary>
    const string planes = """
        200 300 500 200 300 500 1500 2000       33/22/12 42/25/14 40/24/12/10 35/22 55/22/12 70/35 66 66
        300 500 700 300 500 700 1500 2000       38/25/14 60/30/16 55/28/16/12 40/25 67/30/20 80/35 66 66
        600 800 1000 600 800 1000 1500 2000     52/33/25 80/40/25 76/38/28/16 55/35 80/40/25 80/35 66 66
        700 900 1100 700 900 1100 1500 2000     66/36/28 100/44/33 100/42/30/18 75/40 100/50/30 100/50 66 66
        """;

    /// <summary>By type, for an army and for anything else: who lies in which ring when nobody has moved the slider.</summary>
    static readonly (string Army, string Other)[] rings =
        [("--210012--", "001"), ("--21012---", "101"), ("-32100123-", "001"), ("", "001"), ("", "101"), ("", "001"), ("", "-0-"), ("", "00-")];

    /// <summary>Every unit of both ages that fly strikes everything that it can strike, in every way that is on offer.</summary>
    [Theory]
    [InlineData("missile", 0, missiles)]
    [InlineData("missile", 1, missiles)]
    [InlineData("plane", 0, planes)]
    [InlineData("plane", 1, planes)]
    public void EveryUnitStrikesEveryKindOfTarget(string weapon, int age, string table)
    {
        world.Game_Do_Set_Age(age);
        string[] units = table.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        // The row of the table is the number of the unit, so the order of rows must follow that of
        // the codes.
        for (int unit = 0; unit < units.Length; unit++)
        {
            string[] cells = units[unit].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            foreach (string what in new[] { "army", "building", "upgrade" })
            {
                // The heavy bombs of the second world war fall on buildings as they do on armies.
                int[] types = what == "army" || what == "building" && (age, weapon) == (1, "missile") && unit >= 3 ? [0, 1, 2]
                    : what == "building" ? [3, 4, 5] : weapon == "plane" ? [6, 7] : [6];
                // Here which counts the buttons on offer for this target, while type is the column
                // of the table: the second way to strike a building is usually type 4.
                for (int which = 0; which < types.Length; which++)
                {
                    int type = types[which], price = int.Parse(cells[type]);
                    int[] damage = [.. cells[cells.Length / 2 + type].Split('/').Select(int.Parse)];
                    string mask = what == "army" ? rings[type].Army : rings[type].Other;
                    // The first missile with type 0 takes 20/15/10, so "--210012--" leaves 50 50
                    // 40 35 30 30 35 40 50 50. Whatever falls below 10 is destroyed and counts as
                    // 0: a damage of 45 leaves 5, hence 0.
                    int[] left = [.. mask.Select(ring => ring == '-' ? 50 : 50 - damage[ring - '0']).Select(bar => bar < 10 ? 0 : bar)];
                    Strike(weapon, unit, what, which, price);
                    // A destroyed division or building is known by its empty type and written as
                    // 0, whatever number its bar or health still holds.
                    string found = what switch
                    {
                        "army" => string.Join(' ', Enumerable.Range(0, 10).Select(slot => Troops.Divisions_Types[slot] < 0 ? 0 : Troops.Divisions_Bars[slot])),
                        "building" => string.Join(' ', Enumerable.Range(0, 3).Select(slot => Target.Buildings_Types[slot] == "--" ? 0 : Target.Buildings_Health[slot])),
                        _ => new string(Target.Upgrades_Types),
                    };
                    // Upgrades have no bar: one that lies in a ring is gone, the others keep their
                    // letter. So "-0-" leaves "b-u" and "00-" leaves "--u".
                    Assert.Equal(what == "upgrade" ? string.Concat(mask.Select((ring, slot) => ring == '-' ? "btu"[slot] : '-')) : string.Join(' ', left), found);
                }
            }
        }
        // Checked once after all the strikes, when armies have been lost and hired again many
        // times.
        Games.CheckCounters(game);
    }

    /// <summary>
    /// Makes the target whole again before each strike, so that the damage of one doesn't add to
    /// that of the last.
    /// </summary>
    void Strike(string weapon, int unit, string what, int which, int price)
    {
        Furnish();
        // The same 50 that the expected numbers start from.
        Array.Fill(Target.Buildings_Health, 50);
        Aim(weapon, unit, what);
        game.Click("stk button strike type", which);
        // Gold is set just before firing, so the difference is the price of this strike alone.
        float gold = Gold = 50_000;
        game.Press("stk button a");
        Assert.Equal(price, gold - Gold);
        // A missile is used up and leaves its place empty; for a plane only the spent move point
        // is checked.
        Assert.Equal((weapon == "missile" ? "--------" : world.LandReg_Planes[from], 0),
            weapon == "missile" ? (world.LandReg_Missiles[from], world.LandReg_Missiles_MovePoints[from]) : (world.LandReg_Planes[from], world.LandReg_Planes_MovePoints[from]));
        // After the strike the map no longer waits for a target.
        Assert.True(game.Find("mui open pau").ShownInTree && !game.Selection.CH_P_MoveMode_IsOn);
    }

    /// <summary>An army of one division, and nobody pays for what he can't afford. A guest's army in the region doesn't fight its own war with our missiles.</summary>
    [Fact]
    public void WhoseMissileItIsSaysWhomItCanHit()
    {
        Furnish();
        for (int slot = 1; slot < 10; slot++) Troops.Divisions_Types[slot] = -1;
        // A bar of 40 is less than the 46 that this missile takes in the middle, so one hit ends
        // the division and with it the army.
        Troops.Divisions_Bars[0] = 40;
        world.Army_Do_Action(ArmyAction.Hire, from, Ground.Land);
        world.LandReg_Classes[from].Army.Owner_Currenting = slovakia;
        // The owner was written directly, which moves no counter. Both are corrected by hand, or
        // CheckCounters would find them wrong at the end.
        world.Ctrs_Armies[poland]--;
        world.Ctrs_Armies[slovakia]++;
        Aim("missile", 5, "army");
        // One less than the price of 400: the press must change nothing, neither gold nor missile,
        // and the panel stays open.
        Gold = 399;
        game.Press("stk button a");
        Assert.Equal((399, true, "b2------"), (Gold, game.Panel<StrikePanel>().IsOpen, world.LandReg_Missiles[from]));
        Gold = 400;
        game.Press("stk button a");
        Assert.Equal((0, false, "--------"), (Gold, world.LandReg_Classes[to].Army.isAlive, world.LandReg_Missiles[from]));
        // No region keeps a mark once the missile has gone.
        Assert.DoesNotContain(game.MapView.LRegs_RegMvp_Ico, mark => mark != "");
        Games.CheckCounters(game);
    }

    /// <summary>Most armies are small, and many regions have one upgrade: there it falls. On empty places nobody can send it.</summary>
    [Theory]
    [InlineData("army", 0, 1, 0)]
    [InlineData("army", 1, 4, 2)]
    [InlineData("army", 1, 10, 4)]
    [InlineData("upgrade", 0, 1, 0)]
    public void ItBeginsWhereItDoesMostDamage(string what, int type, int count, int aim)
    {
        Furnish();
        // Only the first count places stay filled. From a count of 3 on, the loop for upgrades has
        // nothing to remove.
        for (int slot = count; slot < 10; slot++) Troops.Divisions_Types[slot] = -1;
        for (int slot = count; slot < 3; slot++) world.Upgrade_Do_Remove(Target.Upgrades_Types[slot], to, slot);
        Aim("missile", 0, what);
        game.Click("stk button strike type", type);
        var slider = (Slider)game.Find("stk button slider");
        // With four divisions and type 1, aim 2 reaches all of them: 12, 18, 25 and 18.
        Assert.Equal((aim, false), (slider.Value, game.Find("stk button a").Off));
        // At its far end the strike meets only empty places unless all ten are filled, and then
        // the button must be off.
        slider.Value = slider.Highest;
        game.MUI_P_TapOn_Buttons("stk button slider");
        Assert.Equal(count < 10, game.Find("stk button a").Off);
    }

    [Fact]
    public void EveryLanguageHasRoom()
    {
        Furnish();
        var cut = new List<string>();
        // Languages without texts for the game are passed over.
        foreach (var language in Language.All.Where(language => language.OfGame.Length > 0))
        {
            game.Texts.Language_Do_Set(language.Code);
            foreach (string what in new[] { "army", "building", "upgrade" })
            {
                Aim("plane", 3, what);
                for (int which = 0; which < (what == "upgrade" ? 2 : 3); which++)
                {
                    game.Click("stk button strike type", which);
                    // Collected rather than asserted one by one, so that a failure lists all the
                    // cut texts of all languages.
                    cut.AddRange(stage.CutTexts(game).Select(text => $"{language.Code} {what} {which}: {text}"));
                }
                Return();
            }
        }
        Assert.Empty(cut);
    }

    /// <summary>
    /// Leaves in the reverse order of Aim: first the panel, then the choice of a target, then the
    /// region's page.
    /// </summary>
    void Return()
    {
        foreach (string press in (string[])["stk button b", "chp mtb move cancel button", "chp open/close"]) game.Press(press);
    }

    [Fact]
    public void ItIsDrawn()
    {
        Furnish();
        // Seven divisions with unequal bars, so that the picture shows empty places and different
        // strengths.
        for (int slot = 7; slot < 10; slot++) Troops.Divisions_Types[slot] = -1;
        (Troops.Divisions_Bars[0], Troops.Divisions_Bars[1], Troops.Divisions_Bars[2]) = (92, 74, 100);
        Aim("missile", 4, "army");
        game.Press("stk button strike type: Tactical strike");
        stage.Picture(game, "strike");
        Return();
        Target.Buildings_Health[1] = 60;
        Aim("plane", 1, "building");
        stage.Picture(game, "strike-buildings");
        Return();
        // Less than any price in the table, so this picture shows a strike that can't be paid for.
        Gold = 10;
        Aim("plane", 1, "upgrade");
        stage.Picture(game, "strike-upgrades");
    }
}
