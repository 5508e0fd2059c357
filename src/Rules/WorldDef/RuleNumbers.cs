using static System.Enum;

namespace Rules;

// Texts tell numbers of rules by name: "by {Republic.Taxes}% more income of taxes", "pay {Trade.Gold} gold".
partial class World
{
    /// <summary>Changes without their sign. Null: no rule has this number.</summary>
    public int? RuleNumber(string name) => name.Split('.') switch
    {
        [var state, var what] when TryParse(state, out GovernanceType governance) && TryParse(what, out AgeRules.Balance balance) =>
            Math.Abs(Rules.changesOfGovernance[(int)governance, (int)balance]),
        [var state, var what] when TryParse(state, out IdeologyType ideology) && TryParse(what, out AgeRules.Balance balance) =>
            Math.Abs(Rules.changesOfIdeology[(int)ideology, (int)balance]),
        [var state, "Research"] when TryParse(state, out IdeologyType ideology) => TechnologiesAtOnce(ideology),
        [var what, "Gold"] when TryParse(what, out Price price) => Prices.Of(price).Gold,
        [var what, "Provision"] when TryParse(what, out Price price) => Prices.Of(price).Provision,
        ["Morale", [>= '1' and <= '3' and var step]] => moralePerStep * (step - '0'),
        ["Encirclement", [>= '1' and <= '3' and var step]] => Battle.flankingPerStep * (step - '0'),
        ["Encirclement"] => Battle.armiesThatEncircle,
        ["News"] => turnsOfNews,
        [var what] when TryParse(what, out CountryGoalType goal) => EnoughFor(goal),
        _ => null,
    };
}
