/*
 * Lifts a stored game to the present data version by editing its rows in place. BringUpToDate
 * walks the version number up by one at a time and runs the step whose range holds that number,
 * from firstMap or shared. Steps only see the record, so what needs a living world is noted in
 * Repairs and done later by World.Rebuild. A step with a range of several versions runs again for
 * each of them that the game passes through.
 */
namespace Rules;

/// <summary>What a load has to mend in a game of an older version, once the world stands.</summary>
public record struct Repairs(bool Ties, bool Identities, bool MissingIdentities, bool MissingOrganizations);

/// <summary>Brings an older saved game up to date, one version after the other.</summary>
public static class Migration
{
    /// <summary>That an older game has, however many there may be one day.</summary>
    const int countries = 160;

    /// <summary>
    /// Repairs is a struct, so it goes by reference; a flag set on a copy would be lost.
    /// </summary>
    delegate void Step(Data_Game game, ref Repairs repairs);

    // The region out of which each new one was cut.
    static readonly int[] parentsOf496 =
    [
        65, 65, 66, 66, 67, 68, 178, 193, 179, 179, 197, 73, 73, 74, 103, 106, 76, 96, 98, 10, 22, 29, 38, 46, 59, 56, 89, 239, 291, 290, 298, 221, 219, 83, 165,
        174, 52, 344,
    ];
    /// <summary>
    /// The entry at place k belongs to region 534 + k, so 537 was cut out of 234. The 36 entries
    /// reach up to 569; from 570 on ParentOf gives -1.
    /// </summary>
    static readonly int[] parentsOf534 =
    [
        394, 394, 392, 234, 281, 223, 224, 398, 435, 376, 378, 379, 368, 372, 346, 373, 373, 458, 459, 280, 323, 324, 334, 153, 154, 122, 110, 94, 66, 99, 165,
        28, 27, 26, 41, 447,
    ];

    /// <summary>The older region of Europe that one was cut out of, or -1.</summary>
    public static int ParentOf(int region) =>
        region is >= 496 and < 534 ? parentsOf496[region - 496] : region >= 534 && region - 534 < parentsOf534.Length ? parentsOf534[region - 534] : -1;

    // Versions from and to, and what a game of that version lacks. On the first map the older ones come first; the others only know the shared ones.
    static readonly (int From, int To, Step Step)[] firstMap =
    [
        (0, 6, (Data_Game game, ref Repairs _) => FreshMorale(game, always: true)),
        (7, 7, (Data_Game game, ref Repairs _) => FreshMorale(game, always: false)),
        (8, 9, EmptyOffers),
        (10, 11, WarsHaveInitiators),
        (12, 14, NewsAreShort),
        (15, 16, CountriesHaveMemory),
        (17, 17, ThirdResearch),
        (18, 18, OrganizationsHaveTypes),
        (19, 19, (Data_Game game, ref Repairs _) => GrowLand(game, 534, parentsOf496, 38)),
        (20, 20, (Data_Game game, ref Repairs _) => DropPorts(game, 496, 534)),
        (21, 23, NoGoals),
        (24, 26, GrowToday),
        (27, 28, (Data_Game _, ref Repairs repairs) => repairs.Ties = true),
    ];

    /// <summary>
    /// Other maps use this table from version 0, the first map only from 29 on. The ranges don't
    /// overlap, so a version has one step at most; from 50 on there is none.
    /// </summary>
    static readonly (int From, int To, Step Step)[] shared =
    [
        (0, 35, (Data_Game game, ref Repairs _) => { foreach (int[] row in game.LandReg_Int_Variables) row[LandInt.Occupant] = World.NoCountry; }),
        (36, 37, NoIdentities),
        (38, 38, OneIdentityMoved),
        (39, 39, (Data_Game _, ref Repairs repairs) => repairs.MissingIdentities = repairs.MissingOrganizations = true),
        (40, 49, (Data_Game _, ref Repairs repairs) => repairs.MissingIdentities = true),
    ];

    public static Repairs BringUpToDate(Data_Game game)
    {
        var repairs = new Repairs();
        // A reference into the record, so the raised number is stored with the game. A step must
        // not replace Game_Int_Variables, or the count would go on in the old array.
        ref int version = ref game.Game_Int_Variables[GameInt.Version];
        // A newer game is read as one of the version before this.
        if (version > World.DataVersion) version = World.DataVersion - 1;
        for (; version < World.DataVersion; version++)
        {
            // Chosen anew for each version: a game of the first map at 27 runs the ties step for
            // 27 and 28, then goes on in the shared table at 29. A game already at DataVersion
            // runs nothing and returns no repairs.
            var steps = game.Game_Int_Variables[GameInt.Map] == 0 && version < 29 ? firstMap : shared;
            foreach (var (from, to, step) in steps)
                if (version >= from && version <= to) step(game, ref repairs);
        }
        return repairs;
    }

    static readonly string fullMorale = NumberText.Places(3, _ => 100), noHomes = NumberText.Places(4, _ => 0);

    static void FreshMorale(Data_Game game, bool always)
    {
        foreach (var (rows, morale, homes) in ((string[][], int, int)[])
            [(game.LandReg_String_Variables, LandText.ArmyMorales, LandText.ArmyHomes), (game.SeaReg_String_Variables, SeaText.ArmyMorales, SeaText.ArmyHomes)])
            foreach (string[] row in rows)
            {
                // Without always, only a morale text with a decimal point in it is replaced, and
                // the homes are kept.
                if (always || row[morale].Contains('.')) row[morale] = fullMorale;
                if (always) row[homes] = noHomes;
            }
    }

    static void EmptyOffers(Data_Game game, ref Repairs repairs)
    {
        for (int o = 0; o < game.Org_Int_Variables.Length; o++)
        {
            // Resize keeps the old cells and may put a new array in the table, so the row is
            // fetched only afterwards.
            Array.Resize(ref game.Org_Int_Variables[o], 16);
            int[] row = game.Org_Int_Variables[o];
            Array.Fill(row, -1, OrganizationInt.Founder, 2);
            Array.Fill(row, (int)Decision.None, OrganizationInt.Offers, 4);
        }
    }

    static void WarsHaveInitiators(Data_Game game, ref Repairs repairs)
    {
        foreach (string[] row in game.Org_String_Variables) row[OrganizationText.Status] = row[OrganizationText.Status].StartsWith('+') ? "+0------" : "--------";
        // Whoever marks the war is written as its beginner on both sides. If both mark it, the
        // later pass wins: between 3 and 7, both end with 7.
        for (int c = 0; c < countries; c++)
            for (int o = 0; o < countries; o++)
                if (game.Ctrs_Diplomacy_String_Variables[c][TieText.War][o] == '+')
                    game.Ctrs_Diplomacy_Int_Variables[c][o][PairInt.WhoBeganWar] = game.Ctrs_Diplomacy_Int_Variables[o][c][PairInt.WhoBeganWar] = c;
    }

    static void NewsAreShort(Data_Game game, ref Repairs repairs)
    {
        game.News_Int_Variables = [.. Enumerable.Range(0, 32).Select(_ => new int[16])];
        game.News_String_Variables = [.. Enumerable.Range(0, 32).Select(_ => Enumerable.Repeat("", 8).ToArray())];
        for (int c = 0; c < countries; c++)
        {
            int suzerain = game.Ctrs_Int_Variables[c][CountryInt.Suzerain];
            if (suzerain < 0) continue;
            // Texts can't be changed in place, so the references let the new text replace the old
            // one in the row. Vassal and suzerain lose their alliance on both sides.
            ref string his = ref game.Ctrs_Diplomacy_String_Variables[suzerain][TieText.Alliance], ours = ref game.Ctrs_Diplomacy_String_Variables[c][TieText.Alliance];
            his = World.SetChar(his, c, '-');
            ours = World.SetChar(ours, suzerain, '-');
        }
    }

    static void CountriesHaveMemory(Data_Game game, ref Repairs repairs)
    {
        for (int c = 0; c < countries; c++)
        {
            Array.Resize(ref game.Ctrs_Int_Variables[c], 64);
            int[] row = game.Ctrs_Int_Variables[c];
            // Clear takes a length, hence the + 1 to include DraftSince. The -1 cells are set
            // afterwards, as clearing would wipe any that lie in between; 0 there could be taken
            // for a real index.
            Array.Clear(row, CountryInt.Founded, CountryInt.DraftSince + 1 - CountryInt.Founded);
            row[CountryInt.ReasonOfCapital] = row[CountryInt.LastRebels] = row[CountryInt.Nation] = row[CountryInt.RebelledAgainst] = -1;
            row[CountryInt.Id] = c;
        }
    }

    static void ThirdResearch(Data_Game game, ref Repairs repairs)
    {
        for (int c = 0; c < countries; c++)
        {
            game.Ctrs_Technologies_Tree[c][(int)TechnologyLine.TroopsOfClass1] = "+---";
            // The slot holds column numbers, not values: index 2 is the third research, which
            // starts with no turns and no line.
            var (turns, line, subLine) = World.ResearchSlots[2];
            int[] row = game.Ctrs_Int_Variables[c];
            (row[turns], row[line], row[subLine]) = (0, -1, -1);
        }
    }

    static void OrganizationsHaveTypes(Data_Game game, ref Repairs repairs)
    {
        foreach (string[] row in game.Org_String_Variables)
            if (row[OrganizationText.Status].StartsWith("+-", StringComparison.Ordinal)) row[OrganizationText.Status] = World.SetChar(row[OrganizationText.Status], OrganizationStatus.Type, '0');
    }

    static void NoGoals(Data_Game game, ref Repairs repairs)
    {
        foreach (int[] row in game.Ctrs_Int_Variables)
        {
            // Goal to Formable, both included, become -1, which is also CountryGoalType.None.
            // GoalSince is a turn, so it gets 0, after the fill.
            Array.Fill(row, -1, CountryInt.Goal, CountryInt.Formable + 1 - CountryInt.Goal);
            row[CountryInt.GoalSince] = 0;
        }
    }

    static void NoIdentities(Data_Game game, ref Repairs repairs)
    {
        // The -1 written below only clears the old state; the flag makes DetermineIdentities
        // choose for all the living once the world stands.
        repairs.Identities = true;
        foreach (int[][] pairs in game.Ctrs_Diplomacy_Int_Variables)
            foreach (int[] pair in pairs) pair[PairInt.WarFor] = pair[PairInt.WarFor + 1] = pair[PairInt.WarFor + 2] = pair[PairInt.WarFor + 3] = pair[PairInt.ReasonOfWar] = 0;
        foreach (int[] row in game.Ctrs_Int_Variables) (row[CountryInt.Identity], row[CountryInt.StepSince], row[CountryInt.DependsOn]) = (-1, 0, -1);
        foreach (int[] row in game.Org_Int_Variables) row[OrganizationInt.Identity] = -1;
    }

    static void OneIdentityMoved(Data_Game game, ref Repairs repairs)
    {
        repairs.Identities = true;
        // RebuildTies looks up the stored identity before DetermineIdentities chooses again, so
        // the number has to be right already here.
        foreach (int[] row in game.Ctrs_Int_Variables)
            if (row[CountryInt.Identity] == 70) row[CountryInt.Identity] = 69;
    }

    static void GrowToday(Data_Game game, ref Repairs repairs)
    {
        var (land, sea) = World.RegionsOf(0);
        GrowLand(game, land, parentsOf534, 50);
        // Needs the rows that GrowLand has just made. The sea tables then grow with null rows, of
        // which only 139 is filled here.
        DropPorts(game, 534, land);
        Array.Resize(ref game.SeaReg_Int_Variables, sea);
        Array.Resize(ref game.SeaReg_Float_Variables, sea);
        Array.Resize(ref game.SeaReg_String_Variables, sea);
        (game.SeaReg_Int_Variables[139], game.SeaReg_Float_Variables[139]) = (new int[16], new float[4]);
        game.SeaReg_Int_Variables[139][SeaInt.ArmyOwner] = -1;
        game.SeaReg_String_Variables[139] = ["-", "", "", "", "", "", "", ""];
    }

    static void GrowLand(Data_Game game, int count, int[] parents, int marks)
    {
        int first = count == 534 ? 496 : 534;
        Array.Resize(ref game.LandReg_Int_Variables, count);
        Array.Resize(ref game.LandReg_Float_Variables, count);
        Array.Resize(ref game.LandReg_String_Variables, count);
        Array.Resize(ref game.LandReg_Ideology_Procentage, count);
        // The first older row that is playable serves regions without a parent; Max turns a search
        // that finds none, -1, into row 0.
        int template = Math.Max(0, Array.FindIndex(game.LandReg_Int_Variables, 0, first, row => row[LandInt.Owner] != World.NotPlayable));
        for (int n = first; n < count; n++)
        {
            bool hasParent = n - first < parents.Length;
            int p = hasParent ? parents[n - first] : template;
            // Nine cells of the parent and seven zeros make a row of 16; the floats below are
            // three and five. Being copies, they can change without touching the parent.
            int[] ints = [.. game.LandReg_Int_Variables[p][..9], 0, 0, 0, 0, 0, 0, 0];
            float[] floats = [.. game.LandReg_Float_Variables[p][..3], 0, 0, 0, 0, 0];
            if (!hasParent)
            {
                (ints[LandInt.FirstOwner], ints[LandInt.Owner], ints[LandInt.OwnerSince]) = (0, World.NoCountry, 0);
                (floats[LandFloat.Population], floats[LandFloat.Stability], floats[LandFloat.WarSupport]) = (500000, 0, 0);
            }
            string[] texts = new string[32], parent = game.LandReg_String_Variables[p];
            Array.Fill(texts, "");
            // Only these texts are inherited. The army isn't among them, so the parent's troops
            // aren't doubled.
            foreach (int same in (int[])[LandText.Upgrades, LandText.Buildings, LandText.UpgradeLevels, LandText.BuildingHealth, LandText.Missiles, LandText.Planes, 16, 17])
                texts[same] = parent[same];
            texts[LandText.Army] = "-";
            (game.LandReg_Int_Variables[n], game.LandReg_Float_Variables[n], game.LandReg_String_Variables[n]) = (ints, floats, texts);
            game.LandReg_Ideology_Procentage[n] = [.. game.LandReg_Ideology_Procentage[p]];
        }
        // Events of living countries are told how many regions came: 38 for the rows 496 to 533.
        for (int c = 0; c < countries; c++)
            if (game.Ctrs_String_Variables[c][CountryText.Status].StartsWith('+'))
                for (int place = 0; place < CountryEvent.Places; place++) CountryEvent.In(game, c, place).AddLand(marks);
    }

    /// <summary>The parent keeps the port and the garrison.</summary>
    static void DropPorts(Data_Game game, int from, int to)
    {
        for (int r = from; r < to; r++)
        {
            string[] texts = game.LandReg_String_Variables[r];
            // Upgrades and levels share their places: a port in the middle one leaves '-' there
            // and level '0', and the other two stay.
            for (int i = 0; i < 3; i++)
                if (texts[LandText.Upgrades][i] is UpgradeType.Garrison or UpgradeType.Port)
                    (texts[LandText.Upgrades], texts[LandText.UpgradeLevels]) = (World.SetChar(texts[LandText.Upgrades], i, '-'), World.SetChar(texts[LandText.UpgradeLevels], i, '0'));
        }
    }
}
