namespace Game;

// What the scenarios that come with the game are called, with their countries, pacts and wars.
partial class LanguageMenuScr
{
    const int Maps = 3, Scenarios = 32;

    /// <summary>How many countries each scenario of a map sets up.</summary>
    static readonly Dictionary<int, int>[] countries =
    [
        new() { [0] = 81, [1] = 67, [2] = 69, [3] = 70, [4] = 70, [5] = 74, [6] = 65, [7] = 99, [8] = 90, [30] = 63, [31] = 63 },
        new() { [0] = 90, [1] = 90, [2] = 114, [3] = 118, [4] = 90, [5] = 90 },
        new() { [0] = 39, [1] = 39, [2] = 39, [30] = 39, [31] = 39 },
    ];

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
        for (int map = 0; map < Maps; map++)
            foreach (var (scenario, count) in countries[map])
                for (int country = 0; country < World.Scene_NumberOf_Countries; country++)
                    MAP_Scenarios_Official_Countries_Names[map][scenario][country] = country >= count ? NoCountry_S
                        : Countries_Names_Then[map][scenario][country] is { Length: > 0 } then ? then : Countries_Names[map][country];
    }

    static string[][] Table(int rows, int length) => [.. Enumerable.Range(0, rows).Select(_ => Texts(length))];
    static string[][][] Tables(int length) => [.. Enumerable.Range(0, Maps).Select(_ => Table(Scenarios, length))];
}
