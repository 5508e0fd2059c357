/*
 * Keeps the draft of an offer to the selected country, draws it and sends it. What is seen depends
 * on three fields: showsCatalogue picks the catalogue or the offer, and answer decides whether the
 * offer's items or a reply stand there. Handlers change these fields or the draft and then
 * refresh, and the drawing methods read everything anew. Opening clears all three, so nothing
 * carries over from an earlier visit. Send puts a new draft in place of the sent one and keeps the
 * reply.
 */
using Engine;

namespace Game;

/// <summary>What the player offers another country, asks of it, or threatens it with, and what it answers.</summary>
public sealed partial class NegotiationsPage(GamePlayScr game) : CountryPage(game)
{
    OfferDraft draft = new();

    /// <summary>What they have said to the last offer. It stands where the items do, until a new offer begins.</summary>
    Func<string>? answer;
    bool showsCatalogue;

    public override int Tab => 3;
    public override bool HasOwnCard => true;
    public override bool HasOtherCard => true;
    public override CountryPage? BackTo => Game.Panel<CountryListPage>();

    int They => World.Scene_Diplomacy_SelectedCountry_B_ID_Currenting;
    Offer Offer => draft.Offer;

    public override void Opening() => (draft, answer, showsCatalogue) = (new(), null, false);

    public override void Refresh()
    {
        (CRN_P_DIO_M1_Main.Shown, CRN_P_DIO_M2_Main.Shown) = (!showsCatalogue, showsCatalogue);
        title.Text = showsCatalogue ? Texts.CRN_P_DIO_M2_Titles_Ss[CRN_P_DIO_M2_FilterButton_Selected_Currenting] : Texts.CRN_P_DIO_SubTitle_T.Text;
        cancelWords.Text = Texts.Other_Cancel_S;
        if (showsCatalogue) ShowCatalogue();
        else ShowOffer();
    }

    /// <summary>
    /// The answer is a function, so its words are made again at each refresh instead of being kept
    /// as text.
    /// </summary>
    void ShowOffer()
    {
        (items.Shown, answerFrame.Shown, CRN_P_DIO_M1_Info_TXT.Text) = (answer is null, answer is not null, answer?.Invoke() ?? "");
        // The rows are fixed in number and only filled or hidden. With two issues, rows 0 and 1
        // are filled and the rest hidden, so a row's index is also the index of its issue.
        for (int i = 0; i < OfferDraft.Most; i++)
        {
            var item = CRN_P_DIO_M1_SelectedOffers_OUTs[i];
            item.Shown = i < Offer.Issues.Count;
            if (item.Shown) (item.Picture, CRN_P_DIO_M1_SelectedOffers_TXTs[i].Text) = (IssueRule.Of(Offer.Issues[i].Issue).Picture, InWords(Offer.Issues[i]));
        }
        bool areAlive = World.Ctrs_isAlive[Own] && World.Ctrs_isAlive[They], isEmpty = Offer.Issues.Count == 0;
        (add.Off, add.Look) = (!areAlive || Offer.Issues.Count == OfferDraft.Most, isEmpty ? Look.Main : Look.Plain);
        send.Off = require.Off = !areAlive || isEmpty;
        // An empty draft does not turn this one off by itself; World.CanThreaten decides.
        ultimatum.Off = !areAlive || !World.CanThreaten(They, Own, Offer);
        DIO_M1_Ultimatum_GOB.Shown = Offer.Ultimatum != Ultimatum.None;
        if (Offer.Ultimatum != Ultimatum.None) DIO_M1_Ultimatum_TXT.Text = Texts.Other_Ultimatum_Else + Threats.First(threat => threat.Id == (int)Offer.Ultimatum).Words.ToLowerInvariant();
    }

    /// <summary>
    /// WordsInOffer is an index into whichever of the three lists fits the issue, so these must
    /// stay aligned. Amount has two meanings: for an issue about a country, 5 is country number 5
    /// and gives its name, otherwise it is printed as a number.
    /// </summary>
    string InWords(OfferIssue issue)
    {
        var rule = IssueRule.Of(issue.Issue);
        string[] words = rule.About == IssueAbout.Regions ? Texts.Offers_Selected_Neutral_Ss
            : rule.Undoes == Issue.None ? Texts.Offers_Selected_Positive_Ss : Texts.Offers_Selected_Negative_Ss;
        return words[rule.WordsInOffer] + rule.About switch
        {
            IssueAbout.Nothing => "",
            IssueAbout.Country => World.Country_Do_Return_Name((int)issue.Amount),
            _ => String_Do_Return_Number_With_Spaces(issue.Amount),
        };
    }

    [Button("dio selected offer button")]
    void ItemPressed()
    {
        if (TakePressed(CRN_P_DIO_M1_SelectedOffers_OUTs) is not (>= 0 and var item)) return;
        draft.Remove(Offer.Issues[item]);
        Refresh();
    }

    /// <summary>What follows if they refuse.</summary>
    Offered[] Threats => [.. Enum.GetValues<Ultimatum>().Where(threat => threat != Ultimatum.None)
        .Select(threat => new Offered((int)threat, IssueRule.Of(Offer.Threat(threat)).Picture, NameOf(Offer.Threat(threat)), Texts[Phrase.Ultimatum]))];

    string NameOf(Issue issue)
    {
        var rule = IssueRule.Of(issue);
        return (rule.Undoes == Issue.None ? Texts.Offers_Default_Positive_Ss : Texts.Offers_Default_Negative_Ss)[rule.Words];
    }

    [Button("dio ultimatum offer")]
    void Threaten()
    {
        // The id of each row is the Ultimatum value itself, which is why it can be cast back here
        // and in the callback.
        Offered[] possible = [.. Threats.Where(threat => World.CanThreaten(They, Own, (Ultimatum)threat.Id))];
        Game.Panel<ChoiceList>().PickOne(Texts.Other_Ultimatum_Select, G_Ico_Ultimatum, possible, (int)Offer.Ultimatum, chosen =>
        {
            Offer.Ultimatum = (Ultimatum)chosen;
            Refresh();
        });
    }

    [Button("dio m1 ultimatum")]
    void WithdrawThreat()
    {
        Offer.Ultimatum = Ultimatum.None;
        Refresh();
    }

    [Button("dio send offer")] void SendOffer() => Send(requires: false);
    [Button("dio require offer")] void RequireOffer() => Send(requires: true);

    /// <summary>
    /// The first function plays the offer, as accepted, on whatever world it is handed. The last
    /// one, which sends it on World itself, is passed on and not run here.
    /// </summary>
    void Send(bool requires) => DoUnlessItIsTheEnd(world => world.Country_DiplomaticOffer_Do_Receive(They, Own, Offer, PlayersAnswer.Accepted), Offer.Reach, () =>
    {
        var sent = Offer;
        // Written on every send, because the draft is the same object: if Tell returns false it
        // stays, and may go out later by the other button.
        sent.IsRequirement = requires;
        var outcome = World.SendOffer(Own, They, sent);
        if (!Game.MainScreen.Tell(outcome)) return;
        (draft, answer) = (new(), () => InWords(sent, outcome.Answers[0]));
        Frame.Refresh();
    });

    /// <summary>
    /// The order of the tests matters: a declaration gets no verdict, and only a refusal reaches
    /// the reasons. Without hints it reads as plainly rejected; with two hints, two lines follow
    /// the heading. A threat is declared after either form, since it takes effect on refusal.
    /// </summary>
    string InWords(Offer sent, OfferAnswer result)
    {
        if (sent.IsDeclaration) return Texts[Phrase.Declared] + string.Join("\n- ", sent.Issues.Select(issue => Declared(issue.Issue)));
        if (result.IsSent) return Texts[Phrase.Sent];
        if (!result.IsRefused) return Texts[Phrase.Accepted];
        string reasons = string.Concat(result.Hints.Select(hint => "\n- " + Texts.Dio_RejectedReason_Ss[(int)hint]));
        return (reasons == "" ? Texts[Phrase.Rejected] : $"{Texts[Phrase.Refused]}\n\n<b>{Texts.Other_Reason_S}</b>:{reasons}")
            + (sent.Ultimatum != Ultimatum.None ? $"\n\n{Texts[Phrase.Declared]}{Declared(Offer.Threat(sent.Ultimatum))}" : "");
    }

    string Declared(Issue issue) => Texts.Offers_Evented_Declared_Short_Ss[IssueRule.Of(issue).Declared];
}
