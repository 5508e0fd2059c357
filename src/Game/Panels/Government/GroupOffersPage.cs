using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>One offer to many countries: first whom, then what. Only what the group can be offered is shown.</summary>
public sealed class GroupOffersPage(GamePlayScr game) : GovernmentPage(game)
{
    const float half = (Inner - 12) / 2, height = 53.6f;

    static readonly (string Icon, Color Color)[] groups = [("ph:globe-hemisphere-east-fill", Color.Hex(0xC6CBD2)), CountryCard.Ties[1], CountryCard.Ties[2], CountryCard.Ties[4]];

    /// <summary>What it says, and the groups that can be sent it.</summary>
    static readonly (string Sends, GroupWord Words, string Groups, (string Icon, Color Color) Sign)[] offers =
    [
        ("war", GroupWord.War, "012", CountryCard.Ties[4]),
        ("peace", GroupWord.Peace, "3", ("gi:peace-dove", Col_Event_Positive)),
        ("alliance", GroupWord.Alliance, "0", CountryCard.Ties[2]),
        ("alliance terminate", GroupWord.EndAlliance, "2", (CountryCard.Ties[2].Icon, Color.Hex(0xA3ABB5))),
        ("trade", GroupWord.Trade, "012", CountryCard.Ties[3]),
        ("trade terminate", GroupWord.EndTrade, "012", (CountryCard.Ties[3].Icon, Color.Hex(0xA3ABB5))),
    ];

    readonly Choice[] CRN_P_GVM_M6_Countries_OUTs = Many(groups.Length, _ => new Choice("gvm m6 countries", look: Look.Row) { End = RowEnd.Check });
    readonly Label[] names = Many(groups.Length, _ => new Label(TextStyle.Button));
    readonly Button[] CRN_P_GVM_M6_Offers_GOBs = Many(offers.Length, i => new Button("gvm m6 offer " + offers[i].Sends) { Left = true });

    public override int Section => 5;

    public override void Layout()
    {
        Main.Holds(new Row(gap: 12)
        {
            new Column
            {
                Texts[GroupWord.Countries].As(TextStyle.Caption), Texts[GroupWord.Choose].As(TextStyle.Row),
                CRN_P_GVM_M6_Countries_OUTs.Say(names).Select((group, i) => group.Size(0, height).Holds(
                    new Image { Round = true, Color = Color.Hex(0x1D232B) }.Size(34, 34).Inside(left: 10), new Image(groups[i].Icon) { Color = groups[i].Color }.Size(20, 20).Inside(left: 17))),
            },
            new Column
            {
                Texts[GroupWord.Offers].As(TextStyle.Caption), Texts[GroupWord.Send].As(TextStyle.Row),
                CRN_P_GVM_M6_Offers_GOBs.Select((offer, i) => offer.Says(Texts[offers[i].Words].As(TextStyle.Button)).Size(0, height).Holds(
                    new Image(offers[i].Sign.Icon) { Color = offers[i].Sign.Color }.Size(22, 22).Inside(left: 16), new Image("ph:paper-plane-tilt-fill") { Color = Color.Hex(0xD8AC58) }.Size(11, 11).Inside(right: 11))),
            },
        }.Inside(left: 0, right: 0, top: 2, bottom: 0));
        ShowOffersTo(CountryGroup.AtPeace);
    }

    void ShowOffersTo(CountryGroup group)
    {
        Choose(CRN_P_GVM_M6_Countries_OUTs, (int)group);
        for (int i = 0; i < offers.Length; i++) CRN_P_GVM_M6_Offers_GOBs[i].Shown = offers[i].Groups.Contains((char)('0' + group));
    }

    // The main screen has the labels of this list that name the groups.
    public override void Refresh()
    {
        for (int i = 0; i < names.Length; i++) names[i].Text = Texts[GroupWord.AtPeace + i].Text;
    }

    [Button("gvm m6 countries")]
    void GroupPressed()
    {
        if (TakePressed(CRN_P_GVM_M6_Countries_OUTs) is >= 0 and var group) ShowOffersTo((CountryGroup)group);
    }

    [Button("gvm m6 offer war")] void OfferWar() => Send(Issue.War);
    [Button("gvm m6 offer peace")] void OfferPeace() => Send(Issue.Peace);
    [Button("gvm m6 offer alliance")] void OfferAlliance() => Send(Issue.Alliance);
    [Button("gvm m6 offer alliance terminate")] void EndAlliances() => Send(Issue.EndAlliance);
    [Button("gvm m6 offer trade")] void OfferTrade() => Send(Issue.Trade);
    [Button("gvm m6 offer trade terminate")] void EndTrade() => Send(Issue.EndTrade);

    void Send(Issue issue)
    {
        World.SendToGroup(World.Scene_Country_Currenting_ID, (CountryGroup)Array.FindIndex(CRN_P_GVM_M6_Countries_OUTs, group => group.Chosen), issue);
        Frame.Refresh();
    }
}
