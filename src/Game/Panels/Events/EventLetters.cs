using Engine;

namespace Game;

/// <summary>What waited in an event: items in one list or as two parts, and notes below them.</summary>
public sealed record Letter(string Heading, params Answer[] Answers) : Question(Heading, "", Answers)
{
    public (string Title, LetterRow[] Rows) Theirs { get; init; } = ("", []);
    public (string Title, LetterRow[] Rows) Ours { get; init; } = ("", []);
    public Color Mood { get; init; } = Col_Event_Positive;
    public string Reason { get; init; } = "";
    public string Threat { get; init; } = "";
    public string Comment { get; init; } = "";
}

public readonly record struct LetterRow(string Picture, string Words);

// The events of the country in turn, as the dialog shows them: notices, offers, declarations, answers.
public sealed partial class EventLetters(GamePlayScr game) : GamePanel(game)
{
    internal const int FirstNotice = 900;

    bool IsFromOrganization(int c, int slot) => World._Data.Ctrs_Events_String_Variables[c][slot][0][2] == 'o';

    [Button("mui open event")]
    void OpenEvent()
    {
        int slot = TakePressed(Game.EventsBar.MUI_P_EVE_OUT);
        if (slot < 0) return;
        int c = World.Scene_Country_Currenting_ID;
        if (!World._Data.Ctrs_Events_String_Variables[c][slot][0].StartsWith('+')) return;
        Ask(QuestionOf(c, slot));
    }

    Question QuestionOf(int c, int slot)
    {
        int sender = World._Data.Ctrs_Events_Int_Variables[c][slot][0], notice = World._Data.Ctrs_Events_Int_Variables[c][slot][3];
        if (notice >= FirstNotice) return Notice(notice, slot) with { Title = TitleOfEvent };
        var title = IsFromOrganization(c, slot) ? (GamePlayScr.FlagPicture(World.Org_Classes[sender].Org_ID_Of_Flag), Texts.EVE_P_Titles_Ss[2] + World.Org_Classes[sender].Org_Name) : TitleOfLetter(sender);
        return LetterOf(c, slot) with { Title = title };
    }

    Letter LetterOf(int c, int slot)
    {
        char mood = World._Data.Ctrs_Events_String_Variables[c][slot][0][1];
        return mood switch
        {
            '-' => ShowDeclaration(c, slot),
            'a' or 'r' => ShowAnswer(c, slot, isAccepted: mood == 'a'),
            _ => ShowOffer(c, slot),
        };
    }

    /// <summary>Whether it can still be answered: from a country that asks, or an organization. What can't happen any more can only be put away.</summary>
    bool IsRelevant(int c, int slot)
    {
        int sender = World._Data.Ctrs_Events_Int_Variables[c][slot][0];
        if (IsFromOrganization(c, slot)) return World.Orgs_Is_Alive[sender] == '+';
        var offer = World.ReadOffer(c, slot);
        return World.Ctrs_isAlive[sender] && offer.Issues.All(issue => World.CanHappen(c, sender, offer, issue)) && World.CanThreaten(c, sender, offer.Ultimatum);
    }

    Answer PutAway(int slot) => Accept with { Deed = () => CloseEvent(slot) };

    IEnumerator<Wait>? CloseEvent(int slot)
    {
        World.DropEvent(World.Scene_Country_Currenting_ID, slot);
        Game.EventsBar.RefreshEventsBar(World.Scene_Country_Currenting_ID);
        return null;
    }

    Question Notice(int number, int slot)
    {
        var country = World.Ctrs_Classes[World.Scene_Country_Currenting_ID];
        var (heading, phrase) = number switch { 900 => (36, 42), 903 => (39, 45), 904 => (40, 46), 907 => (43, 49), 908 => (44, 50), 909 => (45, 51), 910 => (46, 52), _ => (47, 53) };
        string measure = number switch
        {
            907 => $"\n{Texts.ColoredWords_Ss[18]}{country.Ctr_TiredOf_War}%",
            910 => $"\n{Texts.ColoredWords_Ss[19]}{country.Ctr_TiredOf_taxes}%",
            _ => "",
        };
        Answer[] answers = number != 911 ? [PutAway(slot)] : [PutAway(slot), GoToTechnologies with
        {
            Deed = () =>
            {
                CloseEvent(slot);
                return GoToTechnologies.Deed?.Invoke();
            },
        }];
        return With(Game.EventsBar.PictureOfEvent(number), heading, Phrase(phrase) + measure, answers) with { CanWait = true };
    }

    Letter ShowOffer(int c, int slot)
    {
        var offer = World.ReadOffer(c, slot);
        bool isRelevant = IsRelevant(c, slot);
        // What can't be paid ends the list.
        var issues = offer.Issues.TakeWhile(issue => issue.Issue is not (Issue.AskGold or Issue.AskProvision or Issue.AskRecruits) || World.CanHappen(c, World._Data.Ctrs_Events_Int_Variables[c][slot][0], offer, issue)).ToArray();
        Answer[] answers = isRelevant
            ? [Accept with { Deed = () => AnswerOffer(c, slot, agrees: true) }, new Answer(G_Ico_Close, Texts.Other_Reject_S, () => AnswerOffer(c, slot, agrees: false))]
            : [new Answer(G_Ico_Close, Texts.Other_CancelUnactual_S, () => CloseEvent(slot))];
        if (isRelevant && RegionPicker.MovesLand(offer)) answers = [.. answers, new Answer(G_Ico_MapCompass, Texts.Other_ShowTheRegionsOnTheMap_S, () => ShowRegions(c, slot, offer))];
        return Explained(offer, new Letter(Texts.EVE_P_SubTitles_Ss[17], answers)
        {
            Theirs = (Texts.EVE_P_UpTitles_Ss[0], Rows(issues.Where(issue => LetterItem.Of((int)issue.Issue) is { IsOurs: false }), Texts.Offers_Evented_OfferAsk_Short_Ss, item => item.Offered)),
            Ours = (IsFromOrganization(c, slot) ? "" : Texts.EVE_P_UpTitles_Ss[1], Rows(issues.Where(issue => LetterItem.Of((int)issue.Issue) is { IsOurs: true }), Texts.Offers_Evented_OfferAsk_Short_Ss, item => item.Offered)),
            CanWait = true,
        });
    }

    IEnumerator<Wait>? ShowRegions(int c, int slot, Offer offer)
    {
        Game.Panel<RegionPicker>().View(offer, World._Data.Ctrs_Events_Int_Variables[c][slot][0], closed: () => Ask(QuestionOf(c, slot)));
        return null;
    }

    Letter ShowDeclaration(int c, int slot)
    {
        var offer = World.ReadOffer(c, slot);
        return Explained(offer, new Letter(Texts.EVE_P_SubTitles_Ss[18], PutAway(slot))
        {
            Theirs = (Texts.EVE_P_UpTitles_Ss[2], Rows(offer.Issues, Texts.Offers_Evented_Declared_Short_Ss, item => item.Declared)),
            Mood = Col_Event_Negative,
            CanWait = true,
        });
    }

    Letter ShowAnswer(int c, int slot, bool isAccepted) => new(Texts.EVE_P_SubTitles_Ss[19], PutAway(slot))
    {
        Theirs = (Texts.EVE_P_UpTitles_Ss[isAccepted ? 3 : 4], Rows(World.ReadOffer(c, slot).Issues, Texts.Offers_Evented_AcceptedRejected_Short_Ss, item => item.Answered)),
        Mood = Col_Event_Blue,
        CanWait = true,
    };

    Letter Explained(Offer offer, Letter letter) => letter with
    {
        Reason = offer.Reason > 0 ? Texts.Offers_Reasons_Ss[0] + Texts.Offers_Reasons_Ss[offer.Reason] : "",
        Threat = offer.Ultimatum > 0 ? Texts.Offers_Ultimatums_Ss[0] + Texts.Offers_Ultimatums_Ss[offer.Ultimatum] : "",
        Comment = offer.Comment > 0 ? Texts.Offers_Comments_Ss[0] + Texts.Offers_Comments_Ss[offer.Comment] : "",
    };

    LetterRow[] Rows(IEnumerable<OfferIssue> issues, string[] words, Func<LetterItem, int> which) =>
    [
        .. from issue in issues
           let item = LetterItem.Of((int)issue.Issue)
           where item is not null && which(item) >= 0
           select new LetterRow(item.Picture, words[which(item)] + item.Value switch
           {
               "count" => $"{(int)issue.Amount}",
               "amount" => String_Do_Return_Number_With_Spaces(issue.Amount),
               "country" => World.Country_Do_Return_Name((int)issue.Amount),
               _ => "",
           }),
    ];

    IEnumerator<Wait>? AnswerOffer(int c, int slot, bool agrees)
    {
        World.AnswerLetter(c, slot, agrees);
        Game.EventsBar.RefreshEventsBar(c);
        return null;
    }

    /// <summary>All letters at once, in the order of their places. Notices stay; what is no longer possible is put away without a threat coming true.</summary>
    /// <param name="_action">"events accept all" or "events reject all".</param>
    public IEnumerator<Wait> Country_Do_Action_IE(string _action)
    {
        int c = World.Scene_Country_Currenting_ID;
        bool agrees = _action == "events accept all";
        for (int slot = 0; slot < World._Data.Ctrs_Events_String_Variables[c].Length; slot++)
        {
            string parameters = World._Data.Ctrs_Events_String_Variables[c][slot][0];
            if (!parameters.StartsWith('+') || World._Data.Ctrs_Events_Int_Variables[c][slot][3] >= FirstNotice) continue;
            if (parameters[1] != '+')
            {
                // Nothing to reject: it has happened.
                if (agrees) CloseEvent(slot);
            }
            else if (IsRelevant(c, slot)) AnswerOffer(c, slot, agrees);
            else CloseEvent(slot);
        }
        yield break;
    }
}
