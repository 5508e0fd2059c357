/*
 * Leads a computer-led country along a plan of its identity: Country_AI_Do_Select_Path picks a
 * path that the age allows, and Country_AI_Do_Pass_Step works on its current step. A goal step is
 * set first and then checked on later calls, while the other steps act through Act. Passing,
 * failing and jumping all end in GoToStep, which also notes the turn from which a step's time is
 * counted. When the step number reaches the stored maximum, CurrentStep gives Step.None and
 * nothing more is done.
 */
namespace Game;

// A country led by the computer that knows who it is follows one of its identity's plans, step by step.
partial class World
{
    public void Country_AI_Do_Select_Path(int cID)
    {
        int identity = Ctrs_ID_Of_Identity[cID];
        if (identity < 0 || !IdnCtrs_IsSet[identity]) return;
        var paths = IdnCtrs_Classes[identity].Paths;
        // Keeps the numbers of the paths, not the paths: if 0 and 2 are open, the draw picks a
        // place in [0, 2] and the country gets path 0 or 2.
        int[] open = [.. Enumerable.Range(0, paths.Length).Where(path => paths[path].AvaliableAges[ARC_P_ID_Of_Age])];
        if (open.Length == 0) return;
        Ctrs_ID_Of_Path[cID] = open[dice.Below(open.Length)];
        Ctrs_ID_Of_IdentityPathStepMax[cID] = IdnCtrs_Classes[identity].Paths_Steps_Max[Ctrs_ID_Of_Path[cID]];
        GoToStep(cID, 0);
    }

    /// <summary>
    /// Step and turn are set together. A step number changed without the turn would inherit the age
    /// of the step before it and could expire too early.
    /// </summary>
    void GoToStep(int c, int step) => (Ctrs_ID_Of_Step[c], Ctrs_ID_Of_StepSelected_Turn_ID[c]) = (step, Scene_Turn_ID);

    /// <summary>The step that the country is on; none when it follows no plan or has finished it.</summary>
    public Step CurrentStep(int c) =>
        Ctrs_ID_Of_Identity[c] >= 0 && Ctrs_ID_Of_Path[c] >= 0 && Ctrs_ID_Of_Step[c] >= 0 && Ctrs_ID_Of_Step[c] < Ctrs_ID_Of_IdentityPathStepMax[c]
            ? IdnCtrs_Classes[Ctrs_ID_Of_Identity[c]].Paths[Ctrs_ID_Of_Path[c]].Steps[Ctrs_ID_Of_Step[c]]
            : Step.None;

    /// <summary>Works on the current step once. A goal that is reached as soon as it is set is completed at once.</summary>
    public void Country_AI_Do_Pass_Step(int cID)
    {
        // The second round runs only when a goal was just set and can be completed already; it
        // then completes it in the same call.
        for (int cycle = 0; cycle < 2; cycle++)
        {
            var step = CurrentStep(cID);
            if (step.Type < 0) return;
            int since = Game_Do_ShowHowManyTurnsAgo(Ctrs_ID_Of_StepSelected_Turn_ID[cID]);
            bool again = false, pass = (StepType)step.Type == StepType.Goal ? WorkOnGoal(cID, step, ref again) : Act(cID, step, since);
            // With ExpireTurns 5 a step still holds after 4 turns and fails after 5. An empty list
            // of zones asks for nothing.
            bool fails = since >= step.ExpireTurns || step.RequiredMapZones.Length > 0 && !OwnsLandIn(cID, step.RequiredMapZones);
            if (fails) Country_AI_Do_Fail_Step(cID);
            if (pass) GoToStep(cID, Ctrs_ID_Of_Step[cID] + 1);
            if (!again) return;
        }
    }

    bool OwnsLandIn(int c, int[] zones)
    {
        // Counts by owner, so land that an enemy occupies still meets the demand.
        for (int r = 0; r < Scene_NumberOf_Regions_Land; r++)
            if (LandReg_Owner_Currenting[r] == c && Lregs_LandZones_IDs[r] >= 0 && zones.Contains(Lregs_LandZones_IDs[r])) return true;
        return false;
    }

    public void Country_AI_Do_Fail_Step(int cID)
    {
        var step = CurrentStep(cID);
        if (step.Type < 0) return;
        // Done for every kind of step, so that no goal outlives the step that failed.
        Country_Do_Annul_Goal(cID);
        // One of four entries is drawn, and -1 stands for the following step. With -1, -1, -1, 4
        // three of the draws go on and one leads to step 4.
        int next = step.IfFail[dice.Below(4)];
        GoToStep(cID, next == -1 ? Ctrs_ID_Of_Step[cID] + 1 : next);
    }

    bool WorkOnGoal(int c, Step step, ref bool again)
    {
        var country = Ctrs_Classes[c];
        int[] arguments = [step.Int_1, step.Int_2, step.Int_3, step.Int_4];
        var goal = (CountryGoalType)step.Int_Main;
        // A goal of the same type with other arguments counts as another goal and is replaced.
        // This is also how a step that has just begun gets its goal set.
        if (country.GoalType != goal || !ArgumentsOf(country).SequenceEqual(arguments))
        {
            Country_Do_Add_Goal(c, goal, step.Int_1, step.Int_2, step.Int_3, step.Int_4);
            again = Country_Do_Check_If_Can_Complete_Goal(c);
            return false;
        }
        // A goal that no longer makes sense is dropped and the step counts as passed, not failed,
        // so IfFail is not drawn here.
        if (!Country_Do_Check_If_Is_Goal_Actual(c))
        {
            Country_Do_Annul_Goal(c);
            return true;
        }
        if (!Country_Do_Check_If_Can_Complete_Goal(c)) return false;
        Country_Do_Complete_Goal(c);
        int next = step.IfPass[dice.Below(4)];
        // True lets the caller move on by one. For a named step the move is made here and false is
        // returned, or the caller would add one more.
        if (next == -1) return true;
        GoToStep(c, next);
        return false;
    }

    /// <returns>Whether the step is done.</returns>
    bool Act(int c, Step step, int since)
    {
        switch ((StepType)step.Type)
        {
            case StepType.Become: Become(c, step); return true;
            case StepType.Separate:
                // Nations that are alive already are left out, and the step passes even if none
                // remain.
                foreach (int nation in SleepingNations(step)) Country_Do_Rebel_Or_Separate(Independence.Separation, c, nation, Nobody, Nobody);
                return true;
            case StepType.Raise:
                foreach (int nation in SleepingNations(step)) Country_Do_Rebel_Or_Separate(Independence.Rising, Nobody, nation, Everybody, c);
                return true;
            case StepType.Give: GiveRegions(c, step); return true;
            case StepType.Join: Join(c, step.Int_Main); return true;
            case StepType.Leave:
                if (IdnOrgs_IsAlive[step.Int_Main] && Organization_Do_Return_ID_By_Identity(step.Int_Main) is >= 0 and var left && IsMember(left, c))
                    Organization_Do_Remove_Member(left, c);
                return true;
            // These only wait: after 0 or 1 turns the step goes on, after 2 it is done.
            case StepType.Defend or StepType.Submit: return since > 1;
            // The jump sets the step itself. Returning true would turn a jump to step 4 into step
            // 5.
            case StepType.Jump: Jump(c, step); return false;
            case StepType.Unite: Unite(c, step); return true;
            default: return false;
        }
    }

    static int[] Six(Step step) => [step.Int_1, step.Int_2, step.Int_3, step.Int_4, step.Int_5, step.Int_6];
    int[] SleepingNations(Step step) => [.. Six(step).Where(nation => nation >= 0 && !RebCtrs_IsAlive[nation])];

    void Become(int c, Step step)
    {
        if (step.Int_1 != -1 || step.Int_4 != -1)
        {
            // The news show the old face beside the new one.
            News_Do_Add(NewsKind.NewCourse, c, c, Actor.Country, Actor.Country);
            (News_Is_A_alive[0], News_Side_A[0], News_A_LastName[0]) = (false, Ctrs_ID_Of_Flag[c], Country_Do_Return_Name(c));
        }
        // In each of these five places -1 leaves that trait as it is.
        if (step.Int_1 != -1) Country_do_change_flag(c, step.Int_1);
        if (step.Int_2 != -1) Country_do_change_ideology(c, step.Int_2);
        if (step.Int_3 != -1) Country_do_change_governance(c, step.Int_3);
        if (step.Int_4 != -1) Country_do_change_name(c, Texts.Countries_Names_Eventual_Ss[step.Int_4]);
        if (step.Int_5 != -1) Country_do_change_color(c, _Colors_Scr.Cols_Countries_Eventual[step.Int_5]);
    }

    void GiveRegions(int c, Step step)
    {
        int to = Country_Do_Return_ID_By_Identity(step.Int_Main);
        if (to < 0 || to == c) return;
        // Gives only what the country still owns and nobody occupies; other entries are passed
        // over without failing the step.
        foreach (int r in Six(step))
            if (r >= 0 && LandReg_Owner_Currenting[r] == c && LandReg_Occupant_Current[r] == -1) Region_Do_Change_Owner(false, r, to, c);
    }

    void Join(int c, int identity)
    {
        if (!HasRoomForOrganization) return;
        // Founds the organization if it is not alive, with the country as its founder. Otherwise
        // the country asks to join, unless it is a member.
        if (!IdnOrgs_IsAlive[identity]) Organization_Do_Create(-1, identity, c, -1, -1, "");
        else if (Organization_Do_Return_ID_By_Identity(identity) is >= 0 and var o && !IsMember(o, c)) Organization_Offer_Do_Receive(o, Decision.Join, c, c);
    }

    void Jump(int c, Step step)
    {
        if (step.Int_1 != -1) Ctrs_ID_Of_Identity[c] = step.Int_1;
        if (step.Int_2 != -1) Ctrs_ID_Of_Path[c] = step.Int_2;
        if (step.Int_3 == -1) return;
        // Has to follow the two lines that set identity and path, for the maximum belongs to the
        // new path.
        Ctrs_ID_Of_IdentityPathStepMax[c] = IdnCtrs_Classes[Ctrs_ID_Of_Identity[c]].Paths_Steps_Max[Ctrs_ID_Of_Path[c]];
        GoToStep(c, step.Int_3);
    }

    void Unite(int c, Step step)
    {
        int partner = Country_Do_Return_ID_By_Identity(step.Int_Main);
        // Only a living country counts as partner. If there is none, or the country bears that
        // identity itself, it takes the identity and changes its looks as Become does.
        if (partner >= 0 && partner != c)
        {
            Country_Do_Capitulate(true, c, partner);
            return;
        }
        Country_Do_Set_Identity(c, step.Int_Main);
        Become(c, step);
    }

    /// <summary>The first living country that is this, or -1.</summary>
    public int Country_Do_Return_ID_By_Identity(int IDN)
    {
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
            if (Ctrs_isAlive[c] && Ctrs_ID_Of_Identity[c] == IDN) return c;
        return -1;
    }
}
