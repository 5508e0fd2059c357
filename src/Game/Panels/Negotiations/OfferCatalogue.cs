namespace Game;

/// <summary>The groups of the catalogue, in the order of their buttons. All has every offer.</summary>
enum OfferGroup { All, War, Peace, Vassalage, Alliance, Trade, Pact, Pass, Land, Gold, Provision, Recruits }

/// <summary>All that a player can offer another country, in the order of the catalogue.</summary>
/// <param name="Group">The group that shows it, besides that of all offers.</param>
/// <param name="Contrary">What stands in its place while the two are tied already.</param>
readonly record struct Offerable(Issue Issue, OfferWord Words, OfferGroup Group, string Icon, Issue Contrary = Issue.None)
{
    public static readonly Offerable[] All =
    [
        new(Issue.War, OfferWord.War, OfferGroup.War, G_Ico_War), new(Issue.JoinWar, OfferWord.JoinWar, OfferGroup.War, G_Ico_War_i),
        new(Issue.AskJoinWar, OfferWord.AskJoinWar, OfferGroup.War, G_Ico_War_they),
        new(Issue.Peace, OfferWord.Peace, OfferGroup.Peace, G_Ico_Peace), new(Issue.Capitulate, OfferWord.Capitulate, OfferGroup.Peace, G_Ico_OneFlag),
        new(Issue.DemandCapitulation, OfferWord.DemandCapitulation, OfferGroup.Peace, G_Ico_OneFlag),
        new(Issue.Vassalage, OfferWord.Vassalage, OfferGroup.Vassalage, G_Ico_Vassalage, Issue.Release),
        new(Issue.BecomeVassal, OfferWord.BecomeVassal, OfferGroup.Vassalage, G_Ico_Vassalage, Issue.Freedom),
        new(Issue.Alliance, OfferWord.Alliance, OfferGroup.Alliance, G_Ico_Alliance, Issue.EndAlliance),
        new(Issue.Trade, OfferWord.Trade, OfferGroup.Trade, G_Ico_Trade, Issue.EndTrade),
        new(Issue.Pact, OfferWord.Pact, OfferGroup.Pact, G_Ico_Pact, Issue.EndPact),
        new(Issue.Pass, OfferWord.Pass, OfferGroup.Pass, G_Ico_Pass, Issue.EndPass),
        new(Issue.GiveRegions, OfferWord.Regions, OfferGroup.Land, G_Ico_Region), new(Issue.GiveOccupations, OfferWord.Occupations, OfferGroup.Land, G_Ico_Occupy),
        new(Issue.WeLeave, OfferWord.Deoccupations, OfferGroup.Land, G_Ico_Deoccupy),
        new(Issue.AskGold, OfferWord.AskGold, OfferGroup.Gold, G_Ico_Gold), new(Issue.GiveGold, OfferWord.GiveGold, OfferGroup.Gold, G_Ico_Gold),
        new(Issue.AskProvision, OfferWord.AskProvision, OfferGroup.Provision, G_Ico_Food), new(Issue.GiveProvision, OfferWord.GiveProvision, OfferGroup.Provision, G_Ico_Food),
        new(Issue.AskRecruits, OfferWord.AskRecruits, OfferGroup.Recruits, G_Ico_Recruits), new(Issue.GiveRecruits, OfferWord.GiveRecruits, OfferGroup.Recruits, G_Ico_Recruits),
    ];

    /// <summary>The one that an item of an offer came from. Of an exchange both directions are one.</summary>
    public static Offerable Of(Issue issue) => Array.Find(All, one => one.Issue == issue || one.Contrary == issue || one.IsExchange && one.Issue == issue.OtherWay());

    /// <summary>Regions are picked on a map, in both directions at once.</summary>
    public bool IsExchange => Group == OfferGroup.Land;
    public bool IsStock => Group > OfferGroup.Land;
    public bool NamesCountry => IssueRule.Of(Issue).About == IssueAbout.Country;
}
