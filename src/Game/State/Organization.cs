namespace Game;

/// <summary>An international organization. Who belongs to it stands in the controller's Orgs_Members.</summary>
public sealed class Organization
{
    public const int NoOffer = -999;

    public string Org_Name = "";
    public int Org_NumOf_Members;
    public int Org_ID_Of_Flag;

    /// <summary>Four offers on which the members vote: kind, who made it, whom it is about.</summary>
    public readonly int[] Offers_IDs = new int[4], Offers_Countries = new int[4], Offers_Ints = new int[4];

    /// <summary>A character a country: '*' not voted yet, '+', '-', 'i' ignored, 'n' no member.</summary>
    public readonly string[] Offers_Votes = ["", "", "", ""];
    public readonly int[] Offers_Votes_Ints_Up = new int[4], Offers_Votes_Ints_Down = new int[4],
        Offers_Votes_Ints_Ignored = new int[4], Offers_Votes_Ints_None = new int[4];
}
