namespace Game;

/// <summary>All that a player can offer another country, in the order of the catalogue.</summary>
/// <param name="Words">The number of its words.</param>
/// <param name="Group">The group that shows it, besides that of all offers.</param>
/// <param name="Contrary">What stands in its place while the two are tied already.</param>
readonly record struct Offerable(Issue Issue, int Words, int Group, string Icon, Issue Contrary = Issue.None)
{
    public static readonly Offerable[] All =
    [
        new(Issue.War, 0, 1, G_Ico_War), new(Issue.JoinWar, 1, 1, G_Ico_War_i), new(Issue.AskJoinWar, 2, 1, G_Ico_War_they),
        new(Issue.Peace, 3, 2, G_Ico_Peace), new(Issue.Capitulate, 24, 2, G_Ico_OneFlag), new(Issue.DemandCapitulation, 25, 2, G_Ico_OneFlag),
        new(Issue.Vassalage, 6, 3, G_Ico_Vassalage, Issue.Release), new(Issue.BecomeVassal, 7, 3, G_Ico_Vassalage, Issue.Freedom),
        new(Issue.Alliance, 8, 4, G_Ico_Alliance, Issue.EndAlliance),
        new(Issue.Trade, 11, 5, G_Ico_Trade, Issue.EndTrade),
        new(Issue.Pact, 14, 6, G_Ico_Pact, Issue.EndPact),
        new(Issue.Pass, 15, 7, G_Ico_Pass, Issue.EndPass),
        new(Issue.GiveRegions, 16, 8, G_Ico_Region), new(Issue.GiveOccupations, 17, 8, G_Ico_Occupy), new(Issue.WeLeave, 26, 8, G_Ico_Deoccupy),
        new(Issue.AskGold, 18, 9, G_Ico_Gold), new(Issue.GiveGold, 19, 9, G_Ico_Gold),
        new(Issue.AskProvision, 20, 10, G_Ico_Food), new(Issue.GiveProvision, 21, 10, G_Ico_Food),
        new(Issue.AskRecruits, 22, 11, G_Ico_Recruits), new(Issue.GiveRecruits, 23, 11, G_Ico_Recruits),
    ];

    /// <summary>The one that an item of an offer came from. Of an exchange both directions are one.</summary>
    public static Offerable Of(Issue issue) => Array.Find(All, one => one.Issue == issue || one.Contrary == issue || one.IsExchange && (int)one.Issue == -(int)issue);

    /// <summary>Regions are picked on a map, in both directions at once.</summary>
    public bool IsExchange => Group == 8;
    public bool IsStock => Group > 8;
    public bool NamesCountry => Issue is Issue.JoinWar or Issue.AskJoinWar;
}
