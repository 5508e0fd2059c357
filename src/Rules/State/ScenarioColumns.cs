namespace Rules;

// What stands in which place of a scenario's rows, and of those of the countries that the player has made.

public static class ScenarioInt
{
    public const int Age = 0, Version = 1;
}

public static class ScenarioText
{
    public const int Name = 0;
}

public static class ScenarioOrganizationInt
{
    public const int Flag = 0;
}

public static class ScenarioOrganizationText
{
    public const int Status = 0, Name = 1, Members = 2;
}

/// <summary>Characters of its status: '+' or '-', but for the type, an OrganizationType.</summary>
public static class ScenarioOrganizationStatus
{
    public const int Exists = 0, Alliance = 1, Trade = 2, Pact = 3, Pass = 4, Hidden = 5, War = 6, Type = 7;
}

public static class ScenarioWarText
{
    /// <summary>'+' it exists.</summary>
    public const int Status = 0;
    public const int Name = 1, SideA = 2, SideB = 3;
}

public static class ScenarioCountryInt
{
    public const int Capital = 0, Flag = 1, Suzerain = 2, Governance = 3, Ideology = 4;

    /// <summary>As in a game: the later, the higher. 0: it has the colour of the official scenario.</summary>
    public const int ChoiceOfColor = 5;

    public static int[] Row(int capital, int flag, int suzerain, int governance, int ideology, int choiceOfColor = 0) =>
        [capital, flag, suzerain, governance, ideology, choiceOfColor, 0, 0];
}

/// <summary>The player's own countries have the same.</summary>
public static class ScenarioCountryText
{
    /// <summary>'+' it takes part, '+' it has a name of its own, which stays in another language.</summary>
    public const int Status = 0;
    public const int Name = 1, Color = 2;

    public const string Absent = "------", WithOfficialName = "+-----", WithOwnName = "++----";
}

public static class ScenarioLandInt
{
    public const int Owner = 0, ArmyOwner = 1, Occupant = 2;
}

public static class ScenarioLandText
{
    /// <summary>"+" where one stands.</summary>
    public const int Army = 0;
}

public static class OwnCountriesInt
{
    public const int Version = 0;
}

public static class OwnCountryInt
{
    public const int Flag = 0, Suzerain = 1, Governance = 2, Ideology = 3;
}
