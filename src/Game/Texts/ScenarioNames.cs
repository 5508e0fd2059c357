namespace Game;

// What the scenarios that come with the game are called, with their countries, pacts and wars.
partial class LanguageMenuScr
{
    const int Maps = 3, Scenarios = 32;

    /// <summary>By map and scenario.</summary>
    public readonly string[][] Map_Scenarios_Official_Names = Table(Maps, Scenarios);

    /// <summary>By map, scenario, and place in the scenario.</summary>
    public readonly string[][][] MAP_Scenarios_Official_Countries_Names = Tables(World.Scene_NumberOf_Countries),
        MAP_Scenarios_Official_Organizations_Names = Tables(World.Scene_NumberOf_Organizations), MAP_Scenarios_Official_Wars_Names = Tables(64);

    // As the files say it: what a country is called on a map, and what else in one scenario.
    public readonly string[][] Countries_Names = Table(Maps, World.Scene_NumberOf_Countries);
    public readonly string[][][] Countries_Names_Then = Tables(World.Scene_NumberOf_Countries);
    public string NoCountry_S = "";

    void NameCountries()
    {
        foreach (var (map, scenario, _, count) in OfficialScenarios.All)
            for (int country = 0; country < World.Scene_NumberOf_Countries; country++)
                MAP_Scenarios_Official_Countries_Names[map][scenario][country] = country >= count ? NoCountry_S
                    : Countries_Names_Then[map][scenario][country] is { Length: > 0 } then ? then : Countries_Names[map][country];
    }

    static string[][] Table(int rows, int length) => [.. Enumerable.Range(0, rows).Select(_ => Texts(length))];
    static string[][][] Tables(int length) => [.. Enumerable.Range(0, Maps).Select(_ => Table(Scenarios, length))];
}
