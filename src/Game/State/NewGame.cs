/*
 * Turns a scenario and the choices of the menu into a complete Data_Game for turn 1. Build first
 * finds out from the land which countries live and how many regions each owns, and then fills the
 * record table by table. The order matters: SetCountry makes the masks and pair rows that vassals,
 * wars and pacts write into, and wars come before pacts because countries at war get no pact. The
 * rows are written by position, in the columns that the Mirror methods of World read.
 */
using Engine;

namespace Game;

/// <summary>What the player has chosen in the menu. Names and colours are those that the menu shows: they may be other than the scenario's.</summary>
public sealed record NewGame(Data_Scenario Scenario, int Map, int Age, int Difficulty, bool[] Players, bool Spectator, string[] Names, string[] Colors)
{
    /// <summary>
    /// Stands in wherever the scenario gives a negative flag, for countries and organizations
    /// alike.
    /// </summary>
    public const int NoFlag = 290;
    /// <summary>
    /// An empty mask: one dash for each of the 160 countries, where a plus at place c marks country
    /// c.
    /// </summary>
    static readonly string nobody = new('-', 160);

    /// <summary>The first turn of a new game, ready to be saved or loaded.</summary>
    public Data_Game Build(Dice dice)
    {
        // The sizes come from the map, and the scenario must have a row for each land region below
        // the first of them.
        var (land, sea) = World.RegionsOf(Map);
        var game = new Data_Game();
        int[] regions = new int[160];
        bool[] lives = new bool[160];
        // In a scenario row, 0 is the owner, 1 the owner of the army and 2 the occupant, negative
        // for none. Any of the three keeps a country alive, but only ownership counts as a region:
        // a country with nothing but an army lives with 0 regions.
        for (int r = 0; r < land; r++)
        {
            var region = Scenario.LandReg_Int_Variables[r];
            if (region[0] >= 0) regions[region[0]]++;
            if (region[0] >= 0) lives[region[0]] = true;
            if (region[2] >= 0) lives[region[2]] = true;
            if (HasArmy(r)) lives[region[1]] = true;
        }
        SetGame(game, lives);
        SetNews(game);
        SetOrganizations(game);
        // Dead countries get their rows too, since the tables are indexed by country number.
        for (int c = 0; c < 160; c++) SetCountry(game, c, lives[c], regions[c]);
        SetVassals(game, lives);
        SetLand(game, land, dice);
        SetSea(game, sea, dice);
        // Must stay before SetPacts, which looks for the war marks set here.
        SetWars(game);
        SetPacts(game);
        return game;
    }

    /// <summary>
    /// A plus alone isn't enough: without an owner the army is left out. Build relies on this when
    /// it uses the owner as an index.
    /// </summary>
    bool HasArmy(int r) => Scenario.LandReg_String_Variables[r][0].StartsWith('+') && Scenario.LandReg_Int_Variables[r][1] >= 0;

    void SetGame(Data_Game game, bool[] lives)
    {
        // The first living country, or -1 if none lives. It stays the choice for a spectator, or
        // if no chosen player is alive.
        int first = Array.FindIndex(lives, alive => alive);
        // Runs downwards so that the lowest number is assigned last: with living players 5 and 12
        // the game begins with 5.
        if (!Spectator)
            for (int c = 159; c >= 0; c--)
                if (lives[c] && Players[c]) first = c;
        // The places are those of World.MirrorGame: current country, map, age, difficulty, turn,
        // winner, game mode, data version. The rest are zeros.
        game.Game_Int_Variables = [first, Map, Age, Difficulty, 1, Spectator ? 0 : -1, Spectator ? 1 : 0, World.DataVersion, 0, 0, 0, 0, 0, 0, 0, 0];
        game.Game_String_Variables = [Spectator ? "++" : "--", ""];
    }

    static void SetNews(Data_Game game)
    {
        // The number 0 in the first column marks an entry as empty, and MirrorNews then reads no
        // further.
        for (int k = 0; k < 32; k++) (game.News_Int_Variables[k], game.News_String_Variables[k]) = (new int[16], Texts(8, ""));
    }

    void SetOrganizations(Data_Game game)
    {
        for (int o = 0; o < 64; o++)
        {
            // The flags text needs eight characters, as its last one is read even for an
            // organization that doesn't exist. One without any member doesn't count as existing.
            string flags = Scenario.Org_String_Variables[o][0], members = Scenario.Org_String_Variables[o][2];
            bool exists = flags[0] == '+' && members.Contains('+');
            char type = flags[7] is '1' or '2' ? flags[7] : '0';
            // A hidden one makes its pacts and is not there.
            string status = exists ? $"{(flags[5] == '+' ? '-' : '+')}{type}------" : "--------";
            // A list that is too short is replaced whole, so that the stored one has a character
            // for every country.
            if (members.Length < 160) members = nobody;
            game.Org_String_Variables[o] = [status, Scenario.Org_String_Variables[o][1], members, "--------", "--------", "--------", "--------", "--------"];
            int flag = Scenario.Org_Int_Variables[o][0], none = (int)Decision.None;
            // Same columns as in MirrorOrganization: the flag in 2, no decision in the four offers
            // from 3 to 6, and -1 for the identity in 15.
            game.Org_Int_Variables[o] = [-1, -1, flag < 0 ? NoFlag : flag, none, none, none, none, 0, 0, 0, 0, 0, 0, 0, 0, -1];
        }
    }

    /// <summary>
    /// Columns that must start at -1, because the 0 of a fresh array would already mean something:
    /// as a suzerain, for instance, it would be country 0.
    /// </summary>
    static readonly int[] nothingYet =
    [
        CountryInt.Suzerain, CountryInt.Opponent, CountryInt.ReasonOfCapital, CountryInt.LastRebels, CountryInt.Nation, CountryInt.RebelledAgainst, CountryInt.Goal,
        CountryInt.Formable, CountryInt.Identity, CountryInt.DependsOn, .. World.ResearchSlots.Select(slot => slot.Line),
    ];

    void SetCountry(Data_Game game, int c, bool lives, int regions)
    {
        // The scenario row holds the capital, flag, suzerain, governance and ideology in this
        // order. The suzerain is left to SetVassals, which has to know who lives.
        var scenario = Scenario.Ctr_Int_Variables[c];
        string[] texts = Texts(32, "-");
        (texts[CountryText.Status], texts[CountryText.Name], texts[CountryText.Color]) = ($"{(lives ? '+' : '-')}{(Players[c] ? '+' : '-')}+11*", Names[c], Colors[c]);
        game.Ctrs_String_Variables[c] = texts;

        int[] numbers = new int[64];
        foreach (int none in nothingYet) numbers[none] = -1;
        // A country that owns no region has no capital, whatever the scenario says.
        numbers[CountryInt.Capital] = regions > 0 ? scenario[0] : -1;
        numbers[CountryInt.Flag] = scenario[1] < 0 ? NoFlag : scenario[1];
        (numbers[CountryInt.Governance], numbers[CountryInt.Ideology], numbers[CountryInt.Id]) = (scenario[3], scenario[4], c);
        game.Ctrs_Int_Variables[c] = numbers;

        float[] stocks = new float[32];
        // Stocks grow with the regions up to a limit. Ten regions give 7000 gold, 1000 provision
        // and 1300 recruits; the limits are reached at 96, 90 and 47 regions.
        stocks[(int)Stock.Gold] = Math.Min(50000, 2000 + 500 * regions);
        stocks[(int)Stock.Provision] = Math.Min(5000, 500 + 50 * regions);
        stocks[(int)Stock.Recruits] = Math.Min(5000, 300 + 100 * regions);
        game.Ctrs_Float_Variables[c] = stocks;

        // All masks begin as the same string. That does no harm, because Mark puts a new string in
        // place of the old one.
        game.Ctrs_Diplomacy_String_Variables[c] = Texts(32, nobody);
        game.Ctrs_Diplomacy_Int_Variables[c] = Rows(160, () => new int[32]);
        game.Ctrs_Technologies_Tree[c] = Texts(32, "----");
        // Every country starts with entry 11 marked, the dead ones too.
        game.Ctrs_Technologies_Tree[c][11] = "+---";
        game.Ctrs_Events_String_Variables[c] = Rows(64, () => Texts(32, "------"));
        game.Ctrs_Events_Int_Variables[c] = Rows(64, () => new int[32]);
        game.Ctrs_Events_Float_Variables[c] = Rows(64, () => new float[32]);
    }

    void SetVassals(Data_Game game, bool[] lives)
    {
        for (int c = 0; c < 160; c++)
        {
            int suzerain = Scenario.Ctr_Int_Variables[c][2];
            // Both must live: a vassal of a dead country starts free, and its suzerain column
            // keeps the -1 from SetCountry.
            if (!lives[c] || suzerain < 0 || !lives[suzerain]) continue;
            game.Ctrs_Int_Variables[c][CountryInt.Suzerain] = suzerain;
            // Only the suzerain's mask is marked, as this tie has a direction. Tie would mark
            // both.
            Mark(game, suzerain, TieText.Vassals, c);
        }
    }

    void SetLand(Data_Game game, int count, Dice dice)
    {
        // The dice go to the people of all regions first and then give one number per region
        // below. Moving a draw changes the results of those after it.
        var people = People.Draw(Scenario, count, dice);
        game.LandReg_Int_Variables = new int[count][];
        game.LandReg_Float_Variables = new float[count][];
        game.LandReg_String_Variables = new string[count][];
        game.LandReg_Ideology_Procentage = new float[count][];
        for (int r = 0; r < count; r++)
        {
            var region = Scenario.LandReg_Int_Variables[r];
            bool army = HasArmy(r);
            // The owner is written twice, as the first and as the present one. Column 3 takes the
            // army's owner, 8 the pattern of troops and 9 the occupant, as MirrorLand reads them.
            game.LandReg_Int_Variables[r] = [region[0], region[0], 100, region[1], 1, 0, 0, 0, dice.Below(7), region[2], 0, 0, 0, 0, 0, 0];
            game.LandReg_Float_Variables[r] = [people[r].Population, people[r].Stability, people[r].WarSupport, 0, 0, 0, 0, 0];
            game.LandReg_Ideology_Procentage[r] = people[r].Ideologies;

            string[] texts = Texts(32, "");
            // Follows HasArmy and not the scenario's own mark, so an army without an owner is
            // stored as none.
            texts[LandText.Army] = army ? "+" : "-";
            (texts[LandText.Upgrades], texts[LandText.Buildings], texts[LandText.UpgradeLevels], texts[LandText.BuildingHealth]) = ("---", "------", "000", "000000000");
            (texts[LandText.ArmyTypes], texts[LandText.GarrisonTypes]) = (army ? "a0------------------" : "--------------------", "--------------------");
            // The number texts are filled even where there is no army or garrison, so each has its
            // full width. The digits must match those in MirrorArmy: 2 for ranks, 3 for bars and
            // morales, 4 for flags and homes.
            texts[LandText.ArmyRanks] = texts[LandText.GarrisonRanks] = NumberText.Places(2, _ => 0);
            texts[LandText.ArmyBars] = texts[LandText.GarrisonBars] = NumberText.Places(3, _ => 100);
            texts[LandText.ArmyFlags] = texts[LandText.GarrisonFlags] = NumberText.Places(4, _ => 0);
            texts[LandText.Missiles] = texts[LandText.Planes] = "--------";
            // An army starts with the war support of its region as morale, without the fraction:
            // 63.8 becomes 63.
            texts[LandText.ArmyMorales] = NumberText.Places(3, _ => army ? (int)people[r].WarSupport : 100);
            // The home of the troops is the region where they stand.
            texts[LandText.ArmyHomes] = NumberText.Places(4, _ => army ? r : 0);
            game.LandReg_String_Variables[r] = texts;
        }
    }

    static void SetSea(Data_Game game, int count, Dice dice)
    {
        // Rows makes a new array for each region, so the changes in the loop below touch one
        // region only.
        game.SeaReg_Int_Variables = Rows(count, () => new int[16]);
        game.SeaReg_Float_Variables = Rows(count, () => new float[4]);
        game.SeaReg_String_Variables = Rows(count, () => Texts(8, ""));
        for (int s = 0; s < count; s++)
        {
            (game.SeaReg_Int_Variables[s][SeaInt.ArmyOwner], game.SeaReg_Int_Variables[s][SeaInt.ArmyPattern]) = (-1, dice.Below(7));
            game.SeaReg_String_Variables[s][SeaText.Army] = "-";
        }
    }

    void SetWars(Data_Game game)
    {
        foreach (string[] war in Scenario.War_String_Variables)
        {
            // Text 0 of a war tells by its first character whether it takes place. Texts 2 and 3
            // are the masks of the two sides.
            if (war[0][0] != '+') continue;
            foreach (int i in Countries(war[2]))
                foreach (int j in Countries(war[3]))
                {
                    // Tie marks both directions, so a pair that an earlier war has joined is
                    // passed over and keeps the one who began that war.
                    if (Has(game, i, TieText.War, j)) continue;
                    Tie(game, i, j, TieText.War);
                    // Set and not added, so each pair at war starts at exactly -60 on both sides.
                    game.Ctrs_Diplomacy_Int_Variables[i][j][PairInt.Relations] = game.Ctrs_Diplomacy_Int_Variables[j][i][PairInt.Relations] = -60;
                    // The country from the first side counts as the one who began it, and both
                    // rows store the same number.
                    game.Ctrs_Diplomacy_Int_Variables[i][j][PairInt.WhoBeganWar] = game.Ctrs_Diplomacy_Int_Variables[j][i][PairInt.WhoBeganWar] = i;
                }
        }
    }

    // Place of the tie among the organization's flags and in a country's masks, and what it does for the relations.
    static readonly (int Flag, int Mask, int Relations)[] pacts = [(1, TieText.Alliance, 25), (2, TieText.Trade, 10), (3, TieText.Pact, 5), (4, TieText.Pass, 10)];

    void SetPacts(Data_Game game)
    {
        foreach (string[] organization in Scenario.Org_String_Variables)
        {
            string flags = organization[0];
            if (flags[0] != '+') continue;
            // Taken from the scenario, dead members included. MirrorMasks drops the marks of the
            // dead when the game is loaded.
            int[] members = [.. Countries(organization[2])];
            foreach (int i in members)
                foreach (int j in members)
                {
                    // The loops meet each pair twice, as i, j and as j, i. After a war made below,
                    // this test also stops the second meeting.
                    if (i == j || Has(game, i, TieText.War, j)) continue;
                    // Members of such an organization are at war with each other, and none of its
                    // pacts is made. Who began it is the member with the lower number, as the list
                    // is in ascending order.
                    if (flags[6] == '+')
                    {
                        Tie(game, i, j, TieText.War);
                        Relate(game, i, j, -50);
                        game.Ctrs_Diplomacy_Int_Variables[i][j][PairInt.WhoBeganWar] = game.Ctrs_Diplomacy_Int_Variables[j][i][PairInt.WhoBeganWar] = i;
                        continue;
                    }
                    foreach (var (flag, mask, relations) in pacts)
                    {
                        // A tie that exists already isn't made again, so its gain counts once per
                        // pair even with several organizations. Alliance and trade together give
                        // 25 + 10 = 35. Only the alliance is barred between suzerain and vassal.
                        if (flags[flag] != '+' || Has(game, i, mask, j) || flag == 1 && IsVassal(i, j)) continue;
                        Tie(game, i, j, mask);
                        Relate(game, i, j, relations);
                    }
                }
        }
    }

    /// <summary>
    /// Looks both ways, as either of the two may be the suzerain. It asks the scenario, so it
    /// doesn't matter whether they live.
    /// </summary>
    bool IsVassal(int i, int j) => Scenario.Ctr_Int_Variables[i][2] == j || Scenario.Ctr_Int_Variables[j][2] == i;
    static IEnumerable<int> Countries(string mask) => Enumerable.Range(0, mask.Length).Where(c => mask[c] == '+');
    static bool Has(Data_Game game, int i, int mask, int j) => game.Ctrs_Diplomacy_String_Variables[i][mask][j] == '+';

    static void Mark(Data_Game game, int i, int mask, int j)
    {
        // The reference leads to the array element itself, so the new text lands in the record and
        // not just in a local variable.
        ref string text = ref game.Ctrs_Diplomacy_String_Variables[i][mask];
        text = World.SetChar(text, j, '+');
    }

    static void Tie(Data_Game game, int i, int j, int mask)
    {
        Mark(game, i, mask, j);
        Mark(game, j, mask, i);
    }

    /// <summary>
    /// Adds to what is there, unlike SetWars, so the effects of several ties add up, the same on
    /// both sides.
    /// </summary>
    static void Relate(Data_Game game, int i, int j, int change)
    {
        game.Ctrs_Diplomacy_Int_Variables[i][j][PairInt.Relations] += change;
        game.Ctrs_Diplomacy_Int_Variables[j][i][PairInt.Relations] += change;
    }

    static string[] Texts(int count, string text)
    {
        string[] texts = new string[count];
        Array.Fill(texts, text);
        return texts;
    }

    /// <summary>
    /// Calls make once per row. Filling the array with a single result, as Texts does with a
    /// string, would give all rows the same array, and a change in one would show in all.
    /// </summary>
    static T[] Rows<T>(int count, Func<T> make)
    {
        var rows = new T[count];
        for (int i = 0; i < count; i++) rows[i] = make();
        return rows;
    }
}
