namespace Rules;

// How far a country is in the plan of its identity. Only the computer follows it.
partial class World
{
    /// <summary>The step that the country is on; none when it follows no plan or has finished it.</summary>
    internal Step CurrentStep(int c) =>
        Ctrs_ID_Of_Identity[c] >= 0 && Ctrs_ID_Of_Path[c] >= 0 && Ctrs_ID_Of_Step[c] >= 0 && Ctrs_ID_Of_Step[c] < Ctrs_ID_Of_IdentityPathStepMax[c]
            ? Map.IdnCtrs_Classes[Ctrs_ID_Of_Identity[c]].Paths[Ctrs_ID_Of_Path[c]].Steps[Ctrs_ID_Of_Step[c]]
            : Step.None;

    internal void FollowPlan(int c, int identity, int path, int step)
    {
        (Ctrs_ID_Of_Identity[c], Ctrs_ID_Of_Path[c], Ctrs_ID_Of_IdentityPathStepMax[c]) = (identity, path, Map.IdnCtrs_Classes[identity].Paths_Steps_Max[path]);
        GoToStep(c, step);
    }

    internal void GoToStep(int c, int step) => (Ctrs_ID_Of_Step[c], Ctrs_ID_Of_StepSelected_Turn_ID[c]) = (step, Scene_Turn_ID);

    internal void Country_AI_Do_Fail_Step(int cID)
    {
        var step = CurrentStep(cID);
        if (step.Type < 0) return;
        Country_Do_Annul_Goal(cID);
        int next = step.IfFail[dice.Below(4)];
        GoToStep(cID, next == -1 ? Ctrs_ID_Of_Step[cID] + 1 : next);
    }

    /// <summary>The first living country that is this, or -1.</summary>
    internal int Country_Do_Return_ID_By_Identity(int IDN)
    {
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
            if (Ctrs_isAlive[c] && Ctrs_ID_Of_Identity[c] == IDN) return c;
        return -1;
    }
}
