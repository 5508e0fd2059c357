namespace Rules;

// International organizations, and which templates of the world's tables are in use.
partial class World
{
    public readonly Organization[] Org_Classes = Fill(Scene_NumberOf_Organizations, () => new Organization());

    /// <summary>'+' or '-', a character an organization; beside it its OrganizationType.</summary>
    public string Orgs_Is_Alive = new('-', Scene_NumberOf_Organizations), Orgs_Which_Type = new('0', Scene_NumberOf_Organizations);

    /// <summary>A mask of its member countries.</summary>
    public readonly string[] Orgs_Members = Fill(Scene_NumberOf_Organizations, Mask('-'));
    public readonly int[] Orgs_ID_of_Identity = new int[Scene_NumberOf_Organizations];

    public bool IsOrganization(int o) => Orgs_Is_Alive[o] == '+';
    public bool IsMember(int o, int c) => Orgs_Members[o][c] == '+';

    /// <summary>How many there are.</summary>
    public int Scene_NumberOf_Organizations_Alive => Orgs_Is_Alive.AsSpan().Count('+');

    public readonly bool[] IdnOrgs_IsAlive = new bool[Scene_NumberOf_OrganizationIdentities], IdnCtrs_IsAlive = new bool[Scene_NumberOf_CountryIdentities],
        RebCtrs_IsAlive = new bool[Scene_NumberOf_Rebellions], FrmCtrs_IsAlive = new bool[Scene_NumberOf_FormableCountries];
    public readonly int[] IdnOrgs_HowMany_AreAlive = new int[Scene_NumberOf_OrganizationIdentities],
        IdnCtrs_HowMany_AreAlive = new int[Scene_NumberOf_CountryIdentities], RebCtrs_IsFlagTaken = new int[Scene_NumberOf_Rebellions];
}
