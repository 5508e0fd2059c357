/*
 * Turns the waiting events of a country into questions for the dialog and carries out the answers.
 * OpenEvent takes the pressed slot to QuestionOf, which makes a notice with Told or a letter with
 * LetterOf; SummaryOf goes the same way for a short text. Letters get their rows from ItemsOf,
 * which finds the look of an issue, and Rows, which puts it into words. The deeds that close or
 * answer an event keep its slot number and go through EventsBar.Settle.
 */
using Engine;

namespace Game;

/// <summary>What waited in an event: items in one list or as two parts, and notes below them.</summary>
public sealed record Letter(string Heading, params Answer[] Answers) : Question(Heading, "", Answers)
{
    /// <summary>
    /// The rows carry the words, so Question gets an empty text. A side without rows is left out of
    /// the summary.
    /// </summary>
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
    [Button("mui open event")]
    void OpenEvent()
    {
        int slot = TakePressed(Game.EventsBar.MUI_P_EVE_OUT);
        int c = Own;
        // The press may find no slot (below zero) or one whose event doesn't wait; both are
        // ignored.
        if (slot >= 0 && World.EventOf(c, slot).IsWaiting) Ask(QuestionOf(c, slot));
    }

    Question QuestionOf(int c, int slot)
    {
        var shown = World.EventOf(c, slot);
        // The notice is tested first: Kind decides only for events without one.
        if (shown.Notice != Notice.None) return Told(shown.Notice, slot) with { Title = TitleOfEvent };
        var (name, flag) = World.SenderOf(shown);
        return LetterOf(c, slot) with { Title = (GamePlayScr.FlagPicture(flag), Texts[TitleWord.Letter] + name) };
    }

    /// <summary>In short, before it is opened: what a notice is about; who writes a letter, and what.</summary>
    internal string SummaryOf(int c, int slot)
    {
        var shown = World.EventOf(c, slot);
        if (shown.Notice != Notice.None) return Told(shown.Notice, slot).Heading;
        var letter = LetterOf(c, slot);
        var sides = new[] { letter.Theirs, letter.Ours }.Where(side => side.Rows.Length > 0);
        // The sender stands on the first line, then comes a line for each side that has rows, such
        // as "Title: first, second".
        return string.Join('\n', sides.Select(side => $"{side.Title}: {string.Join(", ", side.Rows.Select(row => row.Words))}").Prepend(World.SenderOf(shown).Name));
    }

    /// <summary>
    /// The last case takes the kinds that aren't named, so a new LetterKind would be shown as an
    /// offer until it gets its own case.
    /// </summary>
    Letter LetterOf(int c, int slot) => World.EventOf(c, slot).Kind switch
    {
        LetterKind.Declaration => ShowDeclaration(c, slot),
        LetterKind.Accepted => ShowAnswer(c, slot, isAccepted: true),
        LetterKind.Rejected => ShowAnswer(c, slot, isAccepted: false),
        _ => ShowOffer(c, slot),
    };

    Answer PutAway(int slot) => Accept with { Deed = () => CloseEvent(slot) };

    IEnumerator<Wait>? CloseEvent(int slot)
    {
        Game.EventsBar.Settle(c => World.PutAway(c, slot));
        return null;
    }

    Question Told(Notice notice, int slot)
    {
        var country = World.Ctrs_Classes[Own];
        var (heading, phrase) = notice switch
        {
            Notice.CapitalLost => (Heading.CapitalLost, Phrase.CapitalLost),
            Notice.GovernanceAgain => (Heading.GovernanceChanged, Phrase.GovernanceChanged),
            Notice.IdeologyAgain => (Heading.IdeologyChanged, Phrase.IdeologyChanged),
            Notice.LongWar => (Heading.LongWar, Phrase.LongWar),
            Notice.ManyDivisions => (Heading.ManyDivisions, Phrase.ManyDivisions),
            Notice.ManyRecruits => (Heading.ManyRecruits, Phrase.ManyRecruits),
            Notice.HighTaxes => (Heading.HighTaxes, Phrase.HighTaxes),
            _ => (Heading.Researched, Phrase.Researched),
        };
        string text = Texts[phrase];
        // An occupied one has cost nothing: what the first line says is all.
        if (notice == Notice.CapitalLost && World.EventOf(Own, slot).IsOccupation) text = text.Split('\r', '\n')[0];
        string measure = notice switch
        {
            Notice.LongWar => $"\n{Texts[Fact.TiredOfWar]}{country.Ctr_TiredOf_War}%",
            Notice.HighTaxes => $"\n{Texts[Fact.TiredOfTaxes]}{country.Ctr_TiredOf_taxes}%",
            _ => "",
        };
        // A known technology has a second way out. Its deed replaces that of GoToTechnologies, so
        // it has to put the event away itself before it calls the usual one.
        Answer[] answers = notice != Notice.TechnologyKnown ? [PutAway(slot)] : [PutAway(slot), GoToTechnologies with
        {
            Deed = () =>
            {
                CloseEvent(slot);
                return GoToTechnologies.Deed?.Invoke();
            },
        }];
        return About(heading, text + measure, answers) with { Picture = Game.EventsBar.PictureOf(notice), CanWait = true };
    }

    /// <summary>
    /// An offer that can be answered has accept and reject, one that can't has a single button to
    /// close it. The list stops at a price that can't happen: of three issues with such a price in
    /// second place, only the first is shown, even if the third is possible.
    /// </summary>
    Letter ShowOffer(int c, int slot)
    {
        var letter = World.EventOf(c, slot);
        var offer = letter.Offer;
        bool isRelevant = World.CanAnswer(c, slot);
        // What can't be paid ends the list.
        var items = ItemsOf(letter, offer.Issues.TakeWhile(issue => !IssueRule.Of(issue.Issue).IsPrice || World.CanHappen(c, letter.Sender, offer, issue)));
        Answer[] answers = isRelevant
            ? [Accept with { Deed = () => AnswerOffer(slot, agrees: true) }, new Answer(G_Ico_Close, Texts.Other_Reject_S, () => AnswerOffer(slot, agrees: false))]
            : [new Answer(G_Ico_Close, Texts.Other_CancelUnactual_S, () => CloseEvent(slot))];
        if (isRelevant && RegionPicker.MovesLand(offer)) answers = [.. answers, new Answer(G_Ico_MapCompass, Texts.Other_ShowTheRegionsOnTheMap_S, () => ShowRegions(c, slot, offer))];
        // IsOurs sends an item to one side or the other. A letter from an organization has one
        // item at most, and its second side has no title.
        return Explained(offer, new Letter(Texts[Heading.TheirOffers], answers)
        {
            Theirs = (Texts[LetterWord.TheirSide], Offered(items.Where(item => !item.Look.IsOurs))),
            Ours = (letter.IsFromOrganization ? "" : Texts[LetterWord.OurSide], Offered(items.Where(item => item.Look.IsOurs))),
            CanWait = true,
        });
    }

    LetterRow[] Offered(IEnumerable<(LetterItem Look, float Amount)> items) => Rows(items, Texts.Offers_Evented_OfferAsk_Short_Ss, look => look.Offered);

    /// <summary>What is offered or asked for, as a letter tells it.</summary>
    internal IEnumerable<string> InWords(IEnumerable<OfferIssue> issues) => Offered(ItemsOf(issues)).Select(row => row.Words);

    IEnumerator<Wait>? ShowRegions(int c, int slot, Offer offer)
    {
        // Looking at the map answers nothing: closing it builds the question anew from the same
        // slot.
        Game.Panel<RegionPicker>().View(offer, World.EventOf(c, slot).Sender, closed: () => Ask(QuestionOf(c, slot)));
        return null;
    }

    Letter ShowDeclaration(int c, int slot)
    {
        var letter = World.EventOf(c, slot);
        return Explained(letter.Offer, new Letter(Texts[Heading.TheirDeclarations], PutAway(slot))
        {
            Theirs = (Texts[LetterWord.Declared], Rows(ItemsOf(letter, letter.Offer.Issues), Texts.Offers_Evented_Declared_Short_Ss, look => look.Declared)),
            Mood = Col_Event_Negative,
            CanWait = true,
        });
    }

    Letter ShowAnswer(int c, int slot, bool isAccepted)
    {
        var letter = World.EventOf(c, slot);
        return new(Texts[Heading.TheirDecision], PutAway(slot))
        {
            Theirs = (Texts[isAccepted ? LetterWord.Accepted : LetterWord.Rejected], Rows(ItemsOf(letter, letter.Offer.Issues), Texts.Offers_Evented_AcceptedRejected_Short_Ss, look => look.Answered)),
            Mood = Col_Event_Blue,
            CanWait = true,
        };
    }

    /// <summary>An organization wants one thing at a time.</summary>
    static (LetterItem Look, float Amount)[] ItemsOf(CountryEvent letter, IEnumerable<OfferIssue> issues) => letter.IsFromOrganization
        ? LetterItem.Of(letter.Decision) is { } only ? [(only, 0)] : []
        : ItemsOf(issues);

    /// <summary>
    /// Issues without a LetterItem drop out here together with their amount, so they are missing
    /// from the letter and from InWords.
    /// </summary>
    static (LetterItem Look, float Amount)[] ItemsOf(IEnumerable<OfferIssue> issues) =>
        [.. from issue in issues let look = LetterItem.Of(issue.Issue) where look is not null select (look.Value, issue.Amount)];

    /// <summary>
    /// Number 0 of a reason, ultimatum or comment gives no sentence; number 3 gives words[0]
    /// followed by words[3].
    /// </summary>
    Letter Explained(Offer offer, Letter letter) => letter with
    {
        Reason = Sentence(Texts.Offers_Reasons_Ss, (int)offer.Reason),
        Threat = Sentence(Texts.Offers_Ultimatums_Ss, (int)offer.Ultimatum),
        Comment = Sentence(Texts.Offers_Comments_Ss, (int)offer.Comment),
    };

    /// <param name="words">The first stand before each of the others.</param>
    static string Sentence(string[] words, int which) => which > 0 ? words[0] + words[which] : "";

    /// <summary>
    /// The function which gives the index into words, and a result below zero leaves the item out.
    /// The switch binds tighter than the plus, so it makes only the ending: index 4 with
    /// IssueAbout.Regions and an amount of 3 gives words[4] followed by "3". For a country the
    /// amount is its number.
    /// </summary>
    LetterRow[] Rows(IEnumerable<(LetterItem Look, float Amount)> items, string[] words, Func<LetterItem, int> which) =>
    [
        .. from item in items
           where which(item.Look) >= 0
           select new LetterRow(item.Look.Picture, words[which(item.Look)] + item.Look.About switch
           {
               IssueAbout.Nothing => "",
               IssueAbout.Regions => $"{(int)item.Amount}",
               IssueAbout.Country => World.Country_Do_Return_Name((int)item.Amount),
               _ => String_Do_Return_Number_With_Spaces(item.Amount),
           }),
    ];

    IEnumerator<Wait>? AnswerOffer(int slot, bool agrees)
    {
        // The answer is written twice, once for a world that is handed in and once for the
        // settling in the events bar; both must stay alike. Reach is read for an acceptance only,
        // a rejection passes 0.
        DoUnlessItIsTheEnd(world => world.AnswerLetter(Own, slot, agrees), agrees ? World.EventOf(Own, slot).Offer.Reach : 0, () => Game.EventsBar.Settle(c => World.AnswerLetter(c, slot, agrees)));
        return null;
    }
}
