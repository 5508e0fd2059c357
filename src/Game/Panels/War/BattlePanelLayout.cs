/*
 * Builds the battle window once and sizes it for what it shows. Layout nests the nodes made in the
 * field initialisers: two coloured sides at the bottom, then the forecast, the verdict, the lines
 * of divisions and two columns of buttons that share one place. AddScale adds the lower scales to
 * the forecast, and SizeBattle fits the window's height to the number of answers and picks the
 * column of buttons. SizeBattle goes by whether the forecast is shown, so it has to run again
 * after that changes. Most offsets are worked out for a window 624 wide.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class BattlePanel
{
    /// <summary>
    /// Starts hidden, so that laying the panel out does not yet show it.
    /// </summary>
    internal readonly Layer ATK_P_Main = new() { Shown = false };
    readonly Window battleWindow = new(G_Ico_Attack);
    readonly Node sideOfAttacker = new(), sideOfDefender = new(), linesOfBattle = new();

    // Who fights whom, and the chances.
    readonly Node ATK_P_M_Attack_Forecast = new();
    readonly Image ATK_P_M_Attack_ST_Countries_A_Flag = new(), ATK_P_M_Attack_ST_Countries_B_Flag = new();
    readonly Label ATK_P_M_Attack_ST_Countries_A_Name = new(), ATK_P_M_Attack_ST_Countries_B_Name = new(align: Align.Right),
        ATK_P_M_Attack_SuccesScales_Army_Txt = new(TextStyle.Verdict, Align.Center);
    readonly Bar ATK_P_M_Attack_SuccesScales_Army_Slider = Scale(), ATK_P_M_Attack_SuccesScales_Morale_Slider = Scale(), ATK_P_M_Attack_SuccesScales_Experience_Slider = Scale();
    readonly Bar[] ATK_P_M_Attack_SuccesScales_Troops_Sliders = Many(3, _ => Scale());
    /// <summary>
    /// Matched by index: icon i sits on troops slider i. The sets for A and B are not placed by
    /// Layout itself but handed to the two class strips, so whoever changes a picture here changes
    /// it in the strip.
    /// </summary>
    internal readonly Image[] ATK_P_M_Attack_SuccesScales_Troops_Titles_ICOs = Many(3, _ => new Image { Round = true }),
        ATKP_M_Troops_Titles_A_ICOs = Many(3, _ => new Image()), ATKP_M_Troops_Titles_B_ICOs = Many(3, _ => new Image());

    /// <summary>
    /// Made at the first reading and kept, so the tiles that Layout places are the same objects
    /// that later readers get.
    /// </summary>
    DivisionTile[] AttackerTiles => field ??= World.Fill(World.Scene_NumberOf_Divisions, () => new DivisionTile(isSmall: true));
    DivisionTile[] DefenderTiles => field ??= World.Fill(World.Scene_NumberOf_Divisions, () => new DivisionTile(isSmall: true));
    /// <summary>
    /// A property and not an initialised field, because it needs another field of this object,
    /// which a field initialiser may not read.
    /// </summary>
    ClassStrip AttackerClasses => field ??= new(stepInBattle, ATKP_M_Troops_Titles_A_ICOs);
    ClassStrip DefenderClasses => field ??= new(stepInBattle, ATKP_M_Troops_Titles_B_ICOs);
    /// <summary>
    /// The distance from one tile to the next. The class strips get the same step, so that their
    /// icons keep in line with the tiles below; change it only for both.
    /// </summary>
    const float stepInBattle = 26;

    /// <summary>The landscape and two fortifications.</summary>
    readonly Circumstance[] grounds = Many(3, _ => new Circumstance());

    // The verdict.
    readonly Node ATK_P_M_Attack_VictoryDefeat_Main = new();
    readonly Label ATK_P_M_Attack_VictoryDefeat_TXT = new(TextStyle.Triumph, Align.Center) { Color = Color.Hex(0xFFF3D6) };
    readonly Image[] laurelsOfVictory = Many(2, _ => new Image("gi:laurels") { Color = Color.Hex(0xF2CF8A) });

    readonly Column ATK_P_Buttons = new(), buttonsOfForecast = new();
    /// <summary>
    /// Enter belongs to the first button here and also to the attack button of the forecast, and
    /// both carry the word "atk button a". They don't clash, because SizeBattle shows only one of
    /// the two columns.
    /// </summary>
    readonly Button[] ATK_P_Buttons_GOBs = [new("atk button a", look: Look.Main) { Key = Key.Enter }, new("atk button b"), new("atk button c"), new("atk button d")];
    readonly Label[] ATK_P_Buttons_TXTs = Many(4, _ => new Label()), wordsOfForecast = Many(2, _ => new Label());

    /// <summary>
    /// Static, because field initialisers call it and they can't call instance methods. Each call
    /// makes a new bar, so every scale has a value and a place of its own.
    /// </summary>
    static Bar Scale() => new() { Color = Col_Result_Positive, Against = Col_Result_Negative };

    /// <summary>
    /// One icon with a word under it. Three of them, 27 high each and without a gap, fill the 81 of
    /// their column in the forecast.
    /// </summary>
    internal sealed class Circumstance : Node
    {
        readonly Image icon = new();
        readonly Label name = new(TextStyle.Count, Align.Center);
        public Circumstance() => this.Size(80, 27).Holds(icon.Size(15.5f, 15.5f).Inside(top: 0), name.Inside(left: 0, right: 0, top: 15));
        public void Show(string picture, string words)
        {
            // An empty picture hides the whole entry, its words too, whatever they are.
            Shown = picture != "";
            (icon.Picture, name.Text) = (picture, words);
        }
    }

    public override void Layout()
    {
        // The order matters where nodes overlap: the sides come first, as the ground for the rest.
        // Each is 270 wide and 2 from the edge, which leaves 624 - 2 * 272 = 80 between them, just
        // the width of the column of grounds. The forecast covers the whole window, so its offsets
        // count from the window's own edges.
        ATK_P_Main.Holds(
            battleWindow.Says(Texts.ATK_P_Title_T).Holds(
                sideOfAttacker.On(Surface.Side).Inside(left: 2, top: 23, bottom: 2).Size(270),
                sideOfDefender.On(Surface.Against).Inside(right: 2, top: 23, bottom: 2).Size(270),
                ATK_P_M_Attack_Forecast.Inside(0, 0, 0, 0), ATK_P_M_Attack_VictoryDefeat_Main.On(Surface.Verdict).Size(0, 84).Inside(left: 2, right: 2, top: 23),
                linesOfBattle.Size(624, 79).Inside(top: 84), buttonsOfForecast, ATK_P_Buttons));
        // Both arrays are filled to the same number of divisions, so one bound serves for both.
        // Attackers start at 16, 42, 68 and so on, defenders at 349, 375, 401.
        for (int i = 0; i < AttackerTiles.Length; i++)
        {
            // Place, not the tile itself, is what goes into the tree.
            linesOfBattle.Add(AttackerTiles[i].Place.Inside(left: 16 + stepInBattle * i, top: 17));
            linesOfBattle.Add(DefenderTiles[i].Place.Inside(left: 349 + stepInBattle * i, top: 17));
        }
        // They can only be looked at.
        linesOfBattle.Holds(AttackerClasses.Row.Size(259).Inside(left: 16, top: 0), DefenderClasses.Row.Size(259).Inside(left: 349, top: 0),
            new Cover { Color = default }.Inside(0, 0, 0, 0));

        // Country A is measured from the left and B from the right with the same numbers, so the
        // two mirror each other. A name starts at 82: 12 of margin, 60 of flag and 10 of space.
        ATK_P_M_Attack_Forecast.Holds(
            ATK_P_M_Attack_ST_Countries_A_Flag.Size(60, 40).Inside(left: 12, top: 32), ATK_P_M_Attack_ST_Countries_A_Name.Size(130, 40).Inside(left: 82, top: 32),
            ATK_P_M_Attack_ST_Countries_B_Flag.Size(60, 40).Inside(right: 12, top: 32), ATK_P_M_Attack_ST_Countries_B_Name.Size(130, 40).Inside(right: 82, top: 32),
            ATK_P_M_Attack_SuccesScales_Army_Txt.Size(168, 32).Inside(top: 30), ATK_P_M_Attack_SuccesScales_Army_Slider.Size(168, 8.5f).Inside(top: 65),
            new Column(gap: 0) { grounds }.Size(80, 81).Inside(top: 84),
            new Node().On(Surface.Underline).Size(592, 1).Inside(top: 176));
        // i - 1 gives -1, 0 and 1, so the three scales stand 190 left of the middle, in the middle
        // and 190 right of it: their left edges are at 42, 232 and 422.
        for (int i = 0; i < 3; i++) AddScale(ATK_P_M_Attack_SuccesScales_Troops_Sliders[i], ATK_P_M_Attack_SuccesScales_Troops_Titles_ICOs[i], 190 * (i - 1), 193);
        // Morale and experience stand in a second row, 95 to either side of the middle and so
        // between the scales above. Only these two have a name written under them.
        AddScale(ATK_P_M_Attack_SuccesScales_Morale_Slider, new Image("gi:trumpet-flag") { Round = true }, -95, 220, Texts.ATK_P_Succes_Morale_T);
        AddScale(ATK_P_M_Attack_SuccesScales_Experience_Slider, new Image("gi:star-medal") { Round = true }, 95, 220, Texts.ATK_P_Succes_Experience_T);

        ATK_P_M_Attack_VictoryDefeat_Main.Holds(ATK_P_M_Attack_VictoryDefeat_TXT.Size(440, 44).At(0, 0), laurelsOfVictory[0].Size(46, 46), laurelsOfVictory[1].Size(46, 46));
        // Takes the same insets as the column of answers below, since only one of them is seen at
        // a time. The words are left to SizeBattle.
        buttonsOfForecast.Inside(left: 12, right: 12, bottom: 12).Holds(
            new Button("atk button a", G_Ico_Attack, Look.Danger) { Key = Key.Enter }.Says(wordsOfForecast[0]).Size(0, 29),
            new Button("atk button b", "ph:x-bold") { Key = Key.Escape }.Says(wordsOfForecast[1]).Size(0, 29));
        // Buttons and labels are paired by index, so both arrays need the same length, four.
        ATK_P_Buttons.Inside(left: 12, right: 12, bottom: 12).Holds(ATK_P_Buttons_GOBs.Say(ATK_P_Buttons_TXTs));
        foreach (var button in ATK_P_Buttons_GOBs) button.Size(0, 29);
        // Comes last and makes room for all four answers; it also gives the window its first size
        // and place, which nothing above does.
        SizeBattle(answers: 4);
    }

    /// <summary>
    /// Adds a scale to the forecast. x is the distance from the middle of the window and y the
    /// height of the bar's middle, counted from the top. 232 is (624 - 160) / 2, the left edge of a
    /// scale 160 wide that stands in the middle. The icon is added after the bar and shares its
    /// centre. With y = 220 the scale reaches from 213 to 227, and the name, if there is one, from
    /// 227 to 239.
    /// </summary>
    void AddScale(Bar bar, Image icon, float x, float y, Label? name = null)
    {
        ATK_P_M_Attack_Forecast.Add(new Node { bar.Size(160, 7.2f).At(0, 0), icon.Size(14, 14).At(0, 0) }.Size(160, 14).Inside(left: 232 + x, top: y - 7));
        if (name is not null) ATK_P_M_Attack_Forecast.Add(name.As(TextStyle.Note, Align.Center).Size(160, 12).Inside(left: 232 + x, top: y + 7));
    }

    /// <summary>The upper edge stays, whatever there is to choose from.</summary>
    void SizeBattle(int answers)
    {
        // Read, not set here: whoever shows or hides the forecast has to do so before this call,
        // or the wrong buttons appear.
        bool isForecast = ATK_P_M_Attack_Forecast.Shown;
        // Each answer takes 32: a button of 29 and the space to the next. Two answers give 326,
        // four give 390.
        float height = 262 + 32 * answers;
        // The place is that of the window's middle, so half the height is taken off to hold the
        // edge at 186.5. Two answers put the middle at 23.5, four at -8.5, and adding half the
        // height gives 186.5 both times.
        battleWindow.Size(624, height).At(0, 186.5f - height / 2);
        (buttonsOfForecast.Shown, ATK_P_Buttons.Shown) = (isForecast, !isForecast);
        (wordsOfForecast[0].Text, wordsOfForecast[1].Text) = (Texts.Other_Attack_S, Texts.Other_Cancel_S);
    }
}
