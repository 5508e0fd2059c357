namespace Rules;

/// <summary>What a player has said to an offer when he was asked.</summary>
public enum PlayersAnswer { None, Accepted, Rejected }

// An offer arrives: a player is asked in his turn, the computer judges at once, and what is agreed happens.
partial class World
{
    /// <summary>Called once more with the player's answer: then what was offered happens, or what was threatened. Panels send by SendOffer, and call this only in a copy of the world.</summary>
    public OfferAnswer Country_DiplomaticOffer_Do_Receive(int _Receiver_ID, int _Sender_ID, Offer offer, PlayersAnswer _WhatAction = PlayersAnswer.None)
    {
        var (r, s) = (_Receiver_ID, _Sender_ID);
        if (!Ctrs_isAlive[r] || !Ctrs_isAlive[s])
        {
            foreach (var issue in offer.Issues) GiveBack(s, issue);
            return new OfferAnswer(IsRefused: false, IsSent: false, []);
        }
        bool isAnswered = _WhatAction != PlayersAnswer.None;
        if (Ctrs_isPlayer[r] && !offer.IsDeclaration && !isAnswered)
        {
            SendLetter(s, r, offer, LetterKind.Offer);
            return new OfferAnswer(IsRefused: false, IsSent: true, []);
        }

        // Who declares war does nothing else in the same letter.
        bool isWar = offer.Has(Issue.War) || offer.Has(Issue.RebellionWar);
        var issues = offer.Issues.Where(issue => !isWar || issue.Issue is Issue.War or Issue.RebellionWar).ToArray();
        var hints = new List<Objection>();
        bool agrees = isAnswered ? _WhatAction == PlayersAnswer.Accepted
            : !issues.Any(NeedsAgreement) || !offer.IsDeclaration && (IsForcedToAccept(s, offer) || Others.Agrees(r, s, offer, issues.Where(NeedsAgreement), hints));
        bool makesPeace = false;
        foreach (var issue in offer.Issues)
        {
            // An earlier part of the letter may have been the end of one of them.
            if (issues.Contains(issue) && (agrees || IssueRule.Of(issue.Issue).Asks == Asks.No) && Ctrs_isAlive[r] && Ctrs_isAlive[s])
            {
                Apply(r, s, issue, offer);
                makesPeace |= issue.Issue == Issue.Peace;
            }
            else GiveBack(s, issue);
        }
        if (makesPeace) Country_Do_Check_If_Can_Fail_Goal_After_Peace(r, s);

        if (isAnswered) SendLetter(r, s, offer, agrees ? LetterKind.Accepted : LetterKind.Rejected);
        else if (Ctrs_isPlayer[r]) SendLetter(s, r, offer, LetterKind.Declaration);
        if (agrees) JoinWars(r, s, issues);
        else if (Offer.Threat(offer.Ultimatum) is not Issue.None and var threat) Country_DiplomaticOffer_Do_Receive(r, s, Offer.Declaration(threat, OfferReason.Refusal));
        return new OfferAnswer(!agrees, IsSent: false, hints);
    }

    /// <summary>The dead need nothing.</summary>
    void GiveBack(int sender, OfferIssue issue)
    {
        if (IssueRule.Of(issue.Issue).IsGift && Ctrs_isAlive[sender]) StockOf(sender, issue.Issue) += issue.Amount;
    }

    static bool NeedsAgreement(OfferIssue issue) => IssueRule.Of(issue.Issue).Asks == Asks.Yes;

    /// <summary>In the lesson, and where the player has switched it on.</summary>
    internal bool MustAgreeWith(int sender) => Game_Is_Tutorial || ARC_P_Functions_Marks_Bools[RuleSwitch.ComputersAgree] && !ComputersPlay && sender == Scene_Country_Currenting_ID;

    /// <summary>Who asks then always has as much himself.</summary>
    bool IsForcedToAccept(int sender, Offer offer)
    {
        if (!MustAgreeWith(sender)) return false;
        Gold(sender) = Math.Max(Gold(sender), offer.Amount(Issue.AskGold));
        Provision(sender) = Math.Max(Provision(sender), offer.Amount(Issue.AskProvision));
        Recruits(sender) = Math.Max(Recruits(sender), offer.Amount(Issue.AskRecruits));
        return true;
    }

    /// <summary>The stock of a country that the issue asks for or gives.</summary>
    public ref float StockOf(int country, Issue issue) => ref StockOf(country, IssueRule.Of(issue).Stock);

    void Apply(int r, int s, OfferIssue issue, Offer offer)
    {
        switch (issue.Issue)
        {
            case Issue.War or Issue.RebellionWar or Issue.Peace or Issue.Alliance or Issue.EndAlliance or Issue.Trade or Issue.EndTrade
                or Issue.Pact or Issue.EndPact or Issue.Pass or Issue.EndPass:
                Country_OrganizationOffer_Do_Actualize(true, r, s, issue.Issue, offer.WarReason, offer.WarFor);
                break;
            case Issue.Vassalage: MakeVassal(s, r); break;
            case Issue.BecomeVassal: MakeVassal(r, s); break;
            case Issue.Release: ReleaseVassal(s, r); break;
            case Issue.Freedom: ReleaseVassal(r, s); break;
            case Issue.Capitulate: Country_Do_Capitulate(false, s, r); break;
            case Issue.DemandCapitulation: Country_Do_Capitulate(false, r, s); break;
            case var price when IssueRule.Of(price).IsPrice:
                // Nobody gives more than he has; but where the rules make him agree, all of it arrives.
                float paid = Math.Clamp(StockOf(r, issue.Issue), 0, issue.Amount);
                StockOf(r, issue.Issue) -= paid;
                StockOf(s, issue.Issue) += MustAgreeWith(s) ? issue.Amount : paid;
                break;
            case var gift when IssueRule.Of(gift).IsGift: StockOf(r, issue.Issue) += issue.Amount; break;
            default: ApplyToRegions(r, s, issue); break;
        }
    }

    void ApplyToRegions(int r, int s, OfferIssue issue)
    {
        foreach (int region in issue.Regions)
            switch (issue.Issue)
            {
                // Only what the giver still has.
                case Issue.AskRegions when LandReg_Owner_Currenting[region] == r: Region_Do_Change_Owner(false, region, s, r); break;
                case Issue.GiveRegions when LandReg_Owner_Currenting[region] == s: Region_Do_Change_Owner(false, region, r, s); break;
                case Issue.AskOccupations when LandReg_Occupant_Current[region] == r: Region_Do_Occupy(region, s); break;
                case Issue.GiveOccupations when LandReg_Occupant_Current[region] == s: Region_Do_Occupy(region, r); break;
                case Issue.WeLeave when LandReg_Occupant_Current[region] == s: Region_Do_DeOccupy(region); break;
                case Issue.TheyLeave when LandReg_Occupant_Current[region] == r: Region_Do_DeOccupy(region); break;
            }
    }

    /// <summary>The wars that one has promised to join begin at once.</summary>
    void JoinWars(int r, int s, OfferIssue[] issues)
    {
        foreach (var issue in issues)
        {
            if (issue.Issue is not (Issue.JoinWar or Issue.AskJoinWar)) continue;
            int joins = issue.Issue == Issue.JoinWar ? s : r, enemy = (int)issue.Amount;
            if (enemy != joins && Ctrs_isAlive[joins] && Ctrs_isAlive[enemy] && !Ctrs_Classes[joins].Octrs_Has_War[enemy])
                Country_DiplomaticOffer_Do_Receive(enemy, joins, Offer.Declaration(Issue.War));
        }
    }

    /// <summary>Declares the war of a rebel country on whom it rose against.</summary>
    internal void Countty_Do_Send_RebellionWar(int sender, int receiver) => Country_DiplomaticOffer_Do_Receive(receiver, sender, Offer.Declaration(Issue.RebellionWar));
}
