/*
 * Shows the income of the player's country as rows of gold, provision and recruits. Layout builds
 * the rows once, without figures; Refresh then fetches one Income from the world and hands it to
 * each Line, which picks its own three sums from it. Headings and figures share the same column
 * distances, so they stay under each other. Nothing is added up here: the row for the next turn
 * reads the total that the Income brings along.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>A ledger: what comes in, what goes out, and what that makes for the next turn.</summary>
public sealed class EconomicsPage(GamePlayScr game) : GovernmentPage(game)
{
    /// <summary>
    /// Distances from the right edge, in the order gold, provision, recruits. The arrays that the
    /// lines return must keep this order. Figures are 86 wide, so neighbouring distances have to
    /// differ by more than that.
    /// </summary>
    static readonly float[] columns = [216, 114, 12];

    // Gold, provision and recruits. Null: there can be none.
    readonly Line buildings = new("gi:factory", income => [income.Buildings.Gold, income.Buildings.Provision, income.Buildings.Recruits]),
        trade = new("gi:trade", income => [income.Trade.Gold, income.Trade.Provision, null]),
        laws = new("gi:scroll-quill", income => [income.Laws.Gold, null, income.Laws.Recruits]),
        armies = new("gi:flying-flag", income => [income.Troops.Gold, income.Troops.Provision, null]) { IsExpense = true },
        recruits = new("gi:brodie-helmet", income => [income.Recruits.Gold, income.Recruits.Provision, null]) { IsExpense = true },
        nextTurnIncome = new("ph:caret-double-right-bold", income => [income.All.Gold, income.All.Provision, income.All.Recruits], TextStyle.Name, TextStyle.Main);

    readonly Label[] resources = Many(3, _ => new Label(TextStyle.Row, Align.Right));
    readonly Image[] icons = [new(G_Ico_Gold), new(G_Ico_Food), new(G_Ico_Recruits)];

    public override int Section => 1;

    public override void Layout()
    {
        Main.Holds(new Column(gap: 0)
        {
            new Node().Size(0, 19).Holds(Texts[EconomyWord.Incomes].Inside(left: 0, right: 330, top: 0), new Node().Inside(0, 0, 0, 0).Holds(Enumerable.Range(0, 3).SelectMany(i => new Node[]
            {
                icons[i].Size(12, 12), resources[i].Size(70).Inside(right: columns[i], top: 1),
            }).ToArray())),
            Lines(buildings.Of(Texts[EconomyWord.Buildings]), trade.Of(Texts[EconomyWord.Trade]), laws.Of(Texts[EconomyWord.Laws])),
            new Node().Size(0, 12),
            Texts[EconomyWord.Expenses].Size(0, 19),
            Lines(armies.Of(Texts[EconomyWord.Armies]), recruits.Of(Texts[EconomyWord.Recruits])),
            new Node().Size(0, 10),
            nextTurnIncome.Of(Texts[EconomyWord.NextTurn]).Size(0, 44).On(Surface.Note, Color.Hex(0xD8AC58)),
        }.Inside(left: 0, right: 0, top: 2, bottom: 4));
    }

    /// <summary>
    /// The thin rule at the top of a row separates it from the one above, so the first row gets it
    /// fully transparent. The height is counted as 30 for each row, three rows making 90, which
    /// holds only while the column has no gap.
    /// </summary>
    static Node Lines(params Line[] lines) => new Column(gap: 0)
    {
        lines.Select((line, i) => line.Size(0, 30).Holds(new Image { Color = Color.White with { A = i > 0 ? .08f : 0 } }.Size(0, .6f).Inside(left: 9, right: 9, top: 0))),
    }.On(Surface.Well).Size(0, 30 * lines.Length);

    public override void Refresh()
    {
        var income = World.IncomeOf(Own);
        foreach (var line in (Line[])[buildings, trade, laws, armies, recruits, nextTurnIncome]) line.Show(income);
        for (int i = 0; i < 3; i++)
        {
            resources[i].Text = Texts.Words_Resources_Ss[i];
            // The words are aligned to the right and differ in length by language, so the icon is
            // placed by their measured width. A word 40 wide in the gold column puts its icon 216
            // + 40 + 5 = 261 from the right.
            icons[i].Inside(right: columns[i] + Stage.Letters.Width(resources[i].Text, TextStyle.Row) + 5, top: 1);
        }
    }

    /// <summary>
    /// One row of the ledger. The function it is given must return three entries, as Show reads
    /// exactly three.
    /// </summary>
    sealed class Line(string icon, Func<Income, float?[]> sums, TextStyle ofName = TextStyle.Row, TextStyle ofSums = TextStyle.Value) : Node
    {
        readonly Label[] figures = Many(3, _ => new Label(ofSums, Align.Right));

        /// <summary>With a minus, also when it is nothing.</summary>
        public bool IsExpense { get; init; }

        public Line Of(Label name) => this.Holds(
        [
            new Image(icon) { Color = Color.Hex(0xC6CBD2) }.Size(14, 14).Inside(left: 10), name.As(ofName).Inside(left: 33, right: 300),
            .. figures.Select((figure, i) => figure.Size(86).Inside(right: columns[i])),
        ]);

        public void Show(Income income)
        {
            float?[] values = sums(income);
            for (int i = 0; i < 3; i++)
            {
                // Null hides the figure, while a sum of 0 is still shown.
                figures[i].Shown = values[i] is not null;
                if (values[i] is not { } value) continue;
                // Expenses are expected as positive amounts and are negated for the balance.
                MainScreen.ShowBalance(figures[i], IsExpense ? -value : value);
                // This has to follow ShowBalance, so that the text with the minus is the one that
                // stays.
                if (IsExpense) figures[i].Text = "- " + String_Do_Return_Number_With_Spaces(value);
            }
        }
    }
}
