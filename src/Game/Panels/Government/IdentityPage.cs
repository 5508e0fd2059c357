using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>What the own country is and calls itself, and how its people think.</summary>
public sealed class IdentityPage(GamePlayScr game) : GovernmentPage(game)
{
    static readonly (string Sends, string Icon, int Words)[] changes =
    [
        ("name", "ph:pencil-simple-fill", 0), ("ideology", "gi:vote", 2), ("flag", "ph:flag-fill", 1),
        ("governance", "gi:greek-temple", 3), ("color", "ph:palette-fill", 4), ("capital", "ph:star-fill", 5),
    ];

    readonly Label facts = new(TextStyle.Row);
    readonly IdeologyChart ideologies = new(step: 24);

    public override int Section => 0;

    public override void Layout() => Main.Holds(
        new Row(gap: 12)
        {
            new Column { Texts.CRN_P_GVM_M1_SubTitles_Ts[0], new Node { new ScrollList { facts.Wrapped() }.Inside(10, 8, 4, 4) }.On(Surface.Well).Size(0, 133) },
            new Column { Texts.CRN_P_GVM_M1_SubTitles_Ts[1], ideologies.Size(0, 133) },
        }.Size(0, 152).Inside(left: 0, right: 0, top: 0),
        new Grid(2, gap: 3.4f) { changes.Select(change => new Button("gvm m1 change " + change.Sends, change.Icon) { Left = true, IconColor = Color.Hex(0xD8AC58) }
            .Says(Texts.CRN_P_GVM_M1_Buttons_BTs[change.Words]).Size(0, 30.5f)) }.Size(0, 98.5f).Inside(left: 0, right: 0, bottom: 5));

    public override void Refresh()
    {
        int c = World.Scene_Country_Currenting_ID, identity = World.Ctrs_ID_Of_Identity[c], regions = World.Ctrs_Regions_Under_Control[c];
        bool knowsMore = World.ARC_P_Functions_Marks_Bools[RuleSwitch.Additions];
        string[] label = Texts.ColoredWords_Ss;
        var lines = new List<string> { label[27] + (identity < 0 ? Texts.Other_None_S : Texts.CountriesIdentities_Name_Ss[identity]) };
        if (knowsMore && identity >= 0)
            lines.Add(label[29] + (World.Ctrs_ID_Of_Path[c] < 0 ? Texts.Other_NotSelected_S : $"{World.Ctrs_ID_Of_Path[c]} {Texts.Other_Step_S}: {World.Ctrs_ID_Of_Step[c]}"));
        if (knowsMore) lines.Add(label[28] + (World.Ctrs_ID_Of_Opponent[c] is >= 0 and var opponent ? World.Country_Do_Return_Name(opponent) : Texts.Other_None_S));
        lines.AddRange([label[0] + World.Country_Do_Return_Name(c), label[1] + Texts.Ideologies_All_ism_Ss[World.Ctrs_ID_Of_SubIdeology[c]],
            label[2] + Texts.Governances_All_Ss[World.Ctrs_ID_Of_SubGovernance[c]], "", label[3] + String_Do_Return_Number_With_Spaces(World.Ctrs_Populationtion[c]),
            $"{label[19]}{World.Ctrs_Classes[c].Ctr_TiredOf_taxes}%", $"{label[4]}{Game.MainScreen.ShownStability(c)}%"]);
        if (World.Ctrs_Enemies[c] > 0 || knowsMore) lines.Add($"{label[5]}{(regions < 1 ? 0 : (int)World.Ctrs_WarSupport[c] / regions)}%");
        if (knowsMore) lines.Add($"{label[18]}{World.Ctrs_Classes[c].Ctr_TiredOf_War}%");
        facts.Text = string.Join('\n', lines);

        float[] shares = World.Ctrs_Ideology_Procentage[c];
        ideologies.Show(shares, shares.Take(5).Sum(), World.Ctrs_ID_Of_SubIdeology[c], Texts.Ideologies_All_ism_Ss);
    }

    int Own => World.Scene_Country_Currenting_ID;

    [Button("gvm m1 change name")]
    void ChangeName() => Game.Panel<NameWindow>().Ask(World.Country_Do_Return_Name(Own), name => Changed(() => World.Country_do_change_name(Own, name)));

    [Button("gvm m1 change flag")]
    void ChangeFlag() => Game.Panel<FlagPicker>().Pick(World.Ctrs_ID_Of_Flag[Own], FlagPicker.OfCountries, Texts.Other_CountryFlag_S, flag => Changed(() => World.Country_do_change_flag(Own, flag)));

    [Button("gvm m1 change color")]
    void ChangeColor() => Game.Panel<ColorPicker>().Pick(color => Changed(() => World.Country_do_change_color(Own, color)));

    [Button("gvm m1 change capital")]
    void ChangeCapital() => Game.Panel<RegionPicker>().Pick(Texts.ACT_P_M10_Titles_Ss[0], Texts.ACT_P_M10_Note_Titles_Ss[0], Texts.ACT_P_M10_Note_Descriptions_Ss[0], G_Ico_Capital,
        r => World.LandReg_Owner_Currenting[r] == Own && World.LandReg_Occupant_Current[r] < 0 ? 0 : -1, World.CapitalOf(Own) >= 0 ? [World.CapitalOf(Own)] : [], onlyOne: true,
        regions => Changed(() => World.MoveCapital(Own, regions[0])));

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
