namespace Game;

/// <summary>What has happened. The numbers stand in saved games; none is an empty place.</summary>
public enum NewsKind { None = 0, War = 1, Peace = -1, Alliance = 10, EndAlliance = -10, Rising = 110, Founding = 2, NewCourse = 112, Separation = 1100, Liberation = 1101 }

/// <summary>Who does something in the world: in news and letters. The characters stand in saved games.</summary>
public enum Actor { Country = 'c', Organization = 'o' }

/// <summary>Of the two that a piece of news names.</summary>
public enum NewsSide { A, B }

// The news of the last turns, newest first, and what each country thinks of them.
partial class World
{
    const int turnsOfNews = 4;

    public void News_Do_Add(NewsKind _id, int _a, int _b, Actor _a_type, Actor _b_type)
    {
        if (News_ID[0] != NewsKind.None) News_Do_Move_All_Down();
        (News_ID[0], News_Turn[0], News_Side_A[0], News_Side_B[0]) = (_id, Scene_Turn_ID, _a, _b);
        (News_Is_A_CountryOrOrganization[0], News_Is_B_CountryOrOrganization[0], News_Is_A_alive[0], News_Is_B_alive[0]) = (_a_type, _b_type, true, true);
        (News_Votes_Str[0], News_Votes_Up[0], News_Votes_Down[0]) = (S_star_countries, 0, 0);
    }

    /// <summary>Before the country changes its face: the news show the old one beside the new one.</summary>
    public void TellNewCourse(int c)
    {
        News_Do_Add(NewsKind.NewCourse, c, c, Actor.Country, Actor.Country);
        (News_Is_A_alive[0], News_Side_A[0], News_A_LastName[0]) = (false, Ctrs_ID_Of_Flag[c], Country_Do_Return_Name(c));
    }

    /// <summary>The oldest is lost when the list is full.</summary>
    public void News_Do_Move_All_Down()
    {
        foreach (var list in (Array[])[News_ID, News_Turn, News_Side_A, News_Side_B, News_Is_A_CountryOrOrganization, News_Is_B_CountryOrOrganization,
            News_Is_A_alive, News_Is_B_alive, News_A_LastName, News_B_LastName, News_Votes_Str, News_Votes_Up, News_Votes_Down, News_DataString])
            Array.Copy(list, 0, list, 1, Scene_NumberOf_News - 1);
    }

    public void News_Do_Remove(int _index) => (News_ID[_index], News_Votes_Up[_index], News_Votes_Down[_index]) = (NewsKind.None, 0, 0);

    public void News_Do_Vote(int _index, int _country, Vote _vote)
    {
        Count((Vote)News_Votes_Str[_index][_country], -1);
        Count(_vote, 1);
        News_Votes_Str[_index] = SetChar(News_Votes_Str[_index], _country, (char)_vote);

        void Count(Vote vote, int change)
        {
            if (vote == Vote.For) News_Votes_Up[_index] += change;
            if (vote == Vote.Against) News_Votes_Down[_index] += change;
        }
    }

    /// <summary>The news keep the flag and the name that somebody had at his end.</summary>
    void EndInNews(Actor kind, int id, int flag, string name)
    {
        for (int n = 0; n < Scene_NumberOf_News; n++)
        {
            if (News_ID[n] == NewsKind.None) continue;
            if (News_Is_A_CountryOrOrganization[n] == kind && News_Side_A[n] == id && News_Is_A_alive[n])
                (News_Is_A_alive[n], News_Side_A[n], News_A_LastName[n]) = (false, flag, name);
            if (News_Is_B_CountryOrOrganization[n] == kind && News_Side_B[n] == id && News_Is_B_alive[n])
                (News_Is_B_alive[n], News_Side_B[n], News_B_LastName[n]) = (false, flag, name);
        }
    }

    public string News_Do_Return_Name_Of_CountryOrOrganizzation(int _newsID, NewsSide _params)
    {
        var (kind, side, isAlive, lastName) = SideOfNews(_newsID, _params);
        return !isAlive ? lastName : kind == Actor.Country ? Country_Do_Return_Name(side) : Org_Classes[side].Org_Name;
    }

    /// <returns>The number of the flag; -1 is the white one.</returns>
    public int News_Do_Return_Flag_Of_CountryOrOrganizzation(int _newsID, NewsSide _params)
    {
        var (kind, side, isAlive, _) = SideOfNews(_newsID, _params);
        return !isAlive ? side : kind == Actor.Country ? Ctrs_ID_Of_Flag[side] : Org_Classes[side].Org_ID_Of_Flag;
    }

    (Actor Kind, int Side, bool IsAlive, string LastName) SideOfNews(int news, NewsSide which) => which == NewsSide.A
        ? (News_Is_A_CountryOrOrganization[news], News_Side_A[news], News_Is_A_alive[news], News_A_LastName[news])
        : (News_Is_B_CountryOrOrganization[news], News_Side_B[news], News_Is_B_alive[news], News_B_LastName[news]);
}
