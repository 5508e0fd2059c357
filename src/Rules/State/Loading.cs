/*
 * Turns the stored record into the live world, in a fixed order. Rebuild first lets Migration mend
 * the record, then copies it out through the Mirror methods with saves: false, countries before
 * the ties between them. What needs the whole world standing follows: RepairTies and
 * DetermineIdentities act on the flags that Migration returned, while the recount and CountGoals
 * derive numbers from the loaded state. Moving a call in Rebuild can make a step read values that
 * aren't filled yet.
 */
using Engine;

namespace Rules;

// From a saved game to a running one. The scene is made beside the one that runs, so a game that can't be read costs nothing.
partial class World
{
    /// <summary>Everything that the record only stores gets its live place back.</summary>
    public void Rebuild(bool isNew)
    {
        // Has to come first: the mirrors below read rows by column, and an older record may lack
        // rows or cells until its steps have run.
        var repairs = Migration.BringUpToDate(_Data);
        MirrorGame(saves: false);
        ForgetNotices();
        Scene_Diplomacy_SelectedCountry_A_ID_Currenting = Scene_Country_Currenting_ID;
        Game_Do_Set_Age(ARC_P_ID_Of_Age);
        for (int k = 0; k < Scene_NumberOf_News; k++) MirrorNews(saves: false, k);
        for (int o = 0; o < Scene_NumberOf_Organizations; o++) MirrorOrganization(saves: false, o);
        // One character a country, by index: the character at place 5 is the tax law of country 5.
        Ctrs_Is_Law_Taxes = string.Concat(_Data.Ctrs_String_Variables.Select(texts => texts[CountryText.Status][CountryStatus.Taxes]));
        Ctrs_Is_Law_Recruits = string.Concat(_Data.Ctrs_String_Variables.Select(texts => texts[CountryText.Status][CountryStatus.Draft]));
        for (int c = 0; c < Scene_NumberOf_Countries; c++) MirrorCountry(saves: false, c);
        // A loop of its own, because a pair is only read when both are alive, and the other may
        // have the higher index.
        for (int c = 0; c < Scene_NumberOf_Countries; c++) RebuildTies(c);
        Countries_Do_Make_Color_Unique();
        if (Game_Is_Tutorial) PrepareTutorial();
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++) MirrorLand(saves: false, r);
        for (int s = 0; s < Scene_NumberOf_Regions_Sea; s++) MirrorSea(saves: false, s);
        if (isNew) RaiseFlagsOfArmies();
        if (repairs.Ties) RepairTies();
        // Comes after the tutorial and the repair have changed ties, so that the counters start
        // from the final ones.
        Recount();
        // In older games a country could stay without one after a peace.
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
            if (Ctrs_isAlive[c] && CapitalOf(c) < 0) Country_Do_Reset_Capital(c);
        DetermineIdentities(repairs, isNew);
        CountGoals();
        Regions_Do_Refresh_Neighbors_To_Countries();
    }

    void RebuildTies(int c)
    {
        int identity = Ctrs_ID_Of_Identity[c], path = Ctrs_ID_Of_Path[c];
        // The maximum comes from the map, not from the record. Without an identity or a path it is
        // -1, which also keeps -1 from being used as an index.
        Ctrs_ID_Of_IdentityPathStepMax[c] = identity < 0 || path < 0 ? -1 : Map.IdnCtrs_Classes[identity].Paths_Steps_Max[path];
        MirrorMasks(saves: false, c);
        if (!Ctrs_isAlive[c]) return;
        for (int o = 0; o < Scene_NumberOf_Countries; o++)
            if (Ctrs_isAlive[o]) MirrorPair(saves: false, c, o);
    }

    /// <summary>The first divisions of a new game carry the flag of their country.</summary>
    void RaiseFlagsOfArmies()
    {
        foreach (var region in AllRegions)
            if (region.Army.isAlive) region.Army.Divisions_Flags[0] = Ctrs_ID_Of_Flag[region.Army.Owner_Currenting];
    }

    /// <summary>An alliance, trade or passage that only one side knows of is none.</summary>
    void RepairTies()
    {
        // With l below k each pair is met once. Both marks are read before either is written: if 5
        // counts 2 as an ally but 2 doesn't count 5, both end as false.
        for (int k = 0; k < Scene_NumberOf_Countries; k++)
            for (int l = 0; l < k; l++)
            {
                var (one, other) = (Ctrs_Classes[k], Ctrs_Classes[l]);
                one.Octrs_Has_Alliance[l] = other.Octrs_Has_Alliance[k] = one.Octrs_Has_Alliance[l] && other.Octrs_Has_Alliance[k];
                one.Octrs_Has_Trade[l] = other.Octrs_Has_Trade[k] = one.Octrs_Has_Trade[l] && other.Octrs_Has_Trade[k];
                one.Octrs_Has_Pass_MySide[l] = other.Octrs_Has_Pass_MySide[k] = one.Octrs_Has_Pass_MySide[l] && other.Octrs_Has_Pass_MySide[k];
            }
    }

    void DetermineIdentities(Repairs repairs, bool isNew)
    {
        // A new game or the Identities flag gives every living country a fresh choice;
        // MissingIdentities only reaches those still below 0, so a stored identity is kept.
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
            if (Ctrs_isAlive[c] && (isNew || repairs.Identities || repairs.MissingIdentities && Ctrs_ID_Of_Identity[c] < 0)) Country_Do_Determine_Identity(c);
        for (int o = 0; o < Scene_NumberOf_Organizations; o++)
            if (Org_Classes[o].Is_Alive && (isNew || repairs.Identities || repairs.MissingOrganizations && Org_Classes[o].ID_of_Identity < 0)) Organization_Do_Determine_Identity(o);
    }

    void CountGoals()
    {
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
        {
            var country = Ctrs_Classes[c];
            if (!Ctrs_isAlive[c] || country.GoalType is CountryGoalType.None or CountryGoalType.IdeologicalExpansion or CountryGoalType.ProvokeRebellion) continue;
            country.Ctr_Goal_Regions_NumOf_Has = Country_Do_Check_HowMany_Goaled_Regions_Has(c);
            country.Ctr_Goal_Regions_NumOf_Need = Country_Do_Check_HowMany_Goaled_Regions_Need(c);
        }
    }

    /// <summary>The lesson starts with full stocks, all infantry and artillery, and a neighbour that isn't a friend yet.</summary>
    void PrepareTutorial()
    {
        const int neighbour = 2;
        int player = Scene_Country_Currenting_ID;
        (Gold(player), Provision(player), Recruits(player)) = (36897, 4784, 3270);
        string[] technologies = _Data.Ctrs_Technologies_Tree[player];
        (technologies[(int)TechnologyLine.TroopsOfClass1], technologies[(int)TechnologyLine.TroopsOfClass2]) = ("+++-", "++--");
        // Changes the live ties, so it has to run after RebuildTies, which would put the stored
        // ones back.
        var (one, other) = (Ctrs_Classes[player], Ctrs_Classes[neighbour]);
        one.Octrs_Has_Alliance[neighbour] = other.Octrs_Has_Alliance[player] = one.Octrs_Has_Pact[neighbour] = other.Octrs_Has_Pact[player] = false;
    }
}
