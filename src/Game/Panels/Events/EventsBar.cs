using Engine;

namespace Game;

// What waits for the country in turn, as a column of buttons at the edge of the map.
public sealed partial class EventsBar(GamePlayScr game) : GamePanel(game)
{
    /// <summary>A war comes first, then what follows a refusal, then what else wants an answer, then all that is only told. Where nothing waits, a file may hold anything.</summary>
    static int Urgency(CountryEvent letter) => letter switch
    {
        { IsWaiting: false } => 4,
        { DeclaresWar: true } => 0,
        { Kind: not LetterKind.Offer } or { Notice: not Notice.None } => 3,
        _ => letter.Offer.Ultimatum != Ultimatum.None ? 1 : 2,
    };

    internal void RefreshEventsBar(int country)
    {
        int count = 0;
        foreach (int slot in Enumerable.Range(0, MUI_P_EVE_OUT.Length).OrderBy(slot => Urgency(World.EventOf(country, slot)))) MUI_P_EVE_OUT[slot].MoveToLast();
        for (int slot = 0; slot < MUI_P_EVE_OUT.Length; slot++)
        {
            var waiting = World.EventOf(country, slot);
            MUI_P_EVE_OUT[slot].Shown = waiting.IsWaiting;
            if (!waiting.IsWaiting) continue;
            count++;
            (MUI_P_EVE_ICO[slot].Picture, MUI_P_EVE_OUT[slot].Color) = waiting switch
            {
                { Notice: not Notice.None and var notice } => (PictureOf(notice), ColorOf(waiting.Mood)),
                { Kind: LetterKind.Accepted } => (G_Ico_Accept, Col_Event_Positive),
                { Kind: LetterKind.Rejected } => (G_Ico_Close, Col_Event_Negative),
                _ => (PictureOf(waiting), waiting.Kind == LetterKind.Declaration ? Col_Event_Negative : Col_Event_Blue),
            };
            MUI_P_EVE_FLG[slot].Picture = GamePlayScr.FlagPicture(World.SenderOf(waiting).Flag);
        }
        MUI_P_EVE_Panel.Shown = World.Ctrs_isPlayer[country] && count > 0;
        acceptAll.Off = rejectAll.Off = !World.HasOffers(country);
        PlaceEvents(count);
        NameEvents(country);
    }

    /// <summary>What can still be had of an offer changes with each deed.</summary>
    public override void BeforeDrawing()
    {
        if (Game.HasChanged && Game.IsPlayersTurn) NameEvents(Own);
    }

    void NameEvents(int country)
    {
        for (int slot = 0; slot < MUI_P_EVE_OUT.Length; slot++)
            if (MUI_P_EVE_OUT[slot].ShownInTree) MUI_P_EVE_OUT[slot].Hint(Game.EventLetters.SummaryOf(country, slot));
    }

    static Color ColorOf(Mood mood) => mood switch { Mood.Good => Col_Event_Positive, Mood.Bad => Col_Event_Negative, _ => Col_Event_Blue };

    /// <summary>Many items have no picture of their own.</summary>
    static string PictureOf(CountryEvent letter) =>
        (letter.IsFromOrganization ? LetterItem.Of(letter.Decision) : letter.Offer.Issues is [var only] ? LetterItem.Of(only.Issue) : null)?.Picture ?? G_Crn_Events;

    internal string PictureOf(Notice notice) => notice switch
    {
        Notice.CapitalLost => G_Ico_Capital,
        Notice.GovernanceAgain => G_Governances[World.Ctrs_ID_Of_SubGovernance[Own]],
        Notice.IdeologyAgain => G_Ideologies[World.Ctrs_ID_Of_SubIdeology[Own]],
        Notice.LongWar => G_Ico_SwordsBroken,
        Notice.ManyDivisions => G_Ico_Army,
        Notice.ManyRecruits => G_Ico_Recruits,
        Notice.HighTaxes => G_Ico_Gold,
        Notice.TechnologyKnown => G_Ico_Technologies,
        _ => G_Crn_Events,
    };

    [Button("mui eve accept all")] void AcceptAllEvents() => Ask(AcceptAll);
    [Button("mui eve reject all")] void RejectAllEvents() => Ask(RejectAll);
    [Button("mui eve remove all")] void AskToRemoveEvents() => Ask(RemoveAll);

    public Question AcceptAll => Sure(Heading.AllLetters, Texts[Phrase.AcceptAll] + PriceOfAll, () =>
        DoUnlessItIsTheEnd(world => world.AnswerAll(Own, agrees: true), ReachOfAll, () => Settle(c => World.AnswerAll(c, agrees: true))));

    /// <summary>Also of those that can be answered only after another: its gift may pay for them.</summary>
    int ReachOfAll => Enumerable.Range(0, CountryEvent.Places).Select(place => World.EventOf(Own, place)).Where(letter => letter.IsWaiting).Sum(letter => letter.Offer.Reach);

    string PriceOfAll => World.PriceOfAgreeing(Own) is { Count: > 0 } price ? $"\n{Texts[Fact.Price]}\n{string.Join('\n', Game.EventLetters.InWords(price))}" : "";

    public Question RejectAll => Sure(Heading.AllLetters, Phrase.RejectAll, () => Settle(c => World.AnswerAll(c, agrees: false)));
    public Question RemoveAll => Sure(Heading.AllLetters, Phrase.RemoveAll, () => Settle(c => World.PutAllAway(c)));

    /// <summary>What becomes of all that waits for the country in turn.</summary>
    internal void Settle(Action<int> deed)
    {
        deed(Own);
        RefreshEventsBar(Own);
    }
}
