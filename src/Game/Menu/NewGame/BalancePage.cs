/*
 * Lets the player choose the difficulty and the age in which the game begins, each as a row of
 * pictures. Layout fills the buttons from metals and ages, and the index in these arrays is also
 * the number kept in Table. Show reads both numbers from Table and marks the matching buttons. The
 * two press handlers write a new number to Table and call Show again, so the marks follow what is
 * stored.
 */
using Engine;
using static Engine.Placing;

namespace Game;

// How hard the game is, and in which age it begins: a few choices, so each is a picture.
sealed class BalancePage(MainMenuScr menu) : NewGamePage(menu)
{
    public override Node Page => NGM_P_BAL_Main;
    readonly Node NGM_P_BAL_Main = new();

    /// <summary>
    /// The index is the age itself: it is stored in Table.Edited.Age and also picks the caption in
    /// T_BAL_P_Buttons_Age_BTs, so another order would give stored ages the wrong picture.
    /// </summary>
    static readonly (Color Color, string Sky, string Vehicle, string Weapon)[] ages =
    [
        (Color.Hex(0x3E5F78), "gi:jet-fighter", "gi:battle-tank", "gi:fn-fal"), (Color.Hex(0x5E6B3C), "gi:airplane", "gi:tank", "gi:thompson-m1"),
        (Color.Hex(0x7A6136), "gi:biplane", "gi:great-war-tank", "gi:lee-enfield"), (Color.Hex(0x7B3F38), "gi:galleon", "gi:cavalry", "gi:musket"),
    ];
    static readonly Color[] metals = [Color.Hex(0xE0A074), Color.Hex(0xD5DCE4), Color.Hex(0xF4CB62)];

    readonly Choice[] NGM_P_BAL_LP_Difficulty_OUTs = Many(metals.Length, _ => new Choice("ngm bal lp difficulty")),
        NGM_P_BAL_LP_Age_OUTs = Many(ages.Length, i => new Choice("ngm bal lp age") { Color = ages[i].Color });
    readonly Image[] ageShades = Many(ages.Length, _ => new Image { Color = Color.Hex(0x0A0E13) with { A = .33f } });

    public override void Layout()
    {
        // The icons count from one while the index counts from zero: index 0 takes gi:rank-1 and
        // the first metal.
        for (int i = 0; i < metals.Length; i++)
            NGM_P_BAL_LP_Difficulty_OUTs[i].Size(0, 112).Holds(
                new Image($"gi:rank-{i + 1}") { Color = metals[i] }.Size(58, 58).Inside(left: 23),
                Texts.T_BAL_P_Buttons_Difficulty_BTs[i].As(TextStyle.Title).Size(0, 24).Inside(left: 96, right: 4));
        for (int i = 0; i < ages.Length; i++)
        {
            var cream = Color.Hex(0xFFF8EA);
            NGM_P_BAL_LP_Age_OUTs[i].Size(0, 342).Holds(
                new Image("maps/relief") { Color = ages[i].Color }.Inside(0, 0, 0, 0),
                new Image(ages[i].Sky) { Color = cream with { A = .66f } }.Size(44, 44).Inside(right: 28, top: 30),
                new Image(ages[i].Vehicle) { Color = cream }.Size(92, 92).Inside(top: 92),
                new Image(ages[i].Weapon) { Color = cream with { A = .82f } }.Size(62, 62).Inside(top: 204),
                new Image { Color = Color.Hex(0x080B0F) with { A = .55f } }.Size(0, 44).Inside(left: 0, right: 0, bottom: 0),
                ageShades[i].Inside(0, 0, 0, 0),
                Texts.T_BAL_P_Buttons_Age_BTs[i].As(TextStyle.Big, Align.Center).Size(0, 26).Inside(left: 0, right: 0, bottom: 9));
        }
        NGM_P_BAL_Main.Holds(new Row(gap: 6)
        {
            new Window { NGM_P_BAL_LP_Difficulty_OUTs }.Says(Texts[BalanceWord.Difficulty]).Size(226),
            new Window { new Row { NGM_P_BAL_LP_Age_OUTs } }.Says(Texts[BalanceWord.Age]),
        }.Inside(0, 0, 0, 0));
    }

    public override void Show()
    {
        Choose(NGM_P_BAL_LP_Difficulty_OUTs, Table.NGM_P_ID_Of_Selected_Difficulty);
        Choose(NGM_P_BAL_LP_Age_OUTs, Table.Edited.Age);
        // The shade lies on the ages that are not chosen. With age 2, shades 0, 1 and 3 are shown
        // and 2 is hidden.
        for (int i = 0; i < ageShades.Length; i++) ageShades[i].Shown = i != Table.Edited.Age;
    }

    [Button("ngm bal lp difficulty")]
    void DifficultyChosen(ButtonRun run)
    {
        int difficulty = TakePressed(NGM_P_BAL_LP_Difficulty_OUTs);
        // A negative number means that no row was pressed. That and a press on the current
        // difficulty change nothing, and the same flag then ends the method.
        run.HasSounded = difficulty < 0 || difficulty == Table.NGM_P_ID_Of_Selected_Difficulty;
        if (run.HasSounded) return;
        Table.NGM_P_ID_Of_Selected_Difficulty = difficulty;
        Show();
    }

    /// <summary>
    /// Unlike the difficulty, the age belongs to the edited scenario. A new one therefore also sets
    /// NGM_P_Scenario_HasBeenChanged, on which MapPage asks before it puts another scenario on the
    /// table.
    /// </summary>
    [Button("ngm bal lp age")]
    void AgeChosen(ButtonRun run)
    {
        int age = TakePressed(NGM_P_BAL_LP_Age_OUTs);
        run.HasSounded = age < 0 || age == Table.Edited.Age;
        if (run.HasSounded) return;
        (Table.Edited.Age, Table.NGM_P_Scenario_HasBeenChanged) = (age, true);
        Show();
    }
}
