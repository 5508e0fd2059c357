namespace Rules;

// What an organization has decided towards a country: its members do it together.
partial class World
{
    /// <summary>An act just happens. To anything else the country has to agree: the computer at once, a player in his turn.</summary>
    /// <returns>False: it has declined.</returns>
    bool Address(int organization, int country, Decision decision)
    {
        if (!Ctrs_isAlive[country] || !Org_Classes[organization].Is_Alive) return true;
        if (Ctrs_isPlayer[country]) Countries_Do_Add_MuiEvent(country, CountryEvent.Of(decision, organization, country, Scene_NumberOf_Regions_Land));
        bool happens = decision.IsAct() || !Ctrs_isPlayer[country] && Others.Country_OrganizationOffer_Do_Check_If_Can_Accept(country, decision);
        if (happens) Organization_Do_CarryOut(organization, country, decision);
        return happens || Ctrs_isPlayer[country];
    }

    /// <summary>Also when a player accepts the offer in his events.</summary>
    internal void Organization_Do_CarryOut(int organization, int country, Decision decision)
    {
        if (!Ctrs_isAlive[country] || !Org_Classes[organization].Is_Alive) return;
        if (decision == Decision.Invite) Organization_Do_Add_Member(organization, country);
        if (decision == Decision.Expel) Organization_Do_Remove_Member(organization, country);
        var deed = IssueRule.DeedOf(decision);
        if (deed == Issue.None) return;
        string members = Org_Classes[organization].Members;
        for (int m = 0; m < members.Length; m++)
        {
            if (members[m] != '+' || m == country || !Ctrs_isAlive[m] || !Suits(deed, m, country)) continue;
            Country_OrganizationOffer_Do_Actualize(false, country, m, deed);
            if (deed == Issue.Peace) Country_Do_Check_If_Can_Fail_Goal_After_Peace(country, m);
        }
        if (IssueRule.Of(deed).News is not NewsKind.None and var news) News_Do_Add(news, organization, country, Actor.Organization, Actor.Country);
    }

    /// <summary>Friendship only with whom one isn't at war; a vassal is nobody's ally.</summary>
    bool Suits(Issue deed, int member, int country)
    {
        bool atWar = Ctrs_Classes[member].Octrs_Has_War[country];
        return deed switch
        {
            Issue.Peace => atWar,
            Issue.Alliance => !atWar && Ctrs_Is_VassalOf[member] != country && Ctrs_Is_VassalOf[country] != member,
            Issue.Trade or Issue.Pass => !atWar,
            _ => true,
        };
    }
}
