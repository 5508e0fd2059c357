namespace Rules;

/// <summary>What has happened. The numbers stand in saved games; none is an empty place.</summary>
public enum NewsKind { None = 0, War = 1, Peace = -1, Alliance = 10, EndAlliance = -10, Rising = 110, Founding = 2, NewCourse = 112, Separation = 1100, Liberation = 1101 }

/// <summary>Who does something in the world: in news and letters. The characters stand in saved games.</summary>
public enum Actor { Country = 'c', Organization = 'o' }

/// <summary>One of the two that a piece of news names.</summary>
public sealed class NewsSide
{
    public Actor Kind = Actor.Country;

    /// <summary>Its number; of one that is no more, its last flag.</summary>
    public int ID;
    public bool IsAlive = true;
    public string LastName = "";

    /// <summary>The news keep the flag and the name that it had until now.</summary>
    internal void End(int flag, string name) => (IsAlive, ID, LastName) = (false, flag, name);
}

/// <summary>A piece of news, and what each country thinks of it.</summary>
public sealed class News
{
    /// <summary>None: an empty place.</summary>
    public NewsKind Kind;
    public int Turn;
    public NewsSide A { get; init; } = new();
    public NewsSide B { get; init; } = new();

    /// <summary>A Vote for each country.</summary>
    public string Votes = World.S_star_countries;
    public int Votes_Up => Votes.AsSpan().Count((char)Vote.For);
    public int Votes_Down => Votes.AsSpan().Count((char)Vote.Against);

    // No rule reads it yet.
    public string DataString = "";
}

// The news of the last turns.
partial class World
{
    const int turnsOfNews = 4;

    /// <summary>Newest first.</summary>
    public readonly News[] News_Classes = Fill(Scene_NumberOf_News, () => new News());

    /// <summary>The oldest is lost when the list is full.</summary>
    internal void News_Do_Add(NewsKind _id, int _a, int _b, Actor _a_type, Actor _b_type)
    {
        if (News_Classes[0].Kind != NewsKind.None) Array.Copy(News_Classes, 0, News_Classes, 1, Scene_NumberOf_News - 1);
        News_Classes[0] = new() { Kind = _id, Turn = Scene_Turn_ID, A = new() { Kind = _a_type, ID = _a }, B = new() { Kind = _b_type, ID = _b } };
    }

    /// <summary>Before the country changes its face: the news show the old one beside the new one.</summary>
    internal void TellNewCourse(int c)
    {
        News_Do_Add(NewsKind.NewCourse, c, c, Actor.Country, Actor.Country);
        News_Classes[0].A.End(Ctrs_ID_Of_Flag[c], Country_Do_Return_Name(c));
    }

    internal void News_Do_Vote(int _index, int _country, Vote _vote) => News_Classes[_index].Votes = SetChar(News_Classes[_index].Votes, _country, (char)_vote);

    void EndInNews(Actor kind, int id, int flag, string name)
    {
        foreach (var news in News_Classes)
            foreach (var side in (NewsSide[])[news.A, news.B])
                if (news.Kind != NewsKind.None && side.IsAlive && side.Kind == kind && side.ID == id) side.End(flag, name);
    }

    public string News_Do_Return_Name_Of_CountryOrOrganizzation(NewsSide side) =>
        !side.IsAlive ? side.LastName : side.Kind == Actor.Country ? Country_Do_Return_Name(side.ID) : Org_Classes[side.ID].Name;

    /// <returns>The number of the flag; -1 is the white one.</returns>
    public int News_Do_Return_Flag_Of_CountryOrOrganizzation(NewsSide side) =>
        !side.IsAlive ? side.ID : side.Kind == Actor.Country ? Ctrs_ID_Of_Flag[side.ID] : Org_Classes[side.ID].ID_Of_Flag;
}
