/*
 * Keeps the relations of each pair of countries in arrays on both of them, with turn stamps and
 * counts beside them, so a change has to write both sides and the counts together. Offers come in
 * through Country_OrganizationOffer_Do_Actualize, which sends wars to BeginWar, peace to MakePeace
 * and the rest to Tie; each answers whether anything changed, and without a change there is no
 * news. Vassalage goes another way: MakeVassal and ReleaseVassal both end in SetVassal.
 */
namespace Rules;

/// <summary>What one country is to another: the first of these that holds. Nobody: one of them is no country.</summary>
public enum Relation { Nobody, Self, Owner, Vassal, Ally, Enemy, Trade, Neutral }

// War, peace, alliance, trade, passage and vassalage between two countries. Both sides always know the same.
partial class World
{
    /// <summary>What B is to A.</summary>
    public Relation Countries_Do_Check_DiplomacyStatus_Between(int _Country_A_ID, int _Country_B_ID)
    {
        int a = _Country_A_ID, b = _Country_B_ID;
        // Asked before the equality, so -1 and -1 give Nobody, not Self.
        if (a < 0 || b < 0) return Relation.Nobody;
        if (a == b) return Relation.Self;
        var country = Ctrs_Classes[a];
        // Vassalage comes first, so a suzerain with whom A also trades is still Owner. A pact or a
        // passage alone gives Neutral.
        return Ctrs_Is_VassalOf[a] == b ? Relation.Owner
            : Ctrs_Is_VassalOf[b] == a ? Relation.Vassal
            : country.Octrs_Has_Alliance[b] ? Relation.Ally
            : country.Octrs_Has_War[b] ? Relation.Enemy
            : country.Octrs_Has_Trade[b] ? Relation.Trade : Relation.Neutral;
    }

    /// <param name="_WhatStatus">War, peace, a tie, or vassalage: B is A's vassal.</param>
    internal bool Countries_Do_IfAre_In_DiplomaticStatus(int _Country_A_ID, int _Country_B_ID, Issue _WhatStatus)
    {
        // Both ids must be real countries here, since they are used as indexes without a check.
        int a = _Country_A_ID, b = _Country_B_ID;
        var country = Ctrs_Classes[a];
        return _WhatStatus switch
        {
            Issue.War => country.Octrs_Has_War[b],
            Issue.Peace => !country.Octrs_Has_War[b],
            Issue.Alliance => country.Octrs_Has_Alliance[b],
            Issue.Trade => country.Octrs_Has_Trade[b],
            Issue.Pass => country.Octrs_Has_Pass_MySide[b],
            Issue.Pact => country.Octrs_Has_Pact[b],
            Issue.Vassalage => Ctrs_Is_VassalOf[b] == a,
            _ => throw new ArgumentOutOfRangeException(nameof(_WhatStatus)),
        };
    }

    /// <summary>Changes a relation. What is so already stays as it is, without news. Of a rising everybody hears.</summary>
    /// <param name="_Offer">War, peace, a tie or its end.</param>
    internal void Country_OrganizationOffer_Do_Actualize(bool _AddAsNews, int _Receiver_ID, int _Sender_ID, Issue _Offer, WarReason reason = WarReason.None, int forWhom = -1)
    {
        int r = _Receiver_ID, s = _Sender_ID;
        // A rebellion begins a war too, but with endsTies false, so vassalage and ties outlast it.
        bool isNew = _Offer switch
        {
            Issue.War or Issue.RebellionWar => BeginWar(r, s, endsTies: _Offer == Issue.War, reason, forWhom),
            Issue.Peace => MakePeace(r, s),
            _ => Tie(r, s, _Offer),
        };
        if (isNew && IssueRule.Of(_Offer).News is not NewsKind.None and var news && (_AddAsNews || news == NewsKind.Rising)) News_Do_Add(news, s, r, Actor.Country, Actor.Country);
    }

    /// <returns>False: it was so before.</returns>
    bool Tie(int a, int b, Issue change)
    {
        Country one = Ctrs_Classes[a], other = Ctrs_Classes[b];
        var undone = IssueRule.Of(change).Undoes;
        // An offer that ends a tie names that tie in Undoes, and has becomes false. With Undoes at
        // None the offer is itself the tie, and has is true.
        var (tie, has) = undone == Issue.None ? (change, true) : (undone, false);
        // These are the countries' own arrays, not copies, so the writes below reach them. Pacts
        // and passages have no count, hence the null.
        var (mine, theirs, myTurn, theirTurn, counter) = tie switch
        {
            Issue.Alliance => (one.Octrs_Has_Alliance, other.Octrs_Has_Alliance, one.Octrs_Alliance_ChangedTurn_ID, other.Octrs_Alliance_ChangedTurn_ID, Ctrs_Allies),
            Issue.Trade => (one.Octrs_Has_Trade, other.Octrs_Has_Trade, one.Octrs_Trade_ChangedTurn_ID, other.Octrs_Trade_ChangedTurn_ID, Ctrs_Trades),
            Issue.Pact => (one.Octrs_Has_Pact, other.Octrs_Has_Pact, one.Octrs_Pact_ChangedTurn_ID, other.Octrs_Pact_ChangedTurn_ID, null),
            Issue.Pass => (one.Octrs_Has_Pass_MySide, other.Octrs_Has_Pass_MySide, one.Octrs_Pass_MySide_ChangedTurn_ID, other.Octrs_Pass_MySide_ChangedTurn_ID, (int[]?)null),
            _ => throw new ArgumentOutOfRangeException(nameof(change), change, "This is no tie."),
        };
        // Stops before the counts are touched; otherwise a repeated offer would count the same
        // ally twice.
        if (mine[b] == has || a == b) return false;
        // It is closer than an alliance.
        if (change == Issue.Alliance && (Ctrs_Is_VassalOf[a] == b || Ctrs_Is_VassalOf[b] == a)) return false;
        mine[b] = theirs[a] = has;
        myTurn[b] = theirTurn[a] = Scene_Turn_ID;
        if (counter is null) return true;
        counter[a] += has ? 1 : -1;
        counter[b] += has ? 1 : -1;
        return true;
    }

    /// <param name="r">Who is attacked.</param>
    /// <param name="s">Who declares the war, for the reason that the offer gives.</param>
    bool BeginWar(int r, int s, bool endsTies, WarReason reason, int forWhom)
    {
        Country attacked = Ctrs_Classes[r], attacker = Ctrs_Classes[s];
        // A war that is on already must not go further, or Ctrs_Enemies would rise twice for one
        // enemy.
        if (r == s || attacker.Octrs_Has_War[r]) return false;
        (attacker.Octrs_MyWarReason_ID[r], attacker.Octrs_MyWarReason_Int_0[r]) = (reason, forWhom);
        attacker.Octrs_MyWarReason_Int_1[r] = attacker.Octrs_MyWarReason_Int_2[r] = attacker.Octrs_MyWarReason_Int_3[r] = -1;
        // Only who declares the war has a reason for it; the other side gets None.
        attacked.Octrs_MyWarReason_ID[s] = WarReason.None;

        Game_LastWar = 0;
        foreach (var (side, enemy) in ((int, int)[])[(r, s), (s, r)])
        {
            var country = Ctrs_Classes[side];
            // Has to be asked before the count rises. From 0 enemies to 1 the country leaves peace
            // and its turns start again at 0; from 1 to 2 it is at war already and they run on.
            if (Ctrs_Enemies[side] < 1) Ctrs_TurnsIn_WarPeace[side] = 0;
            Ctrs_Enemies[side]++;
            country.Octrs_Has_War[enemy] = true;
            country.Octrs_WarPeace_ChangedTurn_ID[enemy] = Scene_Turn_ID;
            // Both sides note the same s as the one who began, but each its own number of regions.
            country.Octrs_Data_War_Initsiator[enemy] = s;
            country.Octrs_Data_War_NumOfRegions_AtStart[enemy] = Ctrs_Regions_Under_Control[side];
        }
        if (!endsTies) return true;
        // Either of them may be the vassal, so both directions are tried.
        if (Ctrs_Is_VassalOf[s] == r) ReleaseVassal(r, s);
        if (Ctrs_Is_VassalOf[r] == s) ReleaseVassal(s, r);
        EndQuietly(attacker.Octrs_Has_Alliance, attacked.Octrs_Has_Alliance, s, r, Ctrs_Allies);
        EndQuietly(attacker.Octrs_Has_Trade, attacked.Octrs_Has_Trade, s, r, Ctrs_Trades);
        EndQuietly(attacker.Octrs_Has_Pact, attacked.Octrs_Has_Pact, s, r);
        EndQuietly(attacker.Octrs_Has_Pass_MySide, attacked.Octrs_Has_Pass_MySide, s, r);
        return true;
    }

    /// <summary>What ends by itself is no change that anybody remembers the turn of.</summary>
    static void EndQuietly(bool[] mine, bool[] theirs, int me, int them, int[]? counter = null)
    {
        // The flag must be read before it is cleared below. Counts of 3 and 1 become 2 and 0 if
        // the tie was there, and stay as they are if not.
        if (counter is not null && mine[them]) (counter[me], counter[them]) = (counter[me] - 1, counter[them] - 1);
        mine[them] = theirs[me] = false;
    }

    bool MakePeace(int r, int s)
    {
        // One side is enough to ask, because war is written on both together.
        if (!Ctrs_Classes[s].Octrs_Has_War[r]) return false;
        // One call at most, even if each is the other's opponent.
        if (Ctrs_ID_Of_Opponent[s] == r) Country_Do_Annul_Opponent(s);
        else if (Ctrs_ID_Of_Opponent[r] == s) Country_Do_Annul_Opponent(r);
        foreach (var (side, enemy) in ((int, int)[])[(r, s), (s, r)])
        {
            var country = Ctrs_Classes[side];
            country.Octrs_Has_War[enemy] = false;
            country.Octrs_WarPeace_ChangedTurn_ID[enemy] = Scene_Turn_ID;
            country.Octrs_MyWarReason_ID[enemy] = WarReason.None;
            country.Octrs_MyWarReason_Int_0[enemy] = country.Octrs_MyWarReason_Int_1[enemy] =
                country.Octrs_MyWarReason_Int_2[enemy] = country.Octrs_MyWarReason_Int_3[enemy] = -1;
            // The last enemy gone, the turns of peace start at 0. With 2 enemies one is left, and
            // the turns of war run on.
            if (--Ctrs_Enemies[side] < 1) Ctrs_TurnsIn_WarPeace[side] = 0;
        }
        // Only after the loop, when flags and counts of both sides already show the peace.
        TestForVictory(s);
        TestForVictory(r);
        return true;
    }

    /// <summary>Makes a vassal of a country that is nobody's yet. Allies no more: it is closer than that.</summary>
    void MakeVassal(int suzerain, int vassal)
    {
        // A country has one suzerain at most. Without this release the former one would keep it in
        // his count and his string.
        if (Ctrs_Is_VassalOf[vassal] >= 0) ReleaseVassal(Ctrs_Is_VassalOf[vassal], vassal);
        SetVassal(suzerain, vassal, true);
        EndQuietly(Ctrs_Classes[suzerain].Octrs_Has_Alliance, Ctrs_Classes[vassal].Octrs_Has_Alliance, suzerain, vassal, Ctrs_Allies);
    }

    void ReleaseVassal(int suzerain, int vassal)
    {
        if (Ctrs_Is_VassalOf[vassal] == suzerain) SetVassal(suzerain, vassal, false);
    }

    /// <summary>
    /// Writes the suzerain's string, the vassal's own entry (-1: nobody's) and the count together.
    /// The count moves without a check, so callers must first make sure that this is a change. A
    /// release stamps the turn too.
    /// </summary>
    void SetVassal(int suzerain, int vassal, bool isOne)
    {
        Octrs_Vassalage[suzerain] = SetChar(Octrs_Vassalage[suzerain], vassal, isOne ? '+' : '-');
        (Ctrs_Is_VassalOf[vassal], Ctrs_Classes[vassal].Ctr_TurnOf_Vassalage) = (isOne ? suzerain : -1, Scene_Turn_ID);
        Ctrs_Vassals[suzerain] += isOne ? 1 : -1;
    }
}
