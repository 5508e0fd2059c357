namespace Game;

// International organizations and the news, and which templates of the world's tables are in use.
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

    public readonly NewsKind[] News_ID = new NewsKind[Scene_NumberOf_News];
    public readonly int[] News_Turn = new int[Scene_NumberOf_News], News_Side_A = new int[Scene_NumberOf_News], News_Side_B = new int[Scene_NumberOf_News];

    /// <summary>Who it is; whether he is still alive, and his last name when he is not.</summary>
    public readonly Actor[] News_Is_A_CountryOrOrganization = new Actor[Scene_NumberOf_News], News_Is_B_CountryOrOrganization = new Actor[Scene_NumberOf_News];
    public readonly bool[] News_Is_A_alive = new bool[Scene_NumberOf_News], News_Is_B_alive = new bool[Scene_NumberOf_News];
    public readonly string[] News_A_LastName = Fill(Scene_NumberOf_News, ""), News_B_LastName = Fill(Scene_NumberOf_News, "");
    public readonly string[] News_Votes_Str = Fill(Scene_NumberOf_News, Mask('*')), News_DataString = Fill(Scene_NumberOf_News, "");
    public readonly int[] News_Votes_Up = new int[Scene_NumberOf_News], News_Votes_Down = new int[Scene_NumberOf_News];
    public readonly int[] News_Text_Title = new int[Scene_NumberOf_News];
    public int Scene_NumberOf_News_Active;

    public readonly bool[] IdnOrgs_IsAlive = new bool[Scene_NumberOf_OrganizationIdentities], IdnCtrs_IsAlive = new bool[Scene_NumberOf_CountryIdentities],
        RebCtrs_IsAlive = new bool[Scene_NumberOf_Rebellions], FrmCtrs_IsAlive = new bool[Scene_NumberOf_FormableCountries];
    public readonly int[] IdnOrgs_HowMany_AreAlive = new int[Scene_NumberOf_OrganizationIdentities],
        IdnCtrs_HowMany_AreAlive = new int[Scene_NumberOf_CountryIdentities], RebCtrs_IsFlagTaken = new int[Scene_NumberOf_Rebellions];
}
