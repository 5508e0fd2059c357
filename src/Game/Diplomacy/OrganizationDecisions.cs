namespace Game;

// What an organization has decided towards a country: its members do it together.
partial class World
{
    /// <summary>A declaration just happens. To anything else the country has to agree: the computer at once, a player in his turn.</summary>
    void Address(int organization, int country, int kind)
    {
        if (!Ctrs_isAlive[country] || Orgs_Is_Alive[organization] != '+') return;
        bool isDeclaration = kind < 0;
        if (Ctrs_isPlayer[country])
        {
            int[] ints = Fill(32, Nothing);
            (ints[0], ints[1], ints[2], ints[3], ints[10], ints[11]) = (organization, country, 0, kind, 0, 0);
            Countries_Do_Add_MuiEvent(country, $"+{(isDeclaration ? '-' : '+')}o-*", S_minus_regions_land, S_minus_regions_land, S_minus_regions_land, ints, new float[32]);
        }
        if (isDeclaration || !Ctrs_isPlayer[country] && Country_OrganizationOffer_Do_Check_If_Can_Accept(0) == "+") Organization_Do_CarryOut(organization, country, kind);
    }

    /// <summary>The computer follows no reason here: one time in three it agrees.</summary>
    public string Country_OrganizationOffer_Do_Check_If_Can_Accept(int issueIndex) => dice.From(0, 101) < 66 ? "-" : "+";

    /// <summary>Also when a player accepts the offer in his events.</summary>
    public void Organization_Do_CarryOut(int organization, int country, int kind)
    {
        if (!Ctrs_isAlive[country] || Orgs_Is_Alive[organization] != '+') return;
        if (kind == 20) Organization_Do_Add_Member(organization, country);
        if (kind == -20) Organization_Do_Remove_Member(organization, country);
        var (word, news) = kind switch
        {
            30 => ("peace", -1),
            -30 => ("war", 1),
            31 => ("alliance", 10),
            -31 => ("alliance break", -10),
            32 => ("trade", 0),
            -32 => ("trade break", 0),
            33 => ("pass", 0),
            -33 => ("pass break", 0),
            _ => ("", 0),
        };
        if (word == "") return;
        string members = Orgs_Members[organization];
        for (int m = 0; m < members.Length; m++)
        {
            if (members[m] != '+' || m == country || !Ctrs_isAlive[m]) continue;
            bool atWar = Ctrs_Classes[m].Octrs_Has_War[country], isBound = Ctrs_Is_VassalOf[m] == country || Ctrs_Is_VassalOf[country] == m;
            // Friendship only with whom one isn't at war; a vassal is nobody's ally.
            if (kind > 30 && atWar || kind == 31 && isBound || kind == 30 && !atWar) continue;
            Country_OrganizationOffer_Do_Actualize(false, country, m, word);
            if (kind == 30) Country_Do_Check_If_Can_Fail_Goal_After_Peace(country, m);
        }
        if (news != 0) News_Do_Add(news, organization, country, 'o', 'c');
    }
}
