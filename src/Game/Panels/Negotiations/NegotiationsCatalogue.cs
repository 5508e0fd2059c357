using Engine;

namespace Game;

// What can be offered: what makes no sense now is hidden, what is forbidden is off.
partial class NegotiationsPage
{
    /// <summary>Stays from one country to the next.</summary>
    int CRN_P_DIO_M2_FilterButton_Selected_Currenting;

    [Button("dio add an offer")]
    void OpenCatalogue()
    {
        (answer, showsCatalogue) = (null, true);
        Frame.Refresh();
        catalogue.Scroll = 0;
    }

    [Button("dio close")]
    void CloseCatalogue()
    {
        showsCatalogue = false;
        Refresh();
    }

    [Button("dio filter button")]
    void GroupPressed()
    {
        if (TakePressed(CRN_P_DIO_M2_FilterButtons_OUTs) is not (>= 0 and var group)) return;
        (CRN_P_DIO_M2_FilterButton_Selected_Currenting, catalogue.Scroll) = (group, 0);
        Refresh();
    }

    void ShowCatalogue()
    {
        var group = (OfferGroup)CRN_P_DIO_M2_FilterButton_Selected_Currenting;
        Choose(CRN_P_DIO_M2_FilterButtons_OUTs.Hint(Texts.CRN_P_DIO_M2_Titles_Ss), (int)group);
        for (int i = 0; i < Offerable.All.Length; i++)
        {
            var (one, issue) = (Offerable.All[i], Now(Offerable.All[i]));
            DIO_M2_Offers_OUTs[i].Shown = (group == OfferGroup.All || group == one.Group) && MakesSense(one, issue);
            DIO_M2_Offers_OUTs[i].Off = !one.NamesCountry && !World.CanHappen(They, Own, Offer, new OfferIssue(issue));
            DIO_M2_Offers_TXTs[i].Text = NameOf(issue);
        }
    }

    /// <summary>Who is tied already can only end it.</summary>
    Issue Now(Offerable one) => one.Contrary != Issue.None && IsTied(one.Contrary) ? one.Contrary : one.Issue;

    bool IsTied(Issue contrary) => contrary switch
    {
        Issue.Release => World.Ctrs_Is_VassalOf[They] == Own,
        Issue.Freedom => World.Ctrs_Is_VassalOf[Own] == They,
        _ => World.CanHappen(They, Own, Offer, new OfferIssue(contrary)),
    };

    bool MakesSense(Offerable one, Issue issue) => one.Group switch
    {
        OfferGroup.War or OfferGroup.Peace when !one.NamesCountry => !Offer.Has(issue) && World.CanHappen(They, Own, Offer, new OfferIssue(issue)),
        OfferGroup.Vassalage => !Offer.Issues.Any(other => Offerable.Of(other.Issue).Group == OfferGroup.Vassalage),
        OfferGroup.Land => Game.Panel<RegionPicker>().CanExchange(issue, They),
        _ => one.NamesCountry || one.IsStock || !Offer.Has(issue),
    };

    [Button("dio offer button")]
    void OfferPressed()
    {
        if (TakePressed(DIO_M2_Offers_OUTs) is not (>= 0 and var pressed)) return;
        var one = Offerable.All[pressed];
        if (one.NamesCountry) AskForCountry(one);
        else if (one.IsExchange) AskForRegions(one.Issue);
        else if (one.IsStock) AskForAmount(one);
        else Add(new OfferIssue(Now(one)));
    }

    void Add(params OfferIssue[] issues)
    {
        if (!draft.Add(issues)) Say($"{Texts[Warning.AtMost]} {OfferDraft.Most}");
        CloseCatalogue();
    }

    void AskForAmount(Offerable one)
    {
        bool gives = IssueRule.Of(one.Issue).IsGift;
        var title = one.Issue switch
        {
            Issue.GiveGold => AmountWord.SendGold,
            Issue.AskGold => AmountWord.RequestGold,
            Issue.GiveProvision => AmountWord.SendProvision,
            Issue.AskProvision => AmountWord.RequestProvision,
            Issue.GiveRecruits => AmountWord.SendRecruits,
            _ => AmountWord.RequestRecruits,
        };
        Game.Panel<AmountWindow>().Ask(Texts[title], "", one.Icon, gives ? World.StockOf(Own, one.Issue) : AmountWindow.Most,
            amount => Add(new OfferIssue(one.Issue, amount)));
    }

    void AskForRegions(Issue gives) => Game.Panel<RegionPicker>().Exchange(gives, They, Offer, issues =>
    {
        // Whoever takes back all marks exchanges nothing.
        if (issues.Length == 0)
            foreach (var old in Offer.Issues.Where(issue => issue.Issue == gives || issue.Issue == gives.OtherWay()).ToArray()) draft.Remove(old);
        Add(issues);
    });

    /// <summary>Against whom one side is to join the other's war.</summary>
    void AskForCountry(Offerable one) => Game.Panel<CountryChooser>().Pick(Texts[ChooserWord.Country],
        c => c != Own && c != They && !Offer.Has(one.Issue, c) && World.CanHappen(They, Own, Offer, new OfferIssue(one.Issue, c)), c => Add(new OfferIssue(one.Issue, c)));
}
