using Engine;

namespace Rules;

/// <summary>The best that a country has: land that it rules, or else armies, or else land of its own that others hold.</summary>
public enum Remains { Nothing, Claims, Armies, Land }

// The end of a country. Its place in the lists stays, and may be taken by a new country.
partial class World
{
    internal bool Country_Do_Check_If_Can_Exist(int cID) => Ctrs_Armies[cID] > 0 || Ctrs_Regions_DeJure[cID] > 0 || Ctrs_Regions_I_Occupied[cID] > 0;

    /// <summary>Whether a deed takes the last of what matters most to a country. It is tried in a copy of this world, where chance may fall otherwise.</summary>
    /// <param name="reach">To how many regions it reaches at most, with what stands there.</param>
    /// <returns>What would be left then. Null: it takes no last one.</returns>
    public Remains? EndBy(Action<World> deed, int reach, int c)
    {
        // A copy takes its time, and there is more than the deed can take.
        if (RemainsOf(c) is var (best, count) && reach < count || best == Remains.Nothing) return null;
        var trial = new World(Game_MapForSet_ID, new Dice(0), others) { _Data = GraphFile.Copy(Store()) };
        trial.Rebuild(isNew: false);
        ARC_P_Functions_Marks_Bools.CopyTo(trial.ARC_P_Functions_Marks_Bools, 0);
        deed(trial);
        return trial.RemainsOf(c).Best is var left && left < best ? left : null;
    }

    /// <summary>The same when other players agree to all that he has offered them. Who would lose as much without this deed has been asked when he offered it.</summary>
    public Remains? EndByOffersAnd(Action<World> deed, int reach, int c)
    {
        if (reach == 0) return null;
        var open = OpenOffersOf(c);
        int offered = open.Sum(letter => letter.Offer.Reach);
        return offered > 0 && EndBy(AllAgree + deed, offered + reach, c) is { } left && !(EndBy(AllAgree, offered, c) <= left) ? left : null;

        void AllAgree(World world)
        {
            foreach (var (to, place, _) in open) world.AnswerLetter(to, place, agrees: true);
        }
    }

    (Remains Best, int Count) RemainsOf(int c) => Ctrs_Regions_Under_Control[c] is > 0 and var land ? (Remains.Land, land)
        : Ctrs_Armies[c] is > 0 and var armies ? (Remains.Armies, armies)
        : Ctrs_Regions_DeJure[c] is > 0 and var claims ? (Remains.Claims, claims) : (Remains.Nothing, 0);

    void DieWithoutLand(int c)
    {
        if (c >= 0 && Ctrs_isAlive[c] && !Country_Do_Check_If_Can_Exist(c)) Country_Do_Annul(c, true);
    }

    /// <param name="_countryIsAlive">True ends a living country; false clears the place of a dead one for another.</param>
    internal void Country_Do_Annul(int _cID, bool _countryIsAlive)
    {
        var country = Ctrs_Classes[_cID];
        if (_countryIsAlive)
        {
            for (int n = 0; n < Scene_NumberOf_News; n++)
                News_Do_Vote(n, _cID, Vote.NotYet);
            EndInNews(Actor.Country, _cID, Ctrs_ID_Of_Flag[_cID], Country_Do_Return_Name(_cID));
            for (int o = 0; o < Scene_NumberOf_Organizations; o++) Organization_Do_Remove_Member(o, _cID);
            Scene_NumberOf_Countries_Alive--;
            if (Ctrs_isPlayer[_cID]) Scene_NumberOf_Players_Alive--;
        }
        else (Ctrs_ID_Of_Identity[_cID], Ctrs_ID_Of_Path[_cID], Ctrs_ID_Of_Step[_cID], Ctrs_ID_Of_StepSelected_Turn_ID[_cID]) = (-1, -1, -1, Scene_Turn_ID);
        country.Ctr_Is_RebellionerID = country.Ctr_Is_RebellionedAgainst = country.Ctr_Is_FormableCountryID = Ctrs_Is_DependsOn[_cID] = -1;

        (country.GoalType, country.GoalSelectedTurn) = (CountryGoalType.None, 0);
        country.Ctr_TiredOf_War = country.Ctr_TiredOf_taxes = country.ChoiceOfColor = 0;
        Country_Do_Annul_Opponent(_cID);
        CapitalOf(_cID) = -1;
        foreach (var slot in ResearchSlots) _Data.Ctrs_Int_Variables[_cID][slot.Line] = -1;
        // What was being studied can be taken up again by who gets this place.
        string[] technologies = _Data.Ctrs_Technologies_Tree[_cID];
        for (int line = 0; line < technologies.Length; line++) technologies[line] = technologies[line].Replace('*', '-');

        Ctrs_isAlive[_cID] = false;
        DropLettersOf(_cID);
        DropOffersOfTheDead();
        if (_countryIsAlive) EndTies(_cID);
        Gold(_cID) = Provision(_cID) = Recruits(_cID) = 0;
        foreach (int[] counter in (int[][])[Ctrs_TurnsIn_WarPeace, Ctrs_Regions_DeJure, Ctrs_Armies, Ctrs_Regions_Under_Control, Ctrs_Regions_I_Occupied,
            Ctrs_Regions_They_Occupied, Ctrs_Vassals, Ctrs_Allies, Ctrs_Trades, Ctrs_Enemies, Ctrs_ID_Of_SubGovernance, Ctrs_ID_Of_SubIdeology])
            counter[_cID] = 0;
        Ctrs_Populationtion[_cID] = Ctrs_Stability[_cID] = Ctrs_Reputation[_cID] = Ctrs_WarSupport[_cID] = 0;
    }

    void EndTies(int c)
    {
        if (Ctrs_Is_VassalOf[c] >= 0) ReleaseVassal(Ctrs_Is_VassalOf[c], c);
        for (int d = 0; d < Scene_NumberOf_Countries; d++)
        {
            if (!Ctrs_isAlive[d]) continue;
            var other = Ctrs_Classes[d];
            bool wasEnemy = other.Octrs_Has_War[c];
            if (Ctrs_ID_Of_Opponent[d] == c) Country_Do_Annul_Opponent(d);
            if (wasEnemy) Ctrs_Enemies[d]--;
            if (other.Octrs_Has_Alliance[c]) Ctrs_Allies[d]--;
            if (other.Octrs_Has_Trade[c]) Ctrs_Trades[d]--;
            if (other.Ctr_Is_RebellionedAgainst == c) other.Ctr_Is_RebellionedAgainst = -1;
            if (Ctrs_Is_DependsOn[d] == c) Ctrs_Is_DependsOn[d] = -1;
            if (Ctrs_Is_VassalOf[d] == c) ReleaseVassal(c, d);
            Forget(Ctrs_Classes[c], d);
            Forget(other, c);
            if (wasEnemy) TestForVictory(d);
        }
    }

    /// <summary>Nothing was ever between them.</summary>
    static void Forget(Country country, int other)
    {
        foreach (bool[] tie in (bool[][])[country.Octrs_Has_War, country.Octrs_Has_Alliance, country.Octrs_Has_Trade, country.Octrs_Has_Pact, country.Octrs_Has_Pass_MySide])
            tie[other] = false;
        foreach (int[] memory in (int[][])[country.Octrs_Relations, country.Octrs_Relation_ChangedTurn_ID, country.Octrs_WarPeace_ChangedTurn_ID,
            country.Octrs_Alliance_ChangedTurn_ID, country.Octrs_Trade_ChangedTurn_ID, country.Octrs_Pact_ChangedTurn_ID, country.Octrs_Pass_MySide_ChangedTurn_ID,
            country.Temp_Octrs_Peace_OfferedTun_ID, country.Temp_Octrs_Alliance_OfferedTurn_ID,
            country.Temp_Octrs_Trade_OfferedTurn_ID, country.Temp_Octrs_Pact_OfferedTun_ID, country.Temp_Octrs_Pass_MySide_OfferedTurn_ID,
            country.Temp_Octrs_I_Capitulate_OfferedTun_ID, country.Temp_Octrs_You_Capitulate_OfferedTun_ID]) memory[other] = 0;
        country.Octrs_MyWarReason_ID[other] = WarReason.None;
    }

    /// <summary>Gives up: its armies go home, its free land and what the receiver or his vassals hold of it goes to the receiver.</summary>
    /// <param name="_IsMerge">Both become one country in peace.</param>
    internal void Country_Do_Capitulate(bool _IsMerge, int _cID_Capitulant, int _cID_Sender)
    {
        if (!_IsMerge) Country_OrganizationOffer_Do_Actualize(false, _cID_Sender, _cID_Capitulant, Issue.Peace);
        for (int s = 0; s < Scene_NumberOf_Regions_Sea; s++)
            if (SeaReg_Classes[s].Army.IsOf(_cID_Capitulant)) Army_Do_Action(ArmyAction.Disband, s, Ground.Sea);
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
        {
            if (IsArmyOf(r, _cID_Capitulant)) Army_Do_Action(ArmyAction.Disband, r, Ground.Land);
            if (LandReg_Occupant_Current[r] == _cID_Capitulant) Region_Do_DeOccupy(r);
            int occupant = LandReg_Occupant_Current[r];
            if (LandReg_Owner_Currenting[r] == _cID_Capitulant && (occupant < 0 || occupant == _cID_Sender || Ctrs_Is_VassalOf[occupant] == _cID_Sender))
                Region_Do_Change_Owner(false, r, _cID_Sender, _cID_Capitulant);
        }
        // Only now is it seen what the war has brought.
        if (!_IsMerge) Country_Do_Check_If_Can_Fail_Goal_After_Peace(_cID_Sender, _cID_Capitulant);
    }
}
