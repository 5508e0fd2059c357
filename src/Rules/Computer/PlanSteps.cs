/*
 * Draws by dice one of the paths open to a country's identity, then works on whatever step the
 * country is at. The position in the plan is kept in the world: FollowPlan and GoToStep set it,
 * and each pass reads it anew. A pass gives goals to WorkOnGoal and other steps to Act; true from
 * either moves the country one step on. Branches that choose the next step themselves return
 * false, so that nothing is added to their choice. A step also fails when its turns run out or its
 * required land is lost.
 */
namespace Rules;

// A country led by the computer that knows who it is follows one of its identity's plans, step by step.
partial class Computer
{
    void Country_AI_Do_Select_Path(int cID)
    {
        int identity = world.Ctrs_ID_Of_Identity[cID];
        if (identity < 0 || !world.Map.IdnCtrs_IsSet[identity]) return;
        var paths = world.Map.IdnCtrs_Classes[identity].Paths;
        int[] open = [.. Enumerable.Range(0, paths.Length).Where(path => paths[path].AvaliableAges[world.ARC_P_ID_Of_Age])];
        // With no path open in this age the country's plan stays as it was.
        if (open.Length == 0) return;
        world.FollowPlan(cID, identity, open[world.dice.Below(open.Length)], step: 0);
    }

    /// <summary>Works on the current step once. A goal that is reached as soon as it is set is completed at once.</summary>
    internal void Country_AI_Do_Pass_Step(int cID)
    {
        // The first cycle may set a goal, the second finds it in place and completes it. It ends
        // there, so a row of goals already reached takes one pass for each.
        for (int cycle = 0; cycle < 2; cycle++)
        {
            var step = world.CurrentStep(cID);
            if (step.Type < 0) return;
            int since = Since(world.Ctrs_ID_Of_StepSelected_Turn_ID[cID]);
            bool again = false, pass = (StepType)step.Type == StepType.Goal ? WorkOnGoal(cID, step, ref again) : Act(cID, step, since);
            // The turns were counted before the work. With ExpireTurns 5 the step fails at 5
            // turns, not at 4. An empty list of zones demands no land.
            bool fails = since >= step.ExpireTurns || step.RequiredMapZones.Length > 0 && !OwnsLandIn(cID, step.RequiredMapZones);
            if (fails) world.Country_AI_Do_Fail_Step(cID);
            if (pass) world.GoToStep(cID, world.Ctrs_ID_Of_Step[cID] + 1);
            if (!again) return;
        }
    }

    /// <summary>
    /// One region in any of the zones is enough. Only the owner counts, so occupied land is still
    /// held; a region with a negative zone never matches.
    /// </summary>
    bool OwnsLandIn(int c, int[] zones)
    {
        for (int r = 0; r < world.Scene_NumberOf_Regions_Land; r++)
            if (world.LandReg_Owner_Currenting[r] == c && world.Map.Lregs_LandZones_IDs[r] >= 0 && zones.Contains(world.Map.Lregs_LandZones_IDs[r])) return true;
        return false;
    }

    bool WorkOnGoal(int c, Step step, ref bool again)
    {
        var country = world.Ctrs_Classes[c];
        int[] arguments = [step.Int_1, step.Int_2, step.Int_3, step.Int_4];
        var goal = (CountryGoalType)step.Int_Main;
        // The same kind of goal with other arguments is another goal and is set anew. The step
        // then waits, as false is returned.
        if (country.GoalType != goal || !World.ArgumentsOf(country).SequenceEqual(arguments))
        {
            world.Country_Do_Add_Goal(c, goal, step.Int_1, step.Int_2, step.Int_3, step.Int_4);
            again = world.Country_Do_Check_If_Can_Complete_Goal(c);
            return false;
        }
        // A goal that has lost its sense is dropped, yet the step counts as done and the plan goes
        // on.
        if (!world.Country_Do_Check_If_Is_Goal_Actual(c))
        {
            world.Country_Do_Annul_Goal(c);
            return true;
        }
        if (!world.Country_Do_Check_If_Can_Complete_Goal(c)) return false;
        world.Country_Do_Complete_Goal(c);
        // With the entries 5, 5, 5 and -1, three of the four draws lead to step 5 and one to the
        // next step in order.
        int next = step.IfPass[world.dice.Below(4)];
        if (next == -1) return true;
        world.GoToStep(c, next);
        return false;
    }

    /// <returns>Whether the step is done.</returns>
    bool Act(int c, Step step, int since)
    {
        switch ((StepType)step.Type)
        {
            case StepType.Become: Become(c, step); return true;
            case StepType.Separate:
                foreach (int nation in SleepingNations(step)) world.Country_Do_Rebel_Or_Separate(Independence.Separation, c, nation, World.Nobody, World.Nobody);
                return true;
            case StepType.Raise:
                foreach (int nation in SleepingNations(step)) world.Country_Do_Rebel_Or_Separate(Independence.Rising, World.Nobody, nation, World.Everybody, c);
                return true;
            case StepType.Give: GiveRegions(c, step); return true;
            case StepType.Join: Join(c, step.Int_Main); return true;
            case StepType.Leave:
                if (world.Organization_Do_Return_ID_By_Identity(step.Int_Main) is >= 0 and var left && world.Org_Classes[left].HasMember(c))
                    world.Organization_Do_Remove_Member(left, c);
                return true;
            // Only waits: not done at 0 or 1 turns since the step was selected, done from 2 on.
            case StepType.Defend or StepType.Submit: return since > 1;
            case StepType.Jump: world.FollowPlan(c, identity: step.Int_1, path: step.Int_2, step: step.Int_3); return false;
            case StepType.Unite: Unite(c, step); return true;
            default: return false;
        }
    }

    static int[] Six(Step step) => [step.Int_1, step.Int_2, step.Int_3, step.Int_4, step.Int_5, step.Int_6];
    /// <summary>
    /// Makes a whole array before the caller frees the first nation, so freeing one can't disturb
    /// the search for the others.
    /// </summary>
    int[] SleepingNations(Step step) => [.. Six(step).Where(nation => nation >= 0 && world.CanBeFreed(nation))];

    void Become(int c, Step step)
    {
        // Has to come first, because the news copies the flag and name that the country has at
        // this moment. A change of ideology, governance or colour alone makes no news.
        if (step.Int_1 != -1 || step.Int_4 != -1) world.TellNewCourse(c);
        if (step.Int_1 != -1) world.Country_do_change_flag(c, step.Int_1);
        if (step.Int_2 != -1) world.Country_do_change_ideology(c, step.Int_2);
        if (step.Int_3 != -1) world.Country_do_change_governance(c, step.Int_3);
        if (step.Int_4 != -1) world.Country_do_change_name(c, world.Countries_Names_Eventual_Ss[step.Int_4]);
        if (step.Int_5 != -1) world.Country_do_change_color(c, world.Map._Colors_Scr.Cols_Countries_Eventual[step.Int_5]);
    }

    void GiveRegions(int c, Step step)
    {
        int to = world.Country_Do_Return_ID_By_Identity(step.Int_Main);
        if (to < 0 || to == c) return;
        // Land that was lost or is occupied by now is passed over, and the rest is still given.
        foreach (int r in Six(step))
            if (r >= 0 && world.LandReg_Owner_Currenting[r] == c && world.LandReg_Occupant_Current[r] == -1) world.Region_Do_Change_Owner(false, r, to, c);
    }

    void Join(int c, int identity)
    {
        if (!world.HasRoomForOrganization) return;
        int o = world.Organization_Do_Return_ID_By_Identity(identity);
        // Founds the organization if it doesn't exist, otherwise only offers to join. The step is
        // done either way, whatever comes of the offer.
        if (o < 0) world.Organization_Do_Create(-1, identity, c, -1, -1, "");
        else if (!world.Org_Classes[o].HasMember(c)) world.Organization_Offer_Do_Receive(o, Decision.Join, c, c);
    }

    void Unite(int c, Step step)
    {
        int partner = world.Country_Do_Return_ID_By_Identity(step.Int_Main);
        if (partner >= 0 && partner != c)
        {
            world.Country_Do_Capitulate(true, c, partner);
            return;
        }
        // With no other country of that identity, this one takes it over itself, and the step's
        // numbers give it the new face.
        world.Country_Do_Set_Identity(c, step.Int_Main);
        Become(c, step);
    }
}
