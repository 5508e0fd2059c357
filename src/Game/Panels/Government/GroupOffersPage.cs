/*
 * Sends one offer to a whole group of countries. The chosen group decides which offers are shown,
 * and Refresh turns off those that would reach nobody. A press then goes one of two ways: Propose
 * sends at once and reports the answers, while Declare asks the player first. The chosen button
 * itself holds the state: Group is read from it each time, so a group has to be chosen before
 * anything is counted or sent.
 */
using Engine;
using static Engine.Placing;

namespace Game;

/// <summary>One offer to many countries: first whom, then what. Only what the group can be offered is shown.</summary>
public sealed class GroupOffersPage(GamePlayScr game) : GovernmentPage(game)
{
    const float half = (Inner - 12) / 2, height = 53.6f;

    /// <summary>
    /// The place in this list is the number of the group. It is cast to CountryGroup, matched with
    /// the digits in the offers and added to GroupWord.AtPeace for the name, so a new order here
    /// has to be followed in all three.
    /// </summary>
    static readonly (string Icon, Color Color)[] groups = [("ph:globe-hemisphere-east-fill", Color.Hex(0xC6CBD2)), CountryCard.Ties[1], CountryCard.Ties[2], CountryCard.Ties[4]];

    /// <summary>What it says, and the groups that can be sent it.</summary>
    static readonly (string Sends, Issue Issue, GroupWord Words, string Groups, (string Icon, Color Color) Sign)[] offers =
    [
        ("war", Issue.War, GroupWord.War, "012", CountryCard.Ties[4]),
        ("peace", Issue.Peace, GroupWord.Peace, "3", ("gi:peace-dove", Col_Event_Positive)),
        ("alliance", Issue.Alliance, GroupWord.Alliance, "0", CountryCard.Ties[2]),
        ("alliance terminate", Issue.EndAlliance, GroupWord.EndAlliance, "2", (CountryCard.Ties[2].Icon, Color.Hex(0xA3ABB5))),
        ("trade", Issue.Trade, GroupWord.Trade, "012", CountryCard.Ties[3]),
        ("trade terminate", Issue.EndTrade, GroupWord.EndTrade, "012", (CountryCard.Ties[3].Icon, Color.Hex(0xA3ABB5))),
    ];

    readonly Choice[] CRN_P_GVM_M6_Countries_OUTs = Many(groups.Length, _ => new Choice("gvm m6 countries", look: Look.Row) { End = RowEnd.Check });
    readonly Label[] names = Many(groups.Length, _ => new Label(TextStyle.Button));
    /// <summary>
    /// The press is named after the entry in offers, so each Sends needs a handler below with
    /// exactly that ending.
    /// </summary>
    readonly Button[] CRN_P_GVM_M6_Offers_GOBs = Many(offers.Length, i => new Button("gvm m6 offer " + offers[i].Sends) { Left = true });

    public override int Section => 5;

    /// <summary>
    /// With no group chosen this would be -1, which Declare can't use as an index. Layout therefore
    /// ends by choosing one.
    /// </summary>
    CountryGroup Group => (CountryGroup)Array.FindIndex(CRN_P_GVM_M6_Countries_OUTs, group => group.Chosen);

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
                    new Image(offers[i].Sign.Icon) { Color = offers[i].Sign.Color }.Size(22, 22).Inside(left: 16),
                    new Image("ph:paper-plane-tilt-fill") { Color = Color.Hex(0xD8AC58) }.Size(11, 11).Inside(right: 11))),
            },
        }.Inside(left: 0, right: 0, top: 2, bottom: 0));
        // This comes last, so that the page has a chosen group and matching offers before its
        // first Refresh.
        ShowOffersTo(CountryGroup.AtPeace);
    }

    void ShowOffersTo(CountryGroup group)
    {
        Choose(CRN_P_GVM_M6_Countries_OUTs, (int)group);
        // The number of the group becomes a digit that is looked up in the offer's text. Group 3
        // becomes '3', which only peace contains; group 1 finds war, trade and the end of trade.
        for (int i = 0; i < offers.Length; i++) CRN_P_GVM_M6_Offers_GOBs[i].Shown = offers[i].Groups.Contains((char)('0' + group));
    }

    public override void Refresh()
    {
        // The main screen has the labels of this list that name the groups.
        for (int i = 0; i < names.Length; i++) names[i].Text = Texts[GroupWord.AtPeace + i].Text;
        // An offer that suits the group but would reach none of its countries now stays visible
        // and can't be pressed.
        for (int i = 0; i < offers.Length; i++) CRN_P_GVM_M6_Offers_GOBs[i].Off = CountMeant(offers[i].Issue) == 0;
    }

    /// <summary>To how many it would go.</summary>
    int CountMeant(Issue issue) => World.CountMeant(Own, Group, issue);

    [Button("gvm m6 countries")]
    void GroupPressed()
    {
        // A negative result leaves the group as it is. A new group has to be chosen before
        // Refresh, which counts the countries of the group that is chosen by then.
        if (TakePressed(CRN_P_GVM_M6_Countries_OUTs) is >= 0 and var group) ShowOffersTo((CountryGroup)group);
        Refresh();
    }

    /// <summary>
    /// War and the ends of treaties go through Declare, the others through Propose, because only a
    /// proposal can be refused.
    /// </summary>
    [Button("gvm m6 offer war")] void DeclareWar() => Declare(Issue.War);
    [Button("gvm m6 offer peace")] void OfferPeace() => Propose(Issue.Peace);
    [Button("gvm m6 offer alliance")] void OfferAlliance() => Propose(Issue.Alliance);
    [Button("gvm m6 offer alliance terminate")] void EndAlliances() => Declare(Issue.EndAlliance);
    [Button("gvm m6 offer trade")] void OfferTrade() => Propose(Issue.Trade);
    [Button("gvm m6 offer trade terminate")] void EndTrade() => Declare(Issue.EndTrade);

    /// <summary>They can say no, so nothing is lost: the player is told how many have.</summary>
    void Propose(Issue issue)
    {
        var answers = World.SendToGroup(Own, Group, issue).Answers;
        Frame.Refresh();
        // What is neither sent nor refused counts as agreed: of 10 answers with 2 sent and 3
        // refused, 5 have agreed. The part about sent ones is left out when there are none.
        int sent = answers.Count(answer => answer.IsSent), refused = answers.Count(answer => answer.IsRefused);
        Say($"{Texts[Phrase.Agreed]}: {answers.Count - sent - refused}   {Texts[Phrase.Refused]}: {refused}" + (sent > 0 ? $"   {Texts[Phrase.Sent]}: {sent}" : ""));
    }

    /// <summary>What just happens to all of them can't be taken back.</summary>
    void Declare(Issue issue) => Ask(new Question(Texts[Array.Find(offers, offer => offer.Issue == issue).Words].Text, $"{names[(int)Group].Text}: {CountMeant(issue)}", Yes(() =>
    {
        // Runs only after a yes. The group is read again at that moment, while the number in the
        // question was counted when it was asked.
        World.SendToGroup(Own, Group, issue);
        Frame.Refresh();
    }), No));
}
