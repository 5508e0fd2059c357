using Engine;
using static Engine.Placing;

namespace Game;

partial class TutorialScr
{
    const float widest = 398;

    /// <summary>Over everything else, so that only what the step asks for can be pressed.</summary>
    readonly Layer tutorialLayer = new() { Shown = false };
    protected Spotlight Light { get; } = new();
    readonly Cover unread = new() { Color = default };

    // The words, with a list of icons where there is one.
    readonly Node PAN_Main = new();
    readonly Window PAN_Words = new(gap: 7, padding: 14);
    readonly Label Currenting_Step = new(TextStyle.Strong, Align.Right) { Color = Color.Hex(0xF2CF8A) }, PAN_TXT = new(TextStyle.Large) { Wraps = true };
    readonly Image[] PAN_ICOs = Many(4, _ => new Image());
    readonly Label[] PAN_TXTs = Many(4, _ => new Label(TextStyle.Large));
    Node[] Lines => field ??= [.. PAN_ICOs.Zip(PAN_TXTs, (icon, words) => new Row(gap: 10) { icon.Size(15, 15), words.Size(0, 15) })];

    /// <summary>The room of the button. Where the window is narrow, that is below the words.</summary>
    readonly Node besideWords = new(), belowWords = new();
    readonly Column sentence = new(gap: 7);
    readonly Image cap = new("ph:graduation-cap-fill") { Color = Color.Hex(0xD8AC58) };
    readonly Image progress = new() { Color = Color.Hex(0xF2CF8A) };
    readonly Button PAN_Butt = new("tutorial continue", "ph:arrow-right-bold", Look.Main) { Key = Key.Enter };
    readonly Button leave = new("tutorial leave", "ph:x-bold") { Key = Key.Escape };
    readonly Image[] arrows = Many(2, _ => new Image("ph:arrow-fat-down-fill") { Color = Color.Hex(0xF2CF8A) });

    public override Node Main => tutorialLayer;

    public override void Layout()
    {
        foreach (var line in Lines) line.Shown = false;
        tutorialLayer.Holds(Light, mapPlace.Holds(new Cover("tutorial map") { Color = default }.Inside(0, 0, 0, 0)), PAN_Main.Size(widest, 450).At(0, 0));
        tutorialLayer.Add(arrows.Select(arrow => arrow.Size(15, 15)));
        tutorialLayer.Add(unread);
        PAN_Main.Holds(PAN_Words.Inside(left: 0, right: 0, top: 40).Holds(
            cap.Size(30, 30).Inside(left: 14),
            Currenting_Step.Size(60).Inside(right: 32, top: 7),
            leave.Size(18, 18).Inside(right: 8, top: 7),
            sentence.Holds(new Node().Size(0, 9), new Row(gap: 10) { new Node().Size(36), new Column(gap: 5) { PAN_TXT, Lines }, besideWords.Size(70) }, belowWords.Size(0, 24)),
            new Node().Size(0, 3),
            new Image { Color = Color.Hex(0x0A0E13) }.Size(0, 2).Inside(left: 11, right: 11, bottom: 4),
            progress.Size(0, 2).Inside(left: 11, bottom: 4),
            PAN_Butt.Size(70, 28).Inside(right: 12, bottom: 13)));
    }

    /// <summary>Many steps have no words: what is marked leads on.</summary>
    void ShowStep()
    {
        (PAN_TXT.Text, string[] list) = WordsOf(StepID);
        PAN_TXT.Shown = PAN_TXT.Text != "";
        string[] signs = Step.Icons is ["marked"] ? SignsOfMarked() : Step.Icons;
        for (int i = 0; i < Lines.Length; i++)
        {
            Lines[i].Shown = i < signs.Length;
            if (Lines[i].Shown) (PAN_ICOs[i].Picture, PAN_TXTs[i].Text) = (signs[i], list[i]);
        }
        sentence.Shown = cap.Shown = PAN_TXT.Shown || Lines[0].Shown;
        Currenting_Step.Text = $"{StepID} / {steps.Length}";
        PAN_Butt.Shown = Step.Deed == "read";
        Light.IsOpen = Step.Deed == "press";
        Main.Shown = true;
        stood = stands;
        FollowMarks();
    }

    /// <summary>A sentence, and the words of its icons.</summary>
    protected virtual (string Text, string[] List) WordsOf(int step) => ("", []);

    /// <summary>Lies over a place of the map that is to be pressed.</summary>
    readonly Node mapPlace = new();

    /// <summary>Where the place of the map is that the step means.</summary>
    protected virtual Box? PlaceOnMap(TutorialStep step) => null;

    /// <summary>What no arrow may cover there.</summary>
    protected virtual IEnumerable<Box> StandingOnMap => [];
}
