/*
 * Fills the catalogue of the negotiations page and turns a press on one of its entries into an
 * item of the draft offer. While showsCatalogue is set, Refresh comes here to decide which entries
 * of IssueRule.Catalogue are shown, which are off and what they are called. OfferPressed puts the
 * same index through the same Now, so the issue it adds is the one the entry named. Issues that
 * need a country, regions or an amount ask another panel first, and its callback changes the
 * draft.
 */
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
        // A negative index means there is no press to act on. The index is at once the OfferGroup
        // value and the place of the page title, so buttons, enum and titles must keep one order.
        if (TakePressed(CRN_P_DIO_M2_FilterButtons_OUTs) is not (>= 0 and var group)) return;
        (CRN_P_DIO_M2_FilterButton_Selected_Currenting, catalogue.Scroll) = (group, 0);
        Refresh();
    }

    void ShowCatalogue()
    {
        var group = (OfferGroup)CRN_P_DIO_M2_FilterButton_Selected_Currenting;
        Choose(CRN_P_DIO_M2_FilterButtons_OUTs.Hint(Texts.CRN_P_DIO_M2_Titles_Ss), (int)group);
        for (int i = 0; i < IssueRule.Catalogue.Length; i++)
        {
            // The rule is read after the swap, so group, detail and name are those of the ending
            // issue where there is one.
            var issue = Now(IssueRule.Catalogue[i]);
            var rule = IssueRule.Of(issue);
            DIO_M2_Offers_OUTs[i].Shown = (group == OfferGroup.All || group == rule.Group) && MakesSense(issue, rule);
            // An issue about a country cannot be judged before the country is known. It stays on,
            // and the chooser tests each country instead.
            DIO_M2_Offers_OUTs[i].Off = rule.About != IssueAbout.Country && !CanHappen(issue);
            DIO_M2_Offers_TXTs[i].Text = NameOf(issue);
        }
    }

    bool CanHappen(Issue issue) => World.CanHappen(They, Own, Offer, new OfferIssue(issue));

    /// <summary>Who is tied already can only end it.</summary>
    Issue Now(Issue issue) => IssueRule.Of(issue).End is not Issue.None and var end && CanHappen(end) ? end : issue;

    /// <summary>
    /// The first arm takes only war and peace issues without a further detail; the others of those
    /// groups fall to the last arm. There, an issue with a detail may be offered again, while a
    /// plain one hides once it is in the offer.
    /// </summary>
    bool MakesSense(Issue issue, IssueRule rule) => rule.Group switch
    {
        OfferGroup.War or OfferGroup.Peace when rule.About == IssueAbout.Nothing => !Offer.Has(issue) && CanHappen(issue),
        OfferGroup.Vassalage => !Offer.Issues.Any(other => IssueRule.Of(other.Issue).Group == OfferGroup.Vassalage),
        OfferGroup.Land => Game.Panel<RegionPicker>().CanExchange(issue, They),
        _ => rule.About != IssueAbout.Nothing || !Offer.Has(issue),
    };

    [Button("dio offer button")]
    void OfferPressed()
    {
        if (TakePressed(DIO_M2_Offers_OUTs) is not (>= 0 and var pressed)) return;
        var issue = Now(IssueRule.Catalogue[pressed]);
        var about = IssueRule.Of(issue).About;
        if (about == IssueAbout.Nothing) Add(new OfferIssue(issue));
        else if (about == IssueAbout.Country) AskForCountry(issue);
        else if (about == IssueAbout.Regions) AskForRegions(issue);
        else AskForAmount(issue);
    }

    void Add(params OfferIssue[] issues)
    {
        // A full draft gives a warning with the limit, and the catalogue closes either way.
        if (!draft.Add(issues)) Say($"{Texts[Warning.AtMost]} {OfferDraft.Most}");
        CloseCatalogue();
    }

    void AskForAmount(Issue issue)
    {
        var rule = IssueRule.Of(issue);
        var title = rule.Stock switch
        {
            Stock.Gold => rule.IsGift ? AmountWord.SendGold : AmountWord.RequestGold,
            Stock.Provision => rule.IsGift ? AmountWord.SendProvision : AmountWord.RequestProvision,
            _ => rule.IsGift ? AmountWord.SendRecruits : AmountWord.RequestRecruits,
        };
        // A gift is measured against our own stock, a request against World.HighestStock.
        Game.Panel<AmountWindow>().Ask(Texts[title], "", rule.Picture, rule.IsGift ? World.StockOf(Own, issue) : World.HighestStock, amount => Add(new OfferIssue(issue, amount)));
    }

    void AskForRegions(Issue gives) => Game.Panel<RegionPicker>().Exchange(gives, They, Offer, issues =>
    {
        if (issues.Length > 0)
        {
            Add(issues);
            return;
        }
        // Whoever takes back all marks exchanges nothing, and is where he was before.
        foreach (var old in Offer.Issues.Where(issue => issue.Issue == gives || issue.Issue == gives.OtherWay()).ToArray()) draft.Remove(old);
        Refresh();
    });

    /// <summary>Against whom one side is to join the other's war.</summary>
    void AskForCountry(Issue issue) => Game.Panel<CountryChooser>().Pick(Texts[ChooserWord.Country],
        c => !Offer.Has(issue, c) && World.CanHappen(They, Own, Offer, new OfferIssue(issue, c)), c => Add(new OfferIssue(issue, c)));
}
