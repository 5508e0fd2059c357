using Engine;

namespace Game;

/// <summary>
/// Teaches by doing: darkness with holes round what matters, a few words, and nothing else that can be pressed.
/// A text file tells its steps; a step ends when the player has done what it asks for.
/// </summary>
public abstract partial class TutorialScr(SharedScr scene, string file) : Panel(scene)
{
    /// <summary>Seconds between two looks of the frames.</summary>
    const float TUT_Speed_Of_Hint = .08f;

    /// <summary>What a step asks for is there at once, or after a slide. Longer than this, something is wrong, and nobody may be caught in a lesson.</summary>
    const float longestWait = 4;

    /// <summary>So long a new step takes no press: it was meant for the one before, and no way leads back.</summary>
    const float unreadTime = .7f;

    TutorialStep[] steps = [];
    FrameTask? pulse, reading;
    float waited;

    public int StepID { get; private set; }

    /// <summary>Steps that could not be shown. There are none, unless something in the game has changed.</summary>
    public List<int> Skipped { get; } = [];
    public int Last => steps.Length;

    protected TutorialStep Step => steps[StepID - 1];
    public bool IsRunning => StepID > 0;

    public override bool MakesRoom => false;
    public override void Leave() { }

    public void ManualStart()
    {
        steps = TutorialStep.Read(file);
        StepID = 0;
        Owner.Answered += Answered;
        pulse = Tasks.Start(new FrameTask(Hints_Animation()));
        TabOn_HintButton();
    }

    /// <summary>The next step.</summary>
    protected void TabOn_HintButton()
    {
        if (StepID == steps.Length)
        {
            Finish();
            return;
        }
        StepID++;
        waited = 0;
        Owner.Pointer.Forget();
        if (Step.First != "") Run(Step.First);
        Begin(Step);
        ShowStep();
        Tasks.Stop(reading);
        reading = Tasks.Start(new FrameTask(Reading()));
    }

    IEnumerator<Wait> Reading()
    {
        unread.Shown = true;
        yield return new Wait(Seconds: unreadTime);
        unread.Shown = false;
    }

    /// <summary>What the scene does before the player is asked.</summary>
    protected virtual void Begin(TutorialStep step) { }

    /// <summary>After the last step, or when the player has had enough.</summary>
    protected virtual void Finish()
    {
        Owner.Answered -= Answered;
        Tasks.Stop(pulse);
        StepID = 0;
        Main.Shown = false;
    }

    void Answered(string name)
    {
        if (IsRunning && Step.Deed == "press" && Light.IsOpen && Marked.Exists(node => node is Control control && control.Sends == name)) TabOn_HintButton();
    }

    [Button("tutorial continue")] protected void GoOn() => TabOn_HintButton();

    /// <summary>A place of the map that is meant.</summary>
    [Button("tutorial map")] protected virtual void MapPressed() => TabOn_HintButton();

    /// <summary>Asks once, and leads to the main menu.</summary>
    [Button("tutorial leave")]
    protected void AskToLeave()
    {
        Main.Shown = false;
        Owner.AskFirst(Leaving);
    }

    bool IsAsking => Owner.Panel<QuestionDialog>().Asked?.Text == Texts.TUT_P_Leave_Text_S;

    Question Leaving => new(Texts.TUT_P_Leave_Title_S, Texts.TUT_P_Leave_Text_S, Yes(() => Owner.GoTo(MainMenuScr.Pictures, () => new MainMenuScr(Stage), 0)), No);

    /// <summary>The frames breathe.</summary>
    IEnumerator<Wait> Hints_Animation()
    {
        for (int beat = 0; ; beat++)
        {
            Light.Glow = .6f + .4f * MathF.Cos(beat * .42f);
            yield return new Wait(Seconds: TUT_Speed_Of_Hint);
            bool isLost = IsRunning && !IsAsking && !IsBusy && Step.Deed is not ("read" or "wait") && !IsThere;
            waited = isLost ? waited + TUT_Speed_Of_Hint : 0;
            if (waited < longestWait) continue;
            Skipped.Add(StepID);
            TabOn_HintButton();
        }
    }

    /// <summary>The game is doing something that may take longer.</summary>
    protected virtual bool IsBusy => Owner.MUI_P_MainPanel_Wait.Shown;

    public override void BeforeDrawing()
    {
        if (!IsRunning) return;
        Main.Shown = !IsAsking;
        if (Main.Shown) FollowMarks();
    }
}
