/*
 * Moves the state of a running game between World's live fields and the record in _Data, with one
 * method for each kind of thing and a flag that sets the direction. Plain values go through Copy.
 * Flags, marks and divisions are packed into texts by position, so there a writing branch and a
 * reading branch must agree on every place. MirrorLand and MirrorSea hand their armies to the
 * shared MirrorArmy. On a load, MirrorCountry must have run for all countries before MirrorMasks,
 * which asks who is alive.
 */
using System.Runtime.CompilerServices;
using Engine;

namespace Rules;

// What a saved game holds of the running one. Each value is named once, for both directions.
partial class World
{
    /// <summary>A save copies the live value into the record, a load the other way.</summary>
    static void Copy<T>(bool saves, ref T stored, ref T live)
    {
        // Both sides come by reference, so an array element or a field is changed in place and the
        // caller has nothing to assign. The enum overload below views the live enum as an int in
        // the same memory, which holds only for enums whose underlying type is int.
        if (saves) stored = live;
        else live = stored;
    }

    /// <summary>Names are stored as their numbers.</summary>
    static void Copy<T>(bool saves, ref int stored, ref T live) where T : struct, Enum => Copy(saves, ref stored, ref Unsafe.As<T, int>(ref live));

    /// <summary>
    /// The record's arrays must already exist and be long enough in both directions, since values
    /// are put into them and no array is made here.
    /// </summary>
    void MirrorGame(bool saves)
    {
        int[] ints = _Data.Game_Int_Variables;
        Copy(saves, ref ints[GameInt.Current], ref Scene_Country_Currenting_ID);
        // The map goes from the live field into the record whatever the flag says, so a load does
        // not take the map from here: Game_MapForSet_ID has to be right before the call.
        ints[GameInt.Map] = Game_MapForSet_ID;
        Copy(saves, ref ints[GameInt.Age], ref ARC_P_ID_Of_Age);
        Copy(saves, ref ints[GameInt.Difficulty], ref Scene_Difficulty_ID);
        Copy(saves, ref ints[GameInt.Turn], ref Scene_Turn_ID);
        Copy(saves, ref ints[GameInt.Winner], ref Scene_Winner_ID);
        Copy(saves, ref ints[GameInt.Mode], ref Scene_GameMode_ID);
        Copy(saves, ref ints[GameInt.Version], ref Game_BundleCode_ForSaveLoad);
        Copy(saves, ref ints[GameInt.LastWar], ref Game_LastWar);
        Copy(saves, ref _Data.Game_String_Variables[0], ref Scene_Game_Params);
    }

    /// <summary>
    /// The news object k must exist before a load, because its fields are filled in place.
    /// </summary>
    void MirrorNews(bool saves, int k)
    {
        var news = News_Classes[k];
        int[] ints = _Data.News_Int_Variables[k];
        string[] texts = _Data.News_String_Variables[k];
        Copy(saves, ref ints[NewsInt.Id], ref news.Kind);
        // Kind is copied first so that this test sees the same value in both directions. For an
        // empty entry the other fields stay as they were on the receiving side, and a load does
        // not index into a status text that may be empty.
        if (news.Kind == NewsKind.None) return;
        Copy(saves, ref ints[NewsInt.Turn], ref news.Turn);
        Copy(saves, ref ints[NewsInt.SideA], ref news.A.ID);
        Copy(saves, ref ints[NewsInt.SideB], ref news.B.ID);
        Copy(saves, ref texts[NewsText.Votes], ref news.Votes);
        Copy(saves, ref texts[NewsText.Data], ref news.DataString);
        Copy(saves, ref texts[NewsText.NameA], ref news.A.LastName);
        Copy(saves, ref texts[NewsText.NameB], ref news.B.LastName);
        // Four characters by position: the kind of A, the kind of B, then whether each is alive.
        // With A alive and B gone the text ends in "+-", and the load reads places 0 to 3 in the
        // same order. The kinds are stored as the characters with the numbers of the enum values.
        if (saves) texts[NewsText.Status] = $"{(char)news.A.Kind}{(char)news.B.Kind}{(news.A.IsAlive ? '+' : '-')}{(news.B.IsAlive ? '+' : '-')}";
        else (news.A.Kind, news.B.Kind, news.A.IsAlive, news.B.IsAlive) =
            ((Actor)texts[NewsText.Status][0], (Actor)texts[NewsText.Status][1], texts[NewsText.Status][2] == '+', texts[NewsText.Status][3] == '+');
    }

    void MirrorOrganization(bool saves, int o)
    {
        var organization = Org_Classes[o];
        int[] ints = _Data.Org_Int_Variables[o];
        string[] texts = _Data.Org_String_Variables[o];
        Copy(saves, ref texts[OrganizationText.Name], ref organization.Name);
        Copy(saves, ref texts[OrganizationText.Members], ref organization.Members);
        Copy(saves, ref ints[OrganizationInt.Flag], ref organization.ID_Of_Flag);
        Copy(saves, ref ints[OrganizationInt.Identity], ref organization.ID_of_Identity);
        // Each offer takes one slot in four runs of slots, found as the start of the run plus k:
        // offer 2 has its decision at Offers + 2 and its votes at Votes + 2. More offers than a
        // run has room for would write over the values behind it.
        foreach (var (k, offer) in organization.Offers.Index())
        {
            Copy(saves, ref ints[OrganizationInt.Offers + k], ref offer.Decision);
            Copy(saves, ref ints[OrganizationInt.Proposers + k], ref offer.Proposer);
            Copy(saves, ref ints[OrganizationInt.Targets + k], ref offer.Target);
            Copy(saves, ref texts[OrganizationText.Votes + k], ref offer.Votes);
        }
        // The existence mark comes first, the type's character second, and six dashes fill the
        // text up to eight. The load finds both through the OrganizationStatus places, so these
        // must match the order written here.
        if (saves) texts[OrganizationText.Status] = $"{(organization.Is_Alive ? '+' : '-')}{(char)organization.Which_Type}------";
        else (organization.Is_Alive, organization.Which_Type) =
            (texts[OrganizationText.Status][OrganizationStatus.Exists] == '+', (OrganizationType)texts[OrganizationText.Status][OrganizationStatus.Type]);
    }

    /// <summary>
    /// Part of a country lives in World's arrays under index c and part in its own object; both end
    /// in the same row of the record. The plain values are copied first, and the packed status and
    /// the colour follow at the end, where saving and loading differ.
    /// </summary>
    void MirrorCountry(bool saves, int c)
    {
        var country = Ctrs_Classes[c];
        int[] ints = _Data.Ctrs_Int_Variables[c];
        Copy(saves, ref ints[CountryInt.Threat], ref Ctrs_ID_Of_Threat[c]);
        Copy(saves, ref ints[CountryInt.ThreatSince], ref Ctrs_ID_Of_Threat_LastCahnge[c]);
        Copy(saves, ref ints[CountryInt.Suzerain], ref Ctrs_Is_VassalOf[c]);
        Copy(saves, ref ints[CountryInt.Flag], ref Ctrs_ID_Of_Flag[c]);
        Copy(saves, ref ints[CountryInt.Opponent], ref Ctrs_ID_Of_Opponent[c]);
        Copy(saves, ref ints[CountryInt.OpponentSince], ref Ctrs_ID_Of_Opponent_LastChanged[c]);
        Copy(saves, ref ints[CountryInt.Governance], ref Ctrs_ID_Of_SubGovernance[c]);
        Copy(saves, ref ints[CountryInt.Ideology], ref Ctrs_ID_Of_SubIdeology[c]);
        Copy(saves, ref ints[CountryInt.TurnsOfWarOrPeace], ref Ctrs_TurnsIn_WarPeace[c]);
        Copy(saves, ref ints[CountryInt.Founded], ref country.Ctr_TurnOf_Country_Created);
        Copy(saves, ref ints[CountryInt.CapitalSince], ref country.Ctr_TurnOf_Capital_Change);
        Copy(saves, ref ints[CountryInt.ReasonOfCapital], ref country.Ctr_ReasonOf_Capital_Change);
        Copy(saves, ref ints[CountryInt.GovernanceSince], ref country.Ctr_TurnOf_Governance_Change);
        Copy(saves, ref ints[CountryInt.IdeologySince], ref country.Ctr_TurnOf_Ideology_Change);
        Copy(saves, ref ints[CountryInt.LastRebellion], ref country.Ctr_TurnOf_Rebellion_AginstMe);
        Copy(saves, ref ints[CountryInt.LastRebels], ref country.Ctr_IDOf_Of_LastRebellioner_AginstMe);
        Copy(saves, ref ints[CountryInt.Nation], ref country.Ctr_Is_RebellionerID);
        Copy(saves, ref ints[CountryInt.RebelledAgainst], ref country.Ctr_Is_RebellionedAgainst);
        Copy(saves, ref ints[CountryInt.Id], ref country.Ctr_IDOf_Country);
        Copy(saves, ref ints[CountryInt.TiredOfWar], ref country.Ctr_TiredOf_War);
        Copy(saves, ref ints[CountryInt.TiredOfTaxes], ref country.Ctr_TiredOf_taxes);
        Copy(saves, ref ints[CountryInt.TiredOfDraft], ref country.Ctr_TiredOf_draft);
        Copy(saves, ref ints[CountryInt.TaxesSince], ref country.Ctr_TurnOf_Taxes_Change);
        Copy(saves, ref ints[CountryInt.DraftSince], ref country.Ctr_TurnOf_Draft_Change);
        Copy(saves, ref ints[CountryInt.Goal], ref country.GoalType);
        Copy(saves, ref ints[CountryInt.GoalSince], ref country.GoalSelectedTurn);
        // The four numbers of the goal lie in neighbouring slots, Aim to Aim + 3, so no other
        // CountryInt place may fall within that run.
        Copy(saves, ref ints[CountryInt.Aim], ref country.Ctr_Goal_ID_Of_Int1);
        Copy(saves, ref ints[CountryInt.Aim + 1], ref country.Ctr_Goal_ID_Of_Int2);
        Copy(saves, ref ints[CountryInt.Aim + 2], ref country.Ctr_Goal_ID_Of_Int3);
        Copy(saves, ref ints[CountryInt.Aim + 3], ref country.Ctr_Goal_ID_Of_Int4);
        Copy(saves, ref ints[CountryInt.Formable], ref country.Ctr_Is_FormableCountryID);
        Copy(saves, ref ints[CountryInt.SuzerainSince], ref country.Ctr_TurnOf_Vassalage);
        Copy(saves, ref ints[CountryInt.Identity], ref Ctrs_ID_Of_Identity[c]);
        Copy(saves, ref ints[CountryInt.Path], ref Ctrs_ID_Of_Path[c]);
        Copy(saves, ref ints[CountryInt.Step], ref Ctrs_ID_Of_Step[c]);
        Copy(saves, ref ints[CountryInt.StepSince], ref Ctrs_ID_Of_StepSelected_Turn_ID[c]);
        Copy(saves, ref ints[CountryInt.DependsOn], ref Ctrs_Is_DependsOn[c]);
        Copy(saves, ref ints[CountryInt.ChoiceOfColor], ref country.ChoiceOfColor);
        Copy(saves, ref _Data.Ctrs_Float_Variables[c][(int)Stock.Reputation], ref Ctrs_Reputation[c]);
        Copy(saves, ref _Data.Ctrs_Diplomacy_String_Variables[c][TieText.Vassals], ref Octrs_Vassalage[c]);
        Copy(saves, ref _Data.Ctrs_Diplomacy_String_Variables[c][TieText.PassOfThem], ref Octrs_Pass_TheirSide[c]);

        // This array belongs to the record, so a text that a save does not replace keeps its
        // earlier value.
        string[] texts = _Data.Ctrs_String_Variables[c];
        if (saves)
        {
            // A dead country keeps the colour text already in the record, just as the load below
            // reads a colour for the living alone.
            if (Ctrs_isAlive[c]) texts[CountryText.Color] = String_Return_Of_Color(Ctrs_Colors[c]);
            // This mark has no live field here, so it is carried over from the old status text. It
            // has to be read before the next line replaces that text, and the old text must be
            // long enough to hold it. Anything but '+' becomes '-'.
            char recruits = texts[CountryText.Status][CountryStatus.TakesRecruits] == '+' ? '+' : '-';
            // The order is alive, player, recruits, tax law, recruit law and a closing star, for
            // example "+-+11*". The load below takes just the first two marks from it. The places
            // after a law shift if its value takes more than one character.
            texts[CountryText.Status] = $"{(Ctrs_isAlive[c] ? '+' : '-')}{(Ctrs_isPlayer[c] ? '+' : '-')}{recruits}{Ctrs_Is_Law_Taxes[c]}{Ctrs_Is_Law_Recruits[c]}*";
            return;
        }
        (Ctrs_isAlive[c], Ctrs_isPlayer[c]) = (texts[CountryText.Status][CountryStatus.Alive] == '+', texts[CountryText.Status][CountryStatus.Player] == '+');
        // Life has to be set before this test. A dead country keeps whatever live colour it had,
        // and its colour text is not parsed.
        if (Ctrs_isAlive[c]) Ctrs_Colors[c] = Color_Return_Of_String(texts[CountryText.Color]);
    }

    /// <summary>The ties of one country to another. What dead countries once had with somebody is not read again.</summary>
    void MirrorPair(bool saves, int c, int o)
    {
        var country = Ctrs_Classes[c];
        // The row [c][o] holds c's side of the tie and [o][c] is a row of its own, so a pair is
        // complete after a call for each order. The numbers are copied whether or not the two
        // live; the marks in MirrorMasks are what a load clears for the dead.
        int[] ints = _Data.Ctrs_Diplomacy_Int_Variables[c][o];
        Copy(saves, ref ints[PairInt.Relations], ref country.Octrs_Relations[o]);
        Copy(saves, ref ints[PairInt.RelationsSince], ref country.Octrs_Relation_ChangedTurn_ID[o]);
        Copy(saves, ref ints[PairInt.WarOrPeaceSince], ref country.Octrs_WarPeace_ChangedTurn_ID[o]);
        Copy(saves, ref ints[PairInt.AllianceSince], ref country.Octrs_Alliance_ChangedTurn_ID[o]);
        Copy(saves, ref ints[PairInt.PactSince], ref country.Octrs_Pact_ChangedTurn_ID[o]);
        Copy(saves, ref ints[PairInt.WhoBeganWar], ref country.Octrs_Data_War_Initsiator[o]);
        // The four numbers of the war reason take the slots WarFor to WarFor + 3, while the kind
        // of reason has its own slot, ReasonOfWar.
        Copy(saves, ref ints[PairInt.WarFor], ref country.Octrs_MyWarReason_Int_0[o]);
        Copy(saves, ref ints[PairInt.WarFor + 1], ref country.Octrs_MyWarReason_Int_1[o]);
        Copy(saves, ref ints[PairInt.WarFor + 2], ref country.Octrs_MyWarReason_Int_2[o]);
        Copy(saves, ref ints[PairInt.WarFor + 3], ref country.Octrs_MyWarReason_Int_3[o]);
        Copy(saves, ref ints[PairInt.RegionsAtWarsBegin], ref country.Octrs_Data_War_NumOfRegions_AtStart[o]);
        Copy(saves, ref ints[PairInt.ReasonOfWar], ref country.Octrs_MyWarReason_ID[o]);
    }

    /// <summary>The marks of a country towards all others, and the texts in which they are stored.</summary>
    void MirrorMasks(bool saves, int c)
    {
        var country = Ctrs_Classes[c];
        string[] texts = _Data.Ctrs_Diplomacy_String_Variables[c];
        // Pairs each live array with the place of its text, so a new kind of mark needs one more
        // entry here and is then both saved and loaded.
        foreach (var (marks, text) in ((bool[], int)[])
            [
                (country.Octrs_Has_War, TieText.War), (country.Octrs_Has_Alliance, TieText.Alliance), (country.Octrs_Has_Trade, TieText.Trade),
                (country.Octrs_Has_Pact, TieText.Pact), (country.Octrs_Has_Pass_MySide, TieText.Pass),
            ])
        {
            // Character o stands for country o: marks for countries 1 and 3 out of four give
            // "-+-+". The load below sets a mark only if both countries are alive, so life must
            // already be loaded for all of them. For a dead one the text is not even indexed.
            if (saves) texts[text] = string.Create(marks.Length, marks, static (span, marks) => { for (int o = 0; o < span.Length; o++) span[o] = marks[o] ? '+' : '-'; });
            else
                for (int o = 0; o < marks.Length; o++) marks[o] = Ctrs_isAlive[c] && Ctrs_isAlive[o] && texts[text][o] == '+';
        }
    }

    /// <summary>
    /// Region r's own values, its buildings and the army standing on it share one row of numbers
    /// and one row of texts, so the places of all three must not overlap.
    /// </summary>
    void MirrorLand(bool saves, int r)
    {
        int[] ints = _Data.LandReg_Int_Variables[r];
        Copy(saves, ref ints[LandInt.FirstOwner], ref LandReg_Owner_First[r]);
        Copy(saves, ref ints[LandInt.Owner], ref LandReg_Owner_Currenting[r]);
        Copy(saves, ref ints[LandInt.OwnerSince], ref LandReg_Owner_LastChange[r]);
        Copy(saves, ref ints[LandInt.MissileMoves], ref LandReg_Missiles_MovePoints[r]);
        Copy(saves, ref ints[LandInt.PlaneMoves], ref LandReg_Planes_MovePoints[r]);
        Copy(saves, ref ints[LandInt.Occupant], ref LandReg_Occupant_Current[r]);
        Copy(saves, ref ints[LandInt.OccupantSince], ref LandReg_OccupiedTurn_ID[r]);
        float[] floats = _Data.LandReg_Float_Variables[r];
        Copy(saves, ref floats[LandFloat.Population], ref LandReg_Population[r]);
        Copy(saves, ref floats[LandFloat.Stability], ref LandReg_Stability[r]);
        Copy(saves, ref floats[LandFloat.WarSupport], ref LandReg_WarSupport[r]);
        string[] texts = _Data.LandReg_String_Variables[r];
        Copy(saves, ref texts[LandText.Missiles], ref LandReg_Missiles[r]);
        Copy(saves, ref texts[LandText.Planes], ref LandReg_Planes[r]);
        if (saves) SaveBuilt(LandReg_Classes[r], texts);
        else LoadBuilt(r, texts);
        // The army gets the region's own arrays, and armyOnLand tells where in them its values
        // lie.
        MirrorArmy(saves, LandReg_Classes[r].Army, ints, texts, armyOnLand);
    }

    /// <summary>
    /// A sea region has nothing to mirror here but its army, which uses other places than an army
    /// on land.
    /// </summary>
    void MirrorSea(bool saves, int s)
    {
        MirrorArmy(saves, SeaReg_Classes[s].Army, _Data.SeaReg_Int_Variables[s], _Data.SeaReg_String_Variables[s], armyAtSea);
    }

    /// <summary>
    /// The first three are places in the row of numbers, the other seven places in the row of
    /// texts. This lets one MirrorArmy serve both layouts.
    /// </summary>
    readonly record struct ArmyPlaces(int Owner, int Moves, int Pattern, int Alive, int Types, int Rangs, int Bars, int Flags, int Morales, int Homes);

    /// <summary>
    /// All ten arguments are plain ints, so the compiler does not notice two that are swapped: keep
    /// them in the order of the record above.
    /// </summary>
    static readonly ArmyPlaces
        armyOnLand = new(LandInt.ArmyOwner, LandInt.ArmyMoves, LandInt.ArmyPattern,
            LandText.Army, LandText.ArmyTypes, LandText.ArmyRanks, LandText.ArmyBars, LandText.ArmyFlags, LandText.ArmyMorales, LandText.ArmyHomes),
        armyAtSea = new(SeaInt.ArmyOwner, SeaInt.ArmyMoves, SeaInt.ArmyPattern,
            SeaText.Army, SeaText.ArmyTypes, SeaText.ArmyRanks, SeaText.ArmyBars, SeaText.ArmyFlags, SeaText.ArmyMorales, SeaText.ArmyHomes);

    /// <summary>An army that is gone leaves its old texts in the file, where nothing reads them.</summary>
    static void MirrorArmy(bool saves, Army army, int[] ints, string[] texts, ArmyPlaces at)
    {
        // Owner, moves and pattern are copied for a dead army too, as they stand before the test
        // of life.
        Copy(saves, ref ints[at.Owner], ref army.Owner_Currenting);
        Copy(saves, ref ints[at.Moves], ref army.MovePoints);
        Copy(saves, ref ints[at.Pattern], ref army.Pattern_Of_Troops);
        if (saves) texts[at.Alive] = army.isAlive ? "+" : "-";
        else army.isAlive = texts[at.Alive].StartsWith('+');
        // By now isAlive is the same in the record and in the army, so one test serves both
        // directions. On a load, a dead army's division arrays keep what they held.
        if (!army.isAlive) return;
        if (saves)
        {
            // Two characters for each division without separators, so slot 3 begins at character
            // 6, where TroopType looks for it.
            texts[at.Types] = string.Concat(army.Divisions_Types.Select(TroopCode));
            texts[at.Rangs] = Places(2, k => army.Divisions_Rangs[k]);
            // The cast drops the fraction: 87.6 is stored as "087" and comes back as 87. Three
            // characters hold up to 999.
            texts[at.Bars] = Places(3, k => (int)army.Divisions_Bars[k]);
            texts[at.Morales] = Places(3, k => (int)army.Divisions_Morales[k]);
            // Four characters can hold "none": -1 is written as "000-" and read back as -1. In the
            // places of two or three characters a negative number comes back as 0.
            texts[at.Flags] = Places(4, k => army.Divisions_Flags[k]);
            texts[at.Homes] = Places(4, k => army.Divisions_Homes[k]);
            return;
        }
        // Places writes ten numbers. A slot beyond the end of such a text reads as 0, but one
        // beyond the end of the type codes throws, so the number of divisions must fit the saved
        // texts.
        for (int k = 0; k < Scene_NumberOf_Divisions; k++)
        {
            army.Divisions_Types[k] = TroopType(texts[at.Types], k);
            army.Divisions_Rangs[k] = Int_Do_Get_Subject_From_RefString_neone(2, k, texts[at.Rangs]);
            army.Divisions_Bars[k] = Int_Do_Get_Subject_From_RefString_neone(3, k, texts[at.Bars]);
            army.Divisions_Morales[k] = Int_Do_Get_Subject_From_RefString_neone(3, k, texts[at.Morales]);
            army.Divisions_Flags[k] = Int_Do_Get_Subject_From_RefString_neone(4, k, texts[at.Flags]);
            army.Divisions_Homes[k] = Int_Do_Get_Subject_From_RefString_neone(4, k, texts[at.Homes]);
        }
    }

    /// <summary>
    /// Upgrades and buildings are written for each region, a garrison only where there is one.
    /// LoadBuilt is the counterpart and has to read the same widths.
    /// </summary>
    static void SaveBuilt(Region region, string[] texts)
    {
        texts[LandText.Upgrades] = new string(region.Upgrades_Types);
        // Levels are joined without padding, so each must be a single digit for level k to stay at
        // character k.
        texts[LandText.UpgradeLevels] = string.Concat(region.Upgrades_Levels);
        texts[LandText.Buildings] = string.Concat(region.Buildings_Types);
        // Health is padded to three digits, so 7 becomes "007" and the value of building k starts
        // at character 3 * k.
        texts[LandText.BuildingHealth] = string.Concat(region.Buildings_Health.Select(health => health.ToString("000")));
        // Without a garrison its old texts stay in the record. That does no harm on a load,
        // because LoadBuilt asks HasGarrison before reading them.
        if (!region.HasGarrison) return;
        texts[LandText.GarrisonTypes] = string.Concat(region.Garrison_Types.Select(TroopCode));
        texts[LandText.GarrisonBars] = Places(3, k => (int)region.Garrison_Bars[k]);
    }

    void LoadBuilt(int r, string[] texts)
    {
        Upgrades_Do_Load_Data(r, texts[LandText.Upgrades], texts[LandText.UpgradeLevels]);
        Buildings_Do_Load_Data(r, texts[LandText.Buildings], texts[LandText.BuildingHealth]);
        var region = LandReg_Classes[r];
        // HasGarrison is asked after the upgrades and buildings have been loaded. Without a
        // garrison each slot gets type -1, which clears troops left from the game before, while
        // the bars are left alone.
        for (int k = 0; k < Scene_NumberOf_Divisions; k++)
        {
            region.Garrison_Types[k] = region.HasGarrison ? TroopType(texts[LandText.GarrisonTypes], k) : -1;
            if (region.HasGarrison) region.Garrison_Bars[k] = Int_Do_Get_Subject_From_RefString_neone(3, k, texts[LandText.GarrisonBars]);
        }
    }

    /// <summary>
    /// The position in this list is the troop's number: "b0" is 3 and "c1" is 6. Saved games hold
    /// the codes, so changing a code or the order changes what an existing save means.
    /// </summary>
    static readonly string[] troopCodes = ["a0", "a1", "a2", "b0", "b1", "c0", "c1"];
    /// <summary>
    /// Any number outside 0 to 6, such as the -1 of an empty slot, becomes two dashes. The bound 7
    /// is the length of the list and must grow with it.
    /// </summary>
    static string TroopCode(int type) => type is >= 0 and < 7 ? troopCodes[type] : "--";

    /// <summary>
    /// Undoes TroopCode for one slot. The text must reach to character 2 * slot + 1, or the index
    /// throws.
    /// </summary>
    static int TroopType(string codes, int slot)
    {
        // The second character alone decides that a slot is empty, so "--" gives -1 before any
        // code is compared.
        if (codes[2 * slot + 1] == '-') return -1;
        for (int type = 0; type < troopCodes.Length; type++)
            if (codes.AsSpan(2 * slot, 2).SequenceEqual(troopCodes[type])) return type;
        // A code that is not in the list counts as type 0, the same as "a0", and not as an empty
        // slot.
        return 0;
    }
}
