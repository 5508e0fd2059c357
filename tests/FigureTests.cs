/*
 * Plays fifty turns without a screen, adds a war, occupations and a goal, then loads that world
 * into the game screen and compares the texts of the country panel with sums made here from
 * regions, treaties and rule tables. The constructor prepares all this, and the single test then
 * walks through the cards and pages. Small helpers such as Owned, Ruled and Ties do the counting,
 * while Texts and Rows gather what is shown. The checks share one open panel, so their order
 * matters: the pages behind the title buttons rely on the tab that CheckIdentity chose.
 */
using Engine;
using Game;
using Xunit;

namespace Tests;

/// <summary>
/// After fifty turns every figure of the country panel is what a patient player would count on the map, in the treaties and in the tables.
/// Nothing here asks the counters that the panel reads.
/// </summary>
public sealed class FigureTests : IDisposable
{
    const int own = russia;
    /// <summary>
    /// The order must be that of the results of Ties, as the two are compared place by place.
    /// </summary>
    static readonly string[] ties = ["gi:laurels", "gi:crossed-chains", "gi:shaking-hands", "gi:trade", "gi:crossed-swords"];
    /// <summary>
    /// The place of an icon here is also the index of its stock in Ctrs_Float_Variables: gold 0,
    /// food 1, recruits 2.
    /// </summary>
    static readonly string[] stocks = [Icons.G_Ico_Gold, Icons.G_Ico_Food, Icons.G_Ico_Recruits];
    readonly TestStage stage = new();
    readonly GamePlayScr game;
    readonly int[] land, living;

    /// <summary>
    /// Reads the loaded game, so the helpers below work only after the constructor has set the
    /// field.
    /// </summary>
    World World => game.World;
    CountryPanel Panel => game.Panel<CountryPanel>();

    public FigureTests()
    {
        // The same seed goes into the record and the dice, to make the fifty turns repeatable.
        var world = Games.Alone(Games.Record(map: 0, scenario: 0, seed: 6), new Dice(6), isNew: true);
        for (int turn = 0; turn < 50; turn++) world.PlayTurn();
        // So that no figure is nothing.
        int enemy = Enumerable.Range(0, World.Scene_NumberOf_Countries).First(c => c != own && world.Ctrs_Regions_DeJure[c] > 5 && world.Ctrs_Is_VassalOf[c] < 0);
        world.SendOffer(own, enemy, Offer.Declaration(Issue.War));
        Assert.True(world.Ctrs_Classes[own].Octrs_Has_War[enemy]);
        // Up to three regions that the country owns, without its capital. The list is complete
        // before the loops below begin to change occupants.
        int[] Some(int owner) => [.. Enumerable.Range(0, world.Scene_NumberOf_Regions_Land).Where(r => world.LandReg_Owner_Currenting[r] == owner && r != world.CapitalOf(owner)).Take(3)];
        foreach (int r in Some(own)) world.Region_Do_Occupy(r, enemy);
        foreach (int r in Some(enemy)) world.Region_Do_Occupy(r, own);
        world.Country_Do_Add_Goal(own, CountryGoalType.TerritorialExpansion, world.AimsFor(own, CountryGoalType.TerritorialExpansion)[0], -1, -1, -1);
        (world.Ctrs_isPlayer[own], world.Scene_Country_Currenting_ID) = (true, own);

        // From here on the checks look at the world restored from the store, not at the local one
        // that played the turns.
        game = GamePlayScr.Saved(stage.Stage, world.Store(), slot: 1, new Dice(1));
        game.MUI_P_TapOn_Buttons("act open/close");
        game.Click("mui open country");
        land = [.. Enumerable.Range(0, World.Scene_NumberOf_Regions_Land)];
        // In rising order of country number, which CheckRows expects of the rows on the screen.
        living = [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Where(c => World.Ctrs_isAlive[c])];
    }

    public void Dispose() => stage.Dispose();

    // What the map, the treaties and the stocks say.
    int Owned(int c) => land.Count(r => World.LandReg_Owner_Currenting[r] == c);
    /// <summary>
    /// Lost regions still count in Owned: ten owned with three occupied are 10 and 3, not 7 and 3.
    /// </summary>
    int Lost(int c) => land.Count(r => World.LandReg_Owner_Currenting[r] == c && World.LandReg_Occupant_Current[r] >= 0);
    /// <summary>
    /// An occupied region counts for its occupant and no longer for its owner. A country that owns
    /// ten, has lost three and holds three of the enemy's rules ten.
    /// </summary>
    int[] Ruled(int c) => [.. land.Where(r => World.LandReg_Occupant_Current[r] == c || World.LandReg_Owner_Currenting[r] == c && World.LandReg_Occupant_Current[r] < 0)];
    int Armies(int c) => World.AllRegions.Count(region => region.Army.IsOf(c));
    /// <summary>
    /// Rounds down, but forgives the small errors of float sums: a mean of 56.99995 becomes 57 and
    /// not 56. The country must rule at least one region, or there is nothing to divide by.
    /// </summary>
    int Average(int c, float[] mood) => (int)Math.Floor(Ruled(c).Sum(r => (double)mood[r]) / Ruled(c).Length + 1e-4);
    /// <summary>
    /// Organizations, vassals, alliances, trade and wars, as texts. The last four count living
    /// countries only.
    /// </summary>
    string[] Ties(int c) =>
    [
        $"{Enumerable.Range(0, World.Scene_NumberOf_Organizations).Count(o => World.Org_Classes[o].HasMember(c))}",
        $"{living.Count(other => World.Ctrs_Is_VassalOf[other] == c)}",
        $"{living.Count(other => World.Ctrs_Classes[c].Octrs_Has_Alliance[other])}",
        $"{living.Count(other => World.Ctrs_Classes[c].Octrs_Has_Trade[other])}",
        $"{living.Count(other => World.Ctrs_Classes[c].Octrs_Has_War[other])}",
    ];

    static string Spaced(double number) => ((long)number).ToString("#,0", Label.Spaces);

    /// <summary>
    /// Leaves out empty and hidden labels, so texts of pages that aren't open can't satisfy a
    /// check.
    /// </summary>
    static string[] Texts(Node under) => [.. Hand.All(under).OfType<Label>().Where(label => label.ShownInTree && label.Text != "").Select(label => label.Text)];
    IEnumerable<Choice> Rows(string sends) => Hand.All(game.Scene).OfType<Choice>().Where(row => row.Sends == sends && row.ShownInTree);

    [Fact]
    public void EveryFigureIsThatOfTheWorld()
    {
        foreach (int c in living) CheckCard(c);
        CheckIdentity();
        CheckEconomics();
        CheckTechnologies();
        CheckLaws();
        CheckVassals();
        CheckGoal();
        CheckCountries();
        CheckNews();
        CheckOrganizations();
    }

    /// <summary>
    /// The player's country has a card of its own with stocks; for others the panel must first go
    /// to the country, and the card shows its relation to the player instead.
    /// </summary>
    void CheckCard(int c)
    {
        var card = c == own ? Panel.OwnCard : Panel.OtherCard;
        if (c != own) Panel.GoTo(c);
        string[] shown = [.. new[] { "gi:scales", "gi:star-medal", "ph:map-trifold-fill", "gi:flying-flag" }.Concat(ties).Select(icon => Hand.Beside(card.Main, icon)[0])];
        // The loss stands on a second line of the same text, as in "10\n-3", and is missing
        // altogether when nothing is lost.
        string lost = Lost(c) > 0 ? $"\n-{Lost(c)}" : "";
        Assert.Equal((string[])[$"{Average(c, World.LandReg_Stability)}", $"{Math.Round(World.Ctrs_Reputation[c], 1)}", $"{Owned(c)}{lost}", $"{Armies(c)}", .. Ties(c)], shown);
        if (c != own) Assert.Equal($"{World.Ctrs_Classes[c].Octrs_Relations[own]}", Hand.Beside(card.Main, "ph:chats-circle-fill")[0]);
        else
            for (int stock = 0; stock < 3; stock++)
                Assert.Equal(Spaced(World._Data.Ctrs_Float_Variables[own][stock]), Hand.Beside(card.Main, stocks[stock])[0]);
    }

    void CheckIdentity()
    {
        game.Click("mtb", 0);
        game.Click("gvm title button", 0);
        // One label holds several facts, a line each; it is found by the word for population and
        // split, so that each fact can be compared as a whole line.
        string[] texts = Texts(game.Panel<IdentityPage>().Main), facts = texts.First(text => text.Contains(game.Texts[Fact.Population], StringComparison.Ordinal)).Split('\n');
        var country = World.Ctrs_Classes[own];
        double souls = double.Parse(facts.Single(fact => fact.StartsWith(game.Texts[Fact.Population], StringComparison.Ordinal))[game.Texts[Fact.Population].Length..].Replace(" ", ""));
        // Compares the ratio, since the sum of many floats isn't exact: at twelve million people a
        // difference of 120 still passes.
        Assert.Equal(1, souls / Ruled(own).Sum(r => (double)World.LandReg_Population[r]), 1e-5);
        Assert.Contains($"{game.Texts[Fact.Stability]}{Average(own, World.LandReg_Stability)}%", facts);
        Assert.Contains($"{game.Texts[Fact.WarSupport]}{Average(own, World.LandReg_WarSupport)}%", facts);
        Assert.Contains($"{game.Texts[Fact.TiredOfTaxes]}{country.Ctr_TiredOf_taxes}%", facts);
        // Sums the values of each ideology over the ruled regions. The share is cut to a whole
        // percent, so 3.9 is expected as 3, and ideologies below one percent aren't looked for.
        double[] people = [.. Enumerable.Range(0, 5).Select(ideology => Ruled(own).Sum(r => (double)World._Data.LandReg_Ideology_Procentage[r][ideology]))];
        for (int i = 0; i < 5; i++)
            if ((int)(people[i] / people.Sum() * 100) is > 0 and var percent) Assert.Contains($"{game.Texts.Ideologies_All_ism_Ss[i]} ({percent})", texts);
    }

    /// <summary>
    /// Works out the income of a turn anew, line by line, from the rule tables and the multipliers
    /// of government and ideology. Occupied land of others counts as own here, since Ruled supplies
    /// the regions.
    /// </summary>
    void CheckEconomics()
    {
        game.Click("gvm title button", 1);
        var governance = (GovernanceType)World.Ctrs_ID_Of_SubGovernance[own];
        var ideology = (IdeologyType)World.Ctrs_ID_Of_SubIdeology[own];
        // The codes are written as one run of letters, two for each building: "abcd" gives "ab"
        // and "cd". The place of a pair is the index into the profit tables.
        string[] codes = [.. World.Rules.CH_P_M_BuldBuildings_Buildings_Codes.Chunk(2).Select(letters => new string(letters))];
        // A code that isn't in the list gets -1 from IndexOf and is dropped, as it would have no
        // place in the tables.
        int[] buildings = [.. Ruled(own).SelectMany(r => World.LandReg_Classes[r].Buildings_Types).Select(code => Array.IndexOf(codes, code)).Where(building => building >= 0)];
        int[] divisions = [.. World.AllRegions.Where(region => region.Army.IsOf(own)).SelectMany(region => region.Army.Divisions_Types).Where(type => type >= 0)];
        // Trade pays by the regions that the partners rule, not by the number of partners: two
        // with 10 and 15 regions count as 25.
        int partners = living.Where(other => World.Ctrs_Classes[own].Octrs_Has_Trade[other]).Sum(other => Ruled(other).Length), regions = Ruled(own).Length;
        double people = ideology == IdeologyType.Democracy ? 1.3 : 1, army = governance == GovernanceType.Monarchy ? .75 : 1, reserve = governance == GovernanceType.Theocracy ? .75 : 1;
        // The two bonuses multiply: a liberal parliament gets 1.1 * 1.3 = 1.43.
        double trade = (governance == GovernanceType.Parliament ? 1.1 : 1) * (ideology == IdeologyType.Liberalism ? 1.3 : 1);
        double taxes = governance switch { GovernanceType.Republic => 1.25, GovernanceType.Parliament => 1.1, _ => 1 };
        // Stays a fraction, so 250 recruits cost two and a half times the price of a hundred.
        double hundreds = World._Data.Ctrs_Float_Variables[own][2] / 100;
        // Indexed by the level of the law, which the world keeps as a digit character: '2' - '0'
        // is 2. Level 0 brings nothing.
        float[] byTax = [0, World.Rules.B_Profit_Laws_Gold_I, World.Rules.B_Profit_Laws_Gold_II, World.Rules.B_Profit_Laws_Gold_III],
            byDraft = [0, World.Rules.B_Profit_Laws_Recruits_I, World.Rules.B_Profit_Laws_Recruits_II, World.Rules.B_Profit_Laws_Recruits_III];
        // Buildings, trade, laws, army and reserve, in the order of the icons below. The columns
        // are gold, provision and recruits, except that laws give no provision: their second
        // number is recruits. Upkeep is negative, so that the total is a plain sum.
        double[][] expected =
        [
            [people * buildings.Sum(b => World.Rules.B_Profit_Buildings_Gold[b]),
                people * buildings.Sum(b => World.Rules.B_Profit_Buildings_Provision[b]), buildings.Sum(b => World.Rules.B_Profit_Buildings_Recruits[b])],
            [trade * partners * World.Rules.B_Profit_Trade_Gold, trade * partners * World.Rules.B_Profit_Trade_Provision],
            [taxes * regions * byTax[World.Ctrs_Is_Law_Taxes[own] - '0'], regions * byDraft[World.Ctrs_Is_Law_Recruits[own] - '0']],
            [-army * divisions.Sum(type => World.Rules.B_Price_Troops_Maintance_Gold[type]), -army * divisions.Sum(type => World.Rules.B_Price_Troops_Maintance_Provision[type])],
            [-reserve * hundreds * World.Rules.B_Price_100_Recruits_Maintance_Gold, -reserve * hundreds * World.Rules.B_Price_100_Recruits_Maintance_Provision],
        ];
        string[] lines = ["gi:factory", "gi:trade", "gi:scroll-quill", "gi:flying-flag", "gi:brodie-helmet", "ph:caret-double-right-bold"];
        // The first text beside an icon is skipped; the others must be numbers once their spaces
        // are gone.
        double[][] shown = [.. lines.Select(icon => Hand.Beside(game.Panel<EconomicsPage>().Main, icon)[1..].Select(text => double.Parse(text.Replace(" ", ""))).ToArray())];
        double[] gold = [.. expected.Select(line => line[0])], provision = [expected[0][1], expected[1][1], expected[3][1], expected[4][1]];
        expected = [.. expected, [gold.Sum(), provision.Sum(), expected[0][2] + expected[2][1]]];
        // A difference of up to 1 is allowed, which leaves room for rounding on the screen.
        for (int line = 0; line < lines.Length; line++)
            for (int i = 0; i < expected[line].Length; i++) Assert.True(Math.Abs(expected[line][i] - shown[line][i]) <= 1, $"{lines[line]} {i}: {shown[line][i]}, should be {expected[line][i]}");
    }

    void CheckTechnologies()
    {
        game.Click("gvm title button", 2);
        // Buttons run through the tree in rows of three: step 7 is row 2, column 1. Only the
        // different pairs of state and colour are kept.
        var byState = Rows("gvm m3 technology button").Select((button, step) => (State: World._Data.Ctrs_Technologies_Tree[own][step / 3][step % 3], button.Color)).Distinct().ToArray();
        // As many pairs as states means that no state has two colours; as many pairs as colours,
        // below, means that no two states share one.
        Assert.Equal(byState.Select(one => one.State).Distinct().Count(), byState.Length);
        Assert.Equal(byState.Select(one => one.Color).Distinct().Count(), byState.Length);
    }

    void CheckLaws()
    {
        game.Click("gvm title button", 3);
        Assert.Equal(World.Ctrs_Is_Law_Taxes[own] - '0', ((Slider)game.Find("gvm m4 change taxes")).Value);
        Assert.Equal(World.Ctrs_Is_Law_Recruits[own] - '0', ((Slider)game.Find("gvm m4 change recruits")).Value);
    }

    void CheckGoal()
    {
        game.Click("gvm title button", 7);
        // For the territorial goal set in the constructor this number is a land zone, and the goal
        // counts the regions of that zone.
        int zone = World.Ctrs_Classes[own].Ctr_Goal_ID_Of_Int1;
        int[] regions = [.. land.Where(r => World.Map.Lregs_LandZones_IDs[r] == zone && World.LandReg_Owner_Currenting[r] != -2)];
        // An occupied region isn't held, even though its owner stays the same. With 4 held of 7
        // the page must say "> 4 / 7" twice and "> 3" for the rest.
        int held = regions.Count(r => World.LandReg_Owner_Currenting[r] == own && World.LandReg_Occupant_Current[r] < 0);
        string[] texts = [.. Texts(game.Panel<GoalsPage>().Main).SelectMany(text => text.Split('\n'))];
        Assert.Equal(2, texts.Count(text => text.EndsWith($"> {held} / {regions.Length}", StringComparison.Ordinal)));
        Assert.Contains(texts, text => text.EndsWith($"> {regions.Length - held}", StringComparison.Ordinal));
    }

    void CheckVassals()
    {
        game.Click("gvm title button", 6);
        CheckRows("gvm m7 vassal", [.. living.Where(c => World.Ctrs_Is_VassalOf[c] == own)]);
    }

    /// <summary>
    /// Expects the rows in the order of the given countries. Names are compared first, so that the
    /// pairs made by Zip below belong together. An empty list fails, so the player must have a
    /// vassal when the vassal page is checked.
    /// </summary>
    void CheckRows(string sends, int[] countries)
    {
        var rows = Rows(sends).ToArray();
        Assert.NotEmpty(rows);
        Assert.Equal(countries.Select(World.Country_Do_Return_Name), rows.Select(row => row.Words?.Text));
        foreach (var (c, row) in countries.Zip(rows))
        {
            // In a row the loss is a label of its own after the relation, unlike on the card,
            // where it shares the text of the regions.
            string[] lost = Lost(c) > 0 ? [$"\n-{Lost(c)}"] : [];
            Assert.Equal([$"{Owned(c)}", $"{Armies(c)}", $"{World.Ctrs_Classes[c].Octrs_Relations[own]}", .. lost], Texts(row).Where(text => text != row.Words?.Text));
        }
    }

    void CheckCountries()
    {
        game.Click("mtb", 3);
        CheckRows("dil country", living);
        game.Click("dil country", own);
        Assert.Equal(Ties(own), ties.Select(icon => Hand.Beside(game.Panel<CountryListPage>().Main, icon)[0]));
    }

    void CheckNews()
    {
        game.Click("mtb", 1);
        // Empty places among the news have no row, so they must go before the news are paired with
        // the rows.
        int[] news = [.. Enumerable.Range(0, World.Scene_NumberOf_News).Where(n => World.News_Classes[n].Kind != NewsKind.None)];
        var rows = Rows("nwl news button").ToArray();
        Assert.Equal(news.Length, rows.Length);
        Assert.NotEmpty(news);
        foreach (var (n, row) in news.Zip(rows))
            Assert.Equal([$"{World.News_Classes[n].Votes.Count(vote => vote == '+')}", $"{World.News_Classes[n].Votes.Count(vote => vote == '-')}"], Texts(row)[^2..]);
        game.Pointer.Press(rows[0]);
        // Votes are indexed by country. Whoever is neither for nor against counts as undecided: of
        // 40 living countries with 12 for and 5 against, 23 are.
        int For(char vote) => living.Count(c => World.News_Classes[news[0]].Votes[c] == vote);
        int[] opinions = [For('+'), For('-'), living.Length - For('+') - For('-')];
        Assert.Equal(opinions.Select(count => $"{count}"), ((string[])["nwm vote up", "nwm vote down", "nwm vote none"]).Select(sends => Texts(game.Find(sends))[^1]));
    }

    void CheckOrganizations()
    {
        game.Click("mtb", 2);
        // Goes through living organizations only. Each needs a living member, since Average throws
        // on an empty sequence.
        int[] alive = [.. Enumerable.Range(0, World.Scene_NumberOf_Organizations).Where(o => World.Org_Classes[o].Is_Alive)];
        Assert.Equal(alive.Length, Rows("orl organization").Count());
        foreach (int o in alive)
        {
            game.Click("orl organization", o);
            int[] members = [.. living.Where(c => World.Org_Classes[o].HasMember(c))];
            string[] facts = [.. Texts(game.Panel<OrganizationsPage>().Main).SelectMany(text => text.Split('\n'))];
            Assert.Contains($"{game.Texts[Fact.Members]}{members.Length}", facts);
            // The mean is cut, not rounded: 61.7 is expected as 61.
            Assert.Contains($"{game.Texts[Fact.Reputation]}{(int)members.Average(c => (double)World.Ctrs_Reputation[c])}", facts);
            Assert.Equal(members.Length, Rows("orm member").Count());
        }
    }
}
