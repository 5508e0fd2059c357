/*
 * Builds the complete record of a first turn from a scenario and the choices in the menu, in the
 * layout that World's Mirror methods read. Build first finds out which countries live, then fills
 * the record step by step. The order matters: SetCountry makes the rows and masks that SetVassals,
 * SetWars and SetPacts write into, and wars come before pacts because a pair at war gets no pact.
 * Land and sea draw from the same dice in turn, so moving a draw changes the game that a given row
 * of throws yields.
 */
using Engine;

namespace Rules;

/// <summary>What the player has chosen in the menu. Names and colours are those that the menu shows: they may be other than the scenario's.</summary>
public sealed record NewGame(Data_Scenario Scenario, int Map, int Age, int Difficulty, bool[] Players, bool Spectator, string[] Names, string[] Colors)
{
    /// <summary>
    /// A mask with one dash for each country, so that any country's number is a valid place in it.
    /// </summary>
    static readonly string nobody = new('-', World.Scene_NumberOf_Countries);

    /// <summary>The first turn of a new game, ready to be saved or loaded.</summary>
    public Data_Game Build(Dice dice)
    {
        var (land, sea) = World.RegionsOf(Map);
        var game = new Data_Game();
        // Counts owned regions only, while lives also takes in occupants and owners of armies. A
        // country that owns nothing but occupies one region therefore lives with a count of 0, and
        // SetCountry gives it no capital.
        int[] regions = new int[World.Scene_NumberOf_Countries];
        bool[] lives = new bool[World.Scene_NumberOf_Countries];
        for (int r = 0; r < land; r++)
        {
            var region = Scenario.LandReg_Int_Variables[r];
            if (region[ScenarioLandInt.Owner] is >= 0 and var owner) (regions[owner], lives[owner]) = (regions[owner] + 1, true);
            if (region[ScenarioLandInt.Occupant] is >= 0 and var occupant) lives[occupant] = true;
            // HasArmy has already made sure that the army's owner is not negative, so it can be
            // used as an index.
            if (HasArmy(r)) lives[region[ScenarioLandInt.ArmyOwner]] = true;
        }
        SetGame(game, lives);
        SetNews(game);
        SetOrganizations(game);
        // Dead countries get full rows too, because the masks and pair rows are indexed by country
        // number whether or not the country lives.
        for (int c = 0; c < World.Scene_NumberOf_Countries; c++) SetCountry(game, c, lives[c], regions[c]);
        SetVassals(game, lives);
        SetLand(game, land, dice);
        SetSea(game, sea, dice);
        SetWars(game);
        SetPacts(game);
        return game;
    }

    /// <summary>
    /// An army needs both the mark and an owner. SetLand asks the same question, so an army that is
    /// placed there has an owner who was counted as living.
    /// </summary>
    bool HasArmy(int r) => Scenario.LandReg_String_Variables[r][ScenarioLandText.Army].StartsWith('+') && Scenario.LandReg_Int_Variables[r][ScenarioLandInt.ArmyOwner] >= 0;

    void SetGame(Data_Game game, bool[] lives)
    {
        // The first living country is the fallback, used for a spectator and when no chosen player
        // lives. It is -1 if nobody lives at all.
        int first = Array.FindIndex(lives, alive => alive);
        // Counting down lets the lowest number win, since each hit replaces the one before: with
        // living players 4 and 9 the result is 4. Country 159 must exist in both arrays.
        if (!Spectator)
            for (int c = 159; c >= 0; c--)
                if (lives[c] && Players[c]) first = c;
        int[] numbers = game.Game_Int_Variables = new int[16];
        (numbers[GameInt.Current], numbers[GameInt.Turn], numbers[GameInt.Version]) = (first, 1, World.DataVersion);
        (numbers[GameInt.Map], numbers[GameInt.Age], numbers[GameInt.Difficulty]) = (Map, Age, Difficulty);
        (numbers[GameInt.Mode], numbers[GameInt.Winner]) = Spectator ? (GameMode.Watching, 0) : (GameMode.Playing, -1);
        // MirrorGame reads the first of these two texts back as Scene_Game_Params.
        game.Game_String_Variables = [Spectator ? "++" : "--", ""];
    }

    static void SetNews(Data_Game game)
    {
        // Each entry gets arrays of its own, because MirrorNews later writes into them one entry
        // at a time.
        for (int k = 0; k < 32; k++) (game.News_Int_Variables[k], game.News_String_Variables[k]) = (new int[16], Texts(8, ""));
    }

    void SetOrganizations(Data_Game game)
    {
        for (int o = 0; o < 64; o++)
        {
            string[] texts = Scenario.Org_String_Variables[o];
            string marks = texts[ScenarioOrganizationText.Status], members = texts[ScenarioOrganizationText.Members];
            // An organization without a single member does not exist in the new game, whatever its
            // mark says.
            bool exists = marks[ScenarioOrganizationStatus.Exists] == '+' && members.Contains('+');
            var type = (OrganizationType)marks[ScenarioOrganizationStatus.Type];
            // Any other character in the scenario's type place is taken as a union, so the status
            // holds one of three known types.
            if (type is not (OrganizationType.Military or OrganizationType.Defensive)) type = OrganizationType.Union;
            // A hidden one makes its pacts and is not there.
            string status = exists ? $"{(marks[ScenarioOrganizationStatus.Hidden] == '+' ? '-' : '+')}{(char)type}------" : "--------";
            // A list too short to be indexed by every country is replaced by the empty mask.
            if (members.Length < World.Scene_NumberOf_Countries) members = nobody;
            game.Org_String_Variables[o] = [status, texts[ScenarioOrganizationText.Name], members, "--------", "--------", "--------", "--------", "--------"];

            int flag = Scenario.Org_Int_Variables[o][ScenarioOrganizationInt.Flag];
            int[] numbers = game.Org_Int_Variables[o] = new int[16];
            // A new array holds zeros, so each slot that needs another start value is set by hand:
            // Founder and the slot behind it get -1, and the four offers get no decision.
            // MirrorOrganization loads the offers from these same slots.
            Array.Fill(numbers, -1, OrganizationInt.Founder, 2);
            numbers[OrganizationInt.Flag] = flag < 0 ? World.NoFlag : flag;
            Array.Fill(numbers, (int)Decision.None, OrganizationInt.Offers, 4);
            numbers[OrganizationInt.Identity] = -1;
        }
    }

    /// <summary>
    /// Slots that must start at -1, because 0 is itself a valid number: a suzerain of 0 would be
    /// country 0. The line of each research slot is added from World's own list, so a new slot
    /// there is covered here too.
    /// </summary>
    static readonly int[] nothingYet =
    [
        CountryInt.Suzerain, CountryInt.Opponent, CountryInt.ReasonOfCapital, CountryInt.LastRebels, CountryInt.Nation, CountryInt.RebelledAgainst, CountryInt.Goal,
        CountryInt.Formable, CountryInt.Identity, CountryInt.DependsOn, .. World.ResearchSlots.Select(slot => slot.Line),
    ];

    /// <summary>
    /// The number of regions decides on the capital and the starting stocks; lives decides just the
    /// first mark of the status.
    /// </summary>
    void SetCountry(Data_Game game, int c, bool lives, int regions)
    {
        var scenario = Scenario.Ctr_Int_Variables[c];
        string[] texts = Texts(32, "-");
        (texts[CountryText.Status], texts[CountryText.Name], texts[CountryText.Color]) = ($"{(lives ? '+' : '-')}{(Players[c] ? '+' : '-')}+11*", Names[c], Colors[c]);
        // The status above has the six places that MirrorCountry writes: alive, player, recruits,
        // the two laws at 1, and the star. Texts that are not named stay "-".
        game.Ctrs_String_Variables[c] = texts;

        int[] numbers = new int[64];
        // This comes before the single values below, which may replace a -1. SetVassals does so
        // later for the suzerain.
        foreach (int none in nothingYet) numbers[none] = -1;
        // A country that owns no region gets no capital, even if the scenario names one.
        numbers[CountryInt.Capital] = regions > 0 ? scenario[ScenarioCountryInt.Capital] : -1;
        numbers[CountryInt.Flag] = scenario[ScenarioCountryInt.Flag] is >= 0 and var flag ? flag : World.NoFlag;
        (numbers[CountryInt.Governance], numbers[CountryInt.Ideology], numbers[CountryInt.Id]) = (scenario[ScenarioCountryInt.Governance], scenario[ScenarioCountryInt.Ideology], c);
        numbers[CountryInt.ChoiceOfColor] = scenario[ScenarioCountryInt.ChoiceOfColor];
        game.Ctrs_Int_Variables[c] = numbers;

        float[] stocks = new float[32];
        // Each stock is a base plus an amount per region up to a limit. Ten regions give 7000
        // gold, 1000 provision and 1300 recruits; gold reaches its limit at 96 regions, provision
        // at 90 and recruits at 47.
        stocks[(int)Stock.Gold] = Math.Min(50000, 2000 + 500 * regions);
        stocks[(int)Stock.Provision] = Math.Min(5000, 500 + 50 * regions);
        stocks[(int)Stock.Recruits] = Math.Min(5000, 300 + 100 * regions);
        game.Ctrs_Float_Variables[c] = stocks;

        // The masks must have full length from the start, because Has and Mark index them by
        // country.
        game.Ctrs_Diplomacy_String_Variables[c] = Texts(32, nobody);
        // Rows calls the function for each row, so every pair has its own array. One shared array
        // would let a change for one country show up for all.
        game.Ctrs_Diplomacy_Int_Variables[c] = Rows(World.Scene_NumberOf_Countries, () => new int[32]);
        game.Ctrs_Technologies_Tree[c] = Texts(32, "----");
        game.Ctrs_Technologies_Tree[c][(int)TechnologyLine.TroopsOfClass1] = "+---";
        game.Ctrs_Events_String_Variables[c] = Rows(64, () => Texts(32, "------"));
        game.Ctrs_Events_Int_Variables[c] = Rows(64, () => new int[32]);
        game.Ctrs_Events_Float_Variables[c] = Rows(64, () => new float[32]);
    }

    void SetVassals(Data_Game game, bool[] lives)
    {
        for (int c = 0; c < World.Scene_NumberOf_Countries; c++)
        {
            int suzerain = Scenario.Ctr_Int_Variables[c][ScenarioCountryInt.Suzerain];
            // A tie needs both sides alive. Otherwise the suzerain stays at the -1 that SetCountry
            // has set.
            if (!lives[c] || suzerain < 0 || !lives[suzerain]) continue;
            game.Ctrs_Int_Variables[c][CountryInt.Suzerain] = suzerain;
            // Marked on the suzerain's side only, unlike the ties of SetWars and SetPacts: the
            // vassal's side is the number in the line above.
            Mark(game, suzerain, TieText.Vassals, c);
        }
    }

    void SetLand(Data_Game game, int count, Dice dice)
    {
        // People are drawn for all regions at once, before the loop throws for the army patterns.
        var people = People.Draw(Scenario, count, dice);
        game.LandReg_Int_Variables = new int[count][];
        game.LandReg_Float_Variables = new float[count][];
        game.LandReg_String_Variables = new string[count][];
        game.LandReg_Ideology_Procentage = new float[count][];
        for (int r = 0; r < count; r++)
        {
            var region = Scenario.LandReg_Int_Variables[r];
            bool army = HasArmy(r);
            int[] numbers = game.LandReg_Int_Variables[r] = new int[16];
            // The first owner and the present one start out the same; an occupant is kept apart
            // and does not change the owner.
            numbers[LandInt.FirstOwner] = numbers[LandInt.Owner] = region[ScenarioLandInt.Owner];
            (numbers[LandInt.Occupant], numbers[LandInt.OwnerSince]) = (region[ScenarioLandInt.Occupant], 100);
            (numbers[LandInt.ArmyOwner], numbers[LandInt.ArmyMoves], numbers[LandInt.ArmyPattern]) = (region[ScenarioLandInt.ArmyOwner], 1, dice.Below(7));
            game.LandReg_Float_Variables[r] = [people[r].Population, people[r].Stability, people[r].WarSupport, 0, 0, 0, 0, 0];
            game.LandReg_Ideology_Procentage[r] = people[r].Ideologies;

            string[] texts = Texts(32, "");
            // An army starts as one division of type "a0" in slot 0, with nine empty slots after
            // it. Twenty characters make ten slots of two, as TroopType reads them.
            texts[LandText.Army] = army ? "+" : "-";
            (texts[LandText.Upgrades], texts[LandText.Buildings], texts[LandText.UpgradeLevels], texts[LandText.BuildingHealth]) = ("---", "------", "000", "000000000");
            (texts[LandText.ArmyTypes], texts[LandText.GarrisonTypes]) = (army ? "a0------------------" : "--------------------", "--------------------");
            texts[LandText.ArmyRanks] = texts[LandText.GarrisonRanks] = NumberText.Places(2, _ => 0);
            // Ten times "100", thirty characters, also for empty slots, so that each slot has a
            // number to be read.
            texts[LandText.ArmyBars] = texts[LandText.GarrisonBars] = NumberText.Places(3, _ => 100);
            texts[LandText.ArmyFlags] = texts[LandText.GarrisonFlags] = NumberText.Places(4, _ => 0);
            texts[LandText.Missiles] = texts[LandText.Planes] = "--------";
            // The division takes its morale from the region's support for war, without the
            // fraction, and its home below is the region where it stands.
            texts[LandText.ArmyMorales] = NumberText.Places(3, _ => army ? (int)people[r].WarSupport : 100);
            texts[LandText.ArmyHomes] = NumberText.Places(4, _ => army ? r : 0);
            game.LandReg_String_Variables[r] = texts;
        }
    }

    /// <summary>
    /// The sea starts without armies. The texts of their divisions can stay empty, because
    /// MirrorArmy stops at the "-" before it reads them.
    /// </summary>
    static void SetSea(Data_Game game, int count, Dice dice)
    {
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
            if (war[ScenarioWarText.Status][0] != '+') continue;
            foreach (int i in Countries(war[ScenarioWarText.SideA]))
                foreach (int j in Countries(war[ScenarioWarText.SideB]))
                {
                    // Two wars may set the same countries against each other. The first one listed
                    // counts, and so the country named as having begun it stays.
                    if (Has(game, i, TieText.War, j)) continue;
                    Tie(game, i, j, TieText.War);
                    // Relations are set to -60 here and not added to, the same in both rows. The
                    // country from side A is noted as the one that began the war.
                    game.Ctrs_Diplomacy_Int_Variables[i][j][PairInt.Relations] = game.Ctrs_Diplomacy_Int_Variables[j][i][PairInt.Relations] = -60;
                    game.Ctrs_Diplomacy_Int_Variables[i][j][PairInt.WhoBeganWar] = game.Ctrs_Diplomacy_Int_Variables[j][i][PairInt.WhoBeganWar] = i;
                }
        }
    }

    // Place of the tie in the organization's status and in a country's masks, and what it does for the relations.
    static readonly (int Mark, int Mask, int Relations)[] pacts =
    [
        (ScenarioOrganizationStatus.Alliance, TieText.Alliance, 25), (ScenarioOrganizationStatus.Trade, TieText.Trade, 10),
        (ScenarioOrganizationStatus.Pact, TieText.Pact, 5), (ScenarioOrganizationStatus.Pass, TieText.Pass, 10),
    ];

    /// <summary>
    /// Goes by the scenario's organizations and not by those in the new game, so a hidden one takes
    /// part as well.
    /// </summary>
    void SetPacts(Data_Game game)
    {
        foreach (string[] organization in Scenario.Org_String_Variables)
        {
            string marks = organization[ScenarioOrganizationText.Status];
            if (marks[ScenarioOrganizationStatus.Exists] != '+') continue;
            // Kept as an array because both loops below run over it; otherwise the mask would be
            // searched again for each member.
            int[] members = [.. Countries(organization[ScenarioOrganizationText.Members])];
            foreach (int i in members)
                foreach (int j in members)
                {
                    // The loops meet each pair twice, as (i, j) and (j, i). Tie marks both sides
                    // at once, so the second meeting finds the tie and changes nothing.
                    if (i == j || Has(game, i, TieText.War, j)) continue;
                    // Such an organization sets its members against each other, and none of its
                    // pacts are made. Of members 3 and 8, the pair (3, 8) comes first, so 3 is
                    // noted as having begun the war.
                    if (marks[ScenarioOrganizationStatus.War] == '+')
                    {
                        Tie(game, i, j, TieText.War);
                        Relate(game, i, j, -50);
                        game.Ctrs_Diplomacy_Int_Variables[i][j][PairInt.WhoBeganWar] = game.Ctrs_Diplomacy_Int_Variables[j][i][PairInt.WhoBeganWar] = i;
                        continue;
                    }
                    foreach (var (mark, mask, relations) in pacts)
                    {
                        // A tie that is already there is skipped together with its relations, so
                        // trade through two organizations adds 10 once. All four ties together add
                        // 50. A suzerain and its vassal get no alliance, but the other ties are
                        // open to them.
                        if (marks[mark] != '+' || Has(game, i, mask, j) || mask == TieText.Alliance && IsVassal(i, j)) continue;
                        Tie(game, i, j, mask);
                        Relate(game, i, j, relations);
                    }
                }
        }
    }

    /// <summary>
    /// True whichever of the two is the suzerain. It asks the scenario, not the new game.
    /// </summary>
    bool IsVassal(int i, int j) => Scenario.Ctr_Int_Variables[i][ScenarioCountryInt.Suzerain] == j || Scenario.Ctr_Int_Variables[j][ScenarioCountryInt.Suzerain] == i;
    /// <summary>
    /// The places of '+' in rising order: "-+-+" gives 1 and 3.
    /// </summary>
    static IEnumerable<int> Countries(string mask) => Enumerable.Range(0, mask.Length).Where(c => mask[c] == '+');
    static bool Has(Data_Game game, int i, int mask, int j) => game.Ctrs_Diplomacy_String_Variables[i][mask][j] == '+';

    static void Mark(Data_Game game, int i, int mask, int j)
    {
        // A string cannot be changed in place, so the reference lets the new text replace the old
        // one in the record's array.
        ref string text = ref game.Ctrs_Diplomacy_String_Variables[i][mask];
        text = World.SetChar(text, j, '+');
    }

    /// <summary>
    /// Keeps a tie the same on both sides, which Has depends on, as it looks at one side only.
    /// </summary>
    static void Tie(Data_Game game, int i, int j, int mask)
    {
        Mark(game, i, mask, j);
        Mark(game, j, mask, i);
    }

    /// <summary>
    /// Adds to what is there, so the effects of several ties sum up, the same for both countries.
    /// </summary>
    static void Relate(Data_Game game, int i, int j, int change)
    {
        game.Ctrs_Diplomacy_Int_Variables[i][j][PairInt.Relations] += change;
        game.Ctrs_Diplomacy_Int_Variables[j][i][PairInt.Relations] += change;
    }

    static string[] Texts(int count, string text)
    {
        string[] texts = new string[count];
        // All places share one string, which is harmless since strings do not change; arrays need
        // Rows instead.
        Array.Fill(texts, text);
        return texts;
    }

    static T[] Rows<T>(int count, Func<T> make)
    {
        var rows = new T[count];
        for (int i = 0; i < count; i++) rows[i] = make();
        return rows;
    }
}
