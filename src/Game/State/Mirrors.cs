/*
 * Carries the state of the running game into the record _Data and back. Each Mirror method handles
 * one row of one table, and its flag saves gives the direction, so that a column number stands
 * beside its live field just once. Plain values go through Copy; marks, armies and buildings are
 * packed into texts of fixed width and have separate code for each way. On a load the countries
 * must come before the masks, because MirrorMasks asks which countries are alive. The column
 * numbers are the format of the record: a changed number makes stored games load into the wrong
 * fields.
 */
using Engine;

namespace Game;

// What a saved game holds of the running one. Each value is named once, for both directions.
partial class World
{
    /// <summary>A save copies the live value into the record, a load the other way.</summary>
    static void Copy<T>(bool saves, ref T stored, ref T live)
    {
        // Both sides are passed by reference, so one call can write into an array element of the
        // record or into the live field.
        if (saves) stored = live;
        else live = stored;
    }

    void MirrorGame(bool saves)
    {
        // NewGame.SetGame fills the same columns by position, so the two must be changed together:
        // its fifth entry, the turn 1, arrives here as ints[4].
        int[] ints = _Data.Game_Int_Variables;
        Copy(saves, ref ints[0], ref Scene_Country_Currenting_ID);
        Copy(saves, ref ints[1], ref Scene_Map_ID);
        Copy(saves, ref ints[2], ref ARC_P_ID_Of_Age);
        Copy(saves, ref ints[3], ref Scene_Difficulty_ID);
        Copy(saves, ref ints[4], ref Scene_Turn_ID);
        Copy(saves, ref ints[5], ref Scene_Winner_ID);
        Copy(saves, ref ints[6], ref Scene_GameMode_ID);
        Copy(saves, ref ints[7], ref Game_BundleCode_ForSaveLoad);
        Copy(saves, ref ints[8], ref Game_LastWar);
        Copy(saves, ref _Data.Game_String_Variables[0], ref Scene_Game_Params);
    }

    void MirrorNews(bool saves, int k)
    {
        // The rows for k must exist before the call, for a save as well: the values are written
        // into them and no row is made here.
        int[] ints = _Data.News_Int_Variables[k];
        string[] texts = _Data.News_String_Variables[k];
        Copy(saves, ref ints[0], ref News_ID[k]);
        // The number has just been copied, so this test holds for both directions. An empty entry
        // ends here: a save leaves its other columns as they were, and a load doesn't index
        // texts[0], which is an empty text in a new game.
        if (News_ID[k] == 0) return;
        Copy(saves, ref ints[1], ref News_Turn[k]);
        Copy(saves, ref ints[2], ref News_Side_A[k]);
        Copy(saves, ref ints[3], ref News_Side_B[k]);
        Copy(saves, ref texts[1], ref News_Votes_Str[k]);
        Copy(saves, ref texts[2], ref News_DataString[k]);
        Copy(saves, ref texts[3], ref News_A_LastName[k]);
        Copy(saves, ref texts[4], ref News_B_LastName[k]);
        // Four marks are packed into one text in this order, and the load takes them apart by
        // position 0 to 3. Each must therefore stay one character long.
        if (saves) texts[0] = $"{News_Is_A_CountryOrOrganization[k]}{News_Is_B_CountryOrOrganization[k]}{News_Is_A_alive[k]}{News_Is_B_alive[k]}";
        else
            (News_Is_A_CountryOrOrganization[k], News_Is_B_CountryOrOrganization[k], News_Is_A_alive[k], News_Is_B_alive[k]) =
                (texts[0][0], texts[0][1], texts[0][2], texts[0][3]);
    }

    void MirrorOrganization(bool saves, int o)
    {
        // The Org_Classes object and its four offer arrays must exist already; a load fills them
        // and doesn't create them.
        var organization = Org_Classes[o];
        int[] ints = _Data.Org_Int_Variables[o];
        string[] texts = _Data.Org_String_Variables[o];
        Copy(saves, ref texts[1], ref organization.Org_Name);
        Copy(saves, ref texts[2], ref Orgs_Members[o]);
        Copy(saves, ref ints[2], ref organization.Org_ID_Of_Flag);
        Copy(saves, ref ints[15], ref Orgs_ID_of_Identity[o]);
        for (int offer = 0; offer < 4; offer++)
        {
            // Each kind of offer value takes four columns in a row: 3 to 6, 7 to 10 and 11 to 14.
            // Offer 2, for example, uses ints[5], ints[9], ints[13] and texts[5]. A fifth offer
            // would run into the next kind.
            Copy(saves, ref ints[3 + offer], ref organization.Offers_IDs[offer]);
            Copy(saves, ref ints[7 + offer], ref organization.Offers_Countries[offer]);
            Copy(saves, ref ints[11 + offer], ref organization.Offers_Ints[offer]);
            Copy(saves, ref texts[3 + offer], ref organization.Offers_Votes[offer]);
        }
        // Written only: on a load this method leaves Orgs_Is_Alive and Orgs_Which_Type as they
        // are. The text keeps eight characters, the mark and the type followed by six dashes.
        if (saves) texts[0] = $"{Orgs_Is_Alive[o]}{Orgs_Which_Type[o]}------";
    }

    void MirrorCountry(bool saves, int c)
    {
        // Columns that aren't named below, such as 3 and 9 to 20, are neither read nor written by
        // this method, so a save leaves in them what the record held.
        var country = Ctrs_Classes[c];
        int[] ints = _Data.Ctrs_Int_Variables[c];
        Copy(saves, ref ints[0], ref Ctrs_ID_Of_Threat[c]);
        Copy(saves, ref ints[1], ref Ctrs_ID_Of_Threat_LastCahnge[c]);
        Copy(saves, ref ints[2], ref Ctrs_Is_VassalOf[c]);
        Copy(saves, ref ints[4], ref Ctrs_ID_Of_Flag[c]);
        Copy(saves, ref ints[5], ref Ctrs_ID_Of_Opponent[c]);
        Copy(saves, ref ints[6], ref Ctrs_ID_Of_Opponent_LastChanged[c]);
        Copy(saves, ref ints[7], ref Ctrs_ID_Of_SubGovernance[c]);
        Copy(saves, ref ints[8], ref Ctrs_ID_Of_SubIdeology[c]);
        Copy(saves, ref ints[21], ref Ctrs_TurnsIn_WarPeace[c]);
        Copy(saves, ref ints[22], ref country.Ctr_TurnOf_Country_Created);
        Copy(saves, ref ints[23], ref country.Ctr_TurnOf_Capital_Change);
        Copy(saves, ref ints[24], ref country.Ctr_ReasonOf_Capital_Change);
        Copy(saves, ref ints[25], ref country.Ctr_TurnOf_Governance_Change);
        Copy(saves, ref ints[26], ref country.Ctr_TurnOf_Ideology_Change);
        Copy(saves, ref ints[27], ref country.Ctr_TurnOf_Rebellion_AginstMe);
        Copy(saves, ref ints[28], ref country.Ctr_IDOf_Of_LastRebellioner_AginstMe);
        Copy(saves, ref ints[29], ref country.Ctr_Is_RebellionerID);
        Copy(saves, ref ints[30], ref country.Ctr_Is_RebellionedAgainst);
        Copy(saves, ref ints[31], ref country.Ctr_IDOf_Country);
        Copy(saves, ref ints[32], ref country.Ctr_TiredOf_War);
        Copy(saves, ref ints[33], ref country.Ctr_TiredOf_taxes);
        Copy(saves, ref ints[34], ref country.Ctr_TiredOf_draft);
        Copy(saves, ref ints[35], ref country.Ctr_TurnOf_Taxes_Change);
        Copy(saves, ref ints[36], ref country.Ctr_TurnOf_Draft_Change);
        Copy(saves, ref ints[40], ref country.GoalType);
        Copy(saves, ref ints[41], ref country.GoalSelectedTurn);
        Copy(saves, ref ints[42], ref country.Ctr_Goal_ID_Of_Int1);
        Copy(saves, ref ints[43], ref country.Ctr_Goal_ID_Of_Int2);
        Copy(saves, ref ints[44], ref country.Ctr_Goal_ID_Of_Int3);
        Copy(saves, ref ints[45], ref country.Ctr_Goal_ID_Of_Int4);
        Copy(saves, ref ints[46], ref country.Ctr_Is_FormableCountryID);
        Copy(saves, ref ints[47], ref country.Ctr_TurnOf_Vassalage);
        Copy(saves, ref ints[48], ref Ctrs_ID_Of_Identity[c]);
        Copy(saves, ref ints[49], ref Ctrs_ID_Of_Path[c]);
        Copy(saves, ref ints[50], ref Ctrs_ID_Of_Step[c]);
        Copy(saves, ref ints[51], ref Ctrs_ID_Of_StepSelected_Turn_ID[c]);
        Copy(saves, ref ints[52], ref Ctrs_Is_DependsOn[c]);
        Copy(saves, ref _Data.Ctrs_Float_Variables[c][3], ref Ctrs_Reputation[c]);
        // Texts 1 and 6 are already strings in the running game and are copied whole. The other
        // masks are bool arrays there and go through MirrorMasks.
        Copy(saves, ref _Data.Ctrs_Diplomacy_String_Variables[c][1], ref Octrs_Vassalage[c]);
        Copy(saves, ref _Data.Ctrs_Diplomacy_String_Variables[c][6], ref Octrs_Pass_TheirSide[c]);

        string[] texts = _Data.Ctrs_String_Variables[c];
        if (saves)
        {
            // A dead country keeps the colour that was last stored for it, and the load below
            // doesn't take it over.
            if (Ctrs_isAlive[c]) texts[2] = String_Return_Of_Color(Ctrs_Colors[c]);
            // The third mark has no live field here, so it is carried over from the old text,
            // which must have at least three characters. Anything but a plus becomes a minus.
            char recruits = texts[0][2] == '+' ? '+' : '-';
            // A living country that isn't a player's, with its third mark set and both laws at 1,
            // gives "+-+11*". The load in this method reads only the first two characters.
            texts[0] = $"{(Ctrs_isAlive[c] ? '+' : '-')}{(Ctrs_isPlayer[c] ? '+' : '-')}{recruits}{Ctrs_Is_Law_Taxes[c]}{Ctrs_Is_Law_Recruits[c]}*";
            return;
        }
        (Ctrs_isAlive[c], Ctrs_isPlayer[c]) = (texts[0][0] == '+', texts[0][1] == '+');
        // Uses the life mark read just before, so the order of these two steps matters: a dead
        // country's colour text is never parsed.
        if (Ctrs_isAlive[c]) Ctrs_Colors[c] = Color_Return_Of_String(texts[2]);
    }

    /// <summary>The ties of one country to another. What dead countries once had with somebody is not read again.</summary>
    void MirrorPair(bool saves, int c, int o)
    {
        // This is only c's side of the tie. What o holds about c lies in row [o][c] and needs a
        // call with the two exchanged.
        var country = Ctrs_Classes[c];
        int[] ints = _Data.Ctrs_Diplomacy_Int_Variables[c][o];
        Copy(saves, ref ints[0], ref country.Octrs_Relations[o]);
        Copy(saves, ref ints[1], ref country.Octrs_Relation_ChangedTurn_ID[o]);
        Copy(saves, ref ints[2], ref country.Octrs_WarPeace_ChangedTurn_ID[o]);
        Copy(saves, ref ints[3], ref country.Octrs_Alliance_ChangedTurn_ID[o]);
        Copy(saves, ref ints[4], ref country.Octrs_Pact_ChangedTurn_ID[o]);
        Copy(saves, ref ints[5], ref country.Octrs_Data_War_Initsiator[o]);
        Copy(saves, ref ints[6], ref country.Octrs_MyWarReason_Int_0[o]);
        Copy(saves, ref ints[7], ref country.Octrs_MyWarReason_Int_1[o]);
        Copy(saves, ref ints[8], ref country.Octrs_MyWarReason_Int_2[o]);
        Copy(saves, ref ints[9], ref country.Octrs_MyWarReason_Int_3[o]);
        Copy(saves, ref ints[10], ref country.Octrs_Data_War_NumOfRegions_AtStart[o]);
        Copy(saves, ref ints[11], ref country.Octrs_MyWarReason_ID[o]);
    }

    /// <summary>The marks of a country towards all others, and the texts in which they are stored.</summary>
    void MirrorMasks(bool saves, int c)
    {
        // On a load Ctrs_isAlive must already be right for all countries, not only for c, since
        // each mark depends on both ends.
        var country = Ctrs_Classes[c];
        string[] texts = _Data.Ctrs_Diplomacy_String_Variables[c];
        // Each pair joins a live array with the number of its text. Numbers 1 and 6 are left out
        // because MirrorCountry copies them.
        foreach (var (marks, text) in ((bool[], int)[])
            [(country.Octrs_Has_War, 0), (country.Octrs_Has_Alliance, 2), (country.Octrs_Has_Trade, 3), (country.Octrs_Has_Pact, 4), (country.Octrs_Has_Pass_MySide, 5)])
        {
            // One character per country: with marks for 0 and 2 out of four, the text is "+-+-".
            // The load reads the same places, but sets a mark only if both countries are alive, so
            // ties with the dead fall away.
            if (saves) texts[text] = string.Create(marks.Length, marks, static (span, marks) => { for (int o = 0; o < span.Length; o++) span[o] = marks[o] ? '+' : '-'; });
            else
                for (int o = 0; o < marks.Length; o++) marks[o] = Ctrs_isAlive[c] && Ctrs_isAlive[o] && texts[text][o] == '+';
        }
    }

    void MirrorLand(bool saves, int r)
    {
        // Column 5 is passed over here and keeps what the record holds.
        int[] ints = _Data.LandReg_Int_Variables[r];
        Copy(saves, ref ints[0], ref LandReg_Owner_First[r]);
        Copy(saves, ref ints[1], ref LandReg_Owner_Currenting[r]);
        Copy(saves, ref ints[2], ref LandReg_Owner_LastChange[r]);
        Copy(saves, ref ints[3], ref LandArmy_Owner_Currenting[r]);
        Copy(saves, ref ints[4], ref LandArmy_MovePoints[r]);
        Copy(saves, ref ints[6], ref LandReg_Missiles_MovePoints[r]);
        Copy(saves, ref ints[7], ref LandReg_Planes_MovePoints[r]);
        Copy(saves, ref ints[8], ref LandArmy_Pattern_Of_Troops[r]);
        Copy(saves, ref ints[9], ref LandReg_Occupant_Current[r]);
        Copy(saves, ref ints[10], ref LandReg_OccupiedTurn_ID[r]);
        float[] floats = _Data.LandReg_Float_Variables[r];
        Copy(saves, ref floats[0], ref LandReg_Population[r]);
        Copy(saves, ref floats[1], ref LandReg_Stability[r]);
        Copy(saves, ref floats[2], ref LandReg_WarSupport[r]);
        string[] texts = _Data.LandReg_String_Variables[r];
        Copy(saves, ref texts[14], ref LandReg_Missiles[r]);
        Copy(saves, ref texts[15], ref LandReg_Planes[r]);
        // Upgrades, buildings and garrison need different work each way: saving only formats
        // texts, while loading hands them to methods that fill the region.
        if (saves) SaveBuilt(LandReg_Classes[r], texts);
        else LoadBuilt(r, texts);
        // The columns of the army in a land row, in the order of the tuple: alive, types, ranks,
        // bars, morales, flags, homes. They aren't consecutive, and morales (18) stand before
        // flags (9).
        MirrorArmy(saves, LandReg_Classes[r], ref LandArmy_isAlive[r], texts, (1, 6, 7, 8, 18, 9, 19));
    }

    void MirrorSea(bool saves, int s)
    {
        int[] ints = _Data.SeaReg_Int_Variables[s];
        Copy(saves, ref ints[0], ref SeaArmy_Owner_Currenting[s]);
        Copy(saves, ref ints[1], ref SeaArmy_MovePoints[s]);
        Copy(saves, ref ints[3], ref SeaArmy_Pattern_Of_Troops[s]);
        // Sea rows hold the same seven texts in other columns, with morales in 5 and flags in 4.
        // The tuple is what lets MirrorArmy serve both tables.
        MirrorArmy(saves, SeaReg_Classes[s], ref SeaArmy_isAlive[s], _Data.SeaReg_String_Variables[s], (0, 1, 2, 3, 5, 4, 6));
    }

    /// <summary>An army that is gone leaves its old texts in the file, where nothing reads them.</summary>
    static void MirrorArmy(bool saves, Region region, ref bool alive, string[] texts, (int Alive, int Types, int Rangs, int Bars, int Morales, int Flags, int Homes) at)
    {
        // alive is a reference to the live array, so a load changes it at once and the test below
        // works for both directions. An empty text counts as no army.
        if (saves) texts[at.Alive] = alive ? "+" : "-";
        else alive = texts[at.Alive].StartsWith('+');
        if (!alive) return;
        if (saves)
        {
            // Two characters per division, with "--" for an empty place, so that place k begins at
            // 2 * k.
            texts[at.Types] = string.Concat(region.Divisions_Types.Select(TroopCode));
            // The first argument is the number of digits for each division. It must equal the
            // width that the load below passes for the same text, or the places shift.
            texts[at.Rangs] = Places(2, k => region.Divisions_Rangs[k]);
            // The cast drops the fraction: a bar of 87.9 is stored as 87 and comes back as 87.
            texts[at.Bars] = Places(3, k => (int)region.Divisions_Bars[k]);
            texts[at.Morales] = Places(3, k => (int)region.Divisions_Morales[k]);
            texts[at.Flags] = Places(4, k => region.Divisions_Flags[k]);
            texts[at.Homes] = Places(4, k => region.Divisions_Homes[k]);
            return;
        }
        // Goes through all places, the empty ones too, so no division from before the load stays
        // behind in a living army. Each text must therefore be long enough for
        // Scene_NumberOf_Divisions places.
        for (int k = 0; k < Scene_NumberOf_Divisions; k++)
        {
            region.Divisions_Types[k] = TroopType(texts[at.Types], k);
            region.Divisions_Rangs[k] = Int_Do_Get_Subject_From_RefString_neone(2, k, texts[at.Rangs]);
            region.Divisions_Bars[k] = Int_Do_Get_Subject_From_RefString_neone(3, k, texts[at.Bars]);
            region.Divisions_Morales[k] = Int_Do_Get_Subject_From_RefString_neone(3, k, texts[at.Morales]);
            region.Divisions_Flags[k] = Int_Do_Get_Subject_From_RefString_neone(4, k, texts[at.Flags]);
            region.Divisions_Homes[k] = Int_Do_Get_Subject_From_RefString_neone(4, k, texts[at.Homes]);
        }
    }

    static void SaveBuilt(Region region, string[] texts)
    {
        texts[2] = new string(region.Upgrades_Types);
        texts[4] = string.Concat(region.Upgrades_Levels);
        texts[3] = string.Concat(region.Buildings_Types);
        // Three digits with leading zeros, so a health of 50 becomes "050". A value above 999
        // would take four and shift all that follow.
        texts[5] = string.Concat(region.Buildings_Health.Select(health => health.ToString("000")));
        // Without a garrison texts 10 and 12 keep their old content, which LoadBuilt ignores for
        // the same reason.
        if (!region.HasGarrison) return;
        texts[10] = string.Concat(region.Garrison_Types.Select(TroopCode));
        texts[12] = Places(3, k => (int)region.Garrison_Bars[k]);
    }

    void LoadBuilt(int r, string[] texts)
    {
        // Upgrades and buildings are loaded first, and only then is the region asked for
        // HasGarrison.
        Upgrades_Do_Load_Data(r, texts[2], texts[4]);
        Buildings_Do_Load_Data(r, texts[3], texts[5]);
        var region = LandReg_Classes[r];
        for (int k = 0; k < Scene_NumberOf_Divisions; k++)
        {
            // Without a garrison each type becomes -1, which clears what the region had before,
            // while the bars are left alone.
            region.Garrison_Types[k] = region.HasGarrison ? TroopType(texts[10], k) : -1;
            if (region.HasGarrison) region.Garrison_Bars[k] = Int_Do_Get_Subject_From_RefString_neone(3, k, texts[12]);
        }
    }

    /// <summary>
    /// The index is the type and the text its stored code: "a0" is 0, "b0" is 3, "c1" is 6.
    /// Reordering changes the troops in stored games. Each code needs two characters, and the
    /// second must not be a dash, which marks an empty place.
    /// </summary>
    static readonly string[] troopCodes = ["a0", "a1", "a2", "b0", "b1", "c0", "c1"];
    /// <summary>
    /// Any type outside 0 to 6, such as the -1 of an empty place, becomes "--". The 7 here must
    /// follow the length of troopCodes.
    /// </summary>
    static string TroopCode(int type) => type is >= 0 and < 7 ? troopCodes[type] : "--";

    static int TroopType(string codes, int slot)
    {
        // Place 3 stands at characters 6 and 7, and a dash in the second is enough to make it
        // empty.
        if (codes[2 * slot + 1] == '-') return -1;
        for (int type = 0; type < troopCodes.Length; type++)
            if (codes.AsSpan(2 * slot, 2).SequenceEqual(troopCodes[type])) return type;
        // A code that isn't in the list is read as type 0, the same as "a0".
        return 0;
    }
}
