namespace Rules;

// Organizations are founded, lose members and end. Offers and votes change them in between.
partial class World
{
    public readonly Organization[] Org_Classes = Fill(Scene_NumberOf_Organizations, () => new Organization());

    public int Scene_NumberOf_Organizations_Alive => Org_Classes.Count(organization => organization.Is_Alive);

    /// <summary>More than 32 can't live at once: who founds one asks first.</summary>
    public bool HasRoomForOrganization => Scene_NumberOf_Organizations_Alive < 32;

    /// <summary>In how many the country is.</summary>
    public int Ctrs_Organizations(int c) => Org_Classes.Count(organization => organization.HasMember(c));

    /// <param name="oID">-1: the first free place.</param>
    /// <param name="identityID">-1: none; flag, type and name are as given, and may tell who it is.</param>
    /// <returns>Its place.</returns>
    internal int Organization_Do_Create(int oID, int identityID, int creatorID, int flagID, int typeID, string nameID)
    {
        int o = oID >= 0 ? oID : Array.FindIndex(Org_Classes, organization => !organization.Is_Alive);
        if (identityID >= 0) (flagID, typeID, nameID) = (Map.IdnOrgs_Classes[identityID].ID_of_flag, Map.IdnOrgs_Classes[identityID].ID_of_type, OrganizationsIdentities_Name_Ss[identityID]);
        var organization = Org_Classes[o];
        (organization.Is_Alive, organization.Which_Type, organization.ID_of_Identity) = (true, (OrganizationType)('0' + typeID), identityID);
        (organization.Name, organization.ID_Of_Flag, organization.Members) = (nameID, flagID < 0 ? NoFlag : flagID, SetChar(S_minus_countries, creatorID, '+'));
        foreach (var offer in organization.Offers) offer.Free();
        _Data.Org_Int_Variables[o][OrganizationInt.Founder] = creatorID;
        if (identityID < 0) Organization_Do_Determine_Identity(o);
        News_Do_Add(NewsKind.Founding, creatorID, o, Actor.Country, Actor.Organization);
        return o;
    }

    /// <summary>A known organization has the flag and one of the names. Who is none stays what he was.</summary>
    internal void Organization_Do_Determine_Identity(int oID)
    {
        var organization = Org_Classes[oID];
        for (int i = 0; i < Scene_NumberOf_OrganizationIdentities; i++)
        {
            if (!Map.IdnOrgs_IsSet[i] || Map.IdnOrgs_Classes[i].ID_of_flag != organization.ID_Of_Flag) continue;
            if (!IsKnownAs(organization.Name, OrganizationsIdentities_Search_Ss[i])) continue;
            organization.ID_of_Identity = i;
            return;
        }
    }

    /// <summary>-1: there is none.</summary>
    internal int Organization_Do_Return_ID_By_Identity(int IDN) => Array.FindIndex(Org_Classes, organization => organization.Is_Alive && organization.ID_of_Identity == IDN);

    void Organization_Do_Add_Member(int oID, int mID) => Org_Classes[oID].Members = SetChar(Org_Classes[oID].Members, mID, '+');

    /// <summary>The last one out ends the organization. Votes of who leaves don't count any more.</summary>
    internal void Organization_Do_Remove_Member(int oID, int mID)
    {
        var organization = Org_Classes[oID];
        if (!organization.HasMember(mID)) return;
        organization.Members = SetChar(organization.Members, mID, '-');
        if (organization.NumOf_Members < 1) Organization_Do_Annul(oID);
        else
            foreach (var offer in organization.Offers)
                if (offer.IsOpen) offer.SetVote(mID, Vote.NoMember);
    }

    internal void Organization_Do_Annul(int oID)
    {
        var organization = Org_Classes[oID];
        EndInNews(Actor.Organization, oID, organization.ID_Of_Flag, organization.Name);
        EndInLetters(oID);
        (organization.Is_Alive, organization.Members) = (false, S_minus_countries);
    }

    public static int Int_Do_Check_HowMany_Symbols_String_Has(string _String, char _Symbol) => _String.AsSpan().Count(_Symbol);
}
