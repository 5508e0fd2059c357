using Engine;

namespace Rules;

// What a country calls itself, how it is governed, and from where. Nobody reforms a fallen one.
partial class World
{
    public Outcome ChangeName(int c, string name) => Do(Ctrs_isAlive[c] && name != "", () => Country_do_change_name(c, name));

    /// <param name="flag">-1 is the white one.</param>
    public Outcome ChangeFlag(int c, int flag) => Do(Ctrs_isAlive[c] && flag is >= -1 and < NumberOfFlags, () => Country_do_change_flag(c, flag));

    /// <summary>Or one beside it that nobody has.</summary>
    public Outcome ChangeColor(int c, Color color) => Do(Ctrs_isAlive[c], () => Country_do_change_color(c, color));

    public Outcome MoveCapital(int c, int region)
    {
        if (!CanBeCapital(c, region)) return Refusal.NotHere;
        if (CapitalOf(c) == region) return Refusal.None;
        CapitalOf(c) = region;
        (Ctrs_Classes[c].Ctr_TurnOf_Capital_Change, Ctrs_Classes[c].Ctr_ReasonOf_Capital_Change) = (Scene_Turn_ID, CapitalChange.Moved);
        return Refusal.None;
    }

    /// <summary>People forgive one change; a second one in the next turn is an event.</summary>
    public Outcome TakeCourse(int c, int ideology, int governance)
    {
        if (!Ctrs_isAlive[c]) return Refusal.NotHere;
        var country = Ctrs_Classes[c];
        if (governance != Ctrs_ID_Of_SubGovernance[c])
        {
            Country_do_change_governance(c, governance);
            if (Mind(country.Ctr_TurnOf_Governance_Change)) Country_Do_Add_Event_FromSelf(Notice.GovernanceAgain, c, Mood.Bad);
            country.Ctr_TurnOf_Governance_Change = Scene_Turn_ID;
        }
        if (ideology != Ctrs_ID_Of_SubIdeology[c])
        {
            Country_do_change_ideology(c, ideology);
            if (Mind(country.Ctr_TurnOf_Ideology_Change)) Country_Do_Add_Event_FromSelf(Notice.IdeologyAgain, c, Mood.Bad);
            country.Ctr_TurnOf_Ideology_Change = Scene_Turn_ID;
        }
        return Refusal.None;

        // Turn 0: there was none before.
        bool Mind(int lastChange) => Ctrs_isPlayer[c] && Scene_GameMode_ID == GameMode.Playing && lastChange > 0 && Game_Do_ShowHowManyTurnsAgo(lastChange) <= 1;
    }
}
