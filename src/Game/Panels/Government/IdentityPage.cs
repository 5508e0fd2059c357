/*
 * Shows the player's own country as a list of facts beside a chart of its ideologies, with six
 * buttons that change what it is. Layout puts the parts in place and names the buttons, while
 * Refresh reads World afresh and rewrites facts and chart. Each button carries an id, and the
 * method marked with the same id opens a window or picker. Its answer goes through Changed, which
 * alters World first and refreshes the frame after it.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>What the own country is and calls itself, and how its people think.</summary>
public sealed class IdentityPage(GamePlayScr game) : GovernmentPage(game)
{
    /// <summary>
    /// The order decides the place: Layout puts the first three in the left column and the rest in
    /// the right. Each Sends completes "gvm m1 change " and has to match the id on a handler below.
    /// </summary>
    static readonly (string Sends, string Icon, ChangeWord Words)[] changes =
    [
        ("name", "ph:pencil-simple-fill", ChangeWord.Name), ("flag", "ph:flag-fill", ChangeWord.Flag), ("color", "ph:palette-fill", ChangeWord.Color),
        ("ideology", "gi:vote", ChangeWord.Ideology), ("governance", "gi:greek-temple", ChangeWord.Governance), ("capital", "ph:star-fill", ChangeWord.Capital),
    ];

    readonly Button[] buttons = [.. changes.Select(change => new Button("gvm m1 change " + change.Sends, change.Icon) { Left = true, IconColor = Color.Hex(0xD8AC58) }.Size(0, 30.5f))];
    readonly Label facts = new();
    readonly Row about = new(gap: 12);
    readonly IdeologyChart ideologies = new(step: 24);

    public override int Section => 0;

    public override void Layout()
    {
        foreach (var (i, change) in changes.Index()) buttons[i].Says(Texts[change.Words]);
        Main.Holds(
            about.Holds(
                new Column { Texts[IdentityWord.Country], new Node { new ScrollList { facts.Wrapped() }.Inside(10, 8, 4, 4) }.On(Surface.Well).Size(0, 133) },
                new Column { Texts[IdentityWord.Ideologies], ideologies.Size(0, 133) }).Size(0, 152).Inside(left: 0, right: 0, top: 2),
            new Row(gap: 12) { new Column(gap: 3.4f) { buttons[..3] }, new Column(gap: 3.4f) { buttons[3..] } }.Size(0, 98.5f).Inside(left: 0, right: 0, bottom: 5));
    }

    public override void Refresh()
    {
        // A country that is no longer alive keeps its page, but nothing on it can be changed.
        foreach (var button in buttons) button.Off = !World.Ctrs_isAlive[Own];
        int c = Own, identity = World.Ctrs_ID_Of_Identity[c];
        bool knowsMore = World.ARC_P_Functions_Marks_Bools[RuleSwitch.Additions];
        // A negative id means none, here as for the path and the opponent below, so it is tested
        // before it serves as an index.
        var lines = new List<string> { Texts[Fact.Identity] + (identity < 0 ? Texts.Other_None_S : Texts.CountriesIdentities_Name_Ss[identity]) };
        if (knowsMore && identity >= 0)
            lines.Add(Texts[Fact.Path] + (World.Ctrs_ID_Of_Path[c] < 0 ? Texts.Other_NotSelected_S : $"{World.Ctrs_ID_Of_Path[c]} {Texts.Other_Step_S}: {World.Ctrs_ID_Of_Step[c]}"));
        if (knowsMore) lines.Add(Texts[Fact.Opponent] + (World.Ctrs_ID_Of_Opponent[c] is >= 0 and var opponent ? World.Country_Do_Return_Name(opponent) : Texts.Other_None_S));
        lines.AddRange([Texts[Fact.Name] + World.Country_Do_Return_Name(c), Texts[Fact.Ideology] + Texts.Ideologies_All_ism_Ss[World.Ctrs_ID_Of_SubIdeology[c]],
            Texts[Fact.Governance] + Texts.Governances_All_Ss[World.Ctrs_ID_Of_SubGovernance[c]], "", Texts[Fact.Population] + String_Do_Return_Number_With_Spaces(World.Ctrs_Populationtion[c]),
            $"{Texts[Fact.TiredOfTaxes]}{World.Ctrs_Classes[c].Ctr_TiredOf_taxes}%", $"{Texts[Fact.Stability]}{World.StabilityOf(c)}%"]);
        // War support is listed for a country with enemies; with the additions switched on it is
        // listed in peace too.
        if (World.Ctrs_Enemies[c] > 0 || knowsMore) lines.Add($"{Texts[Fact.WarSupport]}{World.WarSupportOf(c)}%");
        if (knowsMore) lines.Add($"{Texts[Fact.TiredOfWar]}{World.Ctrs_Classes[c].Ctr_TiredOf_War}%");
        facts.Text = string.Join('\n', lines);

        float[] shares = World.Ctrs_Ideology_Procentage[c];
        // The chart divides by the total given here, so the shares needn't add up to 100: 30 out
        // of a total of 60 is shown as 50.
        ideologies.Show(shares, shares.Take(5).Sum(), World.Ctrs_ID_Of_SubIdeology[c], Texts.Ideologies_All_ism_Ss);
    }

    [Button("gvm m1 change name")]
    void ChangeName() => Game.Panel<NameWindow>().Ask(World.Country_Do_Return_Name(Own), name => Changed(() => World.ChangeName(Own, name)));

    [Button("gvm m1 change flag")]
    void ChangeFlag() => Game.Panel<FlagPicker>().Pick(World.Ctrs_ID_Of_Flag[Own], FlagPicker.OfCountries, Texts.Other_CountryFlag_S, flag => Changed(() => World.ChangeFlag(Own, flag)));

    [Button("gvm m1 change color")]
    void ChangeColor() => Game.Panel<ColorPicker>().Pick(color => Changed(() => World.ChangeColor(Own, color)));

    /// <summary>
    /// The test answers 0 for a region that can be the capital and -1 for one that can't. The
    /// present capital is handed over if there is one, otherwise an empty list. The answer must
    /// hold a region, as its first is taken.
    /// </summary>
    [Button("gvm m1 change capital")]
    void ChangeCapital() => Game.Panel<RegionPicker>().Pick(Texts[PickWord.Capital], G_Ico_Capital,
        r => World.CanBeCapital(Own, r) ? 0 : -1, World.CapitalOf(Own) >= 0 ? [World.CapitalOf(Own)] : [], onlyOne: true,
        regions => Changed(() => World.MoveCapital(Own, regions[0])));

    /// <summary>
    /// TakeCourse wants ideology and governance together, so the one that isn't being changed is
    /// read from World when the choice is made and passed on as it is.
    /// </summary>
    [Button("gvm m1 change ideology")]
    void ChangeIdeology() => Game.Panel<ChoiceList>().PickIdeology(World.Ctrs_ID_Of_SubIdeology[Own], chosen => Changed(() => World.TakeCourse(Own, chosen, World.Ctrs_ID_Of_SubGovernance[Own])));

    [Button("gvm m1 change governance")]
    void ChangeGovernance() => Game.Panel<ChoiceList>().PickGovernance(World.Ctrs_ID_Of_SubGovernance[Own], chosen => Changed(() => World.TakeCourse(Own, World.Ctrs_ID_Of_SubIdeology[Own], chosen)));

    void Changed(Action change)
    {
        change();
        Frame.Refresh();
    }
}
