namespace Rules;

// Which templates of the world's tables are in use: no goal can bring about the same once more.
partial class World
{
    public bool IdnOrgs_IsAlive(int identity) => IdnOrgs_HowMany_AreAlive(identity) > 0;
    public int IdnOrgs_HowMany_AreAlive(int identity) => Org_Classes.Count(organization => organization.Is_Alive && organization.ID_of_Identity == identity);

    public bool IdnCtrs_IsAlive(int identity) => IdnCtrs_HowMany_AreAlive(identity) > 0;
    public int IdnCtrs_HowMany_AreAlive(int identity) => CountLiving(c => Ctrs_ID_Of_Identity[c] == identity);

    public bool RebCtrs_IsAlive(int nation) => CountLiving(c => Ctrs_Classes[c].Ctr_Is_RebellionerID == nation) > 0;

    /// <summary>How many countries fly a flag of the nation.</summary>
    public int RebCtrs_IsFlagTaken(int nation) => CountLiving(c => Ctrs_ID_Of_Flag[c] is >= 0 and var flag && Map.UUI_Flag_BelongsToNation[flag] == nation);

    public bool FrmCtrs_IsAlive(int formable) => CountLiving(c => Ctrs_Classes[c].Ctr_Is_FormableCountryID == formable) > 0;

    int CountLiving(Func<int, bool> isMeant)
    {
        int count = 0;
        for (int c = 0; c < Scene_NumberOf_Countries; c++)
            if (Ctrs_isAlive[c] && isMeant(c)) count++;
        return count;
    }
}
