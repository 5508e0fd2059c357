using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Something that can be chosen: its number, icon and words.</summary>
public readonly record struct Offered(int Id, string Icon, string Words, string Description = "")
{
    /// <summary>Of the icon, where several look alike.</summary>
    public Color? Color { get; init; }
}

/// <summary>A choice of one among few, or of some among many, with a description or a map of what is marked.</summary>
public sealed class ChoiceList(GamePlayScr game) : GamePanel(game)
{
    const int most = 160;

    readonly Layer main = new() { Shown = false };
    readonly Window window = new();
    readonly Label title = new(), chosenTitle = new(TextStyle.Title), description = new(TextStyle.Large) { Wraps = true };
    readonly Image chosenIcon = new();
    readonly Node mapFrame = new(), wordsFrame = new();
    readonly ScrollList list = new(gap: 1.7f);
    readonly Choice[] ACT_P_M9_Buttons_OUTs = Many(most, _ => new Choice("act m9 button governance or ideology", look: Look.Tick).Size(0, 25.5f));
    readonly Label[] ACT_P_M9_Buttons_TXTs = Many(most, _ => new Label());
    readonly Button accept = new("act m9 button accept", "ph:check-bold", Look.Main) { Key = Key.Enter };

    Offered[] offers = [];
    int highest = 1;
    bool canBeNone;
    Action<int[]> take = _ => { };
    Func<int[], Func<int, RegionLook>>? map;
    Func<int[], IEnumerable<int>> landOf = _ => [];

    public override Node Main => main;

    public override void Layout()
    {
        foreach (var (button, words) in ACT_P_M9_Buttons_OUTs.Zip(ACT_P_M9_Buttons_TXTs)) list.Holds(button.Says(words));
        main.Holds(window.Says(title).Size(624, 402).At(0, 0).Holds(
            list.Inside(left: 10, top: 30, bottom: 51).Size(216),
            new Node().On(Surface.Well).Size(0, 34).Inside(left: 237, right: 11, top: 30).Holds(chosenIcon.Size(17, 17).Inside(left: 11), chosenTitle.Inside(left: 37, right: 8)),
            mapFrame.On(Surface.Well).Inside(left: 237, right: 11, top: 70, bottom: 52),
            wordsFrame.On(Surface.Well).Inside(left: 237, right: 11, top: 70, bottom: 52).Holds(description.Inside(left: 14, right: 12, top: 12, bottom: 8)),
            Decide(accept, "act m9 button cancel", Texts.ACT_P_M9_Buttons_Major_BTs, 359).Size(0, 29).Inside(left: 11, right: 11, bottom: 12)));
    }

    public void PickIdeology(int now, Action<int> take) => PickOne(Texts.CRN_P_GVM_M1_Buttons_BTs[2].Text, "gi:vote",
        [.. Enumerable.Range(0, 5).Select(i => new Offered(i, G_Ideologies[i], Texts.Ideologies_All_ism_Ss[i], Texts.Ideologies_All_Descriptions_Ss[i]))], now, take);

    public void PickGovernance(int now, Action<int> take) => PickOne(Texts.CRN_P_GVM_M1_Buttons_BTs[3].Text, "gi:greek-temple",
        [.. Enumerable.Range(0, 5).Select(i => new Offered(i, G_Governances[i], Texts.Governances_All_Ss[i], Texts.Governances_All_Descriptions_Ss[i]))], now, take);

    /// <summary>One of few. What is chosen now is marked.</summary>
    public void PickOne(string heading, string icon, Offered[] offers, int chosen, Action<int> take, Func<int, Func<int, RegionLook>>? map = null) =>
        Pick(heading, icon, offers, [chosen], 1, ids => take(ids[0]), map is null ? null : ids => map(ids.Length > 0 ? ids[0] : -1));

    /// <param name="highest">How many can be marked.</param>
    /// <param name="map">How the map is coloured for those that are marked. Null: their descriptions are read.</param>
    /// <param name="landOf">The regions that should be seen then, beside the own capital.</param>
    public void Pick(string heading, string icon, Offered[] offers, int[] chosen, int highest, Action<int[]> take, Func<int[], Func<int, RegionLook>>? map = null, bool canBeNone = false,
        Func<int[], IEnumerable<int>>? landOf = null)
    {
        this.landOf = landOf ?? (_ => []);
        (title.Text, window.Icon, this.offers, this.highest, this.take, this.map, this.canBeNone) = (heading, icon, offers, highest, take, map, canBeNone);
        for (int i = 0; i < most; i++)
        {
            var button = ACT_P_M9_Buttons_OUTs[i];
            bool isShown = button.Shown = i < Math.Max(1, offers.Length);
            button.Chosen = i < offers.Length && chosen.Contains(offers[i].Id);
            button.Off = offers.Length == 0;
            if (isShown && i < offers.Length) (button.Picture, button.IconColor, ACT_P_M9_Buttons_TXTs[i].Text) = (offers[i].Icon, offers[i].Color, offers[i].Words);
        }
        if (offers.Length == 0) (ACT_P_M9_Buttons_OUTs[0].Picture, ACT_P_M9_Buttons_TXTs[0].Text) = ("", Texts.Other_No_Selection);
        (mapFrame.Shown, wordsFrame.Shown) = (map is not null, map is null);
        list.Scroll = 0;
        Open();
        ShowMarked();
    }

    int[] Marked => [.. Enumerable.Range(0, offers.Length).Where(i => ACT_P_M9_Buttons_OUTs[i].Chosen)];

    void ShowMarked()
    {
        int[] marked = Marked;
        accept.Off = offers.Length == 0 || marked.Length == 0 && !canBeNone;
        var last = marked.Length > 0 ? offers[marked[^1]] : default;
        (chosenIcon.Picture, chosenTitle.Text, description.Text) = highest == 1 ? (last.Icon ?? "", last.Words ?? "", last.Description ?? "") : (window.Icon, $"{Texts.Other_Selected_S}: {marked.Length} / {highest}", "");
        bool isFlag = chosenIcon.Picture.StartsWith("flag/", StringComparison.Ordinal);
        chosenIcon.Color = highest == 1 ? Color.White : Color.Hex(0xF2CF8A);
        chosenIcon.Size(isFlag ? 24 : 17, isFlag ? 16 : 17).Inside(left: isFlag ? 8 : 11);
        if (map is null) return;
        int[] ids = [.. marked.Select(i => offers[i].Id)];
        Game.Panel<SmallMap>().ShowIn(mapFrame, map(ids));
        Game.Panel<SmallMap>().Overlook([.. landOf(ids).Append(World.CapitalOf(World.Scene_Country_Currenting_ID)).Where(r => r >= 0)]);
    }

    [Button("act m9 button governance or ideology")]
    void Mark()
    {
        if (TakePressed(ACT_P_M9_Buttons_OUTs) is not (>= 0 and var pressed) || pressed >= offers.Length) return;
        var button = ACT_P_M9_Buttons_OUTs[pressed];
        if (highest == 1) Choose(ACT_P_M9_Buttons_OUTs, pressed);
        else if (button.Chosen || Marked.Length < highest) button.Chosen = !button.Chosen;
        else Say($"{Texts.Warnings_Ss[18]} {highest}");
        ShowMarked();
    }

    [Button("act m9 button accept")]
    void AcceptMarked()
    {
        int[] ids = [.. Marked.Select(i => offers[i].Id)];
        Close();
        take(ids);
    }

    [Button("act m9 button cancel")] void CancelMarked() => Close();
}
