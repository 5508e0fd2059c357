/*
 * Shows the countries as a list that can be searched and ordered, beside a small map with the ties
 * of the picked one. The pick is not kept here but in the world's
 * Scene_Diplomacy_SelectedCountry_B_ID_Currenting, which the negotiations use as well, and Picked
 * reads it with a check. Presses on a row and on the map meet in Pick, which changes that number
 * and redraws the right side through ShowPicked. Ordering goes its own way: OrderBy changes the
 * column and direction, and Order hands the sorted rows to the search.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>Every living country in one list, and the world as the picked one sees it.</summary>
public sealed class CountryListPage(GamePlayScr game) : CountryPage(game)
{
    /// <summary>
    /// Of the page's width of 754.4 the list gets what this and the gap leave: 754.4 - 338 - 5.2 =
    /// 411.2.
    /// </summary>
    const float mapWidth = 338;

    /// <summary>
    /// The place of a name is the column's number, as used by order, the icons and
    /// countries.Figure. The names also end the button names, so they must match the handlers
    /// below.
    /// </summary>
    static readonly string[] orderNames = ["regions", "armies", "relation"];

    readonly RowSearch search = new(game, "dil filter search");
    readonly Button[] orders = Many(3, i => new Button("dil filter order by " + orderNames[i]));
    readonly Image[] CRN_P_DIL_Filter_Order_ICOs = Many(3, _ => new Image(G_Ico_Filter_Minus));
    /// <summary>
    /// Given to the list, which is made on its first use because a field's initializer can't read
    /// another field of the same object.
    /// </summary>
    readonly Node heading = new();
    ScrollList list => field ??= new(gap: 1.5f) { Heading = heading };
    readonly CountryTable countries = new(game, "dil country", right: 22, step: 50);

    readonly Image CRN_P_MPM_SelectedCountry_Flag = new() { Round = true }, CRN_P_MPM_SelectedCountry_Flag_OfOwner = new() { Round = true };
    readonly Label[] CRN_P_MPM_SelectedCountry_DiplomacyStatistic_Txts = Many(5, _ => new Label(TextStyle.Value));
    /// <summary>
    /// Lies exactly over the flag, and over part of the owner's small one, to carry the hint with
    /// both names.
    /// </summary>
    readonly Cover picked = new() { Color = default };
    readonly Node mapFrame = new();
    readonly Button CRN_P_MPM_StartNegotiations_IMG = new("mpm negotiations", G_Ico_Relations, Look.Main);

    /// <summary>The column that orders the list, or -1: as the countries are numbered.</summary>
    int order = -1;
    /// <summary>
    /// True only while a column is chosen: OrderBy clears it together with the column.
    /// </summary>
    bool smallestFirst;

    public override int Tab => 3;

    public override void Opening() => search.Clear();

    /// <summary>
    /// The stored number may be -1 or belong to a country that has died since; both count as no
    /// pick. The stored number itself is left as it is.
    /// </summary>
    int Picked => World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting is >= 0 and var b && World.Ctrs_isAlive[b] ? b : -1;

    public override void Layout()
    {
        // Goes by the same index as Ties and the counts in ShowPicked.
        var ties = CountryCard.NamesOfTies(Texts);
        countries.Place(list);
        Main.Holds(
            new Window().Says(Texts.CRN_P_DIL_SubTitle_T).Inside(left: 0, right: mapWidth + Gap, top: 0, bottom: 0).Holds(
                search.Bar(Texts.CRN_P_DIL_Filter_Search_IF, list, countries.CRN_P_DIL_CountriesButtons_OUTs).Size(0, 25).Inside(left: 12, right: 12, top: 29),
                list.Inside(left: 12, right: 12, top: 76, bottom: 12),
                heading.Size(0, 18).Inside(left: 12, right: 12, top: 56).Holds(new Row(gap: 14)
                {
                    orders.Hint(Texts.CRN_P_DIL_Filters_BTs).Select((button, i) => button.Size(36, 18).Holds(
                        new Image(CountryTable.Icons[i]).Size(11, 11).Inside(left: 7), CRN_P_DIL_Filter_Order_ICOs[i].Size(7, 7).Inside(right: 6))),
                }.Size(136, 18).Inside(right: 5))),
            new Window().Says(Texts.CRN_P_MPM_SubTitle_T).Size(mapWidth).Inside(right: 0, top: 0, bottom: 0).Holds(
                CRN_P_MPM_SelectedCountry_Flag.Size(36, 36).Inside(left: 12, top: 28),
                CRN_P_MPM_SelectedCountry_Flag_OfOwner.Size(16, 16).Inside(left: 36, top: 50),
                picked.Size(36, 36).Inside(left: 12, top: 28),
                new Row(gap: 3)
                {
                    Enumerable.Range(0, 5).Select(i => Count(CountryCard.Ties[i].Icon, CountryCard.Ties[i].Color, CRN_P_MPM_SelectedCountry_DiplomacyStatistic_Txts[i])
                        .Holds(CountryCard.Sign(ties[i]).Inside(0, 0, 0, 0))),
                }.Size(0, 26).Inside(left: 57, right: 12, top: 33),
                mapFrame.On(Surface.Well).Inside(left: 12, right: 12, top: 70, bottom: 47),
                CRN_P_MPM_StartNegotiations_IMG.Says(Texts.CRN_P_MPM_Buttons_BTs.Only).Size(0, 29).Inside(left: 12, right: 12, bottom: 12)));
    }

    static Node Count(string icon, Color color, Label value) =>
        new Node().On(Surface.Well).Size(0, 26).Holds(new Image(icon) { Color = color }.Size(13, 13).Inside(left: 7), value.Inside(left: 25, right: 1));

    public override void Refresh()
    {
        // The rows are brought up to date before they are marked and ordered.
        countries.Show(_ => true);
        Choose(countries.CRN_P_DIL_CountriesButtons_OUTs, Picked);
        Order();
        ShowPicked();
    }

    void Order()
    {
        for (int i = 0; i < 3; i++)
            (CRN_P_DIL_Filter_Order_ICOs[i].Picture, CRN_P_DIL_Filter_Order_ICOs[i].Color) = i != order ? (G_Ico_Filter_Minus, Color.Hex(0xE6E6E6))
                : smallestFirst ? (G_Ico_Filter_Down, Col_Event_Negative) : (G_Ico_Filter_Up, Col_Event_Positive);
        // Equal figures keep the order of their numbers, as the sort is stable. Turning the result
        // round turns those too: figures 5, 9, 5 for countries 0, 1, 2 give 1, 0, 2, and smallest
        // first 2, 0, 1.
        var ordered = Enumerable.Range(0, World.Scene_NumberOf_Countries);
        if (order >= 0) ordered = ordered.OrderByDescending(c => countries.Figure(c, order));
        if (smallestFirst) ordered = ordered.Reverse();
        // The buttons are indexed by country number, so the sorted numbers pick the rows directly.
        search.Order([.. ordered.Select(c => countries.CRN_P_DIL_CountriesButtons_OUTs[c])]);
    }

    void ShowPicked()
    {
        // Without a pick there is no overlord to look up either; -1 stands for both and keeps the
        // lookups below from running.
        int b = Picked, overlord = b < 0 ? -1 : World.Ctrs_Is_VassalOf[b];
        CRN_P_MPM_SelectedCountry_Flag_OfOwner.Shown = overlord >= 0;
        picked.Hint(b < 0 ? "" : World.Country_Do_Return_Name(b) + (overlord < 0 ? "" : $"\n{Texts.Other_DependsOn_S}{World.Country_Do_Return_Name(overlord)}"));
        (CRN_P_MPM_SelectedCountry_Flag.Picture, CRN_P_MPM_SelectedCountry_Flag.Color) =
            b < 0 ? (GamePlayScr.FlagPicture(-1), Col_DiplomacyStatus_Neutral) : (GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[b]), Game.MapView.ColorOfRelation(Own, b));
        if (overlord >= 0) (CRN_P_MPM_SelectedCountry_Flag_OfOwner.Picture, CRN_P_MPM_SelectedCountry_Flag_OfOwner.Color) =
            (GamePlayScr.FlagPicture(World.Ctrs_ID_Of_Flag[overlord]), Game.MapView.ColorOfRelation(Own, overlord));
        // In the order of Ties: organizations, vassals, allies, trade, enemies. Without a pick the
        // array is empty, and the loop below writes blanks instead of reading it.
        int[] counts = b < 0 ? [] : [World.Ctrs_Organizations(b), World.Ctrs_Vassals[b], World.Ctrs_Allies[b], World.Ctrs_Trades[b], World.Ctrs_Enemies[b]];
        for (int i = 0; i < 5; i++) CRN_P_MPM_SelectedCountry_DiplomacyStatistic_Txts[i].Text = b < 0 ? "" : $"{counts[i]}";
        CRN_P_MPM_StartNegotiations_IMG.Off = b < 0 || b == Own;
        // Without a pick the map shows the political colours and looks at the own home; with one,
        // it shows that country's relations and looks at its home. PickOnMap is passed along to
        // receive the pressed region.
        Game.Panel<SmallMap>().ShowIn(mapFrame, b < 0 ? Game.MapView.Colors.Political : Game.MapView.Colors.RelationsOf(b), PickOnMap, lookAt: World.HomeOf(b < 0 ? Own : b));
    }

    /// <summary>Its row says who it is.</summary>
    void PickOnMap(int region)
    {
        // Land with a negative owner belongs to no country, so a press there changes nothing.
        if (World.LandReg_Owner_Currenting[region] is not (>= 0 and var country)) return;
        Pick(country);
        list.Reveal(countries.CRN_P_DIL_CountriesButtons_OUTs[country]);
    }

    /// <summary>A second press on the same country takes it away.</summary>
    void Pick(int country)
    {
        // Picked is compared before the number changes and read again afterwards, so the marked
        // row and the right side follow the new state. The order of the list doesn't depend on the
        // pick and is left alone.
        World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting = country == Picked ? -1 : country;
        Choose(countries.CRN_P_DIL_CountriesButtons_OUTs, Picked);
        ShowPicked();
    }

    [Button("dil country")]
    void RowPressed()
    {
        // The index of a pressed row is its country's number; -1 means that none was pressed.
        if (TakePressed(countries.CRN_P_DIL_CountriesButtons_OUTs) is >= 0 and var country) Pick(country);
    }

    /// <summary>
    /// Three presses on one column go from (0, false) to (0, true) to (-1, false). Another column
    /// starts with greatest first, whatever the state of the last one.
    /// </summary>
    [Button("dil filter order by regions")] void OrderByRegions() => OrderBy(0);
    [Button("dil filter order by armies")] void OrderByArmies() => OrderBy(1);
    [Button("dil filter order by relation")] void OrderByRelation() => OrderBy(2);

    /// <summary>Greatest first, smallest first, and back to the usual order.</summary>
    void OrderBy(int column)
    {
        (order, smallestFirst) = order != column ? (column, false) : smallestFirst ? (-1, false) : (column, true);
        // Order works through the search, so the search is emptied before the new order is handed
        // to it. The list then starts from its top.
        search.Clear();
        Order();
        list.Scroll = 0;
    }

    /// <summary>
    /// ShowPicked turns this button off without a pick and for the own country, so GoTo is meant to
    /// get another country here and open the talks.
    /// </summary>
    [Button("mpm negotiations")] void Negotiate() => Frame.GoTo(Picked);
}
