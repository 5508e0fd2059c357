/*
 * Holds the parts of the pages that RegionPages fills, and puts them together. The arrays run side
 * by side: index i is the same slot in each of them, and TakePressed gives that index back after a
 * press. The US parts belong to upgrades, the BS parts to buildings, and the titles serve both.
 * The layout methods only place things; texts, pictures and what is in sight come later from the
 * Show methods.
 */
using Engine;
using static Engine.Placing;

namespace Game;

partial class RegionPages
{
    static readonly Color titleOfUpgrade = Color.Hex(0x514A3E);
    /// <summary>
    /// World.KindOfBuilding is the index here, so the order gold, food, recruits has to agree with
    /// it. The icon and colour go to the title above a building.
    /// </summary>
    internal static readonly (string Icon, Color Title)[] resources = [(G_Ico_Gold, Color.Hex(0x574D39)), (G_Ico_Food, Color.Hex(0x3D4C40)), (G_Ico_Recruits, Color.Hex(0x50423F))];

    // Three places for upgrades and buildings. A press on a title removes what stands below it.
    internal readonly Node CH_P_M_UpgradesAndBuildings_Main = new();
    /// <summary>
    /// The first text is the name that the Button attribute of PressTitleOfSlot carries; change
    /// both or neither. All three send the same one, and TakePressed tells them apart.
    /// </summary>
    readonly Choice[] CH_P_M_UB_Titles_OUTs = Many(3, _ => new Choice("chp upgrade building title button", look: Look.Plain) { Left = true });
    readonly Label[] CH_P_M_UB_Titles_TXTs = Many(3, _ => new Label(TextStyle.Strong));
    readonly Image[] CH_P_M_UB_Titles_Bins = Many(3, _ => new Image("ph:trash-fill") { Color = Color.Hex(0xA3ABB5) });

    readonly Image[] US_Icon_ICOs = Many(3, _ => new Image { Round = true });
    /// <summary>
    /// Sends its press to PressUpgrade by the same name.
    /// </summary>
    readonly Choice[] US_Buttons_OUTs = Many(3, _ => new Choice("uui upgrade", "ph:caret-double-up-bold", Look.Card) { Left = true, IconColor = Col_Resources_Positive });
    readonly Label[] US_Price_TXTs = Many(3, _ => new Label()), US_Description_TXTs = Many(3, _ => new Label(TextStyle.Value, Align.Center));
    readonly Button[] US_Add_GOBs = Many(3, _ => new Button("chp open/close add upgrades", G_Ico_Pluse, Look.Free));

    /// <summary>
    /// Sends its press to PressBuilding by the same name. Choice has the Chosen state that
    /// TurnChoice sets.
    /// </summary>
    readonly Choice[] BS_Buttons_OUTs = Many(3, _ => new Choice("uui building", look: Look.Card));
    readonly Image[] BS_Icon_ICOs = Many(3, _ => new Image { Round = true });
    readonly Label[] BS_Names = Many(3, _ => new Label(TextStyle.Name));
    readonly Bar[] BS_Slider_Health_IMGs = Many(3, _ => new Bar { IsStrength = true });
    readonly Button[] BS_Add_GOBs = Many(3, _ => new Button("chp open/close build buildings", G_Ico_Pluse, Look.Free));

    /// <summary>
    /// Three for the upgrade buttons, then three for the building buttons; ShowSlot writes the same
    /// words to all six.
    /// </summary>
    readonly Label[] addWords = Many(6, _ => new Label());

    // The pieces of the pie lie on each other, the last at the back; beside them their names.
    internal readonly Node CH_P_M_Statistics_Main = new();
    readonly IdeologyChart ideologies = new(step: 20.6f);
    readonly Label CH_P_M_Statistics_Information_Text_1 = new(), CH_P_M_Statistics_Information_Text_2 = new();

    internal void UpgradesAndBuildingsLayout()
    {
        // Height of the title strip. The full tiles begin 20 from the top to leave it free, while
        // the buttons for adding cover the whole place, since an empty slot shows no title.
        const float title = 20;
        var places = new Row(gap: 4);
        for (int i = 0; i < 3; i++)
            places.Add(new Node
            {
                US_Buttons_OUTs[i].Says(Texts.CH_P_Upgrades_Upgrade_Ts[i]).Costs(US_Price_TXTs[i]).Inside(0, 0, title, 0).Holds(
                    US_Icon_ICOs[i].Size(52, 52).Inside(top: 9),
                    US_Description_TXTs[i].Inside(left: 6, right: 6, bottom: 15)),
                BS_Buttons_OUTs[i].Inside(0, 0, title, 0).Holds(
                    BS_Icon_ICOs[i].Size(52, 52).Inside(left: 12, top: 15),
                    BS_Names[i].Wrapped(inTheMiddle: true).Size(0, 52).Inside(left: 74, right: 4, top: 15),
                    new Image(G_Ico_Heal).Size(9, 9).Inside(left: 10, bottom: 12.5f),
                    BS_Slider_Health_IMGs[i].Size(0, 6.4f).Inside(left: 25, right: 10, bottom: 14)),
                CH_P_M_UB_Titles_OUTs[i].Says(CH_P_M_UB_Titles_TXTs[i]).Size(0, title).Inside(left: 0, right: 0, top: 0).Holds(
                    CH_P_M_UB_Titles_Bins[i].Size(8.5f, 8.5f).Inside(right: 7)),
                US_Add_GOBs[i].Inside(0, 0, 0, 0), BS_Add_GOBs[i].Inside(0, 0, 0, 0),
            });
        // A range of an array is a new array with the same labels in it, so what ShowSlot writes
        // through addWords reaches the buttons.
        US_Add_GOBs.Say(addWords[..3]);
        BS_Add_GOBs.Say(addWords[3..]);
        CH_P_M_UpgradesAndBuildings_Main.Holds(places.Inside(0, 0, 0, 0));
    }

    /// <summary>
    /// The chart and the facts are both 112 high, so the columns end level. The two texts, with a
    /// thin line between them, stay empty until ShowStatistics writes them.
    /// </summary>
    internal void StatisticsLayout()
    {
        CH_P_M_Statistics_Main.Holds(new Row(gap: 12)
        {
            new Column
            {
                Texts[StatisticsWord.Ideologies],
                ideologies.Size(0, 112),
            },
            new Column
            {
                Texts[StatisticsWord.Facts],
                new Row(gap: 8, padding: 12)
                {
                    new Node { CH_P_M_Statistics_Information_Text_1.Wrapped().Inside(0, 0, 12, 0) },
                    new Image { Color = Color.White with { A = .1f } }.Size(.7f),
                    new Node { CH_P_M_Statistics_Information_Text_2.Wrapped().Inside(0, 0, 12, 0) },
                }.On(Surface.Well).Size(0, 112),
            },
        }.Inside(0, 0, 0, 0));
    }
}
