/*
 * Shows the research tree and lets the player begin or cancel a step. Steps are numbered through
 * from 0 to 41, three to a line, and At turns such a number back into line and place. Refresh
 * colours the whole tree from World and ends in ShowCard, which describes the chosen step and
 * decides what the research button says and whether it works. A press on a step changes only the
 * choice; Research alters World and then refreshes the frame.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Fourteen lines of three steps; the card on the right tells what the chosen step gives and costs.</summary>
public sealed class TechnologiesPage(GamePlayScr game) : GovernmentPage(game)
{
    /// <summary>
    /// Steps must stay three times Lines, because the code reckons with 3 * line + place
    /// throughout.
    /// </summary>
    public const int Lines = 14, Steps = 42;
    /// <summary>
    /// Lines from here on take their icons from the catalogue; the number is also what is
    /// subtracted to find the place there.
    /// </summary>
    const int FirstOfTroops = (int)TechnologyLine.TroopsOfClass1;

    // By line: upgrades, buildings; morale to mountains; taxes to decolonization; troops, whose icons belong to the age.
    static readonly string[] icons = ["gi:brick-wall", "gi:factory", "gi:trumpet-flag", "gi:chess-knight", "gi:encirclement", "gi:field", "gi:mountains",
        "gi:two-coins", "gi:megaphone", "gi:hill-conquest", "gi:damaged-house", "", "", ""];
    static readonly string[] numerals = ["I", "II", "III"];
    static readonly Color known = Color.Hex(0x2F6B3C), inResearch = Color.Hex(0xB98A3A), selected = Color.Hex(0xF2CF8A), onBrass = Color.Hex(0x2A1E08);

    /// <summary>
    /// The number of a TechnologyLine is its index here, in the names and in the links, so the
    /// icons have to keep the order of that enum.
    /// </summary>
    public readonly Image[] CRN_P_GVM_M3_Tree_ICOs = Many(Lines, line => new Image(icons[line]) { Color = Color.Hex(0xC6CBD2) });
    readonly Choice[] CRN_P_GVM_M3_Tree_OUTs = Many(Steps, _ => new Choice("gvm m3 technology button", look: Look.Plain));
    readonly Label[] names = Many(Lines, _ => new Label(TextStyle.Row)), steps = Many(Steps, i => new Label { Text = numerals[i % 3] });

    /// <summary>From each step to the next.</summary>
    readonly Image[] links = Many(2 * Lines, _ => new Image());
    readonly Label title = new(TextStyle.Header), description = new(TextStyle.Body, Align.Block) { Wraps = true }, price = new(), turns = new(), words = new();
    readonly Image icon = new() { Round = true };
    readonly Column prices = new(gap: 0, padding: 2.5f);
    readonly Node gold = new();
    readonly Button research = new("gvm m3 technology research button", G_Ico_Technologies, Look.Main);

    /// <summary>Why it can't be researched takes two lines of the button.</summary>
    readonly Label reason = new(TextStyle.Row, Align.Center) { Wraps = true, InTheMiddle = true, Color = Color.Hex(0x8C95A0) };

    /// <summary>The step on the card, or -1.</summary>
    int chosen = -1;

    public override int Section => 2;
    /// <summary>
    /// A page opened anew starts with the general note instead of the step last looked at.
    /// </summary>
    public override void Opening() => chosen = -1;

    public override void Layout()
    {
        const float column = 158;
        Main.Holds(
            new Column(gap: 3)
            {
                Texts[TechnologyWord.Regions].As(TextStyle.Caption), Rows(TechnologyLine.Upgrades, 2),
                new Node().Size(0, 4),
                Texts[TechnologyWord.Armies].As(TextStyle.Caption), Rows(TechnologyLine.Morale, 5),
            }.Size(column).Inside(left: 0, top: 2, bottom: 0),
            new Column(gap: 3)
            {
                Texts[TechnologyWord.Country].As(TextStyle.Caption), Rows(TechnologyLine.Taxes, 4),
                new Node().Size(0, 4),
                Texts[TechnologyWord.Troops].As(TextStyle.Caption), Rows(TechnologyLine.TroopsOfClass1, 3),
            }.Size(column).Inside(left: column + 8, top: 2, bottom: 0),
            new Node().On(Surface.Card).Size(143).Inside(right: 0, top: 2, bottom: 5).Holds(
                title.Size(0, 20).Inside(left: 9, right: 6, top: 1), new Image { Color = Color.Hex(0xD8AC58) with { A = .4f } }.Size(0, .6f).Inside(left: 1, right: 1, top: 22),
                icon.Size(46, 46).Inside(top: 30),
                description.Inside(left: 8, right: 8, top: 84, bottom: 88),
                prices.On(Surface.Well).Inside(left: 7, right: 7, bottom: 40).Holds(
                    gold.Size(0, 19).Holds(new Image(G_Ico_Gold).Size(12, 12).Inside(left: 3.5f), price.Inside(left: 20.5f, right: 0)),
                    new Node().Size(0, 19).Holds(new Image("ph:hourglass-medium-fill") { Color = Color.Hex(0xC6CBD2) }.Size(11, 11).Inside(left: 3.5f), turns.Inside(left: 20.5f, right: 0))),
                research.Says(words).Holds(reason.Inside(left: 4, right: 4, top: 0, bottom: 0)).Size(0, 29).Inside(left: 7, right: 7, bottom: 7)));
    }

    /// <summary>
    /// Takes count lines that follow each other in the enum. A line moved there would turn up under
    /// another heading here.
    /// </summary>
    Node[] Rows(TechnologyLine first, int count) => [.. Enumerable.Range((int)first, count).Select(Line)];

    Node Line(int line) => new Node().On(Surface.Well).Size(0, 28.5f).Holds(
        CRN_P_GVM_M3_Tree_ICOs[line].Size(14, 14).Inside(left: 4), names[line].Inside(left: 21, right: 72),
        links[2 * line].Size(3, 2).Inside(right: 47), links[2 * line + 1].Size(3, 2).Inside(right: 24),
        new Row(gap: 3) { Enumerable.Range(3 * line, 3).Select(step => CRN_P_GVM_M3_Tree_OUTs[step].Says(steps[step]).Size(20, 20)) }.Size(66, 20).Inside(right: 4));

    static (TechnologyLine Line, int SubLine) At(int step) => ((TechnologyLine)(step / 3), step % 3);

    public override void Refresh()
    {
        for (int line = 0; line < Lines; line++)
        {
            // "Tactic I" without its number.
            names[line].Text = Texts.Technologies_Titles_Ss[3 * line].Replace(" I", "", StringComparison.Ordinal);
            // This has to come before ShowCard, which copies the picture of the chosen line from
            // here.
            if (line >= FirstOfTroops) CRN_P_GVM_M3_Tree_ICOs[line].Picture = Game.CataloguePanel.CH_P_M_HT_ADD_Buttons_ICOs[line - FirstOfTroops].Picture;
        }
        for (int step = 0; step < Steps; step++)
        {
            var (line, subLine) = At(step);
            // '+' means known and '*' in research; anything else is a step not begun.
            char state = World.Technology(Own, line, subLine);
            // The choice overrules the state, so a chosen step shows no colour of its own until it
            // is left.
            CRN_P_GVM_M3_Tree_OUTs[step].Color = step == chosen ? selected : state switch { '+' => known, '*' => inResearch, _ => Button.Usual };
            CRN_P_GVM_M3_Tree_OUTs[step].Hint(Texts.Technologies_Titles_Ss[step]);
            // Both the chosen colour and that of research are light, so the numeral on them turns
            // dark.
            steps[step].Color = step == chosen || state == '*' ? onBrass : Label.Usual;
            // The third step has no link after it. A link lights up once the step before it is
            // known.
            if (subLine < 2) links[2 * (int)line + subLine].Color = state == '+' ? Col_Result_Positive : Color.Hex(0x39434F);
        }
        ShowCard();
    }

    void ShowCard()
    {
        // With no step chosen there is nothing to buy; the card then shows the note and the method
        // ends early, before At is asked about -1.
        prices.Shown = research.Shown = chosen >= 0;
        (title.Text, description.Text) = chosen < 0 ? (Texts.CRN_P_GVM_M3_Note_Title_S, Texts.CRN_P_GVM_M3_Note_Description_S)
            : (Texts.Technologies_Titles_Ss[chosen], Texts.Technologies_Descriptions_Ss[chosen]);
        icon.Picture = chosen < 0 ? G_Ico_Technologies : CRN_P_GVM_M3_Tree_ICOs[chosen / 3].Picture;
        if (chosen < 0) return;
        var (line, subLine) = At(chosen);
        char state = World.Technology(Own, line, subLine);
        price.Text = Texts[Fact.Price] + String_Do_Return_Number_With_Spaces(World.Rules.B_Price_Technologies_Gold[(int)line][subLine]);
        // For a step in research the turns still to go come from World, for others the full number
        // from the rules.
        turns.Text = Texts[state == '*' ? Fact.TurnsLeft : Fact.TurnsNeeded] + (state == '*' ? World.ResearchTurnsLeft(Own, line, subLine) : World.Rules.B_Price_Technologies_Turn[(int)line][subLine]);
        prices.Shown = state != '+';
        // What is in research has been paid.
        gold.Shown = state != '*';
        // NotHere covers two cases, in research and already known, which the state tells apart.
        // Refusals not named here also lead to Begin: the button stays on, and the outcome of
        // StartResearch tells the player on pressing.
        var text = World.MissingFor(Own, line, subLine) switch
        {
            Refusal.NotHere => state == '*' ? ResearchWord.Cancel : ResearchWord.Known,
            Refusal.NoRoom => ResearchWord.NoRoom,
            Refusal.NoTechnology => ResearchWord.NotYet,
            _ => ResearchWord.Begin,
        };
        // A lack of room or of an earlier step is told in the two-line reason, and the usual words
        // are emptied so that the two don't overlap.
        research.Off = text is not (ResearchWord.Begin or ResearchWord.Cancel);
        (words.Text, reason.Text) = text is ResearchWord.NoRoom or ResearchWord.NotYet ? ("", Texts[text]) : (Texts[text], "");
        research.Hint(text == ResearchWord.NotYet && World.BasisOf(line, subLine) is var (before, step) ? Texts[Fact.Missing] + Texts.Technologies_Titles_Ss[3 * (int)before + step] : "");
        research.Look = state == '*' ? Look.Plain : Look.Main;
        research.Picture = state switch { '+' => G_Ico_Accept, '*' => G_Ico_Close, _ => research.Off ? "" : G_Ico_Technologies };
    }

    [Button("gvm m3 technology button")]
    void StepPressed()
    {
        // The pressed index is also the number of the step; a negative one means that none was
        // pressed.
        if (TakePressed(CRN_P_GVM_M3_Tree_OUTs) is not (>= 0 and var step)) return;
        chosen = step == chosen ? -1 : step;
        Refresh();
    }

    [Button("gvm m3 technology research button")]
    void Research()
    {
        // Needs a chosen step. ShowCard sees to that by hiding the button when there is none.
        var (line, subLine) = At(chosen);
        if (World.Technology(Own, line, subLine) == '*') World.CancelResearch(Own, line, subLine);
        else Game.MainScreen.Tell(World.StartResearch(Own, line, subLine));
        Frame.Refresh();
    }
}
