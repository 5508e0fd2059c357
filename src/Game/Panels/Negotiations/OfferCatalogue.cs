namespace Game;

/// <summary>The groups of the catalogue, in the order of their buttons. All has every offer.</summary>
enum OfferGroup { All, War, Peace, Vassalage, Alliance, Trade, Pact, Pass, Land, Gold, Provision, Recruits }

/// <summary>All that a player can offer another country, in the order of the catalogue.</summary>
/// <param name="Words">The number of its words.</param>
/// <param name="Group">The group that shows it, besides that of all offers.</param>
/// <param name="Contrary">What stands in its place while the two are tied already.</param>
readonly record struct Offerable(Issue Issue, int Words, OfferGroup Group, string Icon, Issue Contrary = Issue.None)
{
    public static readonly Offerable[] All =
    [
        new(Issue.War, 0, OfferGroup.War, G_Ico_War), new(Issue.JoinWar, 1, OfferGroup.War, G_Ico_War_i), new(Issue.AskJoinWar, 2, OfferGroup.War, G_Ico_War_they),
        new(Issue.Peace, 3, OfferGroup.Peace, G_Ico_Peace), new(Issue.Capitulate, 24, OfferGroup.Peace, G_Ico_OneFlag), new(Issue.DemandCapitulation, 25, OfferGroup.Peace, G_Ico_OneFlag),
        new(Issue.Vassalage, 6, OfferGroup.Vassalage, G_Ico_Vassalage, Issue.Release), new(Issue.BecomeVassal, 7, OfferGroup.Vassalage, G_Ico_Vassalage, Issue.Freedom),
        new(Issue.Alliance, 8, OfferGroup.Alliance, G_Ico_Alliance, Issue.EndAlliance),
        new(Issue.Trade, 11, OfferGroup.Trade, G_Ico_Trade, Issue.EndTrade),
        new(Issue.Pact, 14, OfferGroup.Pact, G_Ico_Pact, Issue.EndPact),
        new(Issue.Pass, 15, OfferGroup.Pass, G_Ico_Pass, Issue.EndPass),
        new(Issue.GiveRegions, 16, OfferGroup.Land, G_Ico_Region), new(Issue.GiveOccupations, 17, OfferGroup.Land, G_Ico_Occupy), new(Issue.WeLeave, 26, OfferGroup.Land, G_Ico_Deoccupy),
        new(Issue.AskGold, 18, OfferGroup.Gold, G_Ico_Gold), new(Issue.GiveGold, 19, OfferGroup.Gold, G_Ico_Gold),
        new(Issue.AskProvision, 20, OfferGroup.Provision, G_Ico_Food), new(Issue.GiveProvision, 21, OfferGroup.Provision, G_Ico_Food),
        new(Issue.AskRecruits, 22, OfferGroup.Recruits, G_Ico_Recruits), new(Issue.GiveRecruits, 23, OfferGroup.Recruits, G_Ico_Recruits),
    ];

    /// <summary>The one that an item of an offer came from. Of an exchange both directions are one.</summary>
    public static Offerable Of(Issue issue) => Array.Find(All, one => one.Issue == issue || one.Contrary == issue || one.IsExchange && one.Issue == issue.OtherWay());

    /// <summary>Regions are picked on a map, in both directions at once.</summary>
    public bool IsExchange => Group == OfferGroup.Land;
    public bool IsStock => Group > OfferGroup.Land;
    public bool NamesCountry => Issue is Issue.JoinWar or Issue.AskJoinWar;
}
