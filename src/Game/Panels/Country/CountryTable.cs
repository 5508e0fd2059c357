using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>A row for each country with its regions, its armies, and how it likes the player.</summary>
/// <param name="sends">What the rows send.</param>
/// <param name="right">From the last figure to the end of its row.</param>
/// <param name="step">From one figure to the next.</param>
public sealed class CountryTable(GamePlayScr game, string sends, float right, float step) : IHolder
{
    /// <summary>What the figures mean.</summary>
    public static readonly string[] Icons = ["ph:map-trifold-fill", "gi:flying-flag", G_Ico_Relations];

    public Choice[] CRN_P_DIL_CountriesButtons_OUTs { get; } = Many(World.Scene_NumberOf_Countries, _ => new Choice(sends, look: Look.Row).Size(0, 25.5f).Says(new Label()));
    readonly Label[][] figures = [.. Enumerable.Range(0, World.Scene_NumberOf_Countries).Select(_ => Many(3, _ => new Label(TextStyle.Value, Align.Right)))];
    readonly Label[] lost = Many(World.Scene_NumberOf_Countries, _ => new Label(TextStyle.Value));

    int Own => game.World.Scene_Country_Currenting_ID;

    /// <summary>From the end of a row to a figure.</summary>
    float Column(int i) => right + (2 - i) * step;

    /// <summary>The signs above the figures.</summary>
    public Node Heading => field ??= new Node().Size(0, 12).Holds([.. Icons.SelectMany(Sign)]);

    Node[] Sign(string icon, int i) =>
        [new Image(icon).Size(11, 11).Inside(right: Column(i)), CountryCard.Sign(game.Texts.CRN_P_DIL_Filters_BTs[i]).Size(24, 12).Inside(right: Column(i) - 7)];

    public void Place(ScrollList list)
    {
        for (int c = 0; c < figures.Length; c++)
        {
            var row = CRN_P_DIL_CountriesButtons_OUTs[c];
            for (int i = 0; i < 3; i++) row.Add(figures[c][i].Size(30, 14).Inside(right: Column(i)));
            row.Add(lost[c].Size(22, 14).Inside(right: Column(0) - 24));
            list.Holds(row);
        }
    }

    /// <summary>The living countries among these, as they are now.</summary>
    /// <returns>How many they are.</returns>
    public int Show(Func<int, bool> isListed)
    {
        var world = game.World;
        int count = 0;
        for (int c = 0; c < figures.Length; c++)
        {
            var row = CRN_P_DIL_CountriesButtons_OUTs[c];
            row.Shown = world.Ctrs_isAlive[c] && isListed(c);
            if (!row.Shown) continue;
            count++;
            (row.Picture, row.Ring, row.Words!.Text) = (GamePlayScr.FlagPicture(world.Ctrs_ID_Of_Flag[c]), game.MapView.ColorOfRelation(Own, c), world.Country_Do_Return_Name(c));
            for (int i = 0; i < 3; i++) figures[c][i].Text = $"{Figure(c, i)}";
            figures[c][2].Color = Figure(c, 2) switch { < 0 => Col_Event_Negative, > 0 => Col_Event_Positive, _ => Label.Usual };
            lost[c].Text = world.Ctrs_Regions_They_Occupied[c] is > 0 and var gone ? $"\n-{gone}" : "";
        }
        return count;
    }

    /// <summary>What a column shows is what it orders by.</summary>
    public int Figure(int country, int column) => column switch
    {
        0 => game.World.Ctrs_Regions_DeJure[country],
        1 => game.World.Ctrs_Armies[country],
        _ => game.World.Ctrs_Classes[country].Octrs_Relations[Own],
    };
}
