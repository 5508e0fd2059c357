namespace Rules;

// Organizations are founded, lose members and end. Offers and votes change them in between.
partial class World
{
    /// <summary>More than 32 can't live at once: who founds one asks first.</summary>
    public bool HasRoomForOrganization => Scene_NumberOf_Organizations_Alive < 32;

    /// <param name="oID">-1: the first free place.</param>
    /// <param name="identityID">-1: none; flag, type and name are as given, and may tell who it is.</param>
    /// <returns>Its place.</returns>
    internal int Organization_Do_Create(int oID, int identityID, int creatorID, int flagID, int typeID, string nameID)
    {
        int o = oID >= 0 ? oID : Orgs_Is_Alive.IndexOf('-');
        if (identityID >= 0) (flagID, typeID, nameID) = (Map.IdnOrgs_Classes[identityID].ID_of_flag, Map.IdnOrgs_Classes[identityID].ID_of_type, OrganizationsIdentities_Name_Ss[identityID]);
        var organization = Org_Classes[o];
        (organization.Org_Name, organization.Org_ID_Of_Flag, organization.Org_NumOf_Members) = (nameID, flagID < 0 ? NoFlag : flagID, 1);
        Array.Fill(organization.Offers_IDs, Decision.None);
        Array.Fill(organization.Offers_Votes, "");
        _Data.Org_Int_Variables[o][OrganizationInt.Founder] = creatorID;
        Orgs_Is_Alive = SetChar(Orgs_Is_Alive, o, '+');
        Orgs_Which_Type = SetChar(Orgs_Which_Type, o, typeID is >= 0 and <= 9 ? (char)('0' + typeID) : '0');
        Orgs_Members[o] = SetChar(S_minus_countries, creatorID, '+');
        Ctrs_Organizations[creatorID]++;
        Orgs_ID_of_Identity[o] = identityID;
        if (identityID < 0) Organization_Do_Determine_Identity(o);
        CountUseOfTemplates();
        News_Do_Add(NewsKind.Founding, creatorID, o, Actor.Country, Actor.Organization);
        return o;
    }

    /// <summary>A known organization has the flag and one of the names. Who is none stays what he was.</summary>
    internal void Organization_Do_Determine_Identity(int oID)
    {
        for (int i = 0; i < Scene_NumberOf_OrganizationIdentities; i++)
        {
            if (!Map.IdnOrgs_IsSet[i] || Map.IdnOrgs_Classes[i].ID_of_flag != Org_Classes[oID].Org_ID_Of_Flag) continue;
            if (!IsKnownAs(Org_Classes[oID].Org_Name, OrganizationsIdentities_Search_Ss[i])) continue;
            Orgs_ID_of_Identity[oID] = i;
            CountUseOfTemplates();
            return;
        }
    }

    /// <summary>-1: there is none.</summary>
    internal int Organization_Do_Return_ID_By_Identity(int IDN)
    {
        for (int o = 0; o < Scene_NumberOf_Organizations; o++)
            if (IsOrganization(o) && Orgs_ID_of_Identity[o] == IDN) return o;
        return -1;
    }

    /// <summary>Who is a member already stays one; so nobody is counted twice.</summary>
    void Organization_Do_Add_Member(int oID, int mID)
    {
        if (IsMember(oID, mID)) return;
        Orgs_Members[oID] = SetChar(Orgs_Members[oID], mID, '+');
        Org_Classes[oID].Org_NumOf_Members++;
        Ctrs_Organizations[mID]++;
    }

    /// <summary>The last one out ends the organization. Votes of who leaves don't count any more.</summary>
    internal void Organization_Do_Remove_Member(int oID, int mID)
    {
        var organization = Org_Classes[oID];
        if (!IsMember(oID, mID)) return;
        Orgs_Members[oID] = SetChar(Orgs_Members[oID], mID, '-');
        organization.Org_NumOf_Members--;
        Ctrs_Organizations[mID]--;
        if (organization.Org_NumOf_Members < 1)
        {
            Organization_Do_Annul(oID);
            return;
        }
        for (int offer = 0; offer < 4; offer++)
            if (organization.Offers_IDs[offer] != Decision.None && (Vote)organization.Offers_Votes[offer][mID] != Vote.NoMember)
                Organization_Offer_Do_Vote(oID, offer, ref organization.Offers_Votes[offer], mID, Vote.NoMember);
    }

    internal void Organization_Do_Annul(int oID)
    {
        var organization = Org_Classes[oID];
        EndInNews(Actor.Organization, oID, organization.Org_ID_Of_Flag, organization.Org_Name);
        EndInLetters(oID);
        Orgs_Is_Alive = SetChar(Orgs_Is_Alive, oID, '-');
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
            if (IsMember(oID, c)) Ctrs_Organizations[c]--;
        (Orgs_Members[oID], organization.Org_NumOf_Members) = (S_minus_countries, 0);
        CountUseOfTemplates();
    }

    public static int Int_Do_Check_HowMany_Symbols_String_Has(string _String, char _Symbol) => _String.AsSpan().Count(_Symbol);
}
