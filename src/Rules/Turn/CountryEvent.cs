namespace Rules;

/// <summary>What a letter brings. An answer goes to who has asked. The characters stand in saved games.</summary>
public enum LetterKind { Offer = '+', Declaration = '-', Accepted = 'a', Rejected = 'r' }

/// <summary>What a country is told by its own people. The numbers stand in saved games.</summary>
public enum Notice
{
    None = 0,
    CapitalLost = 900, GovernanceAgain = 903, IdeologyAgain = 904, LongWar = 907, ManyDivisions = 908, ManyRecruits = 909, HighTaxes = 910, TechnologyKnown = 911,
}

/// <summary>Whether a notice is good news. The characters stand in saved games.</summary>
public enum Mood { Good = '+', Bad = '-', Mixed = '~' }

/// <summary>
/// What waits for a country in one of its places: a notice, or a letter from another country or an organization.
/// Nobody else knows what stands where in the rows of a saved game.
/// </summary>
public readonly struct CountryEvent
{
    public const int Places = 64, MostItems = 7;
    const int Empty = (int)Issue.None;

    // Texts: '+' while it waits, its kind or mood, who sends it, '+' if he demands it, '-' when he has ended since; then three lists of regions, marked as offers.txt tells.
    // An organization exchanges nothing: there stands its last name.
    const int status = 0, firstRegions = 1, lastName = 3;

    // Numbers. Beside the items stand their amounts. A notice and a decision are their own first item.
    const int sender = 0, receiver = 1, reason = 2, items = 3, itemsEnd = items + MostItems, ultimatum = 10, comment = 11, lastFlag = 12;

    /// <summary>The reason of such a notice. Others have none.</summary>
    const int occupation = 1;

    readonly string[] texts;
    readonly int[] ints;
    readonly float[] floats;
    readonly int land;

    CountryEvent(string[] texts, int[] ints, float[] floats, int land) => (this.texts, this.ints, this.floats, this.land) = (texts, ints, floats, land);

    /// <summary>The place itself, also a free one.</summary>
    public static CountryEvent In(Data_Game game, int country, int place) => new(game.Ctrs_Events_String_Variables[country][place],
        game.Ctrs_Events_Int_Variables[country][place], game.Ctrs_Events_Float_Variables[country][place], World.RegionsOf(game.Game_Int_Variables[GameInt.Map]).Land);

    static CountryEvent New(char kind, Actor from, char demands, string marks, int id, int land)
    {
        var made = new CountryEvent([$"+{kind}{(char)from}{demands}*", marks, marks, marks], new int[32], new float[32], land);
        Array.Fill(made.ints, Empty);
        (made.ints[sender], made.ints[reason]) = (id, 0);
        return made;
    }

    public static CountryEvent Of(Notice notice, Mood mood, int country, bool isOccupation = false)
    {
        var made = New((char)mood, Actor.Country, '-', "-", country, land: 0);
        (made.ints[items], made.ints[reason]) = ((int)notice, isOccupation ? occupation : 0);
        return made;
    }

    public static CountryEvent Of(Decision decision, int organization, int to, int land)
    {
        var made = New((char)(decision.IsAct() ? LetterKind.Declaration : LetterKind.Offer), Actor.Organization, '-', new string('-', land), organization, land);
        (made.ints[receiver], made.ints[items], made.ints[ultimatum], made.ints[comment]) = (to, (int)decision, 0, 0);
        return made;
    }

    public static CountryEvent Of(Offer offer, LetterKind kind, int from, int to, int land)
    {
        var made = New((char)kind, Actor.Country, offer.IsRequirement ? '+' : '-', "-", from, land);
        (made.ints[receiver], made.ints[reason], made.ints[ultimatum], made.ints[comment]) = (to, (int)offer.Reason, (int)offer.Ultimatum, (int)offer.Comment);
        for (int i = 0; i < Math.Min(MostItems, offer.Issues.Count); i++)
            (made.ints[items + i], made.floats[items + i]) = ((int)offer.Issues[i].Issue, offer.Issues[i].Amount);
        foreach (var issue in offer.Issues)
        {
            var rule = IssueRule.Of(issue.Issue);
            if (rule.Text == 0) continue;
            char[] marks = made.texts[rule.Text].PadRight(land, '-').ToCharArray();
            foreach (int r in issue.Regions) marks[r] = rule.Mark;
            made.texts[rule.Text] = new string(marks);
        }
        return made;
    }

    public bool IsWaiting => texts[status].StartsWith('+');

    /// <summary>Of a letter. Older games mark what the computer offers in their own way.</summary>
    public LetterKind Kind => texts[status][1] is var mark and not '*' ? (LetterKind)mark : LetterKind.Offer;

    /// <summary>Of a notice.</summary>
    public Mood Mood => (Mood)texts[status][1];

    public Notice Notice => ints[items] >= (int)Notice.CapitalLost ? (Notice)ints[items] : Notice.None;

    /// <summary>Of a capital that is lost: it may come back, and nothing has followed yet.</summary>
    public bool IsOccupation => ints[reason] == occupation;
    public bool IsFromOrganization => texts[status][2] == (char)Actor.Organization;

    /// <summary>A country, or an organization. Of a notice it is the country itself.</summary>
    public int Sender => ints[sender];

    /// <summary>The name and the flag of an organization that has ended since: another may have taken its place. Null: it hasn't.</summary>
    public (string Name, int Flag)? Ended => IsFromOrganization && texts[status].ElementAtOrDefault(4) == '-' ? (SavedGames.Name(texts[lastName]), ints[lastFlag]) : null;

    public void EndSender(string name, int flag) => (texts[status], texts[lastName], ints[lastFlag]) = (texts[status][..4] + '-', name, flag);

    /// <summary>What an organization has decided.</summary>
    public Decision Decision => IsFromOrganization ? (Decision)ints[items] : Decision.None;

    /// <summary>A war against who gets it has begun, also by rebels or an organization.</summary>
    public bool DeclaresWar => Kind == LetterKind.Declaration && (Decision == Decision.War || Offer is var offer && (offer.Has(Issue.War) || offer.Has(Issue.RebellionWar)));

    /// <summary>What another country has sent, as it was sent.</summary>
    public Offer Offer
    {
        get
        {
            var offer = new Offer { IsDeclaration = Kind == LetterKind.Declaration, IsRequirement = texts[status][3] == '+' };
            if (IsFromOrganization || Notice != Notice.None) return offer;
            (offer.Reason, offer.Ultimatum, offer.Comment) = ((OfferReason)ints[reason], (Ultimatum)ints[ultimatum], (OfferComment)ints[comment]);
            for (int i = items; i < itemsEnd; i++)
                if (ints[i] != Empty) offer.Add(Item((Issue)ints[i], floats[i]));
            return offer;
        }
    }

    OfferIssue Item(Issue issue, float amount) => IssueRule.Of(issue) is { Text: > 0 } rule
        ? new(issue, RegionsWith(rule.Mark, texts[rule.Text].AsSpan(0, Math.Min(texts[rule.Text].Length, land)))) : new(issue, amount);

    static int[] RegionsWith(char mark, ReadOnlySpan<char> marks)
    {
        var regions = new List<int>();
        for (int r = 0; r < marks.Length; r++)
            if (marks[r] == mark) regions.Add(r);
        return [.. regions];
    }

    /// <summary>It comes from the country, or speaks of a war against it.</summary>
    public bool IsAbout(int country) => !IsFromOrganization && (Sender == country || Offer.Issues.Any(issue => IssueRule.Of(issue.Issue).About == IssueAbout.Country && (int)issue.Amount == country));

    /// <summary>The same may go to every country, and none of them changes that of another.</summary>
    public void CopyTo(CountryEvent place)
    {
        texts.CopyTo(place.texts, 0);
        ints.CopyTo(place.ints, 0);
        floats.CopyTo(place.floats, 0);
    }

    /// <summary>As long as any: its marks can always be read.</summary>
    public void Free() => ((string[])["-----", "-", "-", "-"]).CopyTo(texts, 0);

    /// <summary>Whether what a file holds can be shown and answered: nobody writes to himself, there is a sentence for each reason, and every country that it names.</summary>
    public bool IsSoundFor(int country) => !IsWaiting
        || texts[status].Length > 3 && Sender >= 0 && Sender < (IsFromOrganization ? World.Scene_NumberOf_Organizations : World.Scene_NumberOf_Countries)
        && (Sender != country || IsFromOrganization || Notice != Notice.None)
        && Offer is { Reason: <= OfferReason.CommonEnemy, Ultimatum: <= Ultimatum.EndPass, Comment: <= OfferComment.HelpForAlly } offer
        && offer.Issues.All(issue => IssueRule.Of(issue.Issue).About != IssueAbout.Country || issue.Amount is >= 0 and < World.Scene_NumberOf_Countries);

    /// <summary>The map has got more land.</summary>
    public void AddLand(int regions)
    {
        if (IsWaiting) texts[firstRegions] += new string('-', regions);
    }
}
