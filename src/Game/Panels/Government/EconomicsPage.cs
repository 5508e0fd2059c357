using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>A ledger: what comes in, what goes out, and what that makes for the next turn.</summary>
public sealed class EconomicsPage(GamePlayScr game) : GovernmentPage(game)
{
    static readonly float[] columns = [216, 114, 12];

    /// <summary>Buildings, trade, laws; army, recruits; the sum. Three figures each: gold, provision, recruits.</summary>
    readonly Label[][] sums = [.. Enumerable.Range(0, 6).Select(line => Many(3, _ => new Label(line < 5 ? TextStyle.Value : TextStyle.Main, Align.Right)))];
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
            Lines(0, ("gi:factory", Texts[EconomyWord.Buildings]), ("gi:trade", Texts[EconomyWord.Trade]), ("gi:scroll-quill", Texts[EconomyWord.Laws])),
            new Node().Size(0, 12),
            Texts[EconomyWord.Expenses].Size(0, 19),
            Lines(3, ("gi:flying-flag", Texts[EconomyWord.Armies]), ("gi:brodie-helmet", Texts[EconomyWord.Recruits])),
            new Node().Size(0, 10),
            new Node().Size(0, 44).On(Surface.Note, Color.Hex(0xD8AC58)).Holds(Line(5, "ph:caret-double-right-bold", Texts[EconomyWord.NextTurn].As(TextStyle.Name))),
        }.Inside(left: 0, right: 0, top: 2, bottom: 4));
    }

    Node Lines(int first, params (string Icon, Label Name)[] lines) =>
        new Column(gap: 0) { lines.Select((line, i) => new Node().Size(0, 30)
        .Holds(new Image { Color = Color.White with { A = i > 0 ? .08f : 0 } }.Size(0, .6f).Inside(left: 9, right: 9, top: 0))
        .Holds(Line(first + i, line.Icon, line.Name.As(TextStyle.Row)))) }.On(Surface.Well).Size(0, 30 * lines.Length);

    Node[] Line(int number, string icon, Label name) =>
    [
        new Image(icon) { Color = Color.Hex(0xC6CBD2) }.Size(14, 14).Inside(left: 10),
        name.Inside(left: 33, right: 300),
        .. Enumerable.Range(0, 3).Select(i => sums[number][i].Size(86).Inside(right: columns[i])),
    ];

    public override void Refresh()
    {
        int c = World.Scene_Country_Currenting_ID;
        World.Country_Do_Count_Profit(c);
        float recruits = World.TakesRecruits(c) ? 1 : 0;
        float?[][] values =
        [
            [World.Ctrs_Profit_Gold_Buildings[c], World.Ctrs_Profit_Provision_Buildings[c], recruits * World.Ctrs_Profit_Recruits_Buildings[c]],
            [World.Ctrs_Profit_Gold_Trade[c], World.Ctrs_Profit_Provision_Trade[c], null],
            [World.Ctrs_Profit_Gold_Laws[c], null, recruits * World.Ctrs_Profit_Recruits_Laws[c]],
            [-World.Ctrs_Expense_Gold_Troops[c], -World.Ctrs_Expense_Provision_Troops[c], null],
            [-World.Ctrs_Expense_Gold_Recruits[c], -World.Ctrs_Expense_Provision_Recruits[c], null],
            [World.Ctrs_Profit_Gold_All[c], World.Ctrs_Profit_Provision_All[c], recruits * World.Ctrs_Profit_Recruits_All[c]],
        ];
        for (int line = 0; line < values.Length; line++)
            for (int i = 0; i < 3; i++)
            {
                sums[line][i].Shown = values[line][i] is not null;
                if (values[line][i] is not { } value) continue;
                MainScreen.ShowBalance(sums[line][i], value);
                // Expenses, also when they are nothing.
                if (line is 3 or 4) sums[line][i].Text = "- " + String_Do_Return_Number_With_Spaces(-value);
            }
        for (int i = 0; i < 3; i++)
        {
            resources[i].Text = Texts.Words_Resources_Ss[i];
            icons[i].Inside(right: columns[i] + Stage.Letters.Width(resources[i].Text, TextStyle.Row) + 5, top: 1);
        }
    }
}
